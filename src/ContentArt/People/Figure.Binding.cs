using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

public sealed partial class Figure
{
    /// <summary>The bones that clothes on the trunk follow; over the shoulders the arms' roots are among them.</summary>
    public BoneShares TrunkShares(Vector3 point) => TrunkShares(point, isArmoured: false);

    /// <param name="isArmoured">Whether it is a cuirass or the cloth below it, which a raised arm must not draw up from the ribs.</param>
    public BoneShares TrunkShares(Vector3 point, bool isArmoured)
    {
        var (pelvis, spine, chest, neck) = (Rig["Pelvis"], Rig["Spine"], Rig["Chest"], Rig["Neck"]);
        if (point.Y < Height(1.14f)) return BoneShares.Between(pelvis, spine, Ease.Step(Height(0.98f), Height(1.14f), point.Y));
        if (point.Y < Height(1.22f)) return BoneShares.Between(spine, chest, Ease.Step(Height(1.14f), Height(1.30f), point.Y));

        // Cloth over the joint goes half of the way, from the collar bone to where the arm's muscle is widest.
        var arm = Ease.Step(-0.09f, 0.08f, AlongArm(point) - Math.Max(BelowArm(point), 0)) * Ease.Step(Height(1.20f), Height(1.345f), point.Y);
        if (isArmoured) arm *= 1 - 0.5f * Ease.Step(0, 0.06f, BelowArm(point));
        var shoulder = Ease.Step(0.05f, 0.16f, MathF.Abs(point.X)) * Ease.Step(Height(1.32f), Height(1.42f), point.Y) * 0.7f * (1 - arm);
        var throat = Ease.Step(Height(1.475f), Height(1.56f), point.Y) * (1 - shoulder - arm);
        var ribs = Ease.Step(Height(1.14f), Height(1.30f), point.Y);
        var rest = 1 - arm - shoulder - throat;
        return BoneShares.Of([(chest, rest * ribs), (spine, rest * (1 - ribs)), (Rig[Side(point) + " UpperArm"], arm),
            (Rig[Side(point) + " Clavicle"], shoulder), (neck, throat)]);
    }

    public static string Side(Vector3 point) => point.X >= 0 ? "L" : "R";

    /// <summary>The bones that something close on an arm follows.</summary>
    public BoneShares ArmShares(Vector3 point) => ArmShares(point, isArmoured: false);

    public BoneShares ArmShares(Vector3 point, bool isArmoured)
    {
        var (side, along) = (Side(point), AlongArm(point));
        if (along < UpperArm - 0.06f) return ArmpitShares(point, isArmoured);
        var (upper, lower, hand) = (Rig[side + " UpperArm"], Rig[side + " Forearm"], Rig[side + " Hand"]);
        return along < UpperArm + 0.10f
            ? BoneShares.Between(upper, lower, Ease.Step(UpperArm - 0.06f, UpperArm + 0.06f, along))
            : BoneShares.Between(lower, hand, Ease.Step(UpperArm + Forearm - 0.035f, UpperArm + Forearm + 0.025f, along));
    }

    /// <summary>The bones of cloth in the armpit, which is stretched between the arm and the ribs.</summary>
    BoneShares ArmpitShares(Vector3 point, bool isArmoured)
    {
        var free = Ease.Step(0.11f, 0.18f, AlongArm(point));
        return BoneShares.Of(TrunkShares(point, isArmoured).All.Select(bone => (bone.Bone, bone.Weight * (1 - free)))
            .Append((Rig[Side(point) + " UpperArm"], free)));
    }

    /// <summary>The bones of a wide sleeve: its opening slides along the arm, and the cloth below the arm swings in two lengths.</summary>
    public BoneShares SleeveShares(Vector3 point) => SleeveShares(point, isArmoured: false);

    public BoneShares SleeveShares(Vector3 point, bool isArmoured)
    {
        var (side, along, below) = (Side(point), AlongArm(point), BelowArm(point));
        var loose = Ease.Step(UpperArm - 0.11f, UpperArm + 0.06f, along);
        var end = Ease.Step(UpperArm, UpperArm + Forearm, along);
        var (upper, lower) = (Ease.Step(0.05f, 0.17f, below), Ease.Step(0.17f, 0.32f, below));
        var bones = ArmpitShares(point, isArmoured).All.Select(bone => (bone.Bone, bone.Weight * (1 - loose))).ToList();
        foreach (var (name, share) in new[] { (" Sleeve", loose * (1 - end)), (" Sleeve End", loose * end) })
            bones.AddRange([(Rig[side + name], share * (1 - upper)), (Rig[$"{side}{name} 1"], share * upper * (1 - lower)),
                (Rig[$"{side}{name} 2"], share * upper * lower)]);
        return BoneShares.Of(bones);
    }

    /// <summary>Metres from the shoulder towards the resting hand.</summary>
    public float AlongArm(Vector3 point) =>
        Vector3.Dot(point with { X = MathF.Abs(point.X) } - Rig.Joint("L UpperArm"), ArmDirection);

    /// <summary>Metres from the resting arm in the direction that its palm faces.</summary>
    public float BelowArm(Vector3 point) =>
        Vector3.Dot(point with { X = MathF.Abs(point.X) } - Rig.Joint("L UpperArm"), PalmDirection);

    public BoneShares LegShares(Vector3 point)
    {
        var side = Side(point);
        var (thigh, calf, foot, toe) = (Rig.Joint(side + " Thigh"), Rig.Joint(side + " Calf"),
            Rig.Joint(side + " Foot"), Rig.Joint(side + " Toe"));
        if (point.Y > calf.Y + 0.12f) return BoneShares.Between(Rig[side + " Thigh"], Rig["Pelvis"],
            Ease.Step(thigh.Y - 0.05f, thigh.Y + 0.07f, point.Y));
        if (point.Y > foot.Y + 0.06f) return BoneShares.Between(Rig[side + " Calf"], Rig[side + " Thigh"],
            Ease.Step(calf.Y - 0.055f, calf.Y + 0.055f, point.Y));
        if (point.Z < foot.Z + 0.05f) return BoneShares.Between(Rig[side + " Foot"], Rig[side + " Calf"],
            Ease.Step(foot.Y - 0.005f, foot.Y + 0.05f, point.Y));
        return BoneShares.Between(Rig[side + " Foot"], Rig[side + " Toe"], Ease.Step(toe.Z - 0.025f, toe.Z + 0.025f, point.Z));
    }

    /// <summary>The bones of the cloth below the sash: the panels on both sides of a point, and the hips for its uppermost part.</summary>
    public BoneShares SkirtShares(Vector3 point)
    {
        var hang = Ease.Step(Height(1.02f), Height(0.90f), point.Y);
        var (upper, lower) = (Ease.Step(Height(0.85f), Height(0.55f), point.Y), Ease.Step(Height(0.55f), Height(0.25f), point.Y));
        ReadOnlySpan<float> lengths = [hang * (1 - upper), upper * (1 - lower), lower];
        var (panel, next) = PanelAt(point);
        var bones = TrunkShares(point).All.Select(bone => (bone.Bone, bone.Weight * (1 - hang))).ToList();
        for (var length = 0; length < Lengths; length++)
        {
            bones.Add((Rig[Skirt(panel, length)], lengths[length] * (1 - next)));
            bones.Add((Rig[Skirt((panel + 1) % Panels, length)], lengths[length] * next));
        }
        return BoneShares.Of(bones);
    }

    /// <summary>The panel on whose left a point lies, and its share of the way to the next one.</summary>
    (int Panel, float Next) PanelAt(Vector3 point)
    {
        for (var panel = 0; panel < Panels; panel++)
        {
            var (from, to) = (Joint(panel), Joint((panel + 1) % Panels));
            if (Cross(from, point) >= 0 && Cross(point, to) > 0) return (panel, Ease.Step(0, 1, Angle(from, point) / Angle(from, to)));
        }
        return (0, 0);

        Vector3 Joint(int panel) => Rig.Joint(Skirt(panel, 1));
        static float Cross(Vector3 a, Vector3 b) => a.Z * b.X - a.X * b.Z;
        static float Angle(Vector3 a, Vector3 b) => MathF.Atan2(Cross(a, b), a.X * b.X + a.Z * b.Z);
    }

    /// <summary>The bones of a cape: the shoulders, then three lengths that swing.</summary>
    public BoneShares CapeShares(Vector3 point)
    {
        if (point.Y > Height(1.34f)) return BoneShares.Between(Rig["Cape 1"], Rig["Chest"],
            Ease.Step(Height(1.34f), Height(1.43f), point.Y));
        return point.Y > Height(1.00f)
            ? BoneShares.Between(Rig["Cape 1"], Rig["Cape 2"], Ease.Step(Height(1.24f), Height(1.00f), point.Y))
            : BoneShares.Between(Rig["Cape 2"], Rig["Cape 3"], Ease.Step(Height(0.90f), Height(0.62f), point.Y));
    }
}
