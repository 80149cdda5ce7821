/*
 * Checks the arithmetic of bonuses from item sets, costumes, pets and soul animals. Set bonuses
 * are read from a row that the test adds to Data.mITEM_INFO; the other tests pass bare item
 * numbers and packed integers and add no rows. The expected numbers pin down thresholds, digit
 * positions and growth stages, so a change to a formula shows up here.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class ItemBonusTests : IDisposable
{
    /// <summary>
    /// Stands for any hunger above zero; with 0 an animal gives no life bonus.
    /// </summary>
    const int Fed = 1;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("3 6 9", 2, 0, 0, 3, 10)]
    [InlineData("3 6 9", 3, 10, 0, 6, 20)]
    [InlineData("3 6 9", 7, 20, 1, 9, 30)]
    [InlineData("3 6 9", 12, 30, 2, 0, 0)]
    [InlineData("1 2 3 4 5 6 7 8 9 10", 99, 100, 9, -1, -1)]
    [InlineData("0 6", 2, 0, -1, -1, -1)]
    [InlineData("3 6 9", 12, 0, -1, -1, -1, 2)]                // only the third step has sets
    public void A_set_gives_more_at_each_threshold_and_tells_the_next(string thresholds, int improve, int value, int level,
        int nextLimit, int nextPower, int step = 3)
    {
        var limits = thresholds.Split(' ').Select(int.Parse).ToArray();
        // Pads with zeros to ten places. A zero ends the list: at 12 the third step is reached and
        // the next limit and power are 0. When ten real steps are used up, both are -1 instead.
        Array.Resize(ref limits, 10);
        // The steps are worth 10, 20, 30 and so on. In mAbilityFix each number equals its place
        // counted from one, so the 7 expected below shows that life is the seventh.
        Data.mITEM_INFO.Add(7, (ref row) => (row.mStep, row.mStaminaSET, row.mStaminaSETVAL, row.mAbilityFix) =
            (step, limits, [.. limits.Select(static (limit, i) => limit == 0 ? 0 : 10 * (i + 1))], [1, 2, 3, 4, 5, 6, 7, 8, 9]));
        var item = new ITEM_FACTOR { mIndex = 7, mImprove = improve };

        Assert.Equal((value, step == 3 ? 7 : 0), (Data.GET_STAMINA_SET_VAL(ref item), Data.GET_ABILITY_FIX_LIFE_SET_VAL(ref item)));
        // The level is the index of the last threshold reached, and also 0 while none is:
        // improvements 2 and 3 both give 0, and 7 gives 1. A first threshold of zero means no set
        // at all, hence -1.
        Assert.Equal((level, nextLimit, nextPower), (Data.GET_STAMINA_POWER_SET_LEVEL(7, improve, out var limit, out var power), limit, power));
    }

    [Theory]
    [InlineData(6181, 234567890, 0, 2, 4, 9, 0, 6)]
    [InlineData(6204, 234567890, 123000000, 2, 4, 9, 0.5, 9)]
    [InlineData(6190, 221212120, 312000000, 2, 1, 2, 2, 12)]
    [InlineData(6190, 0, 400000000, 0, 0, 0, 0, 0)]
    [InlineData(6205, 234567890, 123000000, 0, 0, 0, 0, 0)]
    public void Digits_of_a_costume_are_its_options(int item, int experience, int safeDate, float attack, float life,
        float elementDefense, float critical, int count)
    {
        // The experience is read as nine digits. In 234567890 attack is the first, 2, life the
        // third, 4, and element defense the eighth, 9. Item 6205 gets nothing from the same digits
        // that serve 6204.
        Assert.Equal((attack, life, elementDefense),
            (Data.GetCostumeAttackPowerUp(item, experience), Data.GetCostumeLifeUp(item, experience),
                Data.GetCostumeElementDefensePowerUp(item, experience)));
        Assert.Equal((critical, count), (Data.GetCostumeCritical(item, safeDate), Data.GET_MAX_COSTUME_OptionCount(item, experience, safeDate)));
        Assert.Equal((int)(life * 880), Data.Get_CostumeLife(item, experience, 40));
    }

    /// <summary>
    /// As nine digits, 10,000 has a 1 in the fifth place and zeros elsewhere, so a single option is
    /// at work here.
    /// </summary>
    [Fact]
    public void Options_of_costumes_are_cut_to_whole_numbers() => Assert.Equal(56, Data.Get_CostumeAttackSuccess(6190, 10_000, 3));

    [Theory]
    [InlineData(1002, 20_000_000, 50, 500, 0, 0, 0)]
    [InlineData(1002, 40_000_000, 100, 1100, 0, 0, 0)]
    [InlineData(1003, 40_000_000, 0, 0, 0, 0, 0)]
    [InlineData(1009, 40_000_000, 50, 0, 1000, 1000, 0)]
    [InlineData(1016, 160_000_000, 50, 600, 1200, 1200, 1080)]
    [InlineData(1016, 320_000_000, 100, 1320, 2640, 2640, 2376)]
    public void Pets_give_more_as_they_grow(int pet, int experience, float growth, float attack, float defense, float life, float mana)
    {
        Assert.Equal(growth, Data.GetPetGrowth(pet, experience));
        // Half grown, a pet gives half its full value; fully grown, it gets a tenth on top. For
        // pet 1002 that is 500 at 50 percent and 2 * 500 * 1.1 = 1100 at 100.
        Assert.Equal((attack, defense, life, mana),
            (Data.GetPetAttackPowerUp(pet, experience), Data.GetPetDefensePowerUp(pet, experience), Data.GetPetLifeUp(pet, experience),
                Data.GetPetManaUp(pet, experience)));
    }

    [Theory]
    [InlineData(2601, 2, 50_000_000, Fed, 7.5, -1, 50, 46.875)]
    [InlineData(2601, 2, 50_000_000, 0, 0, -1, 50, 46.875)]
    [InlineData(2601, 4, 50_000_000, Fed, 0, -1, 0, 15.625)]
    [InlineData(2603, 3, 94_000_000, Fed, 7, -1, 100, 100)]
    [InlineData(2610, 1, 100_000_000, Fed, 5, 500, 100, 31.25)]
    [InlineData(2619, 9, 0, Fed, 15, 1000, 0, 0)]
    [InlineData(2602, 3, 94_000_000, Fed, 0, -1, 100, 100)]    // raises other stats
    public void Soul_animals_give_more_with_each_grade(int animal, int grade, int experience, int hunger, float life,
        float addition, float growth, float total)
    {
        // An animal without a fixed addition answers -1, not 0. Hunger of 0 removes the percentage
        // but leaves growth as it is.
        Assert.Equal((life, addition),
            (Data.GetAnimalLifeUp(animal, grade, experience, hunger), Data.GetAnimalLifeUpFixedValue(animal, grade, experience, hunger)));
        // Growth covers the current grade, total growth the whole way. For 2610, 100 million fill
        // grade 1 and are 31.25 percent of 320 million; for 2601 in grade 2, 46.875 percent are
        // 150 million, its own 50 and those 100.
        Assert.Equal((growth, total), (Data.GetAnimalGrowth(animal, grade, experience), Data.GetAnimalTotalGrowth(animal, experience, grade)));
    }

    [Fact]
    public void An_animal_that_is_fed_to_another_is_worth_the_grades_behind_it()
    {
        // The number 156 million for grade 3 and the 94 million that fill this grade above add up
        // to 250 million, which is what 2612 is worth at the same grade.
        Assert.Equal((0, 156_000_000, 320_000_000, 250_000_000, 0), (
            Data.GetAnimalConsumeImproveModifier(2601, 1), Data.GetAnimalConsumeImproveModifier(2602, 3),
            Data.GetAnimalConsumeImproveModifier(2611, 1), Data.GetAnimalConsumeImproveModifier(2612, 3),
            Data.GetAnimalConsumeImproveModifier(2621, 3)));
        // The bonus changes in steps: 1 percent from 10 to 14, 3 percent at 15. Values outside the
        // steps, here 9 and 16, give nothing.
        Assert.Equal([0, 0.01f, 0.01f, 0.03f, 0], new[] { 9, 10, 14, 15, 16 }.Select(Data.GET_ANIMAL_EQUIP_SET_STAT_UP_2));
    }
}
