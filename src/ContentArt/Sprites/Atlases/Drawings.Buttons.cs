using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What can be pressed, switched or dragged.</summary>
static partial class Drawings
{
    /// <summary>A lacquered plate with a thin gold edge.</summary>
    public static void Button(Sketch sketch, SpriteRow row)
    {
        var notch = Math.Min(6, sketch.Height * 0.16f);
        var plate = Plaque(sketch.Area.Inset(2.5f), notch);
        var color = Pressable(row.Color ?? Night.Raised, row.State);
        var edge = Pressable(Palette.LightBrass, row.State);

        if (row.State == ButtonState.Hover) sketch.Glow(plate, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(plate, 1.2f, 0, 1, SKColors.Black.Faded(0.7f));
        sketch.FillDown(plate, color.Lighter(0.16f), color.Lighter(0.04f), color, color.Mixed(Night.Deep, 0.45f));
        if (row.State == ButtonState.Pressed) sketch.Hollow(plate, 3, 0, 2.5f, SKColors.Black.Faded(0.7f));
        sketch.FillDown(
            Shapes.Box(new(8, 4.2f, sketch.Width - 8, sketch.Height * 0.42f), 2), SKColors.White.Faded(0.13f), SKColors.White.Faded(0.01f));
        sketch.Line(plate, 2.2f, SKColors.Black.Faded(0.4f));
        sketch.Line(plate, 1.1f, edge);
    }

    /// <summary>A round button of dark glass with a symbol, or bare for the HUD to lay its own on it.</summary>
    public static void RoundButton(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 2.5f);
        var color = Pressable(row.Color ?? Night.Raised, row.State);
        var face = Shapes.Circle(x, x, radius);
        var ring = Pressable(Palette.LightBrass, row.State);

        if (row.State == ButtonState.Hover) sketch.Glow(face, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(face, 1.2f, 0, 0.8f, SKColors.Black.Faded(0.6f));
        sketch.FillAround(
            face, new(x, x * 0.5f), radius * 1.6f, color.Lighter(0.1f).Faded(0.9f), color.Faded(0.86f), color.Mixed(Night.Deep, 0.85f).Faded(0.88f));
        if (row.State == ButtonState.Pressed) sketch.Hollow(face, 3.5f, 0, 3, SKColors.Black.Faded(0.8f));
        sketch.Line(Shapes.Circle(x, x, radius), radius * 0.1f, SKColors.Black.Faded(0.45f));
        sketch.Line(Shapes.Circle(x, x, radius), radius * 0.055f, ring);
        sketch.Line(Shapes.Circle(x, x, radius * 0.88f), 0.5f, ring.Faded(0.35f));
        if (row.Detail == "") return;

        var size = radius * 1.15f;
        Symbol(sketch, row, new(x - size / 2, x - size / 2, x + size / 2, x + size / 2),
            Pressable(Palette.Paper, row.State));
    }

    /// <summary>A hollow to write into.</summary>
    public static void Field(Sketch sketch, SpriteRow row)
    {
        var field = Shapes.Box(sketch.Area.Inset(1.5f), Math.Min(4, sketch.Height / 2 - 1.5f));
        sketch.FillDown(field, SKColors.Black, Night.Deep);
        sketch.Hollow(field, 2, 0.5f, 1.5f, SKColors.Black);
        sketch.Line(field, 0.9f, (row.Color ?? Palette.Brass).Faded(row.Color is null ? 0.65f : 1));
    }

    /// <summary>A switch; "on" moves its knob to the right and lights its ground.</summary>
    public static void Toggle(Sketch sketch, SpriteRow row)
    {
        var on = row.Detail == "on";
        var radius = sketch.Height / 2;
        var track = Shapes.Box(sketch.Area.Inset(3), radius);
        sketch.FillDown(track, on ? [new(0xFF8A5A1E), new(0xFFD79A3C)] : [SKColors.Black, Night.Ground]);
        sketch.Hollow(track, 2, 0.5f, 1.5f, SKColors.Black.Faded(0.8f));
        sketch.Line(track, 0.9f, Palette.Brass.Faded(0.8f));
        var x = on ? sketch.Width - radius : radius;
        Knob(sketch, x, radius, radius - 1.5f);
    }

    public static void CheckBox(Sketch sketch, SpriteRow row)
    {
        var box = Shapes.Box(sketch.Area.Inset(2), 3);
        sketch.FillDown(box, SKColors.Black, Night.Ground);
        sketch.Hollow(box, 1.5f, 0.5f, 1.2f, SKColors.Black);
        sketch.BrassLine(box, 1);
    }

    public static void CheckMark(Sketch sketch, SpriteRow row)
    {
        var scale = sketch.Width / 28;
        var mark = Shapes.Path(
            "M5 14.5L9.5 11.5Q11.5 14 12.5 17Q17 9 25 3.5L26 5Q18 12 13.5 24.5L11.5 24.5Q9.5 18.5 5 14.5Z")
            .Scaled(scale, scale);
        sketch.Shadow(mark, 0.8f, 0.3f, 1, Palette.Ink);
        sketch.Body(mark, Material.Metal(row.Color ?? Palette.LightVermilion), 1.5f, 0.8f, 0.4f);
    }

    public static void Radio(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 2);
        var hole = Shapes.Circle(x, x, radius);
        sketch.FillDown(hole, SKColors.Black, Night.Ground);
        sketch.Hollow(hole, 1.5f, 0.5f, 1.2f, SKColors.Black);
        sketch.BrassLine(hole, 1);
        if (row.Detail == "on")
            sketch.Body(Shapes.Circle(x, x, radius * 0.5f), Material.Gem(Palette.LightVermilion), 3);
    }

    public static void SliderKnob(Sketch sketch, SpriteRow row) =>
        Knob(sketch, sketch.Width / 2, sketch.Height / 2, sketch.Width / 2 - 2);

    /// <summary>The part of a scroll bar that is dragged, upright.</summary>
    public static void ScrollKnob(Sketch sketch, SpriteRow row)
    {
        var grip = Shapes.Box(sketch.Area.Inset(1), sketch.Width / 2 - 1);
        sketch.Body(grip, Material.Brass with { Shine = 0.4f }, 3, 0.8f, 0.4f);
    }

    /// <summary>A light that joystick and slot buttons rest on.</summary>
    public static void JoystickBase(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        sketch.FillAround(
            Shapes.Circle(x, x, x - 2), new(x, x), x, SKColors.Black.Faded(0.04f), SKColors.Black.Faded(0.1f),
            SKColors.Black.Faded(0.3f));
        sketch.Line(Shapes.Circle(x, x, x - 3), 1.2f, Palette.LightBrass.Faded(0.5f));
        sketch.Line(Shapes.Circle(x, x, x - 7), 0.6f, Palette.LightBrass.Faded(0.25f));
        for (var turn = 0; turn < 360; turn += 90)
            sketch.Fill(Shapes.Path("M0 -5L6 2H-6Z").Moved(x, 16).Turned(turn, x, x), Palette.LightBrass.Faded(0.5f));
    }

    public static void JoystickKnob(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var knob = Shapes.Circle(x, x, x - 3);
        sketch.Shadow(knob, 2, 0, 1.5f, SKColors.Black.Faded(0.7f));
        sketch.FillAround(knob, new(x, x * 0.5f), x * 1.4f, Night.Raised.Lighter(0.2f), Night.Raised, Night.Deep);
        sketch.BrassLine(knob, 2);
        sketch.Line(Shapes.Circle(x, x, x * 0.76f), 0.7f, Palette.LightBrass.Faded(0.5f));
        sketch.Body(Symbols.Find("Blossom", SKRect.Create(x * 0.62f, x * 0.62f, x * 0.76f, x * 0.76f)), Material.Brass, 2, 0.9f, 0.4f);
    }

    static void Knob(Sketch sketch, float x, float y, float radius)
    {
        var knob = Shapes.Circle(x, y, radius);
        sketch.Shadow(knob, 1, 0, 1, Palette.Ink.Faded(0.8f));
        sketch.Body(knob, Material.Brass, radius * 0.6f, 0.8f, 0.5f);
    }

    /// <summary>A colour as a button shows it while the pointer is over it, presses it or cannot.</summary>
    static SKColor Pressable(SKColor color, ButtonState state) => state switch
    {
        ButtonState.Hover => color.Tuned(2, 1, 1.18f).Lighter(0.04f),
        ButtonState.Pressed => color.Tuned(-2, 1.05f, 0.8f),
        ButtonState.Disabled => color.Tuned(0, 0.25f, 0.62f),
        _ => color,
    };
}
