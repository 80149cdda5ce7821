namespace Vantor.Game;

/// <summary>An entry of the guild's shop.</summary>
[Table("SHOP_GUILD_INFO", 11, CanRepeat = true)]
public partial struct GUILD_SHOP_DATA
{
    /// <summary>What a thing is paid with. Any other number means the buyer's own merits.</summary>
    public const int PointsOfGuild = 3, Gold = 4;

    public int mShopIndex;
    [TextId] public string mName;                // number of the text
    [Named("Icon"), Asset("002_{0:D5}.IMG")] public int m2DDataNumber;
    public int mShopType;                        // the step of the guild's shop that offers it
    [Refers(typeof(ITEM_DATA)), Named("Item")] public int mItemIndex;
    public int mBuyCount;                        // items for one price
    public int mBuyCostType;
    public int mBuyCost;
    public int mBuyDateType;                     // 0: no limit
    public int mBuyDateCount;                    // purchases in a period
    [TextId] public string mDescription;         // number of the text
}
