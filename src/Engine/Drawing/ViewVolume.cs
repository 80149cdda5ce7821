namespace Vantor.Engine;

/// <summary>The part of the world that a camera can see: everything inside six planes.</summary>
public readonly struct ViewVolume
{
    [System.Runtime.CompilerServices.InlineArray(6)]
    struct Planes
    {
        Vector4 first;
    }

    readonly Planes planes;

    /// <param name="half">Half the width and height of the view: at a distance of 1 m, or everywhere.</param>
    /// <param name="isParallel">Whether the view has the same size everywhere.</param>
    public ViewVolume(Vector3 position, Quaternion rotation, Vector2 half, bool isParallel, float near, float far)
    {
        var (right, up, ahead) = (rotation.Rotate(Vector3.UnitX), rotation.Rotate(Vector3.UnitY), rotation.Rotate(Vector3.UnitZ));
        var (widening, size) = isParallel ? (Vector2.Zero, half) : (half, Vector2.Zero);
        planes[0] = Plane(ahead, -near);
        planes[1] = Plane(-ahead, far);
        planes[2] = Plane(ahead * widening.X + right, size.X);
        planes[3] = Plane(ahead * widening.X - right, size.X);
        planes[4] = Plane(ahead * widening.Y + up, size.Y);
        planes[5] = Plane(ahead * widening.Y - up, size.Y);

        Vector4 Plane(Vector3 inward, float distance) => new(inward, distance - Vector3.Dot(inward, position));
    }

    /// <summary>Whether any of the box may be inside. Near the corners of the view it says so of some that are not.</summary>
    public bool Meets(in Bounds bounds) => Meets(bounds, Vector3.Zero);

    /// <summary>Whether any of the box may be inside while it moves along a way: for what throws its shadow there.</summary>
    public bool Meets(in Bounds bounds, Vector3 way)
    {
        var center = new Vector4(bounds.Center, 1);
        var half = bounds.Size / 2;
        foreach (ref readonly var plane in (ReadOnlySpan<Vector4>)planes)
        {
            var inward = plane.AsVector3();
            if (Vector4.Dot(plane, center) + Vector3.Dot(Vector3.Abs(inward), half) + Math.Max(Vector3.Dot(inward, way), 0) < 0) return false;
        }
        return true;
    }
}
