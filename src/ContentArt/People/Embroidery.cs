/*
 * Embroiders one pattern after the other on a shared canvas, in thread colours chosen by tribe.
 * Sew is the way in: it gives On a size in centimetres and a drawing for each pattern, and On
 * clips to the pattern's field and maps the centimetres onto it. The drawings combine borders,
 * waves, branches and plumes with the animals of Emblem and Flying. On restores the canvas after
 * each pattern, but within one the order counts, as later threads cover earlier ones.
 */
using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Sews gold, silver and silk onto the patterns of noble clothes. Each people has its emblem: a crane over waves, a moth before the
/// crescent moon, a phoenix over flames. Lengths are centimetres on the wearer, heights are measured from the hem.
/// </summary>
sealed partial class Embroidery(SKCanvas canvas, int tribe)
{
    static readonly SKColor gold = new(0xFFCF9F4A), lightGold = new(0xFFF0D590), silver = new(0xFFEDE8DA), seam = new(0x58160E0A);

    /// <summary>
    /// Numbers other than 1 and 2 fall to the third palette, while Waves, Emblem and the sleeve
    /// test for exactly 3. A new tribe has to be considered in those tests too.
    /// </summary>
    readonly SKColor silk = tribe switch { 1 => new(0xFF7FB4D6), 2 => new(0xFFD892BE), _ => new(0xFFDE6A40) };
    readonly SKColor night = tribe switch { 1 => new(0xFF1C3564), 2 => new(0xFF35214F), _ => new(0xFF54140F) };

    /// <summary>The colour of embroidered branches: gold would be lost on white.</summary>
    readonly SKColor twig = tribe == 1 ? new(0xFF4A7FB4) : gold;

    public void Sew()
    {
        On(Pattern.Mantle, 56, 122, sketch =>
        {
            // Twice as high as the pattern, so that the upper edge falls outside the clip and gold
            // runs along the hem and sides only.
            sketch.Line(Shapes.Box(new(0.4f, 0.4f, 55.6f, 244)), 0.9f, gold);
            Waves(sketch, 0.8f, 55.2f, 0.8f, rows: 2);
            // Gives x = 4 with a positive size and x = 52 with a negative one, so both branches
            // bend towards the middle at 28.
            foreach (var side in new[] { 1f, -1f }) Branch(sketch, 28 - side * 24, 9, side * 1.05f);
            foreach (var (x, y, size, lean) in new[] { (34f, 46f, 16f, -20f), (17f, 76f, 12f, 12f), (38f, 98f, 9f, -10f) })
                Flying(sketch, x, y, size, lean);
        });
        On(Pattern.Train, 124, 74, sketch =>
        {
            Border(sketch, 124, 74);
            Waves(sketch, 4.8f, 119.2f, 4.8f, rows: 2);
            foreach (var (x, size) in new[] { (50f, 0.8f), (74f, -0.8f) }) Branch(sketch, x, 13, size);
            Flying(sketch, 17, 27, 11.5f, lean: -14);                        // beside its front edges
            Flying(sketch, 107, 27, 11.5f, lean: 14, isTurned: true);
        });
        On(Pattern.Panel, 20, 62, sketch =>
        {
            Border(sketch, 20, 62);
            Waves(sketch, 2.8f, 17.2f, 3.2f, rows: 2);
            Emblem(sketch, 10, 22, 5.2f);
            Branch(sketch, 5.6f, 29, 0.72f);
        });
        On(Pattern.RichSkirt, 62, 60, sketch => Waves(sketch, 0, 62, 0.5f, rows: 2));         // only waves: flowers would be torn in its folds
        On(Pattern.RichBodice, 42, 60, sketch =>
        {
            Flying(sketch, 12.5f, 39, 9.5f, lean: -12);
            Emblem(sketch, 42, 43, 8.5f);                                    // on the spine, where the other half joins it
        });
        On(Pattern.RichSleeve, 76, 56, sketch =>
        {
            // Turns y over: 0 now lies on the field's edge at 56. The Restore in On undoes this
            // matrix and the next.
            sketch.Canvas.Concat(new SKMatrix(1, 0, 0, 0, -1, 56, 0, 0, 1));                     // from the cuff up to the shoulder
            // A foot of -1 puts the gold strip of Waves between -1.2 and -0.1, where the clip
            // removes it.
            Waves(sketch, 0, 76, -1, rows: 3, wide: 7.6f);
            foreach (var side in new[] { 1f, -1f }) Flying(sketch, 38 - side * 19, 21, 8.5f, lean: side * 24, isTurned: side < 0);
            // Stretches x by 1.9 around 38, which stays in place, while 42 goes to 45.6. It
            // affects only what is drawn afterwards, so waves and animals have to come first.
            sketch.Canvas.Concat(new SKMatrix(1.9f, 0, 38 * -0.9f, 0, 1, 0, 0, 0, 1));           // a sleeve is narrower there by as much
            if (tribe == 3) foreach (var (x, lean, length) in new[] { (42f, -13f, 23f), (34f, 16f, 21f), (37f, 2f, 30f) }) Plume(sketch, x,
                24, lean, length);
            else Branch(sketch, 33, 25, 1.02f);
        });
        On(Pattern.Vest, 40, 35, sketch =>                                   // wings that rise beside the breastbone
        {
            foreach (var (lean, length) in new[] { (-72f, 17f), (-54f, 20f), (-36f, 23f), (-19f, 24f), (-4f, 21f) })
                Plume(sketch, 3.5f, 4, lean, length);
        });
        On(Pattern.Hem, 1024, 84, sketch =>
        {
            // The lines run 9 past both sides, so that their ends are clipped away.
            foreach (var y in new[] { 9f, 75f }) sketch.Line(Shapes.Line(-9, y, 1033, y), 7, gold);
        });
        On(Pattern.Girdle, 20, 6.8f, sketch =>
        {
            sketch.Fill(Shapes.Box(new(0, 0, 20, 6.8f)), night);
            // The clip halves the stars at 0 and 20, and the two halves make one whole star where
            // the ends meet. Their blossoms match too, as both x have no fraction for Blossom to
            // turn them by.
            foreach (var (x, size) in new[] { (0f, 1f), (10f, 0.8f), (20f, 1f) })
            {
                foreach (var (radius, thread) in new[] { (2.5f, gold), (2.2f, night), (1.9f, silk), (1.6f, night) })
                    sketch.Fill(Shapes.Star(x, 3.4f, 8, radius * size, radius * size * 0.80f), thread);
                Blossom(sketch, new(x, 3.4f), 1.5f * size);
            }
            foreach (var x in new[] { 5f, 15f })
                foreach (var (aside, up) in new[] { (1f, 1f), (-1f, -1f) })
                    sketch.Line(Shapes.Build(path =>
                    {
                        path.MoveTo(x - aside * 2.4f, 3.4f - up * 0.4f);
                        path.CubicTo(x - aside * 1.4f, 3.4f + up * 2.6f, x + aside * 1.8f, 3.4f + up * 2.4f, x + aside * 1.4f, 3.4f + up * 0.5f);
                    }), 0.42f, gold);
            foreach (var y in new[] { 0.45f, 6.35f }) sketch.Line(Shapes.Line(0, y, 20, y), 0.7f, lightGold);
        });
    }

    /// <summary>Draws on a pattern as it hangs on the wearer.</summary>
    void On(Pattern pattern, float width, float height, Action<Sketch> draw)
    {
        var (x, y, wide, high) = pattern.Field();
        canvas.Save();
        // Has to precede the matrix, because the field is not in centimetres.
        canvas.ClipRect(SKRect.Create(x, y, wide, high));
        // Both matrices take (0, 0) to one corner of the field and (width, height) to the opposite
        // one. For the train x and y change places, so its width runs along the field's height.
        canvas.Concat(pattern == Pattern.Train                                // lies on its side
            ? new SKMatrix(0, wide / height, x, high / width, 0, y, 0, 0, 1) : new SKMatrix(wide / width, 0, x, 0, high / height, y, 0, 0, 1));
        draw(new(canvas, width, height));
        canvas.Restore();
    }

    /// <summary>
    /// Sews a shape with a faint dark rim, which keeps overlapping petals and twigs apart. The fill
    /// must come second to leave only the rim of the seam.
    /// </summary>
    static void Stitch(Sketch sketch, SKPath shape, SKColor thread)
    {
        sketch.Line(shape, 0.4f, seam);
        sketch.Fill(shape, thread);
    }

    /// <summary>Draws a broad band between two cords along the sides and the hem, with a key of lozenges on narrower cloth.</summary>
    void Border(Sketch sketch, float width, float height)
    {
        // The train, 124 wide, gets a plain band of 4.2; the panel, 20 wide, gets one of 2.6 with
        // lozenges.
        var (wide, isPlain) = (width > 40 ? 4.2f : 2.6f, width > 100);
        if (isPlain) sketch.Line(Shapes.Box(new(wide / 2, wide / 2, width - wide / 2, height * 2)), wide, night);
        foreach (var (inset, thick) in new[] { (0.5f, 1.4f), (wide, 0.7f) })
            sketch.Line(Shapes.Box(new(inset, inset, width - inset, height * 2)), thick, gold);
        if (isPlain) return;
        var step = wide * 0.95f;
        // The step is fitted so that a lozenge lands in the far corner. On the panel 17.4 / 2.47
        // rounds to 7, so steps of about 2.49 lead from 1.3 to 18.7, and the next is past the
        // width.
        for (var x = wide / 2; x < width; x += (width - wide) / MathF.Round((width - wide) / step)) Lozenge(x, wide / 2 + 0.2f);
        // Starts one step up, as the row above the hem has filled the corners.
        for (var y = wide / 2 + step; y < height; y += step) foreach (var x in new[] { wide / 2, width - wide / 2 }) Lozenge(x, y);

        void Lozenge(float x, float y) => sketch.Fill(Shapes.Star(x, y, 4, wide * 0.28f, wide * 0.15f), gold);
    }

    /// <summary>Draws the border of a hem: scales of waves in rows, or flames in the mountains.</summary>
    /// <param name="wide">Centimetres of one wave.</param>
    void Waves(Sketch sketch, float from, float to, float foot, int rows, float wide = 5.2f)
    {
        // Rounds to whole waves, then fits their width to the span: on the panel 14.4 / 5.2 gives
        // 3 waves and a half of 2.4. The span must exceed half of wide, or count would be 0.
        var count = (int)MathF.Round((to - from) / wide);
        var half = (to - from) / count / 2;
        // Goes from the top row down, so that lower rows overlap higher ones. Odd rows shift by
        // half a wave and start at -1 to fill both ends: on the panel row 0 has its centres at
        // 5.2, 10 and 14.8, row 1 at 2.8, 7.6, 12.4 and 17.2.
        for (var row = rows - 1; row >= 0; row--)
            for (var i = row % 2 == 0 ? 0 : -1; i < count; i++)
            {
                var (x, y) = (from + half * (2 * i + 1 + row % 2), foot + row * half * 0.75f);
                var crest = row == rows - 1 ? half * 1.25f : half;
                // Cuts what sticks out past the ends or below the foot, so that the circles of row
                // 0 show their upper halves.
                sketch.Inside(Shapes.Box(new(from, foot, to, 200)), () =>
                {
                    if (tribe == 3) Flame(sketch, x, y, crest, leans: (i + row) % 2 == 0 ? 1 : -1);
                    else
                        foreach (var (size, thread) in new[] { (1f, gold), (0.86f, night), (0.76f, silk), (0.52f, silver),
                            (0.40f, silk), (0.2f, gold) })
                            sketch.Fill(Shapes.Circle(x, y, crest * size), thread);
                });
            }
        sketch.Fill(Shapes.Box(new(from, foot - 0.2f, to, foot + 0.9f)), gold);
    }

    /// <summary>Draws a tongue of fire.</summary>
    void Flame(Sketch sketch, float x, float y, float half, float leans)
    {
        // Size shrinks height and thickness but neither the base nor the sideways bend, so the
        // tongues nest, with tips from about 2.58 down to 1.06 times half above y.
        foreach (var (size, thread) in new[] { (1.12f, night), (1f, gold), (0.78f, silk), (0.46f, lightGold) })
        {
            SKPoint At(float aside, float up) => new(x + leans * half * aside, y + half * up * size);
            sketch.Fill(Shapes.Brush([new(x, y - half * 0.3f), At(-0.22f, 0.7f), At(0.34f, 1.5f), At(0.10f, 2.3f)], half * 1.5f * size,
                half * 1.25f * size, 0), thread);
        }
    }

    /// <summary>Draws a branch with blossoms and buds; a negative size leans the other way.</summary>
    void Branch(Sketch sketch, float x, float y, float size)
    {
        // Only the way along keeps the sign. With a size of -0.8 the tip At(12.5f, 26) lies 10 to
        // the left and 20.8 up.
        var high = MathF.Abs(size);
        SKPoint At(float along, float up) => new(x + along * size, y + up * high);
        Stitch(sketch,
            Shapes.Brush([At(0, 0), At(1.2f, 7), At(5.5f, 13), At(7.0f, 20), At(12.5f, 26)], 1.0f * high, 0.62f * high, 0.22f * high), twig);
        foreach (var (from, to) in new[] { (At(1.4f, 7.6f), At(-3.6f, 12.6f)), (At(5.6f, 13.2f), At(11.6f, 14.2f)), (At(6.9f, 19), At(2.4f, 23.6f)) })
            Stitch(sketch, Shapes.Brush([from, new((from.X + to.X) / 2, (from.Y + to.Y) / 2 + 0.8f * high), to], 0.5f * high,
                0.36f * high, 0.16f * high), twig);
        foreach (var (along, up, wide) in new[] { (3.2f, 10.2f, 2.5f), (9.2f, 14.6f, 1.9f), (7.2f, 20.2f, 2.3f),
            (-2.0f, 11.6f, 1.6f), (3.6f, 23.0f, 1.5f) })
            Blossom(sketch, At(along, up), wide * high);
        foreach (var (along, up) in new[] { (-3.9f, 13.2f), (12.0f, 14.3f), (12.8f, 26.6f), (10.2f, 23.4f), (2.2f, 24.4f) })
        {
            var bud = At(along, up);
            Stitch(sketch, Shapes.Circle(bud.X, bud.Y, 0.62f * high), silk);
        }
    }

    /// <summary>Draws a long feather with an eye near its tip, which leans to the left by some degrees.</summary>
    void Plume(Sketch sketch, float x, float y, float lean, float length) => Place(sketch, x, y, length, lean, sketch =>
    {
        // Runs from the root at 0 to the tip at 1, as Place scales it by the length.
        SKPoint[] quill = [new(0, 0), new(0.03f, 0.35f), new(0.01f, 0.70f), new(-0.06f, 1)];
        foreach (var (wide, thread) in new[] { (1.22f, night), (1.08f, gold), (0.86f, silk) })
            sketch.Fill(Shapes.Brush(quill, 0.02f, 0.17f * wide, 0.06f * wide), thread);
        for (var barb = 0.24f; barb < 0.92f; barb += 0.075f)
            foreach (var side in new[] { -1f, 1f })
                sketch.Line(Shapes.Line(0.02f, barb, 0.02f + side * 0.065f, barb + 0.07f), 0.014f, gold);
        sketch.Line(Shapes.Build(path => { path.MoveTo(0, 0); path.LineTo(0.025f, 0.78f); }), 0.022f, lightGold);
        foreach (var (radius, thread) in new[] { (0.075f, gold), (0.055f, night), (0.030f, lightGold) })
            sketch.Fill(Shapes.Circle(0, 0.80f, radius), thread);
    });

    void Blossom(Sketch sketch, SKPoint middle, float radius)
    {
        const int Petals = 5;
        for (var petal = 0; petal < Petals; petal++)
        {
            // The fraction of x turns the flower, so that blossoms vary in place but come out the
            // same on each run: 10.25 adds a quarter of 72 degrees, which is 18.
            var (sin, cos) = MathF.SinCos((petal + middle.X % 1) * 2 * MathF.PI / Petals);
            var (x, y) = (middle.X + cos * radius * 0.56f, middle.Y + sin * radius * 0.56f);
            // Odd petals take 0.45 of silk and even ones none; tribe 1 adds 0.35 to both. With
            // five petals the last and the first are neighbours of the same shade.
            Stitch(sketch, Shapes.Circle(x, y, radius * 0.46f), silver.Mixed(silk, (petal % 2 == 0 ? 0 : 0.45f) + (tribe == 1 ? 0.35f : 0)));
        }
        sketch.Fill(Shapes.Star(middle.X, middle.Y, Petals, radius * 0.46f, radius * 0.14f), gold);
    }
}
