using System.Text.Json;

namespace Vantor.PracticeServer;

/// <summary>
/// Stands in for the platform's store and takes no money. What it sold it remembers until the game has confirmed it; the next start
/// delivers the rest.
/// </summary>
public sealed class PracticeStore(StoreMood mood = StoreMood.Sell) : IStore
{
    const string StoredSales = "PRACTICE_STORE";

    sealed record Sale(string Product, string Token);

    IReadOnlyList<StoreProduct> goods = [];
    IStoreListener? listener;

    public StoreMood Mood { get; set; } = mood;

    /// <summary>The purchases that were paid for and not confirmed.</summary>
    static List<Sale> Sales
    {
        get => Runtime.Secrets.Get(StoredSales) is not "" and var kept ? JsonSerializer.Deserialize<List<Sale>>(kept)! : [];
        set => Runtime.Secrets.Set(StoredSales, value.Count == 0 ? "" : JsonSerializer.Serialize(value));
    }

    public void Open(IReadOnlyList<StoreProduct> products, IStoreListener listener) => Runtime.Inbox.Post(() =>
    {
        if (Mood == StoreMood.Closed)
        {
            listener.StoreFailed("it is closed");
            return;
        }
        (this.listener, goods) = (listener, [.. products.Select(static product => product with { IsAvailable = true })]);
        listener.StoreOpened();
        foreach (var sale in Sales) Deliver(sale);
    });

    public StoreProduct? Find(string id) => goods.FirstOrDefault(product => product.Id == id);

    public void Buy(StoreProduct product) => Runtime.Inbox.Post(() =>
    {
        if (Refusal(product) is { } refusal)
        {
            listener!.BuyingFailed(product, refusal);
            return;
        }
        var sale = new Sale(product.Id, $"practice-{Guid.NewGuid()}");
        Sales = [.. Sales, sale];
        Runtime.Inbox.Post(() => Deliver(sale));         // a moment later: the program may end in between
    });

    PurchaseFailure? Refusal(StoreProduct product) => Mood switch
    {
        StoreMood.Decline => PurchaseFailure.Declined,
        StoreMood.Cancel => PurchaseFailure.Cancelled,
        _ => Sales.Exists(sale => sale.Product == product.Id) ? PurchaseFailure.Duplicate : null,
    };

    void Deliver(Sale sale) => listener!.Bought(Find(sale.Product) ?? new(sale.Product, sale.Product), ReceiptOf(sale.Token));

    /// <summary>A receipt as stores write them: texts of JSON within each other.</summary>
    static string ReceiptOf(string token) => Wrap("Payload", Wrap("json", Wrap("purchaseToken", token)));

    static string Wrap(string name, string text) => JsonSerializer.Serialize(new Dictionary<string, string> { [name] = text });

    public void Confirm(StoreProduct product) => Sales = [.. Sales.Where(sale => sale.Product != product.Id)];
}
