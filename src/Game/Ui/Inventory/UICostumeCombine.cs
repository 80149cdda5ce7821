namespace Vantor.Game;

/// <summary>Makes one costume of two.</summary>
public sealed partial class UICostumeCombine : UIObj
{
    public void SetSelectItem(int cellIndex, int itemIndex, int inventorySlot) { }
    public void SetClearSelectItem(int combineSlot) { }
    public void UpdateCostumeDataInfo(ITEM_FACTOR item, int inventorySlot) { }
}
