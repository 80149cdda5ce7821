using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// Lays somebody who falls upon the ground: his trunk rests on its lowest part, and his limbs sink until they lie too. Nothing of him goes into the
/// ground, however he turns.
/// </summary>
static class Landing
{
    /// <summary>The trunk's joints, and the metres from each of them down to the clothes' outside.</summary>
    static readonly (string Bone, float Thick)[] trunk =
    [
        ("Pelvis", 0.125f), ("L Thigh", 0.10f), ("R Thigh", 0.10f), ("Chest", 0.125f), ("L UpperArm", 0.07f), ("R UpperArm", 0.07f),
        ("Head", 0.09f),
    ];

    /// <summary>Metres from the ground to the joint of a hand and of a foot that lie on it.</summary>
    const float Wrist = 0.05f, Ankle = 0.075f;

    static readonly ThreadLocal<Puppet> body = new(static () => new(Figure.Man));

    /// <param name="weight">The share of the way down to the ground that he has come; at 0 he is where his pose says.</param>
    /// <param name="above">Metres that he is still above the ground.</param>
    /// <param name="slack">The share of the way that the limbs have sunk to where they would lie.</param>
    public static Pose Laid(Pose pose, float weight, float above, float slack)
    {
        var puppet = body.Value!;
        puppet.Take(pose);
        var lowest = float.PositiveInfinity;
        foreach (var (bone, thick) in trunk) lowest = Math.Min(lowest, puppet.Joints[puppet.Rig[bone]].Y - thick);
        var lower = Math.Max(lowest * weight, Math.Min(lowest, 0)) - above;
        pose.Place.Y -= lower;

        var over = Puppet.TumbleOf(pose);
        var chest = over * Marionette.Turn(pose.HipTurn) * Marionette.Turn(pose.Waist);
        pose.LeftLeg.Foot += Sunk("L Foot", Ankle, over, 1);
        pose.RightLeg.Foot += Sunk("R Foot", Ankle, over, -1);
        pose.Left.Hand += Sunk("L Hand", Wrist, chest, 1);
        pose.Right.Hand += Sunk("R Hand", Wrist, chest, -1);
        return pose;

        // The way down in the space of the body, which may be turned over; up for what is in the ground.
        Vector3 Sunk(string bone, float high, Quaternion turn, float outwards)
        {
            var free = puppet.Joints[puppet.Rig[bone]].Y - lower - high;
            var way = Quaternion.Inverse(turn).Rotate(Vector3.UnitY) * (free < 0 ? -free : -free * slack);
            return way with { X = way.X * outwards };
        }
    }
}
