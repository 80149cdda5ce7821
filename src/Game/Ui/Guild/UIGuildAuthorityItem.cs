/*
 * Draws one member's row in UIGuildAuthorityPopup and turns its buttons into questions and
 * requests. SetIteminfo binds the row to a member; UpdateUI redraws it from that member, the guild
 * record and the player's own role, so it can be called again whenever one of these changes. The
 * master's clicks go through Ask, and only a yes sends a request. The row itself changes no rank:
 * the popup reads the members anew when the server reports success.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member in the list of ranks and rights.</summary>
public sealed class UIGuildAuthorityItem : Component
{
    const int MostDeputies = 2;

    /// <summary>What the buttons do.</summary>
    const int ChangeRank = 0, NameSuccessor = 1, ShowRights = 2, TakeBackSuccessor = 3;

    public Sprite? GuildBGIcon, SymbolIcon, BossObj;
    public Label? NickNameLabel, LevelLabel, GradeLabel, LastConnectTime, SetSubMasterLabel;
    public SceneObject?[] SubButtons = new SceneObject?[4];
    public SceneObject? InfoTrans;

    /// <summary>
    /// Null until SetIteminfo has run; until then redraws and clicks do nothing.
    /// </summary>
    GuildPlayerAuthorityInfo? guildPlayerAuthorityinfo;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    static bool IsSeenByMaster => CurrentAvatar.mGuildMemberRole == GuildRole.Master;

    public void SetIteminfo(GuildPlayerAuthorityInfo info)
    {
        guildPlayerAuthorityinfo = info;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (guildPlayerAuthorityinfo is not { } member) return;
        ShowGuildMember(member, NickNameLabel, LevelLabel, GradeLabel, BossObj);
        LastConnectTime?.Text = GetLogoutTimeStr(member.IsConnect, member.LogoutTime);
        SetSubMasterLabel?.Text = VynStringTable.Get(member.MemeberGrade == GuildRole.Deputy ? 10574 : 10575);
        ShowButtons(member);
        UpdateSubUI();
    }

    void ShowButtons(GuildPlayerAuthorityInfo member)
    {
        var isNamed = Guild.mDelegationName == member.Nickname;
        // Only a negative remaining time opens the naming of a successor; at exactly zero it is
        // still closed.
        var isOpen = SetRemainTime(Guild.mDelegationTime) < TimeSpan.Zero;
        var isOther = member.MemeberGrade != GuildRole.Master;
        // The order must match the button constants. For the master looking at the named successor
        // while time remains, this gives true, false, true, true; on the master's own row isOther
        // hides all four.
        bool[] shown = [IsSeenByMaster, IsSeenByMaster && isOpen && !isNamed, true, IsSeenByMaster && isNamed];
        for (var i = 0; i < shown.Length; i++) SubButtons[i]?.IsActive = isOther && shown[i];
    }

    /// <summary>Shows the buttons of the master, or the guild's sign, for which there is room without them.</summary>
    void UpdateSubUI()
    {
        const float besideOthers = 380.3f, alone = 300;
        // Positions are set outright, not added to, so repeated redraws don't push the row
        // farther.
        MoveTo(InfoTrans, IsSeenByMaster ? 0 : UIGuildAuthorityPopup.ShiftForDeputies);
        MoveTo(SubButtons[ShowRights], IsSeenByMaster ? besideOthers : alone);
        GuildBGIcon.SetActive(!IsSeenByMaster);
        ShowGuildMark(GuildBGIcon, SymbolIcon, Guild);

        static void MoveTo(SceneObject? one, float x) => one?.LocalPosition = one.LocalPosition with { X = x };
    }

    // ---- what the master decides ----

    static void Ask(GUILD_POPUP_TYPE question, string name, Action yes) => UIController.Instance?.GuildPopup(question, name, yes, Close);

    static void Close() => UIController.Instance?.ClearPopup();

    public void OnClickSetSubMasterButton()
    {
        // The questions capture this name, so a yes still concerns the member asked about even if
        // the row shows another by then.
        if (guildPlayerAuthorityinfo is not { Nickname: var name } member) return;
        // Whoever is above an ordinary member is lowered, so the limit on deputies is tested only
        // for a promotion.
        if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10576);
        else if (member.MemeberGrade != GuildRole.Member) Ask(GUILD_POPUP_TYPE.SET_SUB_MASTER_CANCEL, name, () => SetRole(name, GuildRole.Member));
        else if (member.SubMasterCount >= MostDeputies) Global.SHOW_MESSAGE_1(10577);
        else Ask(GUILD_POPUP_TYPE.SET_SUB_MASTER, name, () => SetRole(name, GuildRole.Deputy));
    }

    static void SetRole(string name, int role)
    {
        Close();
        Network.T_GUILD_MEMBER_ROLE(name, role);
    }

    public void OnClickSetMasterButton()
    {
        if (guildPlayerAuthorityinfo is not { Nickname: var name }) return;
        if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10578);
        else Ask(GUILD_POPUP_TYPE.DELEGATION_MASTER, name, () => Delegate(name));
    }

    public void OnClickCancelMasterButton()
    {
        if (guildPlayerAuthorityinfo is not { Nickname: var name }) return;
        if (Check_IsGuildMaster(name)) Global.SHOW_MESSAGE_1(10580);
        else if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10578);
        else Ask(GUILD_POPUP_TYPE.DELEGATION_MASTER_CANCEL, name, () => Delegate(name));
    }

    /// <summary>Names a successor; sent again for the same member, the request takes that back.</summary>
    static void Delegate(string name)
    {
        if (!Network.T_GUILD_DELEGATION(name)) Global.SHOW_MESSAGE_1(10579);
        Close();
    }

    public void OnClickAuthorityButton()
    {
        // The popup gets a copy of the rights, as its ticks change the list in place before
        // anything is sent.
        if (guildPlayerAuthorityinfo is { } member)
            UIController.Create<UIGuildAuthorityPlayerPopup>("UIGuildPlayerAuthorityPopup")?.Init(member.Nickname, [.. member.Powers]);
    }
}
