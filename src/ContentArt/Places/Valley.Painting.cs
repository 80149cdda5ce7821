/*
 * Gives each point of the valley's ground its colour, and in the alpha tells the shader how much
 * stone lies there. MeasureRoads must fill the three distance fields first, because Ground reads
 * them, as do the rules for plants. Ground lays colours over one another from grass to pavement,
 * each later layer covering the earlier ones by its weight; Paving gives the last layer and asks
 * Setts for the pattern of small stones. Where the first edge of an Ease.Step is the greater one,
 * the weight grows as the value falls.
 */
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The colours of the ground.</summary>
sealed partial class Valley
{
    static readonly Color
        grass = new(0.47f, 0.52f, 0.36f), dryGrass = new(0.60f, 0.59f, 0.42f), moss = new(0.36f, 0.44f, 0.34f),
        lush = new(0.58f, 0.63f, 0.34f), clover = new(0.33f, 0.46f, 0.33f),
        earth = new(0.62f, 0.54f, 0.42f), trodden = new(0.72f, 0.65f, 0.52f), pebbles = new(0.66f, 0.63f, 0.54f), mud = new(0.30f, 0.35f, 0.30f),
        slabs = new(0.64f, 0.58f, 0.54f), pale = new(0.74f, 0.67f, 0.62f), slate = new(0.54f, 0.52f, 0.53f), sett = new(0.62f, 0.54f, 0.49f),
        tilled = new(0.38f, 0.31f, 0.24f), rock = new(0.56f, 0.57f, 0.55f);

    /// <summary>
    /// Metres from each point to the nearest pavement, earth road and house. Distances are negative
    /// inside, so Ground turns the sign of toPaving to get the depth within the pavement.
    /// </summary>
    readonly Field toPaving = new(min, max), toEarth = new(min, max), toHouse = new(min, max);

    void MeasureRoads()
    {
        // The smallest distance joins the shapes into one: a point 5 m outside the square but 2 m
        // inside the street gets -2 and counts as paved.
        toPaving.Shape((point, _) => Math.Min(
            Math.Min(square.Distance(point), Math.Min(street.Distance(point), court.Distance(point))), Way.ToEdge(point, northRoad, hallRoad)));
        toEarth.Shape((point, _) => Way.ToEdge(point, westRoad, eastRoad, lakePath, gardenPath));
        toHouse.Shape((point, _) => houses.Min(house =>
            new Area(house.X - 4.5f, house.X + 4.5f, house.Z - 4, house.Z + 4).Distance(point)));
    }

    protected override Color Ground(Vector2 point)
    {
        var height = land.At(point);
        var steepness = 1 - land.Normal(point).Y;
        var (surface, _) = Water(point);
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);

        var tufts = noise.Cloud(point.X / 2.6f + 30, point.Y / 2.6f, 2);
        // The sign of patches picks the colour and its size the strength: patches 0.3 with small
        // 0.2 gives 0.45 + 0.09 = 0.54 towards dry grass.
        var color = Color.Lerp(grass, patches > 0 ? dryGrass : moss, Math.Clamp(Math.Abs(patches) * 1.5f + small * 0.45f, 0, 1));
        color = Color.Lerp(color, tufts > 0 ? lush : moss, 0.8f * MathF.Abs(tufts));
        // Uses the same noise and edges as Herbs, which plants clover on these dark drifts; change
        // both together.
        color = Color.Lerp(color, clover, 0.7f * Ease.Step(0.12f, 0.4f, noise.Cloud(point.X / 15 + 70, point.Y / 15, 3)));
        color = Color.Lerp(color, dryGrass, 0.75f * Ease.Step(3.4f, 0.2f, toEarth.At(point) + 2.6f * small + 1.2f * tufts));
        color = Color.Lerp(color, earth, Math.Clamp(small * 1.4f - 0.55f, 0, 0.35f));
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, steepness + small * 0.05f));
        // Pebbles start 1.1 m above the water and are full at 0.35 m. Mud comes after them, so
        // that it covers them below the surface.
        color = Color.Lerp(color, pebbles, Ease.Step(1.1f, 0.35f, height - surface + small * 0.35f));
        color = Color.Lerp(color, mud, Ease.Step(0.1f, -1.4f, height - surface));
        color = Color.Lerp(color, Color.Lerp(earth, trodden, Ease.Step(0, 0.4f, tufts)),
            Ease.Step(0.7f, -0.5f, toEarth.At(point) + small * 0.9f + 0.5f * tufts));
        color = Color.Lerp(color, earth, 0.85f * Ease.Step(4.6f, 2.4f, toHouse.At(point) + small * 2.4f));       // trodden yards

        // Ploughed soil fades out at 0.6, so leaving it out from 1 on shows no seam. The cosine
        // peaks at multiples of Furrow, giving light ridges where AddCrops sets its rows and dark
        // soil midway between them.
        var sown = fields.Min(field => field.Distance(point)) + 0.7f * small;
        if (sown < 1)
            color = Color.Lerp(color, Color.Lerp(tilled, earth, 0.5f + 0.5f * MathF.Cos(point.Y * MathF.Tau / Furrow)),
                Ease.Step(0.6f, -0.2f, sown));

        var inside = -toPaving.At(point);
        color = Color.Lerp(color, mud, 0.4f * Ease.Step(-0.9f, -0.1f, inside));
        var (paving, stones) = Paving(point, inside, patches, small);
        // The colour is full pavement from 0.4 on, so ground with small stones, whose alpha is
        // 0.52, still gets all of it.
        return Color.Lerp(color, paving, Ease.Step(0.1f, 0.4f, stones)).WithAlpha(stones);
    }

    /// <summary>The pavement of squares and streets: slabs, with fields of small stones between them in the street, damp places and grass.</summary>
    /// <param name="inside">Metres from the edge of the paved ground.</param>
    (Color Color, float Stones) Paving(Vector2 point, float inside, float patches, float small)
    {
        // With no stones Ground gives this colour no weight, so the costly patterns can be left
        // out here.
        if (inside < -1) return (slabs, 0);
        var color = Color.Lerp(slabs, patches > 0 ? pale : slate, Math.Clamp(0.5f * MathF.Abs(patches) + 0.35f * small, 0, 0.5f));
        // The local moss is a weight and hides the colour, hence Valley.moss below. It gathers
        // near the pavement's edge and within about 4 m of the origin, where the great blossom
        // tree stands.
        var moss = Ease.Step(0.15f, 0.55f, small + 0.5f * patches) * Ease.Step(5, 0.5f, inside)
            + 0.8f * Ease.Step(1, -0.6f, point.Length() - 4.4f + small);
        color = Color.Lerp(color, Valley.moss, 0.45f * Math.Clamp(moss, 0, 1));

        var toLawn = shades.Min(shade => Vector2.Distance(point, shade)) - 5 + 1.6f * small;
        var overgrown = Math.Max(Ease.Step(0.3f, -0.3f, toLawn),
            Ease.Step(0.25f, 0.5f, small - 0.16f * inside + 0.3f * patches) * Ease.Step(1.6f, 0.4f, inside));
        var stones = 1f;
        if (street.Distance(point) < 0)
        {
            var setts = Setts(point);
            color = Color.Lerp(color, sett, 0.75f * setts);
            color = Color.Lerp(color, pale, 0.55f * Ease.Step(1.7f, 0.7f, MathF.Abs(point.X) + small));
            stones = Ease.Mix(1, Cobbles, setts);

            // Two tracks of carts beside the middle, with stains.
            var sway = 0.5f * noise.Cloud(7, point.Y / 11, 2);
            // Folding x twice gives four ruts, at 2.58 and 4.02 m on both sides: at 4.02 without
            // sway, 4.02 - 3.3 - 0.72 = 0, the darkest line.
            var wheels = Ease.Step(0.40f, 0.12f, MathF.Abs(MathF.Abs(MathF.Abs(point.X + sway) - 3.3f) - 0.72f));
            color = Color.Lerp(color, color * new Color(0.62f, 0.60f, 0.60f), 0.75f * wheels);
            var stains = Ease.Step(0.10f, 0.30f, noise.Cloud(point.X / 1.9f + 5, point.Y / 2.6f, 3));
            color = Color.Lerp(color, color * new Color(0.60f, 0.62f, 0.66f), 0.8f * stains);
        }
        return (color, stones * Ease.Step(-0.15f, 0.15f, inside) * (1 - overgrown));
    }

    /// <summary>The opacity of ground with small stones, by which the shader knows it.</summary>
    const float Cobbles = 0.52f;

    /// <summary>
    /// How much of the street has small stones at a point, from 0 to 1: fields of them lie between slabs that lead up its middle, along the houses,
    /// and from door to door.
    /// </summary>
    static float Setts(Vector2 point)
    {
        // The remainder gives the distance to the nearest door line, 4.25 m at most. Halfway
        // between two lines, x = 3 gives 1, while x = 1 and x = 7 give 0 as slabs of the middle
        // and the kerb.
        const float Track = 1.5f, Field = 6.6f, Kerb = 7.4f, Doors = 8.5f, Threshold = 0.55f;
        var aside = MathF.Abs(point.X);
        var across = MathF.Abs(MathF.IEEERemainder(point.Y - street.South, Doors));
        return Ease.Step(Track - 0.1f, Track + 0.1f, aside)
            * Math.Max(Ease.Step(Field + 0.1f, Field - 0.1f, aside), Ease.Step(Kerb - 0.1f, Kerb + 0.1f, aside))
            * Ease.Step(Threshold - 0.1f, Threshold + 0.1f, across);
    }
}
