/*
 * Checks that touches, keys and wishes keep their meaning while answers of the server are late or
 * missing. Lateness comes about in two ways: game.Server.Delay holds back the practice server's
 * answers, or a test sets the client's waiting flags itself, as if an answer were due. A test then
 * presses something, steps frames, and compares the client's action and place with the server's
 * record or with the requests it has noted. As xunit builds the class anew for each case, neither
 * flags nor delay pass from one test to the next.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What the player touches while the server's last answer is still on its way.</summary>
public sealed class SlowLineTests : IDisposable
{
    /// <summary>
    /// The character begins on his animal. Tests that need him on foot first send
    /// T_ANIMAL_SUMMON_STATE(0) and step some frames; others count on his riding.
    /// </summary>
    readonly TestGame game = TestGame.InTown(says: "//level 60; //animal 12; //befriend 1; //mail 23");

    public void Dispose() => game.Dispose();

    static PlayerActor Own => TestGame.Player;

    /// <summary>Each degree of the bend is a request of its own.</summary>
    [Theory]
    [InlineData(0, "ShortJump")]
    [InlineData(3, "ShortJump")]
    [InlineData(0, "Animal")]
    [InlineData(3, "Animal")]
    public void A_button_counts_for_who_runs_in_a_bend(int delay, string button)
    {
        game.Server.Delay = delay;
        // Only the jump needs him on foot. The rows for the animal start mounted, and the button
        // has to change that.
        if (button == "ShortJump") S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Step(30);
        Input.SetKey(Key.W, true);
        RunInBend(30);
        var wasRiding = Own.IsRiding;
        Panels.Update();
        Input.BeginTouch(7, Sight.PointOf(UIInGame.Instance!.Object.Find(button)!));
        // The finger stays down for one frame while the bend goes on, so the press falls among the
        // requests for turning.
        RunInBend(1);
        Input.EndTouch(7);
        // Leaves more time the later the answers are: 4 frames without delay, 16 with a delay of
        // 3.
        RunInBend(4 + 4 * delay);
        Assert.True(button == "Animal" ? Own.IsRiding != wasRiding : ActionKind.IsShortJump(Own.ActionInfo.mIndex), $"{Own.ActionInfo.mIndex}");
    }

    /// <summary>
    /// Turns the camera by 1.5 degrees before each frame, so 30 frames make a bend of 45 degrees.
    /// </summary>
    void RunInBend(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            InGameManager.Instance!.MainCamObj!._angle.X += 1.5f;
            game.Step();
        }
    }

    /// <summary>Actions wait for one another, not for mails or friends.</summary>
    [Fact]
    public void The_last_button_counts_whatever_else_is_asked()
    {
        var network = S02_NETWORK_OBJECT.Instance;
        network.T_ANIMAL_SUMMON_STATE(0);
        game.Step(30);
        // Both flags are set by hand. Sitting down is asked while an action's answer is due; then
        // only the other flag remains, and the jump must start in spite of it.
        network.mWaitForPacketResult = network.mWaitForActionPacket = true;
        InputManager.Instance!.ACT_SITDOWN();
        network.mWaitForActionPacket = false;
        InputManager.Instance.ACT_SJUMP();
        game.Step(4);
        Assert.True(ActionKind.IsShortJump(Own.ActionInfo.mIndex), $"{Own.ActionInfo.mIndex}");
        game.StepUntil(static () => ActionKind.IsStanding(Own.ActionInfo.mIndex));
        // Had the earlier wish to sit been kept, it would come true after the landing; ten more
        // frames show that he stays on his feet.
        game.Step(10);
        Assert.True(ActionKind.IsStanding(Own.ActionInfo.mIndex), $"{Own.ActionInfo.mIndex}");
    }

    [Theory]
    [InlineData("Greet", ActionKind.Greets)]
    [InlineData("Greet", ActionKind.Greets, true)]
    [InlineData("CommonSkills2", ActionKind.LongJumpStarts)]
    [InlineData("CommonSkills2", ActionKind.LongJumpStarts, false, true)]
    public void Who_presses_a_button_in_a_jump_does_after_it_what_he_asked_for(string button, int action, bool isChatOpen = false, bool flees = false)
    {
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Server.Player.LearnAll();
        game.Step(30);
        if (button == "Greet") game.PressHud("EmotionObj");
        if (isChatOpen) UIInGame.Instance!.UIIngameChat!.OnClickChatDetaile();
        game.Step(10);
        InputManager.Instance!.ACT_SJUMP();
        // The button is pressed while he falls, when it can neither start at once nor break off
        // the jump. The action must come after the landing.
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.ShortJumpFalls);
        game.PressHud(button);
        Assert.True(ActionKind.IsShortJump(Own.ActionInfo.mIndex));
        // In the row in which he flees, the key for walking back is held as well, and the long
        // jump must still come.
        Input.SetKey(Key.S, flees);
        game.StepUntil(() => Own.ActionInfo.mIndex == action);
    }

    /// <summary>Both look alike.</summary>
    [Fact]
    public void Who_protects_himself_right_after_another_art_does_both()
    {
        const int protection = 82;
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Server.Player.LearnAll();
        game.Step(30);
        UIInGame.Instance!.OnClick_HighclassBuffSkill();
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Protects);
        // Asks for the second art every eight frames for as long as the action shown is Protects.
        // Both arts show that same action, so the client has to tell them apart by the skill.
        for (; Own.ActionInfo.mIndex == ActionKind.Protects; game.Step(8)) InputManager.Instance!.ACT_SKILL(protection);
        game.Step(10);
        // However often it was asked for in the loop, the second art must reach the server exactly
        // once.
        Assert.Single(game.Server.Requests<ActionRequest>(), static request => request.Action.mSkillIndex == protection);
    }

    [Theory]
    [InlineData("stick")]
    [InlineData("quest")]
    [InlineData("question")]
    public void Who_turns_to_something_else_after_he_has_pressed_a_button_in_a_jump_does_not_do_it(string turn)
    {
        const int toPlace = 2;
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Step(30);
        InputManager.Instance!.ACT_SJUMP();
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.ShortJumpFalls);
        InputManager.Instance.ACT_GREET();
        // One frame passes between wish and turn, so the greeting is already waiting when he
        // changes his mind.
        game.Step();
        if (turn == "stick") Input.SetKey(Key.W, true);
        else if (turn == "question") UIController.Instance!.OpenQuitPopup();
        else S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, toPlace, 1, 0, -140, 0, -150);
        S01_GLOBAL_OBJECT.Instance.IsCurrQuestPurpose = turn == "quest";
        game.Step(2 * FrameClock.FramesPerSecond);
        // Stick and quest set him running, while the question leaves him where he is. In all three
        // cases the greeting must never reach the server.
        Assert.Equal(turn != "question", ActionKind.IsRunning(Own.ActionInfo.mIndex));
        Assert.DoesNotContain(game.Server.Requests<ActionRequest>(), static request => request.Action.mIndex == ActionKind.Greets);
    }

    [Fact]
    public void Who_taps_again_and_again_strengthens_himself_sits_down_or_stands_up_once()
    {
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Server.Player.LearnAll();
        game.Step(30);
        var hud = UIInGame.Instance!;
        // The order counts: sitting down and standing up use the same button, so the third entry
        // works only because the second has left him seated.
        foreach (var (tap, action) in new (Action, int)[] { (hud.OnClick_HighclassBuffSkill, ActionKind.Protects),
            (hud.OnClickEmotionSitDown, ActionKind.SitsDown), (hud.OnClickEmotionSitDown, ActionKind.StandsUp) })
        {
            // Three taps, eight frames apart, must count as one. If the second counted too, he
            // would stand up again at once.
            for (var taps = 0; taps < 3; taps++)
            {
                tap();
                game.Step(8);
            }
            game.Step(2 * FrameClock.FramesPerSecond);
            Assert.Single(game.Server.Requests<ActionRequest>(), request => request.Action.mIndex == action);
        }
        Assert.True(ActionKind.IsStanding(Own.ActionInfo.mIndex), $"{Own.ActionInfo.mIndex}");
    }

    [Fact]
    public void Nobody_jumps_long_after_he_has_asked_for_it()
    {
        var network = S02_NETWORK_OBJECT.Instance;
        network.T_ANIMAL_SUMMON_STATE(0);
        game.Step(30);
        network.mWaitForActionPacket = true;
        InputManager.Instance!.ACT_SJUMP();
        // The answer stays away for a little over a second. By then the wish has lapsed, and
        // releasing the flag must not make him jump.
        game.Step(FrameClock.FramesPerSecond + 2);
        network.mWaitForActionPacket = false;
        game.Step(10);
        Assert.True(ActionKind.IsStanding(Own.ActionInfo.mIndex), $"{Own.ActionInfo.mIndex}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_reaches_for_both_potions_at_once_drinks_both_but_nobody_drinks_in_a_long_jump(bool isInLongJump)
    {
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Server.Player.LearnAll();
        game.Step(30);
        if (isInLongJump) UIInGame.Instance!.OnClickLJump();
        // Waits for the long jump in one row and passes on foot in the other.
        game.StepUntil(() => Own.IsLJumping() == isInLongJump);
        // The ref makes the next line write to the avatar itself. With both ratios at 0 nothing is
        // drunk automatically, so each request comes from a key.
        ref var info = ref UtilitySetting.CurrentAvatar;
        info.mAutoRecoveryLifeRatio = info.mAutoRecoveryManaRatio = 0;
        // Life and mana are set to 10 on the server and on the client, so that both potions have
        // something to restore.
        var self = game.Server.Player.Self;
        (self.Life, self.Mana) = (Own.AvatarInfo.mLifeInfo[1], Own.AvatarInfo.mManaInfo[1]) = (10, 10);
        game.Server.Delay = 3;
        // Each key comes twice within four frames, while the first answers are still delayed. The
        // second presses must add nothing: the expected slots are 1 and 2, once each.
        foreach (var key in new[] { Key.Digit5, Key.Digit6, Key.Digit5, Key.Digit6 })                      // he cannot wait
        {
            Input.SetKey(key, true);
            game.Step();
        }
        // He has to land first, so that a potion merely put off during the jump would show up in
        // the requests.
        game.StepUntil(static () => !Own.IsLJumping());
        game.Step(20);
        Assert.Equal(isInLongJump ? [] : [1, 2], game.Server.Requests<UseItemHotkeyRequest>().Select(static request => request.Slot));
    }

    [Fact]
    public void An_animal_goes_although_letters_are_asked_for()
    {
        game.Server.Delay = 3;
        // The letters are asked for first and their answer is delayed, so the wish to get off
        // comes while it is still due.
        Assert.True(Own.IsRiding && S02_NETWORK_OBJECT.Instance.T_GET_MAILBOX_INFO());
        UIInGame.Instance!.OnClickSummonVehicle();
        game.StepUntil(static () => !Own.IsRiding);
    }

    [Fact]
    public void The_way_home_begins_although_letters_are_asked_for()
    {
        const int scroll = 1030;
        game.Server.Player.Give(Items.New(scroll));
        game.Server.Player.GoTo(Own.GetCoord1() + new Vector3(20, 0, 0));
        game.Step(30);
        game.Server.Delay = 3;
        Assert.True(S02_NETWORK_OBJECT.Instance.T_GET_MAILBOX_INFO());
        game.Press(UIInGame.Instance!.BtnWarp);
        // A slot below 0 means that the scroll has left the inventory: it was used although the
        // letters were still awaited.
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(scroll) < 0);
    }

    /// <summary>What he does until he hears that he is there comes from where he was.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 3)]
    [InlineData(30, 20)]
    public void Who_stops_right_after_he_has_touched_Home_in_his_home_town_is_there(int delay, int frames)
    {
        const int scroll = 1030;
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Server.Player.Give(Items.New(scroll));
        game.Server.Player.GoTo(Towns.Arrival(1).Place + new Vector3(20, 0, 0));
        game.Step(90);
        game.Server.Delay = delay;
        Input.SetKey(Key.W, true);
        game.Step(20);
        game.Tap(Sight.PointOf(UIInGame.Instance!.BtnWarp!));
        // He runs on for fewer frames than the delay in each row, 0 of 1, 3 of 5 and 20 of 30, so
        // he stops before the answer can have come.
        game.Step(frames);
        Input.SetKey(Key.W, false);
        // The wait grows with the delay, from 64 frames at a delay of 1 to 180 at 30.
        game.Step(60 + 4 * delay);
        Assert.True(UtilitySetting.Get_InventoryInfoSlotIndex(scroll) < 0);
        Assert.InRange(Vector3.Distance(Own.GetCoord1(), Towns.Arrival(1).Place), 0, 2);
        // Being at the arrival point is not enough; the server must have him at the same place,
        // within half a unit.
        Assert.InRange(Vector3.Distance(Own.GetCoord1(), game.Server.Player.Self.Place), 0, 0.5f);
    }

    [Fact]
    public void Who_gets_off_in_a_gallop_stands_where_the_server_has_him()
    {
        game.Server.Delay = 5;
        Input.SetKey(Key.W, true);
        game.Step(60);
        UIInGame.Instance!.OnClickSummonVehicle();
        // The key is let go in the same frame in which he asks to get off, so his last steps and
        // the dismounting are under way together.
        Input.SetKey(Key.W, false);
        game.StepUntil(static () => !Own.IsRiding);
        game.Step(30);
        Assert.InRange(Vector3.Distance(Own.GetCoord1(), game.Server.Player.Self.Place), 0, 0.5f);
    }

    /// <param name="awaits">Whether he comes down while an answer is due, as after a second press in the air.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, false)]
    [InlineData(0, true)]
    public void Who_leaps_into_the_river_swims_where_the_server_has_him(int delay, bool awaits)
    {
        const int farthest = 45;
        game.Server.Player.LearnAll();
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, "//go -106 62", "");               // in the river
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.TreadsWater);
        var start = Own.GetCoord1();
        // Looks for the first whole degree in which each of the next 45 metres is water, so that
        // the leap cannot end on the bank. First throws if there is no such way.
        InGameManager.Instance!.MainCamObj!._angle.X = Enumerable.Range(0, 360).First(way => Enumerable.Range(1, farthest)
            .All(metres => S04_UTILITY_OBJECT.Instance.IsCurrCheckOnWater(start + Geometry.Way(way) * metres, 2)));
        game.Server.Delay = delay;
        UIInGame.Instance!.OnClickLJump();
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.LongJumpFloats);
        // Set only once he floats, so that the leap itself has gone out and just the landing meets
        // the pending answer.
        S02_NETWORK_OBJECT.Instance.mWaitForActionPacket = awaits;
        game.Step(2 * FrameClock.FramesPerSecond);
        S02_NETWORK_OBJECT.Instance.mWaitForActionPacket = false;
        game.Step(delay + 2);
        var seen = game.Server.Player.Self;
        Assert.Equal((ActionKind.TreadsWater, ActionKind.TreadsWater), (Own.ActionInfo.mIndex, seen.Action.mIndex));
        Assert.InRange(Vector3.Distance(seen.Place, Own.GetCoord1()), 0, 0.1f);
        // Both sides would also agree if he had never left. More than 5 units from the start prove
        // that the server followed the leap.
        Assert.True(Vector3.Distance(seen.Place, start) > 5, $"{seen.Place}");
    }

    [Fact]
    public void Letters_are_known_as_soon_as_one_comes_in()
    {
        game.LoseLine();
        // Two seconds are given to come in again. The test never opens the mailbox, so the client
        // must have learned of the letters by itself.
        game.Step(2 * FrameClock.FramesPerSecond);
        Assert.True(UtilitySetting.HasMyMail());
    }

    [Fact]
    public void Friends_are_asked_for_although_another_answer_is_due()
    {
        game.Server.Delay = 5;
        // This request is left unanswered for now, and the page of friends is opened while it is
        // due.
        S02_NETWORK_OBJECT.Instance.T_GET_MAILBOX_INFO();
        UIInGame.Instance!.Mainmenu!.SetMenuPage((int)UtilitySetting.eMainMenu_TYPE.eFriends, 0, 0, 0, 0);
        game.Step(2 * FrameClock.FramesPerSecond);
        Assert.True(UIController.ShownScreen<UIFriends>()!.GetFriendData(0) is { IsLogin: true });
    }
}
