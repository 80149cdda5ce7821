namespace Vantor.Game;

/// <summary>The potions at hand, and the second weapon.</summary>
public partial class UIInGameUseItem : Component
{
    public UISecondaryWeaponSet? uiSecondaryWeaponSet;

    public void InitializeSetData() { }
    public void Reset(int sortIndex) { }
}
