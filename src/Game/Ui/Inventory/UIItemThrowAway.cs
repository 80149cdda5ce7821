namespace Vantor.Game;

/// <summary>Sells or throws away several things at once.</summary>
public sealed partial class UIItemThrowAway : Component
{
    public void UpdateSellItem() { }
}
