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
        canvas.Clear(new((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16)));
        canvas.Translate(PatternExtensions.FaceWidth / 2f, PatternExtensions.FaceHeight * (1 - Head.PaintedBelowChin / Head.PaintedHeight));
        canvas.Scale(PatternExtensions.FaceWidth / (Head.PaintedWidth * 1000), PatternExtensions.FaceHeight / (Head.PaintedHeight * -1000));

        Skin(canvas, look.IsWoman);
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
        if (look.HasMole) canvas.Glow(-38, 88, 1.5f, new(0xE0401C16));
        canvas.Restore();
    }

    /// <summary>Over the nose and the cheeks, where the sun falls.</summary>
    static void Freckles(SKCanvas canvas, float many)
    {
        var chance = new Random(3);
        for (var i = 0; i < 90 * many; i++)
        {
            var (aside, down) = (2 * chance.NextSingle() - 1, chance.NextSingle() + chance.NextSingle() - 1);
            canvas.Glow(aside * 52, 86 - 10 * MathF.Abs(aside) + down * 14, 0.8f + chance.NextSingle() * 0.9f, new SKColor(0x9A4E2C).WithAlpha((byte)(90 + chance.Next(90))));
        }
    }

    static void Scar(SKCanvas canvas)
    {
        canvas.Line(new(0x70803028), 3.2f, new(44, 140), new(39, 112), new(45, 74), 0.8f);
        canvas.Line(new(0xD0F2C8B4), 1.5f, new(44, 139), new(39, 112), new(45, 75), 0.4f);
    }

    /// <summary>Light on what stands out, warm shade in the hollows, blood in the cheeks.</summary>
    static void Skin(SKCanvas canvas, bool isWoman)
    {
        canvas.Glow(0, 150, 46, new(0x34FFF2E0), 0.6f);
        canvas.Glow(0, 13, 16, new(0x38FFF2E0), 0.8f);
        var blush = isWoman ? new SKColor(0x30E8685C) : new SKColor(0x38C05840);
        canvas.Glow(0, 30, 17, new(0x40904838), 0.32f);
        foreach (var x in new[] { -1, 1 })
        {
            var blood = isWoman ? new SKColor(0x48E8685C) : new SKColor(0x2CB85840);
            canvas.Line(blood, 15, new(x * 34, 76), new(x * 48, 82), new(x * 62, 96), 7);
            canvas.Line(new(0x50FFF4E8), 6, new(x * 38, 93), new(x * 48, 94), new(x * 57, 102), 3.2f);     // on the cheekbone
            canvas.Line(isWoman ? new(0x26805058) : new(0x40704840), 11, new(x * 60, 66), new(x * 50, 46), new(x * 33, 26), 6);
            canvas.Line(new(0x24607088), 9, new(x * 52, 40), new(x * 38, 20), new(x * 16, 8), 5);          // the jaw looks away from the sun
            canvas.Line(new(0x58904838), 5, new(x * 11.5f, 124), new(x * 7.5f, 110), new(x * 9, 82), 2.2f);
        }
        canvas.Glow(0, 74, 13, blush, 0.8f);
    }

    /// <summary>No hair begins at a line: short ones stand before it, and the skin between them is darker.</summary>
    static void Hairline(SKCanvas canvas, SKColor hair)
    {
        const int Hairs = 760, First = 116;
        canvas.Stroke(hair.WithAlpha(0x60), 8, path =>
        {
            for (var degrees = First; degrees <= 360 - First; degrees += 4)
            {
                var place = At(degrees, -0.004f);
                if (degrees == First) path.MoveTo(place.X, place.Y);
                else path.LineTo(place.X, place.Y);
            }
        }, blur: 3.2f);
        var chance = new Random(11);
        for (var i = 0; i < Hairs; i++)
        {
            var degrees = First + (360 - 2 * First) * (i + chance.NextSingle()) / Hairs;
            var (aside, before) = ((degrees - 180) / 64, chance.NextSingle());
            var (root, tip) = (At(degrees, 0.004f + 0.046f * before * before * before), At(degrees + 5 * aside, -0.030f));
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
        var line = new SKColor(0x00683828u).WithAlpha((byte)(170 * age));
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Line(line, 1.5f, new(x * 15, 73), new(x * 24, 62), new(x * 27, 46), 0.9f);
            canvas.Line(line, 1.2f, new(x * 3.5f, 134), new(x * 4.5f, 129), new(x * 3.6f, 123), 0.7f);
            canvas.Glow(x * 42, 64, 18, line.WithAlpha((byte)(80 * age)), 1.2f);
        }
        if (age < 0.5f) return;
        for (var row = 0; row < 3; row++)
            canvas.Line(line, 1.3f, new(-31 + row * 5, 146 + row * 8), new(-4 + row * 3, 153 + row * 7), new(30 - row * 2, 145 + row * 8), 1.1f);
    }

    /// <summary>The nose is modelled; only what is too small for that is painted.</summary>
    static void Nose(SKCanvas canvas, FaceLook look)
    {
        canvas.Line(new(0x70FFF6EA), 3.4f, new(0, 116), new(0, 95), new(0, 80), 1.3f);
        canvas.Glow(0, 75, 5, new(0x98FFF6EA));
        canvas.Glow(0, 64.5f, 13, new(0x68843C2E), 0.42f);
        var wide = 1 + look.NoseWidth;
        foreach (var x in new[] { -wide, wide })
        {
            canvas.Line(new(0xC8482018), 2.2f, new(x * 3.2f, 66.6f), new(x * 5.6f, 69), new(x * 8.4f, 67), 0.55f);
            canvas.Line(new(0xA0783428), 1.4f, new(x * 9.4f, 66.2f), new(x * 15.6f, 69.5f), new(x * 11.6f, 77), 0.7f);
            canvas.Glow(x * 9.8f, 72, 3.2f, new(0x50FFF0E4));
        }
    }

    static void Mouth(SKCanvas canvas, FaceLook look)
    {
        var isWoman = look.IsWoman;
        var wide = (isWoman ? 20 : 22) * (1 + look.MouthWidth);
        var full = (isWoman ? 0.98f : 0.68f) + look.Fullness;
        var corner = 46.6f + look.Smile;
        canvas.Glow(0, 34.5f, 13, new(0x58803828), 0.35f);
        canvas.Fill(look.Lips.Darker(0.14f), path =>
        {
            path.MoveTo(-wide, corner);
            path.CubicTo(-11, 47 + 4.4f * full, -4.5f, 49 + 4.2f * full, 0, 48.5f + 2.6f * full);
            path.CubicTo(4.5f, 49 + 4.2f * full, 11, 47 + 4.4f * full, wide, corner);
            path.QuadTo(0, 43.5f, -wide, corner);
        }, blur: 0.6f);
        canvas.Fill(look.Lips, path =>
        {
            path.MoveTo(-wide + 1.5f, corner - 0.4f);
            path.CubicTo(-10, 45 - 9.4f * full, 10, 45 - 9.4f * full, wide - 1.5f, corner - 0.4f);
            path.QuadTo(0, 44.5f, -wide + 1.5f, corner - 0.4f);
        }, blur: 0.6f);
        canvas.Glow(0, 41.6f, 10, isWoman ? new(0x90FFE8E0) : new(0x48FFE8E0), 0.26f);
        canvas.Line(new(0x50FFF0E8), 1, new(-5.5f, 50.5f + 2.6f * full), new(0, 48.4f + 2.6f * full), new(5.5f, 50.5f + 2.6f * full), 0.6f);
        canvas.Stroke(new(0xD0481C1A), 1.15f, path =>
        {
            path.MoveTo(-wide - 0.6f, corner + 0.3f);
            path.CubicTo(-9, 44.6f, -4, 47, 0, 46);
            path.CubicTo(4, 47, 9, 44.6f, wide + 0.6f, corner + 0.3f);
        }, blur: 0.35f);
        foreach (var x in new[] { -1, 1 }) canvas.Glow(x * (wide + 1.5f), corner, 4, new(0x60803828));
    }

    /// <summary>What shows of a beard on the skin, shaved or under the hair that is modelled.</summary>
    static void Stubble(SKCanvas canvas, FaceLook look)
    {
        canvas.Glow(0, 57, 24, look.Hair.WithAlpha(look.Beard == Beard.Stubble ? (byte)0x48 : (byte)0x60), 0.36f);
        if (look.Beard == Beard.Goatee)
        {
            canvas.Glow(0, 20, 17, look.Hair.WithAlpha(0x60), 1.1f);
            return;
        }
        // It grows from the ears along the jaw and around the mouth.
        var thick = look.Beard == Beard.Stubble ? 0x40u : 0xD0u;
        canvas.Between(look.Hair.WithAlpha((byte)thick), share =>
        {
            var x = share * 140 - 70;
            var aside = MathF.Abs(x) / 70;
            return (new(x, -12), new(x, aside < 0.4f ? 31 + 8 * aside : 34 + 60 * MathF.Pow((aside - 0.4f) / 0.6f, 1.6f)));
        }, blur: 2.6f, steps: 40);
    }

    /// <summary>What each people's proudest paint between their brows.</summary>
    static void PaintMark(SKCanvas canvas, Mark mark)
    {
        canvas.Save();
        canvas.Translate(0, 148);
        canvas.Scale(1.35f);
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
