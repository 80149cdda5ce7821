namespace Vantor.Game;

/// <summary>A reward of the level event.</summary>
[Table("LEVEL_EVENT_INFO", 8, FirstKey = 0)]
public partial struct LEVEL_EVENT_DATA
{
    public int mIndex;
    public int mSort;                            // 0 equipment, 1 recipe, 2 other
    public int mType;                            // the tribe that it is for; 0: any
    public int mLevel;
    [NoColumn] public int mLock;
    [Refers(typeof(ITEM_DATA)), Named("Item")] public int mItemIndex;
    public int mItemImprove;
    public int mBuyCount;
    public int mBuyCost;                         // points
}
