using System.Globalization;
using Vantor.ContentBuilder.Places;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>Gives each zone the way points of the place that it is set in.</summary>
static class ZoneWays
{
    /// <returns>The files that the game reads.</returns>
    public static IEnumerable<(string File, string Text)> Of(List<TableRow> rows, Dictionary<string, WayNet> places)
    {
        var portals = rows.Where(static row => row.Form.Row == typeof(PORTAL_DATA))
            .ToLookup(static row => row.Values.GetValueOrDefault("Zone"), PortalOf);
        foreach (var zone in rows.Where(static row => row.Form.Row == typeof(ZONE_DATA)))
        {
            var (number, place) = (Number(zone.Key), Number(zone["Resource"]));
            if (!places.TryGetValue(string.Create(CultureInfo.InvariantCulture, $"z{place:D3}"), out var ways)) continue;
            ways = ways with { Legs = [.. ways.Legs.Select(leg =>
                leg with { Length = leg.Length + Detour(portals[zone.Key], ways.Points[leg.From], ways.Points[leg.To]) })] };
            yield return (string.Create(CultureInfo.InvariantCulture, $"Z{number:D3}_GUIDE.CSV"), ways.Guide());
            yield return (string.Create(CultureInfo.InvariantCulture, $"waypointData_{number}.CSV"), ways.Matrix());
        }
    }

    /// <summary>Metres that one had better go round, for a portal would take him along. Only who wants to go there comes near it.</summary>
    static int Detour(IEnumerable<PORTAL_DATA> portals, Vector3 from, Vector3 to) =>
        portals.Any(portal => portal.IsNear(from) || portal.IsNear(to) || portal.IsOnWay(from, to)) ? 2000 : 0;

    static PORTAL_DATA PortalOf(TableRow row) => new() { mPos_X = Length(row["X"]), mPos_Y = Length(row["Y"]), mPos_Z = Length(row["Z"]) };

    static float Length(string text) => text == "" ? 0 : float.Parse(text, CultureInfo.InvariantCulture);

    static int Number(string text) => text == "" ? 0 : int.Parse(text, CultureInfo.InvariantCulture);
}
