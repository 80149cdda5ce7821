namespace Vantor.Game;

/// <summary>A mission of a day, or one on the way to become a vagabond: two tables of the same form.</summary>
[Table("MISSION_INFO", 9, FirstKey = 1, Twin = "DECLARE_MISSION_INFO")]
public partial struct DAILY_MISSION_DATA
{
    public int mIndex;
    [TextId] public string mSubject;             // number of the text
    public int mTribe;
    public int mMinLevel;
    public int mMaxLevel;
    public int mType;
    [Length(3), Refers(typeof(MONSTER_DATA), typeof(ITEM_DATA), OrNumber = true)] public int[] mSolution; // what, how many
    [Length(5, 3), Refers(typeof(ITEM_DATA), OrNumber = true)] public int[,] mReward; // kind, item, count
    public int mNextMission;
}
