namespace Vantor.PracticeServer;

/// <summary>How much of something can be done at once, and how much each second in the long run: metres of a way, blows, words.</summary>
readonly record struct Pace(double AtOnce, double EachSecond)
{
    /// <summary>Blows of one person against another.</summary>
    public static readonly Pace OfBlows = new(AtOnce: 7, EachSecond: 5);

    /// <summary>Whether somebody can have done so much more by now. If so, it counts.</summary>
    /// <param name="busyUntil">When he will have made up for all that he has done.</param>
    public bool Admits(ref double busyUntil, double now, double amount = 1)
    {
        var end = Math.Max(busyUntil, now) + amount / EachSecond;
        if (end > now + AtOnce / EachSecond) return false;
        busyUntil = end;
        return true;
    }
}
