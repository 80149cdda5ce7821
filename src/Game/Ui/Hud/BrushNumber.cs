namespace Vantor.Game;

/// <summary>A label for numbers as a brush writes them, with ink of another colour around them.</summary>
public sealed class BrushNumber : Label
{
    const int Figures = 10;
    const float Advance = 0.49f, AdvanceOfOne = 0.39f;                   // to the next figure, as shares of the height

    /// <summary>The ten figures side by side, and below each the ink around it.</summary>
    public Texture? Image;

    public override Texture? Texture => Image;

    /// <summary>How wide the whole number is.</summary>
    public float Breadth => Height * Text.Sum(AdvanceOf);

    static float AdvanceOf(char figure) => figure == '1' ? AdvanceOfOne : Advance;

    protected override void Fill(WidgetGeometry geometry, Color color)
    {
        AddRow(geometry, 0.5f, EffectColor.WithAlpha(EffectColor.A * color.A));
        AddRow(geometry, 0, color);
    }

    /// <param name="top">Of the row on the picture, as a share of its height.</param>
    void AddRow(WidgetGeometry geometry, float top, Color color)
    {
        if (Image is null) return;
        var half = Height * Image.Width / (float)Figures / Image.Height;             // of a figure's width: two rows share the picture's height
        var middle = (Area.X + Area.Z - Breadth) / 2;
        foreach (var figure in Text)
        {
            if (figure is < '0' or > '9') continue;
            var (place, advance) = ((figure - '0') / (float)Figures, AdvanceOf(figure) * Height);
            middle += advance / 2;
            geometry.AddRectangle(new(middle - half, Area.Y, middle + half, Area.W), new(place, top + 0.5f, place + 1f / Figures, top), color);
            middle += advance / 2;
        }
    }
}
