using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Hamlets: a few houses far down each road, with smoke over them and fields around them.</summary>
abstract partial class Outland
{
    /// <summary>Metres along the road from a portal to its hamlet, from the road to the hamlet's middle, and from there to the last house.</summary>
    const float ToHamlets = 112, OffRoad = 34, HamletSize = 13;

    /// <summary>Metres of half of a field's length and width.</summary>
    static readonly Vector2 halfField = new(9, 6);

    /// <summary>The hamlets: their middle, the direction in which the road lies, and the end of their path at the road.</summary>
    readonly List<(Vector2 At, float Yaw, Vector2 Turning)> hamlets = [];

    /// <summary>The houses of a hamlet, in metres to the right and to the back of its middle.</summary>
    static readonly (float X, float Z, float Yaw)[] houses = [(-7.5f, -3, 24), (1.5f, -7.5f, -8), (8.5f, 0.5f, -38)];

    protected virtual bool HasHamlets => true;

    /// <summary>Whether fields lie around the hamlets.</summary>
    protected virtual bool HasFields => true;

    /// <summary>Metres to the nearest hamlet, below 0 in it.</summary>
    float ToHamlet(Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (at, _, _) in hamlets) nearest = Math.Min(nearest, Vector2.Distance(point, at) - HamletSize);
        return nearest;
    }

    /// <summary>Metres to the edge of the path that leads to the nearest hamlet, and of the yard between its houses.</summary>
    float ToPath(Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (at, _, turning) in hamlets)
        {
            var way = turning - at;
            var share = Math.Clamp(Vector2.Dot(point - at, way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Math.Min(Vector2.Distance(point, at + way * share) - 0.9f, Vector2.Distance(point, at) - 6));
        }
        return nearest;
    }

    /// <summary>The colour of the fields around the hamlets, each with a crop of its own in rows.</summary>
    Color Tilled(Color soil, Vector2 point)
    {
        if (!HasFields || hamlets.Count == 0 || ToHamlet(point) is var away && away is < -2 or > 30) return soil;
        var (at, yaw, _) = hamlets.MinBy(hamlet => Vector2.DistanceSquared(point, hamlet.At));
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        var off = point - at;
        var place = new Vector2(off.X * cos - off.Y * sin, off.X * sin + off.Y * cos) / (2 * halfField);
        var (column, row) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
        var toHedge = halfField - Vector2.Abs(place - new Vector2(column + 0.5f, row + 0.5f)) * 2 * halfField;
        var crop = ((column * 5 + row * 3) % 4 + 4) % 4;
        var sown = Ease.Step(0.5f, 1.1f, Math.Min(toHedge.X, toHedge.Y)) * Ease.Step(-2, 1, away) * Ease.Step(30, 26, away)
            * Ease.Step(2, 4, toRoad.At(point)) * Ease.Step(0.93f, 0.97f, land.Normal(point).Y);
        var furrow = 1 + 0.16f * MathF.Cos(place.Y * halfField.Y * MathF.Tau);
        return Color.Lerp(soil, crop switch
        {
            0 => Tint(soil, 1.24f * furrow, 1.12f * furrow, 0.74f), 1 => Tint(soil, 0.78f * furrow, 1.06f * furrow, 0.70f),
                2 => Tint(Earth, 0.80f * furrow, 0.74f * furrow, 0.70f), _ => soil,
        }, 0.85f * sown).WithAlpha(soil.A);
    }

    void LevelHamlets()
    {
        if (!HasHamlets) return;
        foreach (var (road, sight) in roads.Zip(Sights))
        {
            var (at, yaw) = Spot(road, ToHamlets, sight.Aside > 0 ? -OffRoad : OffRoad);
            if (land.At(at) < WaterHeight(at) + 0.5f) continue;
            hamlets.Add((at, yaw, Spot(road, ToHamlets - 14, 0).At));
            land.Level(new Area(at.X - 9, at.X + 9, at.Y - 9, at.Y + 9), land.At(at) + 0.6f, edge: 12);
        }
    }

    void AddHamlets()
    {
        foreach (var (at, yaw, _) in hamlets)
        {
            foreach (var (i, (x, z, turn)) in houses.Index())
            {
                var spot = Spot(x, z);
                Stand("Shelter", spot, yaw + turn);
                if (i != 1) AddSmoke(spot, 4);
            }
            Stand(Belongings[0], Spot(-1, 1), yaw);
            Stand(Belongings[^1], Spot(3, 3), yaw + 60);

            Vector2 Spot(float x, float z) => Before(at, yaw, ahead: z, aside: x);
        }
    }
}
