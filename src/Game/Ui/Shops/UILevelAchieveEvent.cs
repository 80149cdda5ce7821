using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Whoever rises while the level event runs has points, and exchanges them here for gear, recipes and other things.</summary>
public sealed class UILevelAchieveEvent : UIObj
{
    const int Click = 3, LevelEventShop = 4, NoPage = 28;

    public Label? currentPointLabel;
    public UILevelAchieveScrollView? levelAchieveScrollView;

    /// <summary>The tabs: equipment, recipes, other things.</summary>
    public List<Toggle?> toggles = [];

    public UIEquipmentInfo_new? itemInfo;

    /// <summary>The reward that the player is asked about; empty when he is not.</summary>
    LEVEL_EVENT_DATA exchangeItem;

    public override void Initialize(int depth)
    {
        itemInfo?.Initialize();
        base.Initialize(depth);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CLICK_LEVEL_ACHIEVE_POINT_EXCHANGE, ExchangeMsgPopup);
        Listen(BCMsgID.UI_CLICK_LEVEL_ACHIEVE_SHOW_ITEM, ShowExchangeItemInfo);
        Listen(BCMsgID.UI_REFRESH_AMOUNT_EVENT_POINT, refresh_Point);
        Listen(BCMsgID.UI_DEAD, DeActivateUI);
    }

    public override void ActivateUI()
    {
        reset(0);
        setactivate(true);
        base.ActivateUI();
    }

    public override void DeActivateUI()
    {
        setactivate(false);
        base.DeActivateUI();
    }

    public void reset(int sortType)
    {
        itemInfo?.OnClickExit();
        levelAchieveScrollView?.sortIndex = sortType;
        levelAchieveScrollView?.Initialize();
        exchangeItem = default;
        for (var i = 0; i < toggles.Count; i++) toggles[i]?.IsOn = i == sortType;
        refresh_Point();
    }

    public void refresh_Point()
    {
        var points = CurrentAvatar.mLevelEventState == 1 ? Math.Max(0, CurrentAvatar.mLevelEventPoint) : 0;
        SET_LABEL_FIXCOLOR(currentPointLabel, points.ToString(CultureInfo.InvariantCulture));
    }

    /// <param name="button">Its name is the number of what it lists.</param>
    public void OnClick_SubType(SceneObject button)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (int.TryParse(button.Name, CultureInfo.InvariantCulture, out var sort)) reset(sort);
    }

    public void OnClick_ClosePopup()
    {
        DeActivateUI();
        UIController.Screen<UIMainMenu>()?.SetMenuPage(NoPage, 0, 0, 0, 0);
    }

    // ---- exchanging ----

    void ExchangeMsgPopup(LEVEL_EVENT_DATA reward)
    {
        exchangeItem = reward;
        UIController.Instance?.SetActive_EventExchangePopup(VynStringTable.Get(10792, reward.mBuyCost), onConfirm_ExchangeEventCallback,
            onCancel_ExchangeEventCallback);
    }

    /// <summary>
    /// Exchanges points for the reward. The question stays until the request is out. Who meanwhile looked at something else has no question any more.
    /// </summary>
    public void onConfirm_ExchangeEventCallback()
    {
        if (exchangeItem.mIndex == 0) UIController.Instance?.ClearPopup();
        // no room
        else if (Get_InventoryEmptySlotIndex(exchangeItem.mItemIndex, exchangeItem.mBuyCount) is not (>= 0 and var slot))
            Global.SHOW_MESSAGE_1(10793);
        else if (S02_NETWORK_OBJECT.Instance.T_SHOP_TO_INVENTORY(LevelEventShop, exchangeItem.mIndex, 1, slot)) onCancel_ExchangeEventCallback();
    }

    public void onCancel_ExchangeEventCallback()
    {
        exchangeItem = default;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Instance?.ClearPopup();
    }

    void ShowExchangeItemInfo(LEVEL_EVENT_DATA reward)
    {
        var item = new ITEM_FACTOR();
        item.Initialize();
        (item.mIndex, item.mImprove, item.mDuplication) = (reward.mItemIndex, reward.mItemImprove, reward.mBuyCount);
        itemInfo?.SetActivate(true, item, S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex));
        itemInfo?.Set_AllBtnLcokState(true);
        SET_ACTIVE_GAMEOBJECT(false, itemInfo?.EquipMentingLabel);       // nobody wears it yet
    }
}
