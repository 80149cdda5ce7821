/*
 * Checks the rules that UtilitySetting works out from numbers and shared state: who owns a zone,
 * where enemies are, who defends a castle, and how colours, levels, items and zones are read. Most
 * tests first write what the rule reads, such as the current avatar, the guild and castle records
 * or the zone table, then ask the rule and compare. That state is static, so a TestHost is made
 * for each test case and disposed after it. Wide sweeps over zones 0 to 199 also catch zones that
 * a rule claims by mistake.
 */
namespace Vantor.Game.Tests;

public sealed class TribeRuleTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Slot 0 holds the tribe of birth and slot 1 the vagabond mark. Both are set together, so that
    /// neither keeps a value from an earlier call.
    /// </summary>
    static void Become(int tribe, int vagabond) =>
        (UtilitySetting.CurrentAvatar.mTribe[0], UtilitySetting.CurrentAvatar.mTribe[1]) = (tribe, vagabond);

    [Fact]
    public void Every_zone_has_its_owner()
    {
        // The row in which a zone stands, plus one, is its expected owner: zone 100 is in the
        // fourth row and gives 4. FindIndex returns -1 for a zone in no row, so zone 22 must give
        // 0.
        int[][] owned =
        [
            [1, 4, 5, 6, 13, 14, 15, 23, 24, 25, 26, 27, 28, 50, 51, 52, 53, 54, 65, 70, 73, 123, 124, 125, 126],
            [2, 7, 8, 9, 16, 17, 18, 29, 30, 31, 32, 33, 34, 55, 56, 57, 58, 59, 66, 71, 74, 127, 128, 129, 130],
            [3, 10, 11, 12, 19, 20, 21, 35, 36, 37, 38, 39, 40, 60, 61, 62, 63, 64, 67, 72, 75, 131, 132, 133, 134],
            [100],
            [45, 46, 76, 77, 115, 116, 117, 118],
        ];
        // The zone number stands on both sides of the comparison just so that a failure names it.
        for (var zone = 0; zone < 200; zone++)
            Assert.Equal((zone, Array.FindIndex(owned, zones => zones.Contains(zone)) + 1), (zone, UtilitySetting.TribeByZoneNumber(zone)));
    }

    /// <summary>
    /// Zone 22 is a map of all three tribes, although it has no owner. A fourth tribe has no maps
    /// at all.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 1, 4, 5, 6, 22, 23, 24, 25 })]
    [InlineData(2, new[] { 2, 7, 8, 9, 22, 29, 30, 31 })]
    [InlineData(3, new[] { 3, 10, 11, 12, 22, 35, 36, 37 })]
    [InlineData(4, new int[0])]
    public void Tribes_have_maps_of_their_own(int tribe, int[] zones) =>
        Assert.Equal(zones, Enumerable.Range(0, 200).Where(zone => UtilitySetting.IsTribeMap(tribe, zone)));

    /// <summary>
    /// For a vagabond the beginners' zones of his own tribe are hostile too: tribe 2 gains fields 7
    /// to 9 and dungeons 16 to 18, and his home moves from 2 to 100.
    /// </summary>
    [Theory]
    [InlineData(2, 0, new[] { 4, 5, 6, 10, 11, 12 }, new[] { 13, 14, 15, 19, 20, 21 }, 2)]
    [InlineData(3, 0, new[] { 4, 5, 6, 7, 8, 9 }, new[] { 13, 14, 15, 16, 17, 18 }, 3)]
    [InlineData(2, 1, new[] { 4, 5, 6, 7, 8, 9, 10, 11, 12 }, new[] { 13, 14, 15, 16, 17, 18, 19, 20, 21 }, 100)]
    public void Beginners_of_other_tribes_are_enemies(int tribe, int vagabond, int[] fields, int[] dungeons, int home)
    {
        Become(tribe, vagabond);
        var zones = Enumerable.Range(0, 200).ToArray();
        Assert.Equal(fields, zones.Where(UtilitySetting.CheckInEnemyTribeLowLevelZone));
        Assert.Equal(dungeons, zones.Where(UtilitySetting.CheckInEnemyTribeLowLevelDungeon));
        Assert.Equal(home, UtilitySetting.GetHomeTownZoneNumber());
    }

    /// <summary>
    /// Zone 66 is the castle whose master is set below, while 65 has none. The row with two empty
    /// names makes sure that a player without a guild does not count as defender of a castle
    /// without a master.
    /// </summary>
    [Theory]
    [InlineData("Crane", "", 66, true)]
    [InlineData("Heron", "Crane", 66, true)]                          // an ally's castle
    [InlineData("Heron", "", 66, false)]
    [InlineData("Crane", "", 65, false)]                              // a castle without a master
    [InlineData("", "", 65, false)]
    [InlineData("Crane", "", 64, false)]                              // no castle
    public void Guilds_and_their_allies_defend_a_castle(string guild, string ally, int zone, bool defends)
    {
        // The reference is needed because the guild record is a struct: a plain local would change
        // a copy that the rule never reads.
        ref var own = ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;
        (own.mGuildName, own.mAllianceName[0]) = (guild, ally);
        S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO.mCastle_2_Master_GuildName = "Crane";
        Assert.Equal(defends, UtilitySetting.Check_SiegeDefenseRelatedGuild(zone));
    }

    [Fact]
    public void Guild_colours_are_written_in_decimal_digits()
    {
        // Each channel takes three decimal digits, red first: 255128000 is 255, 128, 0, and
        // 1002003 is read as 001, 002, 003.
        Assert.Equal(
            [Color.FromBytes(0, 0, 0), Color.FromBytes(255, 255, 255), Color.FromBytes(1, 2, 3), Color.FromBytes(255, 128, 0)],
            new[] { 0, 255255255, 1002003, 255128000 }.Select(UtilitySetting.Get_GuildColor));
        Assert.Equal("SIMBOL_07_W100X100", UtilitySetting.Get_GuildIconSpriteName(7));
    }

    /// <summary>
    /// Neighbouring rows pin the edges: 112 is the last level of bracket 2 and 113 the first of
    /// bracket 3. Below 20 and above 151 there is no bracket, which is -1.
    /// </summary>
    [Theory]
    [InlineData(19, -1)]
    [InlineData(20, 0)]
    [InlineData(51, 1)]
    [InlineData(112, 2)]
    [InlineData(113, 3)]
    [InlineData(134, 4)]
    [InlineData(145, 5)]
    [InlineData(146, 6)]
    [InlineData(151, 7)]
    [InlineData(152, -1)]
    public void Levels_fight_in_brackets(int level, int bracket)
    {
        UtilitySetting.CurrentAvatar.mLevel = level;
        Assert.Equal(bracket, UtilitySetting.Get_LevelCombatIndex());
    }

    [Fact]
    public void Classes_of_items_that_do_not_exist_are_empty()
    {
        // The names and the sprites must be equally many, 11 here, as they are matched by
        // position. Row 0 of the sprite array is the atlas and row 1 the sprite in it.
        Assert.Equal((11, 11), (UtilitySetting.GetConsumeSubClassType(0).Count, UtilitySetting.GetConsumeItemSprName(0).GetLength(1)));
        Assert.Equal(("RECIPEAtlas", "002_01702"), (UtilitySetting.GetETCItemSpriteName(2)[0, 8], UtilitySetting.GetETCItemSpriteName(2)[1, 8]));
        Assert.Equal((0, 0), (UtilitySetting.GetETCSubClassType(4).Count, UtilitySetting.GetConsumeItemSprName(-1).Length));
    }

    [Fact]
    public void Zones_without_a_row_are_named_in_red()
    {
        // In this type of zone the floor is counted from zone 165, so 170 becomes floor 6. Zone
        // 171 has no row and gets the red text, while -1 gives an empty name.
        VynStringTable.Set(9, "Floor {0}");
        TestTables.Data.mZONE_INFO.Add(170, (ref row) => (row.mZoneType, row.mLoaclizationIndex) = (GlobalEnumList.E_ZONT_TYPE.Hyeol_Geom_Ma_Og, 9));
        Assert.Equal(["", "[ff0000ff]Zone Info Data Null[-]", "Floor 6"], new[] { -1, 171, 170 }.Select(UtilitySetting.FindMapName));
    }
}
