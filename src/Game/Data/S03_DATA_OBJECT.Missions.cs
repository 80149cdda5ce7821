namespace Vantor.Game;

/// <summary>The missions of the day, and those on the way to become a vagabond.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<DAILY_MISSION_DATA> mDAILY_MISSION_INFO { get; } = new(DescribeNoMission);
    public Table<DAILY_MISSION_DATA> mDECLARE_QUEST_INFO { get; } = new(DescribeNoMission);

    /// <summary>
    /// Sets both ends of the level range to 99999 for a mission that does not exist, so a character
    /// of level 100 is below its minimum. It has to be static because the property initializers
    /// above refer to it.
    /// </summary>
    static void DescribeNoMission(ref DAILY_MISSION_DATA none) => none.mMinLevel = none.mMaxLevel = NoLevel;

    public string GET_SUBJECT_WITH_DAILY_MISSION_DATA(int tQuestNumber) => Subject(mDAILY_MISSION_INFO, tQuestNumber);
    public int GET_TRIBE_WITH_DAILY_MISSION_DATA(int tQuestNumber) => mDAILY_MISSION_INFO[tQuestNumber].mTribe;
    public int GET_TYPE_WITH_DAILY_MISSION_DATA(int tQuestNumber) => mDAILY_MISSION_INFO[tQuestNumber].mType;
    public int GET_NEXT_MISSION_WITH_DAILY_MISSION_DATA(int tQuestNumber) => mDAILY_MISSION_INFO[tQuestNumber].mNextMission;

    /// <summary>
    /// Both limits come from the same row, so an unknown number yields 99999 for each.
    /// </summary>
    public void GET_LEVEL_WITH_DAILY_MISSION_DATA(int tQuestNumber, out int minLevel, out int maxLevel) =>
        (minLevel, maxLevel) = (mDAILY_MISSION_INFO[tQuestNumber].mMinLevel, mDAILY_MISSION_INFO[tQuestNumber].mMaxLevel);

    /// <summary>What a mission asks for, by index from 0: 1 is how often.</summary>
    public int GET_SOLUTION_WITH_DAILY_MISSION_DATA(int tQuestNumber, int index) =>
        Solution(mDAILY_MISSION_INFO[tQuestNumber], index);

    /// <summary>What a mission pays, for the reward with this index from 0: 1 its kind, 2 the item, 3 how much of it.</summary>
    public int GET_REWARD_WITH_DAILY_MISSION_DATA(int tQuestNumber, int tSort, int index) =>
        Cell(mDAILY_MISSION_INFO[tQuestNumber].mReward, index, tSort);

    public string GET_SUBJECT_WITH_DECLARE_DATA(int tQuestNumber) => Subject(mDECLARE_QUEST_INFO, tQuestNumber);
    /// <summary>
    /// The step is used directly as the table's key, just as the quest number is in the methods
    /// around it.
    /// </summary>
    public int GET_INDEX_WITH_DECLARE_DATA(int tStep) => mDECLARE_QUEST_INFO[tStep].mIndex;
    public int GET_TYPE_WITH_DECLARE_DATA(int tQuestIndex) => mDECLARE_QUEST_INFO[tQuestIndex].mType;
    public int GET_MIN_LEVEL_WITH_DECLARE_QUEST_DATA(int tQuestNumber) => mDECLARE_QUEST_INFO[tQuestNumber].mMinLevel;
    /// <summary>
    /// Counts the rows of the declare table only; daily missions are not included.
    /// </summary>
    public int GET_TOTAL_DECLARE_QUEST_COUNT() => mDECLARE_QUEST_INFO.Count;

    /// <summary>
    /// Follows the same rule as for daily missions: an index outside the list gives 0.
    /// </summary>
    public int GET_SOLUTION_WITH_DECLARE_QUEST_DATA(int tQuestNumber, int index) =>
        Solution(mDECLARE_QUEST_INFO[tQuestNumber], index);

    /// <summary>
    /// Cell takes the reward's index before the kind of value, the reverse of the order in this
    /// signature. Both are int, so the compiler would not notice a swap.
    /// </summary>
    public int GET_REWARD_WITH_DECLARE_QUEST_DATA(int tQuestNumber, int tSort, int index) =>
        Cell(mDECLARE_QUEST_INFO[tQuestNumber].mReward, index, tSort);

    static string Subject(Table<DAILY_MISSION_DATA> missions, int number) =>
        missions.Has(number) ? Named(missions[number].mSubject) : "";

    /// <summary>
    /// The bounds test turns a negative or too large index into 0 instead of an exception. With 2
    /// entries, indexes 0 and 1 are read and 2 gives 0. The row is passed by readonly reference to
    /// avoid a copy.
    /// </summary>
    static int Solution(in DAILY_MISSION_DATA mission, int index) =>
        index >= 0 && index < mission.mSolution.Length ? mission.mSolution[index] : 0;

    void LOAD_DAILY_MISSION_INFO_FROM_CSV() => TableFile.Load(mDAILY_MISSION_INFO, "MISSION_INFO");

    void LOAD_DECLARE_MISSION_INFO_FROM_CSV() => TableFile.Load(mDECLARE_QUEST_INFO, "DECLARE_MISSION_INFO");
}
