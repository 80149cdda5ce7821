/*
 * Reads costume options out of packed decimal numbers and keeps no state of its own. For the eight
 * basic options CostumePlace turns a stat into a digit and a limit, CostumeDigit takes that digit
 * out of the experience, and the grade is returned as it is or scaled by CostumeOption. The three
 * extra options skip CostumePlace: they name their digit of the safe date themselves and look up
 * its worth in a small switch. An item that is no costume has 0 for every digit, so all its
 * options come out as 0.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Costumes. The table knows nothing of their options: the digits of an item's experience are the grades of eight, those of
/// its safe date three more.
/// </summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>
    /// Both ends count, which makes 24 items. A costume with a number outside this range would have
    /// all its options read as 0.
    /// </summary>
    public bool IsCostumeItem(int tItemIndex) => tItemIndex is >= 6181 and <= 6204;

    /// <summary>
    /// This and the seven below return the bare grade, a single digit, and not what it is worth;
    /// the methods that take an improvement give that.
    /// </summary>
    public float GetCostumeAttackPowerUp(int tItemIndex, int tItemExperience) =>
        CostumeGrade(E_STAT_TYPE.E5_AttackPower, tItemIndex, tItemExperience);
    public float GetCostumeDefensePowerUp(int tItemIndex, int tItemExperience) => CostumeGrade(E_STAT_TYPE.E6_Defense, tItemIndex, tItemExperience);
    public float GetCostumeLifeUp(int tItemIndex, int tItemExperience) => CostumeGrade(E_STAT_TYPE.E21_C_Stamina, tItemIndex, tItemExperience);
    public float GetCostumeManaUp(int tItemIndex, int tItemExperience) => CostumeGrade(E_STAT_TYPE.E22_C_Mana, tItemIndex, tItemExperience);
    public float GetCostumeAttackSuccessUp(int tItemIndex, int tItemExperience) =>
        CostumeGrade(E_STAT_TYPE.E7_AttackSuccess, tItemIndex, tItemExperience);
    public float GetCostumeAttackBlockUp(int tItemIndex, int tItemExperience) => CostumeGrade(E_STAT_TYPE.E8_Evasion, tItemIndex, tItemExperience);
    public float GetCostumeElementAttackPowerUp(int tItemIndex, int tItemExperience) =>
        CostumeGrade(E_STAT_TYPE.E9_ElementalPower, tItemIndex, tItemExperience);
    public float GetCostumeElementDefensePowerUp(int tItemIndex, int tItemExperience) =>
        CostumeGrade(E_STAT_TYPE.E10_ElementalDefense, tItemIndex, tItemExperience);

    /// <summary>
    /// The cast cuts off the fraction after the whole product is made, so 12.9 becomes 12.
    /// </summary>
    public int Get_CostumeAttackPower(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E5_AttackPower, itemIndex, tItemExperience, improve);
    public int Get_CostumeDefense(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E6_Defense, itemIndex, tItemExperience, improve);
    public int Get_CostumeLife(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E21_C_Stamina, itemIndex, tItemExperience, improve);
    public int Get_CostumeMana(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E22_C_Mana, itemIndex, tItemExperience, improve);
    public int Get_CostumeAttackSuccess(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E7_AttackSuccess, itemIndex, tItemExperience, improve);
    public int Get_CostumeAttackBlock(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E8_Evasion, itemIndex, tItemExperience, improve);
    public int Get_CostumeElementAttackPower(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E9_ElementalPower, itemIndex, tItemExperience, improve);
    public int Get_CostumeElementDefensePower(int itemIndex, int tItemExperience, int improve) =>
        (int)CostumeOption(E_STAT_TYPE.E10_ElementalDefense, itemIndex, tItemExperience, improve);

    /// <summary>
    /// The digit is that of the hundred millions: a safe date of 250000000 has grade 2 and gives 1.
    /// Grades above 3 give nothing.
    /// </summary>
    public float GetCostumeCritical(int tItemIndex, int tItemSafeDate) =>
        CostumeDigit(tItemIndex, tItemSafeDate, 8) switch { 1 => 0.5f, 2 => 1, 3 => 2, _ => 0 };
    public float Get_CostumeCriticalPower(int tItemIndex, int tItemSafeDate) => GetCostumeCritical(tItemIndex, tItemSafeDate);
    public int Get_CostumeAddDefensePower(int tItemIndex, int tItemSafeDate) =>
        CostumeDigit(tItemIndex, tItemSafeDate, 7) switch { 1 => 100, 2 => 200, 3 => 400, _ => 0 };
    public float GetCostumeAddDefensePowerUp(int tItemIndex, int tItemSafeDate) => Get_CostumeAddDefensePower(tItemIndex, tItemSafeDate);
    public int GetCostumeStunDefense(int tItemIndex, int tItemSafeDate) =>
        CostumeDigit(tItemIndex, tItemSafeDate, 6) switch { 1 => 2, 2 => 4, 3 => 8, _ => 0 };
    public float Get_CostumeStunDefensePower(int tItemIndex, int tItemSafeDate) => GetCostumeStunDefense(tItemIndex, tItemSafeDate);

    /// <summary>How many options a costume shows. Life and mana count double at grade 2, and not at all above it.</summary>
    public int GET_MAX_COSTUME_OptionCount(int tItemIndex, int tItemExperience, int tItemSafeData)
    {
        var count = 0;
        // For example, experience 100200000 has a 1 at place 8, which counts once here, and a 2 at
        // place 5, which counts twice below. With safe date 300000000 one more is added, which
        // makes 4. The most possible is 6 + 4 + 3 = 13.
        foreach (var place in (ReadOnlySpan<int>)[1, 2, 3, 4, 7, 8])
            if (CostumeDigit(tItemIndex, tItemExperience, place) >= 1) count++;
        foreach (var place in (ReadOnlySpan<int>)[5, 6])
            count += CostumeDigit(tItemIndex, tItemExperience, place) switch { 1 => 1, 2 => 2, _ => 0 };
        // These places are read from the safe date, not from the experience, and only grades that
        // the lookups above give a value for are counted.
        foreach (var place in (ReadOnlySpan<int>)[6, 7, 8])
            if (CostumeDigit(tItemIndex, tItemSafeData, place) is >= 1 and <= 3) count++;
        return count;
    }

    /// <summary>What an option is worth at an improvement.</summary>
    internal float CostumeOption(E_STAT_TYPE stat, int itemIndex, int experience, int improve)
    {
        // This comes before the check for a costume, so a stat without a place throws even for
        // other items.
        var (place, limit) = CostumePlace(stat);
        // The limit is a float, so the division keeps its fraction. Grade 2 at half the highest
        // improvement gives 2 × limit / 2, just the limit. The improvement is not capped here: a
        // higher one goes past the limit, and 0 gives 0.
        return CostumeDigit(itemIndex, experience, place) * (limit / MAX_IMPROVE_LIMIT_COSTUME_VALUE) * improve;
    }

    int CostumeGrade(E_STAT_TYPE stat, int itemIndex, int experience) => CostumeDigit(itemIndex, experience, CostumePlace(stat).Place);

    /// <summary>The digit of an option, counted from the right, and what the highest improvement makes of one grade.</summary>
    static (int Place, float Limit) CostumePlace(E_STAT_TYPE stat) => stat switch
    {
        E_STAT_TYPE.E5_AttackPower => (8, LIMIT_COSTUME_OPTION_ATK_POWER),
        E_STAT_TYPE.E6_Defense => (7, LIMIT_COSTUME_OPTION_DEF_POWER),
        E_STAT_TYPE.E21_C_Stamina => (6, LIMIT_COSTUME_OPTION_HP_POWER),
        E_STAT_TYPE.E22_C_Mana => (5, LIMIT_COSTUME_OPTION_MP_POWER),
        E_STAT_TYPE.E7_AttackSuccess => (4, LIMIT_COSTUME_OPTION_ATK_SUCCESS_POWER),
        E_STAT_TYPE.E8_Evasion => (3, LIMIT_COSTUME_OPTION_ATK_BLOCK_POWER),
        E_STAT_TYPE.E9_ElementalPower => (2, LIMIT_COSTUME_OPTION_ELE_ATK_POWER),
        E_STAT_TYPE.E10_ElementalDefense => (1, LIMIT_COSTUME_OPTION_ELE_DEF_POWER),
        _ => throw new ArgumentOutOfRangeException(nameof(stat), stat, "Costumes do not have this option"),
    };

    /// <summary>
    /// Places count from 0, the last digit. Places 1 to 8 are in use, so the last digit of either
    /// number is not read by any option.
    /// </summary>
    int CostumeDigit(int itemIndex, int packed, int place)
    {
        if (!IsCostumeItem(itemIndex)) return 0;
        // Each round drops the last digit: for 120000000 and place 7, seven rounds leave 12, and
        // the remainder is 2.
        for (; place > 0; place--) packed /= 10;
        return packed % 10;
    }
}
