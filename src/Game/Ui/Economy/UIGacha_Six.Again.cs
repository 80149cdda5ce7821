using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>All places at once, and more boxes of the same stack, one by one or by themselves.</summary>
public sealed partial class UIGacha_Six
{
    public Button? autoGachaBtn;
    public Label? autoGachaLabel;

    /// <summary>The text that is shown while boxes open by themselves.</summary>
    public Label? autoProgressLabel;

    public SceneObject? retryButtonObj;
    public Label? leftBoxAmountLabel;

    bool autoProgress, isAutoOpen;

    /// <summary>The thing that lies now where the box lay.</summary>
    ITEM_FACTOR UsedSlot => CurrentAvatar.mInventoryInfo.ElementAtOrDefault(invenSlotIndex);

    /// <summary>Whether there is another such box: where the last one lay, one of its finds may lie now.</summary>
    bool HasMore => UsedSlot.mIndex == openitemIndex;

    void refresh_ReOpenButton()
    {
        SET_LABEL_FIXCOLOR(leftBoxAmountLabel, VynStringTable.Get(10548, UsedSlot.mDuplication));
        SET_ACTIVE_GAMEOBJECT(HasMore, leftBoxAmountLabel);
        retryButtonObj?.IsActive = HasMore;
        rootBtn?.Get<Grid>()?.ArrangeSoon();
    }

    void refresh_AutoProgressUI()
    {
        if (autoGachaBtn?.Clicked.Entries is [var tap, ..])
            tap.Method = autoProgress ? nameof(OnClick_CancelAutoProgress) : nameof(OnClick_AutoProgress);
        SET_LABEL_FIXCOLOR(autoGachaLabel, VynStringTable.Get(autoProgress ? 10549 : 10550));        // stop, or open all
        SET_ACTIVE_GAMEOBJECT(!needShowOpenAnim && HasMore, autoGachaBtn);
        SET_ACTIVE_GAMEOBJECT(!needShowOpenAnim && HasMore, leftBoxAmountLabel);
        SET_ACTIVE_GAMEOBJECT(autoProgress, autoProgressLabel);
    }

    public void OnClick_ShowAllItem()
    {
        if (!needShowOpenAnim && !isAutoOpen) StartRoutine(AutoOpenItem());
    }

    /// <summary>Opens what is still closed, the door after a moment of its own.</summary>
    IEnumerator<Wait> AutoOpenItem()
    {
        isAutoOpen = true;
        yield return Wait.Seconds(0.5f);
        for (var place = 0; place < Places; place++)
        {
            if ((openInfoFlag & 1 << place) != 0) continue;
            openItem(place);
            yield return Wait.Seconds(place == Door - 1 ? 1 : 0.15f);
        }
    }

    public void OnClick_AutoProgress()
    {
        if (!HasRoom() || !HasMore) return;
        autoProgress = true;
        refresh_AutoProgressUI();
        StopRoutine(nameof(AutoOpenItem));                               // the player may have begun to open all
        StartRoutine(openedBoxAmount < Places ? AutoOpenItem() : waitJobDone());
    }

    static bool HasRoom()
    {
        if (CheckEmptyInventorySlot(Places)) return true;
        Global.SHOW_MESSAGE_2(VynStringTable.Get(10477), Color.White);                               // the bag is full
        return false;
    }

    public void OnClick_CancelAutoProgress()
    {
        autoProgress = false;
        refresh_AutoProgressUI();
        StopRoutine(nameof(AutoOpenItem));
        StopRoutine(nameof(AutoReOpenBox));
        StopRoutine(nameof(RepeatReOpenBox));
        isAutoOpen = false;
    }

    IEnumerator<Wait> waitJobDone()
    {
        yield return Wait.Frame;
        set_ReOpenBox();
    }

    IEnumerator<Wait> AutoReOpenBox()
    {
        yield return Wait.Seconds(3);
        set_ReOpenBox();
    }

    /// <summary>Opens the next box, once the door has had time to show the best find.</summary>
    public void OnClick_ReOpenBox()
    {
        const float lengthsOfDoor = 2.5f;
        if (autoProgress) Global.SHOW_MESSAGE_2(VynStringTable.Get(10547), Color.White);             // they open by themselves
        else if (openedBoxAmount >= Places && openAnim?[DoorOpens] is not { NormalizedTime: < lengthsOfDoor }) set_ReOpenBox();
    }

    void set_ReOpenBox()
    {
        if (!HasRoom() || !HasMore)
        {
            if (autoProgress) OnClick_CancelAutoProgress();
        }
        else if (S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(invenSlotIndex, -1, -1))
        {
            PREV_USE_ITEM_INDEX = openitemIndex;
            Init();
            ActiveMarkIcon(true);
        }
        else if (autoProgress) StartRoutine(RepeatReOpenBox());
    }

    /// <summary>Opens the next box as soon as nothing else is still being answered.</summary>
    IEnumerator<Wait> RepeatReOpenBox()
    {
        yield return Wait.Seconds(1);
        set_ReOpenBox();
    }
}
