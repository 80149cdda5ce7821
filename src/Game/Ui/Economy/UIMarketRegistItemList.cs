using System.Globalization;
using static Vantor.Game.UIMarketRegistPopup;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the player has laid out, and what he gets for what was sold. One button fetches all of it, one offer after the other.</summary>
public sealed class UIMarketRegistItemList : Component
{
    const int Sold = 3, Proceeds = -1;

    public SceneObject? Obj_EmptyRegistList;
    public Label? Lb_RegistAmount, Lb_total_balance_accounts;
    public ScrollView? ScrollView_Regist;
    public UIMarketItem?[] Arr_MarketItem = [];

    int calculateCount;

    /// <summary>Whether the server was busy with something else, and is asked again.</summary>
    bool isSearchDue;

    /// <summary>The player's own offers; none as long as the server has told only of others'.</summary>
    internal List<MARKET_ITEMINFO> Listings => Network.HoldsOwnOffers ? Network.ListMarketItemInfo : [];

    List<MARKET_ITEMINFO> SoldOnes => Listings.FindAll(static offer => offer.mState == Sold);

    public void Init(UIMarketRegistTab owner) { }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_MARKET_SEARCHRESULT, Server_SearchResult);
        Listen(BCMsgID.SERVER_R_MARKETCOLLECT_COMPLETE, Server_Collect_Complete);
        Listen(BCMsgID.SERVER_R_MARKETCOLLECT_FAIL, Server_MarketCollectFail);
    }

    protected override void Step()
    {
        if (isSearchDue) Search();
    }

    public void OpenTab()
    {
        ShowCount(Listings.Count);
        Search();
    }

    /// <returns>False when it has to wait.</returns>
    internal bool Search()
    {
        const int own = 2;
        isSearchDue = !Network.T_MARKET_SEARCH(own, 0, 0, 0, 0, 0, 0, 0);
        return !isSearchDue;
    }

    void ShowCount(int count) => SET_LABEL_FIXCOLOR(Lb_RegistAmount, VynStringTable.Get(10894, count, MostOffers));

    public void Server_SearchResult()
    {
        if (!Network.HoldsOwnOffers) return;
        SetTotalGoldCount();
        ShowCount(Listings.Count);
        Obj_EmptyRegistList?.IsActive = Listings.Count == 0;
        for (var i = 0; i < Arr_MarketItem.Length; i++)
        {
            Arr_MarketItem[i]?.Object.IsActive = i < Listings.Count;
            if (i < Listings.Count)
                Arr_MarketItem[i]?.SetItem_Regist(Listings[i], S03_DATA_OBJECT.Instance.GetItemAtlas(Listings[i].mItemFactor.mIndex),
                    Listings[i].mState == Sold);
        }
        ScrollView_Regist?.Rewind();
    }

    /// <summary>Shows what the player gets. A tenth of the price stays with the market.</summary>
    public void SetTotalGoldCount()
    {
        var total = SoldOnes.Sum(static offer => (long)offer.mGoldMoney - (int)(offer.mGoldMoney * 0.1f));
        SET_LABEL(Lb_total_balance_accounts, total.ToString(CultureInfo.InvariantCulture), Color.White);
    }

    // ---- fetching the money ----

    public void OnClick_AllCalculate()
    {
        var sold = SoldOnes;
        var gold = CurrentAvatar.mGoldMoney + sold.Sum(static offer => (long)(offer.mGoldMoney * 0.9f));
        var silver = CurrentAvatar.mInventorySilverMoney + sold.Sum(static offer => (long)(offer.mSilverMoney * 0.9f));
        if (silver > LIMIT_SILVER_AMOUNT || gold > LIMIT_SILVER_AMOUNT)
        {
            Tell(10898);                                                     // the purse cannot hold so much
            return;
        }
        if (sold.Count == 0) Tell(10899);                                    // nothing was sold yet
        else if (Network.T_MARKET_COLLECT(sold[0].mMarketInfoIndex, Proceeds))
        {
            calculateCount = 0;                                              // a second press in between must not begin anew
            ShowCount(Listings.Count);
        }
        else Tell(10897);                                                    // one moment
    }

    /// <param name="inventoryIdx">Where something came back to the bag, or that money was fetched.</param>
    public void Server_Collect_Complete(int inventoryIdx)
    {
        if (inventoryIdx == Proceeds)
        {
            var sold = SoldOnes;                                             // the list stays as it is until all is fetched
            calculateCount++;
            if (calculateCount < sold.Count)
            {
                if (!Network.T_MARKET_COLLECT(sold[calculateCount].mMarketInfoIndex, Proceeds)) Tell(10897);
                return;
            }
            Tell(10896);                                                     // the money is yours
            ShowCount(Listings.Count - calculateCount);
            calculateCount = 0;
        }
        else
        {
            Tell(10895);                                                     // it is back in your bag
            if (Listings.Count == 1) ShowCount(0);
        }
        BroadCastMessenger.Broadcast(BCMsgID.UI_MARKETINVEN_UPDATE);
        Refresh();
    }

    public void Server_MarketCollectFail() => Refresh();

    void Refresh()
    {
        if (!Search()) Log.Info("Server_Collect_Complte 검색 실패.");
    }

    static void Tell([TextId] int text) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(text), Color.White);
}
