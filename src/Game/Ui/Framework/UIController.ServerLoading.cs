namespace Vantor.Game;

/// <summary>The overlay that covers the screens while a request waits for its answer.</summary>
public sealed partial class UIController
{
    /// <summary>Parent of the overlay. Without one it stands below the controller.</summary>
    public SceneObject? ServerLoadingRoot;

    UIServerLoadingPanel? uiserverLoading;

    void LoadServerLoading()
    {
        var loaded = AssetLoad.CreateUIPrefabLoad("UIServerLoading");
        uiserverLoading = Attach(loaded, ServerLoadingRoot ?? Object)?.Get<UIServerLoadingPanel>();
        uiserverLoading?.Initialize();
        SetActiveServerLoadingSequence(false);
    }

    /// <summary>
    /// Covers the screens, or uncovers them. Nothing is counted: the first answer uncovers them, however many requests are on their way.
    /// </summary>
    public void SetActiveServerLoadingSequence(bool isActive) => uiserverLoading?.ActiveInitiateLoading(isActive);

    public bool IsActiveSetActiveServerLoadingSequence() => uiserverLoading?.GetActiveLoading() ?? false;
}
