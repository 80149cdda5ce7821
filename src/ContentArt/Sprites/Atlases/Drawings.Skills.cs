using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Skills on round fields, so that they fit lists and the round buttons of the HUD alike.</summary>
static partial class Drawings
{
    /// <summary>How far the colours of a weapon's ten attacks lie from that of its people, in degrees.</summary>
    static readonly int[] AttackHues = [0, -34, 12, 30, -48, 20, 38, -18, 46, -58];

    /// <summary>A skill without a weapon: the symbol of the detail in its light.</summary>
    public static void Art(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? new SKColor(0xFF4E7A5A);
        Paint(sketch, color.Tuned(0, 1, 0.95f), Symbols.Find(row, new(20, 20, 80, 80)), []);
    }

    /// <summary>
    /// An attack: what it is named after, before the trace that the weapon leaves in the air. The detail has a figure for
    /// each of a weapon's ten attacks.
    /// </summary>
    public static void Attack(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Vermilion;
        color.ToHsv(out var hue, out _, out _);
        var people = hue is > 190 and < 235 ? 1 : hue is >= 235 and < 300 ? 2 : 3;
        var ground = people == 3 ? color.Tuned(Math.Abs(AttackHues[row.Position]) * 0.55f, 1.1f, 1.1f) : color.Tuned(AttackHues[row.Position], 0.85f, 0.85f);
        var figure = SkillFigures.Find(row).Scaled(0.7f, 0.7f).Moved(15, 15);
        Paint(sketch, ground, figure, AttackTraces.Of(people, row.Position));
    }

    /// <summary>A light figure in the deep colour around it, under glass in a gold ring.</summary>
    static void Paint(Sketch sketch, SKColor color, SKPath figure, IEnumerable<SKPath> traces)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);
        var face = Shapes.Circle(50, 50, 46);
        color.ToHsv(out var hue, out _, out _);
        var light = color.Tuned(hue is < 60 or > 320 ? Math.Clamp(50 - hue % 320, 0, 34) : 10, 0.65f, 2).Lighter(0.25f);               // embers glow, rather than blush
        field.FillAround(face, new(58, 34), 66, light.Mixed(color, 0.55f), color.Tuned(4, 0.95f, 0.95f), color.Tuned(-10, 1, 0.42f), color.Tuned(-16, 0.9f, 0.16f));
        field.Inside(face, () =>
        {
            foreach (var trace in traces)
            {
                field.Glow(trace, 5, light.Faded(0.55f));
                field.FillAround(trace, new(58, 34), 60, light.Faded(0.8f), light.Faded(0.15f));
            }
            field.Shadow(figure, 2.5f, 1, 3, color.Tuned(-16, 1, 0.12f));
            field.Glow(figure, 9, light);
            field.Glow(figure, 3, light.Lighter(0.3f));
            field.Line(figure, 1.6f, color.Tuned(-10, 1.1f, 0.3f).Faded(0.7f));
            field.FillDown(figure, SKColors.White, new SKColor(0xFFFFF6DC).Mixed(light, 0.2f), light.Mixed(color, 0.15f));
            field.Canvas.DrawPath(face, SoftPen(10, Night.Deep.Faded(0.8f), 4));
        });
        Sheen(field, 50, 40, 0.3f);
        field.Line(face, 6.5f, SKColors.Black.Faded(0.55f));
        field.Body(Shapes.Circle(50, 50, 48.5f).Without(Shapes.Circle(50, 50, 44.5f)), Material.Gold with { Color = new(0xFFD2A452) }, 2.4f, 1, 0.5f);
    }
}
