/*
 * Checks the lookups of Data, which fetch a row by index and derive a value from it. Tests add
 * rows to the static tables by hand; the one about improvement offers table texts and lets
 * Data.Setup parse them. Much of what is fixed here is how a lookup answers without a row, and
 * callers have to know that answer, since it is 0, -1, 99999 or an empty text depending on the
 * method.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class LookUpTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void What_does_not_exist_has_no_value_and_nobody_reaches_its_level()
    {
        Assert.Equal((0, -1, "", ""),
            (Data.GET_LEVEL_WITH_ITEM_DATA(7), Data.GET_ITEM_CHECK_LOCK(7), Data.GET_NAME_WITH_ITEM_DATA(7),
                Data.GET_DESCRIPTION_WITH_ITEM_DATA(7, 1)));
        // 99999 as a required level keeps a missing quest out of reach, where 0 would open it to
        // everybody.
        Assert.Equal((99999, 99999, 0),
            (Data.GET_LEVEL_WITH_QUEST_DATA(7), Data.GET_MIN_LEVEL_WITH_DECLARE_QUEST_DATA(7), Data.GET_INDEX_WITH_DECLARE_DATA(0)));
        Data.GET_LEVEL_WITH_DAILY_MISSION_DATA(7, out var minLevel, out var maxLevel);
        Assert.Equal((99999, 99999), (minLevel, maxLevel));
        Assert.Equal((-1, 0, -1),
            (Data.GET_COST_FROM_GOLDSHOP_INFO(-1), Data.GET_COST_FROM_GOLDSHOP_INFO(7), Data.GET_SILVER_COST_ITEM_REINFORCE_INFO(7, 1)));
        Data.GET_TYPE_INFO_WITH_SKILL_DATA(7, out var type0, out var type1);
        Assert.Equal((-1, -1, 0), (type0, type1, Data.GetLifeRecoveryTime(7, 3)));
        // Each request for a missing row gets arrays of its own, so a caller that writes into one
        // cannot change what the next caller receives.
        Assert.NotSame(Data.GET_CONTENTS_DATA(7).mScales, Data.GET_CONTENTS_DATA(7).mScales);
        Assert.Null(Data.GetItemAtlas(7));
    }

    [Theory]
    [InlineData(1, 10, 10, 100, 0, 10)]
    [InlineData(1, 10, 10, 100, 5, 50)]
    [InlineData(1, 10, 10, 100, 12, 120)]                     // no end at the highest grade
    [InlineData(0, 2, 0, 5, 1, 2)]
    [InlineData(3, 3, 10, 20, 3, 10)]                         // a skill of one grade
    [InlineData(3, 3, 10, 20, 4, 20)]
    public void A_skill_grows_in_a_line_from_its_first_grade_to_its_highest(int first, int highest, int from, int to, int grade, int expected)
    {
        // Four tables get the same two end values, so one expected number serves four formulas.
        // From 10 at grade 1 to 100 at grade 10, grade 5 gives 10 + 4 * 10 = 50. Grade 0 stays at
        // the first value.
        Data.mSKILL_INFO.Add(8, (ref row) =>
            (row.mNeedLearnPoint, row.mMaxUpgradePoint, row.mMana, row.mCriticalUp, row.mAttackInfo, row.mFastRunSpeed) =
            (first, highest, [from, to], [from, to], new[,] { { from, 1, 0 }, { to, 1, 0 } }, [from, to]));
        Assert.Equal(expected, Data.GetManaSize(8, grade));
        Assert.Equal(expected, Data.GetCriticalUp(8, grade));
        // Attack power keeps its fraction, so it is cut here to be comparable: halfway from 0 to 5
        // is 2.5 and counts as 2.
        Assert.Equal(expected, (int)Data.GetApplyAttackPower(8, grade));
        // Speed is cut before it is divided by ten: 2.5 gives 0.2, not 0.25.
        Assert.Equal(expected / 10f, Data.GetRunSpeed(8, grade), 0.0001f);
    }

    [Fact]
    public void The_highest_grade_may_end_below_its_value_where_single_precision_loses_something()
    {
        Data.mSKILL_INFO.Add(8, (ref row) => (row.mNeedLearnPoint, row.mMaxUpgradePoint, row.mMana, row.mCriticalUp) = (1, 8, [60, 91], [60, 91]));
        // Both go from 60 to 91 over seven steps. Mana ends just under 91 in single precision and
        // is cut to 90, critical reaches 91, so the two cannot share one formula or be rounded
        // without changing results.
        Assert.Equal((90, 91), (Data.GetManaSize(8, 8), Data.GetCriticalUp(8, 8)));
    }

    /// <summary>
    /// The place counts from 1, and 0 says that the skill is not among the ten: 27 is the first
    /// attack of tribe 2 with weapon 2, and unknown to weapon 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 122, 10)]
    [InlineData(2, 2, 27, 1)]
    [InlineData(2, 1, 27, 0)]
    [InlineData(4, 0, 54, 1)]                                 // no tribe and no weapon count as the third
    public void Every_weapon_has_ten_attacks_of_its_own(int tribe, int weapon, int skill, int place) =>
        Assert.Equal(place, Data.GetSkillGradeBySkillIndex(tribe, weapon, skill));

    [Fact]
    public void Common_skills_and_plain_blows_depend_on_the_tribe()
    {
        Assert.Equal((2, 21, 40, 45),
            (Data.GetRunSkillIndex(1), Data.GetRunSkillIndex(2), Data.GetRunSkillIndex(4), Data.GetTribeCommonBuffSkillIndex(3)));
        Assert.Equal((19, 34, 53), (Data.GetWeaponBuffSkillIndex(1, 0), Data.GetWeaponBuffSkillIndex(2, 1), Data.GetWeaponBuffSkillIndex(3, 2)));
        Assert.Equal([2, 2.5f, 1.5f, 1.5f, 2.5f, 2],
            new[] { (1, 1), (1, 2), (1, 3), (2, 1), (2, 2), (2, 3) }.Select(arms => Data.GetAttackRadius(arms.Item1, arms.Item2, 0)));
        // With 0 as the last argument the same arms reach 2; with -1 there is no radius.
        Assert.Equal(0, Data.GetAttackRadius(1, 1, -1));
    }

    [Fact]
    public void A_monster_tells_its_sizes_sides_and_at_most_four_hits()
    {
        Data.mMONSTER_INFO.Add(5, (ref row) => (row.mTypeInfo, row.mSizeInfo, row.mTotalHitNum, row.mHitFrameInfo, row.mName) =
            ([7, 0, 6, 2], [30, 20, 0, 0], 6, [3, 6, 9, 12], "x"));
        Assert.Equal((true, false, true, 2),
            (Data.CHECK_GUARD_MONSTER(5), Data.CHECK_HOLY_STONE_MONSTER(5), Data.CHECK_BOSS_MONSTER(5), MONSTER_EXTENSIONS.GetMonsterTribe(5)));
        // Sizes are stored in tenths, and the first is a diameter: 30 gives a radius of 1.5, 20 a
        // height of 2. The name comes back empty although mName is x.
        Assert.Equal((1.5f, 2, ""), (Data.GetMonsterObjectRadius(5), Data.GetMonsterObjectHeight(5), Data.GetMonsterName(5)));

        // Filled with ones, so that places which are merely left alone can be told from places set
        // to zero.
        int[] frames = [1, 1, 1, 1, 1, 1], few = [1, 1];
        Data.GetMonsterHitInfo(5, out var hits, ref frames);
        // The row claims six hits but has just four frames, so four are reported and the rest of
        // the array is cleared.
        Assert.Equal(4, hits);
        Assert.Equal([3, 6, 9, 12, 0, 0], frames);
        Data.GetMonsterHitInfo(5, out hits, ref few);
        // An array shorter than the list limits the count instead of being overrun.
        Assert.Equal(2, hits);
        // A monster without a row reports no hits and still clears the caller's array.
        Data.GetMonsterHitInfo(6, out hits, ref few);
        Assert.Equal((0, 0), (hits, few[0]));
    }

    [Fact]
    public void The_first_row_says_what_an_improvement_gives_and_the_last_what_it_costs()
    {
        // Two rows share the key 600 and 1, and they differ in attack power and cost, so each
        // lookup reveals which of them it uses. The tables have to be offered before Setup reads
        // them.
        Offer(("REINFORCE_INFO", "600,1,,,,10,,,,,,500\r\n600,1,,,,20,,,,,,700\r\n0,1,,,,30,,,,,,9\r\n"),
            ("MELT_INFO", "600,2,,,5,,,,,\r\n600,2,,,6,,,,,\r\n"));
        Assert.True(Data.Setup());
        Assert.Equal((10, 700, 5),
            (Data.GET_ITEM_REINFORCE_INFO(600, 1).mAttackPower, Data.GET_SILVER_COST_ITEM_REINFORCE_INFO(600, 1),
                Data.GET_ITEM_MELT_INFO(600, 2).mAttackPower));
        // The row for item 0 can be fetched, yet its cost of 9 is not given out.
        Assert.Equal((30, -1), (Data.GET_ITEM_REINFORCE_INFO(0, 1).mAttackPower, Data.GET_SILVER_COST_ITEM_REINFORCE_INFO(0, 1)));
    }

    [Fact]
    public void Bad_words_are_found_in_just_their_letters_but_replaced_in_any()
    {
        // A row that sets no word must neither match a text nor disturb the replacement.
        Data.mBADLANGUAGE.Add(1, (ref _) => { });
        Data.mBADLANGUAGE.Add(2, (ref row) => (row.mBadWords, row.mChangeWords) = ("ab", "**"));
        // CheckBadLANGUAGE heeds upper and lower case and misses AB. IsBadLANGUAGE and
        // SwapBadLANGUAGE do not.
        Assert.Equal((false, true, "x**y"), (Data.CheckBadLANGUAGE("xABy"), Data.IsBadLANGUAGE("xABy"), Data.SwapBadLANGUAGE("xABy")));
        // The swap returns the whole text in lower case, even when there is nothing to replace.
        Assert.Equal("fine words", Data.SwapBadLANGUAGE("Fine Words"));
    }

    [Theory]
    [InlineData(9, 13, 0)]
    [InlineData(16, 45, 6)]
    [InlineData(16, 31, 12)]
    [InlineData(1, 32, 11)]                                   // a jewel, even if it is a recipe too
    [InlineData(1, 3, 8)]
    public void Icons_come_from_the_atlas_of_their_family(int part, int kind, int place)
    {
        // The item also has a recipe row in every case, so the families have to be told apart by
        // part and kind before the recipe counts.
        Data.mITEM_INFO.Add(1601, (ref row) => (row.mEquipInfo, row.mTypeInfo) = ([1, part], [1, kind]));
        Data.mRECIPE_INFO.Add(1601, (ref _) => { });
        Assert.Null(Data.GetItemAtlas(1601));                  // before the loading scene
        // Thirteen places are needed because the cases go up to 12. They are distinct objects, so
        // the comparison below identifies the place.
        Data.ArrItemAtlas = [.. Enumerable.Range(0, 13).Select(_ => new SceneObject("atlas").Add<Atlas>())];
        Assert.Same(Data.ArrItemAtlas[place], Data.GetItemAtlas(1601));
    }

    [Fact]
    public void A_pet_that_is_grown_up_and_wears_a_jewel_shows_its_final_form()
    {
        Data.mITEM_INFO.Add(1012, (ref row) => row.m2DDataNumber = 44);
        Data.mCONTENTS_ACTIVE_INFO.Add(403, (ref row) => row.mActive = true);
        // Meets the conditions exactly: 160 million experience, a jewel in the first socket, and
        // content 403 active. The final form then shows the pet's own index, 1012, instead of the
        // number 44 from its row.
        var pet = new ITEM_FACTOR { mIndex = 1012, mExperience = 160_000_000, mSocketInfo = [2080, 0, 0, 0, 0] };
        Assert.Equal(1012, Data.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ref pet));
        // One point short of the limit is enough to fall back to the number in the row.
        pet.mExperience--;
        Assert.Equal(44, Data.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ref pet));
    }
}
