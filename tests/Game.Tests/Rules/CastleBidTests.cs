/*
 * Checks the rules for guilds that bid for castles: who may bid, how much is already bid, what a
 * member gave, and when bidding is open. Each test writes guild and castle data into the global
 * structures, asks UtilitySetting, and compares the answer, for refusals also the message caught
 * by TestToast. Castles are counted from 0 in the calls but from 1 in the field names, so argument
 * 2 belongs to the mCastle_3 fields.
 */
namespace Vantor.Game.Tests;

public sealed class CastleBidTests : IDisposable
{
    readonly TestHost host = new();
    readonly TestToast toast = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The first row just meets every condition; each further row breaks one of them and names the
    /// message expected for it.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 124, 3720, 40, 0)]
    [InlineData(2, 30, 124, 3720, 40, 10167)]
    [InlineData(1, 29, 124, 3720, 40, 10168)]
    [InlineData(1, 30, 123, 3720, 40, 10169)]
    [InlineData(1, 30, 124, 3719, 40, 10170)]                         // 123.97 on average
    [InlineData(1, 30, 124, 3720, 41, 10171)]
    public void Strong_guilds_bid_for_castles(int state, int members, int level, int sumOfLevels, int guilds, int reason)
    {
        // Taken by ref, so that the assignments reach the global structure and not a copy.
        ref var own = ref Global.mG_GUILD_INFO;
        (own.mGuildName, Global.mG_CASTLE_INFO.mCastleWarState, UtilitySetting.CurrentAvatar.mLevel) = ("Crane", state, level);
        // Names start at index 2, so the count must go by filled names. The levels prove that
        // negative ones are skipped: 3620 + 100 is 3720, or 124 for each of 30 members, whereas
        // adding the -50 would give only 122.3.
        for (var i = 0; i < members; i++) own.mMemberName[i + 2] = $"member {i}";
        (own.mMemberLevel[0], own.mMemberLevel[1], own.mMemberLevel[2]) = (sumOfLevels - 100, -50, 100);
        for (var i = 0; i < guilds; i++) Global.mG_CASTLE_INFO.mCastle_3_Bid_GuildName[i] = $"guild {i}";

        Assert.Equal(reason == 0, UtilitySetting.AvailableBidding(2));
        toast.Said(reason);

        if (reason != 0) return;
        // Two standing bids of the guild are still allowed. Once one of them is given up while the
        // other stands, the guild has already bid anew and a further bid is refused.
        Global.mG_CASTLE_INFO.mCastle_3_Bid_GuildName[3] = Global.mG_CASTLE_INFO.mCastle_3_Bid_GuildName[5] = "Crane";
        Assert.True(UtilitySetting.AvailableBidding(2));
        Global.mG_CASTLE_INFO.mCastle_3_Bid_Giveup[3] = 1;            // and bid again
        Assert.False(UtilitySetting.AvailableBidding(2));
        toast.Said(10172);
    }

    [Fact]
    public void Bids_that_were_given_up_do_not_add_up()
    {
        ref var castles = ref Global.mG_CASTLE_INFO;
        (castles.mCastleWarState, Global.mG_GUILD_INFO.mGuildName) = (1, "Crane");
        (castles.mCastle_1_Bid_GuildName[4], castles.mCastle_1_Bid_Money[4], castles.mCastle_1_Bid_Giveup[4]) = ("Crane", 100, 1);
        (castles.mCastle_1_Bid_GuildName[6], castles.mCastle_1_Bid_Money[6]) = ("Crane", 20);
        (castles.mCastle_2_Bid_GuildName[0], castles.mCastle_2_Bid_Money[0]) = ("Heron", 1000);
        (castles.mCastle_3_Bid_GuildName[0], castles.mCastle_3_Bid_Money[0]) = ("Crane", 3);

        // For one castle the guild's first entry counts, even given up: 100, not 20. Castle 1
        // holds only another guild's bid, and the unknown index 5 is answered like castle 0.
        Assert.Equal([100, 0, 3, 100], new[] { 0, 1, 2, 5 }.Select(UtilitySetting.GetAlreadyBiddingTicket));
        // The total leaves out the 100 that was given up: 20 + 3.
        Assert.Equal(23, UtilitySetting.GetAlreadyBiddingAllTicket());
        castles.mCastleWarState = 2;
        Assert.Equal((0, 0), (UtilitySetting.GetAlreadyBiddingTicket(0), UtilitySetting.GetAlreadyBiddingAllTicket()));
    }

    [Theory]
    [InlineData("Crane", "Baram", 7)]
    [InlineData("Crane", "Haru", 0)]
    [InlineData("", "Baram", 0)]
    public void Members_know_what_they_gave(string guild, string name, int given)
    {
        ref var own = ref Global.mG_GUILD_INFO;
        (own.mGuildName, own.mMemberName[9], own.mMemberBidMoney[9]) = (guild, "Baram", 7);
        UtilitySetting.CurrentAvatar.mAvatarName = name;
        Assert.Equal(given, UtilitySetting.GetMyBiddingTicketContribution());
    }

    /// <summary>
    /// All rows follow from one week: opening on Monday at 01:00, closing on Saturday at 20:00, war
    /// at 21:00. A negative span since opening means that it is still to come, a negative one until
    /// closing that it is over.
    /// </summary>
    [Theory]
    [InlineData("2024-03-04 12:00", "11:00:00", "5.08:00:00", "5.09:00:00")]          // a Monday
    [InlineData("2024-03-09 20:30", "5.19:30:00", "-00:30:00", "00:30:00")]
    [InlineData("2024-03-10 12:00", "-13:00:00", "6.08:00:00", "6.09:00:00")]         // Sunday begins the week
    public void Bids_are_taken_from_Monday_to_Saturday(string now, string sinceOpening, string untilClosing, string untilWar)
    {
        // The "Z" fixes the time as UTC, so the result does not depend on the zone of the machine.
        host.Time.Now = DateTimeOffset.Parse(now + "Z", System.Globalization.CultureInfo.InvariantCulture);
        TimeSpan opened = default, closes = default, war = default;
        UtilitySetting.SetRemainSiegeBiddingTime(ref opened, ref closes);
        UtilitySetting.SetRemainSiegeWarTime(ref war);
        Assert.Equal([sinceOpening, untilClosing, untilWar], new[] { opened, closes, war }.Select(static span => span.ToString()));
    }
}
