namespace Vantor.Game;

/// <summary>A bone as its motion had it, and as it was bent. A bone that no motion moves must be put back.</summary>
struct Bend
{
    public SceneObject? Bone;
    (Vector3 Place, Quaternion Turn) posed, bent;

    public void Straighten()
    {
        if (Bone.Exists() && (Bone.LocalPosition, Bone.LocalRotation) == bent) (Bone.LocalPosition, Bone.LocalRotation) = posed;
    }

    public void Apply(Vector3 push, Quaternion turn)
    {
        if (!Bone.Exists()) return;
        posed = (Bone.LocalPosition, Bone.LocalRotation);
        Bone.Position += push;
        Bone.Rotation = turn * Bone.Rotation;
        bent = (Bone.LocalPosition, Bone.LocalRotation);
    }
}
