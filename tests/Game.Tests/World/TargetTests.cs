/*
 * Checks how taps, the target button and the Strike button choose whom the player means, and what
 * his character then does about it. The test plays the server: the Show methods build a record and
 * pass it to Tell, which delivers it and steps one frame, so the object is there when they return.
 * Click turns a place in the world into a point on the screen and presses the mouse there, and
 * Target then reads the choice from the world. Objects are known by sort, server index and unique
 * number, so several of different sorts may share index 900.
 */
namespace Vantor.Game.Tests;

/// <summary>Whom the player taps and means, in the middle of the town.</summary>
public sealed class TargetTests : IDisposable
{
    const int Monster = 1;                                                       // of the table, and harmless

    readonly TestGame game = TestGame.InTown();

    /// <summary>
    /// Initialisers run in the order of the text, so this must stay below game, which creates the
    /// camera. It keeps the first view, to which Click returns.
    /// </summary>
    readonly Vector2 view = World.MainCamObj!.CurrentRotation;

    public TargetTests() => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER = 6;      // where players leave each other alone

    public void Dispose() => game.Dispose();

    static InGameManager World => InGameManager.Instance!;

    /// <summary>
    /// The offsets follow the axes of the world, not the way the player looks; Ahead is the one
    /// that follows the camera.
    /// </summary>
    static Vector3 Beside(float x, float z) => TestGame.Player.GetCoord1() + new Vector3(x, 0, z);

    /// <summary>
    /// The frame after the message lets the world take it in, so callers may look for the result at
    /// once.
    /// </summary>
    void Tell<T>(in T message) where T : struct, IReply
    {
        game.Server.Tell(message);
        game.Step();
    }

    /// <summary>
    /// Telling of the same index and unique number again moves the monster instead of adding
    /// another.
    /// </summary>
    void ShowMonster(int index, Vector3 place)
    {
        var monster = TestGame.New<G_OBJECT_FOR_MONSTER>();
        (monster.mIndex, monster.mG_ACTION_INFO, monster.mLifeInfo[0], monster.mLifeInfo[1]) = (Monster, TestGame.Action(1, place), 100, 100);
        Tell(new InsertMonsterObjectMessage { ObjectIndex = index, UniqueNumber = 1, Object = monster });
    }

    void ShowThing(int index, Vector3 place)
    {
        var thing = TestGame.New<G_OBJECT_FOR_ITEM>();
        (thing.mITEM_FACTOR.mIndex, thing.mITEM_FACTOR.mDuplication, thing.mG_ACTION_INFO) = (1, 10, TestGame.Action(2, place));
        Tell(new InsertItemObjectMessage { ObjectIndex = index, UniqueNumber = 1, Object = thing });
    }

    void ShowGuide(int index, Vector3 place)
    {
        var guide = TestGame.New<G_OBJECT_FOR_NPC>();
        (guide.mIndex, guide.mG_ACTION_INFO) = (101, TestGame.Action(1, place));
        Tell(new InsertNpcObjectMessage { ObjectIndex = index, UniqueNumber = 1, Object = guide });
    }

    /// <summary>Where the player sees somebody beside himself.</summary>
    static Vector3 Ahead => Beside(0, 0)
        + Vector3.Transform(new(1.5f, 0, 3), Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(World.MainCamObj!._angle.X)));

    (int, int) Target => (World.TargetForActorObjectSort, World.TargetForActorObjectIndex);

    /// <summary>Clicks on a place beside the player, who must not stand before it after the camera has turned.</summary>
    void Click(Vector3 place, int frames = 1)
    {
        // Choosing a target turns the camera. The first view is restored, and a frame passes so
        // that the place is projected with that view and not with the turned one.
        World.MainCamObj!.CurrentRotation = view;
        game.Step();
        var seen = World.WorldCam!.ToViewport(place);
        // The viewport gives fractions of the screen, which the screen's size turns into pixels.
        Input.MoveMouse(new Vector2(seen.X, seen.Y) * App.ScreenSize);
        Input.SetMouseButton(0, true);
        // The button stays down for this many frames, so a test can decide when the click ends.
        game.Step(frames);
        Input.SetMouseButton(0, false);
        game.Step();
    }

    [Theory]
    [InlineData(ObjectSort.Npc)]
    [InlineData(ObjectSort.Player)]
    [InlineData(ObjectSort.Monster)]
    [InlineData(ObjectSort.Item)]
    public void A_tap_means_townspeople_first_then_players_monsters_and_things(int first)
    {
        // Passers-by of the town could stand in the line of the tap. Slot 0 is the player himself
        // and is skipped, and the list is copied first because each deletion changes the players
        // being walked through.
        foreach (var passerBy in World.Players.Skip(1).OfType<PlayerActor>().Where(static player => player.mValidState).ToList())
            Tell(new DeleteAvatarObjectMessage { ObjectIndex = passerBy.ObjectIndex, UniqueNumber = passerBy.UniqueNumber });
        // Taken once, as Ahead depends on the camera and would move when it turns.
        var place = Ahead;
        // All that rank at or below the expected sort stand on one spot: for a monster just the
        // thing and the monster, for townspeople all four. Sharing index 900, they can be told
        // apart only by their sort.
        ShowThing(900, place);
        if (first != ObjectSort.Item) ShowMonster(900, place);
        if (first is ObjectSort.Npc or ObjectSort.Player)
            Tell(new InsertAvatarObjectMessage { ObjectIndex = 900, UniqueNumber = 1, Object = TestGame.Person("Sora", 2, place) });
        if (first == ObjectSort.Npc) ShowGuide(900, place);

        Click(place + Vector3.UnitY * 0.6f);
        Assert.Equal((first, 900), Target);
        // The two angles may differ by full turns, which the remainder takes away: 390 and 30
        // count as the same direction.
        Assert.Equal(0, (TestGame.Player.ActionInfo.mFront - World.MainCamObj!._angle.X) % 360, 0.01f);          // both look there
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Somebody_of_the_town_is_touched_by_his_name()
    {
        ShowGuide(900, Ahead);
        game.Step(30);
        var name = World.Npcs.First(static person => person!.ObjectIndex == 900)!.mUIInfo!.NameLabel!;
        // Aims at a label on the screen and not at a place in the world, so Click cannot be used
        // here.
        Input.MoveMouse(Sight.PointOf(name.Object) + new Vector2(name.Width / 3f, 8));       // beside his head, whose middle is below
        Input.SetMouseButton(0, true);
        game.Step();
        Input.SetMouseButton(0, false);
        game.Step();
        Assert.Equal((ObjectSort.Npc, 900), Target);
    }

    [Theory]
    [InlineData("Obstacle", ObjectSort.Npc)]
    [InlineData("Building", ObjectSort.None)]
    public void Somebody_is_touched_past_a_stall_but_not_through_a_house(string layer, int touched)
    {
        var head = Ahead + Vector3.UnitY * 0.6f;
        ShowGuide(900, Ahead);
        // The unit vector from the head towards the camera puts a box of 0.6 m one metre in front
        // of the head, right in the line of the tap. The two cases then differ in nothing but the
        // layer.
        var before = (World.WorldCam!.Object.Position - head).Normalized();
        new SceneObject("Solid") { Layer = SceneLayer.Number(layer), LocalPosition = head + before }.Add<BoxCollider>().Size = new(0.6f);
        Click(head);
        Assert.Equal(touched, Target.Item1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_on_an_answer_does_not_touch_who_stands_behind_the_question(bool isPhone)
    {
        if (isPhone) (Input.IsPhone, S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE) = (true, 1);
        MoveController.Instance!.Initialize();
        var head = Ahead + Vector3.UnitY * 0.6f;
        ShowGuide(900, Ahead);
        UIController.Instance!.OpenCommonPopup("a", "b", Color.White, UIController.Instance.ClearPopup, null);
        game.Step(12);
        var (answer, seen) = (Scenes.Find<UIPopUpCommon>()!.OKBtn!, World.WorldCam!.ToViewport(head));
        // Moves the button by the difference in pixels, so that it lies exactly over the guide's
        // head and one point hits both.
        answer.LocalPosition += new Vector3(new Vector2(seen.X, seen.Y) * App.ScreenSize - Sight.PointOf(answer), 0);
        // The first click answers the question and closes it. The second falls on the same point a
        // few frames later, when only the guide is left there, and must still count as part of the
        // double click.
        Click(head);
        game.Step(6);
        Click(head, frames: 4);                                                              // it ends when a double click would be over
        Assert.Equal((false, ObjectSort.None), (UIController.Instance.IsOpenUI(), Target.Item1));
        // Lets the time of the double click run out, so that the next click stands for itself.
        game.Step(12);
        Click(head);                                                                         // now he means him
        Assert.Equal((ObjectSort.Npc, 900), Target);
    }

    /// <summary>He may be the enemy whom he wants to strike.</summary>
    [Fact]
    public void Who_touches_another_player_before_he_is_free_still_does_what_he_asked_for()
    {
        Tell(new InsertAvatarObjectMessage { ObjectIndex = 900, UniqueNumber = 1, Object = TestGame.Person("Sora", 2, Ahead) });
        // While this is set he is not yet free to act. The greeting is asked for in that time, and
        // the touch that follows must not push it out.
        S02_NETWORK_OBJECT.Instance.mWaitForActionPacket = true;
        InputManager.Instance!.ACT_GREET();
        World.SetPickingTarget(ObjectSort.Player, World.Find(ObjectSort.Player, 900, 1)!.Object);
        S02_NETWORK_OBJECT.Instance.mWaitForActionPacket = false;
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.Greets);
    }

    [Fact]
    public void The_button_steps_from_monster_to_monster_and_things_are_meant_by_themselves()
    {
        // The thing becomes the target without any button or tap.
        ShowThing(1, Beside(3, 0));
        Assert.Equal((ObjectSort.Item, 1), Target);
        ShowMonster(1, Beside(0, -4));
        ShowMonster(2, Beside(0, -3));
        // The nearer one, 3 m away, comes first; the next press goes on to the one at 4 m.
        game.PressHud("NextTarget");
        Assert.Equal((ObjectSort.Monster, 2), Target);
        game.PressHud("NextTarget");
        Assert.Equal((ObjectSort.Monster, 1), Target);
        // The same monster, now 40 m away. It loses the target, which falls back to the thing
        // beside the player.
        ShowMonster(1, Beside(0, -40));
        game.Step();
        Assert.Equal((ObjectSort.Item, 1), Target);                                          // too far away now
    }

    [Fact]
    public void Marks_go_with_the_target_from_a_monster_to_the_rival_of_a_duel_and_back()
    {
        ShowMonster(1, Beside(0, -4));
        Tell(new InsertAvatarObjectMessage { ObjectIndex = 900, UniqueNumber = 1, Object = TestGame.Person("Sora", 2, Beside(0, 3)) });
        var (monster, rival) = (World.Enemys[0]!, (PlayerActor)World.Find(ObjectSort.Player, 900, 1)!);
        game.PressHud("NextTarget");
        game.Step();
        Assert.True(IsMarked(monster));

        // The last two numbers are the rival's index and unique number. The duel alone has to move
        // the mark to him, without a tap or a button.
        TestGame.Player.AvatarInfo.mCommunityObjectInfo = [CommunityState.Duels, 0, 900, 1];
        game.Step();
        Assert.True(IsMarked(rival) && rival.IsActiveLockOnIcon());

        // With the duel over, the monster is chosen by hand, and the rival must lose his icon.
        TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] = CommunityState.Free;
        World.SetPickingTarget(ObjectSort.Monster, monster.Object);
        game.Step();
        Assert.True(IsMarked(monster) && !rival.IsActiveLockOnIcon());

        static bool IsMarked(WorldActor actor) => actor.Object.Child("BadPick copy") is not null;
    }

    [Fact]
    public void Who_attacks_from_afar_runs_there_first()
    {
        ShowMonster(1, Beside(0, -8));
        game.PressHud("NextTarget");
        game.PressHud("Strike");
        // From 8 m he cannot strike yet, so a few frames later he runs, and his action already
        // names the monster as its target.
        game.Step(5);
        Assert.Equal((7, ObjectSort.Monster), (TestGame.Player.ActionInfo.mIndex, TestGame.Player.ActionInfo.mTargetObjectSort));
        game.StepUntil(() => ActionKind.IsBlow(TestGame.Player.ActionInfo.mIndex));
        // He may stop where the blow reaches, so any distance up to 4 m will do.
        Assert.InRange(Vector3.Distance(TestGame.Player.GetCoord1(), World.Enemys[0]!.GetCoord1()), 0, 4);
        Assert.Equal(ObjectSort.Monster, game.Server.LastRequest<ActionRequest>().Action.mTargetObjectSort);
    }

    [Theory]
    [InlineData(6)]
    [InlineData(-12)]
    public void Who_steers_strikes_if_his_way_leads_him_near_enough_and_else_reads_that_it_does_not(float metresAhead)
    {
        Input.SetKey(Key.W, true);
        game.Step(20);
        // Way turns his front into a direction: 6 puts the monster on his path, -12 behind his
        // back.
        ShowMonster(1, TestGame.Player.GetCoord1() + Geometry.Way(TestGame.Player.ActionInfo.mFront) * metresAhead);
        game.PressHud("NextTarget");
        game.PressHud("Strike");
        if (metresAhead > 0) game.StepUntil(static () => ActionKind.IsBlow(TestGame.Player.ActionInfo.mIndex));
        else
        {
            // With W held he runs away from it, so no blow can come; the message has to be there
            // after a little more than a second.
            game.Step(FrameClock.FramesPerSecond + 2);
            game.Reads(VynStringTable.Get(10188));                               // too far away
        }
    }

    [Fact]
    public void Who_runs_to_a_monster_that_others_kill_takes_what_lies_about_instead()
    {
        ShowMonster(1, Beside(0, -12));
        game.PressHud("NextTarget");
        game.PressHud("Strike");
        game.Step(5);
        // The thing is shown before the monster is taken away, so something lies there at the
        // moment the target is lost.
        ShowThing(1, Beside(4, -3));
        Tell(new DeleteMonsterObjectMessage { ObjectIndex = 1, UniqueNumber = 1 });
        // Waits for the request that takes a thing, which may be sent only when he has come to it,
        // as the distance below confirms.
        game.StepUntil(() => game.Server.LastRequest<ActionRequest>().Action is { mIndex: 39, mTargetObjectSort: ObjectSort.Item });
        Assert.InRange(Vector3.Distance(TestGame.Player.GetCoord1(), World.Items[0]!.GetCoord1()), 0, 1);
    }
}
