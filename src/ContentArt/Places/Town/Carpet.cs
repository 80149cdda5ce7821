/*
 * Paints the carpet's picture and builds the two meshes that show it. Paint works in metres and
 * returns a PNG, to which the surface refers by the name in Picture. Lay makes a thick carpet with
 * folds and threads, Stretch a narrower runner that follows the ground. Both repeat the picture
 * along z, so all that Paint draws must join at its upper and lower edge. Width and Repeat tie
 * painting and meshes together.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A carpet that a town rolls out for its feasts, with moons and clouds on wine-red wool. It lies in folds.</summary>
static class Carpet
{
    public const string Picture = "Carpet.tile.png";

    /// <summary>Metres that the picture shows: the whole width, and two moons.</summary>
    public const float Width = 3.8f;

    /// <summary>
    /// Metres after which the picture starts again along the carpet. Patterns that cross the seam
    /// have to fit into it a whole number of times.
    /// </summary>
    const float Repeat = 4.6f;

    const int PixelsPerMetre = 270;

    static readonly Surface surface = new("Carpet") { Shader = "Carpet", Texture = Picture };

    static readonly SKColor wine = new(0xFF8C1B2A), deepWine = new(0xFF5E0F20), night = new(0xFF2B1B4E), indigo = new(0xFF3A2566),
        gold = new(0xFFE0A048), paleGold = new(0xFFF4D08A),
        pearl = new(0xFFF6E6CC), rose = new(0xFFDF6A78), jade = new(0xFF3E8A7C);

    public static byte[] Paint()
    {
        using var drawn = SKSurface.Create(new SKImageInfo((int)(Width * PixelsPerMetre), (int)(Repeat * PixelsPerMetre),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        // From here on all sizes are metres; the picture has about 1026 by 1242 pixels.
        drawn.Canvas.Scale(PixelsPerMetre);
        var sketch = new Sketch(drawn.Canvas, Width, Repeat);
        sketch.Fill(Shapes.Box(sketch.Area), wine);
        Damask(sketch);
        // Moons lie at 1.15 and 3.45 m, with clouds at 0 and 2.3.
        foreach (var (i, y) in new[] { 0.25f, 0.75f }.Index())
        {
            Moon(sketch, new(Width / 2, Repeat * y), isWaning: i == 1);
            Clouds(sketch, Repeat * (y - 0.25f));
        }
        // The same clouds as at 0: each edge cuts them in half, and the halves meet where the
        // picture repeats.
        Clouds(sketch, Repeat);
        foreach (var side in new[] { 1, -1 })
        {
            sketch.Canvas.Save();
            // Mirrors the canvas about its middle, so that Border need only know the left edge.
            // Restore has to undo this before anything else is painted.
            if (side < 0) sketch.Canvas.Scale(-1, 1, Width / 2, 0);
            Border(sketch);
            sketch.Canvas.Restore();
        }
        using var picture = drawn.Snapshot();
        return picture.ToPng();
    }

    /// <summary>Blossoms of a darker red, woven into the ground.</summary>
    static void Damask(Sketch sketch)
    {
        // Row 16 lies on the lower edge, where row 0 comes again, and as both are even they are
        // shifted alike.
        for (var row = 0; row <= 16; row++)
            for (var column = 0; column < 14; column++)
                Blossom(sketch, new((column + row % 2 * 0.5f) * 0.29f, row * Repeat / 16), 0.105f, deepWine, wine, turn: row * 20);
    }

    /// <summary>
    /// Paints from the outside inwards, as each layer covers part of the one before. The petals
    /// begin at 0.7 from the middle, under the disc of 0.95, which hides their inner ends.
    /// </summary>
    static void Moon(Sketch sketch, SKPoint at, bool isWaning)
    {
        const int Petals = 20;
        for (var petal = 0; petal < Petals; petal++)
            foreach (var (reach, wide, color) in new[] { (1.20f, 0.165f, gold), (1.175f, 0.140f, petal % 2 == 0 ? rose : jade),
                (1.10f, 0.075f, petal % 2 == 0 ? pearl : paleGold) })
                sketch.Fill(Shapes.Oval(new(at.X - wide, at.Y - reach, at.X + wide, at.Y - 0.7f))
                    .Turned(petal * 360f / Petals, at.X, at.Y), color);
        // Each smaller disc leaves a rim of the one below. The pearls then sit at 0.888, in the
        // middle of the indigo ring between 0.85 and 0.925.
        foreach (var (radius, color) in new[] { (0.95f, gold), (0.925f, indigo), (0.85f, gold), (0.835f, night) })
            sketch.Fill(Shapes.Circle(at.X, at.Y, radius), color);
        for (var pearls = 0; pearls < 36; pearls++)
            if (MathF.SinCos(pearls * MathF.Tau / 36) is var (sin, cos))
                sketch.Fill(Shapes.Circle(at.X + 0.888f * sin, at.Y + 0.888f * cos, 0.017f), pearl);
        var side = isWaning ? -1 : 1;
        // A disc less a smaller one that is pushed aside by more than the difference of their
        // radii, so the crescent is open. The sign of side mirrors the moon, its rings and its
        // flowers.
        var moon = Shapes.Circle(at.X, at.Y, 0.60f).Without(Shapes.Circle(at.X + side * 0.20f, at.Y - 0.12f, 0.50f));
        sketch.FillDown(moon, pearl, paleGold, gold);
        sketch.Line(moon, 0.012f, gold);
        sketch.Inside(moon, () =>
        {
            for (var ring = 0; ring < 5; ring++)
                sketch.Line(Shapes.Circle(at.X + side * 0.16f, at.Y - 0.10f, 0.54f + 0.045f * ring), 0.007f, gold.Faded(0.6f));
        });
        Blossom(sketch, new(at.X + side * 0.21f, at.Y - 0.12f), 0.20f, rose, pearl, turn: 10);
        Blossom(sketch, new(at.X + side * 0.43f, at.Y + 0.16f), 0.12f, pearl, gold, turn: 40);
        for (var star = 0; star < 22; star++)
        {
            // The golden angle keeps stars from lining up. They lie at 0.68, 0.75 and 0.82,
            // outside the crescent's 0.60, and get smaller outwards.
            var (sin, cos) = MathF.SinCos(star * MeshSketch.GoldenAngle);
            var (x, y) = (at.X + sin * (0.68f + 0.07f * (star % 3)), at.Y + cos * (0.68f + 0.07f * (star % 3)));
            sketch.Fill(Shapes.Star(x, y, 4, 0.035f - 0.006f * (star % 3), 0.009f), star % 4 == 0 ? paleGold : pearl);
        }
    }

    public static void Blossom(Sketch sketch, SKPoint at, float size, SKColor petals, SKColor middle, float turn)
    {
        // Petals reach from 0.12 to 1 of size, and the middle, painted last, covers their inner
        // ends.
        for (var petal = 0; petal < 5; petal++)
            sketch.Fill(Shapes.Oval(new(at.X - 0.30f * size, at.Y - size, at.X + 0.30f * size, at.Y - 0.12f * size))
                .Turned(turn + petal * 72, at.X, at.Y), petals);
        sketch.Fill(Shapes.Circle(at.X, at.Y, 0.22f * size), middle);
    }

    /// <summary>Paints clouds between two moons.</summary>
    static void Clouds(Sketch sketch, float y)
    {
        foreach (var side in new[] { -1, 1 })
        {
            (float X, float Up, float Size)[] puffs = [(1.16f, 0.02f, 0.17f), (0.96f, -0.07f, 0.15f), (0.96f, 0.10f, 0.13f),
                (0.76f, 0.02f, 0.13f), (0.60f, 0.05f, 0.09f)];
            // All puffs are painted in gold and a little larger first, then all in pearl. That
            // leaves one outline around the whole cloud instead of rims between its puffs.
            foreach (var (wider, color) in new[] { (0.022f, gold), (0f, pearl) })
                foreach (var (x, up, size) in puffs) sketch.Fill(Shapes.Circle(Width / 2 + side * x, y + up, size + wider), color);
            foreach (var (x, up, size) in puffs)
                sketch.Line(Shapes.Build(curl =>
                {
                    for (var i = 0; i <= 30; i++)
                    {
                        // A curl of about one and a half turns. Dividing by 34 while i ends at 30
                        // stops it short of the puff's middle.
                        var (sin, cos) = MathF.SinCos(side * (1 + i * 0.32f));
                        var at = new SKPoint(Width / 2 + side * x + cos * size * 0.72f * (1 - i / 34f),
                            y + up + sin * size * 0.72f * (1 - i / 34f));
                        if (i == 0) curl.MoveTo(at);
                        else curl.LineTo(at);
                    }
                }), 0.016f, side * x > 0 == up > 0.03f ? rose : jade);
        }
        Blossom(sketch, new(Width / 2, y), 0.17f, paleGold, rose, turn: 0);
    }

    /// <summary>Paints the border along the left edge.</summary>
    static void Border(Sketch sketch)
    {
        const int Flowers = 8;
        const float Middle = 0.275f;
        foreach (var (from, to, color) in new[] { (0f, 0.56f, deepWine), (0, 0.05f, gold), (0.05f, 0.50f, night), (0.062f, 0.075f, rose),
            (0.475f, 0.488f, rose), (0.50f, 0.515f, gold), (0.545f, 0.56f, gold) })
            sketch.Fill(Shapes.Box(new(from, 0, to, Repeat)), color);
        // Flowers / 2 = 4 whole waves fit into Repeat, so the vine joins at the seam; that needs
        // an even number of flowers. The points run a bit past both edges, so the line has no ends
        // there.
        SKPoint[] vine = [.. Enumerable.Range(-2, 100).Select(static i => i * Repeat / 96)
            .Select(static y => new SKPoint(Middle + 0.11f * MathF.Sin(y * Flowers / 2 * MathF.Tau / Repeat), y))];
        for (var i = 0; i + 1 < vine.Length; i++)
            sketch.Line(Shapes.Line(vine[i].X, vine[i].Y, vine[i + 1].X, vine[i + 1].Y), 0.016f, gold);
        for (var flower = -1; flower <= Flowers; flower++)
        {
            // The vine swings to the right at even flowers and to the left at odd ones. Each
            // flower sits slightly to the other side, in the hollow of the bend.
            var (side, y) = (flower % 2 == 0 ? 1 : -1, (flower + 0.5f) * Repeat / Flowers);
            var at = new SKPoint(Middle - side * 0.035f, y);
            foreach (var leaf in new[] { -1, 1 })
                sketch.Fill(Shapes.Oval(new(at.X - 0.032f, y + leaf * 0.19f - 0.07f, at.X + 0.032f, y + leaf * 0.19f + 0.07f))
                    .Turned(leaf * side * 34, at.X, y + leaf * 0.19f), jade.Lighter(0.15f));
            Blossom(sketch, at, 0.125f, flower % 2 == 0 ? rose : pearl, flower % 2 == 0 ? pearl : gold, turn: flower * 30);
        }
        // One stitch in 5 cm. The even number lets the two colours go on in turn across the seam.
        for (var stitch = 0; stitch < 92; stitch++)
            sketch.Fill(Shapes.Star(0.53f, (stitch + 0.5f) * Repeat / 92, 4, 0.014f, 0.007f), stitch % 2 == 0 ? pearl : jade);
    }

    /// <summary>A carpet along z from 0, with threads at both ends.</summary>
    public static MeshSketch Lay(float length)
    {
        const float Step = 0.13f;
        const int Columns = 16;
        // Rounds down, and At spreads the rows over the whole length: 10 m gives 76 rows, and the
        // last ends at 10. Below 0.13 m only the threads are left.
        var (carpet, rows) = (new MeshSketch(), (int)(length / Step));
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < Columns; column++)
                carpet.Quad(At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
        carpet.Smooth(80);
        for (var thread = 0; thread < 110; thread++)
            foreach (var (end, ahead) in new[] { (0f, -1), (length, 1) })
            {
                var (x, wide, far) = (Width * ((thread + 0.5f) / 110 - 0.5f), 0.013f, 0.13f + 0.03f * MathF.Sin(thread * 2.4f + ahead));
                var tip = new Vector3(x + 0.03f * MathF.Sin(thread * 1.7f), 0.016f, end + ahead * far);
                // The factor ahead swaps the base corners at the far end, so threads at both ends
                // wind the same way. Their fixed point in the picture lies in the gold strip at
                // its left edge.
                carpet.Add(new MeshSketch().Triangle(new(new(x - wide * ahead, Thick, end)), new(tip),
                    new(new(x + wide * ahead, Thick, end))).Texture(static _ => new(0.006f, 0.5f)));
            }
        // Makes all normals point up, those of the threads too, so it has to follow the last Add.
        foreach (ref var corner in carpet.Corners) corner.Normal = corner.Normal.Y < 0 ? -corner.Normal : corner.Normal;
        return carpet.Cover(surface);

        Corner At(int column, int row)
        {
            var (across, along) = (column * Width / Columns - Width / 2, row * length / rows);
            // The outer columns lie lower and without folds, so the carpet's sides come down to
            // the ground, in a slightly wavy line.
            var height = column is 0 or Columns ? 0.012f : Thick + Fold(across, along);
            var edge = column is 0 or Columns ? 0.025f * MathF.Sin(along * 1.9f) + 0.015f * MathF.Sin(along * 4.3f) : 0;
            return new(new(across + edge, height, along)) { TexCoord = new((float)column / Columns, along / Repeat) };
        }
    }

    /// <summary>A narrower carpet along z without folds, because it is stretched over the ground.</summary>
    /// <param name="height">Metres of the ground, by the metres along z.</param>
    public static MeshSketch Stretch(float from, float to, Func<float, float> height)
    {
        const float Narrow = 0.74f, Step = 0.4f;
        // Rows have a fixed length, so the end is rounded to it: from 0 to 5.1 gives 13 rows and
        // ends at 5.2.
        var (runner, rows) = (new MeshSketch(), (int)MathF.Round((to - from) / Step));
        for (var row = 0; row < rows; row++) runner.Quad(At(0, row), At(0, row + 1), At(1, row + 1), At(1, row));
        return runner.Smooth(80).Cover(surface);

        Corner At(int side, int row)
        {
            var z = from + row * Step;
            // Both edges take the height at their z, so the runner is level across. Dividing by
            // Narrow shrinks the picture along z as much as across, which keeps the moons round.
            return new(new((side - 0.5f) * Width * Narrow, height(z), z)) { TexCoord = new(side, row * Step / (Repeat * Narrow)) };
        }
    }

    /// <summary>
    /// Metres from the ground to the top of the wool. It exceeds the 0.006 by which Fold can dip,
    /// so the inside never sinks into the ground.
    /// </summary>
    const float Thick = 0.032f;

    /// <summary>Metres by which the wool is pushed up into folds that run aslant.</summary>
    static float Fold(float across, float along)
    {
        var height = 0.006f * MathF.Sin(along * 2.1f + 1.3f * across);
        for (var fold = 0; fold < 13; fold++)
        {
            // Folds start 1.1 m along and follow every 1.63 m, the last at 20.66; beyond it a
            // longer carpet has only the faint ripple.
            var (at, lean, side) = (1.1f + fold * 1.63f, 0.32f * MathF.Sin(fold * 2.3f), 1.3f * MathF.Sin(fold * 1.9f + 1));
            var (away, reach) = (along - at - lean * across, Math.Max(0, 1 - MathF.Abs(across - side) / 1.3f));
            // A ridge of up to 4.2 cm that fades to nothing 1.3 m to each side of its middle. It
            // is narrow: 0.13 m from the crest, one row, about 0.39 of the height is left.
            height += 0.042f * MathF.Sqrt(reach) * MathF.Exp(-away * away / 0.018f);
        }
        return height;
    }
}
