namespace Vantor.Game;

/// <summary>The shops of the towns and of the game itself.</summary>
public partial class UIShop : UIObj
{
    /// <summary>What the player is about to buy.</summary>
    public UIShop_SellInfo? uiShopSellInfo;

    public int GetCurrActiveShopType() => 0;
    public void UpdateShopSilverItemResetData(G_SHOP_SILVER_INFO shop) { }
    public void RefreshPAYItemState() { }
}
