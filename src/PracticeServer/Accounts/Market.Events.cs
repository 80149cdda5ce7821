namespace Vantor.PracticeServer;

/// <summary>What the shops have only so much of in a day, for everybody together.</summary>
sealed partial class Market
{
    /// <summary>How many of each thing were sold, by the shops' entries, and until when this counts.</summary>
    public SortedDictionary<int, int> EventSales = [];

    public int EventSalesEnd;

    /// <summary>Shops count by the days of Korea.</summary>
    /// <returns>The next midnight there.</returns>
    public static int EndOfDay(int now)
    {
        const int day = 24 * 60 * 60;
        var ahead = UtilitySetting.GetGMTByCountry() * 60 * 60;
        return (now + ahead) / day * day + day - ahead;
    }

    public IReadOnlyDictionary<int, int> SoldToday(int now)
    {
        if (now >= EventSalesEnd) EventSales.Clear();
        EventSalesEnd = EndOfDay(now);
        return EventSales;
    }

    public void SellInEvent(int entry, int now) => EventSales[entry] = SoldToday(now).GetValueOrDefault(entry) + 1;
}
