/*
 * Holds one row of the quest table, whose nineteen cells fill the fields in the order of their
 * declaration, so moving a field changes which cell it gets.
 */
namespace Vantor.Game;

/// <summary>One step of a tribe's story.</summary>
[Table("QUEST_INFO", 19, FirstKey = 1)]
public partial struct QUEST_DATA
{
    public int mIndex;
    /// <summary>
    /// A number in the cell is looked up on loading, so this holds the text itself.
    /// </summary>
    [TextId, Translated] public string mSubject;
    public int mStep;
    public int mTribe;
    public int mLevel;
    public int mType;                            // as in QuestType
    [Length(4), Named("Zone", "X", "Y", "Z")] public int[] mSummonInfo; // where its monsters are
    [Length(4), Refers(typeof(MONSTER_DATA), typeof(ITEM_DATA), OrNumber = true)] public int[] mSolution;
    /// <summary>
    /// The cell's fifteen parts fill it row by row: the fifth, counted as 4 from 0, lands in [1,
    /// 1]. A missing part fails the reading.
    /// </summary>
    [Length(5, 3), Refers(typeof(ITEM_DATA), OrNumber = true)] public int[,] mReward; // kind, what: an item or how much, how many items
    [Named("Start"), Refers(typeof(NPC_DATA))] public int mStartNPCNumber;
    [Named("StartZone"), Refers(typeof(ZONE_DATA))] public int mStartNPCZoneNumber;
    [Named("Process"), Refers(typeof(NPC_DATA))] public int mProcessNPCNumber;
    [Named("ProcessZone"), Refers(typeof(ZONE_DATA))] public int mProcessNPCZoneNumber;
    [Named("End"), Refers(typeof(NPC_DATA))] public int mEndNPCNumber;
    [Named("EndZone"), Refers(typeof(ZONE_DATA))] public int mEndNPCZoneNumber;
    /// <summary>
    /// Lines that the text lacks are empty, as are all after anything that stands between two
    /// parts.
    /// </summary>
    [TextId, Lines, Length(15)] public string[] mStartSpeech;
    [TextId, Lines, Length(15)] public string[] mProcessSpeech;
    [TextId, Lines, Length(15)] public string[] mSuccessSpeech;
    [TextId, Lines, Length(15)] public string[] mCallSpeech;
}
