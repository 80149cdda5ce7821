using static Vantor.Game.ItemNumber;

namespace Vantor.PracticeServer;

/// <summary>
/// Soul animals: they hatch from eggs, wear gear that can be made better, and are fed to each other. Everything that a request changes
/// changes in one step, or not at all.
/// </summary>
sealed partial class Player
{
    /// <summary>The number of the first animal that hatches, and how many breeds there are.</summary>
    public const int FirstAnimal = 2601, Breeds = 10;

    const int OpensEgg = -3, Loose = -2, WornAnimal = -1, FirstGear = 40;

    // ---- hatching ----

    public void Handle(in EggInfoSizeRequest _)
    {
        if (Info.mEggInfoSize >= Info.mEggInfo.GetLength(0) || Info.mGoldMoney < UtilitySetting.SOUL_ANIMAL_HATCHING_SLOT_BUY_GOLD_COST) return;
        PayGold(UtilitySetting.SOUL_ANIMAL_HATCHING_SLOT_BUY_GOLD_COST);
        TellEgg(Info.mEggInfoSize++);
        Tell(new EggInfoSizeAnswer());
    }

    void TellEgg(int place) =>
        Tell(new EggMessage { SlotCount = Info.mEggInfoSize, Slot = place, Egg = Info.mEggInfo[place, 0], Time = Info.mEggInfo[place, 1] });

    /// <summary>Lays an egg on a cushion. The finer it is, the longer it takes.</summary>
    bool Lay(int slot, int place)
    {
        const int hour = 3600;
        if (place < 0 || place >= Info.mEggInfoSize || Info.mEggInfo[place, 0] != 0
            || Info.mGoldMoney < UtilitySetting.SOUL_ANIMAL_HATCHING_COST)
            return false;
        var egg = Info.mInventoryInfo[slot].mIndex;
        PayGold(UtilitySetting.SOUL_ANIMAL_HATCHING_COST);
        (Info.mEggInfo[place, 0], Info.mEggInfo[place, 1]) = (egg, Server.KoreanNow + hour * (1 + egg - BrownEgg));
        Take(ItemChange.Used, slot);
        TellEgg(place);
        return true;
    }

    /// <summary>Opens an egg: there is an animal, now and then a piece of gear in its stead, and something to care for it.</summary>
    bool OpenEgg(int place)
    {
        if (place < 0 || place >= Info.mEggInfoSize || !IsEgg(Info.mEggInfo[place, 0])
            || Info.mEggInfo[place, 1] > Server.KoreanNow)
            return false;
        var find = Items.New(FindIn(Info.mEggInfo[place, 0]));
        ITEM_FACTOR[] extras =
        [
            Items.New(1145, Chance.Next(1, 4)), Items.New(ITEM_ID_ANIMAL_EQUIP_ENHANCE, Chance.Next(1, 3)),
            Items.New(Smith.Whetstone, Chance.Next(2, 6)),
        ];
        if (!Items.HasRoomFor(ref Info, [find, .. extras])) return false;
        (Info.mEggInfo[place, 0], Info.mEggInfo[place, 1]) = (0, 0);
        TellSlot(ItemChange.Unpacked, Items.Put(ref Info, find));
        foreach (var extra in extras) TellSlot(ItemChange.Collected, Items.Put(ref Info, extra));
        TellEgg(place);                                                      // the player has seen from what it came
        return true;
    }

    int FindIn(int egg)
    {
        const int oneInHowMany = 10;
        if (Chance.Next(oneInHowMany) == 0) return 3501 + 100 * Chance.Next(3);
        return FirstAnimal + egg switch { BrownEgg => Chance.Next(6), WhiteEgg => Chance.Next(6, 10), _ => Chance.Next(3, 9) };
    }

    [Command("lets all eggs hatch at once")]
    public static void Hatch(Player player)
    {
        for (var place = 0; place < player.Info.mEggInfoSize; place++)
        {
            if (player.Info.mEggInfo[place, 0] == 0) continue;
            player.Info.mEggInfo[place, 1] = player.Server.KoreanNow - 1;
            player.TellEgg(place);
        }
    }

    // ---- gear ----

    /// <summary>An animal in the bag, or the one that the character has with it.</summary>
    ref ITEM_FACTOR AnimalAt(int slot)
    {
        if (slot == WornAnimal) return ref Info.mEquipInfo[EquipSlot.Animal];
        if (IsInBag(slot)) return ref Info.mInventoryInfo[slot];
        nothing = Items.None();
        return ref nothing;
    }

    public void Handle(in AnimalItemEquipRequest request)
    {
        var (slot, from, socket, isPutOn) = (request.AnimalSlot, request.ItemSlot, request.EquipSlot, request.IsEquip);
        if (!AnimalAt(slot).Check_ITEM_IS_SOUL_ANIMAL() || socket is < 0 or > 2) return;
        var worn = AnimalAt(slot).mSocketInfo[socket];
        var piece = isPutOn ? ItemIn(from) : 0;
        if (isPutOn ? !IsGearFor(socket, piece) : worn == 0) return;
        var changed = ChangeBag(() =>
        {
            if (isPutOn && !TakeFrom(from)) return false;
            if (worn != 0 && Items.Put(ref Info, Items.New(worn)) < 0) return false;
            AnimalAt(slot).mSocketInfo[socket] = piece;
            return true;
        });
        if (changed is null) return;
        foreach (var other in changed) TellSlot(ItemChange.Moved, other);
        ShowGear(slot, new ObjectAnimalItemEquipMessage
            { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Animal = AnimalAt(slot) });
        Tell(new AnimalItemEquipAnswer { AnimalSlot = slot, ItemSlot = from, EquipSlot = socket, IsEquip = isPutOn });
    }

    bool IsGearFor(int socket, int piece) =>
        UtilitySetting.IsValidSoulAnimalEquip(FirstGear + socket, piece) && Info.mLevel >= Tables.GET_LEVEL_WITH_ITEM_DATA(piece);

    bool TakeFrom(int slot)
    {
        ref var item = ref Info.mInventoryInfo[slot];
        if (item.mIndex == 0) return false;
        if (Items.CountOf(item) > 1) item.mDuplication--;
        else item = Items.None();
        return true;
    }

    /// <summary>Shows everybody in view what the animal at the character's side wears.</summary>
    void ShowGear<T>(int slot, in T news) where T : struct, IReply
    {
        if (slot != WornAnimal)
        {
            if (slot >= 0) TellSlot(ItemChange.Moved, slot);
            return;
        }
        Wear(EquipSlot.Animal, EquipChange.Improved);
        Zone.Tell(Self, news);
    }

    /// <summary>Improves a piece of an animal's gear. The better it is, the more often it breaks. A guarding awl keeps it whole.</summary>
    public void Handle(in AnimalItemReinforceRequest request)
    {
        const int price = Smith.PriceOfGear;
        var (slot, place, stone) = (request.AnimalSlot, request.EquipSlot, request.MaterialSlot);
        if (!IsAwl(ItemIn(stone)) || Info.mInventorySilverMoney < price) return;
        if (slot == Loose ? !IsInBag(place) : place is < 0 or > 2 || !AnimalAt(slot).Check_ITEM_IS_SOUL_ANIMAL()) return;
        var piece = slot == Loose ? Info.mInventoryInfo[place].mIndex : AnimalAt(slot).mSocketInfo[place];
        if (!UtilitySetting.IsCanEnhancedSoulAnimalEquip(piece)) return;

        var works = Succeeds(1 / (1 + 0.12f * UtilitySetting.GetSoulAnimalEquipImprove(piece)));
        var isKept = IsGuardingAwl(ItemIn(stone));
        var after = works ? UtilitySetting.GetSoulAnimalEquipEnhancedID(piece, 1) : isKept ? piece : 0;
        var better = -1;
        var changed = ChangeBag(() =>
        {
            if (!TakeFrom(stone)) return false;
            if (slot != Loose) AnimalAt(slot).mSocketInfo[place] = after;
            else if (after != piece)
            {
                if (!TakeFrom(place)) return false;
                if (after != 0) return (better = Items.Put(ref Info, Items.New(after))) >= 0;
            }
            return true;
        });
        if (changed is null) return;
        Info.mInventorySilverMoney -= price;
        foreach (var other in changed) TellSlot(other == better ? ItemChange.Enhanced : ItemChange.Moved, other);
        ShowGear(slot, new ObjectAnimalItemReinforceMessage
            { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Animal = AnimalAt(slot) });
        Tell(new AnimalItemReinforceAnswer { Result = works ? 1 : 0, AnimalSlot = slot, EquipSlot = place,
            Silver = Info.mInventorySilverMoney, Item = after });
    }

    // ---- feeding ----

    /// <summary>Feeds an animal. Pets eat pets, soul animals eat soul animals. Nobody grows up by food alone.</summary>
    public void Handle(in FeedRequest request)
    {
        var (place, food) = (request.EquipSlot, request.Materials.Where(static slot => slot >= 0).Distinct().ToArray());
        if (place is not (EquipSlot.Pet or EquipSlot.Animal) || Worn(place).mIndex == 0 || food.Length == 0) return;
        var cost = food.Length * Feeding.Price;
        if (cost > Info.mInventorySilverMoney || !Array.TrueForAll(food, slot => IsInBag(slot) && IsFood(Info.mInventoryInfo[slot]))) return;

        var experience = Feeding.ExperienceOf(food.Select(slot => Info.mInventoryInfo[slot]));
        var eater = Worn(place);
        if (place == EquipSlot.Pet)
            eater.mExperience =
                Math.Max(eater.mExperience, Math.Min(eater.mExperience + experience, Feeding.LimitOf(Tables.GetMaxPetExperience(eater.mIndex))));
        else GrowAnimal(ref eater, experience, Feeding.LimitOf(Tables.GetMaxTotalAnimalExperience(eater.mIndex)));
        if (eater.mExperience == Worn(place).mExperience) return;            // nobody is eaten for nothing
        Worn(place) = eater;
        Info.mInventorySilverMoney -= cost;
        foreach (var slot in food) Info.mInventoryInfo[slot] = Items.None();
        foreach (var slot in food) TellSlot(ItemChange.Moved, slot);
        Wear(place, EquipChange.Improved);
        Tell(new FeedAnswer { Result = 1, EquipSlot = place, Silver = Info.mInventorySilverMoney, Item = eater });

        // Whether an item can be eaten: what an animal wears, or the orb of a pet, is not.
        bool IsFood(in ITEM_FACTOR item) => Feeding.IsFoodFor(place, item.mIndex) && item.mSocketInfo.AsSpan(0, 3).Count(0) == 3;
    }

    /// <summary>Teaches the animal at the character's side, which learns from every fight if it is fed, and grows hungry by it.</summary>
    void TeachAnimal(int experience)
    {
        const int hunger = 50;
        ref var animal = ref Info.mEquipInfo[EquipSlot.Animal];
        if (animal.mIndex == 0 || animal.mImproveSafeDate <= 0) return;
        var times = 1 + (Info.mAnimalDoubleTime_1 > 0 ? 0.5f : 0) + (Info.mAnimalDoubleTime_2 > 0 ? 1.5f : 0)
            + (Info.mAnimalDoubleTime_3 > 0 ? 2 : 0);
        GrowAnimal(ref animal, (int)(experience * times), Tables.GetMaxTotalAnimalExperience(animal.mIndex));
        animal.mImproveSafeDate = Math.Max(0, animal.mImproveSafeDate - hunger);
        TellAnimal();
        if (Info.mAnimalSummonState == 0) Mature();                          // else the client sends it away first, as soon as it hears
    }

    /// <summary>
    /// Makes a young animal that has learned everything one that carries its master. Grown ones are numbered like the young, behind them.
    /// </summary>
    void Mature()
    {
        const int done = -1;                                                 // the result of a success
        var young = Info.mEquipInfo[EquipSlot.Animal];
        if (Tables.GetMaxTotalAnimalExperience(young.mIndex) == 0 || young.Get_AnimalEXP() < 100) return;
        Info.mEquipInfo[EquipSlot.Animal] = Items.New(young.mIndex + Breeds) with
        {
            mImproveSafeDate = young.mImproveSafeDate, mSocketInfo = young.mSocketInfo,
        };
        Wear(EquipSlot.Animal, EquipChange.Improved);
        Tell(new AnimalEvoAnswer { Result = done, Animal = Info.mEquipInfo[EquipSlot.Animal] });
    }

    [Command("lets your soul animal learn so much; without a number, everything")]
    public static void Teach(Player player, int experience = 400_000_000)
    {
        player.TeachAnimal(experience);
        player.TellExperience();
    }

    /// <summary>Shows everybody how the animal grows up, and how it is fed.</summary>
    void TellAnimal()
    {
        ref var animal = ref Info.mEquipInfo[EquipSlot.Animal];
        Self.Resemble(ref Info);
        Zone.Tell(Self, new ObjectAnimalExperienceMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique,
            Improve = animal.mImprove, Hunger = animal.mImproveSafeDate, Experience = animal.mExperience,
        });
    }

    /// <summary>Gives an animal experience. It grows through three grades, each with its own.</summary>
    /// <param name="most">Of all grades together; who is beyond it already stays as he is.</param>
    static void GrowAnimal(ref ITEM_FACTOR animal, int experience, int most)
    {
        const int grades = 3;
        animal.mImprove = Math.Max(animal.mImprove, 1);
        var before = Tables.GetAnimalImproveModifier(animal.mIndex, animal.mImprove) + animal.mExperience;
        animal.mExperience += Math.Clamp(experience, 0, Math.Max(most - before, 0));
        while (animal.mImprove < grades && Tables.GetMaxAnimalExperience(animal.mIndex, animal.mImprove) is > 0 and var full
            && animal.mExperience >= full)
        {
            animal.mExperience -= full;
            animal.mImprove++;
        }
    }
}
