/*
 * Computes the picture point by point, as white whose alpha alone carries the mist.
 */
namespace Vantor.ContentArt.Places;

/// <summary>Paints three banks of mist, one above the other: dense below, drawn out into wisps above and at both ends.</summary>
static class MistPainter
{
    public static byte[] Paint()
    {
        const int Banks = 3;
        var noise = new RepeatingNoise(29);
        return GlowPainter.Paint(512, 170 * Banks, (x, y) =>
        {
            // Splits the height into bank and place within it: y = 0.5 gives bank 1 and up = 0.5,
            // with up at 1 on the upper edge.
            var (bank, up) = ((int)(y * Banks), 1 - y * Banks % 1);
            var bent = x + 0.05f * noise.Stretched(x, y, 5, 9);
            var wisps = 0.55f * noise.Stretched(bent, y, 5, 17) + 0.30f * noise.Stretched(bent, y, 11, 37)
                + 0.15f * noise.Stretched(bent, y, 29, 71);
            var heap = 0.62f + 0.30f * noise.Stretched(x, bank / 7f, 4, 7) + 0.10f * noise.Stretched(x, bank / 7f, 13, 7);
            var ends = Ease.Step(0, 0.30f, x) * Ease.Step(1, 0.70f, x);
            var cover = Ease.Step(heap + 0.12f, heap - 0.42f, up + 0.35f * wisps) * Ease.Step(0.02f, 0.30f, up + 0.10f * wisps)
                * Ease.Step(0, 0.75f, ends + 0.5f * wisps * (1 - ends));
            // Alpha falls to 0 at both edges of a bank, so neighbours do not run into each other.
            return new(1, 1, 1, Math.Clamp(cover * ends, 0, 1) * Ease.Step(0, 0.05f, up) * Ease.Step(1, 0.92f, up));
        });
    }
}
