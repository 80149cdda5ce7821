/*
 * Fills a row for one guild of a search list and sends the player's request for an alliance, or
 * its withdrawal. Init keeps the guild's data and draws the row from it; the click handlers later
 * use the same data. Which button is seen depends on the player's own guild record at the time of
 * drawing, so a request that is sent or taken back shows only after another Init.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A guild that the player's could ask for an alliance, or has asked.</summary>
public sealed class UIAllianceSearchItem : Component
{
    public Sprite? ItemTribe, ItemSymbol, ItemRankIcon;
    public Label? ItemNameLabel, ItemMasterNameLabel, ItemRankLabell, ItemMemberCountLebel;

    /// <summary>The buttons that ask for an alliance, and take that back.</summary>
    public SceneObject?[] ButtonObjs = [];

    RANK_GUILD_INFO_FACTOR GuildInfo;

    /// <summary>The place of the guild in the list.</summary>
    public int Rank { get; private set; }

    /// <summary>
    /// A reference into the global record, not a copy, so each click checks the record as it is
    /// then.
    /// </summary>
    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public void Init(int rank, in RANK_GUILD_INFO_FACTOR info)
    {
        (Rank, GuildInfo) = (rank, info);
        UpdateUI();
    }

    void UpdateUI()
    {
        ShowGuildMark(ItemTribe, ItemSymbol, GuildInfo.mTribe, GuildInfo.mMarkSort, GuildInfo.mMarkColor);
        ItemNameLabel?.Text = Label.Escape(GuildInfo.mGuildName);
        ItemMasterNameLabel?.Text = Label.Escape(GuildInfo.mMaster);
        ItemMemberCountLebel?.Text = $"{GuildInfo.mPerson}/{Get_GuildMemberMaxAmount(GuildInfo.mGrade)}";
        ShowRank(ItemRankIcon, ItemRankLabell, Rank, VynStringTable.Get(10554, Rank));
        var isAsked = Guild.mSendAllianceName.Contains(GuildInfo.mGuildName);
        // Index 0 asks and index 1 takes back: for a guild already asked, only the button at 1
        // stays active. The order in the layout must match.
        for (var i = 0; i < ButtonObjs.Length; i++) ButtonObjs[i]?.IsActive = i == (isAsked ? 1 : 0);
    }

    public void OnClickSearchItemAllianceAsk()
    {
        if (!Check_IsGuildMaster()) return;
        // The first obstacle decides the message: no free place for a request, then a war with
        // this guild. The siege check comes last, and only when it passes is the server asked.
        if (!Guild.mSendAllianceName.Contains("")) Global.SHOW_MESSAGE_1(10551);         // two are asked already
        else if (Guild.mWarName.Contains(GuildInfo.mGuildName)) Global.SHOW_MESSAGE_1(10552);
        else if (Check_CanAcceptAllienceGuildInSiege(GuildInfo.mGuildName)) S02_NETWORK_OBJECT.Instance.T_GUILD_ALLIANCE_ASK(GuildInfo.mGuildName);
    }

    public void OnClickSearchItemAllianceCancel()
    {
        if (!S02_NETWORK_OBJECT.Instance.T_GUILD_ALLIANCE_CANCEL(GuildInfo.mGuildName)) Global.SHOW_MESSAGE_1(10553);
    }
}
