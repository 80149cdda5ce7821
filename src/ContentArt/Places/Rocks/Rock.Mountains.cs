using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Mountains of white stone, as rain leaves it: upright pillars that lean on each other, with clefts between them and woods on their tops.
/// </summary>
static partial class Rock
{
    static readonly Surface karst = new("Karst") { Texture = "Karst.tile.png" };

    /// <summary>Metres that its picture shows from a pillar's top down.</summary>
    const float KarstHeight = 110;

    static readonly Color warmStone = new(1, 0.95f, 0.84f), coolStone = new(0.82f, 0.90f, 0.98f), woods = new(0.46f, 0.62f, 0.40f);

    /// <summary>
    /// What mountains look like from the side: for each pillar where it stands, how high and how wide it is. A range needs all of them:
    /// a lord with his shoulders and a lower neighbour across a saddle, a lone needle, a wall with an uneven comb, two that lean apart, and
    /// low round ones.
    /// </summary>
    static readonly (float X, float Z, float High, float Wide)[][] forms =
    [
        [
            (0, 0, 1, 0.46f), (0.42f, 0.10f, 0.86f, 0.36f), (-0.42f, -0.06f, 0.74f, 0.36f), (0.88f, -0.04f, 0.61f, 0.36f),
            (-0.86f, 0.04f, 0.44f, 0.40f), (1.36f, 0.06f, 0.33f, 0.46f), (1.92f, 0, 0.52f, 0.28f),
        ],
        [(0, 0, 1, 0.26f), (0.27f, 0.08f, 0.74f, 0.22f), (-0.24f, 0.10f, 0.50f, 0.26f), (0.62f, -0.06f, 0.27f, 0.34f)],
        [
            (-0.14f, 0, 0.80f, 0.40f), (0.30f, 0.08f, 0.69f, 0.36f), (-0.64f, 0.06f, 0.55f, 0.40f), (-1.12f, -0.04f, 0.62f, 0.34f),
            (0.84f, 0, 0.46f, 0.44f), (1.38f, 0.06f, 0.56f, 0.34f), (-1.60f, 0.06f, 0.34f, 0.42f),
        ],
        [
            (-0.46f, 0, 0.96f, 0.34f), (0.62f, 0.04f, 0.72f, 0.32f), (-0.16f, 0.12f, 0.74f, 0.28f), (-0.86f, 0.06f, 0.56f, 0.32f),
            (0.14f, 0, 0.40f, 0.42f),
        ],
        [(0, 0, 0.52f, 0.70f), (0.86f, 0.14f, 0.36f, 0.62f), (-0.74f, -0.10f, 0.30f, 0.62f), (0.22f, 0.30f, 0.62f, 0.22f)],
    ];

    /// <param name="seed">Five that follow one another have five forms.</param>
    public static MeshSketch Mountain(int seed, float height, float radius)
    {
        var chance = new Random(seed);
        var (mountain, trees) = (new MeshSketch(), new MeshSketch());
        var (lean, warm) = ((chance.NextSingle() - 0.5f) * 0.34f, chance.NextSingle());
        foreach (var (pillar, (x, z, high, wide)) in forms[seed % forms.Length].Index())
        {
            var at = new Vector2(x + 0.12f * (chance.NextSingle() - 0.5f), z) * radius;
            var tone = Color.Lerp(coolStone, warmStone, 0.7f * warm + 0.3f * chance.NextSingle());
            var up = height * high * (0.94f + 0.12f * chance.NextSingle());
            AddPillar(mountain, trees, at, up, radius * wide, lean + 0.05f * x, tone, isGreat: pillar == 0, chance);
        }
        return mountain.Paint(corner => corner.Color * Wooded(corner, height)).Cover(karst)
            .Add(trees.Wear(Leaf.Grove).Paint(new Color(0.80f, 0.86f, 0.80f)));
    }

    /// <summary>One pillar: frost has split it along its height, and broke its top off aslant.</summary>
    /// <param name="lean">How far its top stands aside, as a share of its height.</param>
    static void AddPillar(MeshSketch mountain, MeshSketch trees, Vector2 at, float height, float radius, float lean, Color tone,
        bool isGreat, Random chance)
    {
        var isRound = radius > 0.45f * height;
        (float Up, float Away)[] outline = isRound ? [(0, 1.30f), (0.42f, 1.02f), (0.78f, 0.68f), (0.98f, 0.22f)]
            : isGreat ? [(0, 1.42f), (0.50f, 1), (0.56f, 0.84f), (0.86f, 0.74f), (0.98f, 0.40f)]
            : [(0, 1.42f), (0.54f, 0.96f), (0.85f, 0.76f), (0.98f, 0.40f)];
        var (around, noise) = (isRound || isGreat ? 7 : 5, new Noise(chance.Next(1000)));
        var (steep, turn) = (0.2f + 0.6f * chance.NextSingle(), chance.NextSingle() * MathF.Tau);
        var rings = outline.Select(step => Enumerable.Range(0, around).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
            var worn = 0.44f * noise.At(cos * 1.2f + 9, sin * 1.2f + 1.4f * step.Up)
                + 0.34f * noise.At(cos * 2.7f, sin * 2.7f + step.Up * 3);
            var aside = new Vector2(-sin, -cos) * radius * step.Away * (1 + worn);
            var slant = steep * MathF.Pow(step.Up, 5) * Vector2.Dot(aside, new(MathF.Sin(turn), MathF.Cos(turn)));
            var up = height * step.Up * (1 + (0.2f - 0.16f * step.Up) * noise.At(cos * 1.6f + 4, sin * 1.6f)) + slant;
            return new Vector3(at.X + aside.X + lean * height * step.Up * step.Up, up, at.Y + aside.Y);
        }).ToArray()).ToList();

        var (pictures, start) = (MathF.Max(1, MathF.Round(radius / 7.5f)), chance.NextSingle());     // whole pictures, or a seam would show
        mountain.Add(MeshSketch.Loft(rings, startCap: false).Smooth(58)
            .Texture(corner => new(start + corner.TexCoord.X * pictures, Math.Max(height - corner.Position.Y, 1) / KarstHeight))
            .Paint(tone));
        for (var ring = 1; ring < rings.Count; ring++)
            for (var i = 0; i < around; i++)
                if (chance.Next(20) < (ring > rings.Count - 3 ? 8 : isRound ? 8 : 2))
                    AddGrove(trees, (rings[ring][i] + rings[ring][(i + 1) % around]) / 2, Math.Clamp(radius / 18, 0.35f, 0.8f), chance);
    }

    /// <summary>Woods lie around the foot of a mountain, and grass on its ledges.</summary>
    static Color Wooded(Corner corner, float height) =>
        Color.Lerp(Color.White, woods,
            Math.Max(Ease.Step(0.30f, 0.05f, corner.Position.Y / height), Ease.Step(0.45f, 0.75f, corner.Normal.Y)));
}
