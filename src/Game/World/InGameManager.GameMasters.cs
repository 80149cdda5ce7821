namespace Vantor.Game;

/// <summary>A game master can go unseen. Without the screen over the world he then flies through it, turned by the mouse alone.</summary>
public sealed partial class InGameManager
{
    const int Seen = 1, Unseen = 2;

    /// <summary>Follows the keys that a game master has of his own.</summary>
    internal void FollowGameMaster()
    {
        if (Own is not { IsRidazEv: true }) return;
        if (Input.WasKeyPressed(Key.Home)) YJ_ToggleRidazEvVisible();
        if (Input.WasKeyPressed(Key.End)) YJ_ToggleUICameraEnable();
    }

    /// <summary>Asks to be seen or unseen. The server answers before anything changes.</summary>
    public void YJ_ToggleRidazEvVisible()
    {
        if (Own is { } own && !Network.T_GM_STATE(own.AvatarInfo.mGMState == Seen ? Unseen : Seen)) Log.Detail("모드 변경 실패");
    }

    public void YJ_OnRidazEvVisibleChange()
    {
        Own?.OnRidazEvVisibleChange();
        YJ_ConditionalShowCursor();
    }

    public void YJ_ToggleUICameraEnable()
    {
        if (UICam is not null) UICam.IsEnabled = !UICam.IsEnabled;
        YJ_ConditionalShowCursor();
    }

    /// <summary>Shows the mouse again, as the next world has its screen.</summary>
    protected override void Destroyed() => App.Cursor = CursorMode.Shown;

    public void YJ_ConditionalShowCursor() =>
        App.Cursor = UICam is { IsEnabled: false } && Own?.IsRidazEvButIsInvisible() == true ? CursorMode.Locked : CursorMode.Shown;
}
