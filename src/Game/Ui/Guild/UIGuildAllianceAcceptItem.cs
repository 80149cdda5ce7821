/*
 * Shows a guild that asks for an alliance and sends the player's answer. SetAllianceAcceptInfo
 * keeps the record and draws the row; both click handlers answer by the guild name in that record,
 * so it must be set before a click.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A guild that asks for an alliance.</summary>
public sealed class UIGuildAllianceAcceptItem : Component
{
    const int Yes = 1, No = 2;

    public Sprite? TribeIcon, SymbolIcon, RankIcon;
    public Label? GuildNamelabel, GuildMasterNameLabel, RankLabel, MemberCountLabel;

    G_GUILD_INFO guildInfo;

    public int Rank { get; private set; }

    public void SetAllianceAcceptInfo(int rank, in G_GUILD_INFO info)
    {
        (Rank, guildInfo) = (rank, info);
        UpdateUI();
    }

    void UpdateUI()
    {
        Object.Show();
        GuildNamelabel?.Text = Label.Escape(guildInfo.mGuildName);
        ShowRank(RankIcon, RankLabel, Rank, VynStringTable.Get(10554, Rank));
        // A record without a member array counts as one of which only the name is known. Name and
        // rank are still shown, while the other marks are hidden and their fields not read. A
        // later full record shows them again.
        var isKnown = guildInfo.mMemberName is not null;
        foreach (var mark in (Component?[])[TribeIcon, SymbolIcon, MemberCountLabel, GuildMasterNameLabel]) mark.SetActive(isKnown);
        if (!isKnown) return;
        ShowGuildMark(TribeIcon, SymbolIcon, guildInfo);
        GuildMasterNameLabel?.Text = Label.Escape(guildInfo.mMaster);
        MemberCountLabel?.Text = $"{guildInfo.mPerson}/{Get_GuildMemberMaxAmount(guildInfo.mGrade)}";
    }

    public void OnClickAccept()
    {
        // Only acceptance has to pass the siege check; a refusal is sent straight away.
        if (Check_CanAcceptAllienceGuildInSiege(guildInfo.mGuildName)) Answer(Yes);
    }

    public void OnClickCancel() => Answer(No);

    void Answer(int answer) => S02_NETWORK_OBJECT.Instance.T_GUILD_ALLIANCE_ANSWER(guildInfo.mGuildName, answer);
}
