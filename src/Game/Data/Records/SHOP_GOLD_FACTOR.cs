namespace Vantor.Game;

/// <summary>One entry of the gold shop.</summary>
[Record]
public partial struct SHOP_GOLD_FACTOR
{
    [Reset] public int mShopIndex;               // 0: the entry is free
    [Text(101)] public string mName;
    public int m2DDataNumber;                    // icon
    public int mShopType;                        // tab
    public int mPointType;                       // currency
    public int mDiscountRate;
    public int mItemIndex;
    public int mItemDuplication;
    public int mGoldMoney;
    public int mDateLimitType;
    public int mDateLimitCount;
    public int mRemainNum;
    [SentAfter(nameof(mPointType))] public int mNewSymbol;
}
