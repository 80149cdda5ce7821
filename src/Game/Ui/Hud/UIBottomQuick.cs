/*
 * Ties one button to one item: its icon, the amount owned and its use. InitInfo chooses the item
 * but leaves the amount alone; that is written when the button is enabled and whenever a message
 * names the same item. A click sends the slot in which the item lies at that moment.
 */
using static Vantor.Game.ItemNumber;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A button that uses a thing of a siege.</summary>
public sealed class UIBottomQuick : Component
{
    public Sprite? bottomIcon;
    public Label? bottomAmount;

    int itemIndex;

    protected override void Enabled()
    {
        // Passing its own index gets through the filter in Refresh_Info, so the amount is renewed
        // each time the button appears.
        Refresh_Info(itemIndex);
        Listen(BCMsgID.SEND_USED_ITEM_INDEX, Refresh_Info);
        Listen(BCMsgID.UI_INVENTORY_UPDATE, Refresh_Info);
    }

    /// <summary>Fills the button. Each tribe has a flag of its own.</summary>
    public void InitInfo(int tIndex)
    {
        // Any of the flags is exchanged for that of the player's own tribe: tribe 2 gets
        // FirstStandard + 1. Other items keep their index.
        itemIndex = (tIndex, CurrentAvatar.GetTribe_Look()) switch
        {
            (>= FirstStandard and < FirstStandard + 3 or StandardOfVagabonds, >= 1 and <= 3 and var tribe) => FirstStandard + tribe - 1,
            (>= FirstStandard and < FirstStandard + 3 or StandardOfVagabonds, S15_GAME_DEF.Vagabond) => StandardOfVagabonds,
            _ => tIndex,
        };
        if (bottomIcon is { } icon) (icon.Atlas, icon.SpriteName) = (S03_DATA_OBJECT.Instance.GetItemAtlas(itemIndex), IconOfItem(itemIndex));
    }

    public void Active() => Object.Show();

    public void DeActive() => Object.Hide();

    public void Refresh_Info(int updateItem)
    {
        if (updateItem == itemIndex) SET_LABEL_FIXCOLOR(bottomAmount, $"{Get_inventoryItemTotalAmount(itemIndex)}");
    }

    public void OnClick_Quick()
    {
        if (!check_canUseItem()) return;
        if (Get_InventoryInfoSlotIndex(itemIndex) is not (>= 0 and var slot)) S01_GLOBAL_OBJECT.Instance.Refuse(11987);      // there is none
        else if (InGameManager.Instance?.Players[0] is { IsHeld: true }) S01_GLOBAL_OBJECT.Instance.Refuse(11988);
        else S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(slot, -1, -1);
    }

    /// <summary>
    /// Only things of a siege are put to the further check; others pass at once.
    /// </summary>
    bool check_canUseItem() => !ItemNumber.IsForSiege(itemIndex) || CheckCanUseInventoryItem(itemIndex);
}
