namespace Vantor.Game;

/// <summary>Something on a hat or mask that hangs on a bone of its wearer and swings there by itself, such as a lantern.</summary>
public sealed class PCPartsFx : Component
{
    /// <summary>The bone, as the part's own skeleton has it.</summary>
    public SceneObject? ParentBone;

    /// <summary>Takes the thing off a part and hangs it up.</summary>
    /// <returns>The thing, or null when the part has none or the wearer lacks the bone.</returns>
    public static SceneObject? Hang(SceneObject part, PlayerCharSkeleton wearer)
    {
        if (part.GetBelow<PCPartsFx>() is not { ParentBone.Name: var name } thing || wearer.FindBone(name) is not { } bone) return null;
        VynGlue.AttachChild(thing.Object, bone);
        return thing.Object;
    }
}
