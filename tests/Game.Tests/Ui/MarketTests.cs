/*
 * Plays the market from both sides, buying and selling, through the client's page and the practice
 * server's own market. Offers are either put straight into the server's market or typed in by the
 * player; the client then lists what the server answers in Network.ListMarketItemInfo. Answered
 * must follow an action that asks the server, because the lists and the purse change only with the
 * reply. Several tests alter just the client's copy of the bag, or just the server's market, to
 * show which side notices a problem. Where a refusal belongs to the client, the test also checks
 * that no request was sent.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player finds what he needs at the market, and sells what he does not.</summary>
public sealed class MarketTests : IDisposable
{
    /// <summary>
    /// The first line holds item numbers. In the second are text numbers: buttons are pressed by
    /// the text they carry, and ForeignMerchant is only read.
    /// </summary>
    const int Sword = 13003, Stone = 1019, Potion = 23;
    const int Sell = 604002, Search = 604005, Collect = 604083, TakeBack = 604080, OfferIt = 604090, ForeignMerchant = 604018, Ok = 600003;

    /// <summary>
    /// The purse matters to the tests: 5000 gold pays for swords at 4000 but not for one at 5001.
    /// </summary>
    readonly TestGame game =
        TestGame.InTown(says: $"//level 60; //gold 5000; //silver 500000; //item {Sword}; //item {Stone} 30; //item {Potion} 40");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up anew on each use, and there is no page until the market has been opened.
    /// </summary>
    static UIMarketPage Page => Scenes.Find<UIMarketPage>()!;

    static UIMarketBuyPopup Purchase => Page.BuyTab!.BuyPopup!;

    static UIMarketRegistPopup Listing => Page.RegistTab!.RegistPopup!;

    Market Market => game.Server.Game.Market;

    /// <summary>
    /// Returned by reference, so that writing through it changes the client's own avatar and not a
    /// copy.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    void Open()
    {
        game.PressHud("MainMenu");
        game.Press(100119);
        Answered();
    }

    /// <summary>Waits until the server has nothing more to say.</summary>
    void Answered()
    {
        // The request needs a few steps to go out; without them the flag might not be raised yet
        // and the wait would end at once. The steps afterwards let the page show the answer.
        game.Step(3);
        game.StepUntil(static () => !Network.mWaitForPacketResult);
        game.Step(2);
    }

    /// <summary>
    /// Puts the offer into the server's market without the client knowing. The returned number is
    /// how the tests find it again in either list.
    /// </summary>
    int AddOffer(int item, int count, int gold, int silver = 0, string seller = "Dalnim")
    {
        Market.Add(seller, Items.New(item, count), gold, silver, game.Server.Game.Now);
        return Market.LastNumber;
    }

    /// <summary>
    /// A page shows five offers: place 7 means one page turn (7 / 5) and cell 2 (7 % 5). The turns
    /// are counted from the first page, so that one must be showing. An offer that is not listed
    /// gives -1, which fails at the cell's index.
    /// </summary>
    void Touch(int offer)
    {
        var place = Network.ListMarketItemInfo.FindIndex(one => one.mMarketInfoIndex == offer);
        for (var page = 0; page < place / 5; page++) game.Press(Page.Object.Find("Sp_NextPagebutton"));
        game.Press(Page.BuyTab!.SearchItemList!.ArrMarketItem[place % 5]!.Object);
    }

    [Fact]
    public void He_leafs_through_what_others_sell_and_buys_one()
    {
        // Eight offers are more than the five of one page, so there is something to leaf through.
        var dear = Enumerable.Range(0, 8).Select(i => AddOffer(Sword, 1, 4000 + i, silver: 100)).ToList();
        Open();
        // Adding 4 before dividing rounds up: 8 offers make 12 / 5 = 2 pages. The count comes from
        // the client's list, in which other offers may stand too.
        var pages = (Network.ListMarketItemInfo.Count + 4) / 5;
        game.Reads($"1/{pages}");
        var (swords, gold, silver) = (Count(Sword), Own.mGoldMoney, Own.mInventorySilverMoney);
        Touch(dear[0]);
        game.Reads("4,000");
        game.Press(Purchase.Obj_BuyButton);
        game.Reads(VynStringTable.Get(10832));
        Answered();
        Assert.Equal((swords + 1, gold - 4000, silver - 100), (Count(Sword), Own.mGoldMoney, Own.mInventorySilverMoney));
        Assert.False(Purchase.Object.IsActive);
        Assert.DoesNotContain(Network.ListMarketItemInfo, offer => offer.mMarketInfoIndex == dear[0]);
        // The offer has left the buyer's list, but the server keeps it as sold.
        Assert.Equal(Market.Sold, Market.Find(dear[0])!.Value.mState);
        Assert.Empty(game.Complaints);
    }

    /// <summary>Offers are sorted by what one piece costs; those that cost no gold come last. The grades of swords mean nothing to stones.</summary>
    [Fact]
    public void The_cheapest_piece_stands_first()
    {
        // One piece costs 100, 500, nothing in gold, and 100 again. The first and the last are
        // equal, and the earlier offer is expected to lead; the one for 90 silver goes to the end
        // although its gold price is 0.
        int[] offers = [AddOffer(Stone, 10, 1000), AddOffer(Stone, 1, 500), AddOffer(Stone, 1, 0, 90), AddOffer(Stone, 3, 300)];
        Open();
        game.Press(Page.Object.Find("Kind"));
        game.Press(10906);
        game.Press(Ok);
        game.Press(Search);
        Answered();
        // Other offers may stand on the market, so only those added here are compared, in the
        // order of the client's list.
        Assert.Equal([offers[0], offers[3], offers[1], offers[2]],
            Network.ListMarketItemInfo.Select(static offer => offer.mMarketInfoIndex).Where(offers.Contains));
        Touch(offers[0]);
        game.Reads("1,000");
    }

    /// <summary>
    /// Opens the tab of this sort and gives the list two steps to fill. Inactive rows are passed
    /// over, as they are not on the screen; an item that is not listed makes First throw.
    /// </summary>
    void TouchThing(int item, int sort)
    {
        game.Press(Page.Object.Find($"Sort{sort}"));
        game.Step(2);
        game.Press(Page.RegistTab!.Inven!.MarketScrollview!.ListView.GetList().Select(static row => row.m_GameObject!)
            .First(row => row.IsActive && row.Get<UIInvenItem>()!.GetCurrItemIndex == item));
    }

    void Lay(int item, int sort, string count, string gold)
    {
        TouchThing(item, sort);
        Offer(count, gold);
    }

    /// <summary>
    /// Needs a thing chosen with TouchThing before. The count is typed digit by digit, then button
    /// 604087 turns the calculator to the gold price, so the order of the two loops matters.
    /// </summary>
    void Offer(string count, string gold)
    {
        foreach (var digit in count) game.Press(Listing.Calculator!.Object.Find($"{digit}"));
        game.Press(604087);
        foreach (var digit in gold) game.Press(Listing.Calculator!.Object.Find($"{digit}"));
        game.Press(OfferIt);
        Answered();
    }

    [Fact]
    public void He_sells_and_fetches_the_money_for_all_with_one_button_even_after_the_server_broke_down()
    {
        const int amber = 1551, elixir = 36;                             // for which somebody gives gold
        Commands.Item(game.Server.Player, amber, 30);
        Commands.Item(game.Server.Player, elixir, 40);
        Open();
        game.Press(Sell);
        Answered();
        Lay(amber, sort: 3, count: "12", gold: "5");
        Lay(elixir, sort: 3, count: "99", gold: "1");                    // he has no more than he has
        Lay(Sword, sort: 0, count: "1", gold: "999999999");
        game.Reads(VynStringTable.Get(10894, 3, 10));
        // 30 - 12 = 18 pieces of amber remain. All 40 elixirs are gone although 99 were typed,
        // because the count stops at what he has.
        Assert.Equal((18, 0, 0), (Count(amber), Count(elixir), Count(Sword)));
        // Asked of the server now, while the offer still stands there; the proceeds below are
        // worked out from it.
        var potions = Market.Of("Baram").Single(static offer => offer.mItemFactor.mIndex == elixir).mGoldMoney;

        PracticeServer.Player.Sold(game.Server.Player);                  // not the sword, at that price
        game.Step(40);
        // Reads the data folder while the first server is still running, so only what has already
        // been written counts.
        var left = new WorldStore(game.DataFolder, isFresh: false);      // what a killed server leaves
        Assert.Equal([Market.Sold, Market.Sold, Market.Open], left.Market.Of("Baram").Select(static offer => offer.mState));
        // The sword must not be in the stored bag as well as on the market, or a restart would
        // double it.
        Assert.Equal(-1, Items.Find(ref left.FindAvatar("Baram")!.Info, Sword));

        game.Press(Sell);
        Answered();
        // Twelve pieces at 5 gold are 60, and a tenth is kept back, which leaves 54. The elixirs
        // lose a tenth in the same way, rounded down by the whole-number division.
        var (gold, proceeds) = (Own.mGoldMoney, 60 - 6 + potions - potions / 10);
        game.Reads($"{proceeds}");
        game.Press(Collect);
        game.StepUntil(() => Own.mGoldMoney > gold);
        // The gold has risen once, so the second answer is still under way. The handler is called
        // directly, and the exact sum below shows that nothing was paid twice.
        Page.RegistTab!.RegistList!.OnClick_AllCalculate();              // an impatient second press, after the first answer of two
        game.Reads(VynStringTable.Get(10896));
        Answered();
        Assert.Equal(gold + proceeds, Own.mGoldMoney);
        game.Reads(VynStringTable.Get(10894, 1, 10));

        game.Press(TakeBack);
        game.Reads(VynStringTable.Get(10895));
        Answered();
        Assert.Equal((1, 0), (Count(Sword), Market.Of("Baram").Count()));
        Assert.Empty(game.Complaints);
    }

    [Theory]
    [InlineData("too dear", 10829)]
    [InlineData("full bag", 10830)]
    [InlineData("own offer", 10254)]
    [InlineData("gone", 10251)]
    public void What_he_cannot_buy_he_is_told(string reason, int text)
    {
        var offer = AddOffer(Sword, 1, reason == "too dear" ? 5001 : 4000, seller: reason == "own offer" ? "Baram" : "Dalnim");
        Open();
        // Only the client's bag is filled; the server would still have room, so the refusal comes
        // from the client.
        if (reason == "full bag") foreach (ref var slot in Own.mInventoryInfo.AsSpan()) (slot.mIndex, slot.mDuplication) = (Sword, 1);
        Touch(offer);
        // Taken away after the client has listed and opened it, so only the server can know that
        // it is gone.
        if (reason == "gone") Market.Remove(offer);
        game.Press(Purchase.Obj_BuyButton);
        game.Reads(VynStringTable.Get(text));
        Answered();
        // Whatever the reason, the server's purse must be untouched.
        Assert.Equal(5000, game.Server.Player.Info.mGoldMoney);
    }

    /// <summary>The merchant of another people shows everything, and trades with nobody from here.</summary>
    [Theory]
    [InlineData(1, 111, true)]
    [InlineData(2, 211, false)]
    public void He_trades_only_with_the_merchant_of_his_own_people(int tribe, int merchant, bool trades)
    {
        var town = UtilitySetting.GetHomeTownZoneNumber(tribe);
        if (tribe != 1) game.Travel(town);
        NPCActor? found = null;
        // The merchant may appear only some steps after arrival. The condition stores him in found
        // while it waits.
        game.StepUntil(() => (found = Array.Find(InGameManager.Instance!.Npcs,
            one => one is { mValidState: true } && one.NpcInfo.mIndex == merchant)) is not null);
        game.Server.Player.GoTo(found!.GetCoord1() + new Vector3(0, 0, -2));
        game.Step(10);
        InGameManager.Instance!.SetPickingTarget(ObjectSort.Npc, found.Object);
        // The page alone is not enough, since the next touch takes the first offer of the list.
        game.StepUntil(static () => Scenes.Find<UIMarketPage>() is not null && Network.ListMarketItemInfo.Count > 0);
        Answered();
        Touch(Network.ListMarketItemInfo[0].mMarketInfoIndex);
        Assert.Equal(trades, Purchase.Obj_BuyButton!.IsActive);
        if (!trades) game.Reads(VynStringTable.Get(ForeignMerchant));

        Purchase.OnClickClose();
        game.Press(Sell);
        Answered();
        TouchThing(Sword, sort: 0);
        Assert.Equal(trades, Listing.Obj_RegistButton!.IsActive);
    }

    [Fact]
    public void Ten_offers_are_the_most_and_what_finds_no_room_stays_on_the_market()
    {
        // These are added on the server under the player's name, so his ten places are taken
        // before he opens the market.
        for (var i = 0; i < 10; i++) AddOffer(Sword, 1, 4000, seller: "Baram");
        Open();
        game.Press(Sell);
        Answered();
        Lay(Stone, sort: 3, count: "1", gold: "9");
        game.Reads(VynStringTable.Get(10900));                           // too cheap
        // The window is still open and holds a 9, so one more digit makes the price 99. That is no
        // longer too cheap, and now the limit of ten offers stops him.
        game.Press(Listing.Calculator!.Object.Find("9"));
        game.Press(OfferIt);
        game.Reads(VynStringTable.Get(10902));
        Assert.Empty(game.Server.Requests<MarketRegisterRequest>());
        Listing.OnClickClose();

        // With the client's bag full, taking back has to fail before any request for it is sent.
        foreach (ref var slot in Own.mInventoryInfo.AsSpan()) (slot.mIndex, slot.mDuplication) = (Sword, 1);
        game.Press(TakeBack);
        game.Reads(VynStringTable.Get(10830));
        Assert.Empty(game.Server.Requests<MarketCollectRequest>());
    }

    /// <summary>The player's hunt goes on while he thinks of a price: the potions are drunk, and a find lies in their place.</summary>
    [Fact]
    public void Nothing_is_sold_but_what_he_has_chosen()
    {
        Open();
        game.Press(Sell);
        Answered();
        TouchThing(Potion, sort: 3);
        game.Step();
        // Changes the chosen slot under the open window. The slot is the same but now holds a
        // sword, which must not be sold in place of the potion.
        Own.mInventoryInfo[Array.FindIndex(Own.mInventoryInfo, static item => item.mIndex == Potion)].mIndex = Sword;
        Offer("1", "10");
        game.Reads(VynStringTable.Get(10831));
        Assert.Empty(game.Server.Requests<MarketRegisterRequest>());
    }

    /// <summary>The answer to an earlier question comes when he has turned to his own offers already.</summary>
    [Fact]
    public void Strangers_offers_never_stand_among_his_own()
    {
        AddOffer(Potion, 5, 4000, seller: "Baram");
        Open();
        // The search is sent and the tab changed with no step in between, so the answer about
        // strangers arrives when his own offers are showing.
        Page.BuyTab!.SearchFilter!.OnClickSearch();
        Page.OnClickRegistTab();
        game.Reads(VynStringTable.Get(10894, 0, 10));
        // Two questions are open, so there are two waits, one for each answer.
        Answered();
        Answered();
        game.Reads(VynStringTable.Get(10894, 1, 10));
        Assert.Equal(2, game.Server.LastRequest<MarketSearchRequest>().Kind);
        Assert.Single(Page.RegistTab!.RegistList!.Arr_MarketItem, static cell => cell!.Object.IsActive);
    }

    /// <summary>A newer server may sell what this program does not know, a broken one anything.</summary>
    [Fact]
    public void Offers_that_make_no_sense_harm_nothing()
    {
        Open();
        var offer = TestGame.New<MARKET_ITEMINFO>();
        (offer.mSeller, offer.mBuyer, offer.mGoldMoney, offer.mSilverMoney, offer.mPeriod) = ("", "", int.MinValue, int.MaxValue, int.MinValue);
        offer.mItemFactor.mSocketInfo.AsSpan().Fill(-7);
        foreach (var isOwn in (ReadOnlySpan<bool>)[false, true])
        {
            if (isOwn) game.Press(Sell);
            // The server's real answer must be complete first, or its offers would mix with the
            // invented ones counted below.
            Answered();
            game.Server.Tell(new MarketSearchStartMessage());
            // Among the numbers are a negative one and zero. For strangers' offers the same number
            // also serves as the state; his own are marked as sold, so that Collect has something
            // to work on.
            foreach (var item in (ReadOnlySpan<int>)[987_654, -5, 0, 1002, 6181, Sword, 40101, 3501])
            {
                (offer.mItemFactor.mIndex, offer.mItemFactor.mDuplication, offer.mState) = (item, -1, isOwn ? Market.Sold : item);
                offer.mMarketInfoIndex++;
                game.Server.Tell(new MarketSearchItemMessage { Offer = offer });
            }
            game.Server.Tell(new MarketSearchEndAnswer());
            game.Step(5);
            // All eight offers are kept, however odd, and the first page of five is then opened
            // and bought from.
            Assert.Equal(8, Network.ListMarketItemInfo.Count);
            for (var place = 0; place < 5 && !isOwn; place++)
            {
                game.Press(Page.BuyTab!.SearchItemList!.ArrMarketItem[place]!.Object);
                game.Press(Purchase.Obj_BuyButton);
                Purchase.OnClickClose();
                game.Step();
            }
        }
        game.Press(Collect);
        Assert.Empty(game.Complaints);
    }
}
