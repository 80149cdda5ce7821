using System.Globalization;
using Raylib_cs;
using Vantor.Desktop;

namespace Vantor.Bench;

/// <summary>
/// What drawing takes in every zone, each seen from the same 36 places and directions at the height of a player's
/// camera. The zones take turns, so that a busy machine slows down all of them.
/// </summary>
public sealed class ZoneBenchmark : Benchmark
{
    const int Rounds = 3, Zones = 27, Directions = 4, FramesOfArrival = 40;
    const float Spacing = 80, EyeHeight = 3;

    public override void Run()
    {
        if (!HasDisplay()) return;
        using var runtime = StartRuntime();
        using var window = new WorldWindow("Zones");
        var camera = new SceneObject("Eye").Add<Camera>();
        (camera.IsMain, camera.Far) = (true, 1200);

        var zones = new List<(string Name, SceneObject Zone, List<double> Times)>();
        for (var number = 1; number <= Zones; number++)
        {
            var name = string.Create(CultureInfo.InvariantCulture, $"z{number:D3}");
            if (Resources.Load<SceneObject>($"{name}/{name}")?.Copy() is not { } zone) continue;
            zone.Hide();
            zones.Add((name, zone, []));
        }
        for (var round = 0; round < Rounds; round++)
            foreach (var (_, zone, times) in zones)
            {
                zone.Show();
                for (var i = 0; i < FramesOfArrival; i++) runtime.Frame(draw: window.Draw);             // its sky is painted meanwhile
                var views = Views(camera.Object).Select(_ => Time(() => runtime.Frame(draw: window.Draw))).ToList();
                if (round > 0) times.AddRange(views);                            // the first one fills the graphics card
                zone.Hide();
            }
        foreach (var (name, zone, times) in zones)
        {
            Print($"{name}: triangles", zone.GetAllBelow<MeshRenderer>().Sum(static thing => thing.Mesh!.Shape.Triangles.Length / 3), "");
            Print($"{name}: draw a view", Median(times), "ms");
        }
    }

    /// <summary>Puts the eye everywhere in turn.</summary>
    static IEnumerable<int> Views(SceneObject eye)
    {
        for (var view = 0; view < 9 * Directions; view++)
        {
            var (x, z) = ((view / Directions % 3 - 1) * Spacing, (view / Directions / 3 - 1) * Spacing);
            var ground = Physics.CastRay(new(new(x, 60, z), -Vector3.UnitY), out var hit) ? hit.Point.Y : 0;
            eye.LocalPosition = new(x, ground + EyeHeight, z);
            eye.LocalRotation = Geometry.Rotation(5, view * 360f / Directions, 0);
            yield return view;
        }
    }
}
