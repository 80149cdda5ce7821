namespace Vantor.Engine;

/// <summary>The objects that live and end together.</summary>
public sealed class Scene(string name)
{
    public string Name => name;

    public List<SceneObject> Roots { get; } = [];
}
