using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>
/// Soul animals. The ten that grow, from 2601, do so in three grades, each with its own experience; the ten that are ridden,
/// from 2611, are the same breeds, grown up for good. A hungry one gives its owner nothing.
/// </summary>
public sealed partial class S03_DATA_OBJECT
{
    // Places of an animal's gear in its sockets.
    public const int ANIMAL_SOCKET_HELMET = 0, ANIMAL_SOCKET_SADDLE = 1, ANIMAL_SOCKET_GLOVE = 2;

    const int FirstAnimal = 2601, LastGrowingAnimal = 2610, LastAnimal = 2620;

    /// <summary>The experience that an animal needs for its grade; 0 when it does not grow.</summary>
    public int GetMaxAnimalExperience(int tItemIndex, int tItemImprove) => (IsGrowing(tItemIndex), IsGreat(tItemIndex), tItemImprove) switch
    {
        (true, true, 1 or 2) => 100_000_000,
        (true, true, 3) => 120_000_000,
        (true, false, 1 or 2) => 78_000_000,
        (true, false, 3) => 94_000_000,
        _ => 0,
    };

    public int GetMaxTotalAnimalExperience(int tItemIndex) => !IsGrowing(tItemIndex) ? 0 : IsGreat(tItemIndex) ? 320_000_000 : 250_000_000;

    /// <summary>The experience of the grades that an animal has behind it.</summary>
    public int GetAnimalImproveModifier(int itemIndex, int improve) =>
        improve is 2 or 3 ? (improve - 1) * GetMaxAnimalExperience(itemIndex, 1) : 0;

    /// <summary>What an animal gives another one that it is fed to, beside its experience.</summary>
    public int GetAnimalConsumeImproveModifier(int itemIndex, int improve) => itemIndex is > LastGrowingAnimal and <= LastAnimal
        ? GetMaxTotalAnimalExperience(Breed(itemIndex))
        : GetAnimalImproveModifier(itemIndex, improve);

    /// <summary>How far an animal has grown, in percent of its grade.</summary>
    public float GetAnimalGrowth(int tItemIndex, int tItemImprove, int tItemExperience)
    {
        var most = GetMaxAnimalExperience(tItemIndex, tItemImprove);
        if (tItemExperience <= 0 || most == 0) return 0;
        return tItemExperience < most ? (float)tItemExperience / most * 100 : 100;
    }

    /// <summary>How far an animal has grown, in percent of all grades.</summary>
    public float GetAnimalTotalGrowth(int tItemIndex, int tItemExperience, int tAnimalImrpove)
    {
        var most = GetMaxTotalAnimalExperience(tItemIndex);
        if (tItemExperience < 0 || most == 0) return 0;
        return tItemExperience < most ? (float)(tItemExperience + GetAnimalImproveModifier(tItemIndex, tAnimalImrpove)) / most * 100 : 100;
    }

    public float GetAnimalLifeUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E12_A_C_Stamina, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalManaUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E13_A_C_Mana, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalAttackPowerUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E5_AttackPower, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalDefensePowerUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E6_Defense, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalAttackSuccessUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E14_A_C_AttackSuccess, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalAttackBlockUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E15_A_C_Evasion, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalElementAttackPowerUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E16_A_C_ElementalPower, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalElementDefensePowerUp(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalPercent(E_STAT_TYPE.E17_A_C_ElementalDefense, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalLifeUpFixedValue(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalAddition(E_STAT_TYPE.E12_A_C_Stamina, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalAttackPowerUpFixedValue(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalAddition(E_STAT_TYPE.E5_AttackPower, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalDefensePowerUpFixedValue(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalAddition(E_STAT_TYPE.E6_Defense, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalElementAttackPowerUpFixedValue(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalAddition(E_STAT_TYPE.E16_A_C_ElementalPower, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    public float GetAnimalElementDefensePowerUpFixedValue(int tItemIndex, int tItemImprove, int tItemExperience, int tItemImproveSafeDate) =>
        AnimalAddition(E_STAT_TYPE.E17_A_C_ElementalDefense, tItemIndex, tItemImprove, tItemExperience, tItemImproveSafeDate);

    /// <summary>What an animal's gear adds to its owner's life, attack power and defence, as a fraction.</summary>
    public float GET_ANIMAL_EQUIP_SET_STAT_UP(ref ITEM_FACTOR item) =>
        GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex) == (int)E_ITEM_TYPE.E_SOUL_ANIMAL
            ? GET_ANIMAL_EQUIP_SET_STAT_UP_2(UtilitySetting.GetSoulAnimalMinimumEquipImprove(item.mSocketInfo))
            : 0;

    public float GET_ANIMAL_EQUIP_SET_STAT_UP_2(int minimumImprove) => minimumImprove switch { >= 10 and <= 14 => 0.01f, 15 => 0.03f, _ => 0 };
    public float GET_ANIMAL_EQUIP_SET_LIFE_UP(ref ITEM_FACTOR item) => GET_ANIMAL_EQUIP_SET_STAT_UP(ref item);
    public float GET_ANIMAL_EQUIP_SET_ATTACK_POWER_UP(ref ITEM_FACTOR item) => GET_ANIMAL_EQUIP_SET_STAT_UP(ref item);
    public float GET_ANIMAL_EQUIP_SET_DEFENSE_POWER_UP(ref ITEM_FACTOR item) => GET_ANIMAL_EQUIP_SET_STAT_UP(ref item);

    /// <summary>The three stats that a breed raises; none for what is no soul animal.</summary>
    internal static ReadOnlySpan<int> AnimalStats(int itemIndex) => Breed(itemIndex) switch
    {
        2601 or 2609 => [5, 12, 16],
        2602 => [5, 14, 16],
        2603 => [5, 12, 13],
        2604 or 2610 => [6, 12, 17],
        2605 => [6, 15, 17],
        2606 => [6, 12, 13],
        2607 => [12, 13, 16],
        2608 => [12, 13, 17],
        _ => [],
    };

    internal float AnimalPercent(E_STAT_TYPE stat, int item, int grade, int experience, int hunger) =>
        hunger <= 0 || !AnimalStats(item).Contains((int)stat) ? 0
        : Grown(IsGreat(item) ? [0, 5, 10, 15] : [0, 3, 5, 7], item, grade, experience);

    /// <summary>What an animal adds to a stat as a number; -1 when it adds none.</summary>
    float AnimalAddition(E_STAT_TYPE stat, int item, int grade, int experience, int hunger)
    {
        ReadOnlySpan<float> values = (Breed(item), stat) switch
        {
            (2609, E_STAT_TYPE.E12_A_C_Stamina) or (2610, E_STAT_TYPE.E6_Defense) => [0, 333, 666, 1000],
            (2610, E_STAT_TYPE.E12_A_C_Stamina) => [0, 500, 1000, 1500],
            (2609, E_STAT_TYPE.E5_AttackPower or E_STAT_TYPE.E16_A_C_ElementalPower) => [0, 166, 332, 500],
            (2610, E_STAT_TYPE.E17_A_C_ElementalDefense) => [0, 100, 200, 300],
            _ => [],
        };
        if (values.IsEmpty) return -1;
        return hunger <= 0 ? 0 : Grown(values, item, grade, experience);
    }

    /// <summary>Where an animal stands between the values with which its grades begin and end.</summary>
    float Grown(ReadOnlySpan<float> values, int item, int grade, int experience)
    {
        if (!IsGrowing(item)) return values[^1];
        var most = GetMaxAnimalExperience(item, grade);
        if (most == 0 || experience < 0) return 0;
        var (from, to) = (values[grade - 1], values[grade]);
        return experience < most ? from + (to - from) * ((float)experience / most) : to;
    }

    static bool IsGrowing(int item) => item is >= FirstAnimal and <= LastGrowingAnimal;

    static bool IsGreat(int item) => Breed(item) is 2601 or 2604 or 2609 or 2610;

    static int Breed(int item) => item is > LastGrowingAnimal and <= LastAnimal ? item - 10 : item;
}
