using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Bars that fill, and the covers that run over a button while it cools down.</summary>
static partial class Drawings
{
    /// <summary>A brass frame around a dark channel that a bar lies in.</summary>
    public static void BarFrame(Sketch sketch, SpriteRow row)
    {
        var radius = Math.Min(5, sketch.Height / 2 - 1);
        sketch.Body(Shapes.Box(sketch.Area.Inset(1), radius), Material.Brass, 1.2f, 0.9f, 0.5f);
        var channel = Shapes.Box(sketch.Area.Inset(2.5f), radius - 1.5f);
        sketch.Fill(channel, new SKColor(0xFF0E0907));
        sketch.Hollow(channel, 1.5f, 0, 1, SKColors.Black);
    }

    /// <summary>The liquid in a bar.</summary>
    public static void Bar(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.DarkPaper;
        var bar = Shapes.Box(sketch.Area, Math.Min(2.5f, sketch.Height / 2));
        sketch.FillDown(
            bar, color.Lighter(0.25f), color.Lighter(0.08f), color, color.Darker(0.35f), color.Darker(0.5f));
        var shine = sketch.Area.Inset(1);
        sketch.FillDown(
            Shapes.Box(new(shine.Left, shine.Top, shine.Right, shine.Top + shine.Height * 0.4f), 1.5f),
            SKColors.White.Faded(0.4f), SKColors.White.Faded(0.08f));
    }

    /// <summary>Darkness over a button; shown filled around, it is the time left.</summary>
    public static void Cover(Sketch sketch, SpriteRow row)
    {
        var shape = row.Detail == "round" ? Shapes.Oval(sketch.Area.Inset(1)) : Shapes.Box(sketch.Area.Inset(1), 5);
        sketch.Fill(shape, (row.Color ?? SKColors.Black).Faded(0.68f));
    }
}
