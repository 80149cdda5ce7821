/*
 * Shapes six of the hats that Make picks by number, each as one MeshSketch already in place on the
 * head. Points on the head come from head.Skull, Around and Brow, where 180 degrees is the front
 * and 0 the back; points above it are offsets from Crest, with X sideways and Z ahead. A part gets
 * its pattern and dye from Wear before it joins parts of another material. Nothing is bound to the
 * skeleton here: Make ties the finished hat to the head bone.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>The hats that are given for fame.</summary>
sealed partial class Hat
{
    /// <summary>
    /// Bowl and neck guard come from Helmet. Any metal but Steel makes Helmet leave out its own
    /// plume, so the red one added here, half as large again, is the only one.
    /// </summary>
    MeshSketch General(Dyes dyes)
    {
        var gold = new MeshSketch();
        // The ribs stand 60 degrees apart and leave the front, at 180, free for the ornament. They
        // start 0.032 to 0.036 above the skull, where the bowl lies at 0.022 to 0.030, so they are
        // not sunk in it.
        foreach (var degrees in new[] { 30f, 90f, 150f, 210f, 270f, 330f })
            gold.Add(MeshSketch.Tube(Tailor.Curve([head.Skull(0.72f, degrees, 0.032f), head.Skull(0.90f, degrees, 0.036f),
                Crest + new Vector3(0, 0.042f, 0)], 2),
                _ => new(0.0045f, 0.0035f), 4, hasEnds: false));
        gold.Add(MeshSketch.Loft([Around(0.70f, 0.44f, 0.022f), Around(0.73f, 0.47f, 0.052f), Around(0.77f, 0.51f, 0.030f)], false, false));
        var brow = head.Skull(0.80f, 180, 0.040f);
        // Each horn narrows from 0.020 at the brow to 0.001 at its tip; 1.05 instead of 1 keeps
        // the end from shrinking to nothing.
        foreach (var side in new[] { -1f, 1f })
            gold.Add(MeshSketch.Tube(Tailor.Curve([brow, brow + new Vector3(side * 0.060f, 0.035f, 0.012f),
                brow + new Vector3(side * 0.078f, 0.145f, 0.004f)], 3),
                share => new(0.019f * (1.05f - share), 0.005f), 5, up: Vector3.UnitZ));
        gold.Add(MeshSketch.Sphere(1, 8, 5).Scale(0.022f, 0.022f, 0.010f).Move(brow + new Vector3(0, 0.004f, 0.004f)));
        return Helmet(dyes, Black).Add(gold.Smooth(60).Wear(Pattern.Metal, dyes[Gold])).Add(Plume(dyes, dyes[Red], 1.5f));
    }

    /// <summary>A golden bird over the forehead, with strings of pearls beside the face.</summary>
    MeshSketch Phoenix(Dyes dyes)
    {
        var gold = Diadem();
        // Each feather springs from the breast, runs along the hair over the one before it, and lifts its tip.
        for (var feather = 0; feather < 5; feather++)
            foreach (var side in new[] { -1f, 1f })
            {
                // Later feathers reach further round and lie lower: the first ends 27 degrees from
                // the middle at height 0.074, the fifth 71 degrees away at 0.026.
                var (reach, high) = (feather * 11f, 0.074f - 0.012f * feather);
                var tip = Brow(side * (27 + reach), high);
                Vector3[] way = [Brow(side * 4, 0.026f), Brow(side * (11 + 0.4f * reach), 0.030f + 0.25f * high),
                    Brow(side * (21 + 0.8f * reach), 0.022f + 0.65f * high), tip + new Vector3(side * 0.004f, 0.014f, 0)];
                // A feather is full from a share of 0.35 on and then tapers to about 0.0005, as
                // 1.02 keeps the power above 0. The level direction away from the crest is its up,
                // so its flat side lies along the head on whichever side it is.
                gold.Add(MeshSketch.Tube(Tailor.Curve(way, 3),
                    share => new(0.0082f * MathF.Min(0.3f + 2 * share, 1) * MathF.Pow(1.02f - share, 0.7f), 0.0016f), 4,
                    up: Vector3.Normalize((tip - Crest) with { Y = 0 })).Smooth(40));
            }
        var heart = Brow(0, 0.03f);
        // The bird's neck rises from the breast, and its last two points run forward for the head
        // while the tube thins to a fifth.
        gold.Add(MeshSketch.Tube(Tailor.Curve([heart, heart + new Vector3(0, 0.030f, 0.016f), heart + new Vector3(0, 0.056f, 0.012f),
            heart + new Vector3(0, 0.068f, 0.026f), heart + new Vector3(0, 0.062f, 0.040f)], 3),
            share => new(0.0062f * (1 - 0.8f * share)), 6).Smooth(70));
        var pearls = new MeshSketch();
        // Each side has two strings, and the larger pearl ends each. The longer one hangs 0.004 +
        // 9 * 0.0085 = 0.0805 below the diadem.
        foreach (var side in new[] { -1f, 1f })
            foreach (var (degrees, count) in new[] { (72f, 7), (80f, 10) })
                for (var pearl = 0; pearl < count; pearl++)
                    pearls.Add(MeshSketch.Sphere(pearl == count - 1 ? 0.0062f : 0.0036f, 5, 3)
                        .Move(Brow(side * degrees, 0) + new Vector3(side * 0.004f, -0.004f - pearl * 0.0085f, 0)));
        return gold.Wear(Pattern.Metal, dyes[Gold]).Add(Gem(0.0100f).Wear(Pattern.Jade, dyes[Red])).Add(pearls.Wear(Pattern.Jade, dyes[White]))
            .Add(new Hair(figure, head).Crown(0.93f, dyes, size: 1.35f));
    }

    /// <summary>Antlers beside a diadem, and a high crown over the knot of the hair.</summary>
    MeshSketch Dragon(Dyes dyes)
    {
        var gold = Diadem();
        foreach (var (degrees, high, lean) in new[] { (0f, 0.044f, 0f), (12f, 0.034f, 24f), (-12f, 0.034f, -24f) })
            gold.Add(Leaf(degrees, high, lean, 0.0095f));
        // A cut holds its height over the crest, its width, its depth and how far back it lies, so
        // the crown leans backwards as it rises. The last cut is lower and smaller than the one
        // before it, which sinks the top inside the rim.
        gold.Add(MeshSketch.Loft([.. new[] { (0.004f, 0.034f, 0.036f, 0.016f), (0.034f, 0.031f, 0.034f, 0.018f),
            (0.068f, 0.035f, 0.028f, 0.028f), (0.092f, 0.044f, 0.016f, 0.046f), (0.088f, 0.038f, 0.010f, 0.046f) }
            .Select(cut => MeshSketch.Ring(Crest + new Vector3(0, cut.Item1, -0.004f - cut.Item4), cut.Item2, cut.Item3, 14))], startCap: false));
        foreach (var side in new[] { -1f, 1f })
        {
            var root = Brow(side * 42, 0.030f);
            // Only the first measure is mirrored by the side; the last is subtracted because Z
            // points ahead.
            Vector3 At(float aside, float up, float back) => root + new Vector3(side * aside, up, -back);
            // The short tine starts close to the middle between the second and third points of the
            // antler, so it must move along if those are changed.
            gold.Add(MeshSketch.Tube(Tailor.Curve([root, At(0.034f, 0.034f, 0.020f), At(0.046f, 0.084f, 0.046f),
                At(0.034f, 0.132f, 0.070f)], 3), share => new(0.0074f * (1.05f - share)), 6))
                .Add(MeshSketch.Tube([At(0.040f, 0.058f, 0.032f), At(0.072f, 0.090f, 0.028f)], share => new(0.0046f * (1.05f - share)), 5));
        }
        // The pin crosses the crown at 0.036, next to its narrowest cut at 0.034, and shares the
        // jade with the gem.
        return gold.Smooth(50).Wear(Pattern.Metal, dyes[Gold])
            .Add(MeshSketch.Tube([Crest + new Vector3(-0.080f, 0.036f, -0.022f), Crest + new Vector3(0.080f, 0.036f, -0.022f)], 0.0040f, 6)
                .Add(Gem(0.0100f)).Wear(Pattern.Jade, dyes[Jade]));
    }

    /// <summary>A wolf's head whose pelt falls on the shoulders.</summary>
    MeshSketch Wolf(Dyes dyes)
    {
        // The lowest ring stays close to the head around the face, but takes the wider points,
        // 0.070 from the skull, at the sides and behind, where the pelt has to clear neck and
        // shoulders.
        Vector3[] neck = [.. Around(0.76f, 0.10f, 0.024f).Zip(Around(0.76f, 0.06f, 0.070f), (near, far) => near.Z > Crest.Z + 0.03f ? near : far)];
        var hood = MeshSketch.Loft([neck, Around(0.78f, 0.30f, 0.030f), Around(0.88f, 0.70f, 0.034f), Around(0.97f, 0.90f, 0.034f),
            MeshSketch.Ring(Crest + new Vector3(0, 0.034f, 0), 0.012f, 0.012f, 14)]);
        var brow = head.Skull(0.90f, 180, 0.020f);
        // The snout is built upright and then tipped by 104 degrees, ahead and slightly down: its
        // end at 0.090 comes to about 0.087 ahead and 0.022 below the brow. The nose is placed to
        // match that.
        hood.Add(MeshSketch.Loft([MeshSketch.Ring(Vector3.Zero, 0.052f, 0.036f, 8), MeshSketch.Ring(new(0, 0.050f, 0), 0.034f, 0.024f, 8),
            MeshSketch.Ring(new(0, 0.090f, 0), 0.019f, 0.013f, 8)]).Turn(Vector3.UnitX, 104).Move(brow));
        foreach (var side in new[] { -1f, 1f })
            hood.Add(MeshSketch.Cone(0.036f, 0.072f, 6).Scale(1, 1, 0.55f).Turn(Vector3.UnitZ, side * -20)
                .Move(head.Skull(0.92f, 180 + side * 66, 0.024f)));
        var dark = MeshSketch.Sphere(0.011f, 6, 4).Move(brow + new Vector3(0, -0.014f, 0.088f));
        foreach (var side in new[] { -1f, 1f }) dark.Add(MeshSketch.Sphere(0.007f, 5, 4).Move(brow + new Vector3(side * 0.024f, 0.020f, 0.034f)));
        return hood.Smooth(60).Wear(Pattern.Fur, dyes[Fur]).Add(dark.Wear(Pattern.Jade, dyes[Black]));
    }

    MeshSketch Festival(Dyes dyes)
    {
        var rim = Crest + new Vector3(0, -0.060f, 0.004f);
        // One outline makes both faces of the brim: it runs out along the underside to 0.225,
        // turns, comes back on top to 0.108 and climbs the crown.
        var felt = MeshSketch.Lathe([new(0.10f, -0.004f), new(0.225f, 0.016f), new(0.222f, 0.022f), new(0.108f, 0.008f),
            new(0.100f, 0.060f), new(0.070f, 0.094f),
            new(0.002f, 0.102f)], 16).Smooth(45).Move(rim).Wear(Pattern.Weave, dyes[Black]);
        var gold = MeshSketch.Lathe([new(0.112f, 0.008f), new(0.112f, 0.022f), new(0.107f, 0.022f)], 16).Move(rim)
            .Add(MeshSketch.Lathe([new(0.020f, 0.098f), new(0.022f, 0.108f), new(0.008f, 0.120f), new(0.013f, 0.134f),
                new(0.001f, 0.150f)], 8).Move(rim)).Wear(Pattern.Metal, dyes[Gold]);
        var feathers = new MeshSketch();
        // The feathers start beside the knob and sweep backwards, none of them to the negative
        // side. Their width follows a sine that stops at 2.9, short of half a turn, so it never
        // falls below 0.003.
        foreach (var (side, longest) in new[] { (0.5f, 0.26f), (1f, 0.22f), (0f, 0.21f) })
            feathers.Add(MeshSketch.Tube(Tailor.Curve([rim + new Vector3(0, 0.115f, -0.01f),
                rim + new Vector3(0.03f * side, 0.13f + longest * 0.45f, -0.05f),
                rim + new Vector3(0.07f * side, 0.12f + longest * 0.62f, -0.06f - longest * 0.5f)], 3),
                share => new(0.003f + 0.019f * MathF.Sin(share * 2.9f), 0.003f), 4, up: Vector3.UnitZ));
        return felt.Add(gold).Add(feathers.Smooth(60).Wear(Pattern.Fur, dyes.Tribe)).Add(Strap(0.98f).Wear(Pattern.Weave, dyes[Red]));
    }

    MeshSketch Tiger(Dyes dyes)
    {
        var mask = Face(Dyes.Hex("D98A34"));
        foreach (var side in new[] { -1f, 1f })
        {
            // Face has no ears, so they are added here. Their middle at 0.78 is above the mask's
            // edge, which is at about 0.71 there.
            mask.Add(MeshSketch.Sphere(1, 8, 5).Scale(0.026f, 0.030f, 0.010f).Move(head.Skull(0.78f, 180 + side * 48, 0.016f))
                .Wear(Pattern.Plain, dyes[Black]));
            // The side mirrors both the place and the lean of a stripe. Stripes lie 0.0025 further
            // out than the mask's 0.015, or they would sink into it.
            foreach (var (height, degrees, lean) in new[] { (0.66f, 12f, 62f), (0.60f, 34f, 20f), (0.50f, 40f, -4f), (0.40f, 42f, -22f) })
                mask.Add(MeshSketch.Sphere(1, 6, 3).Scale(0.018f, 0.0042f, 0.004f).Turn(Vector3.UnitZ, side * lean)
                    .Move(head.Skull(height, 180 + side * degrees, 0.0175f)).Wear(Pattern.Plain, dyes[Black]));
        }
        return mask;
    }
}
