namespace Vantor.Engine;

/// <summary>
/// The bones of one model by their names, to which parts that were loaded separately are bound. Of several bones with
/// one name, the last one from top to bottom counts.
/// </summary>
public sealed class Skeleton
{
    readonly Dictionary<string, SceneObject> bones = [];

    /// <param name="root">Everything below it is a bone, the object itself is not.</param>
    public Skeleton(SceneObject root) => Add(root);

    void Add(SceneObject above)
    {
        foreach (var bone in above.Children)
        {
            bones[bone.Name] = bone;
            Add(bone);
        }
    }

    public SceneObject? Find(string name) => bones.GetValueOrDefault(name);

    /// <summary>Lets a part move with this skeleton instead of its own. What hangs on a bone that is missing here stays away.</summary>
    public void Bind(SkinnedRenderer part)
    {
        var names = part.Mesh?.BoneNames ?? [];
        part.Bones.Clear();
        foreach (var name in names) part.Bones.Add(Find(name));
        if (part.RootBone is { } root) part.RootBone = Find(root.Name);
    }
}
