namespace Vantor.Game;

/// <summary>The place of the dragon shows how the battle for it goes.</summary>
public sealed class YongpokjinObjectManager : ZoneObjectManager
{
    const int BattleRuns = 2;

    /// <summary>The effects of the battle: while it runs, when somebody begins to take the place, while he does, and when he has it.</summary>
    public SceneObject? Eff_Yongpokjin, Eff_Yongpokjin_Start, Eff_Yongpokjin_Loop, Eff_Yongpokjin_End;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START, OnServer_DragonCombat_Occupation_Start);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_FAIL, OnServer_DragonCombat_Occupation_Fail);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_PROGRESS, OnServer_DragonCombat_Occupation_RemainTime);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_SUCESS, OnServer_DragonCombat_Occupation_Sucess);
        Listen(BCMsgID.SERVER_R_DRAGON_COMBAT_TIMEOUT_END, OnServer_DragonCombat_Occupation_Fail);
        if (S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeOccupationBattleState == BattleRuns) Eff_Yongpokjin?.Show();
    }

    public void OnServer_DragonCombat_Occupation_Start()
    {
        Eff_Yongpokjin_End?.Hide();                                      // so that it burns again for the next winner
        Eff_Yongpokjin_Start?.Show();
    }

    public void OnServer_DragonCombat_Occupation_RemainTime(int remainTime) => Eff_Yongpokjin_Loop?.Show();

    public void OnServer_DragonCombat_Occupation_Fail()
    {
        Eff_Yongpokjin_Start?.Hide();
        Eff_Yongpokjin_Loop?.Hide();
    }

    public void OnServer_DragonCombat_Occupation_Sucess()
    {
        OnServer_DragonCombat_Occupation_Fail();                         // nobody takes the place any more
        Eff_Yongpokjin_End?.Show();
    }
}
