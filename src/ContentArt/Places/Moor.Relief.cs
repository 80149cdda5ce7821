namespace Vantor.ContentArt.Places;

/// <summary>The shape of the ground: a lake, pools between cushions of peat, dry heath, and hills around them.</summary>
sealed partial class Moor
{
    /// <summary>Metres from the shore at which roads come down from the boards.</summary>
    const float ShoreEnd = 5;

    /// <summary>Metres to the shore of lake and marsh, below 0 in them.</summary>
    readonly Field toWet = new(min, max);

    readonly Field toRoad = new(min, max);

    readonly Land floors = new(min, max);

    void ShapeLand()
    {
        toWet.Shape((point, _) => Math.Min(lake.Distance(point), marsh.Distance(point))
            + 9 * noise.Cloud(point.X / 34, point.Y / 34, 3));
        toRoad.Shape((point, _) => Way.ToEdge(point, Roads));
        land.Shape((point, _) => Floor(point));
        foreach (var road in Roads) land.Level(road, edge: road.Width);
        foreach (var (x, z) in new[] { (0f, -242f), (-244, 21.6f), (244, 12.5f) })       // portals stand there
            land.Level(new Area(x - 5, x + 5, z - 5, z + 5), PassHeight, edge: 14);
        foreach (var (_, x, z) in farHouses) land.Level(new Area(x - 7, x + 7, z - 5, z + 8), Boards + 0.4f, edge: 10);
        land.Shape(Bank);
        land.Shape((point, height) => height + Cliffs(point));
        floors.Shape((point, _) => IsBridged(point) ? BoardsAt(point) : land.At(point));
    }

    float Floor(Vector2 point)
    {
        var wet = toWet.At(point);
        var peat = Water + 0.25f + 1.25f * noise.Cloud(point.X / 16, point.Y / 16 + 40, 2);
        var bed = Ease.Mix(peat, Water - 2.2f, Ease.Step(-2, -16, lake.Distance(point)));
        if (wet < -4) return bed;

        var waves = noise.Cloud(point.X / 60, point.Y / 60, 3);
        var wild = Ease.Step(0, 65, ToOpen(point)) * Ease.Mix(0.2f, 1, AsideOfMoon(point));
        var dry = Boards + 1.2f + 1.3f * waves + 3.4f * Ease.Step(20, -40, heath.Distance(point))
            + 2.2f * Ease.Step(20, -40, glade.Distance(point))
            + wild * (10 + 11 * noise.Cloud(point.X / 52 + 9, point.Y / 52, 3));
        return Ease.Mix(bed, dry, Ease.Step(-4, 16, wet));
    }

    /// <summary>Metres to the nearest field, the lake or a road.</summary>
    float ToOpen(Vector2 point) => Math.Min(Math.Min(lake.Distance(point), Fields.Min(field => field.Distance(point))),
        toRoad.At(point) - 6);

    /// <summary>The ground along a road: water below its boards, and land as high as they are where it goes ashore.</summary>
    float Bank(Vector2 point, float height)
    {
        var (wet, beside) = (toWet.At(point), toRoad.At(point));
        var dug = Ease.Mix(Math.Min(height, Water - 0.6f), height, Ease.Step(1, 6, beside));
        var raised = Ease.Mix(Math.Max(height, BoardsAt(point) - 0.06f), height, Ease.Step(0, 6, beside));
        return Ease.Mix(dug, raised, Ease.Step(-3, 4, wet));
    }

    static float BoardsAt(Vector2 point) => lake.Distance(point) < marsh.Distance(point) ? Boards : LowBoards;

    /// <summary>Metres of rock on the hills around the land; there is none at the ways out.</summary>
    float Cliffs(Vector2 point) => Rim(point, noise, Ease.Mix(7, 14, AsideOfMoon(point)), ToOpen(point), southRoad, westRoad, eastRoad);

    protected override float WaterHeight(Vector2 point) => toWet.At(point) < 12 ? Water : float.NegativeInfinity;

    protected override Land Floors => floors;

    protected override bool IsBridged(Vector2 point) =>
        toRoad.At(point) < 0 && toWet.At(point) < ShoreEnd || Array.Exists(decks, deck => deck.Distance(point) < 0);
}
