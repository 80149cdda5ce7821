using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The master's words, and the allied guild.</summary>
public sealed partial class UIGuildInfoTab
{
    const int LongestNotice = 240;               // bytes

    public TextInput? Input_Notice;

    /// <summary>The text of the whole notice, of which the field shows one line. Without it everybody reads the notice in the field.</summary>
    public Label? Lb_Notice;

    /// <summary>The objects that are shown without an ally, and with one.</summary>
    public SceneObject?[] AllianceObjs = [];

    public Sprite? AllianceTribeBG, AllianceGuildIcon;
    public Label? AllianceGuildName, AllianceExtend, AllianceBoss, AllianceMemberAmount;

    /// <summary>The text that the field held when the player had not touched it yet; null when it is to be filled anew.</summary>
    string? shownNotice;

    string shownAlly = "", ally = "";            // the name, and whose details are shown

    void ShowNotice()
    {
        var mayEdit = MayForGuild(GuildPower.EditNotice);
        Obj_NoticeComplete?.IsActive = mayEdit;
        if (Input_Notice is null) return;
        Input_Notice.Object.IsActive = mayEdit || Lb_Notice is null;
        Input_Notice.Object.Get<BoxCollider>()?.IsEnabled = mayEdit;
        if (shownNotice is not null && mayEdit && Input_Notice.Value != shownNotice) return;             // he is typing
        Input_Notice.Value = Guild.GetNoticeInfo();
        shownNotice = Input_Notice.Value;
        OnNoticeTyped();
    }

    /// <summary>Cuts the notice to the room that the server has for it: the rest would be lost without a word.</summary>
    public void OnNoticeTyped()
    {
        if (Input_Notice is not { Value: var notice }) return;
        while (Encodings.Utf8.GetByteCount(notice) > LongestNotice) notice = notice[..^(char.IsLowSurrogate(notice[^1]) ? 2 : 1)];
        Input_Notice.Value = notice;
        Lb_Notice?.Text = notice == "" ? VynStringTable.Get(604806) : Label.Escape(notice);              // no word yet
    }

    public void Onclick_InputNotice()
    {
        if (!MayForGuild(GuildPower.EditNotice))
        {
            Global.SHOW_MESSAGE_1(10226);
            return;
        }
        Input_Notice?.Deselect();
        var notice = Input_Notice?.Value ?? "";
        if (notice == Guild.GetNoticeInfo()) return;
        if (notice == "") Global.SHOW_MESSAGE_1(10605);                                  // say something
        else if (!Network.T_GUILD_NOTICE(notice)) Global.SHOW_MESSAGE_1(10606);
    }

    void Server_NoticeInfo()
    {
        shownNotice = null;
        ShowNotice();
        Global.SHOW_MESSAGE_1(10609);
    }

    // ---- the ally ----

    /// <summary>Watches the record, which is the only news when an alliance is made or broken.</summary>
    protected override void Step()
    {
        if (Guild.mAllianceName[0] != shownAlly) ShowAlly();
    }

    void ForgetAlly() => ally = "";

    void ShowAlly()
    {
        var name = shownAlly = Guild.mAllianceName[0];
        AllianceObjs.ElementAtOrDefault(0)?.IsActive = name == "";
        AllianceObjs.ElementAtOrDefault(1)?.IsActive = name != "" && name == ally;
        StopRoutine(nameof(FindAlly));
        if (name != "" && name != ally) StartRoutine(FindAlly());
    }

    /// <summary>Looks the ally up, whom the own record only names. Whoever else asks the server something comes first.</summary>
    static IEnumerator<Wait> FindAlly()
    {
        yield return Wait.Until(static () => !Network.mWaitForPacketResult);
        Network.T_GUILD_SEARCH(Guild.mAllianceName[0], 1, 1);
    }

    /// <summary>Takes a guild that was found, by whoever looked for it.</summary>
    void SetAllianceInfoUI(G_GUILD_INFO info)
    {
        if (info.mGuildName != Guild.mAllianceName[0]) return;
        ally = info.mGuildName;
        AllianceObjs.ElementAtOrDefault(1)?.Show();
        ShowGuildMark(AllianceTribeBG, AllianceGuildIcon, info);
        AllianceGuildName?.Text = Label.Escape(ally);
        AllianceExtend?.Text = Get_GuildGradeName(info.mGrade);
        AllianceBoss?.Text = Label.Escape(info.mMaster);
        AllianceMemberAmount?.Text = GetGuildMemberAmount(info);
    }
}
