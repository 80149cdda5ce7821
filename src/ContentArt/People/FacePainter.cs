using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints a face as seen from the front, in millimetres: x from the nose, y up from the chin.</summary>
static class FacePainter
{
    /// <summary>Draws into a field of the size that the head expects, at the canvas' origin.</summary>
    public static void Paint(SKCanvas canvas, FaceLook look, Engine.Color skin)
    {
        var packed = skin.Packed;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(PatternExtensions.FaceWidth, PatternExtensions.FaceHeight));
        var bare = new SKColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16));
        canvas.Clear(bare);
        canvas.Translate(PatternExtensions.FaceWidth / 2f, PatternExtensions.FaceHeight * (1 - Head.PaintedBelowChin / Head.PaintedHeight));
        canvas.Scale(PatternExtensions.FaceWidth / (Head.PaintedWidth * 1000), PatternExtensions.FaceHeight / (Head.PaintedHeight * -1000));

        Skin(canvas, look.IsWoman);
        foreach (var x in new[] { -1, 1 }) canvas.Line(bare, 10, new(x * 55, 0), new(x * 65, 84), new(x * 67, 150), 3.5f);      // before the ears the paint ends
        Hairline(canvas, look.Hair);
        if (look.Age > 0) Furrows(canvas, look.Age);
        if (look.Beard is not (Beard.None or Beard.Moustache)) Stubble(canvas, look);
        if (look.Freckles > 0) Freckles(canvas, look.Freckles);
        Nose(canvas, look);
        Mouth(canvas, look);
        foreach (var side in new[] { 1, -1 })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            new EyePainter(canvas, look, -side).Paint();
            canvas.Restore();
        }
        PaintMark(canvas, look.Mark);
        if (look.HasScar) Scar(canvas);
        if (look.HasMole) canvas.Glow(-36, 74, 1.3f, new(0xE0401C16));
        canvas.Restore();
    }

    /// <summary>Over the nose and the cheeks, where the sun falls.</summary>
    static void Freckles(SKCanvas canvas, float many)
    {
        var chance = new Random(3);
        for (var i = 0; i < 80 * many; i++)
        {
            var (aside, down) = (2 * chance.NextSingle() - 1, chance.NextSingle() + chance.NextSingle() - 1);
            canvas.Glow(aside * 46, 72 - 8 * MathF.Abs(aside) + down * 10, 0.7f + chance.NextSingle() * 0.7f, new SKColor(0x9A4E2C).WithAlpha((byte)(60 + chance.Next(80))));
        }
    }

    static void Scar(SKCanvas canvas)
    {
        canvas.Line(new(0x60904038), 2f, new(42, 117), new(38, 92), new(43, 62), 0.7f);
        canvas.Line(new(0x90F2C8B4), 0.9f, new(42, 116), new(38, 92), new(43, 63), 0.35f);
    }

    /// <summary>Light on what stands out, warm shade in the hollows, blood in the cheeks.</summary>
    static void Skin(SKCanvas canvas, bool isWoman)
    {
        canvas.Glow(0, 126, 34, new(0x38FFF0DC), 0.6f);
        canvas.Glow(0, 11, 11, new(0x48FFF0DC), 0.8f);
        canvas.Glow(0, -5, 46, new(0x58A04C38), 0.34f);                                                    // it turns away under the chin
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Glow(x * 66, 84, 30, new(0x50A04C34), 1.9f);                                            // and towards the ears
            canvas.Glow(x * 40, 67, 23, isWoman ? new(0x58FF7C70) : new(0x34DC5840), 0.70f);
            canvas.Glow(x * 37, 76, 12, new(0x40FFEEDC), 0.5f);                                           // the cheek bone
            canvas.Glow(x * 22, 60, 12, new(0x24A85038), 1.3f);                                            // between nose and cheek
            canvas.Line(isWoman ? new(0x20B05C4C) : new(0x60984C38), 14, new(x * 62, 64), new(x * 46, 50), new(x * 32, 24), 6);     // below the cheek bone
            canvas.Line(isWoman ? new(0x38B06850) : new(0x58985440), 14, new(x * 60, 138), new(x * 59, 118), new(x * 62, 92), 6);   // the temple
            canvas.Line(isWoman ? new(0x48B05C48) : new(0x70904430), 7, new(x * 14, 106), new(x * 9, 92), new(x * 9.5f, 68), 2.2f);   // the flanks of the nose
            canvas.Line(isWoman ? new(0x30FFF0DC) : new(0x58FFE8D0), 6, new(x * 24, 73), new(x * 38, 78), new(x * 54, 84), 3);      // the cheek bone's edge
        }
        if (!isWoman) canvas.Glow(0, 22, 56, new(0x40586068), 0.62f);                                       // what he shaved this morning
        canvas.Glow(0, 68, 26, isWoman ? new(0x34EE6458) : new(0x34CC5840), 0.4f);
        canvas.Glow(0, 60, 10, isWoman ? new(0x58E8604C) : new(0x50C05840), 0.8f);
    }

    /// <summary>No hair begins at a line: short ones stand before it, and the skin between them is darker.</summary>
    static void Hairline(SKCanvas canvas, SKColor hair)
    {
        const int Hairs = 760, First = 116;
        foreach (var (shade, wide, blur) in new[] { (new SKColor(0x58A05438), 20f, 6f), (hair.WithAlpha(0x60), 8f, 3.2f) }) canvas.Stroke(shade, wide, path =>
        {
            for (var degrees = First; degrees <= 360 - First; degrees += 4)
            {
                var place = At(degrees, -0.004f);
                if (degrees == First) path.MoveTo(place.X, place.Y);
                else path.LineTo(place.X, place.Y);
            }
        }, blur);
        var chance = new Random(11);
        for (var i = 0; i < Hairs; i++)
        {
            var degrees = First + (360 - 2 * First) * (i + chance.NextSingle()) / Hairs;
            var (aside, before) = ((degrees - 180) / 64, chance.NextSingle());
            var (root, tip) = (At(degrees, 0.004f + 0.024f * before * before * before), At(degrees + 5 * aside, -0.030f));
            canvas.Line(hair.WithAlpha((byte)(24 + chance.Next(64))), 0.3f + 0.3f * chance.NextSingle(), root, (root + tip) / 2 + new Vector2(chance.NextSingle() - 0.5f, 0), tip, 0.2f);
        }

        static Vector2 At(float degrees, float below)
        {
            var place = Head.Scalp(Hair.Hairline(degrees) - below, degrees) * 1000;
            return new(place.X, place.Y);
        }
    }

    /// <summary>What years, weather and laughter leave behind.</summary>
    static void Furrows(SKCanvas canvas, float age)
    {
        var line = new SKColor(0x00683828u).WithAlpha((byte)(110 * age));
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Line(line, 1.3f, new(x * 13, 58), new(x * 22, 49), new(x * 24, 35), 0.8f);
            canvas.Line(line, 1.1f, new(x * 3.4f, 113), new(x * 4.2f, 109), new(x * 3.4f, 104), 0.6f);
            canvas.Glow(x * 40, 50, 15, line.WithAlpha((byte)(80 * age)), 1.2f);
        }
        if (age < 0.5f) return;
        for (var row = 0; row < 3; row++)
            canvas.Line(line, 1.1f, new(-29 + row * 5, 121 + row * 7), new(-4 + row * 3, 127 + row * 6), new(28 - row * 2, 120 + row * 7), 0.9f);
    }

    /// <summary>The nose is modelled; only what is too small for that is painted.</summary>
    static void Nose(SKCanvas canvas, FaceLook look)
    {
        canvas.Save();
        if (look.IsWoman) canvas.Translate(0, FaceLook.ShortNose);
        canvas.Line(new(0x50FFF2E2), 4.5f, new(0, 100), new(0, 86), new(0, 70), 2.4f);
        canvas.Glow(0, 52.5f, 14, new(look.IsWoman ? 0x60A04C38u : 0x788C4030), 0.44f);                                                 // its shadow on the lip
        var wide = 1 + look.NoseWidth;
        foreach (var x in new[] { -wide, wide })
        {
            canvas.Line(new(0x70A04C38), 3.4f, new(x * 1, 54.6f), new(x * 6, 57.4f), new(x * 10.5f, 55.4f), 1.1f);
            canvas.Line(new(look.IsWoman ? 0xC0602018u : 0xC8481810), 1.9f, new(x * 2.8f, 54.4f), new(x * 5.2f, 56.4f), new(x * 7.6f, 54.6f), 0.5f);
            canvas.Line(new(look.IsWoman ? 0xB08C4432u : 0xD0783428), 1.8f, new(x * 9, 54), new(x * 14.2f, 57), new(x * 11.4f, 64.5f), 0.8f);
            canvas.Glow(x * 8.6f, 60, 3.2f, new(0x48FFEEDC));
        }
        canvas.Glow(0, 63, 4.6f, new(0x90FFF6EC), 0.8f);
        canvas.Restore();
    }

    static void Mouth(SKCanvas canvas, FaceLook look)
    {
        var isWoman = look.IsWoman;
        var lips = isWoman ? look.Lips.Mixed(new(0xFFB87468), 0.35f) : look.Lips.Lighter(0.08f);          // only women paint them, and thinly
        var wide = (isWoman ? 17.4f : 19.4f) * (1 + look.MouthWidth);
        var full = (isWoman ? 1.02f : 0.82f) + look.Fullness;
        var corner = 34.8f + (isWoman ? 4.2f : 3.6f) + look.Smile * 0.8f;                          // most look at it from below, where corners seem lower
        canvas.Glow(0, 34.5f, wide + 6, new(isWoman ? 0x30E07068u : 0x28A05040), 0.5f);
        canvas.Glow(0, 22.5f, 14, new(isWoman ? 0x68A84C38u : 0xA08C4430), 0.36f);
        canvas.Glow(0, 47, 3, new(0x40984434), 1.6f);
        canvas.Fill(lips.Darker(0.22f), path =>
        {
            path.MoveTo(-wide, corner);
            path.CubicTo(-11, 36 + 2.6f * full, -5, 37.4f + 5.4f * full, 0, 36.8f + 2.2f * full);
            path.CubicTo(5, 37.4f + 5.4f * full, 11, 36 + 2.6f * full, wide, corner);
            path.QuadTo(0, 32, -wide, corner);
        }, blur: 0.8f);
        canvas.Fill(lips, path =>
        {
            path.MoveTo(-wide + 1.5f, corner - 0.3f);
            path.CubicTo(-9, 34 - 8.8f * full, 9, 34 - 8.8f * full, wide - 1.5f, corner - 0.3f);
            path.QuadTo(0, 33.4f, -wide + 1.5f, corner - 0.3f);
        }, blur: 0.8f);
        canvas.Glow(0, 29.8f, wide * 0.8f, lips.Lighter(0.36f).WithAlpha(isWoman ? (byte)0xD0 : (byte)0x60), 0.30f);
        canvas.Glow(0, 34.6f, wide * 0.8f, lips.Darker(0.45f).WithAlpha(isWoman ? (byte)0x90 : (byte)0x50), 0.22f);
        canvas.Glow(-1.5f, 29.8f, 7, isWoman ? new(0xD8FFF0EC) : new(0x90FFE8E0), 0.30f);
        canvas.Line(new(0x58FFF4EC), 0.9f, new(-4.6f, 38.7f + 2.3f * full), new(0, 36.9f + 2.3f * full), new(4.6f, 38.7f + 2.3f * full), 0.5f);
        canvas.Stroke(new(0xD8481618), isWoman ? 1 : 1.25f, path =>
        {
            path.MoveTo(-wide - 0.4f, corner + 0.3f);
            path.CubicTo(-8, 33.4f, -3.6f, 35.6f, 0, 34.7f);
            path.CubicTo(3.6f, 35.6f, 8, 33.4f, wide + 0.4f, corner + 0.3f);
        }, blur: 0.3f);
        foreach (var x in new[] { -1, 1 }) canvas.Glow(x * (wide + 1.4f), corner + 0.3f, 3.4f, new(0x50803428));
    }

    /// <summary>What shows of a beard on the skin, shaved or under the hair that is modelled.</summary>
    static void Stubble(SKCanvas canvas, FaceLook look)
    {
        canvas.Glow(0, 45, 21, look.Hair.WithAlpha(look.Beard == Beard.Stubble ? (byte)0x30 : (byte)0x58), 0.34f);
        if (look.Beard == Beard.Goatee)
        {
            canvas.Glow(0, 14, 14, look.Hair.WithAlpha(0x60), 1.1f);
            return;
        }
        // Short hairs grow from the ears along the jaw and around the mouth.
        var (isFull, chance) = (look.Beard != Beard.Stubble, new Random(9));
        canvas.Between(look.Hair.WithAlpha(isFull ? (byte)0x68 : (byte)0x24), Grown, blur: 3.4f, steps: 40);
        for (var hair = 0; hair < (isFull ? 2600 : 900); hair++)
        {
            var share = chance.NextSingle();
            var (low, high) = Grown(share);
            var root = Vector2.Lerp(low, high, 1.08f * MathF.Sqrt(chance.NextSingle()) - 0.04f);
            var way = new Vector2(-0.022f * root.X, -1) * (isFull ? 3 + 2 * chance.NextSingle() : 1.2f);
            var thin = Math.Clamp(5 - 10 * MathF.Abs(share - 0.5f), 0.15f, 1);                // towards the ears
            canvas.Line(look.Hair.WithAlpha((byte)(thin * (40 + chance.Next(isFull ? 110 : 60)))), 0.45f, root, root + 0.5f * way, root + way, 0.12f);
        }

        static (Vector2 Low, Vector2 High) Grown(float share)
        {
            var x = share * 108 - 54;
            var aside = MathF.Abs(x) / 54;
            return (new(x, 4 + 50 * aside * aside * aside), new(x, aside < 0.4f ? 22 + 8 * aside : 25 + 36 * MathF.Pow((aside - 0.4f) / 0.6f, 1.3f)));
        }
    }

    /// <summary>What each people's proudest paint between their brows.</summary>
    static void PaintMark(SKCanvas canvas, Mark mark)
    {
        canvas.Save();
        canvas.Translate(0, 121);
        canvas.Scale(1.05f);
        if (mark == Mark.Blossom)
            for (var petal = 0; petal < 5; petal++)
            {
                canvas.RotateDegrees(72);
                canvas.Fill(new(0xFFC02C34), path => path.AddOval(new(-1.9f, 1, 1.9f, 6.4f)));
            }
        else if (mark == Mark.Moon)
            canvas.Fill(new(0xFF6A3F96), path =>
            {
                path.MoveTo(-6, 3);
                path.CubicTo(-4, -6, 4, -6, 6, 3);
                path.CubicTo(3, -2, -3, -2, -6, 3);
                path.AddOval(new(-1.3f, 2.6f, 1.3f, 5.2f));
            });
        else if (mark == Mark.Flame)
            canvas.Fill(new(0xFFC83A1C), path =>
            {
                path.MoveTo(0, 10);
                path.CubicTo(1, 5, 5, 3, 3.4f, -2);
                path.CubicTo(2.5f, -5, -2.5f, -5, -3.4f, -2);
                path.CubicTo(-4.5f, 2, -1, 4, 0, 10);
            });
        canvas.Restore();
    }
}
