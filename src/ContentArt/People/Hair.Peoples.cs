using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>What shows from afar which people somebody is of.</summary>
partial class Hair
{
    /// <summary>Those of the marsh let it fall from a parting over one brow, and a silver streak runs down the veil before the other one.</summary>
    MeshSketch Swept(float length) => Colored(1, Loose(length, parting: 34).Add(Veil(9, 0, 1, 0)).Add(Temple(0.19f, 0.009f)))
        .Add(Strand.Dye(Veil(3, 0.09f, 0.22f, 0.003f), Dyes.Hex("9496B0"), Middle));

    /// <summary>Hair that sweeps over the forehead to the right and hangs down before the ear.</summary>
    /// <param name="from">Which part of it is made: 0 is its edge at the face, 1 that at the ear.</param>
    MeshSketch Veil(int count, float from, float to, float lift)
    {
        Vector3 Free(float x, float y, float z) => new Vector3(-x, y, z) * head.Scale;
        var inner = new Way([new(0.955f, 38, 0.012f), new(0.935f, 14, 0.030f), new(0.85f, -8, 0.033f), new(0.74f, -18, 0.030f), new(0.61f, -29, 0.027f), new(0.48f, -42, 0.024f)],
            [Free(0.053f, 0.068f, 0.074f), Free(0.059f, 0.030f, 0.064f), Free(0.054f, -0.015f, 0.062f), Free(0.050f, -0.060f, 0.072f)]);
        var outer = new Way([new(0.985f, 40, 0.012f), new(0.985f, -20, 0.030f), new(0.89f, -52, 0.030f), new(0.75f, -62, 0.026f), new(0.60f, -70, 0.022f), new(0.44f, -76, 0.018f)],
            [Free(0.074f, 0.060f, 0.026f), Free(0.076f, 0.018f, 0.028f), Free(0.070f, -0.045f, 0.042f), Free(0.068f, -0.110f, 0.060f)]);
        var ways = Between(inner, outer);
        IReadOnlyList<Vector3> Way(float share) => ways(from + (to - from) * share);
        var top = head.Chin.Y + 0.44f * Head.Length;
        return Tresses(count, Way, new(0.0046f, 0.48f, Uneven: 0.22f, Stray: 0.5f, Columns: 3, Lift: lift))
            .Add(Tresses(count, Way, new(0.0036f, 0.34f, Uneven: 0.42f, Stray: 0.9f, Lift: lift + 0.003f, Columns: 2)))
            .Add(Tresses(count, Way, new(0, 0.55f, Uneven: 0.22f, Stray: 0.5f, Columns: 1, Lift: lift - 0.001f, IsInside: true))).Fine()
            .Bind(point => BoneShares.Between(bones.Head, bones.Front, Math.Clamp((top - point.Y) / 0.15f, 0, 0.6f)));
    }

    /// <summary>Those of the forges bind it high with a band around the brow, and it bursts out of its tie like a fire.</summary>
    MeshSketch Blazing(Dyes dyes)
    {
        const float Tied = 0.91f;
        return Colored(1, Combed(Tied, 0, 0.024f).Add(Blaze(Tied)).Add(Forelocks(-0.03f, 0.9f))).Add(Ring(Tied, dyes)).Add(Headband(dyes)).Add(Ribbons(0.90f, 0.26f, 0.120f, dyes));
    }

    /// <summary>Rough tongues of hair that rise out of the tie, bend back and fall to the shoulders, the inner ones the farthest.</summary>
    MeshSketch Blaze(float height)
    {
        var (blaze, chance, root) = (new MeshSketch(), new Random(5), head.Skull(height, 0, 0.012f));
        foreach (var (count, length, spread, rise) in new[] { (9, 0.40f, 0.040f, 0.062f), (9, 0.30f, 0.056f, 0.086f), (8, 0.19f, 0.072f, 0.112f) })
            for (var i = 0; i < count; i++)
            {
                var side = (i + 0.5f) / count * 2 - 1 + 0.2f * (chance.NextSingle() - 0.5f);
                var (long_, up) = (length * (0.8f + 0.35f * chance.NextSingle()), rise * (1 - 0.55f * side * side));
                Vector3 At(float x, float y, float z) => root + new Vector3(side * x, y, -z);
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
