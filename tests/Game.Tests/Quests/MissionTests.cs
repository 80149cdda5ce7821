/*
 * Follows one character from the last quest of the story through two daily missions and the
 * declared missions to Driftmoor, and back to his people. The steps build on each other: each
 * leaves the level, the state or the place that the next one needs. Kills are counted directly on
 * the server by Hunt, days pass by moving the game's clock, and all else goes through the screens
 * or network requests of the client. Waiting for a state between the steps keeps a press from
 * coming before the server's answer.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Quests;

/// <summary>What comes after the story: the missions of the day, and the way out of one's people.</summary>
public sealed class MissionTests
{
    const int Continue = 602804, Accept = 602805, Complete = 602806, Start = 602808, CompleteMission = 602809, Home = 1, Driftmoor = 100;

    static UIQuestInfo Note => UIInGame.Instance!.LeftTopMenu!.questInfo!;

    /// <summary>
    /// Returned by reference, so that the assignments below change the live record and not a copy.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    [Fact]
    public void The_last_step_leads_over_a_mission_to_Driftmoor()
    {
        using var game = TestGame.InTown(says: "//level 146; //quest 18");
        // The same note is gone through twice: accepting sets the quest's state to 1, completing
        // sets it back to 0. The answer stands on the page with index 2, so the pages before it
        // are turned first.
        foreach (var answer in (int[])[Accept, Complete])
        {
            game.Press(Note.TitleLabel!.Text);
            game.StepUntil(static () => Note.SpeechInfoRoot!.IsActive);
            while (Note.currDescPageIndex < 2) game.Press(Continue);
            game.Press(answer);
            game.StepUntil(() => Own.mQuestInfo[1] == (answer == Accept ? 1 : 0));
        }

        game.Press(Start);
        game.Reads(Tables.GET_SUBJECT_WITH_DAILY_MISSION_DATA(Own.mDayQuestInfo[0]));
        Hunt(game, Tables.mDAILY_MISSION_INFO[Own.mDayQuestInfo[0]]);
        // The silver is kept to recognise the reward later, the size of the bag to undo the next
        // step.
        var (silver, slots) = (Own.mInventorySilverMoney, Own.mInventoryInfoSize);
        Own.mInventoryInfoSize = 2;                              // as many as are taken
        game.Press(CompleteMission);
        game.Reads(VynStringTable.Get(11080));                   // no room for the rewards
        Own.mInventoryInfoSize = slots;
        game.Time.Now += TimeSpan.FromDays(1);                   // what was earned can still be fetched after midnight
        game.Step(5);
        game.Press(CompleteMission);
        // The reward has arrived only when there is more silver than before; the refused attempt
        // must not have paid.
        game.StepUntil(() => Own.mInventorySilverMoney > silver);

        game.Press(Start);                                       // the next day's
        game.StepUntil(static () => Own.mDayQuestInfo[1] == 1);
        game.Travel(Driftmoor);
        game.Reads(Tables.GET_SUBJECT_WITH_DAILY_MISSION_DATA(Own.mDayQuestInfo[0]));         // the note comes along
        game.Travel(Home);
        Hunt(game, Tables.mDAILY_MISSION_INFO[Own.mDayQuestInfo[0]]);
        game.Press(CompleteMission);
        game.Reads(VynStringTable.Get(11083));                   // a new one comes at midnight
        // The second mission was completed on the same day as it was started, so the next is
        // offered only once the clock has moved on.
        game.Time.Now += TimeSpan.FromDays(1);
        game.Reads(VynStringTable.Get(Start));

        game.Meet(person: 470);
        game.Press("OK");
        game.StepUntil(static () => Own.mDeclareQuestInfo[1] == 1);
        for (var mission = 1; mission <= Tables.GET_TOTAL_DECLARE_QUEST_COUNT(); mission++)
        {
            // Odd missions are hunted in Driftmoor and even ones at home, so each begins with a
            // change of zone, which the note must survive.
            game.Travel(mission % 2 == 0 ? Home : Driftmoor);    // the note opens with the signature, and comes along
            game.Reads(Tables.GET_SUBJECT_WITH_DECLARE_DATA(mission));
            Hunt(game, Tables.mDECLARE_QUEST_INFO[mission]);
            game.Press(CompleteMission);
        }
        game.Reads(VynStringTable.Get(12193));                   // somebody will hear the oath

        game.Travel(Driftmoor);
        game.Meet(person: 473);
        // A single name is enough to have the oath refused. It is emptied again before the second
        // press, which must then succeed.
        Own.mFriendInfo[0] = "Miru";
        game.Press("OK");
        game.Reads(VynStringTable.Get(12187));                   // part from your friends
        Own.mFriendInfo[0] = "";
        game.Press("OK");
        // First the play scene has to be left, then a valid player must appear. With the second
        // wait alone, the player of the old scene would satisfy it at once.
        game.StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        Assert.Equal((Driftmoor, true), (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, Own.CheckVagabond()));
        game.Reads(VynStringTable.Get(12205));                   // what that means
        // The last field holds the time of the change, at most 60 before the server's present.
        Assert.InRange(Own.mDeclareQuestInfo[3], game.Server.Game.Now - 60, game.Server.Game.Now);

        const int writ = 1054;                                   // with which he returns to his people
        game.Time.Now += TimeSpan.FromDays(8);
        game.Server.Player.AddSilver(50_000);
        // Asked anew in each frame until the request goes out, with the empty slot looked up each
        // time. The next wait is for the item itself, whose slot is needed to use it.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(1, writ, 1, UtilitySetting.Get_InventoryEmptySlotIndex(writ, 1)));
        game.StepUntil(static () => UtilitySetting.Check_HaveItem(writ));
        S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(writ), -1, -1);
        game.StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        Assert.Equal((Home, false, 0), (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, Own.CheckVagabond(), Own.mDeclareQuestInfo[1]));
    }

    /// <summary>What has fallen counts, wherever it was.</summary>
    static void Hunt(TestGame game, DAILY_MISSION_DATA mission)
    {
        // The first number of the solution says what must fall, the second how often: 12 and 30
        // would count thirty kills of 12.
        for (var i = 0; i < mission.mSolution[1]; i++) game.Server.Player.CountKill(mission.mSolution[0]);
        game.Step(2);
    }
}
