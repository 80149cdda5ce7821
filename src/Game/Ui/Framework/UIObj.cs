namespace Vantor.Game;

/// <summary>
/// A screen. <see cref="UIController.Open"/> makes it from its layout when the player first wants it; after that it is only
/// shown and hidden.
/// </summary>
public abstract partial class UIObj : Component
{
    /// <summary>Whether the screen is always there in the world, so that it never counts as an open window.</summary>
    public bool IsHUDUI;

    public UtilitySetting.E_SCENE_TYPE CurrSceneType { get; set; }

    /// <summary>The root object.</summary>
    public SceneObject? CurrSceneUIObj { get; set; }

    /// <summary>Prepares the screen, once. Its pages are ready when this one has run.</summary>
    /// <param name="depth">Orders it among the others.</param>
    public virtual void Initialize(int depth)
    {
        InitializeContents();
        CurrSceneUIObj?.Get<Panel>()?.Depth = depth;
    }

    public virtual void DeInitialize() => DeInitializeContents();

    /// <summary>Opens the screen: shows it and brings it up to date.</summary>
    public virtual void ActivateUI() { }

    /// <summary>Closes the screen.</summary>
    public virtual void DeActivateUI() { }

    public void setData(UtilitySetting.E_SCENE_TYPE type, SceneObject? root)
    {
        CurrSceneType = type;
        CurrSceneUIObj = root ?? CurrSceneUIObj;
    }

    public void setactivate(bool isActivate) => Object.IsActive = isActivate;

    public void Setactivate(bool isActive) => setactivate(isActive);
}
