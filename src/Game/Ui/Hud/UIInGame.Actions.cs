namespace Vantor.Game;

/// <summary>The buttons that make the character do something.</summary>
public sealed partial class UIInGame
{
    const int Click = 3;

    public void OnClickNormalATTACK() => Act(static actions => actions.ACT_NORMAL_ATK());
    public void OnClickLJump() => Act(static actions => actions.ACT_LJUMP());
    public void OnClickDICE() => Act(static actions => actions.ACT_DICE());
    public void OnClickItemPickUp() => Act(static actions => actions.ACT_PICKUP());
    public void OnClickEmotionGreet() => Act(static actions => actions.ACT_GREET());
    public void OnClickEmotionChargeSign() => Act(static actions => actions.ACT_CHARGE_SIGN());
    public void OnClickEmotionCheer() => Act(static actions => actions.ACT_CHEER());
    public void OnClickEmotionSitDown() => Act(static actions => actions.ACT_SITDOWN());
    public void OnClickEmotionDrink() => Act(static actions => actions.ACT_DRINK());
    public void OnClickAutoCombat() => Act(static actions => actions.ACT_AUTOCOMBAT());

    public void OnClickSJump()
    {
        if (UtilitySetting.Check_SiegeZone()) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10714);
        else Act(static actions => actions.ACT_SJUMP());
    }

    static void Act(Action<InputManager> action)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        if (InputManager.Instance is { } actions) action(actions);
    }

    public void Onclick_ChangeTarget() => InGameManager.Instance?.SetMenuTarget();

    /// <summary>The camera can be fixed: then it turns only sideways, and keeps its distance.</summary>
    public void OnClickCamFixRotBtn()
    {
        if (InGameManager.Instance?.MainCamObj is not { } camera) return;
        camera.SetFixCameraMode();
        if (camera.IsFixedRotateY) S01_GLOBAL_OBJECT.Instance.SaveInGameCameraInfo(camera.CurrentDistance, camera.CurrentRotation);
        Preferences.Set("CAM_FIX_ENALBE", camera.IsFixedRotateY ? 1 : 0);
    }
}
