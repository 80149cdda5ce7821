using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Game;

/// <summary>
/// The purchases that the store was paid for and the game server has not handed out yet. Each is kept with its buyer until
/// that has happened, also over a restart, so that no player pays for nothing.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    /// <param name="Buyer">Empty when the store delivers what an earlier run was paid for: it goes to the next who enters the world.</param>
    /// <param name="Gold">To be credited; 0 for a purchase of something else.</param>
    /// <param name="Token">What the store gave for the money. It never goes into a log or an error.</param>
    sealed record Purchase(string Buyer, int Gold, string Product, string Token)
    {
        /// <summary>How often the game server refused the purchase since the program began.</summary>
        [JsonIgnore] public int Refusals { get; set; }

        /// <summary>Whether the purchase lets others go first until the character arrives somewhere, or until the program begins anew.</summary>
        [JsonIgnore] public bool IsPostponed { get; set; }

        public override string ToString() => $"{Product} of {Buyer}";
    }

    const int MostRefusals = 2;
    const string StoredPurchases = "IAP_PURCHASE_TOKEN";

    List<Purchase>? purchases;
    Purchase? sentPurchase;

    List<Purchase> Purchases => purchases ??= ReadPurchases();

    /// <summary>The oldest purchase of the character who plays.</summary>
    Purchase? NextPurchase => Purchases.Find(static purchase => !purchase.IsPostponed && (purchase.Buyer == "" || purchase.Buyer == CurrentName));

    /// <summary>The gold of the purchase that is next, 0 when it is something else, -1 when there is none.</summary>
    public int mBUY_GOLD_MONEY_SIZE => NextPurchase?.Gold ?? -1;
    public string mIAP_BUYER_AVATAR_NAME => NextPurchase?.Buyer ?? "";
    public string mBUY_PRODUCT_ID => NextPurchase?.Product ?? "";
    public string mBUY_PURCHASE_TOKEN => NextPurchase?.Token ?? "";

    /// <summary>Whether there is a purchase that the game server was not asked for since the character entered the world.</summary>
    public bool HasPurchaseToSend => sentPurchase is null && NextPurchase is not null;

    static string CurrentName => UtilitySetting.CurrentAvatar.mAvatarName ?? "";

    /// <summary>Keeps a purchase of the character who plays. The store may deliver the same one several times.</summary>
    /// <returns>Whether it is safe on the disk, so that the store may forget it.</returns>
    public bool KeepPurchase(int gold, string product, string token)
    {
        if (!Purchases.Exists(purchase => purchase.Token == token)) Purchases.Add(new(CurrentName, gold, product, token));
        return StorePurchases();
    }

    /// <summary>To be called when the request went out: nothing more is sent before the answer.</summary>
    public void PurchaseSent() => sentPurchase = NextPurchase;

    /// <summary>
    /// To be called with the game server's answer. A refused purchase is asked for once more when the character arrives somewhere.
    /// </summary>
    /// <param name="isReceived">The player has what he paid for.</param>
    /// <returns>The product that was asked for; null when it was none of these purchases.</returns>
    public string? PurchaseAnswered(bool isReceived)
    {
        if (sentPurchase is not { } sent) return null;
        sentPurchase = null;
        if (isReceived)
        {
            Purchases.Remove(sent);
            StorePurchases();
        }
        else (sent.Refusals, sent.IsPostponed) = (sent.Refusals + 1, true);
        return sent.Product;
    }

    /// <summary>To be called when the own character enters the world: what got no answer before is sent once more.</summary>
    public void RestorePurchase()
    {
        sentPurchase = null;
        foreach (var purchase in Purchases) purchase.IsPostponed = purchase.Refusals >= MostRefusals;
        if (NextPurchase is { } next) Log.Detail($"A purchase is still to be handed out: {next.Product}, {next.Gold} gold");
    }

    /// <summary>Hands the purchases of a character on to his new name.</summary>
    /// <param name="after">Empty when he leaves for good: then it goes to the next who enters the world.</param>
    public void RenameBuyer(string before, string after)
    {
        if (!Purchases.Exists(purchase => purchase.Buyer == before)) return;
        purchases = Purchases.ConvertAll(purchase => purchase.Buyer == before ? purchase with { Buyer = after } : purchase);
        StorePurchases();
    }

    bool StorePurchases() =>
        Secrets.Set(StoredPurchases, Purchases.Count == 0 ? "" : JsonSerializer.Serialize(Purchases));

    static List<Purchase> ReadPurchases()
    {
        var stored = Secrets.Get(StoredPurchases);
        try { return stored == "" ? [] : JsonSerializer.Deserialize<List<Purchase>>(stored) ?? []; }
        catch (JsonException)
        {
            Log.Warning("The stored purchases cannot be read");      // the error's own text could show a token
            return [];
        }
    }
}
