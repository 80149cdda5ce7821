using static Vantor.Game.S14_CONTENTS_KEY;

namespace Vantor.Game;

/// <summary>The notes at the left edge, one behind each tab: the quest, the party, the way of the vagabonds. They slide out of the way.</summary>
public sealed class UI_LEFT_MENU : Component
{
    const int Quest = 0, Party = 1, Way = 2, NoTab = -1;

    static readonly Vector3 opened = new(236, -161, 0), closed = new(-100, -161, 0);

    public UIQuestInfo? questInfo;
    public UIPartyMatching? partyMachInfo;
    public UIDeclareQuestInfo? declareQuestInfo;
    public UIMenuTab?[] shortCutMenuTabs = [];

    bool useVagabondContents;

    public bool IsActiveMenu { get; private set; }

    /// <summary>The tab that opens at first; 0 until the menu was set up. Before that no panel shows itself.</summary>
    public int defaultActiveTabMenuIndex { get; private set; }

    public void Initialize()
    {
        useVagabondContents = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(CONTENTS_KEY_404);
        UIResize();
        reset();
    }

    public void Reset() => reset();

    void reset()
    {
        defaultActiveTabMenuIndex = Party;
        MarkTab(Party);
        defaultActiveTabMenuIndex = NoTab;
        questInfo?.Initialize();
        partyMachInfo?.Initialize();
        declareQuestInfo?.Initialize();
        ShowPanel(NoTab);
    }

    void UIResize()
    {
        if (shortCutMenuTabs.Length < 2) return;
        if (useVagabondContents)
        {
            shortCutMenuTabs[Quest]?.Resize(-82.1f, new(105, 43, 1), 105, 107);
            shortCutMenuTabs[Party]?.Resize(136.1f, new(105, 43, 1), 105, 107);
        }
        else
        {
            shortCutMenuTabs[Quest]?.Resize(-53, new(155.69f, 43, 1), 155, 160);
            shortCutMenuTabs[Party]?.Resize(112, new(155.67f, 43, 1), 155, 160);
        }
        shortCutMenuTabs.ElementAtOrDefault(Way)?.Object.IsActive = useVagabondContents;
        if (partyMachInfo is null) shortCutMenuTabs[Party]?.Object.Hide();
    }

    public void SetActiveTab(int activeTabIndex)
    {
        MarkTab(activeTabIndex);
        ShowPanel(activeTabIndex);
    }

    void MarkTab(int chosen)
    {
        for (var i = 0; i < shortCutMenuTabs.Length; i++) shortCutMenuTabs[i]?.Initialze(i == chosen, i);
    }

    /// <summary>Shows the panel of a tab; without a tab the party's.</summary>
    void ShowPanel(int tab)
    {
        questInfo?.SetActiveVisible(tab == Quest);
        partyMachInfo?.SetActivate(tab is not (Quest or Way));
        declareQuestInfo?.SetActiveVisible(tab == Way);
    }

    public void OnOpenMenu() => setActiveMenu(!IsActiveMenu);

    /// <summary>Closes the menu, or opens a closed one.</summary>
    public void OnCloseMenu() => setActiveMenu(!IsActiveMenu);

    void setActiveMenu(bool isOpen)
    {
        IsActiveMenu = isOpen;
        Object.LocalPosition = isOpen ? opened : closed;
    }

    /// <summary>Opens the quest for whoever has not finished the story.</summary>
    public void CheckAnyQuest()
    {
        var isDone = UtilitySetting.IsLastQuestComplete(0);
        setActiveMenu(!isDone);
        SetActiveTab(isDone ? NoTab : Quest);
        questInfo?.QuestGuideFinger?.IsActive = !isDone && UIInGame.Instance is { IsFirstLogin: true };
    }

    /// <summary>
    /// Shows what somebody has to do where he arrives: the story or, after it, the mission that he has begun, on the way of the vagabonds first.
    /// </summary>
    public void ShowTask()
    {
        CheckAnyQuest();
        if (IsActiveMenu) return;
        ref readonly var own = ref UtilitySetting.CurrentAvatar;
        if (useVagabondContents && new QuestProgress(own.mDeclareQuestInfo).State != QuestProgress.Waiting && !own.CheckVagabond()) Open(Way);
        else if (new QuestProgress(own.mDayQuestInfo).IsRunning) Open(Quest);
    }

    /// <summary>Shows the way of the vagabonds to whoever has just set out on it.</summary>
    public void ShowWay() => Open(Way);

    void Open(int tab)
    {
        setActiveMenu(true);
        SetActiveTab(tab);
    }

    public void UpdateQuestInfo() => questInfo?.UpdateQuestInfoIconState();

    /// <summary>Makes room among the notes while somebody speaks.</summary>
    public void QuestInfoSetActiveDetail(bool isActive)
    {
        questInfo?.SetActiveDetaileInfo(isActive);
        if (!isActive || questInfo is null) return;
        declareQuestInfo?.SetActiveVisible(false);
        partyMachInfo?.SetActivate(false);
    }
}
