using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A touch on the note: the character goes where the quest wants it.</summary>
public sealed partial class UIQuestInfo
{
    const int ToPerson = 1, ToHunt = 2;                  // sorts of goals

    /// <summary>The place to which the last way led; zero for nowhere.</summary>
    public Vector3 destinationPos;

    public void OnClickQuestAction()
    {
        QuestGuideFinger?.Hide();
        if (findPossibleToProceedQuest())
        {
            if (!Story.IsRunning)
                GoToPerson(Tables.GET_START_NPC_ZONE_NUMBER_WITH_QUEST_DATA(currQuestingStartIndex),
                    Tables.GET_START_NPC_NUMBER_WITH_QUEST_DATA(currQuestingStartIndex));
            else doAct(Story.Type);
        }
        else if (IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV)) GoOnWithMission();
        else
        {
            RefuseWeak(11081);
            reset();
        }
    }

    /// <summary>
    /// Walks to the quest's goal. Hunts lead to their monsters, errands to whoever has something, and all of them in the end to the one who waits.
    /// </summary>
    void doAct(int questType)
    {
        var quest = currQuestingStartIndex;
        if (questType is < QuestType.Hunt or > QuestType.Talk) return;
        if (questType is QuestType.Carry or QuestType.Talk || IsGoalMet())
            GoToPerson(Tables.GET_END_NPC_ZONE_NUMBER_WITH_QUEST_DATA(quest), Tables.GET_END_NPC_NUMBER_WITH_QUEST_DATA(quest));
        else if (questType is QuestType.Fetch or QuestType.Exchange)
            GoToPerson(Tables.GET_PROCESS_NPC_ZONE_NUMBER_WITH_QUEST_DATA(quest), Tables.GET_PROCESS_NPC_NUMBER_WITH_QUEST_DATA(quest));
        else
            setAutoMove(Tables.GET_SUMMONINFO_1_WITH_QUEST_DATA(quest), Tables.GET_SOLUTION_1_WITH_QUEST_DATA(quest), ToHunt, SpotOf(quest));
    }

    /// <summary>The place of the monsters of a hunt.</summary>
    static Vector3 SpotOf(int quest) => new(Tables.GET_SUMMONINFO_2_WITH_QUEST_DATA(quest), Tables.GET_SUMMONINFO_3_WITH_QUEST_DATA(quest),
        Tables.GET_SUMMONINFO_4_WITH_QUEST_DATA(quest));

    void GoToPerson(int zone, int person) => setAutoMove(zone, person, ToPerson, PlaceOf(person) ?? Vector3.Zero);

    /// <summary>The place of somebody in this land; null when he lives elsewhere.</summary>
    static Vector3? PlaceOf(int person) =>
        Array.Find(InGameManager.Instance?.Npcs ?? [], one => one is { mValidState: true } && one.NpcInfo.mIndex == person)?.GetCoord1();

    void setAutoMove(int zone, int target, int kind, Vector3 position)
    {
        if (zone == -1) Global.Refuse(11084);
        else if (target == -1) Global.Refuse(11085);
        else
        {
            Global.SET_AUTO_MOVE_INFO(true, kind, zone, target, position.X, position.Y, position.Z);
            (Global.IsCurrQuestPurpose, destinationPos) = (true, position);
        }
    }

    void GoOnWithMission()
    {
        if (Mission.State == QuestProgress.Waiting) Network.T_DAY_QUEST(1);
        else if (Mission.State == QuestProgress.Over || !IsDayQuestClear()) return;
        else if (MayTakeRewards(Mission.Number)) Network.T_DAY_QUEST(2);
    }

    static bool MayTakeRewards(int mission)
    {
        Tables.GET_LEVEL_WITH_DAILY_MISSION_DATA(mission, out var least, out _);
        if (CurrentAvatar.mLevel < least) return Refuse(11079);
        return HasRoomForRewards((value, row) => Tables.GET_REWARD_WITH_DAILY_MISSION_DATA(mission, value, row)) || Refuse(11080);
    }

    static bool Refuse([TextId] int reason)
    {
        Global.Refuse(reason);
        return false;
    }
}
