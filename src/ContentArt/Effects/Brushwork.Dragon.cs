/*
 * Paints a dragon as a function of one point: Serpent turns picture coordinates into a distance
 * along the dragon and a height, bends them, and asks Body, Mane, Limbs and Skull for a Dab of
 * cover, light and heat. The parts are laid over each other in that order. Their shapes come from
 * two soft masks, Oval and Pointed, which give 1 within and 0 outside by calling Ease.Step with
 * the larger edge first. Nothing is kept between points.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>The dragon that swims along strokes. Its lengths are in heights of the picture.</summary>
static partial class Brushwork
{
    const float DragonLength = 8;

    /// <summary>
    /// The whole dragon, from its snout on the left to the tuft of its tail: deep within, bright where it turns away, and hot along the belly.
    /// </summary>
    static Dab Serpent(float x, float y, int variant)
    {
        // With x from -1 to 1 and y from -1 to 1, along runs from 0 to 8 and up from -0.5 to 0.5,
        // so one unit is the same length both ways.
        var (along, up) = ((x + 1) / 2 * DragonLength, y / 2);
        // Bends the space rather than each part, so mane, limbs and body stay together. The sway
        // fades in between 1 and 2.5, which keeps the snout still.
        up -= 0.05f * MathF.Sin(along * 1.5f) * Ease.Step(1, 2.5f, along);
        var dragon = Body(along, up);
        // Later parts hide earlier ones by their cover, so the skull ends up on top. Cover takes
        // the larger value, which keeps the outline whole where two parts overlap.
        foreach (var part in (ReadOnlySpan<Dab>)[Mane(along, up), Limbs(along, up), Skull(along, up)])
            if (part.Cover > 0.02f) dragon =
                new(Math.Max(dragon.Cover, part.Cover), Ease.Mix(dragon.Light, part.Light, part.Cover), Ease.Mix(dragon.Heat, part.Heat, part.Cover));
        return dragon;
    }

    static Dab Body(float along, float up)
    {
        // Half the body's thickness: it swells behind the head, is about 0.15 at 1.8, and thins to
        // 0 at 7.6. The clamp keeps the power from a negative base beyond that.
        var half = 0.17f * Ease.Step(0.5f, 1.8f, along) * MathF.Pow(Math.Clamp((7.6f - along) / 7, 0, 1), 0.6f);
        // Adds a crest of spikes, one every 1/2.6 or about 0.38: each rises with the square and
        // drops over its last 14%. The first two steps fade the row out at neck and tail.
        var spine = half + 0.15f * Ease.Step(1.2f, 2, along) * Ease.Step(7.6f, 5, along) * MathF.Pow(along * 2.6f % 1, 2)
            * Ease.Step(1, 0.86f, along * 2.6f % 1);
        var cover = up > 0 ? Ease.Step(spine + 0.01f, spine - 0.01f, up) : Ease.Step(half + 0.01f, half - 0.01f, -up);
        // Must stay ahead of the division by half, which is 0 before 0.5 and after 7.6.
        if (half < 0.004f) return new(0);
        var across = up / half;
        var belly = Ease.Step(-0.40f, -0.55f, across);
        var plates = Ease.Step(0, 0.35f, along * 7 % 1);
        var rim = Ease.Step(0.70f, 1, MathF.Abs(across));
        // Scales gets the height as a share of the thickness, so the number of rows stays the same
        // where the body thins.
        var skin = 0.52f + 0.30f * across + 0.22f * Scales(along, across * 0.17f);
        return new(cover, Ease.Mix(Ease.Mix(skin, 0.6f + 0.4f * plates, belly), 1, rim), Math.Max(0.35f * belly * plates, 0.6f * rim));
    }

    /// <summary>The dragon's head.</summary>
    static Dab Skull(float along, float up)
    {
        var throat = Pointed(along, up, 0.90f, -0.06f, 0.50f, -0.11f, 0.05f, 0.05f);
        var horn = Math.Max(Pointed(along, up, 0.95f, 0.16f, 1.75f, 0.42f, 0.05f, 0.005f),
            Pointed(along, up, 1.05f, 0.10f, 1.95f, 0.27f, 0.04f, 0.005f));
        var brow = Math.Max(Pointed(along, up, 0.56f, 0.10f, 0.98f, 0.20f, 0.012f, 0.03f),
            Pointed(along, up, 0.16f, 0.12f, 0.50f, 0.10f, 0.018f, 0.006f));
        var teeth = 0f;
        for (var tooth = 0; tooth < 5; tooth++)
        {
            var (at, length) = (0.22f + 0.10f * tooth, tooth == 0 ? 0.12f : 0.07f);
            // Upper teeth hang down and lower ones rise, set 0.09 further back to fall between
            // them. The first pair is longer, 0.12 against 0.07, and the lower roots climb by 0.02
            // a tooth along the slanting jaw.
            teeth = Math.Max(teeth, Pointed(along, up, at, -0.02f, at + 0.02f, -0.04f - length, 0.024f, 0.002f));
            teeth = Math.Max(teeth, Pointed(along, up, at + 0.09f, -0.20f + 0.02f * tooth, at + 0.08f,
                -0.20f + 0.02f * tooth + length, 0.020f, 0.002f));
        }
        var eye = Oval(along, up, 0.72f, 0.085f, 0.10f, 0.05f);
        var pupil = Oval(along, up, 0.70f, 0.09f, 0.028f, 0.028f);
        var nostril = Oval(along, up, 0.22f, 0.07f, 0.035f, 0.022f);

        // The same outline twice, the second drawn in by 0.035; what lies in the first but not in
        // the second becomes the bright rim.
        var (face, within) = (Face(along, up, 0), Face(along, up, 0.035f));
        var cheek = Oval(along, up, 0.93f, -0.01f, 0.15f, 0.09f) * Ease.Step(0.82f, 1.05f, along);
        // Teeth are cut by the face's mask, so they show only in the open mouth.
        var bright = Math.Max(Math.Max(horn, Whisker(along, up)), Math.Max(Math.Max(brow, teeth * (1 - face)), pupil));
        // Outside the face the light is 0.03, which leaves throat and mouth dark. Eye and nostril
        // take away up to 95%, and the pupil is put back through bright.
        var skin = Ease.Mix(0.03f, 0.50f + 1.6f * up + 0.14f * Scales(along, up) + 0.25f * cheek, face) * (1 - 0.95f * Math.Max(eye, nostril));
        var rim = face * (1 - within);
        return new(Math.Max(Math.Max(face, throat), bright), Ease.Mix(skin, 1, Math.Max(bright, 0.8f * rim)), Math.Max(0.8f * bright, 0.3f * rim));
    }

    /// <param name="inset">How far the outline is drawn in.</param>
    static float Face(float along, float up, float inset)
    {
        // The inset must stay below 0.06, the smallest half axis here, since Oval divides by what
        // is left.
        var skull = Oval(along, up, 0.86f, 0.05f, 0.34f - inset, 0.17f - inset);
        var snout = Math.Max(Oval(along, up, 0.50f, 0.03f, 0.36f - inset, 0.085f - inset),
            Oval(along, up, 0.24f, 0.07f, 0.09f - inset, 0.06f - inset));
        return Math.Max(Math.Max(skull, snout), Pointed(along, up, 0.95f, -0.10f, 0.28f, -0.23f, 0.065f - inset, 0.03f - inset));
    }

    static float Whisker(float along, float up)
    {
        var share = (along - 0.25f) / 1.3f;
        if (share is < 0 or > 1) return 0;
        var half = 0.022f * (1 - share);
        // The curve drops fast at first and then levels out, about 0.44 below the middle at its
        // end, while the hair thins to nothing.
        return Ease.Step(half + 0.008f, half - 0.008f, MathF.Abs(up + 0.46f * (1 - MathF.Exp(-3 * share))));
    }

    /// <summary>The dragon's mane: locks that stream from behind the head, and from the end of the tail.</summary>
    static Dab Mane(float along, float up)
    {
        var (cover, heat) = (0f, 0f);
        for (var strand = -5; strand <= 5; strand++)
        {
            // Outer strands are shorter, and odd ones 0.14 longer for a ragged edge: strand 5
            // gives 1 - 0.45 + 0.14 = 0.69. The bit test holds for negative odd numbers too.
            var (side, away) = (strand / 5f, 1 - 0.45f * MathF.Abs(strand / 5f) + 0.14f * (strand & 1));
            Add(0.98f, 0.04f + 0.12f * side, 0.6f * away, 0.13f * side, 0.05f);
            Add(7.0f, 0.03f * side, 0.42f * away, 0.10f * side, 0.03f);
        }
        return new(cover, 0.8f + 0.2f * heat, heat);

        void Add(float fromX, float fromY, float length, float aside, float width)
        {
            // Skips strands too far away to matter. A lock ends 2.1 lengths behind its root, so
            // 2.3 leaves room for its soft edge.
            if (along < fromX - 0.1f || along > fromX + 2.3f * length) return;
            var (bendX, bendY) = (fromX + length, fromY + aside);
            var root = Pointed(along, up, fromX, fromY, bendX, bendY, width, 0.7f * width);
            var end = Pointed(along, up, bendX, bendY, bendX + 1.1f * length, bendY + 0.35f * aside + 0.05f, 0.7f * width, 0.002f);
            cover = Math.Max(cover, Math.Max(root, end));
            // A narrower lock within the lock gives the hot core, at most 0.7.
            heat = Math.Max(heat, 0.7f
                * Math.Max(Pointed(along, up, fromX, fromY, bendX, bendY, 0.35f * width, 0.25f * width),
                    Pointed(along, up, bendX, bendY, bendX + 0.9f * length, bendY + 0.3f * aside + 0.04f, 0.25f * width, 0)));
        }
    }

    static Dab Limbs(float along, float up)
    {
        var (cover, claws) = (0f, 0f);
        foreach (var shoulder in (ReadOnlySpan<float>)[2.6f, 5])
        {
            // Both legs are drawn from their own shoulder: back to the knee at 0.42, forward to
            // the foot at 0.12, then three claws fanned out towards the head.
            var from = along - shoulder;
            cover = Math.Max(cover, Pointed(from, up, 0, -0.06f, 0.42f, -0.27f, 0.075f, 0.045f));
            cover = Math.Max(cover, Pointed(from, up, 0.42f, -0.27f, 0.12f, -0.38f, 0.045f, 0.03f));
            for (var claw = -1; claw <= 1; claw++)
                claws = Math.Max(claws, Pointed(from, up, 0.12f, -0.38f, -0.13f, -0.41f + 0.05f * claw, 0.022f, 0.004f));
        }
        return new(Math.Max(cover, claws), Ease.Mix(0.30f + 0.35f * Scales(along, up), 1, claws), 0.7f * claws);
    }

    /// <summary>The brightness of overlapping scales, each brighter towards its round end.</summary>
    static float Scales(float along, float up)
    {
        // Floor keeps rows right below the middle, where up is negative: -0.03 gives row -1 and
        // aside -0.04. Each row is shifted by half a scale against the next, and the square of
        // aside rounds the ends.
        var row = MathF.Floor(up * 18);
        var aside = up * 18 - row - 0.5f;
        var share = (20 - along * 11 + 0.5f * row - 2 * aside * aside) % 1;
        return share * share;
    }

    /// <summary>
    /// The edge is a share of the size, so larger ovals are softer; neither half axis may be 0.
    /// </summary>
    static float Oval(float x, float y, float atX, float atY, float halfX, float halfY) =>
        Ease.Step(1.08f, 0.92f, MathF.Sqrt(MathF.Pow((x - atX) / halfX, 2) + MathF.Pow((y - atY) / halfY, 2)));

    /// <summary>A limb between two points that thins out towards the second one.</summary>
    static float Pointed(float x, float y, float fromX, float fromY, float toX, float toY, float first, float last)
    {
        var (wayX, wayY) = (toX - fromX, toY - fromY);
        // The two points must differ, or this divides 0 by 0. Clamping gives both ends round caps.
        var share = Math.Clamp(((x - fromX) * wayX + (y - fromY) * wayY) / (wayX * wayX + wayY * wayY), 0, 1);
        // Halfway along a horn from 0.05 to 0.005 this is 0.0275, the distance at which cover is
        // one half.
        var half = Ease.Mix(first, last, share);
        return Ease.Step(half + 0.008f, half - 0.008f, ToSegment(x - fromX, y - fromY, wayX, wayY));
    }
}
