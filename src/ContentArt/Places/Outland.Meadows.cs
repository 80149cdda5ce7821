using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>High grass and drifts of flowers. The ground is painted with them everywhere; as models they stand only where players arrive.</summary>
abstract partial class Outland
{
    protected static readonly Color greenBlades = new(0.60f, 0.65f, 0.44f), dryBlades = new(0.76f, 0.62f, 0.42f),
        frostedBlades = new(0.86f, 0.87f, 0.78f);

    /// <summary>The mean colour of the land's grass as it is painted, which the ground's own colour replaces.</summary>
    protected virtual Color Blades => greenBlades;

    /// <summary>The number of shades of far grass, from dark to bright.</summary>
    const int Shades = 5;

    /// <summary>The colours of flowers; each drift has one of them.</summary>
    protected virtual Color[] Drifts { get; } = [new(1, 0.70f, 0.80f), new(0.74f, 0.66f, 1), new(1, 0.90f, 0.50f)];

    /// <summary>How much of the ground has grass on it, from 0 to 1: dry land is bald in places.</summary>
    protected virtual float Sward(Vector2 point) => 1;

    /// <summary>How high the grass is at a point, from 0 to 1, where it reaches to one's hips.</summary>
    float HighGrass(Vector2 point) => Ease.Step(-0.04f, 0.10f, noise.Cloud(point.X / 27, point.Y / 27 + 11, 2)) * Sward(point);

    /// <summary>How many flowers are at a point, from 0 to 1: they grow in long drifts, which are seen as such from afar.</summary>
    float Flowering(Vector2 point) =>
        Math.Min(Blooms * 1.4f, 1) * Ease.Step(0, 0.12f, noise.Cloud(point.X / 19 + 30, point.Y / 46, 2) - (1 - Blooms) / 3);

    int KindOfDrift(Vector2 point) =>
        Math.Clamp((int)((0.5f + 0.9f * noise.At(point.X / 31 + 70, point.Y / 31)) * Drifts.Length), 0, Drifts.Length - 1);

    /// <summary>The colour of the ground with the plants on it.</summary>
    Color Overgrown(Color soil, Vector2 point)
    {
        soil = Color.Lerp(soil, Tint(soil, 0.66f, 0.80f, 0.74f), 0.9f * HighGrass(point) * Math.Min(Verges, 1));
        soil = Color.Lerp(soil, Tint(soil, 1.10f, 1.02f, 0.82f), 0.7f * Ease.Step(0.05f, 0.3f, noise.Cloud(point.X / 24 + 40, point.Y / 24, 3)));
        var heads = Flowering(point) * (0.6f + 0.4f * Ease.Step(0, 0.35f, noise.Cloud(point.X / 1.8f, point.Y / 1.8f + 30, 2)));
        return heads > 0 ? Color.Lerp(soil, Drifts[KindOfDrift(point)].WithAlpha(soil.A), 0.17f * heads) : soil;
    }

    /// <summary>
    /// The ground's colour with the light on tussocks and swells: warm towards the sun, blue on the other side. From afar nothing else tells a meadow
    /// from a lawn.
    /// </summary>
    Color InRelief(Color soil, Vector2 point)
    {
        var bare = Ease.Step(0.17f, 0.27f, noise.Cloud(point.X / 21 + 16, point.Y / 21 + 5, 4));
        soil = Color.Lerp(soil, Tint(Earth, 0.92f, 0.90f, 0.84f).WithAlpha(soil.A), 0.35f * bare * Math.Min(Tufts, 1));
        var (near, far) = (ToSun * 0.55f, ToSun * 3);
        var light = 0.5f * Tufts * (Tussocks(point - near) - Tussocks(point + near)) + 2.6f * (Swells(point - far) - Swells(point + far));
        return light > 0 ? Color.Lerp(soil, Tint(soil, 1.15f, 1.15f, 1.02f), Math.Min(light, 1))
            : Color.Lerp(soil, Tint(soil, 0.54f, 0.67f, 0.68f), Math.Min(-light, 1));

        float Tussocks(Vector2 at) => noise.Cloud(at.X / 3.8f + 50, at.Y / 3.8f, 2);
        float Swells(Vector2 at) => noise.Cloud(at.X / 22, at.Y / 22 + 33, 2);
    }

    /// <summary>The ground's colour with the shadows of clouds.</summary>
    static Color InWeather(Color ground, float clouds)
    {
        var shade = Ease.Step(-0.02f, 0.16f, clouds);
        return Tint(ground, Ease.Mix(1.10f, 0.72f, shade), Ease.Mix(1.07f, 0.77f, shade), Ease.Mix(0.98f, 0.86f, shade));
    }

    /// <summary>The colour that plants are tinted with, so that they fit their ground.</summary>
    /// <param name="green">The mean green of the ground.</param>
    Color GroundTint(out float green)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var portal in portals)
            for (var i = 0; i < 40; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var point = portal * 0.88f + new Vector2(sin, cos) * (8 + i);
                if (toRoad.At(point) < 3 || land.At(point) < WaterHeight(point) + 0.8f) continue;
                var soil = Ground(point);
                (sum, count) = (sum + new Vector3(soil.R, soil.G, soil.B), count + 1);
            }
        var light = SkyLight(land.On(portals[0]));
        green = sum.Y / count;
        sum *= new Vector3(light.R, light.G, light.B);
        sum = sum * 1.16f / count / new Vector3(Blades.R, Blades.G, Blades.B);
        sum /= Math.Max(1, Math.Max(sum.X, Math.Max(sum.Y, sum.Z)));
        return new(sum.X, sum.Y, sum.Z);
    }

    /// <summary>The surface of grass in clumps, for machines that do not draw it blade by blade.</summary>
    static readonly Surface clumps = LeafFields.Surface with { Name = "Clumps", Shader = "Clumps" };

    /// <summary>Adds plants: many before the portals, fewer farther on.</summary>
    void AddMeadows()
    {
        var tint = GroundTint(out var green);
        var shade = SkyLight(land.On(middle));                                   // no light map darkens plants
        foreach (var low in new[] { "Grass", "Weeds", "Fringe", "Flowers", "Wayside flowers" })
            if (place.Models.TryGetValue(low, out var model)) model.Mesh!.Paint(corner => corner.Color * Color.Lerp(Color.White, tint, 0.8f));
        for (var kind = 0; kind < 2; kind++)
            place.Model($"High grass {kind + 1}", Meadow.Tufts(kind + 11, Leaf.Grass, 6, 0.8f + 0.25f * kind)
                .Paint(corner => corner.Color * tint)).WithoutShadow();
        land.Scatter(2.1f, chance,
            point => IsFree(point, 0.9f) ? Math.Min(Verges, 1) * Welcome(point, 58) * (0.16f + 0.68f * HighGrass(point)) * Sward(point) : 0,
            point => Lay($"High grass {chance.Next(2) + 1}", point, chance, Thinning(point)));
        place.Model("Turf", Meadow.Tufts(17, Leaf.Grass, 4, 0.40f).Paint(corner => corner.Color * tint)).WithoutShadow();
        land.Scatter(1.65f, chance,
            point => IsFree(point, 0.2f) ? Math.Min(1.3f * Verges, 1) * Welcome(point, 32) * 0.8f * Sward(point) : 0, point =>
            Lay("Turf", point, chance, 0.7f + 0.6f * chance.NextSingle()));
        foreach (var low in new[] { "Grass", "Ferns", "Weeds", "Fringe", "Turf", "High grass 1", "High grass 2" })
            if (place.Models.TryGetValue(low, out var model)) model.Mesh!.Cover(clumps);
        for (var kind = 0; kind < Shades; kind++)
            place.Model($"Far grass {kind + 1}",
                Meadow.Afar(1.9f, 0.95f,
                    tint * shade * Tint(Color.White, 0.62f + 0.13f * kind, 0.62f + 0.13f * kind, 0.62f + 0.13f * kind))).WithoutShadow();
        land.Scatter(3.75f, chance,
            point => IsFree(point, 1.5f) ? Math.Min(Verges, 1) * Beyond(point) * (0.3f + 0.7f * HighGrass(point)) * Sward(point) : 0,
            point => Lay($"Far grass {Math.Clamp(ShadeOf(point, green) + chance.Next(2), 1, Shades)}", point, chance, Thinning(point)));
        if (Blooms == 0) return;
        foreach (var (i, color) in Drifts.Index())
        {
            place.Model($"Drift {i + 1}", Meadow.Drift(i + 5, 5, 0.66f, tint, color)).WithoutShadow();
            place.Model($"Far drift {i + 1}", Meadow.Blossoms(i + 5, 4, 0.26f, smallest: 0.065f, color)).WithoutShadow();
        }
        land.Scatter(2.3f, chance, point => IsFree(point, 0.7f) ? 0.75f * Welcome(point, 60) * Flowering(point) : 0,
            point => Lay($"Drift {KindOfDrift(point) + 1}", point, chance));
        land.Scatter(3.6f, chance, point => IsFree(point, 1) ? 0.8f * Beyond(point) * Flowering(point) : 0,
            point => Lay($"Far drift {KindOfDrift(point) + 1}", point, chance));
    }

    /// <summary>How high grass stands at a point against the highest, so that it has no sudden edge.</summary>
    float Thinning(Vector2 point) => 0.5f + 0.6f * HighGrass(point);

    /// <summary>The number of the far grass that is as bright as the ground at a point, from 1.</summary>
    /// <param name="green">The mean green of the ground.</param>
    int ShadeOf(Vector2 point, float green) => Math.Clamp((int)((Ground(point).G / green - 0.60f) / 0.13f), 0, Shades - 1) + 1;

    /// <summary>How much of a place is seen from portals and roads without being near them, from 0 to 1.</summary>
    float Beyond(Vector2 point) =>
        (1 - Welcome(point, 57)) * Math.Max(Welcome(point, 190) * Ease.Step(75, 30, toRoad.At(point)), 0.3f * Ease.Step(20, 8, toRoad.At(point)));

    /// <summary>How near a point is to a portal: from 1 close to it to 0 at a distance in metres.</summary>
    protected float Welcome(Vector2 point, float reach) => Ease.Step(reach, reach * 0.45f, ToArrival(point));

    /// <summary>Metres to the nearest place where players arrive, who see each blade there.</summary>
    protected virtual float ToArrival(Vector2 point) => portals.Min(portal => Vector2.Distance(point, portal));
}
