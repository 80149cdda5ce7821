using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The measures of a body against those of the man whose motions it shares. Each part grows around its joint, and the parts that hang on it move
/// along. Legs grow no longer, so that feet stay on the ground.
/// </summary>
/// <param name="Trunk">The size of breast, shoulders and arms, which must stay alike for both hands to meet on a shaft.</param>
/// <param name="Legs">How much thicker the legs are, and how much farther apart.</param>
/// <param name="Stoop">Metres by which the head is carried ahead of the shoulders, and <paramref name="Sink"/> below them.</param>
sealed record Bulk(float Trunk, float Head, float Legs = 1, float Stoop = 0, float Sink = 0)
{
    public static readonly Bulk Man = new(1, 1);

    /// <summary>The size of the hands, which grow less than the arms.</summary>
    float HandSize => 1 + (Trunk - 1) * 0.6f;

    Vector3 SizeOf(string bone) => bone switch
    {
        "Spine" => new((1 + Trunk) / 2),
        "Neck" or "Chest" => new(Trunk),
        "Head" or "Lids" or "Brows" or "Lips" or "Jaw" => new(Head),
        _ when bone.StartsWith("Hair", StringComparison.Ordinal) => new(Head),
        _ when bone.Contains("Skirt") || bone.Contains("Thigh") || bone.Contains("Calf") || bone.Contains("Foot") || bone.Contains("Toe")
            || bone.StartsWith("Sash", StringComparison.Ordinal) || bone == "Pelvis" => new(Legs, 1, Legs),
        "Bip01" => Vector3.One,
        _ when bone.EndsWith("Hand", StringComparison.Ordinal) || bone.Contains("Thumb") || bone.Contains("Index")
            || bone.Contains("Fingers") => new(Trunk * HandSize),
        _ => new(Trunk),
    };

    /// <summary>The joints of a man's rig, moved to where this body has them, in the order of the rig.</summary>
    Vector3[] Joints(Rig rig)
    {
        var joints = new Vector3[rig.Count];
        for (var bone = 0; bone < joints.Length; bone++)
            joints[bone] = rig.Parent(bone) is >= 0 and var above
                ? joints[above] + (rig.Joint(bone) - rig.Joint(above)) * SizeOf(rig.Name(above))
                + (rig.Name(bone) == "Neck" ? new Vector3(0, -Sink, Stoop) : default)
                : rig.Joint(bone);
        return joints;
    }

    public Figure Of(Figure man)
    {
        var joints = Joints(man.Rig);
        return new(man, man.HandScale, (bone, _) => joints[man.Rig[bone]]);
    }

    /// <summary>Gives a mesh that was made for a man the measures of this body.</summary>
    public MeshSketch Fit(MeshSketch sketch, Rig rig)
    {
        var joints = Joints(rig);
        foreach (ref var corner in sketch.Corners)
        {
            var place = Vector3.Zero;
            foreach (var (bone, share) in corner.Bones.All)
                place += share * (joints[bone] + (corner.Position - rig.Joint(bone)) * SizeOf(rig.Name(bone)));
            corner.Position = place;
        }
        return sketch;
    }
}
