using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

partial class Rock
{
    /// <summary>A plane along which a stone split: where it looks, and how far it is from the stone's middle.</summary>
    readonly record struct Break(Vector3 Out, float Away);

    static readonly Color dark = new(0.34f, 0.36f, 0.38f), light = new(0.90f, 0.90f, 0.86f), moss = new(0.46f, 0.60f, 0.28f);

    /// <summary>
    /// A boulder about two metres wide that is sunk into the ground. What broke off it leans on one side, and a small stone lies at another.
    /// </summary>
    public static MeshSketch Boulder(int seed)
    {
        var ((sin, cos), (across, along)) = (MathF.SinCos(seed * 2.3f), MathF.SinCos(seed * 2.3f + 2));
        return Block(seed, chips: 3).Scale(0.94f, 1.08f, 0.94f)
            .Add(Block(seed + 40, foot: 0.9f).Scale(0.60f, 0.52f, 0.60f).Move(1.05f * sin, 0, cos))
            .Add(Block(seed + 80, chips: 0, foot: 1.6f).Scale(0.27f).Move(1.45f * across, -0.04f, 1.35f * along));
    }

    /// <summary>
    /// One stone: frost split it along a few planes, wear has rounded its edges, and moss grows where rain stays. Its foot is dark with damp.
    /// </summary>
    /// <param name="chips">How many of its corners have come off.</param>
    /// <param name="foot">How far below its middle it ends.</param>
    /// <param name="isWhole">Whether one sees it from below.</param>
    public static MeshSketch Block(int seed, int chips = 1, float foot = 0.5f, bool isWhole = false)
    {
        const int Sides = 5;
        var chance = new Random(seed);
        var breaks = new List<Break> { Split(360 * chance.NextSingle(), Between(64, 80), Between(0.62f, 0.86f)) };
        var turn = 360 * chance.NextSingle();
        for (var side = 0; side < Sides; side++)
            breaks.Add(Split(turn + 360f / Sides * (side + Between(-0.22f, 0.22f)), Between(2, 24), Between(0.74f, 1.04f)));
        for (var chip = 0; chip < chips; chip++)
            breaks.Add(Split(turn + 137.5f * chip + Between(-20, 20), Between(34, 52), Between(0.84f, 0.98f)));
        var bottom = new Break(-Vector3.UnitY, foot);

        var stone = new MeshSketch();
        foreach (var face in isWhole ? breaks.Append(bottom) : breaks)
        {
            var outline = breaks.Append(bottom).Where(other => other != face).Aggregate(Sheet(face), Keep);
            var (across, tone) = (Across(face.Out), Between(0.86f, 1.12f));
            for (var i = 2; i < outline.Count; i++) stone.Triangle(At(outline[0]), At(outline[i - 1]), At(outline[i]));

            Corner At(Vector3 place)
            {
                var high = Ease.Step(-0.15f, 0.75f, place.Y);
                var grey = Color.Lerp(dark, light, high) * new Color(tone, tone, tone);
                return new(place)
                {
                    Normal = Vector3.Normalize(Vector3.Lerp(face.Out, place.Normalized(), 0.36f)),
                    TexCoord = new(Vector3.Dot(place, across) / 5 + seed * 0.37f, -Vector3.Dot(place, Vector3.Cross(face.Out, across)) / 5),
                    Color = Color.Lerp(grey, moss, Ease.Step(0.52f, 0.86f, face.Out.Y) * high),
                };
            }
        }
        return stone.Scale(1.2f, Between(0.9f, 1.2f), 1.05f).Cover(Surface);

        float Between(float least, float most) => least + (most - least) * chance.NextSingle();

        static Break Split(float yaw, float up, float away)
        {
            var ((sin, cos), (rise, level)) = (MathF.SinCos(yaw * MathF.PI / 180), MathF.SinCos(up * MathF.PI / 180));
            return new(new(sin * level, rise, cos * level), away);
        }
    }

    static Vector3 Across(Vector3 way) => Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY, way));

    /// <summary>A plane as far as any stone reaches.</summary>
    static List<Vector3> Sheet(Break face)
    {
        const float Reach = 9;
        var (middle, across) = (face.Out * face.Away, Across(face.Out) * Reach);
        var up = Vector3.Cross(face.Out, across);
        return [middle - across - up, middle + across - up, middle + across + up, middle - across + up];
    }

    /// <summary>What a break leaves of a face.</summary>
    static List<Vector3> Keep(List<Vector3> outline, Break off)
    {
        var left = new List<Vector3>();
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            var (over, next) = (Vector3.Dot(from, off.Out) - off.Away, Vector3.Dot(to, off.Out) - off.Away);
            if (over <= 0) left.Add(from);
            if (over * next < 0) left.Add(Vector3.Lerp(from, to, over / (over - next)));
        }
        return left;
    }
}
