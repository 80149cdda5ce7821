using System.Text.Json;

namespace Vantor.Game;

/// <summary>
/// Opens the platform's store, where the game's goods are sold for real money. What was paid for is left with the global
/// object, to be told to the game server.
/// </summary>
public sealed partial class IAPManager : Component, IStoreListener
{
    const float SecondsBetweenTries = 30;

    static IAPManager? mInstance;
    bool IsInitialized { get; set; }

    /// <summary>The last product that was paid for and is safe here.</summary>
    public StoreProduct? CurrBuyProduct { get; private set; }

    public static IAPManager Instance => Lasting.Get(ref mInstance, "IAP_MANAGER");

    public void Initialize()
    {
        Reset();
        InitializePurchasing();
    }

    void InitializePurchasing()
    {
        if (!IsInitialized) Platform.Store.Open([.. PaidGoods.Articles.Select(ProductOf)], this);
    }

    /// <summary>The product of the store for an article. Stores know them by the game's own names, but for one.</summary>
    static StoreProduct ProductOf(PaidGoods.Article article) =>
        new(article.Id, article.Id == "goldmoney_100" && Platform.Kind == PlatformKind.Apple ? "qor_" + article.Id : article.Id);

    void IStoreListener.StoreOpened()
    {
        IsInitialized = true;
        Log.Detail("OnInitialized: PASS");
    }

    void IStoreListener.StoreFailed(string reason)
    {
        Log.Warning($"The store does not open: {reason}");
        CallAfter(SecondsBetweenTries, InitializePurchasing);
    }

    /// <summary>
    /// Keeps what was bought, and then confirms it: what is not confirmed, the store delivers again at the next start, or gives the money back.
    /// </summary>
    void IStoreListener.Bought(StoreProduct product, string receipt)
    {
        CurrBuyProduct = purchase(product, getPurchaseToken(receipt)) ? product : null;
        OnConfirmIAP();
    }

    public void OnConfirmIAP()
    {
        if (IsInitialized && CurrBuyProduct is not null) Platform.Store.Confirm(CurrBuyProduct);
    }

    void IStoreListener.BuyingFailed(StoreProduct product, PurchaseFailure reason) => Fail(product.IdInStore, reason);

    /// <param name="token">The store's proof of the payment. It goes into no log and no error.</param>
    /// <returns>Whether the purchase is safe here.</returns>
    bool purchase(StoreProduct product, string token)
    {
        if (PaidGoods.Find(product.Id) is { } article && token != "")
            return S01_GLOBAL_OBJECT.Instance.KeepPurchase(article.IsGold ? article.Amount : 0, article.Id, token);
        if (PaidGoods.Find(product.Id) is null) Log.Detail($"ProcessPurchase: FAIL. Unrecognized product: '{product.Id}'");
        Fail(product.Id, PurchaseFailure.ProductUnavailable);
        return false;
    }

    /// <summary>The proof in a receipt, which is JSON with a text of JSON in it, twice over. Empty when it is anything else.</summary>
    static string getPurchaseToken(string receipt) => TextIn(TextIn(TextIn(receipt, "Payload"), "json"), "purchaseToken");

    static string TextIn(string json, string name)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return document.RootElement.ValueKind == JsonValueKind.Object && document.RootElement.TryGetProperty(name, out var value)
                && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) { return ""; }      // its text would show what stood there
    }
}
