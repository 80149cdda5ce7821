/*
 * Works out one place of a picture at a time: a method takes x and y, with the middle at 0 and y
 * growing upwards, and returns a Dab of cover, light and heat. The place becomes a distance, an
 * angle or a share of a length, which is held against an edge roughened by the shared noise.
 * Ease.Step often gets its bounds in falling order, so that its result sinks as the value grows.
 * Nothing is kept between calls, so Flash, FullMoon and Shard seed a Random anew and must draw
 * alike for neighbouring places. Magma and Flood share the cells of FromBorder.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>The figures of effects: moons, birds, flowers, wounds, broken ground.</summary>
static partial class Brushwork
{
    /// <summary>
    /// The mark that a blade leaves where it has gone through somebody: a thin bright sickle, drawn upwards, that bulges to the right.
    /// </summary>
    static Dab Gash(float x, float y, int variant)
    {
        // The two divisors put the tips at y = 0.96 and y = -0.96, while the thickest place stays
        // at 0.08, a little above the middle.
        var along = MathF.Abs(y - 0.08f) / (y > 0.08f ? 0.88f : 1.04f);
        // Beyond the tips the power below would get a negative base and give NaN, so this return
        // must stay ahead of it.
        if (along >= 1) return new(0);
        var thick = MathF.Pow(1 - MathF.Pow(along, 1.7f), 1.3f);
        var inwards = 0.74f - 1.25f * y * y - x;                          // distance inwards from its edge
        // The bright edge falls off about three times as fast outside the curve as inside it. The
        // added 0.012 keeps the divisor above 0 at the tips, where thick vanishes.
        var edge = MathF.Exp(-MathF.Pow(inwards / ((inwards < 0 ? 0.045f : 0.13f) * thick + 0.012f), 2));
        var behind = inwards / (0.95f * thick + 0.01f);
        // The noise runs much faster across the mark than along it, which stretches it into hairs
        // that follow the blade.
        var hair = 0.5f + 0.62f * noise.At(y * 1.6f + 5, behind * 9) + 0.3f * noise.At(y * 3.1f, behind * 27 + 7);
        // The bar that a hair must pass rises from about 0 at the edge to about 1 at the back, so
        // the body frays into single hairs instead of ending in a line.
        var body = behind is > 0 and < 1 ? MathF.Pow(1 - behind, 1.6f) * Ease.Step(1.05f * behind - 0.15f, 1.05f * behind + 0.25f, hair) : 0;
        return new(Math.Max(edge * MathF.Sqrt(thick), 0.85f * body), 0.72f + 0.28f * edge, edge * Ease.Step(0, 0.35f, thick));
    }

    /// <summary>The light that leaps out where steel meets a body.</summary>
    static Dab Flash(float x, float y, int variant)
    {
        const int needles = 22;
        // The seed depends on the variant alone, so the same needles come back for each place of
        // one picture.
        var chance = new Random(variant * 13 + 5);
        var distance = MathF.Sqrt(x * x + y * y);
        // The noise is read on a circle of directions, not by the angle itself, so it has no seam
        // where the angle wraps. The 0.001 prevents a division by zero in the middle.
        var torn = Math.Clamp(0.5f
            + 0.9f * noise.At(x / Math.Max(distance, 0.001f) * 7 + 50, y / Math.Max(distance, 0.001f) * 7 + 2 * distance), 0, 1);
        var (light, heat) = (0.85f * MathF.Exp(-distance * distance * 90) + (0.10f + 0.50f * torn) * MathF.Exp(-distance * 5),
            1.2f * MathF.Exp(-distance * distance * 110));
        for (var needle = 0; needle < needles; needle++)
        {
            // Each needle stays within the first nine tenths of its own 1/22 of the circle, so
            // chance cannot heap them all on one side.
            var (sin, cos) = MathF.SinCos((needle + 0.9f * chance.NextSingle()) / needles * MathF.Tau);
            var (length, width) = (0.30f + 0.68f * MathF.Pow(chance.NextSingle(), 1.8f), 0.014f + 0.030f * chance.NextSingle());
            // Along is the share of the needle's length that the place has reached, and aside is
            // its distance from the needle's axis.
            var (along, aside) = ((x * cos + y * sin) / length, MathF.Abs(x * sin - y * cos));
            // Skip only after the three draws above, or the needles that follow would differ from
            // place to place. It also keeps a negative number out of the square root below.
            if (along is <= 0 or >= 1) continue;
            var shine = MathF.Exp(-MathF.Pow(aside / (width * (1.15f - along)), 2)) * MathF.Sqrt(1 - along);
            (light, heat) = (Math.Max(light, shine), Math.Max(heat, shine * (1.1f - along)));
        }
        // The cover is gone at distance 1, so the light never ends in a visible cut at the
        // picture's border.
        return new(light * Ease.Step(1, 0.8f, distance), 1, heat);
    }

    /// <summary>A tail of the fox of fire, from its root on the left to its tip.</summary>
    static Dab FoxTail(float x, float y, int variant)
    {
        // Turns x from -1 to 1 into 0 to 1. The powers below need a base that is not negative, so
        // x must not lie left of -1.
        var along = (x + 1) / 2;
        // Half the tail's width: 0.10 at the root, and at most 0.72 where along is about 0.44, a
        // little left of the middle.
        var half = 0.10f + 0.62f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along, 0.85f)), 0.8f);
        var off = (y + 0.06f * noise.At(along * 4, 17)) / half;
        var thread = Math.Clamp(0.5f + 0.55f * noise.At(along * 2.4f + 5, off * 6) + 0.35f * noise.At(along * 5, off * 15 + 9), 0, 1);
        // Subtracting the distance from the axis sweeps the tongues back towards the tip. Each
        // side reads its own row of noise, so the two outlines are not mirror images.
        var tongue = 0.55f * noise.At(along * 9 - 1.6f * MathF.Abs(off), off > 0 ? 31 : 47)
            + 0.25f * noise.At(along * 23 - 3 * MathF.Abs(off), off > 0 ? 3 : 11);
        // The tongues set in only between 0.08 and 0.4 of the length, which leaves the root
        // smooth.
        var inside = 1.05f - MathF.Abs(off) + tongue * Ease.Step(0.08f, 0.4f, along);
        var cover = Ease.Step(0, 0.7f, inside) * (0.60f + 0.40f * thread) * Ease.Step(0, 0.06f, along)
            * Ease.Step(1, 0.72f, along + 0.10f * noise.At(off * 5, 60));
        // A band just within the outline: it rises until inside is 0.16 and is gone again at 0.42.
        var rim = Ease.Step(0, 0.16f, inside) * Ease.Step(0.42f, 0.16f, inside);
        return new(cover, 0.42f + 0.58f * thread, Math.Max(0.55f * Ease.Step(0.72f, 1, thread), 0.30f * rim));
    }

    /// <summary>Water that bursts from a blow.</summary>
    static Dab Crash(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        // The direction as a unit vector; noise read by it closes without a seam around the
        // circle.
        var (wayX, wayY) = (x / Math.Max(distance, 0.001f), y / Math.Max(distance, 0.001f));
        var spikes = 0.5f + 0.6f * noise.At(wayX * 5 + variant * 9, wayY * 5 + 0.6f * distance) + 0.35f
            * noise.At(wayX * 13 + variant * 5, wayY * 13);
        // The burst reaches from 0.30 to 0.86 depending on direction. The power of 1.5 keeps most
        // middling values short, so the long spikes stand out.
        var reach = 0.30f + 0.56f * MathF.Pow(Math.Clamp(spikes, 0, 1), 1.5f);
        var hairs = 0.5f + 0.5f * noise.At(wayX * 19 + 40, wayY * 19 + distance);
        var body = Ease.Step(reach, reach - 0.07f, distance);
        var foam = body * Ease.Step(reach - 0.16f, reach - 0.05f, distance);
        // Loose drops come from a fine cloud cut off at a threshold. They count only where the
        // body leaves room, through the factor 1 - body in the result.
        var drops = Ease.Step(0.50f, 0.66f, noise.Cloud(x * 13 + variant * 7, y * 13, 2) + 0.30f) * Ease.Step(0.97f, 0.72f, distance);
        var core = MathF.Exp(-distance * distance * 26);
        return new(Math.Max(body * (0.55f + 0.45f * hairs), 0.9f * drops * (1 - body)),
            Ease.Mix(0.45f + 0.35f * hairs, 1, Math.Max(Math.Max(foam, core), 1 - body)), Math.Max(core, 0.45f * foam));
    }

    /// <summary>The edge of ground on which nobody should stand, with teeth that point inwards.</summary>
    static Dab Danger(float x, float y, int variant)
    {
        const float rim = 0.9f;
        // Turn counts teeth, not radians. There must be a whole number of them, here 48, or the
        // teeth would not meet where the angle wraps.
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau * 48);
        var line = Ease.Step(0.016f, 0.008f, MathF.Abs(distance - rim));
        // The 0.12 turns a share of a tooth into roughly its length along the rim. A tooth has no
        // width at distance 0.83 and a half width of 0.042 at the rim, where the second factor
        // cuts it off.
        var tooth = Ease.Step(0.005f, -0.005f, MathF.Abs(turn - MathF.Round(turn)) * 0.12f - 0.6f * (distance - rim + 0.07f))
            * (distance < rim ? 1 : 0);
        // The eighth power keeps the ground inside almost bare: the glow is 0.07 in the middle,
        // about 0.15 at nine tenths of the rim and 0.41 right at it.
        var glow = Ease.Step(rim + 0.005f, rim - 0.005f, distance) * (0.07f + 0.34f * MathF.Pow(distance / rim, 8));
        return new(Math.Max(Math.Max(line, 0.75f * tooth), glow), 1, 0.55f * line);
    }

    /// <summary>The moon as it hangs in the sky, with seas and craters.</summary>
    static Dab FullMoon(float x, float y, int variant)
    {
        const float radius = 0.60f;
        var distance = MathF.Sqrt(x * x + y * y);
        var disc = Ease.Step(radius + 0.006f, radius - 0.006f, distance);
        var bulge = 1 + 0.35f * distance * distance / (radius * radius);       // places near the edge are seen from the side
        // From here on the surface is measured in moon radii, stretched by up to 1.35 at the edge.
        // Seas and craters share these coordinates, so both crowd together there.
        var (seaX, seaY) = (x * bulge / radius, y * bulge / radius);
        var seas = Ease.Step(-0.16f, 0.40f, noise.Cloud(seaX * 1.5f + 3.1f, seaY * 1.5f + 1.7f, 5) + 0.12f * seaY);
        var dust = 0.5f + 0.5f * noise.Cloud(seaX * 6 + 20, seaY * 6, 4);
        // The seed is fixed and variant is not used, so the moon shows the same face whichever
        // variant is asked for.
        var (light, chance) = (0.98f - 0.42f * seas - 0.16f * dust, new Random(11));
        for (var crater = 0; crater < 34; crater++)
        {
            // The cube makes small craters far more common than wide ones: a draw of 0.5 gives a
            // width of about 0.027, a draw of 1 gives 0.088.
            var (atX, atY, wide) = (0.85f * Between(chance), 0.85f * Between(chance), 0.018f + 0.07f * MathF.Pow(chance.NextSingle(), 3));
            var (fromX, fromY) = (seaX - atX, seaY - atY);
            var away = MathF.Sqrt(fromX * fromX + fromY * fromY) / wide;
            // Away counts crater radii. At 7 even the rays have faded out, so nothing is lost; the
            // draws are already made, so later craters keep their places.
            if (away > 7) continue;
            // Only one crater has rays: noise by angle, with its negative half cut off, leaves
            // separate beams.
            var rays = crater == 7 ? Math.Max(0, noise.At(MathF.Atan2(fromX, fromY) * 5, 3)) * Ease.Step(7, 1, away) : 0;
            // A bright ring of about one radius, a darker floor within it, and the rays on top.
            light += 0.05f * MathF.Exp(-MathF.Pow((away - 1) / 0.22f, 2)) - 0.09f * Ease.Step(1, 0.5f, away) + 0.22f * rays;
        }
        // Darkens the disc to 0.70 at its edge; the sixth power leaves the middle almost
        // untouched.
        var limb = 1 - 0.30f * MathF.Pow(Math.Min(distance / radius, 1), 6);
        var shine = Ease.Step(0.98f, radius, distance);
        // Outside the disc the light is a plain 1, so the craters and the limb do not shade the
        // halo.
        return new(Math.Max(disc * 0.97f, 0.34f * shine * shine), Ease.Mix(1, Math.Clamp(light * limb, 0.2f, 1), disc),
            disc * Ease.Step(0.62f, 1.05f, light * limb) * 0.30f);
    }

    /// <summary>A full moon that is clear towards its middle, so that what lies below it shows.</summary>
    static Dab Moon(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        var disc = Ease.Step(0.76f, 0.73f, distance);
        var seas = Ease.Step(0.05f, 0.5f, noise.Cloud(x * 2.3f + 4, y * 2.3f, 3));
        var corona = Ease.Step(0.98f, 0.74f, distance);
        // Cover grows with the square of the distance, from at most 0.08 in the middle to about
        // 0.30 at the rim. The heat is a thin ring at 0.73, laid over the disc's soft edge.
        return new(Math.Max(disc * (0.08f + 0.42f * distance * distance - 0.06f * seas), 0.3f * corona * corona), 1 - 0.25f * seas * disc,
            0.6f * MathF.Exp(-MathF.Pow((distance - 0.73f) / 0.022f, 2)));
    }

    /// <summary>A dark moon before the sun; its shadow thins out towards the middle, where the ground shows.</summary>
    static Dab Eclipse(float x, float y, int variant)
    {
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau);
        var disc = Ease.Step(0.66f, 0.52f, distance);
        // The shadow's cover climbs from about 0.22 in the middle to 0.64 at distance 0.6, before
        // noise and the disc's fading edge are applied.
        var shadow = disc * (0.22f + 0.42f * MathF.Pow(Math.Min(distance / 0.6f, 1), 2) + 0.16f * noise.Cloud(x * 3 + 9, y * 3, 3));
        var rays = 0.62f + 0.16f * noise.At(turn * 22 + 30, 3) + 0.20f * noise.At(turn * 9 + 30, 8);
        // The first factor ends the corona at a length that changes with the angle; the second
        // keeps it out of the dark disc.
        var corona = Ease.Step(rays + 0.26f, 0.58f, distance) * Ease.Step(0.54f, 0.60f, distance);
        var ring = MathF.Exp(-MathF.Pow((distance - 0.60f) / 0.045f, 2));
        // The disc lowers the light to 0.3 and the heat to a fifth, which is what makes the moon
        // dark and not merely less covered.
        return new(Math.Max(shadow, Math.Max(corona * corona, ring)), Ease.Mix(1, 0.3f, disc), Math.Max(ring, 0.4f * corona) * (1 - 0.8f * disc));
    }

    /// <summary>
    /// A crescent, made by cutting a circle of radius 0.84 around (0, -0.34) out of one of radius
    /// 0.88 around the middle. It is 0.38 thick at the top, and its horns end near (0.84, -0.27)
    /// and (-0.84, -0.27).
    /// </summary>
    static Dab Sickle(float x, float y, int variant)
    {
        var outer = 0.88f - MathF.Sqrt(x * x + y * y);
        var inner = MathF.Sqrt(x * x + (y + 0.34f) * (y + 0.34f)) - 0.84f;
        // The smaller of the two distances is above 0 only inside the outer circle and outside the
        // inner one.
        var edge = Math.Min(outer, inner);
        var streaks = 0.75f + 0.35f * noise.At(MathF.Atan2(x, y) * 3, outer * 14);
        // Light and heat follow the outer distance alone, so the crescent burns along its outer
        // edge and darkens inwards.
        return new(Ease.Step(0, 0.025f, edge) * (0.55f + 0.45f * streaks), Ease.Mix(1, 0.35f, Ease.Step(0.04f, 0.26f, outer)),
            Ease.Step(0.13f, 0.02f, outer));
    }

    /// <summary>
    /// A flower of five petals, seen from the front: an outline that depends on the angle, with
    /// veins, stamens and a hot heart drawn into it.
    /// </summary>
    static Dab Blossom(float x, float y, int variant)
    {
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau * 5);
        var side = MathF.Abs(turn - MathF.Round(turn)) * 2;                                       // from 0 in a petal's middle to 1 between two
        // The petal reaches about 0.93, falls to 0.51 between two petals, and is notched to 0.86
        // at the very middle of its tip.
        var rim = 0.93f - 0.42f * MathF.Pow(side, 3.2f) - 0.07f * Ease.Step(0.16f, 0, side);
        var petal = Ease.Step(rim, rim - 0.05f, distance);
        var veins = 0.5f + 0.5f * noise.At(turn * 14, distance * 3);
        // The cosine peaks three times per petal, which gives fifteen stamens.
        var stamens = Ease.Step(0.36f, 0.30f, distance) * Ease.Step(0.35f, 0.8f, MathF.Cos(turn * MathF.Tau * 3));
        var outline = Ease.Step(0.10f, 0.02f, rim - distance);
        return new(petal * Math.Max(0.34f + 0.26f * veins, outline), 0.70f + 0.3f * distance,
            Math.Max(Math.Max(stamens, outline * 0.9f), Ease.Step(0.18f, 0.02f, distance)));
    }

    /// <summary>A lotus petal of light, from its root on the left to its point, so soft at its sides that many of them are one flower.</summary>
    static Dab LotusPetal(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        // The exponents put the widest place, about 0.8 to each side, a little before the middle
        // and draw both ends to nothing. Both bases must not be negative, so x has to stay within
        // -1 and 1.
        var half = 3.1f * MathF.Pow(along, 0.9f) * MathF.Pow(1 - along, 1.05f) * (1 + 0.05f * noise.At(along * 9, y > 0 ? 3 : 8));
        // At the root and the point the width goes to 0, and the division below would fail.
        if (half < 0.02f) return new(0);
        var across = MathF.Abs(y) / half;
        // Cubing the cosine wave narrows its crests to fine veins, which fade towards the sides
        // and the point.
        var vein = MathF.Pow(0.5f + 0.5f * MathF.Cos(across * 22 + 0.8f * noise.At(along * 5, y * 4)), 3) * Ease.Step(1, 0.3f, across)
            * Ease.Step(0.9f, 0.3f, along);
        var glow = 0.16f + 0.50f * along * along + 0.20f * noise.Cloud(along * 5, y * 5, 3);
        return new(Ease.Step(1, 0.45f, across) * Ease.Step(0, 0.3f, along) * (glow + 0.22f * vein),
            Ease.Mix(0.45f + 0.4f * along, 1, 0.6f * vein), 0.6f * Ease.Step(0.6f, 1, along) * Ease.Step(0.7f, 0, across));
    }

    /// <summary>A circle of water behind somebody, as the light behind a saint. Its middle is clear.</summary>
    static Dab Aureole(float x, float y, int variant)
    {
        // Turn runs clockwise from 0 at the top: 0.25 is on the right, 0.5 at the bottom, 0.75 on
        // the left.
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(-x, -y) / MathF.Tau + 0.5f);
        // The ring fades in over its first tenth and out from 0.74 on, which also hides the jump
        // from 1 to 0 at the top.
        var shown = Ease.Step(0, 0.10f, turn) * Ease.Step(1, 0.74f, turn);
        // Bends a straight stroke into a ring: the turn serves as its length and the distance from
        // a slowly widening circle as its breadth.
        var stroke = Stroke(turn * 2 - 1,
            (distance - 0.60f - 0.15f * turn) / (0.05f + 0.27f * MathF.Sin(MathF.PI * MathF.Pow(turn, 0.6f)) * (1 - 0.5f * turn)), variant);
        var outside = (distance - 0.66f - 0.10f * turn) / 0.24f;
        // The threshold rises with the distance outwards, so the spray thins into fewer drops.
        var spray = Ease.Step(0.20f + 0.5f * outside, 0.34f + 0.5f * outside, noise.Cloud(x * 30, y * 30, 2))
            * Ease.Step(0.15f, 0.4f, outside) * Ease.Step(1, 0.7f, outside);
        return new(Math.Max(stroke.Cover, spray) * shown, Math.Max(stroke.Light, spray), Math.Max(stroke.Heat, 0.7f * spray) * shown);
    }

    /// <summary>A crow from above, its beak upwards. Variants spread their wings or sweep them back.</summary>
    static Dab Crow(float x, float y, int variant)
    {
        const int feathers = 12;
        // Wings are worked out for positive x only, and the absolute value mirrors them. Back is 0
        // for spread wings and reaches 1 at variant 3.
        var (near, back) = (MathF.Abs(x), variant / 3f);
        var (wing, rim) = (0f, 0f);
        var (wristX, wristY) = (0.42f - 0.08f * back, 0.30f - 0.06f * back);
        for (var feather = 0; feather < feathers; feather++)
        {
            var outwards = (float)feather / (feathers - 1);
            // The roots arrive at the wrist when outwards is 0.625, so the last five feathers fan
            // out from that one point.
            var (rootX, rootY) = (Ease.Mix(0.06f, wristX, Math.Min(1.6f * outwards, 1)), Ease.Mix(0.16f, wristY, Math.Min(1.6f * outwards, 1)));
            // The innermost feather points almost straight down. The outermost points about 24
            // degrees above sideways when back is 0, and about 27 degrees below it when back is 1.
            var (sin, cos) = MathF.SinCos(Ease.Mix(-3.05f, -1.15f - 0.9f * back, MathF.Pow(outwards, 1.5f)) + MathF.PI / 2);
            var length = Ease.Mix(0.34f, 0.56f, outwards) * (outwards == 1 ? 0.9f : 1);
            var vane = Pointed(near, y, rootX, rootY, rootX + cos * length, rootY + sin * length, 0.050f, 0.034f);
            // A later feather also wins where it covers fully, so outer ones lie on inner ones.
            // The rim is replaced together with the cover, never mixed, so no hidden feather
            // shines through.
            if (vane <= wing && vane < 1) continue;
            (wing, rim) = (vane, Pointed(near, y, rootX + 0.012f, rootY + 0.012f, rootX + cos * length, rootY + sin * length, 0.012f, 0.004f));
        }
        var arm = Math.Max(Pointed(near, y, 0.02f, 0.10f, wristX, wristY - 0.03f, 0.17f, 0.08f),
            Pointed(near, y, 0.1f, 0.04f, wristX + 0.12f, wristY - 0.10f, 0.17f, 0.05f));
        var body = Math.Max(Oval(x, y, 0, 0.08f, 0.125f, 0.36f), Oval(x, y, 0, 0.43f, 0.085f, 0.11f));
        var beak = Pointed(x, y, 0, 0.50f, 0, 0.66f, 0.040f, 0.006f);
        var tail = 0f;
        // Five tail feathers from one root; the square lifts the outer tips from -0.58 to -0.50
        // and rounds the fan.
        for (var feather = -2; feather <= 2; feather++)
            tail = Math.Max(tail, Pointed(x, y, 0, -0.18f, 0.060f * feather, -0.58f + 0.02f * feather * feather, 0.04f, 0.044f));
        // The plumage is a dark 0.26. Feather rims are lit only where neither body nor arm lies
        // over them.
        return new(Math.Max(Math.Max(Math.Max(wing, arm), Math.Max(body, beak)), tail),
            0.26f + 0.45f * rim * (1 - body) * (1 - arm) + 0.25f * arm * (1 - body) * (0.5f + 0.5f * noise.At(x * 12, y * 18)));
    }

    /// <summary>
    /// A single loose feather, standing upright with its bare quill at the bottom.
    /// </summary>
    static Dab Feather(float x, float y, int variant)
    {
        var up = (y + 0.92f) / 1.84f;
        // Shifts the shaft by the square of the height. Variants 0 and 1 bend the tip to the
        // right, higher ones to the left; for variant 0 the shift is 0.24.
        var bent = x + 0.16f * (variant - 1.5f) * up * up;
        // Rounding can take the sine slightly below 0 at the tip, and the inner Max keeps the
        // power from giving NaN there.
        var half = 0.30f * MathF.Pow(Math.Max(MathF.Sin(MathF.PI * Math.Clamp(up * 0.93f + 0.07f, 0, 1)), 0), 0.6f) * Ease.Step(0.08f, 0.3f, up);
        // Reading the noise by height minus distance from the shaft makes the splits slant upwards
        // and outwards, as barbs do, and each side has its own.
        var cleft = Ease.Step(0.35f, 0.6f, noise.At(variant * 9 + (bent > 0 ? 5 : 0), (up - MathF.Abs(bent)) * 9));
        var vane = Ease.Step(half, half - 0.06f, MathF.Abs(bent)) * (1 - 0.7f * cleft);
        var shaft = Ease.Step(0.05f, 0.02f, MathF.Abs(bent)) * Ease.Step(0, 0.04f, up) * Ease.Step(0.97f, 0.9f, up);
        return new(Math.Max(vane, shaft), 0.8f + 0.2f * up, 0.35f + 0.6f * shaft);
    }

    /// <summary>A plate of iron torn off, still hot along one edge.</summary>
    static Dab Shard(float x, float y, int variant)
    {
        var chance = new Random(variant * 31 + 2);
        // A triangle from three straight cuts: a place is as deep inside as its distance to the
        // nearest cut, and edge remembers which one that is.
        var (inside, edge) = (1f, 0);
        for (var side = 0; side < 3; side++)
        {
            var (sin, cos) = MathF.SinCos((side + 0.35f * Between(chance)) / 3 * MathF.Tau);
            var depth = 0.20f + 0.22f * chance.NextSingle() + 0.05f * noise.At(x * 5 + side * 9, y * 5) - x * sin - y * cos;
            if (depth < inside) (inside, edge) = (depth, side);
        }
        var rim = Ease.Step(0.12f, 0.02f, inside);
        // Side 0 catches the light and side 1 glows; side 2 stays plain.
        return new(Ease.Step(0, 0.03f, inside), 0.42f + 0.2f * noise.At(x * 7, y * 7) + (edge == 0 ? 0.5f * rim : 0), edge == 1 ? 0.8f * rim : 0);
    }

    /// <summary>
    /// A spindle along y, 0.34 to each side in the middle and pointed at both ends. The cover eases
    /// in from the side: halfway to the axis it is 0.5.
    /// </summary>
    static Dab Needle(float x, float y, int variant)
    {
        var half = 0.34f * MathF.Pow(Math.Clamp(1 - MathF.Abs(y), 0, 1), 0.7f);
        // The test keeps the division away from a width of 0 at the ends.
        var inside = half > 0.01f ? Math.Clamp(1 - MathF.Abs(x) / half, 0, 1) : 0;
        return new(inside * inside * (3 - 2 * inside), Heat: Ease.Step(0.45f, 0.9f, inside));
    }

    /// <summary>
    /// Glowing cracks in the ground, hottest within the crack and near the middle of the picture.
    /// </summary>
    static Dab Lava(float x, float y, int variant)
    {
        var crack = NearestCrack(x, y) + 0.006f * noise.At(x * 20, y * 20);
        var distance = MathF.Sqrt(x * x + y * y);
        var heat = Ease.Step(0.004f, -0.022f, crack) * Ease.Step(0.8f, 0.1f, distance);
        // Max holds the glow at its full strength throughout the crack; at 0.1 beside it about
        // 0.22 is left.
        var glow = MathF.Exp(-Math.Max(crack, 0) * 15) * Ease.Step(1, 0.3f, distance);
        return new(Math.Max(Ease.Step(0.02f, 0, crack), 0.7f * glow), 0.25f + 0.75f * glow, heat);
    }

    /// <summary>Ground that a great fire broke into charred plates; the glow between them ends raggedly away from the middle.</summary>
    static Dab Magma(float x, float y, int variant)
    {
        const float Plates = 6;                                          // plates from the middle to the edge
        // Cloud noise bends the grid before the cells are looked up, so the borders between plates
        // wander instead of running straight.
        var (bentX, bentY) = (Plates * x + 0.35f * noise.Cloud(x * 5, y * 5, 3), Plates * y + 0.35f * noise.Cloud(x * 5 + 40, y * 5, 3));
        var (gap, distance) = (FromBorder(bentX, bentY), MathF.Sqrt(x * x + y * y));
        var within = 0.95f - distance + 0.30f * noise.Cloud(x * 3.5f, y * 3.5f + 9, 3);
        // The gaps narrow from 0.13 in the middle to 0.03 at distance 0.75, in the units of
        // FromBorder.
        var (reaches, wide) = (Ease.Step(0, 0.45f, within), 0.03f + 0.10f * Ease.Step(0.75f, 0, distance));
        var glow = MathF.Exp(-5.5f * Math.Max(gap - wide, 0)) * reaches;
        var crust = Ease.Step(0.05f, 0.40f, within) * (0.86f + 0.14f * noise.Cloud(x * 14, y * 14, 3));
        return new(Math.Max(crust, glow), 0.04f + 0.90f * glow, 0.55f * Ease.Step(wide, 0.25f * wide, gap) * reaches * (1 - 0.55f * distance));
    }

    /// <summary>The distance of a place to the border between two plates or bubbles, which are about 1 wide.</summary>
    static float FromBorder(float x, float y)
    {
        // Each grid cell holds one centre, moved by noise that depends only on its column and row.
        // The result is how much farther the second nearest centre is than the nearest: 0 on a
        // border, larger within a plate.
        var (nearest, next) = (9f, 9f);
        for (var column = MathF.Floor(x) - 1; column <= MathF.Floor(x) + 1; column++)
            for (var row = MathF.Floor(y) - 1; row <= MathF.Floor(y) + 1; row++)
            {
                var (awayX, awayY) = (column + 0.5f + 0.9f * noise.At(column * 1.37f + 0.4f, row * 1.71f) - x,
                    row + 0.5f + 0.9f * noise.At(column * 1.53f + 60, row * 1.29f + 0.3f) - y);
                // A nearer centre pushes the former nearest into second place. Distances of 0.7,
                // 0.3 and 0.5 leave 0.3 and 0.5, so the result would be 0.2.
                var away = MathF.Sqrt(awayX * awayX + awayY * awayY);
                (nearest, next) = away < nearest ? (away, nearest) : (nearest, Math.Min(next, away));
            }
        return next - nearest;
    }

    /// <summary>Water that runs over the ground from where it broke out, so thin that the ground shows.</summary>
    static Dab Flood(float x, float y, int variant)
    {
        const float bubbles = 11;                                        // bubbles from the middle to the edge
        var distance = MathF.Sqrt(x * x + y * y);
        var (wayX, wayY) = (x / Math.Max(distance, 0.001f), y / Math.Max(distance, 0.001f));
        // The distance inwards from a ragged shore; below 0 there is no water.
        var inside = 0.80f + 0.12f * noise.At(wayX * 2.2f, wayY * 2.2f) + 0.05f * noise.At(wayX * 6 + 20, wayY * 6) - distance;
        // Waves follow the shore because the cosine runs on inside. Crests lie about 0.29 apart,
        // the first near 0.05, before noise shifts them.
        var swell = MathF.Pow(0.5f + 0.5f * MathF.Cos((inside - 0.05f) * 22 + 2.5f * noise.At(x * 3 + 9, y * 3)), 2);
        var (bentX, bentY) = (bubbles * x + 1.2f * noise.Cloud(x * 4, y * 4, 3), bubbles * y + 1.2f * noise.Cloud(x * 4 + 40, y * 4, 3));
        var old = 0.5f + 0.7f * noise.Cloud(x * 3 + 70, y * 3, 2);       // places where the foam has already burst
        // On a crest the foam threads widen from 0.05 to 0.25, and more of the burst places close
        // again.
        var threads = Ease.Step(0.05f + 0.20f * swell, 0.02f, FromBorder(bentX, bentY)) * Math.Clamp(old + 0.3f * swell, 0, 1);
        var small = Ease.Step(0.30f, 0.05f, FromBorder(bentX * 2.7f, bentY * 2.7f));
        var rim = MathF.Exp(-MathF.Pow((inside - 0.035f) / 0.035f, 2)) * (0.35f + 0.65f * small);
        var foam = Math.Clamp(Math.Max(rim, threads * (0.25f + 0.75f * swell)) + 0.35f * small * swell * old, 0, 1);
        // Foam raises both cover and light; clear water keeps at least 0.62 of the cover away from
        // the shore.
        return new(Ease.Step(0, 0.03f, inside) * Ease.Mix(0.62f, 0.92f, foam), Ease.Mix(0.10f + 0.16f * swell, 1, foam));
    }
}
