/*
 * Feeds small made-up tables to the game's loader and checks which rows survive and what the
 * lookups answer. A test hands rows to Offer, which replaces the whole data_csv bundle, then calls
 * Data.Setup to read it and asks Data for the results. Tables that Offer is not told about hold a
 * header and no rows, so a second Offer starts over instead of adding to the first. Data is one
 * shared instance, which is why some tests look at what an earlier Setup left behind.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class TableTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The tenth cell of a level row is the experience that is compared. A row whose number does
    /// not fit ends the table, but the rows before it stay: 1, 170, 2 keeps only the 50 of level 1,
    /// although level 2 would fit. In 1,1,1,7 the fourth cell also serves for the tenth, so the
    /// experience is 7.
    /// </summary>
    [Theory]
    [InlineData("1,1,1,1,1,1,1,1,1,50,1\r\n2,1,1,1,1,1,1,1,1,60,1\r\n", "50 60")]
    [InlineData("1,1,1,1,1,1,1,1,1,50,1\r\n170,1,1,1,1,1,1,1,1,60,1\r\n2,1,1,1,1,1,1,1,1,60,1\r\n", "50")]        // no such level
    [InlineData("1,1,1,1,1,1,1,1,1,50,1\r\n1,1,1,1,1,1,1,1,1,60,1\r\n", "50")]                                    // there already
    [InlineData("1,1,1,7\r\n", "7")]                                                                               // cut short: the last cell goes on
    [InlineData("!too,short\r\n", "")]
    public void A_bad_number_ends_its_own_table_only(string rows, string experience)
    {
        // The second table shows that the loading went on after the broken one.
        Offer(("LEVEL_INFO", rows), ("CONTENTS_ACTIVE_INFO", "19,True,,,,,,,\r\n"));
        Assert.True(Data.Setup());
        Assert.Equal(experience, string.Join(' ', Data.mLEVEL_INFO.Rows.ToArray().Select(row => row.mLevelUpExperience)));
        Assert.True(Data.GET_CONTENTS_ACTIVE_DATA(19));
    }

    /// <summary>
    /// Unlike a number out of place, a cell that cannot be read makes Setup return false. The
    /// fourth cell of an exchange row says how many materials follow, so -1 and 2147483647 are
    /// counts that no row can fill.
    /// </summary>
    [Theory]
    [InlineData("LEVEL_INFO", "x,1,1,1,1,1,1,1,1,50,1\r\n", "LEVEL_INFO, row 1: \"x\" is no whole number")]
    [InlineData("LEVEL_INFO", "1,1,1,1,1,1,1,1,1,50,1\r\n\r\n", "LEVEL_INFO, row 2: \"\" is no whole number")]
    [InlineData("LEVEL_INFO", null, "The table LEVEL_INFO is missing")]
    [InlineData("EXCHANGE_INFO", "1,True,0,-1,,,,,,,,,,,,,,,,,,,1,1,1,\r\n", "EXCHANGE_INFO, row 1: ")]
    [InlineData("EXCHANGE_INFO", "1,True,0,2147483647,,,,,,,,,,,,,,,,,,,1,1,1,\r\n", "EXCHANGE_INFO, row 1: ")]
    public void A_bad_cell_or_a_missing_file_ends_the_loading(string table, string? rows, string complaint)
    {
        // This first load gives a known state. The next Offer leaves both tables without rows, so
        // a row found later can only come from here.
        Offer(("CONTENTS_ACTIVE_INFO", "19,True,,,,,,,\r\n"), ("ZONE_INFO", Zone(1)));
        Assert.True(Data.Setup());

        Offer((table, rows));
        Assert.False(Data.Setup());
        Assert.Contains(host.Complaints, line => line.Contains(complaint));
        Assert.Equal(1, Data.mZONE_INFO.Count);                              // tables after it stay as they were
        // Contents are read after levels but before exchanges. A fault in LEVEL_INFO therefore
        // leaves switch 19 on from the first load, while one in EXCHANGE_INFO comes when the empty
        // contents table has already replaced it.
        Assert.Equal(table == "LEVEL_INFO", Data.GET_CONTENTS_ACTIVE_DATA(19));
    }

    [Fact]
    public void Loading_twice_gives_the_same_with_texts_in_the_new_language()
    {
        // The subject 7 is looked up as a text number, while "plain" is taken as it stands.
        Offer(("QUEST_INFO", "205,7,3,1,1,1,(1)(2)(3)(4),(1)(2)(3)(4)," + Rewards + ",1,1,1,1,1,1,8,,8,x\r\n"
            + "120,plain,3,1,1,1,(1)(2)(3)(4),(1)(2)(3)(4)," + Rewards + ",1,1,1,1,1,1,,,,\r\n"));
        foreach (var language in new[] { "kor", "eng" })
        {
            VynStringTable.Set(7, "The gate " + language);
            VynStringTable.Set(8, $"(one {language})(two)");
            Assert.True(Data.Setup());
            Assert.Equal(("The gate " + language, "plain"), (Data.GET_SUBJECT_WITH_QUEST_DATA(205), Data.GET_SUBJECT_WITH_QUEST_DATA(120)));
            Assert.Equal(("one " + language, "two", "", ""),
                (Data.GET_START_SPEECH_WITH_QUEST_DATA(205, 1), Data.GET_START_SPEECH_WITH_QUEST_DATA(205, 2),
                    Data.GET_START_SPEECH_WITH_QUEST_DATA(205, 3), Data.GET_CALL_SPEECH_WITH_QUEST_DATA(205, 1)));
        }
        Assert.Equal((2, 205), (Data.mQUEST_INFO.Count, Data.GET_INDEX_WITH_QUEST_DATA(1, 3)));     // the first in the file's order
        // The fifteen rewards are five groups of three: the third of group 5 is 15. A fourth place
        // gives 0 and does not run on into the next group, where 7 stands.
        Assert.Equal((15, 0), (Data.GET_REWARD_5_WITH_QUEST_DATA(205, 3), Data.GET_REWARD_2_WITH_QUEST_DATA(205, 4)));
    }

    [Fact]
    public void Rows_that_are_switched_off_leave_their_number_free_and_lists_are_as_long_as_they_say()
    {
        // Both tables begin or end with a row that is switched off. The first 5 in MARKET_INFO
        // must not count, or the second 5 would be a duplicate and end the table.
        Offer(
            ("MARKET_INFO", "5,1,,3,900,,False,2,901,,13001,,77\r\n5,1,,3,900,,True,3,902,,13001,,78\r\n6,1,,1,910,,True,2,903,,13001,,79\r\n"),
            ("EXCHANGE_INFO", "1,True,0,2,1019,1019|1042,5,1020,,6,x,x,x,x,x,x,x,x,x,x,x,x,1021,1,9,\r\n0,False,0,0,,,,,,,,,,,,,,,,,,,1,1,1,\r\n"));
        Assert.True(Data.Setup());

        Assert.Equal([900, 910], Data.GET_MARKET_SECOND_NAME_INDEX_LIST(1)!);          // groups in the file's order
        Assert.Equal([910], Data.GET_MARKET_SECOND_NAME_INDEX_LIST(1, 2)!);
        Assert.Equal(78, Assert.Single(Data.GET_MARKET_LIST(1, 3, 3)).mMarketSearchIndex);
        Assert.Null(Data.GET_MARKET_DIC_LIST(2));
        Assert.Empty(Data.GET_MARKET_LIST(1, 9));

        var materials = Data.GET_EXCHANGE_DATA(1).mMaterialInfo;
        Assert.Equal([5, 6], materials.Select(material => material.mMaterialNeedAmount));
        // An empty cell of duplicates still gives one entry, 0, so the second material adds it
        // after 1019 and 1042.
        Assert.Equal([1019, 1042, 0], materials.SelectMany(material => material.mMaterial_Duplicate_Index));
        Assert.Equal(1, Data.mEXCHANGE_DATA.Count);
    }

    [Fact]
    public void Zones_have_portals_as_far_as_their_files_are_whole()
    {
        const string portal = "1,1.5,0,-2,90,2,1,20,1,gate\r\n";
        Offer(("Z001_PORTAL", portal + portal), ("Z003_PORTAL", "!short\r\n"), ("Z004_PORTAL", portal), ("ZONE_INFO", Zone(7)));

        Assert.Equal((7, 0), (Data.GetZoneData(7).mIndex, Data.mITEM_INFO.Count));      // zones do not wait for the rest
        Assert.Equal((9, GlobalEnumList.E_TRIBE_TYPE.End, true, false),
            (Data.GetZoneData(9).mIndex, Data.GetZoneData(9).mTribeType, Data.GetZoneData(9).mActiveWarp, Data.GetZoneData(9).mActiveChannelChange));
        Assert.False(Data.mZONE_INFO.Has(9));

        Assert.True(Data.Setup());
        // Zone 2 has no file and is passed over. The broken file of zone 3 gives an empty list and
        // ends the reading, so zone 4 has no portals although its file is whole.
        Assert.Equal([2, null, 0, null], Enumerable.Range(1, 4).Select(zone => Data.GET_PORTAL_FOR_ZONE(zone)?.Length));
        Assert.Equal(-2, Data.GET_PORTAL_FOR_ZONE(1)![1].mPos_Z);
    }

    const string Rewards = "(1)(2)(3)(4)(5)(6)(7)(8)(9)(10)(11)(12)(13)(14)(15)";

    static string Zone(int number) => $"{number},True,1,1,20,1,1,100|10|100,0|0,True,True,True,True,True,True,0,\r\n";
}
