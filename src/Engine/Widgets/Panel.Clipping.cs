namespace Vantor.Engine;

/// <summary>
/// The window through which the panel's content is seen. To scroll, the panel moves one way and the window's offset
/// the other, so that the window stands still.
/// </summary>
public sealed partial class Panel
{
    [Saved] bool isClipping, isRound;
    [Saved] Vector4 clipRegion = new(0, 0, 300, 200);
    [Saved] Vector2 clipOffset, clipSoftness;

    public bool IsClipping { get => isClipping; set => isClipping = value; }

    /// <summary>Whether the window is an oval.</summary>
    public bool IsRound { get => isRound; set => isRound = value; }

    /// <summary>Middle (x, y), width and height of the window, in the panel's units and without the offset.</summary>
    public Vector4 ClipRegion
    {
        get => clipRegion;
        set
        {
            if (clipRegion == value) return;
            clipRegion = value;
            ClipMoved?.Invoke(this);
        }
    }

    public Vector2 ClipOffset
    {
        get => clipOffset;
        set
        {
            if (clipOffset == value) return;
            clipOffset = value;
            ClipMoved?.Invoke(this);
        }
    }

    /// <summary>Width and height of the edges in which the content fades.</summary>
    public Vector2 ClipSoftness { get => clipSoftness; set => clipSoftness = value; }

    /// <summary>The window where it is now: middle, width and height.</summary>
    public Vector4 FinalClipRegion => clipRegion + new Vector4(clipOffset, 0, 0);

    /// <summary>Called on every movement of the window, when the panel stands where it belongs.</summary>
    public Action<Panel>? ClipMoved { get; set; }

    /// <summary>Moves the content, in the panel's own units, while the window stands still.</summary>
    internal void MoveContent(Vector2 movement) =>
        MoveContentTo(Object.LocalPosition + new Vector3(movement, 0) * Object.LocalScale);

    /// <summary>Puts the panel at a place in its parent while the window stands still.</summary>
    internal void MoveContentTo(Vector3 place)
    {
        var movement = (place - Object.LocalPosition) / Object.LocalScale;
        Object.LocalPosition = place;
        Panels.ChangeCount++;
        ClipOffset -= new Vector2(movement.X, movement.Y);
    }

    /// <summary>Whether a point is not clipped away by this panel.</summary>
    /// <param name="point">In the panel's units.</param>
    internal bool Shows(Vector2 point)
    {
        if (!isClipping) return true;
        var region = FinalClipRegion;
        return MathF.Abs(point.X - region.X) <= region.Z / 2 && MathF.Abs(point.Y - region.Y) <= region.W / 2;
    }

    /// <summary>How the panel stands on the screen. The regions of the panels around it clip it as well.</summary>
    public PanelView ViewFrom(Camera camera)
    {
        var place = PlaceOnScreen(camera);
        var view = Outer is null ? PanelView.Unclipped(place) : Outer.ViewFrom(camera) with { Place = place };
        return isClipping ? view.Clipped(FinalClipRegion, clipSoftness) with { IsRound = isRound || view.IsRound } : view;
    }

    /// <summary>The place of the panel on the screen. What is neither turned nor scaled stands on whole pixels.</summary>
    Matrix3x2 PlaceOnScreen(Camera camera)
    {
        var place = Object.PlaceOnScreen(camera);
        if (MathF.Abs(place.M11 - 1) < 1e-4f && MathF.Abs(place.M22 - 1) < 1e-4f)
            (place.M31, place.M32) = (InPixels(place.M31, App.ScreenSize.X), InPixels(place.M32, App.ScreenSize.Y));
        return place;
    }

    /// <summary>The nearest whole pixel, counted from the screen's edge.</summary>
    static float InPixels(float fromMiddle, float screen) =>
        MathF.Round((fromMiddle + screen / 2) * Glyphs.Scale) / Glyphs.Scale - screen / 2;
}
