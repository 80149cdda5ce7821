namespace Vantor.Game;

/// <summary>What others sell: a filter, what it finds, and the popup in which one buys.</summary>
public sealed class UIMarketBuyTab : Component
{
    public UIMarketBuyPopup? BuyPopup;
    public UIMarketItemList? SearchItemList;
    public UIMarketSearchFilter? SearchFilter;

    UIMarketPage? ownerManager;

    public void Init(UIMarketPage owner)
    {
        ownerManager = owner;
        BuyPopup?.Init(this);
        SearchItemList?.Init(this);
        SearchFilter?.Init();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MARKET_SEARCHITEM_CLICK, Open_BuyPopup);
        Listen(BCMsgID.SERVER_R_MARKET_BUY, Server_MarketBuy);
    }

    public void OpenPage() => BuyPopup?.Object.Hide();

    public void Reset() => BuyPopup?.Object.Hide();

    public void OpenTab()
    {
        Object.Show();
        SearchFilter?.Reset();
    }

    public void Open_BuyPopup(MARKET_ITEMINFO item)
    {
        BuyPopup?.Object.Show();
        BuyPopup?.SetBuyInfo(item, ownerManager?.MarketOpenType ?? MARKET_OPENTYPE.MAINMENU);
    }

    /// <summary>Shows what came of buying, and searches the market anew, as the offer that was bought is gone.</summary>
    public void Server_MarketBuy(int result)
    {
        BuyPopup?.OnClickClose();
        SearchFilter?.OnClickSearch();
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(result switch
        {
            0 => 10832,                                              // it is yours
            1 => 10833,                                              // it is gone
            2 => 10834,                                              // too little money
            3 => 10835,                                              // the bag is full
            _ => 10831,                                              // it did not work
        }), Color.White);
    }
}
