namespace Vantor.Game;

/// <summary>The purchase that the player is making: he is asked first, then the store takes over.</summary>
public sealed partial class IAPManager
{
    /// <summary>The entry of the gold shop that is being bought; -1 for none.</summary>
    public int CurrBuyItemShopIndex { get; private set; } = -1;

    /// <summary>The entry in the gold shop as the server described it.</summary>
    public SHOP_GOLD_FACTOR CurrShopfactor { get; private set; }

    /// <summary>The code of the way to pay that the player has chosen; empty where the store asks for it.</summary>
    public string MyCardBuillingType { get; set; } = "";

    public void Reset() => (CurrBuyItemShopIndex, CurrShopfactor, MyCardBuillingType) = (-1, default, "");

    /// <summary>Asks the player whether he wants to buy something for real money. One purchase is handed over before the next one begins.</summary>
    public void BuyIAPItem(SHOP_GOLD_FACTOR shopfactor)
    {
        if (S01_GLOBAL_OBJECT.Instance.HasPurchaseToSend) return;
        (CurrBuyItemShopIndex, CurrShopfactor) = (shopfactor.mShopIndex, shopfactor);
        UIController.Instance?.SetActiveBuyGoldMoneyConfirmPopup(shopfactor.mShopIndex, Buy, Cancel);

        void Buy()
        {
            ClosePopup();
            if (PaidGoods.Find(shopfactor.mShopIndex) is { } article) BuyProductID(article.Id);
            else Reset();
        }

        void Cancel()
        {
            Reset();
            ClosePopup();
        }
    }

    /// <summary>Asks the store for a product. It answers later, but what it cannot sell is said at once.</summary>
    void BuyProductID(string productId)
    {
        if (!IsInitialized)
        {
            Log.Detail("BuyProductID FAIL. Not initialized.");
            Fail(productId, PurchaseFailure.StoreUnavailable);
        }
        else if (Platform.Store.Find(productId) is { IsAvailable: true } product)
        {
            Log.Detail($"Purchasing product asychronously: '{productId}'");
            Platform.Store.Buy(product);
        }
        else
        {
            Log.Detail("BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
            Fail(productId, PurchaseFailure.ProductUnavailable);
        }
    }

    void Fail(string product, PurchaseFailure reason)
    {
        Log.Warning($"Buying {product} failed: {reason}");
        Reset();
        UIController.Instance?.SetActiveGoldBuyFailedResultPopup((int)reason, OnPurchaseFailConfirmCallback);
    }

    public void OnPurchaseFailConfirmCallback() => ClosePopup();

    /// <summary>Closes the popup. Whoever bought something while he lay dead is asked again how he wants to rise.</summary>
    static void ClosePopup()
    {
        UIController.Instance?.ClearPopup();
        UIController.Instance?.DeadPopupReopen();
    }
}
