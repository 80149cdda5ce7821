namespace Vantor.Engine;

/// <summary>Gives the widget and the collider on its object the size of the screen: backdrops, and covers that block what is behind.</summary>
public sealed class ScreenFill : Component
{
    /// <summary>Keeps the widget's own proportions; what does not fit goes beyond the edges.</summary>
    public bool KeepsShape;

    Vector2 screen, shape;

    protected override void Enabled() => Fill();

    protected override void LateStep()
    {
        if (screen != App.ScreenSize) Fill();
    }

    void Fill()
    {
        var (widget, size) = (Object.Get<Widget>(), App.ScreenSize);
        screen = size;
        if (widget is not null)
        {
            if (shape == default) shape = new(widget.Width, widget.Height);
            if (KeepsShape) size = shape * MathF.Max(size.X / shape.X, size.Y / shape.Y);
            (widget.Width, widget.Height) = ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        }
        if (Object.Get<BoxCollider>() is { } collider) collider.Size = new(screen, 0);
    }
}
