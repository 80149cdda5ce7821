using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// Paints the left eye with its lids, lashes and brow, in millimetres from nose and chin. For the right one the canvas is mirrored.
/// </summary>
/// <param name="lit">The side that light comes from, which is the same for both eyes.</param>
sealed class EyePainter(SKCanvas canvas, FaceLook look, int lit)
{
    readonly bool isWoman = look.IsWoman;

    static readonly SKColor lash = new(0xFF160E0E);

    readonly Vector2 middle = FaceLook.EyePlace;

    public void Paint()
    {
        Socket();
        if (look.Age < 0.5f) Cushion();
        Ball();
        Lids();
        Brow();
    }

    /// <summary>Paints the hollow in which the eye lies, and the colour on its lid.</summary>
    void Socket()
    {
        canvas.Glow(middle.X - 17, middle.Y + 8, 9, FacePainter.Blood.WithAlpha(isWoman ? (byte)0x20 : (byte)0x48), 1.2f);
        canvas.Glow(middle.X + 2, middle.Y + 12, 23, look.Shadow.Mixed(FacePainter.Blood, isWoman ? 0.2f : 0.8f)
            .WithAlpha(isWoman ? (byte)0x40 : (byte)0x48), 0.40f);
        if (isWoman) canvas.Glow(middle.X + 18, middle.Y + 6, 12, look.Shadow.WithAlpha(0x48), 0.60f);
        canvas.Glow(middle.X + 2, middle.Y - 10, 19, (isWoman ? look.Shadow : FacePainter.Blood).WithAlpha(isWoman ? (byte)0x20 : (byte)0x1C), 0.30f);
        if (look.Age > 0)
        {
            var line = new SKColor(0x703C30u).WithAlpha((byte)(150 * look.Age));
            canvas.Line(line, 1, new(middle.X - 12, middle.Y - 8), new(middle.X, middle.Y - 13), new(middle.X + 12, middle.Y - 8), 0.6f);
            for (var fold = -1; fold <= 1; fold++)
                canvas.Line(line, 0.7f, new(middle.X + 22, middle.Y + fold * 2), new(middle.X + 25, middle.Y + fold * 4),
                    new(middle.X + 29, middle.Y + fold * 7), 0.45f);
        }
    }

    /// <summary>Paints white, iris and pupil, the light in them, and the shade of the upper lid.</summary>
    void Ball()
    {
        using var builder = new SKPathBuilder();
        builder.AddBetween(share => (look.Eye(share).Lower, look.Eye(share).Upper));
        using var shape = builder.Detach();
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(new(0xFFF0EAE8));
        canvas.Glow(middle.X - 17, middle.Y - 2, 7, new(0xC0B4706A));
        canvas.Glow(middle.X + 19, middle.Y + 2, 12, new(0xC0745050));
        var (place, radius) = Iris();
        canvas.Stroke(new(0x942A161C), isWoman ? 9.0f : 7.5f, path => Follow(path, 0.8f, 0.10f, 0.96f), blur: 2.2f);
        // Lashes are thick seen from the front, and gone once the lid is down.
        canvas.Between(lash, share => (look.Eye(share).Upper - new Vector2(0, (isWoman ? 4.0f : 3.2f) * MathF.Pow(share, 0.6f)),
            look.Eye(share).Upper + new Vector2(0, 1)), blur: 0.45f, steps: 40);
        Sparkle(place, radius);
        canvas.Restore();
    }

    /// <summary>
    /// Paints the iris and returns its place and radius in millimetres. The lids must cover a part of it: an eye with white all around its iris
    /// stares. Both eyes look at a point a few metres ahead.
    /// </summary>
    (Vector2 Place, float Radius) Iris()
    {
        const int Fibres = 52;
        const float Inwards = 0.7f;
        var (upper, lower) = look.Eye(0.47f);
        var radius = Math.Clamp(0.72f * (upper.Y - lower.Y), 9.2f, isWoman ? 13.2f : 11.4f);
        var (x, y) = ((upper.X + lower.X) / 2 - Inwards, lower.Y + 0.86f * radius);
        var (deep, glow) = (look.Iris.Mixed(new(0xFF0E080C), 0.70f), look.Iris);
        canvas.Fill(deep.Darker(0.55f), path => path.AddOval(Circle(x, y, radius)), blur: 0.45f);
        using (var iris = new SKPaint { IsAntialias = true })
        {
            iris.Shader = SKShader.CreateLinearGradient(new(x, y - 0.9f * radius), new(x, y + 0.9f * radius),
                [glow.Lighter(0.42f), glow.Lighter(0.08f), glow.Darker(0.30f), deep], [0, 0.24f, 0.52f, 0.80f], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, radius * 0.85f, iris);
        }
        for (var fibre = 0; fibre < Fibres; fibre++)
        {
            var (sin, cos) = MathF.SinCos(fibre * 2 * MathF.PI / Fibres);
            var (way, middle) = (new Vector2(sin, cos), new Vector2(x, y));
            var ends = 0.72f + 0.12f * (fibre * 7 % 5) / 5;
            canvas.Line((fibre % 2 == 0 ? deep : glow.Lighter(0.3f)).WithAlpha(0x48), 0.4f, middle + way * radius * 0.40f,
                middle + way * radius * 0.6f, middle + way * radius * ends, 0.12f);
        }
        canvas.Fill(new(0xFF060305), path => path.AddOval(Circle(x, y + 0.04f * radius, radius * 0.43f)), blur: 0.5f);
        return (new(x, y), radius);
    }

    /// <summary>Paints one crisp light in the eye, its echo across the pupil, and the tears along the lower lid.</summary>
    void Sparkle(Vector2 place, float radius)
    {
        canvas.Fill(new(0xFFFFFFFF),
            path => path.AddOval(Circle(place.X + lit * radius * 0.36f, place.Y + radius * 0.32f, radius * 0.26f)), blur: 0.25f);
        canvas.Fill(new(0x90FFFFFF),
            path => path.AddOval(Circle(place.X - lit * radius * 0.40f, place.Y - radius * 0.46f, radius * 0.15f)), blur: 0.4f);
        canvas.Stroke(new(0xB0E8A89C), 1.5f, path => FollowBelow(path, 0.3f, 0.08f, 0.92f), blur: 0.5f);            // the lid's moist edge
        canvas.Stroke(new(0x78FFFFFF), 0.7f, path => FollowBelow(path, 1.1f, 0.24f, 0.70f), blur: 0.35f);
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

    /// <param name="above">Millimetres over the lower lid's edge.</param>
    void FollowBelow(SKPathBuilder path, float above, float from, float to)
    {
        for (var step = 0; step <= 12; step++)
        {
            var (_, lower) = look.Eye(from + (to - from) * step / 12);
            if (step == 0) path.MoveTo(lower.X, lower.Y + above);
            else path.LineTo(lower.X, lower.Y + above);
        }
    }

    /// <summary>Paints the soft cushion below eyes that smile.</summary>
    void Cushion()
    {
        canvas.Stroke(FacePainter.Blood.WithAlpha(0x1C), 1.6f, path => FollowBelow(path, -5.6f, 0.14f, 0.80f), blur: 1.5f);
        canvas.Stroke(new(isWoman ? 0x48FFE4DAu : 0x20FFE8DCu), 2.2f, path => FollowBelow(path, -2.8f, 0.14f, 0.84f), blur: 1.1f);
    }

    /// <summary>Paints one stroke along the upper lid, strongest before it ends in a wing, and touches the lower lid.</summary>
    void Lids()
    {
        var (thick, wing) = isWoman ? (3.6f, new Vector2(7.4f, 4.4f)) : (1.9f, new Vector2(3.4f, 1.3f));
        const float Last = 0.93f;
        var tip = look.Eye(1).Upper + wing;
        canvas.Between(lash, share => share <= Last ? (look.Eye(share).Upper - new Vector2(0, 0.4f), Above(share))
            : (Vector2.Lerp(look.Eye(Last).Upper, tip, (share - Last) / (1 - Last)),
                Vector2.Lerp(Above(Last), tip, (share - Last) / (1 - Last))), blur: 0.3f, steps: 60);
        canvas.Between(new(0x80542820), share =>
        {
            var (_, lower) = look.Eye(0.05f + 0.93f * share);
            return (lower - new Vector2(0, 0.3f + 0.8f * share), lower + new Vector2(0, 0.2f));
        }, blur: 0.5f);
        var crease = isWoman ? 5.6f : 4.4f;
        // The crease lies above the skin that unfolds when the eye closes, and stays where it is.
        canvas.Stroke(FacePainter.Blood.WithAlpha(0x38), 3.2f, path => Follow(path, crease + 1.4f, 0.10f, 0.92f), blur: 1.6f);
        canvas.Between(FacePainter.Blood.WithAlpha(isWoman ? (byte)0x78 : (byte)0x90), share =>
        {
            var fold = look.Eye(0.07f + 0.88f * share).Upper + new Vector2(0, crease * MathF.Pow(share, 0.3f));
            return (fold, fold + new Vector2(0, 1.1f * MathF.Sin(MathF.PI * share)));
        }, blur: 0.5f);

        if (isWoman) Lashes();

        Vector2 Above(float share) =>
            look.Eye(share).Upper + new Vector2(0, thick * MathF.Pow(share, 0.6f) + 1.2f * Ease.Step(0.84f, 1, share));
    }

    /// <summary>Paints lashes at the outer corner only; elsewhere they would look like fur when the lid unfolds.</summary>
    void Lashes()
    {
        const int Hairs = 5;
        for (var hair = 0; hair < Hairs; hair++)
        {
            var share = 0.90f + 0.10f * hair / (Hairs - 1);
            var (root, long_) = (look.Eye(share).Upper + new Vector2(0, 0.8f), 1.6f + 2.0f * share * share);
            var way = new Vector2(0.2f + 1.1f * share, 1 - 0.5f * share);
            var over = root + new Vector2(way.X * 0.65f, way.Y * 0.25f) * long_;
            canvas.Line(lash.WithAlpha(0x90), 0.5f, root, over, root + way * long_, 0.15f);
        }
        for (var hair = 0; hair < 8; hair++)                                     // short ones below
        {
            var share = 0.50f + 0.45f * hair / 8;
            var root = look.Eye(share).Lower - new Vector2(0, 0.3f);
            canvas.Line(lash.WithAlpha(0x48), 0.35f, root, root + new Vector2(0.5f * share, -0.6f),
                root + new Vector2(1.2f * share, -1.2f), 0.2f);
        }
    }

    /// <summary>Paints the brow as single hairs over a soft shade.</summary>
    void Brow()
    {
        const int Hairs = 110;
        var color = look.Hair.Mixed(new(0xFF4A2C26), isWoman ? 0.22f : 0);                     // black ones would look painted on
        for (var part = 0; part < 4; part++)
        {
            var begin = (isWoman ? 0.11f : 0.05f) * part;
            canvas.Between(color.WithAlpha(isWoman ? (byte)0x80 : (byte)0x80),
                share => Along(begin + (1 - begin) * share), blur: 1.3f - 0.15f * part);
        }
        var chance = new Random(5);
        for (var hair = 0; hair < Hairs; hair++)
        {
            var share = (float)hair / Hairs;
            var (low, high) = Along(share);
            var root = Vector2.Lerp(low, high, 0.9f * chance.NextSingle() - 0.05f);
            var (_, over) = Along(Math.Min(share + 0.05f + 0.12f * share, 1));
            var tip = Vector2.Lerp(root + new Vector2(1 + 4 * share, 0.6f * look.Brow * (1 - share)), over, 0.55f);
            canvas.Line(color.WithAlpha((byte)((50 + chance.Next(90)) * Math.Min(0.35f + 3 * share, 1))), 0.5f, root,
                (root + tip) / 2 + new Vector2(-0.3f, 0.3f), tip, 0.15f);
        }

        (Vector2 Low, Vector2 High) Along(float share)
        {
            // A woman's is fullest before the middle of the eye; a man's rises like a blade, broadest past its middle. Both run out in a point.
            var (inner, outer) = isWoman ? (16.1f - 0.34f * look.Frown, 21.2f + 0.14f * look.Slant + look.Sweep)
                : (16.4f - 0.40f * look.Frown, 18.8f + 0.12f * look.Slant + look.Sweep);
            var low = new Vector2(12 + 38 * share,
                middle.Y + inner + (outer - inner) * share + look.Arch * 0.40f * MathF.Sin(MathF.PI * MathF.Pow(share, 1.4f) * 0.9f)
                + (lit < 0 ? 0.75f : -0.25f) * look.Raised * Ease.Step(0, 0.5f, share));
            var thick = isWoman ? share < 0.28f ? 0.58f + 1.5f * share : 1 - MathF.Pow((share - 0.28f) / 0.72f, 1.5f)
                : 0.58f + 0.30f * Ease.Step(0, 0.5f, share) - 0.88f * MathF.Pow(share, 4.5f);
            return (low, low + new Vector2(0, look.Brow * (isWoman ? 1.02f : 0.90f) * thick));
        }
    }
}
