using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    /// <summary>Of a sketch of this animal only the head and its neck: one head long, upright, with its back at the origin. For those who have it on a man's shoulders.</summary>
    /// <param name="gape">Degrees by which its mouth is open.</param>
    public MeshSketch Bust(MeshSketch whole, float gape = 0)
    {
        int[] bones = [Rig["Head"], Rig["Jaw"], Rig["Neck 2"]];
        var bust = new MeshSketch();
        var corners = whole.Corners;
        for (var i = 0; i < corners.Length; i += 3)
            if (IsOfHead(corners[i]) && IsOfHead(corners[i + 1]) && IsOfHead(corners[i + 2])) bust.Triangle(corners[i], corners[i + 1], corners[i + 2], whole.Surfaces[i / 3]);
        var hinge = Rig.Joint("Jaw");
        var open = Matrix4x4.CreateTranslation(-hinge) * Matrix4x4.CreateRotationX(gape * MathF.PI / 180) * Matrix4x4.CreateTranslation(hinge);
        foreach (ref var corner in bust.Corners)
            if (corner.Bones.A == bones[1]) (corner.Position, corner.Normal) = (Vector3.Transform(corner.Position, open), Vector3.TransformNormal(corner.Normal, open));
        return bust.Transform(toHead);

        bool IsOfHead(in Corner corner) => bones.Contains(corner.Bones.A);
    }
}
