namespace Vantor.Engine;

/// <summary>
/// A rectangle of the interface with a size, a colour and a place in the drawing order. A panel above it draws it.
/// Values take effect in the same frame; setting an equal one costs nothing.
/// </summary>
public abstract partial class Widget : Component
{
    [Saved] int width = 100, height = 100, depth;
    [Saved] Vector2 pivot = new(0.5f);
    [Saved] Color color = Color.White;

    public int Width { get => width; set => Resize(value, height); }

    public int Height { get => height; set => Resize(width, value); }

    /// <summary>The widget's place in the order of its panel: a greater depth lies over a smaller one.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            Panel?.Reorder();
        }
    }

    /// <summary>The point of the rectangle that stands on the object's position, from (0, 0) at the lower left.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>The widget's own opacity; panels above it multiply theirs.</summary>
    public float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    /// <summary>The opacity that the player sees: the widget's own and that of all panels above it.</summary>
    public float FinalAlpha => color.A * (Panel?.FinalAlpha ?? 1);

    /// <summary>The widget's rectangle relative to the object: left, bottom, right, top.</summary>
    public Vector4 Area => new(-pivot.X * width, -pivot.Y * height, (1 - pivot.X) * width, (1 - pivot.Y) * height);

    void Resize(int newWidth, int newHeight)
    {
        if (width == newWidth && height == newHeight) return;
        (width, height) = (newWidth, newHeight);
        Invalidate();
        Resized();
    }

    /// <summary>Called when the width or the height changed.</summary>
    protected virtual void Resized() { }

    /// <summary>
    /// Left, bottom, right and top in units of the object's parent, as long as the object is not turned or scaled.
    /// </summary>
    internal Vector4 AreaInParent
    {
        get
        {
            var place = Object.LocalPosition;
            return Area + new Vector4(place.X, place.Y, place.X, place.Y);
        }
        set
        {
            Width = (int)MathF.Round(value.Z - value.X);
            Height = (int)MathF.Round(value.W - value.Y);
            Object.LocalPosition = new(value.X + pivot.X * width, value.Y + pivot.Y * height, Object.LocalPosition.Z);
        }
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Invalidate();
    }
}
