using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Skills on round fields, so that they fit lists and the round buttons of the HUD alike.</summary>
static partial class Drawings
{
    /// <summary>A skill without a weapon: the symbol of the detail in a halo.</summary>
    public static void Art(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? new SKColor(0xFF4E7A5A);
        var field = SkillField(sketch, color);
        var light = color.Tuned(0, 0.7f, 1.5f).Lighter(0.35f);
        field.Inside(Shapes.Circle(50, 50, 42), () =>
        {
            for (var turn = 0; turn < 360; turn += 30)
                field.Fill(Shapes.Path("M50 50L46 -10H54Z").Turned(turn + row.Number * 11, 50, 50), light.Faded(0.16f));
            field.FillAround(Shapes.Circle(50, 50, 40), new(50, 50), 40, light.Faded(0.8f), light.Faded(0));
        });
        Symbol(field, row, new(24, 24, 76, 76), new SKColor(0xFFFFF4D8));
    }

    internal static Sketch SkillField(Sketch sketch, SKColor color)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);
        field.Body(Shapes.Circle(50, 50, 47), Material.Metal(new(0xFF8A7048)), 5, 1, 0.8f);
        var face = Shapes.Circle(50, 50, 42);
        field.FillAround(face, new(42, 36), 62, color.Darker(0.18f), color.Darker(0.55f), color.Darker(0.86f));
        field.Hollow(face, 4, 1, 3, Palette.Ink.Faded(0.9f));
        return field;
    }
}
