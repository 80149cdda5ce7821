using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The castle's terraces, the field before it, and the colours of the ground.</summary>
sealed partial class Castle
{
    static readonly Color
        grass = new(0.50f, 0.52f, 0.37f), dryGrass = new(0.64f, 0.60f, 0.43f), moss = new(0.38f, 0.44f, 0.35f),
        earth = new(0.60f, 0.51f, 0.40f), ash = new(0.43f, 0.39f, 0.35f), slabs = new(0.62f, 0.59f, 0.54f),
        kerb = new(0.70f, 0.67f, 0.61f), pebbles = new(0.64f, 0.61f, 0.53f),
        worn = new(0.35f, 0.35f, 0.38f), mud = new(0.30f, 0.35f, 0.30f), rock = new(0.56f, 0.57f, 0.55f), mire = new(0.28f, 0.22f, 0.19f),
        soot = new(0.17f, 0.15f, 0.14f);

    /// <summary>The craters of stones and burning pots on the field, with their radius in metres.</summary>
    static readonly (Vector2 Point, float Radius)[] craters =
    [
        (new(-13, -128), 2.2f), (new(11, -136), 1.8f), (new(-27, -109), 2.6f), (new(29, -112), 2.1f), (new(-9, -152), 1.7f), (new(19, -156), 2.5f),
        (new(-38, -138), 2.4f), (new(42, -141), 1.9f), (new(-52, -112), 1.8f), (new(58, -108), 2.3f), (new(-24, -168), 2.1f), (new(66, -150), 2.6f),
        (new(2.8f, -142), 1.7f), (new(-2.4f, -158), 1.6f), (new(4.4f, -166), 1.9f), (new(-70, -146), 2.2f), (new(8, -176), 1.9f),
        (new(-47, -182), 2.4f), (new(36, -184), 2),
    ];

    /// <summary>The ends of the causeway before the gate, half its width, and the depth of the trenches beside it, all in metres.</summary>
    const float CausewaySouth = -192, CausewayNorth = -132, HalfCauseway = 6.4f, TrenchDepth = 1.1f;

    /// <summary>How much of the trenches' depth a place beside the causeway has, from 0 to 1.</summary>
    static float Dug(Vector2 point) =>
        Ease.Step(HalfCauseway, HalfCauseway + 3, MathF.Abs(point.X)) * Ease.Step(48, 38, MathF.Abs(point.X))
        * Ease.Step(CausewaySouth - 8, CausewaySouth, point.Y) * Ease.Step(CausewayNorth, CausewayNorth - 4.5f, point.Y);

    static float ToCrater(Vector2 point) => craters.Min(crater => Vector2.Distance(point, crater.Point) - crater.Radius);

    /// <summary>How much of the grass is trampled down at a place, from 0 to 1.</summary>
    static float Trampled(Vector2 point) =>
        Math.Clamp(Ease.Step(-212, -150, point.Y) * Ease.Step(OuterWall + 4, OuterWall - 2, point.Y) * Ease.Step(96, 40, MathF.Abs(point.X)), 0, 1);

    static readonly Area[] paved =
    [
        new(-50, 50, HallWall + 4, 236), new(-10, 10, 84, 100), new(-14, 14, OuterWall - 7, OuterWall + 12),
        new(-SideGate - 6, -SideGate + 6, 42, 60), new(SideGate - 6, SideGate + 6, 42, 60), new(-13, 13, -31, -5),
        new(-65, -43, 77, 99), new(43, 65, 77, 99),
    ];

    /// <summary>The bare ground where soldiers train.</summary>
    static readonly Area[] drill = [new(-86, -58, -44, -24), new(58, 86, -44, -24), new(-48, -16, 132, 156)];

    /// <summary>Metres to the edge of the nearest way and of the river, below 0 on them; far distances are not measured.</summary>
    readonly Field toWay = new(min, max), toRiver = new(min, max);

    void ShapeLand()
    {
        toRiver.Shape((point, _) =>
            river.Nearest(point, 60).Distance - river.Width / 2 + 1.5f * noise.At(point.X / 17, point.Y / 17));
        toWay.Shape((point, _) => new[] { campWay, innerWay, westWay, eastWay, wardWay }
            .Min(way => way.Nearest(point, 40).Distance - way.Width / 2));
        land.Shape((point, _) => Terrace(point) + Bumps(point) * (1 - Dug(point)) - TrenchDepth * Dug(point));
        // Craters are so shallow that the evening sun reaches all of them: a triangle that turned away from it would be a black patch.
        land.Shape((point, height) => ToCrater(point) is < 1.4f and var edge
            ? height - 0.27f * Ease.Step(0, -1.8f, edge) + 0.06f * Ease.Step(-0.9f, 0.1f, edge) * Ease.Step(1.4f, 0.3f, edge) : height);
        foreach (var gate in site.Gates[1..])
            land.Level(new Area(gate.X - 13, gate.X + 13, gate.Z - 5, gate.Z + 9), gate.Y, edge: 0.8f);
        land.Shape((point, height) => height + Cliffs(point));
        land.Shape((point, height) => Ease.Mix(WaterLevel - 2.2f, height, Ease.Step(-4, 9, toRiver.At(point))));
        foreach (var (summit, high, radius) in summits)
            land.Shape((point, height) => Math.Max(height,
                Ease.Mix(high, height, Ease.Step(radius, radius * 2.6f, Vector2.Distance(point, summit)))));
    }

    /// <summary>The height of the terraces, whose steps lie below the ramparts and run out under the cliffs.</summary>
    static float Terrace(Vector2 point)
    {
        var soft = 1.6f + 1.5f * Math.Max(ToOpen(point) - 5, 0);
        var height = InnerWard * Ease.Step(InnerWall - soft, InnerWall + soft, point.Y);
        height += (InnerCourt - InnerWard) * Ease.Step(61, 80, point.Y);
        height = Ease.Mix(height, HallWard, Ease.Step(HallWall - soft, HallWall + soft, point.Y));
        return Ease.Mix(height, HallFloor, Ease.Step(HallStep - soft + 1, HallStep + soft - 0.8f, point.Y));
    }

    /// <summary>Metres of soft waves in the ground, where nothing is built.</summary>
    float Bumps(Vector2 point)
    {
        var free = Ease.Step(-96, -128, point.Y) * Ease.Step(0, 14, toWay.At(point));
        return free * 1.1f * noise.Cloud(point.X / 38, point.Y / 38, 3)
            + 0.25f * Ease.Step(2, 9, toWay.At(point)) * Ease.Step(8, 20, MathF.Abs(point.Y - OuterWall))
            * Ease.Step(HallWall - 12, HallWall - 24, point.Y)
            * Ease.Step(0, 12, MathF.Abs(point.Y - InnerWall) - 8) * noise.Cloud(point.X / 16, point.Y / 16, 2);
    }

    const float WaterLevel = -1.1f;

    protected override float WaterHeight(Vector2 point) => toRiver.At(point) < 25 ? WaterLevel : float.NegativeInfinity;

    /// <summary>Metres of rock that lie on the ground, all around the castle.</summary>
    float Cliffs(Vector2 point)
    {
        var beyond = ToOpen(point) + 5 * noise.Cloud(point.X / 24, point.Y / 24, 3);
        if (beyond <= 2) return 0;
        var high = 34 + 20 * noise.Cloud(point.X / 40, point.Y / 40 + 7, 4);
        return high * (0.7f * Ease.Step(2, 17, beyond) + 0.3f * Ease.Step(10, 60, beyond));
    }

    /// <summary>The colour of ground that the siege has churned: mire before the gate, ruts of heavy wheels, soot around each crater.</summary>
    Color Wounded(Color color, Vector2 point, float small)
    {
        if (Trampled(point) is not (> 0 and var trampled)) return color;
        var press = Math.Max(Ease.Step(80, 20, Vector2.Distance(point, new(0, OuterWall - 12))), Dug(point));
        var wet = noise.Cloud(point.X / 9 + 11, point.Y / 15, 4);
        color = Color.Lerp(color, Color.Lerp(mire, soot, 0.45f * press * Math.Clamp(0.6f + 1.6f * small, 0, 1)),
            Math.Clamp(wet * 1.9f + press, 0, 0.95f) * trampled);
        var track = MathF.Abs(MathF.Sin((point.X + 9 * noise.At(point.Y / 50, point.X / 90)) * 0.42f));
        color = Color.Lerp(color, mire * new Color(0.8f, 0.8f, 0.8f),
            0.5f * trampled * Ease.Step(0.16f, 0.04f, track) * Ease.Step(-0.1f, 0.3f, noise.Cloud(point.X / 21, point.Y / 30 + 5, 2)));
        return Color.Lerp(color, soot, 0.6f * Ease.Step(1.6f, -1.8f, ToCrater(point) + 2.6f * small));
    }

    /// <summary>How much of the causeway's pavement is left at a place, from 0 to 1; none is left in craters.</summary>
    float OldSlabs(Vector2 point, float small)
    {
        var edge = Math.Min(HalfCauseway - 0.8f - MathF.Abs(point.X), Math.Min(point.Y - CausewaySouth, OuterWall - 6 - point.Y));
        var left = noise.Cloud(point.X / 6 + 70, point.Y / 8, 3) + 0.5f * small;
        return Ease.Step(-0.4f, 0.3f, edge) * Ease.Step(0.10f, 0.20f, left) * Ease.Step(0.4f, 1.4f, ToCrater(point));
    }

    protected override bool HasGrass => true;

    protected override Color Ground(Vector2 point)
    {
        var steepness = 1 - land.Normal(point).Y;
        var patches = noise.Cloud(point.X / 34, point.Y / 34 + 50, 4);
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);

        var color = Color.Lerp(grass, patches > 0 ? dryGrass : moss, Math.Abs(patches) * 1.5f + small * 0.3f);
        var trodden = 1.1f * Trampled(point)
            + Ease.Step(CampRadius, CampRadius * 0.5f, Vector2.Distance(point, camp))
            + Ease.Step(9, -3, drill.Min(area => area.Distance(point)));
        color = Color.Lerp(color, earth, Math.Clamp(small * 1.4f - 0.45f + trodden, 0, 0.85f));
        color = Color.Lerp(color, ash, Math.Clamp(patches * 1.7f + small - 0.55f, 0, 0.6f) * Math.Min(trodden, 1));
        var tufts = noise.Cloud(point.X / 2.6f + 30, point.Y / 2.6f, 2);
        color = Color.Lerp(color, tufts > 0 ? dryGrass : moss, 0.6f * MathF.Abs(tufts));
        color = Color.Lerp(color, earth, Ease.Step(0.7f, -0.5f, toWay.At(point) + small * 0.9f));
        color = Color.Lerp(color, ash, 0.7f * Ease.Band(-toWay.At(point) + 0.2f * small, 2, 2.7f) * Ease.Step(-0.3f, 0.3f, patches + small));
        color = Wounded(color, point, small);
        color = Color.Lerp(color, pebbles, Ease.Step(6, 1, toRiver.At(point) + 2 * small));
        color = Color.Lerp(color, mud, Ease.Step(0, -3, toRiver.At(point)));
        color = Color.Lerp(color, rock, Ease.Step(0.12f, 0.30f, steepness + small * 0.05f));
        var inside = -paved.Min(area => area.Distance(point));
        if (point.Y > OuterWall) inside = Math.Max(inside, -toWay.At(point));
        var flags = Ease.Step(-0.15f, 0.15f, inside) * Ease.Step(0.3f, 0.15f, steepness);
        color = Color.Lerp(color, Color.Lerp(slabs, kerb, Ease.Step(0.8f, 0.6f, inside)), flags);
        var old = OldSlabs(point, small);
        var stubble = Lush * Ease.Step(-0.25f, 0.35f, noise.Cloud(point.X / 8 + 31, point.Y / 8, 3)) * Ease.Step(0, 3, ToCrater(point))
            * Ease.Step(2, 6, toRiver.At(point)) * Ease.Step(0.30f, 0.15f, steepness);
        return Color.Lerp(color, Color.Lerp(worn, ash, Math.Clamp(0.5f + small, 0, 1)), old).WithAlpha(Math.Max(stubble, Math.Max(flags, old)));
    }
}
