/*
 * Computes each stat of a fight from the level's value, attributes, equipment, costume, potions,
 * buffs, animal, pet and jewels, as far as the stat has them. The methods are independent of each
 * other and only read the character and the tables. They share one order: factors come early, and
 * flat additions that must not be multiplied come after them. The animal's share leaves out what
 * level and attributes gave, and jewels are added at the very end, before the result is cut to a
 * whole number.
 */
using static Vantor.Game.GlobalEnumList.E_STAT_TYPE;

namespace Vantor.Game;

/// <summary>The stats as they are in a fight, buffs included.</summary>
readonly ref partial struct CharacterStats
{
    public int Life()
    {
        var ofLevel = tables.GET_LIFE_WITH_LEVEL_DATA(info.mLevel);
        // Level and attribute go in as the start value, so the set factor below raises them
        // together with the equipment.
        var life = AddEquipment(ofLevel + Attribute(E1_Stat_Helth) * 20f, E21_C_Stamina);
        life += CapOption(2);
        life *= SetFactor;
        life += CostumeOption(E21_C_Stamina);
        life += info.mLifePotion * 20f;
        // Takes off the level's life and 20 for each point of mVitality before the animal's share.
        // With life 1000, level 300, vitality 10 and a share of 0.1 it adds (1000 - 200 - 300) *
        // 0.1 = 50.
        life += (life + info.mVitality * -20f - ofLevel) * AnimalShare(E12_A_C_Stamina);
        life += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_HELMET, E21_C_Stamina);
        // The pet gives at most as much as is already there: life 400 with a pet of 1000 becomes
        // 800. What is added before this line therefore raises the limit, and what comes after
        // does not.
        life += MathF.Min(life, tables.GetPetLifeUp(Pet.mIndex, Pet.mExperience));
        life += tables.GetPetJewelLifeUp(Pet.mIndex, Pet.mSocketInfo[0]);
        life += AnimalAddition(E12_A_C_Stamina);
        if (UtilitySetting.Check_EquipedSiegeCostume()) life += UtilitySetting.SIEGE_COSTUME_APPEND_LIFT_VALUE;
        return (int)(AddJewels(0, E21_C_Stamina) + life);
    }

    public int Mana()
    {
        var ofLevel = tables.GET_MANA_WITH_LEVEL_DATA(info.mLevel);
        var mana = AddEquipment(ofLevel + Attribute(E2_Stat_Ki) * 15.31f, E22_C_Mana);
        mana += CapOption(3);
        mana *= SetFactor;
        mana += CostumeOption(E22_C_Mana);
        mana += info.mManaPotion * 25f;
        // The cast cuts only the animal's part, 12.9 to 12; the rest keeps its fraction until the
        // return. The factors 15.31 here and above must stay equal, or part of ki would count for
        // the animal.
        mana += (int)((mana + info.mKi * -15.31f - ofLevel) * AnimalPercent(E13_A_C_Mana) * 0.01f);
        mana += MathF.Min(mana, tables.GetPetManaUp(Pet.mIndex, Pet.mExperience));
        mana += tables.GetPetJewelManaUp(Pet.mIndex, Pet.mSocketInfo[0]);
        return (int)mana;
    }

    public int AttackPower()
    {
        var ofLevel = tables.GET_ATTACK_POWER_WITH_LEVEL_DATA(info.mLevel);
        var (ofStrength, ofKi) = AttackOfAttributes();
        var attack = AddEquipment(ofLevel + ofStrength + ofKi, E5_AttackPower);
        attack *= SetFactor;
        attack += CostumeOption(E5_AttackPower);
        attack += info.mStrengthPotion * 3f;
        // Buffs raise everything gathered so far, potions included, but not the animal's gear, pet
        // or jewels below. The number selects the buff: 1 for attack, 2 for defense, 3 to 6 for
        // the next four stats, 7 for critical hits.
        attack *= BuffFactor(1);
        // Subtracts the same two values that were added at the start, without set factor and buff.
        // What these factors gained on them stays in and counts for the animal.
        attack += (int)((attack - (ofStrength + ofKi) - ofLevel) * AnimalShare(E5_AttackPower));
        attack += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_GLOVE, E5_AttackPower);
        attack += MathF.Min(attack, tables.GetPetAttackPowerUp(Pet.mIndex, Pet.mExperience));
        attack += tables.GetPetJewelAttackUp(Pet.mIndex, Pet.mSocketInfo[0]);
        attack += AnimalAddition(E5_AttackPower);
        return (int)(AddJewels(0, E5_AttackPower) + attack);
    }

    public int Defense()
    {
        var ofLevel = tables.GET_DEFENSE_POWER_WITH_LEVEL_DATA(info.mLevel);
        // Calculated from E4_Stat_Agility, although the local name speaks of wisdom; AttackBlock
        // does the same.
        var ofWisdom = Attribute(E4_Stat_Agility) * 1.63f;
        var defense = AddEquipment(ofLevel + ofWisdom, E6_Defense);
        defense *= SetFactor;
        defense += CostumeOption(E6_Defense);
        // Added after the set factor and before the buff, so only the buff and the animal raise
        // it.
        defense += CostumeDefense;
        defense *= BuffFactor(2);
        defense += (defense - ofWisdom - ofLevel) * AnimalShare(E6_Defense);
        defense += AnimalGear(S03_DATA_OBJECT.ANIMAL_SOCKET_SADDLE, E6_Defense);
        defense += MathF.Min(defense, tables.GetPetDefensePowerUp(Pet.mIndex, Pet.mExperience));
        defense += tables.GetPetJewelDefenseUp(Pet.mIndex, Pet.mSocketInfo[0]);
        defense += AnimalAddition(E6_Defense);
        return (int)(AddJewels(0, E6_Defense) + defense);
    }

    /// <summary>
    /// Has no set factor, pet or flat addition of the animal. Each wisdom potion gives 2, before
    /// the buff.
    /// </summary>
    public int AttackSuccess()
    {
        var ofLevel = tables.GET_ATTACK_SUCCESS_WITH_LEVEL_DATA(info.mLevel);
        var ofStrength = Attribute(E3_Stat_Power) * 1.71f;
        var success = AddEquipment(ofLevel + ofStrength, E7_AttackSuccess);
        success += CostumeOption(E7_AttackSuccess);
        success += info.mWisdomPotion * 2;
        success *= BuffFactor(3);
        success += (success - ofStrength - ofLevel) * AnimalPercent(E14_A_C_AttackSuccess) * 0.01f;
        return (int)(AddJewels(0, E7_AttackSuccess) + success);
    }

    public int AttackBlock()
    {
        var ofLevel = tables.GET_ATTACK_BLOCK_WITH_LEVEL_DATA(info.mLevel);
        var ofWisdom = Attribute(E4_Stat_Agility) * 1.67f;
        // A second attribute counts for blocking. With 100 agility and 50 health the two give 167
        // + 45 = 212, which is taken off again before the animal's percentage.
        var ofVitality = Attribute(E1_Stat_Helth) * 0.9f;
        var block = AddEquipment(ofLevel + ofWisdom + ofVitality, E8_Evasion);
        block += CostumeOption(E8_Evasion);
        block += info.mWisdomPotion * 2;
        block *= BuffFactor(4);
        block += (block - (ofVitality + ofWisdom) - ofLevel) * AnimalPercent(E15_A_C_Evasion) * 0.01f;
        return (int)(AddJewels(0, E8_Evasion) + block);
    }

    /// <summary>
    /// No attribute or potion counts here, so only the level's value is kept from the animal's
    /// percentage.
    /// </summary>
    public int ElementAttack()
    {
        var ofLevel = tables.GET_ELEMENT_ATTACK_POWER_WITH_LEVEL_DATA(info.mLevel);
        var attack = AddEquipment(ofLevel, E9_ElementalPower);
        attack += CapOption(0);
        attack += CostumeOption(E9_ElementalPower);
        attack *= BuffFactor(5);
        attack += (attack - ofLevel) * AnimalPercent(E16_A_C_ElementalPower) * 0.01f;
        attack += AnimalAddition(E16_A_C_ElementalPower);
        return (int)(AddJewels(0, E9_ElementalPower) + attack);
    }

    public int ElementDefense()
    {
        var ofLevel = tables.GET_ELEMENT_DEFENSE_POWER_WITH_LEVEL_DATA(info.mLevel);
        var defense = AddEquipment(ofLevel, E10_ElementalDefense);
        // Option 1 of the cap belongs to defense and option 0 to attack; there is no set factor to
        // raise either.
        defense += CapOption(1);
        defense += CostumeOption(E10_ElementalDefense);
        defense *= BuffFactor(6);
        defense += (defense - ofLevel) * AnimalPercent(E17_A_C_ElementalDefense) * 0.01f;
        defense += AnimalAddition(E17_A_C_ElementalDefense);
        return (int)(AddJewels(0, E10_ElementalDefense) + defense);
    }

    /// <summary>Critical hits in tenths of a percent, like the values of its jewels; all other stats have whole units.</summary>
    public int Critical()
    {
        var critical = AddCriticalExtras(AddEquipment(3, E11_Critical));
        // Works in percent and turns the sum into tenths at the end. The buff raises only the part
        // without jewels: jewels of 30, critical 4 and a factor of 1.5 give (3 + 6) * 10 = 90,
        // which is 9 percent.
        return (int)((AddJewels(0, E11_Critical) / 10 + critical * BuffFactor(7)) * 10);
    }

    /// <summary>What strength and ki add to the attack power, which depends on the weapon.</summary>
    (float OfStrength, float OfKi) AttackOfAttributes()
    {
        var (strength, ki) = (Attribute(E3_Stat_Power), Attribute(E2_Stat_Ki));
        // Every weapon number but 1 and 2 uses the last line. Strength 100 and ki 50 give 280 and
        // 75.5 with weapon 2, and 251 and 67.5 with the last line.
        return info.mWeapon switch
        {
            1 => (strength * 2.65f, ki * 1.43f),
            2 => (strength * 2.8f, ki * 1.51f),
            _ => (strength * 2.51f, ki * 1.35f),
        };
    }
}
