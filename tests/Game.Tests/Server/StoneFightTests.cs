/*
 * Fights two stone wars through to their end and reads the outcome in the client's own world
 * record. InWar starts a war by a chat command, travels to its zone and strikes the single stone
 * there; the tests then wait until the record names the new owner, set the war's time field to 1
 * and wait for the buff.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The peoples fight for stones, and whoever fells one wins it for his own.</summary>
public sealed class StoneFightTests
{
    static ref readonly G_WORLD_INFO World => ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;

    static TestGame InWar(string begin, int zone)
    {
        var game = TestGame.InTown(says: "//level 120; //dress 120");
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, begin, "");
        game.Step(10);
        game.Travel(zone);
        game.StepUntil(() => game.Server.Player.Zone.Objects.OfType<Warrior>().Any());
        var stone = game.Server.Player.Zone.Objects.OfType<Stone>().Single();
        // The loop ends after 1000 blows of 63 even if the stone still has life; the waits in the
        // tests show whether it fell.
        for (var blows = 0; stone.Life > 0 && blows < 1000; blows++)
        {
            const int blow = 63;
            stone.Suffer(game.Server.Player.Self, blow);
            game.Step(6);
        }
        return game;
    }

    [Fact]
    public void The_monster_stone_moves_to_the_land_of_whoever_fells_it_and_serves_those_who_keep_it()
    {
        using var game = InWar("//world 30 2", zone: 29);
        game.StepUntil(static () => World.mMonsterStone == 1);
        Assert.True(UtilitySetting.CurrentAvatar.mWarDamagePoint > 0);
        Assert.False(UtilitySetting.HasMonsterStoneBuff());
        game.Server.Game.World.mMonsterStoneWarTime_2 = 1;
        game.StepUntil(UtilitySetting.HasMonsterStoneBuff);
    }

    [Fact]
    public void The_stone_of_a_people_can_be_won_by_another_one()
    {
        using var game = InWar("//world 38", zone: 9);
        game.StepUntil(static () => World.mTribeStone_2 == 1);
        game.Server.Game.World.mTribeStoneWarTime_2 = 1;
        game.StepUntil(UtilitySetting.HasWarStoneBuff);
        Assert.Equal(-0.1f, UtilitySetting.GetStoneBuffDisCountPer());                 // two stones

        const int goldShop = 2, package = 101, price = 300;
        var loser = new Server.OtherClient(game);
        loser.Play("Dalnim", tribe: 2);
        var other = game.Server.Game.FindPlayer("Dalnim")!;
        // He gets exactly the price, so what is left tells the cases apart: 0 when he pays in
        // full, 30 with a tenth off, 300 when the purchase is refused.
        other.AddGold(price);
        loser.Send(new ShopToInventoryRequest { Shop = goldShop, Goods = package });
        game.Step(2);
        Assert.Equal(0, other.Info.mGoldMoney);                                        // whoever holds no stone pays all of it
    }
}
