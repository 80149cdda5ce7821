/*
 * Plays the chain of quests for each tribe until an hour of game time is over, and fails if any
 * required level would take more than ten minutes of hunting. The hour is the clock plus the
 * seconds in walked, where the test books time that it does not play: ways to and fro and the rest
 * of long hunts. For each quest the loop first makes up the level, then takes the quest, fulfils
 * it by Hunt or Visit, hands it in and equips the player with GetReady. Requests go out from the
 * client through Ask, while progress is read from the server's player.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Quests;

/// <summary>How a newcomer's first hour goes, who takes quest after quest and spends what they pay on his weapon.</summary>
public sealed class FirstHourTests : IDisposable
{
    const int Minute = 60;

    TestGame game = null!;
    int land;                                            // where he hunts
    double walked;                                       // seconds that the test has spared itself

    public void Dispose() => game.Dispose();

    Player Player => game.Server.Player;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nobody_hunts_longer_than_ten_minutes_for_the_next_quest(int tribe)
    {
        game = TestGame.InTown(tribe: tribe);
        land = tribe;
        // Levels are gained here until the first hunting quest names a spot of its own.
        var spot = SpotOf(Tables.mQUEST_INFO[Tables.GET_INDEX_WITH_QUEST_DATA(tribe, 2)]);               // before the gate
        for (var step = 1; Clock.Time + walked < 60 * Minute; step++)
        {
            var quest = Tables.mQUEST_INFO[Tables.GET_INDEX_WITH_QUEST_DATA(tribe, step)];
            if (Player.Info.mLevel < quest.mLevel)
            {
                var minutes = MinutesUntil(quest.mLevel, spot);
                Assert.True(minutes <= 10, $"{minutes:0} minutes from level {Player.Info.mLevel} to quest {step}");
                // The estimate has already booked the time, so the level is simply given.
                Player.SetLevel(quest.mLevel);
                // The estimate may have gone past the hour, and then the quest no longer belongs
                // to it.
                if (Clock.Time + walked >= 60 * Minute) return;
            }
            // Request 1 takes the quest and 3 hands it in, after which its state must be 0 again.
            // Request 2 comes between them for quests of fetching or exchanging.
            Ask(() => Network.T_QUEST(1));
            if (QuestType.IsHunt(quest.mType))
            {
                var last = spot;
                spot = SpotOf(quest);
                land = quest.mSummonInfo[0];
                // Books the way there and back: spots 60 apart add 120 divided by the running
                // speed, in seconds.
                walked += 2 * Vector3.Distance(spot, last) / S01_GLOBAL_OBJECT.DEFAULT_CHARACTER_RUN_SPEED;
                Hunt(spot, () => Player.Info.mQuestInfo[1] == 1 && Player.IsQuestFulfilled);
            }
            else if (quest.mType is QuestType.Fetch or QuestType.Exchange)
            {
                Visit(quest.mProcessNPCNumber);
                Ask(() => Network.T_QUEST(2));
            }
            Visit(quest.mEndNPCNumber);
            Ask(() => Network.T_QUEST(3));
            Assert.Equal(0, Player.Info.mQuestInfo[1]);
            GetReady();
        }
    }

    static Vector3 SpotOf(in QUEST_DATA quest) => new(quest.mSummonInfo[1], quest.mSummonInfo[2], quest.mSummonInfo[3]);

    /// <summary>How many minutes of hunting at a spot it takes to reach a level, estimated from two of them.</summary>
    double MinutesUntil(int level, Vector3 spot)
    {
        const int sample = 2;
        // Both are fixed before the hunt, as the estimate needs the experience from before it.
        var (start, end) = (Learnt, Clock.Time + sample * Minute);
        Hunt(spot, () => Clock.Time >= end || Player.Info.mLevel >= level);
        // Scales the sample up: if 900 points are missing and two minutes bring 300, the result is
        // 6 minutes. The lower bound of 1 keeps a hunt without any gain from dividing by zero, and
        // gives a huge number that fails the test.
        var minutes = sample * (LearntAt(level) - start) / Math.Max(1, Learnt - start);
        // Two minutes were really played, so of 6 only 4, that is 240 seconds, are added. A hunt
        // that reached the level early adds nothing.
        walked += Math.Max(0, minutes - sample) * Minute;
        return minutes;
    }

    /// <summary>
    /// Experience starts anew with each level, so the levels below are added to make values from
    /// before and after a rise comparable.
    /// </summary>
    double Learnt => LearntAt(Player.Info.mLevel) + Player.Info.mExperience;

    /// <summary>
    /// Level 3 sums what levels 1 and 2 demand; level 1 gives an empty range and so 0.
    /// </summary>
    static double LearntAt(int level) =>
        Enumerable.Range(1, level - 1).Sum(static lower => (double)Tables.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(lower));

    /// <summary>Goes to somebody of the story, who lives in the player's town as all of them do.</summary>
    void Visit(int person)
    {
        // The number of a tribe is also that of its home zone.
        GoTo(Player.Info.mTribe[0]);
        // The townspeople must be there before one is sought, as Single throws if nobody or more
        // than one has the number.
        game.StepUntil(() => Player.Zone.Objects.OfType<Townsperson>().Any());
        Player.GoTo(Player.Zone.Objects.OfType<Townsperson>().Single(one => one.Number == person).Place);
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.Stands);
    }

    void GoTo(int zone)
    {
        if (Player.Zone.Number != zone) game.Travel(zone);
    }

    void Hunt(Vector3 spot, Func<bool> isDone)
    {
        GoTo(land);
        game.StepUntil(() => Player.Zone.Objects.OfType<Monster>().Any());
        Player.GoTo(spot);
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.Stands);
        // The same click starts the automatic combat and, further down, stops it, so the calls
        // must stay in pairs or the next hunt would begin by switching it off.
        UIInGame.Instance!.OnClickAutoCombat();
        game.StepUntil(isDone);
        UIInGame.Instance.OnClickAutoCombat();
        game.StepUntil(static () => ActionKind.IsStanding(TestGame.Player.ActionInfo.mIndex));
        Player.Heal();
    }

    /// <summary>
    /// Grows in vitality and strength, buys the best weapon for his silver, puts on whatever is better than what he wears, and drinks the
    /// best potions.
    /// </summary>
    void GetReady()
    {
        const int silverShop = 1, armour = 7000, greatLifePotion = 24;
        // Of six ranks the last that both level and silver allow. If none fits, this is 0, which
        // is never above the worn weapon's index, and nothing is bought.
        var weapon = Enumerable.Range(1, 6).Select(rank => NewCharacter.WeaponOf(Player.Info.mTribe[0], Player.Info.mWeapon, rank))
            .LastOrDefault(item => Tables.GET_LEVEL_WITH_ITEM_DATA(item) <= Player.Info.mLevel
                && Tables.GET_BUY_COST_WITH_ITEM_DATA(item) <= Player.Info.mInventorySilverMoney);
        if (weapon > Player.Info.mEquipInfo[EquipSlot.Weapon].mIndex)
            Ask(() => Network.T_SHOP_TO_INVENTORY(silverShop, weapon, 1, 0));
        // Half for each of two attributes: 5 points give 2 and 2, and one is left for the next
        // time.
        var points = Player.Info.mStatPoint / 2;
        if (points > 0) Ask(() => Network.T_USE_STAT_POINT(points, 0, points, 0));
        if (Items.Find(ref Player.Info, greatLifePotion) >= 0) Ask(static () => Network.T_SET_ITEM_HOTKEY(1, greatLifePotion));
        for (var slot = 0; slot < Player.Info.mInventoryInfoSize; slot++)
        {
            var item = Player.Info.mInventoryInfo[slot].mIndex;
            // Passes over empty slots, items up to the armour bound and what is above his level.
            // Of the rest, a higher index than the worn one counts as better.
            if (item <= armour || Tables.GET_LEVEL_WITH_ITEM_DATA(item) > Player.Info.mLevel) continue;
            var place = UtilitySetting.GetItemEquipmentSlotIndex(item);
            if (place >= 0 && item > Player.Info.mEquipInfo[place].mIndex) Ask(() => Network.T_INVENTORY_TO_EQUIP(slot, place));
        }
    }

    void Ask(Func<bool> request)
    {
        // The request is repeated every frame until it reports that it went out. Only when the
        // item lock has fallen and two more frames have passed does the caller go on, so that it
        // reads the state after the answer.
        game.StepUntil(request);                         // another one may still be under way
        game.StepUntil(static () => !Network.mWaitForItemPacket);
        game.Step(2);
    }
}
