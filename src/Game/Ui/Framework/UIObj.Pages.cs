namespace Vantor.Game;

/// <summary>The pages of a screen, of which it shows one at a time.</summary>
public abstract partial class UIObj
{
    /// <summary>Empty for a screen without pages.</summary>
    public List<UIObjContents?> uiObjContents = [];

    /// <summary>The page that was shown last.</summary>
    public int CurrentActiveContentsIndex;

    /// <summary>Pages that were opened, in the order of their first opening. There is none before <see cref="Initialize"/>.</summary>
    List<int>? activeContents;

    void InitializeContents()
    {
        if (uiObjContents.Count == 0) return;
        activeContents ??= [];
        for (var i = 0; i < uiObjContents.Count; i++) uiObjContents[i]?.Initialize(i, uiObjContents[i]!.Object);
    }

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

    /// <summary>Shows this page and no other.</summary>
    public void ActiveUIObjContentsOnlyOne(int index)
    {
        if (!isValidUIContentsIndex(index)) return;
        for (var i = 0; i < uiObjContents.Count; i++)
        {
            if (i == index) activateUIWithContents(i);
            else deActivateUIWithContents(i);
        }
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
