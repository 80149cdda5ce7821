/*
 * Answers how much an item adds to a stat through its set bonus and through its fixed bonus.
 * Callers pick a method by stat; each one only supplies the matching E_STAT_TYPE value and hands
 * the work to the item's row in mITEM_INFO. Set values and set levels depend on how far the item
 * is improved, fixed values do not. Value methods take the whole ITEM_FACTOR, level methods a bare
 * item index and improvement, so a level can be asked for without an item record. Nothing is
 * stored here, so mITEM_INFO has to be loaded first.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What items of the third step give beyond their own values.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>
    /// The seven set values differ only in the stat they pass to SetValue. A wrong constant here
    /// would still compile and quietly return another stat's bonus, so check the name against the
    /// constant when adding one.
    /// </summary>
    public int GET_STAMINA_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E21_C_Stamina, ref item);
    public int GET_ATTACK_POWER_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E5_AttackPower, ref item);
    public int GET_DEFENSE_POWER_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E6_Defense, ref item);
    public int GET_ATTACK_SUCCESS_POWER_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E7_AttackSuccess, ref item);
    /// <summary>
    /// What the method names call attack block is the stat E8_Evasion, here as well as in the level
    /// and fixed methods.
    /// </summary>
    public int GET_ATTACK_BLOCK_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E8_Evasion, ref item);
    public int GET_ELEMENT_ATTACK_POWER_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E9_ElementalPower, ref item);
    public int GET_ELEMENT_DEFENSE_POWER_SET_VAL(ref ITEM_FACTOR item) => SetValue(E_STAT_TYPE.E10_ElementalDefense, ref item);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_STAMINA_POWER_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E21_C_Stamina, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_ATTACK_POWER_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E5_AttackPower, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_DEFENSE_POWER_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E6_Defense, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_ATTACK_SUCCESS_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E7_AttackSuccess, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_ATTACK_BLOCK_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E8_Evasion, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_ELEMENT_ATTACK_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E9_ElementalPower, improve, out nextLimit, out nextPower);

    /// <inheritdoc cref="ITEM_DATA.GetSetLevel"/>
    public int GET_ELEMENT_DEFENSE_SET_LEVEL(int itemIndex, int improve, out int nextLimit, out int nextPower) =>
        mITEM_INFO[itemIndex].GetSetLevel(E_STAT_TYPE.E10_ElementalDefense, improve, out nextLimit, out nextPower);

    /// <summary>
    /// The fixed values go through FixedValue, so two items with the same index give the same
    /// number whatever their improvement.
    /// </summary>
    public int GET_ABILITY_FIX_ATTACK_POWER_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E5_AttackPower, ref item);
    public int GET_ABILITY_FIX_DEFFENCE_POWER_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E6_Defense, ref item);
    public int GET_ABILITY_FIX_ATTACK_SUCCESS_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E7_AttackSuccess, ref item);
    public int GET_ABILITY_FIX_ATTACK_BLOCK_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E8_Evasion, ref item);
    public int GET_ABILITY_FIX_ELEMENT_POWER_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E9_ElementalPower, ref item);
    public int GET_ABILITY_FIX_ELEMENT_DEFENCE_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E10_ElementalDefense, ref item);
    /// <summary>
    /// Life reads E21_C_Stamina, the same stat that the stamina set value uses.
    /// </summary>
    public int GET_ABILITY_FIX_LIFE_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E21_C_Stamina, ref item);
    /// <summary>
    /// Critical and mana have a fixed value only; no set value or set level is offered for them in
    /// this group.
    /// </summary>
    public int GET_ABILITY_FIX_CRITICAL_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E11_Critical, ref item);
    public int GET_ABILITY_FIX_MANA_SET_VAL(ref ITEM_FACTOR item) => FixedValue(E_STAT_TYPE.E22_C_Mana, ref item);

    /// <summary>
    /// The index picks the row and the improvement picks the value within it. The item comes by ref
    /// but is only read.
    /// </summary>
    int SetValue(E_STAT_TYPE stat, ref ITEM_FACTOR item) => mITEM_INFO[item.mIndex].GetSetValue(stat, item.mImprove);

    /// <summary>
    /// Takes the item as SetValue does, though only mIndex is used; mImprove plays no part.
    /// </summary>
    int FixedValue(E_STAT_TYPE stat, ref ITEM_FACTOR item) => mITEM_INFO[item.mIndex].GetFixedValue(stat);
}
