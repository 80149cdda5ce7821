namespace Vantor.Engine;

/// <summary>A texture of its own, such as a map.</summary>
public sealed class Picture : Widget
{
    [Saved] Texture? image;

    public Texture? Image { get => image; set => Set(ref image, value); }

    public override Texture? Texture => image;

    protected internal override void Fill(WidgetGeometry geometry, Color color) =>
        geometry.AddRectangle(Area, new(0, 1, 1, 0), color);
}
