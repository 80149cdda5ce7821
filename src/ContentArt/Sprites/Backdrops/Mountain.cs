namespace Vantor.ContentArt;

/// <summary>
/// One mountain of an ink painting: dark along its ridge, streaked by brush strokes that fan out from the summit, and
/// lost in mist at its foot. Lengths are pixels.
/// </summary>
/// <param name="Foot">Height on the painting where the mist has swallowed it.</param>
/// <param name="Reach">Half its width at the foot.</param>
/// <param name="Steepness">0 is a hill, 1 a pillar of rock.</param>
sealed record Mountain(float X, float Foot, float Height, float Reach, float Steepness, int Seed)
{
    readonly Noise noise = new(Seed);

    /// <param name="ink">Colour at the ridge.</param>
    /// <param name="mist">Colour that the mountain fades into.</param>
    /// <param name="tone">How much ink the brush held, 0 to 1.</param>
    /// <param name="snow">How much of it lies where the rock is not too steep, 0 to 1.</param>
    public void Paint(InkPainting painting, Vector3 ink, Vector3 mist, float tone, float snow)
    {
        var (left, right) = ((int)(X - Reach * 1.4f), (int)(X + Reach * 1.4f));
        var ridge = new float[right - left];
        for (var i = 0; i < ridge.Length; i++) ridge[i] = Ridge(left + i);
        painting.Wash(left, (int)ridge.Min() - 2, right, (int)Foot, (x, y) =>
        {
            var depth = y - ridge[x - left];
            if (depth < -1) return default;
            var color = Vector3.Lerp(mist, ink, Math.Clamp(Ink(x, depth) * tone, 0, 1));
            if (snow > 0) color = Vector3.Lerp(color, new(0.96f, 0.97f, 0.98f), snow * Snow(x, depth));
            return (color, Math.Min(1, depth + 1) * Clearness(x, y));
        });
    }

    /// <summary>The height on the painting at which the mountain begins in this column.</summary>
    public float Ridge(float x)
    {
        var side = (x - X) / Reach + noise.Cloud(x / Reach * 0.9f, 3, 2) * 0.16f;
        var rise = MathF.Pow(
            Math.Max(0, 1 - MathF.Pow(Math.Abs(side), 1.25f + Steepness * 0.5f)), 1.15f - Steepness * 0.5f);
        var rock = noise.Cloud(x / Reach * 2.3f, 0, 6) * 0.3f * rise;
        var scrub = Math.Max(0, noise.At(x / 9f, 9)) * 5 + Math.Max(0, noise.At(x / 3.5f, 19)) * 3;
        return Foot - Height * (rise + rock * (0.4f + rise * 0.6f)) - scrub * Math.Min(1, rise * 3);
    }

    /// <summary>How much ink lies at a depth below the ridge.</summary>
    float Ink(float x, float depth)
    {
        var down = Math.Max(0, depth) / Height;

        // Strokes start side by side at the ridge and spread with the slope.
        var fan = (x - X) / (Reach * (0.35f + 0.65f * Math.Min(1, down * 1.4f)));
        var bend = noise.At(x / 80, depth / 120) * 0.5f + noise.At(x / 25, depth / 50) * 0.12f;
        var stroke = 1 - Math.Abs(noise.Cloud(fan * 7 + bend, down * 3, 4)) * 2.2f;
        var wet = noise.Cloud(x / 150, depth / 100 + 40, 4);

        var ink = 0.55f * MathF.Exp(-down * 8) + 0.75f * MathF.Exp(-down * 2.2f)
            * (0.42f + 0.55f * stroke + 0.55f * wet);
        ink *= 0.85f + 0.3f * Math.Clamp(fan, -1, 1);

        // Moss is dotted on where the rock holds it.
        var moss = noise.At(x / 5, depth / 4 + 300) + wet * 0.9f - 0.35f - down * 1.6f;
        return ink + Math.Clamp(moss * 2.5f, 0, 0.4f) + 0.25f * MathF.Exp(-Math.Max(0, depth) / 2.4f);
    }

    /// <summary>How white the snow makes a point below the ridge, of which a thin line stays dark. Off steep rock it slides.</summary>
    float Snow(float x, float depth)
    {
        var down = Math.Max(0, depth) / Height;
        var fan = (x - X) / (Reach * (0.35f + 0.65f * Math.Min(1, down * 1.4f)));
        var ledge = noise.Cloud(fan * 5 + 30, down * 5, 4) + noise.At(x / 14, depth / 9 + 70) * 0.25f;
        return Math.Clamp(1.05f - down * 1.3f + ledge * 1.5f, 0, 1) * Math.Clamp(depth / 7, 0, 0.9f);
    }

    /// <summary>1 above the mist, 0 inside it.</summary>
    float Clearness(float x, float y)
    {
        var up = (Foot - y) / Height + noise.Cloud(x / 260, y / 60 + 90, 3) * 0.16f;
        var clear = Math.Clamp((up - 0.06f) / 0.42f, 0, 1);
        return clear * clear * (3 - 2 * clear);
    }
}
