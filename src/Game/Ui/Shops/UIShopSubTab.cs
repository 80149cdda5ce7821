/*
 * Names a tab of the silver shop and fills the list below it. Menu and place in the menu are
 * turned into one list number, which then selects the tab's name and the filters its goods must
 * pass. Initialize sets that number and must come before a click can list the right goods. Both
 * DefaultSelectedSubItem and OnClickSubMenuTab end in sortItemLists, which empties the shared
 * scroll view, refills it from the UIShop screen's goods and rewinds it.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A tab over the list of the shop for silver. It knows which things stand below it, and for whom.</summary>
public sealed class UIShopSubTab : Component
{
    /// <summary>
    /// These numbers must agree with the menus table below, in which 7 and 8 belong to no menu.
    /// </summary>
    const int PotionsList = 6, OthersList = 9, GoldPacksList = 10, GoldPacksMenu = 4;
    const int Potion = 1, Armour = 4, Gloves = 5, Boots = 7, Weapon = 9;     // parts of the equipment
    const int Odds = 6;                                                      // entries of this type stand with everything else

    /// <summary>Numbers of the menus' first lists, and how many tabs they have.</summary>
    static readonly (int First, int Count)[] menus = [(0, 3), (3, 3), (PotionsList, 1), (OthersList, 1), (GoldPacksList, 1)];

    public Label? SubTabNameLabel;

    /// <summary>
    /// Counts across the menus, not within one: the third tab of menu 1 is 3 + 2 = 5.
    /// UIShopItemSubData subtracts FirstListOf again to find the mark, 5 - 3 = 2.
    /// </summary>
    int currSubTabIndex;

    /// <summary>
    /// A menu outside the table yields the default pair, so its first list is 0 and its count 0,
    /// and no tab is shown for it.
    /// </summary>
    public static int FirstListOf(int menu) => menus.ElementAtOrDefault(menu).First;

    public static int CountOf(int menu) => menus.ElementAtOrDefault(menu).Count;

    static int Tribe => CurrentAvatar.mTribe[0];

    public void Initialize(int mainTypeState, int index)
    {
        currSubTabIndex = FirstListOf(mainTypeState) + index;
        SET_LABEL_FIXCOLOR(SubTabNameLabel, VynStringTable.Get(NameOf(currSubTabIndex)));
        Object.Show();
    }

    public void DefaultSelectedSubItem(int mainTypeState, int index, int shopType)
    {
        // Packs of gold are opened under menu 0, whose first list is weapons. Switching to their
        // own menu renumbers the tab from 0 to 10, which changes both its name and what is listed.
        Initialize(shopType == UIShop.PacksOfGold ? GoldPacksMenu : mainTypeState, index);
        if (UIController.Screen<UIShop>() is { } shop) sortItemLists(currSubTabIndex, shop);
    }

    public void OnClickSubMenuTab()
    {
        if (UIController.Screen<UIShop>() is not { } shop) return;
        shop.BuyInfo?.Onclick_ClosePopup();                              // or the last tab's thing would be bought
        shop.SelectItemSubData?.SetActiveSubTabSpr(currSubTabIndex);
        sortItemLists(currSubTabIndex, shop);
    }

    public void Reset() => Object.Hide();

    /// <summary>
    /// The three weapon names of a tribe are consecutive texts, so the list number is added to the
    /// first: tribe 2 and list 1 give 100185.
    /// </summary>
    static int NameOf(int list) => list switch
    {
        < 3 => Tribe switch { 1 => 100181, 2 => 100184, _ => 100187 } + list,        // the tribe's three weapons
        3 => 100131,
        4 => 100133,
        5 => 100135,
        PotionsList => 100303,
        OthersList => 100398,
        _ => 11151,
    };

    /// <summary>Lists what passes the filters, one filter after the other.</summary>
    void sortItemLists(int currSubTabIdx, UIShop uishop)
    {
        if (uishop.SelectItemSubData?.ScrollView is not { } list) return;
        list.ClearSortOrderShopItemList();
        // The filters form the outer loop, so goods are grouped by filter and keep the shop's
        // order within a group: potions for life come before those for mana. An entry is added
        // once for each filter it passes.
        foreach (var isListed in FiltersOf(currSubTabIdx))
            for (var i = 0; i < uishop.GetSilverShopItemCnt(); i++)
                if (uishop.GetSilverShopItem(i) is var entry && isListed(entry)) list.AddSortOrderShopSilverItemList(entry.mItemIndex);
        // The list of gold packs has no filters, so its rows come from this loop alone; for other
        // lists the condition fails at once.
        for (var i = 0; currSubTabIdx == GoldPacksList && i < uishop.GetGoldShopItemCnt(); i++)
            if (uishop.GetGoldShopItem(i).mItemIndex == UIShop.GoldPack) list.AddSortOrderShopGoldItemList(UIShop.GoldPack);
        list.Rewind();
    }

    /// <summary>
    /// Lists 0 to 2 double as the place within the tribe's weapon kinds, which works because the
    /// weapon menu starts at 0: tribe 2 and list 1 give kind 16.
    /// </summary>
    static Func<SHOP_SILVER_FACTOR, bool>[] FiltersOf(int list) => list switch
    {
        < 3 => [OfKind(WeaponOf(Tribe, list))],
        3 => [OfPart(Armour)],
        4 => [OfPart(Gloves)],
        5 => [OfPart(Boots)],
        PotionsList => [IsForLife, IsForMana],
        OthersList => [IsForLife, IsForMana, static entry => entry.mShopType == Odds && ItemLook.PartOf(entry.mItemIndex) > 0],
        _ => [],
    };

    /// <summary>The kind of weapon that a tab stands for.</summary>
    static E_ITEM_TYPE WeaponOf(int tribe, int place) => (E_ITEM_TYPE)(tribe switch
    {
        2 => (ReadOnlySpan<int>)[17, 16, 18],
        3 => [19, 20, 21],
        _ => [13, 14, 15],
    })[place];

    static Func<SHOP_SILVER_FACTOR, bool> OfKind(E_ITEM_TYPE kind) =>
        entry => ItemLook.PartOf(entry.mItemIndex) == Weapon && ItemLook.KindOf(entry.mItemIndex) == kind;

    static Func<SHOP_SILVER_FACTOR, bool> OfPart(int part)
    {
        // The item table numbers wearers one higher than the avatar's tribe, so tribe 3 looks for
        // 4; a tribe outside 1 to 4 is treated as 1. It is worked out once, when the filter is
        // made.
        var wearer = Tribe is >= 1 and <= 4 ? Tribe + 1 : 2;
        return entry => ItemLook.PartOf(entry.mItemIndex) == part
            && S03_DATA_OBJECT.Instance.GET_EQUIP_INFO_1_WITH_ITEM_DATA(entry.mItemIndex) == wearer;
    }

    static bool IsForLife(SHOP_SILVER_FACTOR entry) => PotionOf(entry) is 1 or 2;

    static bool IsForMana(SHOP_SILVER_FACTOR entry) => PotionOf(entry) is 3 or 4;

    /// <summary>
    /// Goods that are no potion give 0, which neither filter above accepts, and the potion table is
    /// not asked about them.
    /// </summary>
    static int PotionOf(SHOP_SILVER_FACTOR entry) =>
        ItemLook.PartOf(entry.mItemIndex) == Potion ? S03_DATA_OBJECT.Instance.GET_POTION_TYPE_1_WITH_ITEM_DATA(entry.mItemIndex) : 0;
}
