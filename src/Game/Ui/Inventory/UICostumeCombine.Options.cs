/*
 * Decides which options a costume has, merges those of two costumes and writes them into label
 * rows. The options table drives all of it: an option's position there is its number, and a list
 * of types has one entry for each position, holding that number or -1. GetOptionTypes makes such a
 * list, GetCombinedOptionType merges two of them range by range, and setCostumeOptionLabels packs
 * the present ones into rows. The order of the table is therefore part of the logic and has to
 * agree with the constants that split it.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Rows that name a costume's options. There are thirteen of them: strength and life, blows and elements, and protection. Life and mana have
/// two, as a costume can have them doubly.
/// </summary>
public sealed partial class UICostumeCombine
{
    /// <summary>
    /// Before writes names into the rows of the main costume. Preview and Result share the other
    /// rows: both show names and arrows, but only Result adds values.
    /// </summary>
    enum OptionRows { Before, Result, Preview }

    /// <summary>
    /// Both are positions in options and split it into 0 to 5, 6 to 9 and 10 to 12. An entry added
    /// or moved there shifts these borders, and with them what GetCombinedOptionType replaces
    /// together.
    /// </summary>
    const int Absent = -1, FirstOfBlows = 6, FirstOfProtection = 10;

    /// <summary>
    /// Each option takes what it needs: the first ten ignore safeDate, and the last three use only
    /// the item and safeDate.
    /// </summary>
    delegate string Value(int item, int experience, int improve, int safeDate);

    /// <summary>
    /// Name is a key of the string table. IsPresent gets the item, its experience and its safe
    /// date, in that order.
    /// </summary>
    readonly record struct Option(int Name, Func<int, int, int, bool> IsPresent, Value Value);

    /// <summary>
    /// Life stands at 2 and 3, mana at 4 and 5. A GetCostumeLifeUp of 1 makes only entry 2 present,
    /// while 2 makes both present, and each then shows half of the whole.
    /// </summary>
    static readonly Option[] options =
    [
        new(100123, static (item, experience, _) => Tables.GetCostumeAttackPowerUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeAttackPower(item, experience, improve))),
        new(100151, static (item, experience, _) => Tables.GetCostumeDefensePowerUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeDefense(item, experience, improve))),
        new(100102, static (item, experience, _) => Tables.GetCostumeLifeUp(item, experience) is 1 or 2, Life),
        new(100102, static (item, experience, _) => Tables.GetCostumeLifeUp(item, experience) == 2, Life),
        new(100103, static (item, experience, _) => Tables.GetCostumeManaUp(item, experience) is 1 or 2, Mana),
        new(100103, static (item, experience, _) => Tables.GetCostumeManaUp(item, experience) == 2, Mana),
        new(100124, static (item, experience, _) => Tables.GetCostumeAttackSuccessUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeAttackSuccess(item, experience, improve))),
        new(100152, static (item, experience, _) => Tables.GetCostumeAttackBlockUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeAttackBlock(item, experience, improve))),
        new(100153, static (item, experience, _) => Tables.GetCostumeElementAttackPowerUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeElementAttackPower(item, experience, improve))),
        new(100154, static (item, experience, _) => Tables.GetCostumeElementDefensePowerUp(item, experience) > 0,
            static (item, experience, improve, _) => Whole(Tables.Get_CostumeElementDefensePower(item, experience, improve))),
        new(100623, static (item, _, safeDate) => Tables.GetCostumeCritical(item, safeDate) > 0,
            static (item, _, _, safeDate) => Tenths(Tables.Get_CostumeCriticalPower(item, safeDate))),
        new(100624, static (item, _, safeDate) => Tables.GetCostumeAddDefensePowerUp(item, safeDate) > 0,
            static (item, _, _, safeDate) => Whole(Tables.Get_CostumeAddDefensePower(item, safeDate))),
        new(100625, static (item, _, safeDate) => Tables.GetCostumeStunDefense(item, safeDate) > 0,
            static (item, _, _, safeDate) => Tenths(Tables.Get_CostumeStunDefensePower(item, safeDate))),
    ];

    static string Whole(float value) => Format.Text("{0:n0}", value);

    static string Tenths(float value) => Format.Text("+{0:n1}", value);

    /// <summary>The text of a costume's life or mana. A double one stands in two rows, with half of it in each.</summary>
    static string Life(int item, int experience, int improve, int safeDate) =>
        Whole(Tables.Get_CostumeLife(item, experience, improve) * (Tables.GetCostumeLifeUp(item, experience) == 2 ? 0.5f : 1));

    /// <summary>
    /// Halved in the same way as life: 300 mana on a costume with double mana reads 150 in each of
    /// its two rows.
    /// </summary>
    static string Mana(int item, int experience, int improve, int safeDate) =>
        Whole(Tables.Get_CostumeMana(item, experience, improve) * (Tables.GetCostumeManaUp(item, experience) == 2 ? 0.5f : 1));

    /// <returns>For each option its own number, or -1 when the costume does not have it.</returns>
    public static int[] GetOptionTypes(int itemIndex, int itemExp, int itemImproveSafeData) =>
        [.. options.Select((option, number) => option.IsPresent(itemIndex, itemExp, itemImproveSafeData) ? number : Absent)];

    /// <summary>
    /// The safe date decides about the last three options, so it has to come from the same costume
    /// as the experience.
    /// </summary>
    static int[] TypesOf(in ITEM_FACTOR costume) => GetOptionTypes(costume.mIndex, costume.mExperience, costume.mImproveSafeDate);

    /// <summary>What the new costume will have: of each kind the material's options, or the main one's where the material has none.</summary>
    /// <returns>The main one's list, changed.</returns>
    public static int[] GetCombinedOptionType(int[] mainOptionTypes, int[] materialOptionTypes)
    {
        // A range is replaced whole, with its gaps. If the main costume has 0 and 7 and the
        // material only 1, the result has 1 and 7: option 0 falls away as the material has
        // something in 0 to 5, and 7 stays as it has nothing in 6 to 9. Both lists need one entry
        // for each option, or the spans do not match.
        foreach (var kind in new[] { ..FirstOfBlows, FirstOfBlows..FirstOfProtection, FirstOfProtection.. })
            if (materialOptionTypes.AsSpan(kind).ContainsAnyExcept(Absent)) materialOptionTypes.AsSpan(kind).CopyTo(mainOptionTypes.AsSpan(kind));
        return mainOptionTypes;
    }

    void setCostumeOptionLabels(OptionRows rows, in ITEM_FACTOR costume, int[] types)
    {
        // All rows are hidden first, since the new list may be shorter than the one shown before
        // and its last rows would stay in sight.
        if (rows == OptionRows.Before) HideOptions(_beforCostumeOptionLabels, [], []);
        else HideOptions(_resultCostumeOptionLabels, _resultCostumeOptionValues, _resultCostumeOptionArrowSpr);
        var names = rows == OptionRows.Before ? _beforCostumeOptionLabels : _resultCostumeOptionLabels;
        var row = 0;
        foreach (var type in types)
        {
            // The row advances only for an option that is shown, so types 1 and 7 land in rows 0
            // and 1. Options beyond the last name label are dropped.
            if (type == Absent || row >= names.Length) continue;
            SET_LABEL_FIXCOLOR(names[row], VynStringTable.Get(options[type].Name));
            SET_ACTIVE_GAMEOBJECT(true, names[row]);
            // The costume is read only here, for its values. For Before and Preview the list of
            // types alone decides what is shown.
            if (rows == OptionRows.Result) setCostumeValueLabels(costume, type, _resultCostumeOptionValues.ElementAtOrDefault(row));
            if (rows != OptionRows.Before) SET_ACTIVE_GAMEOBJECT(true, _resultCostumeOptionArrowSpr.ElementAtOrDefault(row));
            row++;
        }
    }

    static void setCostumeValueLabels(in ITEM_FACTOR costume, int type, Label? label)
    {
        SET_LABEL_FIXCOLOR(label, options[type].Value(costume.mIndex, costume.mExperience, costume.mImprove, costume.mImproveSafeDate));
        SET_ACTIVE_GAMEOBJECT(true, label);
    }

    static void HideOptions(Label?[] names, Label?[] values, Sprite?[] arrows)
    {
        foreach (var widget in (Widget?[])[.. names, .. values, .. arrows]) SET_ACTIVE_GAMEOBJECT(false, widget);
    }
}
