/*
 * Checks that a camera's conversions between world, viewport and screen agree with each other and
 * with what counts as visible. The constructor sets up a perspective camera for the world and an
 * orthographic one for the interface, which stands far above it and sees only its own layer. Tests
 * place objects relative to the world camera and, where they ask for visibility, first run frames
 * through the host so that it is worked out anew.
 */
namespace Vantor.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestHost host = new();
    readonly Camera world, widgets;

    public CameraTests()
    {
        world = new SceneObject("world").Add<Camera>();
        world.Layers = ~(1 << SceneLayer.Interface);
        world.Object.Position = new(10, 5, -20);
        world.Object.Angles = new(30, 90, 0);

        widgets = new SceneObject("UI CAMERA").Add<Camera>();
        widgets.Layers = 1 << SceneLayer.Interface;
        widgets.IsOrthographic = true;
        widgets.Near = -10;
        widgets.Object.Position = new(0, 10000, 0);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// At 1.5 m the view is 1.732 m high and 1.732 * 1280 / 720 = 3.079 m wide. One metre up is
    /// therefore 0.5 + 1 / 1.732 = 1.077, which is above the screen and is not cut off at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.5f, 0.5f)]
    [InlineData(1, 0, 0.825f, 0.5f)]         // right of the view is right on the screen: 1 m of 3.079
    [InlineData(0, 1, 0.5f, 1.077f)]
    public void What_the_world_camera_sees_stands_at_the_same_place_of_the_interface(float right, float up, float x, float y)
    {
        const float distance = 1.5f;
        var (looks, eye) = (world.Object, world.Object.Position);
        var point = eye + looks.Forward * distance + looks.Right * right + looks.Up * up;

        var seen = world.ToViewport(point);
        Assert.Equal(x, seen.X, 0.001f);
        Assert.Equal(y, seen.Y, 0.001f);
        Assert.Equal(distance, seen.Z, 0.001f);

        var plate = widgets.FromViewport(seen);
        // The interface view is 2 units high and 2 * 1280 / 720 = 3.556 wide around its camera, so
        // x = 0.825 lands at 0.325 * 3.556 = 1.156.
        Assert.Equal((x - 0.5f) * 2 * 1280 / 720, plate.X, 0.001f);
        Assert.Equal(10000 + (y - 0.5f) * 2, plate.Y, 0.002f);
        Assert.True(world.ToViewport(eye - looks.Forward).Z < 0, "a point behind the camera has no depth below zero");
    }

    [Fact]
    public void A_raised_view_shows_draws_and_keeps_what_lies_higher()
    {
        // Rise tilts the edges of the view by degrees and not the camera: at 2 m they lie at 2 *
        // tan(30 + 14) = 1.931 above and 2 * tan(30 - 14) = 0.573 below the middle.
        world.Rise = 14;
        var ball = new SceneObject("ball").Add<MeshRenderer>();
        ball.Mesh = new(MeshShape.Empty) { Bounds = new(new(-0.01f), new(0.01f)) };
        // at 2 m it reaches from -0.573 m to 1.931 m
        foreach (var (up, isVisible) in new[] { (1.6f, true), (-0.2f, true), (2, false), (-0.7f, false) })
        {
            var point = world.Object.Position + world.Object.Forward * 2 + world.Object.Up * up;
            ball.Object.Position = point;
            host.Step(3);
            Assert.Equal(isVisible, ball.IsVisible);

            // The drawn height runs from -1 to 1 after division by W, so half of it plus 0.5 must
            // equal the viewport's height from 0 to 1.
            var drawn = Vector4.Transform(Vector4.Transform(new Vector4(point, 1), world.View), world.Projection);
            Assert.Equal(world.ToViewport(point).Y, 0.5f + drawn.Y / drawn.W / 2, 0.001f);
            Assert.Equal(isVisible, Math.Abs(drawn.Y / drawn.W) < 1);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void A_ray_through_the_place_where_a_point_is_seen_meets_the_point(float rise)
    {
        world.Rise = rise;
        world.Viewport = new(0.5f, 0, 0.5f, 1);
        var point = new Vector3(20, 1, -18);
        var seen = world.ToViewport(point);
        // The camera fills the right half of the screen, so its viewport x from 0 to 1 becomes 0.5
        // to 1 of the width.
        var ray = world.ScreenRay(new((0.5f + seen.X / 2) * App.ScreenSize.X, seen.Y * App.ScreenSize.Y));

        var way = point - ray.Origin;
        Assert.Equal(0, Vector3.Cross(way, ray.Direction).Length(), 0.001f);
        Assert.True(Vector3.Dot(way, ray.Direction) > 0);
    }

    [Theory]
    [InlineData(3, 0, 0, true)]              // ahead
    [InlineData(-3, 0, 0, false)]            // behind
    [InlineData(3, 0, 9, false)]             // beside
    [InlineData(900, 0, 0, false)]           // less than a pixel
    public void A_renderer_is_visible_while_a_camera_can_see_it(float x, float y, float z, bool isVisible)
    {
        // Turned by 90 degrees without a tilt, the camera looks along +X, so x in the cases is the
        // distance ahead and z the way to the side.
        world.Object.Angles = new(0, 90, 0);
        var ball = new SceneObject("ball").Add<MeshRenderer>();
        ball.Mesh = new(MeshShape.Empty) { Bounds = new(new(-0.5f), new(0.5f)) };
        ball.Object.Position = world.Object.Position + new Vector3(x, y, z);
        host.Step(3);
        Assert.Equal(isVisible, ball.IsVisible);

        ball.Object.SetLayer(SceneLayer.Interface);                   // the interface camera stands far away
        host.Step(3);
        Assert.False(ball.IsVisible);
    }

    [Fact]
    public void A_skinned_part_is_seen_where_its_bones_are_and_not_where_it_hangs()
    {
        var bone = new SceneObject("Bip01");
        bone.Position = world.Object.ToWorld(new(0, 0, 5));
        var part = new SceneObject("part").Add<SkinnedRenderer>();
        part.Object.Position = new(-500, 0, 0);
        part.Mesh = new(MeshShape.Empty) { BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
            Bounds = new(new(-0.5f), new(0.5f)) };
        // The part hangs 500 m away and its first bone is missing, so only the second bone can
        // bring its bounds into view.
        part.Bones = [null, bone];
        host.Step(3);
        Assert.True(part.IsVisible);

        bone.Position = new(-500, 0, 0);
        host.Step(3);
        Assert.False(part.IsVisible);
    }

    [Theory]
    [InlineData(-20, true)]
    [InlineData(20, false)]
    public void A_shadow_is_seen_when_its_way_crosses_the_view(float light, bool isSeen)
    {
        world.Object.Angles = new(0, 90, 0);
        host.Step();
        var beside = world.Object.Position + new Vector3(3, 0, 9);
        var bounds = new Bounds(beside - Vector3.One, beside + Vector3.One);
        Assert.False(world.SeesShadow(bounds, Vector3.Zero));
        // The box's centre lies 9 m to the side, where the view reaches about 3 m. Light along -20
        // carries its shadow from z offset 9 to -11, across the view; +20 carries it further away,
        // and a zero way leaves it outside.
        Assert.Equal(isSeen, world.SeesShadow(bounds, new(0, 0, light)));
    }
}
