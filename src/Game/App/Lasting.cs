namespace Vantor.Game;

/// <summary>The objects that the whole program shares: made when first asked for, and kept when the scene changes.</summary>
static class Lasting
{
    /// <param name="instance">Where the class remembers its one component.</param>
    public static T Get<T>(ref T? instance, string name) where T : Component, new()
    {
        if (instance.Exists()) return instance;
        var carrier = new SceneObject(name);
        carrier.KeepAcrossScenes();
        return instance = carrier.Add<T>();
    }
}
