namespace Vantor.PracticeServer;

/// <summary>What a thing is paid with.</summary>
enum Purse { Silver, Gold, EventPoints, Merits, GuildPoints }

/// <summary>What one purchase brings, and what it costs.</summary>
readonly record struct Offer(int Item, int Count, int Price, Purse Purse)
{
    public int Improve { get; init; }

    /// <summary>Purchases that a character may make in a day; 0: as many as it likes.</summary>
    public int Limit { get; init; }

    /// <summary>The number under which the purchases are counted, if not under that of the goods.</summary>
    public int Entry { get; init; }

    /// <summary>Whether there is only so much of it for everybody.</summary>
    public bool IsLimitedForAll { get; init; }

    public bool IsSensible => Item != 0 && Count >= 1 && Count <= (Items.IsStacked(Item) ? Items.LargestStack : 1);
}
