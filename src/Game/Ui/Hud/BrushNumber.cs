namespace Vantor.Game;

/// <summary>A number as a brush writes it, in its own colour and with ink of another one around it.</summary>
public sealed class BrushNumber : Widget
{
    const int Figures = 10;
    const float Advance = 0.49f, AdvanceOfOne = 0.39f;                   // to the next figure, as shares of the height

    /// <summary>The ten figures side by side, and below each the ink around it.</summary>
    public Texture? Image;

    Color rim;

    public string Number { get; private set; } = "";

    public override Texture? Texture => Image;

    public void Write(int value, Color color, Color around)
    {
        (Number, rim, Color) = ($"{value}", around, color);
        Width = (int)(Height * Number.Sum(AdvanceOf));
        Invalidate();
    }

    static float AdvanceOf(char figure) => figure == '1' ? AdvanceOfOne : Advance;

    protected override void Fill(WidgetGeometry geometry, Color color)
    {
        AddRow(geometry, 0.5f, rim.WithAlpha(rim.A * color.A));
        AddRow(geometry, 0, color);
    }

    /// <param name="top">Of the row on the picture, as a share of its height.</param>
    void AddRow(WidgetGeometry geometry, float top, Color color)
    {
        if (Image is null) return;
        var half = Height * Image.Width / (float)Figures / Image.Height;             // of a figure's width: two rows share the picture's height
        var middle = Area.X;
        foreach (var figure in Number)
        {
            if (figure is < '0' or > '9') continue;
            var (place, advance) = ((figure - '0') / (float)Figures, AdvanceOf(figure) * Height);
            middle += advance / 2;
            geometry.AddRectangle(new(middle - half, Area.Y, middle + half, Area.W), new(place, top + 0.5f, place + 1f / Figures, top), color);
            middle += advance / 2;
        }
    }
}
