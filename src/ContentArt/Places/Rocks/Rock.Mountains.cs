using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Mountains of white stone: upright pillars that lean on each other, with clefts between them and woods on their tops.</summary>
static partial class Rock
{
    /// <summary>
    /// The shapes of mountains from the side, by the place, the height and the width of each pillar. A range needs all of them to look natural.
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

    /// <param name="seed">The number of the mountain; five that follow one another have five forms.</param>
    /// <param name="triangles">The number of its stone's triangles; less grows on it when there are few.</param>
    public static MeshSketch Mountain(int seed, float height, float radius, int triangles = 195, bool isSnowy = false)
    {
        var (chance, mountain) = (new Random(seed), new Massif(seed));
        var lean = (chance.NextSingle() - 0.5f) * 0.16f;
        foreach (var (x, z, high, wide) in forms[seed % forms.Length])
        {
            var (up, thick) = (height * high * (0.92f + 0.16f * chance.NextSingle()), 0.84f * radius * wide);
            var aside = 0.12f * (chance.NextSingle() - 0.5f);
            mountain.Add((x + aside) * radius, z * radius, up, thick, crown: thick > 0.4f * up ? 0.5f : 1.3f, (lean + 0.05f * x) * up);
        }
        return Massif.Overgrow(mountain.Make(triangles, cell: 2), dense: triangles / 7000f, isSnowy);
    }
}
