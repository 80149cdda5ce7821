namespace Vantor.Game;

/// <summary>Receives the player when everything is in place.</summary>
public sealed class TitleController : Component
{
    protected override void Created()
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);            // who got here has agreed
        S01_GLOBAL_OBJECT.Instance.PLAY_BGM_SOUND(-1, false);
    }
}
