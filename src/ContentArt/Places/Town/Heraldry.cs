using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The signs of peoples and castles: banners with emblems, and the board with a castle's name over its gate.</summary>
static class Heraldry
{
    static readonly Color gold = new(0.96f, 0.74f, 0.34f), black = new(0.20f, 0.17f, 0.18f), brass = new(0.69f, 0.55f, 0.30f);

    /// <summary>The emblem of a people on its banners.</summary>
    /// <param name="Outline">Its points, counter-clockwise from above; the ring around it has the radius 1.</param>
    /// <param name="Middle">A point from which all of the outline is seen.</param>
    public sealed record Emblem(Vector2[] Outline, Vector2 Middle = default);

    public static readonly Emblem Lotus = new(Rays(5, 0.35f)), Star = new(Rays(8, 2.4f)), Flame = new(
    [
        new(0.06f, 0.86f), new(-0.16f, 0.40f), new(-0.34f, 0.56f), new(-0.36f, 0.14f), new(-0.54f, -0.16f), new(-0.36f, -0.56f), new(0, -0.70f),
        new(0.36f, -0.56f), new(0.54f, -0.12f), new(0.40f, 0.06f), new(0.42f, 0.34f), new(0.20f, 0.26f),
    ], new(0, -0.2f));

    /// <summary>Petals or rays around a middle.</summary>
    /// <param name="sharp">How sharp the rays are; petals below 1.</param>
    static Vector2[] Rays(int count, float sharp) => [.. Enumerable.Range(0, count * 6).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / (count * 6));
        return new Vector2(-sin, cos) * (0.30f + 0.56f * MathF.Pow(MathF.Abs(MathF.Cos(i * MathF.PI / 6)), sharp));
    })];

    /// <summary>A long torn cloth in the wind that hangs from 0, seen from both sides.</summary>
    public static ModelNode Banner(string name, float wide, float high, Color cloth, int seed, int rows = 8, Emblem? emblem = null)
    {
        var (sheet, signs) = Cloth(emblem ?? Flame, wide, high, seed, rows);
        return Household.InWind(name, sheet.Of(Stuff.Cloth, cloth).Add(signs.Of(Stuff.Plain, gold)), 6 / high);
    }

    /// <summary>The bare cloth, and what is sewn onto it: the emblem in its ring, and a border if there are more than five rows.</summary>
    public static (MeshSketch Sheet, MeshSketch Signs) Cloth(Emblem emblem, float wide, float high, int seed, int rows)
    {
        var outline = emblem.Outline;
        const float Whole = 0.86f;
        var (sheet, signs, chance, tips) = (new MeshSketch(), new MeshSketch(), new Random(seed), rows > 5 ? 6 : 4);
        Weave(sheet, -0.5f, 0.5f, 2, 0);
        for (var i = 0; i < tips; i++)
        {
            var (from, to) = ((float)i / tips - 0.5f, (i + 1f) / tips - 0.5f);
            sheet.Triangle(new(On(from, Whole, 0)), new(On((from + to) / 2 + 0.04f, 0.89f + 0.15f * chance.NextSingle(), 0)), new(On(to, Whole, 0)));
        }
        foreach (var face in new[] { -0.035f, 0.035f })
        {
            for (var i = 0; i < outline.Length; i++)
                signs.Triangle(new(Sign(emblem.Middle, face)), new(Sign(outline[i], face)),
                    new(Sign(outline[(i + 1) % outline.Length], face)));
            for (var i = 0; i < 14; i++)
            {
                var (a, b) = (Round(i), Round(i + 1));
                signs.Quad(Sign(a, face), Sign(b, face), Sign(b * 1.18f, face), Sign(a * 1.18f, face));
            }
        }
        if (rows > 5)
        {
            Weave(signs, -0.47f, -0.42f, 1, 0.03f);
            Weave(signs, 0.42f, 0.47f, 1, 0.03f);
        }
        return (sheet.Smooth(90), signs.Smooth(90));

        void Weave(MeshSketch cloth, float from, float to, int columns, float before)
        {
            for (var row = 0; row < rows; row++)
                for (var column = 0; column < columns; column++)
                {
                    var (left, right) = (Ease.Mix(from, to, (float)column / columns), Ease.Mix(from, to, (column + 1f) / columns));
                    var (top, bottom) = (Whole * row / rows, Whole * (row + 1) / rows);
                    cloth.Quad(On(left, bottom, before), On(right, bottom, before), On(right, top, before), On(left, top, before));
                }
        }

        // Folds run down the cloth, deeper towards its lower end.
        Vector3 On(float across, float down, float before) => new(across * wide * (1 - 0.1f * down), -down * high,
            0.06f + before + wide * (0.02f + 0.13f * down) * MathF.Sin(down * 8.5f + across * 2.4f + seed));

        Vector3 Sign(Vector2 at, float before) => On(at.X * 0.34f, 0.36f - at.Y * 0.34f * wide / high, before);

        static Vector2 Round(int i) => new(MathF.Sin(i * MathF.Tau / 14), MathF.Cos(i * MathF.Tau / 14));
    }

    /// <summary>Strokes of the brush for "Heaven", "Mountain" and "Gate", each from point to point in a square from 0 to 1.</summary>
    static readonly float[][][] name =
    [
        [
            [0.16f, 0.86f, 0.84f, 0.88f], [0.08f, 0.56f, 0.92f, 0.59f], [0.5f, 0.87f, 0.46f, 0.48f, 0.30f, 0.20f, 0.06f, 0.04f],
            [0.50f, 0.56f, 0.66f, 0.26f, 0.95f, 0.05f],
        ],
        [[0.5f, 0.96f, 0.5f, 0.12f], [0.10f, 0.62f, 0.11f, 0.10f, 0.90f, 0.13f], [0.90f, 0.64f, 0.89f, 0.04f]],
        [
            [0.10f, 0.94f, 0.11f, 0.02f], [0.10f, 0.92f, 0.43f, 0.93f, 0.42f, 0.54f], [0.12f, 0.73f, 0.42f, 0.74f], [0.12f, 0.55f, 0.42f, 0.56f],
            [0.58f, 0.93f, 0.90f, 0.93f, 0.90f, 0.04f, 0.78f, 0.09f], [0.58f, 0.93f, 0.58f, 0.54f],
                [0.58f, 0.74f, 0.88f, 0.74f], [0.58f, 0.55f, 0.88f, 0.56f],
        ],
    ];

    /// <summary>A black board in a golden frame with golden writing. It faces +z and stands on 0.</summary>
    public static MeshSketch Board(float wide, float high)
    {
        var board = MeshSketch.Box(wide, high, 0.16f).Move(0, high / 2, 0).Of(Stuff.Wood, black);
        foreach (var y in new[] { 0, high }) board.Add(MeshSketch.Box(wide + 0.3f, 0.17f, 0.3f).Move(0, y, 0).Of(Stuff.Plain, brass));
        foreach (var x in new[] { -wide / 2, wide / 2 }) board.Add(MeshSketch.Box(0.17f, high, 0.3f).Move(x, high / 2, 0).Of(Stuff.Plain, brass));
        var (strokes, size) = (new MeshSketch(), high * 0.74f);
        for (var sign = 0; sign < name.Length; sign++)
            foreach (var way in name[sign])
                for (var i = 0; i + 3 < way.Length; i += 2)
                {
                    var (from, to) = (At(way[i], way[i + 1]), At(way[i + 2], way[i + 3]));
                    var along = Vector3.Normalize(to - from) * size * 0.045f;
                    var (aside, thin) = (new Vector3(-along.Y, along.X, 0), i + 4 < way.Length || i == 0 ? 1 : 0.45f);
                    strokes.Quad(from - along - aside, to + along * 0.6f - aside * thin, to + along * 0.6f + aside * thin,
                        from - along * 0.4f + aside * 1.25f);

                    Vector3 At(float x, float y) => new((sign - 1) * wide * 0.31f + (x - 0.5f) * size, high / 2 + (y - 0.5f) * size, 0.1f);
                }
        return board.Add(strokes.Flat().Of(Stuff.Plain, gold));
    }
}
