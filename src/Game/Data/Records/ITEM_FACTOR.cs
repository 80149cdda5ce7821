namespace Vantor.Game;

/// <summary>One item as the server describes it: a slot of the inventory, worn, mailed, traded or lying about.</summary>
[Record]
public partial struct ITEM_FACTOR
{
    [Reset] public int mIndex;                   // 0: the slot is empty
    public int mDuplication;                     // how many the slot holds
    public int mImprove;
    public int mMelt;
    public int mImproveSafeNum;
    public int mImproveSafeDate;                 // a soul animal keeps its hunger here
    public int mExperience;
    [Length(5)] public int[] mSocketInfo;
    [Reset, NotSent] public int mUpgradeIndex;
}
