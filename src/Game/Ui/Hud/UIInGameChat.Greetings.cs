/*
 * Toggles EmotionRoot on a tap, but zones 70 to 76 only give a message and a dragon battle nearby
 * makes the tap do nothing.
 */
namespace Vantor.Game;

/// <summary>The panel of greetings.</summary>
public sealed partial class UIInGameChat
{
    const int FirstRaid = 70, LastRaid = 76;

    public SceneObject? EmotionRoot;

    public void OnClickEmotionIcon()
    {
        if (Global.mZONE_NUMBER is >= FirstRaid and <= LastRaid) Global.SHOW_MESSAGE_1(10037);       // no time for that
        else if (EmotionRoot is not null && !Global.IsDragonBattleNear)
        {
            // Read before the menus close, so that the tap still toggles the panel if that call
            // hides it.
            var opens = !EmotionRoot.IsActive;
            UIInGame.Instance?.CloseAllMinimapMenu();
            EmotionRoot.IsActive = opens;
        }
    }

    public void OnClickEmotionClose() => EmotionRoot?.Hide();
}
