namespace Vantor.Game;

/// <summary>
/// The scene's screens, in the order in which they were registered. A screen is made when it is first opened, found by its
/// class, and ended with its scene.
/// </summary>
public sealed partial class UIController
{
    const int CharacterSelection = 3, ChangeOfCharacter = 6;         // places among the screens of the title
    const int Renaming = 2, ChangingLooks = 3;                       // steps of a change of character

    readonly List<UIObj> activatedUILists = [];

    /// <summary>Shows a screen and brings it up to date.</summary>
    /// <param name="layout">What it is made from when it is first opened.</param>
    /// <returns>Null when it cannot be made.</returns>
    public static T? Open<T>(string layout) where T : UIObj
    {
        var screen = Load<T>(layout);
        screen?.ActivateUI();
        return screen;
    }

    /// <summary>The screen without showing it, for who must tell it something first.</summary>
    /// <param name="nearness">Above zero it lies over the others.</param>
    public static T? Load<T>(string layout, float nearness = 0) where T : UIObj => Screen<T>() ?? Make<T>(layout, nearness);

    /// <summary>One more screen of its class, where two layouts behave alike.</summary>
    public static T? Make<T>(string layout, float nearness = 0) where T : UIObj
    {
        if (Create<T>(layout, nearness) is not { } screen) return null;
        Instance!.Register(screen, UtilitySetting.E_SCENE_TYPE.PLAY, screen.Object.Get<Panel>()?.Depth ?? 0);
        return screen;
    }

    /// <summary>A new copy of a layout among the screens, which nobody else will find.</summary>
    public static T? Create<T>(string layout, float nearness = 0) where T : Component
    {
        if (Instance is not { } screens || AssetLoad.CreateUIPrefabLoad(layout) is not { } root) return null;
        Attach(root, screens.Object, nearness);
        if (root.Get<T>() is { } made) return made;
        Log.Warning($"The layout {layout} is no {typeof(T).Name}");
        root.Destroy();
        return null;
    }

    /// <summary>Makes a screen ready that its scene has put in its place.</summary>
    public void Register(UIObj screen, UtilitySetting.E_SCENE_TYPE scene, int depth)
    {
        screen.setData(scene, screen.Object);
        screen.Initialize(depth);
        AddCurrentSceneUIPrefabs(screen);
    }

    /// <summary>The screen of a class, whether it is open or not, as soon as it was made.</summary>
    public static T? Screen<T>() where T : UIObj => Screen<T>(static _ => true);

    /// <summary>The screen of a class while the player sees it; null otherwise.</summary>
    public static T? ShownScreen<T>() where T : UIObj => Screen<T>(static screen => screen.Object.IsActiveInTree);

    static T? Screen<T>(Predicate<T> isMeant) where T : UIObj
    {
        foreach (var screen in Instance?.activatedUILists ?? [])
            if (screen is T found && isValidObj(found) && isMeant(found)) return found;
        return null;
    }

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

    UIObj? Find(string name) =>
        activatedUILists.Find(screen => isValidObj(screen) && screen.CurrSceneUIObj!.Name.Contains(name, StringComparison.Ordinal));

    public UIObj? FindCurrentSceneActivateUIObjByIndex(UtilitySetting.E_SCENE_TYPE sceneType, int index) =>
        isValidActivatedUIListIndex(index) ? activatedUILists[index].OrNull() : null;

    /// <summary>The place of the screen behind another one, or -1 when either does not exist.</summary>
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
    public bool IsOpenUI() => IsWindowOpen() || activatedUILists.Exists(static screen => screen is UIMainMenu && IsOpen(screen));

    /// <summary>Whether something other than the menu lies over the world and takes the player's touches.</summary>
    public bool IsWindowOpen() =>
        popup is not null || IsDeadPopupOpen || objQuitPopup is not null
        || activatedUILists.Exists(static screen => screen is not UIMainMenu && IsOpen(screen));

    static bool IsOpen(UIObj screen) => screen is { IsDestroyed: false, IsHUDUI: false, Object.IsActive: true };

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
