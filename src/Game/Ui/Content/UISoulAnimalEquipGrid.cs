namespace Vantor.Game;

/// <summary>The pieces in the bag that a soul animal could wear.</summary>
public sealed partial class UISoulAnimalEquipGrid : Component
{
    public void DeselectAllItems() { }
}
