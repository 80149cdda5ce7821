namespace Vantor.Engine;

/// <summary>What a kind of widget decides about its look, and what its panel keeps about it.</summary>
public abstract partial class Widget
{
    /// <summary>The texture that the geometry is cut from; without one nothing is drawn.</summary>
    public virtual Texture? Texture => null;

    /// <summary>Changes how it is painted. Widgets of one material and texture are drawn together.</summary>
    public virtual Material? Material => null;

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

    /// <summary>The panel that draws it. One that was never shown has none yet.</summary>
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

    /// <summary>Still found below its panel when that looked for its members.</summary>
    internal bool IsMember { get; set; }

    /// <summary>Its geometry is to be filled anew.</summary>
    internal bool IsOutdated { get; set; } = true;

    /// <summary>From its own units to those of the panel.</summary>
    internal Matrix3x2 PlaceInPanel { get; private set; }

    internal int Nearness { get; private set; }

    /// <summary>Where its corners begin among those of the panel, and how many there are.</summary>
    internal int FirstVertex { get; set; }

    internal int VertexCount { get; set; }

    /// <summary>What the batch that it is part of is painted with.</summary>
    internal WidgetPaint Paint { get; set; }

    internal void MoveTo(in Matrix3x2 place, int nearness)
    {
        Nearness = nearness;
        if (PlaceInPanel == place) return;
        PlaceInPanel = place;
        Invalidate();
    }

    /// <summary>Puts its geometry into an empty one, in the panel's units.</summary>
    /// <returns>What it is to be painted with.</returns>
    internal WidgetPaint FillIn(WidgetGeometry geometry)
    {
        geometry.Clear();
        IsOutdated = false;
        var paint = new WidgetPaint(Texture, Material);
        if (color.A <= 0 || paint == default) return default;
        try { Fill(geometry, color); }
        catch (Exception e) { Log.Failure(e, ToString()); }
        geometry.Transform(PlaceInPanel);
        return paint;
    }
}
