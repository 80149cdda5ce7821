namespace Vantor.Game;

/// <summary>What a skill does at the grade that a character has reached.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public int GetManaSize(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mMana);
    public int GetStunAttack(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mStunAttack);
    public int GetStunDefense(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mStunDefense);
    public int GetBuffTime(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mBuffTime);
    public int GetDamageUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mChargingDamageUp);
    public int GetAttackPowerUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mAttackPowerUp);
    public int GetDefensePowerUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mDefensePowerUp);
    public int GetAttackSuccessUp(int tSkillNumber, int tSkillGrade) =>
        AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mAttackSuccessUp);
    public int GetAttackBlockUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mAttackBlockUp);
    public int GetElementAttackPowerUp(int tSkillNumber, int tSkillGrade) =>
        AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mElementAttackPowerUp);
    public int GetElementDefensePowerUp(int tSkillNumber, int tSkillGrade) =>
        AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mElementDefensePowerUp);
    public int GetMoveSpeedUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mMoveSpeedUp);
    public int GetShieldLifeUp(int tSkillNumber, int tSkillGrade) => AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mShieldLifeUp);
    public int GetDestroyShieldUp(int tSkillNumber, int tSkillGrade) =>
        AtGrade(tSkillNumber, tSkillGrade, mSKILL_INFO[tSkillNumber].mDestroyShieldUp);

    public int GetApplyElementAttackPower(int tSkillNumber, int tSkillGrade)
    {
        ref readonly var skill = ref mSKILL_INFO[tSkillNumber];
        return skill.mAttackInfo[0, 1] + (int)Gain(skill, tSkillGrade, skill.mAttackInfo[0, 1], skill.mAttackInfo[1, 1]);
    }

    public float GetApplyAttackPower(int tSkillNumber, int tSkillGrade)
    {
        ref readonly var skill = ref mSKILL_INFO[tSkillNumber];
        return skill.mAttackInfo[0, 0] + Gain(skill, tSkillGrade, skill.mAttackInfo[0, 0], skill.mAttackInfo[1, 0]);
    }

    /// <summary>What a skill adds to critical hits. The value is rounded, unlike the others: a half goes to the even neighbour.</summary>
    public int GetCriticalUp(int tSkillNumber, int tSkillGrade)
    {
        ref readonly var skill = ref mSKILL_INFO[tSkillNumber];
        return skill.mCriticalUp[0] + (int)MathF.Round(Gain(skill, tSkillGrade, skill.mCriticalUp[0], skill.mCriticalUp[1]));
    }

    /// <summary>Metres a second that a skill makes its user run.</summary>
    public float GetRunSpeed(int tSkillNumber, int tSkillGrade)
    {
        ref readonly var skill = ref mSKILL_INFO[tSkillNumber];
        if (tSkillGrade <= skill.mNeedLearnPoint) return skill.mFastRunSpeed[0] * 0.1f;
        return AtGrade(tSkillNumber, tSkillGrade, skill.mFastRunSpeed) / 10f;
    }

    /// <summary>Seconds between two recoveries: 20 when the skill is learned, 10 at its highest grade.</summary>
    public int GetLifeRecoveryTime(int tSkillNumber, int tSkillGrade) =>
        mSKILL_INFO.Has(tSkillNumber) ? 20 - (int)Gain(mSKILL_INFO[tSkillNumber], tSkillGrade, 0, 10) : 0;

    public int GetManaRecoveryTime(int tSkillNumber, int tSkillGrade) => GetLifeRecoveryTime(tSkillNumber, tSkillGrade);

    int AtGrade(int skill, int grade, int[] values) => values[0] + (int)Gain(mSKILL_INFO[skill], grade, values[0], values[1]);

    /// <summary>
    /// How far a value has come on its way from the first grade to the highest. It goes on beyond that, and may end a
    /// little below the last value: the share of one grade is taken first, in single precision.
    /// </summary>
    static float Gain(in SKILL_DATA skill, int grade, int first, int last)
    {
        if (grade <= skill.mNeedLearnPoint) return 0;
        if (skill.mMaxUpgradePoint == skill.mNeedLearnPoint) return last - first;
        return (grade - skill.mNeedLearnPoint) * ((float)(last - first) / (skill.mMaxUpgradePoint - skill.mNeedLearnPoint));
    }
}
