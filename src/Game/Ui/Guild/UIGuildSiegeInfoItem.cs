using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The guild that defends a castle, or the one that will attack it.</summary>
public sealed class UIGuildSiegeInfoItem : Component
{
    public SceneObject? InfoObj;
    public Label? EmptyLabel, GuildName, GuildMaster, GuildMemberCountLabel;
    public Sprite? GuildIcon, GuildSymbol;

    G_GUILD_INFO GuildInfo;

    /// <param name="guildInfo">Nameless for nobody.</param>
    /// <param name="isAwaited">There is a guild, also while nothing is known of it.</param>
    public void SetGuildInfo(G_GUILD_INFO guildInfo, bool isAwaited)
    {
        GuildInfo = guildInfo;
        var isThere = GuildInfo.mGuildName is not (null or "");
        EmptyLabel.SetActive(!isThere && !isAwaited);
        InfoObj?.IsActive = isThere;
        if (!isThere) return;
        ShowGuildMark(GuildIcon, GuildSymbol, GuildInfo);
        GuildName?.Text = Label.Escape(GuildInfo.mGuildName!);
        GuildMaster?.Text = GetGuildMasterName(GuildInfo);
        GuildMemberCountLabel?.Text = $"{GuildInfo.mPerson} / {Get_GuildMemberMaxAmount(GuildInfo.mGrade)}";
    }

    public void OnClickGuildInfoButton()
    {
        if (GuildInfo.mGuildName is null or "" || UIController.Create<UIOtherGuild>("UIGuildInfoPopup") is not { } popup) return;
        popup.Init();
        popup.ActivateUI(GuildInfo);
    }
}
