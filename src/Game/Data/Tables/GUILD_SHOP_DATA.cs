namespace Vantor.Game;

/// <summary>An entry of the guild's shop.</summary>
[Table("SHOP_GUILD_INFO", 11, CanRepeat = true)]
public partial struct GUILD_SHOP_DATA
{
    public int mShopIndex;
    [TextId] public string mName;                // number of the text
    [Named("Icon"), Asset("002_{0:D5}.IMG")] public int m2DDataNumber;
    public int mShopType;                        // the step of the guild's shop that offers it
    [Refers(typeof(ITEM_DATA)), Named("Item")] public int mItemIndex;
    public int mBuyCount;                        // items for one price
    public int mBuyCostType;                     // 3 points of the guild, 4 gold, else own contribution
    public int mBuyCost;
    public int mBuyDateType;                     // 0: no limit
    public int mBuyDateCount;                    // purchases in a period
    [TextId] public string mDescription;         // number of the text
}
