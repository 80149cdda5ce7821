namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    /// <summary>Adds the mirror image of a sketch whose corners follow bones of the left side; its corners follow those of the right side.</summary>
    public MeshSketch Double(Rig rig)
    {
        var right = Copy().Mirror();
        foreach (ref var corner in right.Corners)
            corner.Bones = BoneShares.Of(corner.Bones.All.Select(entry => (Opposite(entry.Bone), entry.Weight))
                .ToArray());
        return Add(right);

        int Opposite(int bone) => rig.Name(bone).StartsWith("L ", StringComparison.Ordinal)
            ? rig["R" + rig.Name(bone)[1..]] : bone;
    }
}
