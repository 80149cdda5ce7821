using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder.Places;

/// <summary>
/// Finds ways over open ground. Where nothing but gentle ground lies, nobody has to walk to know that the way is free. That is most of a place, so
/// only what is left is tested step by step.
/// </summary>
sealed class OpenGround
{
    /// <summary>Metres around whatever else stands there that are not open: more than half a body and half a step.</summary>
    const float Room = 0.75f;

    /// <summary>How upright the normal of ground is on which nobody stumbles.</summary>
    const float Gentle = 0.8f;

    /// <summary>Metres between two tests, as the game walks.</summary>
    const float Step = 1 / 3f;

    readonly CollisionSpace solid;
    readonly Bounds bounds;
    readonly int wide, deep;

    /// <summary>For each square of a metre the only mesh that lies in it, if it is open.</summary>
    readonly Collider?[] floors;

    public OpenGround(CollisionSpace solid, Bounds bounds, IEnumerable<Collider> colliders)
    {
        (this.solid, this.bounds) = (solid, bounds);
        (wide, deep) = ((int)bounds.Size.X + 1, (int)bounds.Size.Z + 1);
        floors = new Collider?[wide * deep];
        var isClosed = new bool[floors.Length];
        foreach (var collider in colliders.Where(static collider => SceneLayer.IsIn(S15_GAME_DEF.LM_CHECK_MOVE, collider.Object.Layer)))
            if (collider is MeshCollider { Mesh.Shape: { } shape }) Lay(collider, shape);
            else Close(collider.WorldBounds);
        // All four corners of a square must lie on its floor, as triangles may reach around a hole in the ground.
        var below = new SceneObject?[(wide + 1) * (deep + 1)];
        for (var knot = 0; knot < below.Length; knot++)
            below[knot] = Below(bounds.Min + new Vector3(knot % (wide + 1), 0, knot / (wide + 1)))?.Object;
        for (var square = 0; square < floors.Length; square++)
        {
            var (knot, floor) = (square + square / wide, floors[square]?.Object);
            if (isClosed[square] || below[knot] != floor || below[knot + 1] != floor || below[knot + wide + 1] != floor
                || below[knot + wide + 2] != floor)
                floors[square] = null;
        }

        void Lay(Collider collider, MeshShape shape)
        {
            var isGround = collider.Object.Layer != SceneLayer.Water;
            var corners = Array.ConvertAll(shape.Corners, corner => Vector3.Transform(corner.Position, collider.Object.WorldMatrix));
            for (var i = 0; i < shape.Triangles.Length; i += 3)
            {
                var (a, b, c) = (corners[shape.Triangles[i]], corners[shape.Triangles[i + 1]], corners[shape.Triangles[i + 2]]);
                var triangle = new Bounds(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
                if (!isGround || MathF.Abs(Vector3.Cross(b - a, c - a).Normalized().Y) < Gentle) Close(triangle);
                else
                    foreach (var square in SquaresOf(triangle))
                        if (floors[square] is { } other && other != collider) isClosed[square] = true;
                        else floors[square] = collider;
            }
        }

        void Close(Bounds thing)
        {
            foreach (var square in SquaresOf(new(thing.Min - new Vector3(Room), thing.Max + new Vector3(Room)))) isClosed[square] = true;
        }
    }

    IEnumerable<int> SquaresOf(Bounds thing)
    {
        var (from, to) = (thing.Min - bounds.Min, thing.Max - bounds.Min);
        for (var z = Math.Max((int)from.Z, 0); z <= Math.Min((int)to.Z, deep - 1); z++)
            for (var x = Math.Max((int)from.X, 0); x <= Math.Min((int)to.X, wide - 1); x++) yield return z * wide + x;
    }

    RayHit? Below(Vector3 point) =>
        solid.CastRay(new(point with { Y = bounds.Max.Y + 1 }, -Vector3.UnitY), out var hit, layers: S15_GAME_DEF.LM_CHECK_MOVE) ? hit : null;

    bool IsOpen(Vector3 point)
    {
        var (x, z) = ((int)MathF.Floor(point.X - bounds.Min.X), (int)MathF.Floor(point.Z - bounds.Min.Z));
        return (uint)x < wide && (uint)z < deep && floors[z * wide + x] is not null;
    }

    /// <summary>Whether one can walk straight from one place to another without getting wet, and how high it lies.</summary>
    public bool FindPath(Vector3 from, Vector3 to, out float height)
    {
        height = from.Y;
        var way = (to - from) with { Y = 0 };
        var steps = (int)MathF.Ceiling(way.Length() / Step);
        var isOpen = IsOpen(from);
        for (var (step, start) = (1, 0); step <= steps; step++)
        {
            var wasOpen = isOpen;
            isOpen = IsOpen(At(step));
            if (isOpen && wasOpen) start = step;
            else if (isOpen || step == steps)
            {
                if (!S04_UTILITY_OBJECT.FindDryPath(solid, start == 0 ? from : OnGround(At(start)), At(step), out height)) return false;
                start = step;
            }
        }
        if (isOpen) height = OnGround(to).Y;
        return true;

        Vector3 At(int step) => step == steps ? to : from + way * (Step * step / way.Length());

        Vector3 OnGround(Vector3 point) => point with { Y = Below(point)!.Value.Point.Y };
    }
}
