/*
 * Fills the ability rows of the item panel. ShowAbilities works in two passes: by the part and
 * kind of the item it first collects the stats that get a row in validAbilitiesIndex, and chooses
 * the function that writes a row's value. Then it sets one row for each collected stat. The value
 * functions look up their stat by row number in that same list, so its order must stay as it was
 * collected. The tables of stats also fix the order in which rows appear.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.GlobalEnumList.E_STAT_TYPE;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The abilities of a thing. Which rows there are and how their values are worked out depends on what it is: each class has its
/// table.
/// </summary>
public sealed partial class ItemInfoSlot
{
    const int PetPart = 10, AnimalPart = 8, CostumePart = 15, OtherCostumePart = 16;         // parts of the equipment

    delegate float OfAnimal(int animal, int improve, int experience, int hunger);
    delegate float OfPet(int pet, int experience);

    /// <param name="HasFixed">The animal may also add a number.</param>
    readonly record struct AnimalRow(E_STAT_TYPE Stat, OfAnimal Percent, bool HasFixed = false);

    /// <summary>
    /// Percent serves twice: ShowAbilities calls it with 1 for experience and hunger to decide
    /// whether the row exists, and ValueOfAnimal calls it with the real experience to write the
    /// text.
    /// </summary>
    static AnimalRow[] AnimalRows =>
    [
        new(E5_AttackPower, Tables.GetAnimalAttackPowerUp, HasFixed: true),
        new(E6_Defense, Tables.GetAnimalDefensePowerUp, HasFixed: true),
        new(E12_A_C_Stamina, Tables.GetAnimalLifeUp, HasFixed: true),
        new(E13_A_C_Mana, Tables.GetAnimalManaUp),
        new(E14_A_C_AttackSuccess, Tables.GetAnimalAttackSuccessUp),
        new(E15_A_C_Evasion, Tables.GetAnimalAttackBlockUp),
        new(E16_A_C_ElementalPower, Tables.GetAnimalElementAttackPowerUp, HasFixed: true),
        new(E17_A_C_ElementalDefense, Tables.GetAnimalElementDefensePowerUp, HasFixed: true),
    ];

    static (E_STAT_TYPE Stat, OfPet Value)[] PetRows =>
    [
        (E5_AttackPower, Tables.GetPetAttackPowerUp), (E6_Defense, Tables.GetPetDefensePowerUp),
        (E12_A_C_Stamina, Tables.GetPetLifeUp), (E13_A_C_Mana, Tables.GetPetManaUp),
    ];

    /// <summary>A jewel's stats in the order of their rows, each with the only kind of jewel that shows it; 0 for all.</summary>
    static readonly (E_STAT_TYPE Stat, int Kind)[] JewelRows =
    [
        (E1_Stat_Helth, 0), (E21_C_Stamina, 34), (E2_Stat_Ki, 0), (E3_Stat_Power, 0), (E4_Stat_Agility, 0), (E5_AttackPower, 32), (E6_Defense, 33),
        (E7_AttackSuccess, 35), (E8_Evasion, 36), (E9_ElementalPower, 37), (E10_ElementalDefense, 38), (E11_Critical, 39),
        (E24_J_ExtraAttackPower, 46),
    ];

    /// <summary>The rows of an animal's gear, each with the stat of the item that stands there.</summary>
    static readonly (E_STAT_TYPE Row, E_STAT_TYPE OfItem)[] GearRows =
    [
        (E1_Stat_Helth, E1_Stat_Helth), (E2_Stat_Ki, E2_Stat_Ki), (E3_Stat_Power, E3_Stat_Power), (E4_Stat_Agility, E4_Stat_Agility),
        (E21_C_Stamina, E21_C_Stamina), (E13_A_C_Mana, E22_C_Mana), (E5_AttackPower, E5_AttackPower), (E6_Defense, E6_Defense),
        (E14_A_C_AttackSuccess, E7_AttackSuccess), (E15_A_C_Evasion, E8_Evasion), (E16_A_C_ElementalPower, E9_ElementalPower),
        (E17_A_C_ElementalDefense, E10_ElementalDefense), (E11_Critical, E11_Critical),
    ];

    /// <param name="growth">The experience of a pet or soul animal.</param>
    void ShowAbilities(ITEM_FACTOR item, int growth, bool withSetOptions)
    {
        // The list is a field that outlives the call; without this the rows of the item shown
        // before would stay, and FindCapRows would count from the wrong row.
        validAbilitiesIndex.Clear();
        var kind = Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex);
        Func<int, string> valueOfRow = ValueOfOption;
        var part = PartOf(item.mIndex);
        // The first case that fits wins: parts are tried before kinds, and the guarded cases from
        // top to bottom. Moving a case can therefore change what an item that fits two of them
        // shows.
        switch (part)
        {
            case CostumePart or OtherCostumePart:
                FindCostumeRows(item);
                // Both costume parts find their rows in the same way, but only CostumePart gets
                // its own values; the other one keeps ValueOfOption.
                if (part == CostumePart) valueOfRow = row => ValueOfCostume(validAbilitiesIndex[row], item);
                break;
            case AnimalPart:
                foreach (var row in AnimalRows)
                    if (row.Percent(item.mIndex, item.mImprove, 1, 1) > 0) Add(row.Stat);
                valueOfRow = row => ValueOfAnimal(validAbilitiesIndex[row], item, growth);
                break;
            case PetPart:
                const int someExperience = 1_000_000;
                // The test uses one high experience instead of growth, so a young pet keeps its
                // row even while the value is small: 0.7 is cut to 0 by the cast and shown as "0".
                foreach (var (stat, value) in PetRows)
                    if (value(item.mIndex, someExperience) > 0) Add(stat);
                // Find can't miss here, as the rows were just taken from PetRows. A miss would
                // return an empty tuple, and calling its Value would throw.
                valueOfRow = row => $"{(int)Array.Find(PetRows, one => (int)one.Stat == validAbilitiesIndex[row]).Value(item.mIndex, growth)}";
                break;
            case var _ when Check_JewelType(kind):
                // A jewel of kind 32 can show the four stats marked 0 and E5_AttackPower, where
                // they are above 0. E6_Defense stays out even if the table has a value for it,
                // because that row asks for kind 33.
                foreach (var (stat, ofKind) in JewelRows)
                    if ((ofKind == 0 || ofKind == kind) && ValueOf(item.mIndex, stat) > 0) Add(stat);
                valueOfRow = ValueOfJewel;
                break;
            case var _ when IsValidSoulAnimalEquipByType(kind):
                var best = GetMaxEnhancedAnimalEquipIndex(kind);             // what a fine piece has, a plain one shows as well
                foreach (var (stat, ofItem) in GearRows)
                    if (ValueOf(best, ofItem) > 0) Add(stat);
                valueOfRow = ValueOfGear;
                break;
            case var _ when Check_CanPetJewelEquipableItem(item.mIndex):
                // The E22_C_Mana row is decided by the item's E2_Stat_Ki. The values still come
                // from ValueOfOption, since valueOfRow is left alone.
                foreach (var (stat, ofItem) in (ReadOnlySpan<(E_STAT_TYPE, E_STAT_TYPE)>)
                    [(E5_AttackPower, E5_AttackPower), (E6_Defense, E6_Defense), (E21_C_Stamina, E21_C_Stamina), (E22_C_Mana, E2_Stat_Ki)])
                    if (ValueOf(item.mIndex, ofItem) > 0) Add(stat);
                break;
            case var _ when Check_CanCapUpgradeItem(ref item):
                // ValueOfOption captures this same item, so GetItemOption sees the packed options,
                // in which the index of an option is the number of its row.
                item.mSocketInfo = FindCapRows(item.mSocketInfo);
                break;
            default:
                // The list is passed by ref and may be replaced by another one. That does no harm
                // to the value functions, which read the field anew at each call.
                FindValidAbilitiesIndex(ref validAbilitiesIndex, item.mIndex, item.mImprove, withSetOptions);
                break;
        }

        Begin(100122, validAbilitiesIndex.Count);
        for (var row = 0; row < validAbilitiesIndex.Count; row++)
            SetRow(row, FindValidAbilitiesName(validAbilitiesIndex[row], item.mIndex, item.mImprove, row), valueOfRow(row));

        string ValueOfOption(int row)
        {
            // A value of -1 means an option without a number: its row gets the decoration, if
            // infoDecoObj has one at that place. Caps skip this test.
            var isWithoutValue = !Check_CanCapUpgradeItem(ref item)
                && FindValidAbilitiesValue(validAbilitiesIndex[row], item.mIndex, item.mImprove) == -1;
            if (isWithoutValue) SET_ACTIVE_GAMEOBJECT(true, infoDecoObj.ElementAtOrDefault(row));
            return GetItemOption(ref item, ref validAbilitiesIndex, row, isShowJewel: false, addedJewel: -1);
        }

        string ValueOfJewel(int row)
        {
            var (stat, value) = ((E_STAT_TYPE)validAbilitiesIndex[row], ValueOf(item.mIndex, (E_STAT_TYPE)validAbilitiesIndex[row]));
            // The critical value is stored in tenths: 25 is shown as "+2.5", while 25 of another
            // stat is shown as "+25".
            return stat == E11_Critical ? Format.Text("+{0:n1}", value / 10f) : Format.Text("+{0:n0}", value);
        }

        string ValueOfGear(int row)
        {
            // The stat of the row may differ from the stat of the item, so the table is searched
            // by the first and read by the second: the row E13_A_C_Mana shows the item's
            // E22_C_Mana.
            foreach (var (stat, ofItem) in GearRows)
                if ((int)stat == validAbilitiesIndex[row]) return Format.Text("{0:n0}", ValueOf(item.mIndex, ofItem));
            return "";
        }
    }

    void Add(E_STAT_TYPE stat) => validAbilitiesIndex.Add((int)stat);

    /// <summary>
    /// E24_J_ExtraAttackPower is read from the attack power of the item, so a jewel of kind 46
    /// shows that number in the E24 row, and one of kind 32 in the E5 row.
    /// </summary>
    static int ValueOf(int itemIndex, E_STAT_TYPE stat) =>
        Tables.mITEM_INFO[itemIndex].Get(stat == E24_J_ExtraAttackPower ? E5_AttackPower : stat);

    /// <summary>Finds the rows of a costume. One whose life or mana counts double has two rows for it, each with half of it.</summary>
    void FindCostumeRows(in ITEM_FACTOR item)
    {
        // For a costume, mExperience and mImproveSafeDate are passed on as options: the first
        // decides the eight upper rows, the second the last three.
        var (costume, options, others) = (item.mIndex, item.mExperience, item.mImproveSafeDate);
        ReadOnlySpan<(E_STAT_TYPE Stat, float Grade)> rows =
        [
            (E5_AttackPower, Tables.GetCostumeAttackPowerUp(costume, options)),
            (E6_Defense, Tables.GetCostumeDefensePowerUp(costume, options)),
            (E12_A_C_Stamina, Tables.GetCostumeLifeUp(costume, options)),
            (E13_A_C_Mana, Tables.GetCostumeManaUp(costume, options)),
            (E14_A_C_AttackSuccess, Tables.GetCostumeAttackSuccessUp(costume, options)),
            (E15_A_C_Evasion, Tables.GetCostumeAttackBlockUp(costume, options)),
            (E16_A_C_ElementalPower, Tables.GetCostumeElementAttackPowerUp(costume, options)),
            (E17_A_C_ElementalDefense, Tables.GetCostumeElementDefensePowerUp(costume, options)),
            (E18_C_Critical, Tables.GetCostumeCritical(costume, others)),
            (E19_C_ExtraDefense, Tables.GetCostumeAddDefensePowerUp(costume, others)),
            (E20_C_StunResist, Tables.GetCostumeStunDefense(costume, others)),
        ];
        foreach (var (stat, grade) in rows)
        {
            var isDoubled = stat is E12_A_C_Stamina or E13_A_C_Mana;
            // Life and mana accept just the grades 1 and 2: grade 1 adds one row, grade 2 adds
            // two, and 3 would add none. The other stats need only be above 0.
            if (isDoubled ? grade is 1 or 2 : grade > 0) Add(stat);
            if (isDoubled && grade == 2) Add(stat);
        }
        // This life row comes last and is added whatever grade was found above.
        if (Is_SiegeCostumeItemIndex(costume)) Add(E12_A_C_Stamina);
    }

    static string ValueOfCostume(int stat, in ITEM_FACTOR item)
    {
        var (costume, options, improve, others) = (item.mIndex, item.mExperience, item.mImprove, item.mImproveSafeDate);
        // Life and mana are halved at grade 2 because FindCostumeRows made two rows: a total of
        // 300 appears as 150 and 150. The last three stats depend on the other options alone, not
        // on the improvement.
        return (E_STAT_TYPE)stat switch
        {
            E5_AttackPower => $"{Tables.Get_CostumeAttackPower(costume, options, improve)}",
            E6_Defense => $"{Tables.Get_CostumeDefense(costume, options, improve)}",
            E12_A_C_Stamina => $"{Tables.Get_CostumeLife(costume, options, improve) / (Tables.GetCostumeLifeUp(costume, options) == 2 ? 2 : 1)}",
            E13_A_C_Mana => $"{Tables.Get_CostumeMana(costume, options, improve) / (Tables.GetCostumeManaUp(costume, options) == 2 ? 2 : 1)}",
            E14_A_C_AttackSuccess => $"{Tables.Get_CostumeAttackSuccess(costume, options, improve)}",
            E15_A_C_Evasion => $"{Tables.Get_CostumeAttackBlock(costume, options, improve)}",
            E16_A_C_ElementalPower => $"{Tables.Get_CostumeElementAttackPower(costume, options, improve)}",
            E17_A_C_ElementalDefense => $"{Tables.Get_CostumeElementDefensePower(costume, options, improve)}",
            E18_C_Critical => Format.Text("+{0:n1}", Tables.Get_CostumeCriticalPower(costume, others)),
            E19_C_ExtraDefense => Format.Text("+{0}", Tables.Get_CostumeAddDefensePower(costume, others)),
            E20_C_StunResist => Format.Text("+{0:n1}", Tables.Get_CostumeStunDefensePower(costume, others)),
            _ => "",
        };
    }

    /// <summary>What a soul animal adds to a stat, such as "12.50%(+30)".</summary>
    static string ValueOfAnimal(int stat, in ITEM_FACTOR item, int growth)
    {
        // With hunger fixed, the text doesn't follow how hungry the animal is at the moment.
        const int someHunger = 1;
        var row = Array.Find(AnimalRows, one => (int)one.Stat == stat);
        var percent = Format.Text("{0:n2}%", row.Percent(item.mIndex, item.mImprove, growth, someHunger));
        // Anything below 0 leaves the bracket out, whether the row has no fixed number or the
        // lookup returned a negative one; a 0 is still written as "(+0)".
        var more = row.HasFixed ? GetFixedAnimalStatValue(stat, item.mIndex, item.mImprove, growth, someHunger) : -1;
        return more < 0 ? percent : percent + Format.Text("(+{0:n0})", more);
    }

    /// <summary>Finds the rows of a cap, which has an option in each of its first two sockets.</summary>
    /// <returns>The option of each row: where the first socket is empty, that is the second one's.</returns>
    int[] FindCapRows(int[]? sockets)
    {
        var options = new int[2];
        // Sockets that are null give an empty span, and an array with a single socket is read only
        // that far.
        foreach (var option in sockets.AsSpan(0, Math.Min(sockets?.Length ?? 0, 2)))
        {
            E_STAT_TYPE? stat = option switch
            {
                1 => E9_ElementalPower,
                2 => E10_ElementalDefense,
                >= 3 and <= 5 => E21_C_Stamina,
                >= 6 and <= 8 => E22_C_Mana,
                9 => E23_C_MoveSpeed,
                _ => null,
            };
            if (stat is not { } found) continue;
            // The count before Add is the number of the new row. For the sockets 0 and 7 the first
            // is skipped, 7 goes to place 0 with the row E22_C_Mana, and the result is 7, 0. The
            // list must be empty at the start, or the index would leave the array.
            options[validAbilitiesIndex.Count] = option;
            Add(found);
        }
        return options;
    }

    /// <summary>The experience of a pet or soul animal, by the way in which the panel was opened.</summary>
    static int ExperienceOf(int itemIndex, int panelType, int slot)
    {
        const int worn = 0, carried = 1, traded = 8;
        var place = PartOf(itemIndex) == AnimalPart ? EquipSlot.Animal : EquipSlot.Pet;
        // A worn animal or pet is found by its equipment slot, and the slot argument is ignored; a
        // carried or traded one is found by that argument. Other panels have no piece to ask and
        // count from 0.
        return panelType switch
        {
            worn => GET_SELECT_ITEM_FACTOR(place, isEquip: true).mExperience,
            carried or traded => GET_SELECT_ITEM_FACTOR(slot, isEquip: false).mExperience,
            _ => 0,
        };
    }
}
