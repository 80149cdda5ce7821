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

    /// <summary>
    /// Fire that rolls over itself as smoke does, lit from within: it glows in the creases between its heads and is white deep inside, while
    /// the heads themselves have cooled to soot, the more so the farther out they are.
    /// </summary>
    static Dab Fireball(float x, float y, int variant)
    {
        var bentX = x + 0.16f * noise.Cloud(x * 1.9f + variant * 7, y * 1.9f, 3);
        var bentY = y + 0.16f * noise.Cloud(x * 1.9f, y * 1.9f + variant * 5, 3);
        var (heads, scale, share) = (0f, 2.1f, 1f);
        for (var size = 0; size < 4; size++, scale *= 2.1f, share *= 0.52f)
            heads += share * Math.Min(2.4f * MathF.Abs(noise.At(bentX * scale + variant * 13 + size * 5, bentY * scale + size * 9)), 1);
        var distance = MathF.Sqrt(bentX * bentX + bentY * bentY);
        var inside = 0.98f - 1.15f * distance + 0.30f * (heads - 0.7f);
        var hot = 1.74f - 1.20f * distance - 0.66f * heads - 0.30f * bentY;
        return new(Ease.Step(0, 0.30f, inside), 0.04f + 0.20f * heads + 0.80f * Ease.Step(-0.05f, 0.85f, hot), 0.9f * Ease.Step(0.60f, 1.45f, hot));
    }

    /// <summary>Earth that something heavy throws up: jets of every height fan out from its foot and end in clods, with dust between them.</summary>
    static Dab Earth(float x, float y, int variant)
    {
        const float Widest = 1.15f;                                      // radians to each side
        var (up, seed) = ((y + 0.92f) / 1.8f, variant * 17);
        var (turn, way) = (MathF.Atan2(x, Math.Max(up + 0.06f, 0.001f) * 1.8f), MathF.Sqrt(x * x / 3.24f + up * up));
        var bent = turn + 0.03f * noise.Cloud(x * 4 + seed, y * 4, 2);
        var reach = (0.50f + 0.62f * noise.At(bent * 5.5f + seed, 3) + 0.40f * noise.At(bent * 15, seed)) * (1 - 0.45f * turn * turn) + 0.16f;
        var jet = 0.5f + 0.9f * noise.At(bent * 13 + seed, way * 1.2f) + 0.5f * noise.At(bent * 34, way * 3 + seed);
        var clods = noise.Cloud(x * 13 + seed, y * 11, 2) + 0.35f * noise.At(x * 31, y * 31 + seed);
        var inside = 1 - way / Math.Max(reach, 0.05f);
        var thrown = Ease.Step(-0.02f, 0.16f, inside + 0.55f * clods * Ease.Step(0.1f, 0.6f, way))
            * Ease.Step(Widest, 0.75f * Widest, MathF.Abs(turn));
        var dense = Ease.Step(0.10f, 0.60f, jet + 2.2f * inside);
        var dust = 0.9f * Ease.Step(0.72f, 0.20f, way + 0.16f * clods) * Ease.Step(Widest, 0.6f, MathF.Abs(turn));
        return new(Math.Max(thrown * dense, dust) * Ease.Step(0, 0.05f, up),
            Math.Clamp(0.50f + 0.28f * clods + 0.30f * (jet - 0.5f) + 0.42f * way, 0.15f, 1));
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
