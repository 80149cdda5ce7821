using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Sews gold, silver and silk onto the patterns of noble clothes. Each people has its emblem: a crane over waves, a lotus in the
/// crescent moon, a phoenix. Lengths are centimetres on the wearer, heights are measured from the hem.
/// </summary>
sealed class Embroidery(SKCanvas canvas, int tribe)
{
    static readonly SKColor gold = new(0xFFCF9F4A), lightGold = new(0xFFF0D590), silver = new(0xFFEDE8DA), seam = new(0x58160E0A);

    readonly SKColor silk = tribe switch { 1 => new(0xFF7FB4D6), 2 => new(0xFFD892BE), _ => new(0xFFDE6A40) };
    readonly SKColor night = tribe switch { 1 => new(0xFF1C3564), 2 => new(0xFF35214F), _ => new(0xFF54140F) };

    /// <summary>What branches are sewn with: gold would be lost on white.</summary>
    readonly SKColor twig = tribe == 1 ? new(0xFF4A7FB4) : gold;

    public void Sew()
    {
        On(Pattern.Mantle, 56, 122, sketch =>
        {
            sketch.Line(Shapes.Box(new(0.4f, 0.4f, 55.6f, 244)), 0.9f, gold);
            Waves(sketch, 0.8f, 55.2f, 0.8f, rows: 2);
            foreach (var side in new[] { 1f, -1f }) Branch(sketch, 28 - side * 24, 9, side * 1.05f);
            foreach (var (x, y, size, lean) in new[] { (34f, 44f, 11f, -24f), (19f, 62f, 8.5f, 16f), (35f, 78f, 6.5f, -12f) }) Figure(sketch, x, y, size, lean);
        });
        On(Pattern.Train, 124, 74, sketch =>
        {
            Border(sketch, 124, 74);
            Waves(sketch, 4.8f, 119.2f, 4.8f, rows: 2);
            foreach (var (x, size) in new[] { (50f, 0.8f), (74f, -0.8f) }) Branch(sketch, x, 13, size);
        });
        On(Pattern.Panel, 20, 62, sketch =>
        {
            Border(sketch, 20, 62);
            Waves(sketch, 2.8f, 17.2f, 3.2f, rows: 2);
            Emblem(sketch, 10, 22, 5.2f);
            Branch(sketch, 5.6f, 29, 0.72f);
        });
        On(Pattern.RichSkirt, 62, 60, sketch => Waves(sketch, 0, 62, 0.5f, rows: 2));         // in its folds flowers would be torn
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

    /// <summary>A broad band between two cords, along the sides and the hem. On what is not too wide for it there is a key of lozenges.</summary>
    void Border(Sketch sketch, float width, float height)
    {
        var (wide, isPlain) = (width > 40 ? 4.2f : 2.6f, width > 100);
        if (isPlain) sketch.Line(Shapes.Box(new(wide / 2, wide / 2, width - wide / 2, height * 2)), wide, night);
        foreach (var (inset, thick) in new[] { (0.5f, 1.4f), (wide, 0.7f) })
            sketch.Line(Shapes.Box(new(inset, inset, width - inset, height * 2)), thick, gold);
        if (isPlain) return;
        var step = wide * 0.95f;
        for (var x = wide / 2; x < width; x += (width - wide) / MathF.Round((width - wide) / step)) Lozenge(x, wide / 2 + 0.2f);
        for (var y = wide / 2 + step; y < height; y += step) foreach (var x in new[] { wide / 2, width - wide / 2 }) Lozenge(x, y);

        void Lozenge(float x, float y) => sketch.Fill(Shapes.Star(x, y, 4, wide * 0.28f, wide * 0.15f), gold);
    }

    /// <summary>Scales of waves in rows, the crests of the last one in foam.</summary>
    void Waves(Sketch sketch, float from, float to, float foot, int rows)
    {
        var count = (int)MathF.Round((to - from) / 5.2f);
        var half = (to - from) / count / 2;
        for (var row = rows - 1; row >= 0; row--)
            for (var i = row % 2 == 0 ? 0 : -1; i < count; i++)
            {
                var (x, y) = (from + half * (2 * i + 1 + row % 2), foot + row * half * 0.75f);
                var crest = row == rows - 1 ? half * 1.25f : half;
                foreach (var (size, thread) in new[] { (1f, gold), (0.86f, night), (0.76f, silk), (0.52f, silver), (0.40f, silk), (0.2f, gold) })
                    sketch.Inside(Shapes.Box(new(from, foot, to, 200)), () => sketch.Fill(Shapes.Circle(x, y, crest * size), thread));
            }
        sketch.Fill(Shapes.Box(new(from, foot - 0.2f, to, foot + 0.9f)), gold);
    }

    /// <summary>A branch that climbs in one long curve, with blossoms and buds; a negative size leans the other way.</summary>
    void Branch(Sketch sketch, float x, float y, float size)
    {
        var high = MathF.Abs(size);
        SKPoint At(float along, float up) => new(x + along * size, y + up * high);
        Stitch(sketch,
            Shapes.Brush([At(0, 0), At(1.2f, 7), At(5.5f, 13), At(7.0f, 20), At(12.5f, 26)], 1.0f * high, 0.62f * high, 0.22f * high), twig);
        foreach (var (from, to) in new[] { (At(1.4f, 7.6f), At(-3.6f, 12.6f)), (At(5.6f, 13.2f), At(11.6f, 14.2f)), (At(6.9f, 19), At(2.4f, 23.6f)) })
            Stitch(sketch, Shapes.Brush([from, new((from.X + to.X) / 2, (from.Y + to.Y) / 2 + 0.8f * high), to],
                0.5f * high, 0.36f * high, 0.16f * high), twig);
        foreach (var (along, up, wide) in new[] { (3.2f, 10.2f, 2.5f), (9.2f, 14.6f, 1.9f), (7.2f, 20.2f, 2.3f), (-2.0f, 11.6f, 1.6f), (3.6f, 23.0f, 1.5f) })
            Blossom(sketch, At(along, up), wide * high);
        foreach (var (along, up) in new[] { (-3.9f, 13.2f), (12.0f, 14.3f), (12.8f, 26.6f), (10.2f, 23.4f), (2.2f, 24.4f) })
        {
            var bud = At(along, up);
            Stitch(sketch, Shapes.Circle(bud.X, bud.Y, 0.62f * high), silk);
        }
    }

    void Blossom(Sketch sketch, SKPoint middle, float radius)
    {
        const int Petals = 5;
        for (var petal = 0; petal < Petals; petal++)
        {
            var (sin, cos) = MathF.SinCos((petal + middle.X % 1) * 2 * MathF.PI / Petals);
            var (x, y) = (middle.X + cos * radius * 0.56f, middle.Y + sin * radius * 0.56f);
            Stitch(sketch, Shapes.Circle(x, y, radius * 0.46f), silver.Mixed(silk, (petal % 2 == 0 ? 0 : 0.45f) + (tribe == 1 ? 0.35f : 0)));
        }
        sketch.Fill(Shapes.Star(middle.X, middle.Y, Petals, radius * 0.46f, radius * 0.14f), gold);
    }

    void Emblem(Sketch sketch, float x, float y, float radius)
    {
        sketch.Fill(Shapes.Circle(x, y, radius * 1.02f), night);
        sketch.Line(Shapes.Circle(x, y, radius), radius * 0.075f, gold);
        sketch.Line(Shapes.Circle(x, y, radius * 0.89f), radius * 0.03f, lightGold);
        Figure(sketch, x, y, radius, lean: 0);
    }

    /// <summary>What its people is known by, without anything around it.</summary>
    /// <param name="lean">Degrees.</param>
    void Figure(Sketch sketch, float x, float y, float radius, float lean)
    {
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.RotateDegrees(lean);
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
