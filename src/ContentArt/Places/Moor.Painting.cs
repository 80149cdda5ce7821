/*
 * Colours the ground by laying one tint over another, so a later layer hides the earlier ones:
 * grass and sedge, moss, heather, rock on slopes, peat by the water, gravel on roads. The heights
 * and distances read here come from the fields that ShapeLand fills.
 */
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The colours of the ground.</summary>
sealed partial class Moor
{
    static readonly Color
        grass = new(0.40f, 0.50f, 0.40f), sedge = new(0.58f, 0.57f, 0.42f), heather = new(0.46f, 0.42f, 0.44f),
        moss = new(0.30f, 0.44f, 0.34f), peat = new(0.33f, 0.28f, 0.28f), gravel = new(0.50f, 0.48f, 0.46f), rock = new(0.44f, 0.47f, 0.54f),
        boards = new(0.58f, 0.51f, 0.47f);

    protected override Color Ground(Vector2 point)
    {
        var (height, wet, road) = (land.At(point), toWet.At(point), toRoad.At(point));
        var steepness = 1 - land.Normal(point).Y;
        var patches = noise.Cloud(point.X / 30, point.Y / 30 + 50, 4);
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);

        // The first product fades out 30 metres outside the heath, the second term adds sparse
        // patches anywhere. Together they can reach 1.35, hence the cap of 0.9 below.
        var blooming = Ease.Step(0.02f, 0.4f, patches + 0.5f * small) * Ease.Step(30, -20, heath.Distance(point))
            + 0.35f * Ease.Step(0.1f, 0.5f, small);
        var tufts = noise.Cloud(point.X / 2.6f + 30, point.Y / 2.6f, 2);
        var color = Color.Lerp(grass, sedge, Math.Clamp(0.4f - patches + 0.6f * small + 0.5f * tufts, 0, 1));
        color = Color.Lerp(color, moss, 0.7f * Ease.Step(0.1f, 0.4f, noise.Cloud(point.X / 15 + 70, point.Y / 15, 3)));
        color = Color.Lerp(color, heather, Math.Min(blooming, 0.9f));
        color = Color.Lerp(color, rock, Ease.Step(0.14f, 0.32f, steepness + small * 0.05f));
        color = Color.Lerp(color, peat, Ease.Step(0.35f, -0.05f, height - Water + small * 0.15f));
        // Gravel stays ashore; noise frays its edge. Boards then replace the mixed colour
        // entirely.
        if (wet > 0) color = Color.Lerp(color, gravel, Ease.Step(0.6f, -0.6f, road + small * 1.1f));
        return (IsBridged(point) ? boards : color).WithAlpha(0);
    }
}
