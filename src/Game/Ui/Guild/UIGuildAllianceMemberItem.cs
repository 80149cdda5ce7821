/*
 * Fills one row of the ally's member list: SetItemInfo keeps the member, then UpdateUI writes
 * every label and the icon from it. UIGuildAllianceTab hands its few rows to changing members, so
 * nothing of the previous one may stay.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member of the allied guild.</summary>
public sealed class UIGuildAllianceMemberItem : Component
{
    public Label? nameLabel, levelLabel, gradeLabel, logoutTimeLabel;
    public Sprite? bossIcon;

    GuildMemberData? memberData;

    public void SetItemInfo(GuildMemberData data)
    {
        memberData = data;
        UpdateUI();
    }

    void UpdateUI()
    {
        if (memberData is not { } member) return;
        nameLabel?.Text = Label.Escape(member.Nickname);
        levelLabel?.Text = LevelAndRank(member.Level);
        gradeLabel?.Text = GetGuildRoleName(member.MemeberGrade);
        // The master's icon is yellow and a deputy's white; the next line hides it for ordinary
        // members.
        bossIcon?.Color = member.MemeberGrade == GuildRole.Master ? Color.Yellow : Color.White;
        bossIcon.SetActive(member.MemeberGrade != GuildRole.Member);
        logoutTimeLabel?.Text = GetLogoutTimeStr(member.IsConnect, member.LogoutTime);
    }
}
