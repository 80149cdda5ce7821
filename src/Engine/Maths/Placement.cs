namespace Vantor.Engine;

/// <summary>
/// Where an object stands in the world: its three axes with their scale, and its position. The position is kept in
/// double precision because the interface stands 10,000 m up, where a float only resolves a third of a pixel.
/// </summary>
readonly struct Placement(Vector3 x, Vector3 y, Vector3 z, double positionX, double positionY, double positionZ)
{
    public static readonly Placement Origin = new(Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, 0, 0, 0);

    public readonly Vector3 X = x, Y = y, Z = z;
    public readonly double PositionX = positionX, PositionY = positionY, PositionZ = positionZ;

    public Vector3 Position => new((float)PositionX, (float)PositionY, (float)PositionZ);

    /// <summary>The placement of a child that stands here with these local values.</summary>
    public Placement Child(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var offset = Vector(position);
        if (rotation.IsIdentity)
            return new(X * scale.X, Y * scale.Y, Z * scale.Z, PositionX + offset.X, PositionY + offset.Y, PositionZ + offset.Z);

        var turn = Matrix4x4.CreateFromQuaternion(rotation);
        return new(
            Vector(new Vector3(turn.M11, turn.M12, turn.M13)) * scale.X,
            Vector(new Vector3(turn.M21, turn.M22, turn.M23)) * scale.Y,
            Vector(new Vector3(turn.M31, turn.M32, turn.M33)) * scale.Z,
            PositionX + offset.X, PositionY + offset.Y, PositionZ + offset.Z);
    }

    /// <summary>A local vector seen from the world.</summary>
    public Vector3 Vector(Vector3 local) => X * local.X + Y * local.Y + Z * local.Z;

    public Vector3 Point(Vector3 local) => Position + Vector(local);

    /// <summary>A point of the world seen from here. An axis of scale 0 leaves its coordinate at 0.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        var offset = new Vector3(
            (float)(point.X - PositionX), (float)(point.Y - PositionY), (float)(point.Z - PositionZ));
        var axes = new Matrix4x4(X.X, X.Y, X.Z, 0, Y.X, Y.Y, Y.Z, 0, Z.X, Z.Y, Z.Z, 0, 0, 0, 0, 1);
        if (Matrix4x4.Invert(axes, out var inverse)) return Vector3.TransformNormal(offset, inverse);
        return new(Along(offset, X), Along(offset, Y), Along(offset, Z));
    }

    static float Along(Vector3 offset, Vector3 axis) =>
        axis.LengthSquared() is > 0 and var square ? Vector3.Dot(offset, axis) / square : 0;

    public Matrix4x4 Matrix => new(
        X.X, X.Y, X.Z, 0, Y.X, Y.Y, Y.Z, 0, Z.X, Z.Y, Z.Z, 0, (float)PositionX, (float)PositionY, (float)PositionZ, 1);

    /// <summary>The same for what is flat and seen from the front.</summary>
    public Matrix3x2 Flat => new(X.X, X.Y, Y.X, Y.Y, (float)PositionX, (float)PositionY);

    /// <summary>The matrix with the origin moved to another placement's position, exact even far out.</summary>
    public Matrix4x4 MatrixAround(in Placement origin) => new(
        X.X, X.Y, X.Z, 0, Y.X, Y.Y, Y.Z, 0, Z.X, Z.Y, Z.Z, 0,
        (float)(PositionX - origin.PositionX), (float)(PositionY - origin.PositionY),
        (float)(PositionZ - origin.PositionZ), 1);
}
