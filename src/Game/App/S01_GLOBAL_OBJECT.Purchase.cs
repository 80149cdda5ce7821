using System.Text.Json;

namespace Vantor.Game;

/// <summary>
/// The purchases that the store was paid for and the game server has not confirmed yet. Each is kept with its buyer
/// until its own answer, also over a restart, so that no player pays for nothing.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    /// <param name="Buyer">Empty when the store delivers what an earlier run was paid for: it goes to the next who enters the world.</param>
    /// <param name="Gold">To be credited; 0 for a purchase of something else.</param>
    /// <param name="Token">What the store gave for the money. It never goes into a log or an error.</param>
    sealed record Purchase(string Buyer, int Gold, string Product, string Token)
    {
        public override string ToString() => $"{Product} of {Buyer}";
    }

    const string StoredPurchases = "IAP_PURCHASE_TOKEN";

    List<Purchase>? purchases;
    Purchase? sentPurchase;

    List<Purchase> Purchases => purchases ??= ReadPurchases();

    /// <summary>The oldest one of the character who plays.</summary>
    Purchase? NextPurchase => Purchases.Find(static purchase => purchase.Buyer == "" || purchase.Buyer == CurrentName);

    /// <summary>The gold of the purchase that is next, 0 when it is something else, -1 when there is none.</summary>
    public int mBUY_GOLD_MONEY_SIZE => NextPurchase?.Gold ?? -1;
    public string mIAP_BUYER_AVATAR_NAME => NextPurchase?.Buyer ?? "";
    public string mBUY_PRODUCT_ID => NextPurchase?.Product ?? "";
    public string mBUY_PURCHASE_TOKEN => NextPurchase?.Token ?? "";

    /// <summary>There is one that the game server was not asked for since the character entered the world.</summary>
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

    /// <summary>To be called with the game server's answer. Only what was sent is done with.</summary>
    public void PurchaseAnswered()
    {
        if (sentPurchase is null) return;
        Purchases.Remove(sentPurchase);
        sentPurchase = null;
        StorePurchases();
    }

    /// <summary>To be called when the own character enters the world: what got no answer before is sent once more.</summary>
    public void RestorePurchase() => sentPurchase = null;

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
