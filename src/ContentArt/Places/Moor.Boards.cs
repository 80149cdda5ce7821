using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>All floors over the water. The light map shows the light and shade on them.</summary>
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
                        Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-way.X, way.Y)));   // models are made as seen in a mirror
                }
            }
    }

    /// <summary>
    /// Adds puddles on the worn boards of the square, which mirror moon and lanterns; fewer on the polished moon, and none on carpets.
    /// </summary>
    void AddPuddles() => AddPuddles(new(-8.4f, 8.4f, 50.4f, 109.8f), Boards + 0.062f, point =>
        Ease.Step(-0.24f, 0.1f, noise.Cloud(point.X / 9 + 3, point.Y / 3.4f, 3) + 0.2f * Ease.Step(6, 3, MathF.Abs(point.X)))
        * Ease.Step(0, 1, (point.Y < 59 ? 4.8f : 8.2f) - MathF.Abs(point.X)) * Ease.Step(50.4f, 51.4f, point.Y) * Ease.Step(109.6f, 108, point.Y)
        * Ease.Mix(0.55f, 1, Ease.Step(3.9f, 4.5f, Vector2.Distance(point, SquareMoon)))
        * Ease.Step(0, 0.5f, MathF.Max(MathF.Abs(point.X - CarpetBegins.X) - Carpet.Width / 2, CarpetBegins.Y - point.Y))
        * Ease.Step(0.3f, 0.9f, MathF.Max(MathF.Abs(point.X) - Carpet.Width / 2, point.Y - RunnerEnds)));

    /// <summary>Whether an edge is free at a point, without a bridge or a floor that goes on there.</summary>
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
