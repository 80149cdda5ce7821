namespace Vantor.Game;

/// <summary>Short ways to show what a component stands on, and to move a model into the interface.</summary>
public static class GAME_OBJECT_EXTENTIONS
{
    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public static void ChangeLayer(this SceneObject obj, int layer) => obj.SetLayer(layer);

    public static void SetActive(this Component? component, bool isActive) => UtilitySetting.SET_ACTIVE_GAMEOBJECT(isActive, component);

    public static bool IsActiveSelf(this Component? component) => component is { IsDestroyed: false, Object.IsActive: true };
}
