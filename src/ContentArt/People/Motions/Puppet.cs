using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Moves a figure's bones into a pose: hands and feet reach for their places, elbows and knees bend as they must.</summary>
sealed class Puppet : Marionette
{
    readonly Figure figure;
    readonly Rig rig;
    readonly Matrix4x4 weaponAtRest, leftWeaponAtRest;
    readonly float legs, arms;
    readonly Worn worn;

    /// <param name="worn">The place of the weapon while it is not in hand; null for the back.</param>
    public Puppet(Figure figure, Worn? worn = null) : base(figure.Rig)
    {
        this.figure = figure;
        this.worn = worn ?? Worn.OverShoulder;
        rig = figure.Rig;
        var weapon = new Weapon(figure, tribe: 1, kind: 1);
        (weaponAtRest, leftWeaponAtRest) = (weapon.InHand("R"), weapon.InHand("L"));
        legs = (figure.Thigh + figure.Calf) / (Figure.Man.Thigh + Figure.Man.Calf);
        arms = (figure.UpperArm + figure.Forearm) / (Figure.Man.UpperArm + Figure.Man.Forearm);
    }

    /// <summary>The length of this figure's legs against a grown man's.</summary>
    public float Stride => legs;

    public void Take(in Pose pose)
    {
        var hips = Turn(pose.HipTurn);
        var chest = hips * Turn(pose.Waist);
        Joints[0] = rig.Joint(0) + pose.Hips * legs;
        Set("Bip01", hips);
        Set("Pelvis", hips);
        Set("Spine", Quaternion.Slerp(hips, chest, 0.5f));
        Set("Chest", chest);
        var head = Quaternion.Slerp(Quaternion.Identity, chest, 0.3f) * Turn(pose.Look);
        Set("Neck", Quaternion.Slerp(chest, head, 0.5f));
        Set("Head", head);

        Leg("L", 1, pose.LeftLeg, hips);
        Leg("R", -1, pose.RightLeg, hips);
        Arm("R", -1, Reaching(pose.Right, pose.Reach, -1, hips, chest), chest);
        var weapon = Hold(pose, hips, chest);
        Arm("L", 1, pose.LeftReach > 0 ? Reaching(pose.Left, pose.LeftReach, 1, hips, chest) : Gripping(pose, weapon, chest), chest);
        if (pose.Weapon.IsAway > 0) Sling(pose, hips, chest);
        if (pose.Spin == 0 && pose.Tumble == 0 && pose.Roll == 0 && pose.Place == default) return;

        var (spin, tumble, middle) = (About(Vector3.UnitY, pose.Spin), TumbleOf(pose), Joints[0]);
        for (var bone = 0; bone < rig.Count; bone++)
        {
            Joints[bone] = spin.Rotate(middle + tumble.Rotate(Joints[bone] - middle)) + pose.Place * legs;
            Turns[bone] = spin * tumble * Turns[bone];
        }
    }

    /// <summary>The turn of the whole body about its hips.</summary>
    public static Quaternion TumbleOf(in Pose pose) => About(Vector3.UnitX, pose.Tumble) * About(Vector3.UnitY, pose.Roll);

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * Degrees);

    /// <summary>Turns a bone so that a direction on it at rest lies along another one now, and a second one as near as possible.</summary>
    public void Lay(int bone, Vector3 atRest, Vector3 sideAtRest, Vector3 now, Vector3 side) => Set(bone, Between(atRest, sideAtRest, now, side));

    void Leg(string side, float outwards, in Leg leg, Quaternion hips)
    {
        var (foot, toe) = (rig.Joint(side + " Foot"), rig.Joint(side + " Toe"));
        var turn = About(Vector3.UnitY, outwards * leg.Turn);
        var roll = turn * About(Vector3.UnitX, leg.Heel);

        // The foot turns on its heel. It rolls over its ball, or over its heel when the toes rise.
        var heel = foot with { Y = 0, Z = foot.Z - 0.04f };
        var pivot = leg.Heel > 0 ? toe : heel;
        var rolled = pivot + About(Vector3.UnitX, leg.Heel).Rotate(foot - pivot);
        var ankle = heel + turn.Rotate(rolled - heel) + new Vector3(leg.Foot.X * outwards, leg.Foot.Y, leg.Foot.Z) * legs;

        var ahead = Quaternion.Slerp(hips, turn, 0.6f) * About(Vector3.UnitY, outwards * leg.Knee);
        Reach(side + " Thigh", side + " Calf", side + " Foot", ankle, ahead.Rotate(Vector3.UnitZ), Vector3.UnitX);
        Set(side + " Foot", roll);
        Set(side + " Toe", turn * About(Vector3.UnitX, Math.Min(leg.Heel, 0) + Math.Max(leg.Heel - 55, 0)));
    }

    void Arm(string side, float outwards, in Arm arm, Quaternion chest)
    {
        var hand = new Vector3(arm.Hand.X * outwards, arm.Hand.Y, arm.Hand.Z) * arms;

        // The shoulder goes along when the arm reaches up or far ahead.
        var lift = Math.Clamp(arm.Hand.Y + 0.05f, 0, 0.45f) * 80;
        var ahead = Math.Clamp(arm.Hand.Z - 0.25f, 0, 0.3f) * 50 + Math.Clamp(-arm.Hand.X, 0, 0.3f) * 40;
        Set(side + " Clavicle", chest * About(Vector3.UnitZ, outwards * lift) * About(Vector3.UnitY, -outwards * ahead));

        // The arm is never quite stretched, or it would look like a rod.
        var longest = (figure.UpperArm + figure.Forearm) * 0.955f;
        if (hand.Length() > longest) hand = hand.Normalized() * longest;

        var upper = rig[side + " UpperArm"];
        var target = Joints[upper] + chest.Rotate(hand);
        var towards = hand.Normalized();
        if (towards == Vector3.Zero) towards = Vector3.UnitZ;

        // The elbow is below an arm that reaches ahead; from there it goes along the shortest way, so it never changes sides at once.
        var elbow = Shortest(Vector3.UnitZ, towards).Rotate(new(outwards * 0.26f, -0.97f, 0));
        elbow = About(towards, outwards * arm.Elbow).Rotate(elbow);
        var restPalm = new Vector3(Figure.PalmDirection.X * outwards, Figure.PalmDirection.Y, 0) * outwards;
        Reach(side + " UpperArm", side + " Forearm", side + " Hand", target, chest.Rotate(elbow), restPalm);
        Unwring(side, outwards);
        Point(side, outwards, chest.Rotate(new Vector3(arm.Point.X * outwards, arm.Point.Y, arm.Point.Z)));
        Close(side, outwards, arm.Fist);
    }

    /// <summary>
    /// Turns a raised arm about itself to let the elbow point down. Skin and sleeve over the shoulder hardly follow: most of that turn lies below
    /// them.
    /// </summary>
    void Unwring(string side, float outwards)
    {
        const float Below = 0.75f;
        var (upper, lower, along) = (rig[side + " UpperArm"], rig[side + " Forearm"], Mirrored(Figure.ArmDirection, outwards));
        var (forearm, turn) = (Turns[lower], Quaternion.Inverse(Turns[rig[side + " Clavicle"]]) * Turns[upper]);
        var raised = turn.Rotate(along);
        var twist = TwistOf(Quaternion.Inverse(Shortest(along, raised)) * turn, along);

        // An arm that points to where it has come from could have got there either way.
        var isSure = Math.Clamp(2 * (1 + Vector3.Dot(along, raised)), 0, 1);
        Set(upper, Turns[upper] * Quaternion.CreateFromAxisAngle(along, -twist * Below * isSure));
        Set(lower, forearm);
    }

    /// <summary>The angle by which something turns about an axis, up to a quarter turn: beyond that it falls again towards half a turn.</summary>
    static float TwistOf(Quaternion turn, Vector3 axis)
    {
        var angle = 2 * MathF.Atan2(Vector3.Dot(new(turn.X, turn.Y, turn.Z), axis), turn.W);
        if (angle > MathF.PI) angle -= 2 * MathF.PI;
        if (angle < -MathF.PI) angle += 2 * MathF.PI;
        return MathF.Abs(angle) > MathF.PI / 2 ? MathF.CopySign(MathF.PI, angle) - angle : angle;
    }

    /// <summary>Turns the hand so that its thumb's side points in a direction, as far as a wrist allows; the forearm turns along.</summary>
    void Point(string side, float outwards, Vector3 direction)
    {
        const float Limit = 62;
        var (forearm, hand) = (rig[side + " Forearm"], rig[side + " Hand"]);
        var arm = (Joints[hand] - Joints[forearm]).Normalized();
        var (grip, rest) = (Mirrored(Figure.GripDirection, outwards), Mirrored(Figure.ArmDirection, outwards));

        // The fingers go on along the arm, and rather away from where the thumb is anyway. Otherwise a weapon that passes the
        // line of the arm would turn the hand over.
        var thumb = Turns[forearm].Rotate(grip);
        var turn = Between(grip, rest, direction, arm - (thumb - arm * Vector3.Dot(thumb, arm)).Normalized());

        var fingers = turn.Rotate(rest);
        var bent = MathF.Acos(Math.Clamp(Vector3.Dot(fingers, arm), -1, 1)) / Degrees;
        if (bent > Limit) turn = About(Vector3.Cross(fingers, arm).Normalized(), bent - Limit) * turn;

        // Half of the hand's twist comes from the forearm, or the wrist would wring.
        var twist = TwistOf(Quaternion.Inverse(Turns[forearm]) * turn, rest);
        Set(forearm, Turns[forearm] * Quaternion.CreateFromAxisAngle(rest, twist * 0.5f));
        Set(hand, turn);
    }

    static Vector3 Mirrored(Vector3 ofLeft, float outwards) => ofLeft with { X = ofLeft.X * outwards };

    void Close(string side, float outwards, float fist)
    {
        Quaternion Bend(float degrees) => About(Vector3.UnitZ, -outwards * degrees);
        var hand = Turns[rig[side + " Hand"]];
        // In a hand at rest the forefinger is a little straighter; all that bend alike look like a claw, and one that does not bend, like pointing.
        foreach (var (finger, share) in new[] { ("Index", Math.Min(0.55f + 0.55f * fist, 1)), ("Fingers", 1) })
        {
            Set($"{side} {finger} 1", hand * Bend(84 * fist * share));
            Set($"{side} {finger} 2", hand * Bend(158 * fist * share));
        }
        // The thumb closes around a shaft as the fingers do; over an empty fist it lies straight.
        var (across, empty) = (Mirrored(Figure.ArmDirection, outwards), Math.Clamp((fist - 1) * 5, 0, 1));
        // A thumb that has nothing to hold lies beside the forefinger.
        var beside = About(Vector3.Cross(Vector3.UnitZ, across).Normalized(), 20 * Math.Clamp(1 - fist, 0, 1));
        var thumb = hand * About(across, outwards * (50 * fist - 20 * empty)) * beside;
        Set($"{side} Thumb 1", thumb);
        Set($"{side} Thumb 2", thumb * Bend(70 * fist - 60 * empty));
    }

    /// <summary>The place of the weapon's grip, and the turn that gives the directions of its tip and its edge.</summary>
    (Vector3 At, Quaternion Turn) Hold(in Pose pose, Quaternion hips, Quaternion chest)
    {
        var bone = rig["R Weapon"];
        Matrix4x4.Decompose(weaponAtRest, out _, out var rest, out _);
        var fist = (At: Joints[bone], Turn: Turns[bone] * rest);
        return pose.Weapon.IsAway <= 0 ? fist : Between(fist, Away(pose.Weapon, hips, chest, 1), pose.Weapon.IsAway);
    }

    static (Vector3 At, Quaternion Turn) Between((Vector3 At, Quaternion Turn) from, (Vector3 At, Quaternion Turn) to, float share) =>
        (Vector3.Lerp(from.At, to.At, share), Quaternion.Slerp(from.Turn, to.Turn, share));

    /// <param name="side">1 for the weapon of the right hand, -1 for a second one.</param>
    (Vector3 At, Quaternion Turn) Away(in Held held, Quaternion hips, Quaternion chest, float side)
    {
        var shoulders = Joints[rig["Chest"]] + chest.Rotate(new Vector3(0, rig.Joint("L UpperArm").Y - rig.Joint("Chest").Y, 0));
        var hung = worn.IsOnHips ? Laid(Joints[0], hips, worn.At, worn.Tip, worn.Edge) : Laid(shoulders, chest, worn.At, worn.Tip, worn.Edge);
        return held.IsWorn >= 1 ? hung : Between(Laid(shoulders, chest, held.At, held.Tip, held.Edge), hung, held.IsWorn);

        (Vector3, Quaternion) Laid(Vector3 from, Quaternion turn, Vector3 at, Vector3 tip, Vector3 edge) =>
            (from + turn.Rotate(Mirrored(at, side)),
                Between(Vector3.UnitY, Vector3.UnitZ, turn.Rotate(Mirrored(tip, side)), turn.Rotate(Mirrored(edge, side))));
    }

    /// <summary>Moves the weapons out of the fists to where they are worn; a second one hangs crosswise.</summary>
    void Sling(in Pose pose, Quaternion hips, Quaternion chest)
    {
        var share = pose.Weapon.IsAway;
        foreach (var (side, outwards, atRest) in new[] { ("R", 1f, weaponAtRest), ("L", -1f, leftWeaponAtRest) })
        {
            var bone = rig[side + " Weapon"];
            Matrix4x4.Decompose(atRest, out _, out var rest, out _);
            var away = Away(pose.Weapon, hips, chest, outwards);
            Turns[bone] = Quaternion.Slerp(Turns[bone], away.Turn * Quaternion.Inverse(rest), share);
            Joints[bone] = Vector3.Lerp(Joints[bone], away.At, share);
        }
    }

    /// <summary>An arm on its way to the grip of the weapon that is worn for it.</summary>
    Arm Reaching(in Arm arm, float share, float outwards, Quaternion hips, Quaternion chest)
    {
        if (share <= 0) return arm;
        var (grip, turn) = Away(new(), hips, chest, -outwards);
        var (hand, point) = Around(grip, turn.Rotate(Vector3.UnitY), outwards, chest);
        // Over the shoulder no wrist can follow the blade, so the pose says how the fist turns.
        if (!worn.IsOnHips) point = arm.Point;
        return arm with { Hand = Vector3.Lerp(arm.Hand, hand, share), Point = Vector3.Lerp(arm.Point, point, share),
            Fist = arm.Fist + (1 - arm.Fist) * share };
    }

    /// <summary>
    /// The places of the wrist and of the thumb's side in the space of the chest, for a fist around a shaft, which lies in the palm.
    /// </summary>
    (Vector3 Hand, Vector3 Point) Around(Vector3 spot, Vector3 tip, float outwards, Quaternion chest)
    {
        var toChest = Quaternion.Inverse(chest);
        var shoulder = Joints[rig[(outwards > 0 ? "L" : "R") + " UpperArm"]];
        var fingers = (spot - shoulder).Normalized();
        var palm = Vector3.Cross(fingers, tip).Normalized() * outwards;
        var wrist = spot - (fingers * 0.078f + palm * 0.022f) * figure.HandScale;
        return (Mirrored(toChest.Rotate(wrist - shoulder) / arms, outwards), Mirrored(toChest.Rotate(tip), outwards));
    }

    /// <summary>The left arm, drawn to the weapon as firmly as the pose wants.</summary>
    Arm Gripping(in Pose pose, (Vector3 At, Quaternion Turn) weapon, Quaternion chest)
    {
        if (pose.Grip <= 0) return pose.Left;
        var tip = weapon.Turn.Rotate(Vector3.UnitY);
        var shoulder = Joints[rig["L UpperArm"]];
        // On a weapon that is worn, the thumb lies by its guard.
        var away = Math.Clamp(pose.Weapon.IsAway, 0, 1);
        var thumb = tip * (1 - 2 * away) + chest.Rotate(pose.Left.Point) * (away * (1 - away));
        var (hand, point) = Around(weapon.At + tip * Reachable(weapon.At - shoulder, tip, pose.GripAt * arms), thumb.Normalized(), 1, chest);
        return pose.Left with
        {
            Hand = Vector3.Lerp(pose.Left.Hand, hand, pose.Grip), Point = Vector3.Lerp(pose.Left.Point, point, pose.Grip),
            Fist = pose.Left.Fist + (1 - pose.Left.Fist) * pose.Grip,
        };
    }

    /// <summary>
    /// The place on a long shaft that the left hand can reach, if the arm is too short for the wished one: the shaft slides through the hand.
    /// </summary>
    float Reachable(Vector3 fromShoulder, Vector3 tip, float wished)
    {
        var reach = (figure.UpperArm + figure.Forearm) * 0.97f + 0.078f * figure.HandScale;
        var nearest = -Vector3.Dot(fromShoulder, tip);
        var around = MathF.Sqrt(Math.Max(reach * reach - fromShoulder.LengthSquared() + nearest * nearest, 0));
        return Math.Clamp(wished, nearest - around, nearest + around);
    }
}
