/*
 * Gives each point of the ground its colour, and in the alpha the share of paving stones there.
 * Ground starts from dry earth and blends layer upon layer over it, so a later layer covers an
 * earlier one and their order matters. On steep ground it takes the rock's shade from Bed, and
 * within the town it lays the result of Paving on top. It reads land, toRoad, toRiver and toOpen,
 * so ShapeLand has to fill them first.
 */
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The colours of the ground.</summary>
sealed partial class Canyon
{
    static readonly Color
        dust = new(0.68f, 0.55f, 0.42f), redEarth = new(0.60f, 0.42f, 0.33f), dryGrass = new(0.59f, 0.54f, 0.37f),
        trodden = new(0.74f, 0.63f, 0.50f), clay = new(0.50f, 0.34f, 0.26f), sand = new(0.74f, 0.64f, 0.50f),
        ash = new(0.53f, 0.48f, 0.45f), soot = new(0.32f, 0.28f, 0.27f), sinter = new(0.86f, 0.80f, 0.69f),
        iron = new(0.78f, 0.56f, 0.32f),
        slabs = new(0.40f, 0.41f, 0.46f), slate = new(0.30f, 0.32f, 0.40f), pale = new(0.52f, 0.49f, 0.49f),
            clinker = new(0.40f, 0.27f, 0.25f);

    /// <summary>The shades of the rock's beds, from the lowest up, and the metres of each.</summary>
    static readonly (float Thickness, Color Color)[] shades =
    [
        (5.5f, new(0.56f, 0.32f, 0.24f)), (1.6f, new(0.66f, 0.43f, 0.33f)), (4, new(0.60f, 0.34f, 0.25f)),
        (1.2f, new(0.40f, 0.22f, 0.17f)), (3.4f, new(0.62f, 0.38f, 0.28f)), (2.2f, new(0.70f, 0.50f, 0.39f)),
        (4.6f, new(0.56f, 0.30f, 0.22f)), (1.4f, new(0.42f, 0.24f, 0.18f)), (3, new(0.64f, 0.41f, 0.30f)),
    ];

    /// <summary>
    /// The beds repeat after 26.9 m. Static fields are set from top to bottom, so this one must
    /// stay below shades, which would still be null otherwise.
    /// </summary>
    static readonly float cycle = shades.Sum(static shade => shade.Thickness);

    /// <summary>The colour of the water: copper in the rock makes the river green.</summary>
    protected override Color WaterTint(Vector2 point) => toRiver.At(point) < 25 ? new(0.62f, 1, 0.96f) : Color.White;

    protected override bool IsBridged(Vector2 point) => toRoad.At(point) < -1;

    protected override Color Ground(Vector2 point)
    {
        var height = land.At(point);
        // 0 on level ground and 1 on an upright wall; 0.3 is a slope of about 46 degrees.
        var steepness = 1 - land.Normal(point).Y;
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);

        var color = Color.Lerp(dust, patches > 0 ? dryGrass : redEarth,
            Math.Clamp(Math.Abs(patches) * 1.9f + small * 0.4f, 0, 1));
        // The weight falls to 0 where drift changes its sign, so the switch between sand and red
        // earth shows no edge.
        var drift = noise.Cloud(point.X / 3.1f + 30, point.Y / 3.1f, 3);
        color = Color.Lerp(color, drift > 0 ? sand : redEarth, Math.Min(0.9f * MathF.Abs(drift), 0.55f));
        color = Color.Lerp(color, Color.Lerp(ash, soot, Ease.Step(-0.2f, 0.6f, patches + small)),
            Ease.Step(4, -16, ashes.Distance(point) + 9 * small) * Ease.Step(40, 20, height));
        color = Color.Lerp(color, trodden, 0.85f * Ease.Step(0.8f, -1, toRoad.At(point) + small * 1.2f + 0.8f * drift));
        color = Color.Lerp(color, sand, Ease.Step(8, 3, toRiver.At(point) + 2 * small));
        // Clay must follow sand: sand is already at full strength here and would cover the clay at
        // the water's edge.
        color = Color.Lerp(color, clay, Ease.Step(2.6f, 0, toRiver.At(point) + small));
        foreach (var (middle, radius) in pits)
            color = Color.Lerp(color, clay,
                Ease.Step(radius + 2, radius - 1, Vector2.Distance(point, middle) + 3 * small));
        var toPool = pools.Min(pool => FromPool(pool, point));
        color = Color.Lerp(color, sinter, Ease.Step(7, 1, toPool + 5 * small));
        color = Color.Lerp(color, iron, 0.7f * Ease.Step(1.3f, 0.2f, MathF.Abs(toPool + 0.4f + small)));
        // Rock shows from about 26 degrees of slope and fully from about 42, but not within 1 m of
        // a pool, where the sinter stays visible.
        color = Color.Lerp(color, Bed(height + 0.9f * noise.At(point.X / 30, point.Y / 30) + 0.5f * small),
            Ease.Step(0.10f, 0.26f, steepness + small * 0.04f) * Ease.Step(1, 5, toPool));
        color = Color.Lerp(color, dust, Ease.Step(34, 46, ToOpen(point)));       // nobody sees the tables from above

        var inside = -Math.Min(Math.Min(square.Distance(point), yards.Distance(point)), Math.Min(stairs.Distance(point), terrace.Distance(point)));
        // Beyond the wall line the main road counts as town too, up to 6 m from its middle.
        if (point.Y > WallLine - 4) inside = Math.Max(inside, 6 - mainRoad.Nearest(point, 40).Distance);
        if (inside < -1 || steepness > 0.3f) return color.WithAlpha(0);
        var (paving, stones) = Paving(point, inside, patches, small);
        // The stones fade out by a steepness of 0.3, the limit of the early return above, so no
        // hard edge appears there.
        stones *= Ease.Step(0.3f, 0.15f, steepness);
        return Color.Lerp(color, paving, Ease.Step(0.1f, 0.4f, stones)).WithAlpha(stones);
    }

    /// <summary>The ground of the town: dark slabs between strips of clinker, with dust on both.</summary>
    (Color Color, float Stones) Paving(Vector2 point, float inside, float patches, float small)
    {
        const float Cobbled = 0.55f;
        var (fromTree, toWalk) = (Vector2.Distance(point, new(0, 150)), MathF.Abs(point.X));
        // Metres to the nearest line of a net with meshes of 13.5 m. For x = 18, Fold(11.25) gives
        // -2.25, the distance to the line at 20.25. The point (0, 150) lies in the middle of a
        // mesh.
        var net = Math.Min(MathF.Abs(Fold(point.X - 6.75f)), MathF.Abs(Fold(point.Y - 143.25f)));
        var strip = fromTree < 9 ? Ease.Band(fromTree, 4.4f, 5.4f)
            : Math.Max(Ease.Step(0.55f, 0.35f, net), Ease.Band(fromTree, 9, 10));
        if (point.Y < Square.Y + 6) strip = 0;
        // Comes after the line above, so that the clinker border also runs where the net is left
        // out.
        if (inside < 1.1f) strip = 1;
        var color = Color.Lerp(slabs, patches > 0 ? pale : slate,
            Math.Clamp(0.9f * MathF.Abs(patches) + 0.35f * small, 0, 0.6f));
        color = Color.Lerp(color, pale, 0.45f * Ease.Step(3.6f, 2, toWalk + small));
        color = Color.Lerp(color, clinker, 0.8f * strip);
        var drift = Ease.Step(0.2f, 0.55f, small + 0.5f * patches - 0.1f * inside + 0.25f);
        return (Color.Lerp(color, dust, 0.32f * drift),
            Ease.Step(-0.15f, 0.15f, inside) * Ease.Mix(1, Cobbled, strip) * (1 - Ease.Step(0.75f, 1, drift)));

        static float Fold(float value) => value - 13.5f * MathF.Round(value / 13.5f);
    }

    /// <summary>The shade of the rock at a height, with soft changes between the beds.</summary>
    static Color Bed(float height)
    {
        const float Soft = 0.35f;
        // The remainder keeps the sign of the height, so a cycle is added: -2 becomes 24.9, which
        // lies in the last bed.
        var rest = (height % cycle + cycle) % cycle;
        // The loop has no bound and relies on rest being less than the sum of the thicknesses. The
        // last bed blends into the first, so the cycle repeats without a seam.
        for (var i = 0; ; i++)
        {
            if (rest < shades[i].Thickness)
                return Color.Lerp(shades[i].Color, shades[(i + 1) % shades.Length].Color,
                    Ease.Step(shades[i].Thickness - Soft, shades[i].Thickness, rest));
            rest -= shades[i].Thickness;
        }
    }
}
