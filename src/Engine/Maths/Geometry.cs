namespace Vantor.Engine;

/// <summary>
/// The geometry of the game's space: metres, y up, left-handed. Yaw 0 looks along +z and yaw 90 along +x; a positive
/// pitch looks down. Angles are in degrees.
/// </summary>
public static class Geometry
{
    const float DegreesToRadians = MathF.PI / 180;

    /// <summary>The vector with length 1, or zero when it has no direction.</summary>
    public static Vector3 Normalized(this Vector3 vector)
    {
        var length = vector.Length();
        return length > 1e-5f ? vector / length : Vector3.Zero;
    }

    public static float Lerp(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float share) =>
        Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));

    public static Quaternion Slerp(Quaternion from, Quaternion to, float share) =>
        Quaternion.Slerp(from, to, Math.Clamp(share, 0, 1));

    public static Vector3 Rotate(this Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);

    /// <summary>Rolls about z, then pitches about x, then turns about y.</summary>
    public static Quaternion Rotation(float pitch, float yaw, float roll) => Quaternion.CreateFromYawPitchRoll(
        yaw * DegreesToRadians, pitch * DegreesToRadians, roll * DegreesToRadians);

    public static Quaternion Rotation(Vector3 angles) => Rotation(angles.X, angles.Y, angles.Z);

    /// <summary>The way that a yaw looks, one metre long.</summary>
    public static Vector3 Way(float yaw)
    {
        var (sin, cos) = MathF.SinCos(yaw * DegreesToRadians);
        return new(sin, 0, cos);
    }

    /// <summary>The yaw that looks along a way, whatever its slope.</summary>
    public static float Yaw(Vector3 way) => Turn(MathF.Atan2(way.X, way.Z) / DegreesToRadians);

    /// <summary>The pitch that looks along a way.</summary>
    public static float Pitch(Vector3 way) => -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) / DegreesToRadians;

    /// <summary>Pitch, yaw and roll of a rotation, each from 0 up to 360.</summary>
    public static Vector3 Angles(this Quaternion q)
    {
        var sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Looking straight up or down, yaw and roll turn about the same axis: give it all to yaw.
            var turn = 2 * MathF.Atan2(q.Y, q.W) / DegreesToRadians;
            return new(Turn(MathF.CopySign(90, sinPitch)), Turn(turn), 0);
        }
        return new(
            Turn(MathF.Asin(sinPitch) / DegreesToRadians),
            Turn(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) / DegreesToRadians),
            Turn(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) / DegreesToRadians));
    }

    /// <summary>An angle in degrees within one turn: from 0 up to, but not including, 360.</summary>
    public static float Turn(float degrees)
    {
        var turn = degrees % 360;
        if (turn < 0) turn += 360;
        return turn >= 360 ? 0 : turn;
    }

    /// <summary>How far an angle leads aside, the shorter way round: from -180 to 180.</summary>
    public static float Aside(float degrees) => MathF.IEEERemainder(degrees, 360);

    /// <summary>By how much one turns over the ground from one way to another, the shorter way round.</summary>
    public static float Aside(Vector3 from, Vector3 to) => Aside(Yaw(to) - Yaw(from));

    /// <summary>The rotation about an axis of any length; without an axis, none.</summary>
    public static Quaternion About(Vector3 axis, float degrees) => axis.Normalized() is var along && along == Vector3.Zero
        ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(along, degrees * DegreesToRadians);

    /// <summary>The rotation that looks along a direction; without a direction, none.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        var forward = direction.Normalized();
        if (forward == Vector3.Zero) return Quaternion.Identity;

        var right = Vector3.Cross(up, forward).Normalized();
        if (right == Vector3.Zero) right = Vector3.Cross(MathF.Abs(forward.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX, forward).Normalized();
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    public static Quaternion Look(Vector3 direction) => Look(direction, Vector3.UnitY);
}
