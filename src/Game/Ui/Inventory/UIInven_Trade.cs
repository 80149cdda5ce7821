using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the character has put aside: a few things and some silver, apart from its bag. The player opens a place, then touches what is to
/// lie there.
/// </summary>
public sealed class UIInven_Trade : UIObjContents
{
    const int Click = 3, None = -1;

    public UITradeScrollView_New? ScrollView;
    public List<Toggle?> SortTabs = [];
    public UIInven_TradeItemData?[] TradeDatas = [];
    public Label? BottomSilverMoneyLabel, BottomSilverMoneyValueLabel;
    public SceneObject? GetSilverMoneyBtn;
    public UIEquipmentInfo_new? EquipInfo;

    /// <summary>The object that covers the places while one of them waits for a thing.</summary>
    public SceneObject? BlockObj;

    public UIInven_Calculater? Calculater;

    int currSelectedTradeItemSlotIndex = None;

    bool isReadyTradeItemRegisterd => currSelectedTradeItemSlotIndex != None;

    public override void InitializeContents()
    {
        Calculater?.Initialize();
        EquipInfo?.Initialize();
        ScrollView?.Initialize();
        SET_LABEL(BottomSilverMoneyLabel, VynStringTable.Get(100313), Color.White);                  // silver put aside
        Refresh();
        base.InitializeContents();
    }

    /// <summary>Called when things have changed their place.</summary>
    public void UpdateTradeItem()
    {
        if (!Object.IsActive) return;                                    // the page is brought up to date when it is opened
        Calculater?.Reset();
        Refresh();
    }

    public override void Reset(int type) => Refresh();

    void Refresh()
    {
        currSelectedTradeItemSlotIndex = None;
        BlockObj?.Hide();
        EquipInfo?.Reset();
        ScrollView?.Reset_ScrollView();
        for (var i = 0; i < TradeDatas.Length; i++)
        {
            var item = CurrentAvatar.mTradeInfo[i];
            TradeDatas[i]?.Initialize(item, i, ScrollView?.Get_EquipIcon_Atals(item.mIndex));
        }
        SET_LABEL(BottomSilverMoneyValueLabel, Format.Text("{0:n0}", CurrentAvatar.mTradeSilverMoney), Color.FromBytes(255, 198, 2));
        GetSilverMoneyBtn?.IsActive = CurrentAvatar.mTradeSilverMoney > 0;
    }

    /// <summary>Turns to a sort. Both the tab that is left and the one that is chosen say so.</summary>
    public void TurnToSort(int sort)
    {
        if (SortTabs[sort] is not { IsOn: true }) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        ScrollView?.SetCurrSelectItemTypeSort(sort);
    }

    // ---- things ----

    /// <summary>Has a place wait for what the player touches next.</summary>
    public void SetOnRegisterItem(int currSelectTradeSlotIndex)
    {
        currSelectedTradeItemSlotIndex = currSelectTradeSlotIndex;
        ScrollView?.Reset_ScrollView();
        for (var i = 0; i < TradeDatas.Length; i++) TradeDatas[i]?.CurrSlotSelectSpr?.Object.IsActive = i == currSelectTradeSlotIndex;
        BlockObj?.Show();
    }

    public void OnSelectInvenItem(int currSelectItemIndex, int currSelectItemSlotIndex, int currSelectItemInvenSlotIndex, Atlas? atlas)
    {
        ScrollView?.OnCurrSelectItem(currSelectItemSlotIndex, currSelectItemInvenSlotIndex);
        if (isReadyTradeItemRegisterd && Calculater is { IsActivateCalculater: false } keypad)
            keypad.SetActivate(UIInven_Calculater.ToPutAside, true, currSelectItemIndex, currSelectItemInvenSlotIndex,
                currSelectedTradeItemSlotIndex);
    }

    public void OnClickCloseBlockObj()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Reset(0);
    }

    public void sendNetWorkTradeRegistrationItem(int inventorySlotIndex, int amount, int tradeInfoSlotIndex)
    {
        if (inventorySlotIndex >= 0 && amount >= 0 && tradeInfoSlotIndex >= 0)
            Network.T_INVENTORY_TO_TRADE(inventorySlotIndex, amount, tradeInfoSlotIndex);
    }

    // ---- silver ----

    public void OnClickTradeSilver()
    {
        if (Calculater is not { IsActivateCalculater: false } keypad) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        keypad.SetActivate(UIInven_Calculater.SilverToPutAside, true, None, None, 0);
    }

    /// <returns>Whether the server was asked.</returns>
    public bool SetTradeSilverInfoData(int silverAmount) => Network.T_INVENTORY_TO_TRADE(None, silverAmount, None);

    public void OnClickGetSilverMoney()
    {
        if (CurrentAvatar.mTradeSilverMoney < 1)
        {
            Global.Refuse(10745);                                        // there is none
            return;
        }
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Network.T_TRADE_TO_INVENTORY(None, CurrentAvatar.mTradeSilverMoney, None);
    }
}
