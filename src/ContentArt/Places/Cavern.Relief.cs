using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The floors, the walls around them and their colours.</summary>
sealed partial class Cavern
{
    static readonly Color
        stone = new(0.55f, 0.57f, 0.56f), pale = new(0.68f, 0.68f, 0.64f), moss = new(0.40f, 0.49f, 0.40f),
        worn = new(0.66f, 0.62f, 0.54f), slabs = new(0.52f, 0.53f, 0.51f), wet = new(0.33f, 0.39f, 0.40f);

    /// <summary>Metres from the nearest place that is not rock, below 0 there.</summary>
    readonly Field toRock = new(min, max);

    /// <summary>
    /// Metres by which the ground's triangles may be off: more in the walls, which are so steep that a metre up or down is a hand's breadth across,
    /// and most where nobody sees them.
    /// </summary>
    protected override float Tolerance(Vector2 point) =>
        0.07f + 1.3f * Ease.Step(0.2f, 2, toRock.At(point)) + 9 * Ease.Step(11, 15, toRock.At(point));

    void ShapeRock()
    {
        toRock.Shape((point, _) => Math.Min(ToHalls(point), ToRiver(point)));
        land.Shape((point, _) =>
        {
            var inRiver = -ToRiver(point);
            var bumps = 0.12f * Ease.Step(-0.5f, 1, Pillars.Distance(point));
            var floor = Floor(point) + bumps * noise.Cloud(point.X / 5, point.Y / 5, 2);
            if (inRiver > 0) return Ease.Mix(floor, RiverHeight - 2, Ease.Step(0, 1.1f, inRiver));
            return floor + Wall(point, toRock.At(point));
        });
    }

    /// <summary>Metres from the edge of the nearest floor, below 0 on it.</summary>
    float ToHalls(Vector2 point)
    {
        var rough = noise.Cloud(point.X / 13, point.Y / 13, 3);
        var nearest = Pillars.Distance(point);
        foreach (var hall in Halls) nearest = Math.Min(nearest, hall.Distance(point) + 7 * rough);
        foreach (var way in Ways)
            nearest = Math.Min(nearest, way.Nearest(point, 40).Distance - way.Width / 2 + Math.Min(rough, 0.4f));
        return nearest;
    }

    float ToRiver(Vector2 point) =>
        river.Nearest(point, 40).Distance - river.Width / 2 + 0.9f * noise.At(point.X / 9, point.Y / 9);

    /// <summary>The height of the floor in metres, as if there were no walls.</summary>
    static float Floor(Vector2 point)
    {
        var floor = 3 * Ease.Step(-68, -86, point.Y) * Ease.Step(60, 40, MathF.Abs(point.X));
        foreach (var hall in (ReadOnlySpan<Hall>)[temple, grotto, crystals, roots])
            floor += hall.Floor * Ease.Step(14, -4, hall.Distance(point));
        return floor;
    }

    /// <summary>The height of the wall at a place: three courses of rock, each set back behind the one below.</summary>
    float Wall(Vector2 point, float inside)
    {
        if (inside <= 0) return 0.3f * Ease.Step(-1.4f, 0, inside);
        var low = noise.Cloud(point.X / 15, point.Y / 15 + 30, 3);
        var wide = noise.Cloud(point.X / 8 + 7, point.Y / 8, 2);
        var ledge = 2 + wide;
        var wall = 0.3f + (7 + 4 * low) * Ease.Step(0, 1.3f, inside)
            + (9 + 4 * wide) * Ease.Step(ledge, ledge + 1.5f, inside)
            + (20 + 5 * low) * Ease.Step(ledge + 2.4f, ledge + 6, inside);
        return Ease.Mix(wall, 36 - Floor(point), Ease.Step(7, 9, inside));
    }

    protected override float WaterHeight(Vector2 point) => RiverHeight;

    protected override Color Ground(Vector2 point)
    {
        var inside = toRock.At(point);
        var steepness = 1 - land.Normal(point).Y;
        var patches = noise.Cloud(point.X / 17, point.Y / 17 + 50, 4);
        var small = noise.Cloud(point.X / 4, point.Y / 4 + 20, 3);

        var color = Color.Lerp(stone, patches > 0 ? pale : moss, Math.Abs(patches) * 1.6f + small * 0.3f);
        var toWay = 40f;
        foreach (var way in Ways) toWay = Math.Min(toWay, way.Nearest(point, 40).Distance);
        color = Color.Lerp(color, worn, 0.8f * Ease.Step(2.6f, 0.8f, toWay + small));
        color = Color.Lerp(color, moss, 0.7f * Ease.Step(-3.5f, -0.5f, inside + small * 2));
        color = Color.Lerp(color, wet, Ease.Step(2, -0.6f, ToRiver(point) + small));
        color = Color.Lerp(color, Color.Lerp(stone, pale, 0.5f + patches), Ease.Step(0.2f, 0.5f, steepness));

        var layer = noise.Cloud(land.At(point) / 5.5f, (point.X + point.Y) / 40 + 80, 3);
        color = Color.Lerp(color, layer > 0 ? pale : wet,
            Ease.Step(0.3f, 0.6f, steepness) * Math.Min(1.5f * Math.Abs(layer), 0.8f));

        color = Color.Lerp(color, wet, Ease.Step(6, 9, inside));

        var paved = Ease.Step(0.3f, -0.3f, Paving(point) + 1.3f * Math.Max(small, 0));
        return Color.Lerp(color, Color.Lerp(slabs, moss, Math.Clamp(patches, 0, 0.5f)), paved).WithAlpha(paved);
    }

    /// <summary>Metres to the nearest floor of slabs.</summary>
    static float Paving(Vector2 point) => Math.Min(Pillars.Distance(point) + 1,
        Math.Min(Vector2.Distance(point, temple.Middle) - 22, Vector2.Distance(point, entry.Middle) - 12));
}
