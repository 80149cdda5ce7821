/*
 * Checks the character's stats and fighting power against fixed numbers. Become sets level,
 * attributes, elixirs and buffs, AddPiece and AddEven add item rows, and Wear puts items into the
 * slots. Stats and PlainStats then ask Data for the values with and without buffs. All of them
 * work on the global Hero and Seen and on the shared item table, so the order of the steps within
 * a test matters.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class StatTests : IDisposable
{
    /// <summary>
    /// The row for this jewel comes from the loop over kinds, as 700 + 45.
    /// </summary>
    const int PetJewel = 745;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Returned by reference, so that assignments through Hero change the global avatar and not a
    /// copy.
    /// </summary>
    ref G_AVATAR_INFO Hero => ref UtilitySetting.CurrentAvatar;

    ref G_OBJECT_FOR_AVATAR Seen => ref S01_GLOBAL_OBJECT.Instance.mG_OBJECT_FOR_AVATAR;

    // One of each tribe in full gear: a set of the third step, one of the fourth, and plain things. The values were worked
    // out apart from the program, with every sum rounded to single precision.
    [Theory]
    [InlineData(1, 3, 20, 5, 1012, 160_000_000, 2601, 2, 50_000_000, 10, 1, 0,
        new[] { 8412, 4740, 5516, 7605, 3104, 3467, 2942, 2649, 197 }, new[] { 4743, 6596, 2923, 3207, 1980, 2336, 140 }, 30059)]
    [InlineData(2, 4, 25, 2, 1016, 160_000_000, 2619, 1, 0, 15, 1, 0,
        new[] { 8820, 5828, 5672, 5871, 2901, 3277, 3503, 2587, 231 }, new[] { 4131, 4932, 2729, 3029, 1867, 2297, 170 }, 30010)]
    [InlineData(3, 1, 10, 4, 1002, 10_000_000, 2610, 3, 60_000_000, 12, 0, 1,
        new[] { 5793, 4378, 3833, 4297, 2914, 3284, 2610, 2540, 174 }, new[] { 3390, 3506, 2742, 3036, 1860, 2254, 120 }, 22180)]
    public void Everything_worn_counts_as_it_should(int tribe, int step, int improve, int melt, int pet, int petExperience,
        int animal, int animalGrade, int animalExperience, int gear, int hunger, int siegeCostume, int[] stats, int[] plain, int power)
    {
        // The gains are offered before Setup runs. They have rows only for the improvement and
        // melt of the case at hand, and none for item 511 in slot 11.
        Offer(("REINFORCE_INFO", Gains(11, 501, 502, 503, 504, 505, 506, 508)), ("MELT_INFO", Gains(21, 501, 502, 503, 504, 505, 506, 508)));
        Assert.True(Data.Setup());
        Become(tribe);
        // The slots left out here, 0, 7, 9 and 10, get their own items below.
        foreach (var slot in new[] { 1, 2, 3, 4, 5, 6, 8, 11 })
        {
            AddPiece(500 + slot, slot, grade: step == 1 ? 2 : 4, step, level: slot == 11 ? 51 : 50);      // the hero has 49: the last is too high
            Wear(slot, 500 + slot, improve, melt);
        }
        // Each jewel gives its kind as the value of every stat, so one that is lost or counted
        // twice shifts the sums by an amount that names it.
        foreach (var kind in new[] { 32, 33, 34, 35, 36, 37, 38, 39, 45, 46 }) AddEven(700 + kind, kind, kind);
        // The animal's own row gives 0, so what it adds must come from its grade, its experience
        // and its gear.
        AddEven(animal, 27, 0);
        AddEven(3501 + gear, 40, 77);
        AddEven(3601 + gear, 41, 66);
        AddEven(3701 + gear, 42, 55);

        // Wear replaces a whole slot, sockets included, so these jewels have to go in after the
        // loop above.
        Hero.mEquipInfo[1].mSocketInfo = [732, 733, 734, 735, 736];
        Hero.mEquipInfo[5].mSocketInfo = [746, 737, 738, 739, 0];
        Wear(0, pet, experience: petExperience, sockets: [PetJewel, 0, 0, 0, 0]);
        // For the animal in slot 7 the field for the safe date carries the case's hunger value, 0
        // or 1.
        Wear(7, animal, animalGrade, experience: animalExperience, safeDate: hunger, sockets: [3501 + gear, 3601 + gear, 3701 + gear, 0, 0]);
        Wear(9, 6190, 13, experience: 123456780, safeDate: 231000000);
        Wear(10, 4020, sockets: [1, 5, 734, 0, 0]);                    // element attack, life; and a jewel that cannot be there
        (Hero.mCastleCostumeState, Seen.mEquipInfo[0]) = (siegeCostume, Hero.mEquipInfo[0]);

        // The arrays follow the order of Stats: life, mana, attack, defence, success, block,
        // element attack, element defence, critical. The plain values start at attack, so in the
        // first case 5516 with buffs belongs to 4743 without.
        Assert.Equal(stats, Stats());
        Assert.Equal(plain, PlainStats());
        Assert.Equal(power, Data.GET_CHARACTER_FIGHTING_POWER(ref Hero, ref Seen));

        // Writes one line per item; the first number picks the table. For the first case these are
        // 501,20 with an empty column and the gains 11 to 18, and 501,5 with the gains 21 to 28.
        string Gains(int first, params int[] items) => string.Concat(items.Select(item => first == 11
            ? $"{item},{improve},,11,12,13,14,15,16,17,18,\r\n"
            : $"{item},{melt},21,22,23,24,25,26,27,28\r\n"));
    }

    [Fact]
    public void Who_wears_nothing_has_what_level_attributes_and_elixirs_give()
    {
        Become(tribe: 0);
        // Become has just filled these rows with percentages. They must be cleared, or the buffed
        // values could not equal the plain ones below.
        for (var row = 1; row <= 7; row++) Seen.mSkillBuffInfo[row, 0] = 0;
        // Life is 1680: 1000 from the level, 620 from 31 vitality and 60 from 3 elixirs.
        Assert.Equal([1000 + 31 * 20 + 3 * 20, 30], [Stats()[0], Stats()[8]]);
        // Life and mana are skipped because PlainStats does not have them.
        Assert.Equal(PlainStats(), Stats()[2..]);
        // The sum is 143, of which the attributes make 120, mStatPoint 2 and the four elixirs 18.
        Assert.Equal(31 + 29 + 37 + 23 + 2 + 3 + 4 + 5 + 6 + 3, Data.GET_CHARACTER_FIGHTING_POWER(ref Hero, ref Seen));
    }

    [Theory]
    [InlineData("0 99 100 112 113 145 146 149 150 153 154 156 157 169 170", "1 99 102 138 143 335 355 415 455 575 635 755 815 815 1")]
    public void Late_levels_weigh_more_in_fights(string levels, string fightLevels)
    {
        // A level adds more the higher it is: 3 from 100 to 112, 20 from 146 to 149, 40 from 150
        // to 153, 60 from 154 to 157. From 157 to 169 the value stays at 815, and outside the
        // range, at 0 and 170, it is 1.
        Assert.Equal(fightLevels, string.Join(' ', levels.Split(' ').Select(level => Data.GET_CHARACTER_FIGHT_LEVEL(int.Parse(level)))));
        // The item level is held between 1 and 157 instead of falling back to 1 at the top.
        Assert.Equal([1, 1, 157, 157], new[] { 0, 1, 157, 158 }.Select(Data.GET_CHARACTER_ITEM_LEVEL));
    }

    /// <summary>
    /// Expected arrays and the indices 0 and 8 used above rely on this order.
    /// </summary>
    int[] Stats() =>
    [
        Data.GET_LIFE_WITH_MY_CHARACTER(ref Hero, ref Seen), Data.GET_MANA_WITH_MY_CHARACTER(ref Hero, ref Seen),
        Data.GET_ATTACK_POWER_WITH_MY_CHARACTER(ref Hero, ref Seen), Data.GET_DEFENSE_POWER_WITH_MY_CHARACTER(ref Hero, ref Seen),
        Data.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER(ref Hero, ref Seen), Data.GET_ATTACK_BLOCK_WITH_MY_CHARACTER(ref Hero, ref Seen),
        Data.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER(ref Hero, ref Seen), Data.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER(ref Hero, ref Seen),
        Data.GET_CRITICAL_WITH_MY_CHARACTER(ref Hero, ref Seen),
    ];

    /// <summary>
    /// Must keep the order of Stats from its third entry on, since the two are compared entry by
    /// entry.
    /// </summary>
    int[] PlainStats() =>
    [
        Data.GET_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen), Data.GET_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen),
        Data.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen), Data.GET_ATTACK_BLOCK_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen),
        Data.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen),
        Data.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen), Data.GET_CRITICAL_WITH_MY_CHARACTER_NoneBuf(ref Hero, ref Seen),
    ];

    void Become(int tribe)
    {
        // The hero is of level 49, so this is the row that the basic values are read from.
        Data.mLEVEL_INFO.Add(49, (ref row) =>
        {
            (row.mLife, row.mMana, row.mAttackPower, row.mDefensePower) = (1000, 900, 100, 80);
            (row.mAttackSuccess, row.mAttackBlock, row.mElementAttackPower, row.mElementDefensePower) = (70, 60, 5, 4);
        });
        (Hero.mTribe[0], Hero.mWeapon, Hero.mLevel, Hero.mStatPoint) = (tribe, tribe, 49, 2);
        (Hero.mVitality, Hero.mKi, Hero.mStrength, Hero.mWisdom) = (31, 29, 37, 23);
        (Hero.mLifePotion, Hero.mManaPotion, Hero.mStrengthPotion, Hero.mWisdomPotion) = (3, 4, 5, 6);
        // Index counts from 0 but the buff rows from 1: 10 percent goes into row 1 and 13 into row
        // 7.
        foreach (var (row, percent) in new[] { 10, 20, 5, 7, 9, 11, 13 }.Index()) Seen.mSkillBuffInfo[row + 1, 0] = percent;
    }

    void Wear(int slot, int item, int improve = 0, int melt = 0, int experience = 0, int safeDate = 0, int[]? sockets = null) =>
        Hero.mEquipInfo[slot] = new()
        {
            mIndex = item, mImprove = improve, mMelt = melt, mExperience = experience, mImproveSafeDate = safeDate,
            mSocketInfo = sockets ?? new int[5],
        };

    /// <summary>A piece that gives some of everything, with set bonuses at improvements 10 and 20.</summary>
    static void AddPiece(int item, int slot, int grade, int step, int level) => Data.mITEM_INFO.Add(item, (ref row) =>
    {
        (row.mTypeInfo, row.mStep, row.mLevel, row.mAbilityFix) = ([grade, 8], step, level, [1, 2, 3, 4, 5, 6, 7, 8, 9]);
        (row.mVitality, row.mKi, row.mStrength, row.mWisdom) = (slot, 2 * slot, 3 * slot, 4 * slot);
        (row.mStamina, row.mMana, row.mAttackPower, row.mDefensePower) = (100 + 11 * slot, 90 + 13 * slot, 300 + 7 * slot, 200 + 17 * slot);
        (row.mAttackSuccess, row.mAttackBlock, row.mCritical) = (150 + 3 * slot, 140 + 5 * slot, slot % 3);
        (row.mElementAttackPower, row.mElementDefensePower) = (60 + 9 * slot, 50 + 19 * slot);

        // Only the first two places are used: a piece in slot 3 has 3 at improvement 10 and 30 at
        // 20. Mana and critical get no set bonus. The stats share the same two arrays, so a change
        // made through one of them would show in all.
        int[] thresholds = [10, 20, 0, 0, 0, 0, 0, 0, 0, 0], values = [slot, 10 * slot, 0, 0, 0, 0, 0, 0, 0, 0];
        row.mStaminaSET = row.mAttackPowerSET = row.mDefensePowerSET = row.mAttackSuccessSET = row.mAttackBlockSET = thresholds;
        row.mElementAttackPowerSET = row.mElementDefensePowerSET = thresholds;
        row.mStaminaSETVAL = row.mAttackPowerSETVAL = row.mDefensePowerSETVAL = row.mAttackSuccessSETVAL = row.mAttackBlockSETVAL = values;
        row.mElementAttackPowerSETVAL = row.mElementDefensePowerSETVAL = values;
    });

    /// <summary>A jewel or the like, which gives the same of everything.</summary>
    static void AddEven(int item, int kind, int value) => Data.mITEM_INFO.Add(item, (ref row) =>
    {
        // The kind belongs in the second place; the first, where AddPiece has the grade, stays 0.
        row.mTypeInfo = [0, kind];
        (row.mStamina, row.mMana, row.mAttackPower, row.mDefensePower, row.mAttackSuccess, row.mAttackBlock) = (value, value, value, value, value,
            value);
        (row.mElementAttackPower, row.mElementDefensePower, row.mCritical) = (value, value, value);
    });
}
