/*
 * Shapes the dragon's head from simple solids, in metres and with positive z ahead, before it is
 * enlarged. Head gathers the parts: Skull lays overlapping rows of scales over a table of
 * cross-sections, Jaw hangs below it, and Side makes what lies at positive x, which is then
 * doubled for the other side. The small helpers at the end make the cords, fur, horns, mirrors and
 * wool that these share. Colours, rims and the tint of the silk come from the rest of the class,
 * where the finished head is scaled once more by Size.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>The silk dragon's head: painted paper over a frame of cane, with fur, mirrors and balls of wool.</summary>
static partial class PoleDragon
{
    static readonly Color ember = Dyes.Hex("B8321E"), ivory = Dyes.Hex("F0DEB8"), palate = Dyes.Hex("7A1A1C"), silver = Dyes.Hex("E4EEF4");

    /// <summary>The measures of the skull by the metres ahead: how high its middle lies, half its width and half its height.</summary>
    static readonly (float Ahead, Vector3 Measures)[] skull =
    [
        (-0.36f, new(0.05f, 0.27f, 0.26f)), (-0.12f, new(0.08f, 0.38f, 0.33f)), (0.14f, new(0.10f, 0.41f, 0.32f)), (0.34f, new(0.07f, 0.36f, 0.24f)),
        (0.54f, new(0.05f, 0.29f, 0.15f)), (0.74f, new(0.07f, 0.25f, 0.12f)), (0.92f, new(0.11f, 0.24f, 0.12f)), (1.06f, new(0.13f, 0.12f, 0.06f)),
    ];

    /// <summary>
    /// Parts on the middle line are added singly here; only those of Side are doubled.
    /// </summary>
    static MeshSketch Head(Dyes dyes)
    {
        var head = Skull(dyes).Add(Jaw(dyes)).Add(Side(dyes).Double())
            .Add(MeshSketch.Sphere(0.125f, 16, 10).Scale(1.2f, 0.74f, 1).Move(0, 0.25f, 0.93f).Wear(Pattern.Brocade, gold))
            .Add(MeshSketch.Sphere(0.125f, 14, 9).Scale(1.1f, 0.62f, 0.45f).Move(0, 0.13f, 1.04f).Wear(Pattern.Weave, Scales(dyes)))
            .Add(Mirror(new(0, 0.45f, 0.35f), 0.105f, new(0, 0.55f, 1))).Add(Mirror(new(0, 0.25f, 0.64f), 0.052f, new(0, 1, 0.5f)))
            .Add(Wool(new(0, 0.64f, 0.30f), 0.070f, red)).Add(Wool(new(0, 0.39f, 0.90f), 0.058f, red));
        // From the first row to the last, the tufts get fewer and longer and start from a smaller
        // ring farther back, so the short white ones frame the face before the long ones.
        foreach (var (row, (tufts, wide, long_, color)) in new[] { (44, 0.37f, 0.24f, white), (27, 0.34f, 0.46f, flame),
            (23, 0.30f, 0.60f, gold), (19, 0.24f, 0.74f, ember) }.Index())
            for (var tuft = 0; tuft < tufts; tuft++)                            // the mane
            {
                // Angle 0 points straight up. The tufts span 5.7 of the 6.28 radians of a circle,
                // which leaves a gap below, at the throat. Odd rows are shifted by half a tuft.
                var (sin, cos) = MathF.SinCos((tuft + 0.5f * (row % 2) - tufts / 2) * 5.7f / tufts);
                // Steps of 50 keep the rows from sharing stray values, as no row has more than 44
                // tufts.
                var far = long_ * (1 + 0.16f * MeshSketch.Stray(tuft + 50 * row));
                head.Add(DanceLion.Lock(new(sin * wide, 0.07f + cos * 0.9f * wide, -0.05f - 0.07f * row),
                    new Vector3(0.72f * sin, 0.72f * cos, -0.62f - 0.12f * row) * far,
                    new Vector3(0, 0.30f, -0.10f) * far, row == 0 ? 0.040f : 0.098f, color));
            }
        // The shift comes after the scaling, so it is not enlarged by 1.5.
        return head.Scale(1.5f).Move(0, 0.16f, 0.10f);
    }

    /// <summary>The skull, with rows of scales from the nose to the neck.</summary>
    static MeshSketch Skull(Dyes dyes)
    {
        // Around must be even: every second point of a closed ring is drawn back, and an odd count
        // would put two alike side by side where it closes.
        const int Rows = 14, Around = 24;
        var (head, lacquer) = (new MeshSketch(), Scales(dyes));
        // Each row is (1.06 + 0.36) / 14 = 0.101 m long.
        var (nose, length) = (skull[^1].Ahead, (skull[^1].Ahead - skull[0].Ahead) / Rows);
        Color[] paint = [lacquer * new Color(0.30f, 0.36f, 0.50f), lacquer * new Color(0.55f, 0.62f, 0.74f), Color.Lerp(lacquer, white, 0.30f), gold];
        for (var row = 0; row < Rows; row++)
        {
            var front = nose - length * row;
            // A row starts 0.4 of its length ahead of its front and just under the skin, then
            // rises to 0.025 m above it. The row before reaches at least 0.12 past that front, so
            // its raised edge hides the start of this one.
            Vector3[][] rings = [Ring(front + 0.4f * length, -0.006f, 0), Ring(front - 0.5f * length, 0.010f, 0.2f),
                Ring(front - 0.98f * length, 0.022f, 0.5f),
                Ring(front - 1.12f * length, 0.025f, 0.5f)];
            for (var strip = 0; strip + 1 < rings.Length; strip++)
            {
                var (before, after, ring) = (paint[strip], paint[strip + 1], rings[strip]);
                // Corners are told apart by exact position, so nothing may move the strip before
                // it is painted. Neighbouring strips give their common ring the same colour. The
                // underside of the snout becomes the roof of the mouth instead.
                head.Add(MeshSketch.Loft([ring, rings[strip + 1]], startCap: false, endCap: false).Smooth(50).Wear(Pattern.Weave, lacquer)
                    .Paint(corner =>
                    corner.Position.Y < -0.04f && corner.Position.Z > 0.2f ? palate : ring.Contains(corner.Position) ? before : after));
            }

            Vector3[] Ring(float ahead, float off, float seam) => [.. Enumerable.Range(0, Around).Select(i => {
                // Points drawn back form the notches between scales, and adding the row to the
                // index staggers them from row to row. The clamp keeps the first and last rows
                // within the table, as Measures needs.
                var at = Math.Clamp(ahead - ((i + row) % 2 == 0 ? seam * length : 0), skull[0].Ahead, nose);
                var ((sin, cos), measures) = (MathF.SinCos(i * MathF.Tau / Around), Measures(at));
                return new Vector3(sin * (measures.Y + off), measures.X + cos * (measures.Z + off), at);
            })];
        }
        return head;
    }

    /// <summary>
    /// Runs a smooth curve through the table, whose places must ascend. At 0.24 three places are
    /// passed, so it goes halfway from the third to the fourth. Anything before the first place
    /// would give a negative index. At the ends, the outermost entry stands in for the missing
    /// neighbour.
    /// </summary>
    static Vector3 Measures(float ahead)
    {
        var part = Math.Min(skull.Length - 2, skull.Count(place => place.Ahead <= ahead) - 1);
        return SmoothCurve.Through(skull[Math.Max(0, part - 1)].Measures, skull[part].Measures, skull[part + 1].Measures,
            skull[Math.Min(skull.Length - 1, part + 2)].Measures,
            (ahead - skull[part].Ahead) / (skull[part + 1].Ahead - skull[part].Ahead));
    }

    /// <summary>The lower jaw, which hangs wide open, and the tongue.</summary>
    static MeshSketch Jaw(Dyes dyes)
    {
        var bone = Tailor.Curve([new(0, -0.14f, 0.10f), new(0, -0.34f, 0.46f), new(0, -0.40f, 0.74f), new(0, -0.35f, 0.93f)], 4);
        // The jaw narrows from 0.29 at the hinge to 0.16 at the chin, half its width each time.
        // Gold depends on the distance from the middle, so it edges the wide part only.
        var jaw = MeshSketch.Tube(bone, static share => new(0.29f - 0.13f * share * share, 0.075f), 16).Smooth(80).Wear(Pattern.Weave, Scales(dyes))
            .Paint(corner => Color.Lerp(Scales(dyes) * new Color(0.55f, 0.62f, 0.74f), gold, Ease.Step(0.20f, 0.30f, MathF.Abs(corner.Position.X))));
        // The lining is narrower but raised by 0.035, so its top lies about 0.02 above the jaw's
        // and shows as the inside of the mouth.
        return jaw.Add(MeshSketch.Tube([.. bone.Select(static at => at + new Vector3(0, 0.035f, -0.01f))],
            static share => new(0.23f - 0.11f * share * share, 0.060f), 14).Smooth(80).Wear(Pattern.Weave, palate))
            .Add(MeshSketch.Tube(Tailor.Curve([new(0, -0.14f, 0.20f), new(0, -0.25f, 0.52f), new(0, -0.28f, 0.78f), new(0, -0.18f, 1),
                new(0, -0.20f, 1.10f)], 4),
                static share => new(0.13f * (1.05f - share * share), 0.026f), 12).Smooth(80).Wear(Pattern.Weave, red));
    }

    /// <summary>The things on one side of the head: an eye, a horn, a whisker, lips, teeth, and fur along all edges.</summary>
    static MeshSketch Side(Dyes dyes)
    {
        // The direction has length 1, so the offsets along it below are metres.
        var (eye, looks) = (new Vector3(0.235f, 0.29f, 0.36f), Vector3.Normalize(new(0.46f, 0.04f, 1)));
        // Lip and jaw line begin at x = 0, where the two halves of the head meet.
        Vector3[] lip = [new(0, 0.01f, 1.07f), new(0.225f, 0, 0.93f), new(0.285f, -0.065f, 0.56f), new(0.37f, -0.13f, 0.16f)],
            jaw = [new(0, -0.345f, 0.955f), new(0.19f, -0.37f, 0.76f), new(0.27f, -0.31f, 0.46f), new(0.31f, -0.15f, 0.12f)],
            brow = [eye + new Vector3(-0.16f, 0.02f, 0.14f), eye + new Vector3(-0.02f, 0.155f, 0.09f), eye + new Vector3(0.13f, 0.12f, 0),
                eye + new Vector3(0.25f, 0.23f, -0.16f)];
        // The spheres of the eye are nested, each reaching a little beyond the last: the white to
        // 0.145, the flame to 0.062 + 0.100 = 0.162, the pupil to 0.171. Smaller offsets would
        // bury them. The brow's sine stays above zero, since its angle runs from 0.06 to 0.96 of a
        // half turn, so the root is valid and the ends stay blunt.
        var side = MeshSketch.Sphere(0.145f, 20, 14).Move(eye).Wear(Pattern.Jade, white)
            .Add(MeshSketch.Sphere(0.100f, 20, 16).Move(eye + looks * 0.062f).Wear(Pattern.Jade, flame))
            .Add(MeshSketch.Sphere(0.070f, 18, 16).Move(eye + looks * 0.101f).Wear(Pattern.Jade, dark))
            .Add(MeshSketch.Sphere(0.018f, 6, 4).Move(eye + looks * 0.165f + new Vector3(-0.02f, 0.03f, 0)).Wear(Pattern.Plain, white))
            .Add(Rim(eye + looks * 0.035f, 0.150f, 0.020f, looks))
            .Add(Cord(brow, static share => new Vector2(0.060f, 0.040f) * MathF.Sqrt(MathF.Sin(MathF.PI * (0.06f + 0.9f * share))), gold))
            .Add(Fur(brow, 34, new(0.02f, 0.12f, -0.06f), white))
            .Add(Cord(lip, static _ => new(0.030f), gold)).Add(Fur(lip, 46, new(0.075f, 0.035f, -0.05f), white))
            .Add(Cord(jaw, static _ => new(0.026f), gold)).Add(Fur(jaw, 38, new(0.06f, -0.10f, -0.06f), white))
            .Add(MeshSketch.Sphere(0.088f, 12, 8).Scale(1, 0.85f, 1).Move(0.165f, 0.205f, 0.93f).Wear(Pattern.Brocade, gold))
            .Add(MeshSketch.Sphere(0.036f, 8, 6).Move(0.185f, 0.205f, 0.995f).Wear(Pattern.Plain, ember))
            .Add(Mirror(new(0.375f, 0.07f, 0.22f), 0.060f, new(1, 0.1f, 0.4f)))
            .Add(Cord([new(0.18f, 0.14f, 0.97f), new(0.48f, 0.26f, 1.10f), new(0.74f, 0.06f, 0.84f), new(0.98f, 0.24f, 0.50f)],
                static share => new(0.022f * (1.1f - share)), gold))
            .Add(Wool(new(0.98f, 0.24f, 0.50f), 0.040f, red)).Add(Wool(new(0.40f, 0.60f, 0.34f), 0.055f, red))
                .Add(Wool(new(0.42f, -0.16f, 0.20f), 0.062f, red))
            .Add(Horn([new(0.15f, 0.34f, 0.04f), new(0.25f, 0.66f, -0.10f), new(0.31f, 1, -0.44f)], 0.072f))
                .Add(Horn([new(0.23f, 0.60f, -0.07f), new(0.36f, 0.76f, 0), new(0.46f, 0.95f, -0.10f)], 0.046f));
        // One list serves both rows. Lower teeth are a fifth shorter and set inward and back, and
        // their feet rise towards the hinge as the jaw does: -0.333 at z = 0.93, but -0.29 at z =
        // 0.50.
        foreach (var (x, z, high) in new[] { (0.06f, 0.98f, 0.07f), (0.15f, 0.93f, 0.17f), (0.215f, 0.74f, 0.08f),
            (0.235f, 0.62f, 0.10f), (0.255f, 0.50f, 0.08f) })
            side.Add(MeshSketch.Cone(0.030f, high, 7).Turn(Vector3.UnitX, 180).Move(x, -0.01f, z).Wear(Pattern.Jade, ivory))
                .Add(MeshSketch.Cone(0.026f, 0.8f * high, 7).Move(x * 0.85f, -0.33f + 0.10f * (0.9f - z), z - 0.08f).Wear(Pattern.Jade, ivory));
        for (var hair = 0; hair < 5; hair++)                                   // the beard
            side.Add(DanceLion.Lock(new(0.02f + 0.045f * hair, -0.42f, 0.80f - 0.03f * hair), new(0.03f * hair, -0.20f + 0.02f * hair, 0.03f),
                new(0, -0.10f, -0.10f), 0.050f, hair % 2 == 0 ? flame : gold));
        return side;
    }

    static MeshSketch Cord(ReadOnlySpan<Vector3> way, Func<float, Vector2> thick, Color color) =>
        MeshSketch.Tube(Tailor.Curve(way, 5), thick, 8).Smooth(80).Wear(Pattern.Brocade, color);

    /// <summary>
    /// Needs at least two tufts, because it divides by one less. Whole-number division spreads them
    /// from the first point of the line to the last: on 49 points with 34 tufts, tuft 17 sits on
    /// point 24 and tuft 33 on point 48.
    /// </summary>
    static MeshSketch Fur(ReadOnlySpan<Vector3> edge, int tufts, Vector3 way, Color color)
    {
        var (fur, line) = (new MeshSketch(), Tailor.Curve(edge, 16));
        for (var tuft = 0; tuft < tufts; tuft++)
        {
            var stray = MeshSketch.Stray(tuft);
            fur.Add(DanceLion.Lock(line[tuft * (line.Count - 1) / (tufts - 1)], way * (1 + 0.25f * stray)
                + new Vector3(0, 0.02f * stray, 0.025f * MeshSketch.Stray(tuft + 9)),
                0.35f * way.Length() * new Vector3(0, -0.5f, -1), 0.021f, color));
        }
        return fur;
    }

    /// <summary>
    /// The radius shrinks to 0.08 of its start, not to nothing, and swells in about seven ridges
    /// (44 / 6.28). The gold bands follow height instead, one every 0.12 m, and keep the opacity
    /// that Wear gave.
    /// </summary>
    static MeshSketch Horn(ReadOnlySpan<Vector3> way, float thick) => MeshSketch.Tube(Tailor.Curve(way, 7),
        share => new(thick * (1.08f - share) * (1 + 0.10f * MathF.Cos(share * 44))), 9).Smooth(60)
        .Wear(Pattern.Jade, ivory).Paint(corner => Color.Lerp(corner.Color, gold.WithAlpha(corner.Color.A),
            0.5f + 0.5f * MathF.Cos(corner.Position.Y * 52)));

    /// <summary>
    /// The flattened ball faces ahead at first, is tipped up or down, then turned sideways; that
    /// order makes the two angles fit the direction. The direction must be neither zero nor
    /// vertical, since Rim crosses it with the upward axis.
    /// </summary>
    static MeshSketch Mirror(Vector3 middle, float radius, Vector3 way)
    {
        way = Vector3.Normalize(way);
        return MeshSketch.Sphere(radius, 14, 8).Scale(1, 1, 0.24f).Turn(Vector3.UnitX, -MathF.Asin(way.Y) * 180 / MathF.PI)
            .Turn(Vector3.UnitY, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI)
            .Move(middle).Wear(Pattern.Blade, silver).Add(Rim(middle, radius, 0.18f * radius, way));
    }

    static MeshSketch Wool(Vector3 middle, float radius, Color color)
    {
        const float Tufts = 7;
        // Bumps push points out or in from the origin by up to 9 percent, so the ball is moved
        // only afterwards. Dividing by the radius gives balls of all sizes the same pattern.
        return MeshSketch.Sphere(radius, 18, 13).Bend(at => at
            * (1 + 0.09f * MathF.Sin(Tufts * at.X / radius) * MathF.Sin(Tufts * at.Y / radius + 1) * MathF.Cos(Tufts * at.Z / radius)))
            .Smooth(180).Wear(Pattern.Weave, color).Move(middle);
    }
}
