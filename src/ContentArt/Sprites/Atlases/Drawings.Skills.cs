using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Skills on round fields, so that they fit lists and the round buttons of the HUD alike.</summary>
static partial class Drawings
{
    /// <summary>Degrees of hue from a people's colour to those of a weapon's ten attacks.</summary>
    static readonly int[] AttackHues = [0, -34, 12, 30, -48, 20, 38, -18, 46, -58];

    /// <summary>A skill without a weapon: the symbol of the detail in its light.</summary>
    public static void Art(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? new SKColor(0xFF4E7A5A);
        Paint(sketch, color.Tuned(0, 1, 0.95f), row.Symbol(new(18, 18, 82, 82)), []);
    }

    /// <summary>
    /// An attack: the figure after which it is named, before the trace of the weapon in the air. The detail has a figure for each of a weapon's ten
    /// attacks.
    /// </summary>
    public static void Attack(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Vermilion;
        color.ToHsv(out var hue, out _, out _);
        var people = hue is > 190 and < 235 ? 1 : hue is >= 235 and < 300 ? 2 : 3;
        var ground = people == 3 ? color.Tuned(Math.Abs(AttackHues[row.Position]) * 0.55f, 1.1f, 1.1f)
            : color.Tuned(AttackHues[row.Position], 0.85f, 0.85f);
        var figure = SkillFigures.Find(row).Scaled(0.74f, 0.74f).Moved(13, 13);
        Paint(sketch, ground, figure, AttackTraces.Of(people, row.Position));
    }

    /// <summary>Paints a glowing figure with its traces in the dark, in a gold ring.</summary>
    static void Paint(Sketch sketch, SKColor color, SKPath figure, IEnumerable<SKPath> traces)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);
        var face = Shapes.Circle(50, 50, 46);
        color.ToHsv(out var hue, out _, out _);
        var warmth = hue is < 60 or > 320 ? Math.Clamp(50 - hue % 320, 0, 34) : 10;                // embers glow, rather than blush
        var light = color.Tuned(warmth, 0.8f, 2).Lighter(0.12f);
        field.FillAround(
            face, new(50, 48), 50, light.Mixed(color, 0.35f), color.Tuned(0, 1.05f, 1.05f),
            color.Tuned(-8, 1.1f, 0.42f), color.Tuned(-14, 1, 0.13f));
        field.Inside(face, () =>
        {
            var beam = Shapes.Path("M49 48L46.5 -12H53.5L51 48Z");
            for (var ray = 0; ray < 14; ray++)
                field.Fill(beam.Turned(ray * 360f / 14 + ray * 7 % 9, 50, 48), light.Lighter(0.3f).Faded(0.12f));
            foreach (var trace in traces)
            {
                field.Glow(trace, 4, light.Faded(0.7f));
                field.FillAround(trace, new(58, 34), 60, light.Lighter(0.35f).Faded(0.85f), light.Faded(0.2f));
            }
            field.Glow(figure, 7, light.Lighter(0.2f).Faded(0.8f));
            field.Shadow(figure, 2.2f, 1.2f, 3.4f, color.Tuned(-16, 1.1f, 0.08f));
            field.Body(figure, new(light.Lighter(0.8f), 0.55f, 14, 0), 6, 0.75f, 1.5f);
            field.Inside(figure, () => field.FillDown(
                figure, SKColors.White.Faded(0.8f), SKColors.White.Faded(0.25f), light.Faded(0.25f), color.Tuned(0, 1, 1.3f).Faded(0.5f)));
            field.Canvas.DrawPath(face, SoftPen(9, Night.Deep.Faded(0.85f), 3.5f));
        });
        Sheen(field, 50, 41, 0.16f);
        field.Line(face, 6.5f, SKColors.Black.Faded(0.6f));
        field.Body(Shapes.Circle(50, 50, 48.5f).Without(Shapes.Circle(50, 50, 44.5f)), Material.Gold with { Color = new(0xFFD2A452) }, 2.4f, 1, 0.5f);
    }
}
