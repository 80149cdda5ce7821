namespace Vantor.Game;

/// <summary>How far the war for the castles is: <see cref="G_CASTLE_INFO.mCastleWarState"/>.</summary>
public static class CastleWar
{
    /// <summary>
    /// Guilds bid for the right to attack; the masters of castles hire guards; the day is near; the attackers gather in their camps; they
    /// storm.
    /// </summary>
    public const int Bidding = 1, HiringGuards = 4, Imminent = 5, Gathering = 6, Storm = 7;
}

/// <summary>What a <see cref="CastleMessage"/> tells; it always brings the whole record.</summary>
public static class CastleNews
{
    public const int BiddingBegins = 1, BidTaken = 2, BidGivenUp = 3, GuardsCanBeHired = 6, SiegeIsNear = 7, SiegeBeginsInMinutes = 8,
        SiegeBegins = 9, SiegeEnds = 10,
        Changed = 11;
}
