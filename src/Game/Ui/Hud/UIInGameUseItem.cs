namespace Vantor.Game;

/// <summary>The potions at hand.</summary>
public partial class UIInGameUseItem : Component
{
    public void InitializeSetData() { }
    public void Reset(int sortIndex) { }
}
