/*
 * Adds up a character's fighting power from spent points, equipment, jewels, costume, animal and
 * pet. FightingPower calls one helper for each large stat; these follow the order of the stats in
 * a fight, but start from 0 instead of the level's value and leave out buffs. The order of the
 * steps matters, since a factor counts only for what was added before it.
 */
using static Vantor.Game.GlobalEnumList.E_STAT_TYPE;

namespace Vantor.Game;

/// <summary>One number for all that a character put into itself and wears, without its level and buffs.</summary>
readonly ref partial struct CharacterStats
{
    /// <summary>
    /// Each part is cut to a whole number before it is added: 3.6 and 2.7 give 3 + 2 = 5, not 6.
    /// Joining the casts would change the result.
    /// </summary>
    public int FightingPower()
    {
        // Points and potions count 1 each here, while Life, for example, gives 20 for each life
        // potion.
        var points = info.mStatPoint + info.mLifePotion + info.mManaPotion + info.mStrengthPotion + info.mWisdomPotion
            + Attribute(E1_Stat_Helth) + Attribute(E2_Stat_Ki) + Attribute(E3_Stat_Power) + Attribute(E4_Stat_Agility);

        var jewels = 0f;
        foreach (var stat in (ReadOnlySpan<GlobalEnumList.E_STAT_TYPE>)
            [E21_C_Stamina, E5_AttackPower, E6_Defense, E7_AttackSuccess, E8_Evasion, E9_ElementalPower, E10_ElementalDefense])
            jewels = AddJewels(jewels, stat);
        // Jewels for critical hits hold tenths of a percent, hence the divisor, which the other
        // stats do not need.
        jewels = AddJewels(jewels, E11_Critical, divisor: 10);

        // Attack success and evasion get no set factor. Critical starts at 3 as in Critical, so
        // that base is part of the sum even without equipment.
        return points + (int)LifeGained() + (int)ManaGained() + (int)AttackGained() + (int)DefenseGained()
            + (int)WithAnimal(AddEquipment(0, E7_AttackSuccess) + CostumeOption(E7_AttackSuccess), E14_A_C_AttackSuccess)
            + (int)WithAnimal(AddEquipment(0, E8_Evasion) + CostumeOption(E8_Evasion), E15_A_C_Evasion)
            + (int)ElementGained(E9_ElementalPower, 0, E16_A_C_ElementalPower)
            + (int)ElementGained(E10_ElementalDefense, 1, E17_A_C_ElementalDefense)
            + (int)jewels + (int)AddCriticalExtras(AddEquipment(3, E11_Critical));
    }

    // The pet counts in full for the fighting power, however little there is besides it.

    float LifeGained()
    {
        var life = AddEquipment(0, E21_C_Stamina);
        life += CapOption(2);
        life *= SetFactor;
        life += CostumeOption(E21_C_Stamina);
        // The animal's share is taken here, so gear, pet and siege costume below are not raised by
        // it.
        life += life * AnimalShare(E12_A_C_Stamina);
        life += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_HELMET, E21_C_Stamina);
        life += tables.GetPetLifeUp(Pet.mIndex, Pet.mExperience);
        life += tables.GetPetJewelLifeUp(Pet.mIndex, Pet.mSocketInfo[0]);
        if (UtilitySetting.Check_EquipedSiegeCostume()) life += UtilitySetting.SIEGE_COSTUME_APPEND_LIFT_VALUE;
        return life + AnimalAddition(E12_A_C_Stamina);
    }

    float ManaGained()
    {
        var mana = AddEquipment(0, E22_C_Mana);
        mana += CapOption(3);
        mana *= SetFactor;
        mana = WithAnimal(mana + CostumeOption(E22_C_Mana), E13_A_C_Mana);
        mana += tables.GetPetManaUp(Pet.mIndex, Pet.mExperience);
        return mana + tables.GetPetJewelManaUp(Pet.mIndex, Pet.mSocketInfo[0]);
    }

    float AttackGained()
    {
        var attack = AddEquipment(0, E5_AttackPower) * SetFactor;
        attack += CostumeOption(E5_AttackPower);
        attack += attack * AnimalShare(E5_AttackPower);
        attack += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_GLOVE, E5_AttackPower);
        attack += tables.GetPetAttackPowerUp(Pet.mIndex, Pet.mExperience);
        attack += tables.GetPetJewelAttackUp(Pet.mIndex, Pet.mSocketInfo[0]);
        return attack + AnimalAddition(E5_AttackPower);
    }

    float DefenseGained()
    {
        var defense = AddEquipment(0, E6_Defense) * SetFactor;
        defense += CostumeOption(E6_Defense);
        // Stands before the animal's share and is raised by it, but comes too late for the set
        // factor.
        defense += CostumeDefense;
        defense += defense * AnimalShare(E6_Defense);
        defense += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_SADDLE, E6_Defense);
        defense += tables.GetPetDefensePowerUp(Pet.mIndex, Pet.mExperience);
        defense += tables.GetPetJewelDefenseUp(Pet.mIndex, Pet.mSocketInfo[0]);
        return defense + AnimalAddition(E6_Defense);
    }

    float ElementGained(GlobalEnumList.E_STAT_TYPE stat, int capOption, GlobalEnumList.E_STAT_TYPE ofAnimal)
    {
        // Only the elemental defense asks for the plain cloak; the elemental power leaves the flag
        // false.
        var element = AddEquipment(0, stat, isCloakPlain: stat == E10_ElementalDefense);
        element += CapOption(capOption);
        element += CostumeOption(stat);
        return WithAnimal(element, ofAnimal) + AnimalAddition(ofAnimal);
    }

    /// <summary>
    /// Raises a value by a percentage: 200 with 15 percent gives 200 + 200 * 15 * 0.01 = 230.
    /// </summary>
    float WithAnimal(float value, GlobalEnumList.E_STAT_TYPE stat) => value + value * AnimalPercent(stat) * 0.01f;
}
