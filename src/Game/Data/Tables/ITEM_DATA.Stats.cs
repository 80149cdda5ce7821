using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>An item's columns by the stat that they are about.</summary>
public partial struct ITEM_DATA
{
    const int SetStep = 3;                       // only these items have set bonuses

    /// <summary>What the item itself gives; 0 for a stat that items do not have.</summary>
    public readonly int Get(E_STAT_TYPE stat) => stat switch
    {
        E_STAT_TYPE.E1_Stat_Helth => mVitality,
        E_STAT_TYPE.E2_Stat_Ki => mKi,
        E_STAT_TYPE.E3_Stat_Power => mStrength,
        E_STAT_TYPE.E4_Stat_Agility => mWisdom,
        E_STAT_TYPE.E5_AttackPower => mAttackPower,
        E_STAT_TYPE.E6_Defense => mDefensePower,
        E_STAT_TYPE.E7_AttackSuccess => mAttackSuccess,
        E_STAT_TYPE.E8_Evasion => mAttackBlock,
        E_STAT_TYPE.E9_ElementalPower => mElementAttackPower,
        E_STAT_TYPE.E10_ElementalDefense => mElementDefensePower,
        E_STAT_TYPE.E11_Critical => mCritical,
        E_STAT_TYPE.E21_C_Stamina => mStamina,
        E_STAT_TYPE.E22_C_Mana => mMana,
        _ => 0,
    };

    /// <summary>What an improvement brings at its thresholds: the highest that it reached counts.</summary>
    public readonly int GetSetValue(E_STAT_TYPE stat, int improve)
    {
        var (thresholds, values) = SetBonus(stat);
        var reached = Reached(thresholds, improve);
        return reached < 0 ? 0 : values[reached];
    }

    /// <summary>
    /// The last threshold that the improvement reached, from 0, with the next one and what it brings. Also 0 when it reached
    /// none yet; the next one is the first then. What does not exist is -1.
    /// </summary>
    public readonly int GetSetLevel(E_STAT_TYPE stat, int improve, out int nextLimit, out int nextPower)
    {
        (nextLimit, nextPower) = (-1, -1);
        var (thresholds, values) = SetBonus(stat);
        var reached = Reached(thresholds, improve);
        if (reached < 0 && thresholds is [] or [0, ..]) return -1;
        if (reached + 1 < thresholds.Length) (nextLimit, nextPower) = (thresholds[reached + 1], values[reached + 1]);
        return Math.Max(reached, 0);
    }

    /// <summary>A bonus of the set that no improvement changes.</summary>
    public readonly int GetFixedValue(E_STAT_TYPE stat) => mStep != SetStep ? 0 : stat switch
    {
        E_STAT_TYPE.E5_AttackPower => mAbilityFix[0],
        E_STAT_TYPE.E6_Defense => mAbilityFix[1],
        E_STAT_TYPE.E7_AttackSuccess => mAbilityFix[2],
        E_STAT_TYPE.E8_Evasion => mAbilityFix[3],
        E_STAT_TYPE.E9_ElementalPower => mAbilityFix[4],
        E_STAT_TYPE.E10_ElementalDefense => mAbilityFix[5],
        E_STAT_TYPE.E21_C_Stamina => mAbilityFix[6],
        E_STAT_TYPE.E11_Critical => mAbilityFix[7],
        E_STAT_TYPE.E22_C_Mana => mAbilityFix[8],
        _ => 0,
    };

    readonly (int[] Thresholds, int[] Values) SetBonus(E_STAT_TYPE stat) => mStep != SetStep ? ([], []) : stat switch
    {
        E_STAT_TYPE.E5_AttackPower => (mAttackPowerSET, mAttackPowerSETVAL),
        E_STAT_TYPE.E6_Defense => (mDefensePowerSET, mDefensePowerSETVAL),
        E_STAT_TYPE.E7_AttackSuccess => (mAttackSuccessSET, mAttackSuccessSETVAL),
        E_STAT_TYPE.E8_Evasion => (mAttackBlockSET, mAttackBlockSETVAL),
        E_STAT_TYPE.E9_ElementalPower => (mElementAttackPowerSET, mElementAttackPowerSETVAL),
        E_STAT_TYPE.E10_ElementalDefense => (mElementDefensePowerSET, mElementDefensePowerSETVAL),
        E_STAT_TYPE.E21_C_Stamina => (mStaminaSET, mStaminaSETVAL),
        _ => ([], []),
    };

    /// <summary>The place of the last threshold that an improvement has reached, or -1. A threshold of 0 is none.</summary>
    static int Reached(int[] thresholds, int improve)
    {
        var last = thresholds.Length - 1;
        while (last >= 0 && (thresholds[last] == 0 || thresholds[last] > improve)) last--;
        return last;
    }
}
