using static Vantor.Game.PopupKind;

namespace Vantor.Game;

/// <summary>The purchase of gold and goods for real money: the question before it, and how it ended.</summary>
public sealed partial class UIPopUpCommon
{
    const int Bought = 0, Undelivered = 1, Unconfirmed = 10;         // how a purchase can end
    const string FirstPurchase = "FIRST_GOLD_BUY";

    /// <param name="Text">Asks whether to buy it: a pattern for the price, or for amount and price.</param>
    /// <param name="Arrival">Says that it was bought; gold and passes have a text for their sort instead.</param>
    sealed record Product(int Title, int Text, int Arrival)
    {
        public static Product Many([TextId] int title, [TextId] int text) => new(title, text, 0);

        public static Product One([TextId] int title, [TextId] int text, [TextId] int arrival) => new(title, text, arrival);
    }

    /// <summary>The products by their numbers in the gold shop.</summary>
    static readonly Dictionary<int, Product> products = new()
    {
        [10001] = Product.Many(10998, 11002),
        [10002] = Product.Many(10998, 11002),
        [10003] = Product.Many(10998, 11002),
        [10004] = Product.Many(10998, 11002),
        [10005] = Product.Many(10998, 11002),
        [10006] = Product.Many(10999, 11003),
        [10007] = Product.Many(10999, 11003),
        [10008] = Product.Many(10999, 11003),
        [10009] = Product.Many(11000, 11004),
        [10010] = Product.Many(11000, 11004),
        [10011] = Product.Many(11000, 11004),
        [10012] = Product.Many(11001, 11005),
        [10014] = Product.Many(11009, 11002),
        [10015] = Product.Many(11009, 11002),
        [10016] = Product.Many(11009, 11002),
        [10017] = Product.Many(11009, 11002),
        [10018] = Product.Many(11009, 11002),
        [10019] = Product.Many(10998, 11002),
        [10020] = Product.Many(11009, 11002),
        [10021] = Product.Many(11001, 11005),
        [10022] = Product.One(11973, 11974, 12010),
        [30012] = Product.One(11010, 11006, 11027),
        [30013] = Product.One(11010, 11007, 11028),
        [30014] = Product.One(11010, 11008, 11029),
        [30016] = Product.One(11010, 11011, 11030),
        [30017] = Product.One(11010, 11012, 11031),
        [30018] = Product.One(11010, 11013, 11032),
        [30019] = Product.One(11010, 11014, 11032),
        [30020] = Product.One(11010, 11015, 11032),
        [30021] = Product.One(11010, 11016, 11032),
        [30022] = Product.One(11010, 11017, 11032),
        [30023] = Product.One(11010, 11016, 11032),
        [30024] = Product.One(11010, 11018, 11032),
        [30025] = Product.One(11010, 11016, 11032),
        [30026] = Product.One(11010, 11019, 11032),
    };

    static readonly Product unknown = Product.One(10044, 10044, 11033) with { Text = 0 };

    /// <summary>How much of a product one gets; -1 for what is not sold any more.</summary>
    public static int Get_ShopProductAmount(int shopIndex) => PaidGoods.Find(shopIndex)?.Amount ?? -1;

    public void SetActiveBuyGoldMoneyPopup(int shopIndex, Action? onConfirm, Action? onCancel)
    {
        var product = products.GetValueOrDefault(shopIndex, unknown);
        var price = S03_DATA_OBJECT.Instance.GET_COST_FROM_GOLDSHOP_INFO(shopIndex);
        var isCounted = product.Arrival == 0;
        var text = isCounted ? Format.Text(Words(product.Text), Get_ShopProductAmount(shopIndex), price) : Format.Text(Words(product.Text), price);
        LBBottomMsg?.FontSize = 25;                                  // what is said there matters more than elsewhere
        Show(Words(product.Title), text, VynStringTable.Get(11020), onConfirm, onCancel);
    }

    /// <param name="type">0 bought, 1 paid but not delivered, 10 not confirmed.</param>
    /// <param name="sort">What it is: 1 gold, 2 hours, 3 days, 4 gold every day, else a thing.</param>
    public void SetActiveResultBuyGoldMoneyPopup(int shopIndex, int type, int sort, Action? onConfirm)
    {
        var amount = Get_ShopProductAmount(shopIndex);
        if (type == Bought && sort == 1) ReportFirstPurchase(amount);
        var title = type == Unconfirmed ? VynStringTable.Get(11834)
            : VynStringTable.Get(sort switch { 1 => 10998, 2 => 10999, 3 => 11021, 4 => 11022, _ => 11010 });
        var text = type switch
        {
            Bought when sort is >= 1 and <= 4 => VynStringTable.Get(sort switch { 1 => 11023, 2 => 11024, 3 => 11025, _ => 11026 }, amount),
            Bought => Format.Text(Words(products.GetValueOrDefault(shopIndex, unknown).Arrival), amount),
            Undelivered => VynStringTable.Get(sort switch { 1 => 11034, 2 => 11035, 3 => 11036, 4 => 11037, _ => 11038 }, amount),
            Unconfirmed => VynStringTable.Get(12094),
            _ => "",
        };
        Show(title, text, "", onConfirm, null, BTN_TYPE_CONFIRM_ONLY);
        S02_NETWORK_OBJECT.Instance.T_GET_MAILBOX_INFO();            // some servers send what was bought by mail
    }

    static void ReportFirstPurchase(int amount)
    {
        if (Preferences.GetInt(FirstPurchase, 0) != 0) return;
        S01_GLOBAL_OBJECT.Instance.SetFirebaseLogEvent(2, $"GOLD_{amount}");
        S01_GLOBAL_OBJECT.Instance.SetFirebaseLogEvent(4, "FIRST_BUY_IAP");
        Preferences.Set(FirstPurchase, 1);
    }

    /// <param name="failureReason">The store's: 0 to 7.</param>
    public void SetActiveFailBuyGoldMoneyPopup(int failureReason, Action? onConfirm)
    {
        IAPManager.Instance.Reset();
        var text = failureReason is < 0 or > 7 ? "" : VynStringTable.Get(failureReason switch
        {
            0 => 11039, 1 => 11040, 2 => 11041, 3 => 11042, 4 => 11043, 5 => 11044, 6 => 11045, _ => 11046,
        });
        Show(VynStringTable.Get(11047), text, "", onConfirm, null, BTN_TYPE_CONFIRM_ONLY);
    }
}
