using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The colours of the ground.</summary>
sealed partial class Valley
{
    static readonly Color
        grass = new(0.47f, 0.52f, 0.36f), dryGrass = new(0.60f, 0.59f, 0.42f), moss = new(0.36f, 0.44f, 0.34f),
        earth = new(0.64f, 0.56f, 0.44f), pebbles = new(0.66f, 0.63f, 0.54f), mud = new(0.30f, 0.35f, 0.30f),
        slabs = new(0.62f, 0.60f, 0.55f), kerb = new(0.69f, 0.67f, 0.62f), rock = new(0.56f, 0.57f, 0.55f);

    readonly Field toPaving = new(min, max), toEarth = new(min, max);

    void MeasureRoads()
    {
        toPaving.Shape((point, _) => Math.Min(
            Math.Min(square.Distance(point), court.Distance(point)), Way.ToEdge(point, northRoad, hallRoad)));
        toEarth.Shape((point, _) => Way.ToEdge(point, westRoad, eastRoad, lakePath, gardenPath));
    }

    protected override Color Ground(Vector2 point)
    {
        var height = land.At(point);
        var steepness = 1 - land.Normal(point).Y;
        var (surface, _) = Water(point);
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);

        var color = Color.Lerp(grass, patches > 0 ? dryGrass : moss, Math.Abs(patches) * 1.5f + small * 0.3f);
        color = Color.Lerp(color, earth, Math.Clamp(small * 1.4f - 0.55f, 0, 0.35f));
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, steepness + small * 0.05f));
        color = Color.Lerp(color, pebbles, Ease.Step(1.1f, 0.35f, height - surface + small * 0.35f));
        color = Color.Lerp(color, mud, Ease.Step(0.1f, -1.4f, height - surface));
        color = Color.Lerp(color, earth, Ease.Step(0.7f, -0.5f, toEarth.At(point) + small * 0.9f));
        var inside = -toPaving.At(point);
        color = Color.Lerp(color, mud, 0.5f * Ease.Step(-0.9f, -0.1f, inside));
        var border = Ease.Step(0.8f, 0.6f, inside);                          // a kerb of lighter stone
        var paved = Ease.Step(-0.15f, 0.15f, inside);
        return Color.Lerp(color, Color.Lerp(slabs, kerb, border), paved).WithAlpha(paved);
    }
}
