namespace Vantor.Engine;

/// <summary>Loaded content that is shared by everyone who uses it: a texture, a mesh, a clip, a sound, a text.</summary>
public abstract class Asset
{
    public string Name { get; init; } = "";

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}
