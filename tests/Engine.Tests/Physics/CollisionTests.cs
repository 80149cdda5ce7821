/*
 * Questions Physics with rays, lines and moving balls about boxes and meshes that the tests put
 * into the scene. The class is itself a TestHost, so Step is called directly. Ground and Box build
 * the shapes. Moving, hiding or switching off a collider must show in the very next question
 * without a step, whereas a destroyed one is gone only after the step.
 */
namespace Vantor.Engine.Tests;

public sealed class CollisionTests : TestHost
{
    static readonly Vector3 Down = -Vector3.UnitY;

    /// <summary>Ground of one mesh that runs from x = -10 to 10, higher by a step from x = 0 on.</summary>
    static SceneObject Ground(float step = 0, int layer = 9)
    {
        var sketch = new SurfaceSketch();
        // The order of the corners decides which side is the front: this one faces up, and a ray
        // from below passes through it.
        sketch.Quad(new(-10, 0, -10), new(-10, 0, 10), new(0, 0, 10), new(0, 0, -10));
        sketch.Quad(new(0, step, -10), new(0, step, 10), new(10, step, 10), new(10, step, -10));
        // The riser faces -x, towards the lower half. Without a step it would have no area, so it
        // is left out.
        if (step > 0) sketch.Quad(new(0, 0, 10), new(0, step, 10), new(0, step, -10), new(0, 0, -10));
        return sketch.Stand("ground", layer);
    }

    static SceneObject Box(Vector3 position, Vector3 size, int layer = 0)
    {
        var box = new SceneObject("box") { LocalPosition = position, Layer = layer };
        box.Add<BoxCollider>().Size = size;
        return box;
    }

    [Theory]
    [InlineData(12f, 10f, true)]
    [InlineData(12.3f, 10.3f, true)]                 // neither number is exact
    [InlineData(12.01f, 10f, false)]
    public void Ground_is_found_up_to_two_metres_above(float ground, float height, bool isFound)
    {
        // With ground at 12 and height 10 the ray starts at 12, exactly on the surface, and must
        // still hit. At 12.01 it starts a centimetre below and must miss.
        Ground().LocalPosition = new(0, ground, 0);
        // The centre lies half a metre down and the box is one metre high, so its top is level
        // with the ground. The mesh ends at z = 10, so at 30 there is only the box.
        Box(new(0, ground - 0.5f, 30), new(2, 1, 2), layer: 9);

        foreach (var z in new[] { 1.3f, 0, 30 })     // inside a triangle, on the edge of several, a box
            Assert.Equal(isFound, Physics.CastRay(new(new(0, height + 2, z), Down), out _, layers: 200192));
    }

    [Fact]
    public void A_ray_tells_the_nearest_surface_on_its_layers()
    {
        var ground = Ground();
        var water = Box(new(3, 1, 3), new(2, 1, 2), layer: 11);

        // The direction is seven units long, but the distance is still in world units: from 5 down
        // to the top of the water at 1.5 makes 3.5.
        Assert.True(Physics.CastRay(new(new(3, 5, 3), Down * 7), out var hit));
        Assert.Equal((water, new Vector3(3, 1.5f, 3), 3.5f), (hit.Object, hit.Point, hit.Distance));
        // The layers are a bit mask, one bit per layer; with only bit 9 set the ray goes through
        // the water to the ground.
        Assert.True(Physics.CastRay(new(new(3, 5, 3), Down), out hit, layers: 1 << 9));
        Assert.Equal((ground, 5f), (hit.Object, hit.Distance));

        Assert.False(Physics.CastRay(new(new(3, 5, 3), Down), out _, length: 3.4f));
        Assert.False(Physics.CastRay(new(new(3, 1, 3), Vector3.UnitX), out _));                  // from inside the box
        Assert.False(Physics.CastRay(new(new(3, -5, 3), Vector3.UnitY), out _, layers: 1 << 9));    // from under the ground
        // The box has no depth, yet it must be hit from in front and from behind.
        Box(new(3, 10_000, 0), new(0.4f, 0.2f, 0), layer: 8);                                     // a widget is flat
        foreach (var z in new[] { -1, 1 }) Assert.True(Physics.CastRay(new(new(3.1f, 10_000.05f, z), new(0, 0, -z)), out _));
        Assert.True(Physics.CastLine(new(3, 5, 3), new(3, -1, 3), out _));
        // The line ends at y = 2, half a metre above the water.
        Assert.False(Physics.CastLine(new(3, 5, 3), new(3, 2, 3), out _));
    }

    [Fact]
    public void A_small_buffer_keeps_the_nearest_hits_in_their_order()
    {
        // Made from the farthest to the nearest, so the order of creation is the reverse of what
        // is expected, and 40 hits compete for 10 places.
        for (var i = 40; i > 0; i--) Box(new(0, 0, i * 2), Vector3.One).Name = $"{i}";

        var hits = new RayHit[10];

        Assert.Equal(10, Physics.CastRay(new(Vector3.Zero, Vector3.UnitZ), hits));
        Assert.Equal(Enumerable.Range(1, 10).Select(i => $"{i}"), hits.Select(hit => hit.Object.Name));
        // The front faces lie at 1.5, 3.5, 5.5 and 7.5, so a length of 6 reaches three of them.
        Assert.Equal(3, Physics.CastRay(new(Vector3.Zero, Vector3.UnitZ), hits, length: 6));
    }

    [Fact]
    public void A_box_is_found_at_its_new_place_in_the_same_instant()
    {
        // These bystanders at z = 20 fill the scene but lie beyond the rays of IsAt, which end at
        // z = 4.
        for (var i = 0; i < 50; i++) Box(new(i * 5, 0, 20), Vector3.One);
        var parent = new SceneObject("parent");
        var box = Box(Vector3.Zero, Vector3.One);
        box.SetParent(parent);
        var collider = box.Get<BoxCollider>()!;

        for (var i = 0; i < 730; i++)
        {
            // Walks through 27 columns three metres apart, row by row, while the scale goes round
            // 1, 2 and 3.
            var place = new Vector3(i % 27 * 3, i / 27, 0);
            box.Position = place;
            box.LocalScale = new(1 + i % 3);
            Assert.True(IsAt(place));
            // Even at scale 3 the box reaches only 1.5 to the side, so 2.9 is clear of it.
            Assert.False(IsAt(place + new Vector3(2.9f, 0, 0)));
        }
        // Only the parent moves here, and the collider of its child must follow.
        parent.LocalPosition = new(-1000, 0, 0);
        box.LocalPosition = Vector3.Zero;
        Assert.True(IsAt(new(-1000, 0, 0)));
        box.LocalScale = new(-1, 1, 1);                                  // mirrored, it is still solid
        Assert.True(IsAt(new(-1000, 0, 0)));

        Refuse(() => parent.Hide(), () => parent.Show());
        Refuse(() => collider.IsEnabled = false, () => collider.IsEnabled = true);
        Refuse(() => collider.Center = new(0, 9, 0), () => collider.Center = default);
        // Destruction waits for the end of the frame, hence the step before asking.
        box.Destroy();
        Step();
        Assert.False(IsAt(new(-1000, 0, 0)));

        bool IsAt(Vector3 place) => Physics.CastRay(new(place - new Vector3(0, 0, 5), Vector3.UnitZ), out var hit, 9) && hit.Object == box;

        // Takes the box away in one manner and gives it back, asking both times without a step in
        // between.
        void Refuse(Action take, Action giveBack)
        {
            take();
            Assert.False(IsAt(new(-1000, 0, 0)));
            giveBack();
            Assert.True(IsAt(new(-1000, 0, 0)));
        }
    }

    [Fact]
    public void A_ball_rolls_over_the_ground_it_touches_and_over_ground_that_it_only_brushes()
    {
        Ground();
        // It covers x = 10 to 30 and so joins the first piece at x = 10. Neither this seam nor the
        // inner one at x = 0 may catch a ball of radius 0.5 whose centre is 0.5 up.
        Ground().LocalPosition = new(20, 0, 0);                         // the next piece, just as high
        var forward = Vector3.Normalize(new(1, 0, 0.2f));

        Assert.False(Physics.SweepBall(new(new(-2, 0.5f, 0), forward), 0.5f, 4));
        Assert.False(Physics.SweepBall(new(new(5, 0.5f, 0), forward), 0.5f, 20));
        // The centre must sink 2.5 before the ball touches, which is about 3.54 along the slope:
        // within 4, but not within 2.
        Assert.True(Physics.SweepBall(new(new(-2, 3, 0), Vector3.Normalize(new(1, -1, 0))), 0.5f, 4));
        Assert.False(Physics.SweepBall(new(new(-2, 3, 0), Vector3.Normalize(new(1, -1, 0))), 0.5f, 2));
    }

    /// <summary>A walker's ball hangs half a metre over his feet and follows the way to the ground that he steps on.</summary>
    [Fact]
    public void A_walker_passes_a_step_of_half_a_metre_up_and_down_and_no_wall()
    {
        Ground(step: 0.5f);
        // Shifts a stride of a third of a metre bit by bit across the step at x = 0, so that it is
        // met at many points of the way.
        for (var x = -0.3f; x < 0.3f; x += 0.01f)
        {
            var (here, there) = (new Vector3(x, x < 0 ? 0 : 0.5f, 0), new Vector3(x + 1f / 3, x + 1f / 3 < 0 ? 0 : 0.5f, 0));
            Assert.False(IsStopped(here, there));
            Assert.False(IsStopped(there, here));
        }
        // This wall stands at x = 5. The ball ends at 4.6 and would reach 5.1 with its radius of
        // 0.5.
        Ground(step: 3).LocalPosition = new(5, 0.5f, 0);
        Assert.True(IsStopped(new(4.3f, 0.5f, 0), new(4.6f, 0.5f, 0)));

        // The centre travels one metre above the feet, so a ball of radius 0.5 has its underside
        // half a metre up, level with the top of the step.
        static bool IsStopped(Vector3 from, Vector3 to) =>
            Physics.SweepBall(new(from + Vector3.UnitY, to - from), 0.5f, Vector3.Distance(from, to), 200192);
    }

    [Fact]
    public void A_wall_stops_a_ball_of_any_size_from_its_front()
    {
        Box(new(0, 0, 5), new(4, 4, 1), layer: 10);

        // The front face is at z = 4.5, so a ball touches it after 4.5 less its radius; the
        // shorter sweep below ends 0.1 before that. Radius 0 acts like a ray.
        foreach (var radius in new[] { 0, 0.15f, 0.5f, 3 })
        {
            Assert.True(Physics.SweepBall(new(Vector3.Zero, Vector3.UnitZ), radius, 10));
            Assert.False(Physics.SweepBall(new(Vector3.Zero, Vector3.UnitZ), radius, 4.4f - radius));
            Assert.False(Physics.SweepBall(new(new(2.01f + radius, 0, 0), Vector3.UnitZ), radius, 10));          // passes beside it
            Assert.False(Physics.SweepBall(new(Vector3.Zero, Vector3.UnitZ), radius, 10, layers: ~(1 << 10)));
        }
        // Measured from the corner at (2, 2), 0.3 both ways is 0.42 away and within the radius of
        // 0.5; 0.4 both ways is 0.57 and misses.
        Assert.True(Physics.SweepBall(new(new(2.3f, 2.3f, 0), Vector3.UnitZ), 0.5f));                           // a corner is enough
        Assert.False(Physics.SweepBall(new(new(2.4f, 2.4f, 0), Vector3.UnitZ), 0.5f));
    }

    /// <summary>Whoever runs along a wall touches it, and a leap or another land can leave him in it.</summary>
    [Theory]
    [InlineData(0.5f, 1, 0, false)]
    [InlineData(0.5f, 0.02f, 1, false)]
    [InlineData(0.5f, 0, 1, true)]
    [InlineData(0.2f, 1, 0, false)]
    [InlineData(0.2f, 0, 1, true)]
    [InlineData(0.2f, -1, 1, true)]
    [InlineData(-0.2f, -1, 0, true)]
    public void Who_is_in_a_wall_gets_along_it_and_out_but_no_deeper(float apart, float x, float z, bool isFree)
    {
        Ground(step: 3);                                                         // a mesh with a wall at x = 0
        // Its near face is at x = 200, so the same cases run against a box and against a mesh.
        Box(new(201, 0, 0), new(2, 8, 8));
        // "apart" is how far the centre is in front of the wall. At 0.5 the ball just touches, at
        // 0.2 it is 0.3 deep, and at -0.2 its centre is behind the face. Only a way that leads
        // further in is stopped, even one that leans in as little as 0.02 to 1.
        foreach (var wall in new[] { 0, 200 })
            Assert.Equal(isFree, !Physics.SweepBall(new(new(wall - apart, 1.5f, 0), new(x, 0, z)), 0.5f, 0.2f));
    }

    [Fact]
    public void Between_two_walls_that_leave_no_room_one_gets_out_on_both_sides()
    {
        // The faces are at -0.3 and 0.3, a gap of 0.6 for a ball one metre wide, so it is stuck in
        // both walls at once.
        foreach (var x in new[] { -1.3f, 1.3f }) Box(new(x, 0, 0), new(2, 4, 4));
        foreach (var way in new[] { -1, 1 }) Assert.False(Physics.SweepBall(new(new(0.1f, 0, 0), Vector3.UnitZ * way), 0.5f, 5));
        // From outside, the same gap must stop the ball at its mouth, near z = -2.
        Assert.True(Physics.SweepBall(new(new(0, 0, -5), Vector3.UnitZ), 0.5f, 5));
    }

    [Fact]
    public void Questions_without_sense_hit_nothing()
    {
        Assert.False(Physics.CastRay(new(Vector3.UnitY, Down), out _));                                         // nothing is loaded
        Ground();
        Box(Vector3.Zero, Vector3.One);
        var bad = float.NaN;
        Box(new(0, bad, 0), Vector3.One);                            // an object that stands nowhere hides nothing

        // A direction of zero length, a reach of zero, NaN or an infinite direction must give a
        // plain "no hit" and no exception.
        Assert.False(Physics.CastRay(new(Vector3.UnitY, Vector3.Zero), out _));
        Assert.False(Physics.CastRay(new(Vector3.UnitY, Down), out _, length: 0));
        Assert.False(Physics.CastRay(new(Vector3.UnitY, Down), out _, length: bad));
        Assert.False(Physics.CastRay(new(new(bad, 1, 0), Down), out _));
        Assert.False(Physics.CastRay(new(Vector3.UnitY, new(0, float.NegativeInfinity, 0)), out _));
        Assert.False(Physics.SweepBall(new(new(0, 5, 0), Down), bad));
        Assert.False(Physics.SweepBall(new(new(0, 5, 0), Down), 1, 0));
        // The same sweep with sensible values hits, so the misses above come from their arguments
        // and the box at NaN has not spoiled the search.
        Assert.True(Physics.SweepBall(new(new(0, 5, 0), Down), 1));
    }
}
