using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vantor.Engine;

/// <summary>
/// Four triangles of the world, tested together. Seen from their front, which is the only side that counts, their
/// corners run clockwise.
/// </summary>
[InlineArray(9)]
struct FourTriangles
{
    public const int Count = 4;

    Vector128<float> first;                          // x, y, z of all first corners, then of the second and third ones

    public void Set(int place, Vector3 a, Vector3 b, Vector3 c)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            this[axis] = this[axis].WithElement(place, a[axis]);
            this[axis + 3] = this[axis + 3].WithElement(place, b[axis]);
            this[axis + 6] = this[axis + 6].WithElement(place, c[axis]);
        }
    }

    /// <summary>The twelve triangles of a box, given by its middle and the ways from there to three of its sides.</summary>
    public static void FillBox(Span<FourTriangles> box, Vector3 middle, Vector3 x, Vector3 y, Vector3 z)
    {
        if (Vector3.Dot(Vector3.Cross(x, y), z) < 0) x = -x;              // a mirrored box is the same box
        var place = 0;
        AddSides(box, x, y, z);
        AddSides(box, y, z, x);
        AddSides(box, z, x, y);

        void AddSides(Span<FourTriangles> box, Vector3 right, Vector3 up, Vector3 ahead)
        {
            AddSide(box, middle - ahead, right, up);
            AddSide(box, middle + ahead, up, right);
        }

        void AddSide(Span<FourTriangles> box, Vector3 side, Vector3 right, Vector3 up)
        {
            Add(box, side - right - up, side - right + up, side + right + up);
            Add(box, side - right - up, side + right + up, side + right - up);
        }

        void Add(Span<FourTriangles> box, Vector3 a, Vector3 b, Vector3 c)
        {
            box[place / Count].Set(place % Count, a, b, c);
            place++;
        }
    }

    readonly FourVectors A => new(this[0], this[1], this[2]);
    readonly FourVectors B => new(this[3], this[4], this[5]);
    readonly FourVectors C => new(this[6], this[7], this[8]);

    /// <summary>
    /// How far along the course the nearest front is met, up to a limit; infinite when there is none. Two triangles with
    /// a common edge leave no gap: their numbers for it are exact opposites.
    /// </summary>
    public readonly float Meet(in Course course, float limit)
    {
        var start = course.Start;
        var (originX, originY, originZ) = (Along(start, course.AxisX), Along(start, course.AxisY), Along(start, course.AxisZ));

        var az = this[course.AxisZ] - originZ;
        var ax = this[course.AxisX] - originX - course.Skew.X * az;
        var ay = this[course.AxisY] - originY - course.Skew.Y * az;
        var bz = this[course.AxisZ + 3] - originZ;
        var bx = this[course.AxisX + 3] - originX - course.Skew.X * bz;
        var by = this[course.AxisY + 3] - originY - course.Skew.Y * bz;
        var cz = this[course.AxisZ + 6] - originZ;
        var cx = this[course.AxisX + 6] - originX - course.Skew.X * cz;
        var cy = this[course.AxisY + 6] - originY - course.Skew.Y * cz;

        var u = cx * by - cy * bx;
        var v = ax * cy - ay * cx;
        var w = bx * ay - by * ax;
        var whole = u + v + w;
        var zero = Vector128<float>.Zero;
        var isMet = Vector128.GreaterThanOrEqual(u, zero) & Vector128.GreaterThanOrEqual(v, zero)
            & Vector128.GreaterThanOrEqual(w, zero) & Vector128.GreaterThan(whole, zero);
        if (isMet == Vector128<float>.Zero) return float.PositiveInfinity;

        var distance = (u * az + v * bz + w * cz) * course.Skew.Z / whole;
        isMet &= Vector128.GreaterThanOrEqual(distance, Vector128.Create(-Course.Skin))
            & Vector128.LessThanOrEqual(distance, Vector128.Create(limit));
        distance = Vector128.ConditionalSelect(isMet, Vector128.MaxNative(distance, zero), Vector128.Create(float.PositiveInfinity));
        return Math.Min(Math.Min(distance[0], distance[1]), Math.Min(distance[2], distance[3]));
    }

    static Vector128<float> Along(in FourVectors vectors, int axis) => axis == 0 ? vectors.X : axis == 1 ? vectors.Y : vectors.Z;

    /// <summary>Whether a ball on this course runs into one of the triangles from the front.</summary>
    public readonly bool Stop(in Course course)
    {
        var way = new FourVectors(course.Direction * course.Length);
        var (toB, toC) = (B - A, C - A);
        var normal = FourVectors.Cross(toB, toC);
        var isFront = Vector128.LessThanOrEqual(FourVectors.Dot(way, normal), Vector128<float>.Zero);
        if (isFront == Vector128<float>.Zero) return false;
        if (Meet(course, course.Length) < float.PositiveInfinity) return true;

        var isNear = Vector128.LessThan(Apart(course.Start, way, new(course.End), normal), Vector128.Create(course.Radius * course.Radius));
        return (isNear & isFront) != Vector128<float>.Zero;
    }

    /// <summary>Metres from a point to the nearest of the triangles.</summary>
    public readonly float DistanceTo(Vector3 point)
    {
        var here = new FourVectors(point);
        var apart = Apart(here, default, here, FourVectors.Cross(B - A, C - A));
        return MathF.Sqrt(Math.Min(Math.Min(apart[0], apart[1]), Math.Min(apart[2], apart[3])));
    }

    /// <summary>Metres, squared, between each triangle and a way that does not lead through it: its end or an edge is nearest.</summary>
    readonly Vector128<float> Apart(in FourVectors start, in FourVectors way, in FourVectors end, in FourVectors normal) =>
        Vector128.MinNative(
            Vector128.MinNative(ToFace(end, normal), ToEdge(start, way, A, B - A)),
            Vector128.MinNative(ToEdge(start, way, A, C - A), ToEdge(start, way, B, C - B)));

    /// <summary>Metres, squared, up or down to a triangle; infinite for a point that is not straight over or under it.</summary>
    readonly Vector128<float> ToFace(in FourVectors point, in FourVectors normal)
    {
        var (zero, size) = (Vector128<float>.Zero, normal.LengthSquared);
        var (toA, toB, toC) = (A - point, B - point, C - point);
        var height = FourVectors.Dot(toA, normal);
        var isOver = Vector128.GreaterThan(size, zero)                           // a flat box has sides without any
            & Vector128.GreaterThanOrEqual(FourVectors.Dot(FourVectors.Cross(toA, toB), normal), zero)
            & Vector128.GreaterThanOrEqual(FourVectors.Dot(FourVectors.Cross(toB, toC), normal), zero)
            & Vector128.GreaterThanOrEqual(FourVectors.Dot(FourVectors.Cross(toC, toA), normal), zero);
        return Vector128.ConditionalSelect(isOver, height * height / size, Vector128.Create(float.PositiveInfinity));
    }

    /// <summary>Metres, squared, between a way and an edge.</summary>
    static Vector128<float> ToEdge(in FourVectors start, in FourVectors way, in FourVectors corner, in FourVectors edge)
    {
        var tiny = Vector128.Create(1e-12f);
        var (wayLength, edgeLength) = (Vector128.MaxNative(way.LengthSquared, tiny), Vector128.MaxNative(edge.LengthSquared, tiny));
        var offset = start - corner;
        var together = FourVectors.Dot(way, edge);
        var (alongWay, alongEdge) = (FourVectors.Dot(way, offset), FourVectors.Dot(edge, offset));

        var apart = Vector128.MaxNative(wayLength * edgeLength - together * together, tiny);
        var onWay = Share((together * alongEdge - alongWay * edgeLength) / apart);
        var onEdge = Share((together * onWay + alongEdge) / edgeLength);
        onWay = Share((together * onEdge - alongWay) / wayLength);
        return (offset + way * onWay - edge * onEdge).LengthSquared;

        static Vector128<float> Share(Vector128<float> value) =>
            Vector128.MinNative(Vector128.MaxNative(value, Vector128<float>.Zero), Vector128<float>.One);
    }
}
