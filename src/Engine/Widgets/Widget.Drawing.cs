namespace Vantor.Engine;

/// <summary>What a kind of widget decides about its look, and what its panel keeps about it.</summary>
public abstract partial class Widget
{
    /// <summary>The texture that the geometry is cut from; without one nothing is drawn.</summary>
    public virtual Texture? Texture => null;

    /// <summary>The material that changes how the widget is painted. Widgets of one material and texture are drawn together.</summary>
    public virtual Material? Material => null;

    Vector2 lowest, highest;             // corners of what it may cover, in the panel's units

    /// <summary>Called in each frame in which the widget is drawn, with the draw call that it is part of.</summary>
    public Action<WidgetBatch>? WhenDrawn
    {
        get;
        set
        {
            field = value;
            Panel?.Reorder();
        }
    }

    /// <summary>Adds what is to be drawn. Called only after something changed.</summary>
    /// <param name="color">The widget's colour. The opacity of panels is added when they are drawn.</param>
    protected internal virtual void Fill(WidgetGeometry geometry, Color color) { }

    /// <summary>To be called when the geometry is no longer right.</summary>
    protected void Invalidate()
    {
        if (IsOutdated) return;
        IsOutdated = true;
        Panel?.Take(this);
    }

    protected override void Enabled()
    {
        IsOutdated = true;
        Panels.Reorder(this);
    }

    protected override void Disabled() => Panels.Reorder(this);

    /// <summary>The panel that draws the widget. One that was never shown has none yet.</summary>
    internal Panel? Panel
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            IsOutdated = true;
        }
    }

    /// <summary>Whether the widget was still found below its panel when that looked for its members.</summary>
    internal bool IsMember { get; set; }

    /// <summary>Whether the widget's geometry is to be filled anew.</summary>
    internal bool IsOutdated { get; set; } = true;

    /// <summary>The place of the widget in the panel, from its own units to the panel's.</summary>
    internal Matrix3x2 PlaceInPanel { get; private set; }

    internal int Nearness { get; private set; }

    /// <summary>Where the widget's corners begin among those of the panel, and how many there are.</summary>
    internal int FirstVertex { get; set; }

    internal int VertexCount { get; set; }

    /// <summary>What the batch is painted with that the widget is part of.</summary>
    internal WidgetPaint Paint { get; set; }

    internal void MoveTo(in Matrix3x2 place, int nearness)
    {
        Nearness = nearness;
        if (PlaceInPanel == place) return;
        PlaceInPanel = place;
        Invalidate();
    }

    /// <summary>The batch of the panel that the widget is part of.</summary>
    internal int Batch { get; set; }

    /// <summary>Whether the widget's corners are still among those that were just filled.</summary>
    internal bool IsFresh { get; set; }

    internal bool Overlaps(Widget other) =>
        lowest.X < other.highest.X && other.lowest.X < highest.X && lowest.Y < other.highest.Y && other.lowest.Y < highest.Y;

    /// <summary>Adds the widget's geometry in the panel's units.</summary>
    internal void FillIn(WidgetGeometry geometry)
    {
        FirstVertex = geometry.Count;
        Paint = AddTo(geometry, out lowest, out highest);
        VertexCount = geometry.Count - FirstVertex;
        AddArea();
    }

    /// <summary>
    /// Adds the whole widget to what it may cover: a bar that is not full, or a text that just became shorter, may use all of it later.
    /// </summary>
    void AddArea()
    {
        var (area, place) = (Area, PlaceInPanel);
        var middle = Vector2.Transform(new Vector2(area.X + area.Z, area.Y + area.W) / 2, place);
        var reach = Vector2.Abs(new(place.M11, place.M12)) * width / 2 + Vector2.Abs(new(place.M21, place.M22)) * height / 2;
        Widen(ref lowest, ref highest, middle - reach);
        Widen(ref lowest, ref highest, middle + reach);
    }

    /// <summary>Fills an empty geometry to be put in the place of the old one.</summary>
    /// <returns>Whether it fits there; if not, it is still outdated.</returns>
    internal bool Refill(WidgetGeometry geometry)
    {
        var paint = AddTo(geometry, out var low, out var high);
        IsOutdated = geometry.Count != VertexCount || paint != Paint
            || low.X < lowest.X || low.Y < lowest.Y || high.X > highest.X || high.Y > highest.Y;
        return !IsOutdated;
    }

    WidgetPaint AddTo(WidgetGeometry geometry, out Vector2 low, out Vector2 high)
    {
        IsOutdated = false;
        (low, high) = (new(float.MaxValue), new(float.MinValue));
        var (start, paint, place) = (geometry.Count, new WidgetPaint(Texture, Material), PlaceInPanel);
        if (color.A <= 0 || paint == default) return default;
        try { Fill(geometry, color); }
        catch (Exception e) { Log.Failure(e, ToString()); }
        foreach (ref var corner in geometry.From(start))
        {
            var position = Vector2.Transform(corner.Position, place);
            Widen(ref low, ref high, position);
            corner = corner with { Position = position };
        }
        return paint;
    }

    static void Widen(ref Vector2 low, ref Vector2 high, Vector2 point) =>
        (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
}
