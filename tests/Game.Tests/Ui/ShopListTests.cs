/*
 * Checks how UIShop sorts an offer into its lists and tabs, with offers made up in the test and no
 * purchase from a server. The constructor loads the item data, the atlas and the scene before it
 * opens the shop, since the goods take their names from that data. Silver goods are handed to the
 * shop by a direct call, gold goods by the broadcast that reports a successful answer; afterwards
 * the tests read the lists or the rows on the screen.
 */
namespace Vantor.Game.Tests;

/// <summary>What the shops list of all that a server sells.</summary>
public sealed class ShopListTests : IDisposable
{
    const int LifePotion = 23, ManaPotion = 27, GreatManaPotion = 28, Whetstone = 1019, Odds = 6;

    readonly TestGame game = new();
    readonly UIShop shop;

    public ShopListTests()
    {
        S05_PATCH_LOGIC.LoadData();
        S10_LOADING_LOGIC.setItemAtlas();
        Scenes.Load("NOTICES");
        game.Step(2);
        UtilitySetting.CurrentAvatar.mTribe[0] = 2;
        shop = UIController.Open<UIShop>("UIShop")!;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_is_repeated_stands_once_a_potion_among_the_odds_twice_and_an_unknown_thing_nowhere()
    {
        // The offer is a table with places of its own; those beyond the six entries stay as New
        // made them, and none of them may show up in the list.
        var offer = TestGame.New<G_SHOP_SILVER_INFO>();
        (int Entry, int Type, int Item)[] entries =
            [(1, 1, ManaPotion), (2, 1, LifePotion), (2, 1, LifePotion), (3, Odds, GreatManaPotion), (4, Odds, Whetstone), (5, Odds, 999_999)];
        for (var i = 0; i < entries.Length; i++)
            offer.mShopSilverInfo[i] = new() { mShopIndex = entries[i].Entry, mShopType = entries[i].Type, mItemIndex = entries[i].Item };
        shop.UpdateShopSilverItemResetData(offer);
        shop.OnClickSilverShop();
        game.Step();
        // The life potion comes first although its entry is the second, and its repetition is
        // dropped. The great mana potion was offered among the odds, yet stands with the potions
        // as well as in its own place. Item 999999 is unknown and gets no row.
        Assert.Equal([LifePotion, ManaPotion, GreatManaPotion, GreatManaPotion, Whetstone], Listed());

        shop.OnClickShopPotion();
        Assert.Equal([LifePotion, ManaPotion, GreatManaPotion], Listed());

        // Reads the names written on the rows, cuts them at a bracket and turns them back into
        // items. A name that belongs to none of the four makes First throw.
        IEnumerable<int> Listed()
        {
            var list = shop.SelectItemSubData!.ScrollView!;
            var names = Enumerable.Range(0, list.OnGetItemCount())
                .Select(place => list.ListView.GetItem(place)!.Get<UIShopSilverItem>()!.LBName!.Text.Split('(')[0]);
            return names.Select(static name =>
                new[] { LifePotion, ManaPotion, GreatManaPotion,
                    Whetstone }.First(item => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item) == name));
        }
    }

    [Fact]
    public void Another_tab_offers_nothing_of_the_last_one()
    {
        shop.OnClickSilverShop();
        shop.OnClickShopWeapon();
        // Choosing a thing opens BuyInfo, which must not remain when another tab is chosen, or it
        // would still offer the old thing.
        shop.OnCurrSelectShopItem(LifePotion, null);
        Assert.True(shop.BuyInfo!.Object.IsActiveInTree);
        shop.SelectItemSubData!.SubMenuItem[1]!.OnClickSubMenuTab();
        Assert.False(shop.BuyInfo!.Object.IsActiveInTree);
    }

    /// <summary>Boxes with dresses, war standards, what is left out for now, and the first purchase in the place of its pack.</summary>
    [Fact]
    public void Of_the_goods_for_gold_each_stands_where_it_belongs()
    {
        // The columns are the shop's entry, its type, the kind of money and the item.
        var offer = TestGame.New<G_SHOP_GOLD_INFO>();
        (int Entry, int Type, int Money, int Item)[] entries =
        [
            (10014, 0, 1, 3), (10001, 0, 1, 3), (10002, 0, 1, 3), (30018, 4, 1, 9), (30019, 4, 1, 9), (30023, 4, 1, 9), (30025, 4, 1, 9),
            (304, 3, 2, 2040), (1001, 10, 2, 1533), (1002, 10, 2, 1534), (55, 0, 2, 0), (56, 0, 2, 22),
        ];
        for (var i = 0; i < entries.Length; i++)
            (offer.mShopGoldInfo[i].mShopIndex, offer.mShopGoldInfo[i].mShopType, offer.mShopGoldInfo[i].mPointType,
                offer.mShopGoldInfo[i].mItemIndex) = entries[i];
        BroadCastMessenger<G_SHOP_GOLD_INFO>.Broadcast(BCMsgID.SERVER_R_SHOP_GOLDINFO_SUCCESS, offer);
        // Of the four entries of type 4 two are shown, while 30018 and 30025 are left out.
        Assert.Equal([30019, 30023], shop.ListEventShopItem.Select(static entry => entry.mShopIndex));
        // The rest keeps the order of the offer. Entries 304 and 1001 are missing, and so is 55,
        // which has no item.
        Assert.Equal([10014, 10001, 10002, 1002, 56], shop.ListGoldShopItem.Select(static entry => entry.mShopIndex));

        shop.OnClickGoldShop();
        game.Step();
        List<int> touched = [];
        BroadCastMessenger<int, int, bool>.AddListener(BCMsgID.UI_GOLD_SHOP_CLICK_ITEM, (entry, _, _) => touched.Add(entry));
        // Clicks just the rows in sight, so the entries reported are those of the tab that opens
        // first, and not the whole list of five.
        foreach (var row in shop.Object.GetAllBelow<UIShopItem>(includeHidden: false)) row.Onclick_ShopItem();
        Assert.Equal([10014, 56], touched);                              // 10002's first purchase is not sold
    }
}
