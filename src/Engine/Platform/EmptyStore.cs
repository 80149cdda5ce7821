/*
 * Answers through Inbox.Post instead of calling the listener directly, and each purchase ends as
 * StoreUnavailable.
 */
namespace Vantor.Engine;

/// <summary>A desktop's store: it opens, and has nothing to sell.</summary>
sealed class EmptyStore : IStore
{
    IStoreListener? listener;

    public void Open(IReadOnlyList<StoreProduct> products, IStoreListener listener)
    {
        this.listener = listener;
        Inbox.Post(listener.StoreOpened);
    }

    public StoreProduct? Find(string id) => null;

    /// <summary>
    /// The listener is read when the posted action runs; without one, nobody is told.
    /// </summary>
    public void Buy(StoreProduct product) =>
        Inbox.Post(() => listener?.BuyingFailed(product, PurchaseFailure.StoreUnavailable));

    public void Confirm(StoreProduct product) { }
}
