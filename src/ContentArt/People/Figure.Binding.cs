using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

public sealed partial class Figure
{
    /// <summary>How clothes on the trunk follow it; over the shoulders they also follow the arms' roots.</summary>
    public BoneShares TrunkShares(Vector3 point)
    {
        var (pelvis, spine, chest, neck) = (Rig["Pelvis"], Rig["Spine"], Rig["Chest"], Rig["Neck"]);
        if (point.Y < Height(1.14f)) return BoneShares.Between(pelvis, spine, Rise(point.Y, Height(0.98f), Height(1.14f)));
        if (point.Y < Height(1.22f)) return BoneShares.Between(spine, chest, Rise(point.Y, Height(1.14f), Height(1.30f)));

        // Cloth over the joint goes half of the way, from the collar bone to where the arm's muscle is widest.
        var arm = Rise(AlongArm(point) - Math.Max(BelowArm(point), 0), -0.09f, 0.08f) * Rise(point.Y, Height(1.20f), Height(1.345f));
        var shoulder = Rise(MathF.Abs(point.X), 0.05f, 0.16f) * Rise(point.Y, Height(1.32f), Height(1.42f)) * 0.7f * (1 - arm);
        var throat = Rise(point.Y, Height(1.475f), Height(1.56f)) * (1 - shoulder - arm);
        var ribs = Rise(point.Y, Height(1.14f), Height(1.30f));
        var rest = 1 - arm - shoulder - throat;
        return BoneShares.Of([(chest, rest * ribs), (spine, rest * (1 - ribs)), (Rig[Side(point) + " UpperArm"], arm),
            (Rig[Side(point) + " Clavicle"], shoulder), (neck, throat)]);
    }

    public static string Side(Vector3 point) => point.X >= 0 ? "L" : "R";

    /// <summary>0 up to the first value, 1 from the second one on, and a soft rise between them.</summary>
    public static float Rise(float value, float from, float to) => Ease.Step(from, to, value);

    /// <summary>How what lies close on an arm follows it.</summary>
    public BoneShares ArmShares(Vector3 point)
    {
        var along = AlongArm(point);
        if (along < 0.12f) return TrunkShares(point);
        var side = Side(point);
        var (upper, lower, hand) = (Rig[side + " UpperArm"], Rig[side + " Forearm"], Rig[side + " Hand"]);
        return along < UpperArm + 0.10f
            ? BoneShares.Between(upper, lower, Rise(along, UpperArm - 0.06f, UpperArm + 0.06f))
            : BoneShares.Between(lower, hand, Rise(along, UpperArm + Forearm - 0.035f, UpperArm + Forearm + 0.025f));
    }

    /// <summary>How a wide sleeve hangs on an arm: its opening slides along, and what is below the arm swings in two lengths.</summary>
    public BoneShares SleeveShares(Vector3 point)
    {
        var along = AlongArm(point);
        if (along < UpperArm - 0.12f) return ArmShares(point);
        var (side, below) = (Side(point), BelowArm(point));
        var (loose, end) = (Math.Max(Rise(along, UpperArm - 0.11f, UpperArm + 0.06f), Rise(below, 0.06f, 0.10f)), Rise(along, UpperArm, UpperArm + Forearm));
        var (upper, lower) = (Rise(below, 0.05f, 0.17f), Rise(below, 0.17f, 0.32f));
        var bones = new List<(int, float)> { (Rig[side + " UpperArm"], 1 - loose) };
        foreach (var (name, share) in new[] { (" Sleeve", loose * (1 - end)), (" Sleeve End", loose * end) })
            bones.AddRange([(Rig[side + name], share * (1 - upper)), (Rig[$"{side}{name} 1"], share * upper * (1 - lower)), (Rig[$"{side}{name} 2"], share * upper * lower)]);
        return BoneShares.Of(bones);
    }

    /// <summary>Metres from the shoulder towards the resting hand.</summary>
    public float AlongArm(Vector3 point) =>
        Vector3.Dot(point with { X = MathF.Abs(point.X) } - Rig.Joint("L UpperArm"), ArmDirection);

    /// <summary>Metres from the resting arm towards where its palm looks.</summary>
    public float BelowArm(Vector3 point) =>
        Vector3.Dot(point with { X = MathF.Abs(point.X) } - Rig.Joint("L UpperArm"), PalmDirection);

    public BoneShares LegShares(Vector3 point)
    {
        var side = Side(point);
        var (thigh, calf, foot, toe) = (Rig.Joint(side + " Thigh"), Rig.Joint(side + " Calf"),
            Rig.Joint(side + " Foot"), Rig.Joint(side + " Toe"));
        if (point.Y > calf.Y + 0.12f) return BoneShares.Between(Rig[side + " Thigh"], Rig["Pelvis"],
            Rise(point.Y, thigh.Y - 0.05f, thigh.Y + 0.07f));
        if (point.Y > foot.Y + 0.06f) return BoneShares.Between(Rig[side + " Calf"], Rig[side + " Thigh"],
            Rise(point.Y, calf.Y - 0.055f, calf.Y + 0.055f));
        if (point.Z < foot.Z + 0.05f) return BoneShares.Between(Rig[side + " Foot"], Rig[side + " Calf"],
            Rise(point.Y, foot.Y - 0.005f, foot.Y + 0.05f));
        return BoneShares.Between(Rig[side + " Foot"], Rig[side + " Toe"], Rise(point.Z, toe.Z - 0.025f, toe.Z + 0.025f));
    }

    /// <summary>How the cloth below the sash swings: with the panels to both sides of it, its uppermost part with the hips.</summary>
    public BoneShares SkirtShares(Vector3 point)
    {
        var hang = Rise(point.Y, Height(1.02f), Height(0.90f));
        var (upper, lower) = (Rise(point.Y, Height(0.85f), Height(0.55f)), Rise(point.Y, Height(0.55f), Height(0.25f)));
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
            if (Cross(from, point) >= 0 && Cross(point, to) > 0) return (panel, Rise(Angle(from, point) / Angle(from, to), 0, 1));
        }
        return (0, 0);

        Vector3 Joint(int panel) => Rig.Joint(Skirt(panel, 1));
        static float Cross(Vector3 a, Vector3 b) => a.Z * b.X - a.X * b.Z;
        static float Angle(Vector3 a, Vector3 b) => MathF.Atan2(Cross(a, b), a.X * b.X + a.Z * b.Z);
    }

    /// <summary>How a cape hangs: from the shoulders, then in three lengths that swing.</summary>
    public BoneShares CapeShares(Vector3 point)
    {
        if (point.Y > Height(1.34f)) return BoneShares.Between(Rig["Cape 1"], Rig["Chest"],
            Rise(point.Y, Height(1.34f), Height(1.43f)));
        return point.Y > Height(1.00f)
            ? BoneShares.Between(Rig["Cape 1"], Rig["Cape 2"], Rise(point.Y, Height(1.24f), Height(1.00f)))
            : BoneShares.Between(Rig["Cape 2"], Rig["Cape 3"], Rise(point.Y, Height(0.90f), Height(0.62f)));
    }
}
