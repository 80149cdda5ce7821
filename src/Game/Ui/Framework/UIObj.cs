namespace Vantor.Game;

/// <summary>A screen. The scene's controller finds it by the name of its root object.</summary>
public abstract class UIObj : Component
{
    public UtilitySetting.E_SCENE_TYPE CurrSceneType { get; set; }

    /// <summary>The root object.</summary>
    public SceneObject? CurrSceneUIObj { get; set; }

    /// <summary>Prepares the screen, before it is registered.</summary>
    /// <param name="depth">Orders it among the others.</param>
    public virtual void Initialize(int depth) => CurrSceneUIObj?.Get<Panel>()?.Depth = depth;

    public void setData(UtilitySetting.E_SCENE_TYPE type, SceneObject? root)
    {
        CurrSceneType = type;
        CurrSceneUIObj = root ?? CurrSceneUIObj;
    }
}
