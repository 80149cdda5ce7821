namespace Vantor.Game;

/// <summary>Hides what was in a box in six places, the best behind a door.</summary>
public sealed partial class UIGacha_Six : Component
{
    public void Set_OpenBoxItemIndex(int itemIndex) { }
    public void SetResultInfo(List<ITEM_FACTOR> items, int useSlotIndex) { }
    public void OnClick_Close() { }
}
