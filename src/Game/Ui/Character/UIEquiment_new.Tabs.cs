/*
 * Sorts what the character carries under four tabs and switches between them. A click first stores
 * the tab and relights its button, then filters the list and, unless things are being marked for
 * sale, puts the details away. Reset and ShowFromBag go through the same two setters in the same
 * order.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The tabs over the things that the character carries.</summary>
public sealed partial class UIEquiment_new
{
    /// <summary>
    /// The range takes only what the arms above it leave, so 8 gives Jewellery, while -1 and 15
    /// give Others.
    /// </summary>
    static int TabOf(int place) => place switch
    {
        5 or 12 => Weapons,
        1 or 2 or 4 or 6 => Armour,
        >= 0 and <= 14 => Jewellery,
        _ => Others,
    };

    /// <param name="button">One whose name has the tab's number in it, from 1.</param>
    public void OnClickInvenTypeButton(SceneObject button)
    {
        var tab = InventoryTabs.TabOf(button);
        if (tab == currInvenTypeButtonIndex || ItemThrowAwayInfo is { IsSelling: true }) return;     // another tab forgets what is marked
        Click();
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        StatMinimum?.Reset();
        if (IsSelling) ItemThrowAwayInfo!.Reset();
        else equipmentItemInfo?.OnClickExit();
    }

    void SetInvenTypeButton(int index)
    {
        currInvenTypeButtonIndex = index;
        InventoryTabs.Light(index, Img_InvenTypeButton, LB_InvenTypeButton);
        SET_ACTIVE_GAMEOBJECT(index != Others, ItemThrowAwayInfo?.EqualItemCheckObj);
    }

    void SetInvenTypeScrollList(int index)
    {
        // The list filters by a place of the equipment, so each tab sends one that TabOf would map
        // back to it.
        ItemScrollView?.SetCurrSelectItemTypeSort(index switch { Weapons => 5, Armour => 2, Jewellery => 8, _ => 15 });
        if (IsSelling) return;
        if (equipmentItemInfo is { Object.IsActive: true }) equipmentItemInfo.OnInvenUseItem(0);
        SET_ACTIVE_GAMEOBJECT(false, UnEquipMentButton);
    }
}
