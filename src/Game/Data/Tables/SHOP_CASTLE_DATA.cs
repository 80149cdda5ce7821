namespace Vantor.Game;

/// <summary>An entry of the shop in a castle.</summary>
[Table("SHOP_CASTLE_INFO", 14, FirstKey = 0)]
public partial struct SHOP_CASTLE_DATA
{
    public int mIndex;
    [TextId] public string mName;                // number of the text
    [Named("Icon"), Asset("002_{0:D5}.IMG")] public int m2DDataNumber;
    public int mShopType;                        // 1 and 2 goods, then two kinds of costumes for each tribe
    public int mPointType;                       // 1 gold, 2 silver
    public int mNewSymbol;
    public int mDiscountRate;
    [Refers(typeof(ITEM_DATA)), Named("Item")] public int mItemIndex;
    public int mBuyCount;                        // items for one price
    public int mBuyCost;
    public int mBuyDateType;
    public int mBuyDateCount;                    // purchases in a period; 0: no limit
    public int mBuyLimitTime;
    [TextId, Named("Description")] public string mRef; // number of the text
}
