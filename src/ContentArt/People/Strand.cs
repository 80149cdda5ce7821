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
    public static MeshSketch Make(IReadOnlyList<Vector3> path, Vector3 middle, float wide, float thick, float tip = 0.04f, bool isLoose = true) =>
        Make(path, i =>
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            var outwards = path[i] - middle;
            if (outwards.Y < 0) outwards.Y = 0;
            var side = Vector3.Normalize(Vector3.Cross(along, outwards));
            var size = Taper((float)i / (path.Count - 1), tip);
            return (side * (wide * size), Vector3.Cross(side, along) * (thick * size));
        }, isLoose);

    /// <summary>A ridge of any form.</summary>
    /// <param name="reach">How far it reaches to its right and out of the head, at each point of its path.</param>
    public static MeshSketch Make(IReadOnlyList<Vector3> path, Func<int, (Vector3 Side, Vector3 Above)> reach, bool isLoose)
    {
        var rings = path.Select((point, i) =>
        {
            var (side, above) = reach(i);
            Vector3[] ring = isLoose ? [point - side, point + above, point + side, point - above * 0.5f] : [point - side - above * 0.8f, point + above, point + side - above * 0.8f];
            return ring;
        }).ToArray();
        // Each lock shows other strands of the picture, none of them all.
        var first = MathF.Abs(path[0].X * 37 + path[^1].Z * 53 + path[^1].X * 71) % 0.7f;
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: isLoose).Smooth(100)
            .Texture(corner => new(first + corner.TexCoord.X * 0.28f, corner.TexCoord.Y));
    }

    static float Taper(float share, float tip)
    {
        const float Root = 0.2f, Broadest = 0.4f;
        return share < Broadest ? Root + (1 - Root) * MathF.Sin(share / Broadest * MathF.PI / 2)
            : tip + (1 - tip) * MathF.Cos((share - Broadest) / (1 - Broadest) * MathF.PI / 2);
    }

    /// <summary>
    /// Well kept hair is dark where it grows, lighter at its tips, and has a ring of light around the head, ragged as each lock lies
    /// a little differently.
    /// </summary>
    /// <param name="middle">Of the head; hair that does not lie on it shines where it bends away from the sky.</param>
    public static MeshSketch Dye(MeshSketch hair, Color color, Vector3? middle = null)
    {
        var skin = Dyes.Hex("B88A6C");
        var places = hair.Corners.ToArray().Select(static corner => corner.TexCoord).ToArray();
        hair.Wear(Pattern.Hair, color);
        foreach (var (i, (lock_, down)) in places.Select(static place => (place.X, place.Y)).Index())
        {
            ref var corner = ref hair.Corners[i];
            var ragged = MathF.Sin(lock_ * 9);
            var way = middle is { } center ? corner.Position - center : default;
            var ring = way == default || way.Length() > 0.17f ? 0 : Bell(way.Y / way.Length() - 0.62f - 0.06f * ragged, 0.13f);
            var shine = 1.5f * ring + 0.55f * Bell(corner.Normal.Y - 0.42f, 0.2f) * (1 - ring) + 0.25f * Bell(corner.Normal.Y - 0.08f, 0.12f);
            shine *= 1 - 0.85f * color.G;                                    // grey hair has no more light to give
            var tone = 0.92f + 0.10f * ragged + 0.40f * down * down;
            var grown = Math.Clamp(down / 0.10f, 0, 1);
            corner.Color = new(Of(color.R, skin.R, 0.13f), Of(color.G, skin.G, 0.135f), Of(color.B, skin.B, 0.155f));

            float Of(float own, float bare, float light) => (own * (tone + shine) + light * shine) * (0.55f + 0.45f * grown) + bare * 0.45f * (1 - grown);
        }
        return hair;

        static float Bell(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
    }
}
