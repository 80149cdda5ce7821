namespace Vantor.PracticeServer;

/// <summary>Items as records hold them.</summary>
static class Items
{
    /// <summary>Silver that lies on the ground. Whoever picks it up has money, not a thing.</summary>
    public const int Silver = 1;

    /// <summary>The most that lie in one slot.</summary>
    public const int LargestStack = 999;

    public static ITEM_FACTOR None()
    {
        var none = new ITEM_FACTOR();
        none.Initialize();
        return none;
    }

    /// <summary>
    /// Things to wear come one by one: whoever improved a pile of them would pay once for all. Soul animals come fed, and those that grow
    /// in their first grade; costumes with an option or two.
    /// </summary>
    public static ITEM_FACTOR New(int index, int count = 1)
    {
        var item = None() with { mIndex = index, mDuplication = IsStacked(index) ? count : 1 };
        if (item.Check_ITEM_IS_SOUL_ANIMAL())
            (item.mImprove, item.mImproveSafeDate) =
                (Tables.GetMaxTotalAnimalExperience(index) > 0 ? 1 : 0, UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY);
        if (Tables.IsCostumeItem(index)) CostumeOptions.Roll(ref item, Random.Shared);
        return item;
    }

    public static bool Exists(int index) => Tables.mITEM_INFO.Has(index);

    /// <summary>Whether several of an item share a slot. Orbs do not: they are improved one by one, as what is worn.</summary>
    public static bool IsStacked(int index) => !Tables.CHECK_EQUIP_ITEM_INDEX(index) && !IsOrb(index);

    static bool IsOrb(int index) => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(index) == (int)GlobalEnumList.E_ITEM_TYPE.E_45_JEWEL_PET;

    /// <summary>Gives each orb a slot of its own, as far as there is room: older worlds have piles of them.</summary>
    public static void LayOrbsApart(ref G_AVATAR_INFO avatar)
    {
        var bag = Bag(ref avatar);
        foreach (ref var pile in bag)
            while (IsOrb(pile.mIndex) && pile.mDuplication > 1 && Put(ref avatar, pile with { mDuplication = 1 }) >= 0) pile.mDuplication--;
    }

    /// <summary>Whether an item is part of a quest: it belongs to who has that, until it ends.</summary>
    public static bool IsOfQuest(int index) => Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(index) == (int)GlobalEnumList.E_ITEM_TYPE.E_QUEST;

    /// <summary>How many a slot holds. Things to wear are not counted.</summary>
    public static int CountOf(in ITEM_FACTOR item) => Math.Max(1, item.mDuplication);

    public static int FreeSlots(ref G_AVATAR_INFO avatar)
    {
        var free = 0;
        foreach (ref readonly var slot in Bag(ref avatar)) free += slot.mIndex == 0 ? 1 : 0;
        return free;
    }

    /// <summary>The open slots of a character's bag.</summary>
    public static Span<ITEM_FACTOR> Bag(ref G_AVATAR_INFO avatar) =>
        avatar.mInventoryInfo.AsSpan(0, Math.Clamp(avatar.mInventoryInfoSize, 0, avatar.mInventoryInfo.Length));

    /// <returns>The first slot of the bag with such an item, or -1.</returns>
    public static int Find(ref G_AVATAR_INFO avatar, int index)
    {
        var bag = Bag(ref avatar);
        for (var i = 0; i < bag.Length; i++)
            if (bag[i].mIndex == index) return i;
        return -1;
    }

    /// <summary>Whether the bag has room for all of these, some slots being given up for them.</summary>
    public static bool HasRoomFor(ref G_AVATAR_INFO avatar, IEnumerable<ITEM_FACTOR> items, int freed = 0)
    {
        var needed = 0;
        foreach (var item in items) needed += FindPile(ref avatar, item) < 0 ? 1 : 0;
        return needed <= FreeSlots(ref avatar) + freed;
    }

    /// <returns>The slot with others of its kind onto which an item fits, or -1.</returns>
    static int FindPile(ref G_AVATAR_INFO avatar, in ITEM_FACTOR item)
    {
        if (!IsStacked(item.mIndex)) return -1;
        var bag = Bag(ref avatar);
        for (var i = 0; i < bag.Length; i++)
            if (bag[i].mIndex == item.mIndex && bag[i].mDuplication + item.mDuplication <= LargestStack) return i;
        return -1;
    }

    /// <summary>Puts an item into the bag: onto others of its kind, else into a free slot.</summary>
    /// <returns>The slot, or -1 when the bag has no room.</returns>
    public static int Put(ref G_AVATAR_INFO avatar, in ITEM_FACTOR item)
    {
        var bag = Bag(ref avatar);
        if (FindPile(ref avatar, item) is >= 0 and var pile)
        {
            bag[pile].mDuplication += item.mDuplication;
            return pile;
        }
        for (var i = 0; i < bag.Length; i++)
        {
            if (bag[i].mIndex != 0) continue;
            bag[i].Assign(item);
            return i;
        }
        return -1;
    }
}
