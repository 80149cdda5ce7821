namespace Vantor.Game;

/// <summary>
/// A purchase that the store was paid for and the game server has not confirmed yet. It is kept until then, also over a
/// restart, so that no player pays for nothing.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    const string StoredAmount = "IAP_BUY_GOLD_SIZE", StoredBuyer = "IAP_BUYER_AVATAR_NAME";
    const string StoredProduct = "IAP_PRODUCT_ID", StoredToken = "IAP_PURCHASE_TOKEN";

    int _iapgoldMoneySize = -1;
    string _iapBuyerAvatarName = "", _iapProductId = "", _iapPurchaseToken = "";
    bool isPurchaseSent;

    /// <summary>The gold to be credited, 0 for a purchase of something else, -1 for none. It also notes who buys.</summary>
    public int mBUY_GOLD_MONEY_SIZE
    {
        get => _iapgoldMoneySize;
        set
        {
            _iapgoldMoneySize = value;
            mIAP_BUYER_AVATAR_NAME = value >= 0 ? CurrentName : "";
            Preferences.Set(StoredAmount, value);
        }
    }

    public string mIAP_BUYER_AVATAR_NAME
    {
        get => _iapBuyerAvatarName;
        set => Preferences.Set(StoredBuyer, _iapBuyerAvatarName = value);
    }

    public string mBUY_PRODUCT_ID
    {
        get => _iapProductId;
        set => Preferences.Set(StoredProduct, _iapProductId = value);
    }

    /// <summary>What the store gave for the money. It never goes into a log or an error.</summary>
    public string mBUY_PURCHASE_TOKEN
    {
        get => _iapPurchaseToken;
        set
        {
            Secrets.Set(StoredToken, _iapPurchaseToken = value);
            Preferences.Save();                                      // the rest of it may not get lost either
        }
    }

    /// <summary>There is one that the game server was not asked for since the character entered the world.</summary>
    public bool HasPurchaseToSend => _iapgoldMoneySize >= 0 && _iapPurchaseToken != "" && !isPurchaseSent;

    static string CurrentName => UtilitySetting.CurrentAvatar.mAvatarName;

    /// <summary>To be called when the request went out: it is not sent again before the answer.</summary>
    public void PurchaseSent() => isPurchaseSent = true;

    /// <summary>To be called with the game server's answer.</summary>
    public void PurchaseAnswered()
    {
        isPurchaseSent = false;
        mBUY_GOLD_MONEY_SIZE = -1;
        mBUY_PRODUCT_ID = "";
        mBUY_PURCHASE_TOKEN = "";
    }

    /// <summary>
    /// Brings back what was not confirmed, to be called once when the own character enters the world. Another
    /// character's purchase waits for that one.
    /// </summary>
    public void RestorePurchase()
    {
        InitPurchaseInfo();
        var token = Secrets.Get(StoredToken);
        if (token == "" || Preferences.GetText(StoredBuyer) != CurrentName) return;
        _iapgoldMoneySize = Preferences.GetInt(StoredAmount, -1);
        (_iapBuyerAvatarName, _iapProductId, _iapPurchaseToken) = (CurrentName, Preferences.GetText(StoredProduct), token);
    }

    /// <summary>Forgets the purchase here; what is stored stays.</summary>
    public void InitPurchaseInfo()
    {
        isPurchaseSent = false;
        _iapgoldMoneySize = -1;
        _iapBuyerAvatarName = _iapProductId = _iapPurchaseToken = "";
    }
}
