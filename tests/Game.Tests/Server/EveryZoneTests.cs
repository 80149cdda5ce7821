/*
 * Sends one player of level 100 through each row of the zone table within a single running game.
 * For each zone it waits until server and client agree that he has arrived, compares his height
 * with the client's ground, and checks that the land walkable from the arrival point reaches the
 * portals. The first failure ends the run, with the zone named where feet or portals are at fault.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

public sealed class EveryZoneTests
{
    /// <summary>A developer's word brings the player there. He finds ground under his feet, and from there a way to every portal.</summary>
    [Fact]
    public void Every_zone_can_be_entered_and_left_on_foot()
    {
        using var game = TestGame.InTown(says: "//level 100");
        var tables = S03_DATA_OBJECT.Instance;
        foreach (ref readonly var zone in tables.mZONE_INFO.Rows)
        {
            var number = zone.mIndex;
            game.Server.Player.Heal();
            Player.Travel(game.Server.Player, number);
            // Both sides must be ready: the server has him in the zone with its ground loaded, and
            // the client has changed its zone number and has a valid figure that has finished
            // action 1.
            game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true, Zone: { Ground: not null } zone }
                && zone.Number == number
                && S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == number
                && InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: not 1 });
            game.Step(3);

            var here = TestGame.Player.GetCoord1();
            var height = S04_UTILITY_OBJECT.Instance.GET_Y_COORD(here.X, here.Y, here.Z);
            Assert.True(Math.Abs(here.Y - height) < 0.5f, $"In zone {number} the player stands at {here}, the ground lies at {height}");

            var land = game.Server.Player.Zone.Ground!.LandAround(Towns.Arrival(number).Place);
            // A zone without portals passes. Otherwise some reachable spot must lie less than 5
            // units from each portal.
            foreach (var portal in tables.GET_PORTAL_FOR_ZONE(number) ?? [])
                Assert.True(Array.Exists(land, spot => Vector3.Distance(spot.Place, new(portal.mPos_X, portal.mPos_Y, portal.mPos_Z)) < 5),
                    $"Nobody comes to portal {portal.mIndex} of zone {number}");
        }
        Assert.Empty(game.Complaints);
    }
}
