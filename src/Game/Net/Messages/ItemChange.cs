namespace Vantor.Game;

/// <summary>Why a slot of the bag or an amount of money is another one. The client says and shows more for some of them.</summary>
public static class ItemChange
{
    public const int Gained = 3, UsedFromKey = 5, Used = 6, Moved = 7, Lost = 35, Unpacked = 48, SafeAgain = 78, JewelCut = 89,
        BoughtInCastle = 96, Collected = 107, Enhanced = 108,
        SpentUp = 109, NewJewel = 123;

    // Money
    public const int SilverGained = 1, Paid = 8, GoldPaid = 37, GoldGained = 67;
}
