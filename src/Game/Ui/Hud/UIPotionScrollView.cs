/*
 * Fills the cells of a list with the potions that the bag panel reports. Initialize looks up that
 * panel and hands the list its two callbacks, which supply the number of cells and the content of
 * each. The selection is not stored here; it is only drawn on the rows that the list holds.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The potions of the bag, to lay one of them at hand. Behind them lie as many free places as the bag has slots.</summary>
public sealed class UIPotionScrollView : Component
{
    const int FreePlace = 1, Potion = 2;         // kinds of cells
    const int Consumable = 1;                    // a kind of thing

    public UIListView ListView = new() { E_UI_DetilType = GlobalEnumList.E_UI_DETAIL_TYPE.E_INVEN_USE_ITEM_REGISTRATION };
    public Atlas? Atlas;

    UIInven? uiInvenPanel;

    public void Initialize()
    {
        // The panel is looked up three parents above; without it each cell within the bag's size
        // becomes a free place.
        uiInvenPanel = Object.Parent?.Parent?.Parent?.Get<UIInven>();
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (OnGetItemCount, OnUpdateItem);
        ListView.Init(0);
    }

    public int OnGetItemCount() => CurrentAvatar.mInventoryInfoSize;

    public void OnUpdateItem(int index, SceneObject row)
    {
        if (ListView.E_UI_DetilType != GlobalEnumList.E_UI_DETAIL_TYPE.E_INVEN_USE_ITEM_REGISTRATION
            || row.Get<UIInvenItem>() is not { } cell) return;
        var potion = index < OnGetItemCount() ? uiInvenPanel?.GetCurrPotionItemData(index) : null;
        // A consumable is shown with its data. A null inside the bag's size becomes a FreePlace;
        // the rest keep the kind Potion, but with -1 for item, slot and amount.
        if (potion is not null && S03_DATA_OBJECT.Instance.GET_EQUIP_INFO_2_WITH_ITEM_DATA(potion.InvenItemSlotItemIndex) == Consumable)
            cell.SetItemData(index, Potion, potion.InvenItemSlotItemIndex, potion.InvenItemSlotIndex, potion.Amount, Atlas, false, false, false,
                null);
        else
            cell.SetItemData(index, potion is null && index < OnGetItemCount() ? FreePlace : Potion, -1, -1, -1, null, false, false, false, null);
    }

    public void Reset()
    {
        ListView.Refresh(0);
        OnCurrSelectItem(-1);
    }

    public void OnCurrSelectItem(int index)
    {
        foreach (var row in ListView.GetList()) row.m_GameObject?.Get<UIInvenItem>()?.SetActiveSelectSpr(row.m_Index == index);
    }
}
