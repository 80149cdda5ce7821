namespace Vantor.ContentArt.Places;

/// <summary>The wall around the town, its gates, and what closes the passes.</summary>
sealed partial class Valley
{
    /// <summary>
    /// Straight stretches from the south-western cliffs round to the south-eastern ones. Gates and the river lie
    /// between.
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

    /// <summary>Gates by their middle and the way they lead.</summary>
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
}
