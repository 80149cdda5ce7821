namespace Vantor.Game;

/// <summary>An entry of the shop for gold and real money.</summary>
[Table("SHOP_GOLD_INFO", 14, FirstKey = 0)]
public partial struct GOLD_SHOP_DATA
{
    public int mShopItemIndex;
    [Column(4)] public int mShopType;
    [Column(10)] public int mBuyCost;
    [Column(6)] public int mNewSymbol;
    [Column(7)] public int mDiscountRate;
    [Column(13)] public int mBuyLimitTime;       // last day of its sale as yyyymmdd; 0: none
    [Column(14), TextId] public string mDescription; // number of the text
}
