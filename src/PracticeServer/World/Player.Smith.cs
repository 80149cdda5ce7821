using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>What the smith and the jeweller do to things, worn or not.</summary>
sealed partial class Player
{
    const int Failed = 2;

    static readonly int[] returnStones = [1115, 1147], beginningStones = [1122, 1127], hammers = [1052, 1053];

    /// <summary>The thing that a request is about; an empty one when there is none.</summary>
    ref ITEM_FACTOR Chosen(int equipSlot, int bagSlot)
    {
        if (equipSlot is >= 0 and <= EquipSlot.Ornament) return ref Worn(equipSlot);
        if (equipSlot < 0 && IsInBag(bagSlot)) return ref Info.mInventoryInfo[bagSlot];
        nothing = Items.None();
        return ref nothing;
    }

    ITEM_FACTOR nothing = Items.None();

    void TellChosen(int equipSlot, int bagSlot, int change = ItemChange.Moved)
    {
        if (equipSlot >= 0) Wear(equipSlot, EquipChange.Improved);
        else TellSlot(change, bagSlot);
    }

    /// <summary>The number of what lies in a slot of the bag; 0 when nothing does.</summary>
    int ItemIn(int slot) => IsInBag(slot) ? Info.mInventoryInfo[slot].mIndex : 0;

    bool IsInSlot(int slot, int[] kinds) => kinds.Contains(ItemIn(slot));

    /// <summary>How many stones lie in each of the slots that a request names, once for each stone; null when they are not there.</summary>
    List<KeyValuePair<int, int>>? Stones(int[] named, int count, Predicate<int> isRight)
    {
        var slots = named.Take(count).CountBy(static slot => slot).ToList();
        return count > 0 && slots.TrueForAll(pair => isRight(ItemIn(pair.Key)) && Info.mInventoryInfo[pair.Key].mDuplication >= pair.Value)
            ? slots : null;
    }

    /// <summary>Whether smith and jeweller have luck; null leaves it to chance.</summary>
    public bool? IsLucky { get; set; }

    bool Succeeds(float share) => IsLucky ?? Chance.NextSingle() < share;

    /// <summary>Improves a thing by one. The better it is, the rarer this succeeds.</summary>
    public void Handle(in ItemImproveRequest request)
    {
        ref var item = ref Chosen(request.EquipSlot, request.InventorySlot);
        if (!Tables.CHECK_EQUIP_ITEM_INDEX(item.mIndex) || Tables.GET_CHECK_IMPROVE_WITH_ITEM_DATA(item.mIndex) is not (0 or 2)) return;
        var isRisky = UtilitySetting.IsSuperImproved(item.mIndex, item.mImprove);
        if (item.mImprove >= MostImprovements(item) || isRisky && item.Get_LeftSafeImproveCount() <= 0 && !IsEverythingSafe(item)) return;

        var stone = ItemIn(request.Materials[0]);
        var (kind, count, price) = (Smith.KindOfWhetstone(stone), Smith.StonesForImprovement(item, stone), Smith.PriceOfImprovement(item));
        if (price > Info.mInventorySilverMoney
            || Stones(request.Materials, count, other => Smith.KindOfWhetstone(other) == kind) is not { } slots)
            return;

        Pay(price);
        foreach (var (slot, taken) in slots) Take(ItemChange.Moved, slot, taken);
        var works = Succeeds(1 / (1 + (Server.ImproveEventTime > 0 ? 0.04f : 0.08f) * item.mImprove));
        if (works) item.mImprove++;
        if (isRisky && !IsEverythingSafe(item)) item.mImproveSafeNum++;
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new ItemImproveAnswer { Result = works ? 0 : Failed });
    }

    static int MostImprovements(in ITEM_FACTOR item) => item.Check_IsCostume() ? UtilitySetting.MAX_LIMIT_IMPROVE_COSTUME
        : Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) is 3 or 4 ? UtilitySetting.MAX_LIMIT_IMPROVE_3SIN_SET
        : UtilitySetting.MAX_LIMIT_IMPROVE;

    /// <summary>Whether attempts are not counted as unsafe, as while the event runs. Necklaces have no part in it.</summary>
    bool IsEverythingSafe(in ITEM_FACTOR item) => Server.ImproveEventTime > 0 && Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) != 3;

    /// <returns>What using one thing on another will do; null when it does nothing, or nothing now.</returns>
    Action? WorkOn(int tool, int equipSlot, int bagSlot)
    {
        const int hour = 3600;
        ref var item = ref Chosen(equipSlot, bagSlot);
        if (!beginningStones.Contains(tool) || !UtilitySetting.IsSuperImproved(item.mIndex, item.mImprove)) return null;
        if (item.Check_IsCostume() || item.mImproveSafeNum == 0 || item.mImproveSafeDate >= Server.KoreanNow) return null;
        return () =>
        {
            ref var renewed = ref Chosen(equipSlot, bagSlot);
            (renewed.mImproveSafeNum, renewed.mImproveSafeDate) = (0, Server.KoreanNow + hour);
            if (equipSlot >= 0) Wear(equipSlot, EquipChange.ImprovementReset);
            else TellSlot(ItemChange.SafeAgain, bagSlot);
        };
    }

    /// <summary>
    /// The least that a thing's improvements cost, for somebody whose every attempt succeeds. A piece keeps them on its way through its line, so
    /// they cost what they do for the plainest of it.
    /// </summary>
    public static long CostOfImprovements(in ITEM_FACTOR item)
    {
        var (stone, cost, plainest) = (Tables.GET_BUY_COST_WITH_ITEM_DATA(Smith.Whetstone), 0L, item.mIndex);
        while (Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(plainest) is > 0 and var former) plainest = former;
        for (var before = item with { mIndex = plainest, mImprove = 0 }; before.mImprove < item.mImprove; before.mImprove++)
            cost += Smith.PriceOfImprovement(before) + Math.Max(Smith.StonesForImprovement(before, Smith.Whetstone), 0) * stone;
        return cost;
    }

    /// <summary>Turns a piece of equipment into the next of its line, a jewel into a finer one.</summary>
    public void Handle(in ItemLevelUpRequest request)
    {
        ref var item = ref Chosen(request.EquipSlot, request.InventorySlot);
        if (IsJewel(item.mIndex)) Cut(ref item, request.InventorySlot, request.Materials[0]);
        else Upgrade(ref item, request);
    }

    static bool IsJewel(int item) => (E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item) is
        >= E_ITEM_TYPE.E_32_JEWEL_RED and <= E_ITEM_TYPE.E_39_JEWEL_AMETHYST or E_ITEM_TYPE.E_46_JEWEL_DARKSTONE;

    void Upgrade(ref ITEM_FACTOR item, in ItemLevelUpRequest request)
    {
        var next = Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(item.mIndex);
        if (item.mIndex == 0 || next <= 0 || Info.mLevel < Smith.LevelOfNext(item.mIndex)) return;
        var (count, price) = (Smith.StonesForUpgrade(item.mIndex), Smith.PriceOfUpgrade(item.mIndex));
        if (price > Info.mInventorySilverMoney || Stones(request.Materials, count, Smith.IsUpgradeStone) is not { } slots) return;
        Pay(price);
        foreach (var (slot, taken) in slots) Take(ItemChange.Moved, slot, taken);
        var works = Succeeds(0.7f);
        if (works) (item.mIndex, item.mImprove) = (next, Math.Min(item.mImprove, MostImprovements(Items.New(next))));
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new ItemLevelUpAnswer { Result = works ? 1 : Failed });
    }

    /// <summary>Cuts a jewel, which may break under the hammer.</summary>
    void Cut(ref ITEM_FACTOR jewel, int slot, int hammer)
    {
        const int price = UtilitySetting.JEWEL_MELT_COST, finest = 8, broken = 4;
        if (!IsInBag(slot) || jewel.mIndex % 10 >= finest || !IsInSlot(hammer, hammers) || Info.mInventorySilverMoney < price) return;
        var finer = Items.New(jewel.mIndex + 1);
        if (!Items.HasRoomFor(ref Info, [finer], freed: jewel.mDuplication > 1 ? 0 : 1)) return;
        Pay(price);
        Take(ItemChange.Moved, hammer);
        var works = Succeeds(0.6f);
        Take(ItemChange.Moved, slot);
        if (works && Items.Put(ref Info, finer) is >= 0 and var place) TellSlot(ItemChange.JewelCut, place);
        Tell(new ItemLevelUpAnswer { Result = works ? 1 : broken });
    }

    /// <summary>
    /// Melts salt or another good piece into a piece, which makes that purer; or puts a jewel into the first free socket for its kind.
    /// </summary>
    public void Handle(in ItemMeltRequest request)
    {
        ref var item = ref Chosen(request.EquipSlot, request.InventorySlot);
        if (item.mIndex == 0 || !IsInBag(request.Material)) return;
        if (IsJewel(Info.mInventoryInfo[request.Material].mIndex)) Set(ref item, request);
        else Melt(ref item, request);
    }

    void Melt(ref ITEM_FACTOR item, in ItemMeltRequest request)
    {
        var price = Smith.PriceOfMelting(item);
        if (request.EquipSlot < 0 && request.Material == request.InventorySlot) return;                             // not into itself
        if (!UtilitySetting.CanBeMelted(Info.mInventoryInfo[request.Material]) || !UtilitySetting.IsPossibleMelt(item.mIndex, item.mMelt)) return;
        if (price > Info.mInventorySilverMoney) return;
        Pay(price);
        Take(ItemChange.Moved, request.Material);
        var works = Succeeds(0.6f);
        if (works) item.mMelt++;
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new ItemMeltAnswer { Result = works ? 0 : Failed });
    }

    void Set(ref ITEM_FACTOR item, in ItemMeltRequest request)
    {
        var jewel = Info.mInventoryInfo[request.Material].mIndex;
        if (Tables.GET_STEP_WITH_ITEM_DATA(jewel) == 0) return;                                      // too rough
        var (socket, limit) = (0, UtilitySetting.GET_JEWEL_INSTALL_LIMIT(item.mIndex));
        var kinds = UtilitySetting.GET_REQUIRE_JEWEL_TYPE(item.mIndex);
        while (socket < limit && (item.mSocketInfo[socket] != 0 || kinds[socket % 2] != Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(jewel))) socket++;
        if (socket >= limit) return;
        item.mSocketInfo[socket] = jewel;
        Take(ItemChange.Moved, request.Material);
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new ItemMeltAnswer());
    }

    public void Handle(in SocketExtractRequest request)
    {
        const int price = UtilitySetting.JEWEL_EXTRACT_COST;
        ref var item = ref Chosen(request.EquipSlot, request.InventorySlot);
        if (item.mIndex == 0 || request.Socket < 0 || request.Socket >= item.mSocketInfo.Length) return;
        if (!IsJewel(item.mSocketInfo[request.Socket])) return;              // a cap keeps the numbers of its options there
        if (Info.mGoldMoney < price || Items.Put(ref Info, Items.New(item.mSocketInfo[request.Socket])) is not (>= 0 and var slot)) return;
        PayGold(price);
        item.mSocketInfo[request.Socket] = 0;
        TellSlot(ItemChange.Moved, slot);
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new SocketExtractAnswer());
    }

    /// <summary>Gives the pet that is worn an orb, or takes it back.</summary>
    public void Handle(in PetItemEquipRequest request)
    {
        ref var pet = ref Info.mEquipInfo[EquipSlot.Pet];
        var (former, slot) = (pet.mSocketInfo[0], request.ItemSlot);
        if (!UtilitySetting.CHECK_CAN_PET_JEWEL_INSTALL(pet.mIndex)) return;
        if (request.IsEquip)
        {
            if (!IsInBag(slot) || !UtilitySetting.Check_CanPetJewelEquipableItem(Info.mInventoryInfo[slot].mIndex)) return;
            ref var orb = ref Info.mInventoryInfo[slot];
            if (former != 0 && !Items.HasRoomFor(ref Info, [Items.New(former)], freed: orb.mDuplication > 1 ? 0 : 1)) return;
            pet.mSocketInfo[0] = orb.mIndex;
            if (orb.mDuplication > 1) orb.mDuplication--;
            else orb = Items.None();
            if (former != 0 && Items.Put(ref Info, Items.New(former)) is var place && place != slot) TellSlot(ItemChange.Moved, place);
        }
        else
        {
            if (former == 0 || Items.Put(ref Info, Items.New(former)) is not (>= 0 and var place)) return;
            (pet.mSocketInfo[0], slot) = (0, place);
        }
        Wear(EquipSlot.Pet, EquipChange.Improved);
        TellSlot(ItemChange.NewJewel, slot);
        Zone.Tell(Self, new ObjectPetItemEquipMessage
            { ObjectSort = ObjectSort.Player, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Pet = pet });
        Tell(new PetItemEquipAnswer { PetSlot = request.PetSlot, ItemSlot = slot, EquipSlot = request.EquipSlot, IsEquip = request.IsEquip });
    }

    /// <summary>Turns a piece of equipment into the one before it in its line.</summary>
    public void Handle(in ItemLevelDownRequest request)
    {
        ref var item = ref Chosen(request.EquipSlot, request.InventorySlot);
        var former = Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(item.mIndex);
        if (item.mIndex == 0 || former <= 0 || !IsInSlot(request.Materials[0], returnStones)) return;
        Take(ItemChange.Moved, request.Materials[0]);
        (item.mIndex, item.mMelt) = (former, UtilitySetting.Get_MeltLimit(former, item.mMelt));
        TellChosen(request.EquipSlot, request.InventorySlot);
        Tell(new ItemLevelDownAnswer { Result = 1 });
    }
}
