namespace Vantor.PracticeServer;

/// <summary>The master bids for the right to attack a castle.</summary>
sealed partial class Player
{
    const int LevelForBids = 124, MembersForBids = 30, MostBidders = 40;

    /// <summary>Bids for the right to attack a castle.</summary>
    /// <param name="tickets">They are added to what the guild bids there.</param>
    void Bid(Guild guild, int castle, int tickets)
    {
        if (DecidesOnBids(guild, castle) && MayBid(guild, castle, tickets) && Server.Castles.Raise(castle, guild.Name, tickets))
            TellOfBid(guild, CastleNews.BidTaken);
    }

    void GiveUpBid(Guild guild, int castle)
    {
        if (DecidesOnBids(guild, castle) && Server.Castles.GiveUp(castle, guild.Name)) TellOfBid(guild, CastleNews.BidGivenUp);
    }

    bool DecidesOnBids(Guild guild, int castle) =>
        guild.Info.mMaster == Self.Name && castle is >= 0 and < CastleList.Count && UtilitySetting.IsBiddingTime(Server.Castles.Info);

    void TellOfBid(Guild guild, int news)
    {
        Server.TellFunds(guild);
        Server.TellCastles(news);
        Tell(new GuildSafeMoneyAnswer());
    }

    bool MayBid(Guild guild, int castle, int tickets) => tickets <= guild.Info.mBidMoney - Server.Castles.BidsOf(guild.Name)
        && Info.mLevel >= LevelForBids && guild.Info.mPerson >= MembersForBids && guild.Info.mMemberLevel.Sum() / guild.Info.mPerson >= LevelForBids
        && UtilitySetting.CountNames(Server.Castles.Bids(castle).Guilds) <= MostBidders && Server.IsOpenTo(guild, castle);
}
