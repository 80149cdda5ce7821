namespace Vantor.Game;

/// <summary>What the world calls. Each member moves to the file of its subject then.</summary>
public sealed partial class UIInGame
{
    /// <summary>With whom the player trades, by his place in the world; -1 for nobody.</summary>
    public int TradePlayerIndex { get; set; } = -1;

    public void OpenMainMenu() { }
    public void Check_SuperImproveEvent() { }
    public void SiegeUIOpen(int npc) { }
    public void VagabondPopupUIOpen() { }
    public void VagabondQuestPopupUIOpen() { }
}
