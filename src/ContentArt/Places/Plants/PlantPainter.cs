using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>Paints leaves, needles and bark with single strokes, as a brush would.</summary>
static class PlantPainter
{
    static readonly SKColor
        deepPine = new(0xFF2C4C40), lightPine = new(0xFF9DB587),
        deepFir = new(0xFF24473B), lightFir = new(0xFF9CC088),
        deepLeaf = new(0xFF3A5A3E), lightLeaf = new(0xFFAFBE7C),
        deepWillow = new(0xFF5A6F4E), lightWillow = new(0xFFA9B685),
        deepBamboo = new(0xFF41604A), lightBamboo = new(0xFF93A974),
        deepGrass = new(0xFF667A4C), lightGrass = new(0xFFBCC383),
        deepBlossom = new(0xFFD995A2), lightBlossom = new(0xFFFCE8E4),
        bark = new(0xFF3A322B),

        dryPine = new(0xFF3B3F2E), lightDryPine = new(0xFF8A8660),
        deepMaple = new(0xFF7A2A1F), lightMaple = new(0xFFD9743F),
        deepGold = new(0xFFA8702A), lightGold = new(0xFFF0CC78),
        deepStraw = new(0xFF9A7040), lightStraw = new(0xFFE6C689);

    static readonly Leaf[] summery = [Leaf.Willow, Leaf.Bamboo, Leaf.Stalk, Leaf.Lotus, Leaf.Flowers];

    /// <param name="isAutumn">
    /// Leaves are red, blossoms are golden leaves, grass is straw; what needs a wet summer is left out.
    /// </param>
    public static byte[] Paint(bool isAutumn = false)
    {
        var info = new SKImageInfo(LeafFields.PictureSize, LeafFields.PictureSize, SKColorType.Rgba8888,
            SKAlphaType.Unpremul);
        using var surface = SKSurface.Create(info.WithAlphaType(SKAlphaType.Premul));
        var leaves = Enum.GetValues<Leaf>().Except(isAutumn ? summery : []).ToList();
        foreach (var leaf in leaves)
        {
            var (column, row, wide, high) = leaf.Place();
            surface.Canvas.Save();
            surface.Canvas.Translate(column * LeafFields.Cell, row * LeafFields.Cell);
            surface.Canvas.ClipRect(new(0, 0, wide * LeafFields.Cell, high * LeafFields.Cell));
            surface.Canvas.Scale(LeafFields.Cell / 100f);
            Paint(leaf, Shades(leaf, isAutumn), new Sketch(surface.Canvas, wide * 100, high * 100), new((int)leaf), isDry: isAutumn);
            surface.Canvas.Restore();
        }
        using var picture = new SKBitmap(info);
        surface.ReadPixels(info, picture.GetPixels(), picture.RowBytes, 0, 0);
        foreach (var leaf in leaves) Underpaint(picture, leaf, Shades(leaf, isAutumn));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>
    /// Gives what is left free the colour of the leaves around it, or they would have pale edges from afar.
    /// </summary>
    static void Underpaint(SKBitmap picture, Leaf leaf, (SKColor Deep, SKColor Light) shades)
    {
        var (column, row, wide, high) = leaf.Place();
        var color = shades.Deep.Mixed(shades.Light, 0.45f);
        for (var y = row * LeafFields.Cell; y < (row + high) * LeafFields.Cell; y++)
            for (var x = column * LeafFields.Cell; x < (column + wide) * LeafFields.Cell; x++)
            {
                var here = picture.GetPixel(x, y);
                if (here.Alpha < 255)
                    picture.SetPixel(x, y, color.Mixed(here, here.Alpha / 255f).WithAlpha(here.Alpha));
            }
    }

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

    static void Paint(Leaf leaf, (SKColor Deep, SKColor Light) shades, Sketch sketch, Random chance, bool isDry)
    {
        var (deep, light) = shades;
        switch (leaf)
        {
            case Leaf.Pine: Cloud(sketch, chance, deep, light); break;
            case Leaf.Fir: Needles(sketch, chance, deep, light); break;
            case Leaf.Grove: Grove(sketch, chance, deep, light); break;
            case Leaf.Blossom: Petals(sketch, chance, deep, light); break;
            case Leaf.Foliage: Leaves(sketch, chance, deep, light); break;
            case Leaf.Willow: Strands(sketch, chance, deep, light); break;
            case Leaf.Bamboo: Spray(sketch, chance, deep, light); break;
            case Leaf.Grass when isDry: Blades(sketch, chance, deep, light, 40, 84, 1.8f); break;
            case Leaf.Grass: Blades(sketch, chance, deep, light, 120, 88, 1.35f, wide: 80); break;
            case Leaf.Reed: Reeds(sketch, chance, deep, light); break;
            case Leaf.Lotus: Lotus(sketch, deep, light); break;
            case Leaf.Bark: Bark(sketch, chance, deep, light); break;
            case Leaf.Flowers: Flowers(sketch, chance, deep, light); break;
            case Leaf.Clover: Clover(sketch, chance, deep, light); break;
            case Leaf.Stalk: Stalk(sketch, deep, light); break;
        }
    }

    /// <summary>
    /// A few boughs of a fir, seen from their side: they reach out, bend down, and fine twigs hang from them, dark near the trunk and fresh green at their
    /// tips. Between them one sees through.
    /// </summary>
    static void Needles(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        const int Boughs = 13, Twigs = 34;
        for (var bough = 0; bough < Boughs; bough++)                             // the outer ones behind
        {
            var front = bough / (Boughs - 1f);
            var across = (bough % 2 * 2 - 1) * (1 - front) * (0.9f + 0.2f * chance.NextSingle());
            var (reach, drop) = (45 * across, 58 - 26 * across * across + 22 * (chance.NextSingle() - 0.5f));
            for (var twig = 0; twig < Twigs; twig++)
            {
                var along = 0.03f + 0.97f * twig / (Twigs - 1);
                var (x, y) = (50 + reach * MathF.Pow(along, 0.75f), 6 + drop * MathF.Pow(along, 1.6f));
                var hang = (6 + 19 * MathF.Sin(MathF.PI * MathF.Pow(along, 0.8f) * 0.84f)) * (0.45f + 0.85f * chance.NextSingle());
                var (swing, tone) = (0.5f * across + 0.7f * (chance.NextSingle() - 0.5f), 0.16f * (chance.NextSingle() - 0.5f));
                for (var needle = 0; needle < 9; needle++)
                {
                    var share = needle / 8f;
                    var (sin, cos) = MathF.SinCos(MathF.PI / 2 - swing);
                    var (fromX, fromY) = (x + cos * hang * share, y + sin * hang * share);
                    var (aside, down) = MathF.SinCos((needle % 2 * 2 - 1) * (0.9f - 0.5f * share) - swing * 0.5f);
                    var length = 3.6f - 1.4f * share;
                    sketch.Line(Shapes.Line(fromX, fromY, fromX + aside * length, fromY + down * length), 1.15f,
                        deep.Darker(0.45f * (1 - along) * (1 - share)).Mixed(light, Math.Clamp(0.06f + 0.34f * share * share + 0.30f * along * along + 0.18f * front + tone, 0, 1)));
                }
            }
        }
    }

    /// <param name="spread">Radians from one needle to the next.</param>
    static void Fan(Sketch sketch, Random chance, float x, float y, float turn, float length, float spread, SKColor color)
    {
        for (var needle = -3; needle <= 3; needle++)
        {
            var (sin, cos) = MathF.SinCos(turn + needle * spread + 0.15f * chance.NextSingle());
            sketch.Line(Shapes.Line(x, y, x + cos * length, y + sin * length), 0.8f, color);
        }
    }

    /// <summary>A pine's cloud of needles, seen from its side: tufts that stand out on all sides, the lit ones above, and twigs between those below.</summary>
    static void Cloud(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        (float X, float Y, float Size)[] tufts =
        [
            (24, 60, 13), (44, 44, 16), (60, 66, 14), (72, 32, 17), (92, 50, 18), (104, 26, 16), (118, 68, 13), (132, 40, 18), (152, 56, 15), (164, 38, 12), (180, 62, 11), (36, 74, 9), (88, 76, 9), (146, 76, 9),
        ];
        foreach (var (x, y, _) in tufts) sketch.Line(Shapes.Line(100, 84, x, y), 2.2f, bark);
        foreach (var (middle, level, size) in tufts.OrderBy(static tuft => tuft.Y))
            for (var i = 0; i < 54; i++)
            {
                var up = 1 - i / 27f;                                            // the lower ones lie before the upper ones
                var (across, turn) = ((chance.NextSingle() * 2 - 1) * MathF.Sqrt(1 - 0.8f * up * up), 0.5f * (chance.NextSingle() - 0.5f));
                var color = deep.Mixed(light, Math.Clamp(0.40f + 0.46f * up - 0.006f * (level - 40) + 0.28f * (chance.NextSingle() - 0.5f), 0, 1));
                for (var needle = -2; needle <= 2; needle++)
                {
                    var (sin, cos) = MathF.SinCos(-MathF.PI / 2 + across * 1.5f + needle * 0.34f + turn);
                    var (x, y) = (middle + across * size * 0.9f, level - up * size * 0.55f);
                    sketch.Line(Shapes.Line(x, y, x + cos * size * 0.62f, y + sin * size * 0.62f), 1.5f, color);
                }
            }
    }

    /// <summary>A wood on a far ridge: pines with flat clouds of needles, one before the other, and bushes at their feet.</summary>
    static void Grove(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        (float X, float High)[] pines = [(30, 88), (72, 78), (50, 96), (14, 60), (88, 56), (40, 66), (62, 58)];
        foreach (var (x, high) in pines)
        {
            sketch.Line(Shapes.Line(x + 2, 100, x, 100 - high * 0.9f), 2.2f, bark);
            for (var bough = 0; bough < 5; bough++)
            {
                var (level, wide) = (100 - high * (0.38f + 0.145f * bough), 15 - 2.2f * bough);
                var middle = x + (bough % 2 * 2 - 1) * (5 - bough);
                for (var i = 0; i < 46; i++)
                {
                    var up = i / 46f;
                    Fan(sketch, chance, middle + (chance.NextSingle() * 2 - 1) * wide * (1 - 0.5f * up), level + 3 - 6 * up, -MathF.PI / 2, 4, 0.35f,
                        deep.Mixed(light, Math.Clamp(0.85f * up + 0.25f * (chance.NextSingle() - 0.5f), 0, 1)));
                }
            }
        }
        for (var i = 0; i < 330; i++)
        {
            var front = i / 330f;
            var x = 4 + 92 * chance.NextSingle();
            Stroke(sketch, x, 82 + 16 * front + 0.003f * (x - 50) * (x - 50), -MathF.PI * chance.NextSingle(), 7, 3.4f,
                deep.Mixed(light, Math.Clamp(0.5f - 0.4f * front + 0.3f * (chance.NextSingle() - 0.5f), 0, 1)));
        }
    }

    /// <summary>Leaves that hang in a round heap, the lit ones above.</summary>
    static void Leaves(Sketch sketch, Random chance, SKColor deep, SKColor light) => Heap(chance, 210, (x, y, lit) =>
        Stroke(sketch, 50 + x, 50 + y, MathF.Atan2(y + 14, x) + (chance.NextSingle() - 0.5f) * 2, 4 + 3 * chance.NextSingle(), 2.9f, deep.Mixed(light, lit)));

    /// <summary>
    /// Fills a loose cloud with small sprays, the deep ones first. As a whole it is a little brighter above; its edge is ragged, and sprays stand out of it.
    /// </summary>
    /// <param name="draw">Takes a place, measured from the middle, and how lit it is.</param>
    static void Heap(Random chance, int sprays, Action<float, float, float> draw)
    {
        for (var spray = 0; spray < sprays; spray++)
        {
            var (front, turn) = (spray / (float)sprays, chance.NextSingle() * MathF.Tau);
            var edge = 38 + 3.5f * MathF.Sin(3 * turn + 1) + 2.5f * MathF.Sin(7 * turn);
            var away = edge * MathF.Sqrt(chance.NextSingle()) * (1 - 0.12f * front);
            var (middle, level) = (MathF.Cos(turn) * away, MathF.Sin(turn) * away * 0.92f);
            var (size, tone) = (2.5f + 4 * chance.NextSingle(), 0.26f + 0.40f * front - 0.0042f * level + 0.18f * (chance.NextSingle() - 0.5f));
            for (var i = 0; i < 7; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.3999632f + turn);
                var off = size * MathF.Sqrt(i / 6f);
                draw(middle + cos * off, level + sin * off, Math.Clamp(tone - 0.05f * sin + 0.14f * (chance.NextSingle() - 0.5f), 0, 1));
            }
        }
    }

    static (float X, float Y) InHeap(Random chance, float radius)
    {
        var (sin, cos) = MathF.SinCos(chance.NextSingle() * 2 * MathF.PI);
        var away = radius * MathF.Sqrt(chance.NextSingle()) * (0.92f + 0.08f * MathF.Sin(MathF.Atan2(sin, cos) * 7));
        return (cos * away, sin * away);
    }

    /// <summary>One leaf with a brush: pointed at both ends.</summary>
    static void Stroke(Sketch sketch, float x, float y, float angle, float length, float width, SKColor color)
    {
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

    /// <summary>Blossoms on their twigs: thick in the middle, and single ones around them.</summary>
    static void Petals(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var twig = 0; twig < 9; twig++)
        {
            var (sin, cos) = MathF.SinCos(twig * MathF.Tau / 9 + 0.3f);
            sketch.Line(Shapes.Line(50, 56, 50 + sin * 41, 50 + cos * 41), 1.1f, bark);
        }
        Heap(chance, 260, (x, y, lit) => Blossom(50 + x, 50 + y, lit));
        for (var single = 0; single < 120; single++)
        {
            var (sin, cos) = MathF.SinCos(single * 2.4f);
            var away = 34 + 14 * chance.NextSingle();
            Blossom(50 + sin * away, 50 + cos * away, 0.62f - 0.18f * cos);
        }

        void Blossom(float x, float y, float lit)
        {
            var (size, color, turn) = (0.9f + 0.9f * chance.NextSingle(), deep.Mixed(light, lit), chance.NextSingle());
            for (var petal = 0; petal < 5; petal++)
            {
                var (sin, cos) = MathF.SinCos((petal + turn) * MathF.Tau / 5);
                sketch.Fill(Shapes.Circle(x + cos * size * 0.8f, y + sin * size * 0.8f, size * 0.62f), color);
            }
            if (turn < 0.3f) sketch.Fill(Shapes.Circle(x, y, size * 0.3f), deep.Faded(0.7f));
        }
    }

    /// <summary>One petal, for those that the wind carries off.</summary>
    public static byte[] PaintPetal()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(lightBlossom.WithAlpha(0));
        var sketch = new Sketch(surface.Canvas, 64, 64);
        sketch.FillDown(Shapes.Path("M32 60Q8 40 12 18Q18 2 30 8L32 13L34 8Q46 2 52 18Q56 40 32 60Z"), lightBlossom,
            lightBlossom.Mixed(deepBlossom, 0.5f));
        using var picture = surface.Snapshot();
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>A curtain of thin twigs with leaves along them.</summary>
    static void Strands(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var strand = 0; strand < 17; strand++)
        {
            var x = 6 + strand * 5.5f + 3 * chance.NextSingle();
            var length = 120 + 75 * chance.NextSingle();
            var sway = 6 * (chance.NextSingle() - 0.5f);
            for (var y = 0f; y < length; y += 4.2f)
            {
                var share = y / length;
                var color = deep.Mixed(light,
                    Math.Clamp(0.2f + share * 0.5f + 0.3f * (chance.NextSingle() - 0.3f), 0, 1));
                var at = x + sway * MathF.Sin(share * 3);
                sketch.Line(Shapes.Build(path => { path.MoveTo(at, y); path.LineTo(at, y + 5); }), 0.9f, deep);
                foreach (var side in new[] { 0.45f, -0.45f })
                    Stroke(sketch, at, y, MathF.PI / 2 + side * (0.8f + 0.5f * chance.NextSingle()),
                        9 * (1.1f - share * 0.5f), 3.4f, color);
            }
        }
    }

    /// <summary>Bamboo leaves as painters group them: three to five from one point, hanging.</summary>
    static void Spray(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var group = 0; group < 60; group++)
        {
            var (x, y) = InHeap(chance, 39);
            var color = deep.Mixed(light, Math.Clamp(group / 60f - y * 0.008f, 0, 1));
            for (var leaf = -2; leaf <= 2; leaf++)
                Stroke(sketch, 50 + x, 44 + y, MathF.PI / 2 + leaf * 0.42f + 0.2f * (chance.NextSingle() - 0.5f),
                    15 + 5 * chance.NextSingle(), 4.4f, color);
        }
    }

    /// <param name="wide">How far apart their feet are: a tuft spreads out, a strip stands upright.</param>
    static void Blades(Sketch sketch, Random chance, SKColor deep, SKColor light, int count, float height, float width, float wide = 46)
    {
        for (var i = 0; i < count; i++)
        {
            var front = i / (float)count;
            var foot = 50 + (chance.NextSingle() - 0.5f) * wide;
            var lean = (foot - 50) * (1.8f - wide / 50) + (chance.NextSingle() - 0.5f) * 30;
            var tall = height * (0.45f + 0.55f * chance.NextSingle()) * (1 - MathF.Abs(lean) / 130);
            sketch.Fill(Shapes.Brush([new(foot, 101), new(foot + lean * 0.25f, 101 - tall * 0.6f),
                new(foot + lean, 101 - tall)], width * 1.6f, width, 0.3f),
                deep.Mixed(light, Math.Clamp(front * 0.8f + 0.2f * chance.NextSingle(), 0, 1)));
        }
    }

    static void Reeds(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        Blades(sketch, chance, deep, light, 22, 96, 2.6f);
        for (var i = 0; i < 5; i++)
        {
            var (x, top) = (26 + i * 12 + 5 * chance.NextSingle(), 8 + 22 * chance.NextSingle());
            sketch.Line(Shapes.Build(path => { path.MoveTo(x + (50 - x) * 0.4f, 100); path.LineTo(x, top); }), 1, deep);
            sketch.Fill(Shapes.Box(new(x - 2, top, x + 2, top + 14), 2), new(0xFF6B4C33));
        }
    }

    /// <summary>A floating leaf seen from above, with a flower beside its notch.</summary>
    static void Lotus(Sketch sketch, SKColor deep, SKColor light)
    {
        var pad = Shapes.Circle(50, 50, 47).Without(Shapes.Path("M50 50L108 36V62Z"));
        sketch.FillAround(pad, new(50, 50), 47, light.Mixed(deep, 0.35f), deep.Mixed(light, 0.25f),
            deep.Mixed(light, 0.4f));
        for (var vein = 0; vein < 14; vein++)
        {
            var (sin, cos) = MathF.SinCos(0.35f + vein * 0.43f);
            sketch.Line(Shapes.Build(path => { path.MoveTo(50, 50); path.LineTo(50 + cos * 42, 50 + sin * 42); }),
                0.9f, light.Faded(0.6f));
        }
    }

    static void Bark(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        sketch.Fill(Shapes.Box(sketch.Area), deep.Lighter(0.12f));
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
        Blades(sketch, chance, deep, light, 30, 62, 2.2f);
        SKColor[] colors = [new(0xFFF1E6D2), new(0xFFE3B45C), new(0xFFB9A2C4)];
        for (var i = 0; i < 15; i++)
        {
            var (x, y) = (20 + 60 * chance.NextSingle(), 30 + 32 * chance.NextSingle());
            sketch.Line(Shapes.Build(path => { path.MoveTo(x, y); path.LineTo(50 + (x - 50) * 0.6f, 100); }),
                0.8f, deep);
            sketch.Fill(Shapes.Star(x, y, 5, 5, 2.4f, i * 30), colors[i % 3]);
            sketch.Fill(Shapes.Circle(x, y, 1.3f), new(0xFFC98B3A));
        }
    }

    /// <summary>Low herbs with small white and yellow heads.</summary>
    static void Clover(Sketch sketch, Random chance, SKColor deep, SKColor light)
    {
        for (var i = 0; i < 150; i++)
        {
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
            sketch.Fill(Shapes.Circle(x, y, 2.6f), heads[i % 3].Mixed(deep, 0.25f));
            sketch.Fill(Shapes.Circle(x - 0.5f, y - 0.7f, 1.9f), heads[i % 3]);
        }
    }

    static void Stalk(Sketch sketch, SKColor deep, SKColor light)
    {
        sketch.FillAlong(Shapes.Box(sketch.Area), new(1, 0), deep, light, deep.Mixed(light, 0.6f), deep);
        for (var joint = 0; joint < 5; joint++)
        {
            sketch.Fill(Shapes.Box(new(0, joint * 20, 100, joint * 20 + 1.2f)), deep.Darker(0.4f));
            sketch.Fill(Shapes.Box(new(0, joint * 20 + 1.2f, 100, joint * 20 + 2.6f)), light.Lighter(0.3f));
        }
    }
}
