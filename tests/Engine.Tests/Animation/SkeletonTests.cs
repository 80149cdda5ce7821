/*
 * Checks that Skeleton.Bind gives a skinned part the bones of a shared skeleton in place of its
 * own. Trees are built with Branch, and the part's BoneNames decide which bone goes to which
 * index.
 */
namespace Vantor.Engine.Tests;

public sealed class SkeletonTests : TestHost
{
    static SceneObject Branch(string name, params SceneObject[] below)
    {
        var made = new SceneObject(name);
        foreach (var child in below) child.SetParent(made);
        return made;
    }

    [Fact]
    public void A_part_takes_the_bones_of_a_shared_skeleton_by_name_equal_and_missing_ones_included()
    {
        var last = Branch("Hand");
        var spine = Branch("Spine", Branch("Arm", Branch("Hand")), Branch("Arm", last), Branch("Head"));
        var skeleton = new Skeleton(Branch("Skeleton", spine));
        var own = Branch("Spine", Branch("Hand"), Branch("Tail"));
        var part = Branch("Part", own).Add<SkinnedRenderer>();
        part.Mesh = new(MeshShape.Empty) { BoneNames = ["Spine", "Hand", "Tail", "Skeleton"],
            Bounds = new(-Vector3.One, Vector3.One) };
        part.Bones = [own, own.Children[0], own.Children[1], null];
        part.RootBone = own;

        skeleton.Bind(part);

        // Of two bones named "Hand" the last one is taken. "Tail" is not in the skeleton, and its
        // top object "Skeleton" does not count as a bone, so both give null.
        Assert.Equal([spine, last, null, null], part.Bones);
        Assert.Same(spine, part.RootBone);
        own.Destroy();
        Step();                                            // it is drawn with what there is
        Assert.Empty(Complaints);

        // "Tail" is found although the first Bind left null there, so the lookup goes by BoneNames
        // and not by the current bones.
        new Skeleton(Branch("Other", Branch("Tail"))).Bind(part);
        Assert.Equal(["Tail"], part.Bones.OfType<SceneObject>().Select(bone => bone.Name));
    }
}
