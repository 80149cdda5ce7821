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
    bool isOpen;

    public static IAPManager Instance => Lasting.Get(ref mInstance, "IAP_MANAGER");

    public void Initialize()
    {
        if (!isOpen) Platform.Store.Open([.. products.Select(static entry => entry.Product)], this);
    }

    void IStoreListener.StoreOpened() => isOpen = true;

    void IStoreListener.StoreFailed(string reason)
    {
        Log.Warning($"The store does not open: {reason}");
        CallAfter(SecondsBetweenTries, Initialize);
    }

    /// <summary>What is not confirmed, the store delivers again at the next start, or gives the money back.</summary>
    void IStoreListener.Bought(StoreProduct product, string receipt)
    {
        if (Input.IsPhone && purchase(product, TokenIn(receipt))) Platform.Store.Confirm(product);
    }

    void IStoreListener.BuyingFailed(StoreProduct product, PurchaseFailure reason) =>
        Log.Warning($"Buying {product.Id} failed: {reason}");

    /// <param name="token">The store's proof of the payment. It goes into no log and no error.</param>
    /// <returns>Whether the purchase is safe here.</returns>
    static bool purchase(StoreProduct product, string token)
    {
        var known = Array.Find(products, entry => entry.Product.Id == product.Id);
        if (known.Product is null) Log.Warning($"The store sold {product.Id}, which the game does not know");
        else if (token == "") Log.Warning($"The store sold {product.Id} without a proof of payment");
        else return S01_GLOBAL_OBJECT.Instance.KeepPurchase(known.Gold, product.Id, token);
        return false;
    }

    /// <summary>The receipt is JSON with a text of JSON in it, twice over. Empty when it is anything else.</summary>
    static string TokenIn(string receipt) => TextIn(TextIn(TextIn(receipt, "Payload"), "json"), "purchaseToken");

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
