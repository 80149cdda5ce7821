using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>More boxes of the same kind: one by one, or all by themselves until there is none left or no room.</summary>
public sealed partial class UIGacha
{
    public Button? autoGachaBtn;
    public Label? autoGachaLabel;

    /// <summary>The text that is shown while boxes open by themselves.</summary>
    public Label? autoProgressLabel;

    bool autoProgress;

    /// <summary>Shows how many boxes are left, and whether one more can be opened.</summary>
    void SetButton()
    {
        var left = Get_inventoryItemTotalAmount(ItemIndex);
        SET_LABEL_FIXCOLOR(RemainCount, VynStringTable.Get(10548, left));
        SET_ACTIVE_GAMEOBJECT(left > 0, RemainCount);
        Btn_Retry?.IsActive = left > 0;
        Btn_Root?.Get<Grid>()?.ArrangeSoon();
        if (left < 1) invenSlotIndex = 0;
    }

    void refresh_AutoGachaInfo()
    {
        if (autoGachaBtn?.Clicked.Entries is [var tap, ..]) tap.Method = autoProgress ? nameof(OnClick_CancelAutoGacha) : nameof(OnClick_AutoGacha);
        SET_LABEL_FIXCOLOR(autoGachaLabel, VynStringTable.Get(autoProgress ? 10549 : 10550));        // stop, or open all
        var isOffered = ItemIndex != 0 && (IsShown(Result) || IsShown(oneItemResult)) && Get_inventoryItemTotalAmount(ItemIndex) > 0;
        SET_ACTIVE_GAMEOBJECT(isOffered, autoGachaBtn);
        SET_ACTIVE_GAMEOBJECT(isOffered, autoGachaLabel);
        SET_ACTIVE_GAMEOBJECT(isOffered, RemainCount);
        SET_ACTIVE_GAMEOBJECT(ItemIndex != 0 && autoProgress, autoProgressLabel);
    }

    public void OnClick_AutoGacha()
    {
        autoProgress = true;
        refresh_AutoGachaInfo();
        foreach (var (panel, cards) in (ReadOnlySpan<(UIGachaResult?, int)>)[(Result, 3), (oneItemResult, 1)])
        {
            if (panel is not { finishAnim: true }) continue;
            if (opened_ItemCount >= cards) set_ReOpenBox();
            else panel.AllItemOpen();
            return;
        }
        StartRoutine(AutoOpenItem());
    }

    public void OnClick_CancelAutoGacha()
    {
        autoProgress = false;
        refresh_AutoGachaInfo();
        StopRoutine(nameof(AutoOpenItem));
        StopRoutine(nameof(AutoReOpenBox));
    }

    /// <summary>Turns the cards as soon as all of them lie there.</summary>
    IEnumerator<Wait> AutoOpenItem()
    {
        yield return Wait.Seconds(2.5f);
        if ((IsShown(Result) ? Result : oneItemResult) is not { } panel) yield break;
        yield return Wait.Until(() => panel.finishAnim);
        panel.AllItemOpen();
    }

    IEnumerator<Wait> AutoReOpenBox()
    {
        yield return Wait.Seconds(1);
        set_ReOpenBox();
    }

    public void OnRetryOpenBox()
    {
        if (autoProgress) Global.SHOW_MESSAGE_2(VynStringTable.Get(10547), Color.White);             // they open by themselves
        else set_ReOpenBox();
    }

    void set_ReOpenBox()
    {
        if (!CheckEmptyInventorySlot(maxItemCount))
        {
            Global.SHOW_MESSAGE_2(VynStringTable.Get(10477), Color.White);                           // the bag is full
            if (autoProgress) OnClick_CancelAutoGacha();
            return;
        }
        if (CurrentAvatar.mInventoryInfo.ElementAtOrDefault(invenSlotIndex).mIndex != ItemIndex)
            invenSlotIndex = Get_InventoryInfoSlotIndex(ItemIndex);
        if (invenSlotIndex < 0) return;
        if (S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(invenSlotIndex, -1, -1))
        {
            Init();
            PREV_USE_ITEM_INDEX = ItemIndex;
        }
        else if (autoProgress) StartRoutine(AutoReOpenBox());            // something else is still being answered
    }
}
