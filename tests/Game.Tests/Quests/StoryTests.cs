/*
 * Plays the quest story through the user interface against a practice server in the same process.
 * A test opens a game with TestGame.InTown, whose chat commands set level and quest, then drives
 * it frame by frame with Press, Step and StepUntil. Visit opens a speech, Answer turns its pages
 * and chooses, Hunt fights, and Play joins them into one whole quest. Note reads what the client
 * shows, Story what the avatar's quest data says, and game.Server.Player what the server holds.
 * Requests are answered some frames later, so a change of state has to be awaited with StepUntil
 * before it is asserted.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Quests;

/// <summary>A player follows the story: he touches the note, reads, answers, and hunts automatically.</summary>
public sealed class StoryTests
{
    /// <summary>
    /// Text ids, not captions: Press finds a button by the text behind the id, and Accept also
    /// serves to look that text up.
    /// </summary>
    const int Continue = 602804, Accept = 602805, Complete = 602806, NoThanks = 600004;

    static UIQuestInfo Note => UIInGame.Instance!.LeftTopMenu!.questInfo!;

    /// <summary>
    /// Built anew from the avatar's quest data at each use, so a condition inside StepUntil sees
    /// what the latest frame brought.
    /// </summary>
    static QuestProgress Story => new(UtilitySetting.CurrentAvatar.mQuestInfo);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Six_quests_need_only_the_note_the_dialogue_and_automatic_hunting(int tribe)
    {
        // The steps share one game and must run in order, since each Play starts from the state in
        // which the one before it left the story.
        using var game = TestGame.InTown(tribe: tribe);
        for (var step = 1; step <= 6; step++) Play(game, step);
        Assert.Contains(game.Server.Player.Info.mInventoryInfo, item => item.mIndex == NewCharacter.Clothes(tribe, rank: 2));
        Assert.DoesNotContain(game.Server.Player.Info.mInventoryInfo, static item => Items.IsOfQuest(item.mIndex));
    }

    [Theory]
    [InlineData(8)]                                                                      // a bandit in another land
    [InlineData(10)]                                                                     // a thing to carry
    [InlineData(12)]                                                                     // one thing for another
    public void Later_quests_are_played_like_the_first_ones(int step)
    {
        // The command names the quest before the wanted one: for step 8 it is "//quest 7", so that
        // the note offers 8 next.
        using var game = TestGame.InTown(says: $"//quest {step - 1}");
        Play(game, step);
        Assert.DoesNotContain(game.Server.Player.Info.mInventoryInfo, static item => Items.IsOfQuest(item.mIndex));
    }

    /// <summary>Whoever touches the note has time to read the answer, and finds there whom it names.</summary>
    [Theory]
    [InlineData(1, "Cranewater, north gate (Stray Wolf)")]
    [InlineData(2, "Lanternfall, south gate (Stray Wolf)")]
    [InlineData(3, "Cinderhold, south gate (Stray Wolf)")]
    public void Between_two_quests_the_note_and_its_answer_say_where_to_hunt(int tribe, string ground)
    {
        // Level 4 is one short of the level 5 that the third quest asks for, so the note has to
        // show a hunting ground instead of a quest.
        using var game = TestGame.InTown(says: "//level 4; //quest 2", tribe: tribe);
        game.Reads($"Reach level 5. Hunt here:\n{ground}");
        game.Press("Grow stronger");
        // After three seconds of frames the answer must still be there with an alpha of 1, not
        // merely fading out.
        game.Step(3 * FrameClock.FramesPerSecond);
        game.Reads($"You need level 5 for the next quest. Hunt here: {ground}");
        Assert.Equal(1, UIController.Instance!.PopUpCommonMsg!.LBMsg!.Alpha);
    }

    [Fact]
    public void After_a_quest_that_does_not_exist_the_game_goes_on_at_once()
    {
        using var game = TestGame.InTown();
        game.Server.Player.Tell(new QuestMessage { Work = QuestNews.Completed, Quest = [int.MaxValue, 0, 0, 0, 0] });
        game.Step(2);
        game.Reads("Storm Wolf");                                                        // the last hunt
    }

    [Fact]
    public void A_level_that_comes_behind_a_page_brings_the_next_quest_too()
    {
        using var game = TestGame.InTown(says: "//level 4; //quest 2");
        var menu = UIInGame.Instance!.Mainmenu!;
        // The inventory page is open while the level arrives. The next quest has to appear once
        // SetMenuBack has closed the page, although the level changed earlier.
        menu.SetMenuPage((int)UtilitySetting.eMainMenu_TYPE.eInven, 1, 0, 0, 0);
        game.Step(2);
        game.Server.Player.SetLevel(5);
        game.Step(2);
        menu.SetMenuBack();
        game.Step(2);
        game.Reads("Broth Needs Bones");
    }

    /// <summary>The server's answer to the blow comes after the touch, and does not call the character back.</summary>
    [Fact]
    public void A_touch_on_the_note_leads_out_of_a_fight_at_any_moment()
    {
        using var game = TestGame.InTown(says: "//level 5; //quest 1; //monsters 5");
        game.PressHud("AutoHunt");
        game.Press(NoThanks);
        // Stops in the first frame in which the lock is reported, so the touch below falls between
        // the blow and its answer. No frame may be stepped between the two lines.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.CHECK_NETWORK_LOCK_FOR_ACTION());
        Note.OnClickQuestAction();
        game.StepUntil(static () => Note.SpeechInfoRoot is { IsActive: true });
    }

    /// <summary>
    /// Plays one quest from offer to reward. It needs a story whose previous quest is finished, and
    /// leaves this one finished with Story.Number equal to step, which is what the next call needs.
    /// </summary>
    static void Play(TestGame game, int step)
    {
        var quest = Tables.GET_INDEX_WITH_QUEST_DATA(UtilitySetting.CurrentAvatar.mTribe[0], step);
        // Four levels above the one in the quest's table row, so that the level does not hold the
        // quest back; a row with 5 gives 9.
        game.Server.Player.SetLevel(Tables.GET_LEVEL_WITH_QUEST_DATA(quest) + 4);
        game.Step();
        Visit(game);
        Answer(game, Accept);
        game.StepUntil(() => Story is { IsRunning: true } && Story.Number == step);
        // A hunt needs kills and a fetch or exchange needs one more visit in between. Any other
        // type goes straight on to the closing visit.
        if (QuestType.IsHunt(Story.Type)) Hunt(game);
        else if (Story.Type is QuestType.Fetch or QuestType.Exchange)
        {
            Visit(game);
            // The flag is up only during the press. The text 100455 must appear all the same, so a
            // press made while an item packet is awaited may not get lost.
            S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;                       // a potion is drunk
            game.Press(Continue);
            S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
            game.Reads(VynStringTable.Get(100455));
        }
        Visit(game);
        Answer(game, Complete);
        // The number stays at this step when the quest ends; only IsRunning tells a finished quest
        // from a running one.
        game.StepUntil(() => Story is { IsRunning: false } && Story.Number == step);
    }

    [Fact]
    public void Who_taps_through_a_talk_without_a_pause_has_the_quest()
    {
        using var game = TestGame.InTown();
        Visit(game);
        while (Note.currDescPageIndex < 2) game.Press(Continue);
        // Tapped at the button's place directly after the last page turn, with no extra frames in
        // between, as a hasty player would.
        game.Tap(Sight.PointOf(Note.AcceptingBtnObj!));
        game.StepUntil(static () => Story.IsRunning);
    }

    /// <summary>Meanwhile the keys of the fight rest with their buttons.</summary>
    [Fact]
    public void In_a_talk_each_press_of_space_presses_one_button()
    {
        using var game = TestGame.InTown();
        // Space goes down before the talk begins and stays down, so neither the held key nor its
        // repeat may turn a page: the index is still 0 below.
        Input.SetKey(Key.Space, true);                                                   // he still strikes
        Visit(game);
        Commands.Run(game.Server.Player, "//monsters 3");
        Hold();
        Assert.Equal(0, Note.currDescPageIndex);
        // The range allows the body to run for presses 0 and 1 only, so the accept button has to
        // show after two presses at most. A press that did nothing would fail here instead of
        // looping forever.
        for (var presses = 0; !Note.AcceptingBtnObj!.IsActive; presses++)
        {
            Assert.InRange(presses, 0, 1);
            PressSpace();
        }
        // During the talk Tab may neither accept the quest nor choose a target. The same key aims
        // again once the speech is closed, which shows that monsters were there to aim at.
        game.Press(Key.Tab);
        Assert.Equal((false, false), (Story.IsRunning, IsAiming()));
        PressSpace();
        game.StepUntil(static () => Note.SpeechInfoRoot is { IsActive: false });
        Assert.True(Story.IsRunning);
        game.Press(Key.Tab);
        Assert.True(IsAiming());

        // The key must be released first, because setting a key that is already down would not be
        // a new press.
        void PressSpace()
        {
            Input.SetKey(Key.Space, false);
            Input.SetKey(Key.Space, true);
            Hold();
        }

        // Frames run both before and after the repeat, so that the press itself and the repeated
        // key each get their chance to do harm.
        void Hold()
        {
            game.Step(3);
            Input.RepeatKey(Key.Space);
            game.Step(3);
        }

        static bool IsAiming() => InGameManager.Instance!.TargetForActorObjectSort is ObjectSort.Monster or ObjectSort.Player;
    }

    [Fact]
    public void A_refusal_changes_nothing_and_the_quest_can_be_had_later()
    {
        using var game = TestGame.InTown();
        Visit(game);
        while (Note.currDescPageIndex < 2) game.Press(Continue);
        // With an item packet outstanding, Accept must leave the step at 0 and its button in
        // place. The same press works once the flag is down.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;                           // something else is not answered yet
        game.Press(Accept);
        Assert.Equal((0, true), (Note.currQuestInfoStep, Note.AcceptingBtnObj!.IsActive));
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        game.Press(Accept);
        game.StepUntil(static () => Story.IsRunning);

        var bag = game.Server.Player.Info.mInventoryInfo;
        // Remembered before the bag is overwritten, because the reward is expected to be this same
        // item.
        var potion = bag[0].mIndex;
        // Full stacks in every slot leave room neither on a stack nor beside one, so completing
        // must fail and keep the quest running at step 2.
        for (var slot = 0; slot < bag.Length; slot++) bag[slot] = Items.New(1019, Items.LargestStack);
        Visit(game);
        Answer(game, Complete);
        game.Reads(VynStringTable.Get(100457));                                          // no room
        Assert.Equal((2, 1, true), (Note.currQuestInfoStep, Story.Number, Story.IsRunning));
        // Slot 3 is the only free one, so the reward can be looked for exactly there.
        bag[3] = Items.None();
        Visit(game);
        Answer(game, Complete);
        game.StepUntil(static () => !Story.IsRunning);
        Assert.Equal(potion, bag[3].mIndex);

        game.Server.Player.SetLevel(1);
        // Asks for the next quest directly, past the note, so that the refusal comes from the
        // level and the story stays at finished quest 1.
        S02_NETWORK_OBJECT.Instance.T_QUEST(1);
        game.Reads(VynStringTable.Get(100452));                                          // too weak
        Assert.Equal((1, false), (Story.Number, Story.IsRunning));
    }

    [Fact]
    public void Whoever_ends_the_game_in_the_middle_of_a_hunt_goes_on_with_it()
    {
        const int wolf = 1;
        var first = TestGame.InTown(says: "//level 113; //quest 19");
        first.Server.Player.Handle(new DayQuestRequest { Work = 1 });
        // One kill for the daily mission is counted first, so that there is progress besides the
        // story's which the restart could lose.
        first.Server.Player.CountKill(Tables.GET_SOLUTION_WITH_DAILY_MISSION_DATA(UtilitySetting.CurrentAvatar.mDayQuestInfo[0], 0));
        Player.Quest(first.Server.Player, 1);
        first.Step(2);
        S02_NETWORK_OBJECT.Instance.T_QUEST(1);
        first.StepUntil(static () => Story.IsRunning);
        for (var i = 0; i < 3; i++) first.Server.Player.CountKill(wolf);
        first.Step(2);
        // Cloned, so that the comparison after the restart is with the old values and not with an
        // array that may since have been written to.
        var mission = (int[])UtilitySetting.CurrentAvatar.mDayQuestInfo.Clone();

        using var game = TestGame.InTown(after: first);
        game.Reads("(3/5)");
        Assert.Equal((2, 3), (Story.Number, Story.Count));
        Assert.Equal(mission, UtilitySetting.CurrentAvatar.mDayQuestInfo);
        // Makes sure the arrays compared above hold the one kill; two missions without progress
        // would be equal as well.
        Assert.Equal(1, mission[4]);
    }

    /// <summary>The way home leads through another zone, and the speech has nine lines.</summary>
    [Fact]
    public void Whoever_comes_from_afar_is_told_the_whole_story()
    {
        const int reedBanks = 4, last = 19;
        using var game = TestGame.InTown(says: "//level 112; //quest 18");
        game.Travel(reedBanks);
        Visit(game);
        Assert.Equal(1, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        var quest = Tables.GET_INDEX_WITH_QUEST_DATA(1, last);
        game.Reads(Tables.GET_START_SPEECH_WITH_QUEST_DATA(quest, 6));
        game.Press(Continue);
        game.Reads(Tables.GET_START_SPEECH_WITH_QUEST_DATA(quest, 9));
        game.Press(Continue);
        game.Reads(VynStringTable.Get(Accept));
        game.Reads($"{Tables.GET_REWARD_1_WITH_QUEST_DATA(quest, 2)}");                 // experience
    }

    /// <summary>The character walks to somebody, who begins to speak.</summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("", 2)]                                                                  // he comes from beyond the elder
    [InlineData("//animal 12 3", 1)]
    public void Who_speaks_is_seen_beside_the_character_and_looks_at_him(string arrival, int tribe)
    {
        using var game = TestGame.InTown(says: arrival, tribe: tribe);
        Visit(game);
        game.Step(60);
        var way = Note.Speaker!.Position - TestGame.Player.Object.Find("Bip01")!.Position;
        // The camera's X axis measures only the sideways distance in the picture: at least 0.7 so
        // that the two do not cover each other, at most 2 so that they stay together. Abs allows
        // either side.
        Assert.InRange(MathF.Abs(Vector3.Dot(way, InGameManager.Instance!.WorldCam!.Object.Rotation.Rotate(Vector3.UnitX))), 0.7f, 2);
        // The way points from the character to the speaker, so someone who looks back at him gives
        // -1. A limit of -0.95 allows about 18 degrees, and Y is dropped so that a difference in
        // height does not count.
        Assert.True(Vector3.Dot(Note.Speaker!.Find("Bip01")!.Parent!.Forward, (way with { Y = 0 }).Normalized()) < -0.95f);
        Assert.Equal(Note.Speaker, InGameManager.Instance.WorldCam.Company);            // however near, he does not fade
    }

    /// <summary>The innkeeper has turned her back to the camera, so he has stepped past her and towards it.</summary>
    [Fact]
    public void After_a_talk_the_character_stands_within_the_picture()
    {
        using var game = TestGame.InTown(says: "//level 4; //quest 1", tribe: 2);
        Visit(game);
        Answer(game, Accept);
        game.Step(5 * FrameClock.FramesPerSecond);
        var body = InGameManager.Instance!.WorldCam!.ToViewport(TestGame.Player.Object.Find("Bip01")!.Position);
        // Viewport coordinates run from 0 to 1, so he must stand within a twentieth of the width
        // from the middle.
        Assert.InRange(body.X, 0.45f, 0.55f);
        Assert.InRange(body.Y, 0.2f, 0.35f);
    }

    static void Visit(TestGame game)
    {
        game.Press(Note.TitleLabel!.Text);
        // Goes through null-conditional steps instead of Note, because the walk may cross into
        // another zone. An interface that is missing for a while counts as "not speaking yet".
        game.StepUntil(static () => UIInGame.Instance?.LeftTopMenu?.questInfo?.SpeechInfoRoot is { IsActive: true });
    }

    /// <summary>
    /// Needs an open speech. The choice lies on page index 2, so a speech opened at 0 takes two
    /// presses of Continue and one already at 2 takes none.
    /// </summary>
    static void Answer(TestGame game, int text)
    {
        while (Note.currDescPageIndex < 2) game.Press(Continue);
        game.Press(text);
    }

    static void Hunt(TestGame game)
    {
        game.Press(Note.TitleLabel!.Text);
        // The touch on the note starts a walk to the hunting ground; automatic hunting is switched
        // on only after it has ended.
        game.StepUntil(static () => !S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE);
        game.PressHud("AutoHunt");
        // The offer of a tutorial comes up only while this preference is 0, so a later hunt in the
        // same game must not wait for its button.
        if (Preferences.GetInt("AutoCombatTutoial") == 0) game.Press(NoThanks);
        var person = Tables.GET_NAME_WITH_NPC_DATA(Tables.GET_END_NPC_NUMBER_WITH_QUEST_DATA(Note.currQuestingStartIndex));
        // The message naming the person to return to marks the end of the hunt; the note must then
        // be at step 2, ready to complete.
        game.StepUntil(() => UIController.Instance!.PopUpCommonMsg!.LBMsg!.Text.Contains(VynStringTable.Get(11096, person)));
        Assert.Equal(2, Note.currQuestInfoStep);
        // Pressed a second time to end the hunting, so that it does not compete with the walk to
        // the closing visit.
        game.PressHud("AutoHunt");
    }
}
