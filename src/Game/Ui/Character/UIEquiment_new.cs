namespace Vantor.Game;

/// <summary>What the character wears, and what it could wear instead.</summary>
public partial class UIEquiment_new : Component
{
    public UICharacterItemScrollView_new? ItemScrollView;

    public void UpdateEquipmentItem() { }
}
