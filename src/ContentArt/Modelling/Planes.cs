/*
 * Keeps a weighted sum of squared plane distances as the ten distinct numbers of a symmetric 4x4
 * matrix, so that adding planes never makes At costlier.
 */
namespace Vantor.ContentArt.Modelling;

/// <summary>Sums up the squared distances from planes.</summary>
readonly record struct Planes(double Xx, double Xy, double Xz, double Xw, double Yy, double Yz, double Yw,
    double Zz, double Zw, double Ww)
{
    /// <summary>
    /// The normal must have length one for At to give true squared distances.
    /// </summary>
    public static Planes Of(Vector3 normal, Vector3 point, double weight = 1)
    {
        double x = normal.X, y = normal.Y, z = normal.Z, w = -(double)Vector3.Dot(normal, point);
        return new(x * x * weight, x * y * weight, x * z * weight, x * w * weight, y * y * weight, y * z * weight,
            y * w * weight, z * z * weight, z * w * weight, w * w * weight);
    }

    public static Planes operator +(in Planes a, in Planes b) => new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz, a.Xw + b.Xw,
        a.Yy + b.Yy, a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww);

    /// <summary>
    /// For the plane y = 2, Yy is 1, Yw -2 and Ww 4; at y = 5 this gives 5 * (5 - 4) + 4 = 9.
    /// </summary>
    public double At(Vector3 p) => p.X * (Xx * p.X + 2 * (Xy * p.Y + Xz * p.Z + Xw))
        + p.Y * (Yy * p.Y + 2 * (Yz * p.Z + Yw)) + p.Z * (Zz * p.Z + 2 * Zw) + Ww;
}
