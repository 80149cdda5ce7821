/*
 * Steers the player's character by keys, touch stick, fingers and buttons, and checks both his own
 * state and the requests that reach the server. xUnit builds a new instance for a test case, so it
 * starts from its own TestGame in the town, with the camera turned to Yaw because steering is
 * relative to the camera. Input only marks keys or fingers as held; it takes effect while
 * game.Step lets frames pass, so a test sets input, steps, and then reads Own or Asked. Thirty
 * frames make a second and a run covers 5 m in it, from which many of the expected numbers follow.
 */
using System.Runtime.CompilerServices;

namespace Vantor.Game.Tests;

/// <summary>What the player does with keys, stick and fingers, and what his character makes of it.</summary>
public sealed class SteeringTests : IDisposable
{
    readonly TestGame game = TestGame.InTown();

    /// <summary>
    /// The field initialiser of game has run before this body, so the world and its camera exist
    /// here.
    /// </summary>
    public SteeringTests() => InGameManager.Instance!.MainCamObj!._angle.X = Yaw;

    public void Dispose() => game.Dispose();

    static PlayerActor Own => TestGame.Player;

    /// <summary>Degrees to which the camera looks. The half one keeps roundings from showing.</summary>
    const float Yaw = 30.5f;

    /// <summary>
    /// Sets all four keys on every call, so a key that is not named is released: Hold(Key.D) after
    /// Hold(Key.W) leaves only D down, and Hold() lets go of everything.
    /// </summary>
    void Hold(params Key[] keys)
    {
        foreach (var key in (ReadOnlySpan<Key>)[Key.W, Key.A, Key.S, Key.D]) Input.SetKey(key, keys.Contains(key));
    }

    /// <summary>
    /// Reads the whole list of action requests since the start, not just the new ones; callers
    /// therefore compare counts or skip what they have already seen.
    /// </summary>
    List<(int, float)> Asked() => [.. game.Server.Requests<ActionRequest>().Select(static request => (request.Action.mIndex, request.Action.mFront))];

    [Fact]
    public void The_character_runs_straight_turns_and_stops()
    {
        var start = Own.GetCoord1();
        Hold(Key.W);
        // 5 m take 30 frames; the tolerance of 0.2 m below is a little more than the 0.17 m of a
        // single frame, so one frame more or less does not matter.
        game.Step(31);
        var way = Own.GetCoord1() - start;
        // The character's front is a whole number of degrees, so the way is measured against 30°,
        // not against the 30.5° of the camera. The dot product gives the metres covered ahead, the
        // cross product those by which he strayed sideways.
        var ahead = Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians((int)Yaw)));
        Assert.Equal(5, Vector3.Dot(way, ahead), 0.2f);                          // 5 m in a second
        Assert.Equal(0, Vector3.Cross(way, ahead).Y, 0.1f);

        Hold(Key.W, Key.S);                                                      // leads nowhere
        game.Step(3);
        Assert.Equal(2, Own.ActionInfo.mIndex);
        var end = Own.GetCoord1();
        game.Step(10);
        Assert.Equal(end, Own.GetCoord1());

        // D leads 90° to the right of the view: 30.5 + 90 = 120.5, cut to 120.
        Hold(Key.D);
        game.Step(5);
        Assert.Equal((6, (int)(Yaw + 90)), (Own.ActionInfo.mIndex, Own.ActionInfo.mFront));

        // D stays held while the question opens, so it is the question and not a released key that
        // has to stop him.
        UIController.Instance!.OpenQuitPopup();
        game.Step(3);
        Assert.Equal(2, Own.ActionInfo.mIndex);                                  // nobody runs on behind a question
        Assert.Empty(game.Complaints);
    }

    /// <summary>Hardly anybody who runs along a wall runs exactly along it.</summary>
    [Theory]
    [InlineData(3, 5)]
    [InlineData(45, 3.5f)]
    [InlineData(85, 0)]                                                          // it is in his way
    public void A_wall_leads_along_who_meets_it_at_a_slant(int slant, float metres)
    {
        // He first runs at 180° until the wall stops him, so that the measured second begins in
        // contact with it. At 270° he would run exactly along the wall; the slant turns him into
        // it. What remains is the part of his 5 m that lies along the wall: cos 3° gives 5 m and
        // cos 45° about 3.5 m. At 85° that part would be 0.44 m, beyond the tolerance of 0.3, so
        // there he has to stand still. Z must not change, or he would have entered the wall or
        // left it.
        var camera = InGameManager.Instance!.MainCamObj!;
        game.Server.Player.GoTo(new(28, Own.GetCoord1().Y, 50));
        camera._angle.X = 180;
        game.Step(20);
        Hold(Key.W);
        game.Step(30);
        var start = Own.GetCoord1();
        camera._angle.X = 270 - slant;
        game.Step(30);
        var way = Own.GetCoord1() - start;
        Assert.Equal(-metres, way.X, 0.3f);
        Assert.Equal(0, way.Z, 0.02f);
    }

    /// <summary>A rider takes such long steps that he could go down the slope and up again all the time.</summary>
    [Fact]
    public void Along_the_edge_of_a_terrace_one_rides_evenly()
    {
        PracticeServer.Player.Animal(game.Server.Player);
        game.StepUntil(static () => Own.IsRiding);
        game.Travel(3);
        game.Server.Player.GoTo(new(-16, 17, 223.5f));                           // before the hall
        // Travelling has replaced the world, so the camera is fetched anew and the angle from the
        // constructor no longer counts.
        InGameManager.Instance!.MainCamObj!._angle.X = 75.5f;
        game.Step(20);
        Hold(Key.W);
        game.Step(20);
        var (start, heights) = (Own.GetCoord1(), new List<float>());
        // The height is taken in every frame, because start and end alone would not show a bobbing
        // in between.
        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            heights.Add(Own.GetCoord1().Y);
        }
        Assert.Equal(0, heights.Max() - heights.Min(), 0.1f);
        // Sixty frames are two seconds, so this is a ride of roughly 10 to 13 m a second.
        Assert.InRange(Own.GetCoord1().X - start.X, 20, 26);
    }

    /// <summary>Automatic combat may go on for as long as that.</summary>
    [Fact]
    public void The_character_runs_as_evenly_after_days_as_at_first()
    {
        // 360,000 seconds are 100 hours. A 32-bit float of that size moves in steps of 1/32 s,
        // nearly a whole frame of 1/30 s, so a way worked out from such a clock would go by jerks.
        // Hence the length of each single frame is checked below, and not just the sum.
        game.Time.Pass(100 * 60 * 60);
        game.Step(90);
        Hold(Key.W);
        game.Step(5);
        for (var i = 0; i < 20; i++)
        {
            var before = Own.GetCoord1();
            game.Step();
            // Height is left out, since a slope would lengthen the step.
            Assert.Equal(5 / 30f, ((Own.GetCoord1() - before) with { Y = 0 }).Length(), 0.01f);
        }
    }

    [Theory]
    [InlineData(-29, 41, 180, false)]
    [InlineData(41, 27, 180, true)]
    public void Beside_a_house_the_camera_comes_near_only_where_eaves_would_hide_the_character(int x, int z, int angle, bool isNear)
    {
        var camera = InGameManager.Instance!.MainCamObj!;
        game.Server.Player.GoTo(new(x, Own.GetCoord1().Y, z));
        camera._angle.X = angle;
        // Three seconds give the camera time to settle at its new distance before it is measured.
        game.Step(90);
        Assert.Equal(isNear, Vector3.Distance(camera.Object.Position, Own.GetCoord1()) < 5);
    }

    [Theory]
    [InlineData(25, 49, 0)]                                                      // behind a house
    [InlineData(18, 44, 90)]                                                     // between the timbers at the side of a shop
    public void Whoever_stands_with_his_back_to_a_house_is_in_the_picture(int x, int z, int angle)
    {
        var camera = InGameManager.Instance!.MainCamObj!;
        game.Server.Player.GoTo(new(x, Own.GetCoord1().Y, z));
        camera._angle.X = angle;
        game.Step(90);
        // X and Y are fractions of the screen, Z is the distance from the camera. He has to be in
        // the middle fifth of the width and close to the lens, which fails if the house pushes the
        // camera away or to the side.
        var seen = camera.Object.Get<Camera>()!.ToViewport(Own.Breast);
        Assert.InRange(seen.X, 0.4f, 0.6f);
        Assert.InRange(seen.Y, 0.2f, 0.6f);
        Assert.InRange(seen.Z, 1.4f, 2.2f);                                      // metres
    }

    [Fact]
    public void Keys_and_the_stick_lead_to_the_same_requests()
    {
        Hold(Key.W);
        game.Step(5);
        Hold(Key.W, Key.D);
        game.Step(5);
        Hold();
        game.Step(5);
        var byKeys = Asked();
        // Five frames pass in each state, yet only a change is sent. W gives 30.5 cut to 30, W
        // with D adds 45 and gives 75, and letting go sends a stop that keeps the last front.
        Assert.Equal([(6, 30), (6, 75), (2, 75)], byKeys);

        // The device is made a phone before the stick is initialised, and the keys have been
        // released, so that from here on only touches steer.
        S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE = 1;
        Input.IsPhone = true;
        MoveController.Instance!.Initialize();
        var stick = new Vector2(150, 150);
        // A finger straight above the stick's middle means the same as W; the later offset of
        // (200, 200) lies at 45° and means W with D.
        Input.BeginTouch(3, stick + new Vector2(0, 40));
        game.Step(5);
        Input.MoveTouch(3, stick + new Vector2(200, 200));                       // a finger may leave the stick
        game.Step(5);
        Input.EndTouch(3);
        game.Step(5);
        // The server still holds the requests made by keys, so those are skipped before comparing.
        Assert.Equal(byKeys, Asked().Skip(byKeys.Count));
    }

    [Fact]
    public void Each_degree_of_a_turn_is_told_once()
    {
        Hold(Key.W);
        game.Step(5);
        var before = Asked().Count;
        var camera = InGameManager.Instance!.MainCamObj!;
        // 30.5 + 0.4 = 30.9 is still 30 in whole degrees, so nothing may be sent. The ten turns
        // after it end at 40.9 and pass ten whole degrees, one in each frame.
        camera._angle.X += 0.4f;
        game.Step(5);
        Assert.Equal(before, Asked().Count);
        for (var degrees = 0; degrees < 10; degrees++)
        {
            camera._angle.X++;
            game.Step();
        }
        // Gives the last turn time to reach the server before the requests are counted.
        game.Step(3);
        Assert.Equal(before + 10, Asked().Count);
    }

    [Theory]
    [InlineData("", "Place Step")]
    [InlineData("//animal 12", "Place Gallop")]
    public void Feet_are_heard_as_they_come_down(string says, string heard)
    {
        // With an empty line he stays on foot, and the wait below is for not riding; the other
        // line makes him a rider.
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, says, "");
        game.StepUntil(() => Own.IsRiding == (says != ""));
        Hold(Key.W);
        var feet = S01_GLOBAL_OBJECT.Instance.Object.GetAllBelow<SoundSource>()
            .Where(static source => source.Object.Name.StartsWith("FOOT")).ToArray();
        var steps = new List<string>();
        // A sound may begin and end between two looks, so the sources are read in each frame. One
        // clip is then seen many times, which Distinct evens out; after sorting, all four steps
        // have to be there and no other clip.
        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            steps.AddRange(feet.Where(static foot => foot.IsPlaying).Select(static foot => foot.Clip!.Name));
        }
        Assert.Equal([$"{heard} 1", $"{heard} 2", $"{heard} 3", $"{heard} 4"], steps.Distinct().Order());
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("//animal 12", 2)]                                               // the animal's legs, too
    public void Legs_run_on_while_the_way_bends(string says, int runners)
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, says, "");
        // The comparison binds tighter than the equality, so this waits until riding agrees with
        // having two runners.
        game.StepUntil(() => Own.IsRiding == runners > 1);
        game.Step(2);
        Hold(Key.W);
        game.Step(3);
        // A player without a default clip, or without a state for it, yields null, which OfType
        // drops. What remains is one running clip for the character and, when he rides, one for
        // the animal.
        ClipState[] runs = [.. Own.Object.GetAllBelow<ClipPlayer>().Select(static legs => legs[legs.DefaultClip?.Name]).OfType<ClipState>()
            .Where(static run => run.IsPlaying)];
        Assert.Equal(runners, runs.Length);
        var before = runs.Select(static run => run.Time).ToArray();
        for (var degrees = 0; degrees < 12; degrees++)
        {
            InGameManager.Instance!.MainCamObj!._angle.X++;
            game.Step();
        }
        // Twelve frames are 0.4 s. Every frame turned him by a degree and so changed his action;
        // had that restarted the clip, its time would have fallen behind.
        Assert.All(runs.Zip(before), static pair => Assert.Equal(0.4f, pair.First.Time - pair.Second, 0.01f));
    }

    [Fact]
    public void Another_finger_looks_round_two_zoom_and_a_short_touch_taps()
    {
        S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE = 1;
        Input.IsPhone = true;
        MoveController.Instance!.Initialize();
        var camera = InGameManager.Instance!.MainCamObj!;
        var distance = camera.distance;

        // Finger 1 rests on the stick and makes him run, finger 2 lies elsewhere and turns the
        // camera. Both have to work at once, and lifting the first must stop him without ending
        // the turning of the second.
        Input.BeginTouch(1, new(150, 190));
        Input.BeginTouch(2, new(640, 400));
        game.Step(2);
        Input.MoveTouch(2, new(700, 400));
        game.Step();
        Assert.NotEqual(Yaw, camera._angle.X);
        Assert.Equal(6, Own.ActionInfo.mIndex);
        Input.EndTouch(1);
        game.Step(2);
        Assert.Equal((2, true), (Own.ActionInfo.mIndex, MoveController.Instance.isRotated));

        // The two fingers are 100 apart at first and 200 after the move; spreading them brings the
        // camera nearer by at least half a metre.
        Input.BeginTouch(3, new(800, 400));
        game.Step(2);
        Input.MoveTouch(3, new(900, 400));
        game.Step(2);
        Assert.InRange(camera.distance, 1, distance - 0.5f);
        Input.EndTouch(2);
        Input.EndTouch(3);
        game.Step(2);
        Assert.Equal((0, false), (camera.mobilescrollDirection, MoveController.Instance.isRotated));
    }

    [Fact]
    public void In_the_river_the_character_swims_until_there_is_land()
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, "//go -106 62", "");               // beside the bridge
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.TreadsWater);
        Hold(Key.W);
        game.Step(5);
        // Swimming has half the speed of a run, 2.5 instead of 5 m a second.
        Assert.Equal((110, 2.5f), (Own.ActionInfo.mIndex, Own.ActionInfo.mSpeed));
        Hold();
        game.Step(5);
        Assert.Equal(109, Own.ActionInfo.mIndex);

        InGameManager.Instance!.MainCamObj!._angle.X = 125;                      // towards the town
        Hold(Key.W);
        // W stays down all the way, so the change from swimming to running has to come from the
        // ground and not from a new key.
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Runs);
        Assert.Equal(5, Own.ActionInfo.mSpeed);
    }

    /// <summary>Buttons answer at once, and stop whoever runs.</summary>
    [Theory]
    [InlineData("ShortJump", 96)]
    [InlineData("Greet", 45)]
    [InlineData("Charge", 46)]
    [InlineData("Cheer", 47)]
    [InlineData("SitDown", 42)]
    [InlineData("Drink", 40)]
    public void Buttons_make_the_character_act(string button, int action)
    {
        // He is running when the keys are let go, and no step is asked for before the button, so
        // it meets him before he has settled.
        Hold(Key.W);
        game.Step(10);
        Hold();
        // All but the jump sit in the panel that this button opens.
        if (button != "ShortJump") game.PressHud("EmotionObj");
        game.PressHud(button);
        game.Step(2);
        Assert.Equal(action, Own.ActionInfo.mIndex);
        Assert.Equal(action, Asked()[^1].Item1);
    }

    [Fact]
    public void Running_fast_lasts_until_it_is_switched_off_or_the_mana_is_gone()
    {
        game.PressHud("FastRun");
        Assert.Equal(1, Preferences.GetInt("IsRunState"));
        Hold(Key.W);
        game.Step(5);
        Assert.Equal(50, Own.ActionInfo.mIndex);
        UtilitySetting.CurrentAvatar.mAutoRecoveryManaRatio = 0;                 // and no potion helps
        // The table is read-only to its users, so AsRef lifts that for one row. A new array is
        // assigned instead of writing into the old one, which would change the other rows that
        // share it.
        Unsafe.AsRef(in TestTables.Data.mSKILL_INFO[2]).mMana = [5, 5];          // a list of its own: most rows share theirs
        // One less than the 5 set above, so the fast run can no longer be paid for.
        Own.AvatarInfo.mManaInfo[1] = 4;
        game.Step(5);
        Assert.Equal(7, Own.ActionInfo.mIndex);                                  // the way did not change, but the pace
    }

    [Fact]
    public void Who_rides_into_another_zone_still_runs_fast_there_and_is_not_told_off()
    {
        const int notWhileRiding = 10182;
        game.PressHud("FastRun");
        PracticeServer.Player.Animal(game.Server.Player);
        game.StepUntil(static () => Own.IsRiding);
        // The zone changes while he rides with the fast run switched on; arriving must keep both
        // and must not bring up the message.
        game.Travel(4);
        game.ReadsNot(VynStringTable.Get(notWhileRiding));
        Assert.True(Own.IsRiding && InGameManager.Instance!.mFAST_RUN_STATE);
    }

    [Fact]
    public void Dice_are_thrown_one_roll_after_the_other()
    {
        game.PressHud("EmotionObj");
        game.PressHud("Dice");
        game.Step(2);
        // Single also fails if a second roll has been started beside the first.
        Assert.Equal(2, Scenes.AllRoots().Single(static root => root.Name == "Roll Dice").Children.Count);
        game.PressHud("Dice");
        game.Reads(VynStringTable.Get(12047));                                   // not before the last one has been seen
        // Nearly six seconds, enough for the roll to be shown and cleared away.
        game.Step(170);
        Assert.DoesNotContain(Scenes.AllRoots(), static root => root.Name == "Roll Dice");
        game.PressHud("Dice");
        game.Step(2);
        // Three presses, two requests: the refused one must not reach the server.
        Assert.Equal(2, game.Server.Requests<MiniGameDiceRequest>().Count());
        Assert.Empty(game.Complaints);
    }
}
