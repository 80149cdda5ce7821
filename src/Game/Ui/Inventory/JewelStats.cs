/*
 * Turns an item, its jewels and a jewel on trial into pairs of name and value labels, and writes
 * single lines for jewels and orbs. Show sends things that can hold a pet jewel to ShowPet and the
 * rest to ShowItem; both fill rows from the top without gaps and then let HideFrom blank what is
 * left. OfJewel and OfOrb touch no labels and return text built by Line.
 */
using static Vantor.Game.GlobalEnumList.E_STAT_TYPE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Rows with what a thing gives its owner, together with its jewels and one that is about to be added.</summary>
static class JewelStats
{
    /// <summary>
    /// Stats from FirstSetBonus upwards keep their row in ShowItem even when they have no value.
    /// </summary>
    const int None = -1, FirstSetBonus = (int)E35_Pass_AttackPower;

    /// <param name="addedJewel">For a pet, in place of its own one; -1: nothing is added.</param>
    public static void Show(Label?[] names, Label?[] values, ITEM_FACTOR item, int addedJewel = None)
    {
        // A pet has one jewel that counts here, so a jewel on trial replaces that of socket 0. For
        // other things the jewel on trial is handed on to GetItemOption beside those already set.
        if (CHECK_CAN_PET_JEWEL_INSTALL(item.mIndex)) ShowPet(names, values, item, addedJewel == None ? item.mSocketInfo[0] : addedJewel);
        else ShowItem(names, values, item, addedJewel);
    }

    static void ShowItem(Label?[] names, Label?[] values, ITEM_FACTOR item, int addedJewel)
    {
        List<int> stats = [];
        FindValidAbilitiesIndex(ref stats, item.mIndex, item.mImprove, isSetOption: true);
        var row = 0;
        // Count has to be read anew on each pass, because GetItemOption gets the list by reference
        // and may lengthen it; a count taken beforehand would lose those rows.
        for (var i = 0; i < stats.Count; i++)                            // the first value appends what only jewels give
        {
            var value = GetItemOption(ref item, ref stats, i, isShowJewel: true, addedJewel);
            // Skipping does not advance the row, so the next stat closes the gap. A set bonus with
            // an empty value goes on: its name shows and Write hides its value label.
            if (value == "" && stats[i] < FirstSetBonus) continue;       // it is counted in another row
            SetRow(names, values, row++, FindValidAbilitiesName(stats[i], item.mIndex, item.mImprove, i), value);
        }
        HideFrom(row, names, values);
    }

    static void ShowPet(Label?[] names, Label?[] values, ITEM_FACTOR pet, int jewel)
    {
        var (index, growth) = (pet.mIndex, CurrentAvatar.mEquipInfo[EquipSlot.Pet].mExperience);
        ReadOnlySpan<(GlobalEnumList.E_STAT_TYPE Stat, float Own, float OfJewel)> rows =
        [
            (E5_AttackPower, Tables.GetPetAttackPowerUp(index, growth), Tables.GetPetJewelAttackUp(index, jewel)),
            (E6_Defense, Tables.GetPetDefensePowerUp(index, growth), Tables.GetPetJewelDefenseUp(index, jewel)),
            (E12_A_C_Stamina, Tables.GetPetLifeUp(index, growth), Tables.GetPetJewelLifeUp(index, jewel)),
            (E13_A_C_Mana, Tables.GetPetManaUp(index, growth), Tables.GetPetJewelManaUp(index, jewel)),
        ];
        List<int> stats = [];
        FindValidAbilitiesIndexForPet(ref stats, ref pet);
        var row = 0;
        // A stat gets a row if the pet has it or the jewel adds to it. Both numbers are cut to
        // whole ones: 120.7 with 15.2 from the jewel reads 120(+15), while with 0.4 the row stays
        // but reads just 120.
        foreach (var (stat, own, ofJewel) in rows)
            if (stats.Contains((int)stat) || ofJewel > 0)
                SetRow(names, values, row++, FindValidAbilitiesName((int)stat, index, 0, 0),
                    (int)ofJewel > 0 ? $"{(int)own}(+{(int)ofJewel})" : $"{(int)own}");
        HideFrom(row, names, values);
    }

    static void SetRow(Label?[] names, Label?[] values, int row, string name, string value)
    {
        Write(names.ElementAtOrDefault(row), name);
        Write(values.ElementAtOrDefault(row), value);
    }

    static void HideFrom(int row, Label?[] names, Label?[] values)
    {
        // The two arrays may differ in length, so the loop runs to the longer one and SetRow
        // passes null for a label that the shorter one lacks.
        for (; row < Math.Max(names.Length, values.Length); row++) SetRow(names, values, row, "", "");
    }

    static void Write(Label? label, string text)
    {
        SET_LABEL_FIXCOLOR(label, text);
        SET_ACTIVE_GAMEOBJECT(text != "", label);
    }

    /// <summary>What a jewel gives in a socket: its last stat.</summary>
    public static string OfJewel(int jewel)
    {
        List<int> stats = [];
        if (jewel != 0) FindValidAbilitiesIndex(ref stats, jewel, improve: 0, isSetOption: false);
        // Jewel 0 leaves the list empty, and so gives an empty text.
        return stats.Count == 0 ? "" : Line(stats[^1], FindValidAbilitiesValue_Jewel(stats[^1], jewel));
    }

    /// <summary>What an orb gives in a pet, which may double or treble it.</summary>
    public static string OfOrb(int pet, int orb)
    {
        var lines = new List<string>();
        // The pattern tests and keeps the product, not the orb's bare value: a scale of 2 and an
        // orb of 15 give a line with 30, and a product of 0 gives no line.
        foreach (var stat in (ReadOnlySpan<GlobalEnumList.E_STAT_TYPE>)[E5_AttackPower, E6_Defense, E21_C_Stamina, E13_A_C_Mana])
            if (Tables.GetPetOptionScale(pet) * FindValidAbilitiesValue_Jewel((int)stat, orb) is > 0 and var value)
                lines.Add(Line((int)stat, value));
        return string.Join('\n', lines);
    }

    static string Line(int stat, float value) => Format.Text("{0} [FFC602FF]{1}[-]", FindValidAbilitiesName(stat, 0, 0, 0), value);
}
