namespace Vantor.Game.Tests;

/// <summary>Great things come by themselves, by the clock.</summary>
public sealed class CalendarTests
{
    /// <summary>On a Saturday. The server has seen the moment before.</summary>
    static void ComesTo(TestGame game, int hour, int minute)
    {
        game.Time.Now = new DateTime(2024, 3, 2, hour, minute, 0, DateTimeKind.Utc).AddSeconds(-2);
        game.Step(35);
        game.Step(60);
    }

    [Fact]
    public void Raids_open_every_hour_and_battles_call_their_fighters()
    {
        using var game = TestGame.InTown(says: "//level 60");
        ref readonly var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        ComesTo(game, 13, 10);
        Assert.Equal((2, 0), (world.mDungeonRaidState[0, 0, 0], world.mDungeonRaidState[0, 0, 2]));
        game.StepUntil(static () => UIInGame.Instance!.Object.Find("ObjRaidIcon") is { IsActiveInTree: true });
        ComesTo(game, 13, 30);
        Assert.Equal(0, world.mDungeonRaidState[0, 0, 0]);
        ComesTo(game, 14, 10);
        Assert.Equal(2, world.mDungeonRaidState[0, 0, 2]);

        ComesTo(game, 14, 55);
        game.Reads("The combat of your level begins in 5 min.");
        ComesTo(game, 16, 40);
        game.Reads("The battle for the dragon begins in 5 min.");
    }

    [Fact]
    public void Castles_are_stormed_on_Saturday_evening_and_a_lord_always_finds_somebody_at_his_gate()
    {
        using var game = TestGame.InTown(says: "//level 130; //guild 34");
        var castles = game.Server.Game.Castles;
        castles.Master(0) = game.Server.Player.Guild!.Name;
        foreach (var (hour, minute, state) in new[] { (20, 0, CastleWar.HiringGuards), (20, 30, CastleWar.Imminent), (20, 50, CastleWar.Gathering), (21, 0, CastleWar.Storm) })
        {
            ComesTo(game, hour, minute);
            if (castles.TimeLeft > 1 && castles.Info.mCastleWarState != state) castles.TimeLeft = 1;            // the test has skipped what lies between
            game.StepUntil(() => castles.Info.mCastleWarState == state);
        }
        Assert.NotEqual("", castles.Attacker(0));
        Assert.InRange(castles.TimeLeft, 7000, 7200);

        ComesTo(game, 23, 0);
        game.StepUntil(() => castles.Info.mCastleWarState == CastleWar.Bidding);
        Assert.Equal(("", game.Server.Player.Guild!.Name), (castles.Attacker(0), castles.Master(0)));
    }
}
