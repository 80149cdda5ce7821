namespace Vantor.Engine;

/// <summary>
/// Keeps the widget and the collider on its object as large as the screen. A picture keeps its proportions and loses
/// its edges instead.
/// </summary>
public sealed class ScreenCover : Component
{
    Vector2 screen;

    protected override void Enabled() => Cover();

    protected override void LateStep()
    {
        if (screen != App.ScreenSize) Cover();
    }

    void Cover()
    {
        screen = App.ScreenSize;
        var size = Object.Get<Picture>()?.Image is { } image ? new Vector2(image.Width, image.Height) : screen;
        size *= Math.Max(screen.X / size.X, screen.Y / size.Y);
        if (Object.Get<Widget>() is { } widget) (widget.Width, widget.Height) = ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        if (Object.Get<BoxCollider>() is { } collider) collider.Size = new(size, 0);
    }
}
