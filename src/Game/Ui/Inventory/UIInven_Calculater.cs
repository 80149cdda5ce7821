namespace Vantor.Game;

/// <summary>Asks how many of a thing, or how much silver.</summary>
public sealed partial class UIInven_Calculater : Component
{
    public void Initialize() { }
    public void SetActivate(int type, bool isActive, int itemIndex, int inventoryInfoIndex, int tradeSlotIndex) { }

    /// <param name="selectInvenIndex">The row of the list that loses its mark if nothing is chosen.</param>
    public void SetCloseInfo(int selectInvenIndex) { }
}
