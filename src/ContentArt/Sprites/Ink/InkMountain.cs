/*
 * Shapes a mountain as a grid of strayed corners, then paints it from them. The constructor
 * settles the grid, with row 0 at the top and column 0 at the left; Paint lays a fading wash,
 * fills the faces with strokes and cracks, draws the contour and plants trees. One seeded Random
 * serves both stages, so the same seed and calls repeat the same mountain, while any added or
 * moved draw changes what follows. Painting twice with one instance gives the same outline with
 * other strokes.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>How a mountain widens from its top to its foot.</summary>
enum Slope { Pillar, Peak, Table }

/// <summary>One mountain. Lengths are shares of the painting's height.</summary>
/// <param name="Near">0 is at the horizon, 1 right before the painter.</param>
/// <param name="Lean">By how much of its width the top stands aside.</param>
readonly record struct Mountain(Slope Slope, float X, float Top, float Foot, float Wide, float Near, float Lean = 0)
{
    /// <summary>What stands on its top.</summary>
    public InkModel? Crown { get; init; }
}

/// <summary>
/// Paints a mountain as ink painters do: rock breaks into faces, each with a wet crack on its dark side and dry strokes that lose
/// themselves towards the light. The foot is left to the mist.
/// </summary>
sealed class InkMountain
{
    readonly Mountain mountain;
    readonly SKColor ink, paper, summit, slope, needles;
    readonly Random chance;
    /// <summary>
    /// Pixels in one share of the painting's height; it turns the mountain's lengths into pixels.
    /// </summary>
    readonly float unit;
    readonly int rows, columns;
    readonly bool hasTrees;
    readonly SKPoint[,] corners;

    public InkMountain(Mountain mountain, Pigments pigments, float unit, int seed)
    {
        (this.mountain, this.unit, chance) = (mountain, unit, new(seed));
        (ink, paper) = (Pigments.Brush(pigments.Ink), Pigments.Brush(pigments.Paper));
        (summit, slope, needles) = (Pigments.Brush(pigments.Summit), Pigments.Brush(pigments.Slope), Pigments.Brush(pigments.Needles));
        // Needles of 0 mean a scene without trees, and a Peak stays bare in any case.
        hasTrees = pigments.Needles != 0 && mountain.Slope != Slope.Peak;
        var tall = mountain.Foot - mountain.Top;
        columns = mountain.Slope == Slope.Peak ? 9 : mountain.Wide > 0.2f ? 14 : 6;
        // Tall, narrow mountains get more rows: for a pillar 0.6 tall and 0.1 wide, 6 * 2.2 gives
        // 13. The clamp keeps very flat or steep ones within 7 to 14.
        rows = Math.Clamp((int)(tall / mountain.Wide * (mountain.Slope == Slope.Peak ? 6 : 2.2f)), 7, 14);
        corners = new SKPoint[rows + 1, columns + 1];
        for (var row = 0; row <= rows; row++)
        {
            var down = (float)row / rows;
            // A Peak is smooth at its tip and reaches full roughness 40 percent of the way down.
            var rough = mountain.Slope == Slope.Peak ? 0.26f * Math.Min(1, 2.5f * down) : 0.14f;
            var (left, right) = (Reach(down) * (1 + rough * Any()), Reach(down) * (1 + rough * Any()));
            var stray = mountain.Slope == Slope.Peak ? Math.Min(1, 3 * down) : 1;
            // The lean is full at the top and gone at the foot. Stray holds a Peak's tip on its
            // axis.
            var axis = mountain.X + mountain.Wide * (mountain.Lean * (1 - down) + 0.05f * stray * Any());
            for (var column = 0; column <= columns; column++)
            {
                // Corners at both sides stay at -1 and 1, so only left and right shape the
                // silhouette. Inner ones move by at most a quarter of a column and cannot pass
                // each other.
                var across = 2f * column / columns - 1 + (column % columns == 0 ? 0 : 0.5f * Any() / columns);
                // Lowers the outer corners of a Pillar's top by up to 0.7 of a row, which rounds
                // it.
                var round = row == 0 && mountain.Slope == Slope.Pillar ? 0.7f * across * across : 0;
                var rise = row == 0 && mountain.Slope == Slope.Peak ? 0.05f : 0.35f;
                corners[row, column] = new((axis + (across < 0 ? left : right) * across) * unit,
                    (mountain.Top + tall * (row + round + rise * Any()) / rows) * unit);
            }
        }
    }

    /// <summary>-1 to 1.</summary>
    float Any() => 2 * chance.NextSingle() - 1;

    /// <summary>
    /// Half the width at a share of the way down, before roughness. A Pillar widens mostly near its
    /// top, from 0.40 to 1.05; a Table goes in steps, so halfway down it has 0.62 + 0.24 + 0.125 =
    /// 0.985.
    /// </summary>
    float Reach(float down) => mountain.Wide * mountain.Slope switch
    {
        Slope.Pillar => 0.40f + 0.65f * MathF.Pow(down, 0.4f),
        Slope.Table => 0.62f + 0.12f * MathF.Floor(down * 5) + 0.25f * down,
        _ => 0.03f + 1.22f * down,
    };

    public void Paint(Sketch sketch)
    {
        // Runs along the top, down the right side, straight across the foot and up the left side,
        // so the foot's inner corners play no part.
        var outline = Shapes.Build(path => path.AddPoly(
        [
            .. Enumerable.Range(0, columns + 1).Select(column => corners[0, column]),
            .. Enumerable.Range(1, rows).Select(row => corners[row, columns]),
            .. Enumerable.Range(0, rows).Select(row => corners[rows - row, 0]),
        ], close: true));
        var bounds = outline.TightBounds;
        var air = 1 - mountain.Near;
        // The wash is wholly clear from 80 percent down, and more paper is mixed in the farther
        // away the mountain is.
        sketch.Canvas.DrawPath(outline, new SKPaint
        {
            IsAntialias = true, IsDither = true,
            Shader = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom),
                [
                    summit.Mixed(paper, 0.08f + 0.64f * air), slope.Mixed(paper, 0.30f + 0.55f * air),
                    paper.WithAlpha(0xB0), paper.WithAlpha(0),
                ],
                [0, 0.40f, 0.58f, 0.80f], SKShaderTileMode.Clamp),
        });
        // Only the faces are clipped to the outline; contour and trees come afterwards because
        // they reach over it.
        sketch.Inside(outline, () => Faces(sketch));
        Contour(sketch);
        if (hasTrees) Trees(sketch);
    }

    /// <summary>They hold on to the top and to ledges at the sides.</summary>
    void Trees(Sketch sketch)
    {
        var size = unit * (0.012f + 0.040f * mountain.Near);
        var (dark, green) = (ink.Mixed(paper, 0.75f * (1 - mountain.Near)), needles.Mixed(paper, 0.65f * (1 - mountain.Near)));
        for (var tree = 0; tree < 9; tree++)
        {
            var column = chance.Next(columns);
            Grow(Between(corners[0, column], corners[0, column + 1], chance.NextSingle()), 0.7f + 0.6f * chance.NextSingle());
        }
        // Only the upper part bears trees: with 10 rows, rows 1 to 5. Each has three possible
        // spots, both sides and one inner corner, and each spot is taken half the time.
        for (var row = 1; row < rows * 0.55f; row++)
            foreach (var column in (ReadOnlySpan<int>)[0, chance.Next(1, columns), columns])
                if (chance.NextSingle() < 0.5f) Grow(corners[row, column], 0.45f + 0.4f * chance.NextSingle());

        void Grow(SKPoint foot, float share) =>
            InkPlants.FarPine(sketch, new(foot.X, foot.Y + size * 0.1f), size * share, dark, green, chance);
    }

    /// <summary>
    /// Full strength holds until about 0.29 of the way down and nothing is left at 0.74, so strokes
    /// end before the wash does. At the horizon 0.18 of the strength remains.
    /// </summary>
    SKColor Ink(float strength, float down) =>
        ink.Mixed(summit, 0.22f).Faded(strength * (0.18f + 0.82f * mountain.Near) * Math.Clamp((0.74f - down) * 2.2f, 0, 1));

    void Faces(Sketch sketch)
    {
        // Collected over all faces and drawn last, so the dry strokes lie over every wash and
        // crack.
        var marks = new BrushMarks();
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (a, b, c, d) = (corners[row, column], corners[row, column + 1], corners[row + 1, column + 1], corners[row + 1, column]);
                var down = (row + 0.5f) / rows;
                // Faces darken from left to right, as if lit from the left: with 14 columns the
                // middle value goes from 0.05 to 0.79, and chance moves it by up to 0.42.
                var dark = Math.Clamp(0.42f + 0.40f * (2f * (column + 0.5f) / columns - 1) + 0.42f * Any(), 0.02f, 1);
                sketch.Glow(Shapes.Build(path => path.AddPoly([a, b, c, d], close: true)), unit * 0.0022f, Ink(dark * dark * 0.5f, down));

                var size = SKPoint.Distance(a, d);
                var strokes = (int)(6 + 34 * dark);
                for (var stroke = 0; stroke < strokes; stroke++)
                {
                    var across = 1 - MathF.Pow(chance.NextSingle(), 0.6f + dark * 1.4f);
                    // A pale face keeps its strokes to roughly the right 40 percent, while a fully
                    // dark one has them over its whole width.
                    across = 1 - across * (0.4f + 0.6f * dark);
                    var along = chance.NextSingle();
                    var (top, foot) = (Between(a, b, across), Between(d, c, across));
                    marks.Add(Between(top, foot, along), MathF.Atan2(foot.Y - top.Y, foot.X - top.X) + 0.25f * Any(),
                        Math.Min(size * 0.16f, unit * 0.016f) * (0.5f + 0.8f * chance.NextSingle()),
                        Ink(0.25f + 0.6f * dark * across, down), chance.Next(99));
                }
                if (chance.NextSingle() < 0.8f) Crack(sketch, b, c, dark, down);
                if (chance.NextSingle() < 0.3f) Crack(sketch, d, c, dark, down);
            }
        marks.Draw(sketch);
    }

    /// <summary>
    /// The line bends at its middle by a little sideways chance, and is thicker on near mountains
    /// and dark faces.
    /// </summary>
    void Crack(Sketch sketch, SKPoint from, SKPoint to, float dark, float down)
    {
        var thick = unit * (0.0014f + 0.0042f * mountain.Near * (0.3f + dark)) * (0.5f + chance.NextSingle());
        var bend = Between(from, to, 0.5f) + new SKPoint(unit * 0.004f * Any(), 0);
        sketch.Stroke(Ink(0.85f, down), thick * 0.5f, thick, thick * 0.1f, from, bend, to);
    }

    /// <summary>The brush goes down both sides and over the top, and presses harder away from the light.</summary>
    void Contour(Sketch sketch)
    {
        // The right side gets 0.9 against 0.25 on the left, in keeping with the light on the
        // faces.
        for (var row = 0; row < rows; row++)
        {
            Crack(sketch, corners[row, 0], corners[row + 1, 0], 0.25f, (float)row / rows);
            Crack(sketch, corners[row, columns], corners[row + 1, columns], 0.9f, (float)row / rows);
        }
        for (var column = 0; column < columns; column++) Crack(sketch, corners[0, column], corners[0, column + 1], 0.5f, 0);
    }

    static SKPoint Between(SKPoint from, SKPoint to, float share) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
}
