namespace Vantor.Game;

/// <summary>Makes the equipment of a soul animal better.</summary>
public partial class UISoulAnimalEquipEnhance : UIObj
{
    /// <summary>The window below it was closed: no way leads back there.</summary>
    public bool ForceCloseFlag;

    /// <param name="animalInvenIndex">-2 for a piece that no animal wears.</param>
    public void ActivateUI(int animalInvenIndex, int equipInvenIndex, int itemID) { }

    public void SetNextEquipIndex(int inventorySlot) { }
    public void OnEnhanceResult(int result, int animalIndex, int equipIndex, int enhancedIndex) { }
    public void OnClickButton_Close() { }
}
