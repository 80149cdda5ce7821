using Vantor.ContentArt.Modelling;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>Makes weapons upright, the fist around the origin, the edge towards +z. Better grades are larger and richer.</summary>
sealed class Forge(Color blade, Color fitting, Color grip, Dyes dyes, int grade)
{
    public Color Fitting => fitting;
    public Color Jade => dyes[grade < 2 ? Dye.Fur : Dye.Jade];

    readonly float size = 0.96f + grade * 0.012f;
    readonly bool isNoble = grade >= 5;

    public MeshSketch Sword() =>
        Blade(0.012f, (0.075f, 0.020f, 0), (0.68f * size, 0.016f, 0), (0.76f * size, 0.010f, 0), (0.80f * size, 0.001f, 0))
        .Add(Metal(isNoble
            ? MeshSketch.Slab([new(-0.062f, 0.092f), new(-0.045f, 0.058f), new(0.045f, 0.058f), new(0.062f, 0.092f),
                new(0.020f, 0.078f), new(-0.020f, 0.078f)], 0.024f).Turn(Vector3.UnitY, 90)
            : MeshSketch.Box(0.022f, 0.020f, 0.090f, 0.006f).Move(0, 0.068f, 0)))
        .Add(Grip(-0.075f, 0.060f, 0.014f)).Add(Metal(MeshSketch.Sphere(0.019f, 7, 4).Move(0, -0.088f, 0)))
        .Add(Tassel(-0.10f));

    public MeshSketch Sabre() =>
        Blade(0.010f, (0.075f, 0.016f, 0), (0.30f * size, 0.020f, -0.004f), (0.55f * size, 0.030f, -0.020f),
            (0.68f * size, 0.030f, -0.036f), (0.79f * size, 0.002f, -0.066f))
        .Add(Metal(MeshSketch.Lathe([new(0.046f, 0), new(0.050f, 0.006f), new(0.040f, 0.014f)], 10).Scale(0.8f, 1, 1)
        .Move(0, 0.064f, 0)))
        .Add(Grip(-0.085f, 0.064f, 0.014f, bend: 0.020f))
        .Add(Metal(MeshSketch.Lathe([new(0.022f, 0), new(0.022f, 0.022f)], 7).Move(0, -0.106f, 0.018f)))
        .Add(Tassel(-0.11f));

    public MeshSketch ShortBlade() =>
        Blade(0.009f, (0.070f, 0.015f, 0), (0.26f * size, 0.019f, -0.002f), (0.44f * size, 0.022f, -0.020f),
            (0.56f * size, 0.002f, -0.052f))
        .Add(Metal(MeshSketch.Tube([new(0, 0.066f, -0.034f), new(0, 0.060f, 0.020f), new(0, 0.035f, 0.054f),
        new(0, -0.045f, 0.050f), new(0, -0.070f, 0.014f)], share => new(0.007f, 0.007f), 5)))
        .Add(Grip(-0.068f, 0.060f, 0.013f)).Add(Metal(MeshSketch.Sphere(0.015f, 6, 4).Move(0, -0.074f, 0)));

    public MeshSketch GreatSabre() =>
        Blade(0.011f, (0.105f, 0.018f, 0), (0.45f * size, 0.0185f, -0.012f), (0.80f * size, 0.0175f, -0.045f),
            (1.02f * size, 0.013f, -0.084f), (1.10f * size, 0.001f, -0.108f))
        .Add(Metal(MeshSketch.Lathe([new(0.044f, 0), new(0.048f, 0.008f), new(0.044f, 0.012f)], 10).Scale(0.85f, 1, 1)
        .Move(0, 0.094f, 0)))
        .Add(Grip(-0.235f, 0.095f, 0.0155f, bend: 0.018f))
        .Add(Metal(MeshSketch.Cylinder(0.019f, 0.024f, 7).Move(0, -0.255f, 0.016f)));

    public MeshSketch Glaive() => Shaft(-0.36f, 0.60f)
        .Add(Blade(0.013f, (0.62f, 0.020f, 0), (0.74f, 0.034f, 0.006f), (0.95f * size, 0.050f, 0.006f),
        (1.10f * size, 0.044f, -0.014f), (1.24f * size, 0.002f, -0.062f)))
        .Add(Metal(MeshSketch.Lathe([new(0.020f, 0), new(0.030f, 0.018f), new(0.030f, 0.040f), new(0.018f, 0.062f)], 8)
        .Move(0, 0.575f, 0)))
        .Add(Fringe(0.56f));

    public MeshSketch Spear() => Shaft(-0.85f, 0.98f)
        .Add(Blade(0.014f, (1.03f, 0.012f, 0), (1.09f, 0.032f, 0), (1.17f, 0.024f, 0), (1.36f * size, 0.001f, 0)))
        .Add(Metal(MeshSketch.Lathe([new(0.018f, 0), new(0.023f, 0.02f), new(0.015f, 0.09f)], 7).Move(0, 0.96f, 0)))
        .Add(Fringe(0.95f));

    /// <summary>The neck lies in the fist, the belly points away from it like a blade; the strings look to -x.</summary>
    public MeshSketch Lute()
    {
        var belly = new List<Vector3[]>();
        foreach (var (height, half, deep) in new[] { (-0.72f, 0.050f, 0.020f), (-0.69f, 0.125f, 0.050f),
            (-0.56f, 0.160f, 0.066f), (-0.40f, 0.130f, 0.056f), (-0.22f, 0.062f, 0.038f), (-0.08f, 0.024f, 0.022f) })
            belly.Add([new(-half, height, 0), new(-half * 0.5f, height, deep * 0.85f),
                new(half * 0.5f, height, deep * 0.85f), new(half, height, 0), new(half, height, -0.012f),
                new(-half, height, -0.012f)]);
        var lute = MeshSketch.Loft(belly).Smooth(45).Wear(Pattern.Wood, dyes[isNoble ? Red : Wood]);
        var face = MeshSketch.Slab([new(-0.10f, -0.675f), new(0.10f, -0.675f), new(0.145f, -0.56f),
            new(0.115f, -0.40f), new(0.052f, -0.22f), new(-0.052f, -0.22f), new(-0.115f, -0.40f),
            new(-0.145f, -0.56f)], 0.006f);
        lute.Add(face.Move(0, 0, -0.014f).Wear(Pattern.Wood, dyes[Hemp]));
        lute.Add(MeshSketch.Box(0.034f, 0.26f, 0.022f, 0.006f).Move(0, 0.03f, 0).Wear(Pattern.Wood, dyes[Black]));
        lute.Add(Metal(MeshSketch.Tube([new(0, 0.15f, 0), new(0, 0.22f, 0.016f), new(0, 0.27f, 0.050f)],
            share => new(0.020f * (1 - share * 0.4f)), 6)));
        foreach (var (height, side) in new[] { (0.17f, 1f), (0.19f, -1f), (0.21f, 1f), (0.23f, -1f) })
            lute.Add(MeshSketch.Tube([new(0, height, 0.012f), new(side * 0.062f, height, 0.012f)], 0.006f, 4)
                .Wear(Pattern.Wood, dyes[White]));
        return lute.Add(MeshSketch.Box(0.075f, 0.012f, 0.012f).Move(0, -0.60f, -0.022f).Wear(Pattern.Wood, dyes[Black]))
            .Add(Strings(0.030f, -0.60f, 0.14f, -0.026f)).Turn(Vector3.UnitZ, 180).Turn(Vector3.UnitY, 90);
    }

    /// <summary>A board held near one end; the strings look to -x.</summary>
    public MeshSketch Zither()
    {
        var board = new List<Vector3[]>();
        foreach (var (height, half) in new[] { (-0.78f, 0.070f), (-0.74f, 0.088f), (0.14f, 0.100f), (0.22f, 0.092f),
            (0.30f, 0.100f), (0.34f, 0.084f) })
            board.Add([new(-half, height, -0.018f), new(-half, height, 0.006f), new(-half * 0.4f, height, 0.022f),
                new(half * 0.4f, height, 0.022f), new(half, height, 0.006f), new(half, height, -0.018f)]);
        var zither = MeshSketch.Loft(board).Smooth(40).Wear(Pattern.Wood, dyes[isNoble ? Deep : Wood]);
        foreach (var height in new[] { -0.68f, 0.26f })
            zither.Add(Metal(MeshSketch.Box(0.16f, 0.012f, 0.014f).Move(0, height, 0.026f)));
        return zither.Add(Strings(0.050f, -0.68f, 0.26f, 0.034f)).Turn(Vector3.UnitZ, 180).Turn(Vector3.UnitY, -90)
            .Add(Tassel(-0.34f));
    }

    MeshSketch Strings(float half, float from, float to, float z)
    {
        var strings = new MeshSketch();
        for (var i = 0; i < 4; i++)
        {
            var x = half * (i - 1.5f) / 1.5f;
            strings.Quad(new Vector3(x - 0.0015f, from, z), new(x + 0.0015f, from, z), new(x + 0.0015f, to, z),
                new(x - 0.0015f, to, z));
        }
        return strings.Line().Flat().Wear(Pattern.Plain, dyes[White]);
    }

    /// <summary>A blade through cuts of (height, half width, how far its middle is bent towards the edge).</summary>
    MeshSketch Blade(float thick, params ReadOnlySpan<(float Height, float Half, float Bend)> cuts)
    {
        var rings = new List<Vector3[]>();
        foreach (var (height, half, bend) in cuts)
        {
            var side = Math.Min(thick / 2, half * 0.6f);
            rings.Add([new(0, height, bend - half), new(-side, height, bend), new(0, height, bend + half),
                new(side, height, bend)]);
        }
        return MeshSketch.Loft(rings).Smooth(20).Wear(Pattern.Metal, blade);
    }

    MeshSketch Grip(float from, float to, float radius, float bend = 0) =>
        MeshSketch.Tube([new(0, from, bend), new(0, (from + to) / 2, bend * 0.2f), new(0, to, 0)],
            _ => new(radius * 0.85f, radius), 7).Wear(Pattern.Straw, grip);

    MeshSketch Shaft(float from, float to) => MeshSketch.Cylinder(0.0145f, to - from, 7).Move(0, from, 0)
        .Wear(Pattern.Wood, isNoble ? dyes[Red] : dyes[Wood])
        .Add(Metal(MeshSketch.Lathe([new(0, 0), new(0.019f, 0.05f), new(0.019f, 0.09f)], 7).Move(0, from - 0.04f, 0)));

    MeshSketch Fringe(float height) => MeshSketch.Lathe([new(0.052f, 0), new(0.034f, 0.07f), new(0.016f, 0.10f)], 8)
        .Move(0, height - 0.09f, 0).Wear(Pattern.Fur, dyes.Tribe);

    MeshSketch Tassel(float height) => isNoble
        ? MeshSketch.Tube([new(0, height, 0), new(0, height - 0.05f, 0), new(0, height - 0.06f, 0),
            new(0, height - 0.17f, 0)], share => new(share < 0.5f ? 0.003f : 0.011f), 5).Wear(Pattern.Fur, dyes.Tribe)
        : new();

    MeshSketch Metal(MeshSketch part) => part.Wear(Pattern.Metal, fitting);
}
