/*
 * Walls off the castle's wards and makes them climbable, by registering models with their solid
 * boxes and then putting copies along the z line of each rampart. AddRamparts drives it, from
 * stretches and towers to gatehouses and hangings; RampartOf makes the model of a stretch when it
 * is first needed, and AddStairs adds the flights and ramps. The tables of stretches and towers
 * hold one half, which a side of -1 or 1 mirrors, while watchtowers are listed singly. ShapeLand
 * must have run before, because the border is made from the land.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Three ramparts from cliff to cliff, each with its gates, towers and stairs.</summary>
sealed partial class Castle
{
    /// <summary>Stretches of rampart without towers and gates, to the east of the middle; the west is alike.</summary>
    static readonly (float From, float To, float Z, float Ground, bool HasRail)[] ramparts =
    [
        (13.5f, 23, OuterWall, OuterWard, true), (38.4f, 49.5f, OuterWall, OuterWard, true),
        (62.5f, 86.5f, OuterWall, OuterWard, true), (86.5f, 98.5f, OuterWall, OuterWard, false),
        (111.5f, 135.5f, OuterWall, OuterWard, true),
        (6.5f, 44.5f, InnerWall, InnerWard, true), (44.5f, 56.5f, InnerWall, InnerWard, false),
        (83.5f, 107.5f, InnerWall, InnerWard, true), (120.5f, 132.5f, InnerWall, InnerWard, true),
        (13.5f, 49.5f, HallWall, HallWard, true),
    ];

    /// <summary>
    /// A tower at X 0 is put once and the others on both sides, so these five rows make nine
    /// towers.
    /// </summary>
    static readonly (float X, float Z, float Ground, int Storeys)[] towers =
    [
        (56, OuterWall, OuterWard, 3), (105, OuterWall, OuterWard, 1), (0, InnerWall, InnerWard, 3), (114, InnerWall, InnerWard, 1),
        (56, HallWall, HallWard, 1),
    ];

    /// <summary>The watchtowers behind the outer rampart, beside its gate.</summary>
    static readonly (float X, float Stone, int Storeys)[] watchtowers = [(-19.2f, 17.5f, 3), (19.2f, 13.5f, 2)];

    void AddRamparts()
    {
        place.Model("Border").WithBorder(land, Cliffs);
        place.Put("Border");
        foreach (var (from, to, z, ground, hasRail) in ramparts)
        {
            // Pieces are stretched or shrunk to fill the gap exactly: 38 m gives 3 pieces of 12.67
            // m, and 9.5 m gives 1. A stretch of 6 m or less rounds to 0, so the Max below keeps
            // one piece and avoids a division by zero.
            var pieces = (int)MathF.Round((to - from) / 12);
            var length = (to - from) / Math.Max(pieces, 1);
            var model = RampartOf(length, hasRail);
            // Models are put by their middle, hence the half piece: from 62.5 to 86.5 they stand
            // at 68.5 and 80.5, and again at -68.5 and -80.5.
            for (var piece = 0; piece < Math.Max(pieces, 1); piece++)
                foreach (var side in new[] { -1, 1 })
                    place.Put(model, new(side * (from + (piece + 0.5f) * length), ground, z), name: "Rampart");
        }

        const float Size = Fortress.TowerSize, Walk = Fortress.Walk;
        // One model serves all towers of the same height. The building box reaches from 8 m below
        // the base up to the walk, and the fence box guards the walk's southern edge.
        foreach (var storeys in towers.Select(static tower => tower.Storeys).Distinct())
            place.Model($"Rampart tower {storeys}", Fortress.Tower(storeys).Occlude(2.5f, 0.5f))
                .WithBox(Solid.Building, new(0, Walk / 2 - 4, 0), new(Size, Walk + 8, Size - 0.9f))
                .WithBox(Solid.Fence, new(0, Walk + 0.9f, 0.9f - Size / 2), new(Size, 2, 0.6f));
        foreach (var (x, z, ground, storeys) in towers)
            foreach (var side in x == 0 ? [1] : new[] { -1, 1 }) place.Put($"Rampart tower {storeys}", new(side * x, ground, z));
        foreach (var (x, stone, storeys) in watchtowers)
        {
            // The name holds only the storeys, so two watchtowers with equal storeys but different
            // stone heights would claim the same name.
            AddHouse($"Watchtower {storeys}", Fortress.Watchtower(stone, storeys), new(Fortress.WatchSize, stone, Fortress.WatchSize));
            Stand($"Watchtower {storeys}", new(x, OuterWall + 8.2f));
        }

        place.Model("Gatehouse", Fortress.Gatehouse().Occlude(2.5f, 0.5f)).WithGatehouse();
        foreach (var gate in site.Gates) place.Put("Gatehouse", gate);
        AddStairs();

        place.Model("Hanging", MeshSketch.Box(3, 0.16f, 0.16f).Of(Stuff.Wood)).Add([Heraldry.Banner("Cloth", 2.6f, 7, red, seed: 3).WithoutShadow()]);
        foreach (var gate in site.Gates)
            foreach (var x in new[] { -9.5f, 9.5f })
                place.Put("Hanging", gate + new Vector3(x, Walk + 0.4f, -Fortress.GateDepth / 2 - 0.15f), South);
        foreach (var (x, z, ground, _) in towers)
            foreach (var side in x == 0 ? [1] : new[] { -1, 1 })
                place.Put("Hanging", new(side * x, ground + Walk + 0.4f, z - Size / 2 - 0.15f), South);
    }

    string RampartOf(float length, bool hasRail)
    {
        const float Walk = Fortress.Walk;
        // Lengths that round to the same tenth share the first model made, so 12.67 m is found
        // again as "Rampart 12.7". The rail is part of the name because it changes the mesh; the
        // boxes are the same either way.
        var name = FormattableString.Invariant($"Rampart {length:0.#}{(hasRail ? "" : " open")}");
        if (!place.Models.ContainsKey(name))
            place.Model(name, Fortress.Rampart(length, hasRail).Occlude(2.5f, 0.5f))
                .WithBox(Solid.Building, new(0, Walk / 2 - 4, 0), new(length, Walk + 8, Fortress.Thickness - 0.9f))
                .WithBox(Solid.Fence, new(0, Walk + 0.9f, -3.3f), new(length, 2, 0.6f));
        return name;
    }

    void AddStairs()
    {
        const float Walk = Fortress.Walk, Width = 3.4f, Length = 15.5f;
        // People walk on a smooth ramp, not on the steps. It climbs from the foot at z = Length to
        // the origin, where the landing's box continues it with its top exactly at Walk.
        place.Model("Rampart stairs", Fortress.Stairs(Width, Walk, Length, 40, Width).Occlude(0.2f, 0.35f))
            .WithRamp(Solid.Ground, new(0, 0, Length), new(0, Walk, 0), Width - 0.2f)
            .WithBox(Solid.Ground, new(0, Walk - 0.3f, -Width / 2), new(Width, 0.6f, Width));
        // Both flights must end at a stretch without a rail: 94 lies in 86.5 to 98.5 of the outer
        // rampart, 47 in 44.5 to 56.5 of the inner one. Move them together with those rows. The
        // foot points to the middle of the castle.
        foreach (var (x, z, ground) in new[] { (94f, OuterWall, OuterWard), (47, InnerWall, InnerWard) })
            foreach (var side in new[] { -1, 1 })
                place.Put("Rampart stairs", new(side * x, ground, z + 5.3f), side > 0 ? West : East);

        const float Rise = 16;
        // Rise is the length on the ground; the climb is InnerWard, 6 m over 16 m. The side fences
        // begin 5.9 m from the middle and so overlap the 12 m ramp slightly, leaving no gap to
        // fall through.
        place.Model("Gate ramp", Fortress.Ramp(12, InnerWard, Rise).Occlude(1.5f, 0.5f))
            .WithRamp(Solid.Ground, new(0, 0, Rise), new(0, InnerWard, 0), 12)
            .WithBox(Solid.Ground, new(0, InnerWard - 0.3f, -2), new(12, 0.6f, 4))
            .WithBox(Solid.Fence, new(-6.3f, InnerWard / 2, Rise / 2), new(0.8f, InnerWard + 3, Rise))
            .WithBox(Solid.Fence, new(6.3f, InnerWard / 2, Rise / 2), new(0.8f, InnerWard + 3, Rise));
        foreach (var side in new[] { -1, 1 })
            place.Put("Gate ramp", new(side * SideGate, OuterWard, InnerWall - Fortress.GateDepth / 2 - 0.3f), South);

        // The climb is 10 m, from the inner court at 10 to the hall's ward at 20.
        const float High = HallWard - InnerCourt, Flight = 22, Landing = 4;
        place.Model("Great stairs", Fortress.Stairs(16, High, Flight, 40, Landing).Occlude(0.2f, 0.35f))
            .WithRamp(Solid.Ground, new(0, 0, Flight), new(0, High, 0), 15)
            .WithBox(Solid.Ground, new(0, High - 0.3f, -Landing / 2), new(16, 0.6f, Landing));
        place.Put("Great stairs", new(0, InnerCourt, HallWall - Fortress.GateDepth / 2 - 0.6f), South);
    }
}
