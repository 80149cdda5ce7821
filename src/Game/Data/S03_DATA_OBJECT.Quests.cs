/*
 * Holds the quests loaded from QUEST_INFO and gives out their fields by quest number. A caller
 * that knows only a tribe and a step first gets the number from GET_INDEX_WITH_QUEST_DATA and then
 * passes it to the other methods. Those cover the conditions, the people and zones at the start,
 * middle and end of a quest, its rewards, and its speeches. NoLevel is also used for missions that
 * do not exist.
 */
namespace Vantor.Game;

/// <summary>What the tribes' stories ask of a character.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>A level higher than any character's: nobody meets what does not exist.</summary>
    const int NoLevel = 99999;

    /// <summary>The quests. The first of several with one number counts, so their order matters.</summary>
    public Table<QUEST_DATA> mQUEST_INFO { get; } = new(static (ref none) => none.mLevel = NoLevel);

    /// <summary>
    /// Finds the number of a tribe's quest at a given step. This searches the rows one by one,
    /// since the table is keyed by number, so it costs more than the other lookups.
    /// </summary>
    public int GET_INDEX_WITH_QUEST_DATA(int tTribe, int tStep)
    {
        // Rows are visited in table order and the first match ends the search, so moving rows can
        // change the result when two share a tribe and step.
        foreach (ref readonly var quest in mQUEST_INFO.Rows)
            if (quest.mTribe == tTribe && quest.mStep == tStep) return quest.mIndex;
        // 0 tells the caller that the tribe has no quest at this step.
        return 0;
    }

    /// <summary>
    /// The subject is returned as stored, without the Named step that mission subjects go through.
    /// </summary>
    public string GET_SUBJECT_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSubject;
    public int GET_STEP_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mStep;
    public int GET_TRIBE_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mTribe;
    /// <summary>
    /// Gives 99999 for a quest that does not exist, so a test of the character's level against it
    /// fails.
    /// </summary>
    public int GET_LEVEL_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mLevel;
    public int GET_TYPE_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mType;
    /// <summary>
    /// Solutions 1 to 4 are elements 0 to 3 of one array, and what the numbers mean may be read
    /// together with the quest's type. The summon values below are numbered in the same way.
    /// </summary>
    public int GET_SOLUTION_1_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSolution[0];
    public int GET_SOLUTION_2_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSolution[1];
    public int GET_SOLUTION_3_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSolution[2];
    public int GET_SOLUTION_4_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSolution[3];
    public int GET_SUMMONINFO_1_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSummonInfo[0];
    public int GET_SUMMONINFO_2_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSummonInfo[1];
    public int GET_SUMMONINFO_3_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSummonInfo[2];
    public int GET_SUMMONINFO_4_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mSummonInfo[3];
    public int GET_START_NPC_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mStartNPCNumber;
    public int GET_START_NPC_ZONE_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mStartNPCZoneNumber;
    public int GET_PROCESS_NPC_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mProcessNPCNumber;
    public int GET_PROCESS_NPC_ZONE_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mProcessNPCZoneNumber;
    public int GET_END_NPC_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mEndNPCNumber;
    public int GET_END_NPC_ZONE_NUMBER_WITH_QUEST_DATA(int tQuestNumber) => mQUEST_INFO[tQuestNumber].mEndNPCZoneNumber;

    // What a quest pays, for each reward: 1 its kind, 2 the item, 3 how much of it.
    public int GET_REWARD_1_WITH_QUEST_DATA(int tQuestNumber, int tSort) => Cell(mQUEST_INFO[tQuestNumber].mReward, 0, tSort);
    /// <summary>
    /// The method's number picks the reward, one above the index given to Cell, and tSort picks the
    /// value. Reward 2 with tSort 3 is therefore how much of the second reward there is.
    /// </summary>
    public int GET_REWARD_2_WITH_QUEST_DATA(int tQuestNumber, int tSort) => Cell(mQUEST_INFO[tQuestNumber].mReward, 1, tSort);
    public int GET_REWARD_3_WITH_QUEST_DATA(int tQuestNumber, int tSort) => Cell(mQUEST_INFO[tQuestNumber].mReward, 2, tSort);
    public int GET_REWARD_4_WITH_QUEST_DATA(int tQuestNumber, int tSort) => Cell(mQUEST_INFO[tQuestNumber].mReward, 3, tSort);
    public int GET_REWARD_5_WITH_QUEST_DATA(int tQuestNumber, int tSort) => Cell(mQUEST_INFO[tQuestNumber].mReward, 4, tSort);

    /// <summary>
    /// The four speech methods differ only in the field they read; Line picks the requested line
    /// for all of them.
    /// </summary>
    public string GET_START_SPEECH_WITH_QUEST_DATA(int tQuestNumber, int tLineNumber) =>
        Line(mQUEST_INFO[tQuestNumber].mStartSpeech, tLineNumber);
    public string GET_PROCESS_SPEECH_WITH_QUEST_DATA(int tQuestNumber, int tLineNumber) =>
        Line(mQUEST_INFO[tQuestNumber].mProcessSpeech, tLineNumber);
    public string GET_SUCCESS_SPEECH_WITH_QUEST_DATA(int tQuestNumber, int tLineNumber) =>
        Line(mQUEST_INFO[tQuestNumber].mSuccessSpeech, tLineNumber);
    public string GET_CALL_SPEECH_WITH_QUEST_DATA(int tQuestNumber, int tLineNumber) =>
        Line(mQUEST_INFO[tQuestNumber].mCallSpeech, tLineNumber);

    /// <summary>
    /// Has to run before any quest can be found, by number or by tribe and step.
    /// </summary>
    void LOAD_QUEST_INFO_FROM_CSV() => TableFile.Load(mQUEST_INFO, "QUEST_INFO");
}
