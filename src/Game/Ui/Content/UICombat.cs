using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The score of a battle, over the fight: that of the tribes within a span of levels, that for the dragon's valley, or the storm of a
/// castle. Whoever hides it ends it; the next battle makes a new one.
/// </summary>
public sealed partial class UICombat : UIObj
{
    public SceneObject? Grp_LevelCombat;

    /// <summary>The group of widgets for the dragon's valley, and for castles.</summary>
    public SceneObject? Grp_DragonCombat;

    public override void Initialize(int depth)
    {
        setData(E_SCENE_TYPE.PLAY, Object);
        if (!S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_404)) OBJ_VagabondScore?.Hide();
        base.Initialize(depth);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_LEVEL_COMBAT_END_TIME_SECOND, OnServer_LevelCombat_RemainTime);
        Listen(BCMsgID.SERVER_R_LEVEL_COMBAT_POINT, OnServer_LevelCombat_Refresh_Score);
        Listen(BCMsgID.SERVER_R_LEVEL_COMBAT_END, OnServer_LevelCombat_End);

        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_END_TIME_SECOND, OnServer_DragonCombat_RemainTime);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START, OnServer_DragonCombat_Occupation_Start);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_PROGRESS, OnServer_DragonCombat_Occupation_RemainTime);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_FAIL, OnServer_DragonCombat_Occupation_Fail);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_SUCESS, OnServer_DragonCombat_Occupation_Sucess);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_TIMEOUT_END, OnServer_DragonCombat_Occupation_Fail_GameOver);

        Listen(BCMsgID.SERVER_R_SIEGE_CAPTURE_TIME, OnServer_R_Siege_Occupation_RemainTime);
        Listen(BCMsgID.SERVER_R_SIEGE_CAPTURE_STATE, OnServer_R_Siege_Occuption_State_Change);
    }

    protected override void Disabled()
    {
        UIController.Instance?.RemoveCurrentSceneUIPrefabs(this);
        Object.SafeDestroy();
    }

    /// <summary>Says what the score is of. To be called before each opening.</summary>
    public void SetType(E_COMBAT_TYPE type)
    {
        if (type is not (E_COMBAT_TYPE.LEVEL_COMBAT or E_COMBAT_TYPE.DRAGON_COMBAT or E_COMBAT_TYPE.SIEGE_COMBAT)) return;
        var isOfLevels = type == E_COMBAT_TYPE.LEVEL_COMBAT;
        SET_ACTIVE_GAMEOBJECT(isOfLevels, Grp_LevelCombat);
        SET_ACTIVE_GAMEOBJECT(!isOfLevels, Grp_DragonCombat);
        if (isOfLevels) LevelCombatRankInfo = [new(), new(), new()];
        else SetGaugeText(Dragon_MaxTime);
        if (type == E_COMBAT_TYPE.SIEGE_COMBAT) LB_Dragon_RemainTime?.Object.Hide();
    }

    public override void ActivateUI()
    {
        const int longest = 6000;                            // seconds, until the server says better
        base.ActivateUI();
        Grp_Result?.Hide();
        ResetScore();
        ResetRank();
        OnServer_LevelCombat_RemainTime(longest);
        Dragon_Gauge?.Hide();
        LB_Dragon_RemainTime?.Object.Hide();
    }

    static void ShowTime(Label? label, int seconds) =>
        SetSkillOptionData_FixColor(label, Format.Text("{0:D2}:{1:D2}", seconds / 60, seconds % 60), true);
}
