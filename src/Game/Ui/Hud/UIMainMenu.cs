namespace Vantor.Game;

/// <summary>The menu that leads to all windows of the game.</summary>
public sealed class UIMainMenu : UIObj
{
    public void SetMenuClose() => Object.Hide();
}
