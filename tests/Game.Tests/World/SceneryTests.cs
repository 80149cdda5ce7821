/*
 * Checks castle walls, raids, a dragon's battle and a town's gates in two ways. Some tests play in
 * a whole game, where bosses are struck on the server and the client's texts, doors and effects
 * are watched. Others copy a single prefab, broadcast messages to it and look at its children.
 * BossOf finds the living boss of the player's zone and Fell strikes him down while the game goes
 * on, so a raid test waits for a boss, fells him and waits for what follows. Each test makes its
 * own game and ends it by using.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.World;

/// <summary>What moves in zones by itself, or because somebody strikes it.</summary>
public sealed class SceneryTests
{
    /// <summary>
    /// With 100 as the most life, falling to 75, 50, 10 or 0 gives the states 1 to 4. Reaching a
    /// mark counts: 100 to 76 gives 0, but 100 to 75 gives 1. A wall that stays at 0 gives 0, and
    /// one that rises from 10 to 100 gives 5.
    /// </summary>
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
        // Slot 0 of the life takes the most, slot 1 what was left before; the new life goes in as
        // an argument, so the method can compare old and new.
        var wall = TestGame.New<G_OBJECT_FOR_MONSTER>();
        (wall.mLifeInfo[0], wall.mLifeInfo[1]) = (100, before);
        Assert.Equal(state, InGameManager.Get_ShowLifeMessageState(ref wall, after));
    }

    [Fact]
    public void The_door_of_a_raid_opens_and_its_boss_comes_again_for_those_who_felled_him()
    {
        const int raid = 70;
        using var game = TestGame.InTown(says: "//level 100");
        Player.Travel(game.Server.Player, raid);
        // Both sides must have arrived: the server has its player in zone 70, and the client's own
        // player is valid. SingleOrDefault gives null while the list is empty, which merely fails
        // the pattern and lets the wait go on.
        game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true, Zone.Number: raid }
            && InGameManager.Instance?.Players[0] is { mValidState: true });
        var fighter = game.Server.Player;
        game.StepUntil(() => BossOf(fighter) is not null);
        // The door opens by sinking, so a height below -6 means that it is open.
        game.StepUntil(static () => Scenes.Find<RaidObjectManager>()!.AnimDoor!.Object.Find("Door")!.LocalPosition.Y < -6);
        var boss = BossOf(fighter)!;
        Fell(game, boss, by: fighter.Self);
        // A living boss other than the felled one is awaited, since the old one must not be taken
        // for his successor.
        game.StepUntil(() => BossOf(fighter) is { Life: > 0 } next && next != boss);

        // who does nothing himself is sent home
        Fell(game, BossOf(fighter)!, by: new Hunter(fighter.Self.Place, fighter.Zone.Ground!, 0));
        game.Reads("You did too little damage to stay.");
        game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true, Zone.Number: 1 }
            && InGameManager.Instance?.Players[0] is { mValidState: true });
        game.ReadsNot("You did too little damage to stay.");
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_high_raid_tells_of_each_guardian_and_opens_the_way_to_the_next()
    {
        const int highRaid = 76;
        using var game = TestGame.InTown(says: "//level 150");
        game.Travel(highRaid);
        var fighter = game.Server.Player;
        // The guardians come one after another, so the order of the pairs matters: each turn waits
        // for a living boss, reads his first text, fells him and reads the second.
        foreach (var (awakes, falls) in (ReadOnlySpan<(string, string)>)[("The first guardian awakes.", "The first guardian has fallen."),
            ("Second Guardian awakes!", "The second guardian has fallen."), ("Master of the Nine Arts awakes!", "The last guardian has fallen.")])
        {
            game.StepUntil(() => BossOf(fighter) is not null);
            game.Reads(awakes);
            Fell(game, BossOf(fighter)!, by: fighter.Self);
            game.Reads(falls);
        }
        // All blows were struck in the player's name, so he must not be told that he did too
        // little.
        game.ReadsNot("You did too little damage to stay.");
    }

    [Fact]
    public void A_boss_at_half_his_life_calls_his_brother_and_is_stronger_beside_him()
    {
        const int lake = 70, ofBoss = 15, fury = 903, brotherhood = 901;
        using var game = TestGame.InTown(says: "//level 150");
        game.Travel(lake);
        var zone = game.Server.Player.Zone;
        game.StepUntil(() => zone.Objects.OfType<Boss>().Any());
        var boss = zone.Objects.OfType<Boss>().Single();
        game.StepUntil(() =>
        {
            // Strikes only while more than half the life is left: of 1000 he is still struck at
            // 501, but no longer at 500. He so lives on to call his brother and to carry both
            // effects.
            if (2 * boss.Life > boss.MostLife) boss.Suffer(game.Server.Player.Self, 16, art: 20);
            return Burns(fury) && Burns(brotherhood);
        });

        // Single demands that exactly one other boss is in the zone.
        var brother = zone.Objects.OfType<Boss>().Single(one => one != boss);
        game.StepUntil(() =>
        {
            brother.Suffer(game.Server.Player.Self, 16, art: 20);
            return !Burns(fury) && !Burns(brotherhood);
        });
        // As he is still alive, the effects did not end through his own death but after the blows
        // against his brother.
        Assert.True(boss.Life > 0);

        // An effect counts if its slot is valid, its first sort value is 15 and its second is the
        // number asked for.
        static bool Burns(int effect) => Array.Exists(InGameManager.Instance!.Effects,
            one => one is { mValidState: true, mSortValue_1: ofBoss } && one.mSortValue_2 == effect);
    }

    [Fact]
    public void Who_did_too_little_against_a_guardian_sees_what_is_sold_and_goes_on()
    {
        const int highRaid = 76;
        using var game = TestGame.InTown(says: "//level 150");
        game.Travel(highRaid);
        var fighter = game.Server.Player;
        game.StepUntil(() => BossOf(fighter) is not null);
        // One of the zone's own hunters strikes, so the guardian falls without a blow from the
        // player. First throws if no hunter is there.
        Fell(game, BossOf(fighter)!, by: fighter.Zone.Objects.OfType<Hunter>().First());
        game.StepUntil(static () =>
            Scenes.Find<UIRaidStepClearNoticePopup>() is { RaidPreviewItemlistObj.IsActiveInTree: true, grid.Object.Children.Count: 3 });
        // Nobody closes the window; after twenty seconds it must be gone by itself.
        game.Step(20 * FrameClock.FramesPerSecond);
        Assert.Null(Scenes.Find<UIRaidStepClearNoticePopup>());
    }

    /// <summary>Somebody who comes late, or whose line was lost, has missed the news of what happened before.</summary>
    [Fact]
    public void Whoever_comes_back_into_the_high_raid_finds_its_doors_open_and_what_he_did_counted()
    {
        const int highRaid = 76, thirdDoor = 2;
        using var game = TestGame.InTown(says: "//level 150");
        game.Travel(highRaid);
        game.StepUntil(() => BossOf(game.Server.Player) is not null);
        Fell(game, BossOf(game.Server.Player)!, by: game.Server.Player.Self);
        // Waits for the guardian of Kind 611, so that the next blow meets the second one and not
        // the one just felled.
        game.StepUntil(() => BossOf(game.Server.Player) is { Kind: 611 });
        var boss = BossOf(game.Server.Player)!;
        boss.Suffer(game.Server.Player.Self, 16, art: 1000);
        // Remembers the damage of a single blow, which leaves a number to compare after he has
        // gone and come back.
        var done = boss.DamageBy(game.Server.Player.Self);
        game.Server.Player.GoTo(new(0, 3, 16));                                        // the middle of the second hall

        // Leaving for zone 1 and coming back makes the client enter anew, after the news of the
        // opened door has passed. It must still show the door sunk, and the same boss must still
        // know the player's damage.
        game.Travel(1);
        game.Travel(highRaid);
        game.StepUntil(static () => Scenes.Find<HighLevelRaidObjectManager>()!.HLRaidDoorAnims[thirdDoor]!.Object.Find("Door")!.LocalPosition.Y < -6);
        Assert.Equal(done, boss.DamageBy(game.Server.Player.Self));

        game.Server.Player.GoTo(new(0, 3, 106));                                       // the third hall is shut
        game.Step(40);
        // A second game takes over from the first, in which he last stood at Z 106. He must now be
        // found beyond -106, at the other end, and not in a hall that is shut.
        using var next = TestGame.InTown(after: game);
        // and so are all others, as the raid has ended with the program
        Assert.True(next.Server.Player.Self.Place.Z < -106);
    }

    /// <summary>
    /// Strikes until the boss is dead, but at most 100,000 times, so that one who cannot be felled
    /// does not hang the test. At that bound it returns without a word, and the caller's next check
    /// must notice. The game steps two frames at blows 0, 5, 10 and so on, which lets it follow the
    /// fight.
    /// </summary>
    static void Fell(TestGame game, Boss boss, Person by)
    {
        for (var blows = 0; boss.Life > 0 && blows < 100_000; blows++)
        {
            boss.Suffer(by, 16, art: 1000);
            if (blows % 5 == 0) game.Step(2);
        }
    }

    /// <summary>
    /// Passes over bosses without life, even if they are still among the zone's objects. It gives
    /// null between two bosses, and the waits rely on that.
    /// </summary>
    static Boss? BossOf(Player player) => player.Zone.Objects.OfType<Boss>().FirstOrDefault(static one => one.Life > 0);

    /// <summary>Nobody walks through the inner door of a raid that has closed again before it stood open.</summary>
    [Fact]
    public void What_was_left_to_do_at_the_great_door_is_not_done_after_newer_news()
    {
        using var game = new TestGame();
        var manager = Resources.Load<SceneObject>("z004/Raid door.prefab")!.Copy().Get<DungeonObjectManager>()!;
        // The four calls share one door, so their order counts. After one second it is still shut;
        // the end comes before it has opened, and six seconds later it must not have opened after
        // all. Only a start left undisturbed for six seconds opens it, and the last end shuts it
        // again.
        Assert.False(IsOpenAfter(seconds: 1, BCMsgID.SERVER_NOTI_START_RAIDENTER));
        Assert.False(IsOpenAfter(seconds: 6, BCMsgID.SERVER_NOTI_END_RAIDENTER));
        Assert.True(IsOpenAfter(seconds: 6, BCMsgID.SERVER_NOTI_START_RAIDENTER));
        Assert.False(IsOpenAfter(seconds: 6, BCMsgID.SERVER_NOTI_END_RAIDENTER));

        bool IsOpenAfter(int seconds, int news)
        {
            BroadCastMessenger.Broadcast(news);
            game.Step(seconds * FrameClock.FramesPerSecond);
            var isSunk = manager.AnimDoor.Object.Find("Wing")!.LocalPosition.Y < -6;
            // Door and wall must agree at each call: the collider is off exactly when the door has
            // sunk.
            Assert.Equal(isSunk, !manager.ObjWallCollider!.IsActive);
            return isSunk;
        }
    }

    [Fact]
    public void The_place_of_the_dragon_shows_how_the_battle_goes()
    {
        using var game = new TestGame();
        // Set before the prefab is copied, so that the scene finds this state from its beginning.
        S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeOccupationBattleState = 2;
        var battle = Resources.Load<SceneObject>("z011/Battle.prefab")!.Copy();
        Assert.Equal("*", Shown());
        // Progress alone lights the loop, without a start before it; the start that follows is
        // added and does not replace it.
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_PROGRESS, 30);
        Assert.Equal("* *_Loop", Shown());
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START);
        Assert.Equal("* *_Start *_Loop", Shown());
        // Success puts out start and loop together, so the next start must appear without the loop
        // of the old battle.
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_SUCESS);
        Assert.Equal("* *_End", Shown());
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START);
        Assert.Equal("* *_Start", Shown());                              // the next battle
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_TIMEOUT_END);
        Assert.Equal("*", Shown());

        // Joins the names of the active children in their order, shortened to a star. One
        // comparison thus tells what is lit and also that nothing else is.
        string Shown() => string.Join(' ', battle.Children.Where(static effect => effect.IsActive)
            .Select(static effect => effect.Name.Replace("Eff_Yongpokjin", "*")));
    }

    /// <summary>A gate without its guards lies in ruins.</summary>
    [Fact]
    public void The_gates_of_the_vagabonds_stand_as_long_as_their_guards()
    {
        const int driftmoor = 100;
        using var game = TestGame.InTown(says: "//level 100");
        Player.Travel(game.Server.Player, driftmoor);
        game.StepUntil(() => game.Server.Game.Players.SingleOrDefault() is { IsInZone: true,
            Zone: { Number: driftmoor, Ground: not null } } && InGameManager.Instance?.Players[0] is { mValidState: true });
        game.StepUntil(static () => Gate(0) == (true, false) && Gate(1) == (true, false));         // seen from afar, too
        var zone = game.Server.Player.Zone;
        // ToList copies the guards first, because removing them changes the collection that is
        // being searched. Only those with X below 0 go, who belong to gate 0; gate 1 keeps its
        // guards and must stay whole.
        foreach (var guard in zone.Objects.OfType<Monster>().Where(static one => one is { Kind: Posts.VagabondsGuard, Place.X: < 0 }).ToList())
            zone.Remove(guard);
        game.StepUntil(static () => Gate(0) == (false, true));
        Assert.Equal((true, false), Gate(1));

        // The first child of a side is the whole gate, the second the broken one, and further ones
        // are ignored. With fewer than two it gives (false, false), which matches neither state
        // awaited above.
        static (bool Whole, bool Broken) Gate(int side) =>
            Scenes.Find<VegabondTownGuardDoorManager>()!.Object.Children[side].Children is [var whole, var broken, ..]
                ? (whole.IsActive, broken.IsActive) : default;
    }
}
