/*
 * Lets monsters and hunters gather around a player, an ogre or a boss and checks where they stand
 * after some seconds of play, at 30 steps a second. Tests that need a known set of fighters first
 * remove the monsters and bots that live in the zone. StandApart is the common check that no two
 * bodies at rest share a place.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Monsters that fight the same player stand around him, and none of them inside another.</summary>
public sealed class ThrongTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pack_finds_places_around_its_prey_even_at_a_wall(bool isAtWall)
    {
        using var game = TestGame.InTown(says: "//level 60");
        var player = game.Server.Player;
        // Walk gives the place where the way ends. Eighty metres along X are asked for, and he is
        // set down where the ground lets him go no farther.
        if (isAtWall) player.GoTo(player.Zone.Ground!.Walk(player.Self.Place, player.Self.Place + new Vector3(80, 0, 0)));
        Summons.Monsters(player, count: 8, number: 5);
        var pack = player.Zone.Objects.OfType<Monster>().Where(static monster => monster.IsSummoned).ToList();
        game.Step(20 * 30);

        // At a wall part of the ring is closed, so three of eight within reach are enough there,
        // against five in the open.
        Assert.InRange(pack.Count(wolf => Vector3.Distance(wolf.Place, player.Self.Place) < 2.3f), isAtWall ? 3 : 5, pack.Count);
        StandApart([player.Self, .. pack]);
    }

    [Fact]
    public void Giants_come_from_where_the_player_looks_and_do_not_hide_him()
    {
        using var game = TestGame.InTown(says: "//level 60");
        var player = game.Server.Player;
        var front = Geometry.Way(player.Self.Action.mFront);
        Summons.Monsters(player, count: 4, number: 9);
        game.Step(12 * 30);

        var ogres = player.Zone.Objects.OfType<Monster>().Where(static monster => monster.IsSummoned).ToList();
        Assert.Contains(ogres, ogre => Vector3.Distance(ogre.Place, player.Self.Place) < 4);
        // The product is positive before the player, 0 beside him and negative behind. A little
        // behind him is allowed, since the ogres move.
        Assert.All(ogres, ogre => Assert.True(Vector3.Dot(ogre.Place - player.Self.Place, front) > -2, $"{ogre.Place}"));
        StandApart([player.Self, .. ogres]);
    }

    [Fact]
    public void Hunters_who_strike_the_same_ogre_stand_around_it()
    {
        using var game = TestGame.InTown();
        var player = game.Server.Player;
        // The list is copied with ToList because removing changes the objects that are being read.
        foreach (var other in player.Zone.Objects.Where(static one => one is Monster or Bot).ToList()) player.Zone.Remove(other);
        Summons.Monsters(player, count: 1, number: 24);
        var ogre = player.Zone.Objects.OfType<Monster>().Single();
        // All eight start on the same spot, six metres from the ogre, so they must find separate
        // places by themselves.
        var hunters = Enumerable.Range(24, 8).Select(number => new Hunter(ogre.Place + new Vector3(6, 0, 0), player.Zone.Ground!, number)).ToList();
        foreach (var hunter in hunters)
        {
            // So much life that no hunter falls during the fight and leaves a gap. The first value
            // of mLifeInfo is raised along with it.
            hunter.Look.mLifeInfo[0] = hunter.Life = 10_000_000;
            player.Zone.Add(hunter);
        }
        game.Step(15 * 30);

        Assert.True(hunters.Count(hunter => ogre.DamageBy(hunter) > 0) >= 6);
        StandApart([ogre, .. hunters]);
    }

    [Fact]
    public void Around_a_boss_fellows_leave_gaps_in_which_each_is_seen()
    {
        using var game = TestGame.InTown(says: "//level 150");
        var player = game.Server.Player;
        foreach (var other in player.Zone.Objects.Where(static one => one is Monster or Bot).ToList()) player.Zone.Remove(other);
        Summons.Boss(player, 603);
        var boss = player.Zone.Objects.OfType<Boss>().Single();
        const int tooWeakToEndTheFight = 30;
        var ground = player.Zone.Ground!;
        var gathering = ground.Walk(boss.Place, boss.Place + new Vector3(0, 0, 8));
        var fellows = Enumerable.Range(0, 6).Select(number => new Hunter(gathering, ground, number, level: tooWeakToEndTheFight)).ToList();
        foreach (var fellow in fellows)
        {
            fellow.Look.mLifeInfo[0] = fellow.Life = 10_000_000;
            player.Zone.Add(fellow);
        }
        game.StepUntil(() => fellows.Count(fellow => boss.DamageBy(fellow) > 0) >= 5);
        // Compares where they are going and not where they are, so a fellow who is still on his
        // way counts with the place he has chosen.
        game.StepUntil(() => fellows.All(fellow =>
            fellows.All(other => other == fellow || Vector3.Distance(fellow.Destination, other.Destination) > 2.5f)));
    }

    [Fact]
    public void A_hunter_comes_round_what_lies_between_him_and_his_prey()
    {
        using var game = TestGame.InTown();
        var zone = game.Server.Player.Zone;
        var ground = zone.Ground!;
        foreach (var other in zone.Objects.Where(static one => one is Monster or Bot).ToList()) zone.Remove(other);
        var here = game.Server.Player.Self.Place;
        // Looks in 36 directions, ten degrees apart, for a place 25 metres away that has ground,
        // but where the straight way ends more than 15 metres short of it. Something must lie
        // between, and the stone is set behind it.
        var behind = Enumerable.Range(0, 36).Select(way => here + Bearing.Way(10 * way) * 25)
            .Select(place => ground.Below(place)).OfType<Vector3>().First(place => Vector3.Distance(ground.Walk(here, place), place) > 15);
        zone.Add(new Stone(Stone.OfVagabonds, behind, ground, seed: 1));
        var hunter = new Hunter(here, ground, number: 1);
        zone.Add(hunter);

        game.StepUntil(() => zone.Objects.OfType<Monster>().Any(stone => stone.DamageBy(hunter) > 0));
    }

    static void StandApart(List<WorldObject> all)
    {
        const float slack = 0.75f;                                       // bodies are not round
        // Those who still walk may pass close by each other and are left out. With slack, two
        // bodies with a room of 1 each must be more than 1.5 apart.
        foreach (var one in all)
            foreach (var other in all)
                if (one != other && one.Destination == one.Place && other.Destination == other.Place)
                    Assert.True(Vector3.Distance(one.Place, other.Place) > (one.Room + other.Room) * slack, $"{one.Place} and {other.Place}");
    }
}
