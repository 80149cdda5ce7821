namespace Vantor.Game;

/// <summary>The bag, and the bag for trades.</summary>
public sealed partial class UIInven : UIObj
{
    public UIInven_Trade? tradeContents;

    public void UpdateItem() { }
}
