namespace Vantor.Game;

/// <summary>What the character's soul animal wears.</summary>
public sealed partial class UISoulAnimalEquipPanel : UIObj
{
    public const int EQUIP_SLOT_ANIMAL = 7;

    /// <summary>How the detail panel shows a piece: worn by the animal, or in the bag.</summary>
    public const int TYPE_EQUIPMENT = 200, TYPE_INVENTORY = 201;

    public UISoulAnimalEquipGrid? EquipGrid;

    public UISoulAnimalEquipGrid? Grid() => EquipGrid;

    /// <param name="slotIndex">Where the animal is in the bag, or -1 for the one that the character wears.</param>
    public void ActivateUI(int slotIndex, int itemIndex) { }

    public void OnEquipEnd(int result) { }
    public void OnClickClose() { }
}
