/*
 * Draws leaves, boughs, grass and bark into one square picture that is divided into cells, and
 * returns it as PNG bytes. The public Paint moves the canvas to the place of one leaf after
 * another, picks two shades for it and hands both to the private Paint, which calls the method for
 * that kind of plant. When the last one is done, the pixels are read back and Underpaint colours
 * the transparent ones. The methods work in units of a hundredth of a cell with y growing
 * downwards, and paint from back to front, so the order of strokes is part of the picture. Those
 * with leaves or petals share the small helper Stroke or draw circles, and they take their
 * variation from a Random passed down to them, so an added or removed draw from it changes what
 * follows. PaintPetal stands apart and makes a small picture of its own.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Paints leaves, needles and bark with single strokes, as a brush would.</summary>
static class PlantPainter
{
    /// <summary>
    /// The colours come in pairs, the dark and the bright end of a blend. Shades picks one pair for
    /// a leaf, and the painters mix between its ends stroke by stroke. Grove also reads the leaf,
    /// maple and gold pairs directly, so a change to these shows there too.
    /// </summary>
    static readonly SKColor
        deepPine = new(0xFF2C4C40), lightPine = new(0xFF9DB587),
        deepFir = new(0xFF24473B), lightFir = new(0xFF9CC088),
        deepLeaf = new(0xFF2F5038), lightLeaf = new(0xFFB4C478),
        deepWillow = new(0xFF5A6F4E), lightWillow = new(0xFFA9B685),
        deepBamboo = new(0xFF41604A), lightBamboo = new(0xFF93A974),
        deepGrass = new(0xFF667A4C), lightGrass = new(0xFFBCC383),
        deepBlossom = new(0xFFEC98B6), lightBlossom = new(0xFFFFE8EC),
        bark = new(0xFF3A322B),

        dryPine = new(0xFF3B3F2E), lightDryPine = new(0xFF8A8660),
        deepMaple = new(0xFF7A2A1F), lightMaple = new(0xFFD9743F),
        deepGold = new(0xFFA8702A), lightGold = new(0xFFF0CC78),
        deepStraw = new(0xFF9A7040), lightStraw = new(0xFFE6C689);

    /// <summary>
    /// In autumn these are neither painted nor underpainted, so nothing is drawn in their places.
    /// </summary>
    static readonly Leaf[] summery = [Leaf.Willow, Leaf.Bamboo, Leaf.Stalk, Leaf.Lotus, Leaf.Flowers];

    /// <param name="isAutumn">
    /// Whether leaves are red, blossoms golden leaves, and grass straw; plants that need a wet summer are left out.
    /// </param>
    public static byte[] Paint(bool isAutumn = false)
    {
        // The bitmap holds colour apart from alpha, while the surface is drawn on with
        // premultiplied alpha. Underpaint depends on this: a premultiplied pixel with alpha 0 has
        // no room for a colour, an unpremultiplied one keeps it.
        var info = new SKImageInfo(LeafFields.PictureSize, LeafFields.PictureSize, SKColorType.Bgra8888,
            SKAlphaType.Unpremul);
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        // The list is walked twice, for painting and for underpainting, and both must cover the
        // same leaves.
        var leaves = Enum.GetValues<Leaf>().Except(isAutumn ? summery : []).ToList();
        foreach (var leaf in leaves)
        {
            var (column, row, wide, high) = leaf.Place();
            // Save and Restore undo the shift, the clip and the scale, which would otherwise add
            // up from leaf to leaf.
            surface.Canvas.Save();
            surface.Canvas.Translate(column * LeafFields.Cell, row * LeafFields.Cell);
            // The clip is given in pixels, so it has to come before the scale. It is needed
            // because strokes may run over the edge, and would then show in a neighbour's cell.
            surface.Canvas.ClipRect(new(0, 0, wide * LeafFields.Cell, high * LeafFields.Cell));
            surface.Canvas.Scale(LeafFields.Cell / 100f);
            // The chance is seeded with the leaf's number in the enum, so a leaf gets the same
            // strokes on each run, whichever others are painted. Renumbering the enum changes the
            // pictures. A leaf that is two cells wide gets a sketch 200 units wide.
            Paint(leaf, Shades(leaf, isAutumn), new Sketch(surface.Canvas, wide * 100, high * 100), new((int)leaf), isDry: isAutumn);
            surface.Canvas.Restore();
        }
        using var picture = new SKBitmap(info);
        // Reading back turns premultiplied pixels into unpremultiplied ones, and has to happen
        // before Underpaint, which works on the bitmap.
        surface.ReadPixels(info, picture.GetPixels(), picture.RowBytes, 0, 0);
        foreach (var leaf in leaves) Underpaint(picture, leaf, Shades(leaf, isAutumn));
        return picture.ToPng();
    }

    /// <summary>Gives clear pixels the colour of the leaves around them, or these would have pale edges from afar.</summary>
    static void Underpaint(SKBitmap picture, Leaf leaf, (SKColor Deep, SKColor Light) shades)
    {
        var (column, row, wide, high) = leaf.Place();
        var color = shades.Deep.Mixed(shades.Light, 0.45f);
        // Goes row by row through the leaf's own rectangle and writes in place. A pixel with alpha
        // 0 takes the blend entirely, one with alpha 51 keeps a fifth of its own colour, and
        // opaque ones stay as they are. Alpha is put back unchanged, so the outline of the leaf
        // does not move.
        for (var y = row * LeafFields.Cell; y < (row + high) * LeafFields.Cell; y++)
            foreach (ref var here in picture.Colors().Slice(y * picture.Width + column * LeafFields.Cell, wide * LeafFields.Cell))
                if (here.Alpha < 255) here = color.Mixed(here, here.Alpha / 255f).WithAlpha(here.Alpha);
    }

    /// <summary>
    /// The autumn arms stand first because the first match wins; below them, the same leaves would
    /// get their summer colours. Bark has no autumn arm and looks the same in both seasons. Lotus
    /// and summer foliage reach the last arm.
    /// </summary>
    static (SKColor Deep, SKColor Light) Shades(Leaf leaf, bool isAutumn) => leaf switch
    {
        Leaf.Pine or Leaf.Fir or Leaf.Grove when isAutumn => (dryPine, lightDryPine),
        Leaf.Foliage when isAutumn => (deepMaple, lightMaple),
        Leaf.Blossom when isAutumn => (deepGold, lightGold),
        Leaf.Grass or Leaf.Reed or Leaf.Clover when isAutumn => (deepStraw, lightStraw),
        Leaf.Fir => (deepFir, lightFir),
        Leaf.Pine or Leaf.Grove => (deepPine, lightPine),
        Leaf.Blossom => (deepBlossom, lightBlossom),
        Leaf.Willow => (deepWillow, lightWillow),
        Leaf.Bamboo or Leaf.Stalk => (deepBamboo, lightBamboo),
        Leaf.Grass or Leaf.Reed or Leaf.Flowers or Leaf.Clover => (deepGrass, lightGrass),
        Leaf.Bark => (bark, bark.Lighter(0.3f)),
        _ => (deepLeaf, lightLeaf),
    };

    /// <summary>
    /// Shades has already chosen the colours for the season; isDry changes the shapes as well. The
    /// guarded cases must stay above the plain ones for the same leaf.
    /// </summary>
    static void Paint(Leaf leaf, (SKColor Deep, SKColor Light) shades, Sketch sketch, Random chance, bool isDry)
    {
        var (deep, light) = shades;
        switch (leaf)
        {
            case Leaf.Pine: Cloud(sketch, chance, deep, light); break;
            case Leaf.Fir: Boughs(sketch, chance, deep, light); break;
            case Leaf.Grove: Grove(sketch, chance, deep, light, isDry); break;
            // The guard holds for both names, so a blossom bough is painted with large leaves in
            // autumn and goes on to Petals otherwise.
            case Leaf.Blossom or Leaf.Foliage when isDry: Leaves(sketch, chance, deep, light, size: 1.5f); break;
            case Leaf.Blossom: Petals(sketch, chance, deep, light); break;
            case Leaf.Foliage: Leaves(sketch, chance, deep, light); break;
            case Leaf.Willow: Strands(sketch, chance, deep, light); break;
            case Leaf.Bamboo: Spray(sketch, chance, deep, light); break;
            // Dry grass has about half as many blades, which are shorter and a little thicker.
            case Leaf.Grass when isDry: Blades(sketch, chance, deep, light, 74, 88, 1.1f, wide: 70); break;
            case Leaf.Grass: Blades(sketch, chance, deep, light, 150, 96, 0.95f, wide: 76); break;
            case Leaf.Reed: Reeds(sketch, chance, deep, light); break;
            case Leaf.Lotus: Lotus(sketch, deep, light); break;
            case Leaf.Bark: Bark(sketch, chance, deep, light); break;
            case Leaf.Flowers: Flowers(sketch, chance, deep, light); break;
            case Leaf.Clover: Clover(sketch, chance, deep, light); break;
            case Leaf.Stalk: Stalk(sketch, deep, light); break;
        }
    }

    /// <summary>A fir's boughs as they are seen from their tips, parting from the trunk to all sides.</summary>
    static void Boughs(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        const int Boughs = 11;
        for (var bough = 0; bough < Boughs; bough++)
        {
            var front = bough / (Boughs - 1f);                               // the outermost ones lie behind those that come towards the eye
            // Even boughs go left and odd ones right, and the swing shrinks as front grows. The
            // first bough reaches almost 45 units aside, the last has side 0 and hangs straight
            // towards the eye.
            var side = (bough % 2 * 2 - 1) * (1 - front) * (0.88f + 0.2f * chance.NextSingle());
            // The longest fall is 74 * 1.10, about 81 units, which from the start at 9 still ends
            // above the cell's lower edge at 100.
            var (reach, fall) = (45 * MathF.Sin(side * 1.5f), (52 + 22 * front) * (0.74f + 0.36f * chance.NextSingle()));
            var tone = 0.22f * (chance.NextSingle() - 0.5f);
            for (var along = 0.04f; along < 1; along += 0.045f)
            {
                var (at, next) = (Spot(along), Spot(along + 0.045f));
                var way = MathF.Atan2(next.Y - at.Y, next.X - at.X);
                sketch.Line(Shapes.Line(at.X, at.Y, next.X, next.Y), 1.1f * (1.2f - along), bark);
                foreach (var aside in new[] { -1, 1 })
                {
                    // The sine makes twigs longest a little over a third of the way out. The
                    // factor 0.93 stops it short of a half turn, so twigs at the tip are short but
                    // do not vanish.
                    var length = (2 + 8 * MathF.Sin(MathF.PI * MathF.Pow(along, 0.62f) * 0.93f)) * (0.5f + 0.7f * chance.NextSingle());
                    var turn = way + aside * (0.95f - 0.35f * along) + 0.25f * (chance.NextSingle() - 0.5f);
                    for (var away = 0f; away < length; away += 1.1f)
                    {
                        var share = away / length;
                        // The squared term lets a twig sag under its weight: 10 units out it hangs
                        // 3.5 units lower.
                        var (x, y) = (at.X + MathF.Cos(turn) * away, at.Y + MathF.Sin(turn) * away + 0.035f * away * away);
                        // Light grows with the square of the way out, which keeps the inside dark.
                        // Halfway along the rearmost bough, a twig's end gets 1.30 * 0.25 - 0.08,
                        // about 0.25 before the tone; near the trunk the sum can fall below 0,
                        // hence the clamp.
                        var lit = 1.30f * along * along * (0.25f + 0.75f * share) + 0.10f * front - 0.08f + tone;
                        var color = deep.Darker(0.85f * (1 - along) * (1 - 0.3f * share)).Mixed(light, Math.Clamp(lit, 0, 1));
                        if (share > 0.5f && along < 0.75f && aside * side <= 0)              // its shade on the next bough
                            sketch.Line(Shapes.Line(x, y + 2, x + 1, y + 6), 1.6f, deep.Darker(0.72f));
                        for (var needle = -1; needle <= 1; needle += 2)
                        {
                            var (sin, cos) = MathF.SinCos(turn + needle * 0.75f + 0.4f * (chance.NextSingle() - 0.5f));
                            sketch.Line(Shapes.Line(x, y, x + cos * 2.5f, y + sin * 2.5f), 0.62f, color);
                        }
                    }
                }
            }

            // The power above 1 makes the bough bend down more steeply as it goes out. The last
            // term is taken from y and so lifts the tip, less for boughs further to the front and
            // not at all for the last.
            SKPoint Spot(float share) =>
                new(50 + reach * share, 9 + fall * MathF.Pow(share, 1.2f) - 7 * Ease.Step(0.7f, 1, share) * (1 - front));
        }
    }

    /// <summary>A pine's bough, seen from its side, with a tuft of long needles on each twig.</summary>
    static void Cloud(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        const int Tufts = 17, Fans = 4;
        for (var tuft = 0; tuft < Tufts; tuft++)
        {
            var front = tuft / (Tufts - 1f);                                     // the lower ones lie before the upper ones
            // Steps of the golden ratio, cut to their fraction, spread the tufts without clumps or
            // a visible order: the first three lie at -0.94, 0.22 and -0.50. The factor 0.94 keeps
            // the root in the next line well above 0.
            var across = (tuft * 0.618034f % 1 * 2 - 1) * 0.94f;
            var arch = MathF.Sqrt(1 - across * across);
            // In the middle, y goes from 30 for the first tuft to 70 for the last, since the arch
            // turns over once front passes 0.8. The x centre of 100 counts on a place two cells
            // wide.
            var (x, y) = (100 + across * 80, 62 - 32 * arch * (1 - 1.25f * front) + 5 * (chance.NextSingle() - 0.5f));
            var tone = 0.24f * (chance.NextSingle() - 0.5f);
            sketch.Line(Shapes.Line(100 + across * 6, 82, x, y), 1.6f, bark);
            for (var fan = 0; fan < Fans; fan++)
            {
                var (aside, low) = ((fan * 0.618034f % 1 - 0.5f) * 14, fan / (Fans - 1f));
                for (var needle = -7; needle <= 7; needle++)
                {
                    // Minus a quarter turn points up. Needles fan out by 1.33 to both sides of
                    // that, and tufts away from the middle lean outwards.
                    var (sin, cos) = MathF.SinCos(-MathF.PI / 2 + across * 0.7f + aside * 0.03f + needle * 0.19f);
                    var length = (15 - 0.4f * MathF.Abs(needle)) * (0.75f + 0.4f * chance.NextSingle());
                    // Odd needles are slightly brighter than even ones, so that neighbours stay
                    // apart to the eye. The bit test gives 1 for negative odd numbers too, where a
                    // remainder would give -1.
                    var lit = Math.Clamp(0.92f - 0.45f * front - 0.50f * low + 0.12f * (needle & 1) + tone, 0, 1);
                    sketch.Line(Shapes.Line(x + aside, y + 4 * low, x + aside + cos * length, y + 4 * low + sin * length), 0.9f,
                        deep.Darker(0.40f * front).Mixed(light, lit));
                }
            }
        }
    }

    /// <summary>A wood on a far ridge.</summary>
    static void Grove(Sketch sketch, Random chance, SKColor deep, SKColor light, bool isDry)
    {
        (float X, float High, float Wide)[] trees = [(24, 92, 15), (52, 98, 17), (79, 87, 15), (9, 68, 12), (38, 80, 14), (66, 79, 14),
            (92, 64, 11), (25, 60, 13), (52, 62, 14),
            (77, 58, 13), (12, 45, 12), (89, 41, 12), (39, 42, 14), (64, 41, 14)];
        // The order of the list is the order of depth: later trees are painted over earlier ones.
        foreach (var (tree, (x, high, wide)) in trees.Index())
        {
            // Trees 1, 4, 7, 10 and 13 are broad-leaved and ignore the shades passed in. When dry,
            // 4 and 10 turn maple red and 1, 7 and 13 gold, darkened to sit with the pines.
            var (dark, bright) = tree % 3 != 1 ? (deep, light) : !isDry ? (deepLeaf, lightLeaf) : tree % 2 == 0
                ? (deepMaple.Darker(0.2f), lightMaple.Darker(0.1f)) : (deepGold.Darker(0.35f), lightGold.Darker(0.25f));
            sketch.Line(Shapes.Line(x + 1, 100, x, 100 - high * 0.6f), 1.8f, bark);
            // The lower tufts hang before the trunk, and the last one is the tip.
            for (var tuft = 0; tuft < 13; tuft++)
            {
                var up = tuft / 12f;
                var (middle, level) = (x + (tuft == 12 ? 0
                    : (tuft % 2 * 2 - 1) * wide * (0.62f - 0.42f * up) * (0.6f + 0.5f * chance.NextSingle())),
                    100 - high * (0.30f + 0.64f * up));
                var size = wide * (0.66f - 0.30f * up);
                for (var leaf = 0; leaf < 60; leaf++)
                {
                    // One share drives both order and light: the first strokes are dark and spread
                    // widely, the later ones brighter, flatter and shifted up, so a tuft ends up
                    // lit on its top.
                    var lit = leaf / 59f;
                    var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
                    // The root spreads strokes evenly over the disc; a plain random radius would
                    // crowd them in the middle.
                    var away = size * MathF.Sqrt(chance.NextSingle());
                    Stroke(sketch, middle + cos * away - 0.6f, level + 0.62f * sin * away * (1 - 0.5f * lit) - 0.3f * size * lit,
                        -MathF.PI * chance.NextSingle(), 3.2f, 2.1f,
                        dark.Darker(0.35f * (1 - lit))
                            .Mixed(bright, Math.Clamp(0.85f * lit * (0.45f + 0.55f * up) + 0.22f * (chance.NextSingle() - 0.5f), 0, 1)));
                }
            }
        }
        // Undergrowth, painted last to hide the feet of the trunks. The squared term lowers it by
        // about 6 units at the sides, which rounds the ridge.
        for (var i = 0; i < 420; i++)
        {
            var (front, x) = (i / 420f, 4 + 92 * chance.NextSingle());
            Stroke(sketch, x, 80 + 18 * front + 0.003f * (x - 50) * (x - 50), -MathF.PI * chance.NextSingle(), 5, 3,
                deep.Mixed(light, Math.Clamp(0.5f - 0.4f * front + 0.3f * (chance.NextSingle() - 0.5f), 0, 1)));
        }
    }

    /// <summary>A leafy bough with gaps through which the sky is seen.</summary>
    static void Leaves(Sketch sketch, Random chance, SKColor deep, SKColor light, float size = 1)
    {
        // A leaf's area grows with the square of its size, so the number of sprays falls by the
        // same measure and the gaps remain: 120 at size 1, 53 at size 1.5.
        var sprays = (int)(120 / (size * size));
        for (var spray = 0; spray < sprays; spray++)
        {
            var (front, turn) = (spray / (sprays - 1f), spray * MeshSketch.GoldenAngle + 0.5f * chance.NextSingle());
            var (sin, cos) = MathF.SinCos(turn);
            // The sine of three times the turn gives the bough three lobes instead of a round rim.
            var away = (40 - 6 * front + 4 * MathF.Sin(3 * turn)) * MathF.Sqrt(chance.NextSingle());
            var (x, y) = (50 + cos * away, 50 + sin * away * 0.94f);
            // Every sixth spray gets a twig, drawn before its leaves so that they cover its end.
            if (spray % 6 == 0) sketch.Line(Shapes.Line(50 + cos * away * 0.4f, 50 + sin * away * 0.4f, x, y), 0.8f, bark);
            for (var leaf = 0; leaf < 11; leaf++)
            {
                // Eleven leaves fan out by 2.2 to both sides of the direction away from the
                // middle, which leaves a gap on the inner side.
                var angle = turn + (leaf - 5) * 0.44f + 0.4f * (chance.NextSingle() - 0.5f);
                var (up, along) = (-MathF.Sin(angle), 1.2f * (leaf % 3));
                Stroke(sketch, x + cos * along, y + sin * along, angle, size * (5 + 3 * chance.NextSingle()), size * 2.3f,
                    deep.Mixed(light, Math.Clamp(0.22f + 0.30f * front - 0.006f * (y - 50) + 0.20f * up
                        + 0.34f * (chance.NextSingle() - 0.4f), 0, 1)));
            }
        }
    }

    /// <summary>
    /// Gives a random offset from a heap's middle, evenly spread over a disc whose rim has seven
    /// shallow lobes, between 0.84 and 1 of the radius.
    /// </summary>
    static (float X, float Y) InHeap(Random chance, float radius)
    {
        var (sin, cos) = MathF.SinCos(chance.NextSingle() * 2 * MathF.PI);
        var away = radius * MathF.Sqrt(chance.NextSingle()) * (0.92f + 0.08f * MathF.Sin(MathF.Atan2(sin, cos) * 7));
        return (cos * away, sin * away);
    }

    /// <summary>One leaf, as a brush paints it.</summary>
    static void Stroke(Sketch sketch, float x, float y, float angle, float length, float width, SKColor color)
    {
        // Starts at x, y and runs along the angle, where 0 is right and positive turns go down. A
        // quadratic curve comes only halfway to its control point, so the leaf is about half as
        // wide as the given width: 2.5 units for 5.
        var (sin, cos) = MathF.SinCos(angle);
        var (endX, endY) = (x + cos * length, y + sin * length);
        var (sideX, sideY) = (-sin * width / 2, cos * width / 2);
        sketch.Fill(Shapes.Build(path =>
        {
            path.MoveTo(x, y);
            path.QuadTo(x + cos * length * 0.4f + sideX, y + sin * length * 0.4f + sideY, endX, endY);
            path.QuadTo(x + cos * length * 0.4f - sideX, y + sin * length * 0.4f - sideY, x, y);
        }), color);
    }

    /// <summary>A bough in blossom, with blossoms in balls that are lit from above.</summary>
    static void Petals(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        const int Balls = 74;
        // Both ends are pushed past the given shades, so that the balls get more depth between
        // shadow and light than the pair alone allows.
        var (shade, glow) = (deep.Mixed(new(0xFF74203F), 0.52f), light.Lighter(0.45f));
        for (var twig = 0; twig < 9; twig++)
        {
            var (sin, cos) = MathF.SinCos(twig * MeshSketch.GoldenAngle);
            sketch.Fill(Shapes.Brush([new(50, 60), new(50 + cos * 14 + sin * 5, 56 + sin * 12 - cos * 5), new(50 + cos * 41, 51 + sin * 38)],
                2.2f, 1.5f, 0.7f), bark);
            sketch.Line(Shapes.Line(50 + cos * 22 + sin * 3, 54 + sin * 20 - cos * 3, 50 + cos * 34 - sin * 13, 52 + sin * 32 + cos * 13), 1, bark);
        }
        for (var ball = 0; ball < Balls; ball++)
        {
            var (front, turn) = (ball / (Balls - 1f), ball * MeshSketch.GoldenAngle);
            var (sin, cos) = MathF.SinCos(turn);
            var away = (40 + 5 * MathF.Sin(3 * turn)) * MathF.Sqrt(chance.NextSingle());
            var (x, y, size) = (50 + cos * away, 49 + sin * away * 0.92f, 1.6f + 3.6f * chance.NextSingle());
            // The smallest ball has 8 blossoms and the largest 17. Balls higher up or further to
            // the front start brighter.
            var (blossoms, high) = (4 + (int)(2.6f * size), 0.52f - 0.009f * (y - 50) + 0.20f * front);
            // The shade of the whole ball is laid down before its first bright blossom; done
            // blossom by blossom, it would darken the ball itself. The second pass leaves through
            // the break below.
            for (var isShade = true; ; isShade = false)                          // first its shade on whatever is behind it
            {
                for (var i = 0; i < blossoms; i++)                               // from the ball's rim to its front
                {
                    // The offset from the middle shrinks from 1 for the first blossom towards the
                    // front ones. Despite its name, up is added to y and so points down, which is
                    // why it is subtracted from the light.
                    var ((up, aside), off) = (MathF.SinCos(i * MeshSketch.GoldenAngle + ball), MathF.Sqrt(1 - i / (float)blossoms));
                    var along = (aside * cos + up * sin) * 0.45f * off;          // longer than wide, as it runs along its twig
                    var at = new SKPoint(x + (aside * off + cos * along) * size, y + (0.9f * up * off + sin * along) * size);
                    if (isShade)
                    {
                        Blossom(at.X + 0.7f, at.Y + 1.5f, 1.7f, shade, shade);
                        continue;
                    }
                    var lit = high - 0.42f * up * off - 0.16f * aside * off + 0.16f * (1 - off) + 0.34f * (chance.NextSingle() - 0.5f);
                    // Two blends that meet in the deep colour at 0.3: below it the colour sinks
                    // towards the shade, above it rises to the full glow at 0.9.
                    var color = lit < 0.3f ? shade.Mixed(deep, Math.Clamp(0.35f + 2.2f * lit, 0, 1))
                        : deep.Mixed(glow, Math.Clamp((lit - 0.3f) / 0.6f, 0, 1));
                    Blossom(at.X + chance.NextSingle() - 0.5f, at.Y + chance.NextSingle() - 0.5f, 1.5f + 0.8f * chance.NextSingle(),
                        color, color.Mixed(shade, 0.42f));
                }
                if (!isShade) break;
            }
        }

        // Equal colours mark the shade pass, which needs just the five petals, without the dark
        // disc behind them and the heart on top.
        void Blossom(float x, float y, float size, SKColor color, SKColor heart)
        {
            var turn = chance.NextSingle();
            if (color != heart) sketch.Fill(Shapes.Circle(x + 0.12f * size, y + 0.28f * size, size * 1.08f), heart.WithAlpha(150));
            for (var petal = 0; petal < 5; petal++)
            {
                var (sin, cos) = MathF.SinCos((petal + turn) * MathF.Tau / 5);
                sketch.Fill(Shapes.Circle(x + cos * size * 0.58f, y + sin * size * 0.55f, size * 0.45f),
                    petal % 2 == 0 ? color : color.Mixed(glow, 0.16f));
            }
            if (color != heart) sketch.Fill(Shapes.Circle(x, y, size * 0.24f), heart);
        }
    }

    /// <summary>One petal, for those in the wind.</summary>
    public static byte[] PaintPetal()
    {
        // One unit is one pixel here, unlike the hundredths of a cell elsewhere, and no chance is
        // involved, so the result is the same on each call.
        using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(lightBlossom.WithAlpha(0));
        var sketch = new Sketch(surface.Canvas, 64, 64);
        sketch.FillDown(Shapes.Path("M32 60Q8 40 12 18Q18 2 30 8L32 13L34 8Q46 2 52 18Q56 40 32 60Z"), lightBlossom,
            lightBlossom.Mixed(deepBlossom, 0.5f));
        using var picture = surface.Snapshot();
        return picture.ToPng();
    }

    /// <summary>A curtain of thin hanging twigs.</summary>
    static void Strands(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        const int Strands = 34;
        for (var strand = 0; strand < Strands; strand++)
        {
            var front = strand / (Strands - 1f);
            var x = 5 + 90 * (strand * 0.618034f % 1) + 3 * (chance.NextSingle() - 0.5f);
            // Multiplying two random numbers makes long twigs rare. Lengths run from 79 to 223,
            // and the sine lets neighbouring twigs rise and fall together like a hem.
            var (length, sway, tone) =
                (105 + 92 * chance.NextSingle() * chance.NextSingle() + 26 * MathF.Sin(x * 0.16f), 9 * (chance.NextSingle() - 0.5f),
                    0.3f * (chance.NextSingle() - 0.5f));
            // The cap at 196 ends long twigs near the foot of a place two cells high. Since share
            // is still measured against the full length, a capped twig stops before its thin,
            // bright end.
            for (var y = 0f; y < Math.Min(length, 196); y += 3.1f)
            {
                var share = y / length;
                var at = x + sway * MathF.Sin(share * 3);
                sketch.Line(Shapes.Line(at, y, at, y + 4), 0.6f, deep);
                var side = (int)(y / 3.1f) % 2 == 0 ? 1 : -1;
                Stroke(sketch, at, y, MathF.PI / 2 + side * (0.28f + 0.4f * chance.NextSingle()), 8.5f * (1.15f - 0.5f * share), 2,
                    deep.Mixed(light, Math.Clamp(0.12f + 0.36f * front + 0.34f * share + tone + 0.2f * (chance.NextSingle() - 0.5f), 0, 1)));
            }
        }
    }

    /// <summary>Bamboo leaves as painters group them: three to five from one point.</summary>
    static void Spray(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var group = 0; group < 60; group++)
        {
            var (x, y) = InHeap(chance, 39);
            // Later groups and those higher up are brighter: group 30 at y -20 gets 0.5 + 0.16 =
            // 0.66.
            var color = deep.Mixed(light, Math.Clamp(group / 60f - y * 0.008f, 0, 1));
            for (var leaf = -2; leaf <= 2; leaf++)
                Stroke(sketch, 50 + x, 44 + y, MathF.PI / 2 + leaf * 0.42f + 0.2f * (chance.NextSingle() - 0.5f),
                    15 + 5 * chance.NextSingle(), 4.4f, color);
        }
    }

    /// <summary>Fine blades of grass that bend over: dark between their roots, bright at their tips.</summary>
    /// <param name="wide">How far apart the blades' feet are: those of a tuft spread out, those of a strip stand upright.</param>
    static void Blades(Sketch sketch, Random chance, SKColor deep, SKColor light, int count, float height, float width, float wide = 46)
    {
        for (var i = 0; i < count; i++)
        {
            var front = i / (float)count;
            var foot = 50 + (chance.NextSingle() - 0.5f) * wide;
            // The wider the strip, the less a blade leans outwards from its foot: the factor is
            // 0.88 at a width of 46 and 0.28 at 76. The random part sways it by up to 17 either
            // way.
            var lean = (foot - 50) * (1.8f - wide / 50) + (chance.NextSingle() - 0.5f) * 34;
            var rim = MathF.Abs(foot - 50) / wide * 2;
            var root = 101 - 6 * chance.NextSingle() - 17 * rim * rim;          // round below as well: a straight foot would show on slopes
            // What the foot was raised by is taken off the length again, so a blade's tip is
            // measured from 101 wherever its foot is. Without this, the blades at the rim would
            // stick up by as much as their feet are raised.
            var tall = height * (0.42f + 0.58f * chance.NextSingle()) * (1 - 0.45f * rim * rim) - (101 - root);
            var droop = MathF.Abs(lean) * (0.1f + 0.5f * chance.NextSingle());
            var tip = deep.Mixed(light, Math.Clamp(0.30f + 0.55f * front + 0.3f * (chance.NextSingle() - 0.3f), 0, 1));
            // The brush runs from foot to tip, but the colours run down the picture, so the tip's
            // come first.
            sketch.FillDown(Shapes.Brush([new(foot, root), new(foot + lean * 0.16f, root - tall * 0.5f),
                new(foot + lean * 0.55f, root - tall * 0.92f), new(foot + lean * 1.15f, root - tall + droop)],
                width * 1.5f, width * 1.15f, 0.25f), tip.Lighter(0.12f), tip, deep.Mixed(tip, 0.5f), deep.Darker(0.34f));
        }
    }

    static void Reeds(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        Blades(sketch, chance, deep, light, 22, 96, 2.6f);
        for (var i = 0; i < 5; i++)
        {
            var (x, top) = (26 + i * 12 + 5 * chance.NextSingle(), 8 + 22 * chance.NextSingle());
            // The foot is drawn 40 percent towards the middle, so the stems spread from a common
            // clump: a head at 26 has its foot at 35.6.
            sketch.Line(Shapes.Build(path => { path.MoveTo(x + (50 - x) * 0.4f, 100); path.LineTo(x, top); }), 1, deep);
            sketch.Fill(Shapes.Box(new(x - 2, top, x + 2, top + 14), 2), new(0xFF6B4C33));
        }
    }

    static void Lotus(Sketch sketch, SKColor deep, SKColor light)
    {
        // The wedge reaches beyond the rim at 47, so the notch is cut right through the pad's
        // edge.
        var pad = Shapes.Circle(50, 50, 47).Without(Shapes.Path("M50 50L108 36V62Z"));
        sketch.FillAround(pad, new(50, 50), 47, light.Mixed(deep, 0.35f), deep.Mixed(light, 0.25f),
            deep.Mixed(light, 0.4f));
        for (var vein = 0; vein < 14; vein++)
        {
            // The 14 veins run from 0.35 to 5.94, which leaves the same space on both sides of the
            // notch, and none crosses it.
            var (sin, cos) = MathF.SinCos(0.35f + vein * 0.43f);
            sketch.Line(Shapes.Build(path => { path.MoveTo(50, 50); path.LineTo(50 + cos * 42, 50 + sin * 42); }),
                0.9f, light.Faded(0.6f));
        }
    }

    static void Bark(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        sketch.Fill(Shapes.Box(sketch.Area), deep.Lighter(0.12f));
        // Strokes may start at the lower edge and run past it; the clip set by Paint cuts them off
        // there. One in three is light, and up to 40 percent of the deep colour tempers it.
        for (var i = 0; i < 420; i++)
        {
            var (x, y) = (chance.NextSingle() * 100, chance.NextSingle() * 100);
            var color = (i % 3 == 0 ? light : deep).Mixed(deep, 0.4f * chance.NextSingle());
            sketch.Fill(Shapes.Brush([new(x, y), new(x + 1.5f, y + 6), new(x - 0.5f, y + 9 + 9 * chance.NextSingle())],
                0.5f, 1.9f, 0.3f), color);
        }
    }

    static void Flowers(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        Blades(sketch, chance, deep, light, 80, 64, 1, wide: 66);
        SKColor[] colors = [new(0xFFF6ECDC), new(0xFFF0C05C), new(0xFFB79AD2), new(0xFFE88FA6)];
        for (var i = 0; i < 26; i++)
        {
            var (x, y) = (12 + 76 * chance.NextSingle(), 24 + 44 * chance.NextSingle());
            var (size, color) = (1.5f + 1.1f * chance.NextSingle(), colors[i % 4]);
            sketch.Line(Shapes.Line(50 + (x - 50) * 0.75f, 100, x, y), 0.6f, deep);
            for (var petal = 0; petal < 5; petal++)
            {
                var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 5 + i);
                // Petals below the heart are darker, and the ring is flattened to 0.7 of its
                // height, so the flower seems to be seen aslant.
                sketch.Fill(Shapes.Circle(x + cos * size, y + sin * size * 0.7f, size * 0.72f), sin > 0.2f ? color.Mixed(deep, 0.22f) : color);
            }
            sketch.Fill(Shapes.Circle(x, y, size * 0.45f), new(0xFFC98B3A));
        }
    }

    static void Clover(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var i = 0; i < 150; i++)
        {
            // The first leaves stand at the lower edge; later ones may start up to 34 units higher
            // and are brighter, which builds a mound.
            var (x, y) = (8 + 84 * chance.NextSingle(), 99 - 34 * chance.NextSingle() * (i / 150f));
            var lean = (x - 50) / 50;
            Stroke(sketch, x, y + 5, -MathF.PI / 2 + lean * 0.8f + chance.NextSingle() - 0.5f, 12 + 10 * chance.NextSingle(), 5,
                deep.Mixed(light, Math.Clamp(0.1f + 0.6f * i / 150 + 0.3f * chance.NextSingle(), 0, 1)));
        }
        SKColor[] heads = [new(0xFFF4EDDD), new(0xFFEBC765), new(0xFFE7DCEB)];
        for (var i = 0; i < 16; i++)
        {
            var (x, y) = (12 + 76 * chance.NextSingle(), 46 + 32 * chance.NextSingle());
            sketch.Line(Shapes.Line(x, y, x + (50 - x) * 0.12f, 96), 0.9f, deep.Mixed(light, 0.4f));
            // A darker disc below and a smaller bright one, shifted up and to the left, make a
            // flat circle look like a ball.
            sketch.Fill(Shapes.Circle(x, y, 2.6f), heads[i % 3].Mixed(deep, 0.25f));
            sketch.Fill(Shapes.Circle(x - 0.5f, y - 0.7f, 1.9f), heads[i % 3]);
        }
    }

    static void Stalk(Sketch sketch, SKColor deep, SKColor light)
    {
        sketch.FillAlong(Shapes.Box(sketch.Area), new(1, 0), deep, light, deep.Mixed(light, 0.6f), deep);
        // Joints lie at 0, 20, 40, 60 and 80 but not at 100, so that pieces set end to end keep an
        // even spacing with no doubled joint. A bright line right below the dark one makes it
        // stand out as a ridge.
        for (var joint = 0; joint < 5; joint++)
        {
            sketch.Fill(Shapes.Box(new(0, joint * 20, 100, joint * 20 + 1.2f)), deep.Darker(0.4f));
            sketch.Fill(Shapes.Box(new(0, joint * 20 + 1.2f, 100, joint * 20 + 2.6f)), light.Lighter(0.3f));
        }
    }
}
