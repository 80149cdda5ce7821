namespace Vantor.PracticeServer;

/// <summary>Guilds bid for the right to attack a castle. When that ends, the highest bid is paid; the others cost nothing.</summary>
public sealed partial class GameServer
{
    /// <summary>Gold for a guild's safe when it wins a castle.</summary>
    const int Prize = 300;

    /// <summary>
    /// Gives the right to attack each castle to whoever bids most; one without a lord is his at once. Each bid is paid once: the next ones
    /// belong to the next siege.
    /// </summary>
    internal void EndBidding()
    {
        if (Castles.Info.mCastleWarState != CastleWar.Bidding) return;
        for (var castle = 0; castle < CastleList.Count; castle++)
        {
            var (winner, tickets) = Castles.BestBid(castle);
            Castles.Attacker(castle) = winner;
            if (Guilds.Find(winner) is not { } guild) continue;
            guild.Info.mBidMoney = Math.Max(0, guild.Info.mBidMoney - tickets);
            TellFunds(guild);
            if (Castles.Master(castle) == "") Enthrone(castle, winner);
        }
    }

    /// <summary>Begins the bidding anew, as a siege is over: everybody may give and bid.</summary>
    internal void BeginBidding()
    {
        ForgetBids();
        (Castles.Info.mCastleWarState, Castles.IsByCalendar) = (CastleWar.Bidding, false);
        TellCastles(CastleNews.BiddingBegins);
    }

    void ForgetBids()
    {
        Castles.ForgetBids();
        foreach (var guild in Guilds.All.Values) Array.Clear(guild.Info.mMemberBidMoney);
    }

    /// <summary>Makes a guild the lord of a castle, and gives it what lay in its treasury. Nobody else attacks it tonight.</summary>
    internal void Enthrone(int castle, string name)
    {
        const int isOurs = 607055;
        (Castles.Master(castle), Castles.Attacker(castle)) = (name, "");
        if (Guilds.Find(name) is not { } guild) return;
        guild.Info.mGoldSafe = Math.Min(guild.Info.mGoldSafe, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER - Prize) + Prize;
        TellFunds(guild);
        foreach (var player in MembersOf(guild)) player.SmallTalk.SayInGuild(VynStringTable.Get(isOurs, Prize));
    }

    /// <summary>
    /// Whether a guild of these people may attack the castle: nobody fights his own, and a castle without a lord is for the people of its
    /// land.
    /// </summary>
    internal bool IsOpenTo(Guild guild, int castle) =>
        Guilds.Find(Castles.Master(castle)) is { } lord ? lord.Info.mTribe != guild.Info.mTribe
            : Castles.Master(castle) == "" && guild.Info.mTribe == castle + 1;

    /// <summary>Has guilds that no player leads bid, as soon as one does that a player leads.</summary>
    void LetGuildsBid()
    {
        const int chances = 3, least = 5, most = 30;
        if (Castles.Info.mCastleWarState != CastleWar.Bidding) return;
        for (var castle = 0; castle < CastleList.Count; castle++)
        {
            if (!Castles.Bids(castle).Guilds.Any(name => Guilds.Find(name) is { } bidder && IsOfPlayers(bidder))
                || Chance.Next(chances) != 0)
                continue;
            var rival = Guilds.All.Values.FirstOrDefault(guild => !IsOfPlayers(guild) && IsOpenTo(guild, castle)
                && !Castles.HasBid(castle, guild.Name));
            if (rival is null) continue;
            var tickets = Chance.Next(least, most);
            rival.Info.mBidMoney += tickets;
            if (Castles.Raise(castle, rival.Name, tickets)) TellCastles(CastleNews.Changed);
        }
    }
}
