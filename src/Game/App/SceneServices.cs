namespace Vantor.Game;

/// <summary>The services that belong to a scene and end with it: a component that stands there, else one made when first asked for.</summary>
static class SceneServices
{
    /// <param name="instance">Where the class remembers its one component.</param>
    public static T Get<T>(ref T? instance) where T : Component, new()
    {
        if (instance.Exists()) return instance;
        return instance = Scenes.Find<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
    }
}
