/*
 * Shows one guild's record in a popup. Init prepares the member list; each ActivateUI then writes
 * the labels, shows the popup and refills the list from the same record, so the popup can serve
 * one guild after another.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Another guild with its members. The back button hides it; after the close button its host makes a new one.</summary>
public sealed class UIOtherGuild : UISubPopupBase
{
    public Label? Lb_GuildName, Lb_GuildGrade, Lb_GuildBoss, Lb_Rank, Lb_MemberAmount, Lb_GuildScore;
    public Sprite? Sp_GuildIcon, Sp_GuildAmblem;
    public UIGuildMemberScrollview? Scrollview;

    public void Init() => Scrollview?.Init();

    public void ActivateUI(G_GUILD_INFO info)
    {
        Set_GuildInfo(info);
        Object.Show();
        Scrollview?.ListView.PanelReset_Test();
        Scrollview?.Reset(info);
    }

    void Set_GuildInfo(in G_GUILD_INFO info)
    {
        Lb_GuildName?.Text = Label.Escape(info.mGuildName);
        Lb_GuildGrade?.Text = Get_GuildGradeName(info.mGrade);
        Lb_GuildBoss?.Text = GetGuildMasterName(info);
        // No rank is taken from the record, so a dash stands here for whichever guild is shown.
        Lb_Rank?.Text = "-";
        Lb_MemberAmount?.Text = GetGuildMemberAmount(info);
        // Whole number with digit groups: 1234567 becomes 1,234,567 where the comma separates
        // them.
        Lb_GuildScore?.Text = Format.Text("{0:n0}", info.mScore[1]);
        ShowGuildMark(Sp_GuildAmblem, Sp_GuildIcon, info);
    }

    public void Onclick_Back() => Object.Hide();

    public void OnClickCloseButton() => Close();
}
