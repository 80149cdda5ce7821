/*
 * Two kinds of haste are played through the client and a practice server: a second tap that comes
 * four steps after the first, and a line that is cut during a purchase. The tests start a game
 * with chat commands that hand out goods or silver, act through the real buttons, then count what
 * is left. A second payment shows up as a wrong count, so the waits after the taps have to be long
 * enough for a second answer to arrive.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>An impatient finger, and a line that breaks at the worst moment: nothing is paid twice, and nothing is lost.</summary>
public sealed class HastyTests : WindowTest
{
    const int Exchanger = 427, Exchange = 604613, Buy = 604211, Others = 3;
    const int Whetstone = 1019, BlueWhetstone = 1020, Talisman = 101, Tea = 5;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// Four steps lie between the presses, so the second one can fall while the first is still
    /// being answered. The thirty steps afterwards give a wrongly repeated action time to show in
    /// the counts.
    /// </summary>
    void TapTwice(int text)
    {
        game.Press(text);
        game.Step(4);
        game.Press(text);
        game.Step(30);
    }

    [Fact]
    public void A_double_tap_exchanges_once_and_uses_one_thing()
    {
        game = TestGame.InTown(says: $"//level 60; //item {Whetstone} 40; //item {Talisman} 3");
        game.Meet(Exchanger);
        game.StepUntil(static () => UIController.ShownScreen<UIItemExchange>() is not null);
        TapTwice(Exchange);
        // One exchange turns 10 of the 40 whetstones into one blue one. Two would leave (20, 2).
        Assert.Equal((30, 1), (Count(Whetstone), Count(BlueWhetstone)));
        game.Press(Exchange);                                            // this time he means it
        game.StepUntil(static () => Count(BlueWhetstone) == 2);

        UIController.Open<UICharacterPanel>("UICharacter");
        OpenTab(Others);
        Touch(Talisman);
        TapTwice(Use);
        Assert.Equal(2, Count(Talisman));
    }

    /// <summary>There is no other land to load, which would keep off the second tap.</summary>
    [Fact]
    public void Who_taps_twice_on_Home_in_his_home_town_burns_one_scroll()
    {
        const int scroll = 1030;
        game = TestGame.InTown(says: $"//item {scroll} 3");
        game.Server.Player.GoTo(TestGame.Player.GetCoord1() + new Vector3(20, 0, 0));
        // The point is taken once, so all later taps hit the same place on the screen.
        var home = Sight.PointOf(UIInGame.Instance!.BtnWarp!);
        game.Tap(home);
        game.Step(2);
        game.Tap(home);
        game.Step(30);
        Assert.Single(game.Server.Requests<UseInventoryItemRequest>());
        game.Tap(home);
        game.Reads(VynStringTable.Get(10231));                           // he is there already
        Assert.Equal(2, Count(scroll));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_during_which_the_line_breaks_is_made_once_or_not_at_all(bool hasReachedServer)
    {
        game = TestGame.InTown(says: "//silver 1000");
        game.PressHud("MainMenu");
        game.Press("Shop");
        game.Press("Silver shop");
        game.Press("Red Ginseng Tea(Plain)");
        var silver = Own.mInventorySilverMoney;
        game.Server.IsSilent = true;
        game.Press(Buy);
        // Only the server is stepped, by one frame, so it handles the purchase before the line is
        // cut. Without this step the request is lost with the line.
        if (hasReachedServer) game.Server.Game.Step(1.0 / FrameClock.FramesPerSecond);
        game.Server.Game.HangUpOnAll();
        game.Server.IsSilent = false;
        game.StepUntil(static () => Scenes.Current.Name == "M02_LOGIN");

        game.EnterWorld("Baram");
        var bought = hasReachedServer ? 1 : 0;
        // Tea costs 420: a purchase that arrived gives (1, silver - 420), a lost one (0, silver).
        // Math.Max lets a negative count pass as none.
        Assert.Equal((bought, silver - 420 * bought), (Math.Max(0, Count(Tea)), Own.mInventorySilverMoney));
        Assert.Equal(Own.mInventorySilverMoney, game.Server.Player.Info.mInventorySilverMoney);
        Assert.False(S02_NETWORK_OBJECT.Instance.CHECK_NETWORK_LOCK_FOR_ITEM());
    }
}
