/*
 * Checks what a player's character does by itself as time passes, and what it tells the server.
 * Slot 0 is the player's own character, which has to report or ask; the other slots are characters
 * of others, which act without sending. Enter puts a character into an action, Live lets time
 * pass, Hear plays the server's answer, and game.Sent() gives the messages since it was last read.
 * A message begins with its kind, mostly followed by the action. Setting game.Wire.Held keeps
 * messages back, which shows what has to wait for them.
 */
namespace Vantor.Game.Tests;

public sealed class PlayerActorTests : IDisposable
{
    const float Ground = TestPlayers.Ground, Frame = 1 / 30f;

    readonly TestPlayers game = new();

    public void Dispose() => game.Dispose();

    static Vector3 At(float x, float z, float above = 0) => new(x, Ground + above, z);

    /// <summary>
    /// Time passes in frames of a thirtieth, with a shorter one at the end: 0.95 s is 28 whole
    /// frames and one half. The limit of 0.001 keeps a rounding remainder from becoming a frame of
    /// its own.
    /// </summary>
    static void Live(PlayerActor player, float seconds)
    {
        for (var left = seconds; left > 0.001f; left -= Frame) player.Logic(Math.Min(left, Frame));
    }

    static void Hear(PlayerActor player, int action, float speed = 0, float front = 0)
    {
        var heard = new G_ACTION_INFO();
        heard.Initialize();
        // The answer starts as a copy of the present action, so place and goal stay as they are.
        // Speed and direction do not: unless they are given they become 0.
        heard.Assign(player.ActionInfo);
        (heard.mIndex, heard.mSpeed, heard.mFront) = (action, speed, front);
        player.R_G_ACTION_INFO_OK(heard);
    }

    /// <summary>Most actions last as long as their motion, which is a second, and lead to another one.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(1, 2, 112)]
    [InlineData(1, 100, 113)]
    [InlineData(1, 100, 145)]
    [InlineData(1, 101, 146)]
    [InlineData(11, 4, 1, 2)]
    [InlineData(13, 100, 120)]
    [InlineData(18, 3)]
    [InlineData(26, 5, 1, 3)]
    [InlineData(28, 3)]
    [InlineData(31, 3)]
    [InlineData(34, 35)]
    [InlineData(42, 43)]
    [InlineData(45, 2)]
    [InlineData(46, 4, 1, 2)]
    [InlineData(48, 49)]
    [InlineData(55, 3)]
    [InlineData(58, 59)]
    [InlineData(99, 5, 1, 3)]
    [InlineData(102, 103)]
    public void An_action_that_is_over_leads_to_the_next(int action, int next, int level = 1, int weapon = 1)
    {
        // Level and weapon can decide what follows. In the rows action 1 leads to 2 at levels 1
        // and 112, to 100 at 113 and 145, and to 101 at 146; action 11 leads to 4 with weapon 2.
        var (own, other) = (game.Enter(0, action, level, weapon), game.Enter(1, action, level, weapon));
        game.Sent();
        Live(own, 0.95f);
        Live(other, 0.95f);
        Assert.Equal((action, action), (own.ActionInfo.mIndex, other.ActionInfo.mIndex));

        game.Sent();                                                         // blows that have landed
        // With the lock held the own character cannot tell that its action is over and must remain
        // in it. It also must not forget: one frame after the release it goes on and sends the
        // message.
        game.Wire.Held = Locks.Action;
        Live(own, 0.2f);
        Live(other, 0.2f);
        Assert.Equal((action, next), (own.ActionInfo.mIndex, other.ActionInfo.mIndex));       // only the player's own has to ask
        Assert.Empty(game.Sent());

        game.Wire.Held = Locks.None;
        Live(own, Frame);
        Assert.Equal(next, own.ActionInfo.mIndex);
        Assert.Equal([$"8:{next}"], game.Sent());
    }

    [Theory]
    [InlineData(2, 1, 10, 10)]
    [InlineData(101, 2, 10, 11)]
    [InlineData(5, 3, 30, 15)]
    [InlineData(2, 0, 60, 0)]                                                // the unarmed would run on the spot
    [InlineData(103, 1, 60, 0)]                                              // nobody stretches his limbs on an animal
    public void Who_is_left_alone_asks_for_a_pastime_once_and_waits_for_the_answer(int action, int weapon, float seconds, int pastime)
    {
        var own = game.Enter(0, action, weapon: weapon);
        Live(own, seconds - 0.1f);
        Assert.Empty(game.Sent());

        // The second runs well past the due time, so a request repeated in each frame would show
        // up here. The action stays the same because no answer has come.
        Live(own, 1);
        Assert.Equal(pastime == 0 ? [] : [$"7:{pastime}"], game.Sent());
        Assert.Equal(action, own.ActionInfo.mIndex);
    }

    [Fact]
    public void Others_run_on_and_stop_at_walls_and_a_halt_of_the_program_does_not_carry_them_away()
    {
        var other = game.Enter(1, 7, at: At(0, 0.1f), speed: 5);
        Live(other, 2);
        Assert.Equal(10.1f, other.GetCoord1().Z, 0.1f);
        Assert.Equal(Ground, other.GetCoord1().Y, 0.01f);

        // Without a wall the five seconds would lead to 25.1 m.
        Live(other, 3);
        Assert.InRange(other.GetCoord1().Z, 19, 19.6f);                      // half a body's width before the wall

        Hear(other, 7, speed: 5, front: 180);
        // A single step of a whole minute would be 300 m at speed 5. He may get about 10 m, so one
        // call must count for no more than about two seconds.
        other.Logic(60);
        Assert.InRange(other.GetCoord1().Z, 8.9f, 9.7f);
    }

    [Fact]
    public void A_push_slows_down_and_ends_for_good_at_a_wall()
    {
        // At speed 10 and slowing 10 the way after 0.5 s is 5 - 1.25 = 3.75 m, and after a second
        // it ends at 5 m. The second character gets its speed after entering, because whoever
        // enters in action 33 is set to speed 0.
        var (free, stopped) = (game.Enter(1, 31, speed: 10, slowing: 10), game.Enter(2, 33, at: At(5, 18)));
        At(0, 100).CopyTo(free.ActionInfo.mCoord_2);
        At(5, 100).CopyTo(stopped.ActionInfo.mCoord_2);
        (stopped.ActionInfo.mSpeed, stopped.ActionInfo.mSkillIndex) = (10, 1);
        Live(free, 0.5f);
        Assert.Equal(3.75f, free.GetCoord1().Z, 0.2f);
        Live(free, 0.6f);
        Assert.Equal(5, free.GetCoord1().Z, 0.2f);
        Assert.Equal(3, free.ActionInfo.mIndex);

        // With a slowing of 1 he would slide 18 m in these two seconds. The wall has to clear
        // speed and slowing for good, or he would go on pressing against it.
        Live(stopped, 2);
        Assert.Equal((33, 0, 0), (stopped.ActionInfo.mIndex, stopped.ActionInfo.mSpeed, stopped.ActionInfo.mSkillIndex));
        Assert.InRange(stopped.GetCoord1().Z, 18.5f, 19.6f);
    }

    [Theory]
    [InlineData(96, 0, 99)]                                                  // short
    [InlineData(51, 0, 55)]                                                  // long
    [InlineData(96, 60, 109)]                                                // into water
    public void Everybody_sees_a_jump_to_its_landing(int action, float x, int landing)
    {
        var other = game.Enter(1, at: At(x, 0, above: x > 50 ? 0.1f : 0));
        Hear(other, action, speed: 4);
        var highest = 0f;
        // The loop ends with the landing or after ten seconds, so a jump that never lands fails at
        // the first check instead of hanging.
        for (var frame = 0; frame < 300 && other.ActionInfo.mIndex != landing; frame++)
        {
            Live(other, Frame);
            highest = Math.Max(highest, other.GetCoord1().Y - Ground);
        }
        Assert.Equal(landing, other.ActionInfo.mIndex);
        Assert.InRange(highest, action == 96 ? 4 : 20, action == 96 ? 7 : 30);
        // In water he comes down on the surface, 0.1 m above the ground level, and not on the
        // bottom.
        Assert.Equal(x > 50 ? 0.1f : 0, other.GetCoord1().Y - Ground, 0.05f);
        Assert.True(other.GetCoord1().Z > 2);
        Assert.Equal(other.GetCoord1(), other.mAUTO_HUNT_POST_COORD);
    }

    /// <summary>
    /// He starts just before the edge at negative z and runs off it. After the fall he must be back
    /// exactly where he began, not at the last point he touched.
    /// </summary>
    [Fact]
    public void Who_falls_out_of_the_world_comes_back_to_where_he_was()
    {
        var other = game.Enter(1, at: At(0, -199));
        Hear(other, 96, speed: 8, front: 180);                               // over the edge
        Live(other, 4);
        Assert.Equal(At(0, -199), other.GetCoord1());
    }

    [Fact]
    public void The_server_learns_twice_a_second_where_the_character_runs()
    {
        // Reports of kind 9 fall due every half second: none at 0.45 s, two by 1.05 s.
        var own = game.Enter(0, 7, speed: 5);
        Live(own, 0.45f);
        Assert.Empty(game.Sent());
        Live(own, 0.6f);
        Assert.Equal(["9", "9"], game.Sent());

        // A report that falls due under the lock is kept until the release, and one is enough
        // then, as it tells the present place.
        game.Wire.Held = Locks.Action;
        Live(own, 0.6f);
        game.Wire.Held = Locks.None;
        Live(own, Frame);
        Assert.Equal(["9"], game.Sent());
    }

    /// <summary>
    /// For moves such as 7 and 54 the answer counts as an echo even if the character is in another
    /// action by now. Action 45 is no echo even when it is the same, so the answer must be carried
    /// out.
    /// </summary>
    [Theory]
    [InlineData(3, 7, true)]                                                 // moves run ahead of the server
    [InlineData(3, 54, true)]
    [InlineData(3, 3, true)]
    [InlineData(3, 4, false)]
    [InlineData(3, 45, false)]
    [InlineData(45, 45, false)]
    public void What_the_character_does_already_is_a_mere_echo(int action, int heard, bool isEcho) =>
        Assert.Equal(isEcho, game.Enter(0, action).IsMereEcho(heard));

    [Theory]
    [InlineData(false, "2-9 28-30 35 43 49 50 55 59 99-101 103 104")]
    [InlineData(true, "2-9 16-18 20-22 24-26 28-30 35 43 49 50 55 59 99-101 103 104 123")]
    public void Only_some_actions_can_be_broken_off(bool isForSkill, string actions)
    {
        var own = game.Enter(0);
        // The index is set directly, without entering the action, so nothing but the rule itself
        // is asked. For a skill the normal blows 16-18, 20-22 and 24-26 may be broken off as well.
        var free = Enumerable.Range(1, ActionKind.Last).Where(action =>
        {
            own.ActionInfo.mIndex = action;
            return own.CHECK_ACTION_COMMAND_POSSIBLE(isForSkill);
        });
        // A range such as 16-18 becomes 16, 17, 18; a single number is its own first and last. The
        // lists have to be in rising order, as the actions are tried that way.
        Assert.Equal(actions.Split(' ').Select(static range => range.Split('-').Select(int.Parse).ToArray())
            .SelectMany(static range => Enumerable.Range(range[0], range[^1] - range[0] + 1)), free);
    }

    [Theory]
    [InlineData(1, 16)]
    [InlineData(2, 20)]
    [InlineData(3, 24)]
    [InlineData(0, 24)]                                                      // empty hands strike as the third weapon does
    public void Each_weapon_has_three_blows(int weapon, int first)
    {
        var (own, other) = (game.Enter(0, weapon: weapon), game.Enter(1));
        // The target is named by index and unique number together. Any of the three blows may be
        // chosen, so the test asks only that one of them was sent.
        own.ActionInfo.mTargetObjectSort = ObjectSort.Player;
        (own.ActionInfo.mTargetObjectServerIndex, own.ActionInfo.mTargetObjectUniqueNumber) = (other.ObjectIndex, other.UniqueNumber);
        game.Sent();
        own.T_Normal_Attack();
        Assert.Contains(game.Sent().Single(), Enumerable.Range(first, 3).Select(static blow => $"7:{blow}"));
    }

    [Fact]
    public void A_blow_can_be_struck_once_by_reaching_out()
    {
        var own = game.Enter(0, 39);
        // The blow falls due under the lock, and although the second is over by far he stays in
        // action 39. After the release the blow has to be sent first and the end of the action
        // after it.
        Live(own, 0.4f);
        game.Wire.Held = Locks.General;
        Live(own, 1);
        Assert.Equal(39, own.ActionInfo.mIndex);                             // it is not over before it was told

        game.Wire.Held = Locks.None;
        Live(own, 0.5f);
        Assert.Equal(["10", "8:3"], game.Sent());
    }

    /// <summary>Before the seat of a castle the character also asks for it, with his eyes on the hall.</summary>
    [Theory]
    [InlineData(101, 90, "7:2")]
    [InlineData(464, 0, "7:2 106")]
    public void Who_has_come_to_somebody_by_himself_stands_before_him(int person, float front, string sent)
    {
        var own = game.Enter(0, action: 6, speed: 5);
        own.ActionInfo.mFront = 90;
        // The person stands 1.4 m ahead, near enough for a single frame to end the walk. That
        // clears the automatic move and sends action 2; person 464 also makes him turn to 0 and
        // send 106.
        var there = game.World.Npcs[0] = new SceneObject("Somebody").Add<NPCActor>();
        var record = TestGame.New<G_OBJECT_FOR_NPC>();
        record.mIndex = person;
        At(1.4f, 0).CopyTo(record.mG_ACTION_INFO.mCoord_1);
        there.Initialize();
        there.Set(0, 300, 1, record);
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 1, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, person, 0, 0, 0);
        own.PROCESS_FOR_RUN(Frame);
        Assert.Equal((sent, 2, front, false),
            (string.Join(' ', game.Sent()), own.ActionInfo.mIndex, own.ActionInfo.mFront, S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE));
    }

    [Fact]
    public void Who_goes_somewhere_by_himself_changes_his_pace_on_the_way()
    {
        var own = game.Enter(0, action: 6, speed: 5);
        At(0, -100).CopyTo(own.ActionInfo.mCoord_2);
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 2, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, 0, 0, Ground, -100);
        game.World.mFAST_RUN_STATE = true;
        // Twenty frames make 0.6 s. The change to action 50 may be asked for once, and the goal
        // must survive it, or he would forget where he was going.
        for (var i = 0; i < 20; i++) own.PROCESS_FOR_RUN(0.03f);
        Assert.Equal(["7:50"], game.Sent());
        Assert.Equal(-100, own.ActionInfo.mCoord_2[2]);
    }

    [Fact]
    public void Who_arrives_in_water_swims_and_who_died_before_lies_still()
    {
        Assert.Equal(109, game.Enter(1, 1, at: At(60, 0, above: 0.1f)).ActionInfo.mIndex);
        // The push of someone who was already dead on arrival is over, so its speed is dropped.
        Assert.Equal(0, game.Enter(2, 33, speed: 8).ActionInfo.mSpeed);
    }

    [Fact]
    public void Who_walks_into_water_swims_until_there_is_land()
    {
        var (own, other) = (game.Enter(0, 3, at: At(60, 0, above: 0.1f)), game.Enter(1, 110, at: At(51, 0, above: 0.1f), speed: 3));
        own.Logic(Frame);
        Assert.Equal((109, "7:109"), (own.ActionInfo.mIndex, game.Sent().Single()));

        Hear(own, 109);
        // Both swim towards negative x at speed 3 and make 1.5 m in half a second, from 51 to
        // 49.5, past the shore at 50. The own character changes to running by itself, while the
        // other goes on swimming on land until the server says otherwise.
        At(51, 0, above: 0.1f).CopyTo(own.ActionInfo.mCoord_1);
        own.AvatarInfo.mSkillBuffInfo[8, 0] = 20;
        (own.ActionInfo.mIndex, own.ActionInfo.mSpeed, own.ActionInfo.mFront) = (110, 3, 270);
        other.ActionInfo.mFront = 270;
        game.Wire.Held = Locks.None;
        Live(own, 0.5f);
        Live(other, 0.5f);
        Assert.Equal((6, 6f, "7:6"), (own.ActionInfo.mIndex, own.ActionInfo.mSpeed, game.Sent().Single()));
        Assert.Equal((110, true), (other.ActionInfo.mIndex, other.GetCoord1().X < 50));       // only his own client can tell
    }

    [Fact]
    public void A_slot_is_free_again_when_its_character_has_left()
    {
        var other = game.Enter(1);
        Assert.True(other.Matches(101, 1) && other.Object.IsActive);
        other.Off();
        // The old numbers must no longer match, or messages for the one who left would reach
        // whoever takes the slot next.
        Assert.Equal((false, false, -1), (other.Matches(101, 1), other.Object.IsActive, other.ClientIndex));
    }
}
