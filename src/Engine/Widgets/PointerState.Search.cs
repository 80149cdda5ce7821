namespace Vantor.Engine;

/// <summary>What is under a point: the drawing order, read from its end.</summary>
public sealed partial class PointerState
{
    /// <summary>
    /// Whether the mouse is over a widget. A collider that lies behind its panel belongs to the view of the world, over
    /// which the wheel still zooms.
    /// </summary>
    public bool IsOverInterface => ColliderAt(Input.MousePosition) is { Center.Z: <= 0 };

    /// <summary>The topmost enabled collider under a point of the screen, or none.</summary>
    public BoxCollider? ColliderAt(Vector2 screenPoint)
    {
        if (Camera.Of(SceneLayer.Interface) is not { } camera) return null;
        var point = camera.FromScreen(screenPoint);
        for (var i = Panels.Roots.Count - 1; i >= 0; i--)
            if (ColliderAt((Panel)Panels.Roots[i].What, point) is { } found) return found;
        return null;
    }

    static BoxCollider? ColliderAt(Panel panel, Vector3 worldPoint)
    {
        var local = panel.Object.ToLocal(worldPoint);
        var point = new Vector2(local.X, local.Y);
        if (!panel.IsRunning || !panel.Shows(point)) return null;
        for (var i = panel.Members.Count - 1; i >= 0; i--)
        {
            if (panel.Members[i].What is Panel nested && ColliderAt(nested, worldPoint) is { } found) return found;
            if (panel.Members[i].What is BoxCollider { IsRunning: true } collider && Covers(panel, collider, point)) return collider;
        }
        return null;
    }

    static bool Covers(Panel panel, BoxCollider collider, Vector2 point)
    {
        if (panel.PlaceOf(collider.Object) is not { } place) return false;
        var (x, y) = (place.X, place.Y);
        var toPanel = new Matrix3x2(x.X, x.Y, y.X, y.Y, (float)place.PositionX, (float)place.PositionY);
        if (!Matrix3x2.Invert(toPanel, out var toCollider)) return false;
        var offset = Vector2.Abs(Vector2.Transform(point, toCollider) - new Vector2(collider.Center.X, collider.Center.Y));
        return offset.X <= collider.Size.X / 2 && offset.Y <= collider.Size.Y / 2;
    }
}
