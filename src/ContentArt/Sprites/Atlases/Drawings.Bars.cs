using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Bars that fill, and the covers that run over a button while it cools down.</summary>
static partial class Drawings
{
    /// <summary>A thin gold line around a dark channel that a bar lies in.</summary>
    public static void BarFrame(Sketch sketch, SpriteRow row)
    {
        var channel = Shapes.Box(sketch.Area.Inset(1.6f), Math.Min(4, sketch.Height / 2 - 1.6f));
        sketch.Shadow(channel, 1, 0, 0.6f, SKColors.Black.Faded(0.7f));
        sketch.FillDown(channel, SKColors.Black.Faded(0.82f), new SKColor(0xFF18222C).Faded(0.82f));
        sketch.Line(channel, 0.8f, Palette.LightBrass.Faded(0.85f));
    }

    /// <summary>The liquid in a bar: lit from above, glowing at its ground.</summary>
    public static void Bar(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.DarkPaper;
        var bar = Shapes.Box(sketch.Area, Math.Min(2.5f, sketch.Height / 2));
        sketch.FillDown(
            bar, color.Tuned(6, 0.8f, 1.35f).Lighter(0.2f), color.Tuned(3, 1, 1.12f), color, color.Tuned(-4, 1.1f, 0.62f), color.Tuned(0, 1, 0.85f));
        sketch.FillDown(
            Shapes.Box(new(1, 0.8f, sketch.Width - 1, sketch.Height * 0.38f), 1),
            SKColors.White.Faded(0.5f), SKColors.White.Faded(0.05f));
    }

    /// <summary>A long way with a mark at each tenth, between two gold points.</summary>
    public static void Track(Sketch sketch, SpriteRow row)
    {
        var (w, y) = (sketch.Width, sketch.Height / 2);
        var channel = Shapes.Box(new(7, y - 3.2f, w - 7, y + 3.2f), 2.5f);
        sketch.Shadow(channel, 1.2f, 0, 0.6f, SKColors.Black.Faded(0.6f));
        sketch.Fill(channel, Night.Deep.Faded(0.72f));
        sketch.Line(channel, 0.8f, Palette.LightBrass.Faded(0.9f));
        for (var tenth = 1; tenth < 10; tenth++)
            sketch.Fill(Shapes.Box(SKRect.Create(7 + (w - 14) * tenth / 10 - 0.4f, y - 2.6f, 0.8f, 5.2f)), Palette.LightBrass.Faded(0.55f));
        foreach (var x in new[] { 6, w - 6 }) sketch.Body(Shapes.Star(x, y, 4, 5.6f, 2.6f), Material.Gold, 1.5f, 1, 0.5f);
    }

    /// <summary>An empty battery.</summary>
    public static void Battery(Sketch sketch, SpriteRow row)
    {
        var cell = Shapes.Box(new(1, 1, sketch.Width - 4, sketch.Height - 1), 2.5f);
        sketch.Fill(cell, SKColors.Black.Faded(0.5f));
        sketch.Line(cell, 1, Palette.Paper);
        sketch.Fill(Shapes.Box(new(sketch.Width - 3, sketch.Height * 0.3f, sketch.Width - 1, sketch.Height * 0.7f), 1), Palette.Paper);
    }

    /// <summary>Darkness over a button that cools down; the game fills it around as far as time is left.</summary>
    public static void Cover(Sketch sketch, SpriteRow row)
    {
        var shape = row.Detail == "round" ? Shapes.Oval(sketch.Area.Inset(1)) : Shapes.Box(sketch.Area.Inset(1), 5);
        sketch.Fill(shape, (row.Color ?? SKColors.Black).Faded(0.68f));
    }
}
