namespace Vantor.PracticeServer;

/// <summary>Buying and selling.</summary>
sealed partial class Player
{
    const int SilverShop = 1, GoldShop = 2, LevelEvent = 4;

    public void Handle(in ShopSilverRequest _) => Tell(new ShopSilverAnswer { Shop = Shops.Silver });

    public void Handle(in ShopGoldRequest _) => Tell(new ShopGoldAnswer { Shop = Shops.Gold });

    public void Handle(in InventoryToShopRequest request)
    {
        if (!IsInBag(request.InventorySlot) || Info.mInventoryInfo[request.InventorySlot] is not { mIndex: not 0 } item || Items.IsOfQuest(item.mIndex)) return;
        var held = Math.Max(1, item.mDuplication);
        if (request.Count < 1 || request.Count > held) return;
        Pay(-Worth(Tables.GET_SELL_COST_WITH_ITEM_DATA(item.mIndex), request.Count));
        Take(ItemChange.Moved, request.InventorySlot, request.Count);
        Tell(new InventoryToShopAnswer { InventorySlot = request.InventorySlot, Count = request.Count });
    }

    public void Handle(in ShopToInventoryRequest request)
    {
        var offer = request.Shop switch
        {
            SilverShop when Shops.SellsForSilver(request.Goods) => new(request.Goods, request.Count, Tables.GET_BUY_COST_WITH_ITEM_DATA(request.Goods)),
            GoldShop => Shops.ForGold(request.Goods),
            LevelEvent => Shops.ForPoints(request.Goods),
            _ => default,
        };
        if (offer.Item == 0 || offer.Count < 1 || offer.Count > (Items.IsStacked(offer.Item) ? Items.LargestStack : 1)) return;
        var price = request.Shop == SilverShop ? Worth(offer.Price, offer.Count) : offer.Price;
        var purse = request.Shop switch { SilverShop => Info.mInventorySilverMoney, GoldShop => Info.mGoldMoney, _ => Info.mLevelEventPoint };
        if (price > purse || Items.Put(ref Info, Items.New(offer.Item, offer.Count)) is not (>= 0 and var slot)) return;
        if (request.Shop == SilverShop) Pay(price);
        else if (request.Shop == GoldShop) PayGold(price);
        else Tell(new LevelEventPointMessage { Points = Info.mLevelEventPoint -= price });
        TellSlot(ItemChange.Moved, slot);
        Tell(new ShopToInventoryAnswer { Shop = request.Shop, Goods = request.Goods, Count = request.Count, InventorySlot = slot });
    }

    static int Worth(int price, int count) => (int)Math.Min((long)price * count, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER);

    /// <summary>Silver goes, or comes when it is less than nothing.</summary>
    void Pay(int silver)
    {
        Info.mInventorySilverMoney = Sum(Info.mInventorySilverMoney, -silver);
        Tell(new InventoryMessage { Change = ItemChange.Paid, InventorySlot = NoSlot, Item = Items.New(0, Info.mInventorySilverMoney) });
    }

    void PayGold(int gold) => ChangeGold(-gold, ItemChange.GoldPaid);
}
