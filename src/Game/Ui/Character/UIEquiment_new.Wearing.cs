using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Putting on and taking off what is selected.</summary>
public sealed partial class UIEquiment_new
{
    /// <summary>Despite its name: whether the character can <b>not</b> wear the thing.</summary>
    static bool getIsItemEquip(int ItemIndex) => PartOf(ItemIndex) != 1
        && (CurrentAvatar.mLevel < LevelOf(ItemIndex) || !UIEquipmentInfo_new.IsForTribe(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(ItemIndex)));

    public void possibleToEquipItemAction()
    {
        var item = GET_SELECT_ITEM_FACTOR(currInvenSlotIndex, isEquip: false).mIndex;
        if (!UIEquipmentInfo_new.CanWear(item)) return;
        Click();
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(currInvenSlotIndex, currSelectItemEquipInfoSlotIndex);
    }

    public void OnClickEquipMainWeapon() => possibleToEquipItemAction();

    public void OnClick_EquipSiegeCostume() => possibleToEquipItemAction();

    // Does nothing: whoever holds a castle wears its costume, and there is nothing to choose or to take off.
    public void OnSelectSiegeCostumeItem() { }
    public void OnClick_UnEquipSiegeCostume() { }
    public void changeMainEquipBtnLabel(int equipSlot) { }

    public void OnClickEquipSubWeapon()
    {
        if (currInvenSlotIndex < 0) return;
        var item = GET_SELECT_ITEM_FACTOR(currInvenSlotIndex, isEquip: false).mIndex;
        if (CurrentAvatar.mLevel < LevelOf(item)) Refuse(100389);            // too low a level
        else
        {
            Click();
            S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(currInvenSlotIndex, EquipSlot.SecondWeapon);
        }
    }

    public void OnClickUnEqupmentItem()
    {
        var place = currSelectItemEquipInfoSlotIndex;
        var free = GetEmptyInventoryIndex(0);
        if (!isCheckAnimationIdle()) Refuse(100391);                                                 // not while acting
        else if (UIEquipmentInfo_new.StaysOn(place)) Refuse(100540);                                 // only another one can take its place
        else if (free < 0) Refuse(100541);                                                           // the bag is full
        else if (place != -1)
        {
            Click();
            S02_NETWORK_OBJECT.Instance.T_EQUIP_TO_INVENTORY(place, free);
        }
    }

    static void Click() => S01_GLOBAL_OBJECT.Instance.Click();

    static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.Refuse(reason);
}
