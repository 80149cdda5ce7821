/*
 * Checks the bag in which the player puts things and silver aside, kept in the client's trade
 * record. Put chooses a thing and hands the digits to Enter, which types and confirms them; Aside
 * then lists what lies there. The tests carry the same player through travel, signing out and a
 * killed server by building a new game from the old one. They also check that a changed slot is
 * noticed and that things offered in a real trade come back.
 */
namespace Vantor.Game.Tests;

/// <summary>What the player wants to keep apart lies in a small bag of its own.</summary>
public sealed class PuttingAsideTests : WindowTest
{
    const int Ring = 11003, Potion = 23;
    const int PutHere = 603405, TakeBack = 603406, PutSilver = 603407, TakeSilver = 603408, PutAside = 603411, Confirm = 100086;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// Lists the filled places in slot order as item and count; index 0 marks an empty place.
    /// </summary>
    static (int Item, int Count)[] Aside =>
        [.. Own.mTradeInfo.Where(static item => item.mIndex != 0).Select(static item => (item.mIndex, item.mDuplication))];

    void OpenPage()
    {
        game.PressHud("Bag");
        game.Press(PutAside);
        game.Step(2);
    }

    void Put(int item, string digits)
    {
        game.Press(PutHere);
        game.Step(2);
        game.Press(game.Screen<UIInven>().tradeContents!.Object.GetAllBelow<UIInvenItem>()
            .First(cell => cell.Object.IsActiveInTree && cell.GetCurrItemIndex == item).Object);
        Enter(digits);
    }

    /// <summary>
    /// An empty text presses only Confirm and so confirms digits that were typed earlier.
    /// </summary>
    void Enter(string digits)
    {
        foreach (var digit in digits) game.Press($"{digit}");
        game.Press(Confirm);
        game.Step(5);
    }

    [Fact]
    public void Things_and_silver_stay_aside_whatever_happens_until_the_player_takes_them_back()
    {
        game = TestGame.InTown(says: $"//level 60; //item {Potion} 10; //item {Ring}; //silver 500");
        var (potions, silver) = (Count(Potion), Own.mInventorySilverMoney);
        OpenPage();
        Put(Potion, "4");
        // The ring is listed under another heading, which must be opened before Put can find its
        // cell.
        game.Press(VynStringTable.Get(600813));                          // jewellery
        Put(Ring, "1");
        game.Press(PutSilver);
        // While this flag is set, confirming 300 brings only the message to wait. The typed digits
        // remain, so Enter("") moves the 300 once the flag is cleared.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        Enter("300");
        game.Reads(VynStringTable.Get(10807));                           // one moment
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        Enter("");
        Assert.Equal([(Potion, 4), (Ring, 1)], Aside);
        Assert.Equal((potions - 4, 0, silver - 300, 300), (Count(Potion), Count(Ring), Own.mInventorySilverMoney, Own.mTradeSilverMoney));

        game.Travel(6);
        Assert.Equal([(Potion, 4), (Ring, 1)], Aside);
        game = TestGame.InTown(after: game);                             // he signed out, and in again
        Assert.Equal([(Potion, 4), (Ring, 1)], Aside);
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal([(Potion, 4), (Ring, 1)], Aside);
        Assert.Equal((potions - 4, silver - 300, 300), (Count(Potion), Own.mInventorySilverMoney, Own.mTradeSilverMoney));

        OpenPage();
        // One press brings back the four potions and leaves the ring aside. The silver comes back
        // whole, without typing an amount.
        game.Press(TakeBack);
        game.Step(5);
        game.Press(TakeSilver);
        game.Step(5);
        Assert.Equal([(Ring, 1)], Aside);
        Assert.Equal((potions, silver, 0), (Count(Potion), Own.mInventorySilverMoney, Own.mTradeSilverMoney));
        Assert.Single(Own.mInventoryInfo, static item => item.mIndex == Potion);          // on one pile again
        Assert.Empty(game.Complaints);
    }

    /// <summary>The server knows a thing by its slot alone.</summary>
    [Fact]
    public void Nothing_that_took_the_place_of_what_was_meant_is_put_aside()
    {
        const int whetstone = 1019;
        game = TestGame.InTown(says: $"//level 60; //item {Potion} 10");
        OpenPage();
        game.Press(PutHere);
        game.Step(2);
        game.Press(game.Screen<UIInven>().tradeContents!.Object.GetAllBelow<UIInvenItem>()
            .First(cell => cell.Object.IsActiveInTree && cell.GetCurrItemIndex == Potion).Object);
        game.Press("4");
        // The slot is exchanged after the 4 was typed. It still holds ten pieces, enough for four,
        // so a check of the count alone would let whetstones go; the client must refuse before
        // sending any request.
        Becomes(SlotOf(Potion), whetstone, 10);
        game.Press(Confirm);
        game.Reads(VynStringTable.Get(100370));                          // not so many
        Assert.Empty(game.Server.Requests<InventoryToTradeRequest>());
    }

    [Fact]
    public void Only_what_was_offered_in_a_trade_comes_back_when_the_server_was_killed()
    {
        game = TestGame.InTown(says: $"//level 60; //item {Ring}");
        OpenPage();
        game.Press(VynStringTable.Get(600813));
        Put(Ring, "1");
        // With this mark on the server, what lies aside counts as offered in a trade. After the
        // kill the ring is back in the bag, whereas without the mark it would stay aside as in the
        // first test.
        game.Server.Player.IsTrading = true;
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal((0, 1), (Aside.Length, Count(Ring)));
    }
}
