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
        foreach (var monster in things.OfType<Monster>().Where(static one => one.Kind == ogre).ToList())
        {
            var before = things.OfType<DroppedItem>().ToHashSet();
            for (var blow = 0; blow < 9; blow++) monster.Suffer(game.Server.Player.Self, action: 5, art: 1000);
            Assert.All(things.OfType<DroppedItem>().Where(thing => !before.Contains(thing)),
                thing => Assert.InRange(Vector3.Distance(thing.Place, monster.Place), halfAnOgre, 3));
        }
        Assert.NotEmpty(things.OfType<DroppedItem>());
    }
}
