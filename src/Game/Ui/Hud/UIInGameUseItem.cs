using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The two potions at hand: one for life, one for mana.</summary>
public sealed class UIInGameUseItem : Component
{
    const int LifePotion = 2, ManaPotion = 4;    // kinds of the item table

    public UIItemHotBtn?[] ItemHotkeyBtns = [];
    public UISecondaryWeaponSet? uiSecondaryWeaponSet;

    // The potions that the buttons show. A confirmed use lowers the amount at once, before the inventory follows.
    int currHpAmount, currHpIndex, currMpAmount, currMpIndex;

    protected override void Enabled()
    {
        ClosePotionPopups();
        Listen(BCMsgID.SERVER_R_UPDATE_POTION_DATA, Server_R_UpdatePotionData);
        Listen(BCMsgID.SERVER_R_SETITEMHOTKEY, (int _, int _) => InitializeSetData());       // the panel for the choice may be closed by now
        Listen(BCMsgID.SERVER_R_RECIPE_COMBINE, (int _, int _) => InitializeSetData());      // it brings a whole new bag
        InitializeSetData();                                             // a window may have hidden the buttons while the bag changed
    }

    public void InitializeSetData()
    {
        initialize();
        foreach (var button in ItemHotkeyBtns) button?.Init();
    }

    void initialize()
    {
        for (var i = 0; i < ItemHotkeyBtns.Length; i++) ShowPotion(i);
        uiSecondaryWeaponSet?.Initialize();
    }

    int ShowPotion(int button)
    {
        var item = CurrentAvatar.mItemHotkeyInfo[button];
        var amount = Get_inventoryItemTotalAmount(item);
        if (button == 0) (currHpIndex, currHpAmount) = (item, amount);
        else (currMpIndex, currMpAmount) = (item, amount);
        ItemHotkeyBtns[button]?.SetHotKeyItem(item > 0, item, amount);
        return item;
    }

    /// <summary>Called when a potion was drunk.</summary>
    /// <param name="sortIndex">1 for life, 2 for mana.</param>
    public void Reset(int sortIndex)
    {
        if (sortIndex == 1) ItemHotkeyBtns.ElementAtOrDefault(0)?.Reset(--currHpAmount, currHpIndex);
        else ItemHotkeyBtns.ElementAtOrDefault(sortIndex - 1)?.Reset(--currMpAmount, currMpIndex);
    }

    /// <summary>Called when the inventory holds another number of a potion than before.</summary>
    public void Server_R_UpdatePotionData(int potionType, int potionItemIndex)
    {
        var button = potionType switch { LifePotion => 0, ManaPotion => 1, _ => -1 };
        if (button >= 0 && button < ItemHotkeyBtns.Length && CurrentAvatar.mItemHotkeyInfo[button] == potionItemIndex) ShowPotion(button);
    }

    public void SetEnable(bool isEnable)
    {
        foreach (var button in ItemHotkeyBtns) button?.SetEnable(isEnable);
    }

    public void ClosePotionPopups()
    {
        foreach (var button in ItemHotkeyBtns) button?.OnClickCloseChangePotion();
    }

    /// <param name="slotIndex">From 1 on.</param>
    public void Use(int slotIndex)
    {
        var potion = CurrentAvatar.mItemHotkeyInfo[slotIndex - 1];
        var slot = Get_InventoryInfoSlotIndex(potion);
        ItemHotkeyBtns.ElementAtOrDefault(slotIndex - 1)?.UseItem(slot < 0 ? -1 : CurrentAvatar.mInventoryInfo[slot].mDuplication);
    }
}
