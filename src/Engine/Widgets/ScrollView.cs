namespace Vantor.Engine;

/// <summary>The ways in which content can be scrolled.</summary>
public enum ScrollMovement { Horizontal, Vertical, Both }

/// <summary>
/// Scrolls the content of the panel on its object: the panel moves and its window stands still. Fingers drag it by
/// colliders that carry a <see cref="DragHandle"/>; it swings on and comes back when it was pulled too far.
/// </summary>
public sealed partial class ScrollView : Component
{
    public ScrollMovement Movement = ScrollMovement.Vertical;

    /// <summary>Bars that show where the content stands and move it when they are dragged. May be missing.</summary>
    public ScrollBar? HorizontalBar, VerticalBar;

    Bounds? bounds;
    bool isShowingBars;

    /// <summary>The panel that is scrolled.</summary>
    Panel? Panel => field ??= Object.Get<Panel>();

    /// <summary>
    /// Tells the rectangle around the whole content where only a part of it exists at a time. Without it the shown
    /// widgets are measured.
    /// </summary>
    public Func<Bounds>? WholeContent { get; set; }

    /// <summary>The rectangle around the shown content, in the panel's units.</summary>
    public Bounds Bounds => bounds ??= FindBounds();

    /// <summary>To be called after content came, went or changed its size.</summary>
    public void InvalidateBounds() => bounds = null;

    Bounds FindBounds()
    {
        if (WholeContent is not null) return WholeContent();
        var found = WidgetBounds.OfContent(Object);
        return Object.GetBelow<WrapList>(includeHidden: false) is { } list ? list.Extend(found, Object) : found;
    }

    protected override void Created()
    {
        HorizontalBar?.Changed.Add(FollowBars);
        VerticalBar?.Changed.Add(FollowBars);
    }

    protected override void FirstRun() => UpdateScrollBars(newBounds: true);

    /// <summary>Shows the content's beginning.</summary>
    public void Rewind() => SetDragAmount(0, 0);

    /// <summary>Scrolls to a share of the way: (0, 0) is the upper left end, (1, 1) the lower right one.</summary>
    public void SetDragAmount(float x, float y, bool updatesBars = true)
    {
        Stop();
        InvalidateBounds();
        var (room, window) = (Room, Window);
        MoveWindow(new(
            room.X + (room.Z - room.X) * x - window.X,
            room.W + (room.Y - room.W) * y - window.Y));
        if (updatesBars) UpdateScrollBars(false);
    }

    /// <summary>Moves the content and then holds it within its bounds. A movement of zero only does the latter.</summary>
    public void MoveBy(Vector2 movement)
    {
        MoveWindow(-movement);
        RestrictWithinBounds();
    }

    /// <summary>Puts the content back at once where it may be.</summary>
    public void RestrictWithinBounds()
    {
        Stop();
        InvalidateBounds();
        MoveWindow(-Overshoot);
        UpdateScrollBars(false);
    }

    /// <param name="newBounds">Measures the content anew.</param>
    public void UpdateScrollBars(bool newBounds)
    {
        if (newBounds) InvalidateBounds();
        if (Panel is null) return;
        var (room, window, region, size) = (Room, Window, Visible, Bounds.IsEmpty ? Vector3.Zero : Bounds.Size);
        isShowingBars = true;
        Show(HorizontalBar, Share(window.X, room.X, room.Z), region.Z / size.X);
        Show(VerticalBar, Share(window.Y, room.W, room.Y), region.W / size.Y);
        isShowingBars = false;

        static float Share(float at, float start, float end) => start == end ? 0 : (at - start) / (end - start);

        static void Show(ScrollBar? bar, float value, float size)
        {
            if (!bar.Exists()) return;
            bar.BarSize = size;
            bar.Value = value;
        }
    }

    void FollowBars()
    {
        if (isShowingBars) return;
        SetDragAmount(HorizontalBar?.Value ?? 0, VerticalBar?.Value ?? 0, updatesBars: false);
    }

    /// <summary>The window without its soft edges: what stands in it is seen well.</summary>
    Vector4 Visible => Panel is null ? default
        : Panel.FinalClipRegion - new Vector4(0, 0, 2 * Panel.ClipSoftness.X, 2 * Panel.ClipSoftness.Y);

    Vector2 Window => new(Visible.X, Visible.Y);

    /// <summary>Where the window's middle may be: left, bottom, right, top. Short content shows its beginning.</summary>
    Vector4 Room
    {
        get
        {
            if (Bounds.IsEmpty) return new(Window, Window.X, Window.Y);
            var (content, half) = (Bounds, new Vector2(Visible.Z, Visible.W) / 2);
            var (left, top) = (content.Min.X + half.X, content.Max.Y - half.Y);
            return new(left, Math.Min(top, content.Min.Y + half.Y), Math.Max(left, content.Max.X - half.X), top);
        }
    }

    /// <summary>How far the window is beyond its room.</summary>
    Vector2 Overshoot
    {
        get
        {
            var (room, window) = (Room, Window);
            var beyond = window - Vector2.Clamp(window, new(room.X, room.Y), new(room.Z, room.W));
            return new(
                Movement == ScrollMovement.Vertical ? 0 : beyond.X,
                Movement == ScrollMovement.Horizontal ? 0 : beyond.Y);
        }
    }

    /// <summary>Moves the window over the content, in the panel's units: the panel itself goes the other way.</summary>
    void MoveWindow(Vector2 movement)
    {
        if (Movement == ScrollMovement.Vertical) movement.X = 0;
        if (Movement == ScrollMovement.Horizontal) movement.Y = 0;
        Panel?.MoveContent(-movement);
    }
}
