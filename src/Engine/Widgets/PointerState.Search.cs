namespace Vantor.Engine;

/// <summary>What is under a point: the drawing order, read from its end.</summary>
public sealed partial class PointerState
{
    /// <summary>
    /// Whether the mouse is over a widget. A collider that lies behind its panel belongs to the view of the world, over
    /// which the wheel still zooms.
    /// </summary>
    public bool IsOverInterface => ColliderAt(Input.MousePosition) is { Center.Z: <= 0 } || Overlay.Covers(Input.MousePosition);

    /// <summary>The topmost enabled collider under a point of the screen, or none.</summary>
    public BoxCollider? ColliderAt(Vector2 screenPoint)
    {
        if (Camera.Of(SceneLayer.Interface) is not { } camera) return null;
        for (var i = Panels.Roots.Count - 1; i >= 0; i--)
            if (ColliderAt((Panel)Panels.Roots[i].What, camera, screenPoint) is { } found) return found;
        return null;
    }

    static BoxCollider? ColliderAt(Panel panel, Camera camera, Vector2 screenPoint)
    {
        if (!panel.IsRunning) return null;
        var point = PointIn(panel.Object, camera, screenPoint);
        if (!panel.Shows(point)) return null;
        for (var i = panel.Members.Count - 1; i >= 0; i--)
        {
            var member = panel.Members[i].What;
            if (member is Panel nested && ColliderAt(nested, camera, screenPoint) is { } found) return found;
            if (member is BoxCollider { IsRunning: true } collider && Covers(panel, collider, point)) return collider;
        }
        return null;
    }

    static bool Covers(Panel panel, BoxCollider collider, Vector2 point)
    {
        if (panel.PlaceOf(collider.Object) is not { } place) return false;
        if (!Matrix3x2.Invert(place.Flat, out var toCollider)) return false;
        var offset = Vector2.Abs(Vector2.Transform(point, toCollider) - new Vector2(collider.Center.X, collider.Center.Y));
        return offset.X <= collider.Size.X / 2 && offset.Y <= collider.Size.Y / 2;
    }

    /// <summary>A point of the screen in an object's own units.</summary>
    public static Vector2 PointIn(SceneObject inside, Vector2 screenPoint) =>
        Camera.Of(SceneLayer.Interface) is { } camera ? PointIn(inside, camera, screenPoint) : Vector2.Zero;

    static Vector2 PointIn(SceneObject inside, Camera camera, Vector2 screenPoint)
    {
        Matrix3x2.Invert(inside.PlaceOnScreen(camera), out var toObject);
        return Vector2.Transform(screenPoint - App.ScreenSize / 2, toObject);
    }
}
