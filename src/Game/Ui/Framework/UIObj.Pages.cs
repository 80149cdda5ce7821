namespace Vantor.Game;

/// <summary>The pages of a screen, of which it shows one at a time.</summary>
public abstract partial class UIObj
{
    /// <summary>The pages; empty for a screen without any.</summary>
    public List<UIObjContents?> uiObjContents = [];

    /// <summary>The tabs that lead to the pages, in the pages' order.</summary>
    public List<Toggle?> PageTabs = [];

    /// <summary>The page that was shown last.</summary>
    public int CurrentActiveContentsIndex;

    /// <summary>Pages that were opened, in the order of their first opening. There is none before <see cref="Initialize"/>.</summary>
    List<int>? activeContents;

    void InitializeContents()
    {
        if (uiObjContents.Count == 0) return;
        if (activeContents is null)
            for (var i = 0; i < PageTabs.Count; i++) ListenTo(i);
        activeContents ??= [];
        for (var i = 0; i < uiObjContents.Count; i++) uiObjContents[i]?.Initialize(i, uiObjContents[i]!.Object);
    }

    /// <summary>Turns to a page when its tab is touched. Turning a page lights its tab, too, which must not turn it again.</summary>
    void ListenTo(int tab) => PageTabs[tab]?.Changed.Add(() =>
    {
        if (PageTabs[tab]!.IsOn && tab != CurrentActiveContentsIndex) TurnTo(tab);
    });

    void DeInitializeContents()
    {
        foreach (var page in uiObjContents) page?.DeInitializeContents();
    }

    public UIObjContents? FindCurrentActiveUIContents(int index) => isValidUIContentsIndex(index) ? uiObjContents[index] : null;

    /// <summary>The first page whose name contains the given one.</summary>
    public UIObjContents? FindCurrentActiveUIContents(string? name) =>
        FindCurrentActiveUIContents(FindCurrentActiveUIContentsIndexByName(name));

    public int FindCurrentActiveUIContentsIndexByName(string? name) =>
        string.IsNullOrEmpty(name) ? -1
            : uiObjContents.FindIndex(page => page?.CurrContentsObj?.Name.Contains(name, StringComparison.Ordinal) ?? false);

    public bool isValidUIContentsIndex(int index) => index >= 0 && index < uiObjContents.Count && uiObjContents[index].Exists();

    /// <summary>Turns to a page as a touch on its tab does: it is heard, and the page is shown as if the player had never seen it.</summary>
    public virtual void TurnTo(int page)
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        ActiveUIObjContentsOnlyOne(page);
        FindCurrentActiveUIContents(page)?.Reset(0);
        LightTab();                                      // also when there is no such page: the touch has lit its tab
    }

    void LightTab()
    {
        for (var i = 0; i < PageTabs.Count; i++) PageTabs[i]?.IsOn = i == CurrentActiveContentsIndex;
    }

    /// <summary>Shows this page and no other.</summary>
    public void ActiveUIObjContentsOnlyOne(int index)
    {
        if (!isValidUIContentsIndex(index)) return;
        for (var i = 0; i < uiObjContents.Count; i++)
        {
            if (i == index) activateUIWithContents(i);
            else deActivateUIWithContents(i);
        }
        LightTab();
    }

    public void activateUIWithContents(int index)
    {
        CurrentActiveContentsIndex = index;
        if (activeContents is null || FindCurrentActiveUIContents(index) is not { } page) return;
        if (!activeContents.Contains(index)) activeContents.Add(index);
        page.SetActiveContents(true);
    }

    public void deActivateUIWithContents(int index) => FindCurrentActiveUIContents(index)?.SetActiveContents(false);

    /// <summary>Leaves the page for the one that was opened last of the others; without another one, for none.</summary>
    public void BackActiveUIObjContents()
    {
        if (!isValidUIContentsIndex(CurrentActiveContentsIndex) || activeContents is null) return;
        activeContents.Remove(CurrentActiveContentsIndex);
        if (activeContents.Count == 0) deActivateUIWithContents(CurrentActiveContentsIndex);
        else ActiveUIObjContentsOnlyOne(activeContents[^1]);
    }
}
