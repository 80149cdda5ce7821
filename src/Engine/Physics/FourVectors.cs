/*
 * Does arithmetic on four vectors in step: lane i of X, Y and Z together is vector i, and no
 * operation mixes lanes. FourTriangles pairs one point or way, repeated in each lane, with four
 * different corners, so Dot and LengthSquared give four separate numbers.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vantor.Engine;

/// <summary>Four vectors at once, as the processor likes them: all x, all y, all z.</summary>
readonly struct FourVectors(Vector128<float> x, Vector128<float> y, Vector128<float> z)
{
    public readonly Vector128<float> X = x, Y = y, Z = z;

    /// <summary>One vector four times.</summary>
    public FourVectors(Vector3 one) : this(Vector128.Create(one.X), Vector128.Create(one.Y), Vector128.Create(one.Z)) { }

    public Vector128<float> LengthSquared
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => Dot(this, this);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<float> Dot(in FourVectors a, in FourVectors b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    /// <summary>
    /// The order counts: (1, 0, 0) with (0, 1, 0) gives (0, 0, 1), and swapped it gives (0, 0, -1),
    /// which would turn a triangle's front into its back.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FourVectors Cross(in FourVectors a, in FourVectors b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FourVectors operator +(in FourVectors a, in FourVectors b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FourVectors operator -(in FourVectors a, in FourVectors b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FourVectors operator *(in FourVectors a, Vector128<float> b) => new(a.X * b, a.Y * b, a.Z * b);
}
