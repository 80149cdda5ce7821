using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Single locks, which hair and beards are made of.</summary>
static class Strand
{
    /// <summary>
    /// A ridge with thin edges that begins narrow and ends in a tip; it bends around the middle of the head. What lies on the
    /// head has no underside.
    /// </summary>
    public static MeshSketch Make(IReadOnlyList<Vector3> path, Vector3 middle, float wide, float thick, float tip = 0.04f, bool isLoose = true)
    {
        const float Root = 0.2f, Broadest = 0.4f;
        var rings = path.Select((point, i) =>
        {
            var share = (float)i / (path.Count - 1);
            var size = share < Broadest ? Root + (1 - Root) * MathF.Sin(share / Broadest * MathF.PI / 2)
                : tip + (1 - tip) * MathF.Cos((share - Broadest) / (1 - Broadest) * MathF.PI / 2);
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            var outwards = point - middle;
            if (outwards.Y < 0) outwards.Y = 0;
            var side = Vector3.Normalize(Vector3.Cross(along, outwards));
            var above = Vector3.Cross(side, along) * (thick * size);
            side *= wide * size;
            Vector3[] ring = isLoose ? [point - side, point + above, point + side, point - above * 0.5f] : [point - side - above * 1.5f, point + above, point + side - above * 1.5f];
            return ring;
        }).ToArray();
        // Each lock shows other strands of the picture, none of them all.
        var first = MathF.Abs(path[0].X * 37 + path[^1].Z * 53) % 0.6f;
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: isLoose).Smooth(100)
            .Texture(corner => new(first + corner.TexCoord.X * 0.35f, corner.TexCoord.Y));
    }

    /// <summary>Well kept hair is dark at its roots and shines where it bends away from the sky.</summary>
    public static MeshSketch Dye(MeshSketch hair, Color color)
    {
        var down = hair.Corners.ToArray().Select(static corner => corner.TexCoord.Y).ToArray();
        hair.Wear(Pattern.Hair, color);
        foreach (var (i, share) in down.Index())
        {
            ref var corner = ref hair.Corners[i];
            var (bend, lower) = ((corner.Normal.Y - 0.50f) / 0.17f, (corner.Normal.Y - 0.08f) / 0.12f);
            var (shine, depth) = (0.34f * MathF.Exp(-bend * bend) + 0.12f * MathF.Exp(-lower * lower), 0.76f + 0.46f * share);
            shine *= 1 - 0.8f * color.G;                                     // grey hair has no more light to give
            corner.Color = new(color.R * depth + shine, color.G * depth + shine, color.B * depth + shine * 1.15f);
        }
        return hair;
    }
}
