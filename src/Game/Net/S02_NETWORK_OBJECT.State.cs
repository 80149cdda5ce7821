namespace Vantor.Game;

/// <summary>What replies leave behind for the screens and no record of the player holds.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>The items that the character lost when it died last.</summary>
    public List<ITEM_FACTOR> LoseItemFactors { get; } = [];

    /// <summary>What the last search of the market found. Screens may put a sorted copy in its place.</summary>
    public List<MARKET_ITEMINFO> ListMarketItemInfo { get; set; } = [];

    /// <summary>Whether the last search of the market was for what the player offers himself. Several screens search, each for its own.</summary>
    public bool HoldsOwnOffers { get; private set; }

    /// <summary>Places in a raid that are about to be attacked, x, y and z of each; the first ones count.</summary>
    public float[,] mCoordInfo { get; } = new float[8, 3];

    public int mCoordInfoNum { get; set; }
}
