using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Skills on round fields, so that they fit lists and the round buttons of the HUD alike.</summary>
static partial class Drawings
{
    /// <summary>
    /// An attack: the weapon named in the detail before what it does. The position in the row is the attack's step,
    /// from a single cut to a storm.
    /// </summary>
    public static void Attack(Sketch sketch, SpriteRow row)
    {
        var color = row.Color ?? Palette.Vermilion;
        var turn = row.Position * 6 - 27;
        var field = SkillField(sketch, color.Tuned(turn, 0.78f, 0.85f));
        var light = color.Tuned(turn, 0.62f, 1.4f).Lighter(0.25f);
        var face = Shapes.Circle(50, 50, 42);

        field.Inside(face, () =>
        {
            foreach (var trace in Effect(row.Position))
            {
                field.Glow(trace, 3.5f, light.Faded(0.8f));
                field.Fill(trace, light.Lighter(0.55f));
            }
        });
        var weapon = Symbols.Find(row, new(15, 15, 85, 85));
        field.Line(weapon, 3, Palette.Ink.Faded(0.85f));
        field.Body(weapon, Material.Steel with { Color = new SKColor(0xFFDDE3E8).Mixed(light, 0.15f) }, 2, 0.8f, 0.2f);
    }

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

    static Sketch SkillField(Sketch sketch, SKColor color)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);
        field.Body(Shapes.Circle(50, 50, 47), Material.Metal(new(0xFF8A7048)), 5, 1, 0.8f);
        var face = Shapes.Circle(50, 50, 42);
        field.FillAround(face, new(42, 36), 62, color.Darker(0.18f), color.Darker(0.55f), color.Darker(0.86f));
        field.Hollow(face, 4, 1, 3, Palette.Ink.Faded(0.9f));
        return field;
    }

    /// <summary>What an attack leaves in the air.</summary>
    static IEnumerable<SKPath> Effect(int step)
    {
        const string Cut = "M12 74Q30 22 88 18Q46 34 12 74Z";
        switch (step % 10)
        {
            case 0: return [Shapes.Path(Cut)];
            case 1: return [Shapes.Path(Cut), Shapes.Path(Cut).Scaled(-1, 1, 50, 50)];
            case 2: return [Shapes.Path("M8 92L84 10L90 16Z"), Ellipse(62, 38, 14), Ellipse(46, 54, 18),
                Ellipse(30, 70, 22)];
            case 3: return Around(3, "M50 50Q62 14 92 34Q66 26 50 50Z");
            case 4: return [Shapes.Star(50, 50, 8, 44, 11)];
            case 5: return from x in new[] { 18f, 34, 50, 66, 82 } select Shapes.Path("M0 -16L4 8L0 26L-4 8Z")
                .Moved(x, 34 + x * 7 % 30);
            case 6: return from radius in new[] { 14f, 24, 34 } select Crescent(radius);
            case 7: return Around(5, "M50 50Q46 20 68 6Q60 28 70 38Q62 50 50 50Z");
            case 8: return [Shapes.Path(
                "M6 84L28 62L36 70L52 40L58 54L70 26L76 36L94 10L80 46L72 42L62 72L54 62L40 88L30 76Z"),
                Shapes.Path("M20 40L34 30L30 44L48 24L40 20L22 28Z")];
            default: return [.. Around(12, "M50 50L46 6L50 -2L54 6Z"), Shapes.Circle(50, 50, 17)];
        }

        static IEnumerable<SKPath> Around(int count, string notation) =>
            from i in Enumerable.Range(0, count) select Shapes.Path(notation).Turned(i * 360f / count, 50, 50);

        static SKPath Ellipse(float x, float y, float size) =>
            Shapes.Oval(new(x - size, y - size * 0.4f, x + size, y + size * 0.4f))
                .Without(Shapes.Oval(new(x - size + 2.5f, y - size * 0.4f + 2, x + size - 2.5f, y + size * 0.4f - 2)))
                .Turned(48, x, y);

        static SKPath Crescent(float radius) =>
            Shapes.Circle(50, 50, radius + 4).Without(Shapes.Circle(45, 55, radius + 2));
    }
}
