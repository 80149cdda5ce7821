/*
 * Gives out the raw columns of the skill table, one small getter for each value, and loads that
 * table. The methods that work out a value for a certain grade read the same mSKILL_INFO and
 * interpolate between the two ends that are handed out here. So the getters ending in 1 and 2 suit
 * a caller that wants the ends themselves, while one that has a grade should ask GetManaSize and
 * its like. The getters do not load the table on demand, so LOAD_SKILL_INFO_FROM_CSV has to run
 * before them.
 */
namespace Vantor.Game;

/// <summary>What the skills are. Of a pair, the first value holds at the grade at which a skill is learned, the second at its highest.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>
    /// Shared by the getters here, the grade calculations and GetAttackRadius. The property has no
    /// setter, so loading fills this same table instead of putting a new one in its place.
    /// </summary>
    public Table<SKILL_DATA> mSKILL_INFO { get; } = new();

    /// <summary>
    /// The two type values are not a first and a highest grade: the first is the kind of the skill,
    /// the second whom it works on. GET_TYPE_INFO_WITH_SKILL_DATA gives both at once and also tests
    /// that the skill exists.
    /// </summary>
    public int GET_TYPE_INFO_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mTypeInfo[0];
    public int GET_TYPE_INFO_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mTypeInfo[1];
    public int GET_TRIBE_INFO_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mTribeInfo[0];
    public int GET_TRIBE_INFO_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mTribeInfo[1];
    /// <summary>
    /// Ends of the line that GetManaSize follows. With 10 and 50 mana, a learn point of 1 and a
    /// maximum of 5, grade 3 costs 10 + 2 * (40 / 4) = 30.
    /// </summary>
    public int GET_MANA_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMana[0];
    public int GET_MANA_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMana[1];
    /// <summary>
    /// Stored in tenths: GetRunSpeed divides by 10, so 85 here means 8.5 metres a second.
    /// </summary>
    public int GET_FAST_RUN_SPEED_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mFastRunSpeed[0];
    public int GET_FAST_RUN_SPEED_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mFastRunSpeed[1];
    public int GET_STUN_ATTACK_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mStunAttack[0];
    public int GET_STUN_ATTACK_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mStunAttack[1];
    public int GET_STUN_DEFENSE_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mStunDefense[0];
    public int GET_STUN_DEFENSE_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mStunDefense[1];
    public int GET_BUFF_TIME_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mBuffTime[0];
    public int GET_BUFF_TIME_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mBuffTime[1];
    /// <summary>
    /// GetDamageUp is the method that interpolates this pair; its name leaves out the charging.
    /// </summary>
    public int GET_CHARGING_DAMAGE_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mChargingDamageUp[0];
    public int GET_CHARGING_DAMAGE_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mChargingDamageUp[1];
    public int GET_ATTACK_POWER_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackPowerUp[0];
    public int GET_ATTACK_POWER_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackPowerUp[1];
    public int GET_DEFENSE_POWER_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mDefensePowerUp[0];
    public int GET_DEFENSE_POWER_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mDefensePowerUp[1];
    public int GET_ATTACK_SUCCESS_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackSuccessUp[0];
    public int GET_ATTACK_SUCCESS_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackSuccessUp[1];
    public int GET_ATTACK_BLOCK_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackBlockUp[0];
    public int GET_ATTACK_BLOCK_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mAttackBlockUp[1];
    public int GET_ELEMENT_ATTACK_POWER_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mElementAttackPowerUp[0];
    public int GET_ELEMENT_ATTACK_POWER_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mElementAttackPowerUp[1];
    public int GET_ELEMENT_DEFENSE_POWER_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mElementDefensePowerUp[0];
    public int GET_ELEMENT_DEFENSE_POWER_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mElementDefensePowerUp[1];
    /// <summary>
    /// Between these two ends GetCriticalUp rounds, where the whole-number values made by AtGrade
    /// have their fraction cut off.
    /// </summary>
    public int GET_CRITICAL_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mCriticalUp[0];
    public int GET_CRITICAL_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mCriticalUp[1];
    public int GET_MOVE_SPEED_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMoveSpeedUp[0];
    public int GET_MOVE_SPEED_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMoveSpeedUp[1];
    public int GET_SHIELD_LIFE_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mShieldLifeUp[0];
    public int GET_SHIELD_LIFE_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mShieldLifeUp[1];
    public int GET_DESTROY_SHIELD_UP_1_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mDestroyShieldUp[0];
    public int GET_DESTROY_SHIELD_UP_2_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mDestroyShieldUp[1];

    public int GET_2D_DATA_NUMBER_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].m2DDataNumber;
    /// <summary>
    /// The grade at which the first value of a pair holds. At or below it the grade calculations
    /// add nothing to that value. GetNeedLearnPoint returns the same field, so keep the two alike.
    /// </summary>
    public int GET_NEED_LEARN_POINT_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mNeedLearnPoint;
    public int GetNeedLearnPoint(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mNeedLearnPoint;
    /// <summary>
    /// The grade at which the second value of a pair is reached. It is no upper bound in the
    /// calculations, which go on rising beyond it. GetMaxUpgradePoint returns the same field.
    /// </summary>
    public int GET_MAX_UPGRADE_POINT_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMaxUpgradePoint;
    public int GetMaxUpgradePoint(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mMaxUpgradePoint;
    /// <summary>
    /// Raw tenths of a metre. GetAttackRadius multiplies by 0.1, so 35 here reaches 3.5 metres
    /// there.
    /// </summary>
    public int GET_RADIUS_WITH_SKILL_DATA(int tSkillNumber) => mSKILL_INFO[tSkillNumber].mRadius;

    /// <summary>
    /// The digit in the name picks the row, first or highest grade, and tSort picks the column,
    /// counted from 1. A tSort of 0 or one past the last column gives 0 instead of an exception.
    /// </summary>
    public int GET_RECOVER_INFO_1_WITH_SKILL_DATA(int tSkillNumber, int tSort) => Cell(mSKILL_INFO[tSkillNumber].mRecoverInfo, 0, tSort);
    public int GET_RECOVER_INFO_2_WITH_SKILL_DATA(int tSkillNumber, int tSort) => Cell(mSKILL_INFO[tSkillNumber].mRecoverInfo, 1, tSort);
    /// <summary>
    /// Column 1 is the attack power that GetApplyAttackPower uses, column 2 the element attack
    /// power of GetApplyElementAttackPower. Those methods index the grid from 0, so tSort 2 here is
    /// their column 1.
    /// </summary>
    public int GET_ATTACK_INFO_1_WITH_SKILL_DATA(int tSkillNumber, int tSort) => Cell(mSKILL_INFO[tSkillNumber].mAttackInfo, 0, tSort);
    public int GET_ATTACK_INFO_2_WITH_SKILL_DATA(int tSkillNumber, int tSort) => Cell(mSKILL_INFO[tSkillNumber].mAttackInfo, 1, tSort);

    /// <summary>Kind of a skill, and whom it works on; both are -1 for a skill that does not exist.</summary>
    public void GET_TYPE_INFO_WITH_SKILL_DATA(int tSkillNumber, out int type0, out int type1) =>
        (type0, type1) = mSKILL_INFO.Has(tSkillNumber) && mSKILL_INFO[tSkillNumber].mTypeInfo is [var first, var second] ? (first, second)
            : (-1, -1);

    /// <summary>
    /// The Has test comes first, so a skill that does not exist gives an empty name and Named is
    /// not called for it.
    /// </summary>
    public string GET_NAME_WITH_SKILL_DATA(int tSkillNumber) =>
        mSKILL_INFO.Has(tSkillNumber) ? Named(mSKILL_INFO[tSkillNumber].mName) : "";

    /// <summary>
    /// Makes no Has test of its own, unlike the name; the line number goes to Line unchanged.
    /// </summary>
    public string GET_DESCRIPTION_WITH_SKILL_DATA(int tSkillNumber, int tLineNumber) =>
        Line(mSKILL_INFO[tSkillNumber].mDescription, tLineNumber);

    /// <summary>A cell of a small grid, its column counted from 1; 0 outside it.</summary>
    static int Cell(int[,] grid, int row, int column) =>
        row >= 0 && row < grid.GetLength(0) && column > 0 && column <= grid.GetLength(1) ? grid[row, column - 1] : 0;

    /// <summary>
    /// Loads into the existing mSKILL_INFO under the table name SKILL_INFO.
    /// </summary>
    void LOAD_SKILL_INFO_FROM_CSV() => TableFile.Load(mSKILL_INFO, "SKILL_INFO");
}
