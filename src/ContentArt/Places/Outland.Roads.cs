using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Roads through open country: ruts and old paving, plants along their edges, and a place to rest near each of their ends.</summary>
abstract partial class Outland
{
    /// <summary>Metres from the end of a road to the resting place, and from the road's middle line to its fire.</summary>
    const float ToRest = 88, BesideRoad = 17;

    /// <summary>Metres around the middle of a resting place in which it is level.</summary>
    const float RestSize = 7;

    /// <summary>The resting places, with the direction in which the road lies.</summary>
    readonly List<(Vector2 At, float Yaw)> rests = [];

    /// <summary>The shelter of a resting place, with its size. It opens towards +z.</summary>
    protected abstract (MeshSketch Mesh, Vector3 Size) Shelter { get; }

    /// <summary>The things around the fire of a resting place, from the left to the right of the shelter.</summary>
    protected virtual string[] Belongings => ["Cart", "Stores", "Firewood", "Bench"];

    /// <summary>The colour of smoke in the land.</summary>
    protected virtual string SmokeColor => "C8C2B8";

    /// <summary>The colour of trodden earth.</summary>
    protected abstract Color Earth { get; }

    /// <summary>How much of the roads' old paving is left, from 0 to 1.</summary>
    protected virtual float Paving => 0.5f;

    /// <summary>How much moss grows between the stones on the roads, from 0 to 1.</summary>
    protected virtual float Moss => 0;

    /// <summary>How densely low plants line the roads, from 0 to 1.</summary>
    protected virtual float Verges => 1;

    /// <summary>How densely flowers grow along the roads, from 0 to 1.</summary>
    protected virtual float Blooms => 0.7f;

    /// <summary>The colour of the stones beside the roads, over that of the land's rock.</summary>
    protected virtual Color StoneTint => Color.White;

    /// <summary>How uneven low plants make the colour of the ground, from 0 to 1.</summary>
    protected virtual float Tufts => 1;

    /// <summary>The colour of the ground beside the roads; its opacity is 0 where it is not paved.</summary>
    /// <param name="small">The value of patches of a few metres, about -1 to 1.</param>
    protected abstract Color Soil(Vector2 point, float small);

    /// <summary>Metres to the nearest trodden place, below 0 on it.</summary>
    protected virtual float ToTrodden(Vector2 point) => toRoad.At(point);

    protected override Color Ground(Vector2 point)
    {
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);
        var soil = Soil(point, small);
        var tufts = noise.Cloud(point.X / 2.6f + 30, point.Y / 2.6f, 2);
        soil = Color.Lerp(soil, tufts > 0 ? Tint(soil, 1.28f, 1.24f, 0.98f) : Tint(soil, 0.66f, 0.74f, 0.76f), Math.Min(MathF.Abs(tufts) * Tufts, 1));

        var upright = land.Normal(point).Y;
        var bare = Ease.Step(0.80f, 0.62f, upright);                             // nothing grows on steep ground
        soil = Color.Lerp(Shore(Tilled(InRelief(Overgrown(soil, point), point), point), point, small), soil, bare);
        var clouds = noise.Cloud(point.X / 64 + 13, point.Y / 64, 3);
        var worn = noise.Cloud(point.X / 3.4f + 60, point.Y / 3.4f, 2);
        var trodden = Ease.Step(0.4f, 2.1f, -ToTrodden(point) + 0.9f * small + 0.9f * worn);
        if (rests.Count > 0) trodden = Math.Max(trodden, Ease.Step(RestSize, RestSize - 3, ToNearestRest(point) + 1.6f * small));
        trodden = Math.Max(trodden, Ease.Step(0.8f, -0.8f, ToPath(point) + 0.9f * worn));
        var grown = soil.A > 0
            ? soil.A : Lush * Math.Min(1.4f * Verges, 1) * Sward(point) * (1 - trodden) * Ease.Step(0.25f, 0.6f, land.At(point) - WaterHeight(point))
            * Ease.Step(0.78f, 0.88f, upright) * Ease.Step(-1, 3, ToHamlet(point) + 9);
        if (trodden == 0) return InWeather(soil, clouds).WithAlpha(grown);

        // Wheels leave two ruts; between them grass comes back.
        var inside = -toRoad.At(point);
        var earth = Color.Lerp(Earth, soil, 0.5f * Ease.Step(2.7f, 3.6f, inside + 0.9f * worn));
        earth = Color.Lerp(earth, Tint(Earth, 0.70f, 0.68f, 0.68f), 0.75f * Ease.Band(inside + 0.15f * small, 2, 2.6f));
        earth = Color.Lerp(earth, Tint(Earth, 1.14f, 1.13f, 1.12f), 0.7f * Math.Clamp(worn, 0, 1));
        var moss = Moss * Ease.Step(-0.28f, 0.02f, worn + 0.5f * small);
        earth = Color.Lerp(earth, Tint(soil, 0.86f, 0.90f, 0.84f), moss);
        grown = Math.Max(grown, 0.54f * Lush * moss);
        var paved = Paving == 0 ? 0 : 0.55f * Ease.Step(0.62f, 0.70f, Paving + 0.9f * noise.Cloud(point.X / 15, point.Y / 15 + 90, 2) + 0.35f * worn)
            * Ease.Step(0.3f, 0.8f, inside + 0.5f * worn);
        earth = Color.Lerp(earth, Color.Lerp(Earth, new(0.60f, 0.59f, 0.57f), 0.6f), paved / 0.55f);
        return InWeather(Color.Lerp(soil, earth, trodden), clouds).WithAlpha(Math.Max(grown, paved));
    }

    float ToNearestRest(Vector2 point)
    {
        var nearest = float.PositiveInfinity;
        foreach (var (at, _) in rests) nearest = Math.Min(nearest, Vector2.Distance(point, at));
        return nearest;
    }

    static Color Tint(Color color, float red, float green, float blue) => new(color.R * red, color.G * green, color.B * blue, color.A);

    void LevelRests()
    {
        foreach (var (i, road) in roads.Index())
        {
            var along = road.Length - ToRest;
            var ahead = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
            var aside = new Vector2(ahead.Y, -ahead.X) * (i % 2 == 0 ? 1 : -1);
            var at = road.At(along) + aside * BesideRoad;
            rests.Add((at, MathF.Atan2(-aside.X, -aside.Y) * 180 / MathF.PI));
            land.Level(new Area(at.X - RestSize, at.X + RestSize, at.Y - RestSize, at.Y + RestSize), GateHeight + RiseAt(at), edge: 9);
        }
    }

    void AddRests()
    {
        var (shelter, size) = Shelter;
        AddHouse("Shelter", shelter, size);
        AddFurniture([.. Belongings.Except(place.Models.Keys)]);
        (float X, float Z, float Yaw)[] around = [(-5.4f, 0.6f, 70), (-3.4f, -4.4f, 20), (4.4f, -3.4f, 300), (2.6f, 3.9f, 200)];
        foreach (var (at, yaw) in rests)
        {
            Put("Shelter", 0, -4.2f, 0);
            AddFire(Spot(1.2f, 1.8f));
            foreach (var (i, (x, z, turn)) in around.Index()) Put(Belongings[i], x, z, turn);

            void Put(string model, float x, float z, float turn) => Stand(model, Spot(x, z), yaw + turn);

            Vector2 Spot(float x, float z) => Before(at, yaw, ahead: z, aside: x);
        }
    }

    protected void AddFire(Vector2 at)
    {
        if (!place.Models.ContainsKey("Campfire"))
        {
            AddPost("Campfire", Camp.Fire(), 1.1f, 0.4f);
            Light("Campfire", new(new(1, 0.58f, 0.28f), 1, 9, 0.9f), new Vector3(0, 0.5f, 0));
            AddFlames(radius: 0.22f);
        }
        Shine("Campfire", at);
        place.Put("Flames", land.On(at) + new Vector3(0, 0.25f, 0));
        AddSmoke(at, 1);
    }

    /// <summary>Puts something over or beside each road, at equal distances from the portals.</summary>
    /// <param name="ahead">Metres from the portal along the road.</param>
    protected void Across(string model, float ahead, float scale = 1, float aside = 0)
    {
        foreach (var road in roads)
        {
            var (at, yaw) = Spot(road, ahead, aside);
            Stand(model, at, yaw, scale);
            if (Shines(model)) LightLast();
        }
    }

    /// <summary>Lays something onto all roads, one piece behind the other, in one of several kinds whose number follows the name.</summary>
    /// <param name="share">The share of pieces that are still there.</param>
    /// <param name="far">The model far from the portals; null for the same one.</param>
    /// <param name="near">Metres from a portal at which the far model begins.</param>
    /// <param name="sunk">Metres that the pieces have sunk into the ground.</param>
    /// <param name="reach">Metres from a portal beyond which no piece lies.</param>
    protected void Pave(string model, int kinds, float every, float share = 1, string? far = null, float near = 56, float sunk = 0,
        float reach = float.PositiveInfinity)
    {
        foreach (var road in roads)
            for (var along = 16f; along < road.Length - 22; along += every)
            {
                if (chance.NextSingle() > share) continue;
                var (at, way) = (road.At(along), Vector2.Normalize(road.At(along + 1) - road.At(along - 1)));
                var toPortal = portals.Min(portal => Vector2.Distance(at, portal));
                if (toPortal > reach) continue;
                var isFar = far is not null && toPortal > near;
                place.Put(isFar ? far! : $"{model} {chance.Next(kinds) + 1}", land.On(at) - new Vector3(0, isFar ? 0 : sunk, 0),
                    OnSlope(at, way, isAhead: true));
            }
    }

    /// <summary>Lays fitted stones onto all roads. Far from the portals they have no worn edges.</summary>
    /// <param name="sunk">Metres by which turf has risen around the stones.</param>
    protected void PaveWithStones(Flagstones.Cut cut, Color tint, float share = 1, float near = 56, float sunk = 0)
    {
        const int Kinds = 3;
        for (var kind = 1; kind <= Kinds; kind++) place.Model($"Stones {kind}", Flagstones.Lay(cut, kind, tint)).WithoutShadow();
        place.Model("Far stones", Flagstones.Lay(cut, Kinds + 1, tint, isWhole: false, left: 0.58f)).WithoutShadow();
        Pave("Stones", Kinds, Flagstones.Length, share, "Far stones", near, sunk);
    }

    /// <summary>The turn of a thing on a road that rises or falls. It lies along the road, or stands there and faces across it.</summary>
    Vector3 OnSlope(Vector2 at, Vector2 way, bool isAhead)
    {
        var (ahead, across) = (Vector3.Normalize(land.On(at + 2 * way) - land.On(at - 2 * way)), new Vector3(way.Y, 0, -way.X));
        var up = Vector3.Normalize(Vector3.Cross(ahead, across));
        return Geometry.Look(isAhead ? ahead : across, up.Y < 0 ? -up : up).Angles();
    }

    /// <summary>Lines all roads on both sides, but not where players arrive.</summary>
    /// <param name="aside">Metres from a road's edge.</param>
    /// <param name="share">The share of the way that is lined, in long stretches.</param>
    protected void Line(string model, float every, float aside, float share = 1)
    {
        foreach (var road in roads)
            foreach (var (at, yaw) in road.Beside(every, road.Width / 2 + aside, 20, road.Length - ToPortal - 7))
                if (toRoad.At(at) > aside - 0.6f && (share == 1 || 0.5f + 0.8f * noise.At(at.X / 17 + 5, at.Y / 17) < share)
                    && rests.TrueForAll(rest => Vector2.Distance(at, rest.At) > RestSize + 1))
                {
                    var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
                    place.Put(model, land.On(at), OnSlope(at, new(-cos, sin), isAhead: false));
                    if (Shines(model)) LightLast();
                }
    }

    /// <summary>Adds low plants and stones beside wheels and feet, most along the roads' edges.</summary>
    void AddVerges()
    {
        place.Model("Weeds", Meadow.Tufts(4, Leaf.Grass, 4, 0.5f)).WithoutShadow();
        land.Scatter(2.4f, chance, point => toRoad.At(point) is > -0.7f and < 12 && land.At(point) > WaterHeight(point) + 0.2f
            && Vector2.Distance(point, middle) > 13 && rests.TrueForAll(rest => Vector2.Distance(point, rest.At) > RestSize)
            ? 0.58f * Verges * Sward(point) * Ease.Step(12, 0, toRoad.At(point)) * (0.45f + 0.55f * Welcome(point, 120)) : 0,
                point => Lay("Weeds", point, chance));
        AddFringes();
        if (Blooms > 0)
        {
            place.Model("Wayside flowers", Meadow.Tufts(7, Leaf.Flowers, 6, 0.55f)).WithoutShadow();
            land.Scatter(2.6f, chance, point => toRoad.At(point) is > 0 and < 3 && land.At(point) > WaterHeight(point) + 0.2f
                ? Blooms * Ease.Step(-0.1f, 0.3f, noise.Cloud(point.X / 13 + 60, point.Y / 13, 2)) : 0,
                    point => Lay("Wayside flowers", point, chance));
        }
        place.Model("Set stones", Rock.Stones(5).Paint(corner => corner.Color * StoneTint)).WithoutShadow();
        land.Scatter(8, chance, point => toRoad.At(point) is > -1.5f and < 7 && land.At(point) > WaterHeight(point) + 0.1f ? 0.4f : 0,
            point => Lay("Set stones", point, chance));
    }

    /// <summary>Adds grass over both edges of the roads, where players arrive.</summary>
    void AddFringes()
    {
        place.Model("Fringe", Meadow.Tufts(23, Leaf.Grass, 4, 0.42f)).WithoutShadow();
        foreach (var road in roads)
            for (var along = road.Length - ToPortal - 62; along < road.Length - ToPortal + 6; along += 0.95f)
                foreach (var side in new[] { -1, 1 })
                {
                    var ahead = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
                    var isBetweenStones = chance.Next(7) == 0;
                    var at = road.At(along) + new Vector2(ahead.Y,
                        -ahead.X) * side * (isBetweenStones ? 2.1f * chance.NextSingle() : road.Width / 2 - 1.3f + 2 * chance.NextSingle());
                    if (isBetweenStones) Lay("Fringe", at, chance, 0.45f);
                    else if (chance.NextSingle() < Math.Min(Verges, 1) * (0.75f + 1.2f * noise.At(at.X / 5, at.Y / 5 + 9)))
                        Lay("Fringe", at, chance, 0.8f + 0.5f * chance.NextSingle());
                }
    }

    /// <summary>Adds petals, leaves or seeds in the wind, where players arrive or rest.</summary>
    protected void AddDrift(string color, string size = "0.07 0.13", int rate = 7, string material = "Petal")
    {
        place.Layout("Drift", $"""
            <ParticleSystem Material="{material}.mat" Rate="{rate}" StartsFull="True" Shape="Box" BoxSize="40 32 1" Life="9 13"
                Speed="0.3 0.6" Unrest="0.8" Facing="Tumbling" Size="{size}" Spin="-160 160" StartColor="{color}FF"/>
            """);
        foreach (var spot in portals.Append(middle))
            place.Put("Drift", land.On(spot * 0.95f) + new Vector3(0, 6.5f, 0), new Vector3(90, 0, 0));
    }
}
