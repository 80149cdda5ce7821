/*
 * Furnishes the wards and the lord's court with houses, walls, towers and props. AddWards must run
 * before AddHall, because it registers the banners, lanterns, lions, braziers and other props that
 * AddHall stands again. AddHall calls AddPrison and AddTerrace for the yard and the step in its
 * court. Stand takes only x and z, while place.Put is given the height of the terrace as well, so
 * a piece that is put must name the right level. Most pairs are mirrored by a side of -1 or 1.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The buildings between the ramparts: barracks and stores below, gardens above, the lord's hall on top.</summary>
sealed partial class Castle
{
    /// <summary>
    /// The red also colours the hangings on gatehouses and towers, so a change shows there too.
    /// </summary>
    static readonly Color red = new(0.66f, 0.24f, 0.18f), ochre = new(0.78f, 0.56f, 0.28f);

    /// <summary>The houses: the middle of their plot and the direction of their door.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] houses =
    [
        ("Barracks", 40, -58, West), ("Barracks", 40, -36, West), ("Barracks", -40, -58, East),
        ("Barracks", -40, -36, East),
        ("Store", 92, -58, South), ("Store", 76, -58, South), ("Store", -92, -58, South), ("Store", -76, -58, South),
        ("Store", 104, -12, West), ("Store", -104, -12, East), ("Barracks", 102, 14, West),
        ("Barracks", -102, 14, East),
        ("Barracks", 34, 32, South), ("Barracks", -34, 32, South),
        ("House", 98, 76, West), ("House", -98, 76, East), ("House", 96, 98, South), ("House", -96, 98, South),
        ("Store", 78, 102, South), ("Store", -78, 102, South),
    ];

    void AddWards()
    {
        // The last argument is the solid box as width, height and depth; width and depth repeat
        // the plan given to the mesh and must change with it.
        AddHouse("Barracks", House.Inn(13, 8), new(13, 8, 8));
        AddHouse("Store", House.Cottage(10, 7), new(10, 5, 7));
        AddHouse("House", House.Inn(11, 9), new(11, 8, 9));
        AddFlameBanner("Banner", red);
        AddFurniture("Rack", "Drum", "Dummy", "Goods", "Lion", "Lantern", "Stone lantern", "Censer");
        AddPost("Brazier", Camp.Brazier(), 0.9f, 1.6f);
        foreach (var (model, x, z, yaw) in houses) Stand(model, new(x, z), yaw);

        // The keeps themselves are monsters; each stands on a square of its own.
        foreach (var keep in site.Keeps)
            foreach (var (x, z) in new[] { (-10f, -10f), (10, -10), (-10, 10), (10, 10) })
                Stand("Banner", new(keep.X + x, keep.Z + z), South);

        foreach (var side in new[] { -1, 1 })
        {
            foreach (var z in new[] { -72f, -58, -44 }) Stand("Lantern", new(side * 8, z), side > 0 ? West : East);
            Stand("Drum", new(side * 14, -70), South);
            Stand("Lion", new(side * 11, 92), South);
            Stand("Brazier", new(side * 8.4f, -104));
            // These flank the ramps to the side gates at 61 and 79. The ramp with its fences
            // reaches 6.7 m from its middle, so 9 m keeps them clear of it.
            Stand("Brazier", new(side * (SideGate - 9), 38));
            Stand("Brazier", new(side * (SideGate + 9), 38));
            foreach (var x in new[] { 8f, 14 })
                Stand("Banner", new(side * x, -98), South);
            // Five of each stand on both sides. The odd dummies step 2 m north, giving z -30, -28,
            // -30, -28, -30, and the goods turn by 40 degrees each so that they don't look alike.
            for (var i = 0; i < 5; i++)
            {
                Stand("Dummy", new(side * (64 + i * 2.6f), -30 + i % 2 * 2), South);
                Stand("Rack", new(side * (62 + i * 4), -38), North);
                Stand("Goods", new(side * (70 + i * 5), -50), 40 * i);
            }
            foreach (var z in new[] { 104f, 110 }) Stand("Stone lantern", new(side * 11, z), side > 0 ? West : East);
        }
    }

    /// <summary>Adds the court of the lord's hall with the prison, the hall itself and the tower behind it.</summary>
    void AddHall()
    {
        place.Model("Side wall", Landmark.Wall().Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 0.6f, 0), new(Landmark.WallLength, 11, 2.4f));
        // Pieces whose middle lies beyond z 170 already stand on the upper level, 6 m before the
        // step at HallStep; the ones before it stand on the ward, 5 m lower.
        foreach (var side in new[] { -1, 1 })
            for (var z = 134f; z < 236; z += Landmark.WallLength)
                place.Put("Side wall", new(side * 52, z > HallStep - 6 ? HallFloor : HallWard, z), East);
        for (var x = -48f; x <= 48; x += Landmark.WallLength) place.Put("Side wall", new(x, HallFloor, 237), North);

        AddPrison();
        AddTerrace();
        place.Model("High pagoda", Landmark.Pagoda(8).Scale(1.25f).Occlude(3, 0.5f))
            .WithBox(Solid.Building, new(0, 6, 0), new(12, 13, 12));
        place.Model("Donjon", Fortress.Donjon().Occlude(3, 0.5f)).WithBox(Solid.Building, new(0, 6, 0), new(21, 13, 21));
        // The order of summits matters: the first rock carries the pagoda and the second the
        // donjon. ShapeLand has raised the land at these points.
        Stand("High pagoda", summits[0].Point, 20, sunk: 0.4f);
        Stand("Donjon", summits[1].Point, 192, scale: 1.35f, sunk: 0.4f);
        // The three boxes must fit each other: the floor's top is at 0.2 + 1 = 1.2 and its front
        // edge at 22 / 2 = 11, just where the ramp ends.
        place.Model("Hall", House.Hall(40, 17).Occlude(3, 0.55f))
            .WithBox(Solid.Building, new(0, 5, 0), new(39, 13, 16))
            .WithBox(Solid.Ground, new(0, 0.2f, 0), new(45, 2, 22))
            .WithRamp(Solid.Ground, new(0, 0, 12.7f), new(0, 1.2f, 11), 16);
        Stand("Hall", new(0, 207), South);
        place.Model("Pagoda", Landmark.Pagoda(6).Occlude(3, 0.5f))
            .WithBox(Solid.Building, new(0, 6, 0), new(10, 13, 10));
        foreach (var side in new[] { -1, 1 })
        {
            Stand("Pagoda", new(side * 38, 224), South, sunk: 0.3f);
            Stand("Lion", new(side * 10, 172), South);
            Stand("Lion", new(side * 12, 190), South);
            foreach (var z in new[] { 184f, 190 }) Stand("Banner", new(side * 20, z), South);
            foreach (var z in new[] { 138f, 150, 162 }) Stand("Lantern", new(side * 8, z), side > 0 ? West : East);
            Stand("Brazier", new(side * 7, 182));
        }
        foreach (var x in new[] { -9f, 9 }) Stand("Censer", new(x, 190), South);
        foreach (var z in new[] { 136f, 142, 148 }) Stand("Rack", new(-47, z), East);
        // The dummies and the drum have no twins in the east, since those would stand inside the
        // prison yard.
        foreach (var x in new[] { -34f, -28, -22 }) Stand("Dummy", new(x, 140), South);
        Stand("Drum", new(-40, 152), East);
    }

    void AddTerrace()
    {
        const float High = HallFloor - HallWard, Flight = 10;
        place.Model("Terrace", Fortress.Terrace(19, High).Occlude(1.5f, 0.5f))
            .WithBox(Solid.Building, new(0, High / 2, 0), new(19, High + 2, 1.4f));
        // Each wall is 19 m long, so they cover 13 to 32 and 32 to 51 on both sides. The 26 m left
        // open in the middle are exactly the width of the hall stairs.
        foreach (var x in new[] { -41.5f, -22.5f, 22.5f, 41.5f })
            place.Put("Terrace", new(x, HallWard, HallStep));
        place.Model("Hall stairs", Fortress.Stairs(26, High, Flight, 20, 3).Occlude(0.2f, 0.35f))
            .WithRamp(Solid.Ground, new(0, 0, Flight), new(0, High, 0), 25)
            .WithBox(Solid.Ground, new(0, High - 0.3f, -1.5f), new(26, 0.6f, 3));
        // The 0.7 m is half the thickness of the terrace wall's box, so the flight ends at its
        // southern face and the landing reaches back over the step.
        place.Put("Hall stairs", new(0, HallWard, HallStep - 0.7f), South);
    }

    /// <summary>Adds a yard behind bars, with room for a gate in the north.</summary>
    void AddPrison()
    {
        const float Side = 7.1f, Front = 7.7f;
        foreach (var (name, length) in new[] { ("Side bars", Side), ("Front bars", Front) })
            place.Model(name, Fortress.Bars(length).Occlude(1, 0.4f))
                .WithBox(Solid.Fence, new(0, 2, 0), new(length, 6, 0.5f));
        // Four sections run south from the front corner, their middles at z 152.45 down to 131.15.
        // They end at 127.6, towards the hall's rampart at 124; the south side gets no bars.
        foreach (var x in new[] { prison.West, prison.East })
            for (var i = 0; i < 4; i++)
                place.Put("Side bars", new(x, HallWard, prison.North - (i + 0.5f) * Side), East);
        // The bars cover x 17 to 24.7 and 35.3 to 43, which leaves 10.6 m for the gate.
        foreach (var x in new[] { prison.West + Front / 2, prison.East - Front / 2 })
            place.Put("Front bars", new(x, HallWard, prison.North));
        AddPost("Prison post", Fortress.PrisonPost(), 1.4f, 5);
        // The posts stand 0.55 m inside the ends of that gap. Their x is fixed, so it must be
        // changed by hand when the prison or Front changes.
        foreach (var x in new[] { 25.25f, 34.75f }) place.Put("Prison post", new(x, HallWard, prison.North));
    }
}
