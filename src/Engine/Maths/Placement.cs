namespace Vantor.Engine;

/// <summary>
/// Where an object stands in the world: its three axes with their scale, and its position. The position is kept in
/// double precision because the interface stands 10,000 m up, where a float only resolves a third of a pixel.
/// </summary>
readonly struct Placement
{
    public static readonly Placement Origin = new(Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ, 0, 0, 0);

    public readonly double PositionX, PositionY, PositionZ;

    // The processor takes four numbers at once; the last one is always 0.
    readonly Vector4 x, y, z;

    Placement(Vector4 x, Vector4 y, Vector4 z, double positionX, double positionY, double positionZ)
    {
        (this.x, this.y, this.z) = (x, y, z);
        (PositionX, PositionY, PositionZ) = (positionX, positionY, positionZ);
    }

    public Vector3 X => x.AsVector3();
    public Vector3 Y => y.AsVector3();
    public Vector3 Z => z.AsVector3();

    public Vector3 Position => new((float)PositionX, (float)PositionY, (float)PositionZ);

    /// <summary>The placement of a child that stands here with these local values.</summary>
    public Placement Child(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var (doubled, w) = (rotation * 2, rotation.W);
        var (xx, yy, zz) = (rotation.X * doubled.X, rotation.Y * doubled.Y, rotation.Z * doubled.Z);
        var (xy, xz, yz) = (rotation.X * doubled.Y, rotation.X * doubled.Z, rotation.Y * doubled.Z);
        var (wx, wy, wz) = (w * doubled.X, w * doubled.Y, w * doubled.Z);
        var offset = Seen(position.X, position.Y, position.Z);
        return new(
            Seen(1 - yy - zz, xy + wz, xz - wy) * scale.X,
            Seen(xy - wz, 1 - xx - zz, yz + wx) * scale.Y,
            Seen(xz + wy, yz - wx, 1 - xx - yy) * scale.Z,
            PositionX + offset.X, PositionY + offset.Y, PositionZ + offset.Z);
    }

    Vector4 Seen(float alongX, float alongY, float alongZ) => x * alongX + y * alongY + z * alongZ;

    /// <summary>A local vector seen from the world.</summary>
    public Vector3 Vector(Vector3 local) => Seen(local.X, local.Y, local.Z).AsVector3();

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

    public Matrix4x4 Matrix => Matrix4x4.Create(x, y, z, new((float)PositionX, (float)PositionY, (float)PositionZ, 1));

    /// <summary>The matrix for what is flat and seen from the front.</summary>
    public Matrix3x2 Flat => new(X.X, X.Y, Y.X, Y.Y, (float)PositionX, (float)PositionY);

    /// <summary>The matrix with the origin moved to another placement's position, exact even far out.</summary>
    public Matrix4x4 MatrixAround(in Placement origin) => Matrix4x4.Create(x, y, z, new(
        (float)(PositionX - origin.PositionX), (float)(PositionY - origin.PositionY), (float)(PositionZ - origin.PositionZ), 1));
}
