/*
 * Sells from the bag for silver, and buys from five shops with one handler. Each shop turns the
 * goods into an Offer, whose purse, price and limits steer the rest. Everything that can refuse a
 * purchase comes before PayFor, and putting the goods into the bag is the last of it. Purchases
 * limited per character are counted in rows of mBuyCashItemInfo, those limited for all in Market.
 */
namespace Vantor.PracticeServer;

/// <summary>Buying and selling.</summary>
sealed partial class Player
{
    const int SilverShop = 1, GoldShop = 2, GuildShop = 3, LevelEvent = 4, CastleShop = 5;

    [Command("gives you points of the level event, in which your character takes part from then on")]
    public static void Points(Player player, int amount)
    {
        player.ChangeEventPoints(amount);
        // Whoever takes part already only gets the points.
        if (player.Info.mLevelEventState != 0) return;
        (player.Info.mLevelEventState, player.Account!.Info.mEvent_1) = (1, 1);
        player.Tell(new LevelEventStateAnswer { Slot = player.Account.Avatars.First(slot => slot.Value == player.avatar).Key,
            Points = player.Info.mLevelEventPoint });
    }

    public void Handle(in ShopSilverRequest _) => Tell(new ShopSilverAnswer { Shop = Shops.Silver });

    public void Handle(in ShopGoldRequest _) => Tell(new ShopGoldAnswer { Shop = Shops.Gold(Market.SoldToday(Server.Now)) });

    public void Handle(in InventoryToShopRequest request)
    {
        if (!IsInBag(request.InventorySlot) || Info.mInventoryInfo[request.InventorySlot] is not { mIndex: not 0 } item
            || Items.IsOfQuest(item.mIndex))
            return;
        // A thing that does not stack may have a count of 0, yet one of it can be sold.
        var held = Math.Max(1, item.mDuplication);
        if (request.Count < 1 || request.Count > held) return;
        var silver = Worth(Tables.GET_SELL_COST_WITH_ITEM_DATA(item.mIndex), request.Count);
        // Tested before anything changes, as the steps below are not undone.
        if (!HasRoomFor(Info.mInventorySilverMoney, silver)) return;
        Pay(-silver);
        Take(ItemChange.Moved, request.InventorySlot, request.Count);
        Tell(new InventoryToShopAnswer { InventorySlot = request.InventorySlot, Count = request.Count });
    }

    public void Handle(in ShopToInventoryRequest request)
    {
        var (shop, goods) = (request.Shop, request.Goods);
        // Without a guild or a castle, its shop falls through to the default offer, as an unknown
        // shop does.
        var offer = shop switch
        {
            SilverShop => Shops.ForSilver(goods, request.Count),
            GoldShop => Shops.ForGold(goods, UtilitySetting.GetStoneBuffDisCountPer(Server.World, Info.GetTribe_Look())),
            GuildShop when Guild is { } guild => Shops.InGuild(goods, guild, Self.Name),
            LevelEvent => Shops.ForPoints(goods, Info),
            CastleShop when IsOfCastle => Shops.InCastle(goods, Info),
            _ => default,
        };
        if (!offer.IsSensible) return;
        if (offer.IsLimitedForAll && Shops.LeftOf(goods, Market.SoldToday(Server.Now)) < 1)
        {
            const int soldOut = 2;
            Tell(new ShopToInventoryAnswer { Result = soldOut, Shop = shop, Goods = offer.Item });
            return;
        }
        var entry = offer.Entry > 0 ? offer.Entry : goods;
        // A limit of 0 means none. A negative row means that the limit is reached, or that no row
        // is free to count in.
        if (offer.Price > MoneyIn(offer.Purse) || offer.Limit > 0 && RowOfPurchase(entry, offer.Limit) < 0) return;
        // Put changes the bag at once, so no refusal may follow it; a negative slot ends the
        // purchase unpaid.
        if (Items.Put(ref Info, Items.New(offer.Item, offer.Count) with { mImprove = offer.Improve }) is not (>= 0 and var slot)) return;

        PayFor(offer);
        if (offer.Limit > 0) CountPurchase(entry, offer.Limit);
        if (offer.IsLimitedForAll) Market.SellInEvent(goods, Server.Now);
        TellSlot(shop == CastleShop ? ItemChange.BoughtInCastle : ItemChange.Moved, slot);
        // A gift that finds no room goes to the mailbox, so the purchase stands.
        if (shop == GoldShop && Shops.GiftFor(goods) is { } gift && !Give(gift)) Account!.Post(Self.Name, "[GM_REWARD]", gift, Server.Now);
        Tell(new ShopToInventoryAnswer
            { Shop = shop, Goods = offer.IsLimitedForAll ? offer.Item : goods, Count = offer.Count, InventorySlot = slot });
    }

    /// <summary>Whether a castle belongs to the character's guild.</summary>
    bool IsOfCastle => Guild is { } guild && Server.Castles.HeldBy(guild.Name) >= 0;

    // ---- money ----

    int MoneyIn(Purse purse) => purse switch
    {
        Purse.Silver => Info.mInventorySilverMoney,
        Purse.Gold => Info.mGoldMoney,
        Purse.Merits => Info.mContributionPoint,
        Purse.GuildPoints => Guild?.Info.mScore[1] ?? 0,
        _ => Info.mLevelEventPoint,
    };

    void PayFor(in Offer offer)
    {
        if (offer.Purse == Purse.Silver) Pay(offer.Price);
        else if (offer.Purse == Purse.Gold) PayGold(offer.Price);
        else if (offer.Purse == Purse.Merits) AddContribution(-offer.Price);
        else if (offer.Purse == Purse.GuildPoints)
        {
            // The ranking sorts guilds by this same score, so spending it can cost the guild its
            // place.
            Guild!.Info.mScore[1] -= offer.Price;
            Server.TellFunds(Guild);
        }
        else ChangeEventPoints(-offer.Price);
    }

    /// <summary>
    /// Multiplied as long, since 3,000,000 * 1,000 would overflow an int before the cap could
    /// apply.
    /// </summary>
    static int Worth(int price, int count) => (int)Math.Min((long)price * count, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER);

    /// <summary>Pays silver, or gets it when it is less than nothing.</summary>
    void Pay(int silver)
    {
        Info.mInventorySilverMoney = Sum(Info.mInventorySilverMoney, -silver);
        // Carries the new total, not the difference, as the count of an item with index 0.
        Tell(new InventoryMessage { Change = ItemChange.Paid, InventorySlot = NoSlot, Item = Items.New(0, Info.mInventorySilverMoney) });
    }

    void PayGold(int gold) => ChangeGold(-gold, ItemChange.GoldPaid);

    void ChangeEventPoints(int points) => Tell(new LevelEventPointMessage { Points = Info.mLevelEventPoint = Sum(Info.mLevelEventPoint, points) });

    // ---- what can be had so many times a day ----

    /// <returns>The row that counts the purchases of an entry, or could; -1 when there may be no more today.</returns>
    int RowOfPurchase(int entry, int limit)
    {
        // A row holds the entry, the time its count ends, and the count.
        var (bought, free) = (Info.mBuyCashItemInfo, -1);
        for (var row = 0; row < bought.GetLength(0); row++)
        {
            var isOver = bought[row, 1] <= Server.Now;
            if (bought[row, 0] == entry) return isOver || bought[row, 2] < limit ? row : -1;
            // The search goes on after a free row, as the entry may have its own further down,
            // perhaps with its limit used up.
            if (free < 0 && isOver) free = row;
        }
        return free;
    }

    void CountPurchase(int entry, int limit)
    {
        // The row must exist, or the index is -1: the handler has asked with the same entry and
        // limit before.
        var (bought, row) = (Info.mBuyCashItemInfo, RowOfPurchase(entry, limit));
        // The count starts anew when the row was another entry's or has run out: 2 from yesterday
        // become 1, 2 from today become 3.
        var today = bought[row, 0] == entry && bought[row, 1] > Server.Now ? bought[row, 2] : 0;
        (bought[row, 0], bought[row, 1], bought[row, 2]) = (entry, Market.EndOfDay(Server.Now), today + 1);
        Tell(new BuyCashItemMessage { Row = row, ShopIndex = entry, Value = bought[row, 1], Count = bought[row, 2] });
    }
}
