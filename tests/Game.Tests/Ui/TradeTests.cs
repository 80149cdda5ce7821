/*
 * Plays trades between the test's own client and a second one, and checks the window as well as
 * the bags and purses behind it. SitDown opens the table and notes the silver in hand; Lay,
 * LaySilver and Type press buttons for Baram, while Say and dalnim.Send carry Dalnim's requests to
 * the server. Both have to settle before an agreement counts, and both have to agree before the
 * goods move, so a test that finishes a trade keeps that order. The helpers share the game field,
 * which the test of the killed server replaces halfway.
 */
using Vantor.Game.Tests.Server;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Baram sits at a table with Dalnim, who plays on another machine. Each sees what the other one offers.</summary>
public sealed class TradeTests : IDisposable
{
    const int Ring = 11003, Potion = 23, Pet = 1006, Orb = 2080;
    const int Jewellery = 600813, Others = 600814, Settle = 100487, Agree = 100488, Offer = 604411, OfferSilver = 604412,
        Confirm = 100086, Cancel = 100085;

    /// <summary>
    /// Two rings are needed: one can be offered while its twin stays in the bag, or is tried as a
    /// second offer and refused.
    /// </summary>
    TestGame game = TestGame.InTown(says: $"//level 60; //silver 1000; //item {Ring}; //item {Ring}; //item {Pet}");
    readonly Player baram;
    readonly OtherClient dalnim;
    int silver;

    public TradeTests() => (baram, dalnim) = (game.Server.Player, new(game));

    public void Dispose() => game.Dispose();

    static UITrade Table => UIController.Screen<UITrade>()!;

    /// <summary>
    /// Returned by reference, so a test that assigns through it changes the client's own avatar.
    /// The server keeps its copy in baram.Info, and a test that needs both to agree has to write
    /// both.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static bool IsOpen => UIController.ShownScreen<UITrade>() is not null;

    /// <summary>
    /// Searched by name at each call, so it also finds him in the game that replaces a killed one.
    /// It throws when he is not among the players.
    /// </summary>
    Player Dalnim => game.Server.Game.Players.First(static player => player.Self.Name == "Dalnim");

    /// <summary>Begins a trade: Dalnim asks, and Baram takes a seat, though somebody else is his target.</summary>
    void SitDown()
    {
        dalnim.Play("Dalnim");
        // The request names Baram, but his client has to know Dalnim first, so the test waits
        // until Dalnim's index and unique number are found there.
        game.StepUntil(() => InGameManager.Instance!.Find(ObjectSort.Player, Dalnim.Self.Index, Dalnim.Self.Unique) is not null);
        game.MeanOnlooker(baram.Self.Place);
        dalnim.Send(new CommunityRequest { Sort = CommunitySort.Trade, ObjectIndex = baram.Self.Index, UniqueNumber = baram.Self.Unique });
        game.Press("OK");
        game.StepUntil(static () => IsOpen);
        // Noted before anything is offered; later checks count from this sum, since laid silver
        // leaves the purse at once.
        silver = Own.mInventorySilverMoney;
    }

    /// <summary>
    /// Sends one of Dalnim's community requests to Baram, such as settling, agreeing or cancelling,
    /// and gives it three frames to reach Baram's window.
    /// </summary>
    void Say(int sort)
    {
        dalnim.Send(new CommunityRequest { Sort = sort, ObjectIndex = baram.Self.Index, UniqueNumber = baram.Self.Unique });
        game.Step(3);
    }

    /// <summary>
    /// Turns to a tab by its label and presses the first visible cell that holds the item. Hidden
    /// cells are passed over, and a missing item throws instead of letting the test go on with
    /// nothing chosen.
    /// </summary>
    void Touch(int tab, int item)
    {
        game.Press(VynStringTable.Get(tab));
        game.Step(2);
        game.Press(Table.scrollView!.Object.GetAllBelow<UIInvenItem>(includeHidden: false).First(cell => cell.GetCurrItemIndex == item).Object);
        game.Step(2);
    }

    /// <summary>
    /// Chooses an item and offers it. An empty count presses no key, which suits single things like
    /// the ring; a pile needs its number, such as "7".
    /// </summary>
    void Lay(int tab, int item, string count = "")
    {
        Touch(tab, item);
        game.Press(Offer);
        Type(count);
    }

    void LaySilver(string amount)
    {
        game.Press(OfferSilver);
        Type(amount);
    }

    /// <summary>
    /// Enters a number key by key: "300" presses Digit3, Digit0, Digit0 and then confirms. The
    /// frames before it let the keys appear, those after it let the offer travel to the server and
    /// back. With no digits it just waits.
    /// </summary>
    void Type(string digits)
    {
        game.Step(2);
        foreach (var digit in digits) game.Press(Table.calculater!.Object.Find($"Digit{digit}"));
        if (digits != "") game.Press(Confirm);
        game.Step(3);
    }

    [Fact]
    public void Things_a_part_of_a_pile_and_silver_change_hands_when_both_have_settled_and_agreed()
    {
        SitDown();
        Assert.Equal(("Baram", "Dalnim"), (Table.myTradeCartInfo!.ownerAvatarName!.Text, Table.targetTradeCartInfo!.ownerAvatarName!.Text));
        Lay(Jewellery, Ring);
        Lay(Others, Potion, "7");
        LaySilver("300");
        // Offers fill the places from the left in the order they were laid, and -1 marks a place
        // with nothing in it.
        Assert.Equal([Ring, Potion, -1, -1, -1], Table.myTradeCartInfo.registerSlotItems.Select(static slot => slot!.currRegisteredItemIndex));
        Assert.Equal(("7", "300"), (Table.myTradeCartInfo.registerSlotItems[1]!.ItemCount!.Text, Table.myTradeCartInfo.silverAmountLabel!.Text));

        dalnim.Send(new InventoryToTradeRequest { InventorySlot = 1, Count = 20 });
        // Silver travels in the same request as goods: both slots are -1, and Count is the amount
        // instead of a number of pieces.
        dalnim.Send(new InventoryToTradeRequest { InventorySlot = -1, Count = 50, TradeSlot = -1 });
        game.Step(3);
        Assert.Equal((30, "50"),
            (Table.targetTradeCartInfo.registerSlotItems[0]!.currRegisteredItemIndex, Table.targetTradeCartInfo.silverAmountLabel!.Text));

        game.Press(Settle);
        game.Step(3);
        // Settling lights up the side of whoever did it, so at this point Baram's is lit and
        // Dalnim's is dark.
        Assert.Equal((true, false), (Table.myTradeCartInfo.RegistBg!.Object.IsActive, Table.targetTradeCartInfo.RegistBg!.Object.IsActive));
        game.Press(Agree);
        game.Reads(VynStringTable.Get(12083));                               // the other one has not settled
        Say(CommunitySort.RegisterGoods);
        Assert.True(Table.targetTradeCartInfo.RegistBg.Object.IsActive);
        // Dalnim's agreement alone leaves the table open; Baram's press after it completes the
        // trade.
        Say(CommunitySort.AgreeToTrade);
        game.Press(Agree);
        game.StepUntil(static () => !IsOpen);
        // Baram gave 300 silver and got 50, hence silver - 250. One of two rings is left, 7
        // potions of 20 are gone, and Dalnim's 20 pieces of item 30 join the 20 he had.
        Assert.Equal((1, 13, 40, silver - 250), (Count(Ring), Count(Potion), Count(30), Own.mInventorySilverMoney));
        // The other side of the same sums, read on the server: 20 potions and 7 more, and 500
        // silver less 50 plus 300. Potions are added up over all slots, as they may lie in several
        // piles.
        Assert.Equal((27, 750), (Dalnim.Info.mInventoryInfo.Where(static slot => slot.mIndex == Potion)
            .Sum(static slot => slot.mDuplication), Dalnim.Info.mInventorySilverMoney));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_double_tap_settles_an_offer_and_does_not_agree_to_the_trade()
    {
        SitDown();
        LaySilver("300");
        // Dalnim settles first, so that nothing but the guard against a double tap keeps the
        // second tap from agreeing.
        Say(CommunitySort.RegisterGoods);
        game.Press(Settle);
        game.Step(2);
        // Aims at the place on the screen, as a finger would, two frames after the first press.
        game.Tap(Sight.PointOf(Table.TradeBtnLabel!.Object));
        game.Step(3);
        Say(CommunitySort.AgreeToTrade);
        // With Dalnim's agreement already given, a second tap that counted would have closed the
        // table by now.
        Assert.True(IsOpen);
        game.Press(Agree);                                                   // this time he means it
        game.StepUntil(static () => !IsOpen);
        Assert.Equal(silver - 300, Own.mInventorySilverMoney);
    }

    [Fact]
    public void A_number_stays_on_the_keys_until_the_server_can_hear_it()
    {
        SitDown();
        game.Press(OfferSilver);
        foreach (var digit in "300") game.Press(Table.calculater!.Object.Find($"Digit{digit}"));
        // While this flag is set the client holds back item requests. It is set by hand here, so
        // that Confirm meets it at a known moment.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        game.Press(Confirm);
        game.Reads(VynStringTable.Get(10807));                               // one moment
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        // No digit is pressed again: that 300 is offered shows that the keys kept their number
        // through the refusal.
        game.Press(Confirm);
        game.Step(3);
        Assert.Equal(300, Own.mTradeSilverMoney);
    }

    [Fact]
    public void The_plain_list_leaves_out_what_is_bound_and_asks_before_it_offers()
    {
        const int marrowBone = 1661;                                         // belongs to a quest
        SitDown();
        var list = new SceneObject("PlainList").GetOrAdd<UITradeInven>();
        // Turns the last ring into a bound thing in the client's bag and leaves the first one to
        // be offered later. The list must then count one item less than the bag.
        Own.mInventoryInfo[Array.FindLastIndex(Own.mInventoryInfo, static item => item.mIndex == Ring)].mIndex = marrowBone;
        list.Reset();
        Assert.Equal(UtilitySetting.GetCurrInventoryCount() - 1, list.GetCurrInvenItemCnt());

        list.OnClickRegister();
        game.Reads(VynStringTable.Get(100368));                              // nothing is marked
        // The list is told both the item and its slot; the slot is looked up because the bag
        // decides where the ring lies.
        list.SetCurrSelectItem(Ring, UtilitySetting.Get_InventoryInfoSlotIndex(Ring));
        list.OnClickRegister();
        // Nothing is laid until the question is answered, so the popup's own button has to be
        // pressed.
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        game.Step(3);
        Assert.Equal(Ring, Table.myTradeCartInfo!.registerSlotItems[0]!.currRegisteredItemIndex);
    }

    [Fact]
    public void What_cannot_be_offered_is_refused_with_its_reason()
    {
        // The orb is set on the server and in the client alike, because each keeps its own bag.
        baram.Info.mInventoryInfo[Items.Find(ref baram.Info, Pet)].mSocketInfo[0] = Orb;
        Own.mInventoryInfo[UtilitySetting.Get_InventoryInfoSlotIndex(Pet)].mSocketInfo[0] = Orb;
        SitDown();
        game.Press(Offer);
        game.Reads(VynStringTable.Get(100368));                              // nothing was touched
        Touch(Jewellery, Pet);
        // The refusal comes on touching the pet, before Offer is pressed.
        game.Reads(VynStringTable.Get(12177));                               // it wears an orb
        Lay(Jewellery, Ring);
        Lay(Jewellery, Ring);
        game.Reads(VynStringTable.Get(11206));                               // there is one already
        // Two rings were in the bag, yet one place is taken: a second thing of the same kind is
        // turned away while the first lies there.
        Assert.Equal(1, Table.myTradeCartInfo!.registerSlotItems.Count(static slot => slot!.CheckRegisterItem()));

        Say(CommunitySort.CancelTrade);
        game.Reads(VynStringTable.Get(100472));
        SitDownAgain();
        // The ring from the broken trade must not show up on the new table.
        Assert.DoesNotContain(Table.myTradeCartInfo.registerSlotItems, static slot => slot!.CheckRegisterItem());
    }

    /// <summary>
    /// Waits for the old table to close first; otherwise the last wait would be met at once by the
    /// window still open. Dalnim is in sight already, so he just asks again.
    /// </summary>
    void SitDownAgain()
    {
        game.StepUntil(static () => !IsOpen);
        Say(CommunitySort.Trade);
        game.Press("OK");
        game.StepUntil(static () => IsOpen);
    }

    [Theory]
    [InlineData("the button")]
    [InlineData("the menu")]
    [InlineData("another window")]
    [InlineData("the other one")]
    [InlineData("a lost line")]
    [InlineData("distance")]
    [InlineData("a blow")]
    public void Whoever_breaks_it_off_each_has_his_own_again(string reason)
    {
        // Both sides lay something down before the break, so that a return of goods can be checked
        // for each of them.
        SitDown();
        Lay(Jewellery, Ring);
        LaySilver("300");
        dalnim.Send(new InventoryToTradeRequest { InventorySlot = 1, Count = 20 });
        game.Step(3);
        // Held before the break, so that his bag can be read after he hangs up without searching
        // for him among the players.
        var other = Dalnim;
        switch (reason)
        {
            case "the button": game.Press(Cancel); break;
            case "the menu": UIInGame.Instance!.OpenMainMenu(); break;
            case "another window": UIInGame.Instance!.Mainmenu!.OpenCharacterPage(); break;
            case "the other one": Say(CommunitySort.CancelTrade); break;
            case "a lost line": dalnim.HangUp(); break;
            case "distance": other.GoTo(other.Self.Place + new Vector3(45, 0, 0)); break;
            case "a blow": baram.Self.Suffer(other.Self, 16, HitResult.Hit, damage: 1); break;
        }
        // The window and the trading state are separate, and both have to end before the bags are
        // counted.
        game.StepUntil(static () => !IsOpen && !UIInGame.Instance!.IsTrading);
        game.Step(3);
        Assert.Equal((2, silver, 0), (Count(Ring), Own.mInventorySilverMoney, Own.mTradeSilverMoney));
        Assert.Equal(20, other.Info.mInventoryInfo.Where(static slot => slot.mIndex == 30).Sum(static slot => slot.mDuplication));
        // Opening another page breaks the trade off and must still show that page; after the other
        // reasons it stays closed.
        Assert.Equal(reason == "another window", UIController.ShownScreen<UICharacterPanel>() is not null);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void When_the_server_is_killed_nothing_stays_on_the_table()
    {
        SitDown();
        Lay(Jewellery, Ring);
        LaySilver("300");
        dalnim.Send(new InventoryToTradeRequest { InventorySlot = 1, Count = 20 });
        game.Step(60);                                                       // the world is kept as it is now
        // From here on every helper works with the new game, and Dispose ends that one. The field
        // baram still points to the player of the old game, so it is of no use below.
        game = TestGame.InTown(after: game, isKilled: true);
        Assert.Equal((2, silver, 0), (Count(Ring), Own.mInventorySilverMoney, Own.mTradeSilverMoney));
        // The first OtherClient was made for the old game, so Dalnim needs a new one to come back
        // with.
        var other = new OtherClient(game);
        other.Return("Dalnim");
        // In the server's records an empty trade place has index 0, unlike the -1 in the window.
        Assert.Equal((20, 0), (Dalnim.Info.mInventoryInfo.Where(static slot => slot.mIndex == 30).Sum(static slot => slot.mDuplication),
            Dalnim.Info.mTradeInfo.Count(static slot => slot.mIndex != 0)));
    }

    [Fact]
    public void Somebody_of_the_town_asks_offers_and_agrees()
    {
        // T_CHAT tells whether the line was taken, so the wait repeats it until it is. The answer
        // has to be arranged before the trade is asked for.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//answers yes", ""));
        game.Step(3);
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//ask trade", ""));
        game.Press("OK");
        game.StepUntil(static () => IsOpen);
        silver = Own.mInventorySilverMoney;
        LaySilver("100");
        game.Press(Settle);
        game.StepUntil(static () => Table.targetTradeCartInfo!.RegistBg!.Object.IsActive);
        game.Press(Agree);
        game.StepUntil(static () => !IsOpen);
        // The other one may add silver of his own, so the purse can end above silver - 100 but not
        // below it.
        Assert.True(Own.mInventorySilverMoney >= silver - 100 && baram.Info.mTradeSilverMoney == 0);
        Assert.Empty(game.Complaints);
    }
}
