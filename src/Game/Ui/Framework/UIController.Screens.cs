namespace Vantor.Game;

/// <summary>
/// The scene's screens, in the order in which they were registered. Who makes a screen registers it when it is
/// initialised; the scene ends them all.
/// </summary>
public sealed partial class UIController
{
    const int CharacterSelection = 3, ChangeOfCharacter = 6;         // places among the screens of the title
    const int Renaming = 2, ChangingLooks = 3;                       // steps of a change of character

    readonly List<UIObj> activatedUILists = [];

    /// <summary>Makes a screen known, unless one is whose name contains its name.</summary>
    public void AddCurrentSceneUIPrefabs(UIObj? screen)
    {
        if (isValidObj(screen) && Find(screen!.CurrSceneUIObj!.Name) is null) activatedUILists.Add(screen);
    }

    public void RemoveCurrentSceneUIPrefabs(UIObj? screen)
    {
        if (screen is not null) activatedUILists.Remove(screen);
    }

    /// <summary>The first screen whose name contains the given one.</summary>
    /// <param name="sceneType">Does not matter: there is only the running scene.</param>
    public UIObj? FindCurrentSceneActivatUIObjByName(UtilitySetting.E_SCENE_TYPE sceneType, string? name) =>
        string.IsNullOrEmpty(name) ? null : Find(name);

    /// <summary>A component on the root of a registered screen, by a part of that screen's name.</summary>
    public static T? Screen<T>(string name) where T : Component => Instance?.Find(name)?.CurrSceneUIObj?.Get<T>();

    UIObj? Find(string name) =>
        activatedUILists.Find(screen => isValidObj(screen) && screen.CurrSceneUIObj!.Name.Contains(name, StringComparison.Ordinal));

    public UIObj? FindCurrentSceneActivateUIObjByIndex(UtilitySetting.E_SCENE_TYPE sceneType, int index) =>
        isValidActivatedUIListIndex(index) ? activatedUILists[index].OrNull() : null;

    /// <summary>The place behind another one, or -1 when either does not exist.</summary>
    public int FindCurrentSceneActivatNextUIObjIndexByIndex(int index) =>
        isValidActivatedUIListIndex(index) && isValidActivatedUIListIndex(index + 1) ? index + 1 : -1;

    /// <summary>
    /// Opens the screen of a step of the title. When a character gets a new name or new looks, the screen for that stands
    /// in for the choice of a character.
    /// </summary>
    public void ActiveSceneUI(int index)
    {
        var isChange = S01_GLOBAL_OBJECT.Instance.changeCharacterStep is Renaming or ChangingLooks;
        if (index == CharacterSelection && isChange) index = ChangeOfCharacter;
        FindCurrentSceneActivateUIObjByIndex(UtilitySetting.E_SCENE_TYPE.TITLE, index)?.ActivateUI();
    }

    /// <param name="prevIndex">The step that is left: steps are counted from 1.</param>
    public void DeActiveSceneUI(int prevIndex) =>
        FindCurrentSceneActivateUIObjByIndex(UtilitySetting.E_SCENE_TYPE.TITLE, prevIndex - 1)?.DeActivateUI();

    /// <summary>Closes every open screen but the map.</summary>
    public void closeAllUI()
    {
        foreach (var screen in activatedUILists.ToArray())           // some leave the list when they close
            if (screen.CurrSceneUIObj is { IsActive: true } root && !root.Name.Contains("UIMap", StringComparison.Ordinal))
                screen.DeActivateUI();
    }

    /// <summary>Whether something lies over the world that takes the player's touches.</summary>
    public bool IsOpenUI() =>
        popup is not null || deadPopup is { Object.IsActive: true } || objQuitPopup is not null
        || activatedUILists.Exists(static screen => screen is { IsDestroyed: false, IsHUDUI: false, Object.IsActive: true });

    /// <summary>Returns to the page that a screen showed before.</summary>
    public void ContentsBackBtn(UtilitySetting.E_SCENE_TYPE sceneType, string name, int index) =>
        FindCurrentSceneActivatUIObjByName(sceneType, name)?.BackActiveUIObjContents();

    /// <summary>Ends the screens below the controller, but no camera.</summary>
    public void ClearCurrentSceneActivateUIObjLists()
    {
        foreach (var child in Object.Children.Take(activatedUILists.Count + 1).ToList())
            if (!child.Name.Contains("CAMERA", StringComparison.Ordinal)) child.SafeDestroy();
        activatedUILists.Clear();
    }

    static bool isValidObj(UIObj? screen) => screen.Exists() && screen.CurrSceneUIObj.Exists();

    bool isValidActivatedUIListIndex(int index) => index >= 0 && index < activatedUILists.Count;
}
