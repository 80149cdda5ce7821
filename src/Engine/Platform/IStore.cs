namespace Vantor.Engine;

/// <summary>Something that is sold for real money.</summary>
/// <param name="Id">The program's own name for it.</param>
/// <param name="IdInStore">The name that the platform's store knows it by.</param>
public sealed record StoreProduct(string Id, string IdInStore)
{
    public bool IsAvailable { get; init; }
}

public enum PurchaseFailure
{
    StoreUnavailable, AnotherIsPending, ProductUnavailable, InvalidSignature, Cancelled, Declined, Duplicate, Unknown,
}

/// <summary>Hears the store's answers, between frames.</summary>
public interface IStoreListener
{
    void StoreOpened();

    void StoreFailed(string reason);

    /// <param name="receipt">JSON, in the store's own form.</param>
    void Bought(StoreProduct product, string receipt);

    void BuyingFailed(StoreProduct product, PurchaseFailure reason);
}

/// <summary>The platform's store.</summary>
public interface IStore
{
    void Open(IReadOnlyList<StoreProduct> products, IStoreListener listener);

    /// <summary>The product as the open store knows it, or null.</summary>
    StoreProduct? Find(string id);

    void Buy(StoreProduct product);

    /// <summary>Tells the store that the buyer has received what was bought.</summary>
    void Confirm(StoreProduct product);
}
