namespace Vantor.PracticeServer;

/// <summary>What the character drinks from the two keys that are always at hand.</summary>
sealed partial class Player
{
    const float SecondsBetweenPotions = 2.5f;        // the client waits for 3

    double nextLifePotion;

    public void Handle(in UseItemHotkeyRequest request)
    {
        if (request.Slot < 1 || request.Slot > Info.mItemHotkeyInfo.Length || Self.Life <= 0) return;
        var item = Info.mItemHotkeyInfo[request.Slot - 1];
        if (item == 0 || Items.Find(ref Info, item) is not (>= 0 and var slot) || !Drink(item)) return;
        Take(ItemChange.UsedFromKey, slot);
        Tell(new UseItemHotkeyAnswer { Slot = request.Slot });
        TellHealth();
    }

    /// <returns>Whether it is a potion, and time for one.</returns>
    bool Drink(int item)
    {
        var (kind, worth) = (Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(item), Tables.GET_POTION_TYPE_2_WITH_ITEM_DATA(item));
        var (mostLife, mostMana) = (Self.Look.mLifeInfo[0], Self.Look.mManaInfo[0]);
        var (life, mana) = kind switch
        {
            1 => (worth, 0),
            2 => (mostLife * worth / 100, 0),
            3 => (0, worth),
            4 => (0, mostMana * worth / 100),
            5 => (mostLife * worth / 100, mostMana * worth / 100),
            _ => (0, 0),
        };
        if (life + mana == 0 || life > 0 && Zone.Clock < nextLifePotion) return false;
        if (life > 0) nextLifePotion = Zone.Clock + SecondsBetweenPotions;
        (Self.Life, Self.Mana) = (Math.Min(mostLife, Self.Life + life), Math.Min(mostMana, Self.Mana + mana));
        return true;
    }

    /// <summary>Takes things out of a slot of the bag.</summary>
    /// <param name="change">Why, as the client knows it.</param>
    void Take(int change, int slot, int count = 1)
    {
        ref var item = ref Info.mInventoryInfo[slot];
        if (item.mDuplication > count) item.mDuplication -= count;
        else item = Items.None();
        TellSlot(change, slot);
    }
}
