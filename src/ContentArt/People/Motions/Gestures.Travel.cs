/*
 * Builds the motions of a body that leaves firm ground. A jump is split into parts that meet in
 * shared poses: TakeOff ends in rising, Rise keeps it, Float turns it into falling, Fall keeps
 * that, and Land returns to Stand. TreadWater and Gallop compute their poses from the time instead
 * of from keys. Mounted fits a motion on foot to the saddle: arms and look stay, hips and legs
 * come from the mounted pose, and the turn and sideways lean of the hips go into the waist.
 */
namespace Vantor.ContentArt.People;

/// <summary>Motions of jumping, swimming and riding.</summary>
static partial class Gestures
{
    public static Motion TakeOff(float frames) =>
        Motion.Keys((0, Stand with { Weapon = new() }), (frames * 0.55f, crouch), (frames, rising));

    /// <summary>
    /// The wind blows against the travel: down at 8 while he rises, level in Float, and up at 9 in
    /// Fall.
    /// </summary>
    public static Motion Rise =>
        Motion.Hold((0, rising), (14, rising with { Waist = new(-8, 0, 0) })) with { Wind = new(0, -8, -3) };
    public static Motion Float => Motion.Keys((0, rising), (14, falling)) with { Wind = new(0, 0, -3) };
    public static Motion Fall =>
        Motion.Hold((0, falling), (15, falling with { Waist = new(3, 0, 0) })) with { Wind = new(0, 9, -3) };

    /// <summary>
    /// The legs are those of Stand from frame 0, so that the feet are down before the hips sink
    /// from -0.10 to -0.40. Land(40) is deepest at frame 10 and stands at 40.
    /// </summary>
    public static Motion Land(float frames) =>
        Motion.Keys((0, falling with { LeftLeg = Stand.LeftLeg, RightLeg = Stand.RightLeg, Hips = new(0, -0.10f, 0) }),
        (frames * 0.25f, crouch with { Hips = new(0, -0.40f, -0.06f) }), (frames, Stand with { Weapon = new() }));

    /// <summary>Treads water, whose surface is at the height where the model stands.</summary>
    public static Motion TreadWater => new(2, time =>
    {
        var (sin, cos) = MathF.SinCos(time * MathF.PI);
        // The feet kick twice in the 2 seconds while the arms sway once; both waves end on whole
        // turns, so the loop closes.
        var (kick, glide) = MathF.SinCos(time * 2 * MathF.PI);
        Arm Paddle(float side) => new(0.36f + side * 0.06f, -0.20f, 0.22f + glide * 0.05f, 0.10f, 0.10f * side, 0.95f, 0.05f);
        return new()
        {
            Weapon = onBack, Hips = new(0, -1.43f + 0.02f * kick, 0), HipTurn = new(14, 0, 0),
            Waist = new(-6, 0, sin * 2), Look = new(-4, 0, 0), Left = Paddle(cos), Right = Paddle(-cos),
            LeftLeg = new() { Foot = new(0.10f, -1.36f + kick * 0.08f, -0.10f + glide * 0.14f), Heel = 44 },
            RightLeg = new() { Foot = new(0.10f, -1.36f - kick * 0.08f, -0.10f - glide * 0.14f), Heel = 44 },
        };
    }) { Wrap = "loop", Wind = new(0, 4, 0) };

    public static Motion Swim
    {
        get
        {
            // The values go into Foot with their signs as they are, so a foot behind the body
            // needs a negative one for behind.
            static Leg Trailing(float outwards, float up, float behind, float heel) =>
                new() { Foot = new(outwards, up, behind), Heel = heel };
            var glide = new Pose
            {
                Weapon = onBack, Hips = new(0, -1.16f, 0), HipTurn = new(79, 0, 0), Waist = new(-8, 0, 0), Look = new(-8, 0, 0),
                Left = new(-0.06f, 0.50f, 0.10f, -0.90f, 0.10f, 0.20f, 0),
                Right = new(-0.06f, 0.50f, 0.10f, -0.90f, 0.10f, 0.20f, 0),
                LeftLeg = Trailing(0, -0.42f, -0.74f, 74), RightLeg = Trailing(0, -0.42f, -0.74f, 74),
            };
            var pull = glide with { HipTurn = new(68, 0, 0), Look = new(-16, 0, 0),
                Left = new(0.42f, 0.04f, 0.20f, -0.40f, 0.70f, 0.30f, 0),
                Right = new(0.42f, 0.04f, 0.20f, -0.40f, 0.70f, 0.30f, 0) };
            var gather = pull with
            {
                Hips = new(0, -1.12f, 0), Left = new(-0.08f, -0.12f, 0.26f, -0.60f, 0.60f, 0.20f, 0),
                Right = new(-0.08f, -0.12f, 0.26f, -0.60f, 0.60f, 0.20f, 0),
                LeftLeg = Trailing(0.16f, -0.30f, -0.36f, 60) with { Knee = 30 },
                RightLeg = Trailing(0.16f, -0.30f, -0.36f, 60) with { Knee = 30 },
            };
            // Derived from glide and not from gather, so the arms are already stretched ahead when
            // the legs go apart.
            var kick = glide with { LeftLeg = Trailing(0.30f, -0.40f, -0.58f, 40),
                RightLeg = Trailing(0.30f, -0.40f, -0.58f, 40) };
            return Motion.Loop((0, glide), (12, pull), (22, gather), (30, kick), (42, glide)) with { Wind = new(0, 3, -2.5f) };
        }
    }

    public static Motion Ride => Breathe(mounted, 4, 0.8f);

    /// <summary>Rides at a gallop, in the time of the mount's own clip.</summary>
    public static Motion Gallop => new(0.6f, time =>
    {
        const float Lower = 0.05f, Above = 0.085f;                      // metres: the animal's back against standing, and the rider over the saddle
        var (sin, cos) = MathF.SinCos(time / 0.6f * 2 * MathF.PI);
        // The animal's back moves between -0.115 and 0.015. The feet take just this, the hips
        // 0.085 more, which lifts the rider off the saddle.
        var (pose, back) = (mounted, 0.065f * sin - Lower);
        pose.Hips += new Vector3(0, back + Above, -0.10f + 0.035f * cos);
        pose.LeftLeg.Foot.Y += back;
        pose.RightLeg.Foot.Y += back;
        pose.HipTurn += new Vector3(34 + 7 * cos, 8, 0);
        // The waist gives back what the hips lean: 34 + 7 * cos and 8 - 7 * cos make 42 at any
        // moment, so the chest keeps its slant while the hips rock.
        pose.Waist += new Vector3(8 - 7 * cos, 8, 2 * sin);
        // He looks past the horse's neck, so that the mane hides no face.
        pose.Look = new(-20 - 3 * cos, 24, 0);
        // Both hands hold the reins, and go with the horse's neck.
        pose.Left.Hand = pose.Right.Hand = new(0.02f, -0.04f - 0.01f * cos, 0.35f + 0.04f * cos);
        return pose;
    }) { Wrap = "loop", Speed = 10, Wind = new(0.5f, 2.4f, -2) };

    /// <summary>Falls from the animal, which falls on its right side, and lies behind its back.</summary>
    public static Motion DieMounted
    {
        get
        {
            const float saddle = 1.66f;                              // metres over the ground: all animals are nearly as high
            var struck = mounted with { HipTurn = new(-10, 0, 0), Waist = new(-16, 10, 0), Look = new(-20, 0, 0),
                Left = new(0.36f, -0.16f, 0.10f, 0.1f, 0, 1, 0.2f), Right = new(0.36f, -0.16f, 0.10f, 0.1f, 0, 1, 0.2f) };
            var slipping = struck with { Place = new(0.65f, -0.55f, 0), HipTurn = new(-40, 0, 46), Waist = new(20, 0, -20), Look = new(30, 0, 0) };
            // Place counts from the seat, so the saddle's height is taken off to bring him down to
            // the ground.
            var landed = lying with { Place = new(1.15f, -saddle, 0) };
            var thrownUp = landed with { Hips = lying.Hips + new Vector3(0, 0.07f, 0), Waist = new(8, 0, 0) };
            // He hits the ground at 15, bounces 7 cm by 18 and lies still from 22.
            return Motion.Hold((0, mounted), (4, struck), (9, slipping), (15, landed), (18, thrownUp), (22, landed), (34, landed));
        }
    }

    /// <summary>A motion for the saddle, with the upper body of one on foot.</summary>
    public static Motion Mounted(Motion onFoot) => onFoot.With((_, pose) => pose with
    {
        Hips = mounted.Hips + new Vector3(0, 0.02f, 0), HipTurn = mounted.HipTurn, LeftLeg = mounted.LeftLeg,
        RightLeg = mounted.RightLeg, Place = default, Spin = 0, Tumble = 0, Waist = pose.Waist + pose.HipTurn with { X = 0 },
    });
}
