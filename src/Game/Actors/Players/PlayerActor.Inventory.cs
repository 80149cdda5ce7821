namespace Vantor.Game;

/// <summary>What the player's own character can still carry.</summary>
public sealed partial class PlayerActor
{
    public bool CHECK_INVENTORY_SPACE(in ITEM_FACTOR tITEM_FACTOR)
    {
        const int silver = 1, mostSilver = 2_000_000_000, fullStack = 1000;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        var (item, count) = (tITEM_FACTOR.mIndex, tITEM_FACTOR.mDuplication);
        if (item == silver) return unchecked(avatar.mInventorySilverMoney + count) is >= 1 and <= mostSilver;
        var canStack = !Tables.CHECK_EQUIP_ITEM_INDEX(item);
        foreach (ref readonly var slot in UtilitySetting.OpenSlots)
            if (slot.mIndex == 0 || canStack && slot.mIndex == item && slot.mDuplication + count is >= 2 and < fullStack) return true;
        return false;
    }

    /// <summary>Whether a soul animal is out, which collects things itself.</summary>
    public bool IsAnimalValid() => mAnimalActor.Exists();
}
