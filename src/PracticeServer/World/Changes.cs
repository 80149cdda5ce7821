namespace Vantor.PracticeServer;

/// <summary>Why a slot or an amount of money is another one, as messages tell it. The client says and shows more for some of them.</summary>
static class Changes
{
    // Slots of the bag, and money
    public const int SilverGained = 1, Gained = 3, UsedFromKey = 5, Used = 6, Moved = 7, Paid = 8, Lost = 35, GoldPaid = 37, Unpacked = 48,
        GoldGained = 67, JewelCut = 89;

    // Slots of the equipment
    public const int PutOn = 1, TakenOff = 2, Improved = 3;
}
