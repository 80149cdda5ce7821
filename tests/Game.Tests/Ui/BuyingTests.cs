/*
 * Buys in the gold shop by touching the game's own screens, with a practice store that can sell,
 * decline or cancel. EnterShop opens the shop and Pay orders; a test then reads the message that
 * follows and compares the purse in the client, Own, with the server's record of the player. Some
 * tests hand the old game to TestGame.InTown, so that a new one goes on from what was kept. The
 * last test skips the shop and gives its requests straight to the server.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Buys for real money, by touch, and gets what was paid for, whatever comes between.</summary>
public sealed class BuyingTests : IDisposable
{
    const int Buy = 604211, Ok = 600003;
    /// <summary>
    /// The secret that is filled while a payment waits for its goods. The test of bad moments waits
    /// for it to be filled before it ends the program, and wants it empty after delivery.
    /// </summary>
    const string Undelivered = "PRACTICE_STORE";

    /// <summary>
    /// Not readonly, because a test that restarts puts the next game here. Dispose therefore ends
    /// whichever game the test held last.
    /// </summary>
    TestGame game = TestGame.InTown(says: "//level 30");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Returned by reference, so a check reads the client's present state. It is the client's view
    /// only; what the server holds is in game.Server.Player.Info, and the two may differ until an
    /// answer has come in.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    static string TextOf(int text, params object[] values) => VynStringTable.Get(text, values);

    void EnterShop(string door, params string[] touches)
    {
        game.PressHud("MainMenu");
        game.Press("Shop");
        game.Press(door);
        foreach (var touch in touches) game.Press(touch);
    }

    /// <summary>
    /// Touches the goods, the buy button and OK, and does not wait for the outcome. A caller must
    /// read the message or step until the purse changes before it checks anything.
    /// </summary>
    void Pay(string goods)
    {
        game.Press(goods);
        game.Press(Buy);
        game.Press(Ok);
    }

    [Fact]
    public void A_pack_of_gold_brings_twice_as_much_the_first_time()
    {
        EnterShop("Gold shop");
        Pay("100 + 100 gold");
        game.Reads(TextOf(11023, 200));                                  // it is in your purse
        Assert.Equal(200, Own.mGoldMoney);
        game.Press(Ok);
        // The label itself is part of the test: with its bonus used up, the pack is offered as
        // plain "100 gold". So 100 + 100 makes 200, and another 100 makes 300.
        Pay("100 gold");
        game.Reads(TextOf(11023, 100));
        Assert.Equal(300, Own.mGoldMoney);

        game = TestGame.InTown(after: game);
        EnterShop("Gold shop");
        // The bonus is spent for each pack by itself: 400 is still doubled, while 100 is not,
        // although the program was started anew.
        game.Reads("400 + 400 gold");
        game.ReadsNot("100 + 100 gold");                                 // the account knows
        Assert.Equal(300, Own.mGoldMoney);
    }

    [Theory]
    [InlineData(StoreMood.Decline, 11044)]
    [InlineData(StoreMood.Cancel, 11043)]
    public void Whoever_does_not_pay_reads_why_and_can_try_again(StoreMood mood, int reason)
    {
        game.Store.Mood = mood;
        EnterShop("Gold shop");
        Pay("100 + 100 gold");
        game.Reads(TextOf(reason));
        game.Press(Ok);
        // The server is asked for gold only after the store has been paid, so a purchase that
        // failed must leave no request behind. The bonus must survive too, which the 200 below
        // shows.
        Assert.Empty(game.Server.Requests<BuyGoldRequest>());
        game.Store.Mood = StoreMood.Sell;
        Pay("100 + 100 gold");
        game.Reads(TextOf(11023, 200));
    }

    /// <summary>The program ends at a bad moment. The next start brings the gold, and none after it brings more.</summary>
    [Theory]
    [InlineData("paid")]
    [InlineData("asked for")]
    [InlineData("answered")]
    public void What_was_paid_for_arrives_exactly_once(string last)
    {
        const double frame = 1.0 / FrameClock.FramesPerSecond;
        EnterShop("Gold shop");
        Pay("400 + 400 gold");
        game.StepUntil(static () => Secrets.Get(Undelivered) != "");
        // Three places to stop: "paid" ends as soon as the secret is filled, "asked for" runs
        // three frames of the client alone, and "answered" also lets the server take one step. The
        // client gets no frame after that step, so the answer lies unread.
        if (last != "paid")
            for (var i = 0; i < 3; i++) game.Runtime.Frame(frame);       // the server has not looked yet
        if (last == "answered") game.Server.Step(frame);
        // Server first, client second. After "answered" the server has booked 400 + 400 = 800
        // while the client still shows 0; in the other two cases both show 0.
        Assert.Equal((last == "answered" ? 800 : 0, 0), (game.Server.Player.Info.mGoldMoney, Own.mGoldMoney));

        game = TestGame.InTown(after: game);
        game.Reads(TextOf(11023, 800));
        Assert.Equal((800, 1), (Own.mGoldMoney, S01_GLOBAL_OBJECT.Instance.mFirstBuyGold[1]));
        // A second restart would bring the gold again if the purchase were still remembered
        // anywhere; ten more steps give it time to do so.
        game = TestGame.InTown(after: game);
        game.Step(10);
        Assert.Equal((800, false, ""), (Own.mGoldMoney, S01_GLOBAL_OBJECT.Instance.HasPurchaseToSend, Secrets.Get(Undelivered)));
    }

    /// <summary>The client forgets the purchase with the answer, so what it brought must be on the disk by then.</summary>
    [Fact]
    public void A_server_that_crashes_after_the_answer_knows_of_the_gold()
    {
        EnterShop("Gold shop");
        Pay("4,500 + 4,500 gold");
        game.StepUntil(static () => Own.mGoldMoney == 9000);
        // A second store is opened on the same folder while the game still runs, so the 9000 come
        // from the disk and not from the server's memory. Nothing told the server to save or to
        // stop.
        var account = new WorldStore(game.DataFolder, isFresh: false).Find("Baram", (int)GlobalEnumList.E_LOGIN_TYPE.E_EDITOR)!;
        Assert.Equal(9000, account.Info.mGoldMoney);
    }

    [Fact]
    public void A_thing_waits_for_room_in_the_bag_and_holds_nothing_else_up()
    {
        const int brush = 1117;
        game.Server.Player.Info.mInventoryInfoSize = 2;                  // two potions fill it
        EnterShop("Gold shop", "Packages");
        Pay("Brush of Names");
        game.Reads(TextOf(11038));                                       // make room
        game.Press(Ok);
        game.Press("Gold");
        // The brush is paid for but not delivered at this point. Gold needs no room in the bag, so
        // it must arrive past the waiting brush.
        Pay("100 + 100 gold");
        game.Reads(TextOf(11023, 200));
        game.Press(Ok);

        // Room is made in the server's record, and the journey that follows gives the delivery its
        // next chance. One brush and 200 gold at the end show that nothing was lost or brought
        // twice.
        game.Server.Player.Info.mInventoryInfoSize = 60;
        game.Travel(4);
        game.Reads(TextOf(12010));                                       // it is in your bag
        Assert.Equal((1, 200), (UtilitySetting.Get_inventoryItemTotalAmount(brush), Own.mGoldMoney));
    }

    [Fact]
    public void A_pass_stands_in_the_menu_and_no_second_one_is_sold_while_it_runs()
    {
        EnterShop("Gold shop", "Tickets");
        var tickets = Scenes.Find<UIShop_Gold>()!.Scrollview_Small!.Grid_Shop!.Object;
        game.Drag(tickets, 600);
        Pay("Gold for 7 days");
        game.Reads(TextOf(11026, 7));                                    // it begins today
        game.Press(Ok);
        // The list is dragged again after the purchase, since the pass lies further along it than
        // the first tickets in view.
        game.Drag(tickets, 600);
        game.Reads(TextOf(12011));                                       // your ticket still runs

        var menu = UIInGame.Instance!.Mainmenu!;
        game.Press(menu.TopMenuUI!.Object.Find("backBtn"));
        game.Press(menu.Object.Find("Day7Gold_Obj"));
        game.Press(605762);                                              // receive
        game.StepUntil(static () => Own.mGoldMoney == 600);
    }

    [Fact]
    public void Every_article_has_a_price_and_brings_something_once()
    {
        var player = game.Server.Player;
        foreach (var article in PaidGoods.Articles)
        {
            Assert.True(S03_DATA_OBJECT.Instance.GET_COST_FROM_GOLDSHOP_INFO(article.ShopIndex) > 0, article.Id);
            var before = StateOf(player.Info);
            // The article's id also serves as the token. The second request repeats both, so it
            // stands for the same payment sent twice and must change nothing.
            player.Handle(new BuyGoldRequest { Product = article.Id, Token = article.Id });
            Assert.NotEqual(before, StateOf(player.Info));
            before = StateOf(player.Info);
            player.Handle(new BuyGoldRequest { Product = article.Id, Token = article.Id });
            Assert.Equal(before, StateOf(player.Info));
        }
        game.Step(3);
        Assert.Equal((55_500, 600), (Own.mGoldMoney, Own.mPremiumDungeonTime));
        game.Press(Ok);
        EnterShop("Events");
        game.Reads("99 left");                                           // of what an event has for everybody

        // Takes the values that an article may change. The bag is counted by amount, and a thing
        // whose mDuplication is 0 counts as one: an empty slot, five potions and a ring make 0 + 5
        // + 1 = 6. A stack that only grows is noticed as well.
        static (int, int, int, int, int, int) StateOf(in G_AVATAR_INFO info) => (info.mGoldMoney, info.mPremiumDungeonTime, info.mPremiumDungeonDate,
            info.mDayGoldBuyDate, info.mDayGoldBuyDate_7Days,
            info.mInventoryInfo.Sum(static item => item.mIndex == 0 ? 0 : Math.Max(1, item.mDuplication)));
    }
}
