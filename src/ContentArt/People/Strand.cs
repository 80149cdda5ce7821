using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Single locks, of which hair and beards are made.</summary>
static class Strand
{
    /// <summary>A lock as a ridge with thin edges that begins narrow and ends in a tip; it bends around the middle of the head.</summary>
    public static MeshSketch Make(IReadOnlyList<Vector3> path, Vector3 middle, float wide, float thick) =>
        Make(path, i =>
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);
            var outwards = path[i] - middle;
            if (outwards.Y < 0) outwards.Y = 0;
            var side = Vector3.Normalize(Vector3.Cross(along, outwards));
            var size = Taper((float)i / (path.Count - 1));
            return (side * (wide * size), Vector3.Cross(side, along) * (thick * size));
        }, isLoose: true);

    /// <summary>A lock as a ridge of any form.</summary>
    /// <param name="reach">How far the lock reaches to its right and out of the head, at each point of its path.</param>
    /// <param name="isLoose">Whether it hangs free and so has an underside.</param>
    public static MeshSketch Make(IReadOnlyList<Vector3> path, Func<int, (Vector3 Side, Vector3 Above)> reach, bool isLoose)
    {
        var rings = path.Select((point, i) =>
        {
            var (side, above) = reach(i);
            Vector3[] ring = isLoose ? [point - side, point + above, point + side, point - above * 0.5f]
                : [point - side - above * 0.8f, point + above, point + side - above * 0.8f];
            return ring;
        }).ToArray();
        // Each lock shows other strands of the picture, none of them all.
        var first = MathF.Abs(path[0].X * 37 + path[^1].Z * 53 + path[^1].X * 71) % 0.7f;
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: isLoose).Smooth(100)
            .Texture(corner => new(first + corner.TexCoord.X * 0.28f, corner.TexCoord.Y));
    }

    /// <summary>The light on a lock at a share of the way across it: dark where it is parted deeply from the next one.</summary>
    public static Color Between(float across, float deepLeft, float deepRight)
    {
        var light = 1.04f - 0.42f * (deepLeft * MathF.Pow(1 - across, 3) + deepRight * MathF.Pow(across, 3));
        return new(light, light, light);
    }

    static float Taper(float share)
    {
        const float Root = 0.2f, Broadest = 0.4f, Tip = 0.04f;
        return share < Broadest ? Root + (1 - Root) * MathF.Sin(share / Broadest * MathF.PI / 2)
            : Tip + (1 - Tip) * MathF.Cos((share - Broadest) / (1 - Broadest) * MathF.PI / 2);
    }

    /// <summary>
    /// Dyes hair, dark at its roots and lighter at its tips. Its locks are shaded as parts of the round head, so that the light on them becomes one
    /// ring.
    /// </summary>
    /// <param name="middle">The middle of the head, for hair of the head.</param>
    /// <param name="face">The skin out of which a beard grows; it begins in that colour, and so without an edge.</param>
    public static MeshSketch Dye(MeshSketch hair, Color color, Vector3? middle = null, Color? face = null)
    {
        const float Roundness = 0.48f;
        var (skin, grown, bare, thin) = face is { } cheek ? (cheek, 0.08f, 1f, 1f) : (Dyes.Hex("B88A6C"), 0.15f, 0.04f, 0.45f);
        var dark = 1 - 0.85f * color.G;                                          // less for grey hair, which is light already
        var places = hair.Corners.ToArray().Select(static corner => (corner.TexCoord.X, corner.TexCoord.Y, Light: corner.Color.G)).ToArray();
        hair.Wear(Pattern.Hair, color);
        for (var i = 0; i < places.Length; i++)
        {
            ref var corner = ref hair.Corners[i];
            if (places[i].X >= HairPicture.Loose) corner.TexCoord = Pattern.Strands.Place(places[i].X - HairPicture.Loose, places[i].Y);
            var (ragged, down) = (MathF.Sin(places[i].X * 9), places[i].Y);
            var (ring, back, behind) = (0f, 0f, 0f);                             // how much a place gleams: on the head, on the back, behind the face
            if (middle is { } center)
            {
                var outwards = corner.Position - center;
                if (outwards.Y < 0) outwards.Y *= 0.2f;                              // hanging hair is round like a column
                outwards = outwards.Normalized();
                // Hair that faces the head, as the front of a tail, keeps its own normals, or it would be a flat grey piece.
                var isOutside = Ease.Step(-0.5f, 0.3f, Vector3.Dot(corner.Normal, outwards));
                corner.Normal = Vector3.Lerp(corner.Normal, outwards, Roundness * isOutside).Normalized();
                behind = Ease.Step(0.3f, -0.3f, outwards.Z);                         // no light around the face
                ring = Bell(outwards.Y - 0.64f - 0.045f * ragged, 0.085f);
                back = Bell(center.Y - corner.Position.Y - 0.33f - 0.05f * ragged, 0.09f);
            }
            // a beard hangs: on a chin it would gleam like a bowl
            else corner.Normal = (corner.Normal - 0.7f * Vector3.UnitY).Normalized();
            var shine = dark * ((0.20f + 0.40f * behind) * ring + 0.18f * Bell(corner.Normal.Y - 0.42f, 0.2f) + (0.20f + 0.25f * behind) * back);
            var tone = (0.84f + dark * (0.09f * ragged + 0.22f * down * down)) * places[i].Light;
            var root = MathF.Pow(1 - Math.Clamp(down / grown, 0, 1), face is null ? 2 : 1);
            corner.Color = new(Of(color.R, skin.R, 0.108f + 0.03f * behind), Of(color.G, skin.G, 0.105f + 0.06f * behind),
                Of(color.B, skin.B, 0.104f + 0.12f * behind), corner.Color.A);

            // The gleam has the colour of the sky, whatever the colour of the hair.
            float Of(float own, float below, float sky) =>
                (own * (tone + shine) + sky * shine * places[i].Light) * (1 - thin * root) + bare * below * root;
        }
        return hair;

        static float Bell(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
    }
}
