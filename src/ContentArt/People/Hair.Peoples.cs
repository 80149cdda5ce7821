using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>What shows from afar which people somebody is of.</summary>
partial class Hair
{
    /// <summary>Those of the marsh part it over one brow; from there it falls to both sides in sharp locks.</summary>
    MeshSketch Swept(float length) => Colored(1, Loose(length, parting: 34).Add(Bangs(0.060f, 0.010f,
        (30, -62, 1, 0.0130f), (25, -50, 0.90f, 0.0115f), (34, -72, 0.94f, 0.0120f), (20, -36, 0.70f, 0.0090f),
        (38, -80, 0.84f, 0.0100f), (15, -24, 0.54f, 0.0060f), (28, -56, 0.80f, 0.0045f),
        (38, 60, 0.86f, 0.0100f), (42, 70, 1, 0.0115f), (34, 50, 0.64f, 0.0070f), (46, 80, 0.86f, 0.0100f), (40, 64, 0.74f, 0.0040f))));

    /// <summary>Those of the forges bind it high with a band around the brow, and it bursts out of its tie like a fire.</summary>
    MeshSketch Blazing(Dyes dyes)
    {
        const float Tied = 0.91f;
        var bangs = Bangs(-0.005f, 0.016f,
            (6, 58, 1, 0.0095f), (2, 42, 0.66f, 0.0080f), (15, 68, 0.78f, 0.0080f), (-2, 27, 0.50f, 0.0055f),
            (24, 78, 0.90f, 0.0055f), (9, 53, 0.80f, 0.0035f), (-9, -52, 0.88f, 0.0095f), (-5, -36, 0.57f, 0.0070f),
            (-18, -64, 0.70f, 0.0080f), (-26, -76, 1, 0.0060f), (-8, -45, 0.96f, 0.0035f));
        return Colored(1, Combed(Tied, 0, 0.030f, rough: 5).Add(Blaze(Tied)).Add(bangs))
            .Add(Ring(Tied, dyes)).Add(Headband(dyes)).Add(Ribbons(0.90f, 0.26f, 0.120f, dyes));
    }

    /// <summary>Rough tongues of hair that rise out of the tie, bend back and fall to the shoulders, the inner ones the farthest.</summary>
    MeshSketch Blaze(float height)
    {
        var (blaze, chance, root) = (new MeshSketch(), new Random(5), head.Skull(height, 0, 0.012f));
        foreach (var (count, length, spread, rise) in new[] { (9, 0.40f, 0.028f, 0.056f), (9, 0.30f, 0.040f, 0.072f), (8, 0.19f, 0.054f, 0.090f) })
            for (var i = 0; i < count; i++)
            {
                var side = (i + 0.5f) / count * 2 - 1 + 0.2f * (chance.NextSingle() - 0.5f);
                var (long_, up) = (length * (0.8f + 0.35f * chance.NextSingle()), rise * (1 - 0.55f * side * side));
                Vector3 At(float x, float y, float z) => root + new Vector3(side * x + 0.45f * Math.Max(-y, 0), y, -z);          // over one shoulder
                blaze.Add(Lock(Tailor.Curve([At(0.010f, 0, 0), At(0.5f * spread, 0.8f * up, 0.030f), At(0.85f * spread, up - 0.08f * long_, 0.075f), At(1.05f * spread, 0.5f * up - 0.36f * long_, 0.115f + 0.1f * rise),
                    At(0.95f * spread, -0.72f * long_, 0.130f), At(1.25f * spread, -long_, 0.165f + 0.3f * rise)], steps: 3), 0.021f, 0.011f, tip: 0.02f, isLoose: true));
            }
        return Swinging(blaze.Fine());
    }

    /// <summary>A band around the forehead with a golden plate; behind the temples hair lies over it.</summary>
    MeshSketch Headband(Dyes dyes)
    {
        const int Steps = 24;
        var rows = new[] { (-0.031f, 0.0016f), (-0.029f, 0.0040f), (0.029f, 0.0046f), (0.031f, 0.0018f) };
        Vector3 At(float degrees, float up, float above) => head.Skull(0.705f + up + 0.02f * MathF.Cos(degrees * MathF.PI / 180), 180 + degrees, above);
        var band = MeshSketch.Loft([.. rows.Select(row => Enumerable.Range(0, Steps + 1).Select(step => At(100 - 200f * step / Steps, row.Item1, row.Item2)).ToArray())],
            startCap: false, endCap: false, isClosed: false).Flip().Smooth(60).Bind(bones.Head).Wear(Pattern.Weave, dyes.Tribe);
        var place = At(0, 0, 0.0060f);
        return band.Add(MeshSketch.Sphere(1, 10, 4).Scale(0.017f, 0.0105f, 0.0035f).Move(place).Bind(bones.Head).Wear(Pattern.Metal, dyes[Dye.Gold]))
            .Add(MeshSketch.Sphere(1, 8, 4).Scale(0.0065f, 0.0065f, 0.0045f).Move(place + new Vector3(0, 0, 0.002f)).Bind(bones.Head).Wear(Pattern.Jade, Dyes.Hex("D83A20")));
    }
}
