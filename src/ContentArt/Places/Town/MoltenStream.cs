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

    static readonly Surface iron = StuffStrips.Surface with { Name = "Molten iron", Shader = "Lava" };

    /// <summary>The way of the stream: at metres from its spring, its middle and the direction ahead.</summary>
    delegate (Vector2 At, Vector2 Ahead) Course(float along);

    /// <summary>A stream along z, around the middle.</summary>
    public static MeshSketch Run(float length) => Make(along => (new(0, along - length / 2), Vector2.UnitY), length, pieces: 1);

    /// <summary>A stream in a ring around the middle.</summary>
    public static MeshSketch Ring(float radius) => Make(along =>
    {
        var (sin, cos) = MathF.SinCos(along / radius);
        return (new Vector2(sin, cos) * radius, new(cos, -sin));
    }, radius * MathF.Tau, pieces: 2);

    /// <param name="pieces">The number of parts of each stone: more than one where the stream bends.</param>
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
        var molten = Sheet(course, 0, length, (int)(length / Fine), (-Half, Level), (Half, Level)).Cover(iron);
        foreach (ref var corner in molten.Corners)
        {
            var ahead = course(corner.TexCoord.Y).Ahead;
            corner.Normal = new(ahead.Y, 0, -ahead.X);                           // the shader takes the direction to the banks from it
            corner.Color = new(Half, 0, 0);
            corner.TexCoord = new(corner.TexCoord.Y, corner.TexCoord.X);
        }
        return stream.Add(molten);
    }

    /// <summary>A surface along a part of the course. Its places on a texture are metres aside and along.</summary>
    /// <param name="profile">Points of its cut in metres aside and up, from the left to the right.</param>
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
