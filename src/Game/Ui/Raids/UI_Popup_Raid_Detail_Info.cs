/*
 * Shows the details of the item clicked in the auction list, which UI_Popup_Raid_Auction passes
 * on, and hides again on close.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Everything about a thing of the auction.</summary>
public sealed class UI_Popup_Raid_Detail_Info : Component
{
    public UIEquipmentInfo_new? Equipment;
    public Label? Lb_Amount;

    bool isPrepared;

    public void SetItemnfo(ITEM_FACTOR item)
    {
        // Initialize runs on the first opening only; later ones just replace the item's data.
        if (!isPrepared) Equipment?.Initialize();
        isPrepared = true;
        Object.Show();
        Equipment?.SetItemData_Market(true, item, item.Get_Atlas());
        SET_LABEL_FIXCOLOR(Lb_Amount, Format.Text("{0:n0}", item.mDuplication));
    }

    public void OnClickClose() => Object.Hide();
}
