/*
 * Each method builds one stat from scratch: a starting value, then AddEquipment for the worn items
 * that count, then what stands outside those items. Nothing is stored between calls, so their
 * order is free. The casts cut off the fraction, so a tiny change in a sum can move a result by
 * one.
 */
using static Vantor.Game.GlobalEnumList.E_STAT_TYPE;

namespace Vantor.Game;

/// <summary>The stats that buffs can raise, without buffs, soul animal, jewels and cap. Life and mana have none.</summary>
readonly ref partial struct CharacterStats
{
    /// <summary>The pet as others see it.</summary>
    ref ITEM_FACTOR SeenPet => ref seen.mEquipInfo[EquipSlot.Pet];

    public int PlainAttackPower()
    {
        var (ofStrength, ofKi) = AttackOfAttributes();
        var attack = AddEquipment(tables.GET_ATTACK_POWER_WITH_LEVEL_DATA(info.mLevel) + ofStrength + ofKi, E5_AttackPower);
        attack *= SetFactor;
        // From here on nothing is scaled by the set factor: costume, potions and pet come on top
        // of the multiplied sum.
        attack += CostumeOption(E5_AttackPower);
        attack += info.mStrengthPotion * 3f;
        // The pet at most doubles the attack so far: with 500 reached and 800 from the table, 500
        // is added.
        attack += MathF.Min(attack, tables.GetPetAttackPowerUp(SeenPet.mIndex, SeenPet.mExperience));
        return (int)(attack + tables.GetPetJewelAttackUp(SeenPet.mIndex, Pet.mSocketInfo[0]));
    }

    public int PlainDefense()
    {
        var defense = AddEquipment(tables.GET_DEFENSE_POWER_WITH_LEVEL_DATA(info.mLevel) + Attribute(E4_Stat_Agility) * 1.63f, E6_Defense);
        defense *= SetFactor;
        defense += CostumeOption(E6_Defense);
        defense += CostumeDefense;
        defense += MathF.Min(defense, tables.GetPetDefensePowerUp(SeenPet.mIndex, SeenPet.mExperience));
        return (int)(defense + tables.GetPetJewelDefenseUp(Pet.mIndex, Pet.mSocketInfo[0]));
    }

    public int PlainAttackSuccess()
    {
        var success = AddEquipment(tables.GET_ATTACK_SUCCESS_WITH_LEVEL_DATA(info.mLevel) + Attribute(E3_Stat_Power) * 1.71f, E7_AttackSuccess);
        success += CostumeOption(E7_AttackSuccess);
        return (int)(success + info.mWisdomPotion * 2);
    }

    public int PlainAttackBlock()
    {
        var ofLevel = tables.GET_ATTACK_BLOCK_WITH_LEVEL_DATA(info.mLevel);
        var block = AddEquipment(ofLevel + Attribute(E4_Stat_Agility) * 1.67f + Attribute(E1_Stat_Helth) * 0.9f, E8_Evasion);
        block += CostumeOption(E8_Evasion);
        return (int)(block + info.mWisdomPotion * 2);
    }

    public int PlainElementAttack() =>
        (int)(AddEquipment(tables.GET_ELEMENT_ATTACK_POWER_WITH_LEVEL_DATA(info.mLevel), E9_ElementalPower) + CostumeOption(E9_ElementalPower));

    /// <summary>
    /// Below step 4 the flag keeps the cloak's improvement and melt but drops its set and fixed
    /// values; at step 4 AddGain returns before looking at it.
    /// </summary>
    public int PlainElementDefense() =>
        (int)(AddEquipment(tables.GET_ELEMENT_DEFENSE_POWER_WITH_LEVEL_DATA(info.mLevel), E10_ElementalDefense, isCloakPlain: true)
            + CostumeOption(E10_ElementalDefense));

    /// <summary>
    /// The result is in tenths: 3 with only the 1.5 of set state 2 gives 45.
    /// </summary>
    public int PlainCritical() => (int)(AddCriticalExtras(AddEquipment(3, E11_Critical)) * 10);
}
