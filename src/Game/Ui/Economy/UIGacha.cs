using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Opens a box before the player's eyes and deals what was in it as cards, which he turns himself.</summary>
public sealed partial class UIGacha : Component
{
    const string OpeningClip = "temp_gacha_openning";
    const int OpeningSound = 409, None = -1;

    /// <summary>The clips in which the box springs open, for three cards or for one.</summary>
    public ClipPlayer? OpenAnim, OpenAnimNew;

    public UIGachaResult? Result, oneItemResult;

    /// <summary>The box itself, which is seen as it opens.</summary>
    public Sprite?[] BoxBody = [], BoxLid = [];

    public Label? RemainCount;

    /// <summary>The object that is shown when every card is turned.</summary>
    public SceneObject? Btn_Root;

    public SceneObject? Btn_Retry;

    /// <summary>The button that turns what still lies face down.</summary>
    public SceneObject? TurnAll;

    readonly List<ItemInfo> itemInfoList = [];
    int ItemIndex, invenSlotIndex, opened_ItemCount, maxItemCount, soundIndex = None;

    /// <summary>What a card shows.</summary>
    public sealed record ItemInfo(int ItemIndex, Atlas? Atlas, int itemAmount);

    bool HoldsOne => CheckOneGacha(ItemIndex);

    protected override void Enabled() => Listen(BCMsgID.UI_GACHA_ITEM_OPEN, OpenItem);

    protected override void Disabled() => Init();

    public void Init()
    {
        opened_ItemCount = 0;
        OpenAnim?.Object.Hide();
        OpenAnimNew?.Object.Hide();
        foreach (var panel in (ReadOnlySpan<UIGachaResult?>)[Result, oneItemResult])
        {
            panel?.finishAnim = false;
            panel?.Object.Hide();
        }
        Btn_Root?.Hide();
        TurnAll?.Hide();
    }

    /// <param name="itemList">What was in the box. It is sorted afterwards, the best first.</param>
    /// <param name="invenIndex">Where the box lies, if there are more.</param>
    public void SetResultInfo(ref List<ITEM_FACTOR> itemList, int itemIndex, int invenIndex)
    {
        (ItemIndex, invenSlotIndex) = (itemIndex, invenIndex);
        itemList = SortItemList(itemList);
        Result?.resultBoxIndex = itemIndex;
        oneItemResult?.resultBoxIndex = itemIndex;
        itemInfoList.Clear();
        SetButton();
        refresh_AutoGachaInfo();
        foreach (var item in itemList) itemInfoList.Add(new(item.mIndex, Tables.GetItemAtlas(item.mIndex), item.mDuplication));
        if (itemInfoList.Count == 3 || HoldsOne && itemInfoList.Count > 0) PlayGachaOpen();
    }

    /// <summary>
    /// Sorts what was in the box, the best first; among equals, what is worn rather than what is used. What is alike stays in its order.
    /// </summary>
    static List<ITEM_FACTOR> SortItemList(List<ITEM_FACTOR> items) =>
        [.. items.OrderByDescending(static item => GetItemGrade(item.mIndex))
            .ThenByDescending(static item => SetItemSortPartsIndex(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item.mIndex)))];

    public static int SetItemSortPartsIndex(int itemType) => itemType switch
    {
        9 or >= 13 and <= 21 => 4,                                       // clothes and weapons
        10 or 11 => 3,                                                   // gloves and rings
        7 or 12 => 2,                                                    // necklaces and boots
        _ => 0,
    };

    // ---- the box opens ----

    void PlayGachaOpen()
    {
        ActiveCoverCol(false);
        StopRoutine(nameof(AutoOpenItem));
        StopRoutine(nameof(DirectionOpen));
        if (autoProgress)
        {
            OnClickSkip();
            StartRoutine(AutoOpenItem());
        }
        else StartRoutine(DirectionOpen());
    }

    void ActiveCoverCol(bool isEnabled)
    {
        foreach (var panel in (ReadOnlySpan<UIGachaResult?>)[Result, oneItemResult])
            foreach (var card in panel?.Items ?? []) card?.ActiveCoverCol(isEnabled);
    }

    IEnumerator<Wait> DirectionOpen()
    {
        Result?.Object.Hide();
        oneItemResult?.Object.Hide();
        soundIndex = Global.PLAY_UI_EFFECT_SOUND2(OpeningSound);
        if (Scene.Opening is { } opening)
        {
            foreach (var body in BoxBody) body?.SpriteName = $"Body{ItemIndex}";
            foreach (var lid in BoxLid) lid?.SpriteName = $"Lid{ItemIndex}";
            opening.Object.Show();
            opening.Play(OpeningClip);
            opening.Sample();                                            // else it would be seen for a moment as it was made
            yield return Wait.Seconds(opening.LengthOf(OpeningClip));
        }
        OnClickSkip();
    }

    /// <summary>The clip in which this box opens, and where its cards fall.</summary>
    (ClipPlayer? Opening, UIGachaResult? Panel, int Cards) Scene =>
        HoldsOne && OpenAnimNew.Exists() ? (OpenAnimNew, oneItemResult, 1) : (OpenAnim.OrNull(), Result, 3);

    /// <summary>Deals the cards at once.</summary>
    public void OnClickSkip()
    {
        ActiveCoverCol(false);
        StopOpeningSound();
        var (opening, panel, cards) = Scene;
        if (opening is null) return;
        StopRoutine(nameof(DirectionOpen));
        if (opening[OpeningClip] is { } clip) clip.NormalizedTime = 1;
        opening.Object.Hide();
        panel?.ResetItems();
        panel?.Object.Show();
        refresh_AutoGachaInfo();
        maxItemCount = cards;
        panel?.OpenItems(itemInfoList);
        StopRoutine(nameof(OfferToTurnAll));
        if (panel is not null) StartRoutine(OfferToTurnAll(panel));
    }

    void StopOpeningSound()
    {
        if (soundIndex != None) Global.STOP_UI_EFFECT_SOUND2(soundIndex);
        soundIndex = None;
    }

    // ---- the player turns the cards ----

    IEnumerator<Wait> OfferToTurnAll(UIGachaResult panel)
    {
        yield return Wait.Until(() => panel.finishAnim);
        TurnAll?.Show();
    }

    public void AllItemOpen() => (IsShown(Result) ? Result : oneItemResult)?.AllItemOpen();

    static bool IsShown(Component? panel) => panel.Exists() && panel.Object.IsActive;

    /// <summary>Turns one more card.</summary>
    void OpenItem()
    {
        if (++opened_ItemCount < maxItemCount) return;
        Btn_Root?.Show();
        TurnAll?.Hide();
        if (!autoProgress) return;
        if (Get_inventoryItemTotalAmount(ItemIndex) < 1) OnClick_CancelAutoGacha();
        else StartRoutine(AutoReOpenBox());
    }

    public void OnClose()
    {
        Init();
        StopOpeningSound();
        Object.Hide();
        OnClick_CancelAutoGacha();
        if (CurrentAvatar.mInventoryInfo.ElementAtOrDefault(invenSlotIndex).mIndex != ItemIndex)
            UIController.Screen<UICharacterPanel>()?.OnExit_ItemInfoPopup();
    }
}
