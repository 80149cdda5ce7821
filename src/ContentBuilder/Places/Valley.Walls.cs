using Vantor.ContentBuilder.Modelling;

namespace Vantor.ContentBuilder.Places;

/// <summary>The wall around the town, its gates, and what closes the passes.</summary>
sealed partial class Valley
{
    /// <summary>Corners of the wall from the south-western cliffs round to the south-eastern ones.</summary>
    static readonly Vector2[] wall =
    [
        new(-172, -262), new(-172, 152), new(192, 152), new(192, 67), new(227, 67), new(227, -67), new(192, -67), new(192, -262),
    ];

    /// <summary>Gates by their middle and the way they lead.</summary>
    static readonly (float X, float Z, float Yaw)[] gates = [(0, 152, North), (-172, 70, West), (192, -110, East)];

    /// <summary>The far ends of the passes. Their gates stay shut; whoever travels on does so by other means.</summary>
    static readonly (float X, float Z, float Yaw)[] farGates = [(0, 255, South), (-267, 70, East), (255, -110, West)];

    internal void AddWalls()
    {
        place.Model("Wall", Landmark.Wall().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 0.6f, 0), new(Landmark.WallLength, 11, 2.4f));
        place.Model("Tower", Landmark.Tower().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(7, 14, 7));
        AddGate("Gate", isShut: false);
        AddGate("Far gate", isShut: true);

        foreach (var (x, z, yaw) in gates) Stand("Gate", new(x, z), yaw);
        foreach (var (x, z, yaw) in farGates) Stand("Far gate", new(x, z), yaw);
        for (var i = 0; i + 1 < wall.Length; i++) AddWall(wall[i], wall[i + 1]);
        foreach (var corner in wall[1..^1]) Stand("Tower", corner);
        foreach (var x in new[] { -94f, -118 }) Stand("Tower", new(x, 152));            // where the river leaves the town
    }

    void AddGate(string name, bool isShut)
    {
        const float Pier = (Landmark.GateWidth - Landmark.GateOpening) / 2;
        var gate = place.Model(name, Landmark.Gate(isShut).Occlude(2, 0.5f));
        foreach (var side in new[] { -1, 1 })
            gate.WithBox(Solid.Building, new(side * (Landmark.GateOpening + Pier) / 2, 3, 0), new(Pier, 16, 7.4f));
        gate.WithBox(Solid.Building, new(0, 8, 0), new(Landmark.GateOpening + 1, 5.5f, 7));
        if (isShut) gate.WithBox(Solid.Building, new(0, 3, 0), new(Landmark.GateOpening + 1, 8, 0.6f));
    }

    /// <summary>A straight stretch of wall that leaves out gates and the river.</summary>
    void AddWall(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var pieces = (int)MathF.Round((way.Length() - 6) / Landmark.WallLength);
        var yaw = MathF.Abs(way.X) > MathF.Abs(way.Y) ? North : East;
        for (var piece = 0; piece < pieces; piece++)
        {
            var middle = from + way * ((piece + 0.5f) / pieces);
            var isFree = river.Nearest(middle, 30).Distance > 13 && gates.All(gate => Vector2.Distance(new(gate.X, gate.Z), middle) > (Landmark.GateWidth + Landmark.WallLength) / 2 - 2.5f);
            if (isFree) Stand("Wall", middle, yaw);
        }
    }
}
