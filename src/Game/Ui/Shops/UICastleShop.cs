namespace Vantor.Game;

/// <summary>Sells to a castle's guild what helps to hold it, and its dress.</summary>
public sealed class UICastleShop : Component
{
    public UIShopSilverBuyPopup? BuySilverPopup;

    /// <summary>The popup for all goods, also those that cost silver.</summary>
    public UIShopGoldBuyPopup? BuyGoldPopup;

    public UICastleShopScrollView? ScrollView;

    protected override void Enabled() => Listen(BCMsgID.UI_CASTLE_SHOP_CLICK_ITEM, OnClick_BuyItem);

    public void Initialize()
    {
        BuyGoldPopup?.Init();
        BuySilverPopup?.Init();
    }

    public void Open()
    {
        Object.Show();
        UpdateUI();
    }

    public void UpdateUI() => ScrollView?.SetShopItemInfo();

    void OnClick_BuyItem(int index, SHOP_CASTLE_DATA itemInfo, bool isImpossibleBuy, Atlas uiAtlas)
    {
        if (!isImpossibleBuy) BuyGoldPopup?.ActivatePopup(index, itemInfo, uiAtlas);
    }

    /// <summary>Says how a purchase ended, and asks how the guild is now.</summary>
    public void ServerBuySuccess(int result, int itemIdx)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(result == 0 ? 10339 : 10340);
        if (result != 0) return;
        BuyGoldPopup?.Onclick_Close();
        S02_NETWORK_OBJECT.Instance.T_GUILD_SEARCH(UtilitySetting.CurrentAvatar.mGuildName, 1, 0);
    }
}
