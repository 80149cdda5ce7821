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

    /// <summary>Puts on a part that was loaded with bones of its own. A weapon says where it glows.</summary>
    /// <returns>What hangs on a bone from now on and does not belong to the part any more; mostly nothing.</returns>
    public SceneObject? Wear(SceneObject part, int tribe, int weapon)
    {
        if (part.Get<WeaponEnhanceEffectPosition>() is { } points)
            Object.Get<WeaponEnhanceEffectPosition>()?.SetWeaponTransform(points, tribe, weapon);
        var thing = PCPartsFx.Hang(part, this);
        Limb.Bind(part, Bones);
        return thing;
    }
}
