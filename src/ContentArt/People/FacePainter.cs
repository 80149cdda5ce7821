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
        canvas.Glow(0, 122, 34, new(0x30FFF0DC), 0.6f);
        canvas.Glow(0, 10, 11, new(0x38FFF0DC), 0.8f);
        canvas.Glow(0, -5, 46, new(0x50A04C38), 0.32f);                                                    // it turns away under the chin
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Glow(x * 66, 80, 26, new(0x40A04C34), 1.9f);                                            // and towards the ears
            canvas.Glow(x * 37, 64, 21, isWoman ? new(0x4CFF8078) : new(0x30DC5840), 0.68f);
            canvas.Glow(x * 36, 72, 13, new(0x48FFEEDC), 0.45f);                                          // the cheek bone
            canvas.Glow(x * 21, 56, 11, new(0x1CA85038), 1.3f);                                            // between nose and cheek
            if (!isWoman) canvas.Line(new(0x40984C38), 14, new(x * 61, 60), new(x * 48, 46), new(x * 36, 22), 6);               // below the cheek bone
            canvas.Line(isWoman ? new(0x30B06850) : new(0x48985440), 14, new(x * 60, 138), new(x * 59, 118), new(x * 62, 92), 6);   // the temple
            canvas.Line(isWoman ? new(0x24B05C48) : new(0x34904430), 6, new(x * 13, 100), new(x * 9, 88), new(x * 9.5f, 66), 2.6f);   // the flanks of the nose
        }
        if (!isWoman) canvas.Glow(0, 20, 54, new(0x28586068), 0.60f);                                       // what he shaved this morning
        canvas.Glow(0, 64, 26, isWoman ? new(0x2CEE6458) : new(0x2CCC5840), 0.4f);
        canvas.Glow(0, 57, 9, isWoman ? new(0x48E8604C) : new(0x40C05840), 0.8f);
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
        canvas.Line(new(0x40FFF2E2), 4, new(0, 96), new(0, 82), new(0, 66), 2.4f);
        canvas.Glow(0, 48, 13, new(look.IsWoman ? 0x48A04C38u : 0x608C4030), 0.42f);                        // its shadow on the lip
        var wide = 1 + look.NoseWidth;
        foreach (var x in new[] { -wide, wide })
        {
            canvas.Line(new(look.IsWoman ? 0xB0682418u : 0xC0501C12), 1.8f, new(x * 2.6f, 50.6f), new(x * 5.4f, 52.4f), new(x * 8, 51), 0.7f);       // nostrils
            canvas.Line(new(look.IsWoman ? 0x508C4432u : 0x80783428), 1.8f, new(x * 9.6f, 50), new(x * 14.6f, 52.4f), new(x * 13, 59.5f), 1);
        }
        canvas.Glow(0, 59.5f, 4.4f, new(0x78FFF6EC), 0.8f);
    }

    static void Mouth(SKCanvas canvas, FaceLook look)
    {
        var isWoman = look.IsWoman;
        var lips = isWoman ? look.Lips.Mixed(new(0xFFC4706A), 0.35f) : look.Lips.Mixed(new(0xFFC08070), 0.45f);          // only women paint them, and thinly
        var (wide, line) = (look.MouthHalf, look.MouthLine(0));
        canvas.Glow(0, line, wide + 7, new(isWoman ? 0x38E07068u : 0x28A05040), 0.55f);
        canvas.Glow(0, line - 11.5f, 13, new(isWoman ? 0x50A84C38u : 0x78904838), 0.34f);                                // below the lower lip
        canvas.Between(lips.Darker(0.16f).WithAlpha(isWoman ? (byte)0xF0 : (byte)0xB0), share => Edges(share, 0, 1), blur: 0.9f, steps: 40);
        canvas.Between(lips.WithAlpha(isWoman ? (byte)0xF0 : (byte)0xA0), share => Edges(share, -1, 0), blur: 0.9f, steps: 40);
        canvas.Glow(0, line - 4.2f, wide * 0.72f, lips.Lighter(0.34f).WithAlpha(isWoman ? (byte)0xB0 : (byte)0x50), 0.28f);
        canvas.Glow(-2, line - 4, 6.5f, new(isWoman ? 0xC0FFF2EEu : 0x48FFE8E0), 0.30f);
        foreach (var x in new[] { -5, 5 }) canvas.Glow(x, line + 4.6f, 5, new(isWoman ? 0x50FFE8E4u : 0x28FFE8E0), 0.3f);
        canvas.Stroke(new(isWoman ? 0xC0601C20u : 0xC0582820), isWoman ? 1.1f : 1.2f, Meeting, blur: 0.45f);
        canvas.Stroke(new(isWoman ? 0x50701C20u : 0x50582820), 3.4f, Meeting, blur: 1.4f);                               // the upper lip's shade
        foreach (var x in new[] { -wide, wide }) canvas.Glow(x, look.MouthLine(x), 3.2f, new(0x58803428));

        (Vector2 Low, Vector2 High) Edges(float share, int low, int high)
        {
            var x = (2 * share - 1) * wide;
            var (upper, lower) = look.LipHeights(x);
            var middle = look.MouthLine(x);
            return (new(x, middle + low * lower), new(x, middle + high * upper));
        }

        void Meeting(SKPathBuilder path)
        {
            for (var step = -20; step <= 20; step++)
            {
                var x = step * wide / 20;
                if (step == -20) path.MoveTo(x, look.MouthLine(x));
                else path.LineTo(x, look.MouthLine(x));
            }
        }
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
