using static Vantor.Game.InGameManager;

namespace Vantor.Game;

/// <summary>Switches automatic hunting. Who holds the button for a second is offered to become an outlaw.</summary>
public sealed class UIAutoCombat : Component
{
    /// <summary>The tween that turns while the character hunts by himself.</summary>
    public RotationTween? TRAutoCombat;

    public Sprite? Sp_Mode, Sp_AutoArrow;

    /// <summary>The button that makes an outlaw.</summary>
    public SceneObject? Obj_Cao;

    /// <summary>Seconds for which the button must be held to be offered to become an outlaw.</summary>
    public float ChangeCaoModeTime = 1;

    bool isPressButton;
    double PressStartTime;

    static bool IsOutlaw => UtilitySetting.CurrentAvatar.mOutlawState != 0;

    /// <summary>Shows whether the hunt goes on, which may have ended while a page covered the button.</summary>
    protected override void Enabled()
    {
        Listen(BCMsgID.UI_AUTO_COMBAT, SetMode);
        SetMode();
    }

    public void Init() => SetMode();

    public void SetMode()
    {
        if (InGameManager.Instance is not { } world) return;
        TRAutoCombat?.IsEnabled = world.mAUTO_COMBAT_STATE;
        var isOutlaw = !world.mAUTO_COMBAT_STATE && world.pvpMode == PVPMODE.CAO;
        if (world.mAUTO_COMBAT_STATE || world.pvpMode is PVPMODE.CAO or PVPMODE.PEACE)
        {
            Sp_Mode?.SpriteName = isOutlaw ? "UI_ICON_A_CAO" : "UI_ICON_AUTO";
            Sp_AutoArrow?.SpriteName = isOutlaw ? "" : "UI_ICON_AUTO_ARROW";
            Sp_AutoArrow?.Object.LocalScale = Vector3.One * (isOutlaw ? 0.8f : 1);
        }
        Obj_Cao?.Hide();
    }

    public void OnPressAutoCombat()
    {
        if (InGameManager.Instance is not null) (isPressButton, PressStartTime) = (true, Clock.Time);
    }

    protected override void Step()
    {
        if (!isPressButton) return;
        if (IsOutlaw) EndPress();
        else if (Clock.Time - PressStartTime > ChangeCaoModeTime)
        {
            (isPressButton, PressStartTime) = (false, 0);
            InputManager.Instance?.IsPressAuto = true;
            Obj_Cao?.Show();
        }
    }

    public void OnReleaseAutoCombat()
    {
        if (InputManager.Instance is not { IsPressAuto: true } && UIInGame.Instance is { } hud)
        {
            if (IsOutlaw) S02_NETWORK_OBJECT.Instance.T_OUTLAW_STATE(0);
            else
            {
                hud.OnClickAutoCombat();
                if (InGameManager.Instance is { mAUTO_COMBAT_STATE: true }) hud.OfferAutoCombatTutorial();
            }
        }
        EndPress();
    }

    void EndPress()
    {
        (isPressButton, PressStartTime) = (false, 0);
        InputManager.Instance?.IsPressAuto = false;
    }

    /// <summary>Asks whether to become an outlaw. The first time explains what that is.</summary>
    public void OnClickCao()
    {
        if (InGameManager.Instance is { pvpMode: PVPMODE.CAO }) return;
        Obj_Cao?.Hide();
        if (IsOutlaw) return;
        if (Preferences.GetInt("CaoComment") == 0)
        {
            Preferences.Set("CaoComment", 1);
            UIInGame.Instance?.OnClickOutlaw();
        }
        else S02_NETWORK_OBJECT.Instance.T_OUTLAW_STATE(1);
    }

    public void OnClickManual()
    {
        if (!IsOutlaw) UIInGame.Instance?.OnClickAutoCombat();
    }
}
