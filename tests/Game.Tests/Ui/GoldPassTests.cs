using static Vantor.Game.UtilitySetting;

namespace Vantor.Game.Tests;

public sealed class GoldPassTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>A pass pays once on each of its days, which begin in Korea.</summary>
    [Theory]
    [InlineData(20240615, null, 14, true, 7, true)]                  // its last day
    [InlineData(20240615, null, 15, false, 0, false)]                // in Korea it is midnight
    [InlineData(20240618, null, 12, true, 4, true)]
    [InlineData(20240618, 1, 12, true, 4, false)]                    // received an hour ago
    [InlineData(20240618, 24, 12, true, 4, true)]                    // that was yesterday's
    [InlineData(0, null, 12, false, 0, false)]
    [InlineData(20241399, null, 12, false, 0, false)]                // no such day
    public void A_pass_pays_once_a_day(int lastDay, int? hoursSincePaid, int hour, bool runs, int day, bool pays)
    {
        host.Time.Now = new(2024, 6, 15, hour, 0, 0, TimeSpan.Zero);
        CurrentAvatar.mDayGoldBuyDate_7Days = lastDay;
        if (hoursSincePaid is { } hours) CurrentAvatar.mDayGoldAddDate_7Days[day - 1] = (int)host.Time.Now.AddHours(-hours).ToUnixTimeSeconds();
        Assert.Equal((runs, day, pays),
            (UIMainMenu.AvailableDayGold(lastDay), UIMainMenu.GetDayGoldAttendanceCount(7), UIMainMenu.TodayGoldDoNotReceived(7)));
    }
}
