using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What a member may do for the guild. Whoever leads it ticks what he may do himself, for this member or for all below him, who are
/// told one after the other.
/// </summary>
public sealed class UIGuildAuthorityPlayerPopup : UISubPopupBase
{
    const float SecondsBetweenMembers = 0.25f;

    /// <summary>The ticks by <see cref="GuildPower"/>.</summary>
    public SceneObject?[] CheckedIcons = [];

    /// <summary>The buttons that change rights: for this member, and for all.</summary>
    public SceneObject?[] Buttons = [];

    /// <summary>The object that covers the popup while members are told.</summary>
    public SceneObject? BlockObj;

    public Label? Lb_Name;

    List<int> AuthorityList = [];
    string NickName = "";                        // empty for the player himself
    bool isProcessing, isGranted;

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    static int OwnRole => CurrentAvatar.mGuildMemberRole;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_POWER_SUCCESS, ServerGuildMemberPowerSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Close);
    }

    public void Init(string nickname, List<int> authorityList)
    {
        (NickName, AuthorityList) = (nickname, authorityList);
        Lb_Name?.Text = Label.Escape(nickname == "" ? CurrentAvatar.mAvatarName : nickname);
        UpdateUI();
    }

    void UpdateUI()
    {
        for (var i = 0; i < CheckedIcons.Length; i++) CheckedIcons[i]?.IsActive = AuthorityList.ElementAtOrDefault(i) != 0;
        var mayGrant = OwnRole != GuildRole.Member && HasAnyPower();
        foreach (var button in Buttons) button?.IsActive = mayGrant;
    }

    /// <summary>Whether the player has any right, by his own row: the master, too, has his there.</summary>
    static bool HasAnyPower() => Enumerable.Range(0, Guild.mMemberPower.GetLength(1)).Any(HasGuildMemberPower);

    // ---- ticking ----

    public void OnClickSetNoticeAuthority() => Toggle(GuildPower.EditNotice);
    public void OnClickSetJoinAuthority() => Toggle(GuildPower.AnswerApplicants);
    public void OnClickSetBanAuthority() => Toggle(GuildPower.Expel);
    public void OnClickSetExtendAuthority() => Toggle(GuildPower.Enlarge);
    public void OnClickSetExtendShopAuthority() => Toggle(GuildPower.EnlargeShop);
    public void OnClickSetSubTitleAuthority() => Toggle(GuildPower.GiveTitles);
    public void OnClickSetDeclareWarAuthority() => Toggle(GuildPower.DeclareWar);
    public void OnClickSetSurrendAuthority() => Toggle(GuildPower.Surrender);
    public void OnClickSetWarItemAuthority() => Toggle(GuildPower.UseWarItems);

    void Toggle(int power)
    {
        if (!HaveAuthority(power)) return;
        AuthorityList[power] = AuthorityList[power] == 0 ? 1 : 0;
        UpdateUI();
    }

    /// <summary>Whether a right can be ticked: nobody grants what he may not do himself.</summary>
    static bool HaveAuthority(int power) => OwnRole != GuildRole.Member && MayForGuild(power);

    // ---- telling the members ----

    public void OnClickSetAuthority()
    {
        if (NickName != CurrentAvatar.mAvatarName) Grant([NickName]);
    }

    public void OnClickSetAuthorityAll()
    {
        var (names, roles) = (Guild.mMemberName, Guild.mMemberRole);
        Grant([.. names.Where((name, slot) => name != "" && roles[slot] > OwnRole)]);
    }

    void Grant(string[] members)
    {
        if (OwnRole == GuildRole.Member || isProcessing || members.Length == 0) return;
        SetProcessing(true);
        StartRoutine(RequestMemberPowerChange(members));
    }

    void SetProcessing(bool isOn)
    {
        isProcessing = isOn;
        BlockObj?.IsActive = isOn;
    }

    /// <summary>Tells the members their rights, one at a time. The first whom the server refuses, or who cannot be told, ends it.</summary>
    IEnumerator<Wait> RequestMemberPowerChange(string[] members)
    {
        foreach (var name in members)
        {
            yield return Wait.Seconds(SecondsBetweenMembers);
            yield return Wait.Until(static () => !Network.mWaitForPacketResult);             // the fight screen asks things, too
            isGranted = false;
            if (Send(name)) yield return Wait.Until(static () => !Network.mWaitForPacketResult);
            else Log.Detail($"{name} could not be told what he may do");
            if (isGranted) continue;
            Finish(604801);                                                              // not all of them
            yield break;
        }
        Finish(10581);
    }

    bool Send(string name)
    {
        var may = AuthorityList;
        return Network.T_GUILD_MEMBER_POWER(name, may[0], may[1], may[2], may[3], may[4], may[5], may[6], may[7], may[8], 0);
    }

    void ServerGuildMemberPowerSuccess() => isGranted = true;

    void Finish([TextId] int message)
    {
        SetProcessing(false);
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(message);
        StartRoutine(GuildMemberData.AskWhoIsHere());
    }

    public void OnClickCloseButton() => Close();
}
