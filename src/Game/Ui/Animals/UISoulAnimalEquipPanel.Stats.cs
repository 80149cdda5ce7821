/*
 * Turns the record of the animal being dressed into the texts of its screen. Refreash calls
 * SetDatas, which fills the name and two label lists, one for the animal and one for its gear, and
 * then SetTooltip, which decides whether the set option shows and what its tooltip says. Both
 * lists pair a STAT_TYPE with a value, and GetStatLabel turns the kind into its name. The press
 * and release handlers only show or hide the tooltip that SetTooltip has already written.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the animal gives its owner, and what its gear adds.</summary>
public sealed partial class UISoulAnimalEquipPanel
{
    /// <summary>What animals and their gear add. Each value is the number of the text that names it.</summary>
    public enum STAT_TYPE
    {
        AttackPower = 100123, DefensePower = 100151, AttackSuccess = 100124, AttackBlock = 100152,
        ElementAttackPower = 100153, ElementDefensePower = 100154, LifeUp = 100102, ManaUp = 100103, MAX = 100104,
    }

    /// <summary>
    /// Bounds on the level that GetSoulAnimalMinimumEquipImprove returns. Below 10 there is no set
    /// option, 10 to 14 gives 1 percent, and 15 or more gives 3.
    /// </summary>
    const int MINIMUM_REQUIRE_IMPROVE = 10, MAXIMUM_REQUIRE_IMPROVE = 15;
    const int SET_EFFECT_VALUE = 1, SUPER_SET_EFFECT_VALUE = 3;          // percent

    /// <summary>
    /// One signature for the percentage and the fixed-value lookups, so that both fit in a row of
    /// animalStats. The last argument is either the constant for a fed animal or the animal's own
    /// mImproveSafeDate.
    /// </summary>
    delegate float Percent(int item, int grade, int experience, int hunger);

    /// <summary>
    /// The order of the rows is the order of the lines on screen. A null in the last column means
    /// that the stat has no fixed addition to show.
    /// </summary>
    static readonly (STAT_TYPE Kind, Percent Percent, Percent? Fixed)[] animalStats =
    [
        (STAT_TYPE.AttackPower, Tables.GetAnimalAttackPowerUp, Tables.GetAnimalAttackPowerUpFixedValue),
        (STAT_TYPE.DefensePower, Tables.GetAnimalDefensePowerUp, Tables.GetAnimalDefensePowerUpFixedValue),
        (STAT_TYPE.LifeUp, Tables.GetAnimalLifeUp, Tables.GetAnimalLifeUpFixedValue),
        (STAT_TYPE.ManaUp, Tables.GetAnimalManaUp, null),
        (STAT_TYPE.AttackSuccess, Tables.GetAnimalAttackSuccessUp, null),
        (STAT_TYPE.AttackBlock, Tables.GetAnimalAttackBlockUp, null),
        (STAT_TYPE.ElementAttackPower, Tables.GetAnimalElementAttackPowerUp, Tables.GetAnimalElementAttackPowerUpFixedValue),
        (STAT_TYPE.ElementDefensePower, Tables.GetAnimalElementDefensePowerUp, Tables.GetAnimalElementDefensePowerUpFixedValue),
    ];

    /// <summary>
    /// MAX has a number like the others but names no stat, so it gets an empty label instead of a
    /// text lookup.
    /// </summary>
    public static string GetStatLabel(STAT_TYPE type) => type == STAT_TYPE.MAX ? "" : VynStringTable.Get((int)type);

    void SetDatas(in ITEM_FACTOR animal)
    {
        // For any other item, an empty one included, the name and both lists keep what they last
        // showed.
        if (!animal.Check_ITEM_IS_SOUL_ANIMAL()) return;
        SetStatTexts_Animal(animal);
        SetStatTexts_Equip(animal);
        SET_LABEL_FIXCOLOR(AnimalName, Tables.GET_NAME_WITH_ITEM_DATA(animal.mIndex));
    }

    /// <summary>Percentages are those of a fed animal. What it adds as a number, and what its gear gives as a set, follow in brackets.</summary>
    void SetStatTexts_Animal(ITEM_FACTOR animal)
    {
        const int fed = 1;
        var lines = new List<(string, string)>();
        // The lookup wants a ref, which an in parameter could not give; hence this method takes
        // the animal by value. The result is a fraction: 0.03 becomes 3 and is shown as (+3%).
        var set = Tables.GET_ANIMAL_EQUIP_SET_STAT_UP(ref animal) * 100;
        foreach (var (kind, percent, addition) in animalStats)
        {
            // Whether a stat is listed is decided at experience 1; the number shown on the next
            // line uses the animal's real experience.
            if (percent(animal.mIndex, animal.mImprove, 1, fed) <= 0) continue;
            var text = Format.Text("{0:n2}%", percent(animal.mIndex, animal.mImprove, animal.mExperience, fed));
            // A missing lookup yields null, which fails the pattern just as a negative sum does,
            // so no bracket is written. Zero passes and shows as (+0).
            if (addition?.Invoke(animal.mIndex, animal.mImprove, animal.mExperience, animal.mImproveSafeDate) is >= 0 and var sum)
                text += Format.Text("(+{0:n0})", sum);
            // The three kinds form a single pattern, so the check on set guards them all, not just
            // AttackPower.
            if (set > 0 && kind is STAT_TYPE.AttackPower or STAT_TYPE.DefensePower or STAT_TYPE.LifeUp) text += Format.Text("(+{0:n0}%)", set);
            lines.Add((GetStatLabel(kind), text));
        }
        OptionLabelSet.Fill(OptionLabels, lines);
    }

    void SetStatTexts_Equip(in ITEM_FACTOR animal) =>
        OptionLabelSet.Fill(EquipLabels, GetAllEquipStats(animal)
            .ConvertAll(static sum => (GetStatLabel(sum.Kind), Format.Text("+ {0:n0}", sum.Value))));

    /// <summary>What the animal's pieces add together.</summary>
    static List<(STAT_TYPE Kind, int Value)> GetAllEquipStats(in ITEM_FACTOR animal)
    {
        var sums = new List<(STAT_TYPE Kind, int Value)>();
        // The three sockets are helmet, saddle and gloves, in the order of ANIMAL_EQUIP_TYPE. A
        // value below 1 is an empty socket.
        foreach (var piece in animal.mSocketInfo.AsSpan(0, 3))
        {
            if (piece < 1) continue;
            foreach (var (kind, value) in GetEquipStats(piece))
            {
                // Kinds stay in the order in which they first turn up. A helmet with 30 attack and
                // gloves with 20 end as one entry of 50.
                var known = sums.FindIndex(sum => sum.Kind == kind);
                if (known < 0) sums.Add((kind, value));
                else sums[known] = (kind, sums[known].Value + value);
            }
        }
        return sums;
    }

    /// <summary>All that a piece adds.</summary>
    internal static IEnumerable<(STAT_TYPE Kind, int Value)> GetEquipStats(int piece) => new[]
    {
        (STAT_TYPE.AttackPower, Tables.GET_ATTACK_POWER_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.DefensePower, Tables.GET_DEFENSE_POWER_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.LifeUp, Tables.GET_STAMINA_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.ManaUp, Tables.GET_MANA_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.AttackSuccess, Tables.GET_ATTACK_SUCCESS_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.AttackBlock, Tables.GET_ATTACK_BLOCK_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.ElementAttackPower, Tables.GET_ELEMENT_ATTACK_POWER_WITH_ITEM_DATA(piece)),
        (STAT_TYPE.ElementDefensePower, Tables.GET_ELEMENT_DEFENSE_POWER_WITH_ITEM_DATA(piece)),
    }.Where(static stat => stat.Item2 > 0);

    // ---- the whole set ----

    void SetTooltip(in ITEM_FACTOR animal)
    {
        var level = GetSoulAnimalMinimumEquipImprove(animal);
        // Hidden on each refresh, since its text may be about to change; only a press brings it
        // back.
        SET_ACTIVE_GAMEOBJECT(false, Tooltip);
        SET_ACTIVE_GAMEOBJECT(level >= MINIMUM_REQUIRE_IMPROVE, SetOption);
        if (level < MINIMUM_REQUIRE_IMPROVE) return;
        var isBest = level >= MAXIMUM_REQUIRE_IMPROVE;
        var percent = isBest ? SUPER_SET_EFFECT_VALUE : SET_EFFECT_VALUE;
        var text = Line(12074, Tables.GetAnimalAttackPowerUp, animal) + "\n" + Line(12075, Tables.GetAnimalDefensePowerUp, animal) + "\n"
            + Line(12076, Tables.GetAnimalLifeUp, animal);
        // In each line {0} is the percentage and {1} the colour, so the stored texts may use {0}
        // for the number. At level 12 that is 1, at level 15 it is 3.
        Tooltip?.SetToolTipSub(VynStringTable.Get(isBest ? 11371 : 12046), text);

        // Writes a line. Red is what this animal cannot have, or not while it is hungry.
        string Line([TextId] int line, Percent gives, in ITEM_FACTOR animal) => Format.Text("[{1}]" + VynStringTable.Get(line) + "[-]", percent,
            gives(animal.mIndex, animal.mImprove, animal.mExperience, animal.mImproveSafeDate) > 0 ? "FFFFFFFF" : "FF0000FF");
    }

    /// <summary>
    /// The level is read again from the current animal, so a press shows nothing while the set is
    /// below the minimum.
    /// </summary>
    public void OnPress_SetOption() => SET_ACTIVE_GAMEOBJECT(GetSoulAnimalMinimumEquipImprove(CurrentAnimal) >= MINIMUM_REQUIRE_IMPROVE, Tooltip);

    public void OnRelease_SetOption() => SET_ACTIVE_GAMEOBJECT(false, Tooltip);
}
