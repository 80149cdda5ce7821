using System.Runtime.Intrinsics;

namespace Vantor.Engine;

/// <summary>
/// The straight way of a point or a ball through space, prepared for tests against many boxes and triangles, four at a
/// time.
/// </summary>
readonly struct Course
{
    /// <summary>Metres by which a surface must be closer than touching to count: rounding alone never decides.</summary>
    public const float Skin = 0.001f;

    /// <summary>Metres by which positions in a zone are off: those of somebody who slides along a wall tremble by as much.</summary>
    const float Rounding = 0.0001f;

    public readonly Vector3 Origin, Direction;
    public readonly float Length, Radius;

    /// <summary>Which side of a box comes first on each axis: 0, 1, 2 for the lowest x, y, z and 3, 4, 5 for the highest.</summary>
    public readonly int NearX, NearY, NearZ;

    /// <summary>The place from which a box's near and far sides are measured, grown by the radius, and 1 / direction.</summary>
    public readonly FourVectors Near, Far, Inverse;

    /// <summary>The axis that the way mostly follows is the third. Seen along it, triangles keep their winding.</summary>
    public readonly int AxisX, AxisY, AxisZ;

    /// <summary>Skews space until the way runs along the third axis, where inside or outside is a matter of two numbers.</summary>
    public readonly FourVectors Skew;

    public readonly FourVectors Start;

    /// <param name="direction">Of length 1.</param>
    public Course(Vector3 origin, Vector3 direction, float length, float radius = 0)
    {
        (Origin, Direction, Length, Radius) = (origin, direction, length, radius);
        Start = new(origin);

        const float almostZero = 1e-20f;                     // keeps 0 × infinity out of the way
        var steady = new Vector3(
            direction.X == 0 ? almostZero : direction.X, direction.Y == 0 ? almostZero : direction.Y, direction.Z == 0 ? almostZero : direction.Z);
        (NearX, NearY, NearZ) = (steady.X > 0 ? 0 : 3, steady.Y > 0 ? 1 : 4, steady.Z > 0 ? 2 : 5);
        var growth = Vector3.CopySign(new(radius), steady);
        Near = new(origin + growth);
        Far = new(origin - growth);
        Inverse = new(Vector3.One / steady);

        var size = Vector3.Abs(direction);
        AxisZ = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        AxisX = (AxisZ + 1) % 3;
        AxisY = (AxisX + 1) % 3;
        if (direction[AxisZ] < 0) (AxisX, AxisY) = (AxisY, AxisX);
        Skew = new(new Vector3(direction[AxisX], direction[AxisY], 1) / direction[AxisZ]);
    }

    public Vector3 End => Origin + Direction * Length;

    /// <summary>The same way for a ball that fits into the room where it starts.</summary>
    public Course Within(float room) => new(Origin, Direction, Length, Math.Clamp(room - Rounding, 0, Radius));
}
