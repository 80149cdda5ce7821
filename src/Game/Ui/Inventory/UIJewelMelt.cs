namespace Vantor.Game;

/// <summary>Cuts a jewel finer.</summary>
public sealed partial class UIJewelMelt : Component
{
    public void Init() { }
    public void ActivateUI(int jewelSlotIndex) { }
    public void OnClick_ForceClose() { }
}
