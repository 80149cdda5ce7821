using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Takes the corners out of the outline of cloth.</summary>
static class Rounding
{
    /// <summary>
    /// The mesh with every triangle cut into four, which bulge as the normals at its corners tell. Smooth it before; sharp edges come apart.
    /// </summary>
    public static MeshSketch Round(this MeshSketch mesh)
    {
        var round = new MeshSketch();
        var corners = mesh.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c, surface) = (corners[i], corners[i + 1], corners[i + 2], mesh.Surfaces[i / 3]);
            var (ab, bc, ca) = (Between(a, b), Between(b, c), Between(c, a));
            round.Triangle(a, ab, ca, surface).Triangle(ab, b, bc, surface).Triangle(ca, bc, c, surface).Triangle(ab, bc, ca, surface);
        }
        return round;
    }

    static Corner Between(in Corner a, in Corner b)
    {
        var way = b.Position - a.Position;
        return a with
        {
            Position = (a.Position + b.Position) / 2 + (Vector3.Dot(way, b.Normal) * b.Normal - Vector3.Dot(way, a.Normal) * a.Normal) / 8,
            Normal = (a.Normal + b.Normal).Normalized(), TexCoord = (a.TexCoord + b.TexCoord) / 2, Color = Color.Lerp(a.Color, b.Color, 0.5f),
            Bones = BoneShares.Of(a.Bones.All.Concat(b.Bones.All)),
        };
    }
}
