namespace Vantor.Engine;

/// <summary>Marks a text that names a sprite. A layout that names one which the atlas does not have is wrong.</summary>
/// <param name="atlas">
/// The field of the same component that holds the atlas, or a sprite that has it. While it is empty, the sprite on the
/// component's own object counts.
/// </param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SpriteNameAttribute(string atlas = "Atlas") : Attribute
{
    public string Atlas => atlas;
}
