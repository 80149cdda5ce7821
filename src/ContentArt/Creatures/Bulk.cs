using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Creatures;

/// <summary>How a body differs from a man whose motions it shares: each part grows around its joint, and what hangs on it moves along. Legs stay, so that feet stay on the ground.</summary>
/// <param name="Trunk">The size of breast, shoulders and arms, which must stay alike for both hands to meet on a shaft.</param>
sealed record Bulk(float Trunk, float Head)
{
    public static readonly Bulk Man = new(1, 1);

    float SizeOf(string bone) => bone switch
    {
        "Spine" => (1 + Trunk) / 2,
        "Neck" or "Chest" => Trunk,
        "Head" or "Lids" => Head,
        _ when bone.StartsWith("Hair", StringComparison.Ordinal) => Head,
        _ when bone.Contains("Skirt") || bone.Contains("Thigh") || bone.Contains("Calf") || bone.Contains("Foot") || bone.Contains("Toe") || bone is "Bip01" or "Pelvis" or "Sash" => 1,
        _ => Trunk,
    };

    /// <summary>Where the joints lie, in the order of the rig.</summary>
    Vector3[] Joints(Rig rig)
    {
        var joints = new Vector3[rig.Count];
        for (var bone = 0; bone < joints.Length; bone++)
            joints[bone] = rig.Parent(bone) is >= 0 and var above ? joints[above] + (rig.Joint(bone) - rig.Joint(above)) * SizeOf(rig.Name(above)) : rig.Joint(bone);
        return joints;
    }

    public Figure Of(Figure man)
    {
        var joints = Joints(man.Rig);
        return new(man, man.HandScale, (bone, _) => joints[man.Rig[bone]]);
    }

    /// <summary>Gives what was made for a man these measures.</summary>
    public MeshSketch Fit(MeshSketch sketch, Rig rig)
    {
        var joints = Joints(rig);
        foreach (ref var corner in sketch.Corners)
        {
            var place = Vector3.Zero;
            foreach (var (bone, share) in corner.Bones.All) place += share * (joints[bone] + (corner.Position - rig.Joint(bone)) * SizeOf(rig.Name(bone)));
            corner.Position = place;
        }
        return sketch;
    }
}
