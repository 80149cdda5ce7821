using static Vantor.Game.GlobalEnumList.E_ITEM_TYPE;

namespace Vantor.Game;

/// <summary>Soul animals and their gear, whose item numbers hold how far it is enhanced.</summary>
public static partial class UtilitySetting
{
    const int MaxAnimalEquipImprove = 15;

    /// <summary>The stats that an animal raises, all 0 for what is none. Those that are ridden have none to show.</summary>
    public static int[] Get_AnimalStatHave(int animalIndex) =>
        animalIndex <= 2610 && S03_DATA_OBJECT.AnimalStats(animalIndex) is { IsEmpty: false } stats ? stats.ToArray() : [0, 0, 0];

    public static bool IsValidSoulAnimalEquipByType(int itemType) => EnhancedItems(itemType) is not null;

    public static bool IsValidSoulAnimalEquip(int itemIndex) => IsValidSoulAnimalEquipByType(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex));

    public static bool IsValidSoulAnimalEquip(int itemType, int itemIndex) =>
        itemIndex >= 1 && IsValidSoulAnimalEquipByType(itemType) && Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) == itemType;

    /// <summary>How far a piece is enhanced; 0 for anything else.</summary>
    public static int GetSoulAnimalEquipImprove(int itemIndex) =>
        EnhancedItems(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex)) is var (first, _) ? itemIndex - first : 0;

    /// <summary>How far a piece of one kind is enhanced; -1 for anything else.</summary>
    public static int GetSoulAnimalEquipImprove(int itemType, int itemIndex) =>
        IsValidSoulAnimalEquip(itemType, itemIndex) ? GetSoulAnimalEquipImprove(itemIndex) : -1;

    /// <summary>The last item of a kind that can still be enhanced, or -1.</summary>
    public static int GetMaxEnhancedAnimalEquipIndex(int itemType) => EnhancedItems(itemType) is var (_, last) ? last : -1;

    /// <summary>Whether a piece of an animal's gear can still be enhanced. Also true for what is none.</summary>
    public static bool IsEnhanceableAnimalEquip(int itemIndex) => GetSoulAnimalEquipImprove(itemIndex) is < MaxAnimalEquipImprove and not -1;

    public static bool IsCanEnhancedSoulAnimalEquip(int itemIndex) =>
        IsValidSoulAnimalEquip(itemIndex) && GetSoulAnimalEquipImprove(itemIndex) < MaxAnimalEquipImprove;

    /// <summary>The number of a piece after some more enhancements.</summary>
    public static int GetSoulAnimalEquipEnhancedID(int itemIndex, int addImprove)
    {
        var (first, last) = EnhancedItems(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex)) ?? (0, 0);
        return Math.Clamp(itemIndex + addImprove, first, last + 1);
    }

    public static int GetSoulAnimalEquipEnhancedImprove(int itemIndex, int addImprove) =>
        GetSoulAnimalEquipImprove(GetSoulAnimalEquipEnhancedID(itemIndex, addImprove));

    /// <summary>How far the least enhanced of an animal's three pieces is; 0 when one is missing.</summary>
    public static int GetSoulAnimalMinimumEquipImprove(int[] sockets) =>
        Math.Min(GetSoulAnimalEquipImprove(sockets[0]), Math.Min(GetSoulAnimalEquipImprove(sockets[1]), GetSoulAnimalEquipImprove(sockets[2])));

    public static int GetSoulAnimalMinimumEquipImprove(ITEM_FACTOR animal) => GetSoulAnimalMinimumEquipImprove(animal.mSocketInfo);

    public static bool IsCanUseSaddle(ITEM_FACTOR animal) =>
        IsValidSoulAnimalEquip(animal.mSocketInfo[0]) && IsValidSoulAnimalEquip(animal.mSocketInfo[1])
            && IsValidSoulAnimalEquip(animal.mSocketInfo[2]);

    /// <summary>What an animal adds to a stat as a number; -1: nothing of that kind.</summary>
    public static float GetFixedAnimalStatValue(int stat, int animalIndex, int improve, int experience, int improveSafeDate) => stat switch
    {
        5 => Tables.GetAnimalAttackPowerUpFixedValue(animalIndex, improve, experience, improveSafeDate),
        6 => Tables.GetAnimalDefensePowerUpFixedValue(animalIndex, improve, experience, improveSafeDate),
        12 => Tables.GetAnimalLifeUpFixedValue(animalIndex, improve, experience, improveSafeDate),
        16 => Tables.GetAnimalElementAttackPowerUpFixedValue(animalIndex, improve, experience, improveSafeDate),
        17 => Tables.GetAnimalElementDefensePowerUpFixedValue(animalIndex, improve, experience, improveSafeDate),
        _ => -1,
    };

    public static float GetFixedAnimalStatValue(int stat, ITEM_FACTOR animal) =>
        GetFixedAnimalStatValue(stat, animal.mIndex, animal.mImprove, animal.mExperience, animal.mImproveSafeDate);

    /// <summary>The item numbers of a kind of gear: as it is found, and the last that can still be enhanced.</summary>
    static (int First, int Last)? EnhancedItems(int itemType) => (GlobalEnumList.E_ITEM_TYPE)itemType switch
    {
        E_40_SOUL_ANIMAL_HELMET => (HELMET_BASE_INDEX, HELMET_MAX_INDEX),
        E_41_SOUL_ANIMAL_SADDLE => (SADDLE_BASE_INDEX, SADDLE_MAX_INDEX),
        E_42_SOUL_ANIMAL_GLOVE => (GLOVE_BASE_INDEX, GLOVE_MAX_INDEX),
        _ => null,
    };
}
