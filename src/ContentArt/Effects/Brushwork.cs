/*
 * Computes small pictures by formula: All pairs a name with a method that turns one place (x, y)
 * and a variant into a dab of cover, light and heat. The methods keep nothing between calls, so a
 * shape looks whole only because each place works it out again from the same inputs. Uneven edges
 * come from the shared noise field, and scattered arms, balls and cracks from random numbers
 * seeded afresh in each call. Larger pictures build on smaller helpers: Wildfire lays two Flames
 * over each other, Crescent and Ring are both an Arc, and Crack measures its distance with
 * NearestCrack and ToSegment.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// Strokes, splashes and lights, each as a dab for every place of a field from -1 to 1, y upwards. Ink is lighter where
/// the brush was dry and gathers at the edges.
/// </summary>
static partial class Brushwork
{
    /// <summary>The name of the look with a lit and a dark side.</summary>
    const string Smoke = "Smoke";

    /// <summary>
    /// Each entry hands over the method itself and calls none here. Petal and Drop count on
    /// variants 0 to 3: a larger number keeps narrowing the drop and bends the petal farther to one
    /// side.
    /// </summary>
    public static readonly Picture[] All =
    [
        new("Splash", Splash, 128) { Variants = 4, Dissolves = 0.6f },
        new("Crash", Crash, 256) { Variants = 4, Dissolves = 0.8f },
        new("Drop", Drop, 64) { Variants = 4 },
        new("Puff", Puff, 128) { Variants = 4, Dissolves = 0.3f, Shader = Smoke },
        new("Billow", Billow, 128) { Variants = 4, Dissolves = 0.25f, Shader = Smoke },
        new("Fireball", Fireball, 256) { Variants = 4, Dissolves = 0.7f, Shines = 0.45f, Shader = Smoke },
        new("Pall", Pall, 256) { Variants = 4, Dissolves = 0.3f, Shader = Smoke },
        new("Flame", Flame, 384) { Variants = 4, Dissolves = 0.95f, Shines = 0.45f },
        new("FoxTail", FoxTail, 256) { Length = 4, Dissolves = 0.6f, Shines = 0.7f },
        new("Wildfire", Wildfire, 384) { Variants = 4, Dissolves = 0.95f, Shines = 0.45f },
        new("Torrent", Torrent, 256) { Variants = 4, Dissolves = 0.85f, Shines = 0.4f },
        new("Petal", Petal, 64) { Variants = 4 },
        new("Feather", Feather, 64) { Variants = 4 },
        new("Crow", Crow, 256) { Variants = 4 },
        new("Crane", Crane, 768) { Dissolves = 0.4f, Shines = 0.5f },
        new("Ladle", Ladle, 768) { Dissolves = 0.3f, Shines = 0.6f },
        new("Stroke", Stroke, 256) { Length = 2, Dissolves = 0.8f },
        new("Razor", Razor, 256) { Dissolves = 0.8f },
        new("Blaze", Blaze, 256) { Length = 2, Dissolves = 0.8f },
        new("Lance", Lance, 256) { Length = 2, Dissolves = 0.8f },
        new("Surf", Surf, 256) { Length = 2, Dissolves = 0.8f },
        new("Serpent", Serpent, 256) { Length = 8 },
        new("SteelCut", SteelCut, 512) { Length = 2, Dissolves = 0.7f },
        new("WaterCut", WaterCut, 512) { Length = 2, Dissolves = 0.7f },
        new("DuskCut", DuskCut, 512) { Length = 2, Dissolves = 0.7f },
        new("FireCut", FireCut, 512) { Length = 2, Dissolves = 0.7f },
        new("Crescent", Crescent, 256) { Dissolves = 0.8f },
        new("Ring", Ring, 256) { Dissolves = 0.8f },
        new("Wave", Wave, 128) { Dissolves = 0.3f },
        new("Shock", Shock, 256) { Dissolves = 0.7f },
        new("Ripple", Ripple, 128) { Dissolves = 0.3f },
        new("Spark", Spark, 64),
        new("Glint", Glint, 64),
        new("Needle", Needle, 64),
        new("Shard", Shard, 64) { Variants = 4 },
        new("Beam", Beam, 128),
        new("Sheen", Sheen, 64),
        new("Moon", Moon, 256) { Dissolves = 0.8f },
        new("FullMoon", FullMoon, 512) { Dissolves = 0.3f, Shines = 0.3f, Shader = "Heaven" },
        new("Eclipse", Eclipse, 256) { Dissolves = 0.8f },
        new("Sickle", Sickle, 256) { Dissolves = 1 },
        new("Blossom", Blossom, 256) { Dissolves = 1 },
        new("LotusPetal", LotusPetal, 256) { Length = 2, Dissolves = 0.5f },
        new("Aureole", Aureole, 512) { Dissolves = 0.3f },
        new("Flash", Flash, 256) { Variants = 2, Dissolves = 0.3f },
        new("Gash", Gash, 512) { Dissolves = 0.6f },
        new("WaterGash", WaterGash, 512) { Dissolves = 0.7f },
        new("DuskGash", DuskGash, 512) { Dissolves = 0.7f },
        new("FireGash", FireGash, 512) { Dissolves = 0.7f },
        new("Danger", Danger, 512),
        new("Mark", Mark, 256),
        new("Seal", Seal, 512),
        new("Crack", Crack, 256) { Dissolves = 0.5f },
        new("Lava", Lava, 256) { Dissolves = 0.7f },
        new("Magma", Magma, 768) { Dissolves = 0.5f, Shines = 0.6f },
        new("Flood", Flood, 768) { Dissolves = 0.5f, Shines = 0 },
    ];

    /// <summary>
    /// Static fields are set in the order of the text, so this is still null while All is being
    /// built. No drawing method may run before that is done. A different seed would change every
    /// shape that reads the noise.
    /// </summary>
    static readonly Noise noise = new(5);

    /// <summary>A blot whose arms thin out and leave drops behind their ends.</summary>
    static Dab Splash(float x, float y, int variant)
    {
        // Seeded by the variant alone, so that every place of a picture draws the same numbers and
        // sees the same arms. Adding, removing or reordering a draw below changes all that follow
        // it.
        var chance = new Random(variant * 7 + 1);
        // The place is bent, not the blots, so one small shift by noise roughens the outlines of
        // all of them at once.
        var (bentX, bentY) = (x + 0.03f * noise.At(x * 6, y * 6 + variant * 9), y + 0.03f * noise.At(x * 6 + 50, y * 6));
        // The body is a round blot of radius 0.24 and a second one that stretches from a random
        // place near by to the middle.
        var field = Blot(0, 0, 0, 0, 0.24f, 0.24f) + Blot(0.2f * Between(chance), 0.2f * Between(chance), 0, 0, 0.17f, 0.17f);
        for (var arm = 0; arm < 11; arm++)
        {
            // Each arm stays within the first nine tenths of its own eleventh of the turn, so
            // neighbours never swap places or coincide.
            var (sin, cos) = MathF.SinCos((arm + 0.9f * chance.NextSingle()) / 11 * MathF.Tau);
            // The power of 1.5 favours short arms: a draw of 0.5 gives a reach of about 0.46,
            // where an even spread from 0.28 to 0.78 would give 0.53.
            var (reach, width) = (0.28f + 0.5f * MathF.Pow(chance.NextSingle(), 1.5f), 0.05f + 0.05f * chance.NextSingle());
            field += Blot(0, 0, cos * reach, sin * reach, width * 1.4f, width * 0.35f);
            // The loose drop starts 0.02 to 0.16 beyond the arm's end, in the same direction, and
            // its size follows the arm's width.
            var end = reach + 0.02f + 0.14f * chance.NextSingle();
            field += Blot(cos * end, sin * end, cos * (end + 0.05f), sin * (end + 0.05f), width * 0.5f, width * 0.4f);
        }
        // The outline lies where the field is 1, in the middle of the first step. The second step
        // goes on rising inwards, which makes the inside lighter and leaves the darker ink at the
        // rim.
        return Ink(x, y, Ease.Step(0.85f, 1.15f, field), Ease.Step(0.9f, 2.2f, field), variant);

        // A blot is as strong as 1 at its own edge, so that blots which nearly touch flow together.
        float Blot(float fromX, float fromY, float toX, float toY, float first, float last)
        {
            var (dx, dy) = (toX - fromX, toY - fromY);
            // The share of the way along the blot's axis that lies nearest to this place. The
            // lower bound keeps a blot without length, such as the round body, from dividing by
            // zero; its share is then 0 and its radius the first one.
            var share = Math.Clamp(((bentX - fromX) * dx + (bentY - fromY) * dy) / Math.Max(dx * dx + dy * dy, 1e-6f), 0, 1);
            var (awayX, awayY) = (bentX - fromX - dx * share, bentY - fromY - dy * share);
            // With the square below, strength falls with the fourth power of distance: 1 at the
            // radius, 1/16 at twice the radius. Halfway between two equal blots, each 1.19 radii
            // away, both give about 0.5, and the sum just reaches the outline.
            var near = Ease.Mix(first, last, share) is var radius ? radius * radius / Math.Max(awayX * awayX + awayY * awayY, 1e-5f) : 0;
            return near * near;
        }
    }

    static Dab Drop(float x, float y, int variant)
    {
        var width = 0.42f - 0.06f * variant;
        var along = Math.Clamp((y + 0.85f) / 1.5f, 0, 1);
        // The lower part widens from a point at y = -0.85. Above 0.2 the root closes it as a round
        // head that ends at 0.85.
        var half = width * MathF.Pow(along, 1.2f) * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow(Math.Max(0, (y - 0.2f) / 0.65f), 2)));
        // Where the drop has no width, the soft step would still leave some cover around the
        // middle line; the factor below cuts that off.
        return Ink(x, y, Ease.Step(half + 0.03f, half - 0.06f, MathF.Abs(x + 0.1f * noise.At(y * 2, variant * 9)))
            * (half > 0.02f ? 1 : 0), 0.6f, variant);
    }

    /// <summary>
    /// Adds the grain to a finished shape: it takes at most about a seventh off the cover, and it
    /// lightens the ink only in proportion to the depth, so at depth 0 the light stays at 0.62
    /// throughout.
    /// </summary>
    static Dab Ink(float x, float y, float cover, float depth, int variant)
    {
        var grain = 0.5f + 0.5f * noise.Cloud(x * 5 + variant * 11, y * 5, 3);
        return new(cover * (0.86f + 0.14f * grain), 0.62f + 0.38f * depth * (0.5f + 0.5f * grain));
    }

    static Dab Puff(float x, float y, int variant)
    {
        var (bentX, bentY) = (x + 0.16f * noise.At(x * 2.1f + variant * 7, y * 2.1f), y + 0.16f * noise.At(x * 2.1f, y * 2.1f + variant * 5));
        var cloud = 0.5f + 0.55f * noise.Cloud(x * 2.2f + variant * 13, y * 2.2f, 4);
        var radius = MathF.Sqrt(bentX * bentX + bentY * bentY);
        var cover = Ease.Step(0.92f, 0.12f, radius + 0.35f * (cloud - 0.5f));
        // Squaring the cover thins the rim more than the middle: 0.5 becomes 0.25 while 1 stays 1.
        return new(cover * cover * (0.35f + 0.65f * cloud), 0.72f + 0.28f * cloud);
    }

    static Dab Billow(float x, float y, int variant)
    {
        var chance = new Random(variant * 11 + 3);
        var (bentX, bentY) = (x + 0.07f * noise.At(x * 4 + variant * 7, y * 4), y + 0.07f * noise.At(x * 4, y * 4 + variant * 5));
        var (weight, light, inmost) = (0f, 0f, 0f);
        for (var head = 0; head < 13; head++)
        {
            // Steps of 2.4 radians are close to the golden angle, and the root in the next line
            // spaces the balls evenly by area, so 13 of them fill a disc without rows or gaps. The
            // farthest ball ends at about 0.85, inside the field.
            var (sin, cos) = MathF.SinCos(head * 2.4f + chance.NextSingle());
            var (away, radius) = (0.46f * MathF.Sqrt((head + 0.5f) / 13), 0.24f + 0.16f * chance.NextSingle());
            var (right, up) = ((bentX - cos * away) / radius, (bentY - sin * away) / radius);
            // Leaves out balls that do not reach this place; inside is the squared height of the
            // ball's surface in units of its radius. Both random draws of the ball come before
            // this, so skipping one does not shift the numbers of the next.
            if (1 - right * right - up * up is not (> 0 and var inside)) continue;
            // A soft choice of the foremost ball: one whose surface stands 0.1 higher weighs about
            // 2.5 times as much. The light, brighter to the left and above, thus blends across the
            // seams instead of jumping.
            var near = MathF.Exp(9 * MathF.Sqrt(inside) * radius);
            (weight, light, inmost) =
                (weight + near, light + near * (0.50f - 0.30f * right + 0.28f * up + 0.12f * MathF.Sqrt(inside)), Math.Max(inmost, inside));
        }
        // Without any ball the weight is 0 and the division would fail, so the place stays empty.
        // Cover is full from about 0.7 of a ball's radius inwards.
        return weight == 0 ? default : new(Ease.Step(0, 0.5f, inmost), Math.Clamp(light / weight, 0.12f, 1));
    }

    /// <summary>A fire with many tongues, white where all of them begin.</summary>
    static Dab Flame(float x, float y, int variant)
    {
        const int Tongues = 7;
        var chance = new Random(variant * 31 + 8);
        var (bent, rise) = (x + 0.05f * noise.At(x * 5 + variant * 9, y * 4), (y + 0.95f) / 1.9f);
        // Heat gathers around the middle, a little above the foot; the tongues below are hot only
        // as far as they pass through this spot.
        var core = MathF.Exp(-5 * x * x - 5.5f * (rise - 0.14f) * (rise - 0.14f));
        var fire = new Dab(0);
        for (var i = 0; i < Tongues; i++)
        {
            // Falls from 1 for the first tongue to 0 for the last. Tongues are laid from back to
            // front, and those at the back are taller, broader and nearer to the middle, so they
            // stay visible above the front ones.
            var behind = 1 - i / (Tongues - 1f);
            // Even tongues go left and odd ones right, so no draw of chance can put all of them on
            // one side.
            var side = (i % 2 * 2 - 1) * (0.10f + 0.42f * chance.NextSingle()) * (1 - 0.55f * behind);
            var high = 0.34f + 0.58f * behind - 0.22f * MathF.Abs(side) + 0.10f * chance.NextSingle();
            var (phase, swing) = (chance.NextSingle() * MathF.Tau, 0.07f + 0.11f * chance.NextSingle());
            var up = rise / high;
            // Above its tip a tongue has nothing to add, and a fractional power of the negative 1
            // - up would give NaN. All draws of this tongue are done by now, so the later ones
            // keep their numbers.
            if (up >= 1) continue;
            // The sway is multiplied by the height, so the tongue swings at its tip while its root
            // stays in place.
            var middle = side * (1 - 0.35f * up) * Ease.Step(-0.30f, 0.30f, up)
                + swing * up * (MathF.Sin(phase + 4.2f * up) + 0.5f * noise.At(up * 3 + i * 7, variant * 5));
            // The small addition at the end keeps the width above 0 near the tip, since it is a
            // divisor below.
            var half = (0.19f + 0.19f * behind) * MathF.Pow(1 - up, 0.75f) * (0.30f + 0.70f * Ease.Step(0, 0.40f, up)) + 0.004f;
            var torn = (0.25f + 0.75f * up) * noise.Cloud(bent * 4.5f + i * 5, rise * 2.2f + variant * 7, 3);
            // About 1 on the middle line and 0 at the side, then frayed by noise that grows with
            // height. The last term eats the tip only: it takes 0.03 at half height but 0.53 at
            // nine tenths.
            var inside = 1 - MathF.Abs(bent - middle) / half + torn - 0.9f * MathF.Pow(up, 5);
            fire = fire.Under(new(Cover: Ease.Step(0, 0.42f + 0.25f * up, inside) * (1 - 0.45f * up),
                Light: 0.36f + 0.64f * Ease.Step(0, 0.6f, inside) - 0.24f * behind * up,
                Heat: Ease.Step(0.05f, 0.75f, inside - 0.42f * up) * (0.20f + 0.74f * core)));
        }
        var foot = Ease.Step(0, 0.28f, rise + 0.10f * noise.At(x * 4, variant));
        var lasting = 0.74f + 0.26f * Ease.Step(0, 0.5f, fire.Heat);                   // the hottest places burn longest
        return fire with { Cover = fire.Cover * foot * lasting };
    }

    /// <summary>Fire in the wind: two flames of different height that share one foot.</summary>
    static Dab Wildfire(float x, float y, int variant)
    {
        var rise = (y + 0.95f) / 1.9f;
        // Even variants lean left and odd ones right. The square of the height keeps the foot
        // still and moves the top by 0.42.
        var lean = (variant % 2 * 2 - 1) * 0.42f * rise * rise;
        // The added 4 and 9 pick seeds that the plain Flame does not use for its variants 0 to 3,
        // so neither flame here repeats one of those pictures.
        var tall = Flame((x - lean) * 1.35f + 0.22f, y, variant + 4);
        // Scaling the height around -0.95 shortens the flame but keeps its foot on the same ground
        // as the tall one: to two thirds for variant 0, to 0.44 for variant 3.
        var low = Flame((x - 0.7f * lean) * 1.6f - 0.55f, (y + 0.95f) * (1.5f + 0.25f * variant) - 0.95f, variant + 9);
        var torn = Ease.Step(-0.30f, 0.05f, noise.Cloud(x * 5 + variant * 3, y * 3.2f, 2) + 0.55f - 0.75f * rise);
        var fire = tall.Under(low);
        // The shifted and leaning flames can reach the sides of the field; the last step fades
        // them there so that no straight cut shows.
        return fire with { Cover = fire.Cover * torn * Ease.Step(1, 0.82f, MathF.Abs(x)) };
    }

    static Dab Petal(float x, float y, int variant)
    {
        var up = (y + 0.85f) / 1.65f;
        // A power below 1 moves the widest place below the middle: to a height of 0.38 for variant
        // 0 and 0.47 for variant 3. The clamp keeps a negative height out of the power, which
        // would give NaN.
        var half = 0.62f * MathF.Sin(MathF.PI * MathF.Pow(Math.Clamp(up, 0, 1), 0.72f + 0.07f * variant)) + 0.02f;
        var side = x + 0.10f * (variant - 1.5f) * MathF.Sin(up * 3);
        // The tip is cut in by 0.12 slightly beside the middle line, so the two lobes are not
        // alike.
        var notch = 0.93f - 0.12f * Ease.Step(0.22f, 0, MathF.Abs(side - 0.04f));
        var cover = Ease.Step(half + 0.02f, half - 0.05f, MathF.Abs(side)) * Ease.Step(notch, notch - 0.05f, up) * Ease.Step(0, 0.05f, up);
        var vein = 0.05f * noise.At(side * 9 + variant, up * 2);
        return new(cover, 0.72f + 0.28f * Ease.Step(0, 0.75f, up) + vein - 0.10f * Ease.Step(half * 0.6f, half, MathF.Abs(side)));
    }

    /// <summary>A stroke that swings around the middle and thins out at both ends.</summary>
    static Dab Crescent(float x, float y, int variant) => Arc(x, y, 0.74f, 0.30f, 0.30f, variant);

    /// <summary>A circle in one stroke, whose end runs dry before it meets the beginning.</summary>
    static Dab Ring(float x, float y, int variant) => Arc(x, y, 0.78f, 0.11f, 0.47f, variant);

    /// <param name="thickness">The stroke's thickness at its thickest place.</param>
    /// <param name="reach">The share of a full turn to either side of the top.</param>
    static Dab Arc(float x, float y, float radius, float thickness, float reach, int variant)
    {
        // With x given first, the angle is 0 at the top and grows clockwise, from -0.5 to 0.5 of a
        // turn. The jump thus lies at the bottom, where neither caller's stroke arrives.
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau);
        var along = (turn + reach) / (2 * reach);                                     // 0 where the brush begins
        // Ring with its reach of 0.47 leaves 0.06 of a turn open here, about 22 degrees. The
        // return also keeps the fractional powers below from negative numbers.
        if (along is < 0 or > 1) return new(0);
        // The power inside the sine puts the thickest place at about 0.4 of the way, so the stroke
        // swells quickly and thins out slowly.
        var half = thickness / 2 * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along, 0.75f)), 0.6f) * (1 + 0.12f * noise.At(along * 9, 7));
        // Where the stroke has almost no width the division would run off; 9 is simply far beyond
        // the 1.05 at which cover ends.
        var across = half > 0.004f ? (distance - radius) / half : 9;
        var hairs = 0.5f + 0.5f * noise.At(along * 4, across * 4.5f) + 0.2f * noise.At(along * 9, across * 11);
        // The threshold climbs along the way, so more and more hairs drop out towards the end. A
        // cover of 0.12 remains even where all are dry.
        var dry = Ease.Step(0.9f * along - 0.15f, 0.9f * along + 0.25f, hairs + 0.15f);
        return new(Ease.Step(1.05f, 0.75f, MathF.Abs(across)) * (0.12f + 0.88f * dry), 0.7f + 0.3f * hairs);
    }

    /// <summary>The front of a shove through the air, a short arc.</summary>
    static Dab Wave(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        // A long rise from 0.55 and a steep fall after 0.86 make the outer side the sharp one.
        // Direction enters only through the grain.
        var front = Ease.Step(0.55f, 0.86f, distance) * Ease.Step(0.94f, 0.86f, distance);
        return new(front * front * (0.85f + 0.15f * noise.At(MathF.Atan2(y, x) * 5, distance * 3)));
    }

    /// <summary>The front of a blow that runs outwards from a body: a thin ring, open on some sides.</summary>
    static Dab Shock(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        // Noise is read by the direction as a point on a circle, not by its angle, so the rays
        // meet without a seam. The lower bound avoids dividing by zero in the middle.
        var (wayX, wayY) = (x / Math.Max(distance, 0.001f), y / Math.Max(distance, 0.001f));
        var ray = Math.Clamp(0.5f + 0.8f * noise.At(wayX * 6 + 30, wayY * 6), 0, 1);
        var front = 0.87f + 0.03f * ray;
        var open = Ease.Step(-0.25f, 0.35f, noise.At(wayX * 1.3f + 4, wayY * 1.3f));
        // From 0 at the front to 1 where the trail ends, 0.08 to 0.24 farther inwards: strong rays
        // trail longer.
        var behind = (front - distance) / (0.08f + 0.16f * ray);
        var rim = 0.6f * MathF.Exp(-MathF.Pow((front - distance) / 0.022f, 2));
        var body = behind is > 0 and < 1 ? 0.4f * MathF.Pow(1 - behind, 2) * ray : 0;
        return new(open * Math.Max(rim * (0.45f + 0.55f * ray), body), 1, 0.8f * rim * ray);
    }

    static Dab Ripple(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y) + 0.02f * noise.At(x * 3, y * 3);
        // Crests lie 0.3 apart, at distances of 0.84, 0.54 and 0.24. The fifth power narrows them
        // to thin rings with wide gaps.
        var rings = MathF.Pow(0.5f + 0.5f * MathF.Cos((distance - 0.84f) * 21), 5);
        return new(rings * Ease.Step(0.1f, 0.8f, distance) * Ease.Step(0.95f, 0.85f, distance));
    }

    static Dab Spark(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        // A tight core plus a wide halo; together they exceed 1 in the middle and are clamped. The
        // small subtraction and the step below bring the halo to 0 before the field ends.
        return new(Math.Clamp(0.9f * MathF.Exp(-distance * distance * 26) + 0.5f * MathF.Exp(-distance * 4.2f) - 0.012f, 0, 1)
            * Ease.Step(1, 0.6f, distance),
            Heat: 0.5f * Ease.Step(0.4f, 0, distance));
    }

    static Dab Glint(float x, float y, int variant)
    {
        var (nearX, nearY) = (MathF.Abs(x), MathF.Abs(y));
        var rays = Ray(nearX, nearY) + Ray(nearY, nearX);
        return new(Math.Clamp(rays + 0.8f * MathF.Exp(-(x * x + y * y) * 30), 0, 1), Heat: MathF.Exp(-(x * x + y * y) * 9));

        // The factor grows 16 times from the middle to the end, so a ray narrows to a quarter of
        // its width as it runs out.
        static float Ray(float along, float across) => Ease.Step(0.95f, 0, along) * MathF.Exp(-across * across * 900 * (0.2f + along * 3));
    }

    /// <summary>The light around a blade that stands upright; the blade itself stays as it is.</summary>
    static Dab Sheen(float x, float y, int variant)
    {
        // Light peaks at 0.3 to either side. Inwards it falls off three times as fast as outwards,
        // so almost nothing is left on the middle line.
        var beside = (MathF.Abs(x) - 0.3f) / (MathF.Abs(x) < 0.3f ? 0.07f : 0.22f);
        return new(0.3f * MathF.Exp(-beside * beside) * Ease.Step(1, 0.6f, MathF.Abs(y)));
    }

    static Dab Beam(float x, float y, int variant)
    {
        var up = (y + 1) / 2;
        // The noise changes quickly across and hardly upwards, which draws it out into upright
        // shafts.
        var shafts = 0.72f + 0.5f * noise.At(x * 5 + 3, up * 0.6f);
        return new(MathF.Exp(-x * x * 7) * shafts * Ease.Step(1, 0.15f, up) * Ease.Step(0, 0.06f, up));
    }

    /// <summary>A circle around someone's feet, with four points that look inwards.</summary>
    static Dab Mark(float x, float y, int variant)
    {
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau * 4);
        var side = turn - MathF.Round(turn);                                          // from -0.5 to 0.5 around each point
        var edge = 0.018f * noise.At(turn * 3, distance * 4);
        // The ring is left open around each of the four points, which fill these gaps.
        var ring = Line(distance + edge, 0.80f, 0.032f) * Ease.Step(0.10f, 0.16f, MathF.Abs(side));
        var thin = Line(distance, 0.90f, 0.012f) * 0.7f;
        // The allowed distance from 0.78 shrinks as one moves sideways and is used up at a side of
        // about 0.12, which gives each point its taper.
        var point = Ease.Step(0.17f - MathF.Abs(side) * 1.45f, 0.14f - MathF.Abs(side) * 1.45f, MathF.Abs(distance + edge - 0.78f));
        return new(Math.Max(Math.Max(ring, thin), point) * (0.82f + 0.18f * noise.At(x * 9, y * 9)));
    }

    /// <summary>
    /// The cover of a line around a place: full up to half - 0.004 and gone at half + 0.014. A half
    /// of 0.004 is therefore full only at its very centre.
    /// </summary>
    static float Line(float at, float place, float half) => Ease.Step(half + 0.014f, half - 0.004f, MathF.Abs(at - place));

    /// <summary>The circle in which people join their forces, with eight signs and turning halves.</summary>
    static Dab Seal(float x, float y, int variant)
    {
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y) / MathF.Tau * 8);
        var edge = 0.006f * noise.At(x * 12, y * 12);
        var cover = Math.Max(Line(distance + edge, 0.92f, 0.014f), Line(distance + edge, 0.50f, 0.010f));
        cover = Math.Max(cover, Line(distance, 0.87f, 0.004f) * 0.7f);

        // The mask turns negative eighths into 0 to 7: -1 becomes 7, and both -4 and 4 become 4,
        // so the sign at the bottom is the same from either side of the angle's jump.
        var sign = (int)MathF.Round(turn) & 7;
        // An arc length instead of an angle, so the three bars of a sign are equally long although
        // they lie at different distances.
        var (along, across) = ((turn - MathF.Round(turn)) / 8 * MathF.Tau * distance, distance);
        for (var bar = 0; bar < 3; bar++)
        {
            var line = Line(across + edge, 0.60f + bar * 0.085f, 0.017f) * Ease.Step(0.155f, 0.145f, MathF.Abs(along));
            // Each bit of the sign's number stands for one bar, the lowest for the innermost, and
            // a 0 breaks it in the middle. Sign 5, binary 101, has only its middle bar broken.
            if ((sign >> bar & 1) == 0) line *= Ease.Step(0.018f, 0.028f, MathF.Abs(along));
            cover = Math.Max(cover, line);
        }

        // The halves in the middle: two drops that follow each other, as thin as breath.
        var upper = MathF.Sqrt(x * x + (y - 0.23f) * (y - 0.23f));
        var lower = MathF.Sqrt(x * x + (y + 0.23f) * (y + 0.23f));
        // The left half, plus the small upper circle and minus the small lower one. Both have
        // radius 0.23 and touch in the middle, which bends the border into an S.
        var isLeft = upper < 0.23f || x < 0 && lower > 0.23f;
        var eye = upper < 0.06f ? -1 : lower < 0.06f ? 1 : 0;
        // The filled half leaves out the upper eye, and the lower eye is filled although it lies
        // in the clear half.
        if (distance < 0.46f && (isLeft && eye >= 0 || eye > 0)) cover = Math.Max(cover, 0.42f * Ease.Step(0.46f, 0.44f, distance));
        return new(cover * (0.8f + 0.2f * noise.Cloud(x * 7, y * 7, 2)));
    }

    /// <summary>Earth that broke from a blow in its middle: torn soil, and fine cracks that run on from it.</summary>
    static Dab Crack(float x, float y, int variant)
    {
        var distance = MathF.Sqrt(x * x + y * y);
        var soil = noise.Cloud(x * 5, y * 5, 4);
        var torn = 0.6f * Ease.Step(0.62f, 0.12f, distance + 0.30f * soil);
        // The distance is below 0 inside a crack, so the step runs from faint just outside the
        // edge to full a little way in; noise makes the edge crumble.
        var crack = Ease.Step(0.016f, -0.006f, NearestCrack(x, y) + 0.008f * noise.At(x * 24, y * 24)) * Ease.Step(0.95f, 0.4f, distance);
        return new(Math.Max(torn * (0.6f + 0.4f * noise.At(x * 30, y * 30)), 0.8f * crack), 0.7f + 0.3f * soil);
    }

    /// <summary>The distance to the edge of the nearest crack; below 0 inside of one.</summary>
    static float NearestCrack(float x, float y)
    {
        // The seed is fixed, so every call finds the same net of cracks; with another seed per
        // place, no line would hold together.
        var chance = new Random(3);
        var nearest = 1f;
        for (var arm = 0; arm < 13; arm++)
        {
            var (turn, reach) = ((arm + 0.9f * chance.NextSingle()) / 13 * MathF.Tau, 0.35f + 0.6f * chance.NextSingle());
            var (fromX, fromY) = (0f, 0f);
            for (var step = 1; step <= 4; step++)
            {
                // The bend is added to the direction itself and carries over into the next steps,
                // so a crack wanders instead of trembling around a straight line. One step turns
                // by at most 0.8 radians, about 46 degrees.
                var (sin, cos) = MathF.SinCos(turn += 0.8f * Between(chance));
                var (toX, toY) = (fromX + cos * reach / 4, fromY + sin * reach / 4);
                // The four pieces get thinner outwards: 0.03, 0.0225, 0.015 and 0.0075.
                var width = 0.03f * (1 - (step - 1) / 4f);
                nearest = Math.Min(nearest, ToSegment(x - fromX, y - fromY, toX - fromX, toY - fromY) - width * 0.5f);
                (fromX, fromY) = (toX, toY);
            }
        }
        // Never above 1, the starting value, which is far outside any crack for the caller's step.
        return nearest;
    }

    /// <summary>
    /// Both the place and the end are given relative to the segment's start. The segment must have
    /// some length, as there is no guard against dividing by zero; the pieces of a crack are at
    /// least 0.0875 long.
    /// </summary>
    static float ToSegment(float x, float y, float toX, float toY)
    {
        var share = Math.Clamp((x * toX + y * toY) / (toX * toX + toY * toY), 0, 1);
        return MathF.Sqrt(MathF.Pow(x - toX * share, 2) + MathF.Pow(y - toY * share, 2));
    }

    /// <summary>
    /// Takes exactly one draw and gives a number from -1 up to, but not including, 1.
    /// </summary>
    static float Between(Random chance) => chance.NextSingle() * 2 - 1;
}
