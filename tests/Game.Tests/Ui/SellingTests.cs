/*
 * Sells from the bag as a player would, in a town game that starts with two rings, forty potions
 * and a sword given by command. The constructor opens the character window; a test then picks a
 * tab, touches a thing, presses SellButton to begin the sale, marks more and sells. The sale keeps
 * its marks in ThrowAwayItemList and sends a request for each entry that is still there. Results
 * are read from the client's purse and bag, and from the requests that reached the server.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>After a hunt the player sells what he does not need, by the dozen.</summary>
public sealed class SellingTests : IDisposable
{
    /// <summary>
    /// Tabs count from zero here, while the buttons count from one: Jewellery, 2, is pressed as
    /// "Tab3".
    /// </summary>
    const int Jewellery = 2, Others = 3;
    const int Ring = 11003, Potion = 23, Sword = 13003;

    readonly TestGame game = TestGame.InTown(says: "//level 60; //item 11003 2; //item 23 40; //item 13003");

    public SellingTests() => UIController.Open<UICharacterPanel>("UICharacter");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up afresh at each use, so no test holds on to a window.
    /// </summary>
    static UIEquiment_new Page => UIController.Screen<UICharacterPanel>()!.Equipment!;

    static UIItemThrowAway Sale => Page.ItemThrowAwayInfo!;

    static int Silver => UtilitySetting.CurrentAvatar.mInventorySilverMoney;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static int Worth(int item) => S03_DATA_OBJECT.Instance.GET_SELL_COST_WITH_ITEM_DATA(item);

    void OpenTab(int tab) => game.Press(Page.Object.Find($"Tab{tab + 1}"));

    /// <summary>
    /// Steps first so that the list can catch up with the last change. The list also holds inactive
    /// rows, which are passed over; if no active row shows the item, First throws and the test
    /// fails there.
    /// </summary>
    void Touch(int item)
    {
        game.Step(2);
        game.Press(Page.ItemScrollView!.ListView.GetList().Select(static row => row.m_GameObject!)
            .First(row => row.IsActive && row.Get<UIInvenItem>()!.GetCurrItemIndex == item));
    }

    /// <summary>
    /// Waits for the whole sale, which may take several requests, and then a few frames more before
    /// the purse is compared.
    /// </summary>
    void Sell()
    {
        game.Press(Sale.Object.Find("Sell"));
        game.StepUntil(static () => !Sale.IsSelling);
        game.Step(3);
    }

    [Fact]
    public void Equal_things_and_a_part_of_a_stack_bring_what_the_sum_says()
    {
        OpenTab(Jewellery);
        Touch(Ring);
        game.Press(Page.SellButton);
        game.Press(Sale.EqualItemCheckObj);
        game.Step(2);
        Assert.Equal(2L * Worth(Ring), Sale.currTotalSilverCost);
        // Taken before the sale, so that the comparison rests on the difference and not on what
        // the player started with.
        var silver = Silver;
        Sell();
        Assert.Equal((0, silver + 2 * Worth(Ring)), (Count(Ring), Silver));
        game.Press(VynStringTable.Get(603403));

        var potions = Count(Potion);
        OpenTab(Others);
        Touch(Potion);
        game.Press(Page.SellButton);
        // A stack asks for an amount: the digit is typed on the calculator and then confirmed.
        // Three potions are to be counted, not the whole stack.
        game.Press("3");
        game.Press(VynStringTable.Get(100086));
        game.Step(2);
        Assert.Equal(3L * Worth(Potion), Sale.currTotalSilverCost);
        silver = Silver;
        Sell();
        Assert.Equal((potions - 3, silver + 3 * Worth(Potion)), (Count(Potion), Silver));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Of_equal_things_all_that_stay_lose_their_tick()
    {
        const int pet = 1006, orb = 2080;
        // Three equal pets, the first with empty sockets and two with an orb in the first socket.
        foreach (var inside in new[] { 0, orb, orb }) game.Server.Player.Give(Items.New(pet) with { mSocketInfo = [inside, 0, 0, 0, 0] });
        game.Step(3);
        OpenTab(Jewellery);
        Touch(pet);
        game.Press(Page.SellButton);
        game.Press(Sale.EqualItemCheckObj);
        // The message has several lines, of which the first is enough to recognise it.
        game.Reads(VynStringTable.Get(12178).Split('\n')[0]);            // with an orb it cannot be given away
        game.Press("OK");
        game.Step(2);
        // Three pets were equal, and the two with an orb lose their mark. The ticks in the rows
        // and the entries of the sale are counted separately, since they must agree on the one
        // that remains.
        var ticked = Page.ItemScrollView!.SortItemList.Where(static (_, row) => Page.ItemScrollView.OnCurrSwitchCheckerItem(row)).Count();
        Assert.Equal((1, 1), (ticked, Sale.ThrowAwayItemList.Count));
    }

    [Fact]
    public void Nothing_bound_is_thrown_away_and_no_silver_that_is_not_there()
    {
        const int marrowBone = 1661;                                     // belongs to a quest
        Sale.SetActivate(true);
        Sale.OnClickThrowAwayItem();
        game.Reads(VynStringTable.Get(100368));                          // nothing is marked
        // Put into the list directly, past the touching, so that the check made on throwing away
        // is what refuses it.
        Sale.ThrowAwayItemList.Add(new() { itemInventoryInfoSlotItemIndex = marrowBone });
        Sale.OnClickThrowAwayItem();
        game.Reads(VynStringTable.Get(10499));
        UtilitySetting.CurrentAvatar.mInventorySilverMoney = 0;
        Sale.OnClickThrowAwaySilver();
        game.Reads(VynStringTable.Get(100369));
        // With no silver the message comes instead of the calculator.
        Assert.False(Page.CalculaterInfo!.IsActivateCalculater);
    }

    [Fact]
    public void What_was_touched_in_the_bag_can_be_sold_at_once()
    {
        UICharacterPanel.Show(UtilitySetting.Get_InventoryInfoSlotIndex(Ring));
        game.Step(3);
        Assert.False(Page.SellBlock!.IsActive);
        game.Press(Page.SellButton);
        game.Step(3);
        // The ring handed over by its slot must already be marked when the sale begins, without
        // another touch.
        Assert.Single(Sale.ThrowAwayItemList);
    }

    [Fact]
    public void What_was_used_up_meanwhile_is_passed_over_and_a_closed_sale_is_over()
    {
        OpenTab(Jewellery);
        Touch(Ring);
        game.Press(Page.SellButton);
        game.Press(Sale.EqualItemCheckObj);
        var first = Sale.ThrowAwayItemList[0].itemInventoryInfoSlotIndex;
        // The slot is emptied on the server and in the client, so the client can see by itself
        // that there is nothing left to sell.
        game.Server.Player.Info.mInventoryInfo[first].mIndex = UtilitySetting.CurrentAvatar.mInventoryInfo[first].mIndex = 0;
        var silver = Silver;
        Sell();
        Assert.Equal(silver + Worth(Ring), Silver);

        game.Press(VynStringTable.Get(603403));
        Sale.UpdateSellItem();                                           // an answer that comes too late
        game.Step(5);
        // Two rings were marked but one request went out: the empty slot sends none, and neither
        // does the late call after the sale was closed.
        Assert.Single(game.Server.Requests<InventoryToShopRequest>());
        Assert.Equal(1, Count(Sword));
    }

    [Fact]
    public void A_mark_that_is_not_counted_goes_again()
    {
        OpenTab(Others);
        Touch(Potion);
        game.Press(Page.SellButton);
        // Closing the calculator without an amount has to take the mark away, both from the sum
        // and from the row.
        Page.CalculaterInfo!.OnClickClose();
        game.Step(2);
        Assert.Equal((0L, false),
            (Sale.currTotalSilverCost, Page.ItemScrollView!.SortItemList.Exists(static row => row.isSelectSellItem || row.isSelectItem)));
        game.Press(Sale.Object.Find("Sell"));
        game.Reads(VynStringTable.Get(100368));                          // nothing is marked
    }

    /// <summary>One belongs to a quest, one is used up while he chooses, and one is lost where only the server knows of it.</summary>
    [Fact]
    public void Of_a_dozen_things_the_purse_holds_exactly_what_was_sold()
    {
        const int ruby = 40101, bone = 1661;
        // Twelve different jewels, 40101 to 40106 and 40201 to 40206, so that each fills an entry
        // of its own.
        int[] jewels = [.. Enumerable.Range(ruby, 6), .. Enumerable.Range(ruby + 100, 6)];
        foreach (var jewel in jewels) Commands.Item(game.Server.Player, jewel);
        Commands.Item(game.Server.Player, bone);
        game.Step(3);
        OpenTab(Others);
        Touch(jewels[0]);
        game.Press(Page.SellButton);
        foreach (var jewel in jewels.Skip(1)) Touch(jewel);
        Touch(bone);
        Touch(Potion);
        game.Press("7");
        game.Press(VynStringTable.Get(100086));
        game.Step(2);
        // Twelve jewels, the bone and the potions, whose seven pieces make one entry.
        Assert.Equal(14, Sale.ThrowAwayItemList.Count);
        game.Press(Sale.Object.Find("Sell"));
        game.Reads(VynStringTable.Get(10501));                           // one of them is bound
        // A second touch takes the mark away, which leaves thirteen entries.
        Touch(bone);

        ref var carried = ref UtilitySetting.CurrentAvatar;
        // Both slots are looked up before anything is emptied, because the search goes by the
        // item, which is gone afterwards.
        var (used, lost) = (UtilitySetting.Get_InventoryInfoSlotIndex(jewels[3]), UtilitySetting.Get_InventoryInfoSlotIndex(jewels[5]));
        game.Server.Player.Info.mInventoryInfo[used].mIndex = carried.mInventoryInfo[used].mIndex = 0;
        // Emptied on the server alone: the client still believes in this jewel and asks to sell
        // it, but must not be paid for it.
        game.Server.Player.Info.mInventoryInfo[lost].mIndex = 0;
        var (silver, potions) = (Silver, Count(Potion));
        game.Press(Sale.Object.Find("Sell"));
        OpenTab(Jewellery);                                              // that changes nothing until all of it is sold
        game.StepUntil(static () => !Sale.IsSelling);
        game.Step(3);
        // Ten of the twelve jewels are paid for, without numbers 3 and 5, and seven potions.
        Assert.Equal(silver + jewels.Where((_, i) => i is not (3 or 5)).Sum(Worth) + 7 * Worth(Potion), Silver);
        Assert.Equal((potions - 7, 1), (Count(Potion), Count(bone)));
        // Of the thirteen entries the used one is passed over without a request. The lost one is
        // asked for in vain and counts, which makes twelve.
        Assert.Equal(12, game.Server.Requests<InventoryToShopRequest>().Count());
    }
}
