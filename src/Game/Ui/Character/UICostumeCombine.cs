namespace Vantor.Game;

/// <summary>Makes one costume out of others.</summary>
public partial class UICostumeCombine : UIObj
{
    public void UpdateCostumeDataInfo(ITEM_FACTOR item, int inventorySlot) { }
}
