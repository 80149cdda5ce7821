/*
 * Checks what the server starts by the clock: hourly raids, battles with their calls, the smiths'
 * hour and the castle war of Saturday evening. Tests set the game's clock and step on, mostly
 * through ComesTo, then look at the server's castles or at what the program was told. Times are
 * taken in rising order within a test. A second group starts the game anew in the middle of an
 * event, where the state has to follow from the hour alone, as no one saw it begin.
 */
namespace Vantor.Game.Tests;

/// <summary>Great things come by themselves, by the clock.</summary>
public sealed class CalendarTests
{
    /// <summary>Lets a time of day come, on a Saturday. The server has seen the moment before.</summary>
    static void ComesTo(TestGame game, int hour, int minute)
    {
        // The clock is set two seconds early. At 30 frames a second the 35 and 60 frames make a
        // little over three seconds, so the minute is crossed while the server runs and not jumped
        // over.
        game.Time.Now = new DateTime(2024, 3, 2, hour, minute, 0, DateTimeKind.Utc).AddSeconds(-2);
        game.Step(35);
        game.Step(60);
    }

    [Fact]
    public void Raids_open_every_hour_and_battles_call_their_fighters()
    {
        using var game = TestGame.InTown(says: "//level 60");
        // This refers to the program's own record, so each reading below shows the latest news
        // from the server.
        ref readonly var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        ComesTo(game, 13, 10);
        // 2 is open and 0 is closed. The first raid opens at ten past and is over by half past;
        // the third opens only at 14:20.
        Assert.Equal((2, 0), (world.mDungeonRaidState[0, 0, 0], world.mDungeonRaidState[0, 0, 2]));
        game.StepUntil(static () => UIInGame.Instance!.Object.Find("ObjRaidIcon") is { IsActiveInTree: true });
        ComesTo(game, 13, 30);
        Assert.Equal(0, world.mDungeonRaidState[0, 0, 0]);
        ComesTo(game, 14, 10);
        Assert.Equal((2, 0), (world.mDungeonRaidState[0, 0, 0], world.mDungeonRaidState[0, 0, 2]));    // the news of each has its own minute
        ComesTo(game, 14, 20);
        Assert.Equal(2, world.mDungeonRaidState[0, 0, 2]);

        ComesTo(game, 14, 42);                                                                         // the smiths have luck
        game.PressHud("Obj_SuperImprove");
        game.Reads(VynStringTable.Get(12239));                                                          // better chances
        ComesTo(game, 14, 52);
        Assert.False(UIInGame.Instance!.Obj_SuperImprove!.IsActive);

        // The calls come five minutes ahead, so the battles themselves begin at 15:00, 16:45 and
        // 18:30.
        ComesTo(game, 14, 55);
        game.Reads("The battle for your level begins in 5 min.");
        ComesTo(game, 16, 40);
        game.Reads("The battle for the Middle Ford begins in 5 min.");
        ComesTo(game, 18, 25);
        Assert.Equal(5, world.mTribeStoneWarTime_1);
        ComesTo(game, 18, 48);
        Assert.Equal((1, 1), (world.mMonsterStoneWarState, world.mMonsterStone));
    }

    [Fact]
    public void Castles_are_stormed_on_Saturday_evening_and_a_lord_always_finds_somebody_at_his_gate()
    {
        using var game = TestGame.InTown(says: "//level 130; //guild 34");
        var castles = game.Server.Game.Castles;
        // Master gives a reference, so the lord can be set by assignment. Without a lord there
        // would be no one to defend castle 0.
        castles.Master(0) = game.Server.Player.Guild!.Name;
        // The war walks through its states in this order, and each is awaited before the clock
        // moves on.
        foreach (var (hour, minute, state) in new[] { (20, 0, CastleWar.HiringGuards), (20, 30, CastleWar.Imminent),
            (20, 50, CastleWar.Gathering), (21, 0, CastleWar.Storm) })
        {
            ComesTo(game, hour, minute);
            game.StepUntil(() => castles.Info.mCastleWarState == state);
        }
        // Nobody had bid for this castle, so the server itself must have found the attacker.
        Assert.NotEqual("", castles.Attacker(0));
        ComesTo(game, 22, 59);
        Assert.Equal(CastleWar.Storm, castles.Info.mCastleWarState);

        // At 23:00 an undecided storm ends in favour of the lord: he keeps the castle and the
        // attacker is struck out.
        ComesTo(game, 23, 0);
        game.StepUntil(() => castles.Info.mCastleWarState == CastleWar.Bidding);
        Assert.Equal(("", game.Server.Player.Guild!.Name), (castles.Attacker(0), castles.Master(0)));
    }

    [Fact]
    public void Whoever_begins_to_play_in_the_middle_finds_the_raid_open_and_the_castles_under_attack()
    {
        var game = TestGame.InTown(says: "//level 130; //guild 34");
        var guild = game.Server.Player.Guild!.Name;
        var castles = game.Server.Game.Castles;
        (castles.Master(0), castles.Master(2)) = (guild, guild);                       // lord of two castles
        // 20:40 lies between the start of Imminent at 20:30 and Gathering at 20:50.
        game.Time.Now = new(2024, 3, 2, 20, 40, 0, TimeSpan.Zero);
        // The game that ran before is handed on to the new one, so the world continues. The
        // castles must be fetched again, since the old object belongs to the server that has
        // ended.
        game = TestGame.InTown(after: game);
        castles = game.Server.Game.Castles;
        Assert.Equal(CastleWar.Imminent, castles.Info.mCastleWarState);
        Assert.True(castles.Attacker(0) != "" && castles.Attacker(2) != "");

        game.Time.Now = new(2024, 3, 2, 22, 12, 0, TimeSpan.Zero);
        game = TestGame.InTown(after: game);
        castles = game.Server.Game.Castles;
        Assert.Equal(CastleWar.Storm, castles.Info.mCastleWarState);
        Assert.Equal(2, S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mDungeonRaidState[0, 0, 0]);

        // Two castles are under attack, and the storm lasts until both are decided. The steps
        // after each conquest give the clock a chance to end or restart the war wrongly, as the
        // hour still says Storm.
        game.Server.Game.Conquer(0, castles.Attacker(0));
        game.Step(300);
        Assert.Equal(CastleWar.Storm, castles.Info.mCastleWarState);                   // the other one is not decided
        game.Server.Game.Conquer(2, castles.Attacker(2));
        game.StepUntil(() => castles.Info.mCastleWarState == CastleWar.Bidding);
        game.Step(100);
        Assert.Equal(CastleWar.Bidding, castles.Info.mCastleWarState);                 // it does not begin anew

        castles.Master(1) = guild;
        // The following Saturday, in the middle of the storm. The game then starts again on
        // Monday, when the missed end must have been made up for and the lord still has castle 1.
        game.Time.Now = new(2024, 3, 9, 21, 0, 0, TimeSpan.Zero);
        game.StepUntil(() => castles.Info.mCastleWarState == CastleWar.Storm);
        game.Time.Now = new(2024, 3, 11, 9, 0, 0, TimeSpan.Zero);
        using var next = TestGame.InTown(after: game);
        Assert.Equal((CastleWar.Bidding, guild), (next.Server.Game.Castles.Info.mCastleWarState, next.Server.Game.Castles.Master(1)));
    }

    [Fact]
    public void A_castle_without_a_lord_goes_to_whoever_bids_for_it_and_a_war_without_a_foe_ends()
    {
        using var game = TestGame.InTown(says: "//level 130; //guild 34");
        var (server, guild) = (game.Server.Game, game.Server.Player.Guild!);
        var castles = server.Castles;
        castles.Master(0) = "";
        // The bid is written both in the guild's purse for bids and in the castle's list; when the
        // castle is won, the purse must be empty.
        guild.Info.mBidMoney = 9;
        castles.Raise(0, guild.Name, 9);
        // Castle 1 has a lord, so the highest bidder there becomes his attacker and not at once
        // the master.
        castles.Raise(1, "Quietwater", 5);
        ComesTo(game, 20, 0);
        Assert.Equal((guild.Name, 0), (castles.Master(0), guild.Info.mBidMoney));

        var lord = server.Guilds.Find(castles.Master(1))!;                             // who was to storm the player's castle as well
        // With its lord dissolved, castle 1 falls to Quietwater, who was to attack it. No castle
        // then has a foe left, and the war goes back to Bidding before its hour.
        server.Dissolve(lord);
        Assert.Equal(("Quietwater", ""), (castles.Master(1), castles.Attacker(1)));
        game.StepUntil(() => castles.Info.mCastleWarState == CastleWar.Bidding);
        game.Step(100);
        Assert.Equal(CastleWar.Bidding, castles.Info.mCastleWarState);
    }

    /// <summary>Bids that stayed would be paid once more a week later, by the lord against himself.</summary>
    [Fact]
    public void Bids_are_over_when_they_have_won_a_castle_for_which_nobody_fights()
    {
        using var game = TestGame.InTown();
        var (castles, guilds) = (game.Server.Game.Castles, game.Server.Game.Guilds);
        castles.Master(0) = "";
        guilds.Find("Quietwater")!.Info.mBidMoney = 9;
        castles.Raise(0, "Quietwater", 9);
        ComesTo(game, 20, 0);
        Assert.Equal(("Quietwater", "", 0), (castles.Master(0), castles.Attacker(0), castles.BidsOf("Quietwater")));
        // At 20:00 the state would otherwise be HiringGuards. With nobody to fight, it stays at
        // Bidding.
        Assert.Equal(CastleWar.Bidding, castles.Info.mCastleWarState);
    }
}
