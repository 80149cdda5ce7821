using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>What the wind makes of the smoke over great fires.</summary>
static partial class Brushwork
{
    /// <summary>
    /// A piece of a torn column: folds that rise and lean, with holes between them and rags at their edges. Its light comes from below.
    /// </summary>
    static Dab Pall(float x, float y, int variant)
    {
        const float Near = 0.07f;
        var (here, below) = (Thick(x, y, variant), Thick(x - 0.4f * Near, y - Near, variant));
        var cover = Ease.Step(0.02f, 0.42f, here);
        return new(cover * (0.55f + 0.45f * Ease.Step(0.1f, 0.8f, here)), Math.Clamp(0.56f + 0.6f * (here - below) + 0.12f * here, 0.1f,
            1));
    }

    /// <summary>Fire that rolls over itself as smoke does: yellow deep inside, and almost black where its heads have cooled.</summary>
    static Dab Fireball(float x, float y, int variant)
    {
        var cloud = Billow(x, y, variant + 4);
        var seams = 1 - 2.4f * MathF.Abs(noise.Cloud(x * 2.6f + variant * 7, y * 2.6f + 30, 3));
        var distance = MathF.Sqrt(x * x + y * y);
        var hot = 0.80f - 1.25f * distance + 1.05f * (cloud.Light - 0.5f) + 0.28f * seams;
        var torn = Ease.Step(-0.05f, 0.40f, 0.90f - distance + 0.45f * noise.Cloud(x * 6 + variant * 3, y * 6, 3));
        return new(cloud.Cover * torn, 0.10f + 0.90f * Ease.Step(-0.15f, 0.60f, hot), 0.50f * Ease.Step(0.45f, 1.15f, hot));
    }

    /// <summary>How thick smoke is at a place; below 0 there is none.</summary>
    static float Thick(float x, float y, int variant)
    {
        var (bentX, bentY) = (x + 0.24f * noise.Cloud(x * 1.6f + variant * 7, y * 1.1f, 3), y + 0.30f * noise.Cloud(x * 1.7f + 40, y * 1.5f
            + variant * 5, 3));
        var folds = 1 - 1.9f * MathF.Abs(noise.Cloud(bentX * 2.1f + variant * 13, bentY * 1.4f, 3));
        var rags = noise.Cloud(bentX * 5.5f + variant * 3, bentY * 3.4f + 20, 3);
        var away = MathF.Sqrt(bentX * bentX * 1.5f + bentY * bentY);
        return 0.42f * folds + 0.26f * rags + 0.68f - 1.35f * away * away;
    }
}
