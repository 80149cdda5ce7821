using System.Collections.Concurrent;
using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>The zones that somebody has entered.</summary>
public sealed partial class GameServer
{
    internal const int PlayerLimit = 1000;

    readonly List<ZoneWorld> zones = [];

    internal ZoneWorld Zone(int channel, int number)
    {
        if (IsForAllChannels(number)) channel = 1;
        if (zones.Find(zone => zone.Channel == channel && zone.Number == number) is { } known) return known;
        var made = new ZoneWorld(channel, number);
        zones.Add(made);
        return made;
    }

    /// <summary>
    /// Whether a zone is there once, whatever channel people come from, as castles, arenas, the ford and raids are: nobody wins what the others fight
    /// for elsewhere.
    /// </summary>
    static bool IsForAllChannels(int zone) => S03_DATA_OBJECT.Instance.GetZoneData(zone).mZoneType
        is E_ZONT_TYPE.Siege_Warfare or E_ZONT_TYPE.Forces_War or E_ZONT_TYPE.Yong_Pog_Jin or E_ZONT_TYPE.Raid;

    /// <summary>The grounds of zones. They never change, so all servers of a run share them.</summary>
    static readonly ConcurrentDictionary<int, ZoneGround> grounds = [];

    readonly Dictionary<int, Pending<object>> awaitedGrounds = [];

    /// <summary>The ground of a zone. Another thread reads what it is made of, so at first there is no answer: ask early, and ask again.</summary>
    internal ZoneGround? GroundOf(int zone)
    {
        var place = S03_DATA_OBJECT.Instance.GetZoneData(zone).mResourceIndex;
        if (grounds.TryGetValue(place, out var ground)) return ground;
        if (!awaitedGrounds.ContainsKey(place)) awaitedGrounds[place] = new(_ =>
        {
            // who attacks a castle goes on once it has sunk
            if (AssetLoad.ZoneLoad(place) is { } template) grounds[place] = new(CollisionSpace.Of(template, except: template.Find("startFenceAni")));
            return Task.FromResult<object>(this);
        });
        return null;
    }

    void Step(ZoneWorld zone, float seconds)
    {
        if (zone.Ground is null && zone.Players.Count > 0 && GroundOf(zone.Number) is { } ground)
        {
            zone.Settle(ground);
            Storm.Prepare(this, zone, ground);
            Battle.Prepare(this, zone, ground);
            MarkMembers(zone);
        }
        zone.Step(seconds);
    }
}
