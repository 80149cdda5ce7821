namespace Vantor.Engine;

/// <summary>
/// A box on its object that touches, rays and bodies meet. On a widget it takes the touches, with or without a handler
/// for them: covers and blockers are nothing but such boxes.
/// </summary>
public sealed class BoxCollider : Collider
{
    const int PacketsOfBox = 3;

    [Saved] Vector3 center, size = Vector3.One;
    FourTriangles[]? triangles;
    bool isShaped;

    /// <summary>The middle of the box, relative to the object, in its own units.</summary>
    public Vector3 Center
    {
        get => center;
        set
        {
            if (center == value) return;
            center = value;
            Changed();
        }
    }

    public Vector3 Size
    {
        get => size;
        set
        {
            if (size == value) return;
            size = value;
            Changed();
        }
    }

    public override Bounds WorldBounds => new Bounds(center - size / 2, center + size / 2).Transformed(Object.WorldMatrix);

    protected override void Enabled()
    {
        base.Enabled();
        Panels.Reorder(this);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Panels.Reorder(this);
    }

    /// <summary>The sides of the box where it stands now. Most boxes are never met: they have none until a query comes near.</summary>
    ReadOnlySpan<FourTriangles> Sides
    {
        get
        {
            if (isShaped) return triangles;
            var sides = triangles ?? new FourTriangles[PacketsOfBox];
            ref readonly var place = ref Object.World;
            FourTriangles.FillBox(sides, place.Point(center), place.X * size.X / 2, place.Y * size.Y / 2, place.Z * size.Z / 2);
            triangles = sides;                                 // whole from the start, as another thread may ask a template already
            isShaped = true;
            return sides;
        }
    }

    private protected override void Shape()
    {
        isShaped = false;
        if (Object.IsTemplate) _ = Sides;                      // several threads may ask a template at once
    }

    internal override float Meet(in Course course, float limit)
    {
        var nearest = float.PositiveInfinity;
        foreach (ref readonly var four in Sides) nearest = Math.Min(nearest, four.Meet(course, limit));
        return nearest;
    }

    internal override bool Stops(in Course course)
    {
        foreach (ref readonly var four in Sides)
            if (four.Stop(course)) return true;
        return false;
    }

    internal override float DistanceTo(Vector3 point, float limit)
    {
        foreach (ref readonly var four in Sides) limit = Math.Min(limit, four.DistanceTo(point));
        return limit;
    }
}
