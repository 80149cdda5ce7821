namespace Vantor.Game;

/// <summary>Guilds bid for the right to attack a castle. The castles are counted from 0; any other number means the first.</summary>
public static partial class UtilitySetting
{
    /// <summary>Siege tickets that a member can give for one bidding. The master may give all that he has.</summary>
    public const int MostTicketsOfMember = 10;

    public static bool IsBiddingTime() => IsBiddingTime(CastleInfo);

    public static bool IsBiddingTime(in G_CASTLE_INFO castles) => castles.mCastleWarState == BiddingState;

    public static string[] GetBiddingGuildArr(int castleNum) =>
        OfCastle(castleNum, CastleInfo.mCastle_1_Bid_GuildName, CastleInfo.mCastle_2_Bid_GuildName, CastleInfo.mCastle_3_Bid_GuildName);

    public static int[] GetBiddingMoneyArr(int castleNum) =>
        OfCastle(castleNum, CastleInfo.mCastle_1_Bid_Money, CastleInfo.mCastle_2_Bid_Money, CastleInfo.mCastle_3_Bid_Money);

    /// <summary>For each guild, 1 if it gave its bid for the castle up.</summary>
    public static int[] GetBiddingGiveUpArr(int castleNum) =>
        OfCastle(castleNum, CastleInfo.mCastle_1_Bid_Giveup, CastleInfo.mCastle_2_Bid_Giveup, CastleInfo.mCastle_3_Bid_Giveup);

    /// <summary>Whether the player's guild may bid for the castle; if not, the player is told why.</summary>
    public static bool AvailableBidding(int castleNum)
    {
        const int fewestMembers = 30, lowestLevel = 124, mostGuilds = 40;
        if (!IsBiddingTime()) return Refuse(10167);                 // not the time
        var members = CountNames(OwnGuild.mMemberName);
        if (members < fewestMembers) return Refuse(10168);
        if (CurrentAvatar.mLevel < lowestLevel) return Refuse(10169);
        if (SumOfLevels() / members < lowestLevel) return Refuse(10170);               // the guild is too weak
        if (CountNames(GetBiddingGuildArr(castleNum)) > mostGuilds) return Refuse(10171);
        return FindOwnBid(castleNum, isGivenUp: true) < 0 || Refuse(10172);            // the guild gave up here

        static int SumOfLevels()
        {
            var sum = 0;
            foreach (var level in OwnGuild.mMemberLevel) sum += Math.Max(level, 0);
            return sum;
        }
    }

    /// <summary>The tickets that the player's guild bid for the castle, even if it gave up since.</summary>
    public static int GetAlreadyBiddingTicket(int castleNum) => OwnBid(castleNum, isGivenUp: null);

    /// <summary>The tickets that the player's guild bids for all castles together.</summary>
    public static int GetAlreadyBiddingAllTicket() => OwnBid(0, isGivenUp: false) + OwnBid(1, isGivenUp: false) + OwnBid(2, isGivenUp: false);

    /// <summary>The tickets that the character gave for its guild's bids.</summary>
    public static int GetMyBiddingTicketContribution()
    {
        if (OwnGuild.mGuildName == "") return 0;
        var row = Array.IndexOf(OwnGuild.mMemberName, CurrentAvatar.mAvatarName);
        return row >= 0 && row < OwnGuild.mMemberBidMoney.Length ? OwnGuild.mMemberBidMoney[row] : 0;
    }

    /// <summary>
    /// Finds how long bids have been taken, and how long they still are: from one in the morning of Monday to eight in the evening of Saturday.
    /// Sunday counts to the week that it begins, so the first span is negative then.
    /// </summary>
    public static void SetRemainSiegeBiddingTime(ref TimeSpan sinceOpening, ref TimeSpan untilClosing)
    {
        var now = Clock.Local;
        sinceOpening = now - InWeekOf(now, DayOfWeek.Monday, hour: 1);
        untilClosing = InWeekOf(now, DayOfWeek.Saturday, hour: 20) - now;
    }

    /// <summary>Finds how long it is until the castles are stormed.</summary>
    public static void SetRemainSiegeWarTime(ref TimeSpan untilWar)
    {
        var now = Clock.Local;
        untilWar = InWeekOf(now, DayOfWeek.Saturday, hour: 21) - now;
    }

    static DateTime InWeekOf(DateTime moment, DayOfWeek day, int hour) => moment.Date.AddDays(day - moment.DayOfWeek).AddHours(hour);

    static int OwnBid(int castleNum, bool? isGivenUp) =>
        IsBiddingTime() && FindOwnBid(castleNum, isGivenUp) is >= 0 and var row ? GetBiddingMoneyArr(castleNum)[row] : 0;

    /// <summary>The first bid of the player's guild, given up or not as asked, or -1.</summary>
    static int FindOwnBid(int castleNum, bool? isGivenUp)
    {
        var (guilds, giveUps) = (GetBiddingGuildArr(castleNum), GetBiddingGiveUpArr(castleNum));
        if (OwnGuild.mGuildName == "") return -1;
        for (var row = 0; row < guilds.Length; row++)
            if (guilds[row] == OwnGuild.mGuildName && (isGivenUp is null || isGivenUp == (giveUps[row] == 1))) return row;
        return -1;
    }
}
