/*
 * Looks up a character's base values by level in a table loaded from LEVEL_INFO. Each method reads
 * one field of the level's row, except the one for critical hits, which needs no table.
 */
namespace Vantor.Game;

/// <summary>What characters have at each level without any equipment.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<LEVEL_DATA> mLEVEL_INFO { get; } = new();

    public int GET_LIFE_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mLife;
    public int GET_MANA_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mMana;
    public int GET_ATTACK_POWER_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mAttackPower;
    public int GET_DEFENSE_POWER_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mDefensePower;
    public int GET_ATTACK_SUCCESS_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mAttackSuccess;
    public int GET_ATTACK_BLOCK_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mAttackBlock;
    public int GET_ELEMENT_ATTACK_POWER_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mElementAttackPower;
    public int GET_ELEMENT_DEFENSE_POWER_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mElementDefensePower;
    /// <summary>
    /// The key is the level itself, and the value is returned as stored, without summing over lower
    /// levels.
    /// </summary>
    public int GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(int tLevel) => mLEVEL_INFO[tLevel].mLevelUpExperience;

    /// <summary>Critical hits that a level brings: always 0, as they come from equipment alone.</summary>
    public int GET_CRITICAL_WITH_LEVEL_DATA(int tLevel) => 0;

    /// <summary>
    /// Has to run before the lookups above can find any level.
    /// </summary>
    void LOAD_LEVEL_INFO_FROM_CSV() => TableFile.Load(mLEVEL_INFO, "LEVEL_INFO");
}
