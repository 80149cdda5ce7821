using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Raises the finest pieces with dragon balls: the player chooses one, sees what it costs, and tries his luck. Who fails has lost the balls,
/// never the piece.
/// </summary>
public sealed partial class UISinItemUpgrade : UIObj
{
    const int None = -1, Necklace = 3;                   // a slot, a part of the equipment
    const string Work = "UI_3_Upgrade", Outcome = "UI_3_Upgrade_result";

    static readonly Color amber = Color.FromBytes(255, 209, 120, 255);

    public UISinItemUpgradeScrollView? upgradeAbleItemScrollView;

    /// <summary>The clips of the three scenes: the work, and how it may end.</summary>
    public ClipPlayer? animUpgrade, animResult, animFailResult;

    public SceneObject? dragonBallDimmed;
    public Label? dragonBallAmount;

    /// <summary>The text of how much of its improvement the piece would keep, if not all.</summary>
    public Label? LossLabel;

    public UIInvenItem? upgradeitem;
    public Label? afterName;
    public ItemInfoSlot? iteminfo;
    public SceneObject? retryDimmed;
    public UIInvenItem? resultitem;
    public SceneObject? btnOk, btnRetry;
    public UIInvenItem? failResultitem;
    public SceneObject? failRetryDimmed;

    /// <summary>The sprite of the word that tells of a failure, in the player's language.</summary>
    public Sprite? FailureWord;

    int invenItemSlotIndex = None, haveDragonBallCount;

    /// <summary>Whether an attempt goes on, from the request until its outcome was shown.</summary>
    bool processing;

    bool isAwaiting;

    public ITEM_FACTOR InvenItem => GET_SELECT_ITEM_FACTOR(invenItemSlotIndex, isEquip: false);

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_DEAD, Leave);                  // it would lie over the way back to life
        Listen(BCMsgID.UI_SIN_UPGRADE, OnClick_RegistItem);
        Listen(BCMsgID.UI_SIN_UPGRADE_RESULT, (Action<int, ITEM_FACTOR>)Set_Result);
        Listen(BCMsgID.UI_SIN_UPGRADE_FAIL_RESULT, Set_Sin3Fail);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnAnswered);
    }

    public void Reset()
    {
        upgradeAbleItemScrollView?.Initialize();
        upgradeAbleItemScrollView?.refresh_ListView();
    }

    public override void ActivateUI()
    {
        setactivate(true);
        FailureWord?.Atlas = Tables.GetTextAtlas();
        (processing, isAwaiting) = (false, false);
        BeginAnew();
    }

    public override void DeActivateUI() => setactivate(false);

    /// <summary>Begins with nothing chosen.</summary>
    void BeginAnew()
    {
        invenItemSlotIndex = None;
        InitAnim();
        iteminfo?.SetData(0);
        refresh_DragonballInfo();
        ShowChosen();
        upgradeAbleItemScrollView?.FindCanUpgradeItem();
    }

    void ShowChosen()
    {
        const int nowhere = -2;
        var (item, isChosen) = (InvenItem, invenItemSlotIndex != None);
        upgradeitem?.SetItemData(None, None, isChosen ? item.mIndex : None, isChosen ? invenItemSlotIndex : nowhere, isChosen ? 1 : None,
            isChosen ? Tables.GetItemAtlas(item.mIndex) : null, false, false, false, isChosen ? item.mSocketInfo : null);
        SET_ACTIVE_GAMEOBJECT(isChosen, upgradeitem);
        SET_LABEL_FIXCOLOR(LossLabel, VynStringTable.Get(604629, MAX_LIMIT_IMPROVE_3SIN_SET * EHANCE_MULTIPLE_VALUE));
        SET_ACTIVE_GAMEOBJECT(isChosen && item.mImprove > MAX_LIMIT_IMPROVE_3SIN_SET && Check_CanSinUpgradeItem(ref item), LossLabel);
    }

    public void InitAnim()
    {
        Rewind(animUpgrade, Work);
        Rewind(animResult, Outcome);
        Rewind(animFailResult, Outcome);
        ShowScene(animUpgrade);
    }

    static void Rewind(ClipPlayer? scene, string clip)
    {
        if (!scene.Exists()) return;
        scene.Object.Show();
        scene.Play(clip);
        scene.Sample();
        scene.Stop();
    }

    void ShowScene(ClipPlayer? shown)
    {
        foreach (var scene in (ReadOnlySpan<ClipPlayer?>)[animUpgrade, animResult, animFailResult]) SET_ACTIVE_GAMEOBJECT(scene == shown, scene);
    }

    public void refresh_DragonballInfo()
    {
        haveDragonBallCount = GetRecipeSubstitutes(1515).Sum(Get_inventoryItemTotalAmount);
        var need = invenItemSlotIndex == None ? 0 : Get_RequireDragonBall(InvenItem);
        var isShort = haveDragonBallCount < Math.Max(need, 1);
        SET_LABEL(dragonBallAmount, need == 0 ? $"{haveDragonBallCount}" : $"{need}/{haveDragonBallCount}",
            isShort && need > 0 ? Color.White : amber);
        SET_ACTIVE_GAMEOBJECT(isShort, dragonBallDimmed);
        SET_ACTIVE_GAMEOBJECT(haveDragonBallCount < 1, retryDimmed);
        SET_ACTIVE_GAMEOBJECT(haveDragonBallCount < 1, failRetryDimmed);
    }

    /// <summary>Chooses a piece. Also leads back from a result: its button for another try would mean a thing that nobody sees.</summary>
    public void OnClick_RegistItem(int row, int inventorySlot)
    {
        if (processing) return;
        invenItemSlotIndex = inventorySlot;
        InitAnim();
        upgradeAbleItemScrollView?.OnCurrSelectItem(row, inventorySlot);
        ShowChosen();
        refresh_DragonballInfo();
    }

    // ---- the attempt ----

    public void OnClick_ItemUpgrade()
    {
        const int slots = 300;
        if (invenItemSlotIndex == None || processing) return;
        var item = InvenItem;
        var mayHaveJewels = Check_CanCapUpgradeItem(ref item) || Check_CanPetJewelUpgradeItem(ref item);
        if (GetCurrInventoryCount() >= slots) Refuse(10477);                 // the bag is full
        else if (haveDragonBallCount < Get_RequireDragonBall(item)) Refuse(12012);       // too few dragon balls
        else if (!mayHaveJewels && Array.Exists(item.mSocketInfo, static jewel => jewel != 0)) Refuse(12013);     // jewels in it
        else if (!CanBeUpgraded(ref item) || IsFinest(item)) Refuse(12014);       // nothing comes after it
        else
        {
            Global.Click();
            processing = isAwaiting = S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(invenItemSlotIndex, -1, -1);
        }
    }

    static void Refuse([TextId] int reason) => Global.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);

    /// <summary>Ends the answer. Success has come before it, and failure follows at once; else the server has refused.</summary>
    void OnAnswered(int result)
    {
        if (isAwaiting && result != 0) processing = isAwaiting = false;
    }

    public void Set_Result(int inventorySlot, ITEM_FACTOR item)
    {
        const float besideRetry = -141.7f;
        if (!isAwaiting) return;
        isAwaiting = false;
        invenItemSlotIndex = inventorySlot;
        Show(resultitem, item);
        SET_LABEL_FIXCOLOR(afterName, Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        iteminfo?.ResetData(0, item.mIndex, item.mImprove, item.mImproveSafeDate, item.mMelt, item.mExperience, 1, inventorySlot, -1, false,
            item.mSocketInfo);
        StartRoutine(Process_Result(animResult));
        var isNecklace = Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) == Necklace;
        SET_ACTIVE_GAMEOBJECT(!isNecklace, btnRetry);
        if (btnOk is not null) btnOk.LocalPosition = btnOk.LocalPosition with { X = isNecklace ? 0 : besideRetry };
    }

    public void Set_Sin3Fail()
    {
        if (!isAwaiting) return;
        isAwaiting = false;
        Show(failResultitem, InvenItem);
        StartRoutine(Process_Result(animFailResult));
    }

    void Show(UIInvenItem? cell, in ITEM_FACTOR item) =>
        cell?.SetItemData(None, None, item.mIndex, invenItemSlotIndex, item.mDuplication, Tables.GetItemAtlas(item.mIndex), false, false,
            false, null);

    IEnumerator<Wait> Process_Result(ClipPlayer? outcome)
    {
        const int sound = 429;
        Global.PLAY_UI_EFFECT_SOUND2(sound);
        animUpgrade?.Play(Work);
        yield return Wait.Seconds(animUpgrade?.LengthOf(Work) ?? 0);
        upgradeAbleItemScrollView?.FindCanUpgradeItem();
        refresh_DragonballInfo();
        Rewind(animUpgrade, Work);
        ShowScene(outcome);
        outcome?.Play(Outcome);
        yield return Wait.Seconds(outcome?.LengthOf(Outcome) ?? 0);
        processing = false;
    }

    // ---- what follows ----

    public void OnClick_ReTry()
    {
        processing = false;
        if (haveDragonBallCount < Get_RequireDragonBall(InvenItem))
        {
            Refuse(12012);                                                   // too few dragon balls
            return;
        }
        iteminfo?.SetData(0);
        ShowChosen();
        InitAnim();
        OnClick_ItemUpgrade();
    }

    public void OnClick_Confirm()
    {
        Global.Click();
        processing = false;
        Reset();
        BeginAnew();
    }

    public void OnClick_Close()
    {
        if (processing) return;
        Global.Click();
        Leave();
    }

    void Leave()
    {
        DeActivateUI();
        UIController.Screen<UIMainMenu>()?.SetMenuClose();
    }
}
