namespace Vantor.PracticeServer;

/// <summary>A raid takes so many and no more. Those who want to follow read how full it is.</summary>
sealed partial class Player
{
    static (int Tribe, int Channel, int Step)? RaidIn(int zone, int channel) => zone switch
    {
        ZoneNumber.HighRaid => (0, 0, 2),
        _ when UtilitySetting.IsTribeRaidZone(zone) && zone - ZoneNumber.FirstRaid is var raid =>
            (raid % 3, Math.Min(channel, Channels - 1) - 1, raid / 3),
        _ => null,
    };

    /// <summary>Tells how full a raid is, as somebody has come there, or gone.</summary>
    public void CountRaid(ZoneWorld zone)
    {
        const int counts = 20, countsInHighOne = 45;
        if (RaidIn(zone.Number, zone.Channel) is not var (tribe, channel, step)) return;
        Server.World.mDungeonRaidNowPerson[tribe, channel, step] = zone.Objects.OfType<Person>().Count();
        var news = new WorldMessage
        {
            Sort = UtilitySetting.IsHighLevelRaidZone(zone.Number) ? countsInHighOne
            : counts, World = Server.World, RaidTribe = tribe, RaidChannel = channel, RaidStep = step,
        };
        foreach (var other in Server.Players.ToList()) other.Tell(news);
    }

    /// <summary>Whether a raid is open, and one more can enter.</summary>
    bool TakesMore(int raid) =>
        RaidIn(raid, channel: 1) is var (tribe, channel, step) && Server.World.mDungeonRaidState[tribe, channel, step] == OpenRaid
        && Server.World.mDungeonRaidNowPerson[tribe, channel, step] < Server.World.mDungeonRaidMaxPerson[tribe, channel, step];
}
