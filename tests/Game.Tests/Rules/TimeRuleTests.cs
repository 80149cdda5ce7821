/*
 * Checks how end times, ticket days and time spans are reckoned and told, with the test clock
 * standing at a known noon. Each test compares the answers of UtilitySetting with spans counted
 * from that moment.
 */
namespace Vantor.Game.Tests;

public sealed class TimeRuleTests : IDisposable
{
    /// <summary>Noon of 1 March 2024, UTC, which is also what the player's clock shows.</summary>
    const int Now = 1709294400;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Mails_count_in_UTC_and_stone_buffs_in_Korean_time()
    {
        Assert.Equal((TimeSpan.FromMinutes(5), TimeSpan.FromMinutes(-5)),
            (UtilitySetting.SetRemainTime(Now + 300), UtilitySetting.Get_PastTime(Now + 300)));
        S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mMonsterStoneWarRewardTime = Now + 3600;
        // The stone buff's end lies one hour ahead, but counts nine hours more: 36000 seconds.
        Assert.Equal(3600 + 9 * 3600, UtilitySetting.GetMonsterStoneBuffRemainTime());
        Assert.Equal(0, UtilitySetting.Get_RemainTime(Now - 9 * 3600));
    }

    [Theory]
    [InlineData(20240131, 30, 0.5)]                  // until 1 March, midnight: over since noon
    [InlineData(20240131, 31, -0.5)]
    [InlineData(20240231, 99, null)]                 // no such day
    [InlineData(0, 99, null)]
    public void A_ticket_runs_until_the_end_of_its_last_day(int bought, int days, double? daysAgo)
    {
        var remaining = TimeSpan.Zero;
        // A comparison with null is false, so days that do not exist expect a refusal, with
        // TimeSpan.MinValue as the remainder. 31 January plus 31 days is midnight of 2 March, half
        // a day ahead.
        Assert.Equal(daysAgo < 0, UtilitySetting.IsImPossibleToBuyGoldPremiumTicket(bought, days, ref remaining));
        Assert.Equal(daysAgo is { } ago ? TimeSpan.FromDays(-ago) : TimeSpan.MinValue, remaining);
    }

    [Theory]
    [InlineData(0, "over")]
    [InlineData(-3600, "over")]
    [InlineData(59, "0 0 0")]                        // seconds count but are not shown
    [InlineData(90061, "1 1 1")]
    public void Spans_are_told_in_days_hours_and_minutes(int seconds, string text)
    {
        VynStringTable.Set(10086, "over");
        VynStringTable.Set(10087, "{0} {1} {2}");
        // A span of zero is already over, while 59 seconds still run.
        Assert.Equal(text, UtilitySetting.Get_DateDataString(TimeSpan.FromSeconds(seconds)));
    }
}
