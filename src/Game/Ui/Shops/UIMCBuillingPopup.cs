namespace Vantor.Game;

/// <summary>Asks for the way to pay before the store does. Where the store asks by itself, nobody opens it.</summary>
public sealed class UIMCBuillingPopup : Component
{
    const string Otherwise = "area5";

    /// <summary>The payment service's codes for the ways to pay, by the names of their buttons. One ends with a blank.</summary>
    static readonly Dictionary<string, string> channels = new()
    {
        ["ATM"] = "area5", ["Card"] = "area3", ["PoneNumber"] = "area2", ["PonePay"] = "area6 ",
        ["Global"] = "area8", ["China"] = "area20", ["HongKong"] = "area22", ["Point"] = "area12",
    };

    SHOP_GOLD_FACTOR mShopfactor;

    public void OpenBuillingSelectPopup(SHOP_GOLD_FACTOR shopfactor)
    {
        mShopfactor = shopfactor;
        Object.Show();
    }

    public void OnClick_Btn(SceneObject? btnObj)
    {
        Onclick_Close();
        IAPManager.Instance.MyCardBuillingType = channels.GetValueOrDefault(btnObj?.Name ?? "", Otherwise);
        IAPManager.Instance.BuyIAPItem(mShopfactor);
    }

    public void Onclick_Close() => Object.Hide();
}
