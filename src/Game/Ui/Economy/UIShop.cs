namespace Vantor.Game;

/// <summary>The shops of the towns and of the game itself.</summary>
public partial class UIShop : UIObj
{
    public void UpdateShopSilverItemResetData(G_SHOP_SILVER_INFO shop) { }
    public void RefreshPAYItemState() { }
}
