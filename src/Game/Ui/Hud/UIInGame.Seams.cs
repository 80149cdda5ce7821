namespace Vantor.Game;

/// <summary>What the world calls. Each member moves to the file of its subject then.</summary>
public sealed partial class UIInGame
{
    public void Check_SuperImproveEvent() { }
    public void SiegeUIOpen(int npc) { }
    public void VagabondPopupUIOpen() { }
    public void VagabondQuestPopupUIOpen() { }
}
