namespace Vantor.Game;

/// <summary>
/// A screen. Whoever wants one copies its layout, calls <see cref="Initialize"/> and registers it with the scene's
/// <see cref="UIController"/>, which finds it by the name of its root object.
/// </summary>
public abstract partial class UIObj : Component
{
    /// <summary>Always there in the world, so that it never counts as an open window.</summary>
    public bool IsHUDUI;

    public UtilitySetting.E_SCENE_TYPE CurrSceneType { get; set; }

    /// <summary>The root object.</summary>
    public SceneObject? CurrSceneUIObj { get; set; }

    /// <summary>Prepares the screen. Who overrides it calls <see cref="setData"/> first and this one last.</summary>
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
