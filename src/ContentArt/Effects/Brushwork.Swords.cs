using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>Swords of light, forged as real ones are. Their lengths are in halves of the whole sword, from its pommel at -1 to its tip at 1.</summary>
static partial class Brushwork
{
    /// <summary>How many times as long as wide the picture of a single sword is shown.</summary>
    const float Slenderness = 4;

    const float Guard = -0.46f, Tip = 0.97f;

    static Dab Blade(float x, float y, int variant) => Sword(x / Slenderness, y);

    /// <summary>Swords that spread behind somebody as the feathers of a peacock do, each second one farther out. Where he stands it is clear.</summary>
    static Dab SwordFan(float x, float y, int variant)
    {
        const float gap = 0.30f, widest = 2.1f;          // in radians
        var (distance, turn) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(x, y));
        var nearest = MathF.Round(turn / gap);
        if (MathF.Abs(nearest * gap) > widest) return default;
        var (from, half) = ((int)nearest % 2 == 0 ? 0.26f : 0.20f, (int)nearest % 2 == 0 ? 0.36f : 0.29f);
        var (sin, cos) = MathF.SinCos(turn - nearest * gap);
        return Sword(distance * sin / half, (distance * cos - from) / half - 1);
    }

    /// <summary>Ground to a ridge, with vines of light in its fuller, edges of light, a guard like two wings, and a grip wound with cord.</summary>
    static Dab Sword(float x, float y)
    {
        var (steel, hilt) = (Steel(x, y), Hilt(x, y));
        var sword = hilt.Cover > 0.02f ? new Dab(Math.Max(steel.Cover, hilt.Cover), Ease.Mix(steel.Light, hilt.Light, hilt.Cover), Ease.Mix(steel.Heat, hilt.Heat, hilt.Cover)) : steel;
        var glow = 0.34f * MathF.Exp(-MathF.Pow(x / 0.10f, 2)) * Ease.Step(-1, -0.3f, y) * Ease.Step(1, 0.8f, y);
        return sword.Cover > glow ? sword : new(glow);
    }

    static Dab Steel(float x, float y)
    {
        var half = 0.078f * MathF.Sqrt(1 - MathF.Pow(1 - Math.Clamp((Tip - y) / 0.36f, 0, 1), 1.7f)) * (1 - 0.20f * (y - Guard));
        if (half < 0.001f || y < Guard) return default;
        var side = x / half;
        var (away, isLit) = (MathF.Abs(side), side > 0);
        var sky = 0.5f + 0.5f * noise.At(y * 2.6f + 0.5f * side, 12);          // what passes by is mirrored in it
        var flank = isLit ? 0.62f + 0.34f * sky : 0.20f + 0.24f * sky;
        var fuller = Ease.Step(0.46f, 0.42f, away) * Ease.Step(0.56f, 0.50f, y);
        var bevel = Ease.Step(0.70f, 0.76f, away);
        var light = Ease.Mix(Ease.Mix(flank, isLit ? 0.16f : 0.36f, fuller), isLit ? 1 : 0.62f, bevel);
        var ridge = Ease.Step(0.07f, 0.02f, away) * Ease.Step(0.50f, 0.58f, y);
        var groove = Ease.Step(0.05f, 0.01f, MathF.Abs(away - 0.45f)) * Ease.Step(0.57f, 0.52f, y);
        var engraving = Engraving(side / 0.42f, (y - Guard - 0.08f) / 0.075f) * Ease.Step(0.50f, 0.30f, y);
        var edge = Ease.Step(0.84f, 0.97f, away);
        var shine = Math.Max(Math.Max(0.85f * engraving, edge), Math.Max(0.7f * ridge, isLit ? 0.55f * groove : 0.25f * groove));
        return new(Ease.Step(half + 0.006f, half - 0.004f, MathF.Abs(x)), Ease.Mix(light, 1, shine), Math.Max(shine, isLit ? 0.35f * bevel + 0.25f * sky * (1 - fuller) : 0));
    }

    /// <summary>Two vines that wind around each other, with a bud wherever they are apart.</summary>
    /// <param name="x">From -1 to 1 across.</param>
    /// <param name="y">In windings.</param>
    static float Engraving(float x, float y)
    {
        var wave = 0.62f * MathF.Sin(y * MathF.PI);
        var vines = Ease.Step(0.30f, 0.10f, Math.Min(MathF.Abs(x - wave), MathF.Abs(x + wave)));
        var bud = Oval(x, MathF.Abs(y % 1 - 0.5f), 0, 0, 0.26f, 0.17f);
        return y < 0 ? 0 : Math.Max(0.9f * vines, bud);
    }

    static Dab Hilt(float x, float y)
    {
        var near = MathF.Abs(x);
        if (near > 0.25f || y > -0.3f) return default;
        var (cover, light, heat) = (0f, 0f, 0f);
        Round(0, -0.50f, 0, -0.86f, 0.031f, 0.027f, 0.55f + 0.45f * MathF.Sqrt(MathF.Abs(MathF.Sin((y * 22 + x * 9) * MathF.PI))));
        Round(0, -0.885f, 0, -0.895f, 0.044f, 0.036f);
        Round(0, -0.95f, 0, -0.955f, 0.020f, 0.012f);
        Round(0, Guard - 0.005f, 0.075f, Guard - 0.020f, 0.034f, 0.028f);
        Round(0.075f, Guard - 0.020f, 0.135f, Guard + 0.005f, 0.028f, 0.023f);
        Round(0.135f, Guard + 0.005f, 0.176f, Guard + 0.060f, 0.023f, 0.014f);
        Round(0.176f, Guard + 0.060f, 0.188f, Guard + 0.120f, 0.014f, 0.003f);
        Round(0, Guard - 0.015f, 0, Guard + 0.050f, 0.060f, 0.036f);
        var gem = Oval(x, y, 0, Guard + 0.005f, 0.024f, 0.030f);
        return new(cover, Ease.Mix(light, 1, gem), Math.Max(heat, gem));

        // A part that thins out towards its second end, lit from above while the sword falls, and from the right.
        void Round(float fromX, float fromY, float toX, float toY, float first, float last, float paint = 1)
        {
            var part = Pointed(near, y, fromX, fromY, toX, toY, first, last);
            if (part < 0.02f) return;
            var share = Math.Clamp(((near - fromX) * (toX - fromX) + (y - fromY) * (toY - fromY)) / (MathF.Pow(toX - fromX, 2) + MathF.Pow(toY - fromY, 2)), 0, 1);
            var radius = Ease.Mix(first, last, share);
            var (right, up) = ((near - Ease.Mix(fromX, toX, share)) * MathF.Sign(x) / radius, (y - Ease.Mix(fromY, toY, share)) / radius);
            var facing = Math.Clamp(0.42f + 0.5f * right - 0.45f * up + 0.3f * MathF.Sqrt(Math.Max(1 - right * right - up * up, 0)), 0, 1);
            (cover, light, heat) = (Math.Max(cover, part), Ease.Mix(light, (0.12f + 0.88f * facing) * paint, part), Ease.Mix(heat, 0.8f * Ease.Step(0.78f, 1, facing) * paint, part));
        }
    }
}
