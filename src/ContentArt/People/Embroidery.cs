using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Sews gold, silver and silk onto the patterns of noble clothes. Each people has its emblem: a crane over waves, a lotus in the
/// crescent moon, a phoenix. Lengths are centimetres on the wearer, heights are measured from the hem.
/// </summary>
sealed class Embroidery(SKCanvas canvas, int tribe)
{
    static readonly SKColor gold = new(0xFFE9BE5C), lightGold = new(0xFFFFE7A6), silver = new(0xFFF3EFE2), seam = new(0x58160E0A);

    readonly SKColor silk = tribe switch { 1 => new(0xFFA9D8EE), 2 => new(0xFFF0B2D2), _ => new(0xFFF0764A) };
    readonly SKColor night = tribe switch { 1 => new(0xFF1C3564), 2 => new(0xFF35214F), _ => new(0xFF54140F) };

    public void Sew()
    {
        On(Pattern.Mantle, 56, 122, sketch =>
        {
            Border(sketch, 56, 122);
            Waves(sketch, 4.8f, 51.2f, 4.8f, rows: 3);
            Emblem(sketch, 28, 62, 17);
            foreach (var (x, y, size) in new[] { (15f, 34f, 4f), (42f, 36f, -4f), (12.5f, 88f, -3.4f), (43.5f, 88f, 3.4f) }) Cloud(sketch, x, y, size);
        });
        On(Pattern.Train, 124, 74, sketch =>
        {
            Border(sketch, 124, 74);
            Waves(sketch, 4.8f, 119.2f, 4.8f, rows: 1);
            foreach (var (x, y, size) in new[] { (36f, 32f, 4f), (88f, 32f, -4f), (20f, 46f, -3.6f), (104f, 46f, 3.6f), (40f, 56f, 3.2f), (84f, 56f, -3.2f) }) Cloud(sketch, x, y, size);
        });
        On(Pattern.Panel, 20, 62, sketch =>
        {
            Border(sketch, 20, 62);
            Waves(sketch, 3.5f, 16.5f, 5f, rows: 2);
            Emblem(sketch, 10, 30, 5.6f);
            Cloud(sketch, 10, 46, 3.2f);
        });
        On(Pattern.RichSkirt, 62, 60, sketch =>
        {
            Waves(sketch, 0, 62, 0.5f, rows: 3);
            for (var i = 0; i < 4; i++) Cloud(sketch, 8 + i * 15.4f, 24 + i % 2 * 9, i % 2 == 0 ? 4.2f : -3.6f);
        });
        On(Pattern.RichBodice, 46, 61, sketch =>
        {
            Emblem(sketch, 46, 39, 12);                                      // each side of the back has a half
            Cloud(sketch, 17, 38, 3.6f);
        });
        On(Pattern.RichSleeve, 40, 54, sketch =>
        {
            foreach (var (x, y) in new[] { (6f, 16f), (26f, 16f), (16f, 30f), (36f, 30f), (6f, 43f), (26f, 43f) }) Cloud(sketch, x, y, 3.4f);
        });
    }

    /// <summary>Draws on a pattern as it hangs on the wearer.</summary>
    void On(Pattern pattern, float width, float height, Action<Sketch> draw)
    {
        var (x, y, wide, high) = pattern.Field();
        canvas.Save();
        canvas.ClipRect(SKRect.Create(x, y, wide, high));
        canvas.Concat(pattern == Pattern.Train                                // lies on its side
            ? new SKMatrix(0, wide / height, x, high / width, 0, y, 0, 0, 1) : new SKMatrix(wide / width, 0, x, 0, high / height, y, 0, 0, 1));
        draw(new(canvas, width, height));
        canvas.Restore();
    }

    static void Stitch(Sketch sketch, SKPath shape, SKColor thread)
    {
        sketch.Line(shape, 0.4f, seam);
        sketch.Fill(shape, thread);
    }

    /// <summary>A broad band with a key of lozenges between two cords, along the sides and the hem.</summary>
    static void Border(Sketch sketch, float width, float height)
    {
        var wide = width > 40 ? 4.2f : 2.6f;
        foreach (var (inset, thick) in new[] { (0.5f, 1.4f), (wide, 0.7f) })
            sketch.Line(Shapes.Box(new(inset, inset, width - inset, height * 2)), thick, gold);
        var step = wide * 0.95f;
        for (var x = wide / 2; x < width; x += (width - wide) / MathF.Round((width - wide) / step)) Lozenge(x, wide / 2 + 0.2f);
        for (var y = wide / 2 + step; y < height; y += step) foreach (var x in new[] { wide / 2, width - wide / 2 }) Lozenge(x, y);

        void Lozenge(float x, float y) => sketch.Fill(Shapes.Star(x, y, 4, wide * 0.28f, wide * 0.15f), gold);
    }

    /// <summary>Scales of waves in rows, the crests of the last one in foam.</summary>
    void Waves(Sketch sketch, float from, float to, float foot, int rows)
    {
        var count = (int)MathF.Round((to - from) / 9);
        var half = (to - from) / count / 2;
        for (var row = rows - 1; row >= 0; row--)
            for (var i = row % 2 == 0 ? 0 : -1; i < count; i++)
            {
                var (x, y) = (from + half * (2 * i + 1 + row % 2), foot + row * half * 0.75f);
                var crest = row == rows - 1 ? half * 1.25f : half;
                foreach (var (size, thread) in new[] { (1f, gold), (0.80f, night), (0.66f, silk), (0.42f, silver), (0.2f, gold) })
                    sketch.Inside(Shapes.Box(new(from, foot, to, 200)), () => sketch.Fill(Shapes.Circle(x, y, crest * size), thread));
            }
        sketch.Fill(Shapes.Box(new(from, foot - 0.2f, to, foot + 0.9f)), gold);
    }

    /// <summary>A curled cloud with a trailing tail; a negative size drifts the other way.</summary>
    static void Cloud(Sketch sketch, float x, float y, float size)
    {
        var high = MathF.Abs(size);
        SKPoint At(float along, float up) => new(x + along * size, y + up * high);
        var thick = high * 0.27f;
        SKPath[] strokes =
        [
            Shapes.Brush([At(-2.1f, -0.25f), At(-1, -0.45f), At(0.4f, -0.4f), At(1.1f, -0.1f), At(0.95f, 0.45f), At(0.5f, 0.35f), At(0.62f, 0.08f)], 0, thick * 1.3f, thick),
            Shapes.Brush([At(-1.5f, 0), At(-0.7f, 0.05f), At(-0.25f, 0.5f), At(0.15f, 0.95f), At(0.55f, 0.75f), At(0.35f, 0.5f)], 0, thick * 1.2f, thick),
            Shapes.Brush([At(-1.0f, 0.25f), At(-0.85f, 0.65f), At(-0.45f, 0.75f), At(-0.4f, 0.5f)], 0, thick, thick * 0.8f),
        ];
        foreach (var stroke in strokes) Stitch(sketch, stroke, gold);
    }

    void Emblem(Sketch sketch, float x, float y, float radius)
    {
        sketch.Fill(Shapes.Circle(x, y, radius * 1.02f), night);
        sketch.Line(Shapes.Circle(x, y, radius), radius * 0.075f, gold);
        sketch.Line(Shapes.Circle(x, y, radius * 0.89f), radius * 0.03f, lightGold);
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(radius);
        if (tribe == 2) Lotus(sketch);
        else Bird(sketch, isPhoenix: tribe == 3);
        sketch.Canvas.Restore();
    }

    /// <summary>Its wings raised, in a circle of 1.</summary>
    void Bird(Sketch sketch, bool isPhoenix)
    {
        const int Feathers = 9;
        foreach (var side in new[] { -1f, 1f })
        {
            for (var feather = 0; feather < Feathers; feather++)
            {
                var (sin, cos) = MathF.SinCos((-28 + feather * 11.5f) * MathF.PI / 180);
                var length = 0.66f + 0.16f * feather / Feathers;
                var thread = isPhoenix ? feather % 2 == 0 ? gold : silk : feather < 3 ? silk : silver;
                sketch.Fill(Shapes.Brush([new(side * 0.05f, 0), new(side * (cos * 0.45f + 0.06f), sin * 0.45f - 0.06f), new(side * cos * length, sin * length)],
                    0.05f, 0.12f, 0.03f), thread);
            }
            sketch.Fill(Shapes.Brush([new(side * 0.02f, 0.02f), new(side * 0.24f, 0.16f), new(side * 0.30f, 0.36f)], 0.10f, 0.16f, 0.03f), isPhoenix ? lightGold : gold);
            if (isPhoenix)
                foreach (var (aside, thread) in new[] { (0.62f, gold), (0.30f, silk) })
                    sketch.Fill(Shapes.Brush([new(side * 0.03f, -0.14f), new(side * aside * 0.5f, -0.46f), new(side * aside * 0.95f, -0.62f), new(side * aside * 0.72f, -0.80f)], 0.05f, 0.10f, 0.12f), thread);
            else
                sketch.Fill(Shapes.Brush([new(side * 0.03f, -0.20f), new(side * 0.07f, -0.50f), new(side * 0.05f, -0.82f)], 0.03f, 0.035f, 0.03f), gold);
        }
        sketch.Fill(Shapes.Oval(new(-0.11f, -0.30f, 0.11f, 0.16f)), isPhoenix ? lightGold : silver);
        sketch.Fill(Shapes.Brush([new(0, 0.05f), new(0.05f, 0.28f), new(-0.02f, 0.48f), new(0, 0.62f)], 0.12f, 0.07f, 0.08f), isPhoenix ? lightGold : silver);
        sketch.Fill(Shapes.Circle(0, 0.64f, 0.065f), isPhoenix ? gold : new(0xFFD8402C));
        sketch.Fill(Shapes.Brush([new(0, 0.68f), new(0, 0.84f)], 0.06f, 0.03f, 0), gold);
    }

    void Lotus(Sketch sketch)
    {
        sketch.Fill(Shapes.Circle(0, -0.02f, 0.80f).Without(Shapes.Circle(0, 0.20f, 0.70f)), lightGold);
        foreach (var (lean, length, thread) in new[] { (68f, 0.62f, gold), (-68f, 0.62f, gold), (42f, 0.76f, silk), (-42f, 0.76f, silk), (20f, 0.84f, silver), (-20f, 0.84f, silver), (0f, 0.92f, silk) })
        {
            var (sin, cos) = MathF.SinCos(lean * MathF.PI / 180);
            var petal = Shapes.Brush([new(0, -0.30f), new(sin * length * 0.55f, -0.30f + cos * length * 0.55f), new(sin * length, -0.30f + cos * length)], 0.06f, 0.30f, 0);
            sketch.Line(petal, 0.05f, seam);
            sketch.Fill(petal, thread);
        }
        sketch.Fill(Shapes.Circle(0, -0.26f, 0.10f), gold);
    }
}
