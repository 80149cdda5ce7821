namespace Vantor.Engine;

public enum AnchorSide { Center, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>
/// Holds its object at a side of the screen, or beside another widget: an icon at the end of a name. The whole screen
/// counts; no device keeps a part of it for itself.
/// </summary>
public sealed class Anchor : Component
{
    /// <summary>The widget to stand beside. Without one it is the screen.</summary>
    public Widget? Beside;

    public AnchorSide Side;

    /// <summary>From the side, in units of the object's parent.</summary>
    public Vector2 Offset;

    Vector2 screen;

    protected override void Enabled() => Renew();

    /// <summary>A screen that was just loaded has been put into its place only now.</summary>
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
        var share = Side switch
        {
            AnchorSide.Left or AnchorSide.TopLeft or AnchorSide.BottomLeft => new Vector2(0, 0.5f),
            AnchorSide.Right or AnchorSide.TopRight or AnchorSide.BottomRight => new(1, 0.5f),
            _ => new(0.5f),
        };
        if (Side is AnchorSide.Top or AnchorSide.TopLeft or AnchorSide.TopRight) share.Y = 1;
        if (Side is AnchorSide.Bottom or AnchorSide.BottomLeft or AnchorSide.BottomRight) share.Y = 0;

        var place = Beside is null ? PointerState.PointIn(parent, screen * share) : PlaceBeside(parent, share);
        Object.LocalPosition = new(place + Offset, Object.LocalPosition.Z);
    }

    Vector2 PlaceBeside(SceneObject parent, Vector2 share)
    {
        var area = Beside!.Area;
        var point = new Vector3(Geometry.Lerp(area.X, area.Z, share.X), Geometry.Lerp(area.Y, area.W, share.Y), 0);
        Matrix4x4.Invert(parent.MatrixAround(Beside.Object), out var toParent);
        var local = Vector3.Transform(Vector3.TransformNormal(point, Beside.Object.MatrixAround(Beside.Object)), toParent);
        return new(local.X, local.Y);
    }
}
