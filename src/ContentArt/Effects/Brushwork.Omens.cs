/*
 * Draws a flying crane and a ladle of seven stars, one place at a time, as Dabs of cover, light
 * and heat. The crane's feathers are laid out once as a table of Quills, and Crane then paints
 * them in table order, each over the ones before, with the body last. Ladle works from a fixed
 * list of stars and keeps the strongest light that any line, star or falling beam gives the place.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>The pictures that come down on a foe with a blow: the bird or the stars that an art is named after.</summary>
static partial class Brushwork
{
    /// <param name="Bend">How far the middle lies beside the straight line to the tip.</param>
    readonly record struct Quill(Vector2 Root, Vector2 Tip, float Wide, float Bend);

    /// <summary>
    /// Filled once when the class is initialised, since Crane walks it for each place. Its builder
    /// should not read static fields from other parts of the class, because C# leaves the order of
    /// initialisers between parts open.
    /// </summary>
    static readonly Quill[] craneFeathers = [.. CraneFeathers()];

    /// <summary>The feathers of a flying crane; those that lie below others come first.</summary>
    static IEnumerable<Quill> CraneFeathers()
    {
        const int flights = 13, coverts = 9, tail = 7;
        // Whole-number division makes this run from -3 to 3. The angles spread 33 degrees to each
        // side of straight down, and the outer feathers are shorter.
        for (var feather = -tail / 2; feather <= tail / 2; feather++)
            yield return Towards(new(0, -0.20f), 270 + 11 * feather, 0.36f - 0.03f * Math.Abs(feather), 0.045f);
        foreach (var side in new[] { -1, 1 })
        {
            // The long flight feathers turn from nearly straight down at the body to 6 degrees
            // above sideways at the wing's end.
            for (var feather = 0; feather < flights; feather++)
            {
                var along = feather / (flights - 1f);
                yield return Wing(side, along, -98 + 104 * along, 0.34f + 0.22f * MathF.Sin(MathF.PI * 0.62f * along), 0.052f);
            }
            // The shorter coverts must come after the flights, as they lie over their roots.
            for (var feather = 0; feather < coverts; feather++)
            {
                var along = feather / (coverts - 1f);
                yield return Wing(side, along * 0.94f, -84 + 90 * along, 0.20f + 0.06f * along, 0.040f);
            }
        }

        // A feather along the spread arm, from the shoulder over the elbow to the wrist.
        static Quill Wing(int side, float along, float degrees, float length, float wide)
        {
            var arm = new Vector2(0.08f + 0.36f * along, 0.06f + 0.20f * MathF.Pow(along, 0.8f));
            var quill = Towards(arm, degrees, length, wide);
            // The feather is worked out for the right wing and mirrored by side. Bend changes sign
            // too, because mirroring swaps the sides of a line.
            return new(new(side * quill.Root.X, quill.Root.Y), new(side * quill.Tip.X, quill.Tip.Y), wide, side * 0.10f * length);
        }

        // Degrees run anticlockwise from the right, so 270 is down: from (0, -0.20) with length
        // 0.36 the tip is at (0, -0.56).
        static Quill Towards(Vector2 root, float degrees, float length, float wide)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(root, root + length * new Vector2(cos, sin), wide, 0);
        }
    }

    /// <summary>A crane of light as it flies, seen from above.</summary>
    static Dab Crane(float x, float y, int variant)
    {
        var dab = new Dab(0);
        foreach (var quill in craneFeathers) dab = dab.Under(Feather(quill, x, y));
        // One sine wave gives the neck its curve; the head below depends on the same formula.
        var neckX = 0.07f * MathF.Sin((y - 0.05f) * 7);
        var body = Ease.Step(1.03f, 0.95f, MathF.Sqrt(MathF.Pow(x / (0.115f + 0.05f * (y + 0.06f)), 2) + MathF.Pow((y + 0.06f) / 0.25f, 2)));
        var neck = y is > 0.08f and < 0.62f ? Ease.Step(0.014f, 0, MathF.Abs(x - neckX) - 0.058f + 0.052f * (y - 0.08f)) : 0;
        // The 0.57 is the neck's upper end, 0.62, less the 0.05 of its curve, so the head sits on
        // the neck. Change them together.
        var (headX, headY) = (x - 0.07f * MathF.Sin(0.57f * 7) - 0.015f, y - 0.63f);
        var head = Ease.Step(1.1f, 0.85f, MathF.Sqrt(MathF.Pow(headX / 0.058f, 2) + MathF.Pow(headY / 0.042f, 2)));
        // The beak points left and slightly up, and narrows to nothing 0.24 from the head's
        // middle.
        var beak = headX is > -0.24f and < 0 ? Ease.Step(0.008f, 0, MathF.Abs(headY - 0.25f * -headX) - 0.026f * (1 + headX / 0.24f)) : 0;
        // The double absolute value gives two legs, 0.030 to each side of a slightly slanted line.
        var besideLeg = MathF.Abs(MathF.Abs(x - 0.05f * (y + 0.2f)) - 0.030f);
        var legs = y < -0.22f ? Ease.Step(0.012f, 0.004f, besideLeg) * Ease.Step(-0.97f, -0.8f, y) : 0;
        var flesh = Math.Max(Math.Max(body, neck), Math.Max(head, Math.Max(beak, legs)));
        var down = Scales(1.6f * (1 - y), 1.7f * x);                     // small feathers
        return dab.Under(new(flesh, 0.62f + 0.38f * down, 0.30f + 0.45f * down));
    }

    /// <summary>
    /// Paints one feather of the table. Root and tip must differ, or the division by the length
    /// fails.
    /// </summary>
    static Dab Feather(in Quill quill, float x, float y)
    {
        var way = quill.Tip - quill.Root;
        var length = way.Length();
        var ahead = way / length;
        var from = new Vector2(x, y) - quill.Root;
        var along = Vector2.Dot(from, ahead) / length;
        if (along is <= 0 or >= 1) return new(0);
        // The signed distance from the axis, less a parabola that is 0 at both ends and exactly
        // Bend halfway.
        var aside = from.X * ahead.Y - from.Y * ahead.X - quill.Bend * 4 * along * (1 - along);
        // The sine is taken from 0.10 to 0.98 of its arch, so the width stays above 0 and can
        // divide below.
        var half = quill.Wide * MathF.Pow(MathF.Sin(MathF.PI * (0.10f + 0.88f * along)), 0.55f);
        var across = MathF.Abs(aside) / half;
        if (across > 1.1f) return new(0);
        // Adding the distance from the shaft to the length slants the barbs.
        var barbs = 0.5f + 0.5f * MathF.Sin((along * length + 0.7f * MathF.Abs(aside)) * 190);
        var (rim, shaft) = (Ease.Step(0.62f, 0.94f, across), Ease.Step(0.14f, 0.03f, across));
        return new(Ease.Step(1.08f, 0.92f, across) * (0.72f + 0.28f * along),
            Ease.Mix(0.48f + 0.30f * along + 0.12f * barbs, 1, Math.Max(rim, shaft)), Math.Max(0.75f * rim * along, 0.7f * shaft));
    }

    /// <summary>The seven stars of the northern sky's ladle, from its handle on the left.</summary>
    static readonly Vector2[] ladle =
        [new(-0.80f, 0.42f), new(-0.46f, 0.60f), new(-0.16f, 0.44f), new(0.12f, 0.30f), new(0.24f, -0.04f), new(0.66f, -0.02f), new(0.76f, 0.42f)];

    /// <summary>The seven stars in the air, joined by one line, and the light that falls from each.</summary>
    static Dab Ladle(float x, float y, int variant)
    {
        var (cover, heat) = (0f, 0f);
        for (var star = 0; star < ladle.Length; star++)
        {
            // Star 6 joins back to star 3, so stars 3 to 6 form the closed bowl and the first
            // three the handle.
            var to = ladle[star == ladle.Length - 1 ? 3 : star + 1];                          // the last star closes the bowl
            var line = ToSegment(x - ladle[star].X, y - ladle[star].Y, to.X - ladle[star].X, to.Y - ladle[star].Y);
            Shine(0.95f * Ease.Step(0.022f, 0.010f, line) + 0.5f * MathF.Exp(-line * 20), 0.6f);

            var (aside, above) = (MathF.Abs(x - ladle[star].X), y - ladle[star].Y);
            var distance = MathF.Sqrt(aside * aside + above * above);
            var rays = MathF.Exp(-aside * 95) * Ease.Step(0.24f, 0, MathF.Abs(above))
                + MathF.Exp(-MathF.Abs(above) * 95) * Ease.Step(0.19f, 0, aside);
            // Values above 1 are cut off in Shine, which turns the middle of the star into a solid
            // spot of radius about 0.03.
            Shine(1.8f * MathF.Exp(-distance * distance * 600) + rays + 0.7f * MathF.Exp(-distance * 12), 1);
            Shine(0.8f * MathF.Exp(-MathF.Pow((distance - 0.095f) / 0.007f, 2)), 0.5f);
            // The beam's share of the way down to y = -0.96. For the first star, at 0.42, the
            // place y = -0.27 gives 0.5.
            var fall = -above / (ladle[star].Y + 0.96f);
            // This skips the rest of the turn, so only the beam may stand after it.
            if (fall is <= 0 or >= 1) continue;
            Shine(0.75f * MathF.Exp(-aside / (0.014f + 0.030f * fall)) * MathF.Sqrt(fall) * Ease.Step(1, 0.8f, fall), 0.8f * fall);
        }
        return new(cover, 1, heat);

        // Keeps the maximum, not the sum, so crossing lines do not grow brighter; heat follows the
        // light after it is capped.
        void Shine(float light, float hot) => (cover, heat) = (Math.Max(cover, Math.Min(light, 1)), Math.Max(heat, Math.Min(light, 1) * hot));
    }
}
