using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints a face as seen from the front, in millimetres: x from the nose, y up from the chin.</summary>
static class FacePainter
{
    /// <summary>The colour of blood, with which everything dark on skin is mixed.</summary>
    public static readonly SKColor Blood = new(0xFF823C30);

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
        // The paint ends before the ears.
        foreach (var x in new[] { -1, 1 }) canvas.Line(Aside(bare), 12, new(x * 55, 0), new(x * 65, 84), new(x * 67, 150), 4.5f);
        Hairline(canvas, look.Hair);
        if (look.Age > 0) Furrows(canvas, look.Age);
        if (look.Beard is not (Beard.None or Beard.Moustache)) Stubble(canvas, look);
        if (look.Freckles > 0) Freckles(canvas, look.Freckles);
        Nose(canvas, look);
        Mouth(canvas, look);
        new FaceForm(look).Paint(canvas);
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

    /// <summary>The colour of skin on the sides of a head, which lie in the shade of hair.</summary>
    static SKColor Aside(SKColor bare) => new((byte)(bare.Red * Head.Aside.X), (byte)(bare.Green * Head.Aside.Y), (byte)(bare.Blue * Head.Aside.Z));

    /// <summary>Paints freckles over nose and cheeks, where the sun falls.</summary>
    static void Freckles(SKCanvas canvas, float many)
    {
        var chance = new Random(3);
        for (var i = 0; i < 80 * many; i++)
        {
            var (aside, down) = (2 * chance.NextSingle() - 1, chance.NextSingle() + chance.NextSingle() - 1);
            canvas.Glow(aside * 46, 72 - 8 * MathF.Abs(aside) + down * 10, 0.7f + chance.NextSingle() * 0.7f, new SKColor(0x9A4E2C)
                .WithAlpha((byte)(60 + chance.Next(80))));
        }
    }

    static void Scar(SKCanvas canvas)
    {
        foreach (var (top, end) in new[] { (116f, 101f), (77f, 60f) })                       // the scar leaves out the eye
        {
            canvas.Line(Blood.WithAlpha(0x88), 2.2f, new(43 - (116 - top) * 0.1f, top), new(40, (top + end) / 2), new(41, end), 0.7f);
            canvas.Line(new(0xA0F0CCBC), 0.8f, new(43 - (116 - top) * 0.1f, top), new(40, (top + end) / 2), new(41, end), 0.3f);
        }
    }

    /// <summary>Paints the colours of skin: red in the cheeks and on the nose, where it is thin, cooler and darker at jaw and temples.</summary>
    static void Skin(SKCanvas canvas, bool isWoman)
    {
        canvas.Glow(0, -5, 46, new(0x48A04C40), 0.32f);                                                    // the face turns away under the chin
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Glow(x * 64, 78, 26, new(0x34985044), 1.9f);                                            // the face turns away towards the ears
            canvas.Line(new(isWoman ? 0x7098584Eu : 0x7C7C4C48u), 17, new(x * 59, 62), new(x * 48, 40), new(x * 26, 7), 7);     // along the jaw
            canvas.Line(new(isWoman ? 0x38A06860u : 0x30805850u), 12, new(x * 60, 138), new(x * 58, 118), new(x * 62, 98), 7);          // the temple
            canvas.Line(new(isWoman ? 0x46E04848u : 0x38C84C3Cu), 13, new(x * 33, 66), new(x * 42, 68), new(x * 54, 80), 6.5f);  // up along the bone
            if (isWoman) canvas.Line(new(0x3C985048), 10, new(x * 59, 114), new(x * 56, 80), new(x * 51, 42), 5);      // hair shades it
            canvas.Glow(x * 35, 73, 12, new(0x38FFF0E6), 0.40f);                                          // the cheek bone
        }
        canvas.Glow(0, 118, 30, new(0x20FFF4E8), 0.6f);
        if (isWoman) canvas.Glow(0, 152, 72, new(0x80A04C38), 0.48f);                                       // her fringe shades the forehead
        canvas.Glow(0, 11, 10, new(0x28FFF0E6), 0.8f);
        if (!isWoman) canvas.Glow(0, 20, 54, new(0x1C685C60), 0.60f);                                       // the shade of a shaved beard
        canvas.Glow(0, 64, 13, new(isWoman ? 0x1CE85C50u : 0x48C85040u), 0.8f);
        if (isWoman) canvas.Glow(0, 8, 14, new(0x34F06058), 0.7f);
    }

    /// <summary>Paints short hairs before the hairline, which would be a hard edge without them.</summary>
    static void Hairline(SKCanvas canvas, SKColor hair)
    {
        const int Hairs = 620, First = 116;
        foreach (var (shade, wide, blur, above) in new[] { (new SKColor(0x5C84443A), 30f, 8f, 0.004f),
            (hair.Mixed(new(0xFF8A5444), 0.45f).WithAlpha(0x78), 11f, 4.0f, 0.022f),
            (hair.Darker(0.75f), 12f, 2.4f, 0.046f) }) canvas.Stroke(shade, wide, path =>
        {
            for (var degrees = First; degrees <= 360 - First; degrees += 4)
            {
                var place = At(degrees, -above);
                if (degrees == First) path.MoveTo(place.X, place.Y);
                else path.LineTo(place.X, place.Y);
            }
        }, blur);
        var chance = new Random(11);
        for (var i = 0; i < Hairs; i++)
        {
            var degrees = First + (360 - 2 * First) * (i + chance.NextSingle()) / Hairs;
            // Hairs stand in tufts, with skin between them.
            var (aside, before, tuft) = ((degrees - 180) / 64, chance.NextSingle(), 0.5f + 0.5f * PatternPainter.Noise(degrees / 2.6f, 3));
            // At the corners of the forehead hairs grow farther into it, so that it ends in a soft arch.
            var corner = 0.045f * MathF.Exp(-MathF.Pow((MathF.Abs(degrees - 180) - 36) / 15, 2));
            var (root, tip) = (At(degrees, 0.010f + (0.050f + corner) * before * (0.20f + tuft * tuft) + 0.3f * corner),
                At(degrees + (5 + 9 * chance.NextSingle()) * aside + 14 * (chance.NextSingle() - 0.5f), -0.045f));
            var over = (root + tip) / 2 + new Vector2(chance.NextSingle() - 0.5f, 0.8f);
            // Each hair begins thin and pale.
            foreach (var (from, wide, dark) in new[] { (0f, 0.34f, 30), (0.3f, 0.5f, 60), (0.6f, 0.65f, 90) })
                canvas.Line(hair.WithAlpha((byte)(dark * (0.45f + 0.75f * tuft) + chance.Next(30))), wide, Vector2.Lerp(root, tip, from),
                    Vector2.Lerp(over, tip, from), tip, 0.18f);
        }

        static Vector2 At(float degrees, float below)
        {
            var place = Head.Scalp(Hair.Hairline(degrees) - below, degrees) * 1000;
            return new(place.X, place.Y);
        }
    }

    /// <summary>Paints what years, weather and laughter leave behind.</summary>
    static void Furrows(SKCanvas canvas, float age)
    {
        var line = new SKColor(0x00683828u).WithAlpha((byte)(110 * age));
        foreach (var x in new[] { -1, 1 })
        {
            canvas.Line(line, 1.8f, new(x * 14, 56), new(x * 22, 49), new(x * 24, 37), 1.3f);
            canvas.Line(line, 1.1f, new(x * 3.4f, 113), new(x * 4.2f, 109), new(x * 3.4f, 104), 0.6f);
            canvas.Glow(x * 40, 50, 15, line.WithAlpha((byte)(80 * age)), 1.2f);
        }
        if (age < 0.5f) return;
        for (var row = 0; row < 3; row++)
            canvas.Line(line, 1.1f, new(-29 + row * 5, 121 + row * 7), new(-4 + row * 3, 127 + row * 6), new(28 - row * 2, 120 + row * 7), 0.9f);
    }

    /// <summary>Paints only those parts of the nose that are too small to be modelled.</summary>
    static void Nose(SKCanvas canvas, FaceLook look)
    {
        var strong = look.IsWoman ? 0.80f : 0.90f;
        var (under, nostril, wing) = look.IsWoman ? (0x50, 0x64, 0x14) : (0x78, 0xB0, 0x38);
        canvas.Save();
        canvas.Translate(0, look.NoseRise);
        canvas.Glow(0, 47.5f, 12, Blood.WithAlpha((byte)(under * strong)), 0.40f);                           // the nose's shadow on the lip
        var wide = look.NoseBreadth;
        foreach (var x in new[] { -wide, wide })
        {
            canvas.Fill(new SKColor(look.IsWoman ? 0xFF7C2C22u : 0xFF4A1A16u).WithAlpha((byte)(nostril * strong)), path =>
            {
                path.MoveTo(x * 2.7f, 50.6f);
                path.QuadTo(x * 5.0f, 53.6f, x * 8.2f, 51.6f);
                path.QuadTo(x * 5.8f, 49.9f, x * 2.7f, 50.6f);
            }, blur: 0.4f);
            canvas.Line(Blood.WithAlpha((byte)(wing * strong)), 1.8f, new(x * 9.8f, 50.5f),
                new(x * 13.6f, 52.4f), new(x * 12.6f, 57.5f), 1.1f);
        }
        // A slim nose shows by the light on its ridge; a man's has sides as well.
        var (ridge, narrow, tip) = look.IsWoman ? (0x78, 1.5f, 61f) : (0x88, 1.7f, 59f);
        foreach (var x in new[] { -1, 1 })
            canvas.Line(Blood.WithAlpha(look.IsWoman ? (byte)0x24 : (byte)0x44), 4, new(x * 7, 96), new(x * 5.6f, 80), new(x * 7.5f, 62), 1.6f);
        canvas.Line(new SKColor(0xFFFFF6EE).WithAlpha((byte)ridge), narrow, new(0, 95), new(0, 80), new(0, tip + 4), 0.8f);
        canvas.Glow(0, tip, look.IsWoman ? 2.8f : 3.6f, new(0x80FFF8F2), 0.8f);
        canvas.Restore();
    }

    static void Mouth(SKCanvas canvas, FaceLook look)
    {
        var isWoman = look.IsWoman;
        var lips = isWoman ? look.Lips.Mixed(new(0xFFC0716A), 0.38f) : look.Lips.Mixed(new(0xFFA85650), 0.50f);     // women's lips are painted
        if (look.Beard == Beard.Full) lips = lips.Darker(0.45f);                                // bright lips between dark hair would look like teeth
        var (wide, line, smile) = (look.MouthHalf, look.MouthLine(0), Math.Max(look.Smile, 0));
        canvas.Glow(0, line, wide + 6, Blood.WithAlpha(0x18), 0.55f);
        var belowLip = isWoman ? 0x88 : look.Beard == Beard.Full ? 0x30 : 0x68;
        canvas.Glow(0, line - 11.5f, 14, Blood.WithAlpha((byte)belowLip), 0.36f);                     // below the lower lip
        var opaque = isWoman ? (byte)0xFF : (byte)0xD8;
        canvas.Between(lips.Darker(0.34f).WithAlpha((byte)(0.84f * opaque)), share => Edges(share, 0, 0.98f), blur: 0.5f, steps: 40);
        canvas.Between(lips.WithAlpha((byte)(0.84f * opaque)), share => Edges(share, -0.98f, 0), blur: 0.5f, steps: 40);
        canvas.Between(lips.Darker(0.14f).WithAlpha((byte)(0.55f * opaque)),
            share => Edges(0.08f + 0.84f * share, -0.62f, 0.66f), blur: 1.5f, steps: 40);
        canvas.Glow(0, line - 4.2f, wide * 0.66f, lips.Lighter(0.42f).WithAlpha(isWoman ? (byte)0xA8 : (byte)0x70), 0.30f);
        if (look.Beard != Beard.Full) canvas.Glow(0, line - 3.4f, 6, new(isWoman ? 0xC8FFF4F0u : 0x48FFE8E0u), 0.19f);
        // they are deepest where they meet
        canvas.Between(lips.Darker(0.60f).WithAlpha(isWoman ? (byte)0x68 : (byte)0x50), share => Edges(share, -0.22f, 0.30f), blur: 1.1f, steps: 40);
        canvas.Between(new(isWoman ? 0xC8561C20u : 0xC8562224u),
            share => Edges(0.05f + 0.90f * share, -0.08f, 0.09f), blur: 0.5f, steps: 40);
        canvas.Stroke(new(isWoman ? 0xB0521A1Eu : 0xC04C1E1Cu), 0.75f, path =>
        {
            path.MoveTo(-wide, look.MouthLine(-wide));
            for (var x = 1 - wide; x < wide; x++) path.LineTo(x, look.MouthLine(x));
            path.LineTo(wide, look.MouthLine(wide));
        }, blur: 0.35f);
        foreach (var x in new[] { -wide - 0.4f, wide + 0.4f })
            canvas.Glow(x, look.MouthLine(x) + 0.5f, 2.4f + 0.25f * smile, Blood.WithAlpha((byte)((isWoman ? 0x34 : 0x48) + 12 * smile)));

        (Vector2 Low, Vector2 High) Edges(float share, float low, float high)
        {
            var x = (2 * share - 1) * wide;
            var (upper, lower) = look.LipHeights(x);
            var middle = look.MouthLine(x);
            return (new(x, middle + low * lower), new(x, middle + high * upper));
        }
    }

    /// <summary>Paints the beard's shade on the skin, whether it is shaved or lies under modelled hair.</summary>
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
        // Under a full beard skin is as dark as the modelled hair over it.
        canvas.Between(look.Hair.WithAlpha(isFull ? (byte)0xD0 : (byte)0x48), Grown, blur: 3.2f, steps: 40);
        if (isFull)
            canvas.Between(look.Hair.WithAlpha(0x58), share => (Grown(share).Low, Grown(share).High + new Vector2(0, 5)), blur: 8, steps: 40);
        for (var hair = 0; hair < (isFull ? 4200 : 2600); hair++)
        {
            var share = chance.NextSingle();
            var (low, high) = Grown(share);
            var up = (isFull ? 1.9f : 1.08f) * MathF.Sqrt(chance.NextSingle()) - 0.04f;
            var root = Vector2.Lerp(low, high, up);
            var way = new Vector2(-0.022f * root.X, -1) * (isFull ? 3 + 2 * chance.NextSingle() : 1.2f);
            // Hairs are thinner towards the ears and the cheeks.
            var thin = Math.Clamp(4.2f - 10 * MathF.Abs(share - 0.5f), 0.1f, 1) * Math.Clamp(1.9f - up, 0, 1);
            canvas.Line(look.Hair.WithAlpha((byte)(thin * (isFull ? 40 + chance.Next(110) : 16 + chance.Next(30)))), 0.45f, root,
                root + 0.5f * way, root + way, 0.12f);
        }

        if (isFull) Whiskers(canvas, look, chance);

        static (Vector2 Low, Vector2 High) Grown(float share)
        {
            var x = share * 108 - 54;
            var aside = MathF.Abs(x) / 54;
            return (new(x, 4 + 50 * aside * aside * aside), new(x, aside < 0.4f ? 22 + 8 * aside : 25 + 36 * MathF.Pow((aside - 0.4f) / 0.6f, 1.3f)));
        }
    }

    /// <summary>Paints the beard over the lip, which runs into the rest beside the mouth.</summary>
    static void Whiskers(SKCanvas canvas, FaceLook look, Random chance)
    {
        var corner = look.MouthHalf;
        var line = Tailor.Curve([new(1.5f, 42.6f, 0), new(7, 43, 0), new(13, 41.8f, 0), new(19, 40.4f, 0), new(corner + 4, 38, 0),
            new(corner + 8.5f, 31, 0), new(corner + 8, 21, 0)], steps: 4);
        foreach (var side in new[] { 1, -1 })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            canvas.Stroke(look.Hair.WithAlpha(0x78), 5, path =>
            {
                path.MoveTo(line[0].X, line[0].Y);
                foreach (var point in line) path.LineTo(point.X, point.Y);
            }, blur: 1.7f);
            for (var hair = 0; hair < 420; hair++)
            {
                var place = chance.Next(line.Count - 1);
                var from = Vector3.Lerp(line[place], line[place + 1], chance.NextSingle());
                var along = Vector3.Normalize(line[place + 1] - line[place]);
                var way = new Vector2(along.X, along.Y - 0.45f) * (2.4f + 1.6f * chance.NextSingle());
                var off = (chance.NextSingle() + chance.NextSingle() - 1) * 3.6f;
                var root = new Vector2(from.X - along.Y * off, from.Y + along.X * off);
                canvas.Line(look.Hair.Darker(0.3f).WithAlpha((byte)(70 + chance.Next(130))), 0.5f,
                    root, root + 0.5f * way + new Vector2(0, 0.3f), root + way, 0.12f);
            }
            canvas.Restore();
        }
    }

    /// <summary>Paints the signs of each people: between the brows, and on warriors' cheeks.</summary>
    static void PaintMark(SKCanvas canvas, Mark mark)
    {
        if (mark == Mark.Stripes)
            foreach (var x in new[] { -1, 1 })
                for (var row = 0; row < 2; row++)
                {
                    var low = 67 - 7 * row;
                    canvas.Line(new(0xD8B02418), 3.4f, new(x * 27, low), new(x * 38, low), new(x * (51 - 2 * row), low + 7), 0.4f);
                }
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
