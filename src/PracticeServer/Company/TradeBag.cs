namespace Vantor.PracticeServer;

/// <summary>
/// What a character has laid out for a trade: a few things and silver, apart from its bag. It can lie there without a trade, too.
/// </summary>
static class TradeBag
{
    /// <summary>The number that stands for silver in place of a slot.</summary>
    public const int NoSlot = -1;

    /// <returns>Whether so many of the thing, or so much silver for <see cref="NoSlot"/>, lie in the trade bag now.</returns>
    public static bool PutIn(Person owner, int slot, int count, int place)
    {
        ref var info = ref owner.Info;
        if (count < 1 || IsFixed(owner)) return false;
        if (slot == NoSlot) return count <= info.mInventorySilverMoney && MoveSilver(owner, count);
        var bag = Items.Bag(ref info);
        if (slot < 0 || slot >= bag.Length || place < 0 || place >= info.mTradeInfo.Length || info.mTradeInfo[place].mIndex != 0) return false;
        if (S03_DATA_OBJECT.Instance.GET_ITEM_CHECK_LOCK(bag[slot].mIndex) != 0 || count > Items.CountOf(bag[slot])) return false;
        Move(ref bag[slot], ref info.mTradeInfo[place], count);
        TellSlot(owner, slot);
        TellPlace(owner, place);
        return true;
    }

    /// <returns>Whether so many of the thing, or so much silver, are in the bag again.</returns>
    public static bool TakeOut(Person owner, int place, int count, int slot)
    {
        ref var info = ref owner.Info;
        if (count < 1 || IsFixed(owner)) return false;
        if (place == NoSlot) return count <= info.mTradeSilverMoney && MoveSilver(owner, -count);
        var bag = Items.Bag(ref info);
        if (slot < 0 || slot >= bag.Length || place < 0 || place >= info.mTradeInfo.Length || bag[slot].mIndex != 0) return false;
        ref var pile = ref info.mTradeInfo[place];
        if (pile.mIndex == 0 || count > Items.CountOf(pile)) return false;
        if (count < Items.CountOf(pile)) Move(ref pile, ref bag[slot], count);
        else (slot, pile) = (Items.Put(ref info, pile), Items.None());               // onto others of its kind, if there are any
        TellSlot(owner, slot);
        TellPlace(owner, place);
        return true;
    }

    /// <summary>Whether the owner can change nothing any more: what was registered stays as it is.</summary>
    static bool IsFixed(Person owner) => owner.Meeting is Trade trade && trade.HasRegistered(owner);

    static void Move(ref ITEM_FACTOR pile, ref ITEM_FACTOR free, int count)
    {
        if (count == Items.CountOf(pile)) (pile, free) = (Items.None(), pile);
        else
        {
            free = pile with { mDuplication = count, mSocketInfo = [.. pile.mSocketInfo] };
            pile.mDuplication -= count;
        }
    }

    static bool MoveSilver(Person owner, int amount)
    {
        ref var info = ref owner.Info;
        if ((long)info.mTradeSilverMoney + amount > S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER
            || (long)info.mInventorySilverMoney - amount > S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER) return false;
        info.mTradeSilverMoney += amount;
        info.mInventorySilverMoney -= amount;
        TellSilver(owner);
        return true;
    }

    /// <summary>The worth of what somebody has laid out, in silver.</summary>
    public static long Worth(Person owner) => owner.Info.mTradeSilverMoney
        + owner.Info.mTradeInfo.Where(static item => item.mIndex != 0).Sum(static item => Market.Worth(item));

    public static bool CanEmpty(Person owner) => HasRoomFor(owner, owner);

    /// <summary>Whether somebody can take what another one has laid out.</summary>
    public static bool HasRoomFor(Person owner, Person giver) =>
        Items.FreeSlots(ref owner.Info) >= giver.Info.mTradeInfo.Count(static item => item.mIndex != 0) && CanCarrySilver(owner, giver);

    public static bool CanCarrySilver(Person owner, Person giver) =>
        (long)owner.Info.mInventorySilverMoney + giver.Info.mTradeSilverMoney <= S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER;

    /// <summary>Gives everything back to the owner. What finds no room stays where it is.</summary>
    public static void Empty(Person owner) => Give(owner, owner);

    /// <summary>Gives each what the other one has laid out.</summary>
    public static void Exchange(Person one, Person other)
    {
        Give(one, other);
        Give(other, one);
    }

    static void Give(Person giver, Person taker)
    {
        ref var offer = ref giver.Info;
        ref var info = ref taker.Info;
        for (var place = 0; place < offer.mTradeInfo.Length; place++)
        {
            ref var item = ref offer.mTradeInfo[place];
            if (item.mIndex == 0 || Items.Put(ref info, item) is not (>= 0 and var slot)) continue;
            item = Items.None();
            TellSlot(taker, slot);
            TellPlace(giver, place);
        }
        var silver = Math.Min(offer.mTradeSilverMoney, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER - info.mInventorySilverMoney);
        if (silver <= 0) return;
        info.mInventorySilverMoney += silver;
        offer.mTradeSilverMoney -= silver;
        TellSilver(giver);
        if (taker != giver) TellPurse(taker);
    }

    static void TellSlot(Person owner, int slot) =>
        owner.Tell(new InventoryMessage { Change = ItemChange.Moved, InventorySlot = slot, Item = owner.Info.mInventoryInfo[slot] });

    static void TellPurse(Person owner) =>
        owner.Tell(new InventoryMessage { Change = ItemChange.Paid, InventorySlot = NoSlot, Item = Items.New(0, owner.Info.mInventorySilverMoney) });

    /// <summary>Shows owner and partner what lies in a place now.</summary>
    static void TellPlace(Person owner, int place)
    {
        var item = owner.Info.mTradeInfo[place];
        owner.Tell(new TradeMessage { Change = TradeChange.OwnItem, TradeSlot = place, Item = item });
        PartnerOf(owner)?.Tell(new TradeMessage { Change = TradeChange.TheirItem, TradeSlot = place, Item = item });
    }

    static void TellSilver(Person owner)
    {
        TellPurse(owner);
        var silver = Items.New(0, owner.Info.mTradeSilverMoney);
        owner.Tell(new TradeMessage { Change = TradeChange.OwnSilver, Item = silver });
        PartnerOf(owner)?.Tell(new TradeMessage { Change = TradeChange.TheirSilver, Item = silver });
    }

    static Person? PartnerOf(Person owner) => owner.Meeting is Trade trade ? trade.PartnerOf(owner) : null;
}
