namespace Vantor.Game;

/// <summary>One row of a shop's list.</summary>
public sealed class shopItemData
{
    public int shopType;
    public int itemIndex;
}
