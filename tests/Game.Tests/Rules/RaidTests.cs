/*
 * Checks which zones belong to the raids and when a raid may be entered. The zone tables are asked
 * by tribe and step, with -1 for no zone, and the yes-or-no questions are compared with the same
 * numbers. The last test puts the channel, the zone and a raid state into the global object,
 * because those questions take no arguments. Steps count from 0.
 */
namespace Vantor.Game.Tests;

public sealed class RaidTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The six columns are steps -1 to 4, so both ends lie outside the range and give -1. Steps 0
    /// and 1 differ by tribe, as in 26, 32 and 38, while steps 2 and 3 lead all tribes to 76 and
    /// 181. Tribe 4 has no zones of its own for the first two.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { -1, 26, 27, 76, 181, -1 }, new[] { -1, 70, 73, 76, 181, -1 })]
    [InlineData(2, new[] { -1, 32, 33, 76, 181, -1 }, new[] { -1, 71, 74, 76, 181, -1 })]
    [InlineData(3, new[] { -1, 38, 39, 76, 181, -1 }, new[] { -1, 72, 75, 76, 181, -1 })]
    [InlineData(4, new[] { -1, -1, -1, 76, 181, -1 }, new[] { -1, -1, -1, 76, 181, -1 })]
    public void Tribes_raid_in_steps(int tribe, int[] dungeons, int[] zones)
    {
        var steps = Enumerable.Range(-1, 6).ToArray();
        Assert.Equal(dungeons, steps.Select(step => UtilitySetting.GetZoneIndexDungeonEnterRaid(tribe, step)));
        Assert.Equal(zones, steps.Select(step => UtilitySetting.GetZoneIndexRaid(tribe, step)));
    }

    /// <summary>
    /// A tribe without a zone looks up -1, and zone -1 must still not count as a match. Tribe 1
    /// ignores the raid tribe it is given, so 74, which belongs to tribe 2, is refused.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 0, 32, true, false)]
    [InlineData(4, 0, 0, 27, false, false)]
    [InlineData(2, 0, 0, 26, false, false)]
    [InlineData(4, 1, 2, 74, false, true)]                            // a vagabond among another tribe
    [InlineData(4, 1, 4, 74, false, false)]
    [InlineData(1, 1, 2, 74, false, false)]
    [InlineData(0, 0, 0, -1, false, false)]
    [InlineData(0, 2, 0, 76, true, true)]
    public void Vagabonds_raid_with_any_tribe(int tribe, int step, int raidTribe, int zone, bool isEntry, bool isRaid) =>
        Assert.Equal((isEntry, isRaid),
            (UtilitySetting.IsZoneIndexDungeonEnterRaid(tribe, step, zone), UtilitySetting.IsZoneIndexRaid(tribe, step, raidTribe, zone)));

    [Fact]
    public void Zones_know_their_raids()
    {
        var zones = Enumerable.Range(0, 200).ToArray();
        Assert.Equal([70, 71, 72, 73, 74, 75, 76, 181], zones.Where(UtilitySetting.IsRaidZone));
        Assert.Equal([70, 71, 72, 76], zones.Where(UtilitySetting.IsBrotherHoodRaidZone));
        Assert.Equal([26, 27, 28, 32, 33, 34, 38, 39, 40], zones.Where(UtilitySetting.IsEnterRaidZone));
        // The level rises with the step: 113 for zone 26, 124 for 39 and 135 for 76. Zone 28 asks
        // for 113 as well.
        Assert.Equal([113, 113, 124, 135], new[] { 26, 28, 39, 76 }.Select(UtilitySetting.GetRaidLevel));
    }

    /// <summary>
    /// State 2 is open and state 1 is announced. An icon is no promise of entry: in zone 38 a
    /// member of tribe 2 sees the icon for 32 but cannot go in.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2, 0, 32, true, 32, 0, true)]
    [InlineData(1, 0, 2, 0, 38, true, 32, 0, false)]
    [InlineData(1, 0, 2, 1, 38, true, 32, 0, true)]                   // a vagabond enters anywhere
    [InlineData(1, 1, 1, 0, 33, true, 33, -1, false)]                 // announced, not open
    [InlineData(2, 0, 2, 0, 32, false, -1, 0, false)]                 // open on the second channel only
    [InlineData(6, 0, 2, 0, 32, false, -1, -1, false)]                // the server has no state for this channel
    [InlineData(0, 0, 2, 0, 32, false, -1, -1, false)]
    public void A_raid_is_entered_where_and_when_it_is_open(int channel, int step, int state, int vagabond, int zone, bool hasIcon,
        int dungeon, int open, bool canEnter)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mCHANNEL_NUMBER, global.mZONE_NUMBER) = (channel, zone);
        UtilitySetting.CurrentAvatar.mTribe = [2, vagabond];
        // The state goes to index 1, for tribe 2, and to the channel less one. Channels 0 and 6
        // would fall outside the five, so nothing is written for them.
        if (channel is >= 1 and <= 5) global.mG_WORLD_INFO.mDungeonRaidState[1, channel - 1, step] = state;
        Assert.Equal((hasIcon, dungeon, open, canEnter),
            (UtilitySetting.IsRaidEnterIcon(), UtilitySetting.GetZoneIndexRaidEnterDungeonIcon(),
                UtilitySetting.GetRaidStep_PossibleEnter(), UtilitySetting.IsPossibleRaidEnter_RaidState()));
    }
}
