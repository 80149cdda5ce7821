namespace Vantor.Game;

/// <summary>Makes the equipment of a soul animal better.</summary>
public partial class UISoulAnimalEquipEnhance : Component
{
    public void SetNextEquipIndex(int inventorySlot) { }
    public void OnEnhanceResult(int result, int animalIndex, int equipIndex, int enhancedIndex) { }
}
