namespace Vantor.Engine;

/// <summary>
/// Keeps the widget and the collider on its object as large as the screen. A picture keeps its proportions and loses
/// its edges instead.
/// </summary>
public sealed class ScreenCover : Component
{
    Vector2 screen;
    Texture? image;

    protected override void Enabled() => Cover();

    protected override void LateStep()
    {
        if (screen != App.ScreenSize || image != Object.Get<Picture>()?.Image) Cover();
    }

    void Cover()
    {
        screen = App.ScreenSize;
        image = Object.Get<Picture>()?.Image;
        var size = image is null ? screen : new Vector2(image.Width, image.Height);
        size *= Math.Max(screen.X / size.X, screen.Y / size.Y);
        size += new Vector2(1 / Glyphs.Scale);                 // widgets begin at whole pixels: its middle may lie half a one aside
        if (Object.Get<Widget>() is { } widget) (widget.Width, widget.Height) = ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        if (Object.Get<BoxCollider>() is { } collider) collider.Size = new(size, 0);
    }
}
