/*
 * Buys a trip up from a tower keeper and checks that the price counts to the last coin. The
 * server's purse is filled to one silver below the price and the refusal is read; then one coin is
 * added and the same button pressed again, which must empty the purse.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The keepers of the towers bring people to their floors.</summary>
public sealed class TowerTests : WindowTest
{
    const int Go = 605802, YouAreHere = 605803;

    [Theory]
    [InlineData(428, 88, 600_000)]
    [InlineData(469, 167, 1_800_000)]
    public void The_keeper_brings_up_who_can_pay(int keeper, int thirdFloor, int price)
    {
        game = TestGame.InTown(says: "//level 150");
        // Tops the purse up to price - 1 whatever it holds: with 600,000 to pay and 1,000 in hand,
        // 598,999 are added.
        game.Server.Player.AddSilver((int)(price - 1 - Own.mInventorySilverMoney));
        game.Meet(keeper);
        GoUp(2);
        game.Reads($"{price:n0}");
        game.Press(Go);
        game.Reads(VynStringTable.Get(10528));                                // one silver coin is missing
        game.Server.Player.AddSilver(1);
        game.Step(3);
        game.Press(Go);
        // Zone, scene and a valid avatar are all awaited, since the next step walks up to somebody
        // on the new floor.
        game.StepUntil(() => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == thirdFloor && Scenes.Current.Name == "M07_GAME_PLAY"
            && InGameManager.Instance?.Players[0] is { mValidState: true });
        Assert.Equal(0, game.Server.Player.Info.mInventorySilverMoney);

        game.Meet(keeper);                                                    // he has a brother there
        game.Reads(VynStringTable.Get(YouAreHere));
        Assert.Empty(game.Complaints);
    }

    void GoUp(int floors)
    {
        for (var i = 0; i < floors; i++) game.Press(Scenes.Find<UIDragonWarDungeon>()!.Object.Find("RightArrowBtn"));
        game.Step();
    }
}
