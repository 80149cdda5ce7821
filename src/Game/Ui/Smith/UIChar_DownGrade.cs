/*
 * Shows a piece of equipment beside the lower one it would become, and asks the server for the
 * change. RegistItem stores the item, its slot and whether it is worn, and setItemData writes the
 * labels. OnClick_MeltDown checks the slot once more and sends the request; onLevelDown takes the
 * answer. IsBusy links the two: it blocks a second click and lets an answer through only while a
 * request is pending.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Turns a piece of equipment back into the one before it in its line.</summary>
public sealed class UIChar_DownGrade : SmallAnvilPanel
{
    const int Done = 1;

    public Label? panelTitleLabelLabel, currentLimitLVLabel, currentMeltLVLabel, modiLimitLVLabel, modiMelLabel, toolTipLabel;

    int itemTaleID, itemSlotIndex, resultindex;
    bool isEquip;

    public void initialize() => Reset(None);

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_DOWN_GRADE_ITEM, onLevelDown);
        base.Enabled();
    }

    public void Reset(int itemIndex)
    {
        Write(panelTitleLabelLabel, 10406);
        setItemData(itemIndex);
        Write(toolTipLabel, 10407);
    }

    public void RegistItem(int itemIndex, int slot, bool isWorn)
    {
        Reset(None);
        (itemTaleID, itemSlotIndex, isEquip) = (itemIndex, slot, isWorn);
        // The three fields must be set first, because setItemData reads the melt value from the
        // stored slot and not from its argument.
        setItemData(itemIndex);
    }

    /// <summary>Shows what the thing is, and what it will be.</summary>
    public void setItemData(int itemIndex)
    {
        if (itemIndex == None) return;
        resultindex = Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(itemIndex);
        if (!Get_DownGradePosibleIndex(itemIndex))
        {
            Refuse(100596);                                                                          // nothing comes before it
            return;
        }
        var melt = GET_SELECT_ITEM_FACTOR(itemSlotIndex, isEquip).mMelt;
        var (level, next) = (LevelOf(itemIndex), LevelOf(resultindex));
        Write(currentLimitLVLabel, 10409, GetObjectLv(level), GetAvatarLevelDesc(level));
        Write(currentMeltLVLabel, 10410, melt);
        Write(modiLimitLVLabel, 10411, GetObjectLv(next), GetAvatarLevelDesc(next));
        Write(modiMelLabel, 10412, Get_MeltLimit(resultindex, melt));
    }

    public void OnClick_MeltDown()
    {
        if (IsBusy) return;
        var stone = Array.FindIndex(CurrentAvatar.mInventoryInfo, static item => item.mIndex is 1115 or 1147);
        // The slot is read again, since another item may lie there by now; the stored item number
        // must still match.
        if (GET_SELECT_ITEM_FACTOR(itemSlotIndex, isEquip).mIndex != itemTaleID || !Get_DownGradePosibleIndex(itemTaleID)) Refuse(100596);
        else if (stone < 0) Refuse(10452);                                                           // no stone for it
        else
        {
            S01_GLOBAL_OBJECT.Instance.Click();
            // A worn slot 4 is sent as (4, None), a bag slot 4 as (None, 4). The call's result
            // becomes IsBusy, so false leaves the button usable.
            IsBusy = S02_NETWORK_OBJECT.Instance.T_ITEM_LEVEL_DOWN(isEquip ? itemSlotIndex : None, isEquip ? None : itemSlotIndex, stone,
                None, None, None);
        }
    }

    public void onLevelDown(int result)
    {
        if (!IsBusy) return;
        // Success leaves IsBusy set here and hands over to Shine; other results free the panel at
        // once, and 0 and 2 add a message.
        if (result == Done) StartRoutine(Shine(isEquip));
        else
        {
            IsBusy = false;
            if (result is 0 or 2) Refuse(10408);                                                     // it stays as it is
        }
    }

    public bool Check_ObjActive() => Object.IsActive;
}
