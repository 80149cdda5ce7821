namespace Vantor.Game;

/// <summary>The buttons that open windows.</summary>
public sealed partial class UIInGame
{
    public void OnClickBag() => UICharacterPanel.Toggle();
}
