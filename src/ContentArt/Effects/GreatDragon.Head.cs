/*
 * Builds the dragon's head as one mesh in a small space of its own, with the nose along +z and y
 * up. Skull, Jaw, Fins, Eyes, horns, Whiskers and Mane each return a finished sketch, and Head
 * merges them. Mesh then scales the result by HeadLength, sets it at the end of the neck and binds
 * all of it to bone 0, so no part here moves by itself. Paired parts are shaped at positive x and
 * mirrored with Double as a late step. Colours come from the constructor, and isMolten picks the
 * horns.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The great dragon's head, one long from its back at the origin to the nose at z 1, with wide open jaws.</summary>
sealed partial class GreatDragon
{
    const string Bone = "Head";

    /// <summary>
    /// Clay wants a rig and a bone name for its strokes, so this one has a single bone at the
    /// origin. The bone that moves the head is set later, by Bind(0) in Mesh.
    /// </summary>
    static readonly Rig rig = new Rig().Add(Bone, null, default);

    /// <summary>The places of an eye, in the slit between brow and cheekbone, and of a nostril.</summary>
    static readonly Vector3 eyeAt = new(0.108f, 0.078f, 0.49f), nostril = new(0.098f, 0.100f, 0.945f);

    static readonly Color gum = new(0.34f, 0.05f, 0.07f), tongue = new(0.74f, 0.14f, 0.18f), pupil = new(0.02f, 0.01f, 0.01f);

    MeshSketch Head()
    {
        // Occlude comes before the eyes, horns, whiskers and mane are added, so it works on skull,
        // fins and jaw alone. Bust repeats these steps, so change both together.
        var head = Skull().Add(Fins()).Add(Jaw()).Occlude(0.30f, 0.75f);
        return head.Add(Eyes()).Add(isMolten ? RamHorns() : Antlers()).Add(Whiskers()).Add(Mane());
    }

    /// <summary>The head as it is seen from far away: without whiskers and mane.</summary>
    public MeshSketch Bust() => Skull().Add(Fins()).Add(Jaw()).Occlude(0.30f, 0.75f).Add(Eyes()).Add(isMolten ? RamHorns() : Antlers());

    MeshSketch Skull()
    {
        // Strokes run from one point and radius to another. Those beside the middle are given at
        // positive x; eyeAt and nostril must follow if brow, cheekbone or nose move.
        var clay = new Clay(rig) { Flow = 0.035f }
            .Add(Bone, skin, new(0, 0.01f, -0.04f), 0.19f, new(0, 0.05f, 0.28f), 0.150f)
            .Add(Bone, skin, new(0.130f, -0.07f, 0.04f), 0.120f, new(0.125f, -0.055f, 0.27f), 0.075f)
            // The muzzle, its bridge, and a broad nose with wings around the nostrils.
            .Add(Bone, skin, new(0, 0.010f, 0.36f), 0.125f, new(0, -0.005f, 0.84f), 0.098f, new(1.15f, 0.78f, 1))
            .Add(Bone, back, new(0, 0.120f, 0.40f), 0.045f, new(0, 0.080f, 0.82f), 0.030f, flow: 0.03f)
            .Add(Bone, skin, new(0, 0.045f, 0.90f), 0.078f, new(1.40f, 0.95f, 0.9f))
            .Add(Bone, skin, new(0.060f, 0.120f, 0.885f), 0.030f, new(0.115f, 0.125f, 0.900f), 0.026f, flow: 0.015f)
            .Add(Bone, skin, new(0.115f, 0.125f, 0.900f), 0.026f, new(0.128f, 0.070f, 0.935f), 0.022f, flow: 0.015f)
            // Heavy brows that sink towards the nose, cheekbones below them, and the upper lip.
            .Add(Bone, skin, new(0.070f, 0.098f, 0.68f), 0.026f, new(0.150f, 0.150f, 0.48f), 0.048f, flow: 0.020f)
            .Add(Bone, skin, new(0.150f, 0.150f, 0.48f), 0.048f, new(0.205f, 0.205f, 0.24f), 0.044f, flow: 0.020f)
            .Add(Bone, horn, new(0.205f, 0.205f, 0.24f), 0.040f, new(0.275f, 0.285f, 0.02f), 0.008f, flow: 0.020f)
            .Add(Bone, skin, new(0.100f, -0.004f, 0.68f), 0.026f, new(0.160f, 0.016f, 0.45f), 0.040f, flow: 0.020f)
            .Add(Bone, skin, new(0.160f, 0.016f, 0.45f), 0.040f, new(0.190f, 0.050f, 0.20f), 0.052f, flow: 0.025f)
            .Add(Bone, belly, new(0.140f, -0.050f, 0.36f), 0.030f, new(0.108f, -0.040f, 0.66f), 0.028f, flow: 0.020f)
            .Add(Bone, belly, new(0.108f, -0.040f, 0.66f), 0.028f, new(0.092f, -0.048f, 0.93f), 0.034f, flow: 0.020f);
        // The three folds step down and forwards, from z 0.62 to 0.77 at their inner ends, and
        // grow shorter towards the nose. Their flow of 0.012 replaces the clay's 0.035.
        for (var wrinkle = 0; wrinkle < 3; wrinkle++)                          // wrinkles of a snarl
            clay.Add(Bone, skin, new(0.040f, 0.085f - 0.006f * wrinkle, 0.62f + 0.075f * wrinkle), 0.016f,
                new(0.112f, 0.020f, 0.69f + 0.06f * wrinkle), 0.015f, flow: 0.012f);
        // Shading is painted before palate and teeth are added, so these keep their plain colours.
        var skull = Scaled(clay.Skin(3400)).Paint(static corner => corner.Color * Shade(corner.Position));
        return skull.Add(MeshSketch.Tube([new(0, -0.045f, 0.16f), new(0, -0.055f, 0.55f), new(0, -0.060f, 0.90f)],
            static share => new(0.115f - 0.035f * share, 0.030f), 8).Smooth(90).Paint(gum))
            .Add(Teeth(-0.062f, 0.40f, 0.93f, -1));

        // A grey factor that sinks eye sockets and nostrils into shadow. X is folded to its
        // positive side, so one place serves both halves of the face.
        static Color Shade(Vector3 at)
        {
            // Despite its name, dark is 0 where it is darkest: within 0.03 of the eye the factor
            // is 0.08, and from 0.10 on it is 1. Min lets the deeper of the two shadows win.
            var dark = Math.Min(Ease.Step(0.03f, 0.10f, Vector3.Distance(at with { X = MathF.Abs(at.X) }, eyeAt)),
                Ease.Step(0.012f, 0.026f, Vector3.Distance(at with { X = MathF.Abs(at.X) }, nostril)));
            return new(0.08f + 0.92f * dark, 0.08f + 0.92f * dark, 0.08f + 0.92f * dark);
        }
    }

    /// <summary>
    /// The jaw is modelled level, with its hinge at the origin. Teeth, gum, tongue and beard are
    /// added before the last turn, so they all swing open with it.
    /// </summary>
    MeshSketch Jaw()
    {
        const float gape = 29;                                                 // degrees
        var clay = new Clay(rig) { Flow = 0.035f }
            .Add(Bone, skin, new(0.120f, -0.01f, 0.00f), 0.085f, new(0.075f, -0.020f, 0.62f), 0.048f, new(1, 0.9f, 1))
            .Add(Bone, belly, new(0, -0.045f, 0.16f), 0.075f, new(0, -0.035f, 0.70f), 0.055f, new(1.3f, 0.5f, 1))
            .Add(Bone, skin, new(0, -0.030f, 0.76f), 0.062f, new(1.25f, 0.9f, 1))
            .Add(Bone, belly, new(0.098f, 0.028f, 0.26f), 0.024f, new(0.062f, 0.024f, 0.74f), 0.022f, flow: 0.02f);
        // Towards the chin the spikes get thinner, from 0.030 to 0.021 at the root, and lean back
        // less, from 0.13 to 0.10.
        for (var spike = 0; spike < 4; spike++)                                // along the edge of the jaw
            clay.Add(Bone, horn, new(0.125f - 0.014f * spike, -0.045f, 0.06f + 0.15f * spike), 0.030f - 0.003f * spike,
                new(0.165f - 0.020f * spike, -0.135f + 0.012f * spike, -0.07f + 0.16f * spike), 0.005f, flow: 0.02f);
        // The tongue's width follows 1.04 - share², so it stays broad for long, then narrows
        // quickly to a tip that is thin but not zero.
        var jaw = Scaled(clay.Skin(1100)).Add(Teeth(0.025f, 0.26f, 0.79f, 1))
            .Add(MeshSketch.Tube([new(0, 0.005f, 0.10f), new(0, 0.000f, 0.70f)], static _ => new(0.085f, 0.030f), 8).Smooth(90).Paint(gum))
            .Add(MeshSketch.Tube(Tailor.Curve([new(0, 0.02f, 0.14f), new(0, 0.085f, 0.38f), new(0, 0.055f, 0.62f), new(0, 0.115f, 0.80f),
                new(0, 0.20f, 0.90f)], 3),
                static share => new Vector2(0.058f, 0.020f) * (1.04f - share * share), 6).Smooth(90).Paint(tongue));
        // A beard of seven locks: the middle one is 0.46 long and sits foremost, the outer ones
        // are 0.28 and spread sideways.
        for (var strand = -3; strand <= 3; strand++)
            jaw.Add(Lock(new(strand * 0.022f, -0.07f, 0.76f - 0.04f * Math.Abs(strand)), new(strand * 0.10f, -1, 0.25f),
                new(strand * 0.08f, -0.5f, -0.9f), 0.46f - 0.06f * Math.Abs(strand), 0.026f));
        // Turning about x lowers the front, so a larger gape opens the mouth wider. The move comes
        // after it and puts the hinge at its place under the skull.
        return jaw.Turn(Vector3.UnitX, gape).Move(0, -0.10f, 0.06f);
    }

    /// <summary>
    /// Lays the scale picture on by position. The offset of 2 keeps its x above 0 even at the back
    /// of the head, apart from the negative values that fins and locks use.
    /// </summary>
    static MeshSketch Scaled(MeshSketch clay) => clay.Texture(static corner =>
        new(2 + corner.Position.Z * 2.4f, 0.5f + corner.Position.X * 0.5f + corner.Position.Y * 0.9f));

    /// <summary>The eyes, which glow below the brows, with upright slits.</summary>
    MeshSketch Eyes()
    {
        Color light = new(1, 0.86f, 0.42f, 0), rim = isMolten ? new(1, 0.22f, 0.02f, 0.4f) : new(0.92f, 0.46f, 0.04f, 0.5f);
        // The colours are painted while the ball still has radius 1, since they go by distance
        // from its x axis. The pupil is sized separately and reaches x 0.052, just outside the
        // eye's 0.046, so it isn't swallowed.
        return MeshSketch.Sphere(1, 16, 10)
            .Paint(corner => Color.Lerp(light, rim, Ease.Step(0.30f, 0.85f, new Vector2(corner.Position.Y, corner.Position.Z).Length())))
            .Scale(0.046f, 0.034f, 0.074f)
            .Add(MeshSketch.Sphere(1, 8, 6).Scale(0.012f, 0.033f, 0.0085f).Move(0.040f, 0, 0.010f).Paint(pupil))
            .Turn(Vector3.UnitX, 18).Turn(Vector3.UnitY, -8).Move(eyeAt).Texture(static _ => default).Double();
    }

    /// <summary>
    /// Both side branches start close to points of the main beam; move them along if the beam
    /// changes.
    /// </summary>
    MeshSketch Antlers() => Horn(0.050f, new(0.09f, 0.16f, 0.16f), new(0.17f, 0.34f, 0.00f), new(0.25f, 0.43f, -0.30f),
        new(0.23f, 0.59f, -0.58f), new(0.27f, 0.77f, -0.70f))
        .Add(Horn(0.034f, new(0.19f, 0.37f, -0.06f), new(0.30f, 0.51f, -0.08f), new(0.33f, 0.67f, -0.20f)))
        .Add(Horn(0.030f, new(0.25f, 0.45f, -0.36f), new(0.37f, 0.47f, -0.52f), new(0.43f, 0.55f, -0.70f))).Double();

    MeshSketch RamHorns() => Horn(0.088f, new(0.10f, 0.14f, 0.20f), new(0.21f, 0.30f, 0.02f), new(0.30f, 0.34f, -0.34f),
        new(0.31f, 0.30f, -0.72f), new(0.27f, 0.42f, -1.08f), new(0.25f, 0.60f, -1.28f))
        .Add(Horn(0.052f, new(0.17f, 0.03f, 0.10f), new(0.33f, 0.05f, -0.10f), new(0.40f, 0.00f, -0.42f), new(0.38f, 0.06f, -0.72f)))
        .Add(Horn(0.030f, new(0.035f, 0.11f, 0.80f), new(0.045f, 0.20f, 0.80f), new(0.04f, 0.28f, 0.70f))).Double();

    /// <summary>A ringed horn, dark at its root.</summary>
    MeshSketch Horn(float thick, params Vector3[] through)
    {
        // The sum of straight pieces between the given points, a little less than the curve's own
        // length.
        var length = through.Zip(through.Skip(1), Vector3.Distance).Sum();
        // The cosine makes a ring about every 0.09 of length (2π / 70), however long the horn is.
        // Rings swell by 10% at the root and fade out at the tip, where 1.02 leaves 2% of the
        // thickness.
        return MeshSketch.Tube(Tailor.Curve(through, 6), share => new(thick * (1.02f - share)
            * (1 + 0.10f * MathF.Cos(share * length * 70) * (1 - share))), 8).Smooth(90).Texture(static _ => default)
            .Paint(corner => Color.Lerp(horn * new Color(0.38f, 0.30f, 0.28f), horn,
                Ease.Step(0, 0.5f * length, Vector3.Distance(corner.Position, through[0]))));
    }

    /// <summary>Whiskers, two on each side of the nose.</summary>
    MeshSketch Whiskers()
    {
        return Whisker(0.014f, new(0.105f, 0.045f, 0.92f), new(0.225f, 0.015f, 0.97f), new(0.345f, -0.05f, 0.84f),
            new(0.400f, -0.13f, 0.52f), new(0.46f, -0.10f, 0.16f), new(0.57f, 0.06f, -0.18f), new(0.66f, 0.14f, -0.58f),
            new(0.74f, 0.03f, -0.98f), new(0.84f, 0.00f, -1.36f))
            .Add(Whisker(0.009f, new(0.100f, 0.000f, 0.87f), new(0.190f, -0.08f, 0.80f), new(0.260f, -0.22f, 0.58f),
                new(0.31f, -0.29f, 0.30f), new(0.38f, -0.22f, 0.02f), new(0.45f, -0.24f, -0.30f))).Double();

        // The step's edges are reversed because whiskers run backwards: at z 0.7 and ahead the
        // glow has a share of 0.2, at -0.9 and behind it is full.
        MeshSketch Whisker(float thick, params Vector3[] through) =>
            MeshSketch.Tube(Tailor.Curve(through, 5), share => new(thick * MathF.Pow(1.01f - share, 0.8f)), 6).Smooth(90)
                .Texture(static _ => default)
                .Paint(corner => Color.Lerp(skin, Glow(0.62f), 0.2f + 0.8f * Ease.Step(0.7f, -0.9f, corner.Position.Z)));
    }

    /// <summary>A row of teeth; the foremost are the longest.</summary>
    /// <param name="up">1 for teeth that stand, -1 for those that hang.</param>
    static MeshSketch Teeth(float lips, float from, float to, int up)
    {
        const int Count = 9, Fang = 7;
        var teeth = new MeshSketch();
        for (var tooth = 0; tooth < Count; tooth++)
        {
            // Runs from 0 at the back tooth to 1 at the front one.
            var share = tooth / (Count - 1f);
            // The fang is the second tooth from the front. The one behind it is set to 0.085, as
            // the pattern of 0.050, 0.068 and 0.086 would give it just 0.050.
            var length = tooth == Fang ? 0.175f : tooth == Fang - 1 ? 0.085f : 0.050f + 0.018f * (tooth % 3);
            // The rows narrow towards the nose, and the upper one lies 0.032 further out than the
            // lower.
            var root = new Vector3(Ease.Mix(up > 0 ? 0.100f : 0.132f, up > 0 ? 0.050f : 0.082f, share), lips, Ease.Mix(from, to, share));
            teeth.Add(MeshSketch.Tube([root, root + new Vector3(0.012f, up * 0.5f * length, 0.02f * length),
                root + new Vector3(0.004f, up * length, -0.28f * length)],
                at => new((0.011f + 0.075f * length) * (1.02f - at)), 6).Smooth(90));
        }
        // The colour is fixed here for both dragons and doesn't depend on horn.
        return teeth.Double().Texture(static _ => default).Paint(new Color(0.96f, 0.92f, 0.80f, 0.85f));
    }

    MeshSketch Fins()
    {
        const int Spines = 5;
        var fin = new MeshSketch();
        for (var spine = 0; spine < Spines; spine++)
        {
            fin.Add(MeshSketch.Tube([Root(spine), Vector3.Lerp(Root(spine), Tip(spine), 0.5f) + new Vector3(0.03f, 0, 0), Tip(spine)],
                static share => new(0.018f * (1.05f - share)), 5).Smooth(90).Paint(horn));
            // A web needs two spines, so five spines carry four webs.
            if (spine == 0) continue;
            var (from, to) = (spine - 1, spine);
            // The web's edge dips to 72% of the way out between two tips, which gives the fin its
            // scalloped outline.
            var notch = Vector3.Lerp((Root(from) + Root(to)) / 2, (Tip(from) + Tip(to)) / 2, 0.72f);
            fin.Add(new MeshSketch().Triangle(new(Root(from)), new(Tip(from)), new(notch))
                .Triangle(new(Root(from)), new(notch), new(Root(to))).Triangle(new(Root(to)), new(notch), new(Tip(to))).Smooth(90)
                .Paint(corner => Glow(0.55f * Ease.Step(0.02f, 0.40f, Vector3.Distance(corner.Position, Root(to))))));
        }
        // The picture's x is set before mirroring, while positions are still positive, so both
        // fins get the same negative values, well above the -2 where locks begin.
        return fin.Texture(static corner => new(-0.1f - corner.Position.X, 0.5f)).Double();

        static Vector3 Root(float spine) => new(0.185f - 0.006f * spine, 0.08f - 0.05f * spine, 0.07f);

        static Vector3 Tip(float spine)
        {
            // Spines fan from 34 degrees above straight back to 62 below it, in steps of 24, while
            // their size falls from 1.1 to 0.7.
            var (sin, cos) = MathF.SinCos((34 - 24 * spine) * MathF.PI / 180);
            return Root(spine) + new Vector3(0.20f, 0.40f * sin, -0.40f * cos) * (1.1f - 0.10f * spine);
        }
    }

    /// <summary>The mane, in four rows of locks that stream back from cheeks and brow.</summary>
    MeshSketch Mane()
    {
        const int Rows = 4;
        var hair = new MeshSketch();
        for (var row = 0; row < Rows; row++)
            for (var (i, count) = (0, 17 - row); i < count; i++)
            {
                // Angle 0 is straight up. The first row spans 2 radians to each side, about 115
                // degrees, which leaves the throat free. Odd rows shift by half a step, so their
                // locks fall between those of their neighbours.
                var (sin, cos) = MathF.SinCos(((i + 0.5f * (row % 2)) / (count - 1f) - 0.5f) * (4.0f + 0.3f * row));
                var outwards = new Vector3(sin, cos, 0);
                // Rows further back start behind the others, lie flatter and grow longer. Sines of
                // the index vary length and lift, so the mane looks uneven yet comes out the same
                // each time.
                hair.Add(Lock(outwards * 0.165f + new Vector3(0, 0, 0.10f - 0.09f * row),
                    outwards * (0.95f - 0.18f * row) + new Vector3(0, 0.1f, -0.7f),
                    outwards * 0.20f + new Vector3(0, 0.16f * MathF.Sin(i * 2.3f), -1),
                    0.50f + 0.13f * row + 0.20f * MathF.Sin(i * 4.1f + row), 0.050f));
            }
        return hair;
    }
}
