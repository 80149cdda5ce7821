using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>How pets grow, and what they and the jewels in them give their owner.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>The experience at which a pet is grown up; 0 for an item that does not grow.</summary>
    public int GetMaxPetExperience(int tItemIndex) => tItemIndex switch
    {
        1002 or 1005 or 1017 => 40_000_000,
        >= 1006 and <= 1009 => 80_000_000,
        >= 1012 and <= 1015 => 160_000_000,
        1016 => 320_000_000,
        _ => 0,
    };

    /// <summary>How far a pet has grown, in percent.</summary>
    public float GetPetGrowth(int tItemIndex, int tPetExperience)
    {
        var most = GetMaxPetExperience(tItemIndex);
        if (tPetExperience <= 0 || most == 0) return 0;
        return tPetExperience < most ? (float)tPetExperience / most * 100 : 100;
    }

    public float GetPetAttackPowerUp(int tItemIndex, int tPetExperience) =>
        tItemIndex is 1002 or 1006 or 1007 or 1008 or 1012 or 1013 or 1014 or 1016 or 1017 ? PetBonus(tItemIndex, tPetExperience, 1000) : 0;

    public float GetPetDefensePowerUp(int tItemIndex, int tPetExperience) =>
        tItemIndex is 1006 or 1009 or 1012 or 1013 or 1015 or 1016 ? PetBonus(tItemIndex, tPetExperience, 2000) : 0;

    public float GetPetLifeUp(int tItemIndex, int tPetExperience) =>
        tItemIndex is 1005 or 1007 or 1009 or 1012 or 1014 or 1015 or 1016 ? PetBonus(tItemIndex, tPetExperience, 2000) : 0;

    public float GetPetManaUp(int tItemIndex, int tPetExperience) =>
        tItemIndex is 1005 or 1008 or 1013 or 1014 or 1015 or 1016 ? PetBonus(tItemIndex, tPetExperience, 1800) : 0;

    public float GetPetOptionScale(int nPetIndex) => nPetIndex switch { 1016 => 3, 1012 => 2, _ => 1 };

    public float GetPetJewelAttackUp(int nPetIndex, int nJewelIndex) => PetJewelBonus(E_STAT_TYPE.E5_AttackPower, nPetIndex, nJewelIndex);
    public float GetPetJewelDefenseUp(int nPetIndex, int nJewelIndex) => PetJewelBonus(E_STAT_TYPE.E6_Defense, nPetIndex, nJewelIndex);
    public float GetPetJewelLifeUp(int nPetIndex, int nJewelIndex) => PetJewelBonus(E_STAT_TYPE.E12_A_C_Stamina, nPetIndex, nJewelIndex);

    /// <summary>The mana that a pet's jewel gives: always 0.</summary>
    public float GetPetJewelManaUp(int nPetIndex, int nJewelIndex) => PetJewelBonus(E_STAT_TYPE.E13_A_C_Mana, nPetIndex, nJewelIndex);

    /// <summary>What a pet adds to a stat. It grows with the pet, and jumps by a tenth when that is grown up.</summary>
    float PetBonus(int pet, int experience, int full)
    {
        if (pet == 1016) full += full / 5;
        var most = GetMaxPetExperience(pet);
        if (experience < 1 || most == 0) return 0;
        return experience < most ? (float)experience / most * full : full + full / 10;
    }

    float PetJewelBonus(E_STAT_TYPE stat, int pet, int jewel) =>
        MathF.Max(0, GetPetOptionScale(pet) * UtilitySetting.FindValidAbilitiesValue_Jewel((int)stat, jewel));
}
