using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What can be pressed, switched or dragged.</summary>
static partial class Drawings
{
    /// <summary>A lacquered plate in a thin brass frame.</summary>
    public static void Button(Sketch sketch, SpriteRow row)
    {
        var notch = Math.Min(6, sketch.Height * 0.16f);
        var plate = Plaque(sketch.Area.Inset(2), notch);
        var field = Plaque(sketch.Area.Inset(3.6f), notch);
        var color = Pressable(row.Color ?? Palette.Wood, row.State);
        var metal = Material.Metal(Pressable(Palette.Brass, row.State));

        if (row.State == ButtonState.Hover) sketch.Glow(plate, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(plate, 1, 0, 1, Palette.Ink.Faded(0.7f));
        sketch.Body(plate, metal, 1.5f, 0.9f, 0.5f);
        sketch.FillDown(field, color.Lighter(0.13f), color, color.Darker(0.38f));
        if (row.State == ButtonState.Pressed) sketch.Hollow(field, 3, 0, 2.5f, Palette.Ink.Faded(0.8f));
        else sketch.Edge(field, 0.9f, SKColors.White.Faded(0.3f), Palette.Ink.Faded(0.4f));
        sketch.Line(Plaque(sketch.Area.Inset(3.6f), notch), 0.5f, Palette.Ink.Faded(0.65f));
    }

    /// <summary>A round button with a symbol, or bare for the HUD to lay its own on it.</summary>
    public static void RoundButton(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 2);
        var color = Pressable(row.Color ?? Palette.LightLacquer, row.State);
        var rim = Shapes.Circle(x, x, radius);
        var face = Shapes.Circle(x, x, radius * 0.86f);

        if (row.State == ButtonState.Hover) sketch.Glow(rim, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(rim, 1, 0, 0.8f, Palette.Ink.Faded(0.7f));
        sketch.Body(rim, Material.Metal(Pressable(Palette.Brass, row.State)), radius * 0.14f, 1, 0.5f);
        sketch.FillAround(
            face, new(x * 0.75f, x * 0.6f), radius * 1.5f, color.Lighter(0.18f), color, color.Darker(0.6f));
        sketch.Hollow(
            face, row.State == ButtonState.Pressed ? 3.5f : 1.5f, 0, row.State == ButtonState.Pressed ? 3 : 1,
            Palette.Ink.Faded(0.8f));
        if (row.Detail == "") return;

        var size = radius * 1.15f;
        Symbol(sketch, row, new(x - size / 2, x - size / 2, x + size / 2, x + size / 2),
            Pressable(Palette.Paper, row.State));
    }

    /// <summary>A hollow to write into.</summary>
    public static void Field(Sketch sketch, SpriteRow row)
    {
        var field = Shapes.Box(sketch.Area.Inset(1.5f), Math.Min(4, sketch.Height / 2 - 1.5f));
        sketch.FillDown(field, new(0xFF100A08), Palette.DarkLacquer);
        sketch.Hollow(field, 2, 0.5f, 1.5f, SKColors.Black);
        sketch.Line(field, 0.9f, (row.Color ?? Palette.Brass).Faded(row.Color is null ? 0.65f : 1));
    }

    /// <summary>A switch; "on" moves its knob to the right and lights its ground.</summary>
    public static void Toggle(Sketch sketch, SpriteRow row)
    {
        var on = row.Detail == "on";
        var radius = sketch.Height / 2;
        var track = Shapes.Box(sketch.Area.Inset(3), radius);
        sketch.FillDown(track, on ? [new(0xFF8A5A1E), new(0xFFD79A3C)] : [new(0xFF100A08), Palette.Lacquer]);
        sketch.Hollow(track, 2, 0.5f, 1.5f, SKColors.Black.Faded(0.8f));
        sketch.Line(track, 0.9f, Palette.Brass.Faded(0.8f));
        var x = on ? sketch.Width - radius : radius;
        Knob(sketch, x, radius, radius - 1.5f);
    }

    public static void CheckBox(Sketch sketch, SpriteRow row)
    {
        var box = Shapes.Box(sketch.Area.Inset(2), 3);
        sketch.FillDown(box, new(0xFF100A08), Palette.Lacquer);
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
        sketch.FillDown(hole, new(0xFF100A08), Palette.Lacquer);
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
            Shapes.Circle(x, x, x - 2), new(x, x), x, SKColors.Black.Faded(0.15f), SKColors.Black.Faded(0.3f),
            SKColors.Black.Faded(0.55f));
        sketch.Line(Shapes.Circle(x, x, x - 3), 1.5f, Palette.LightBrass.Faded(0.75f));
        sketch.Line(Shapes.Circle(x, x, x - 7), 0.6f, Palette.LightBrass.Faded(0.45f));
        for (var turn = 0; turn < 360; turn += 90)
            sketch.Fill(Shapes.Path("M0 -5L6 2H-6Z").Moved(x, 16).Turned(turn, x, x), Palette.LightBrass.Faded(0.8f));
    }

    public static void JoystickKnob(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        Knob(sketch, x, x, x - 3);
        sketch.FillAround(
            Shapes.Circle(x, x, x * 0.66f), new(x * 0.8f, x * 0.7f), x, Palette.Wood, Palette.Lacquer,
            Palette.DarkLacquer);
        sketch.Hollow(Shapes.Circle(x, x, x * 0.66f), 2, 0, 1.5f, Palette.Ink);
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
