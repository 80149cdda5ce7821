namespace Vantor.Engine;

/// <summary>A half-line. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>How far away the ray enters a box along the axes; infinite when it does not, or begins within.</summary>
    public float Meet(Vector3 size, Vector3 middle)
    {
        var (one, other) = ((middle - size / 2 - Origin) / Direction, (middle + size / 2 - Origin) / Direction);
        var (enters, leaves) = (Vector3.Min(one, other), Vector3.Max(one, other));
        var (entry, exit) = (Math.Max(enters.X, Math.Max(enters.Y, enters.Z)), Math.Min(leaves.X, Math.Min(leaves.Y, leaves.Z)));
        return entry > 0 && entry <= exit ? entry : float.PositiveInfinity;
    }
}
