using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints the left eye with its lids, lashes and brow, in millimetres from nose and chin. The canvas may be mirrored for the right one.</summary>
/// <param name="lit">The side that light comes from: it does not change with the eye.</param>
sealed class EyePainter(SKCanvas canvas, FaceLook look, int lit)
{
    readonly bool isWoman = look.IsWoman;

    static readonly SKColor lash = new(0xFF1A100E);

    readonly Vector2 middle = FaceLook.EyePlace;

    public void Paint()
    {
        Socket();
        Ball();
        Lids();
        Brow();
    }

    /// <summary>The hollow in which the eye lies, and the colour on its lid.</summary>
    void Socket()
    {
        canvas.Glow(middle.X - 17, middle.Y + 5, 12, new(0x48803C30));
        canvas.Glow(middle.X, middle.Y + 9, 22, look.Shadow.WithAlpha(isWoman ? (byte)0x70 : (byte)0x38), 0.5f);
        if (isWoman) canvas.Glow(middle.X + 19, middle.Y + 5, 12, look.Shadow.WithAlpha(0x78), 0.7f);
        canvas.Glow(middle.X, middle.Y - 11, 18, new(0x28904838), 0.35f);
        if (look.Age > 0)
        {
            var line = new SKColor(0x703C30u).WithAlpha((byte)(150 * look.Age));
            canvas.Line(line, 1.1f, new(middle.X - 13, middle.Y - 9), new(middle.X, middle.Y - 15), new(middle.X + 13, middle.Y - 9), 0.7f);
            for (var fold = -1; fold <= 1; fold++)
                canvas.Line(line, 0.8f, new(middle.X + 23, middle.Y + fold * 2), new(middle.X + 27, middle.Y + fold * 4), new(middle.X + 31, middle.Y + fold * 8), 0.5f);
        }
    }

    /// <summary>White, iris and pupil, and the light in them. The upper lid throws its shade on all of it.</summary>
    void Ball()
    {
        using var builder = new SKPathBuilder();
        builder.AddBetween(share => (look.Eye(share).Lower, look.Eye(share).Upper));
        using var shape = builder.Detach();
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(new(0xFFF4EEE8));
        canvas.Glow(middle.X - 17, middle.Y - 2, 7, new(0x90D08074));
        canvas.Glow(middle.X + 19, middle.Y, 8, new(0x60B08078));

        var radius = isWoman ? 6.4f + look.Openness * 0.20f : 5.6f + look.Openness * 0.17f;          // the lids always cover a little of it
        var (x, y) = (middle.X - 0.6f, middle.Y + look.Openness * 0.14f + (isWoman ? 0.5f : 0.2f));
        using (var iris = new SKPaint { IsAntialias = true })
        {
            // Light falls in from above and glows on the far side of the iris, below.
            iris.Shader = SKShader.CreateRadialGradient(new(x, y - radius * 0.55f), radius * 1.6f,
                [look.Iris.Lighter(0.55f), look.Iris.Lighter(0.18f), look.Iris, look.Iris.Darker(0.65f)], [0, 0.3f, 0.6f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius, iris);
        }
        for (var fibre = 0; fibre < 30; fibre++)
        {
            var (sin, cos) = MathF.SinCos(fibre * MathF.Tau / 30);
            var (from, to) = (new Vector2(x + sin * radius * 0.45f, y + cos * radius * 0.45f), new Vector2(x + sin * radius * 0.88f, y + cos * radius * 0.88f));
            canvas.Line((fibre % 3 == 0 ? look.Iris.Darker(0.6f) : look.Iris.Lighter(0.5f)).WithAlpha(0x50), 0.45f, from, (from + to) / 2, to, 0.15f);
        }
        canvas.Stroke(look.Iris.Darker(0.75f), 1.2f, path => path.AddOval(Circle(x, y, radius - 0.4f)), blur: 0.3f);
        canvas.Fill(new(0xFF0A0607), path => path.AddOval(Circle(x, y + 0.4f, radius * 0.42f)), blur: 0.25f);
        canvas.Stroke(new(0x98281418), 6.5f, path => Follow(path, 0), blur: 1.5f);
        canvas.Fill(new(0xFFFFFFFF), path => path.AddOval(Circle(x + lit * radius * 0.36f, y + radius * 0.34f, radius * 0.25f)), blur: 0.12f);
        canvas.Restore();
    }

    static SKRect Circle(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);

    void Follow(SKPathBuilder path, float above, float from = 0, float to = 1)
    {
        for (var step = 0; step <= 20; step++)
        {
            var (upper, _) = look.Eye(from + (to - from) * step / 20);
            if (step == 0) path.MoveTo(upper.X, upper.Y + above);
            else path.LineTo(upper.X, upper.Y + above);
        }
    }

    /// <summary>Lashes grow thicker outwards and end in a wing.</summary>
    void Lids()
    {
        var (thick, wing) = isWoman ? (3.5f, new Vector2(5.8f, 3.8f)) : (2.8f, new Vector2(2.8f, 0.8f));
        var tip = look.Eye(1).Upper + wing;
        canvas.Between(lash, share =>
        {
            if (share > 0.9f) return (Vector2.Lerp(look.Eye(0.9f).Upper, tip, (share - 0.9f) * 10), Vector2.Lerp(Above(0.9f), tip, (share - 0.9f) * 10));
            return (look.Eye(share).Upper, Above(share));
        }, blur: 0.3f);
        for (var hair = 0; hair < (isWoman ? 5 : 0); hair++)
        {
            var share = 0.68f + 0.26f * hair / 4;
            var (root, long_) = (Above(share), 1 + 3 * share * share);
            canvas.Line(lash.WithAlpha(0xC0), 0.5f, root, root + new Vector2(0.25f, 0.7f) * long_, root + new Vector2(0.75f * share, 0.9f) * long_, 0.15f);
        }
        canvas.Stroke(new(0x90583028), isWoman ? 1 : 0.9f, path =>
        {
            for (var step = 0; step <= 12; step++)
            {
                var (_, lower) = look.Eye(0.25f + 0.75f * step / 12);
                if (step == 0) path.MoveTo(lower.X, lower.Y);
                else path.LineTo(lower.X, lower.Y);
            }
        }, blur: 0.35f);
        canvas.Stroke(new(0xB0703428), 1.1f, path => Follow(path, isWoman ? 5.2f : 4.2f, 0.1f, 0.97f), blur: 0.45f);      // the fold over the lid

        Vector2 Above(float share) => look.Eye(share).Upper + new Vector2(0, 0.5f + thick * MathF.Sqrt(share));
    }

    /// <summary>Single hairs over a soft shade: they stand up at the nose and lie down outwards.</summary>
    void Brow()
    {
        const int Hairs = 64;
        canvas.Between(look.Hair.WithAlpha(isWoman ? (byte)0x78 : (byte)0xA0), Along, blur: 1);
        var chance = new Random(5);
        for (var hair = 0; hair < Hairs; hair++)
        {
            var share = (float)hair / Hairs;
            var (low, high) = Along(share);
            var root = Vector2.Lerp(low, high, 0.7f * chance.NextSingle() - 0.05f);
            var (_, over) = Along(Math.Min(share + 0.05f + 0.12f * share, 1));
            var tip = Vector2.Lerp(root + new Vector2(1 + 5 * share, 0.6f * look.Brow * (1 - share)), over, 0.55f);
            canvas.Line(look.Hair.WithAlpha((byte)(110 + chance.Next(120))), 0.65f, root, (root + tip) / 2 + new Vector2(-0.3f, 0.3f), tip, 0.12f);
        }

        (Vector2 Low, Vector2 High) Along(float share)
        {
            var low = new Vector2(12.5f + 41 * share, (isWoman ? 131 : 126) - look.Frown * (1 - share)
                + look.Arch * MathF.Sin(MathF.PI * MathF.Pow(share, 1.35f) * 0.94f) + look.Slant * 0.16f * share);
            return (low, low + new Vector2(0, look.Brow * (share < 0.15f ? 0.62f + share * 2.5f : 1.03f - 0.98f * MathF.Pow(share, 1.7f))));
        }
    }
}
