namespace Vantor.ContentArt.Places;

/// <summary>The shape of the ground: a floor with roads and a river, and beds of rock above it.</summary>
sealed partial class Canyon
{
    /// <summary>The rock's beds from the foot up: metres from the edge of the floor to where each begins, and its height there.</summary>
    static readonly (float Away, float Height)[] beds =
    [
        (0, 0), (2.2f, 1.4f), (6, 15), (12, 17.5f), (15.5f, 30), (25, 33), (29, 46), (60, 50),
    ];

    /// <summary>The pools of hot water, with their radius and the height of their water in metres.</summary>
    static readonly (Vector2 Middle, float Radius, float Height)[] pools =
    [
        (new(-193, -162), 11, 8.2f), (new(-167, -156), 9, 7.3f), (new(-186, -137), 8.5f, 6.7f),
        (new(-162, -130), 10, 6),
    ];

    /// <summary>The pits where clay was dug, with their radius in metres.</summary>
    static readonly (Vector2 Middle, float Radius)[] pits =
        [(new(-212, 66), 14), (new(-178, 122), 13), (new(-156, 66), 10)];

    /// <summary>Metres to the nearest road, to the river, and to open ground, below 0 on them; far distances are not measured.</summary>
    readonly Field toRoad = new(min, max), toRiver = new(min, max), toOpen = new(min, max);

    void ShapeLand()
    {
        toRoad.Shape((point, _) => Way.ToEdge(point, Roads));
        toRiver.Shape((point, _) => Way.ToEdge(point, river) + 1.6f * noise.At(point.X / 19, point.Y / 19));
        toOpen.Shape((point, _) => MeasureOpen(point));
        land.Shape((point, _) => Floor(point));
        foreach (var road in Roads) land.Level(road, edge: road.Width);
        land.Level(square, TownHeight, edge: 8);
        land.Level(terrace, HallHeight, edge: 0.8f);
        foreach (var (middle, radius) in pits)
            land.Shape((point, height) => height - Dig(Vector2.Distance(point, middle) / radius, point));
        land.Shape(Terrace);
        land.Shape((point, height) => height + Cliffs(point));
        land.Shape((point, height) => Math.Min(height,
            Ease.Mix(RiverHeight - 1.1f, height, Ease.Step(-4, 8, toRiver.At(point)))));
    }

    /// <summary>Metres to the nearest place where people can go; below 0 there.</summary>
    float ToOpen(Vector2 point) => toOpen.At(point);

    float MeasureOpen(Vector2 point)
    {
        const float Far = 90;
        var open = Math.Min(Fields.Min(field => field.Distance(point)),
            Roads.Min(road => road.Nearest(point, Far).Distance - road.Width / 2) - 7);
        var banks = Ease.Mix(13, 1, Ease.Step(225, 262, MathF.Abs(point.X)));
        open = Math.Min(open, river.Nearest(point, Far).Distance - river.Width / 2 - banks);
        open += 4.5f * noise.Cloud(point.X / 26, point.Y / 26, 3);
        var bends = 5 * noise.Cloud(point.X / 24, point.Y / 24, 3) * Ease.Step(104, 130, point.Y);
        open = Math.Min(open, ToBay(point) + bends);
        foreach (var (middle, radius) in tables)
            open = Math.Max(open, radius * (1 + 0.3f * noise.At(point.X / 9, point.Y / 9))
                - Vector2.Distance(point, middle));
        return open;
    }

    /// <summary>About the metres to the town's bay, which has the shape of a square with round corners.</summary>
    static float ToBay(Vector2 point)
    {
        var share = Vector2.Abs(point - bay.Middle) / bay.Radius;
        share *= share;
        return (MathF.Pow(share.X * share.X + share.Y * share.Y, 0.25f) - 1) * bay.Radius.Y;
    }

    static float Rise(Vector2 point) => Ease.Step(50, 92, point.Y) * Ease.Step(130, 96, MathF.Abs(point.X));

    float Floor(Vector2 point)
    {
        var waves = 1.3f * noise.Cloud(point.X / 44, point.Y / 44, 3);
        return Ease.Mix(PlainHeight + waves, TownHeight, Rise(point));
    }

    /// <summary>The depth of a pit at a share of its radius: two steps lead down.</summary>
    float Dig(float share, Vector2 point)
    {
        share += 0.12f * noise.At(point.X / 4, point.Y / 4);
        return 1.5f * Ease.Step(1, 0.86f, share) + 1.3f * Ease.Step(0.6f, 0.46f, share);
    }

    const float RimWidth = 3.8f;

    /// <summary>The ground around the hot pools, with a rim around each.</summary>
    float Terrace(Vector2 point, float height)
    {
        const float Rim = 0.45f;
        var (nearest, sum, weights) = (float.PositiveInfinity, 0f, 0f);
        foreach (var pool in pools)
        {
            var away = FromPool(pool, point);
            if (away < 0) return pool.Height + Rim - 1.5f * Ease.Step(0, -3.2f, away);
            var weight = 1 / (away * away + 0.001f);
            (nearest, sum, weights) = (Math.Min(nearest, away), sum + weight * (pool.Height + Rim), weights + weight);
        }
        return Ease.Mix(sum / weights, height, Ease.Step(RimWidth, 14, nearest));
    }

    float FromPool((Vector2 Middle, float Radius, float Height) pool, Vector2 point) =>
        Vector2.Distance(point, pool.Middle) - pool.Radius + 2.2f * noise.At(point.X / 6, point.Y / 6);

    /// <summary>How many metres of rock lie on the floor.</summary>
    float Cliffs(Vector2 point)
    {
        var away = ToOpen(point);
        if (away <= 0) return 0;

        // Ledges are narrow here and wide there, and clefts run down the walls.
        away *= 1 + 0.45f * noise.At(point.X / 48 + 5, point.Y / 48);
        away += 1.3f * noise.At(point.X / 5.5f, point.Y / 5.5f) * Ease.Step(0, 4, away);
        var top = Math.Min(Skyline(point),
            36 + 22 * noise.Cloud(point.X / 75 + 3, point.Y / 75, 2));
        var town = Ease.Step(95, 60, ToBay(point)) * Ease.Step(104, 118, point.Y);
        top = Ease.Mix(top, 8, town);                                            // above it stand the walls of the cliff town
        var bed = Array.FindIndex(beds, bed => bed.Away > away);
        if (bed == 0) return 0;
        if (bed < 0) return Math.Min(beds[^1].Height, top);
        var ((from, low), (to, high)) = (beds[bed - 1], beds[bed]);
        return Math.Min(Ease.Mix(low, high, Math.Clamp((away - from) / (to - from), 0, 1)), top);
    }

    /// <summary>
    /// Metres of rock that may stand on a place within view of the town: more the farther away and aside it is, so that tables rise above each other,
    /// frame the gate and leave the sky open behind it.
    /// </summary>
    float Skyline(Vector2 point)
    {
        const float Eyes = TownHeight + 3.4f - PlainHeight;
        var way = point - Square;
        var (away, aside) = (way.Length(), MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI);
        var aloft = Ease.Step(19, 32, MathF.Abs(aside + 13)) * Ease.Step(95, 130, away);  // to both sides of gate and volcano, walls of many beds
        var slope = -0.015f + aloft * Ease.Mix(0.07f, 0.125f, Ease.Step(130, 330, away)) + 0.03f * Ease.Step(130, 380, away)
            + 0.06f * noise.Cloud(point.X / 42 + 20, point.Y / 42, 2);
        return Math.Max(Eyes + away * slope, 9) + 60 * Ease.Step(46, 60, MathF.Abs(aside));
    }

    protected override float WaterHeight(Vector2 point)
    {
        if (toRiver.At(point) < 25) return RiverHeight;
        var pool = pools.MinBy(pool => FromPool(pool, point));
        return FromPool(pool, point) < RimWidth ? pool.Height : RiverHeight;
    }
}
