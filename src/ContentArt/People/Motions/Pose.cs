global using Motion = Vantor.ContentArt.Modelling.Motion<Vantor.ContentArt.People.Pose>;
using System.Runtime.InteropServices;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// What a person does at one moment, as an onlooker would say it: the places of hips, hands and feet, and the directions of things. Places are metres
/// of a grown man and start from standing upright; turns are degrees: forward bow, turn to the left, lean to the left. Arms and legs count sideways
/// as outwards, so left and right are written alike.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
record struct Pose() : IPose<Pose>
{
    public Vector3 Hips;
    public Vector3 HipTurn;

    /// <summary>Metres by which the whole person has left his spot, feet and all.</summary>
    public Vector3 Place;

    /// <summary>Degrees by which the whole person has turned to the left about the place where he stands.</summary>
    public float Spin;

    /// <summary>Degrees of a somersault, forwards over the hips.</summary>
    public float Tumble;

    /// <summary>Degrees to the left about the line from his feet to his head, before he tumbles: it turns somebody who lies on his side.</summary>
    public float Roll;

    /// <summary>Degrees by which the chest is turned against the hips.</summary>
    public Vector3 Waist;

    /// <summary>Degrees by which the head is turned against the way that the person faces.</summary>
    public Vector3 Look;

    /// <summary>How far the upper lids come down, up to 1: a little of it is a smile.</summary>
    public float Squint;

    /// <summary>The expression of the rest of the face.</summary>
    public Mien Face;

    public Arm Left = new(), Right = new();
    public Leg LeftLeg, RightLeg;
    public Held Weapon = new();

    /// <summary>How firmly the left hand holds the weapon too, up to 1, and metres from the right hand up to it.</summary>
    public float Grip, GripAt = -0.14f;

    /// <summary>How firmly the hands hold a weapon that is still worn: 0 not at all, 1 about to draw it.</summary>
    public float Reach, LeftReach;

    public readonly Pose Mirrored => this with
    {
        Hips = Hips with { X = -Hips.X }, HipTurn = Flip(HipTurn), Place = Place with { X = -Place.X }, Spin = -Spin, Roll = -Roll,
        Waist = Flip(Waist), Look = Flip(Look),
        Left = Right, Right = Left, LeftLeg = RightLeg, RightLeg = LeftLeg,
    };

    static Vector3 Flip(Vector3 turn) => turn with { Y = -turn.Y, Z = -turn.Z };

    public static Pose Blend(Pose from, Pose to, float share)
    {
        var mixed = Motion.Numbers(ref from);
        var target = Motion.Numbers(ref to);
        for (var i = 0; i < mixed.Length; i++) mixed[i] += (target[i] - mixed[i]) * share;
        return from;
    }

    public static void Travel(ref Pose pose, in Pose from, in Pose to, float share)
    {
        Step(ref pose.LeftLeg, from.LeftLeg, to.LeftLeg, share);
        Step(ref pose.RightLeg, from.RightLeg, to.RightLeg, share);
        Walk(ref pose, from, to, share);
        Swing(ref pose.Left, from.Left, to.Left, share);
        Swing(ref pose.Right, from.Right, to.Right, share);
    }

    /// <summary>Lets somebody who leaves his place set one foot after the other; the foot that is behind stands until then.</summary>
    static void Walk(ref Pose pose, in Pose from, in Pose to, float share)
    {
        const float leaving = 0.35f, arriving = 0.65f;                            // shares of the way
        var way = (to.Place - from.Place) with { Y = 0 };
        if (way.Length() < 0.04f || from.LeftLeg.Foot.Y > 0.1f || to.LeftLeg.Foot.Y > 0.1f) return;
        var (start, body) = (from.Place, pose.Place);
        var back = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -pose.Spin * Marionette.Degrees);
        var own = Vector3.Transform(way, back);
        var isLeftAhead = own.X > 0.5f * MathF.Abs(own.Z) || own.X > -0.5f * MathF.Abs(own.Z)
            && (pose.LeftLeg.Foot.Z - pose.RightLeg.Foot.Z) * own.Z > 0;
        Set(ref pose.LeftLeg, 1, isLeftAhead ? share / arriving : (share - leaving) / (1 - leaving));
        Set(ref pose.RightLeg, -1, isLeftAhead ? (share - leaving) / (1 - leaving) : share / arriving);

        void Set(ref Leg leg, float outwards, float done)
        {
            done = Math.Clamp(done, 0, 1);
            var behind = Vector3.Transform(start + way * (done * done * (3 - 2 * done)) - body, back);
            leg.Foot += behind with { X = behind.X * outwards, Y = Math.Min(way.Length() * 0.2f, 0.12f) * MathF.Sin(done * MathF.PI) };
            leg.Heel += 16 * MathF.Sin(done * MathF.PI) * (1 - done);
        }
    }

    /// <summary>Leads hands round the shoulder and weapons round the hand; on a straight way they would whip past the face.</summary>
    static void Swing(ref Arm arm, in Arm from, in Arm to, float share)
    {
        var bow = 16 * share * share * (1 - share) * (1 - share);                 // 1 in the middle, with level ends
        arm.Hand += Bow(from.Hand, to.Hand) * bow;
        arm.Point += Bow(from.Point, to.Point) * bow;
    }

    /// <summary>The vector from the middle of the straight way to that of the round one.</summary>
    static Vector3 Bow(Vector3 from, Vector3 to)
    {
        var middle = (from + to) / 2;
        var near = middle.Length();
        return near < 0.02f ? default : middle * ((from.Length() + to.Length()) / 2 / near - 1);
    }

    static void Step(ref Leg leg, in Leg from, in Leg to, float share)
    {
        var way = Vector3.Distance(from.Foot, to.Foot);
        if (way < 0.03f || from.Foot.Y > 0.01f || to.Foot.Y > 0.01f) return;
        var lift = MathF.Sin(share * MathF.PI);
        leg.Foot.Y += Math.Min(way * 0.25f, 0.09f) * lift;
        leg.Heel += 14 * lift * (1 - share);
    }
}

/// <summary>An arm in the space of the chest.</summary>
record struct Arm()
{
    /// <summary>Metres from the shoulder to the wrist.</summary>
    public Vector3 Hand = new(0.07f, -0.51f, 0.05f);

    /// <summary>The direction of the thumb's side, and with it of a held weapon.</summary>
    public Vector3 Point = new(-0.10f, -0.45f, 0.88f);

    /// <summary>Degrees by which the elbow rises from hanging below the arm.</summary>
    public float Elbow;

    /// <summary>How far the hand is closed: 0 is open, 1 a fist around a shaft, 1.2 an empty fist.</summary>
    public float Fist = 0.36f;

    /// <summary>An arm by the places of hand and thumb; the fingers close as around something they hold.</summary>
    public Arm(float outwards, float up, float ahead, float pointOut, float pointUp, float pointAhead, float fist = 0.9f, float elbow = 0) : this() =>
        (Hand, Point, Fist, Elbow) = (new(outwards, up, ahead), new(pointOut, pointUp, pointAhead), fist, elbow);

    /// <summary>An arm at somebody's side, by its joints in degrees.</summary>
    /// <param name="swing">Degrees that the upper arm has swung ahead, and <paramref name="bent"/> those of the elbow.</param>
    /// <param name="across">Degrees by which the forearm leads across the body.</param>
    /// <param name="aside">Degrees by which the elbow is held off the body.</param>
    public static Arm Bent(float swing, float bent, float across, float aside, float fist)
    {
        var (upper, lower) = (Vector3.Normalize(new(MathF.Sin(Rad(aside)), -MathF.Cos(Rad(swing)), MathF.Sin(Rad(swing)))), Rad(swing + bent));
        var (aheadOfBody, inwards) = (MathF.Cos(Rad(across)), -MathF.Sin(Rad(across)));
        var forearm = new Vector3(inwards, -MathF.Cos(lower) * aheadOfBody, MathF.Sin(lower) * aheadOfBody);
        return new()
        {
            Hand = upper * Figure.Man.UpperArm + forearm * Figure.Man.Forearm, Fist = fist,
            Point = new(-0.30f, MathF.Sin(lower), MathF.Cos(lower)),                    // the thumb is above a level forearm
        };

        static float Rad(float degrees) => degrees * Marionette.Degrees;
    }
}

/// <summary>A leg in the space of the ground.</summary>
record struct Leg
{
    /// <summary>Metres of the foot from its place in standing upright.</summary>
    public Vector3 Foot;

    /// <summary>Degrees by which the heel is raised over the ball of the foot; below 0 the toes rise over the heel.</summary>
    public float Heel;

    /// <summary>Degrees by which the toes point outwards, and the knee besides them.</summary>
    public float Turn, Knee;
}

/// <summary>A weapon that is not in the right fist: where its people wear it, or as an instrument before the chest.</summary>
record struct Held()
{
    /// <summary>Where the weapon is: 0 in the fist, 1 elsewhere.</summary>
    public float IsAway;

    /// <summary>
    /// Where it is elsewhere: 1 is where its people wear it, 0 the place given here in the space of the chest, from between the shoulders.
    /// </summary>
    public float IsWorn = 1;

    public Vector3 At = new(0, 0, 0.30f), Tip = Vector3.UnitY, Edge = Vector3.UnitZ;
}
