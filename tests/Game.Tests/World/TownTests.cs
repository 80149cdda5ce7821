/*
 * Plays the server's part towards a running town and checks what the client makes of it: people,
 * things, notices, whispers and the way into other zones. Tell delivers one message and lets a
 * frame pass; Show and Act wrap it for one person with the index Sora, and Find looks him up
 * again. An object is known by its sort, index and unique number together, so the same numbers
 * mean the same object, and another unique number means somebody else. Tests that change the zone
 * must fetch World anew, because a new one takes the place of the old.
 */
namespace Vantor.Game.Tests;

/// <summary>What the player sees of others, as the server tells it.</summary>
public sealed class TownTests : IDisposable
{
    const int Sora = 900;                                        // somebody's server index

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static InGameManager World => InGameManager.Instance!;

    /// <summary>A free place some metres away from the player.</summary>
    static Vector3 Beside(float x, float z = 0) => TestGame.Player.GetCoord1() + new Vector3(x, 0, z);

    void Tell<T>(in T message) where T : struct, IReply
    {
        game.Server.Tell(message);
        game.Step();
    }

    void Show(G_OBJECT_FOR_AVATAR look, int unique = 1) =>
        Tell(new InsertAvatarObjectMessage { ObjectIndex = Sora, UniqueNumber = unique, Object = look });

    /// <summary>
    /// Speaks to unique number 1 only, so somebody shown under another number does not act.
    /// </summary>
    void Act(G_ACTION_INFO action) =>
        Tell(new ActionMessage { ObjectSort = ObjectSort.Player, ObjectIndex = Sora, UniqueNumber = 1, Action = action });

    /// <summary>
    /// Null when nobody with both numbers is there, for instance after he was deleted.
    /// </summary>
    static PlayerActor? Find(int unique = 1) => World.Find(ObjectSort.Player, Sora, unique) as PlayerActor;

    [Fact]
    public void Somebody_comes_runs_past_stops_jumps_greets_leaves_and_returns()
    {
        Show(TestGame.Person("Sora", 2, Beside(-4, 2)));
        var sora = Find()!;
        game.Step(10);                                                   // is dressed part by part
        Assert.Equal("[ffffff]Sora[-]", sora.mUIInfo!.NameLabel!.Text);

        Act(TestGame.Action(6, Beside(-4, 2), front: 90, speed: 5));
        // His bones must move even if the camera does not see him, as the toe's place is read
        // below.
        sora.Object.GetBelow<ClipPlayer>()!.PosesOnlyWhenSeen = false;
        var toes = sora.Object.GetBelow<PlayerCharSkeleton>()!.FindBone("L Toe")!;
        var (way, prints) = (new List<Vector3>(), new List<float>());
        for (var i = 0; i < 30; i++)
        {
            game.Step();
            way.Add(sora.Object.Position);
            // The toe counts as down when it is less than 3 cm above his position. He runs at 90°,
            // along X, so X alone tells where it stands.
            if (toes.Position.Y < way[^1].Y + 0.03f) prints.Add(toes.Position.X);
        }
        Assert.InRange(prints.Count, 5, 15);
        // a foot that is down stays where it is
        Assert.Single(prints.Zip(prints.Skip(1)), static pair => MathF.Abs(pair.Second - pair.First) > 0.1f);
        var steps = way.Zip(way.Skip(1), static (here, next) => Vector3.Distance(here with { Y = 0 }, next with { Y = 0 }));
        // 5 m a second at 30 frames are about 0.17 m a frame, measured without height because the
        // ground may rise.
        Assert.All(steps, static step => Assert.Equal(5f / 30, step, 0.01f));
        Assert.All(way, static point => Assert.Equal(S04_UTILITY_OBJECT.Instance.GET_Y_COORD(point.X, point.Y, point.Z), point.Y, 2));

        Act(TestGame.Action(2, way[^1]));
        game.Step(30);
        Assert.Equal(way[^1], sora.Object.Position);
        Act(TestGame.Action(96, way[^1]));
        var highest = 0f;
        // Three seconds take in the whole jump, so he has to rise by at least a metre and be down
        // again at the end.
        for (var i = 0; i < 90; i++)
        {
            game.Step();
            highest = Math.Max(highest, sora.Object.Position.Y - way[^1].Y);
        }
        Assert.InRange(highest, 1, 10);
        Assert.Equal(way[^1].Y, sora.Object.Position.Y, 1);
        Act(TestGame.Action(45, way[^1]));
        Assert.Equal(45, sora.ActionInfo.mIndex);
        // No further message comes; after five seconds he has to stand again by himself.
        game.Step(150);
        Assert.Equal(2, sora.ActionInfo.mIndex);

        Tell(new DeleteAvatarObjectMessage { ObjectIndex = Sora, UniqueNumber = 1 });
        Assert.Equal((null, false), (Find(), sora.Object.IsActive));
        Show(TestGame.Person("Sora", 2, Beside(3)));
        Assert.Equal("Sora", Find()?.AvatarInfo.mAvatarName);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_name_hangs_over_where_somebody_stands_wherever_his_motion_takes_the_body()
    {
        Show(TestGame.Person("Sora", 2, Beside(-2, 3)));
        var sora = Find()!;
        game.Step(10);
        var place = sora.mUIInfo!.Object.Position;
        sora.Object.GetBelow<PlayerCharSkeleton>()!.Bip01!.Position += new Vector3(1, 1, 0);
        // Called directly instead of stepping, so that no frame comes between the shifted bone and
        // the check.
        sora.updateForHeadHudFollowing();
        Assert.Equal(place, sora.mUIInfo.Object.Position);
    }

    [Fact]
    public void One_object_has_one_place_and_the_first_is_the_players_own()
    {
        var before = World.Players.Count(static player => player!.mValidState);
        Show(TestGame.Person("Sora", 2, Beside(2)));
        // The same two numbers again: the count stays at one more than before, and he has moved to
        // the second place.
        Show(TestGame.Person("Sora", 2, Beside(4)));
        Assert.Equal((before + 1, Beside(4).X), (World.Players.Count(static player => player!.mValidState), Find()!.GetCoord1().X));
        Show(TestGame.Person("Mari", 2, Beside(2)), unique: 2);
        Assert.NotSame(Find(1), Find(2));

        var own = TestGame.Player;
        // The server's word to remove the player's own character must have no effect.
        Tell(new DeleteAvatarObjectMessage { ObjectIndex = own.ObjectIndex, UniqueNumber = own.UniqueNumber });
        Assert.True(own.mValidState);
        Tell(new ObjectLifeMessage
            { ObjectSort = ObjectSort.Player, ObjectIndex = own.ObjectIndex, UniqueNumber = own.UniqueNumber, MostLife = 100, Life = 40 });
        // The greatest life comes first, the present one second.
        Assert.Equal([100, 40], own.AvatarInfo.mLifeInfo);
        // there is no such
        Tell(new ObjectSkillBuffMessage { ObjectSort = ObjectSort.Player, ObjectIndex = Sora, UniqueNumber = 1, Buff = 13, Value1 = 1 });
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_way_to_another_zone_leads_through_a_new_world()
    {
        // Kept so that the waits can tell the new world from the old one.
        var old = World;
        // The journey costs silver, so he gets plenty before he asks for it.
        game.Server.Player.AddSilver(100_000);
        Assert.True(S02_NETWORK_OBJECT.Instance.T_ZONE_1(4, 2, 0));
        game.StepUntil(() => Scenes.Current.Name == "M06_LOADING");
        // Between the two worlds there may be none at all, so the pattern checks for null before
        // the players are looked at.
        game.StepUntil(() => World is { } world && world != old && world.Players[0]!.mValidState);
        Assert.Equal((2, "Z002"), (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, World.MapObject!.Object.Name));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Who_comes_into_a_land_looks_ahead_from_the_first_frame_on()
    {
        var old = World;
        PracticeServer.Player.Travel(game.Server.Player, 5);             // where he looks to the east
        game.StepUntil(() => World is { } world && world != old && world.Players[0]!.mValidState);
        var ahead = World.MainCamObj!.Object.Forward with { Y = 0 };
        // Height is dropped since the camera may look downwards. A product of 1 to three decimals
        // leaves less than two degrees between the view and his front.
        Assert.Equal(1, Vector3.Dot(ahead.Normalized(), Geometry.Way(TestGame.Player.ActionInfo.mFront)), 3);
    }

    [Fact]
    public void Things_lie_on_the_ground_until_there_is_no_room_for_more()
    {
        var lying = new G_OBJECT_FOR_ITEM();
        lying.Initialize();
        lying.mG_ACTION_INFO = TestGame.Action(2, Beside(1) + Vector3.UnitY);
        // Thirty slots are there: object 30 gets the last one, number 29, and object 31 finds
        // none, which is told by -1.
        for (var i = 1; i <= 31; i++) Tell(new InsertItemObjectMessage { ObjectIndex = i, UniqueNumber = 1, Object = lying });
        Assert.Equal((29, -1), (World.GET_OBJECT_CLIENT_INDEX(ObjectSort.Item, 30, 1), World.GET_OBJECT_CLIENT_INDEX(ObjectSort.Item, 31, 1)));
        Assert.Equal(0.1f, World.Items[0]!.Object.Position.Y - S04_UTILITY_OBJECT.Instance.GET_Y_COORD(Beside(1).X, Beside(1).Y, Beside(1).Z), 3);

        // Object 7 lay in slot 6. Once it is gone, the thing that found no room is told of again
        // and takes that very slot.
        Tell(new DeleteItemObjectMessage { ObjectIndex = 7, UniqueNumber = 1 });
        Tell(new InsertItemObjectMessage { ObjectIndex = 31, UniqueNumber = 1, Object = lying });
        Assert.Equal(6, World.GET_OBJECT_CLIENT_INDEX(ObjectSort.Item, 31, 1));
    }

    [Fact]
    public void A_board_at_which_nobody_may_sign_is_not_seen_from_afar_either()
    {
        const int azureBoard = 470;
        // With every entry cleared, nobody may sign at the board.
        Array.Clear(S01_GLOBAL_OBJECT.Instance.mEnableVagabond);
        var board = TestGame.New<G_OBJECT_FOR_NPC>();
        (board.mIndex, board.mG_ACTION_INFO) = (azureBoard, TestGame.Action(1, Beside(150)));
        Tell(new InsertNpcObjectMessage { ObjectIndex = Sora, UniqueNumber = 1, Object = board });
        var renderers = World.Find(ObjectSort.Npc, Sora, 1)!.Object.GetAllBelow<Renderer>().ToList();
        // Needed because the next check would also pass on an empty list.
        Assert.NotEmpty(renderers);
        Assert.DoesNotContain(renderers, static renderer => renderer.IsEnabled);
    }

    [Fact]
    public void A_whisper_that_nobody_wants_is_sent_back_as_it_came()
    {
        OptionData.Instance.OptionSetting.SetEnableWisperRequest(2);
        game.Server.Whisper(from: "Sora", "hello");
        game.Step(2);
        // The pattern with var matches whatever comes and merely names the request inside the
        // tuple, so the 0 is not reached. The refusal carries type 9, no text, and the sender as
        // its target.
        Assert.Equal((9, "", "Sora"), (game.Server.LastRequest<ChatRequest>() is var answer ? answer.Type : 0, answer.Line, answer.Target));
        // A whisper that came as Unicode has to go back by the Unicode request, not by the plain
        // one.
        Tell(new ChatUnicodeMessage { Type = 3, Sender = "Mari", Line = "привет" });
        game.Step();
        Assert.Equal((9, "Mari"), (game.Server.LastRequest<ChatUnicodeRequest>() is var unicode ? unicode.Type : 0, unicode.Target));

        Tell(new ChatMessage { Type = 7, Sender = "", Line = "The gates close." });
        // The notice may still wait in the queue or be on the label already, so both are searched.
        Assert.Contains("[000000]The gates close.[-]",
            S01_GLOBAL_OBJECT.Instance.Queue_Msg.Append(UIController.Instance!.PopUpCommonMsg2!.LBMsg!.Text));
    }
}
