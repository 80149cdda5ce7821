/*
 * Checks what a ZONE_DATA says of itself: its page and button on the world map, its premium twin,
 * whether it is the player's own, and its name and levels. Some answers come from the zone's
 * fields alone, others also from the tribe of the current avatar, which Become sets first. The
 * texts come from VynStringTable, which has to be filled before a zone is asked for its name.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game.Tests;

public sealed class ZoneTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static void Become(int tribe, int vagabond) =>
        (UtilitySetting.CurrentAvatar.mTribe[0], UtilitySetting.CurrentAvatar.mTribe[1]) = (tribe, vagabond);

    /// <summary>
    /// The raid in zone 70 has no button of its own: it lies on the player's home, button 2 for
    /// tribe 2, and button 100 on the second page for a vagabond.
    /// </summary>
    [Theory]
    [InlineData(14, E_ZONT_TYPE.Dungeon, 2, 0, 0, 5)]                 // a dungeon lies on its field's button
    [InlineData(130, E_ZONT_TYPE.Paid_Dungeon, 2, 0, 1, 118)]
    [InlineData(165, E_ZONT_TYPE.Hyeol_Geom_Ma_Og, 2, 0, 1, 44)]
    [InlineData(70, E_ZONT_TYPE.Raid, 2, 0, 0, 2)]
    [InlineData(70, E_ZONT_TYPE.Raid, 2, 1, 1, 100)]                  // for a vagabond
    [InlineData(198, E_ZONT_TYPE.None, 3, 0, 0, 3)]
    public void Zones_have_their_place_on_the_world_map(int index, E_ZONT_TYPE type, int tribe, int vagabond, int page, int button)
    {
        Become(tribe, vagabond);
        var zone = new ZONE_DATA { mIndex = index, mZoneType = type };
        Assert.Equal((page, button), (zone.GetMapPageIndex(), zone.GetWorldMapZoneIndex()));
    }

    [Fact]
    public void Premium_twins_go_by_the_tribe_of_birth_and_enemies_by_the_look()
    {
        // The vagabond of tribe 2 still gets twins 50, 128 and 143, so his mark does not stop the
        // search. Zone 7 has no twin for him, which is 0.
        Become(2, 1);
        Assert.Equal((50, 128, 143, 0), (Premium(5), Premium(116), Premium(155), Premium(7)));
        // As a vagabond he finds zones of tribes 1 and 3 to be his own. Without the mark only
        // tribe 2 and zones of tribe 0 are.
        Assert.Equal((true, true), (OfTribe(1).IsMyTribeZone(), OfTribe(3).IsMyTribeZone()));
        Become(2, 0);
        Assert.Equal((false, true, true), (OfTribe(1).IsMyTribeZone(), OfTribe(2).IsMyTribeZone(), OfTribe(0).IsMyTribeZone()));

        static int Premium(int zone) => new ZONE_DATA { mIndex = zone }.GetPremiumZoneNumber();
        static ZONE_DATA OfTribe(int tribe) => new() { mTribeType = (E_TRIBE_TYPE)tribe };
    }

    /// <summary>
    /// High levels are shown anew from 1 within their rank: 113 less 112 is 1, 155 less 145 is 10,
    /// and 164 less 157 is 7. A minimum of 20 in a field gives no text.
    /// </summary>
    [Theory]
    [InlineData(41, E_ZONT_TYPE.Gyu_Hwan_Noe_Og, 113, "Floor 15", "1~11 rank 2")]
    [InlineData(86, E_ZONT_TYPE.Gyu_Hwan_Noe_Og, 164, "Floor 1", "7~9 rank 4")]
    [InlineData(165, E_ZONT_TYPE.Hyeol_Geom_Ma_Og, 155, "Floor 1", "10~12 rank 3")]
    [InlineData(2, E_ZONT_TYPE.Field, 1, "Floor {0}", "1-19 rank 1")]
    [InlineData(22, E_ZONT_TYPE.Field, 20, "Floor {0}", "")]
    public void Zones_say_their_floor_and_levels(int index, E_ZONT_TYPE type, int minLevel, string name, string levels)
    {
        // Text 9 is the name and the other four are the ranks, each with a place for the range of
        // levels. A field's name keeps its {0}, since only the floored types fill it in.
        foreach (var (id, text) in new[] { (9, "Floor {0}"), (10180, "{0} rank 1"), (10179, "{0} rank 2"), (12121, "{0} rank 3"),
            (12122, "{0} rank 4") }) VynStringTable.Set(id, text);
        var zone = new ZONE_DATA { mIndex = index, mZoneType = type, mMinLevel = minLevel, mLoaclizationIndex = 9 };
        Assert.Equal((name, levels), (zone.GetMapName(), zone.MapLevelString()));
    }
}
