using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the player's guild is and owns, and what its master has to say.</summary>
public sealed partial class UIGuildInfoTab : GuildTab
{
    public UIGuildPermitPopup? PermitPopup;
    public UIGuild_Contribution? Obj_Contribution;
    public Sprite? Sp_TribeBG, Sp_GuildIcon, Sp_GuildPermitNewDot;
    public Label? Lb_GuildName, Lb_Boss, Lb_Extend, Lb_MemberAmount, Lb_Authority;
    public Label? Lb_Score, Lb_GuildRaidTicketPoint, Lb_Bidding, RewardLabel, Lb_ActivityScore;

    /// <summary>The buttons that are only there for who may use them.</summary>
    public SceneObject? Obj_Extend, Obj_GuildShopExtend, Obj_JoinPermitButton, Obj_NoticeComplete, Obj_SiegeTaxButton;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public override void Init() => PermitPopup?.ScrollView?.Init();

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_GUILD_PERMITLIST_NEW, PermitList_New);
        Listen(BCMsgID.SERVER_R_GUILD_EXTEND_SUCCESS, Sever_Extend);
        Listen(BCMsgID.SERVER_R_GUILD_SCORE, Set_Scrore);
        Listen(BCMsgID.SERVER_R_CHANGE_NOTICE_INFO, Server_NoticeInfo);
        Listen(BCMsgID.SERVER_R_GUILD_SHOP_EXTEND_SUCCESS, Server_GuildShopExtend);
        Listen(BCMsgID.SERVER_R_GUILD_CONTRIBUTION_SUCCESS, ServerContributionSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_CONTRIBUTION_INFO, Set_GuildInfo);
        Listen(BCMsgID.SERVER_R_GUILD_MONEY_SAFE_INFO, Set_GuildInfo);               // of whatever any member gives
        Listen(BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS, Set_GuildInfo);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, SetAllianceInfoUI);
    }

    public override void ActivateUI()
    {
        Object.Show();
        UIGuildMemberTab.TakeOver();
        ForgetAlly();
        shownNotice = null;
        Set_GuildInfo();
        PermitPopup.SetActive(false);
        Obj_Contribution?.SetActive(false);
    }

    /// <summary>Shows what the guild is and owns. Leaves alone what the player has open, and what he types.</summary>
    void Set_GuildInfo()
    {
        BossAuthority();
        ShowGuildMark(Sp_TribeBG, Sp_GuildIcon, Guild);
        Lb_GuildName?.Text = Label.Escape(Guild.mGuildName);
        Lb_Boss?.Text = Label.Escape(Guild.mMaster);
        Lb_Extend?.Text = Get_GuildGradeName(Guild.mGrade);
        Lb_Authority?.Text = VynStringTable.Get(CurrentAvatar.mGuildMemberRole == GuildRole.Member ? 10610 : 10611);
        Set_Scrore();
        Lb_GuildRaidTicketPoint?.Text = Format.Text("{0:n0}", Guild.mMoneySafe[1]);
        Lb_Bidding?.Text = Format.Text("{0:n0}", Guild.mBidMoney - GetAlreadyBiddingAllTicket());
        RewardLabel?.Text = Format.Text("{0:n0}", Guild.mGoldSafe);
        Lb_ActivityScore?.Text = Format.Text("{0:n0}", CurrentAvatar.mContributionPoint);
        PermitList_New();
        ShowNotice();
        ShowAlly();
        Obj_Contribution?.ShowHoldings();
    }

    /// <summary>Shows the buttons for the player's rights. One of the shop shows as soon as there is one: its press asks who may.</summary>
    void BossAuthority()
    {
        var hasShop = Object.GetAbove<UIGuildTotalInfo>()?.GuildShopTab is not null;
        Obj_Extend?.IsActive = MayForGuild(GuildPower.Enlarge);
        Obj_GuildShopExtend?.IsActive = hasShop && HasContent(S14_CONTENTS_KEY.CONTENTS_KEY_11);
        Obj_SiegeTaxButton?.IsActive = HasContent(S14_CONTENTS_KEY.CONTENTS_KEY_304);
        Obj_JoinPermitButton?.IsActive = MayForGuild(GuildPower.AnswerApplicants);

        static bool HasContent(int key) => S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(key);
    }

    void Set_Scrore()
    {
        var score = Guild.mScore[1];
        Lb_Score?.Text = score < 0 ? "[ff0000]0[-]" : Format.Text("[55FF7E]{0:n0} [-]", score);
    }

    // ---- applicants and gifts ----

    void PermitList_New()
    {
        Sp_GuildPermitNewDot.SetActive(CountNames(Guild.mPermitNameInfo) > 0);
        Lb_MemberAmount?.Text = GetGuildMemberAmount(Guild);
    }

    public void OnClick_PermitList() => PermitPopup?.ActivateUI();

    public void OnClick_Contribution() => Obj_Contribution?.SetActive(true);

    public void OnClick_ContributionClose() => Obj_Contribution?.SetActive(false);

    void ServerContributionSuccess()
    {
        Global.SHOW_MESSAGE_1(10612);
        Obj_Contribution?.SetActive(false);
    }

    // ---- rights ----

    /// <summary>Opens the list of rights. Whoever leads sees what all may do; a member sees what he may do himself, if it is anything.</summary>
    public void OnClick_Authority()
    {
        if (CurrentAvatar.mGuildMemberRole != GuildRole.Member)
        {
            UIController.Create<UIGuildAuthorityPopup>("UIGuildAuthorityPopup")?.Init();
            return;
        }
        if (!Guild.mMemberName.Contains(CurrentAvatar.mAvatarName)) return;
        List<int> own = [.. Enumerable.Range(0, GuildPower.Count).Select(static power => HasGuildMemberPower(power) ? 1 : 0)];
        if (own.Contains(1)) UIController.Create<UIGuildAuthorityPlayerPopup>("UIGuildPlayerAuthorityPopup")?.Init("", own);
        else Global.SHOW_MESSAGE_1(10226);                                               // none
    }

    /// <summary>Opens the titles. The master gives them to all; whoever has the right to, himself one.</summary>
    public void OnClick_GuildCallName()
    {
        if (Check_IsGuildMaster()) UIController.Create<UIGuildSubTitlePopup>("UIGuildSubTitlePopup")?.Init();
        else if (!HasGuildMemberPower(GuildPower.GiveTitles)) Global.SHOW_MESSAGE_1(10604);
        else UIController.Create<UIGuildSubTitleInputPopup>("UIGuildSubTitleInputPopup")?.Init([CurrentAvatar.mAvatarName]);
    }
}
