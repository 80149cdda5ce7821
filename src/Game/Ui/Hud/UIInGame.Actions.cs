/*
 * Turns taps on the screen into calls on InputManager, the skill bar, the target menu and the
 * camera. The action buttons hand a delegate to Act, which plays the click sound and runs it if
 * there is an InputManager. Skill buttons pass through ActIfLearned first, which ends in Act or in
 * a message. The camera buttons bypass both and show the mode that the camera reports after the
 * switch.
 */
using static Vantor.Game.UtilitySetting;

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

    public void OnClickBuffSkill()
    {
        var (tables, tribe) = (S03_DATA_OBJECT.Instance, CurrentAvatar.mTribe[0]);
        // Either skill is enough: the weapon's is tried first, then the one common to the tribe.
        ActIfLearned(static actions => actions.ACT_BUFFSKILL(), tables.GetWeaponBuffSkillIndex(tribe, CurrentAvatar.mWeapon),
            tables.GetTribeCommonBuffSkillIndex(tribe));
    }

    public void OnClick_HighclassBuffSkill() => ActIfLearned(static actions => actions.ACT_HIGH_BUFFSKILL(), 83, 105);

    public void OnClickChargingSKill() =>
        ActIfLearned(static actions => actions.ACT_CHARGINGSKILL(), S03_DATA_OBJECT.Instance.GetDamageSkillIndex(CurrentAvatar.mTribe[0]));

    static void ActIfLearned(Action<InputManager> action, params ReadOnlySpan<int> skills)
    {
        // The first learned skill ends the search, so the action runs at most once. With 83 and
        // 105, of which just 105 is learned, the loop passes 83, acts on 105 and returns before
        // the message.
        foreach (var skill in skills)
            if (HasSkill(skill))
            {
                Act(action);
                return;
            }
        // Act plays the click itself, so it is played here for a refusal alone; one tap gives one
        // click.
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Global.SHOW_MESSAGE_1(10715);                                // not learned
    }

    static void Act(Action<InputManager> action)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        if (InputManager.Instance is { } actions) action(actions);
    }

    public void OnClickSkillPageL() => UISkillBtns?.OnSkillChange(1);

    public void OnClickSkillPageR() => UISkillBtns?.OnSkillChange(0);

    public void Onclick_ChangeTarget() => InGameManager.Instance?.SetMenuTarget();

    /// <summary>Fixes the camera, or frees it: a fixed one turns only sideways, and keeps its distance.</summary>
    public void OnClickCamFixRotBtn()
    {
        if (InGameManager.Instance?.MainCamObj is not { } camera) return;
        // Must come before IsFixedRotateY is read: the marker, the saved view and the preference
        // below all follow the mode after the switch.
        camera.SetFixCameraMode();
        Obj_CameraFixOff?.IsActive = camera.IsFixedRotateY;
        if (camera.IsFixedRotateY) S01_GLOBAL_OBJECT.Instance.SaveInGameCameraInfo(camera.CurrentDistance, camera.CurrentRotation);
        // The setting is stored under this exact spelling; with another one the player's choice
        // would be lost.
        Preferences.Set("CAM_FIX_ENALBE", camera.IsFixedRotateY ? 1 : 0);
    }

    /// <summary>Fixes the camera or frees it, by the button of a war of tribes, which does not keep that.</summary>
    public void OnClickCamFixRotBtn2()
    {
        if (InGameManager.Instance?.MainCamObj is not { } camera) return;
        camera.SetFixCameraMode();
        Obj_CameraFixOff_2?.IsActive = camera.IsFixedRotateY;
    }
}
