/*
 * Shows one member's row and turns its clicks into changes of the record given to SetItemInfo.
 * Until that call there is no record, and drawing and clicks do nothing.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member, and the gold that he is to get.</summary>
public sealed class UiGuildTaxPaymentInfoItem : Component
{
    public Label? NickNameLabel, LevelLabel, MemberGradeLabel, ContributionLabel, TaxPaymentLabel;
    public Sprite? BossObj;
    public SceneObject? CheckIcon;

    GuildTaxPaymentInfo? GuildTaxPaymentInfo;

    public void SetItemInfo(GuildTaxPaymentInfo info)
    {
        GuildTaxPaymentInfo = info;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (GuildTaxPaymentInfo is not { } member) return;
        ShowGuildMember(member, NickNameLabel, LevelLabel, MemberGradeLabel, BossObj);
        ContributionLabel?.Text = $"{member.BiddingContribution}/{UIGuild_Contribution.BIDDING_CONTRIBUTION_MAX}";
        TaxPaymentLabel?.Text = Format.Text("{0}", member.ReceiveToGold);
        CheckIcon?.IsActive = member.IsSelected;
    }

    public void OnClickChecked()
    {
        if (GuildTaxPaymentInfo is not { } member) return;
        member.IsSelected = !member.IsSelected;
        // Sent after the flag has changed, so a listener reads the new choice. The tick itself is
        // redrawn only by UpdateUI, which is not called here.
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER);
    }

    public void OnClickAddGolds()
    {
        if (GuildTaxPaymentInfo is not { } member) return;
        // A ticked member's gold is left to the listeners of the message; an unticked one gains 1
        // here, from 4 to 5.
        if (member.IsSelected) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER_GOLD_ADD);
        else member.ReceiveToGold++;
        UpdateUI();
    }

    public void OnClickReduceGold()
    {
        // At 0 the click ends here, even for a ticked member, so no message goes out and the
        // subtraction below cannot go under zero.
        if (GuildTaxPaymentInfo is not { ReceiveToGold: > 0 } member) return;
        if (member.IsSelected) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER_GOLD_REDUCE);
        else member.ReceiveToGold--;
        UpdateUI();
    }
}
