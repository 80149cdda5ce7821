/*
 * Builds one huge stone warrior as a mesh and gives the places where his two eyes shine. Make
 * joins the separately built parts while he is still about one unit high, paints them as one
 * stone, adds the glowing eyes, and enlarges everything as its last step. The numbers in the part
 * methods are therefore shares of his height, and so are the positions that the weathering reads.
 * The parts are fitted to each other by number alone, so moving the sword, say, means moving the
 * hands too.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A general of stone as high as a tower, who rests both hands on his sword. One unit is his height; his front is +z.</summary>
static class Guardian
{
    /// <summary>
    /// Metres for one unit. Make and Lights both apply it to the same eye positions, so light and
    /// mesh stay together: an eye at 0.864 ends at 21.6 m.
    /// </summary>
    const float Size = 25;

    /// <summary>How far his head is drawn in between his shoulders, in his heights.</summary>
    const float Sunk = 0.024f;

    /// <summary>
    /// Sunk is already taken off here, because Make adds the eyes after the head has been lowered.
    /// </summary>
    static readonly Vector3[] eyes = [new(-0.026f, 0.888f - Sunk, 0.0735f), new(0.026f, 0.888f - Sunk, 0.0735f)];

    /// <summary>The places of his eyes' light, in metres.</summary>
    public static Vector3[] Lights => [.. eyes.Select(static eye => eye * Size)];

    static readonly Color
        pale = new(0.96f, 0.94f, 0.88f), dark = new(0.56f, 0.55f, 0.56f), lichen = new(0.90f, 0.84f, 0.60f), moss = new(0.46f, 0.54f, 0.36f);

    static readonly Noise noise = new(29);

    public static MeshSketch Make()
    {
        // Paint comes before the eyes are added, which keeps soot and moss off them, and before
        // the scaling, since the noise in Weathered is tuned to shares of his height.
        var man = MeshSketch.Of([Robe(), Cloak(), Body(), Armour(), Head().Add(Helmet()).Move(0, -Sunk, 0), Sword(), Plinth()]).Of(Stuff.Plaster)
            .Paint(Weathered);
        foreach (var eye in eyes)                                                // lights in the eyes
            man.Add(MeshSketch.Sphere(0.0095f, 8, 5).Scale(1.7f, 0.62f, 0.8f).Turn(Vector3.UnitZ, eye.X > 0 ? 14 : -14).Move(eye)
                .Of(Stuff.Plain, new(1, 0.66f, 0.30f)).Cover(Grotto.Shining));
        return man.Scale(Size);
    }

    /// <summary>The colour of a corner in the weather: pale where it stands out, with streaks of soot below edges.</summary>
    static Color Weathered(Corner corner)
    {
        var (at, up) = (corner.Position, corner.Normal.Y);
        // The noise runs ten times faster sideways than upwards (16 against 1.6), which draws its
        // patches out into upright streaks.
        var streaks = noise.Cloud(at.X * 16, at.Y * 1.6f + at.Z * 9, 3);
        // A larger sum means more soot. A face looking up takes off 0.35 and one looking down adds
        // 0.35; height takes off 0.15 at y 1 and adds 0.1 at the ground, so he is darkest low down
        // and on undersides.
        var color = Color.Lerp(pale, dark, Ease.Step(-0.15f, 0.5f, streaks - 0.35f * up + 0.25f * (0.4f - at.Y)));
        color = Color.Lerp(color, lichen, 0.5f * Ease.Step(0.16f, 0.34f, noise.Cloud(at.X * 12 + 30, at.Y * 12 + at.Z * 8, 3)));
        // Moss is laid last, over soot and lichen, and needs a normal close to upright; the noise
        // only frays its border.
        return Color.Lerp(color, moss, 0.8f * Ease.Step(0.72f, 0.95f, up + 0.5f * noise.Cloud(at.X * 8, at.Z * 8 + 9, 2)));
    }

    /// <summary>Cloth in deep folds that grow towards the hem. Its rings are given by half their width.</summary>
    static MeshSketch Drape((float Y, float Wide, float Deep, float Z)[] rings, int folds, float depth)
    {
        // Four columns to a fold: a valley, a crest and the two flanks between them.
        var around = folds * 4;
        return MeshSketch.Loft([.. rings.Select((ring, row) => Enumerable.Range(0, around).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(-i * MathF.Tau / around);
            // Row 0 gets the full depth and the last row a fifth of it, so rings must come from
            // the hem upwards, and at least two of them, as their count less one is a divisor.
            // With depth 0.10 the hem swings between 0.90 and 1.08 of its radius, the top ring
            // only between 0.98 and 1.016.
            var fold = 1 + depth * (1 - 0.8f * row / (rings.Length - 1)) * (i % 4 is 0 ? -1 : i % 4 == 2 ? 0.8f : 0.4f);
            return new Vector3(ring.Wide * cos * fold, ring.Y, ring.Z - ring.Deep * sin * fold);
        }).Reverse().ToArray())]).Smooth(38);
    }

    static MeshSketch Robe() => Drape([(0.03f, 0.158f, 0.122f, 0), (0.12f, 0.150f, 0.116f, 0), (0.24f, 0.142f, 0.110f, 0),
        (0.40f, 0.128f, 0.098f, 0)], 17, 0.10f);

    static MeshSketch Cloak() => Drape([(0.03f, 0.212f, 0.076f, -0.105f), (0.20f, 0.204f, 0.070f, -0.100f), (0.46f, 0.186f, 0.058f, -0.088f),
        (0.66f, 0.168f, 0.052f, -0.066f), (0.745f, 0.110f, 0.048f, -0.050f)], 15, 0.09f);

    /// <summary>
    /// The centres all lie at x 0 or above, which is one half of him; the other half is left to
    /// Carve.
    /// </summary>
    static MeshSketch Body() => Ruin.Carve(1500, static add =>
    {
        add(new(0.062f, 0.035f, 0.06f), 0.036f, new(0.072f, 0.030f, 0.155f), 0.030f, new(1, 0.75f, 1), 0.01f);             // his boots
        add(new(0, 0.46f, 0), 0.112f, new(0, 0.65f, -0.005f), 0.128f, new(1.1f, 1, 0.78f), 0.03f);
        add(new(0.05f, 0.665f, 0.035f), 0.060f, new(0.06f, 0.655f, 0.035f), 0.060f, new(1.1f, 0.9f, 0.9f), 0.03f);
        add(new(0, 0.73f, -0.005f), 0.060f, new(0, 0.82f, 0.01f), 0.052f, null, 0.02f);
        add(new(0.12f, 0.712f, -0.01f), 0.050f, new(0.172f, 0.690f, 0), 0.050f, null, 0.03f);
        add(new(0.175f, 0.680f, 0), 0.046f, new(0.226f, 0.545f, 0.05f), 0.038f, null, 0.02f);
        add(new(0.226f, 0.540f, 0.055f), 0.037f, new(0.050f, 0.578f, 0.190f), 0.024f, null, 0.015f);
        add(new(0.040f, 0.584f, 0.198f), 0.025f, new(0.012f, 0.588f, 0.214f), 0.024f, new(1, 0.62f, 1), 0.012f);
        // The pommel in Sword has its top at 0.582, so the fingers start above it at 0.588 and
        // bend down to 0.552 on its front half.
        for (var finger = 0; finger < 4; finger++)                               // they reach over the pommel
            add(new(0.008f + 0.0145f * finger, 0.588f, 0.232f), 0.0082f, new(0.009f + 0.013f * finger, 0.552f, 0.238f), 0.0066f, null, 0.003f);
    });

    /// <summary>A plate with cut edges and without a back. Its middle lies on the origin.</summary>
    static MeshSketch Plate(float wide, float high, float thick)
    {
        // The front is smaller than the back by half the thickness on each side, which slopes the
        // rims: a plate 0.062 high and 0.011 thick has a front 0.051 high.
        var (edge, cut) = (new Vector3(wide / 2, high / 2, 0), new Vector3(wide / 2 - 0.5f * thick, high / 2 - 0.5f * thick, 0));
        // Both lists run counterclockwise as seen from +z, and an index means the same corner in
        // both. The quads of the rims rely on that.
        Vector3[] back = [Corner(edge, -1, -1, 0), Corner(edge, 1, -1, 0), Corner(edge, 1, 1, 0), Corner(edge, -1, 1, 0)],
            front = [Corner(cut, -1, -1, thick), Corner(cut, 1, -1, thick), Corner(cut, 1, 1, thick), Corner(cut, -1, 1, thick)];
        var plate = new MeshSketch().Quad(front[0], front[1], front[2], front[3]);
        for (var i = 0; i < 4; i++) plate.Quad(back[i], back[(i + 1) % 4], front[(i + 1) % 4], front[i]);
        return plate.Flat();

        static Vector3 Corner(Vector3 half, int x, int y, float z) => new(half.X * x, half.Y * y, z);
    }

    /// <summary>A row of plates around his body.</summary>
    /// <param name="open">Degrees without plates, from his front or, below 0, from his back.</param>
    static MeshSketch Row(float y, float wide, float deep, int count, float high, float flare, float open = 0, float z = 0)
    {
        var row = new MeshSketch();
        for (var i = 0; i < count; i++)
        {
            // The half step puts a seam, not a plate, at his front and keeps both sides alike: 18
            // plates stand at 10, 30 and so on to 350 degrees.
            var angle = (i + 0.5f) * 360 / count;
            var fromFront = angle > 180 ? 360 - angle : angle;
            // An opening of -52 drops what lies more than 128 degrees from his front, here 130,
            // 150 and 170 on either side, and leaves 12 plates of 18. With 0 nothing exceeds 180
            // and the row is closed.
            if (open > 0 ? fromFront < open : fromFront > 180 + open) continue;
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // The arc of the oval that this plate has to cover. With 18 plates on 0.172 by 0.138
            // it is 0.060 at the front but 0.048 at the sides, so one width for the whole row
            // would not fit.
            var step = MathF.Tau / count * new Vector2(wide * cos, deep * sin).Length();
            // The tilt comes while the plate still faces +z, so a positive flare pushes its lower
            // edge outwards wherever it ends up. The turn then follows the normal of the oval,
            // which differs from the angle when wide and deep differ.
            row.Add(Plate(0.95f * step, high, 0.011f).Turn(Vector3.UnitX, -flare)
                .Turn(Vector3.UnitY, MathF.Atan2(sin * deep, cos * wide) * 180 / MathF.PI)
                .Move(wide * sin, y, z + deep * cos));
        }
        return row;
    }

    static MeshSketch Armour()
    {
        var armour = new MeshSketch();
        // Rows are 0.052 apart but 0.062 high. Each is 0.011 narrower than the one below, yet the
        // flare moves its lower edge out and the other's upper edge in by 0.007 each, so the upper
        // row lies on top.
        for (var row = 0; row < 4; row++)                                        // below the belt they overlap like tiles
            armour.Add(Row(0.270f + 0.052f * row, 0.172f - 0.011f * row, 0.138f - 0.009f * row, 18, 0.062f, 13, open: -52));
        for (var row = 0; row < 3; row++) armour.Add(Row(0.520f + 0.040f * row, 0.128f + 0.004f * row, 0.094f + 0.004f * row, 16, 0.044f, -4,
            open: -60));
        armour.Add(MeshSketch.Lathe([new(0.138f, 0.462f), new(0.148f, 0.470f), new(0.148f, 0.494f), new(0.138f, 0.502f)], 22).Smooth(30)
            .Scale(1, 1, 0.78f));
        // Each disc is made around the y axis, tipped to face +z and then turned by its own x:
        // 0.064 gives about 17 degrees outwards, and the one on the belt stays straight.
        foreach (var (at, radius) in new[] { (new Vector3(0.064f, 0.668f, 0.082f), 0.045f), (new(-0.064f, 0.668f, 0.082f), 0.045f),
            (new(0, 0.482f, 0.108f), 0.034f) })
            armour.Add(MeshSketch.Lathe([new(radius, 0), new(radius, 0.012f), new(0.80f * radius, 0.016f), new(0.74f * radius, 0.010f),
                new(0.40f * radius, 0.012f), new(0.30f * radius, 0.022f), new(0, 0.026f)], 16)
                .Smooth(30).Turn(Vector3.UnitX, 90).Turn(Vector3.UnitY, at.X * 260).Move(at));
        // The first point comes again at the end to close the collar.
        armour.Add(MeshSketch.Tube([.. MeshSketch.Ring(new(0, 0.752f, 0), 0.078f, 0.070f, 16),
            MeshSketch.Ring(new(0, 0.752f, 0), 0.078f, 0.070f, 16)[0]], 0.020f, 6).Smooth(60));
        foreach (var side in new[] { -1, 1 })
        {
            for (var lame = 0; lame < 5; lame++)
            {
                var (share, radius) = (lame / 5f, 0.068f - 0.0035f * lame);
                // Only the topmost lame narrows to a cap; the others stay wide above, where the
                // one before covers them.
                armour.Add(MeshSketch.Lathe([new(0.8f * radius, -0.022f), new(1.10f * radius, -0.019f), new(1.08f * radius, -0.012f),
                    new(0.84f * radius, 0.024f), new(lame == 0 ? 0.45f * radius : 0.8f * radius, lame == 0 ? 0.046f : 0.026f)], 12)
                    .Smooth(24).Scale(1, 1, 1.12f).Turn(Vector3.UnitX, -12).Turn(Vector3.UnitZ, side * (24 - 2 * lame))
                        .Move(side * (0.174f + 0.050f * share), 0.700f - 0.140f * share, 0.040f * share));
            }
            Vector3 elbow = new(side * 0.212f, 0.543f, 0.066f), wrist = new(side * 0.066f, 0.574f, 0.178f);
            // With nine points, share * 8 gives back the index of a point, and odd ones are a
            // tenth thinner, which makes the ridges. Change both numbers together.
            armour.Add(MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(i => Vector3.Lerp(elbow, wrist, i / 8f))],
                share => new((0.047f - 0.013f * share) * ((int)MathF.Round(share * 8) % 2 == 0 ? 1 : 0.90f)), 10).Smooth(24));
        }
        return armour;
    }

    static MeshSketch Head() => Ruin.Carve(1450, static add =>
    {
        add(new(0, 0.885f, 0), 0.068f, new(0, 0.905f, -0.005f), 0.070f, new(0.92f, 1.05f, 1), 0.02f);
        add(new(0, 0.848f, 0.020f), 0.048f, new(0, 0.840f, 0.026f), 0.042f, new(1.1f, 0.9f, 1), 0.02f);
        add(new(0.036f, 0.870f, 0.046f), 0.021f, new(0.044f, 0.862f, 0.034f), 0.020f, null, 0.012f);                       // cheeks
        add(new(0.007f, 0.901f, 0.0765f), 0.0095f, new(0.050f, 0.917f, 0.056f), 0.0075f, null, 0.006f);                    // he frowns
        add(new(0, 0.902f, 0.072f), 0.008f, new(0, 0.869f, 0.092f), 0.0125f, null, 0.006f);
        add(new(0.011f, 0.867f, 0.083f), 0.0085f, new(0.013f, 0.867f, 0.080f), 0.0085f, null, 0.004f);
        add(new(0.004f, 0.853f, 0.084f), 0.0090f, new(0.042f, 0.838f, 0.066f), 0.0070f, null, 0.003f);                     // moustache
        add(new(0.042f, 0.838f, 0.066f), 0.0070f, new(0.056f, 0.790f, 0.070f), 0.0030f, null, 0.003f);
        add(new(0, 0.838f, 0.074f), 0.0095f, new(0.010f, 0.838f, 0.072f), 0.0080f, null, 0.003f);
        // The locks shorten from the middle outwards: their tips rise from 0.716 to 0.770.
        for (var lock_ = 0; lock_ < 4; lock_++)                                  // beard
            add(new(0.006f + 0.012f * lock_, 0.824f + 0.004f * lock_, 0.066f - 0.005f * lock_), 0.0110f,
                new(0.005f + 0.009f * lock_, 0.716f + 0.018f * lock_, 0.112f - 0.005f * lock_), 0.0045f, null, 0.002f);
    });

    static MeshSketch Helmet()
    {
        // The tip at 1.090 comes down to 1.066 with the head, so the finished figure reaches 26.65
        // m, above the 25 of Size.
        var helmet = MeshSketch.Lathe([new(0.086f, 0.918f), new(0.096f, 0.922f), new(0.096f, 0.930f), new(0.084f, 0.934f), new(0.081f, 0.955f),
            new(0.064f, 0.985f), new(0.034f, 1.004f),
            new(0.016f, 1.008f), new(0.018f, 1.020f), new(0.008f, 1.028f), new(0.013f, 1.050f), new(0, 1.090f)], 16).Smooth(26)
                .Scale(0.98f, 1, 1.04f);
        for (var row = 0; row < 3; row++) helmet.Add(Row(0.900f - 0.030f * row, 0.090f + 0.008f * row, 0.088f + 0.008f * row, 14, 0.036f, 16,
            open: 62));
        foreach (var side in new[] { -1, 1 })                                    // wings of a phoenix on both sides, and a stone above his brow
            for (var feather = 0; feather < 3; feather++)
                helmet.Add(MeshSketch.Cone(0.017f, 0.110f - 0.020f * feather, 4).Flat().Scale(1, 1, 0.4f).Turn(Vector3.UnitX, -14)
                    .Turn(Vector3.UnitZ, -side * (12 + 24 * feather))
                    .Move(side * 0.080f, 0.938f - 0.006f * feather, 0.018f));
        // It is narrowed after the turn by 45 degrees, which makes a slim lozenge of the square.
        return helmet.Add(Plate(0.050f, 0.050f, 0.010f).Turn(Vector3.UnitZ, 45).Scale(0.8f, 1, 1).Turn(Vector3.UnitX, -8).Move(0, 0.950f, 0.086f));
    }

    static MeshSketch Sword()
    {
        // The sword is built upright around its own axis and moved only at the end. The hands in
        // Body are placed for this distance.
        const float Ahead = 0.222f;
        var sword = MeshSketch.Lathe([new(0, 0.010f), new(0.036f, 0.070f), new(0.040f, 0.430f)], 4).Flat().Scale(1, 1, 0.34f)
            .Add(MeshSketch.Lathe([new(0.014f, 0.440f), new(0.017f, 0.450f), new(0.014f, 0.462f), new(0.017f, 0.474f), new(0.014f, 0.486f),
                new(0.017f, 0.498f), new(0.014f, 0.510f), new(0.017f, 0.522f), new(0.014f, 0.540f)], 8).Smooth(30))
            .Add(MeshSketch.Sphere(0.026f, 10, 6).Move(0, 0.556f, 0));
        foreach (var side in new[] { -1, 1 })
            sword.Add(MeshSketch.Tube([new(0, 0.440f, 0), new(side * 0.050f, 0.438f, 0), new(side * 0.082f, 0.424f, 0),
                new(side * 0.094f, 0.400f, 0)], static share => new(0.017f * (1 - 0.4f * share)), 6).Smooth(40));
        return sword.Move(0, 0, Ahead);
    }

    /// <summary>
    /// The lower step reaches 0.04 further out on each side and lies 0.028 lower, which is 1 m and
    /// 0.7 m after scaling.
    /// </summary>
    static MeshSketch Plinth() => MeshSketch.Box(0.50f, 0.12f, 0.44f, 0.008f).Move(0, -0.040f, 0.02f)
        .Add(MeshSketch.Box(0.58f, 0.12f, 0.52f, 0.008f).Move(0, -0.068f, 0.02f));
}
