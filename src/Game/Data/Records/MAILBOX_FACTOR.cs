namespace Vantor.Game;

/// <summary>One mail of the account, with the item that came with it.</summary>
[Record]
public partial struct MAILBOX_FACTOR
{
    [Text(21)] public string mSender;            // empty: the entry is free
    [Text(31)] public string mTitle;
    public int mSendTime;                        // seconds since 1970
    public int mLimitTime;                       // seconds that it is kept from then on
    [Text(21)] public string mReceiver;          // the character it is for
    public int mItemIndex;                       // 0: no item
    public int mItemDuplication;
    public int mItemImprove;
    public int mItemMelt;
    public int mItemImproveSafeNum;
    public int mItemImproveSafeDate;
    public int mItemExperience;
    [Length(5)] public int[] mItemSocketInfo;
}
