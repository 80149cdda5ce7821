using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A sage whom a whole people carved out of a cliff: he sits in a niche as high as a mountain, with closed eyes and his hands in his lap.
/// His robe is paler than the cliff, and most of the gold leaf is left on his skin. His front is +z.
/// </summary>
static partial class GreatSage
{
    /// <summary>Metres in a unit of his measures, how high his seat is, and how far he sits back in his niche.</summary>
    const float Size = 42, Seat = 7.6f, Back = 3;

    /// <summary>The niche in metres: half its width, the height from which it is round, and how deep it is cut.</summary>
    const float Wide = 25.5f, Spring = 42, Deep = 17;

    static readonly Color
        gold = new(1, 0.72f, 0.36f), leaf = new(1, 0.74f, 0.34f, Gilded), lapis = new(0.15f, 0.21f, 0.33f),
        chalk = new(0.78f, 0.66f, 0.62f), clay = new(0.52f, 0.40f, 0.40f),
        silk = new(0.56f, 0.09f, 0.09f), hem = new(1, 0.76f, 0.34f), hewn = new(0.90f, 0.86f, 0.80f);

    static readonly Noise noise = new(31);

    /// <summary>Where fires burn on his terrace.</summary>
    public static IEnumerable<Vector3> Fires => new[] { 9f, 17, 25 }.SelectMany(static x =>
        new Vector3[] { new(x, 5.2f, 27), new(-x, 5.2f, 27) });

    public static MeshSketch Make() => Pictured(Statue(isFine: false)).Add(Halo()).Add(Cliff()).Add(Terrace());

    /// <param name="isFine">As chisels left him, for his picture.</param>
    static MeshSketch Statue(bool isFine) =>
        Body(isFine).Add(Hands(isFine)).Add(Head(isFine).Move(0, -0.79f, 0).Scale(1.20f).Move(0, 0.79f, 0.01f)).Scale(Size).Move(0, Seat, -Back).Add(Lotus(isFine));

    /// <summary>Petals on which he sits.</summary>
    static MeshSketch Lotus(bool isFine)
    {
        var petal = MeshSketch.Sphere(1, isFine ? 96 : 9, isFine ? 36 : 6).Bend(static point =>
        {
            var up = (point.Y + 1) / 2;                                          // round like a shield, with a tip that curls outwards
            return new(point.X * (1.12f - 0.30f * up * up), 1.15f * (point.Y + 1) + 0.34f * MathF.Pow(up, 8), 0.34f * point.Z + 0.42f * up * up * up);
        }).Smooth(80).Paint(static corner =>
        {
            var (aside, up) = (corner.Position.X, corner.Position.Y / 2.6f);
            var rib = MathF.Abs(MathF.Cos(7.85f * aside / MathF.Sqrt(Math.Max(1 - (2 * up - 1) * (2 * up - 1), 0.02f))));
            var rim = Ease.Step(0.80f, 0.92f, aside * aside + 1.25f * (up - 0.42f) * (up - 0.42f) * 2.2f);
            return Color.Lerp(Color.Lerp(stone * new Color(0.62f, 0.56f, 0.52f), stone, Ease.Step(0.05f, 0.35f, rib)), gold, 0.75f * rim);
        });
        var lotus = MeshSketch.Lathe([new(23, -3), new(24, 5), new(22, 7.8f), new(0, 8)], 26).Scale(1, 1, 0.82f).Paint(stone);
        foreach (var (count, size, away, low, lean) in new[] { (24, 3.4f, 23f, 0.9f, 4f), (24, 2.9f, 24.6f, -0.3f, 20) })
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f * (lean > 10 ? 1 : 0)) * MathF.Tau / count);
                if (cos < -0.3f) continue;                                       // the cliff hides the others
                lotus.Add(petal.Copy().Scale(size).Turn(Vector3.UnitX, lean).Turn(Vector3.UnitY, MathF.Atan2(sin, cos) * 180 / MathF.PI)
                    .Move(sin * away, low, cos * away * 0.82f));
            }
        return lotus.Move(0, 0, 3 - Back);
    }

    /// <summary>Two rings on the wall behind his head, and the rays of a sun around them.</summary>
    static MeshSketch Halo()
    {
        const int Rays = 36;
        var halo = new MeshSketch();
        foreach (var (radius, thick) in new[] { (14.5f, 0.75f), (12.4f, 0.40f) })
            halo.Add(MeshSketch.Tube([.. MeshSketch.Ring(default, radius, radius, 40), MeshSketch.Ring(default, radius, radius, 40)[0]], thick, 6).Smooth(60));
        for (var ray = 0; ray < Rays; ray++)
            halo.Add(MeshSketch.Tube([new(0, 0, 15.1f), new(0, 0, 16), new(0, 0, ray % 2 == 0 ? 18.8f : 17.4f)],
                static share => new(0.62f * (1.04f - share), 0.3f), 4)
                .Turn(Vector3.UnitY, ray * 360f / Rays));
        return halo.Turn(Vector3.UnitX, 90).Move(0, 47, -Deep).Of(Stuff.Plain, new(0.92f, 0.66f, 0.32f));
    }

    static MeshSketch Cliff() => new Outcrop(23, 84, 5.4f)
        .Add(new(0, -25), 80, 22, Outcrop.Table, longer: 1.75f).Add(new(-36, -10), 57, 12, Outcrop.Pillar)
            .Add(new(37, -11), 64, 12, Outcrop.Pillar)
        .Add(new(-51, -7), 36, 9.5f, Outcrop.Table).Add(new(53, -6), 41, 9, Outcrop.Spire).Add(new(-63, 0), 18, 8, Outcrop.Table)
            .Add(new(65, 0), 22, 8, Outcrop.Table)
        .Hollow(Niche).Make(4600, 0.9f, chalk, clay)
        .Paint(static corner => Niche(corner.Position) > 0.6f ? corner.Color
            : Color.Lerp(corner.Color, clay * new Color(0.52f, 0.46f, 0.50f), Ease.Step(-3, -Deep + 3, corner.Position.Z)));

    /// <summary>Metres out of the niche, below 0 in it: its walls are upright and end in a round arch.</summary>
    static float Niche(Vector3 point) =>
        Math.Max(new Vector2(point.X, Math.Max(point.Y - Spring, 0)).Length() - Wide, -Deep - point.Z);

    /// <summary>Steps between two walls lead up to him; bowls of fire stand there, halls on both sides, and silk hangs from the
    /// cliff.</summary>
    static MeshSketch Terrace()
    {
        var terrace = new MeshSketch();
        foreach (var (wide, high, ahead) in new[] { (64f, 3.2f, 30f), (52, 4.6f, 25) })
        {
            for (var course = 0; course < 4; course++)
                terrace.Add(MeshSketch.Box(wide, 2.4f, 22).Move(0, high - 1.2f - 2.4f * course, ahead - 11).Of(Stuff.Masonry, hewn));
            foreach (var (up, out_, thick) in new[] { (0f, 0.9f, 0.5f), (-0.42f, 0.5f, 0.34f), (-2.3f, 0.6f, 0.4f), (-2.8f, 1, 0.7f) })
                terrace.Add(MeshSketch.Box(wide + out_, thick, 22 + out_).Move(0, high + up, ahead - 11).Of(Stuff.Plaster, hewn));
            for (var x = 7.5f; x < wide / 2; x += 2.6f)                          // a carved frieze: suns between short pillars
                foreach (var side in new[] { -1, 1 })
                    terrace.Add(MeshSketch.Box(0.42f, 1.6f, 0.3f).Move(side * x, high - 1.35f, ahead + 0.1f).Of(Stuff.Plaster, hewn))
                        .Add(MeshSketch.Lathe([new(0.62f, 0), new(0.54f, 0.16f), new(0.36f, 0.10f), new(0.24f, 0.26f), new(0, 0.30f)], 10).Turn(Vector3.UnitX, 90)
                            .Move(side * (x + 1.3f), high - 1.35f, ahead).Of(Stuff.Plaster, hewn * new Color(1, 0.88f, 0.70f)));
        }
        for (var step = 0; step < 14; step++)
            terrace.Add(MeshSketch.Box(11, 0.36f * step + 7, 0.9f).Move(0, (0.36f * step - 7) / 2, 40 - step).Of(Stuff.Plaster, hewn));
        foreach (var at in Fires)
            terrace.Add(MeshSketch.Lathe([new(0.9f, -0.6f), new(0.6f, 0.3f), new(0.5f, 1), new(1.5f, 2), new(1.6f, 2.3f), new(1.2f, 2.2f)],
                10).Of(Stuff.Plain, new(0.42f, 0.30f, 0.24f)).Move(at));
        foreach (var side in new[] { -1, 1 })
        {
            terrace.Add(Landmark.Pagoda(3, hasLight: true).Scale(1.25f).Move(side * 38, 1, 18));
            terrace.Add(Banner(4.4f, 30).Move(side * 31, 50, 3.5f)).Add(Banner(3, 18).Move(side * 49, 31, 4.5f));
        }
        return terrace;
    }

    /// <summary>A strip of silk that hangs from its upper edge and swells in the wind.</summary>
    static MeshSketch Banner(float wide, float high)
    {
        const int Rows = 10;
        var banner = new MeshSketch();
        foreach (var (from, to, color) in new[] { (-0.5f, -0.40f, hem), (-0.40f, 0.40f, silk), (0.40f, 0.5f, hem) })
        {
            var strip = new MeshSketch();
            for (var row = 0; row < Rows; row++) strip.Quad(Spot(from, row + 1), Spot(to, row + 1), Spot(to, row), Spot(from, row));
            banner.Add(strip.Smooth(80).Of(Stuff.Cloth, color));
        }
        for (var i = 0; i < 3; i++)
        {
            var (middle, half) = (new Vector3(0, -high * (0.22f + 0.26f * i), 2.7f), 0.26f * wide);
            banner.Add(new MeshSketch().Quad(middle - new Vector3(0, 1.5f * half, 0), middle + new Vector3(half, 0, 0),
                middle + new Vector3(0, 1.5f * half, 0), middle - new Vector3(half, 0, 0))
                .Flat().Of(Stuff.Plain, hem));
        }
        return banner.Line();

        Vector3 Spot(float aside, int row) => new(aside * wide, -high * row / Rows,
            0.8f * MathF.Sin(row * 1.1f + aside) * row / Rows + 1.5f);
    }

    static MeshSketch Body(bool isFine)
    {
        var form = new Clay(new Rig().Add("Stone", null, default)) { Flow = 0.05f };
        void Add(Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float? flow = null) =>
            form.Add("Stone", stone, from, radius, to, end, squash, flow);
        Add(new(0, 0.16f, -0.03f), 0.20f, new(0, 0.34f, -0.03f), 0.165f, new(1.15f, 1, 0.85f));
        Add(new(0, 0.36f, -0.03f), 0.165f, new(0, 0.58f, -0.035f), 0.185f, new(1.12f, 1, 0.80f), 0.08f);
        Add(new(0.085f, 0.555f, 0.035f), 0.085f, new(0.085f, 0.53f, 0.035f), 0.085f, flow: 0.06f);
        Add(new(0.04f, 0.685f, -0.03f), 0.075f, new(0.245f, 0.625f, -0.03f), 0.092f);
        Add(new(0.262f, 0.60f, -0.02f), 0.086f, new(0.335f, 0.35f, 0.03f), 0.080f, flow: 0.03f);
        Add(new(0.335f, 0.34f, 0.04f), 0.078f, new(0.150f, 0.235f, 0.265f), 0.062f, flow: 0.03f);
        Add(new(0.340f, 0.30f, 0.06f), 0.058f, new(0.350f, 0.15f, 0.13f), 0.080f, flow: 0.03f);   // his sleeves reach down to his knees
        Add(new(0.13f, 0.11f, 0.02f), 0.115f, new(0.425f, 0.095f, 0.17f), 0.105f);                // he sits with crossed legs
        Add(new(0.425f, 0.085f, 0.19f), 0.092f, new(0.03f, 0.085f, 0.345f), 0.080f, flow: 0.03f);
        Add(new(0, 0.70f, 0), 0.068f, new(0, 0.80f, 0.005f), 0.062f, flow: 0.03f);
        return new Carving(at => Dressed(at, form.Distance(at)), new(new(-0.56f, -0.03f, -0.14f), new(0.56f, 0.82f, 0.46f)), isFine ? 0.0055f : 0.0088f)
            .Skin(isFine ? 200_000 : 13_500, edgeAngle: 50).Paint(static corner =>
            {
                var at = corner.Position;
                var color = Color.Lerp(stone * new Color(0.52f, 0.46f, 0.46f), stone, Ease.Step(0.04f, 0.55f, Robe(at) > 0.03f ? Fold(at) : 1));
                return Color.Lerp(color, leaf, Ease.Step(0.03f, 0.026f, Robe(at)));
            });
    }

    /// <summary>A robe with a raised hem covers all but his throat and breast.</summary>
    static float Dressed(Vector3 at, float depth)
    {
        var robe = Robe(at);
        return depth - 0.010f * Ease.Step(0, 0.006f, robe) - 0.006f * Ease.Band(robe / 0.03f, 0.1f, 0.9f)
            + 0.017f * Ease.Step(0.03f, 0.05f, robe) * (1 - Fold(at));
    }

    /// <summary>How far within the robe's hem a point lies: it hangs around his neck like a chain.</summary>
    static float Robe(Vector3 at) => at.Z < -0.08f ? 1 : (0.545f + 11 * at.X * at.X - at.Y) / MathF.Sqrt(1 + 484 * at.X * at.X);

    /// <summary>
    /// 0 in the grooves between its folds, 1 on their edges: before his breast they hang in bows, from his arms they fall, and over his
    /// knees the cloth is tight.
    /// </summary>
    static float Fold(Vector3 at)
    {
        var aside = MathF.Abs(at.X);
        var onArm = Ease.Step(0.21f, 0.25f, aside - 0.10f * Ease.Step(0.5f, 0.25f, at.Y)) * Ease.Step(0.19f, 0.24f, at.Y);
        var lies = Geometry.Lerp(15 * (at.Y - 4.4f * at.X * at.X / (1 + 6 * at.X * at.X) - 0.20f * at.Z), 16 * (aside + 0.42f * at.Y - 0.55f * at.Z), onArm)
            + 0.12f * noise.At(at.X * 5, at.Y * 5);
        var share = lies - MathF.Floor(lies);
        var strength = Ease.Step(0.66f, 0.50f, at.Y) * Ease.Step(0.04f, 0.12f, Robe(at)) * Geometry.Lerp(Ease.Step(0.50f, 0.34f, aside), 1, onArm)
            * Ease.Step(0.35f, 0.85f, MathF.Abs(2 * onArm - 1));
        return 1 - strength * (1 - Ease.Step(0, 0.42f, share) * (1 - 0.6f * share * share) * Ease.Step(1, 0.86f, share));
    }

    /// <summary>A bone of a hand, from one joint to the next.</summary>
    readonly record struct Bone(Vector3 From, float Thick, Vector3 To, float End);

    /// <summary>One lies in the other, palms upwards, and the tips of the thumbs touch.</summary>
    static MeshSketch Hands(bool isFine)
    {
        Bone[][] fingers = [.. Fingers(side: -1, low: 0.192f, ahead: 0.012f), .. Fingers(side: 1, low: 0.172f, ahead: -0.006f)];
        return new Carving(Depth, new(new(-0.21f, 0.09f, 0.22f), new(0.21f, 0.35f, 0.47f)), isFine ? 0.0022f : 0.005f)
            .Skin(isFine ? 60_000 : 3400, edgeAngle: 60).Paint(leaf);

        float Depth(Vector3 at)
        {
            var depth = float.PositiveInfinity;
            foreach (var finger in fingers)
            {
                var one = float.PositiveInfinity;
                foreach (var bone in finger) one = Carving.Joined(one, ToBone(at, bone), 0.010f);
                depth = Carving.Joined(depth, one, 0.0015f);                     // a groove stays between them
            }
            return depth;
        }
    }

    /// <summary>A palm, its thumb, and four fingers that reach across to the other side, one above the other for whoever looks up to them.</summary>
    /// <param name="low">Height of the lowest finger.</param>
    /// <param name="ahead">How far they lie before those of the other hand.</param>
    static IEnumerable<Bone[]> Fingers(int side, float low, float ahead)
    {
        yield return [new(new(side * 0.178f, 0.246f, 0.262f), 0.036f, new(side * 0.124f, 0.5f * (low + 0.268f), 0.330f + ahead), 0.046f)];
        for (var finger = 0; finger < 4; finger++)
        {
            var (y, reach) = (low + 0.0262f * finger, finger switch { 0 => 0.048f, 1 => 0.078f, 2 => 0.090f, _ => 0.070f });
            var z = 0.404f + ahead - 0.62f * (y - 0.166f);
            yield return
            [
                new(new(side * 0.124f, y + 0.004f, z - 0.020f), 0.0164f, new(side * 0.066f, y + 0.002f, z + 0.003f), 0.0158f),
                new(new(side * 0.066f, y + 0.002f, z + 0.003f), 0.0158f, new(side * 0.004f, y - 0.001f, z + 0.002f), 0.0146f),
                new(new(side * 0.004f, y - 0.001f, z + 0.002f), 0.0146f, new(-side * reach, y - 0.004f, z - 0.007f), 0.0118f),
            ];
        }
        yield return
        [
            new(new(side * 0.122f, 0.268f, 0.318f), 0.022f, new(side * 0.068f, 0.306f, 0.338f), 0.0165f),
            new(new(side * 0.068f, 0.306f, 0.338f), 0.0165f, new(side * 0.0135f, 0.318f, 0.346f), 0.0125f),
        ];
    }

    static float ToBone(Vector3 at, in Bone bone)
    {
        var way = bone.To - bone.From;
        var share = Math.Clamp(Vector3.Dot(at - bone.From, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(at, bone.From + way * share) - Ease.Mix(bone.Thick, bone.End, share);
    }

    static MeshSketch Head(bool isFine)
    {
        var form = new Clay(new Rig().Add("Stone", null, default)) { Flow = 0.05f };
        void Add(Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float? flow = null) =>
            form.Add("Stone", stone, from, radius, to, end, squash, flow);
        Add(new(0, 0.925f, -0.005f), 0.122f, new(0, 0.945f, -0.01f), 0.122f, new(0.90f, 1.12f, 1), 0.03f);
        Add(new(0, 0.858f, 0.040f), 0.076f, new(0, 0.846f, 0.042f), 0.066f, new(0.98f, 0.95f, 0.95f), 0.03f);
        Add(new(0.046f, 0.886f, 0.066f), 0.044f, new(0.050f, 0.880f, 0.060f), 0.044f, flow: 0.04f);
        Add(new(0, 0.970f, 0.108f), 0.0095f, new(0, 0.904f, 0.138f), 0.0150f, flow: 0.008f);                         // nose
        Add(new(0.013f, 0.898f, 0.126f), 0.0110f, new(0.018f, 0.898f, 0.120f), 0.0100f, flow: 0.004f);
        Add(new(0.010f, 0.968f, 0.108f), 0.007f, new(0.050f, 0.980f, 0.0985f), 0.007f, flow: 0.016f);                // brows like bows
        Add(new(0.050f, 0.980f, 0.0985f), 0.007f, new(0.092f, 0.962f, 0.070f), 0.006f, flow: 0.016f);
        Add(new(0.042f, 0.939f, 0.099f), 0.024f, new(0.062f, 0.938f, 0.090f), 0.023f, new(1.2f, 0.84f, 0.82f), 0.007f);    // lids
        Add(new(0.006f, 0.8705f, 0.1190f), 0.0088f, new(0.043f, 0.8680f, 0.1030f), 0.0045f, flow: 0.003f);
        Add(new(0, 0.8515f, 0.1175f), 0.0110f, new(0.032f, 0.8565f, 0.1055f), 0.0058f, flow: 0.003f);
        Add(new(0, 0.818f, 0.096f), 0.023f, new(0, 0.812f, 0.092f), 0.023f, flow: 0.022f);
        Add(new(0.004f, 0.834f, 0.095f), 0.012f, new(0.018f, 0.836f, 0.090f), 0.011f, flow: 0.012f);
        Add(new(0.113f, 0.968f, -0.005f), 0.024f, new(0.113f, 0.925f, -0.002f), 0.020f, new(0.55f, 1, 1), 0.006f);
        Add(new(0.114f, 0.915f, 0), 0.020f, new(0.110f, 0.825f, 0.010f), 0.019f, new(0.60f, 1, 1), 0.008f);
        var head = form.Skin(isFine ? 24_000 : 7200).Paint(leaf);
        foreach (var side in new[] { -1, 1 })                                     // chisels cut deep where the lids meet
        {
            head.Add(Cut(0.0036f, new(side * 0.017f, 0.9270f), new(side * 0.034f, 0.9255f), new(side * 0.052f, 0.9245f),
                new(side * 0.071f, 0.9265f), new(side * 0.090f, 0.9320f)));
            head.Add(Cut(0.0016f, new(side * 0.018f, 0.9440f), new(side * 0.034f, 0.9550f), new(side * 0.054f, 0.9580f),
                new(side * 0.074f, 0.9530f), new(side * 0.092f, 0.9400f)));
        }
        head.Add(Cut(0.0034f, new(-0.047f, 0.8650f), new(-0.022f, 0.8622f), new(0, 0.8616f), new(0.022f, 0.8622f), new(0.047f, 0.8650f)));

        MeshSketch Cut(float wide, params Vector2[] line) => MeshSketch.Tube([.. line.Select(point => form.Touch(new(point, 0.135f)).At)],
            share => new(wide * (0.35f + 0.65f * MathF.Sin(MathF.PI * share))), 5).Paint(groove);

        var fine = isFine ? 3 : 1;
        var curls = MeshSketch.Sphere(0.127f, 16 * fine, 10 * fine).Scale(0.92f, 0.93f, 1.02f).Turn(Vector3.UnitX, -16).Move(0, 0.985f, -0.014f)
            .Add(MeshSketch.Sphere(0.060f, 12 * fine, 7 * fine).Scale(1, 0.95f, 1).Move(0, 1.105f, -0.02f));
        for (var i = 0; i < 120; i++)                                            // curls like snails, all over his head
        {
            var up = 1 - (i + 0.5f) / 120;
            var ((sin, cos), ring) = (MathF.SinCos(i * MeshSketch.GoldenAngle), MathF.Sqrt(1 - up * up));
            var at = new Vector3(sin * ring * 0.118f, 0.985f + up * 0.118f, cos * ring * 0.130f - 0.014f);
            if (at.Z < 0.06f || at.Y > 1.012f) curls.Add(MeshSketch.Sphere(0.0165f, 5 * fine, 3 * fine).Move(at));
        }
        return head.Add(curls.Smooth(110).Paint(lapis))
            .Add(MeshSketch.Sphere(0.013f, 9, 5).Move(0, 0.985f, 0.118f).Paint(gold));
    }
}
