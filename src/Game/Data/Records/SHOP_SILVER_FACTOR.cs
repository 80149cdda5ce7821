namespace Vantor.Game;

/// <summary>One entry of the silver shop.</summary>
[Record]
public partial struct SHOP_SILVER_FACTOR
{
    [Reset] public int mShopIndex;
    public int mShopType;                        // tab
    public int mItemIndex;
}
