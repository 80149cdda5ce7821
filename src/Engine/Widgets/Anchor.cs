namespace Vantor.Engine;

public enum AnchorSide { Center, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>
/// Holds its object at a side of the screen, or beside another widget: an icon at the end of a name. The whole screen
/// counts; no device keeps a part of it for itself.
/// </summary>
public sealed class Anchor : Component
{
    /// <summary>The widget beside which the object is held; without one, it is held at a side of the screen.</summary>
    public Widget? Beside;

    public AnchorSide Side;

    /// <summary>The way from the side to the object, in units of the object's parent.</summary>
    public Vector2 Offset;

    Vector2 screen;

    protected override void Enabled() => Renew();

    /// <summary>Puts the object into its place only now: a screen that was just loaded has its own by then.</summary>
    protected override void FirstRun() => Renew();

    protected override void LateStep()
    {
        if (screen != App.ScreenSize) Renew();
    }

    /// <summary>Puts the object where it belongs. To be called when the other widget moved or has another size.</summary>
    public void Renew()
    {
        screen = App.ScreenSize;
        if (Object.Parent is not { } parent) return;
        var place = Beside is null ? PointerState.PointIn(parent, screen * Share) : PlaceBeside(parent, Share);
        Object.LocalPosition = new(place + Offset, Object.LocalPosition.Z);
    }

    /// <summary>Where the side is on the screen, from (0, 0) at the lower left to (1, 1).</summary>
    Vector2 Share => new(
        Side is AnchorSide.Left or AnchorSide.TopLeft or AnchorSide.BottomLeft ? 0
            : Side is AnchorSide.Right or AnchorSide.TopRight or AnchorSide.BottomRight ? 1 : 0.5f,
        Side is AnchorSide.Bottom or AnchorSide.BottomLeft or AnchorSide.BottomRight ? 0
            : Side is AnchorSide.Top or AnchorSide.TopLeft or AnchorSide.TopRight ? 1 : 0.5f);

    /// <summary>The way from the middle of a screen of the usual shape to the object.</summary>
    internal Vector2 OnUsualScreen => (Share - new Vector2(0.5f)) * new Vector2(Application.LogicalWidth, Application.LogicalHeight) + Offset;

    Vector2 PlaceBeside(SceneObject parent, Vector2 share)
    {
        var area = Beside!.Area;
        var point = new Vector3(Geometry.Lerp(area.X, area.Z, share.X), Geometry.Lerp(area.Y, area.W, share.Y), 0);
        Matrix4x4.Invert(parent.MatrixAround(Beside.Object), out var toParent);
        var local = Vector3.Transform(Vector3.TransformNormal(point, Beside.Object.MatrixAround(Beside.Object)), toParent);
        return new(local.X, local.Y);
    }
}
