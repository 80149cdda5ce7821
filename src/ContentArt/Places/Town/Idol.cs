using Vantor.Engine;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Animals that somebody carved out of boulders to watch over roads. Their front is +z.</summary>
static class Idol
{
    static readonly Color stone = new(0.90f, 0.90f, 0.88f), worn = new(0.52f, 0.53f, 0.56f), crack = new(0.28f, 0.29f, 0.33f), moss = new(0.46f, 0.66f, 0.34f), horn = new(0.86f, 0.66f, 0.38f);

    /// <summary>An owl two metres high, with eyes that shine at <see cref="OwlEyes"/>.</summary>
    /// <param name="size">What it is scaled by: whatever is large shows more feathers.</param>
    public static MeshSketch Owl(int triangles = 700, float size = 1)
    {
        var owl = Ruin.Carve(triangles, static add =>
        {
            add(new(0, 0.02f, 0), 0.47f, new(0, 0.20f, 0), 0.46f, new(1.15f, 0.75f, 1.05f));             // the boulder it sits on
            add(new(0, 0.64f, -0.02f), 0.39f, new(0, 1.12f, -0.04f), 0.42f, new(1.12f, 1, 0.9f));
            add(new(0, 1.50f, 0), 0.39f, new(0, 1.55f, 0), 0.38f, new(1.2f, 0.86f, 0.94f), 0.05f);
            add(new(0.28f, 1.76f, 0.04f), 0.10f, new(0.46f, 2.08f, -0.02f), 0.02f, flow: 0.05f);       // ears
            add(new(0.45f, 1.24f, -0.03f), 0.18f, new(0.39f, 0.42f, -0.16f), 0.08f, new(0.55f, 1, 1.4f), 0.02f);
            add(new(0.175f, 1.53f, 0.29f), 0.185f, new(0.18f, 1.53f, 0.30f), 0.18f, new(1, 1, 0.36f), 0.008f);   // the discs around its eyes
            add(new(0.02f, 1.64f, 0.40f), 0.05f, new(0.40f, 1.83f, 0.22f), 0.045f, flow: 0.015f);      // brows
            add(new(0, 1.56f, 0.36f), 0.075f, new(0, 1.43f, 0.47f), 0.052f, flow: 0.012f);              // a hooked beak
            add(new(0, 1.43f, 0.47f), 0.052f, new(0, 1.31f, 0.45f), 0.014f, flow: 0.012f);
            add(new(0.10f, 0.34f, 0.36f), 0.055f, new(0.08f, 0.22f, 0.49f), 0.04f, flow: 0.012f);
            add(new(0.20f, 0.34f, 0.35f), 0.055f, new(0.22f, 0.22f, 0.47f), 0.04f, flow: 0.012f);
        });
        var noise = new Noise(61);
        owl.Bend(point => point * (1 + 0.05f * Math.Min(0, noise.At(point.X * 5 + 3, point.Y * 4 + point.Z * 5)))).Smooth(38);     // chipped
        owl.Add(Feathers(owl, rows: size > 4 ? 8 : 4));
        owl.Texture(corner => new Vector2(corner.Position.X + 0.4f * corner.Position.Z, -corner.Position.Y) * size / 9).Cover(Rock.Surface).Paint(corner =>
        {
            var at = corner.Position;
            var color = Color.Lerp(worn, stone, Math.Clamp(0.45f + 0.35f * corner.Normal.Y + 0.9f * noise.At(at.X * 2.3f, at.Y * 2.3f + at.Z), 0, 1));
            color = Color.Lerp(crack, color, Ease.Step(0.01f, 0.05f, MathF.Abs(noise.At(at.X * 1.7f + at.Z + 9, at.Y * 1.3f))));
            var damp = noise.Cloud(at.X * 2 + at.Z * 2 + 40, at.Y * 2.4f, 2) + 0.5f * corner.Normal.Y - 0.12f * at.Y;
            if (at.Z > 0.37f && MathF.Abs(at.X) < 0.09f && at.Y is > 1.26f and < 1.62f) return Color.Lerp(horn, stone, Ease.Step(1.32f, 1.6f, at.Y));
            return Color.Lerp(color, moss, 0.9f * Ease.Step(0.06f, 0.26f, damp)) * corner.Color;
        });
        var around = size > 4 ? 12 : 8;
        foreach (var eye in OwlEyes)
        {
            owl.Add(MeshSketch.Tube([.. Enumerable.Range(0, around + 1).Select(i => MathF.SinCos(i * MathF.Tau / around)).Select(way => eye + new Vector3(way.Sin, way.Cos, 0.05f) * 0.125f)], 0.022f, 3)
                .Smooth(60).Of(Stuff.Plain, crack));
            owl.Add(MeshSketch.Sphere(0.115f, around, 8).Turn(Vector3.UnitX, 90).Scale(1, 1, 0.55f).Of(Stuff.Plain).PaintFaces(static middle => new Vector2(middle.X, middle.Y).Length() switch
            {
                < 0.04f => new(0.20f, 0.07f, 0.02f),
                < 0.07f => new(1, 0.93f, 0.62f),
                < 0.10f => new(1, 0.72f, 0.26f),
                _ => new(0.80f, 0.36f, 0.08f),
            }).Move(eye).Cover(Grotto.Shining));
        }
        return owl.Scale(size);
    }

    /// <summary>Carved feathers that lie over each other on breast and wings, each with a ridge.</summary>
    static MeshSketch Feathers(MeshSketch owl, int rows)
    {
        const float Low = 0.46f, High = 1.30f;
        var (feathers, stone) = (new MeshSketch(), new RayTree(owl));
        var high = (High - Low) / rows;
        for (var row = 0; row < rows; row++)
        {
            var (y, around) = (Low + high * (row + 1), 2 * (int)(rows * 0.95f));
            for (var i = -around / 2; i <= around / 2; i++)
            {
                var turn = (i + row % 2 * 0.5f) * 250f / around;
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                var (outwards, aside) = (new Vector3(sin, 0, cos), new Vector3(cos, 0, -sin));
                var (wide, long_) = (1.15f * high * (0.62f + 0.1f * MathF.Abs(sin)), high * (1.35f + 0.8f * Ease.Step(55, 85, MathF.Abs(turn))));
                Vector3 On(float side, float down, float lift)
                {
                    var from = new Vector3(0, y - down, -0.03f) + aside * side + outwards;
                    var (near, far) = (0f, 1f);
                    for (var step = 0; step < 9; step++)
                        if (stone.IsBlocked(from, -outwards, (near + far) / 2)) far = (near + far) / 2;
                        else near = (near + far) / 2;
                    return from - outwards * (near - lift);
                }
                var (top, tip, ridge) = (On(0, 0, 0.002f), On(0, long_, 0.045f), On(0, long_ * 0.55f, 0.05f));
                var (left, right) = (On(-wide, long_ * 0.5f, 0.004f), On(wide, long_ * 0.5f, 0.004f));
                Add(top, tip, left, right, ridge);
            }
        }
        foreach (var eye in OwlEyes)                                             // and those that stand around its eyes like rays
            for (var i = 0; i < (rows > 4 ? 18 : 0); i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 18);
                var (out_, side) = (new Vector3(sin, cos, -0.22f), new Vector3(cos, -sin, 0) * 0.028f);
                if (MathF.Abs(eye.X + sin * 0.22f) < 0.06f) continue;            // there is the beak
                Add(eye + out_ * 0.11f, eye + out_ * 0.235f, eye + out_ * 0.18f - side, eye + out_ * 0.18f + side, eye + out_ * 0.19f + new Vector3(0, 0, 0.03f));
            }
        return feathers.Flat();

        // Dark where it comes out below its neighbour, pale along its ridge.
        void Add(Vector3 top, Vector3 tip, Vector3 left, Vector3 right, Vector3 ridge)
        {
            var (root, rim, middle) = (new Corner(top) { Color = new(0.30f, 0.30f, 0.34f) }, new Color(0.66f, 0.66f, 0.68f), new Corner(ridge));
            Corner a = new(left) { Color = rim }, b = new(right) { Color = rim }, end = new(tip) { Color = new(0.92f, 0.92f, 0.92f) };
            feathers.Triangle(root, a, middle).Triangle(a, end, middle).Triangle(end, b, middle).Triangle(b, root, middle);
        }
    }

    public static readonly Vector3[] OwlEyes = [new(-0.175f, 1.545f, 0.35f), new(0.175f, 1.545f, 0.35f)];
}
