namespace Vantor.Game;

/// <summary>What players sell each other.</summary>
public sealed partial class UIMarketPage : Component
{
    public void Init() { }
    public void OpenPage(MARKET_OPENTYPE type) { }
    public void ClosePage() { }
}
