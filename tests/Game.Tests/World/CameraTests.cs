/*
 * The follow camera is driven frame by frame through simulated input, colliders and targets, and
 * its place is compared with worked-out numbers. The constructor aims it at the hero and lets it
 * settle, so each test starts from a distance of 5 and angles of 0. Tests then change the public
 * settings and call Step, which runs the host and afterwards the camera's own logic.
 * CurrentDistance and CurrentRotation tell what the camera aims for, while the position of its
 * object tells how far it has come.
 */
namespace Vantor.Game.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestHost host = new();
    readonly SceneObject hero = new("Hero");
    readonly S12_CAMERA_OBJECT camera;

    /// <summary>The camera looks along +z at a hero in the origin, 5 m before it, and follows at once.</summary>
    public CameraTests()
    {
        var eye = new SceneObject("Main Camera");
        eye.Add<Camera>().IsMain = true;
        camera = eye.Add<S12_CAMERA_OBJECT>();
        (camera.allowEdgeMovement, camera.softTracking, camera.smoothOffset) = (false, false, false);
        // The numbers are distance, yaw and pitch. The switches above come first so that no
        // smoothing lags behind in the 60 steps that follow.
        camera.SetTarget(hero, 5, 0, 0);
        Step(60);
    }

    public void Dispose() => host.Dispose();

    /// <summary>The owner moves the camera in each frame.</summary>
    void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Step();
            camera.UPDATE_FOR_LOGIC();
        }
    }

    /// <summary>
    /// The real gap, which may lag behind camera.CurrentDistance while the camera eases, or be cut
    /// short by a wall.
    /// </summary>
    float Distance => Vector3.Distance(camera.Object.Position, hero.Position);

    void HoldAsPhone()
    {
        Input.IsPhone = true;
        S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE = 1;
    }

    static SceneObject Box(Vector3 place, Vector3 size, int layer)
    {
        var box = new SceneObject("Box") { LocalPosition = place, Layer = layer };
        box.Add<BoxCollider>().Size = size;
        return box;
    }

    /// <summary>
    /// Rows hold the finger, its way in x and y, and the yaw and pitch expected. A way of 10 gives
    /// 3 degrees, 0.3 a unit; a way of 2 gives 0.4, only 0.2 a unit; 90 would give 27 at the faster
    /// rate but ends at 9. Pitch runs against y, and the fixed mode drops it.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 10, 3, -3)]
    [InlineData(1, 2, 0, 0.4f, 0)]                    // slow fingers turn it finely
    [InlineData(1, 90, 90, 9, -9)]                    // the most for one step
    [InlineData(1, 10, 10, 3, 0, true)]
    [InlineData(-1, 10, 10, 0, 0)]                    // no finger turns the camera
    [InlineData(2, 10, 10, 0, 0)]                     // it was lifted
    public void The_finger_on_the_view_turns_the_camera(int finger, float x, float y, float yaw, float pitch, bool isFixed = false)
    {
        HoldAsPhone();
        var control = new SceneObject("Touch control").Add<MoveController>();
        control.Initialize();
        (control.isRotated, control.mCurrRotTouchIndex) = (true, finger);
        if (isFixed) camera.SetFixCameraMode();

        // mCurrRotTouchIndex is a place in the list of touches and not a touch's id: this one
        // takes place 0 and the next, with id 3, place 1. Place 2 is therefore empty.
        Input.BeginTouch(8, new(100, 100));                              // steers meanwhile
        Input.BeginTouch(3, new(500, 300));
        Step();
        Assert.Equal(Vector2.Zero, camera.CurrentRotation);
        // This finger moves too, and differently, so that a mix-up of the two would show in the
        // angles.
        Input.MoveTouch(8, new(60, 40));
        Input.MoveTouch(3, new(500 + x, 300 + y));
        Step();
        Assert.Equal(yaw, camera.CurrentRotation.X, 4);
        Assert.Equal(pitch, camera.CurrentRotation.Y, 4);
    }

    [Fact]
    public void The_mouse_turns_the_camera_within_its_limits_while_its_button_is_held()
    {
        // Only sets the starting point: the button is still up, so this way must not count.
        Input.MoveMouse(new(-500, 300));
        Input.SetMouseButton(1, true);
        Input.MoveMouse(new(-400, 260));                                 // 5 and -2 units of the axes
        Step();
        Assert.Equal(new(7.5f, 3), camera.CurrentRotation);
        var turned = camera.Object.Angles.Y;
        // CurrentRotation has jumped to 7.5 already, but the object has covered only a part of it
        // after one frame.
        Assert.InRange(turned, 0.5f, 7);                                 // it eases towards that
        Step(60);
        Assert.Equal(7.5f, camera.Object.Angles.Y, 2);

        // All three inputs fall between two steps, yet only the way made with the button down
        // counts: 2400 to the right is 120 units or 180 degrees, and 7.5 + 180 wraps to -172.5.
        // The pitch would pass 70 by far and stops there. Counting the way back to 0, 0 as well
        // would give other angles.
        Input.MoveMouse(new(2000, -3700));
        Input.SetMouseButton(1, false);
        Input.MoveMouse(new(0, 0));
        Step();
        Assert.Equal(new(-172.5f, 70), camera.CurrentRotation);          // past 180 comes -180
    }

    /// <summary>
    /// From 5 m a positive direction goes nearer and a negative one farther. The inverted row swaps
    /// this and the fixed mode stays at 5. Twenty steps outwards would reach 25, but the camera
    /// stops at 15.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 4)]                         // a step is a metre, however far the wheel turned
    [InlineData(false, -1, 6)]
    [InlineData(true, 0.1f, 4)]
    [InlineData(true, 5, 4)]
    [InlineData(true, -0.1f, 6)]
    [InlineData(true, -0.1f, 4, false, true)]
    [InlineData(true, -0.1f, 5, true)]
    [InlineData(true, -0.1f, 15, false, false, 20)]
    public void Wheel_and_pinch_zoom_in_steps(bool isPhone, float direction, float distance, bool isFixed = false,
        bool isInverted = false, int steps = 1)
    {
        if (isPhone) HoldAsPhone();
        if (isFixed) camera.SetFixCameraMode();
        camera.invertZoom = isInverted;
        if (isPhone) camera.mobilescrollDirection = direction;
        else Input.TurnWheel(direction);

        Step(steps);
        Assert.Equal(distance, camera.CurrentDistance);
        // A pinch goes on zooming as long as its direction is set, so it has to be cleared before
        // the camera is given time to arrive.
        camera.mobilescrollDirection = 0;
        // Left out where nothing changes, since there is nothing to ease, and after many steps,
        // when the range would not fit.
        if (distance != 5 && steps == 1) Assert.InRange(Distance, 4.01f, 5.99f);          // it eases towards that
        Step(60);
        Assert.Equal(distance, Distance, 2);
    }

    /// <summary>
    /// The camera keeps 1 m before the wall: a wall at 5.5 gives 4.5, and one at 6.5 would give 5.5
    /// but the wanted 5 is nearer. With clamping, the result does not fall below nearest, so a wall
    /// at 2 gives 1.5 instead of 1.
    /// </summary>
    [Theory]
    [InlineData(2, 0.25f, true, 1)]
    [InlineData(2, 1.5f, true, 1.5f)]                 // no nearer than the player could
    [InlineData(0.5f, 1.5f, true, 1.5f)]              // nor when his back is against it
    [InlineData(2, 1.5f, false, 1)]
    [InlineData(5.5f, 0.25f, true, 4.5f)]
    [InlineData(6.5f, 0.25f, true, 5)]
    public void A_wall_pulls_the_camera_in_until_it_is_gone(float wallAt, float nearest, bool isClamped, float distance)
    {
        (camera.collisionLayers, camera.minDistance, camera.clampCollision) = (1 << 16, nearest, isClamped);
        // The centre lies 2 m beyond wallAt and the box is 4 m deep, so its near face is exactly
        // at wallAt.
        Box(new(0, 0, -wallAt - 2), new(8, 8, 4), layer: 10);            // another layer does not count
        var wall = Box(new(0, 0, -wallAt - 2), new(8, 8, 4), layer: 16);
        Step();
        Assert.Equal(distance, Distance, 3);

        wall.Hide();
        Step();
        // One frame after the wall has gone the camera may be anywhere on its way back; the small
        // allowance is for rounding.
        Assert.InRange(Distance, distance - 0.001f, 5);
        Step(90);
        Assert.Equal(5, Distance, 2);
    }

    [Fact]
    public void Beside_a_post_of_a_house_the_camera_stays_behind_its_target()
    {
        (camera.hidingLayers, camera.minDistance) = (1 << SceneLayer.World, 1.5f);
        Box(new(0, 0, -0.6f), new(0.8f, 8, 0.8f), SceneLayer.World);
        Step(90);
        // The post fills z from -1 to -0.2, so the camera stands beyond it at its least distance.
        // Z is checked instead of Distance because a camera 1.5 m in front of the hero would have
        // the same distance.
        Assert.Equal(-1.5f, camera.Object.Position.Z, 2);
    }

    /// <summary>
    /// The trunk is 0.8 m thick. At -5 its near face is at 4.6, and 1 m before that is 3.6. At -2.5
    /// only 1.1 m would be left, so the tree is left out of the picture and the camera stays at 5.
    /// Moved aside by 0.5 it spans 0.1 to 0.9 and frees the middle line.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, 3.6f, false)]
    [InlineData(-2.5f, 0, 5, true)]                   // his back would fill the picture
    [InlineData(-2.5f, 0.5f, 5, false)]               // half of it can be seen
    [InlineData(-2.5f, -0.5f, 5, false)]
    [InlineData(-1.2f, 0, 5, true)]                   // there is no room before it
    public void The_camera_comes_before_a_tree_that_hides_its_target_or_looks_through_it(float behind, float aside, float distance, bool isLeftOut)
    {
        (camera.hidingLayers, camera.minDistance) = (1 << 10, 0.5f);
        // The renderer sits on the parent and the collider on a child, so the camera has to find
        // what to leave out by way of the collider's parents.
        var tree = new SceneObject("Tree").Add<MeshRenderer>();
        Box(new(aside, 0, behind), new(0.8f, 8, 0.8f), layer: 10).SetParent(tree.Object);
        Step();
        Assert.InRange(Distance, 4.5f, 5);                               // who runs past it is hidden for a moment only
        Step(90);
        Assert.Equal((distance, isLeftOut), (MathF.Round(Distance, 2), tree.IsLeftOut));

        hero.LocalPosition = new(3, 0, 0);                               // out from behind it
        Step(90);
        Assert.Equal((5, false), (MathF.Round(Distance, 2), tree.IsLeftOut));
    }

    [Fact]
    public void A_softly_tracked_target_moves_three_metres_before_the_camera_follows()
    {
        camera.softTracking = true;
        hero.LocalPosition = new(2.9f, 0, 0);
        Step(10);
        // 2.9 is still within the radius of 3, so the focal point must not move at all.
        Assert.Equal(Vector3.Zero, camera.FocalPoint!.Position);

        hero.LocalPosition = new(6, 0, 0);                               // twice the radius: at twice the speed
        Step();
        Assert.Equal(0.2f, camera.FocalPoint.Position.X, 3);
        Step(200);
        // It comes to rest one radius short of the hero: 6 - 3.
        Assert.Equal(3, camera.FocalPoint.Position.X, 0.1f);
    }

    [Fact]
    public void A_free_focal_point_keeps_above_the_ground_and_in_its_box()
    {
        // The ground's top is at 0 and that of the rise at 2. The focal point keeps 1 m above the
        // higher of them, hence the 3 expected below.
        Box(new(0, -2, 0), new(50, 4, 50), layer: 9);
        Box(new(0, 1, -2.5f), new(50, 2, 1), layer: 9);                  // a rise between it and the camera
        camera.allowMouseDrag = true;
        (camera.movementCollisionLayers, camera.movementSmoothing, camera.movementCollisionSmoothing) = (1 << 9, false, false);
        // With dragging allowed the focal point no longer follows, so it stays at x = 0 although
        // the hero has moved.
        hero.LocalPosition = new(9, 0, 0);
        Step();
        Assert.Equal(new(0, 3, 0), camera.FocalPoint!.Position);

        (camera.limitBounds, camera.boundsOriginOnTarget, camera.boundSize) = (true, true, new(4, 2, 4));
        Step();
        // The box is centred on the hero at x = 9 and reaches from 7 to 11 in x and from -1 to 1
        // in y, so 0, 3, 0 is pulled to its nearest point. The box wins over the height above the
        // ground.
        Assert.Equal(new(7, 1, 0), camera.FocalPoint.Position);

        Input.SetKey(Key.Space, true);                                   // locks it to the target
        Step();
        Assert.Equal(hero.Position, camera.FocalPoint.Position);
    }

    [Fact]
    public void Left_alone_the_camera_turns_around_obstacles_and_back_behind_its_target()
    {
        Box(new(-2, 0, -2), new(4.4f, 4, 1), layer: 10);                 // reaches a little over the middle
        (camera.allowTouch, camera.returnToOrigin, camera.avoidanceLayers) = (false, false, 1 << 10);
        Step(10);
        // Nine of the ten steps turn it, by half a degree each, until or while the box is in the
        // way.
        Assert.Equal(-4.5f, camera.CurrentRotation.X);                   // the first step only chooses the side

        (camera.avoidanceLayers, camera.stayBehindTarget, camera.returnDelay) = (0, true, 1);
        hero.Angles = new(0, 90, 0);
        // 25 steps are still within the delay, so nothing may turn yet; the ten after them go past
        // it.
        Step(25);
        Assert.Equal(-4.5f, camera.CurrentRotation.X);
        Step(10);
        Assert.Equal(90, camera.CurrentRotation.X, 3);
    }

    [Fact]
    public void Who_arrives_sees_the_world_at_once_from_where_he_will_look_at_it()
    {
        camera.setback = 0.2f;
        // Set again because the constructor's call came before the setback. A fifth of 5 m is
        // added, so the first picture is taken from 6 m and not from 5.
        camera.SetTarget(hero, 5, 0, 0);
        Step();
        Assert.Equal(6, Distance, 3);
    }

    [Fact]
    public void A_shake_fades_away()
    {
        camera.CameraShake(0.5f, 0);
        Step(2);
        var shaken = camera.FocalPoint!.Position.Length();
        Assert.InRange(shaken, 0.001f, 0.5f);
        Step(60);
        // Compared exactly: a shake must take back its whole offset, or the view would drift a
        // little with each one.
        Assert.Equal(Vector3.Zero, camera.FocalPoint.Position);
    }

    [Fact]
    public void Aiming_keeps_to_the_distances_of_the_player_but_for_portraits()
    {
        // The distance asked for is cut from 40 to 15, while the angles are taken as they are.
        camera.SetTarget(hero, 40, 120, 30);
        Step();
        Assert.Equal(15, Distance, 3);
        Assert.Equal(new(120, 30), camera.CurrentRotation);

        camera.minDistance = 4;
        camera.SetTarget(hero);
        // Reset goes to 2.5 m although minDistance is 4, and to a yaw of 180, which faces the
        // hero.
        camera.Reset();
        Assert.Equal((2.5f, new Vector2(180, 0)), (camera.CurrentDistance, camera.CurrentRotation));
    }

    [Fact]
    public void A_step_allocates_nothing()
    {
        // -1 sets all the bits, so each kind of obstacle search takes in the box below, and the
        // mouse and the wheel add their work.
        camera.collisionLayers = camera.hidingLayers = camera.avoidanceLayers = -1;
        Box(new(0, 0, -4), new(8, 8, 4), layer: 16);
        Input.SetMouseButton(1, true);
        Input.MoveMouse(new(30, 30));
        Input.TurnWheel(1);
        // A first step takes the allocations that happen once only, before counting begins.
        Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Called directly and not through Step, so that what the host allocates is not counted.
        camera.UPDATE_FOR_LOGIC();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
