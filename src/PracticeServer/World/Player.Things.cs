using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemNumber;

namespace Vantor.PracticeServer;

/// <summary>Things out of the bag: drunk, read, opened.</summary>
sealed partial class Player
{
    static readonly int[] returns = [1030, 1041, 1050, 1029, 1044], hay = [1145, 1146];

    public void Handle(in UseInventoryItemRequest request)
    {
        if (Self.Life > 0 && Use(request) is { } extra)
            Tell(new UseInventoryItemAnswer { InventorySlot = request.InventorySlot, OtherSlot = request.OtherSlot, Extra = extra });
    }

    /// <summary>Uses a thing. What stands in place of a slot of the bag begins something that needs none.</summary>
    /// <returns>What the answer says besides; null when nothing was used.</returns>
    int? Use(in UseInventoryItemRequest request)
    {
        var slot = request.InventorySlot;
        if (slot == NewBeginning) return BeginAnew() ? 0 : null;
        if (slot == OpensEgg) return OpenEgg(request.OtherSlot) ? 0 : null;
        if (slot == FestivalGift) return request is { EquipSlot: -1, OtherSlot: -1 } && GiveHat() ? 0 : null;
        if (!IsInBag(slot) || Info.mInventoryInfo[slot].mIndex is not (not 0 and var item)) return null;
        if (IsSeal(slot)) return ExchangeSeals(item) ? 0 : null;
        if (Make(slot, request.OtherSlot) is { } extra) return extra;
        if (IsEgg(item)) return null;                                        // it hatches on a cushion, not in the bag
        if (WorkOf(item, request) is not { } work) return null;
        if (LabourOf(item) is { } labour) Begin(request, item, labour);
        else
        {
            Take(ItemChange.Used, slot);
            work();
        }
        return 0;
    }

    Action? WorkOf(int item, in UseInventoryItemRequest request) =>
        WorkOf(item) ?? WorkAtCastle(item, request.OtherSlot) ?? WorkOn(item, request.EquipSlot, request.OtherSlot);

    /// <returns>What the thing will do; null when it does nothing, or nothing now.</returns>
    Action? WorkOf(int item)
    {
        if (Info.mLevel < Tables.GET_LEVEL_WITH_ITEM_DATA(item)) return null;
        var kind = (E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item);
        if (Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(item) != 0) return Drink(item) ? TellHealth : null;
        if (kind == E_ITEM_TYPE.E_SKILL_BOOK) return CanRead(item) ? () => Learn(Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(item)) : null;
        if (item is >= FirstElixir and <= LastElixir)
            return IsNext(item, Elixirs(item)) ? () => TakeElixir(item) : null;
        if (returns.Contains(item)) return IsFree && !IsBackHome ? GoHome : null;
        if (IsCastleBanner(item)) return !IsFree ? null : WorkOfBanner(CastleList.FirstZone + item - CastleBanner);
        if (item is DemonSeal or GreatDemonSeal)
            return IsAtHome && Zone.Ground is not null ? () => CallDemon(isGreat: item == GreatDemonSeal) : null;
        if (item == VagabondsWrit) return WorkOfWrit();
        if (item == GuildCall) return Guild?.Info.mMaster == Self.Name && MayGuildBeCalledTo(Zone.Number) ? CallGuild : null;
        if (hay.Contains(item)) return IsAnimalHungry ? FeedAnimal : null;
        if (IsBox(kind) && Boxes.HasRoom(ref Info, item)) return () => Unpack(Boxes.Open(item, Info.mLevel, Info.mTribe[0], Chance, IsLucky));
        return WorkOfPill(item);
    }

    public static bool IsBox(E_ITEM_TYPE kind) => kind is E_ITEM_TYPE.E_PACKAGE or E_ITEM_TYPE.E_GACHA;

    bool IsBox(int slot) => IsInBag(slot) && IsBox((E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(Info.mInventoryInfo[slot].mIndex));

    /// <summary>The great ones work for those who have taken all of the others, and as often.</summary>
    static bool IsNext(int elixir, int taken)
    {
        const int most = UtilitySetting.LIMIT_MAX_STAT_POTIONITEM_VALUE;
        return elixir < FirstGreatElixir ? taken < most : taken is >= most and < 2 * most;
    }

    ref int Elixirs(int item)
    {
        switch ((item - FirstElixir) % 4)
        {
            case 0: return ref Info.mLifePotion;
            case 1: return ref Info.mManaPotion;
            case 2: return ref Info.mWisdomPotion;
            default: return ref Info.mStrengthPotion;
        }
    }

    void TakeElixir(int item)
    {
        var sort = ((item - FirstElixir) % 4) switch { 0 => 1, 1 => 2, 2 => 4, _ => 3 };
        Tell(new PotionStatMessage { Sort = sort, Value = ++Elixirs(item) });
        Self.Resemble(ref Info);
        TellHealth();
    }

    /// <summary>Whether the character stands where the way home ends. Who asks once more has not seen yet that he is there.</summary>
    bool IsBackHome => IsAtHome && Vector3.Distance(Towns.Arrival(Zone.Number).Place with { Y = Self.Place.Y }, Self.Place) < 2;

    public void GoHome()
    {
        var home = UtilitySetting.GetHomeTownZoneNumber(Info.GetTribe_Look());
        if (Zone.Number == home) GoTo(Towns.Arrival(home).Place);
        else Leave(home, Towns.Arrival(home));
    }
}
