using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Which quest can be taken, what it asks for, and whether that is done.</summary>
public sealed partial class UIQuestInfo
{
    // Of each people's story, the number before its first quest
    static readonly int[] storyStarts = [0, 250, 500];

    public bool IsPossibleToQuestProceed() => findPossibleToProceedQuest();

    /// <summary>Whether the character has a quest, or is strong enough for the next one.</summary>
    bool findPossibleToProceedQuest()
    {
        if (!GetpossibleNextQuest()) return false;
        var (tribe, step) = (CurrentAvatar.mTribe[0], Story.Number);
        if (tribe is < 1 or > 3) return false;
        var quest = tribe == 1 ? Math.Max(step, 1) : Story.IsRunning ? step : storyStarts[tribe - 1] + step + 1;
        if (currQuestingStartIndex == 0) Follow(step + 1);
        return CurrentAvatar.mLevel >= Tables.GET_LEVEL_WITH_QUEST_DATA(quest);
    }

    /// <summary>Whether the character can have the next quest. The steps of all three stories ask for the same levels.</summary>
    static bool GetpossibleNextQuest() => Story.IsRunning || CurrentAvatar.mLevel >= Tables.GET_LEVEL_WITH_QUEST_DATA(Story.Number + 1);

    static void RefuseWeak([TextId] int reason) => Global.SHOW_MESSAGE_2(ToGrow(reason), Color.Red);

    /// <summary>Names the level that the next quest needs, and where to grow until then: where the story led to monsters last.</summary>
    static string ToGrow([TextId] int text)
    {
        const int firstHunt = 2;
        var (tribe, step, hunt) = (CurrentAvatar.mTribe[0], Math.Max(Story.Number, firstHunt), 0);
        foreach (ref readonly var quest in Tables.mQUEST_INFO.Rows)                // step after step
            if (quest.mTribe == tribe && quest.mStep <= step && QuestType.IsHunt(quest.mType)) hunt = quest.mIndex;
        var next = Tables.GET_INDEX_WITH_QUEST_DATA(tribe, Story.Number + 1);
        return VynStringTable.Get(text, next == 0 ? S15_GAME_DEF.MAX_SEONG_LV + 1 : Tables.GET_LEVEL_WITH_QUEST_DATA(next),
            $"{GroundOf(hunt, next)} ({Tables.GetMonsterName(Tables.GET_SOLUTION_1_WITH_QUEST_DATA(hunt))})");
    }

    /// <summary>The land of a hunt; in the player's own also the gate through which one gets there from the town.</summary>
    /// <param name="next">Begins with somebody who lives in the town.</param>
    static string GroundOf(int hunt, int next)
    {
        const float outside = 60;                        // metres from anybody's place in a town
        var zone = Tables.GET_SUMMONINFO_1_WITH_QUEST_DATA(hunt);
        var land = Tables.GetZoneData(zone).GetMapName();
        var person = PlaceOf(Tables.GET_START_NPC_NUMBER_WITH_QUEST_DATA(next));
        if (zone != Global.mZONE_NUMBER || person is not { } town || WaySearch.Find(town, SpotOf(hunt)) is not { Count: > 0 } way) return land;
        var gate = way.FirstOrDefault(point => Vector3.Distance(point, town) > outside, way[^1]) - town;
        return MathF.Abs(gate.X) > MathF.Abs(gate.Z) ? VynStringTable.Get(gate.X > 0 ? 602834 : 602836, land)          // east, west
            : VynStringTable.Get(gate.Z > 0 ? 602833 : 602835, land);                                                  // north, south
    }

    public bool getProcessTargetExist(int questIndex) => Tables.GET_PROCESS_NPC_NUMBER_WITH_QUEST_DATA(questIndex) > 0;

    bool IsGoalMet()
    {
        var (first, second) =
            (Tables.GET_SOLUTION_1_WITH_QUEST_DATA(currQuestingStartIndex), Tables.GET_SOLUTION_2_WITH_QUEST_DATA(currQuestingStartIndex));
        return currQuestingType switch
        {
            QuestType.Hunt or QuestType.Slay => Story.Count == second,
            QuestType.Loot or QuestType.Exchange => Has(second),
            QuestType.Carry => HasAnything(),            // the server knows whether the thing is still there
            QuestType.Fetch => Has(first),
            QuestType.Talk => true,
            _ => false,
        };
    }

    static bool Has(int item)
    {
        foreach (ref readonly var slot in CurrentAvatar.mInventoryInfo.AsSpan())
            if (slot.mIndex == item) return true;
        return false;
    }

    static bool HasAnything() => Array.Exists(CurrentAvatar.mInventoryInfo, static slot => slot.mIndex > 0);

    /// <summary>The text that says to whom to go when all is done.</summary>
    string Report => VynStringTable.Get(11096, Tables.GET_NAME_WITH_NPC_DATA(Tables.GET_END_NPC_NUMBER_WITH_QUEST_DATA(currQuestingStartIndex)));

    /// <summary>What is still to be done, in the player's language; and to whom to go when all is done.</summary>
    string GoalOf(int type)
    {
        var quest = currQuestingStartIndex;
        var (first, second) = (Tables.GET_SOLUTION_1_WITH_QUEST_DATA(quest), Tables.GET_SOLUTION_2_WITH_QUEST_DATA(quest));
        var report = Report;
        var goal = type switch
        {
            QuestType.Hunt => $"{Monster(first)}\n{Text(11086, second)} {Text(11087, Story.Count, second)}",
            QuestType.Loot => $"{Text(11088, Monster(first))}\n{Text(11089, Item(second))} {Text(11090, Has(second) ? 1 : 0)}",
            QuestType.Carry => Text(11091, Item(first)),
            QuestType.Fetch => Text(11092, Item(first)),
            QuestType.Slay => Text(11093, Monster(first)),
            QuestType.Exchange => $"{Text(11094, Item(first))}\n{Text(11095, Item(second))}",
            QuestType.Talk => report,
            _ => "",
        };
        if (goal == "" || goal == report) return goal;
        if (IsGoalMet()) return $"{goal}\n[9FD87A]{report}[-]";
        return type is QuestType.Fetch or QuestType.Exchange
            ? $"{goal}\n{Text(11096, Tables.GET_NAME_WITH_NPC_DATA(Tables.GET_PROCESS_NPC_NUMBER_WITH_QUEST_DATA(quest)))}" : goal;      // who has it

        static string Text([TextId] int id, params ReadOnlySpan<object?> values) => VynStringTable.Get(id, values);
        static string Monster(int monster) => Tables.GetMonsterName(monster);
        static string Item(int item) => Tables.GET_NAME_WITH_ITEM_DATA(item);
    }
}
