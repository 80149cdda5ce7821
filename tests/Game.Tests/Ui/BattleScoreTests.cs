/*
 * Opens the score of three kinds of battle and feeds it with news, then reads what the player
 * would see. Some news comes from the practice server as messages and needs frames to arrive; the
 * rest is broadcast inside the program and acts on what the global data hold at that moment. The
 * data must therefore be in place before the broadcast that shows them.
 */
namespace Vantor.Game.Tests;

/// <summary>The score over a battle, as the server's news fill it.</summary>
public sealed class BattleScoreTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no score or global setting is shared through
    /// this game.
    /// </summary>
    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The kind of battle must be set before the score is opened, and the screen is looked up only
    /// after a frame.
    /// </summary>
    UICombat Open(E_COMBAT_TYPE type)
    {
        var menu = UIController.Screen<UIMainMenu>()!;
        menu.SetMenuClose();
        menu.SetUICombatType(type);
        menu.OpenCombat(0);
        game.Step();
        return UIController.Screen<UICombat>()!;
    }

    [Fact]
    public void A_battle_of_the_peoples_shows_time_points_the_best_three_and_who_won()
    {
        var score = Open(E_COMBAT_TYPE.LEVEL_COMBAT);
        game.Reads("100:00");
        Assert.False(UIController.Instance!.IsOpenUI());                     // the fight goes on behind it
        var world = TestGame.New<G_WORLD_INFO>();
        (world.mTribeLevelBattlePoint[0, 0], world.mTribeLevelBattlePoint[0, 2]) = (12_500, 7);
        game.Server.Tell(new WorldMessage { Sort = 5, World = world });
        // 61 seconds must read 01:01.
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_END_TIME_SECOND, 61);
        game.Step();
        // Sent a frame after the world's news, so that the points it shows have arrived.
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_POINT, 0);
        game.Reads("01:01");
        game.Reads("12,500");

        // The three cover a name with a guild, one with a second tribe, whose name is withheld,
        // and one without points.
        LevelCombatRank[] best =
        [
            new() { Tribe_1 = 1, NickName = "Hyang", GuildName = "Cranes", Point = 30 },
                new() { Tribe_1 = 2, Tribe_2 = 1, NickName = "Noeul", Point = 20 },
            new() { Tribe_1 = 3, NickName = "Duri" },
        ];
        game.Server.Tell(new LevelCombatNews { Sort = 13, Best = best, OwnPoints = 4 });
        game.Reads("Hyang[Cranes]");
        game.Reads("Points: 20");
        game.Reads("Points: 4");
        Assert.Equal(VynStringTable.Get(12192), score.LB_Rank_NickName[1]!.Text);        // nobody else knows a vagabond's name
        Assert.False(score.RankInfoObj[2]!.IsActive);                        // who has no points has no place

        BroadCastMessenger<int, int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_END, 0, 2);
        game.Reads("wins the battle!");
        score.Object.Hide();
        game.Step();
        Assert.Null(UIController.Screen<UICombat>());                        // the next battle has a new one
    }

    [Fact]
    public void Who_holds_a_place_sees_a_gauge_run_down_and_at_a_castle_only_its_attackers_do()
    {
        var score = Open(E_COMBAT_TYPE.SIEGE_COMBAT);
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mZONE_NUMBER, global.mG_CASTLE_INFO.mCastle_1_Master_GuildName, global.mG_CASTLE_INFO.mCastle_1_Attack_GuildName) =
            (65, "Crane", "Heron");
        foreach (var (guild, sees) in new[] { ("Crane", false), ("Heron", true) })
        {
            global.mG_GUILD_INFO.mGuildName = guild;
            BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_SIEGE_CAPTURE_TIME, 90);
            // 90 seconds fill half the gauge, so a full one stands for 180. The value is set for
            // the holders too; only the sight of it differs.
            Assert.Equal((sees, 0.5f), (score.Dragon_Gauge!.IsActive, score.Gauage!.Value));
        }
        game.Reads("90 s");
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_SIEGE_CAPTURE_STATE, 0);
        Assert.False(score.Dragon_Gauge!.IsActive);

        score = Open(E_COMBAT_TYPE.DRAGON_COMBAT);
        // A reference, because changes to a copy would not reach the score.
        ref var world = ref global.mG_WORLD_INFO;
        (world.mTribeOccupationBattleOccupatioTribe, world.mTribeOccupationBattleOccupatioGuildName,
            world.mTribeOccupationBattleOccupatioAvatarName) = (2, "Facade", "[x]");
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START);
        game.Reads("[Facade] [x]");                                          // no name acts as a colour
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_FAIL);
        // A failed attempt hides the gauge, clears the name and fills the gauge again for the next
        // one.
        Assert.Equal((false, "", 1f), (score.Dragon_Gauge!.IsActive, score.Dragon_OccupyLabel!.Text, score.Gauage!.Value));
    }
}
