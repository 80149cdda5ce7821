using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>Smoke and fire of great blazes.</summary>
static partial class Brushwork
{
    /// <summary>A piece of a torn column of smoke, lit from below.</summary>
    static Dab Pall(float x, float y, int variant)
    {
        const float Near = 0.07f;
        var (here, below) = (Thick(x, y, variant), Thick(x - 0.4f * Near, y - Near, variant));
        var cover = Ease.Step(0.02f, 0.42f, here);
        return new(cover * (0.55f + 0.45f * Ease.Step(0.1f, 0.8f, here)), Math.Clamp(0.56f + 0.6f * (here - below) + 0.12f * here, 0.1f, 1));
    }

    /// <summary>Fire that rolls over itself as smoke does: white deep inside, soot at the outside.</summary>
    static Dab Fireball(float x, float y, int variant)
    {
        var bentX = x + 0.20f * noise.Cloud(x * 1.9f + variant * 7, y * 1.9f, 3);
        var bentY = y + 0.20f * noise.Cloud(x * 1.9f, y * 1.9f + variant * 5, 3);
        var (heads, scale, share) = (0f, 2.1f, 1f);
        for (var size = 0; size < 4; size++, scale *= 2.1f, share *= 0.52f)
            heads += share * Math.Min(2.4f * MathF.Abs(noise.At(bentX * scale + variant * 13 + size * 5, bentY * scale + size * 9)), 1);
        var distance = MathF.Sqrt(bentX * bentX * 1.15f + bentY * bentY);
        var rags = noise.Cloud(bentX * 3.1f + variant * 11, bentY * 2.3f + 30, 4);
        var inside = 0.92f - 1.10f * distance + 0.34f * (heads - 0.7f) + 0.42f * rags;
        var hot = 1.86f - 1.15f * distance - 0.62f * heads - 0.42f * bentY;
        return new(Ease.Step(0, 0.55f, inside), 0.16f + 0.22f * heads + 0.72f * Ease.Step(-0.15f, 0.80f, hot), 0.80f * Ease.Step(0.60f, 1.60f, hot));
    }

    /// <summary>The thickness of smoke at a place; below 0 there is none.</summary>
    static float Thick(float x, float y, int variant)
    {
        var (bentX, bentY) = (x + 0.24f * noise.Cloud(x * 1.6f + variant * 7, y * 1.1f, 3),
            y + 0.30f * noise.Cloud(x * 1.7f + 40, y * 1.5f + variant * 5, 3));
        var folds = 1 - 1.9f * MathF.Abs(noise.Cloud(bentX * 2.1f + variant * 13, bentY * 1.4f, 3));
        var rags = noise.Cloud(bentX * 5.5f + variant * 3, bentY * 3.4f + 20, 3);
        var away = MathF.Sqrt(bentX * bentX * 1.5f + bentY * bentY);
        return 0.42f * folds + 0.26f * rags + 0.68f - 1.35f * away * away;
    }
}
