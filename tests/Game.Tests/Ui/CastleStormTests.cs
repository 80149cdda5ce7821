/*
 * Plays sieges against a practice server that fills both sides with soldiers. A test sets up a war
 * by chat command or SiegeCommand, moves it on with Await and enters the castle through the herald
 * or by Travel. It then compares what the player reads on the screen with the Storm of his zone on
 * the server. Soldiers who would disturb a scene are taken out with SendAway. Where a siege must
 * outlast the program, the old game is handed to a new one, which has to find the same owner or
 * the same broken gate.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A castle is stormed and defended, with everything that the player touches for it.</summary>
public sealed class CastleStormTests
{
    const int Herald = 468, Seat = 463, GateKeeper = 460, Warden = 454, KnowsTheWay = 457, GateCaptain = 466;

    /// <summary>
    /// Looks the storm up anew at each call, because the zone changes when the player travels. It
    /// is null until the zone has a storm, so tests that have just travelled wait for it first.
    /// </summary>
    static Storm StormOf(TestGame game) => game.Server.Player.Zone.Storm!;

    /// <summary>The war goes on at once, and so far.</summary>
    static void Await(TestGame game, int state)
    {
        var castles = game.Server.Game.Castles;
        while (castles.Info.mCastleWarState != state)
        {
            // Leaves the present state almost no time and gives it 35 steps to run out, then looks
            // again. States that lie between are passed through in their order, and nothing is
            // stepped if the wanted one is already there. A state that the war never reaches would
            // keep this loop running for good.
            castles.TimeLeft = 1;
            game.Step(35);
        }
    }

    static void Enter(TestGame game, string castle)
    {
        game.Press(castle);
        // The old scene has to be gone first, or its player, who is valid and standing, would
        // satisfy the next wait at once. The storm on the server is waited for last, so callers
        // may use StormOf directly.
        game.StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: 2 or 100 or 101 });
        game.StepUntil(() => StormOf(game) is not null);
    }

    static string? Music() => S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!.Clip?.Name;

    static void SendAway(TestGame game, Predicate<WorldObject> who)
    {
        // The matches are copied into a list before the first one goes, since removing them
        // changes the collection that is being searched.
        foreach (var one in game.Server.Player.Zone.Objects.Where(one => who(one)).ToList()) one.Zone!.Remove(one);
    }

    [Fact]
    public void Who_holds_out_before_the_seat_owns_the_castle_even_after_a_crash()
    {
        // Not under using, because this game is handed on to the one that follows the crash.
        var game = TestGame.InTown(says: "//siege attack 6");
        var (server, guild) = (game.Server.Game, game.Server.Player.Info.mGuildName);
        Await(game, CastleWar.Gathering);
        game.Reads("The Dusk Castle: we are needed there!");                           // in town, by a comrade
        game.StepUntil(static () => UIInGame.Instance!.objSiege!.IsActiveInTree);
        game.PressHud("objSiege");
        Await(game, CastleWar.Storm);
        game.Reads("The Castle Herald in your town leads there");                      // the button is gone now
        Enter(game, "The Dusk Castle");
        game.Reads("Take the great gate first!");                                      // a comrade says so
        game.StepUntil(static () => UIController.ShownScreen<UICombat>() is not null);
        Assert.Equal("Z_066", Music());                                                // drums of war
        game.StepUntil(static () => UIController.Instance!.MonsterUIInfo!.GetAllBelow<MonsterUIInfo>(includeHidden: false)
            .Exists(static plate => plate is { IsNamed: false, HasBadge: true, Panel.Alpha: > 0.5f }));                  // far away, friend or enemy

        TakeSeat();
        game.Reads("The attempt to take the castle was stopped.");                     // its defenders are there
        // Only the defenders go. Attacking soldiers stay, as they are on the player's side, and he
        // is healed before he tries again.
        SendAway(game, static one => one is Soldier { IsAttacker: false } or CastleGuard);
        game.Server.Player.Heal();
        game.Step(60);
        TakeSeat();
        game.Reads("170 s");
        // Moves the server on alone, HoldsOut times by 1, so the long wait costs no frames in the
        // client. The client catches up in the reading below.
        for (var i = 0; i < Storm.HoldsOut; i++) server.Step(1);
        game.Reads("has taken the castle!");
        game.Reads("The Castle Is Yours");
        game.Press("OK");
        Assert.Equal("Z_065", Music());

        using var next = TestGame.InTown(after: game, isKilled: true);
        var castles = next.Server.Game.Castles;
        // Castles count from zero and the Dusk Castle is number 1. After the kill its master must
        // be the player's guild, no attacker may be left, and the war must be back at bidding.
        Assert.Equal((guild, "", CastleWar.Bidding), (castles.Master(1), castles.Attacker(1), castles.Info.mCastleWarState));

        void TakeSeat()
        {
            // The seat keeper of castle 1 has the number after that of castle 0: 463 + 1 = 464.
            // The tests in the Azure Castle, number 0, use the numbers above as they are.
            game.Meet(Seat + 1);
            game.Reads("Hold out before");
            game.Press("Step before it");
            game.StepUntil(() => StormOf(game).Holder == game.Server.Player.Self);
        }
    }

    [Fact]
    public void A_lord_hires_guards_moves_his_gates_and_lets_prisoners_go()
    {
        using var game = TestGame.InTown(says: "//siege defend 6; //item 1526 2");
        var server = game.Server.Game;
        server.Castles.TimeLeft = 0;                                                   // there is time enough
        game.Meet(Herald);
        Enter(game, "The Azure Castle");
        // Taken only after Enter, which has waited for the storm of the castle's zone.
        var (player, storm) = (game.Server.Player, StormOf(game));

        game.Meet(GateCaptain);
        game.Press("Hire one");
        game.StepUntil(() => server.Castles.Guards[0, 0] == 1);
        // Two were given by the command at the start and one guard costs one. Single also requires
        // that the rest lies in one slot.
        Assert.Equal(1, player.Info.mInventoryInfo.Single(static item => item.mIndex == 1526).mDuplication);

        server.Castles.TimeLeft = 1;
        Await(game, CastleWar.Storm);
        // Attackers would strike at the gates themselves, and the test wants to see one opened by
        // command.
        SendAway(game, static one => one is Soldier { IsAttacker: true });
        game.Step(120);                                                                // the gates come to rest
        game.Meet(GateKeeper);
        game.Press("Open");
        game.StepUntil(() => storm.Barrier(0) is null);
        // Sent without a window, as the player could not ask for this where he stands. The server
        // has to refuse by itself, so barrier 3 must still be there 150 steps later.
        S02_NETWORK_OBJECT.Instance.T_CASTLE_OPEN_GATE(CastlePlan.NumberOf(1), 1);     // nobody commands from the field what stands at the hall
        game.Step(150);
        Assert.NotNull(storm.Barrier(3));

        game.Meet(KnowsTheWay);
        game.Press("Go out");
        // Asks both sides: the server must place him in the field, and the client must have moved
        // him there too.
        game.StepUntil(() => Storm.WardOf(player.Self.Place) == Ward.Field && TestGame.Player.GetCoord1().Z < -90);

        var enemies = server.Guilds.Find(server.Castles.Attacker(0))!;
        // An attacker put into the hall by hand. WakingPlace is asked where he would wake if he
        // fell where he stands, so he need not be killed for it.
        var foe = new Soldier(storm, player.Zone.Ground!, enemies, enemies.Info.mMaster, attacks: true, number: 0) { Place = new(0, 20, 150) };
        player.Zone.Add(foe);
        Assert.Equal(Ward.Prison, Storm.WardOf(storm.WakingPlace(foe).Place));
        foe.Place = CastlePlan.Cell;
        Assert.Equal(Ward.Prison, Storm.WardOf(storm.WakingPlace(foe).Place));         // who falls there has not escaped
        var outside = new Soldier(storm, player.Zone.Ground!, enemies, enemies.Info.mMaster, attacks: true, number: 0) { Place = new(0, 0, -40) };
        Assert.Equal(Ward.Field, Storm.WardOf(storm.WakingPlace(outside).Place));      // nobody gets past a gate by falling before it
        game.Meet(Warden);
        game.Reads("Time until it can be opened");
        Assert.NotNull(storm.Barrier(CastlePlan.Prison));
        // The warden named a time to wait; 31 seconds of frames are enough for it to pass, and the
        // window offers the door in the meantime without being opened again.
        game.Step(31 * FrameClock.FramesPerSecond);
        game.Press("Open the door");
        game.StepUntil(() => storm.Barrier(CastlePlan.Prison) is null);
        // The foe still stands in the cell, as in the check above that gave Prison. Only the door
        // has changed, so the answer depends on whether it is closed.
        Assert.Equal(Ward.Field, Storm.WardOf(storm.WakingPlace(foe).Place));          // and whoever falls now wakes in his camp
    }

    [Fact]
    public void When_a_siege_is_over_prisoners_go_free_and_the_next_one_begins_with_fresh_soldiers()
    {
        using var game = TestGame.InTown(says: "//siege attack 6");
        var first = Join();
        game.Travel(1);
        Await(game, CastleWar.Bidding);                                                // no player sees it end
        SiegeCommand.Siege(game.Server.Player, people: 6);
        // Compares the soldiers themselves and not their names: none of the first siege may stand
        // in the second, though both were set up alike.
        Assert.Empty(Join().Intersect(first));

        game.Server.Player.GoTo(CastlePlan.Cell);
        game.StepUntil(static () => Storm.WardOf(TestGame.Player.GetCoord1()) == Ward.Prison);
        Await(game, CastleWar.Bidding);
        // He was put in the cell while the storm ran; once it is over, the client must show him in
        // the field without any touch of his.
        game.StepUntil(static () => Storm.WardOf(TestGame.Player.GetCoord1()) == Ward.Field);
        Assert.Null(StormOf(game).Barrier(0));
        Assert.Empty(Soldiers());

        // Builds a new list at each call, so the one kept in "first" does not change when the zone
        // does.
        List<Soldier> Soldiers() => [.. game.Server.Player.Zone.Objects.OfType<Soldier>()];

        List<Soldier> Join()
        {
            Await(game, CastleWar.Storm);
            game.Travel(66);
            game.StepUntil(() => Soldiers().Count > 0);
            return Soldiers();
        }
    }

    [Fact]
    public void A_gate_falls_to_its_attackers_stays_broken_and_is_repaired_for_gold()
    {
        var game = TestGame.InTown(says: "//siege defend 4; //gold 600");
        game.Travel(65);
        Await(game, CastleWar.Storm);
        var gate = StormOf(game).Barrier(0)!;
        SendAway(game, static one => one is Soldier);
        while (gate.Life > 0)
        {
            // Strikes the gate directly for about a hundredth of its full life at a time, with a
            // step in between, so it falls gradually as under real blows.
            gate.Break(game.Server.Player.Self, action: 5, gate.MostLife / 100);
            game.Step();
        }
        game.Reads("The great gate has fallen");
        Await(game, CastleWar.Bidding);

        // Killed and started again while the gate lies broken: the damage must come from what was
        // saved.
        using var next = TestGame.InTown(after: game, isKilled: true);
        var (player, storm) = (next.Server.Player, StormOf(next));
        Assert.True(storm.IsBroken);
        S02_NETWORK_OBJECT.Instance.T_CASTLE_FIX();
        next.Reads("The repairs are done.");
        // The repair costs 500: of the 600 gold given at the start, 100 are left. A second request
        // finds nothing broken and must leave those 100 alone.
        Assert.Equal((false, 100), (storm.IsBroken, player.Info.mGoldMoney));
        S02_NETWORK_OBJECT.Instance.T_CASTLE_FIX();                                    // nothing is left to be paid for
        next.Step(30);
        Assert.Equal(100, player.Info.mGoldMoney);
    }

    [Fact]
    public void Who_comes_back_into_a_storm_reads_what_comes_next_and_how_long_there_is()
    {
        using var game = TestGame.InTown(says: "//siege attack 4");
        Await(game, CastleWar.Storm);
        game.Travel(66);
        ReadsOn();
        game.LoseLine();
        // A player whose line broke has lost what he read before, so he must be told his next task
        // and the time left once more.
        ReadsOn();
        game.Server.Player.GoTo(new(0, 20, 150));
        // Falls in the hall and rises elsewhere, not on the spot. For an attacker that means the
        // prison, as in the test of the lord's gates.
        game.Server.Player.Self.Life = 0;
        game.Server.Player.Rise(isHere: false);                                        // behind bars, as he fell in the hall
        game.Reads("They have caught you! Strike the door until it breaks.");
        game.Travel(1);
        game.Reads("The Castle Herald in your town leads there");

        void ReadsOn()
        {
            game.Reads("Take the great gate first!");
            game.Reads("The storm ends in 15 min.");
        }
    }

    [Fact]
    public void Lords_who_live_by_themselves_have_their_castle_whole_and_their_people_on_its_ground()
    {
        var game = TestGame.InTown(says: "//siege attack 6");
        Await(game, CastleWar.Storm);
        game.Travel(66);
        game.StepUntil(() => StormOf(game) is not null);
        var (storm, zone) = (StormOf(game), game.Server.Player.Zone);
        var fallen = zone.Objects.OfType<Soldier>().First(one => !one.IsAttacker && Storm.WardOf(one.Place) == Ward.Field);
        // Noted before he falls. He must wake at the same height, within 0.1, and so neither in
        // the air nor under the ground.
        var height = fallen.Place.Y;
        fallen.Life = 0;
        game.StepUntil(() => fallen.Life > 0);
        Assert.Equal(height, fallen.Place.Y, 0.1f);

        storm.Barrier(0)!.Break(game.Server.Player.Self, action: 5, damage: 10_000);
        Assert.True(storm.IsBroken);
        game.Travel(1);
        Await(game, CastleWar.Bidding);
        using var next = TestGame.InTown(after: game, says: "//siege attack 6");
        next.Travel(66);
        next.StepUntil(() => StormOf(next) is not null);
        // Nobody paid for this gate, unlike in the test where the player's guild owns the castle:
        // lords played by the server must have it whole again for their next siege.
        Assert.False(StormOf(next).IsBroken);
    }

    [Fact]
    public void A_vagabond_storms_beside_his_comrades_and_not_against_them()
    {
        using var game = TestGame.InTown(says: "//level 146");
        game.Server.Player.Info.mTribe[1] = 1;
        game.Travel(100);
        SiegeCommand.Siege(game.Server.Player, people: 6);
        Await(game, CastleWar.Storm);
        game.Meet(Herald);                                                             // also where vagabonds live
        Enter(game, "The Dusk Castle");
        // The query is not run here but at each use, so the wait below sees soldiers who arrive
        // later. The zone it searches is the one he stands in now.
        var (own, soldiers) = (game.Server.Player.Self, game.Server.Player.Zone.Objects.OfType<Soldier>());
        game.StepUntil(() => soldiers.Any());
        own.Place = CastlePlan.Gates[0];                                               // nobody fights in the camp
        // With the player among the attackers, a soldier is his enemy exactly if he defends.
        Assert.All(soldiers, one => Assert.Equal(!one.IsAttacker, Storm.AreEnemies(one, own)));
    }

    [Fact]
    public void Who_loses_his_castle_is_warned_and_commands_its_gates_no_more()
    {
        using var game = TestGame.InTown(says: "//siege defend 6");
        Await(game, CastleWar.Storm);
        game.Travel(65);
        game.StepUntil(() => StormOf(game) is not null);
        var (storm, server, zone) = (StormOf(game), game.Server.Game, game.Server.Player.Zone);
        game.StepUntil(() => zone.Objects.OfType<Soldier>().Any());
        var foe = zone.Objects.OfType<Soldier>().First(one => one.Name == server.Guilds.Find(server.Castles.Attacker(0))!.Info.mMaster);
        // Only the attackers' master is left, so no defender can stop him before the seat.
        SendAway(game, one => one is Soldier && one != foe);
        foe.Place = CastlePlan.Seat;
        Assert.True(storm.StepBefore(foe));
        game.Reads($"{foe.Name} is before the seat!");

        // The window is opened while the castle is still the player's and stays open while he
        // loses it. Its button can still be pressed, so the refusal has to come when the command
        // is given.
        game.Meet(GateKeeper);
        game.Reads("The Gates");
        for (var i = 0; i < Storm.HoldsOut; i++) server.Step(1);
        game.Press("Open");
        game.Reads("Only the guild that owns this castle can do that.");
        game.Reads("Others hold this castle.");
    }
}
