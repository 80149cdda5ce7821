using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Molten iron that runs through a town between kerbs, level with its pavement. Slabs lead over it every few steps.
/// </summary>
static class MoltenStream
{
    /// <summary>Metres from the middle of the stream to its bank, and to the outer edge of its kerb.</summary>
    const float Half = 0.42f, Kerb = 0.80f;

    const float Top = 0.11f, Level = 0.045f;

    static readonly Surface iron = StuffStrips.Surface with { Name = "Molten iron", Shader = "Molten" };

    static readonly Noise heat = new(14);

    /// <summary>Where it runs, by the metres from its spring: its middle, and the way ahead.</summary>
    delegate (Vector2 At, Vector2 Ahead) Course(float along);

    /// <summary>Along z, around the middle.</summary>
    public static MeshSketch Run(float length) => Make(along => (new(0, along - length / 2), Vector2.UnitY), length, pieces: 1);

    /// <summary>Around the middle, and on without an end.</summary>
    public static MeshSketch Ring(float radius) => Make(along =>
    {
        var (sin, cos) = MathF.SinCos(along / radius);
        return (new Vector2(sin, cos) * radius, new(cos, -sin));
    }, radius * MathF.Tau, pieces: 2);

    /// <param name="pieces">Of each of its stones: more than one where it bends.</param>
    static MeshSketch Make(Course course, float length, int pieces)
    {
        const float Stone = 0.85f, Bridges = 4.3f, Wide = 0.56f, Fine = 0.3f;
        var (stream, chance) = (new MeshSketch(), new Random(11));
        for (var stones = (int)(length / Stone); stones > 0; stones--)
            foreach (var side in new[] { -1, 1 })
            {
                var (from, to, shade) = (length * (stones - 1) / (int)(length / Stone) + 0.012f, length * stones / (int)(length / Stone) - 0.012f,
                    0.72f + 0.28f * chance.NextSingle());
                (float, float)[] profile = [(Half - 0.01f, 0.02f), (Half + 0.04f, Top), (Kerb - 0.03f, Top), (Kerb, -0.05f)];
                if (side < 0) profile = [.. profile.Select(static edge => (-edge.Item1, edge.Item2)).Reverse()];
                stream.Add(Sheet(course, from, to, pieces, profile).Smooth(50)
                    .Of(Stuff.Plaster, new Color(0.40f, 0.35f, 0.38f) * new Color(shade, shade, shade)));
            }
        for (var bridges = (int)(length / Bridges); bridges > 0; bridges--)
            foreach (var slab in new[] { -1, 1 })
            {
                var (middle, shade) = (length * (bridges - 0.5f) / (int)(length / Bridges) + slab * (Wide / 2 + 0.01f), 0.86f + 0.14f * slab);
                stream.Add(Sheet(course, middle - Wide / 2, middle + Wide / 2, 1,
                    (-Half - 0.2f, Top), (-Half - 0.17f, Top + 0.035f), (Half + 0.17f, Top + 0.035f), (Half + 0.2f, Top))
                    .Of(Stuff.Plaster, new Color(0.46f, 0.41f, 0.42f) * new Color(shade, shade, shade)));
            }
        (float, float)[] surface = [.. Enumerable.Range(-2, 5).Select(static part => (part * Half / 2, Level))];
        var molten = Sheet(course, 0, length, (int)(length / Fine), surface).Cover(iron);
        foreach (ref var corner in molten.Corners)
        {
            corner.Normal = Vector3.UnitY;
            corner.Color = Glow(corner.TexCoord.Y, corner.TexCoord.X / Half).WithAlpha(0);
            corner.TexCoord = new(0.5f + 1.6f * corner.TexCoord.Y, 0.4f * corner.TexCoord.X);
        }
        return stream.Add(molten);
    }

    /// <summary>
    /// Gold where it runs quickest, red along its banks, with plates of slag that drift on it. The window brightens all that is hot.
    /// </summary>
    static Color Glow(float along, float aside)
    {
        var hot = 0.92f - 0.70f * aside * aside + 0.75f * heat.At(along * 0.8f, aside * 1.7f) + 0.60f * heat.At(along * 2.1f + 40, aside * 3.1f);
        return hot < 0.42f ? Color.Lerp(new(0.10f, 0.02f, 0.02f), new(0.50f, 0.08f, 0.01f), Math.Clamp(hot / 0.42f, 0, 1))
            : Color.Lerp(new(0.62f, 0.12f, 0.01f), new(0.82f, 0.36f, 0.05f), Math.Clamp((hot - 0.42f) / 0.8f, 0, 1));
    }

    /// <summary>A surface along a part of the course. Its places on a texture are metres aside and along.</summary>
    /// <param name="profile">Metres aside and up, from the left to the right.</param>
    static MeshSketch Sheet(Course course, float from, float to, int pieces, params (float Aside, float Up)[] profile)
    {
        var sheet = new MeshSketch();
        for (var piece = 0; piece < pieces; piece++)
            for (var edge = 0; edge + 1 < profile.Length; edge++)
                sheet.Quad(Spot(edge, piece + 1), Spot(edge + 1, piece + 1), Spot(edge + 1, piece), Spot(edge, piece));
        return sheet.Flat();

        Corner Spot(int edge, int piece)
        {
            var along = Ease.Mix(from, to, (float)piece / pieces);
            var ((at, ahead), (aside, up)) = (course(along), profile[edge]);
            return new(new(at.X + ahead.Y * aside, up, at.Y - ahead.X * aside)) { TexCoord = new(aside, along) };
        }
    }
}
