/*
 * Builds the meshes of hand weapons, their sheaths and two stringed instruments from lofted,
 * turned and bent parts. A public builder joins parts whose heights are matched by hand, so that
 * guards, collars and pommels cover the ends of blades, grips and shafts. Sword, sabre, short and
 * great blades share their tables of cuts with the sheath, so a change to a table moves both. The
 * grade sets the length of blades and, from 5 on, richer dyes and ornaments. Weapons are modelled
 * as they are held, while the instruments are modelled upside down and turned at the end.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>Makes weapons upright, the fist around the origin, the edge towards +z. Better grades are larger and richer.</summary>
sealed class Forge(Color blade, Color fitting, Color grip, Dyes dyes, int grade)
{
    public Color Fitting => fitting;
    /// <summary>
    /// The dye is written out as Dye.Jade because a bare Jade in this class means this property and
    /// not the imported dye.
    /// </summary>
    public Color Jade => dyes[grade < 2 ? Dye.Fur : Dye.Jade];

    /// <summary>
    /// Stretches heights and no widths: grade 0 gives 0.96 and grade 5 gives 1.02, so a sword's tip
    /// at 0.80 lies at 0.768 or 0.816. The lowest cut of a blade is left unscaled, so that it stays
    /// seated in its guard or collar at any grade.
    /// </summary>
    readonly float size = 0.96f + grade * 0.012f;
    readonly bool isNoble = grade >= 5;

    /// <summary>The cuts of each blade: height, half width, and how far its middle is bent towards the edge.</summary>
    (float Height, float Half, float Bend)[] SwordCuts =>
        [(0.075f, 0.021f, 0), (0.40f * size, 0.019f, 0), (0.70f * size, 0.0165f, 0), (0.765f * size, 0.011f, 0), (0.80f * size, 0.001f, 0)];

    (float Height, float Half, float Bend)[] SabreCuts => [(0.075f, 0.017f, 0), (0.30f * size, 0.021f, -0.004f), (0.55f * size, 0.030f, -0.020f),
        (0.66f * size, 0.031f, -0.034f), (0.735f * size, 0.020f, -0.050f), (0.79f * size, 0.001f, -0.070f)];

    (float Height, float Half, float Bend)[] ShortCuts => [(0.070f, 0.016f, 0), (0.26f * size, 0.020f, -0.002f), (0.42f * size, 0.023f, -0.018f),
        (0.50f * size, 0.014f, -0.034f), (0.56f * size, 0.001f, -0.054f)];

    (float Height, float Half, float Bend)[] GreatCuts => [(0.105f, 0.019f, 0), (0.45f * size, 0.0195f, -0.012f), (0.80f * size, 0.0185f, -0.045f),
        (1.00f * size, 0.0165f, -0.079f), (1.06f * size, 0.010f, -0.094f), (1.10f * size, 0.001f, -0.110f)];

    /// <summary>The sheath of a blade; empty for weapons without one.</summary>
    public MeshSketch Scabbard(WeaponKind kind)
    {
        (float Height, float Half, float Bend)[] cuts = kind switch
        {
            WeaponKind.Sword => SwordCuts, WeaponKind.Sabre => SabreCuts, WeaponKind.TwinBlades =>
                ShortCuts, WeaponKind.GreatSabre => GreatCuts, _ => [],
        };
        // Leaves before the rings below, which need at least two cuts. The empty sketch lets a
        // caller add the result without a test.
        if (cuts.Length == 0) return new();
        // Eight points around the blade at one cut. A positive wider lets a fitting stand out of
        // the wood beneath it, and further slides the ring along the blade without changing its
        // bend.
        Vector3[] Ring(int cut, float wider, float further = 0)
        {
            var (height, half, bend) = cuts[cut];
            return [.. Enumerable.Range(0, 8).Select(point =>
            {
                var (sin, cos) = MathF.SinCos(point * MathF.Tau / 8);
                // The sheath keeps 0.005 beyond back and edge, but never follows the blade below a
                // half width of 0.013. At the tip, where the blade has 0.001, it is still 0.018
                // and does not run into a needle.
                return new Vector3(sin * (0.0105f + wider), height + further, bend + cos * (Math.Max(half, 0.013f) + 0.005f + wider));
            })];
        }
        var last = cuts.Length - 1;
        MeshSketch Fitting(params Vector3[][] rings) => Metal(MeshSketch.Loft(rings).Smooth(40));
        // The wood stops 0.012 short of the tip, inside the last fitting, which closes the end.
        // For a sword at size 1 the wood ends at 0.788, while that fitting runs from 0.745 over
        // 0.790 to 0.804, just past the tip at 0.80. The other two fittings sit at the mouth and
        // around the second cut.
        return MeshSketch.Loft([.. Enumerable.Range(0, cuts.Length).Select(cut => Ring(cut, 0, cut == last ? -0.012f : 0))]).Smooth(50)
            .Wear(Pattern.Wood, isNoble ? dyes.Deep : dyes[Black])
            .Add(Fitting(Ring(0, 0.003f, 0.002f), Ring(0, 0.003f, 0.035f))).Add(Fitting(Ring(1, 0.0025f, -0.016f), Ring(1, 0.0025f, 0.016f)))
            .Add(Fitting(Ring(last - 1, 0.003f, -0.02f), Ring(last, 0.002f, -0.010f), Ring(last, -0.006f, 0.004f)));
    }

    /// <summary>
    /// The parts overlap in height so that no open end shows: the blade begins at 0.075 inside the
    /// guard, the grip runs up to 0.060 into it, and the pommel spans -0.100 to -0.074 over the
    /// grip's end at -0.078. Move one and its neighbours must follow.
    /// </summary>
    public MeshSketch Sword() =>
        Blade(0.012f, isDoubleEdged: true, SwordCuts)
        .Add(Guard(isNoble
            ? [new(-0.030f, 0.052f), new(0.030f, 0.052f), new(0.062f, 0.070f), new(0.072f, 0.100f), new(0.042f, 0.086f), new(0.020f, 0.094f),
                new(-0.020f, 0.094f), new(-0.042f, 0.086f), new(-0.072f, 0.100f), new(-0.062f, 0.070f)]
            : [new(-0.040f, 0.056f), new(0.040f, 0.056f), new(0.050f, 0.068f), new(0.026f, 0.080f), new(-0.026f, 0.080f), new(-0.050f, 0.068f)]))
        .Add(Grip(-0.078f, 0.060f, 0.0145f)).Add(Pommel(-0.100f)).Add(Tassel(-0.10f));

    /// <summary>
    /// The grip's lower end bends 0.020 towards the edge, so the pommel is moved 0.018 the same way
    /// to stay on it.
    /// </summary>
    public MeshSketch Sabre() =>
        Blade(0.010f, isDoubleEdged: false, SabreCuts)
        .Add(Disc(0.064f, 0.050f))
        .Add(Grip(-0.085f, 0.064f, 0.0145f, bend: 0.020f))
        .Add(Metal(MeshSketch.Lathe([new(0.014f, 0), new(0.023f, 0.006f), new(0.022f, 0.022f), new(0.015f, 0.026f)], 7)
            .Move(0, -0.108f, 0.018f)))
        .Add(Tassel(-0.11f));

    /// <summary>
    /// The bent tube starts behind the blade, crosses below its root and passes in front of the
    /// fist at z 0.050. It ends at -0.070 within the pommel, which spans -0.086 to -0.060.
    /// </summary>
    public MeshSketch ShortBlade() =>
        Blade(0.009f, isDoubleEdged: false, ShortCuts)
        .Add(Metal(MeshSketch.Tube([new(0, 0.076f, -0.044f), new(0, 0.064f, -0.024f), new(0, 0.060f, 0.022f), new(0, 0.034f, 0.052f),
        new(0, -0.040f, 0.050f), new(0, -0.070f, 0.014f)], share => new(0.0085f, 0.0055f), 5)))
        .Add(Grip(-0.068f, 0.060f, 0.0135f)).Add(Pommel(-0.086f));

    /// <summary>
    /// The grip is 0.33 long and reaches far below the fist. Its bend is nearly gone at the origin,
    /// about 0.0015 of 0.018, so the fist still closes around the middle.
    /// </summary>
    public MeshSketch GreatSabre() =>
        Blade(0.011f, isDoubleEdged: false, GreatCuts)
        .Add(Disc(0.094f, 0.048f))
        .Add(Grip(-0.235f, 0.095f, 0.0155f, bend: 0.018f))
        .Add(Metal(MeshSketch.Lathe([new(0.014f, 0), new(0.021f, 0.005f), new(0.020f, 0.024f), new(0.016f, 0.027f)], 7)
            .Move(0, -0.255f, 0.016f)));

    /// <summary>
    /// The shaft ends at 0.60 and the blade starts at 0.62; the collar from 0.570 to 0.642 hides
    /// the gap. The first two cuts are unscaled, so scaled ones must stay above 0.74 for the
    /// heights to keep rising.
    /// </summary>
    public MeshSketch Glaive() => Shaft(-0.36f, 0.60f)
        .Add(Blade(0.013f, isDoubleEdged: false, (0.62f, 0.021f, 0), (0.74f, 0.034f, 0.006f), (0.95f * size, 0.050f, 0.006f),
        (1.08f * size, 0.046f, -0.012f), (1.17f * size, 0.028f, -0.036f), (1.24f * size, 0.001f, -0.066f)))
        .Add(Metal(MeshSketch.Slab([new(0.014f, 0.76f), new(0.030f, 0.80f), new(0.064f, 0.815f), new(0.084f, 0.86f), new(0.046f, 0.85f),
            new(0.020f, 0.845f)], 0.010f).Turn(Vector3.UnitY, 90)))
        .Add(Metal(MeshSketch.Lathe([new(0.020f, 0), new(0.032f, 0.016f), new(0.026f, 0.030f), new(0.034f, 0.050f), new(0.018f, 0.072f)], 8)
        .Move(0, 0.570f, 0)))
        .Add(Fringe(0.56f));

    /// <summary>
    /// The socket from 0.96 to 1.05 bridges the gap between the shaft's end at 0.98 and the blade's
    /// start at 1.03.
    /// </summary>
    public MeshSketch Spear() => Shaft(-0.85f, 0.98f)
        .Add(Blade(0.014f, isDoubleEdged: true, (1.03f, 0.013f, 0), (1.085f, 0.034f, 0), (1.17f, 0.027f, 0), (1.28f * size, 0.014f, 0),
            (1.36f * size, 0.001f, 0)))
        .Add(Metal(MeshSketch.Lathe([new(0.018f, 0), new(0.025f, 0.016f), new(0.018f, 0.030f), new(0.021f, 0.050f), new(0.013f, 0.09f)], 7)
            .Move(0, 0.96f, 0)))
        .Add(Fringe(0.95f));

    /// <summary>A lute whose neck lies in the fist; the belly points away from it like a blade, and the strings face -x.</summary>
    public MeshSketch Lute()
    {
        (float Height, float Half, float Deep)[] cuts = [(-0.725f, 0.040f, 0.016f), (-0.700f, 0.100f, 0.038f),
            (-0.650f, 0.142f, 0.056f), (-0.570f, 0.160f, 0.066f), (-0.470f, 0.149f, 0.062f),
            (-0.350f, 0.112f, 0.052f), (-0.210f, 0.060f, 0.037f), (-0.080f, 0.024f, 0.022f)];
        // Each ring has its flat front at z -0.012 and its bulging back towards +z. The inlays and
        // strings that follow lie at ever lower z, so that no two surfaces share a plane and
        // flicker.
        var lute = MeshSketch.Loft([.. cuts.Select(cut => new Vector3[]
        {
            new(-cut.Half, cut.Height, 0), new(-cut.Half * 0.5f, cut.Height, cut.Deep * 0.85f), new(cut.Half * 0.5f, cut.Height, cut.Deep * 0.85f),
            new(cut.Half, cut.Height, 0), new(cut.Half, cut.Height, -0.012f), new(-cut.Half, cut.Height, -0.012f),
        })]).Smooth(45).Wear(Pattern.Wood, dyes[isNoble ? Red : Wood]);
        // The last cut is left out, and the others shrink to 0.90 of their width, which leaves a
        // rim of the body's wood around the lighter front.
        lute.Add(Sheet(Pattern.Wood, dyes[Hemp], -0.0135f, [.. cuts[..7].Select(cut => (cut.Height * 0.98f, cut.Half * 0.90f))]));
        lute.Add(Sheet(Pattern.Brocade, isNoble ? dyes.Tribe : dyes[Leather], -0.0145f, (-0.500f, 0.134f), (-0.415f, 0.116f)));
        foreach (var side in new[] { -1f, 1f })
            lute.Add(Sheet(Pattern.Plain, dyes[Black], -0.0145f,
                (-0.385f, 0.004f), (-0.370f, 0.013f), (-0.345f, 0.013f), (-0.330f, 0.004f)).Move(side * 0.058f, 0, 0));
        lute.Add(MeshSketch.Box(0.034f, 0.26f, 0.022f, 0.006f).Move(0, 0.03f, 0).Wear(Pattern.Wood, dyes[Black]));
        lute.Add(Metal(MeshSketch.Tube([new(0, 0.15f, 0), new(0, 0.22f, 0.016f), new(0, 0.27f, 0.050f)],
            share => new(0.020f * (1 - share * 0.4f)), 6)));
        // Four pegs on alternating sides, as many as the strings that Strings draws.
        foreach (var (height, side) in new[] { (0.17f, 1f), (0.19f, -1f), (0.21f, 1f), (0.23f, -1f) })
            lute.Add(MeshSketch.Tube([new(0, height, 0.012f), new(side * 0.062f, height, 0.012f)], 0.006f, 4)
                .Wear(Pattern.Wood, dyes[White]));
        // The turns come last because they carry all that was added before: the first brings the
        // body above the fist, the second takes the strings from -z to -x. A part added after them
        // would need turned coordinates.
        return lute.Add(MeshSketch.Box(0.075f, 0.012f, 0.012f).Move(0, -0.60f, -0.022f).Wear(Pattern.Wood, dyes[Black]))
            .Add(Strings(0.030f, 0.012f, -0.60f, 0.14f, -0.026f)).Turn(Vector3.UnitZ, 180).Turn(Vector3.UnitY, 90);
    }

    /// <summary>A zither that is held near one end; the strings face -x.</summary>
    public MeshSketch Zither()
    {
        var board = new List<Vector3[]>();
        foreach (var (height, half) in new[] { (-0.79f, 0.060f), (-0.765f, 0.084f), (-0.60f, 0.090f), (0.10f, 0.102f), (0.20f, 0.090f),
            (0.25f, 0.090f), (0.30f, 0.102f), (0.345f, 0.092f), (0.36f, 0.070f) })
            board.Add([new(-half, height, -0.018f), new(-half, height, 0.006f), new(-half * 0.4f, height, 0.022f),
                new(half * 0.4f, height, 0.022f), new(half, height, 0.006f), new(half, height, -0.018f)]);
        var zither = MeshSketch.Loft(board).Smooth(40).Wear(Pattern.Wood, dyes[isNoble ? Deep : Wood]);
        // These two bars stand at the heights where the strings begin and end, so both pairs of
        // numbers must change together.
        foreach (var height in new[] { -0.68f, 0.26f })
            zither.Add(Metal(MeshSketch.Box(0.16f, 0.012f, 0.014f).Move(0, height, 0.026f)));
        // Seven studs from -0.56 to 0.13. A sheet faces -z, so each is turned about its own middle
        // first, which brings it to z 0.0235, just over the board's top at 0.022. Moving before
        // turning would mirror it to the other side.
        for (var stud = 0; stud < 7; stud++)
            zither.Add(Sheet(Pattern.Jade, dyes[White], -0.0235f, (-0.005f, 0.001f), (0, 0.005f), (0.005f, 0.001f))
                .Turn(Vector3.UnitY, 180).Move(-0.034f, -0.56f + stud * 0.115f, 0));
        // The strings lie at +z here, unlike the lute's, hence the opposite quarter turn to reach
        // -x. The tassel is added after the turns so that it hangs down, from -0.34 near the end
        // that was at 0.36 and now is at -0.36.
        return zither.Add(Strings(0.050f, 0.050f, -0.68f, 0.26f, 0.034f)).Turn(Vector3.UnitZ, 180).Turn(Vector3.UnitY, -90)
            .Add(Tassel(-0.34f));
    }

    /// <summary>A flat inlay that faces -z, through its half widths from the lowest up.</summary>
    static MeshSketch Sheet(Pattern pattern, Color dye, float z, params ReadOnlySpan<(float Height, float Half)> cuts)
    {
        var rings = new List<Vector3[]>();
        // The points run from +x to -x, which decides the side that the open strip faces.
        foreach (var (height, half) in cuts) rings.Add([new(half, height, z), new(-half, height, z)]);
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Wear(pattern, dye);
    }

    MeshSketch Strings(float half, float endHalf, float from, float to, float z)
    {
        var strings = new MeshSketch();
        for (var i = 0; i < 4; i++)
        {
            // Spreads four strings evenly: a half of 0.030 gives -0.030, -0.010, 0.010 and 0.030.
            // A smaller endHalf draws them together at the far end, and an equal one keeps them
            // parallel.
            var (x, end) = (half * (i - 1.5f) / 1.5f, endHalf * (i - 1.5f) / 1.5f);
            strings.Quad(new Vector3(x - 0.0015f, from, z), new(x + 0.0015f, from, z), new(end + 0.0015f, to, z), new(end - 0.0015f, to, z));
        }
        return strings.Line().Flat().Wear(Pattern.Plain, dyes[White]);
    }

    /// <summary>
    /// A blade through cuts of (height, half width, how far its middle is bent towards the edge). One with two edges has a ridge between them;
    /// another one has a back and flat sides.
    /// </summary>
    MeshSketch Blade(float thick, bool isDoubleEdged, params ReadOnlySpan<(float Height, float Half, float Bend)> cuts)
    {
        var rings = new List<Vector3[]>();
        foreach (var (height, half, bend) in cuts)
        {
            // Thins the blade where it gets narrow. With a thickness of 0.012 the side is 0.006
            // until the half width falls below 0.01; at a tip of 0.001 it is 0.0006, so the point
            // is not thicker than it is wide.
            var side = Math.Min(thick / 2, half * 0.6f);
            // Both outlines start at the back, or the rear edge, and are symmetrical, so the front
            // edge lies halfway around, where the texture's X is 0.5. The search for edges below
            // relies on this.
            rings.Add(isDoubleEdged
                ? [new(0, height, bend - half), new(-side, height, bend), new(0, height, bend + half), new(side, height, bend)]
                : [new(0, height, bend - half), new(-side, height, bend - half * 0.7f), new(-side * 0.8f, height, bend + half * 0.4f),
                    new(0, height, bend + half), new(side * 0.8f, height, bend + half * 0.4f), new(side, height, bend - half * 0.7f)]);
        }
        var steel = MeshSketch.Loft(rings).Smooth(20);
        // Folds X so that both edges come to 0.5 and both ridges to 0: 0, 0.5 and 1 become 0.5,
        // while 0.25 and 0.75 become 0. Otherwise only the front edge would be found and whetted.
        if (isDoubleEdged) steel.Texture(corner => corner.TexCoord with { X = 0.5f * MathF.Abs(corner.TexCoord.X * 4 % 2 - 1) });
        // Edges are noted by index before Wear and lightened after it, so that the blade's dye
        // does not cover the lighter colour. Nothing in between may add, drop or reorder corners.
        bool[] isEdge = [.. steel.Corners.ToArray().Select(static corner => MathF.Abs(corner.TexCoord.X - 0.5f) < 0.01f)];
        steel.Wear(Pattern.Blade, blade);
        for (var i = 0; i < isEdge.Length; i++)
            if (isEdge[i]) steel.Corners[i].Color = Color.Lerp(blade, Color.White, 0.7f);              // whetted down to the bare steel
        return steel;
    }

    /// <summary>A cross-guard by its outline, whose y is the height; a noble one has a stone in the middle.</summary>
    MeshSketch Guard(params Vector2[] outline)
    {
        var guard = Metal(MeshSketch.Slab(outline, 0.022f).Turn(Vector3.UnitY, 90));
        // The stone is 0.016 deep to each side against the guard's 0.011, so it shows on both
        // faces. It is added after Metal, which would dye it too.
        return isNoble ? guard.Add(MeshSketch.Sphere(1, 6, 4).Scale(0.016f, 0.011f, 0.011f).Move(0, 0.072f, 0).Wear(Pattern.Jade, Jade)) : guard;
    }

    /// <summary>A round guard with a rolled rim.</summary>
    MeshSketch Disc(float height, float radius) => Metal(MeshSketch.Lathe([new(0.018f, -0.006f), new(radius * 0.8f, 0), new(radius, -0.003f),
        new(radius, 0.008f), new(radius * 0.8f, 0.008f), new(0.020f, 0.016f)], 12).Scale(0.8f, 1, 1).Move(0, height, 0));

    /// <summary>
    /// The height is that of its lowest point; it rises 0.026 from there.
    /// </summary>
    MeshSketch Pommel(float height) => Metal(MeshSketch.Lathe([new(0.008f, 0), new(0.019f, 0.007f), new(0.020f, 0.015f), new(0.012f, 0.026f)], 7)
        .Move(0, height, 0));

    MeshSketch Grip(float from, float to, float radius, float bend = 0)
    {
        // The bend fades with the square of the distance from the top: full at the lower end, a
        // quarter halfway and none at the guard, which the grip therefore meets straight.
        Vector3 At(float share) => new(0, from + (to - from) * share, bend * (1 - share) * (1 - share));
        // Follows a stretch of the same curve, so that the metal collars, 1.14 times as wide, sit
        // on a bent grip as well. The tubes have no ends; guard and pommel must cover them.
        MeshSketch Part(float start, float end, float wide) =>
            MeshSketch.Tube([At(start), At((start + end) / 2), At(end)], _ => new(radius * 0.85f * wide, radius * wide), 7, hasEnds: false);
        return Part(0, 1, 1).Wear(Pattern.Grip, grip).Add(Metal(Part(0.88f, 1, 1.14f).Add(Part(0, 0.10f, 1.14f))));
    }

    /// <summary>
    /// The wood begins at from, and a metal foot comes to a point 0.04 below it and reaches 0.05 up
    /// around it. The upper end is left for a collar to cover.
    /// </summary>
    MeshSketch Shaft(float from, float to) => MeshSketch.Cylinder(0.0145f, to - from, 7).Move(0, from, 0)
        .Wear(Pattern.Wood, isNoble ? dyes[Red] : dyes[Wood])
        .Add(Metal(MeshSketch.Lathe([new(0, 0), new(0.019f, 0.05f), new(0.019f, 0.09f)], 7).Move(0, from - 0.04f, 0)));

    /// <summary>
    /// Widest at the bottom, it reaches from 0.09 below the height to 0.01 above it, which tucks
    /// its top against the collar: 0.95 on the spear ends at 0.96, where the socket starts.
    /// </summary>
    MeshSketch Fringe(float height) => MeshSketch.Lathe([new(0.052f, 0), new(0.034f, 0.07f), new(0.016f, 0.10f)], 8)
        .Move(0, height - 0.09f, 0).Wear(Pattern.Fur, dyes.Tribe);

    /// <summary>A tassel, so short that it need not fall over when the weapon is slung upside down.</summary>
    MeshSketch Tassel(float height) => isNoble
        ? MeshSketch.Tube([new(0, height, 0), new(0, height - 0.022f, 0), new(0, height - 0.028f, 0), new(0, height - 0.080f, 0)],
            share => new(share < 0.5f ? 0.003f : share < 1 ? 0.007f : 0.011f), 5).Wear(Pattern.Fur, dyes.Tribe)
        : new();

    /// <summary>
    /// Dyes the whole sketch it is given, so parts of another material must be added to its result
    /// and not to its argument.
    /// </summary>
    MeshSketch Metal(MeshSketch part) => part.Wear(Pattern.Metal, fitting);
}
