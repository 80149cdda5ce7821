/*
 * Puts monsters into a test world and checks how they walk, are pushed, jump, strike, reel, stand
 * aside from a player they fight, and keep or lose their models. A test places the player, lets
 * game.Show bring in a monster with some action, and lets time pass with Live, Logic or
 * game.Wire.Step. Then it reads the action, the place, the clip or the blows in game.Reports().
 * TestMonsters.Tell gives a monster that is already there its next action. ActionInfo and
 * GetCoord1 hold the state by the rules, Object and its clips what is seen, and several tests
 * demand that the two differ.
 */
using static Vantor.Game.Tests.TestMonsters;

namespace Vantor.Game.Tests;

public sealed class EnemyActorTests : IDisposable
{
    const int Gate = 382, Catapult = 371, Boss = MonsterNumber.MasterOfArts;

    /// <summary>
    /// xUnit creates the class anew for each test case, so a case starts with its own world,
    /// without the reports or locks of the one before.
    /// </summary>
    readonly TestMonsters game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Speed 5 makes 0.5 m in 0.1 s and 2 m in 0.4 s, so the monster is still short of its goal at
    /// 2.2 m. Another 0.1 s would carry it to 2.5 m, but it must stop at the goal itself and take
    /// up its resting action, which is 2 for the wolf and 1 for the gate.
    /// </summary>
    [Theory]
    [InlineData(Wolf, 3, 2)]
    [InlineData(Wolf, 4, 2)]
    [InlineData(Gate, 4, 1)]
    public void A_monster_goes_where_it_was_sent_and_rests_there(int monster, int action, int after)
    {
        var walker = game.Show(monster, action, goal: At(0, 2.2f), speed: 5);
        walker.ActionInfo.mFront = 90;
        walker.Logic(0.1f);
        Assert.Equal(0.5f, walker.GetCoord1().Z, 0.001f);
        Live(walker, 0.3f);
        Assert.Equal(action, walker.ActionInfo.mIndex);

        Live(walker, 0.1f);
        Assert.Equal((after, 90), (walker.ActionInfo.mIndex, walker.ActionInfo.mFront));      // it looks where it was turned
        Assert.Equal(0, Vector3.Distance(At(0, 2.2f), walker.GetCoord1()), 0.001f);
    }

    /// <summary>
    /// The skill number acts as the slowing here: speed 10 is used up after 10 / 20 = 0.5 s, and
    /// the way is 10² / (2 · 20) = 2.5 m, less what the steps of the frames cost. At 0.6 s he
    /// stands still but keeps action 6, since the motion and not the speed decides when he rests.
    /// </summary>
    [Fact]
    public void Who_is_pushed_slides_to_a_halt_and_rests_when_the_motion_is_over()
    {
        var pushed = game.Show(Wolf, 6, goal: At(0, 100), speed: 10, skill: 20);
        Live(pushed, 0.6f);
        Assert.Equal((6, 0), (pushed.ActionInfo.mIndex, pushed.ActionInfo.mSpeed));
        Assert.Equal(2.3f, pushed.GetCoord1().Z, 0.2f);
        Live(pushed, 0.4f);
        Assert.Equal(2, pushed.ActionInfo.mIndex);
    }

    /// <summary>
    /// The actions follow each other without a further Tell: 302 leads to 303 in the air, 304 on
    /// landing and 2 at rest. The destination has a height of 0 rather than that of the ground, and
    /// it is cleared at the end.
    /// </summary>
    [Fact]
    public void A_boss_jumps_as_high_as_a_house_and_strikes_where_he_lands()
    {
        At(0, 5).CopyTo(game.Player.ActionInfo.mCoord_1);
        var boss = game.Show(Boss, 302, goal: At(0, 20), speed: 20);
        Live(boss, 4.04f);
        Assert.Equal((303, new Vector3(0, 0, 20)), (boss.ActionInfo.mIndex, boss.GetRaidBossJumpAttackDestinationPos()));
        Live(boss, 0.5f);
        Assert.Equal(25, boss.GetCoord1().Y - TestPlayers.Ground, 1.5f);

        Live(boss, 0.6f);
        Assert.Equal(304, boss.ActionInfo.mIndex);
        Assert.Equal(TestPlayers.Ground, boss.GetCoord1().Y, 0.01f);
        Live(boss, 4);
        Assert.Equal((2, default), (boss.ActionInfo.mIndex, boss.GetRaidBossJumpAttackDestinationPos()));
        // Distinct, because the landing may be reported more than once; what matters is that the
        // take-off and the flight hit nobody.
        Assert.Equal([304], game.Reports().Distinct());
    }

    /// <summary>The player stands on the z axis, and the monster does the whole action once.</summary>
    [Theory]
    [InlineData(5, 1.9f, 1)]                                                 // as far as the table of monsters says
    [InlineData(5, 2.1f, 0)]
    [InlineData(102, 7.9f, 1)]
    [InlineData(102, 8.1f, 0)]
    [InlineData(101, 18, 1, 0, true)]                                        // follows whom it is meant for, anywhere
    [InlineData(101, 1, 0)]
    [InlineData(521, 18, 2, 0, true)]
    [InlineData(711, 9, 1, 0, true)]
    [InlineData(711, 11, 0, 0, true)]
    [InlineData(542, 9, 0, 1)]
    [InlineData(542, 9, 1, 2)]
    [InlineData(702, 19, 1, 0)]
    [InlineData(735, 19, 3, 1)]
    [InlineData(757, 16, 5)]
    public void Each_blow_is_reported_once_if_it_reaches_the_player(int action, float distance, int reports, int skill = 0, bool isMeant = false)
    {
        // The monster stands at the origin, so the distance is the player's z. Pairs of rows
        // enclose a reach: action 5 hits at 1.9 m and misses at 2.1 m, action 102 at 7.9 m and 8.1
        // m. With 711 even a blow that is meant for the player ends between 9 m and 11 m, and with
        // 542 the skill number decides whether 9 m is near enough.
        At(0, distance).CopyTo(game.Player.ActionInfo.mCoord_1);
        var monster = game.Show(Wolf, action, skill: skill, target: isMeant ? game.Player : null);
        Live(monster, 4.1f);
        Assert.Equal(2, monster.ActionInfo.mIndex);
        // Reading the reports also empties them, otherwise the check for none further down would
        // still find these.
        Assert.Equal(Enumerable.Repeat(action, reports), game.Reports());

        game.Player.AvatarInfo.mGMState = 1;                                 // game masters are never hit
        TestMonsters.Tell(monster, action, skill: skill, target: isMeant ? game.Player : null);
        Live(monster, 4.1f);
        Assert.Empty(game.Reports());
    }

    /// <summary>
    /// A blow that falls due while the lock is held is not made up for later, unlike the player's
    /// own, which waits until it can be told.
    /// </summary>
    [Fact]
    public void A_blow_that_cannot_be_reported_is_lost_and_a_new_motion_strikes_anew()
    {
        var monster = game.Show(Wolf, 102);
        game.Wire.Held = Locks.General;
        Live(monster, 0.6f);
        game.Wire.Held = Locks.None;
        Live(monster, 1);
        Assert.Empty(game.Reports());

        TestMonsters.Tell(monster, 102);
        // These uneven frames bring the motion to 16.9, 17.5, 18.2, 19.4 and 20 thirtieths of a
        // second. Several updates fall close to the blow, and still it must be told just once.
        foreach (var frame in (float[])[16.9f, 0.6f, 0.7f, 1.2f, 0.6f]) monster.Logic(frame / 30);
        Assert.Equal([102], game.Reports());
        // The same action told again has to reset what was already struck, or the second blow
        // would be taken for the first and stay away.
        TestMonsters.Tell(monster, 102);
        Live(monster, 0.6f);
        Assert.Equal([102], game.Reports());
    }

    /// <summary>
    /// Angles count from the z axis towards the x axis, so a target at (1, 1) lies at 45 degrees.
    /// The monster was shown without a direction and has to turn by itself.
    /// </summary>
    [Fact]
    public void An_attacker_faces_its_target()
    {
        At(1, 1).CopyTo(game.Player.ActionInfo.mCoord_1);
        var monster = game.Show(Wolf, 5, target: game.Player);
        Live(monster, 0.1f);
        Assert.Equal(45, monster.ActionInfo.mFront, 0.01f);
    }

    [Fact]
    public void One_strike_on_many_places_hits_once_and_an_empty_list_hits_nobody()
    {
        At(0, 100).CopyTo(game.Player.ActionInfo.mCoord_1);
        var boss = game.Show(Boss, 552, skill: 1);
        // No places have been received yet. The strike then hits nobody, and asking for the place
        // of a mark gives the boss's own position instead of failing.
        Live(boss, 4.1f);
        Assert.Empty(game.Reports());
        Assert.Equal(boss.GetCoord1(), boss.GetRaidBossMultiAtkAREA_EFFECT(3));

        // The last of the three places is the player's own. Two reports come from the two frames
        // of the blow; the number of places does not multiply them.
        Strike(count: 3, At(0, 0), At(0, 80), At(0, 100));
        TestMonsters.Tell(boss, 552, skill: 1);
        Live(boss, 4.1f);
        Assert.Equal([552, 552], game.Reports());                            // in two frames

        // The count of 90 goes far beyond the eight places in the message. The places that exist
        // must still be readable, and the strike at the end has no assertion because it only must
        // not throw.
        Strike(count: 90, At(1, 0));                                         // a server can be wrong
        Assert.Equal(At(1, 0), boss.GetRaidBossMultiAtkAREA_EFFECT(0));
        TestMonsters.Tell(boss, 551);
        Live(boss, 1);
    }

    /// <summary>
    /// The message is padded to eight places, while the count is passed on as it is, so that a test
    /// can let the two disagree. More than eight places would fail here on a negative array length.
    /// </summary>
    void Strike(int count, params Vector3[] places) =>
        game.Wire.Receive(new RaidAttackMessage { Count = count, Places = [.. places, .. new Vector3[8 - places.Length]] });

    /// <summary>
    /// The way leads 30 m along x and then 40 m along z, which gives three and four marks, seven in
    /// all. An index beyond the last mark gives the last one.
    /// </summary>
    [Fact]
    public void The_course_of_a_charge_is_marked_every_ten_metres_and_overruns_the_player_once_a_round()
    {
        Strike(count: 2, At(30, 0), At(30, 40));
        var boss = game.Show(Boss, 563);
        boss.Logic(0.1f);
        Vector3[] course = [At(10, 0), At(20, 0), At(30, 0), At(30, 10), At(30, 20), At(30, 30), At(30, 40)];
        Assert.Equal(course, Enumerable.Range(0, 7).Select(boss.GetRaidBossChargingPATH_EFFECT));
        Assert.Equal(course[6], boss.GetRaidBossChargingPATH_EFFECT(99));

        // At speed 1 the boss has gone 8.5 m of his 9 m when the blows are counted, so the charge
        // is still running and its motion has gone round several times. The next second brings him
        // to the goal and to rest.
        TestMonsters.Tell(boss, 564, goal: At(9, 0), speed: 1);
        Live(boss, 8.5f);
        Assert.Equal([564, 564, 564], game.Reports());
        Live(boss, 1);
        Assert.Equal(2, boss.ActionInfo.mIndex);
    }

    /// <summary>
    /// A charge with speed 0 never covers its course, so the old marks cannot be cleared by
    /// arriving. The new course must replace them all the same: its first mark lies 10 m along z,
    /// no longer along x.
    /// </summary>
    [Fact]
    public void The_next_course_is_marked_as_well_when_a_charge_is_broken_off()
    {
        Strike(count: 1, At(30, 0));
        var boss = game.Show(Boss, 563);
        boss.Logic(0.1f);
        TestMonsters.Tell(boss, 564, goal: At(1, 0), speed: 0);                                  // beside his prey he has no way to go
        Live(boss, 1);
        Strike(count: 1, At(0, 30));
        TestMonsters.Tell(boss, 563);
        boss.Logic(0.1f);
        Assert.Equal(At(0, 10), boss.GetRaidBossChargingPATH_EFFECT(0));
    }

    /// <summary>
    /// The clip changes while the action by the rules stays: in action 2 the robber plays A_008 as
    /// long as he faces the player close by, A_010 while he reels and A_002 once he is turned away.
    /// A reel in the middle of action 5 neither prolongs it nor takes its blow away.
    /// </summary>
    [Fact]
    public void A_robber_threatens_whom_he_faces_and_reels_under_blows_while_his_own_still_lands()
    {
        At(0, 1).CopyTo(game.Player.ActionInfo.mCoord_1);
        var robber = game.Show(Robber, 2);
        var motions = robber.Object.Children.Single().Get<ClipPlayer>()!;
        Assert.True(motions.IsPlaying("A_008"));
        robber.GiveWay(Vector3.UnitZ, force: 1);
        Assert.True(motions.IsPlaying("A_010"));
        Live(robber, 1.5f);
        Assert.True(motions.IsPlaying("A_008"));

        TestMonsters.Tell(robber, 5);
        Live(robber, 0.6f);
        robber.GiveWay(Vector3.UnitZ, force: 1);
        Live(robber, 0.5f);
        Assert.Equal(2, robber.ActionInfo.mIndex);
        Assert.Equal([5], game.Reports());

        robber.ActionInfo.mFront = 180;
        Live(robber, 1);
        Assert.True(motions.IsPlaying("A_002"));
    }

    /// <summary>
    /// A push comes every fifth frame, twelve in all. If each one started the reel afresh, it would
    /// hardly leave its beginning; if none did, it would run to its end. So the farthest point has
    /// to lie in the middle, and the second half of the frames must show a new start.
    /// </summary>
    [Fact]
    public void A_robber_who_is_struck_without_a_pause_catches_himself_before_he_reels_anew()
    {
        var robber = game.Show(Robber, 2);
        var reeling = robber.Object.Children.Single().Get<ClipPlayer>()!;
        var farthest = new List<float>();
        for (var frame = 0; frame < 60; frame++)
        {
            if (frame % 5 == 0) robber.GiveWay(Vector3.UnitZ, force: 1);
            game.Wire.Step();
            robber.Logic(1 / 30f);
            farthest.Add(reeling["A_010"]!.NormalizedTime);
        }
        Assert.InRange(farthest.Max(), 0.4f, 0.7f);
        Assert.InRange(farthest[30..].Min(), 0, 0.1f);
    }

    /// <summary>
    /// The ground at x = 60 is under water, that at x = 0 is dry. Empty prefabs with the names of
    /// both effects are packed first, so that whichever is chosen can be loaded and found among the
    /// roots.
    /// </summary>
    [Theory]
    [InlineData(0, "BodyFalls")]
    [InlineData(60, "FallWater")]
    public void Dust_flies_where_a_body_falls_and_water_where_it_falls_into_that(float x, string effect)
    {
        const int dying = 7;
        TestMonsters.Pack("common_effect", [.. new[] { "BodyFalls", "FallWater" }.Select(static name => ($"{name}.prefab.xml", "<Object/>"))]);
        At(x, 1).CopyTo(game.Player.ActionInfo.mCoord_1);
        var robber = game.Show(Robber, dying, At(x, 0));
        // The body is placed before the hips are set, because the hips hang below it and would be
        // carried along. Their drop from 1 m to 0.1 m above the ground is what counts as the fall,
        // and it may raise one effect only.
        robber.Place();
        var hips = robber.Object.Children.Single().Find("Bip01")!;
        hips.Position = At(x, 0, above: 1);
        Live(robber, 0.2f);
        hips.Position = At(x, 0, above: 0.1f);
        Live(robber, 0.1f);
        Assert.Single(Scenes.Current.Roots, one => one.Name.StartsWith(effect, StringComparison.Ordinal));
    }

    /// <summary>
    /// The boar reels with A_006 where the robber uses A_010, so the clip depends on the kind of
    /// monster.
    /// </summary>
    [Fact]
    public void A_boar_that_waits_reels_under_a_blow()
    {
        var boar = game.Show(Boar, 2);
        var motions = boar.Object.Children.Single().Get<ClipPlayer>()!;
        boar.GiveWay(Vector3.UnitZ, force: 1);
        Assert.True(motions.IsPlaying("A_006"));
        Live(boar, 1.5f);
        Assert.True(motions.IsPlaying("A_002"));
    }

    /// <summary>
    /// The player's level of 100 makes the robber weak, and force 2 throws him down with A_012. The
    /// order to strike comes while he lies: the clip does not change at once, but 0.4 s later he
    /// has to be in A_005, early enough for the blow to be seen before it is reported.
    /// </summary>
    [Fact]
    public void A_weak_robber_lies_where_a_heavy_blow_threw_him_and_leaps_up_before_his_own_lands()
    {
        At(0, 1).CopyTo(game.Player.ActionInfo.mCoord_1);
        game.Player.AvatarInfo.mLevel = 100;
        var robber = game.Show(Robber, 2);
        var motions = robber.Object.Children.Single().Get<ClipPlayer>()!;
        robber.GiveWay(Vector3.UnitZ, force: 2);
        TestMonsters.Tell(robber, 5);
        Assert.True(motions.IsPlaying("A_012"));
        Live(robber, 0.4f);
        Assert.True(motions.IsPlaying("A_005"));
        Assert.Empty(game.Reports());
        Live(robber, 0.7f);
        Assert.Equal([5], game.Reports());
        Live(robber, 1);
        Assert.True(motions.IsPlaying("A_008"));
    }

    /// <param name="from">Degrees from the line that leads from the player to the eye.</param>
    [Theory]
    [InlineData(10)]
    [InlineData(175)]
    public void Whoever_fights_a_player_is_seen_beside_him_facing_him_wherever_he_stands_by_the_rules(float from)
    {
        game.World.WorldCam = new SceneObject("Eye") { Position = At(0, -5, above: 2) }.Add<Camera>();
        // The eye looks from behind the player, at 180 degrees. With 10 the robber stands nearly
        // between the two, with 175 nearly hidden behind the player; by the rules he is just 0.43
        // m or 0.22 m off the line of sight.
        var place = At(0, 0) + 2.5f * Geometry.Way(180 + from);
        var robber = game.Show(Robber, 2, place, target: game.Player);
        robber.ActionInfo.mFront = from;
        game.World.ShowBlow(game.Player, robber, damage: 1, mostLife: 100, isCritical: false);
        for (var frame = 0; frame < 90; frame++)
        {
            game.Wire.Step();
            robber.KeepDistance(game.Player);
            robber.Place();
        }
        var way = robber.Object.Position - game.Player.GetCoord1();
        // Either side will do, hence the absolute value. He must be seen at least 1.5 m aside and
        // face the player, while the place by the rules stays untouched, as reach and blows depend
        // on it.
        Assert.InRange(MathF.Abs(way.X), 1.5f, 3);
        Assert.Equal(-1, Vector3.Dot(way.Normalized(), robber.Object.Forward), 0.01f);
        Assert.Equal(place, robber.GetCoord1());
    }

    [Fact]
    public void Whoever_is_seen_aside_stands_on_the_ground_that_lies_there()
    {
        game.World.WorldCam = new SceneObject("Eye") { Position = At(0, -5, above: 2) }.Add<Camera>();
        // Each block is 4 m wide around x = 3 or -3 and leaves a lane from -1 to 1, where the
        // robber stands by the rules. Its top lies at 0.2 + 0.5 = 0.7 m, the height he must have
        // once he is drawn aside, to whichever side that is.
        TestPlayers.Block(At(3, 0, above: 0.2f), new(4, 1, 20), layer: 9);
        TestPlayers.Block(At(-3, 0, above: 0.2f), new(4, 1, 20), layer: 9);
        var robber = game.Show(Robber, 2, At(0, -0.8f), target: game.Player);
        game.World.ShowBlow(game.Player, robber, damage: 1, mostLife: 100, isCritical: false);
        for (var frame = 0; frame < 90; frame++)
        {
            game.Wire.Step();
            robber.KeepDistance(game.Player);
            robber.Place();
        }
        Assert.Equal(TestPlayers.Ground + 0.7f, robber.Object.Position.Y, 0.01f);
    }

    /// <summary>
    /// Here the robber stands 2.5 m to the right with the eye only 3 m behind the player, so
    /// standing aside has to be limited by the picture. The position must lie right of the middle
    /// and short of the edge at 1.
    /// </summary>
    [Fact]
    public void Whoever_fights_a_player_is_in_the_picture_however_near_the_eye_is()
    {
        var eye = game.World.WorldCam = new SceneObject("Eye") { Position = At(0, -3, above: 1) }.Add<Camera>();
        eye.FieldOfView = 40;
        var place = At(2.5f, 0);
        var robber = game.Show(Robber, 2, place, target: game.Player);
        game.World.ShowBlow(game.Player, robber, damage: 1, mostLife: 100, isCritical: false);
        for (var frame = 0; frame < 60; frame++)
        {
            game.Wire.Step();
            robber.KeepDistance(game.Player);
            robber.Place();
        }
        Assert.InRange(eye.ToViewport(robber.Object.Position).X, 0.6f, 0.95f);
        Assert.Equal(place, robber.GetCoord1());
    }

    /// <summary>
    /// The same slot is left and filled again. The lying pose belongs to the one who left and must
    /// not hide the walking clip of the newcomer.
    /// </summary>
    [Fact]
    public void Whoever_comes_on_foot_walks_even_if_the_last_one_in_his_place_was_lying()
    {
        game.Player.AvatarInfo.mLevel = 100;
        var robber = game.Show(Robber, 2);
        robber.GiveWay(Vector3.UnitZ, force: 2);
        robber.Off();
        robber.Set(0, 501, 1, TestMonsters.Record(Robber, 3, At(0, 0)));
        Assert.True(robber.Object.Children.Single().Get<ClipPlayer>()!.IsPlaying("A_003"));
    }

    /// <summary>
    /// The wolf has no clip A_009, so its player is halted and it freezes in its walk; the boar has
    /// one and plays it.
    /// </summary>
    [Theory]
    [InlineData(Wolf, false)]
    [InlineData(Boar, true)]
    public void Who_is_held_stays_in_his_pose_unless_his_kind_has_a_motion_for_it(int kind, bool hasMotion)
    {
        var monster = game.Show(kind, 4, goal: At(0, 9), speed: 5);
        TestMonsters.Tell(monster, 9);
        var motions = monster.Object.Children.Single().Get<ClipPlayer>()!;
        Assert.Equal((hasMotion, hasMotion), (motions.IsPlaying(), motions.IsPlaying("A_009")));
    }

    /// <summary>
    /// The building overlaps the player at half a metre, where others would be moved aside. Thirty
    /// frames must not shift what is seen from the place by the rules.
    /// </summary>
    [Theory]
    [InlineData(373)]                                                        // a keep
    [InlineData(382)]                                                        // a gate
    [InlineData(397)]                                                        // a rampart
    public void A_castle_does_not_give_way_to_whoever_comes_near(int building)
    {
        var wall = game.Show(building, 2, At(0, 0.5f));
        for (var frame = 0; frame < 30; frame++)
        {
            game.Wire.Step();
            wall.KeepDistance(game.Player);
            wall.Place();
        }
        Assert.Equal(wall.GetCoord1(), wall.Object.Position);
    }

    /// <summary>
    /// Leaving sight alone does not tell of a death: the message goes out only when the monster was
    /// in action 7 as it left.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(7, true)]
    public void The_great_soul_has_fallen_only_if_it_is_dead(int action, bool hasFallen)
    {
        var isToldSo = false;
        BroadCastMessenger.AddListener(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_DIE, () => isToldSo = true);
        game.Show(315, action).Off();                                        // out of sight
        Assert.Equal(hasFallen, isToldSo);
    }

    /// <summary>
    /// At thirty steps a second, 29 s after leaving the wolf still gets its old model back. Two
    /// more seconds pass the half minute counted from the first leaving, which must no longer
    /// matter.
    /// </summary>
    [Fact]
    public void A_model_waits_half_a_minute_for_its_monster_to_return()
    {
        var actor = game.Show(Wolf, 2);
        var model = actor.Object.Children.Single();
        actor.Off();
        Assert.False(actor.mValidState || model.IsActiveInTree);
        game.Wire.Step(29 * 30);
        game.Show(Wolf, 2);
        Assert.Same(model, actor.Object.Children.Single());
        Assert.True(model.IsActiveInTree);

        game.Wire.Step(60);
        Assert.False(model.IsDestroyed);                                     // the old date is forgotten
        // Another kind in the same slot has no use for the waiting model and destroys it at once;
        // the step lets that take effect.
        game.Show(Spirit, 2);
        game.Wire.Step();
        Assert.True(model.IsDestroyed);
        model = actor.Object.Children.Single();
        actor.Off();
        game.Wire.Step(31 * 30);
        Assert.True(model.IsDestroyed);
    }

    /// <summary>
    /// The look changes somewhere between 600 and 400 points of life and changes back on repair.
    /// The old life must be in mLifeInfo[1] before the call, which is given the new one.
    /// </summary>
    [Fact]
    public void A_gate_looks_battered_until_it_is_repaired()
    {
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 65;
        var gate = game.Show(Gate, 1);
        Assert.False(IsBattered(before: 1000, after: 600));
        Assert.True(IsBattered(before: 600, after: 400));
        Assert.False(IsBattered(before: 400, after: 1000));

        bool IsBattered(int before, int after)
        {
            gate.MonsterInfo.mLifeInfo[1] = before;
            game.World.CheckShowLifeMessage(gate, after);
            return gate.Object.Find("Battered")!.IsActive;
        }
    }

    /// <summary>
    /// The complaint is counted from before the first attempt. The second Tell of the same action
    /// must add none, so the failed search has to be remembered.
    /// </summary>
    [Fact]
    public void A_motion_that_is_missing_is_over_at_once_and_not_searched_for_again()
    {
        var before = game.Wire.Complaints.Count;
        var monster = game.Show(Wolf, 201);
        monster.Logic(0.03f);
        Assert.Equal(2, monster.ActionInfo.mIndex);
        TestMonsters.Tell(monster, 201);
        Assert.Equal("EnemyActor.PLAY_MOTION> Failed to MonsterAnimationLoad(A_201)!!", Assert.Single(game.Wire.Complaints.Skip(before)));
    }

    /// <summary>
    /// Both reach their phase through action 202. The world is enabled only afterwards, so that its
    /// steps compare the brothers when both have turned; they leave the phase alone until one of
    /// them is gone.
    /// </summary>
    [Fact]
    public void Only_brothers_who_have_turned_strengthen_each_other_and_one_alone_turns_back()
    {
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 76;
        var (big, little) = (game.Show(Boss, 202), game.Show(610, 202, at: At(0, 29), slot: 1));
        Live(big, 4.1f);
        Live(little, 4.1f);
        Assert.True(big.GetPhase() && little.GetPhase());

        game.World.IsEnabled = true;
        game.Wire.Step(2);
        Assert.True(big.GetPhase() && little.GetPhase());
        little.Off();
        game.Wire.Step(2);
        Assert.False(big.GetPhase());
    }
}
