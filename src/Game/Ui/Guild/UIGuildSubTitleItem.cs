/*
 * Draws one member as a row and lets the player tick it. The tick is kept in the member object,
 * which the popup's list holds too, so the popup reads the choice from its own members. After
 * changing IsSelected from outside, UpdateUI must be called to show it.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member to choose.</summary>
public sealed class UIGuildSubTitleItem : Component
{
    public Sprite? TribeBG, GuildIcon, BossObj;
    public Label? NickNameLabel, LevelLabel, MemberGradeLabel;
    public SceneObject? CheckIcon;

    GuildSubTitleInfo? GuildSubTitleInfo;

    public void SetItemInfo(GuildSubTitleInfo info)
    {
        GuildSubTitleInfo = info;
        ShowGuildMark(TribeBG, GuildIcon, S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO);
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (GuildSubTitleInfo is not { } member) return;
        ShowGuildMember(member, NickNameLabel, LevelLabel, MemberGradeLabel, BossObj);
        CheckIcon?.IsActive = member.IsSelected;
    }

    public void OnClickChecked()
    {
        if (GuildSubTitleInfo is not { } member) return;
        // A non-master cannot tick the master. Without the right to give titles, a player can tick
        // only his own row.
        if (!Check_IsGuildMaster() && member.MemeberGrade == GuildRole.Master) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10680);
        else if (!MayForGuild(GuildPower.GiveTitles) && member.Nickname != CurrentAvatar.mAvatarName)
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10681);
        else
        {
            member.IsSelected = !member.IsSelected;
            UpdateUI();
        }
    }
}
