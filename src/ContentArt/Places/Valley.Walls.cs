using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The wall around the town, its gates, and the ends of the passes.</summary>
sealed partial class Valley
{
    /// <summary>
    /// The wall's straight stretches, from the south-western cliffs round to the south-eastern ones. Gates and the river lie between them.
    /// </summary>
    static readonly (Vector2 From, Vector2 To)[] wall =
    [
        (new(-172, -278), new(-172, 61)), (new(-172, 79), new(-172, 152)), (new(-172, 152), new(-118, 152)),
        (new(-94, 152), new(-9, 152)), (new(9, 152), new(192, 152)), (new(192, 152), new(192, 67)),
        (new(192, 67), new(227, 67)), (new(227, 67), new(227, -67)), (new(227, -67), new(192, -67)),
        (new(192, -67), new(192, -101)), (new(192, -119), new(192, -278)),
    ];

    static readonly Vector2[] towers =
    [
        new(-172, 152), new(-118, 152), new(-94, 152), new(192, 152), new(192, 67), new(227, 67), new(227, -67),
        new(192, -67),
    ];

    /// <summary>The gates: their middle and the direction of the way through them.</summary>
    static readonly (float X, float Z, float Yaw)[] gates = [(0, 152, North), (-172, 70, West), (192, -110, East)];

    /// <summary>The far ends of the passes.</summary>
    static readonly (float X, float Z, float Yaw)[] farGates = [(0, 255, South), (-267, 70, East), (255, -110, West)];

    void AddWalls()
    {
        place.Model("Border").WithBorder(land, Cliffs);
        place.Put("Border");
        AddWallModels();
        AddFarGates(farGates);

        foreach (var (x, z, yaw) in gates) Stand("Gate", new(x, z), yaw);
        foreach (var tower in towers) Stand("Tower", tower);
        foreach (var (from, to) in wall) StandWall(from, to);
    }

    /// <summary>Adds a second hall and long cloths to the northern gate, at which players look along the street.</summary>
    void AddGateHall()
    {
        const float Above = 11.9f, High = 3.2f, Wide = 10.5f, Deep = 4, Front = -4.05f;
        var hall = House.Walls(Wide - 1.4f, Deep - 1.2f, Above, High, Stuff.Lacquer)
            .Add(House.Posts(-Wide / 2, Wide / 2, -Deep / 2, 6, Above, High, 0.17f))
            .Add(MeshSketch.Box(Wide + 0.4f, 0.6f, Deep + 0.4f).Move(0, Above + High, 0).Of(Stuff.Frieze))
            .Add(MeshSketch.Box(Wide + 0.6f, 0.14f, Deep + 0.8f).Move(0, Above + 0.9f, 0).Of(Stuff.Lacquer))
            .Add(new Roof(Wide + 4, Deep + 4, 3.1f, Wide * 0.6f, 1.1f).Make().Move(0, Above + High + 0.3f, 0));
        foreach (var x in new[] { -7.2f, -4.9f, 4.9f, 7.2f })
            hall.Add(Caravan.Banner(1.3f, 4.2f, MathF.Abs(x) > 6 ? azure : new(0.80f, 0.24f, 0.18f)).Turn(Vector3.UnitY, 180).Move(x, 6.1f, Front));
        place.Model("Gate hall", hall.Occlude(2, 0.5f)).WithoutShadow();
        Stand("Gate hall", new(gates[0].X, gates[0].Z));
    }
}
