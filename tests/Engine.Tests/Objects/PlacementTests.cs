/*
 * Checks how positions, angles and scales of a SceneObject follow from its own values and its
 * parent's, together with the Geometry helpers for directions and turns. Angles are in degrees,
 * and a yaw of 0 looks along +Z, 90 along +X. Results are compared with a small tolerance where
 * rounding may enter.
 */
namespace Vantor.Engine.Tests;

public sealed class PlacementTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(90, 1, 0, 0)]
    [InlineData(180, 0, 0, -1)]
    [InlineData(270, -1, 0, 0)]
    public void Yaw_turns_from_z_to_x_and_reads_back(float yaw, float x, float y, float z)
    {
        var thing = new SceneObject("thing") { Angles = new(0, yaw, 0) };
        AssertNear(new(x, y, z), thing.Forward);
        // 270 must read back as 270 and not as -90, though both are the same turn.
        Assert.Equal(yaw, thing.Angles.Y, 0.001f);
        AssertNear(thing.Forward, Geometry.Look(thing.Forward).Rotate(Vector3.UnitZ));
    }

    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(90, 250, 160)]
    public void One_turns_aside_the_shorter_way_round(float from, float to, float turn)
    {
        // The height of 3 must not affect the turn, which is measured around the vertical axis
        // only: from 350 to 10 it is 20, not -340.
        var (before, after) = (Geometry.Way(from) with { Y = 3 }, Geometry.Way(to));
        Assert.Equal(turn, Geometry.Aside(before, after), 0.001f);
        // An axis of length 5 must turn just as far as one of length 1.
        AssertNear(after, Geometry.About(Vector3.UnitY * 5, turn).Rotate(Geometry.Way(from)));
    }

    [Fact]
    public void A_new_parent_keeps_the_world_placement_or_the_local_values()
    {
        var parent = new SceneObject("parent") { Position = new(10, 0, 0), Angles = new(0, 90, 0), LocalScale = new(2, 2, -2) };
        var child = new SceneObject("child") { Position = new(1, 2, 3) };

        child.SetParent(parent);
        AssertNear(new(1, 2, 3), child.Position);
        AssertNear(new(1, 1, 1), child.Scale);

        // Detaching keeps the world placement, so the local position is (1, 2, 3) again before the
        // second attempt.
        child.SetParent(null);
        child.SetParent(parent, keepWorldPlacement: false);
        AssertNear(new(1, 2, 3), child.LocalPosition);
        // Scaling (1, 2, 3) by (2, 2, -2) gives (2, 4, -6), the yaw of 90 turns that to (-6, 4,
        // -2), and the parent's place adds 10 to x.
        AssertNear(new(4, 4, -2), child.Position);

        parent.Position += Vector3.UnitX;
        AssertNear(new(5, 4, -2), child.Position);
    }

    [Fact]
    public void Widgets_far_above_the_world_keep_their_distance_from_the_camera()
    {
        var root = new SceneObject("root") { Position = new(0, 10000, 0), LocalScale = new(2f / 720) };
        var camera = new SceneObject("camera");
        camera.SetParent(root, keepWorldPlacement: false);
        var widget = new SceneObject("widget") { LocalPosition = new(100, 0.25f, 0) };
        widget.SetParent(root, keepWorldPlacement: false);

        // The widget is about 0.0007 above the camera, while neighbouring floats near 10000 lie
        // about 0.001 apart. Subtracting world positions would lose the value, so the matrix must
        // be formed relative to the camera.
        Assert.Equal(0.25f * 2 / 720, widget.MatrixAround(camera).M42, 1e-7f);
    }

    [Fact]
    public void What_has_no_direction_stays_harmless()
    {
        Assert.Equal(Vector3.Zero, Vector3.Zero.Normalized());
        Assert.Equal(Quaternion.Identity, Geometry.Look(Vector3.Zero));
        Assert.Equal(Quaternion.Identity, Geometry.About(Vector3.Zero, 90));
        // Lerp holds its factor between 0 and 1, so 7 gives the end and -7 the start.
        Assert.Equal(5, Geometry.Lerp(0, 5, 7));
        Assert.Equal(0, Geometry.Lerp(0, 5, -7));
    }

    /// <summary>
    /// A NaN in either vector makes the comparison false, so it fails the test.
    /// </summary>
    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-4f, $"expected {expected}, found {actual}");
}
