namespace Vantor.Game;

/// <summary>Deals what was in a box as cards, which the player turns.</summary>
public sealed partial class UIGacha : Component
{
    public void Init() { }

    /// <param name="itemList">The best may come first afterwards.</param>
    /// <param name="invenIndex">Where the box lies, if there are more.</param>
    public void SetResultInfo(ref List<ITEM_FACTOR> itemList, int itemIndex, int invenIndex) { }

    public void OnClose() { }
}
