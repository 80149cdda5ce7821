/*
 * Builds a small dove as a glTF model and writes the clip that lets it peck, fly a round and land
 * where it stood. Model makes a body with two wing nodes, and Clip addresses them as Body, Body/L
 * Wing and Body/R Wing, so those names belong together. Clip samples the way through the air with
 * At, turns the dove along it, and writes times and values with Key. Doves with different starts
 * share one total length, so they stay in step when their clips repeat.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>Doves that pick up crumbs until all of them take off, circle once before the gate and come back.</summary>
static class Dove
{
    /// <summary>Seconds by which each kind of dove takes off later than the first one.</summary>
    public static readonly float[] Starts = [0, 0.18f, 0.37f, 0.62f];

    /// <summary>
    /// Seconds must be later than Pecks + start + Flies + 0.2, when the wings are folded again. The
    /// latest start, 0.62, gives 13.82 against 13.9.
    /// </summary>
    const float Pecks = 7.4f, Flies = 5.6f, Seconds = 13.9f;

    /// <summary>Degrees by which wings hang beside the body.</summary>
    const float Folded = 62;

    /// <summary>The points of the way through the air, in metres from where the dove stands.</summary>
    static readonly Vector3[] circle = [new(0, 0, 0), new(0.5f, 0.9f, 1.3f), new(1.8f, 2.6f, 4.4f), new(3.4f, 3.9f, 8.4f), new(1.6f, 4.8f, 12),
        new(-2.6f, 4.9f, 12.4f), new(-4.8f, 4, 8.4f), new(-3.4f, 2.4f, 3.6f), new(-1.1f, 0.8f, 0.6f), new(0, 0, 0)];

    public static byte[] Model(Color feathers)
    {
        Color dark = feathers * new Color(0.55f, 0.56f, 0.62f), red = new(0.80f, 0.38f, 0.34f), green = new(0.36f, 0.52f, 0.50f);
        var body = MeshSketch.Sphere(0.075f, 8, 5).Scale(0.9f, 0.9f, 1.6f).Turn(Vector3.UnitX, -16).Move(0, 0.13f, 0).Paint(feathers)
            .Add(MeshSketch.Sphere(0.05f, 6, 4).Scale(0.9f, 0.3f, 1.9f).Move(0, 0.115f, -0.16f).Paint(dark))
            .Add(MeshSketch.Tube([new(0, 0.15f, 0.08f), new(0, 0.215f, 0.115f)], static share => new(0.046f - 0.012f * share), 6).Paint(green))
            .Add(MeshSketch.Sphere(0.036f, 6, 4).Move(0, 0.232f, 0.125f).Paint(feathers))
            .Add(MeshSketch.Cone(0.012f, 0.035f, 4).Turn(Vector3.UnitX, 90).Move(0, 0.228f, 0.158f).Paint(dark));
        foreach (var x in new[] { -0.028f, 0.028f })
            body.Add(MeshSketch.Tube([new(x, 0.08f, 0), new(x, 0, 0.01f), new(x, 0.004f, 0.04f)], 0.007f, 3).Paint(red));
        var dove = new ModelNode("Dove").Add("Body", body);
        foreach (var (side, name) in new[] { (1, "L Wing"), (-1, "R Wing") })
        {
            // The quad is the arm of the wing and the triangle its tip. Only the outermost corner,
            // at 0.36, lies beyond the 0.3 at which feathers turn dark.
            var wing = new MeshSketch().Quad(new Vector3(0, 0, -0.07f), new(side * 0.17f, 0, -0.10f), new(side * 0.17f, 0, 0.085f), new(0, 0, 0.07f))
                .Triangle(new(new(side * 0.17f, 0, -0.10f)), new(new(side * 0.36f, 0, -0.075f)), new(new(side * 0.17f, 0, 0.085f)));
            dove.Children[0].Add([new ModelNode(name)
            {
                Position = new(side * 0.045f, 0.165f, 0),
                Mesh = wing.Flat().Line().Paint(corner => MathF.Abs(corner.Position.X) > 0.3f ? dark : feathers),
            }]);
        }
        dove.Attributes["With"] = "ClipPlayer";
        dove.Attributes["ClipPlayer.PlaysWhenShown"] = "True";
        return GltfFile.Write(dove);
    }

    /// <param name="start">Seconds that the dove hesitates before it takes off.</param>
    public static string Clip(float start)
    {
        const int steps = 27;
        var (places, turns, wings, left, right) =
            (new List<string>(), new List<string>(), new List<string>(), new List<string>(), new List<string>());
        var off = Pecks + start;
        // Six pecks, 1.2 s apart, each bowing twice. The yaw is 0, 27.2, 40.8, 40.8, 27.2 and 0
        // degrees, so the dove faces ahead again before take-off, as the yaw of the flight below
        // expects. The last of these keys comes before the first one of the flight for any of the
        // Starts.
        for (var peck = 0; peck < 6; peck++)
            foreach (var (after, bow) in new[] { (0f, 0), (0.14f, 48), (0.3f, 20), (0.42f, 50), (0.6f, 0) })
                turns.Add(Key(peck * 1.2f + after + start * 0.9f, new(bow, peck * 34 * (1 - peck / 5f), 0)));
        places.Add(Key(0, default));
        var yaw = 0f;
        for (var step = 0; step <= steps; step++)
        {
            // The direction is taken from a place half a step further on.
            var (time, here, next) = (off + Flies * step / steps, At(step / (float)steps), At((step + 0.5f) / steps));
            places.Add(Key(time, here));
            var way = next - here;
            // At the end of the way there is no further place, so the direction would be zero;
            // landing gets its own key below.
            if (step == steps) break;
            // Adds the shortest turn to the running yaw, so that it may pass 180 without a spin.
            // From 170 to a heading of -170 the remainder is 20, and the yaw becomes 190.
            yaw += MathF.IEEERemainder(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI - yaw, 360);
            turns.Add(Key(time, new(-0.7f * MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, yaw, 0)));
        }
        turns.Add(Key(off + Flies, new(0, yaw, 0)));
        // Turns on to the nearest full turn, which looks like the 0 of the start: a yaw of -240
        // goes to -360 and not all the way back.
        turns.Add(Key(Seconds, new(0, 360 * MathF.Round(yaw / 360), 0)));
        places.Add(Key(Seconds, default));

        // Folded wings are narrow and lie along the body.
        foreach (var (time, open) in new[] { (0, 0.22f), (off - 0.05f, 0.22f), (off + 0.08f, 1), (off + Flies, 1),
            (off + Flies + 0.2f, 0.22f), (Seconds, 0.22f) })
            wings.Add(Key(time, new(open, 1, open < 1 ? 1.2f : 1)));
        // A key every 0.075 s, up and down by turns: 75 keys, the last one 5.55 s after take-off.
        for (var beat = 0; beat <= Flies / 0.075f; beat++)
        {
            var turn = beat % 2 == 0 ? 52 : -34;
            left.Add(Key(off + 0.075f * beat, new(0, 0, turn)));
            right.Add(Key(off + 0.075f * beat, new(0, 0, -turn)));
        }
        return Round.Clip(("Body", "At", string.Join(", ", places)), ("Body", "Turn", string.Join(", ", turns)),
            ("Body/L Wing", "Scale", string.Join(", ", wings)), ("Body/R Wing", "Scale", string.Join(", ", wings)),
            ("Body/L Wing", "Turn", Folding(left, -Folded)), ("Body/R Wing", "Turn", Folding(right, Folded)));

        // The second Prepend lands in front of the first, so the keys stay in order of time:
        // folded from 0 until just before take-off, the beats, and folded again after landing.
        string Folding(List<string> beats, float turn) =>
            string.Join(", ", beats.Prepend(Key(off - 0.05f, new(0, 0, turn))).Prepend(Key(0, new(0, 0, turn)))
                .Append(Key(off + Flies + 0.2f, new(0, 0, turn))));
    }

    /// <summary>A smooth way through the circle's points.</summary>
    static Vector3 At(float share)
    {
        // The ten points make nine stretches. A share of 0.5 gives 4.5, halfway between points 4
        // and 5; a share of 1 stays in the last stretch with a rest of 1. At both ends the missing
        // neighbour is replaced by the end point itself.
        var along = Math.Clamp(share, 0, 1) * (circle.Length - 1);
        var i = Math.Min((int)along, circle.Length - 2);
        var (before, from, to, after) = (circle[Math.Max(i - 1, 0)], circle[i], circle[i + 1], circle[Math.Min(i + 2, circle.Length - 1)]);
        return SmoothCurve.Through(before, from, to, after, along - i);
    }

    /// <summary>
    /// Three decimals keep the beats of 0.075 s exact. The invariant form keeps commas free to
    /// separate keys.
    /// </summary>
    static string Key(float time, Vector3 value) => FormattableString.Invariant($"{time:0.###}: {value.X:0.##} {value.Y:0.##} {value.Z:0.##}");
}
