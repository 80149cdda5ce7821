namespace Vantor.PracticeServer;

/// <summary>What guilds bid for the right to attack a castle, in tickets.</summary>
sealed partial class CastleList
{
    /// <summary>The tickets that a guild bids for all castles together. What it gave up is free again.</summary>
    public int BidsOf(string guild)
    {
        var sum = 0;
        for (var castle = 0; castle < Count; castle++)
            if (Bids(castle) is var (guilds, money, givenUp) && Array.IndexOf(guilds, guild) is >= 0 and var row && givenUp[row] == 0)
                sum += money[row];
        return sum;
    }

    public bool HasBid(int castle, string guild) => Bids(castle).Guilds.Contains(guild);

    /// <summary>Lets a guild bid for a castle, or more than before.</summary>
    /// <returns>False when there is no place left, or when it gave up there.</returns>
    public bool Raise(int castle, string guild, int tickets)
    {
        var (guilds, money, givenUp) = Bids(castle);
        var row = Array.IndexOf(guilds, guild);
        if (row < 0) row = Array.IndexOf(guilds, "");
        if (row < 0 || givenUp[row] == 1) return false;
        (guilds[row], money[row]) = (guild, money[row] + tickets);
        return true;
    }

    /// <returns>Whether there was a bid to give up.</returns>
    public bool GiveUp(int castle, string guild)
    {
        var (guilds, _, givenUp) = Bids(castle);
        if (Array.IndexOf(guilds, guild) is not (>= 0 and var row) || givenUp[row] == 1) return false;
        givenUp[row] = 1;
        return true;
    }

    /// <summary>The highest bid, of equal ones the first; nobody's when there is none.</summary>
    public (string Guild, int Tickets) BestBid(int castle)
    {
        var (guilds, money, givenUp) = Bids(castle);
        var best = ("", 0);
        for (var row = 0; row < guilds.Length; row++)
            if (guilds[row] != "" && givenUp[row] == 0 && money[row] > best.Item2) best = (guilds[row], money[row]);
        return best;
    }

    public void ForgetBids()
    {
        for (var castle = 0; castle < Count; castle++)
        {
            var (guilds, money, givenUp) = Bids(castle);
            Array.Fill(guilds, "");
            Array.Clear(money);
            Array.Clear(givenUp);
        }
    }
}
