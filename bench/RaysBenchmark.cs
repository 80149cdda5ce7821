using System.Diagnostics;
using System.Numerics;
using Vantor.Engine;
using static Vantor.Engine.Runtime;

namespace Vantor.Bench;

/// <summary>
/// How many questions physics answers in a second, on a made-up valley as large as the first zone: terraces half a metre
/// high, walls on them, boxes of people and of an interface beside it.
/// </summary>
public sealed class RaysBenchmark : Benchmark
{
    const int Width = 540, Depth = 550, Ground = 200192;

    public override void Run()
    {
        using var runtime = StartRuntime();
        var valley = new SceneObject("valley") { Layer = 9 };
        valley.Add<MeshCollider>().Mesh = Valley();
        for (var i = 0; i < 300; i++) Box(Somewhere() + Vector3.UnitY, new(0.6f, 1.8f, 0.6f), 0);
        for (var i = 0; i < 1000; i++) Box(new(i % 40 * 0.05f, 10_000 + i / 40 * 0.05f, 0), new(0.04f, 0.04f, 0), SceneLayer.Interface);

        var start = Stopwatch.GetTimestamp();
        Physics.CastRay(new(Vector3.Zero, Vector3.UnitY), out _);
        Print("index of the valley", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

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
            picker.Position = places[i];
            return Physics.CastRay(new(places[i] + ways[i] * 20 + new Vector3(0, 20, 0), places[i] - ways[i] * 20 - new Vector3(0, 20, 0)), out _);
        });

        void Count(string name, Func<int, bool> ask)
        {
            var hits = 0;
            var (time, bytes) = Measure(() =>
            {
                hits = 0;
                for (var i = 0; i < places.Length; i++)
                    if (ask(i)) hits++;
            }, runs: 100);
            Print(name, places.Length / time * 1e6, $"/s, {100 * hits / places.Length} % hit, {bytes} B");
        }
    }

    static SceneObject Box(Vector3 position, Vector3 size, int layer)
    {
        var box = new SceneObject("box") { Position = position, Layer = layer };
        box.Add<BoxCollider>().Size = size;
        return box;
    }

    static Vector3 Somewhere()
    {
        var (x, z) = (Chance.Between(1, Width - 1), Chance.Between(1, Depth - 1));
        return new(x, Height((int)x, (int)z), z);
    }

    static float Height(int x, int z)
    {
        var hill = 12 * MathF.Sin(x * 0.021f) * MathF.Cos(z * 0.017f) + 3 * MathF.Sin(x * 0.11f + z * 0.07f);
        return MathF.Round(hill * 2) / 2 + (x % 40 == 0 && z % 60 < 45 ? 4 : 0);          // every 40 m a wall with a gap
    }

    /// <summary>One flat square for each square metre, and upright ones wherever its neighbours stand lower or higher.</summary>
    static Mesh Valley()
    {
        var corners = new List<Vector3>();
        var triangles = new List<int>();
        for (var z = 0; z < Depth; z++)
            for (var x = 0; x < Width; x++)
            {
                var (here, east, north) = (Height(x, z), Height(x + 1, z), Height(x, z + 1));
                Quad(new(x, here, z), new(x, here, z + 1), new(x + 1, here, z + 1), new(x + 1, here, z));
                if (east > here) Quad(new(x + 1, here, z + 1), new(x + 1, east, z + 1), new(x + 1, east, z), new(x + 1, here, z));
                if (east < here) Quad(new(x + 1, east, z), new(x + 1, here, z), new(x + 1, here, z + 1), new(x + 1, east, z + 1));
                if (north > here) Quad(new(x, here, z + 1), new(x, north, z + 1), new(x + 1, north, z + 1), new(x + 1, here, z + 1));
                if (north < here) Quad(new(x + 1, north, z + 1), new(x + 1, here, z + 1), new(x, here, z + 1), new(x, north, z + 1));
            }
        Print("triangles of the valley", triangles.Count / 3, "");
        return new() { Positions = [.. corners], Triangles = [.. triangles], Bounds = Bounds.Around([.. corners]) };

        void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            var first = corners.Count;
            corners.AddRange([a, b, c, d]);
            triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
    }
}
