using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member of a guild. Some lists leave out when he was here, what he gave and the button that sends him away.</summary>
public sealed class UIGuildMemberItem : Component
{
    static readonly Color masterColor = Color.FromBytes(255, 231, 118), deputyColor = Color.FromBytes(193, 193, 193);

    public Sprite? Sp_TribeIcon, Sp_BossIcon, Sp_BiddingContribution;
    public Label? Lb_CharName, Lb_Lv, Lb_GradeName, Lb_EnterTime, Lb_BiddingContribution;
    public SceneObject? Obj_Expel;

    /// <summary>The name as it is shown.</summary>
    string nickName = "";

    GuildMemberData? member;

    public void SetItem(GuildMemberData? data)
    {
        member = data;
        nickName = data is null ? "" : CanViewVegabond(data.Tribe) ? VynStringTable.Get(12192) : data.Nickname;
        Object.IsActive = nickName != "";
        if (data is null || nickName == "") return;
        Sp_TribeIcon?.SpriteName = Get_TribeSpriteName(data.Tribe);
        Lb_CharName?.Text = Label.Escape(nickName);
        Lb_Lv?.Text = LevelAndRank(data.Level);
        ShowRank(data.MemeberGrade);
        Lb_EnterTime?.Text = GetLogoutTimeStr(data.IsConnect, data.LogoutTime);
        Lb_BiddingContribution?.Text = $"{data.BiddingContribution}/{UIGuild_Contribution.BIDDING_CONTRIBUTION_MAX}";
        Lb_BiddingContribution.SetActive(!IsMaster());
        Sp_BiddingContribution.SetActive(!IsMaster());
        Obj_Expel?.IsActive = data.MemeberGrade != GuildRole.Master && (data.IsBoss || HasGuildMemberPower(GuildPower.Expel));
    }

    void ShowRank(int role)
    {
        Sp_BossIcon.SetActive(role is GuildRole.Master or GuildRole.Deputy);
        Sp_BossIcon?.Color = role == GuildRole.Master ? masterColor : deputyColor;
        Lb_GradeName?.Text = GetGuildRoleName(role);
    }

    bool IsMaster() => Check_IsGuildMaster(nickName);

    /// <summary>Asks whether to send the member away. The row may show somebody else before the player has answered.</summary>
    public void OnClick_Expel()
    {
        if (member is not { Nickname: var name }) return;
        UIController.Instance?.GuildPopup(GUILD_POPUP_TYPE.GUILD_MEMBER_BAN, nickName, () => OnClick_ExpelYes(name), OnClick_ExpelNo);
    }

    static void OnClick_ExpelYes(string name)
    {
        GuildScreen.Cover(true);
        if (!S02_NETWORK_OBJECT.Instance.T_GUILD_BANISH(name)) GuildScreen.Cover(false);
        OnClick_ExpelNo();
    }

    static void OnClick_ExpelNo() => UIController.Instance?.ClearPopup();
}
