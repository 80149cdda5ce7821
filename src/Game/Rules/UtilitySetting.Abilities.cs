using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>
/// The abilities of items: which stats an item has, what each is called and what it is worth. Stats are numbers of
/// <see cref="E_STAT_TYPE"/>; 35 to 41 stand for the next set bonus of a stat.
/// </summary>
public static partial class UtilitySetting
{
    const int FirstSetBonus = (int)E_STAT_TYPE.E35_Pass_AttackPower, LastSetBonus = (int)E_STAT_TYPE.E41_Pass_Stamina;

    /// <summary>The stats of an item in the order of its lines.</summary>
    static ReadOnlySpan<int> LinesOfItem => [1, 21, 2, 22, 3, 4, 5, 6, 7, 8, 9, 10, 11];

    /// <summary>Fills the list with the stats that the item has.</summary>
    public static void FindValidAbilitiesIndex(ref List<int> keys, int itemIndex, int improve, bool isSetOption)
    {
        keys.Clear();
        ref readonly var item = ref Tables.mITEM_INFO[itemIndex];
        foreach (var key in LinesOfItem)
            if (item.Get((E_STAT_TYPE)key) > 0) keys.Add(OrDarkStone(key, item));
        if (!isSetOption) return;
        for (var key = FirstSetBonus; key <= LastSetBonus; key++)
            if (item.GetSetLevel(OfSetBonus(key), improve, out _, out var nextPower) >= 0 && nextPower != 0) keys.Add(key);
    }

    /// <summary>Finds the abilities of a pet and the jewel in it: attack, defence, life and mana.</summary>
    public static void FindValidAbilitiesIndexForPet(ref List<int> keys, ref ITEM_FACTOR pet)
    {
        const int someExperience = 1_000_000;
        var (index, jewel) = (pet.mIndex, pet.mSocketInfo[0]);
        keys.Clear();
        if (Tables.GetPetAttackPowerUp(index, someExperience) + Tables.GetPetJewelAttackUp(index, jewel) > 0)
            keys.Add((int)E_STAT_TYPE.E5_AttackPower);
        if (Tables.GetPetDefensePowerUp(index, someExperience) + Tables.GetPetJewelDefenseUp(index, jewel) > 0)
            keys.Add((int)E_STAT_TYPE.E6_Defense);
        if (Tables.GetPetLifeUp(index, someExperience) + Tables.GetPetJewelLifeUp(index, jewel) > 0) keys.Add((int)E_STAT_TYPE.E12_A_C_Stamina);
        if (Tables.GetPetManaUp(index, someExperience) + Tables.GetPetJewelManaUp(index, jewel) > 0) keys.Add((int)E_STAT_TYPE.E13_A_C_Mana);
    }

    /// <summary>What an item itself gives of a stat; -1 for a stat that items do not have.</summary>
    public static int FindValidAbilitiesValue(int key, int itemIndex, int improve) => key switch
    {
        >= 1 and <= 11 or 21 or 22 => Tables.mITEM_INFO[itemIndex].Get((E_STAT_TYPE)key),
        12 when Is_SiegeCostumeItemIndex(itemIndex) => SIEGE_COSTUME_APPEND_LIFT_VALUE,
        _ => -1,
    };

    /// <summary>What a jewel gives; -1 for a stat that jewels do not have.</summary>
    public static float FindValidAbilitiesValue_Jewel(int key, int itemIndex)
    {
        ref readonly var jewel = ref Tables.mITEM_INFO[itemIndex];
        return key switch
        {
            11 => jewel.mCritical / 10f,
            12 => jewel.mStamina,
            24 => jewel.mAttackPower,
            >= 1 and <= 10 or 21 or 22 => jewel.Get((E_STAT_TYPE)key),
            _ => -1,
        };
    }

    /// <summary>The stat that a jewel raises, or -1.</summary>
    public static int GetFindJewelStat(int jewelIndex)
    {
        ref readonly var jewel = ref Tables.mITEM_INFO[jewelIndex];
        foreach (var key in (ReadOnlySpan<int>)[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 21, 22])
            if (jewel.Get((E_STAT_TYPE)key) > 0) return OrDarkStone(key, jewel);
        return -1;
    }

    /// <summary>The text before a value. For a set bonus it says when that comes and what it brings.</summary>
    public static string FindValidAbilitiesName(int key, int itemIndex, int improve, int line)
    {
        if (key is < FirstSetBonus or > LastSetBonus) return NameOf(key);
        Tables.mITEM_INFO[itemIndex].GetSetLevel(OfSetBonus(key), improve, out var nextLimit, out var nextPower);
        if (nextLimit is 0 or -1) return "";
        return "    " + VynStringTable.Get(key switch
        {
            35 => 11990,
            36 => 11991,
            37 => 11992,
            38 => 11993,
            39 => 11994,
            40 => 11995,
            _ => 12039,
        }, nextLimit * EHANCE_MULTIPLE_VALUE, nextPower);
    }

    public static string Get_AbiltyName(int key) => key <= 17 ? NameOf(key) : "";

    /// <summary>Tenths as players see them: 125 is "12.5".</summary>
    public static string GetPercentStat(int value) => Format.Text("{0:0.#}", value / 10m);

    static string NameOf(int key) => key is < 1 or > 24 ? "" : VynStringTable.Get(key switch
    {
        1 => 100142,
        2 => 100143,
        3 => 100144,
        4 => 100145,
        5 => 100123,
        6 => 100151,
        7 or 14 => 100124,
        8 or 15 => 100152,
        9 or 16 => 100153,
        10 or 17 => 100154,
        11 => 100155,
        12 or 21 => 10165,
        13 or 22 => 10166,
        18 => 100623,
        19 => 100624,
        20 => 100625,
        23 => 12099,
        _ => 12226,
    });

    /// <summary>The stat of a line, or that of a dark stone, whose attack power is a stat of its own.</summary>
    static int OrDarkStone(int key, in ITEM_DATA item) =>
        key == (int)E_STAT_TYPE.E5_AttackPower && item.mTypeInfo[1] == (int)E_ITEM_TYPE.E_46_JEWEL_DARKSTONE
            ? (int)E_STAT_TYPE.E24_J_ExtraAttackPower : key;

    /// <summary>The stat whose set bonus this is: 35 to 40 for 5 to 10, 41 for life.</summary>
    static E_STAT_TYPE OfSetBonus(int key) => key == LastSetBonus ? E_STAT_TYPE.E21_C_Stamina : (E_STAT_TYPE)(key - 30);
}
