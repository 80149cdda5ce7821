/*
 * Runs the battle of a level and the battle for the ford on the practice server, and checks that
 * scores, holders and winners reach the client's UICombat. A chat command starts the war, Travel
 * brings the player to its zone, and StepUntil lets the game run until the server or the screen
 * shows the awaited state. Several tests write straight into the server's World or remove
 * warriors, to shorten a war or keep its score still. TakeFord is the common beginning of two
 * tests and leaves the player holding the ford.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Wars of the tribes run by themselves, once they have been announced.</summary>
public sealed class TribeWarTests : WindowTest
{
    const int Arena = 80, Ford = 22;

    /// <summary>
    /// Null until the score is shown, so a test waits for the screen before it reads this.
    /// </summary>
    static UICombat Score => UIController.ShownScreen<UICombat>()!;

    void Say(string line)
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, "");
        game.Step(3);
    }

    /// <summary>
    /// Strikes in the player's name, so the fall counts for him. 1 &lt;&lt; 20 is 1,048,576 damage
    /// in a single blow.
    /// </summary>
    void Fell(Warrior foe) => foe.Suffer(game.Server.Player.Self, action: 1, HitResult.Hit, damage: 1 << 20);

    [Fact]
    public void Who_fells_most_wins_the_battle_of_his_level()
    {
        game = TestGame.InTown(says: "//level 30");
        game.Travel(Arena);
        Say("//world 1 1");                                                  // in a minute
        // A reference into the running server, so later assignments change the war itself. Lambdas
        // cannot capture a ref local, which is why the waits below spell out the whole path.
        ref var world = ref game.Server.Game.World;
        game.StepUntil(static () => UIController.ShownScreen<UICombat>() is not null);
        var (player, zone) = (game.Server.Player, game.Server.Player.Zone);
        game.StepUntil(() => zone.Objects.OfType<Warrior>().Any(foe => Battle.AreEnemies(player.Self, foe)));
        // Enemies may stand in the arena before the battle begins; the blows wait until its time
        // is running.
        game.StepUntil(() => game.Server.Game.World.mTribeLevelBattleRemainTime[0] > 0);
        // Copied into a list first, so that the loop does not depend on the zone's collection
        // staying unchanged while warriors fall.
        foreach (var foe in zone.Objects.OfType<Warrior>().Where(foe => Battle.AreEnemies(player.Self, foe) && foe.Life > 0).ToList()) Fell(foe);
        game.StepUntil(() => Score.Lb_myRank!.Text == VynStringTable.Get(10521, 8));
        Assert.Contains(Own.mAvatarName, Score.LB_Rank_NickName[0]!.Text);
        Assert.Equal("8", Score.LB_Level_Score[0]!.Text);

        game.LoseLine();                                                     // nobody falls meanwhile
        // With the warriors gone the score cannot move, so the 8 that is read after the lost line
        // has to come from the server again.
        foreach (var foe in game.Server.Player.Zone.Objects.OfType<Warrior>().ToList()) foe.Zone!.Remove(foe);
        game.StepUntil(static () => UIController.ShownScreen<UICombat>() is { Lb_myRank.Text: var points } && points == VynStringTable.Get(10521, 8));
        Assert.Equal("8", Score.LB_Level_Score[0]!.Text);

        // Shortens what is left of the battle, so that the result comes soon.
        world.mTribeLevelBattleRemainTime[0] = 2;
        game.StepUntil(static () => Score.Grp_Result!.IsActive);
        Assert.Equal(1, world.mTribeLevelBattleWinTribe[0]);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == 1);       // nothing else leads out
        // One complaint is expected, because the test cut the line itself; any further one fails
        // it.
        Assert.Single(game.Complaints);                                     // about the line
    }

    [Fact]
    public void Who_comes_late_to_the_battle_of_his_level_sees_its_score()
    {
        game = TestGame.InTown(says: "//level 30");
        // The war is begun from the town and entered afterwards, so the client has missed its
        // opening. The clock must still show nine minutes and some seconds.
        Say("//world 3");
        game.Travel(Arena);
        game.StepUntil(static () => UIController.ShownScreen<UICombat>() is { LB_Level_RemainTime: { } left } && left.Text.StartsWith("09:"));
    }

    /// <summary>Stands in the dragon's place, where everybody else falls.</summary>
    void TakeFord()
    {
        game = TestGame.InTown(says: "//level 60");
        Say("//world 9");
        game.Travel(Ford);
        game.Server.Player.Self.Look.mGMState = 1;                           // no blow falls on him
        game.Server.Player.GoTo(new(0, 5, 0));
        // The condition does work too: at each check it fells whoever is alive in the zone, so
        // newcomers cannot contest the place. It ends when the gauge is visible and the label
        // bears the player's name.
        game.StepUntil(() =>
        {
            foreach (var other in game.Server.Player.Zone.Objects.OfType<Warrior>().Where(static one => one.Life > 0).ToList()) Fell(other);
            return UIController.ShownScreen<UICombat>() is { Dragon_Gauge.IsActiveInTree: true } score
                && score.Dragon_OccupyLabel!.Text.Contains(Own.mAvatarName);
        });
    }

    [Fact]
    public void Each_battle_for_the_ford_begins_anew()
    {
        TakeFord();
        var server = game.Server.Game;
        // Leaves 50 behind as the first battle's holding time and lets that battle run out. The
        // second must show more than 50, which tells a fresh value from the old one.
        server.World.mTribeOccupationBattleOccupatioTime = 50;
        server.World.mTribeOccupationBattleRemainTime = 1;
        game.StepUntil(() => server.World.mTribeOccupationBattleState == 0);
        game.Step(15 * FrameClock.FramesPerSecond);
        Say("//world 9");
        game.StepUntil(() => server.World.mTribeOccupationBattleOccupatioTime > 50);
        game.StepUntil(static () => UIController.ShownScreen<UICombat>() is { LB_Dragon_RemainTime.Object.IsActiveInTree: true });    // he never left
    }

    [Fact]
    public void Who_comes_late_to_the_ford_reads_who_holds_it()
    {
        game = TestGame.InTown(says: "//level 60");
        Say("//world 9");
        game.Travel(Ford);
        ref var world = ref game.Server.Game.World;
        game.StepUntil(() => game.Server.Game.World.mTribeOccupationBattleOccupatioAvatarName != "");
        // The name is copied, while world goes on following the server; the comparison below needs
        // the holder as he was at this moment.
        var holder = world.mTribeOccupationBattleOccupatioAvatarName;
        // Everybody but the holder is removed, so that the name cannot change while the line is
        // down.
        foreach (var other in game.Server.Player.Zone.Objects.OfType<Warrior>().Where(one => one.Name != holder).ToList()) other.Zone!.Remove(other);
        game.LoseLine();
        game.StepUntil(() => UIController.ShownScreen<UICombat>() is { Dragon_OccupyLabel.Text: var text } && text.Contains(holder));
    }

    [Fact]
    public void The_ford_belongs_to_who_holds_out_in_it()
    {
        TakeFord();
        ref var world = ref game.Server.Game.World;
        // Thirty units from the middle is outside the place: the gauge has to vanish, then the
        // player returns and holds out until the battle's state is 0 again.
        game.Server.Player.GoTo(new(30, 5, 0));
        game.StepUntil(static () => !Score.Dragon_Gauge!.IsActive);          // he went away
        game.Server.Player.GoTo(new(0, 5, 0));
        game.StepUntil(() => game.Server.Game.World.mTribeOccupationBattleState == 0);
        Assert.Equal((1, Own.mAvatarName), (world.mTribeOccupationBattleWinTribe, world.mTribeOccupationBattleWinAvatarName));
        Assert.Empty(game.Complaints);
    }
}
