/*
 * Checks the option texts that UtilitySetting builds for an item's tooltip. Each test first writes
 * rows into the shared item table, then describes one carried item as an ITEM_FACTOR and asks for
 * the text of one line. The list of keys says which ability each line shows, and the calls may
 * change that list, so some tests check it afterwards too. The host is created before the rows are
 * added and disposed after each test.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class ItemOptionTests : IDisposable
{
    /// <summary>
    /// Item, Jewel and DarkStone are row numbers in the item table; Ring, Weapon and Cape are part
    /// codes that go into the second place of mEquipInfo.
    /// </summary>
    const int Item = 7, Jewel = 700, DarkStone = 701, Ring = 6, Weapon = 9, Cape = 2;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    // Keys: 5 attack power, 6 defence, 10 element defence, 11 critical, 22 mana.
    [Theory]
    [InlineData(Weapon, 1, 20, 0, 5, 300, "300(+179)")]       // not 180: single precision
    [InlineData(Weapon, 1, 1, 0, 5, 3, "3(+0)")]
    [InlineData(Weapon, 1, 0, 0, 5, 300, "300")]
    [InlineData(Weapon, 3, 0, 0, 5, 300, "300(+1)")]          // the set's fixed bonus
    [InlineData(Weapon, 1, 10, 5, 5, 1000, "1,000(+320)")]
    [InlineData(Cape, 1, 10, 0, 10, 200, "200(+50)")]
    [InlineData(Cape, 1, 10, 0, 5, 200, "200")]
    [InlineData(Cape, 1, 0, 5, 22, 200, "200")]               // melting gives no mana
    [InlineData(8, 1, 10, 0, 5, 200, "200")]
    [InlineData(10, 1, 10, 0, 5, 200, "")]
    public void A_line_tells_the_value_and_what_was_gained(int part, int step, int improve, int melt, int key, int value, string text)
    {
        // Add gives attack, element defence and mana the same value, so a gain that differs
        // between two keys comes from the part and the key. With 200 and ten improvements, a cape
        // gains 50 for key 10 and nothing for key 5.
        Add(Item, part, step, value);
        var item = new ITEM_FACTOR { mIndex = Item, mImprove = improve, mMelt = melt, mSocketInfo = new int[5] };
        List<int> keys = [key];
        Assert.Equal(text, UtilitySetting.GetItemOption(ref item, ref keys, 0, isShowJewel: false, -1));
    }

    /// <summary>
    /// The dark stone's 25 attack is counted twice when its index is passed as the last argument,
    /// hence 300(+50).
    /// </summary>
    [Fact]
    public void Jewels_add_to_lines_or_bring_their_own()
    {
        Add(Item, Weapon, step: 1, value: 300);
        Data.mITEM_INFO.Add(Jewel, (ref row) => (row.mTypeInfo, row.mDefensePower) = ([1, 33], 40));
        Data.mITEM_INFO.Add(DarkStone, (ref row) => (row.mTypeInfo, row.mAttackPower) = ([1, 46], 25));
        // Add has already stored a grade of 1, so the grade is raised in the stored row before the
        // item is read.
        Data.mITEM_INFO[Item].mTypeInfo[0] = 3;
        var item = new ITEM_FACTOR { mIndex = Item, mSocketInfo = [DarkStone, 0, Jewel, 0, 0] };        // the third socket takes none
        List<int> keys = [5];
        Assert.Equal("300(+50)", UtilitySetting.GetItemOption(ref item, ref keys, 0, isShowJewel: true, DarkStone));
        // The stone has appended key 24. Key 6 is missing, which shows that the jewel in the third
        // socket added no defence line.
        Assert.Equal([5, 24], keys);

        Data.mITEM_INFO.Add(8, (ref row) => (row.mTypeInfo, row.mEquipInfo) = ([3, 9], [1, Cape]));
        item = new() { mIndex = 8, mSocketInfo = [Jewel, 0, 0, 0, 0] };
        keys = [6];
        // The cape's row sets no defence, so the jewel's 40 stands alone, without brackets.
        Assert.Equal("40", UtilitySetting.GetItemOption(ref item, ref keys, 0, isShowJewel: true, -1));
    }

    [Fact]
    public void A_ring_shows_critical_hits_in_tenths()
    {
        // Critical is whole in the ring's own row and in tenths in the jewel's: 2 stays 2, while
        // 15 becomes +1.5.
        Data.mITEM_INFO.Add(Item, (ref row) => (row.mTypeInfo, row.mEquipInfo, row.mCritical) = ([3, 11], [1, Ring], 2));
        Data.mITEM_INFO.Add(Jewel, (ref row) => (row.mTypeInfo, row.mCritical) = ([1, 39], 15));
        var item = new ITEM_FACTOR { mIndex = Item, mImprove = 1, mSocketInfo = [Jewel, 0, 0, 0, 0] };
        List<int> keys = [11];
        Assert.Equal("2(+1.5)", UtilitySetting.GetItemOption(ref item, ref keys, 0, isShowJewel: true, -1));
        Assert.Equal(("12.5", "12"), (UtilitySetting.GetPercentStat(125), UtilitySetting.GetPercentStat(120)));
    }

    [Fact]
    public void A_cap_shows_the_options_in_its_two_sockets()
    {
        Add(4020, part: 11, step: 1, value: 0);
        var cap = new ITEM_FACTOR { mIndex = 4020, mSocketInfo = [5, 10, 1, 0, 0] };
        List<int> keys = [1, 2, 3];
        // The first socket's option 5 reads 1,000 and the unknown option 10 reads 0. The third
        // line is empty although the third socket holds 1.
        Assert.Equal(["1,000", "0", ""], Enumerable.Range(0, 3).Select(line => UtilitySetting.GetItemOption(ref cap, ref keys, line, false, -1)));
        // The lazy query above has to run before the complaints are counted.
        Assert.Single(host.Complaints);                       // there is no option 10
    }

    [Fact]
    public void Lines_have_a_fixed_order_and_set_bonuses_follow()
    {
        VynStringTable.Set(11990, "+{0}: {1}");
        Data.mITEM_INFO.Add(Item, (ref row) =>
        {
            (row.mStep, row.mVitality, row.mKi, row.mStamina, row.mAttackPower, row.mTypeInfo) = (3, 1, 1, 1, 1, [4, 46]);
            (row.mAttackPowerSET[0], row.mAttackPowerSETVAL[0]) = (10, 55);
        });
        // The 99 must be gone afterwards: the call replaces what the list held instead of adding
        // to it.
        List<int> keys = [99];
        UtilitySetting.FindValidAbilitiesIndex(ref keys, Item, 0, isSetOption: true);
        Assert.Equal([1, 21, 2, 24, 35], keys);
        Assert.Equal("    +30: 55", UtilitySetting.FindValidAbilitiesName(35, Item, 0, 0));
        Assert.Equal("", UtilitySetting.FindValidAbilitiesName(36, Item, 0, 0));
    }

    /// <summary>
    /// One value fills three columns, and the leading 1 in mAbilityFix is the fixed bonus that
    /// shows as +1 at step 3.
    /// </summary>
    static void Add(int item, int part, int step, int value) => Data.mITEM_INFO.Add(item, (ref row) =>
        (row.mTypeInfo, row.mEquipInfo, row.mStep, row.mAbilityFix, row.mAttackPower, row.mElementDefensePower, row.mMana) =
            ([1, 9], [1, part], step, [1, 0, 0, 0, 0, 0, 0, 0, 0], value, value, value));
}
