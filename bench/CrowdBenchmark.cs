/*
 * Builds one crowd and reports what a frame of it costs: posed, posed with each bone's matrix
 * read, drawn if there is a display, and finally with the camera turned away. The steps change the
 * same crowd and camera, so their order belongs to the result.
 */
using Vantor.Desktop;

namespace Vantor.Bench;

/// <summary>What a crowd costs: to move it, and to draw it next to drawing the same triangles with bare library calls.</summary>
public sealed class CrowdBenchmark : Benchmark
{
    public override void Run()
    {
        using var runtime = StartRuntime();
        var crowd = new Crowd();
        // Nothing is drawn at first, so without this the players could skip the very work that is
        // to be measured.
        foreach (var player in crowd.Players) player.PosesOnlyWhenSeen = false;
        for (var i = 0; i < 500; i++) runtime.Frame();                // until everyone has used each motion
        Print("bones that move", crowd.Bones.Count, "");

        var camera = new SceneObject("camera") { LocalPosition = new(0, 12, -60), LocalRotation = Geometry.Rotation(12, 0, 0) }.Add<Camera>();
        Report("step and pose everyone", () => runtime.Frame());
        Report("the same, with every bone's matrix", () =>
        {
            runtime.Frame();
            foreach (var bone in crowd.Bones) _ = bone.WorldMatrix;
        });

        if (HasDisplay()) ReportPicture(runtime, camera);

        foreach (var player in crowd.Players) player.PosesOnlyWhenSeen = true;
        // The crowd stands around the origin and the camera at z = -60; half a turn puts everyone
        // behind it.
        camera.Object.LocalRotation = Geometry.Rotation(12, 180, 0);
        Report("the same behind the camera's back", () => runtime.Frame());

        void Report(string name, Action run)
        {
            var (time, bytes) = Measure(run, runs: 200);
            Print(name, time / 1000, $"ms, {bytes} B a frame");
        }
    }

    static void ReportPicture(Runtime runtime, Camera camera)
    {
        // The picture's comparison aims its shadows by the stage's sun and cannot do without one.
        new SceneObject("sun") { LocalRotation = Geometry.Rotation(45, 30, 0) }.Add<DirectionalLight>();
        foreach (var effect in Stage.Renderers)
            if (effect is ParticleSystem) effect.IsLeftOut = true;           // the bare calls draw people only

        using var picture = new CrowdPicture(camera);
        runtime.Frame(draw: picture.Draw);
        // Comparing draws without stepping the runtime, so the crowd stands still and the prepared
        // triangles stay the same as the drawn ones.
        picture.Compare();
    }
}
