/*
 * Tries purchases that must fail, and a few that must succeed beside them, in a town game with
 * level 60 and 500 gold. Enter walks from the HUD into the shop and waits until the goods have
 * arrived; then a test presses goods and Buy, and reads the message expected. Some refusals come
 * from the client before anything is sent, others from the server, which is asked directly with
 * T_SHOP_TO_INVENTORY. At the end the purse shows whether something was paid.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What the shops say when something cannot be bought. Nothing is paid then.</summary>
public sealed class ShopRefusalTests : IDisposable
{
    const int Buy = 604211, Dumplings = 2030, GoldenTicket = 1548, DearBox = 2026;

    readonly TestGame game = TestGame.InTown(says: "//level 60; //gold 500");

    public void Dispose() => game.Dispose();

    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    static string NameOf(int item) => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item);

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// The goods arrive after the window has opened, so the doors wait until the gold list has
    /// entries. They are pressed in the order given, shop first and then tab.
    /// </summary>
    void Enter(params string[] doors)
    {
        game.PressHud("MainMenu");
        game.Press("Shop");
        game.StepUntil(static () => UIController.Screen<UIShop>()!.ListGoldShopItem.Count > 0);
        foreach (var door in doors) game.Press(door);
    }

    /// <summary>
    /// The flag is also down before a request has gone out; the first three frames give it time to
    /// rise.
    /// </summary>
    void Answered()
    {
        game.Step(3);
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        game.Step(2);
    }

    /// <summary>
    /// Gives rings until Give answers false because no room is left, then lets the client hear of
    /// it.
    /// </summary>
    void Fill()
    {
        while (game.Server.Player.Give(Items.New(11003))) { }
        game.Step(3);
    }

    [Fact]
    public void Whoever_is_too_poor_or_has_no_room_pays_nothing()
    {
        Enter("Silver shop", "Potions");
        // Chosen by a call instead of a press. He has 500 silver, so 1900 is too much.
        UIController.Screen<UIShop>()!.OnCurrSelectShopItem(29, null);           // a potion for 1900 silver
        game.Reads(VynStringTable.Get(10829));

        Fill();
        game.Press("Honey Water(Plain)");
        game.Press(Buy);
        game.Reads(VynStringTable.Get(10301));
        game.Press("Gold shop");
        game.Press("Packages");
        game.Press(NameOf(2021));
        game.Press(Buy);
        game.Reads(VynStringTable.Get(10830));

        game.Press(NameOf(DearBox));
        game.Press(Buy);
        game.Reads(VynStringTable.Get(12111));                                   // shall we go to the gold shop?
        game.Press("OK");
        game.Step(2);
        Assert.Equal(UIShop_Gold.GOLD_TAB_TYPE.PAY_TYPE, Scenes.Find<UIShop_Gold>()!.GoldTabType);
        // None of these attempts reached the server: the client refused them by itself, and both
        // purses still hold 500.
        Assert.Empty(game.Server.Requests<ShopToInventoryRequest>());
        Assert.Equal((500, 500), (Own.mGoldMoney, Own.mInventorySilverMoney));
    }

    [Fact]
    public void Whoever_drinks_a_potion_as_he_comes_in_finds_all_goods_a_moment_later()
    {
        game.PressHud("MainMenu");
        // Holds the shop back as if an item were still being used. Once the flag falls, the gold
        // and the silver goods must both arrive without the shop being opened again.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        game.Press("Shop");
        game.Step(5);
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        game.StepUntil(static () => UIController.Screen<UIShop>() is { ListGoldShopItem.Count: > 0 } shop && shop.GetSilverShopItemCnt() > 0);
    }

    [Fact]
    public void What_can_be_had_once_a_day_is_covered_until_midnight_in_Korea()
    {
        Enter("Gold shop", "Tickets");
        game.Press(NameOf(GoldenTicket));
        game.Press(Buy);
        Answered();
        game.Reads(VynStringTable.Get(10342));
        game.Press(NameOf(GoldenTicket));
        game.Step(3);
        Assert.Null(Scenes.Find<UIShopGoldBuyPopup>());                          // it does not even open
        Commands.Gold(game.Server.Player, 1000);
        S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(2, 804, 0, 40);          // and the server would not sell it
        Answered();
        // The ticket costs 300: 500 less 300 and with the 1000 added makes 1200. A second sale
        // would have left 900 and two tickets.
        Assert.Equal((1, 1200), (Count(GoldenTicket), Own.mGoldMoney));

        game.Time.Now = game.Time.Now.AddDays(1);
        // Leaving the tab and coming back shows the goods anew after the change of day.
        game.Press("Packages");
        game.Press("Tickets");
        game.Press(NameOf(GoldenTicket));
        game.Press(Buy);
        Answered();
        // On the next day the second ticket is sold, and 1200 less 300 leaves 900.
        Assert.Equal((2, 900), (Count(GoldenTicket), Own.mGoldMoney));
    }

    [Fact]
    public void Somebody_else_takes_the_last_one()
    {
        const int entry = 306;
        Enter("Events");
        game.Press(NameOf(Dumplings));
        // Sold on the server while the client still shows Dumplings as available, so his own Buy
        // comes too late.
        for (var i = 0; i < 3; i++) game.Server.Game.Market.SellInEvent(entry, game.Server.Game.Now);
        game.Press(Buy);
        game.Reads(VynStringTable.Get(11134));                                   // somebody was faster
        game.Reads(VynStringTable.Get(604222));
        // Now the client knows that they are gone, and choosing them again brings another message.
        game.Press(NameOf(Dumplings));
        game.Reads(VynStringTable.Get(11133));
        Assert.Equal((0, 500), (Count(Dumplings), Own.mGoldMoney));

        game.Time.Now = game.Time.Now.AddDays(1);                                // new ones have come
        game.Reads("3 left");
    }

    [Fact]
    public void Guests_buy_for_silver_alone()
    {
        // Set before the shop is entered, since the shop looks different to a guest. The instance
        // is shared, so the flag is taken back at the end.
        S01_GLOBAL_OBJECT.Instance.mGuest = true;
        Enter("Gold shop");
        game.Reads(VynStringTable.Get(12006));
        game.Press("Events");
        game.Reads(VynStringTable.Get(12006));
        // The widgets meant for gold are dimmed to half for a guest.
        Assert.All(UIController.Screen<UIShop>()!.guestAlphaSpr, static widget => Assert.Equal(0.5f, widget!.Alpha));
        game.Press("Silver shop");
        game.Press("Honey Water(Plain)");
        game.Press(Buy);
        Answered();
        Assert.Equal(1, Count(3));
        S01_GLOBAL_OBJECT.Instance.mGuest = false;
    }

    [Theory]
    [InlineData(1, "Sword", "Gauntlets", "Azure Moon Dress", "Azure War Standard", "Willow Robe(Fine)")]
    [InlineData(2, "Twin blades", "Lute", "Dusk Moon Dress", "Dusk War Standard", "Willow Coat(Fine)")]
    [InlineData(3, "Glaive", "Zither", "Ember Moon Dress", "Ember War Standard", "Willow Mantle(Fine)")]
    public void Each_people_is_shown_its_own_goods(int tribe, string firstWeapon, string lastWeapon, string dress, string standard, string robe)
    {
        // This game, with a player of the tribe asked for, hides the field of the same name. Enter
        // would use the field, so the way into the shop is walked here step by step.
        using var game = TestGame.InTown("Hyang", "//level 60", tribe: tribe);
        game.PressHud("MainMenu");
        game.Press("Shop");
        game.StepUntil(static () => UIController.Screen<UIShop>()!.ListGoldShopItem.Count > 0);
        game.Press("Silver shop");
        game.Press("Gear");
        game.Reads(firstWeapon);
        game.Press(lastWeapon);
        game.Press("Armour");
        game.Reads(robe);
        game.Press("Gold shop");
        game.Press("Dresses");
        game.Reads(dress);
        game.Press("For sieges");
        game.Reads(standard);
        // One standard in sight means that those of the other two peoples are not listed.
        Assert.Single(Scenes.Find<UIShop_Gold>()!.Object.GetAllBelow<UIShopItem>(includeHidden: false),
            static row => row.Lb_ItemName!.Text.EndsWith("Standard"));
    }

    /// <summary>A member cannot have the master's dress, nobody another people's, and who holds no castle none at all.</summary>
    [Theory]
    [InlineData("Ironlotus", 8)]
    [InlineData("Ironlotus", 11)]
    [InlineData("Mistgate", 9)]
    public void A_dress_is_for_its_own_people_and_rank(string guild, int entry)
    {
        // Makes the purse 5500, so that a lack of gold cannot be the reason for the refusal.
        Commands.Gold(game.Server.Player, 5000);
        Commands.Run(game.Server.Player, $"//join {guild}");
        game.Step(3);
        // Sent past the window, so that the server has to judge guild, rank and people by itself.
        // All three cases end in the same message and an untouched purse.
        S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(5, entry, 1, 40);
        game.Reads(VynStringTable.Get(100380));
        Assert.Equal(5500, Own.mGoldMoney);
    }
}
