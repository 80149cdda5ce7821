using Vantor.PracticeServer;

namespace Vantor.Game.Tests.World;

/// <summary>What moves in zones by itself, or because somebody strikes it.</summary>
public sealed class SceneryTests
{
    [Theory]
    [InlineData(100, 76, 0)]
    [InlineData(100, 75, 1)]
    [InlineData(75, 50, 2)]
    [InlineData(50, 10, 3)]
    [InlineData(10, 0, 4)]
    [InlineData(0, 0, 0)]
    [InlineData(10, 100, 5)]
    public void A_castles_defenders_hear_of_each_quarter(int before, int after, int state)
    {
        var wall = TestGame.New<G_OBJECT_FOR_MONSTER>();
        (wall.mLifeInfo[0], wall.mLifeInfo[1]) = (100, before);
        Assert.Equal(state, InGameManager.Get_ShowLifeMessageState(ref wall, after));
    }

    [Fact]
    public void The_door_of_a_raid_opens_and_its_boss_comes_again_after_he_has_fallen()
    {
        const int raid = 70;
        using var game = TestGame.InTown(says: "//level 100");
        Player.Travel(game.Server.Player, raid);
        game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true, Zone.Number: raid } && InGameManager.Instance?.Players[0] is { mValidState: true });
        var fighter = game.Server.Player;
        game.StepUntil(() => BossOf(fighter) is not null);
        game.StepUntil(static () => Scenes.Find<RaidObjectManager>()!.AnimDoor!.Object.Find("Door")!.LocalPosition.Y < -6);
        var boss = BossOf(fighter)!;
        for (var blows = 0; boss.Life > 0 && blows < 100_000; blows++)
        {
            boss.Suffer(fighter.Self, 16, art: 1000);
            if (blows % 5 == 0) game.Step(2);
        }
        game.StepUntil(() => BossOf(fighter) is { Life: > 0 } next && next != boss);
        Assert.Empty(game.Complaints);

        static Boss? BossOf(Player player) => player.Zone.Objects.OfType<Boss>().FirstOrDefault(static one => one.Life > 0);
    }

    /// <summary>Without its guards a gate lies in ruins.</summary>
    [Fact]
    public void The_gates_of_the_vagabonds_stand_as_long_as_their_guards()
    {
        const int driftmoor = 100;
        using var game = TestGame.InTown(says: "//level 100");
        Player.Travel(game.Server.Player, driftmoor);
        game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true, Zone: { Number: driftmoor, Ground: not null } } && InGameManager.Instance?.Players[0] is { mValidState: true });
        game.StepUntil(static () => Gate(0) == (false, true));               // far away, where nobody is seen
        game.Server.Player.GoTo(new(-420, 6, 0));
        game.StepUntil(static () => Gate(0) == (true, false));
        Assert.Equal((false, true), Gate(1));

        static (bool Whole, bool Broken) Gate(int side) =>
            Scenes.Find<VegabondTownGuardDoorManager>()!.Object.Children[side].Children is [var whole, var broken, ..] ? (whole.IsActive, broken.IsActive) : default;
    }
}
