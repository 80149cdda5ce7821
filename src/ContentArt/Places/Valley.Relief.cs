namespace Vantor.ContentArt.Places;

/// <summary>The shape of the ground.</summary>
sealed partial class Valley
{
    readonly Noise noise = new(11);

    void ShapeLand()
    {
        land.Shape((point, _) => TownHeight + Hills(point));
        land.Level(square, TownHeight, edge: 30);
        MeasureRoads();
        LevelPlots();
        foreach (var road in Roads) land.Level(road, edge: road.Width);
        foreach (var (x, z, height) in new[] { (0f, 236f, 7.2f), (-246, 70, 7.5f) })       // portals stand there
            land.Level(new Area(x - 5, x + 5, z - 5, z + 5), height, edge: 14);
        land.Level(square, TownHeight, edge: 6);
        land.Level(court, HallHeight, edge: 9);
        land.Level(new Area(150, 159, -7, 7), TownHeight, edge: 0.5f);       // the stairs to the court stand here
        land.Shape(Dig);
        land.Shape((point, height) => height + Cliffs(point));
    }

    /// <summary>The height of the land in metres: gentle inside the walls, rising to wooded hills behind them.</summary>
    float Hills(Vector2 point)
    {
        var waves = noise.Cloud(point.X / 70, point.Y / 70, 3);
        var knolls = 9 * Bump(point, pagodaHill, 46) + 4 * Bump(point, new(-66, 112), 40)
            + 3 * Bump(point, new(128, -205), 60);
        var wild = Peaceful.Aggregate(1f, (share, area) => share * Ease.Step(0, 65, area.Distance(point)));
        return waves * 1.6f + knolls + wild * (8 + 9 * noise.Cloud(point.X / 55 + 9, point.Y / 55, 3));
    }

    static float Bump(Vector2 point, Vector2 center, float radius) =>
        1 - Ease.Step(0, radius, Vector2.Distance(point, center));

    /// <summary>The beds of river and lake, with banks that lead down to the water.</summary>
    float Dig(Vector2 point, float height)
    {
        var (surface, depth) = Water(point);
        if (depth > 0) return Math.Min(height, surface - depth);
        var bank = Ease.Mix(3, 11, Ease.Step(3, 16, toEarth.At(point)));         // steep at a bridge
        return Ease.Mix(surface, height, Ease.Step(0, bank, -depth * 4));
    }

    /// <summary>
    /// The height of the nearest water's surface, and its depth, in metres. Away from the water the depth is below 0, by a quarter of the distance.
    /// </summary>
    (float Surface, float Depth) Water(Vector2 point)
    {
        const float Fall = 2.2f;
        var (distance, along) = river.Nearest(point, 60);
        var wide = river.Width / 2 + 2 * noise.At(point.X / 25, point.Y / 25);
        var inRiver = (wide - distance) / 4;

        var fromMiddle = ((point - lake) / new Vector2(54, 36)).Length();
        var fromBay = ((point - lake + new Vector2(34, 26)) / new Vector2(34, 30)).Length();
        var shore = 1 + 0.22f * noise.Cloud(point.X / 38, point.Y / 38, 2);
        var inLake = (shore - Math.Min(fromMiddle, fromBay)) * 45 / 4;

        var surface = LakeHeight - Fall * Ease.Step(150, river.Length, along);
        return (surface, Math.Min(Math.Max(inRiver, inLake), 2.4f));
    }

    protected override float WaterHeight(Vector2 point) => Water(point).Surface;

    /// <summary>
    /// Metres of rock around the valley, but for the passes: so low that the sky is seen from the square, and high around the fall.
    /// </summary>
    float Cliffs(Vector2 point) =>
        Rim(point, noise, 13 + 27 * Bump(point, fall, 110), ToPeace(point), northRoad, westRoad, eastRoad);
}
