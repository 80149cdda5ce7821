/*
 * Plays purchases through the shop screens against a practice server, for silver, gold, event
 * points and a castle's own goods. The constructor opens the shop from the main menu and waits for
 * the goods. A test then presses widgets, steps the game until the server's answer has changed the
 * avatar, and compares item counts and money through Count, Silver and Gold. A new instance with
 * its own game is made for each test, and Dispose ends that game.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Buys in all shops, by touch.</summary>
public sealed class ShopTests : IDisposable
{
    const int Ginseng = 5, Bundle = 2001, SpringBox = 2031, Whetstone = 1019;

    /// <summary>
    /// The tests reckon with 100,500 silver, so the player owns 500 besides what the command names.
    /// </summary>
    readonly TestGame game = TestGame.InTown(says: "//level 60; //silver 100000; //gold 5000");

    public ShopTests()
    {
        game.PressHud("MainMenu");
        game.Press("Shop");
        // The goods arrive some steps after the screen has opened; without this wait a test could
        // press an entry that is not there yet.
        game.StepUntil(static () => Shop.ListGoldShopItem.Count > 0);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up anew at each use. If the shop is not open this is null, and the caller fails with
    /// an exception.
    /// </summary>
    static UIShop Shop => UIController.Screen<UIShop>()!;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static string NameOf(int item) => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item);

    static int Silver => UtilitySetting.CurrentAvatar.mInventorySilverMoney;

    static int Gold => UtilitySetting.CurrentAvatar.mGoldMoney;

    void Press(string name) => game.Press(Shop.Object.Find(name));

    /// <summary>
    /// Presses the button with text 604211 and waits until no answer is outstanding; three more
    /// steps let the screens take in the result. The wait also ends at once if nothing was sent, so
    /// callers have to check counts and money themselves.
    /// </summary>
    void Buy()
    {
        game.Press(VynStringTable.Get(604211));
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        game.Step(3);
    }

    [Fact]
    public void Two_touches_buy_a_potion_and_more_buy_as_many_as_one_likes()
    {
        game.Press("Silver shop");
        game.Press("Red Ginseng Tea(Plain)");
        // Set by hand, the flag makes the client believe that an item packet is still on its way.
        // The press then only brings a message. Once the flag is cleared the same button buys one
        // piece for 420, so the refused press has cost nothing.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        game.Press(VynStringTable.Get(604211));
        game.Reads(VynStringTable.Get(10807));                           // one moment
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        Buy();
        Assert.Equal((1, 100_500 - 420), (Count(Ginseng), Silver));

        game.Press("Red Ginseng Tea(Plain)");
        // 123, 3 and 7 enter the number 37, and the price has to follow it: 37 × 420 = 15,540.
        // With the one bought before, that makes 38.
        game.Press("123");
        game.Press("3");
        game.Press("7");
        game.Reads(Format.Text("{0:n0}", 37 * 420));
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        game.Press(VynStringTable.Get(100086));
        game.Reads(VynStringTable.Get(10807));                           // one moment
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        game.Press(VynStringTable.Get(100086));
        game.StepUntil(static () => Count(Ginseng) == 38);

        game.Press("Red Ginseng Tea(Plain)");
        // 38 × 420 = 15,960 is spent and 84,540 is left, enough for 201 more. The middle of the
        // slider gives 100, which cost 42,000.
        game.Press(Shop.BuyInfo!.SliderAmount!.Object);                  // half of all that he could pay
        game.Reads("100");
        game.Reads("42,000");
        Press("MostButton");
        game.Reads("201");                                               // what is left of the silver buys no more
        Buy();
        // 38 + 201 = 239 pieces cost 100,380, so 120 silver remain, less than the price of one.
        Assert.Equal((239, 100_500 - 239 * 420), (Count(Ginseng), Silver));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Gold_buys_a_bundle_with_its_gift_and_a_box_of_which_there_are_fewer_then()
    {
        game.Press("Gold shop");
        game.Press("Packages");
        game.Press(NameOf(Bundle));
        Buy();
        // The bundle costs 300 gold and brings five whetstones besides itself.
        Assert.Equal((1, 5, 5000 - 300), (Count(Bundle), Count(Whetstone), Gold));

        game.Press("Events");
        game.Reads("60 left");
        game.Press(NameOf(SpringBox));
        Buy();
        game.Reads("59 left");
        // Hidden rows are taken along, so the comparison below also notices rows that a refresh
        // adds or swaps without showing them.
        var rows = Shop.Object.GetAllBelow<UIShopItem>(includeHidden: true).ToList();
        game.Step(200);
        Assert.True(game.Server.Requests<ShopGoldRequest>().Count() > 3);            // it asks again and again, and fills the same rows
        Assert.Equal(rows, Shop.Object.GetAllBelow<UIShopItem>(includeHidden: true));
        Assert.Equal((1, 5000 - 300 - 150), (Count(SpringBox), Gold));

        game.Press(NameOf(SpringBox));
        var popup = Scenes.Find<UIShopGoldBuyPopup>()!;
        Scenes.Find<UIShop_Event>()!.RemandItemList();                   // while the server is asked, nothing else can be
        // The one click comes while the list is being asked for. The popup stays open, and without
        // a second click the second box still arrives and the popup closes.
        popup.Onclick_Buy();
        Assert.True(popup.Object.IsActive);
        game.StepUntil(static () => Count(SpringBox) == 2);
        Assert.False(popup.Object.IsActive);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Points_of_the_level_event_bring_a_sword_that_is_improved()
    {
        // One exchange takes 40 points: 50 become 10, which is too few for the next one.
        Commands.Run(game.Server.Player, "//points 50");
        game.Step(2);
        game.Press(UIController.Screen<UITopMenu>()!.backBtn);
        game.Press("Level event");
        game.Step(3);
        var reward = UIController.Screen<UILevelAchieveEvent>()!.levelAchieveScrollView!.ListView.GetItem(0)!;
        var item = S03_DATA_OBJECT.Instance.GET_LVEVENT_DATA(1);
        game.Press(reward.Find("exchangeBtn"));
        // The reset falls between the question and the OK, so that OK must not send an exchange
        // for a choice that no longer stands.
        UIController.Screen<UILevelAchieveEvent>()!.reset(0);            // he looked at something else meanwhile
        game.Press("OK");
        game.Step(2);
        Assert.Empty(game.Server.Requests<ShopToInventoryRequest>());
        game.Press(reward.Find("exchangeBtn"));
        game.Press("OK");
        game.StepUntil(() => Count(item.mItemIndex) == 1);
        game.Step(2);
        Assert.Equal((3, 10), (UtilitySetting.GET_SELECT_ITEM_FACTOR(UtilitySetting.Get_InventoryInfoSlotIndex(item.mItemIndex),
            isEquip: false).mImprove, UtilitySetting.CurrentAvatar.mLevelEventPoint));
        game.Press(reward.Find("exchangeBtn"));
        game.Reads(VynStringTable.Get(10798));                           // too few points

        game.Press("Recipes");
        game.Reads("Recipe: Blue Whetstone");
        game.Press("Other");
        game.Reads(NameOf(Whetstone));
        // Level 61 adds 5 points to the 10 that were left.
        Commands.Level(game.Server.Player, 61);
        game.Reads("15");                                                // another level, more points
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_castle_sells_its_dress_to_the_guild_that_holds_it_and_the_dress_is_worn_and_hidden()
    {
        const int dress = 1544;
        Commands.Run(game.Server.Player, "//join Ironlotus");
        Commands.Run(game.Server.Player, "//days 8");
        game.Step(3);
        game.Travel(65);
        game.Server.Player.GoTo(new(2, 0, -57));
        game.Step(5);
        // Places in Npcs can be empty or not valid yet, and Enter needs a valid person to pick.
        game.StepUntil(static () => InGameManager.Instance!.Npcs.Any(static person => person is { mValidState: true }));
        Enter();
        game.Press("Azure Castle Guard’s Dress ×1");
        game.Press(UIController.Screen<UITopMenu>()!.backBtn);           // he thinks it over
        Enter();
        // Leaving must have closed the purchase popup; one left over would lie over the goods on
        // the second visit.
        Assert.Null(Scenes.Find<UIShopGoldBuyPopup>());
        game.Press("Azure Castle Guard’s Dress ×1");
        Buy();
        Assert.Equal((1, 5000 - 900), (Count(dress), Gold));

        game.Press(UIController.Screen<UITopMenu>()!.backBtn);
        game.PressHud("MainMenu");
        game.Press("Character");
        game.Step(2);
        var page = UIController.Screen<UICharacterPanel>()!.Equipment!;
        Assert.False(page.grp_Siege!.Object.IsActiveInTree);
        // Looks at the tab that is open, then turns to tabs 1 to 4 until the dress shows up. If it
        // is in none, Cell stays null and the press below fails.
        for (var tab = 1; tab <= 4 && Cell() is null; tab++)
        {
            game.Press(page.Object.Find($"Tab{tab}"));
            game.Step(2);
        }
        game.Press(Cell()!);
        game.Press(VynStringTable.Get(100416));                          // use it
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mCastleCostumeState == 1);
        game.Step(3);
        // Using the dress takes it out of the bag; from then on mCastleCostumeState tells that it
        // is worn.
        Assert.Equal(0, Count(dress));
        Assert.True(TestGame.Player.IsCastleCostumeEquipped());

        // View state 1 means hidden: the dress stays equipped and is only no longer shown.
        game.Press(page.grp_Siege.Object.GetBelow<BoxCollider>()!.Object);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mCastleCostumeViewState == 1);
        game.Step(3);
        Assert.False(TestGame.Player.IsCastleCostumeVisible());
        game.Press("?");
        game.Reads("Azure Siege Dress");
        Assert.Empty(game.Complaints);

        void Enter()
        {
            // Picks the first valid person directly, so the test depends neither on the camera nor
            // on where that person stands on the screen.
            InGameManager.Instance!.SetPickingTarget(ObjectSort.Npc,
                InGameManager.Instance.Npcs.First(static person => person is { mValidState: true })!.Object);
            game.Step(3);
        }

        // Passes over inactive rows and gives null when the open tab has no row for the dress.
        SceneObject? Cell() => page.ItemScrollView!.ListView.GetList().Select(static row => row.m_GameObject!)
            .FirstOrDefault(static row => row.IsActive && row.Get<UIInvenItem>()!.GetCurrItemIndex == dress);
    }

    [Fact]
    public void The_way_to_pay_goes_to_the_store_with_the_purchase()
    {
        game.Press("Gold shop");
        var choice = Shop.Object.GetBelow<UIMCBuillingPopup>(includeHidden: true)!;
        choice.Object.Parent!.Show();
        choice.OpenBuillingSelectPopup(Shop.ListGoldShopItem.Find(static entry => entry.mShopIndex == 10001));
        game.Press("Phone payment");
        // The blank at the end is part of the expected value.
        Assert.Equal("area6 ", IAPManager.Instance.MyCardBuillingType);
        game.Reads("100 gold");
        Assert.Equal(10001, IAPManager.Instance.CurrBuyItemShopIndex);
    }
}
