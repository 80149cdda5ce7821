namespace Vantor.Game;

/// <summary>Stands on the skeleton of a character and knows its bones.</summary>
public sealed class PlayerCharSkeleton : Component
{
    Skeleton? bones;

    /// <summary>What parts of the body are bound to.</summary>
    public Skeleton Bones => bones ??= new(Object);

    /// <summary>The hips, which carry all other bones.</summary>
    public SceneObject? Bip01 => FindBone("Bip01");

    public SceneObject? FindBone(string name) => Bones.Find(name);
}
