using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The guild's ally with its members. While there is none, the guilds that could become it. All that the server tells of guilds
/// comes here, whoever asked.
/// </summary>
public sealed partial class UIGuildAllianceTab : GuildTab
{
    /// <summary>The tribes that a search covers.</summary>
    const int OwnTribe = 1, AllTribes = 2;

    const int AllyPanel = 0, ListPanel = 1;

    const int Rows = 6;

    /// <summary>The objects with the ally and with the list, of which one is shown.</summary>
    public SceneObject?[] guilAllianceSubInfoObj = [];

    public Sprite? AllianceTribeIcon, AllianceSymbol;
    public Label? AllianceName, AllianceMaster, AllianceMembeCountLabel;
    public ScrollView? scrollView;
    public WrapList? wrapContent;

    readonly List<DragHandle?> AllianceMembers = [];

    /// <summary>The guilds that the ally is at war with, in the order of its wars.</summary>
    readonly G_GUILD_INFO[] AllianceEnemyInfo = new G_GUILD_INFO[3];

    List<GuildMemberData> AllianceMemberInfos = [];
    G_GUILD_INFO AllianceGuild;
    UIGuildAllianceEnemyPopup? enemies;
    (string Ally, string Asked, string AskedToo, string Asks, string AsksToo) known;

    /// <summary>The name of the ally; empty while there is none.</summary>
    public string AllianceGuildName { get; private set; } = "";

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public override void Init()
    {
        AllianceGuild.Initialize();
        if (wrapContent is null) return;
        wrapContent.FillRow = OnInitializeAllianceMemberItem;
        for (var i = 0; i < Rows; i++)
        {
            if (AssetLoad.CreateUIPrefabLoad("UIGuildAllianceItem") is not { } row) return;
            row.Name = $"{i}";
            AttachObj(row, wrapContent.Object);
            AllianceMembers.Add(row.Get<DragHandle>());
        }
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT, Server_GuildSearch);
        Listen(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, UpdateSearchResultItem);
        Listen(BCMsgID.SERVER_R_RANK_INFO_OK, (Action<G_RANK_INFO>)UpdateAllianceSearch);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_ASK_SUCCESS, AllianceRequestSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_CANCEL_SUCCESS, AllianceCancelSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_ACCEPT_SUCCESS, ActivateUI);
        Listen(BCMsgID.SERVER_R_GUILD_ALLIANCE_BREAK_SUCCESS, ActivateUI);
    }

    /// <summary>Whether the player may open the tab. Without an ally only the master can: nobody else can do something about that.</summary>
    public override bool MayOpen()
    {
        if (Guild.mAllianceName[0] != "" || Check_IsGuildMaster()) return true;
        Global.SHOW_MESSAGE_1(10683);
        return false;
    }

    public override void ActivateUI()
    {
        Object.Show();
        RequestAllianceInfo();
    }

    /// <summary>Watches the record, which is the only news when another guild asks, accepts or leaves.</summary>
    protected override void Step()
    {
        if (known == Relations) return;
        if (Guild.mAllianceName[0] != AllianceGuildName) RequestAllianceInfo();
        else
        {
            UpdateRankListUI();
            if (requests.Exists()) requests.UpdateUI();
        }
        known = Relations;
    }

    static (string, string, string, string, string) Relations =>
        (Guild.mAllianceName[0], Guild.mSendAllianceName[0], Guild.mSendAllianceName[1], Guild.mRecvAllianceName[0], Guild.mRecvAllianceName[1]);

    void RequestAllianceInfo()
    {
        known = Relations;
        AllianceGuildName = Guild.mAllianceName[0];
        StopRoutine(nameof(SearchAllianceEnemyGuild));
        if (AllianceGuildName == "") UpdateSearchResultItem(default);
        else AskSoon(() => Network.T_GUILD_SEARCH(AllianceGuildName, OwnTribe, 1));
    }

    /// <summary>Asks the server as soon as it is free: the tab that was open before, or the fight screen, may have asked something as well.</summary>
    void AskSoon(Func<bool> question)
    {
        StopRoutine(nameof(AskWhenFree));
        StartRoutine(AskWhenFree(question));
    }

    static IEnumerator<Wait> AskWhenFree(Func<bool> question)
    {
        yield return Wait.Until(static () => !Network.CHECK_NETWORK_LOCK_FOR_ITEM());
        question();
    }

    /// <summary>Takes a guild that was found: the ally, one of its enemies, or what the player looks for. Without a name there is no ally.</summary>
    void UpdateSearchResultItem(G_GUILD_INFO info)
    {
        if (string.IsNullOrEmpty(info.mGuildName))
        {
            ShowPanel(ListPanel);
            RequestAllianceSearch();
        }
        else if (info.mGuildName == AllianceGuildName) SetAllianceInfos(info);
        else
        {
            UpdateAllianceSearch(info);
            if (Array.IndexOf(AllianceGuild.mWarName, info.mGuildName) is not (>= 0 and var war)) return;
            AllianceEnemyInfo[war] = info;
            if (enemies.Exists()) enemies.UpdateUI();
        }
    }

    void ShowPanel(int panel)
    {
        for (var i = 0; i < guilAllianceSubInfoObj.Length; i++) guilAllianceSubInfoObj[i]?.IsActive = i == panel;
    }

    // ---- the ally ----

    void SetAllianceInfos(in G_GUILD_INFO info)
    {
        AllianceGuild = info;
        for (var war = 0; war < AllianceEnemyInfo.Length; war++)
            if (AllianceEnemyInfo[war].mGuildName != info.mWarName[war])
                AllianceEnemyInfo[war] = default;      // of a former ally, or a war that is over
        StopRoutine(nameof(SearchAllianceEnemyGuild));
        StartRoutine(SearchAllianceEnemyGuild());
        AllianceMemberInfos = GuildMemberData.Of<GuildMemberData>(info);
        UpdateAllianceInfoUI(info);
    }

    void UpdateAllianceInfoUI(in G_GUILD_INFO info)
    {
        ShowPanel(AllyPanel);
        ShowGuildMark(AllianceTribeIcon, AllianceSymbol, info);
        AllianceName?.Text = Label.Escape(info.mGuildName);
        AllianceMaster?.Text = Label.Escape(info.mMaster);
        AllianceMembeCountLabel?.Text = GetGuildMemberAmount(info);
        foreach (var row in AllianceMembers) row?.IsEnabled = AllianceMemberInfos.Count > Rows;
        scrollView?.Rewind();
        wrapContent?.Show(AllianceMemberInfos.Count);
    }

    /// <param name="realIndex">0 is the first member, -1 the next.</param>
    void OnInitializeAllianceMemberItem(SceneObject row, int wrapIndex, int realIndex)
    {
        var member = AllianceMemberInfos.ElementAtOrDefault(-realIndex);
        row.IsActive = member is not null;
        if (member is not null) row.Get<UIGuildAllianceMemberItem>()?.SetItemInfo(member);
    }

    IEnumerator<Wait> SearchAllianceEnemyGuild()
    {
        const float pause = 0.7f;
        for (var war = 0; war < AllianceEnemyInfo.Length; war++)
        {
            if (AllianceGuild.mWarName[war] == "") continue;
            yield return Wait.Until(static () => !Network.mWaitForPacketResult);
            Network.T_GUILD_SEARCH(AllianceGuild.mWarName[war], AllTribes, 1);
            yield return Wait.Seconds(pause);
        }
    }

    public void OnClickGuildEnemyPopup()
    {
        enemies = UIController.Create<UIGuildAllianceEnemyPopup>("UIGuildAllianceEnemyPopup");
        enemies?.Init(AllianceGuild.mWarName, AllianceGuild.mWarPoint, AllianceEnemyInfo);
    }

    public void OnClickAllianceBreak()
    {
        if (!Check_IsGuildMaster()) Global.SHOW_MESSAGE_1(10570);
        else if (Check_CanAcceptAllienceGuildInSiege(Guild.mAllianceName[0]))
            UIController.Instance?.GuildPopup(GUILD_POPUP_TYPE.DESTRUCTION_ALLIANCE, Guild.mAllianceName[0], AllianceBreakYes, AllianceBreakNo);
    }

    void AllianceBreakYes()
    {
        if (!Check_CanAcceptAllienceGuildInSiege(Guild.mAllianceName[0])) return;
        if (!Network.T_GUILD_ALLIANCE_BREAK(Guild.mAllianceName[0])) Global.SHOW_MESSAGE_1(10571);
        AllianceBreakNo();
    }

    static void AllianceBreakNo() => UIController.Instance?.ClearPopup();
}
