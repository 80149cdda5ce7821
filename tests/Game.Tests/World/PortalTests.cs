/*
 * Plays the game against its practice server and checks that portals shine, refuse, carry and lead
 * back as they should. xunit builds the class anew for each test and each row of a theory, so
 * every one has its own game, and Dispose ends it. A test puts the character into a gate or lets
 * him walk there, steps frames until the client's zone number changes, and then reads the
 * ZoneMoveRequests the server has noted. The client is reached through static instances, the
 * server through game.Server, and a test often has to set both alike.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The gates between the lands.</summary>
public sealed class PortalTests : IDisposable
{
    const int North = 1, Fields = 4, NeededLevel = 20;                           // of the first town

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Writes the gate's place into the client's coordinates and into the server's record of the
    /// character, so that both agree where he stands. First throws if the zone has no portal of
    /// that index.
    /// </summary>
    void StandIn(int portal)
    {
        var gate = InGameManager.Instance!.PORTAL!.First(row => row.mIndex == portal);
        gate.Place.CopyTo(TestGame.Player.ActionInfo.mCoord_1);
        game.Server.Player.Self.Place = gate.Place;
    }

    [Fact]
    public void A_gate_shines_refuses_the_weak_and_carries_the_strong_to_the_next_land()
    {
        static string? light() => InGameManager.Instance!.Object.Children.FirstOrDefault(static child => child.Name.Contains("potal_fx"))?.Name;
        game.StepUntil(static () => light() is not null);
        StandIn(North);
        game.Reads(VynStringTable.Get(100615));                                  // too weak
        // The text alone would not show that the client held back; the server's list proves that
        // no request for zone 4 went out.
        Assert.DoesNotContain(game.Server.Requests<ZoneMoveRequest>(), static request => request.Zone == Fields);

        // The level is kept in two places of the client and once more on the server. All three
        // rise to 20 here, so that neither side refuses him.
        UtilitySetting.CurrentAvatar.mLevel = TestGame.Player.AvatarInfo.mLevel = NeededLevel;
        game.Server.Player.SetLevel(NeededLevel);
        StandIn(North);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == Fields && InGameManager.Instance?.Players[0] is { mValidState: true });
        // Thirty more frames leave time for a move back to show itself.
        game.Step(30);
        Assert.Equal(Fields, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);           // and he is not sent back at once
        Assert.Equal(2, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }

    [Fact]
    public void A_gate_that_stays_shut_is_asked_now_and_then_and_at_once_by_who_comes_back()
    {
        // Counts over the whole game, so 1, 2 and 3 below are running totals.
        int asked() => game.Server.Requests<ZoneMoveRequest>().Count(static request => request.Zone == Fields);
        // Only the client's level rises. The client therefore takes the gate for passable and
        // asks, while the server keeps the old level and he stays where he is.
        UtilitySetting.CurrentAvatar.mLevel = TestGame.Player.AvatarInfo.mLevel = NeededLevel;     // the server knows better
        var before = TestGame.Player.GetCoord1();
        StandIn(North);
        game.Step(4 * 30);
        Assert.Equal(1, asked());
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, "Open up!", ""));
        // The first 120 frames bring one request, the next 60 the second: he asks again while he
        // stands there, but not at every frame.
        game.Step(2 * 30);
        Assert.Equal(2, asked());

        // Two frames outside the gate are enough to end the pause, so the third request comes
        // within two frames of his return.
        before.CopyTo(TestGame.Player.ActionInfo.mCoord_1);
        game.Step(2);
        StandIn(North);
        game.Step(2);
        Assert.Equal(3, asked());
    }

    /// <summary>The forest of the soul animals closes in the evening.</summary>
    [Fact]
    public void When_the_forest_closes_its_gates_go_dark_and_who_is_in_it_is_sent_home()
    {
        // Eight hours in seconds, 28,800, after which the forest's lights must be out.
        const int afternoon = 8 * 3600, forest = 45;
        static bool shines() => InGameManager.Instance!.Object.Children.Any(static child =>
            child.Name.StartsWith("Forest", StringComparison.Ordinal));
        game.StepUntil(shines);
        game.Time.Pass(afternoon);
        game.StepUntil(static () => !shines());
        // Travel brings him in although the gates are dark, so that somebody is inside when the
        // closed forest is next cleared.
        game.Travel(forest);
        game.Time.Pass(60);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == 1);
        Assert.Equal(7, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }

    /// <summary>
    /// Through a meadow's gate, into the ford, a dungeon, a raid that was opened, and into the forest of the soul animals and home.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 22, 2)]
    [InlineData(4, 3, 13, 2)]
    [InlineData(26, 2, 70, 2)]
    [InlineData(1, 3, 45, 6)]
    [InlineData(45, 1, 1, 7)]
    public void Each_kind_of_portal_carries_who_walks_into_it(int zone, int portal, int goal, int way)
    {
        const int strongEnough = 124;
        game.Server.Player.SetLevel(strongEnough);
        game.Travel(zone);
        Player.Open(game.Server.Player);                                         // the raid
        var gate = InGameManager.Instance!.PORTAL!.First(row => row.mIndex == portal);
        // He walks to the gate by himself instead of being put there. In the row (1, 3, 45, 6) he
        // goes to portal 3 of zone 1 and must reach zone 45 by a request with slot 6.
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 2, zone, 0, gate.mPos_X, gate.mPos_Y, gate.mPos_Z);
        game.StepUntil(() => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == goal);
        Assert.Equal(way, game.Server.Requests<ZoneMoveRequest>().Last(request => request.Zone == goal).Slot);
    }

    [Fact]
    public void A_raid_shines_only_while_it_is_open_however_strong_the_character_grows()
    {
        const int dungeon = 26;
        // Compares the exact number of lights, so one too many fails as surely as one too few.
        static bool shines(int portals) => InGameManager.Instance!.Object.Children.Count(static child => child.Name.Contains("potal_fx")) == portals;
        game.Travel(dungeon);
        game.StepUntil(static () => shines(1));                                  // the way out
        game.Server.Player.SetLevel(113);
        // The level is set on the server; only when the client has heard of it can ten more frames
        // show that no second light appears.
        game.StepUntil(static () => TestGame.Player.AvatarInfo.mLevel == 113);
        game.Step(10);
        Assert.True(shines(1));
        Player.Open(game.Server.Player);
        game.StepUntil(static () => shines(2));
    }

    [Fact]
    public void The_way_out_of_a_raid_leads_back_before_its_door()
    {
        const int raid = 70, dungeon = 26;
        game.Travel(raid);
        var exit = InGameManager.Instance!.PORTAL!.Single();
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 2, raid, 0, exit.mPos_X, exit.mPos_Y, exit.mPos_Z);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == dungeon
            && InGameManager.Instance?.Players[0] is { mValidState: true });
        // He now stands near the door he came from. If he had arrived within its reach, these
        // sixty frames would carry him in again and change the zone number.
        game.Step(60);
        Assert.Equal(dungeon, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Riders_ride_on_in_the_next_zone()
    {
        Player.Animal(game.Server.Player);
        game.StepUntil(static () => TestGame.Player.IsRiding);
        game.Travel(Fields);
        var arrived = TestGame.Player.GetCoord1();
        Input.SetKey(Key.W, true);
        // More than 10 units of way show that he really moves in the new zone before his riding is
        // checked.
        game.StepUntil(() => Vector3.Distance(TestGame.Player.GetCoord1(), arrived) > 10);
        Assert.True(TestGame.Player.IsRiding);
    }
}
