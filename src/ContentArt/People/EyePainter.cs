using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>Paints the left eye with its lids, lashes and brow, in millimetres from nose and chin. The canvas may be mirrored for the right one.</summary>
/// <param name="lit">The side that light comes from: it does not change with the eye.</param>
sealed class EyePainter(SKCanvas canvas, FaceLook look, int lit)
{
    readonly bool isWoman = look.IsWoman;

    static readonly SKColor lash = new(0xFF1C1210);

    readonly Vector2 middle = FaceLook.EyePlace;

    public void Paint()
    {
        Socket();
        Ball();
        Lids();
        Brow();
    }

    /// <summary>The hollow in which the eye lies, deepest beside the nose, and the colour on its lid.</summary>
    void Socket()
    {
        canvas.Glow(middle.X - 16, middle.Y + 8, 12, new(isWoman ? 0x58985040u : 0x78803C2Cu), 1.2f);
        canvas.Glow(middle.X + 2, middle.Y + 10, 25, new(isWoman ? 0x38B06850u : 0x48904834u), 0.40f);        // below the brow
        canvas.Glow(middle.X + 3, middle.Y + 6, 20, look.Shadow.WithAlpha(isWoman ? (byte)0x60 : (byte)0x40), 0.45f);
        if (isWoman) canvas.Glow(middle.X + 17, middle.Y + 3, 12, look.Shadow.WithAlpha(0x80), 0.7f);
        canvas.Glow(middle.X - 2, middle.Y - 10, 19, new(isWoman ? 0x28A05C4Cu : 0x48904C3Cu), 0.32f);
        canvas.Glow(middle.X + 1, middle.Y - 2 - look.Openness * 0.40f, 15, new(0x60FFE8DA), 0.16f);        // the lower lid lies on the ball
        if (look.Age > 0)
        {
            var line = new SKColor(0x703C30u).WithAlpha((byte)(150 * look.Age));
            canvas.Line(line, 1, new(middle.X - 12, middle.Y - 8), new(middle.X, middle.Y - 13), new(middle.X + 12, middle.Y - 8), 0.6f);
            for (var fold = -1; fold <= 1; fold++)
                canvas.Line(line, 0.7f, new(middle.X + 22, middle.Y + fold * 2), new(middle.X + 25, middle.Y + fold * 4), new(middle.X + 29, middle.Y + fold * 7), 0.45f);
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
        canvas.DrawColor(new(0xFFE6DAD2));
        canvas.Glow(middle.X - 16, middle.Y - 1, 6, new(0xA0D88078));
        canvas.Glow(middle.X + 18, middle.Y + 1, 8, new(0x70B08078));

        // The lids always cover a little of it, above more than below: who shows white around his iris stares.
        var radius = look.Openness * (isWoman ? 0.67f : 0.66f);
        var (x, y) = (middle.X - (isWoman ? 1.4f : 1), middle.Y - 0.37f * look.Openness + radius - 1.6f);
        canvas.Fill(look.Iris.Darker(0.72f), path => path.AddOval(Circle(x, y, radius)), blur: 0.3f);
        using (var iris = new SKPaint { IsAntialias = true })
        {
            // Light falls in from above and glows on the far side of the iris, below.
            iris.Shader = SKShader.CreateRadialGradient(new(x, y - radius * 0.62f), radius * 1.5f,
                [look.Iris.Lighter(0.42f), look.Iris.Lighter(0.12f), look.Iris.Darker(0.2f), look.Iris.Darker(0.8f)], [0, 0.30f, 0.62f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius * 0.90f, iris);
        }
        for (var fibre = 0; fibre < 26; fibre++)
        {
            var (sin, cos) = MathF.SinCos(fibre * MathF.Tau / 26);
            var (from, to) = (new Vector2(x + sin * radius * 0.45f, y + cos * radius * 0.45f), new Vector2(x + sin * radius * 0.84f, y + cos * radius * 0.84f));
            canvas.Line((fibre % 3 == 0 ? look.Iris.Darker(0.6f) : look.Iris.Lighter(0.5f)).WithAlpha(0x48), 0.4f, from, (from + to) / 2, to, 0.15f);
        }
        canvas.Fill(new(0xFF0C0708), path => path.AddOval(Circle(x, y + 0.3f, radius * 0.48f)), blur: 0.25f);
        canvas.Stroke(new(0x98301814), isWoman ? 7 : 6, path => Follow(path, 0), blur: 1.7f);
        canvas.Glow(x, y - radius * 0.62f, radius * 0.62f, look.Iris.Lighter(0.65f).WithAlpha(0xA0), 0.55f);                              // the light that comes out of it again
        canvas.Fill(new(0xFFFFFFFF), path => path.AddOval(Circle(x + lit * radius * 0.36f, y + radius * 0.36f, radius * 0.21f)), blur: 0.1f);
        canvas.Fill(new(0x90FFFFFF), path => path.AddOval(Circle(x - lit * radius * 0.36f, y - radius * 0.44f, radius * 0.13f)), blur: 0.15f);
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
        var (thick, wing) = isWoman ? (3.0f, new Vector2(5.2f, 2.6f)) : (2.1f, new Vector2(1.6f, 0.3f));
        var tip = look.Eye(1).Upper + wing;
        canvas.Between(lash, share =>
        {
            if (share > 0.9f) return (Vector2.Lerp(look.Eye(0.9f).Upper, tip, (share - 0.9f) * 10), Vector2.Lerp(Above(0.9f), tip, (share - 0.9f) * 10));
            return (look.Eye(share).Upper, Above(share));
        }, blur: 0.25f);
        canvas.Stroke(new(isWoman ? 0x90683830 : 0x90503028), 0.9f, path =>
        {
            for (var step = 0; step <= 12; step++)
            {
                var (_, lower) = look.Eye(0.3f + 0.62f * step / 12);
                if (step == 0) path.MoveTo(lower.X, lower.Y);
                else path.LineTo(lower.X, lower.Y);
            }
        }, blur: 0.3f);
        canvas.Stroke(new(0x60904838), 4.4f, path => Follow(path, isWoman ? 7.4f : 5.6f, 0.08f, 0.96f), blur: 2.2f);
        canvas.Stroke(new(0xD0683024), 1.5f, path => Follow(path, isWoman ? 5.9f : 4.2f, 0.12f, 0.94f), blur: 0.6f);      // the fold over the lid

        Vector2 Above(float share) => look.Eye(share).Upper + new Vector2(0, 0.4f + thick * MathF.Sqrt(share));
    }

    /// <summary>Single hairs over a soft shade: they stand up at the nose and lie down outwards.</summary>
    void Brow()
    {
        const int Hairs = 72;
        canvas.Between(look.Hair.WithAlpha(isWoman ? (byte)0x90 : (byte)0xB0), Along, blur: 0.9f);
        var chance = new Random(5);
        for (var hair = 0; hair < Hairs; hair++)
        {
            var share = (float)hair / Hairs;
            var (low, high) = Along(share);
            var root = Vector2.Lerp(low, high, 0.7f * chance.NextSingle() - 0.05f);
            var (_, over) = Along(Math.Min(share + 0.05f + 0.12f * share, 1));
            var tip = Vector2.Lerp(root + new Vector2(1 + 4 * share, 0.6f * look.Brow * (1 - share)), over, 0.55f);
            canvas.Line(look.Hair.WithAlpha((byte)(40 + chance.Next(80))), 0.55f, root, (root + tip) / 2 + new Vector2(-0.3f, 0.3f), tip, 0.12f);
        }

        (Vector2 Low, Vector2 High) Along(float share)
        {
            // It is full over the inner half of the eye, and runs out in a point.
            var (inner, outer) = isWoman ? (16.6f - 0.1f * look.Frown, 18.8f + 0.12f * look.Slant) : (12.2f - 0.4f * look.Frown, 17.6f + 0.1f * look.Slant);
            var low = new Vector2(12 + 38 * share, middle.Y + inner + (outer - inner) * share + look.Arch * 0.45f * MathF.Sin(MathF.PI * MathF.Pow(share, 1.4f) * 0.9f));
            return (low, low + new Vector2(0, look.Brow * (share < 0.2f ? 0.50f + 2.5f * share : 1 - MathF.Pow((share - 0.2f) / 0.8f, 1.35f))));
        }
    }
}
