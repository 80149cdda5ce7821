namespace Vantor.Game;

/// <summary>The scene's screens, in the order in which they were registered.</summary>
public sealed partial class UIController
{
    readonly List<UIObj> activatedUILists = [];

    /// <summary>Makes a screen known, unless one is whose name contains its name.</summary>
    public void AddCurrentSceneUIPrefabs(UIObj screen)
    {
        if (screen.CurrSceneUIObj is { } root && Find(root.Name) is null) activatedUILists.Add(screen);
    }

    /// <summary>The first screen whose name contains the given one. The scene does not matter: there is only the running one.</summary>
    public UIObj? FindCurrentSceneActivatUIObjByName(UtilitySetting.E_SCENE_TYPE sceneType, string name) => name == "" ? null : Find(name);

    UIObj? Find(string name) =>
        activatedUILists.Find(screen => !screen.IsDestroyed && screen.CurrSceneUIObj!.Name.Contains(name, StringComparison.Ordinal));
}
