namespace Vantor.Engine;

/// <summary>
/// A rectangle of the interface with a size, a colour and a place in the drawing order. Values take effect in the same
/// frame; setting an equal one costs nothing.
/// </summary>
public abstract class Widget : Component, IFollowsPlacement
{
    [Saved] int width = 100, height = 100, depth;
    [Saved] Vector2 pivot = new(0.5f);
    [Saved] Color color = Color.White;

    public int Width { get => width; set => Set(ref width, value); }

    public int Height { get => height; set => Set(ref height, value); }

    /// <summary>Among the widgets of a panel, a greater depth lies over a smaller one.</summary>
    public int Depth { get => depth; set => Set(ref depth, value); }

    /// <summary>The point of the rectangle that stands on the object's position, from (0, 0) at the lower left.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>The widget's own opacity; panels above it multiply theirs.</summary>
    public float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    /// <summary>The texture that the geometry is cut from; without one nothing is drawn.</summary>
    public virtual Texture? Texture => null;

    /// <summary>Left, bottom, right, top relative to the object.</summary>
    public Vector4 Area => new(-pivot.X * width, -pivot.Y * height, (1 - pivot.X) * width, (1 - pivot.Y) * height);

    /// <summary>Adds what is to be drawn. Called only after something changed.</summary>
    /// <param name="color">The widget's colour with its final opacity.</param>
    protected internal virtual void Fill(WidgetGeometry geometry, Color color) { }

    /// <summary>To be called when the geometry is no longer right.</summary>
    protected void Invalidate() { }

    void IFollowsPlacement.PlacementChanged() => Invalidate();

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Invalidate();
    }
}
