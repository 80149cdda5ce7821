/*
 * Shows how many safe attempts an item has left and asks the server to use a stone that renews
 * them. RegistItem stores the slot and writes the count; OnClick_Reset sends the request and sets
 * IsBusy. Success comes through result(), a refusal through OnUsed, and IsBusy ties both to the
 * request.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Gives a thing new safe attempts to be improved.</summary>
public sealed partial class UIChar_ImproveCountReset : SmallAnvilPanel
{
    public Label? panelTitleLabel, currentLeftLabel, progressLabel;

    /// <summary>
    /// None as the slot means that nothing is registered yet, and setItemData then writes nothing.
    /// </summary>
    SELECT_ITEM_DATA selectItemData = new(None, equip: false);

    public void initialize() => Reset(0);

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_IMPROVE_COUNT_RESET, result);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnUsed);
        Listen(BCMsgID.UI_DEAD, () => setActivate(false));
        base.Enabled();
    }

    /// <param name="count">How many attempts are safe.</param>
    public void Reset(int count)
    {
        Write(panelTitleLabel, 10427);
        Write(currentLeftLabel, 10428, count);
        Write(progressLabel, 10429);
    }

    public void RegistItem(int slot, bool isWorn)
    {
        Reset(0);
        selectItemData = new(slot, isWorn);
        setItemData();
    }

    public void setItemData()
    {
        if (selectItemData.itemSlotIndex != None) Reset(GET_SELECT_ITEM_FACTOR(selectItemData).Get_LeftSafeImproveCount());
    }

    public void OnClick_Reset()
    {
        if (IsBusy) return;
        var (slot, isWorn) = (selectItemData.itemSlotIndex, selectItemData.isEquip);
        var stone = Get_InventoryInfoSlotIndex([1127, 1122]);
        if (stone < 0) Refuse(10430);                                                                // no stone for it
        else
        {
            S01_GLOBAL_OBJECT.Instance.Click();
            // Only one of the last two arguments names a slot: worn slot 3 is sent as (stone,
            // None, 3).
            IsBusy = S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(stone, isWorn ? None : slot, isWorn ? slot : None);
        }
    }

    /// <summary>Takes the answer, which only tells of a refusal: the changed thing comes before it.</summary>
    public void OnUsed(int result)
    {
        if (result != 0) IsBusy = false;
    }

    public void result()
    {
        // A notice without a pending request is ignored.
        if (IsBusy) StartRoutine(Shine(selectItemData.isEquip));
    }
}
