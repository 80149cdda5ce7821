/*
 * Checks how a character enters the world: with a time of peace, still dead if he left so, or
 * moved when his old place is gone. The later tests end the server and start another over the same
 * saved data, then let the player enter again. They read both the answers sent to the client and
 * the server's own Player, which belongs to whichever server runs now.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>How a character comes into the world.</summary>
public sealed class ArrivalTests : IDisposable
{
    const int Bandit = 3;

    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    Player Player => client.Server.Player;

    [Fact]
    public void Monsters_leave_an_arrival_alone_until_he_has_looked_round()
    {
        client.Play();
        // Two steps away, the bandit would hunt him at once if nothing held it back.
        var bandit = new Monster(Bandit, Player.Self.Place + new Vector3(2, 0, 0), Player.Zone.Ground!, seed: 1);
        Player.Zone.Add(bandit);
        // It hunts once a monster's action names the player as its target.
        bool hunts() => client.Heard<ActionMessage>()
            .Exists(message => message.ObjectSort == ObjectSort.Monster && message.Action.mTargetObjectUniqueNumber == Player.Self.Unique);
        // At 30 frames a second this is five seconds of peace. The wait after it proves that the
        // bandit does hunt in the end.
        client.Game.Step(5 * 30);
        Assert.False(hunts());
        client.Game.StepUntil(hunts);
    }

    [Fact]
    public void Who_left_the_world_after_his_death_comes_back_fallen_and_can_rise()
    {
        client.Play("Baram");
        client.Game.Step(30);
        // He is moved 9 away from where he arrived, so that coming back to the place of death
        // differs from a fresh arrival.
        var place = Player.Self.Place += new Vector3(0, 0, 9);
        Player.Self.Suffer(Player.Self, action: 5, HitResult.Hit, damage: 1_000_000);
        client.Game.Step(2);
        client.Game.Serve(new());

        var entry = client.Play("Baram");
        Assert.Equal((0, ActionKind.Dies, place.Z),
            (entry.Object.mLifeInfo[1], entry.Object.mG_ACTION_INFO.mIndex, entry.Object.mG_ACTION_INFO.mCoord_1[2]));
        Assert.Equal(5, client.Answer<ReviveTimeMessage>().Time);
        // Six seconds outlast the five that were announced. Rising then brings him to the town's
        // arrival point with full life.
        client.Game.Step(6 * 30);
        Network.T_REVIVE(0);
        client.Game.Step(2);
        Assert.Equal((Towns.Arrival(1).Place, Player.Self.Look.mLifeInfo[0]), (Player.Self.Place, Player.Self.Life));
    }

    /// <summary>
    /// Zone 1 exists, but the place written below lies at a height of -50; zone 999 does not exist.
    /// Both must lead to the same arrival point.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(999)]                                // an earlier version had it
    public void Whoever_left_where_there_is_no_land_any_more_begins_where_strangers_arrive(int zone)
    {
        client.Play("Baram");
        client.Game.Step(30);
        // The server ends before the test opens its folder, so that the two do not write the world
        // at once. The change must be saved and finished before Serve reads it.
        client.Server.Dispose();
        var world = new WorldStore(client.Game.DataFolder, isFresh: false);
        var baram = world.FindAvatar("Baram")!;
        (baram.Zone, baram.Place) = (zone, new(0, -50, 20));
        world.Save(static _ => false);
        world.Finish();
        client.Game.Serve(new());
        client.Play("Baram");
        Assert.Equal((1, Towns.Arrival(1).Place), (Player.Zone.Number, Player.Self.Place));
    }
}
