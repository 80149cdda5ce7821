/*
 * Builds the keyframes for how wolves wait and how boars wait, take a heavy blow and die.
 * MakeBeast picks Lurk as the wolves' idle motion, and Scrape, ShrugOff and Plough for the boars.
 * Each property varies a base stance (stand, lurking or bowed) and pairs the variants with frame
 * numbers. Lurk and Scrape start and end in the same stance, so they repeat without a jump. Plough
 * alone depends on the animal's own measures, because it ends in Fallen.
 */
namespace Vantor.ContentArt.Creatures;

/// <summary>What wolves and boars do while they face somebody, and how each of them falls.</summary>
sealed partial class BeastActs
{
    static readonly Stance lurking = stand with
    {
        Trunk = new(0, -0.125f, 0.03f), Turn = new(7, 0, 0), Neck = new(26, 0, 0), Head = new(-26, 0, 0), Jaw = 9, TailRise = -12,
        LeftFore = new() { At = new(0.085f, 0, 0.13f) }, RightFore = new() { At = new(0.085f, 0, -0.05f) },
        LeftHind = new() { At = new(0.05f, 0, -0.06f) }, RightHind = new() { At = new(0.05f, 0, 0.08f) },
    };

    /// <summary>Stands low over its forepaws, takes the scent, looks round and shows its teeth.</summary>
    public BeastMotion Lurk
    {
        get
        {
            // The trunk sinks 0.015 of the height further and shifts to one side, so the animal
            // doesn't freeze between its larger gestures.
            var breath = lurking with { Trunk = new(0.014f, -0.140f, 0.032f), Turn = new(7, 0, 1.5f), Neck = new(29, 3, 0), TailSide = 12 };
            var scent = lurking with { Trunk = new(0.01f, -0.110f, 0.05f), Jaw = 2, Neck = new(6, 8, 0), Head = new(-20, 4, 4), TailRise = -4 };
            // Differs from scent by 4 degrees at the neck and 5 at the head; switching between
            // them every 5 or 6 frames from 58 to 80 makes the sniffing.
            var sniff = scent with { Neck = new(2, 8, 0), Head = new(-15, 4, 4), Jaw = 3 };
            var aside = lurking with
                { Trunk = new(-0.014f, -0.120f, 0.02f), Bend = new(0, 5, 0), Neck = new(16, 24, 0), Head = new(-14, 14, 8), TailSide = -14 };
            // The lowest trunk of this motion, and drawn back; the head lifts 36 degrees against
            // the neck's 32, so the face stays forward while the jaw opens.
            var snarl = lurking with { Trunk = new(0, -0.160f, -0.02f), Neck = new(32, -4, 0), Head = new(-36, 0, -4), Jaw = 30, TailRise = -24 };
            return BeastMotion.Loop((0, lurking), (22, breath), (44, lurking), (58, scent), (64, sniff), (69, scent), (75, sniff), (80, scent),
                (98, aside), (118, aside), (134, snarl), (141, snarl with { Head = new(-34, 0, 5), Jaw = 35 }), (148, snarl),
                (166, lurking), (186, breath), (208, lurking));
        }
    }

    /// <summary>
    /// Base for Scrape and for the braced pose in ShrugOff. Neck and head both tip down here,
    /// whereas in lurking the head cancels the neck.
    /// </summary>
    static readonly Stance bowed = stand with
    {
        Trunk = new(0, -0.060f, 0.02f), Turn = new(5, 0, 0), Neck = new(14, 0, 0), Head = new(6, 0, 0), TailRise = 6,
        LeftFore = new() { At = new(0.06f, 0, 0.07f) }, RightFore = new() { At = new(0.06f, 0, -0.03f) },
    };

    /// <summary>
    /// Paws the ground twice with the right forefoot, then throws up its head.
    /// </summary>
    public BeastMotion Scrape
    {
        get
        {
            var breath = bowed with { Trunk = new(0.010f, -0.036f, 0), Neck = new(15, 0, 0), TailSide = 20 };
            // Replaces the whole right forefoot, including the outward shift it has in bowed; the
            // other three feet stay planted.
            var lifted = bowed with { Trunk = new(0.020f, -0.03f, -0.02f), Neck = new(16, 4, 0),
                RightFore = new() { At = new(0, 0.09f, 0.12f), Fold = 30 } };
            // The foot goes from 0.12 ahead to 0.14 behind, a stroke of 0.26 of the height in 7
            // frames, barely off the ground.
            var dragged = bowed with
                { Trunk = new(0.020f, -0.04f, 0.03f), Neck = new(20, 2, 0), RightFore = new() { At = new(0, 0.012f, -0.14f), Fold = 26 } };
            var tossed = bowed with { Trunk = new(0, -0.01f, -0.02f), Turn = new(-3, 0, 0), Neck = new(-10, 10, 0),
                Head = new(-14, 4, 12), Jaw = 14, TailRise = 30 };
            // The second breath has its tail on the other side, so the two halves of the loop
            // don't look alike.
            return BeastMotion.Loop((0, bowed), (20, breath), (40, bowed), (50, lifted), (57, dragged), (66, lifted), (73, dragged), (88, bowed),
                (100, tossed), (107, tossed with { Head = new(-10, -6, -10), Jaw = 4 }), (122, bowed),
                (142, breath with { TailSide = -20 }), (162, bowed));
        }
    }

    /// <summary>Takes a blow with its shoulder, digs its feet in and shakes it off.</summary>
    public BeastMotion ShrugOff
    {
        get
        {
            var struck = stand with { Trunk = new(-0.03f, -0.07f, -0.08f), Turn = new(-3, 7, 9), Bend = new(0, -6, 0),
                Neck = new(10, -22, 0), Head = new(8, -10, 16), Jaw = 22, TailRise = 34,
                LeftFore = new() { At = new(0.05f, 0, 0.05f) }, RightFore = new() { At = new(0.05f, 0, 0.03f) } };
            // Repeats the forefeet of struck, so they don't slide while the body shakes from frame
            // 4 to 19. Change both together.
            var dug = bowed with { Trunk = new(0, -0.09f, -0.04f), Neck = new(22, 0, 0),
                LeftFore = new() { At = new(0.05f, 0, 0.05f) }, RightFore = new() { At = new(0.05f, 0, 0.03f) } };
            return BeastMotion.Keys((0, stand), (4, struck), (11, dug), (15, dug with { Turn = new(2, 0, -4), Head = new(4, -8, -14) }),
                (19, dug with { Turn = new(2, 0, 3), Head = new(4, 8, 12) }), (28, stand));
        }
    }

    /// <summary>Falls while it runs: the forelegs give way, it ploughs the ground with its snout, rolls over and stays there.</summary>
    public BeastMotion Plough
    {
        get
        {
            var folded = new Paw { At = new(0, 0.03f, -0.12f), Fold = 64 };
            var struck = stand with { Trunk = new(0, 0.01f, -0.05f), Turn = new(-6, 0, 5), Neck = new(-12, -10, 0), Head = new(-10, 0, 0), Jaw = 24 };
            var stumbling = stand with
                { Trunk = new(0, -0.30f, 0.14f), Turn = new(22, 0, 4), Neck = new(-16, 0, 0), Head = new(-12, 0, 0), Jaw = 12, TailRise = 40,
                LeftFore = folded with { At = new(0, 0.03f, 0.04f) }, RightFore = folded with { At = new(0, 0.03f, 0) } };
            // Roll begins here at 12 degrees and reaches 24 five frames later, which leads into
            // the 88 of the fallen pose.
            var ploughing = stand with
                { Trunk = new(0, -0.42f, 0.40f), Turn = new(9, 0, 12), Neck = new(-4, 0, 0), Head = new(-16, 0, 0), TailRise = 10,
                LeftFore = folded with { At = new(0.05f, 0.03f, 0.26f) }, RightFore = folded with { At = new(0.05f, 0.03f, 0.24f) },
                LeftHind = new() { At = new(0.05f, 0.03f, 0.18f), Fold = 40 }, RightHind = new() { At = new(0.05f, 0.03f, 0.14f), Fold = 40 } };
            // The trunk was 0.40 ahead while ploughing, so 0.46 lets it slide on a little;
            // Fallen(0) would pull the body back to where it started.
            var fallen = Fallen(0.46f);
            return BeastMotion.Hold((0, stand), (5, struck), (13, stumbling), (22, ploughing),
                (27, ploughing with { Turn = new(8, 0, 24) }), (36, fallen), (44, fallen with { Jaw = 5 }));
        }
    }
}
