namespace Vantor.PracticeServer;

/// <summary>Boxes, the seals of the festival, and what everybody hears of finds.</summary>
sealed partial class Player
{
    /// <summary>The number in place of a slot of the bag that asks for the hat which everybody gets once.</summary>
    const int FestivalGift = -1;

    const int FestivalHat = 4001, FirstSeal = 3001, SecondSeal = 3003, LastSeal = 3008;

    /// <summary>Things that are exchanged together, by the seal that is used. The second set takes two of one kind.</summary>
    internal static readonly Dictionary<int, int[]> SealSets = new()
    {
        [FirstSeal] = [.. Enumerable.Range(FirstSeal, 5)],
        [LastSeal] = [.. Enumerable.Range(FirstSeal, 8), SecondSeal],
    };

    /// <summary>Finds that nobody has heard of yet, the last ones.</summary>
    readonly Queue<ITEM_FACTOR> finds = new();

    /// <summary>Puts what was in a box into the bag, where there is room for it.</summary>
    void Unpack(IEnumerable<ITEM_FACTOR> content)
    {
        foreach (var item in content)
            if (Items.Put(ref Info, item) is >= 0 and var slot) TellSlot(ItemChange.Unpacked, slot);
    }

    void Remember(in ITEM_FACTOR find)
    {
        const int most = 30;
        if (finds.Count == most) finds.Dequeue();
        finds.Enqueue(find.Kept());
    }

    /// <summary>Whether the character was just given such a thing. Each can be told once.</summary>
    bool WasFound(int item, ref ITEM_FACTOR find)
    {
        var isFound = false;
        for (var left = finds.Count; left > 0; left--)
        {
            var next = finds.Dequeue();
            if (isFound || next.mIndex != item) finds.Enqueue(next);
            else (find, isFound) = (next, true);
        }
        return isFound;
    }

    // ---- the festival ----

    bool GiveHat()
    {
        if (avatar!.HadHat || Items.Find(ref Info, FestivalHat) >= 0 || Info.mEquipInfo.Any(static worn => worn.mIndex == FestivalHat))
        {
            HearNotice(VynStringTable.Get(604441));                          // you had it already
            return false;
        }
        if (Items.FreeSlots(ref Info) < 1) return false;
        avatar.HadHat = true;
        Unpack([Items.New(FestivalHat)]);
        return true;
    }

    bool IsSeal(int slot) => IsInBag(slot) && SealSets.ContainsKey(Info.mInventoryInfo[slot].mIndex);

    /// <returns>Whether a whole set of seals became a box.</returns>
    bool ExchangeSeals(int seal)
    {
        var set = SealSets[seal].CountBy(static one => one).ToList();
        if (Items.FreeSlots(ref Info) < 1 || set.Exists(kind => Carried(kind.Key) < kind.Value)) return false;
        foreach (var (kind, count) in set)
            for (var i = 0; i < count; i++) Take(ItemChange.Used, Items.Find(ref Info, kind));
        Unpack([Items.New(BoxFor(seal))]);
        return true;
    }

    internal static int BoxFor(int seal) => seal == FirstSeal ? BoxNumber.Lacquered : BoxNumber.DarkCabinet;

    int Carried(int item)
    {
        var count = 0;
        foreach (ref readonly var slot in Items.Bag(ref Info)) count += slot.mIndex == item ? Items.CountOf(slot) : 0;
        return count;
    }
}
