using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>All floors over the water. The light map shows what falls on them.</summary>
sealed partial class Moor
{
    const float ToBed = 4;

    void AddBoards()
    {
        foreach (var (i, deck) in decks.Index())
        {
            AddFloor($"Deck {i + 1}", Stilts.Deck(deck, Boards, ToBed, IsEdge)).WithBox(Solid.Ground,
                new(-(deck.West + deck.East) / 2, Boards - 0.5f, (deck.South + deck.North) / 2),
                new(deck.East - deck.West, 1, deck.North - deck.South));
        }
        foreach (var (i, road) in Roads.Index())
            foreach (var (from, to) in OverWater(road))
            {
                var height = BoardsAt(road.At((from + to) / 2));

                // Where ways cross, the boards of one lie a little below the other's.
                var walk = AddFloor($"Boardwalk {i + 1} {from:0}", Stilts.Walk(road, from, to,
                    height - (road == southRoad ? 0.015f : 0.03f), ToBed, point => IsEdge(point)
                        && Roads.All(other => other == road || other.Nearest(point, 20).Distance > other.Width / 2)));
                var pieces = (int)MathF.Ceiling((to - from) / 6);
                for (var piece = 0; piece < pieces; piece++)
                {
                    var (a, b) = (road.At(Ease.Mix(from, to, (float)piece / pieces)),
                        road.At(Ease.Mix(from, to, (piece + 1f) / pieces)));
                    var (middle, way) = ((a + b) / 2, b - a);
                    walk.WithBox(Solid.Ground, new(-middle.X, height - 0.5f, middle.Y),
                        new(road.Width, 1, way.Length() + 1),
                        Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-way.X, way.Y)));   // as seen in a mirror
                }
            }
    }

    /// <summary>Where the boards of the square are worn, water stands on them and mirrors moon and lanterns.</summary>
    static readonly (float X, float Z, float Size)[] puddles =
        [(2.4f, 54.8f, 1.3f), (-2.1f, 56.3f, 1.5f), (0.4f, 52, 1.2f), (-6.4f, 60.6f, 1.4f), (5.4f, 59, 1.2f), (-1.4f, 66.5f, 1.3f), (6, 72.4f, 1.2f), (-9, 75, 1.4f)];

    void AddPuddles()
    {
        const int Around = 20;
        const float Above = 0.012f;
        var water = new MeshSketch();
        foreach (var (x, z, size) in puddles)
            for (var i = 0; i < Around; i++)
            {
                var (here, next) = (i * MathF.Tau / Around, (i + 1) % Around * MathF.Tau / Around);
                water.Quad(Spot(here, 1, 0), Spot(next, 1, 0), Spot(next, 0.45f, 0.034f), Spot(here, 0.45f, 0.034f)).Triangle(Spot(here, 0.45f, 0.034f), Spot(next, 0.45f, 0.034f), Spot(0, 0, 0.07f));

                // Longer along the boards than across them.
                Corner Spot(float turn, float share, float depth)
                {
                    var (sin, cos) = MathF.SinCos(turn);
                    var reach = size * share * (1 + 0.30f * MathF.Sin(2 * turn + x) + 0.16f * MathF.Sin(5 * turn + z));
                    return new(new(x + sin * reach * 1.9f, Boards + Above, z + cos * reach * 0.62f)) { Normal = Vector3.UnitY, Color = new(0.44f, 0.31f, 0.27f, depth) };
                }
            }
        var puddle = place.Model("Puddles", water.Cover(waterSurface).Mirror()).WithoutShadow();
        puddle.Attributes["MeshRenderer.SortingOrder"] = "-1";
        place.Put("Puddles");
    }

    /// <summary>Whether no bridge and no floor goes on beyond a point of an edge.</summary>
    static bool IsEdge(Vector2 point) =>
        Math.Min(MathF.Abs(point.X), MathF.Abs(point.Y - BridgeRow)) > 4.2f || Vector2.Distance(point, Square) > 100;

    /// <summary>The stretches of a road that have no land below them, a little longer at both ends.</summary>
    IEnumerable<(float From, float To)> OverWater(Way road)
    {
        var start = -1f;
        for (var along = 0f; along <= road.Length; along++)
        {
            var isWet = toWet.At(road.At(along)) < ShoreEnd;
            if (isWet && start < 0) start = along;
            if (start < 0 || isWet && along + 1 <= road.Length) continue;
            yield return (start, along);
            start = -1;
        }
    }

    ModelNode AddFloor(string name, MeshSketch boards)
    {
        foreach (ref var corner in boards.Corners)
            corner.LightCoord = OnLightMap(new(corner.Position.X, corner.Position.Z));
        place.Put(place.Model(name).Name);
        return place.Models[name].Add(
        [
            new ModelNode("Boards")
            {
                Mesh = boards.Mirror(),
                Attributes = { ["MeshRenderer.LightMap"] = "0" },
            }.WithoutShadow(),
        ]);
    }
}
