using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Which shop a list of goods belongs to.</summary>
public enum SHOP_CLASS_TYPE { SILVER_SHOP, GOLD_SHOP, EVENT_SHOP }

/// <summary>The goods of the shops for gold and for events. A row that exists is filled anew instead of being made anew.</summary>
public sealed class UIShopScrollView_New : Component
{
    /// <summary>What a row tells.</summary>
    public sealed record ShopItem_Info(
        int ShopIndex, int ShopType, int PointType, int ItemIndex, string ItemName, string Sprite2D, int ItemDuplication,
        int Money, int DateLimitType,
        int DateLimitCount, int RemainCount, SHOP_CLASS_TYPE ShopClassType, SHOP_ITEM_TYPE CostType, int DiscountRate, int NewSymbol)
    {
        public static ShopItem_Info Of(in SHOP_GOLD_FACTOR entry, SHOP_CLASS_TYPE shop) => new(
            entry.mShopIndex, entry.mShopType, entry.mPointType, entry.mItemIndex, entry.mName,
            GET_ITEM_2DSPR_NAME(entry.m2DDataNumber), entry.mItemDuplication,
            entry.mGoldMoney, entry.mDateLimitType, entry.mDateLimitCount, shop == SHOP_CLASS_TYPE.EVENT_SHOP ? entry.mRemainNum : 0, shop,
            entry.mPointType == RealMoney ? SHOP_ITEM_TYPE.PAY_ITEM : SHOP_ITEM_TYPE.GOLD_ITEM, entry.mDiscountRate, entry.mNewSymbol);
    }

    const int GoldItem = 3;

    /// <summary>
    /// Packs of gold, with the offer of their first purchase, which brings twice as much. It stands in the pack's place until somebody has bought it.
    /// </summary>
    static readonly (int Pack, int FirstPurchase)[] firstPurchases =
        [(10001, 10014), (10002, 10016), (10003, 10018), (10004, 10015), (10005, 10017), (10019, 10020)];

    /// <summary>The list of a layout whose rows come and go.</summary>
    public UIListView? ListView;

    public SceneObject? Obj_Item;
    public Grid? Grid_Shop;

    readonly List<ShopItem_Info> listShopItemInfo = [];
    readonly List<UIShopItem> listShopItem = [];
    ScrollView? scrollView;

    public void Initialize()
    {
        scrollView = Object.Get<ScrollView>();
        Obj_Item?.Hide();
    }

    public int OnGetItemCount() => listShopItemInfo.Count;

    public void SortOrderRefresh() => ListView?.Refresh(0);

    /// <param name="tabType">The type of the goods that are listed.</param>
    public void Add_ListShopItemInfo_Gold(List<SHOP_GOLD_FACTOR> listFactor, int tabType)
    {
        listShopItemInfo.Clear();
        foreach (var entry in listFactor)
        {
            if (entry.mItemIndex == 0) break;
            if (entry.mShopType != tabType) continue;
            var shown = entry;
            if (entry is { mShopType: 0, mPointType: RealMoney, mItemIndex: GoldItem })
            {
                var index = getReplaceItemShopIndex(entry.mShopIndex);
                shown = index < 0 ? default : listFactor.Find(other => other.mShopIndex == index);
            }
            if (shown.mShopIndex != 0) listShopItemInfo.Add(ShopItem_Info.Of(shown, SHOP_CLASS_TYPE.GOLD_SHOP));
        }
        Create_ShopItem();
    }

    /// <returns>The entry that stands in a gold pack's place, or -1 for what is no gold pack.</returns>
    public int getReplaceItemShopIndex(int index)
    {
        var place = Array.FindIndex(firstPurchases, pair => pair.Pack == index);
        if (place < 0) return -1;
        return S01_GLOBAL_OBJECT.Instance.mFirstBuyGold[place] != 0 ? index : firstPurchases[place].FirstPurchase;
    }

    public void Add_ListShopItemInfo_Event(List<SHOP_GOLD_FACTOR> listFactor)
    {
        Reset_Event_RemainCount(listFactor);
        Create_ShopItem();
    }

    /// <summary>Takes over how many are left, and leaves the rows as they are.</summary>
    public void Reset_Event_RemainCount(List<SHOP_GOLD_FACTOR> listFactor)
    {
        listShopItemInfo.Clear();
        foreach (var entry in listFactor)
        {
            if (entry.mItemIndex == 0) break;
            listShopItemInfo.Add(ShopItem_Info.Of(entry, SHOP_CLASS_TYPE.EVENT_SHOP));
        }
    }

    /// <summary>Notes that a piece was bought: the server's next list will say the same.</summary>
    public void MinusEventItemCount(int eventItemIndex)
    {
        var place = listShopItemInfo.FindIndex(row => row.ItemIndex == eventItemIndex);
        if (place >= 0) listShopItemInfo[place] = listShopItemInfo[place] with { RemainCount = Math.Max(0, listShopItemInfo[place].RemainCount - 1) };
    }

    /// <summary>Shows the list from its beginning.</summary>
    public void Create_ShopItem()
    {
        if (Obj_Item is null || Grid_Shop is null) return;
        while (listShopItem.Count < listShopItemInfo.Count && MakeRow() is { } made) listShopItem.Add(made);
        Reset();
        Grid_Shop.Arrange();
        scrollView?.Rewind();
    }

    UIShopItem? MakeRow()
    {
        var row = Obj_Item!.Copy(Grid_Shop!.Object);
        row.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        row.Show();
        return row.Get<UIShopItem>();
    }

    /// <summary>Shows how things are now.</summary>
    public void Reset()
    {
        for (var i = 0; i < listShopItem.Count; i++) listShopItem[i].SetShopItem(listShopItemInfo.ElementAtOrDefault(i), null);
    }
}
