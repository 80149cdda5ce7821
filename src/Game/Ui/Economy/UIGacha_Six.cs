using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A cabinet with six finds: five lie in drawers, which open in any order, the best one behind the door, which opens after them. What
/// shows on a place tells whether a great find is there.
/// </summary>
public sealed partial class UIGacha_Six : Component
{
    const int Places = 6, Door = 5, None = -1;
    const int GreatGrade = 4, FromBox = 2;
    const int OpeningSound = 422, DrawerSound = 423, DoorSound = 424;
    const string Opening = "UIGacha_Six_anim", DoorOpens = "UIGacha_Six_OpenDoor";

    /// <summary>The end of a sprite's name for the dark cabinet.</summary>
    const string OfDarkCabinet = "_51";

    public ClipPlayer? openAnim;
    public Sprite?[] arrDecoSpr = [];

    /// <summary>Light around the cabinet, and around the dark one.</summary>
    public SceneObject?[] itemOpenFX = [];

    public BoxCollider?[] coverColliders = [];

    /// <summary>The hints on the drawers.</summary>
    public Sprite?[] gachaInfos = [];

    public Sprite?[] doorColor = [];
    public SceneObject?[] coverEffects = [];

    /// <summary>The halves of the door, each at its parent's origin while it is closed.</summary>
    public SceneObject?[] doors = [];

    /// <summary>The finds. Each stands in a panel of its own, which hides it until its place is open.</summary>
    public UIInvenItem?[] results = [];

    public Label?[] resultNames = [];

    /// <summary>The fronts of the drawers.</summary>
    public Sprite?[] slotMarkSprite = [];

    public SceneObject? finalEffect;

    /// <summary>The object that is shown when all places are open.</summary>
    public SceneObject? rootBtn;

    /// <summary>The button that opens what is still closed.</summary>
    public SceneObject? ShowAll;

    readonly bool[] SoundCheckButtons = new bool[Places];
    List<ITEM_FACTOR> gachaItems = [];
    int openitemIndex = None, invenSlotIndex, openInfoFlag, openedBoxAmount;
    bool needShowOpenAnim = true;

    protected override void Enabled() => Listen(BCMsgID.UI_GACHA_ITEM_OPEN, refresh_OpenItem);

    void Init()
    {
        gachaItems = [];
        rootBtn?.Hide();
        ShowAll?.Hide();
        (openedBoxAmount, openInfoFlag, isAutoOpen) = (0, 0, false);
        foreach (var result in results) Show(result, isVisible: false);
        foreach (var effect in coverEffects) effect?.Hide();
        finalEffect?.Hide();
        openAnim?.Stop();
        if (openAnim?[Opening] is { } clip) clip.Time = 0;
        foreach (var door in doors) door?.LocalPosition = Vector3.Zero;
    }

    static void Show(UIInvenItem? result, bool isVisible) => result?.Object.GetAbove<Panel>()?.Alpha = isVisible ? 1 : 0;

    public void Set_OpenBoxItemIndex(int itemIndex)
    {
        openitemIndex = itemIndex;
        var isDark = itemIndex == BoxNumber.DarkCabinet;
        for (var i = 0; i < itemOpenFX.Length; i++) itemOpenFX[i]?.IsActive = i == 1 == isDark;
        foreach (var sprite in arrDecoSpr)
            if (sprite.Exists() && sprite.SpriteName.Contains(OfDarkCabinet, StringComparison.Ordinal) != isDark)
                sprite.SpriteName = isDark ? sprite.SpriteName + OfDarkCabinet
                    : sprite.SpriteName.Replace(OfDarkCabinet, "", StringComparison.Ordinal);
    }

    /// <param name="useSlotIndex">Where the box lies, if there are more.</param>
    public void SetResultInfo(List<ITEM_FACTOR> items, int useSlotIndex)
    {
        if (items.Count != Places) return;
        (openedBoxAmount, invenSlotIndex) = (0, useSlotIndex);
        gachaItems = ShuffleItems(items);
        refresh_ReOpenButton();
        refresh_AutoProgressUI();
        refresh_GachaItemInfo();
        PlayGachaAni();
    }

    /// <summary>Mixes the finds: the best one comes last, the others lie in any order.</summary>
    static List<ITEM_FACTOR> ShuffleItems(List<ITEM_FACTOR> items)
    {
        List<ITEM_FACTOR> sorted = [.. items.OrderBy(static item => GetItemGrade(item.mIndex))], shuffled = [];
        while (sorted.Count > 1)
        {
            var drawn = Random.Shared.Next(sorted.Count - 1);
            shuffled.Add(sorted[drawn]);
            sorted.RemoveAt(drawn);
        }
        return [.. shuffled, .. sorted];
    }

    void refresh_GachaItemInfo()
    {
        var plain = openitemIndex switch
        {
            BoxNumber.DarkCabinet => "UI_icon_gacha_icon03",
            BoxNumber.Cabinet or BoxNumber.OldCabinet => "UI_icon_gacha_icon",
            _ => "",
        };
        for (var i = 0; i < gachaInfos.Length; i++) gachaInfos[i]?.SpriteName = IsGreat(i) ? "UI_icon_gacha_icon02" : plain;
        foreach (var light in doorColor) light?.SpriteName = IsGreat(Door) ? "UI_img_doorlight01" : "UI_img_doorlight";
        Array.Clear(SoundCheckButtons);
    }

    bool IsGreat(int place) => GetItemGrade(gachaItems[place].mIndex) == GreatGrade;

    // ---- the cabinet appears ----

    void PlayGachaAni()
    {
        if (autoProgress)
        {
            StopRoutine(nameof(AutoOpenItem));
            isAutoOpen = false;
            OnClick_OpenAniSkip();
            StartRoutine(AutoOpenItem());
        }
        else if (!needShowOpenAnim) OnClick_OpenAniSkip();
        else
        {
            ActiveCoverCol(false);
            ActiveMarkIcon(true);
            StopRoutine(nameof(GachaOpen));
            StartRoutine(GachaOpen());
        }
    }

    void ActiveCoverCol(bool isEnabled)
    {
        foreach (var cover in coverColliders) SET_ENABLE_BOXCOLLIDER(isEnabled, cover);
    }

    void ActiveMarkIcon(bool isVisible)
    {
        for (var i = 0; i < slotMarkSprite.Length; i++) ActiveMarkIcon(i, isVisible);
    }

    void ActiveMarkIcon(int index, bool isVisible) => slotMarkSprite.ElementAtOrDefault(index)?.Alpha = isVisible ? 1 : 0;

    IEnumerator<Wait> GachaOpen()
    {
        openAnim?.Play(Opening);
        if (openAnim?[Opening] is { } clip) clip.Time = 0.02f;           // its very beginning is how the cabinet waits for the next box
        openAnim?.Sample();
        Global.PLAY_UI_EFFECT_SOUND2(OpeningSound);
        yield return Wait.Seconds(openAnim?.LengthOf(Opening) ?? 0);
        OnClick_OpenAniSkip();
    }

    /// <summary>Shows the cabinet at once, ready to be opened.</summary>
    public void OnClick_OpenAniSkip()
    {
        StopRoutine(nameof(GachaOpen));
        openAnim?.Stop();
        if (openAnim?[Opening] is { } clip) clip.NormalizedTime = 1;
        ShowAll?.IsActive = !autoProgress;
        if (!needShowOpenAnim) return;
        needShowOpenAnim = false;
        ActiveCoverCol(true);
        refresh_ReOpenButton();
        refresh_AutoProgressUI();
    }

    // ---- the player opens it ----

    /// <param name="place">An object with the number of the place in its name.</param>
    public void OnClick_ItemCover(SceneObject place)
    {
        if (!autoProgress && place.Name.IndexOfAny(['0', '1', '2', '3', '4', '5']) is >= 0 and var digit) openItem(place.Name[digit] - '0');
    }

    void openItem(int slotIndex)
    {
        if (slotIndex >= gachaItems.Count || slotIndex == Door && openedBoxAmount < Door) return;
        if (slotIndex == Door) openAnim?.Play(DoorOpens);
        if (!SoundCheckButtons[slotIndex]) Global.PLAY_UI_EFFECT_SOUND2(slotIndex == Door ? DoorSound : DrawerSound);
        SoundCheckButtons[slotIndex] = true;
        if ((openInfoFlag & 1 << slotIndex) != 0) return;
        openInfoFlag |= 1 << slotIndex;

        var item = gachaItems[slotIndex];
        if (IsGreat(slotIndex) && Check_IsEquipmentItem(item.mIndex)) S02_NETWORK_OBJECT.Instance.T_NEWS(FromBox, item.mIndex, 0, 0, 0);
        var result = results.ElementAtOrDefault(slotIndex);
        result?.SetItemData_New(None, None, None, item, S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false, false, false,
            item.mDuplication, null);
        SET_LABEL_FIXCOLOR(resultNames.ElementAtOrDefault(slotIndex), S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        Show(result, isVisible: true);
        if (slotIndex != Door)
        {
            coverEffects.ElementAtOrDefault(slotIndex)?.Show();
            ActiveMarkIcon(slotIndex, false);
        }
        refresh_OpenItem();
    }

    void refresh_OpenItem()
    {
        if (++openedBoxAmount != Places) return;
        rootBtn?.Show();
        ShowAll?.Hide();
        if (!autoProgress) return;
        if (HasMore) StartRoutine(AutoReOpenBox());
        else OnClick_CancelAutoProgress();
    }

    public void OnClick_Close()
    {
        Init();
        ActiveMarkIcon(true);
        SET_ACTIVE_GAMEOBJECT(false, autoGachaBtn);
        Object.Hide();
        OnClick_CancelAutoProgress();
        needShowOpenAnim = true;
        if (!HasMore) UIController.Screen<UICharacterPanel>()?.OnExit_ItemInfoPopup();
    }
}
