namespace Vantor.Game;

/// <summary>What the menu's buttons ask before they lead on.</summary>
public sealed partial class UIMainMenu
{
    public void OpenMarketPage(MARKET_OPENTYPE type) { }
    public void OpenCaslteShop() { }
}
