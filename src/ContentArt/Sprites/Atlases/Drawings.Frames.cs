using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Windows, panels, papers, rows, tabs and lines: what other widgets stand on.</summary>
static partial class Drawings
{
    const string CornerFitting = "M1 8Q1 1 8 1L40 1C40 5 36 8 31 7.5C27 7 26 10 22.5 11C18 12.4 14.5 9.5 12 12" +
        "C9.5 14.5 12.4 18 11 22.5C10 26 7 27 7.5 31C8 36 5 40 1 40Z";

    /// <summary>Lacquered wood around a dark ground, with brass fittings in the corners.</summary>
    public static void Window(Sketch sketch, SpriteRow row)
    {
        var outer = Shapes.Box(sketch.Area.Inset(1), 7);
        var inner = Shapes.Box(sketch.Area.Inset(10), 3);
        sketch.Body(outer, Material.Wood(new(0xFF4A2F22)) with { Shine = 0.35f }, 5, 0.8f);
        sketch.FillDown(inner, Palette.Lacquer, Palette.DarkLacquer);
        sketch.Hollow(inner, 5, 2, 3, Palette.Ink.Faded(0.9f));
        sketch.BrassLine(Shapes.Box(sketch.Area.Inset(10), 3), 1);
        sketch.Line(Shapes.Box(sketch.Area.Inset(14), 1), 0.5f, Palette.Brass.Faded(0.35f));
        Corners(sketch, () =>
        {
            sketch.Shadow(Shapes.Path(CornerFitting), 2, 1.5f, 2, Palette.Ink.Faded(0.7f));
            sketch.Body(Shapes.Path(CornerFitting), Material.Brass, 2.5f, 0.8f);
            sketch.Body(Shapes.Circle(7.5f, 7.5f, 2), Material.Brass, 2, 1.2f);
            sketch.Body(Shapes.Circle(33, 4.3f, 1.2f), Material.Brass, 1.5f, 1.2f, 0.4f);
            sketch.Body(Shapes.Circle(4.3f, 33, 1.2f), Material.Brass, 1.5f, 1.2f, 0.4f);
        });
    }

    /// <summary>The plate that carries a window's title.</summary>
    public static void TitlePlate(Sketch sketch, SpriteRow row)
    {
        var plate = Plaque(sketch.Area.Inset(2), sketch.Height * 0.3f);
        sketch.Shadow(plate, 2, 0, 1, Palette.Ink.Faded(0.6f));
        sketch.Body(plate, Material.Brass, 2);
        var field = Plaque(sketch.Area.Inset(4.5f), sketch.Height * 0.3f);
        sketch.FillDown(field, new(0xFF54251A), new(0xFF3A1712));
        sketch.Hollow(field, 2.5f, 0, 1.5f, Palette.Ink.Faded(0.8f));
        sketch.Line(Plaque(sketch.Area.Inset(7.5f), sketch.Height * 0.28f), 0.6f, Palette.LightBrass.Faded(0.5f));
    }

    /// <summary>A hollow in a window that groups what lies in it.</summary>
    public static void Panel(Sketch sketch, SpriteRow row)
    {
        var field = Shapes.Box(sketch.Area.Inset(1), 4);
        sketch.Fill(field, (row.Color ?? Palette.Ink).Faded(0.55f));
        sketch.Hollow(field, 3, 1, 2, Palette.Ink.Faded(0.8f));
        sketch.Line(Shapes.Box(sketch.Area.Inset(1), 4), 0.8f, Palette.Brass.Faded(0.45f));
    }

    /// <summary>Parchment with a drawn border.</summary>
    public static void Paper(Sketch sketch, SpriteRow row)
    {
        var sheet = Shapes.Box(sketch.Area.Inset(3), 3);
        sketch.Shadow(sheet, 1.5f, 0, 1, Palette.Ink.Faded(0.75f));
        sketch.Body(sheet, Material.Paper(Palette.Paper), 2, 0.25f, 0.5f);
        var age = SoftPen(14, Palette.DarkPaper.Tuned(-4, 1.3f, 0.8f).Faded(0.5f), 7);
        sketch.Inside(sheet, () => sketch.Canvas.DrawPath(sheet, age));
        sketch.Line(Shapes.Box(sketch.Area.Inset(9), 1), 1, new SKColor(0xFF8A6A3A).Faded(0.9f));
        sketch.Line(Shapes.Box(sketch.Area.Inset(11.5f), 1), 0.4f, new SKColor(0xFF8A6A3A).Faded(0.7f));
        Corners(sketch, () =>
        {
            var corner = Shapes.Box(new(6, 6, 18, 18));
            sketch.Fill(corner, Palette.Paper.Mixed(Palette.DarkPaper, 0.55f));
            sketch.Line("M9 26V17H17V9H26M9 9H13V13H9Z", 1, new SKColor(0xFF8A6A3A).Faded(0.9f));
        });
    }

    public static void Tooltip(Sketch sketch, SpriteRow row)
    {
        var sheet = Shapes.Box(sketch.Area.Inset(3), 3);
        sketch.Shadow(sheet, 1.5f, 0, 1, Palette.Ink.Faded(0.8f));
        sketch.Body(sheet, Material.Paper(Palette.Paper), 1.5f, 0.25f, 0.6f);
        sketch.Line(Shapes.Box(sketch.Area.Inset(5.5f), 1.5f), 0.6f, new SKColor(0xFF8A6A3A).Faded(0.8f));
    }

    /// <summary>A row of a list; its colour tells whether it is chosen.</summary>
    public static void ListRow(Sketch sketch, SpriteRow row)
    {
        var plate = Shapes.Box(sketch.Area.Inset(1), 3);
        var color = row.Color ?? Palette.LightLacquer;
        sketch.FillDown(plate, color.Lighter(0.06f), color.Darker(0.25f));
        sketch.Edge(plate, 0.8f, SKColors.White.Faded(0.12f), Palette.Ink.Faded(0.6f));
        sketch.Line(plate, 0.7f, row.Detail == "framed" ? Palette.LightBrass.Faded(0.9f) : Palette.Brass.Faded(0.3f));
    }

    /// <summary>A tab that stands on the page below it.</summary>
    public static void Tab(Sketch sketch, SpriteRow row)
    {
        var chosen = row.Detail == "chosen";
        var plate = Shapes.Box(new(1, 2, sketch.Width - 1, sketch.Height + 10), 6);
        SKColor[] colors = chosen
            ? [new(0xFF6B4330), Palette.Lacquer]
            : [Palette.LightLacquer.Darker(0.15f), Palette.DarkLacquer];
        sketch.FillDown(plate, colors);
        if (!chosen)
        {
            sketch.Line(plate, 0.7f, Palette.Brass.Faded(0.4f));
            return;
        }
        sketch.Edge(plate, 1, Palette.LightBrass.Faded(0.35f), Palette.Ink.Faded(0.3f));
        sketch.BrassLine(plate, 1.2f);
    }

    /// <summary>A line that fades towards its ends; "knot" ties one in its middle.</summary>
    public static void Divider(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Brass;
        var across = sketch.Width > sketch.Height;
        var (x, y) = (sketch.Width / 2, sketch.Height / 2);
        var line = Shapes.Box(
            across ? new(0, y - 0.5f, sketch.Width, y + 0.5f) : new(x - 0.5f, 0, x + 0.5f, sketch.Height));
        SKColor[] fade = [color.Faded(0), color, color, color.Faded(0)];
        sketch.FillAlong(line, across ? new(1, 0) : new(0, 1), fade);
        if (row.Detail != "knot") return;

        var knot = Shapes.Star(x, y, 2, 5, 3).And(Shapes.Star(x - 8, y, 2, 2.5f, 1.5f))
            .And(Shapes.Star(x + 8, y, 2, 2.5f, 1.5f));
        sketch.Body(knot, Material.Metal(color), 1.5f);
    }

    public static void Solid(Sketch sketch, SpriteRow row) =>
        sketch.Fill(Shapes.Box(sketch.Area), row.Color ?? SKColors.White);

    /// <summary>What lies under windows and popups to lift them off the ground.</summary>
    public static void SoftShadow(Sketch sketch, SpriteRow row)
    {
        var softness = row.Borders.Left / 3f;
        sketch.Shadow(
            Shapes.Box(sketch.Area.Inset(softness * 2), softness), softness, 0, 0, SKColors.Black.Faded(0.8f));
    }

    /// <summary>Darkness that rises from the lower edge, for light letters on any picture.</summary>
    public static void Shade(Sketch sketch, SpriteRow row)
    {
        float[] rise = [0, 0.06f, 0.22f, 0.45f, 0.66f, 0.8f, 0.86f, 0.88f];
        sketch.FillDown(Shapes.Box(sketch.Area), Array.ConvertAll(rise, static opacity => Palette.Ink.Faded(opacity)));
    }

    /// <summary>A rectangle whose corners are cut out in quarter circles.</summary>
    static SKPath Plaque(SKRect area, float notch)
    {
        var box = Shapes.Box(area);
        foreach (var (x, y) in new[] { (area.Left, area.Top), (area.Right, area.Top), (area.Left, area.Bottom),
            (area.Right, area.Bottom) })
            box = box.Without(Shapes.Circle(x, y, notch));
        return box;
    }

    /// <summary>Draws the same thing in each corner, mirrored.</summary>
    static void Corners(Sketch sketch, Action draw)
    {
        foreach (var (x, y) in new[] { (1, 1), (-1, 1), (1, -1), (-1, -1) })
        {
            sketch.Canvas.Save();
            sketch.Canvas.Scale(x, y, sketch.Width / 2, sketch.Height / 2);
            draw();
            sketch.Canvas.Restore();
        }
    }

    static SKPaint SoftPen(float thickness, SKColor color, float softness)
    {
        var pen = Sketch.Pen(thickness, color);
        pen.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        return pen;
    }
}
