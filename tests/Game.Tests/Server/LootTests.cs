/*
 * Kills monsters on a running game and checks where their loot falls and who may pick it up. Blows
 * are dealt on the server's objects directly, so no fight has to be played. The second test then
 * compares both sides: what the client lets its own player take, and what the server grants the
 * other member of the party.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

public class LootTests
{
    [Fact]
    public void Loot_lies_beside_the_dead_and_not_under_them()
    {
        const int ogre = 9;
        const float halfAnOgre = 0.8f;
        using var game = TestGame.InTown(says: $"//level 160; //monsters 12 {ogre}");
        var things = game.Server.Player.Zone!.Objects;
        game.StepUntil(() => things.OfType<Monster>().Any(static one => one.Kind == ogre));
        // The list is copied first, because each death adds loot to the zone's objects while the
        // loop runs.
        foreach (var monster in things.OfType<Monster>().Where(static one => one.Kind == ogre).ToList())
        {
            // Only things that were not there before belong to this monster. Loot of a neighbour
            // may lie at any distance from it.
            var before = things.OfType<DroppedItem>().ToHashSet();
            for (var blow = 0; blow < 9; blow++) monster.Suffer(game.Server.Player.Self, action: 5, art: 1000);
            Assert.All(things.OfType<DroppedItem>().Where(thing => !before.Contains(thing)),
                thing => Assert.InRange(Vector3.Distance(thing.Place, monster.Place), halfAnOgre, 3));
        }
        // The check of distances also passes when nothing has dropped, so this makes sure there
        // was something to measure.
        Assert.NotEmpty(things.OfType<DroppedItem>());
    }

    [Theory]
    [InlineData(ItemRule.ToFinder, false)]
    [InlineData(ItemRule.InTurn, false)]
    [InlineData(ItemRule.InTurn, true)]
    public void What_one_of_a_party_wins_is_shared_as_its_leader_has_settled(int rule, bool isLeaderFar)
    {
        const int bandit = 3;
        using var game = TestGame.InTown();
        var baram = game.Server.Player;
        new Server.OtherClient(game).Play("Dalnim");
        // Dalnim is read from index 1 and the ground is used for the monsters, so both must be
        // there first.
        game.StepUntil(() => baram.Zone.Ground is not null && baram.Zone.Players.Count == 2);
        var dalnim = baram.Zone.Players[1];
        if (isLeaderFar) baram.GoTo(new(0, 0, -150));
        game.Step(30);
        Party.Create(baram.Self, itemRule: rule).Join(dalnim.Self);
        for (var seed = 0; seed < 30; seed++)
        {
            var monster = new Monster(bandit, dalnim.Self.Place, dalnim.Zone.Ground!, seed);
            dalnim.Zone.Add(monster);
            while (monster.Life > 0) monster.Suffer(dalnim.Self, action: 5, art: 1000);
        }
        // The client learns of the loot only by stepping, and its count is compared with the
        // server's below.
        game.Step(30);
        var things = dalnim.Zone.Objects.OfType<DroppedItem>().ToList();
        var ofBaram = InGameManager.Instance!.Items.Count(static thing => thing is { mValidState: true } && thing.CHECK_PICK_POSSIBLE());
        Assert.True(things.Count > 1);
        var (all, half) = (things.Count, things.Count / 2);
        // In turn, the leader gets the odd one: 5 things are 3 for Baram and 2 for Dalnim. With
        // the leader far away Dalnim gets all 5, and under ToFinder all 5 are open to both.
        Assert.Equal(rule == ItemRule.ToFinder ? (all, all) : isLeaderFar ? (0, all) : (all - half, half),
            (ofBaram, things.Count(thing => thing.IsFor(dalnim.Self))));
    }
}
