using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// What players sell each other. One tab searches and buys, the other lays out what the character carries. Who opened the page decides
/// whether that is possible here.
/// </summary>
public sealed partial class UIMarketPage : UIObj
{
    public UIMarketBuyTab? BuyTab;
    public UIMarketRegistTab? RegistTab;
    public SceneObject? Obj_SellTablSelect, Obj_RegistTablSelect;

    /// <summary>The cover that takes all touches while the server is asked.</summary>
    public SceneObject? Obj_ServerLoading;

    MARKET_OPENTYPE marketOpenType = MARKET_OPENTYPE.MAINMENU;
    bool marketBlock;

    public MARKET_OPENTYPE MarketOpenType => marketOpenType;

    public void Init()
    {
        BuyTab?.Init(this);
        RegistTab?.Init(this);
    }

    protected override void Enabled() => Listen(BCMsgID.UI_MARKET_LOCK, Block_MarketInput);

    public void OpenPage(MARKET_OPENTYPE type)
    {
        marketOpenType = type;
        Object.Show();
        OnClick_BuyTab();
        BuyTab?.OpenPage();
    }

    public override void DeActivateUI() => ClosePage();

    public void ClosePage()
    {
        Object.Hide();
        UIInGame.Instance?.Setactivate(true);
    }

    public void Reset() => OnClick_BuyTab();

    public void OnClick_BuyTab()
    {
        BuyTab?.OpenTab();
        Obj_SellTablSelect?.Show();
        RegistTab?.Object.Hide();
        Obj_RegistTablSelect?.Hide();
    }

    public void OnClickRegistTab()
    {
        RegistTab?.Object.Show();
        Obj_RegistTablSelect?.Show();
        BuyTab?.Object.Hide();
        Obj_SellTablSelect?.Hide();
        RegistTab?.OpenTab();
    }

    public void Block_MarketInput(bool isLock) => Obj_ServerLoading?.IsActive = isLock;

    public void Server_Block(bool isActive)
    {
        marketBlock = isActive;
        Block_MarketInput(isActive);
    }

    /// <summary>The number in a button's name, by which buttons are told apart.</summary>
    /// <param name="numbers">The first of them that the name contains counts.</param>
    /// <returns>-1 for a name without any.</returns>
    internal static int NumberOf(SceneObject button, params ReadOnlySpan<int> numbers)
    {
        foreach (var number in numbers)
            if (button.Name.Contains(number.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)) return number;
        return -1;
    }
}
