/*
 * Asks physics several kinds of questions at 4096 random places of a zone and prints how many it
 * answers in a second. Run fills the scene first, as Somewhere finds its places by casting rays at
 * the zone. Count then times each kind over the same places and directions, so that the figures
 * can be compared. At the end the walking rules of S04_UTILITY_OBJECT run in turns with bare
 * queries.
 */
using System.Diagnostics;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// How many questions physics answers in a second, in the first zone with the boxes of people in it and those of an
/// interface beside it; and what the rules of walking cost on top.
/// </summary>
public sealed class RaysBenchmark : Benchmark
{
    const int Ground = 200192;

    public override void Run()
    {
        using var runtime = StartRuntime();
        var zone = (Resources.Load<SceneObject>("z001/z001") ?? throw new FileNotFoundException("There is no zone; build the content first")).Copy();
        Print("triangles to meet", zone.GetAllBelow<MeshCollider>().Sum(static collider => collider.Mesh?.Shape.Triangles.Length / 3 ?? 0), "");
        // A grid of 40 columns and 25 rows, far above the ground: box 85 stands in column 5 and
        // row 2, at x 0.25 and y 10,000.1.
        for (var i = 0; i < 1000; i++) Box(new(i % 40 * 0.05f, 10_000 + i / 40 * 0.05f, 0), new(0.04f, 0.04f, 0), SceneLayer.Interface);

        var start = Stopwatch.GetTimestamp();
        // Comes before the people and places are made, as Somewhere casts rays too and would take
        // the cost of the first question out of this figure.
        Physics.CastRay(new(Vector3.Zero, Vector3.UnitY), out _);
        Print("first question: indexes are made", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        for (var i = 0; i < 300; i++) Box(Somewhere() + Vector3.UnitY, new(0.6f, 1.8f, 0.6f), 0);
        var places = new Vector3[4096];
        for (var i = 0; i < places.Length; i++) places[i] = Somewhere();
        var ways = Array.ConvertAll(places, _ => Vector3.Normalize(new(Chance.Between(-1, 1), 0, Chance.Between(-1, 1))));

        Count("rays down to the ground", i => Physics.CastRay(new(places[i] + new Vector3(0, 2, 0), -Vector3.UnitY), out _, layers: Ground));
        Count("rays along the ground, 30 m", i => Physics.CastRay(new(places[i] + Vector3.UnitY, ways[i]), out _, 30, Ground));
        Count("sweeps of a walker, a third of a metre", i => Physics.SweepBall(new(places[i] + Vector3.UnitY, ways[i]), 0.5f, 1 / 3f, Ground));
        Count("sweeps of a jump, half a metre", i => Physics.SweepBall(new(places[i] + new Vector3(0, 0.5f, 0), ways[i]), 0.5f, 0.5f, Ground));

        var picker = Box(default, Vector3.One, 0);
        Count("boxes moved and picked", i =>
        {
            // The box moves before each ray, so the figure holds the cost of the move as well.
            picker.Position = places[i];
            return Physics.CastRay(new(places[i] + ways[i] * 20 + new Vector3(0, 20, 0), places[i] - ways[i] * 20 - new Vector3(0, 20, 0)), out _);
        });

        var utility = S04_UTILITY_OBJECT.Instance;
        var times = MeasureInTurns(100,
            () =>
            {
                for (var i = 0; i < places.Length; i++) utility.SET_MOVEMENT_VARIABLES(places[i], places[i] + ways[i] / 3);
            },
            () =>
            {
                for (var i = 0; i < places.Length; i++)
                {
                    Physics.CastRay(new(places[i] + ways[i] / 3 + new Vector3(0, 2, 0), -Vector3.UnitY), out _, 2.5f, Ground);
                    Physics.CastRay(new(places[i] + Vector3.UnitY, ways[i]), out _, 1 / 3f, Ground);
                    Physics.SweepBall(new(places[i] + Vector3.UnitY, ways[i]), 0.5f, 1 / 3f, Ground);
                }
            });
        Print("steps of walkers", places.Length / times[0].Microseconds * 1e6, $"/s, {times[0].Bytes} B");
        // 1.5 would mean that the rules take half as long again as the three queries of the second
        // action.
        Print("their time, by that of their queries", times[0].Microseconds / times[1].Microseconds, "");
        Count("paths of 30 m, walked until they are shut", i => utility.CHECK_PATH_TEST(places[i], places[i] + ways[i] * 30, 0));

        void Count(string name, Func<int, bool> ask)
        {
            var hits = 0;
            var (time, bytes) = Measure(() =>
            {
                // The pass is repeated, and without this the share would add up the hits of
                // earlier passes.
                hits = 0;
                for (var i = 0; i < places.Length; i++)
                    if (ask(i)) hits++;
            }, runs: 100);
            // A pass of 2048 µs gives 4096 / 2048 * 1e6, or 2 million a second. The share is cut
            // to a whole number: 1000 hits are 24 %.
            Print(name, places.Length / time * 1e6, $"/s, {100 * hits / places.Length} % hit, {bytes} B");
        }
    }

    static SceneObject Box(Vector3 position, Vector3 size, int layer)
    {
        var box = new SceneObject("box") { Position = position, Layer = layer };
        box.Add<BoxCollider>().Size = size;
        return box;
    }

    /// <summary>
    /// Drops a ray from a height of 200 at a random spot and returns where it meets the ground.
    /// Where it meets none, the place is the origin.
    /// </summary>
    static Vector3 Somewhere()
    {
        var sky = new Vector3(Chance.Between(-270, 260), 200, Chance.Between(-285, 260));
        return Physics.CastRay(new(sky, -Vector3.UnitY), out var ground, layers: Ground) ? ground.Point : Vector3.Zero;
    }
}
