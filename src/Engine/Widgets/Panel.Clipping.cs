namespace Vantor.Engine;

/// <summary>
/// The window through which the panel's content is seen. To scroll, the panel moves one way and the window's offset
/// the other, so that the window stands still.
/// </summary>
public sealed partial class Panel
{
    [Saved] bool isClipping;
    [Saved] Vector4 clipRegion = new(0, 0, 300, 200);
    [Saved] Vector2 clipOffset, clipSoftness;

    public bool IsClipping { get => isClipping; set => isClipping = value; }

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

    /// <summary>Whether a point is not clipped away by this panel.</summary>
    /// <param name="point">In the panel's units.</param>
    internal bool Shows(Vector2 point)
    {
        if (!isClipping) return true;
        var region = FinalClipRegion;
        return MathF.Abs(point.X - region.X) <= region.Z / 2 && MathF.Abs(point.Y - region.Y) <= region.W / 2;
    }
}
