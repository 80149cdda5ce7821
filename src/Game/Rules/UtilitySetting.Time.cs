using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Moments that the server sends as seconds since 1970, and days such as 20240131. Mails and the like compare them with
/// UTC. Stone buffs, eggs, renewed equipment and tickets count in Korean time and compare it with the clock on the player's wall.
/// </summary>
public static partial class UtilitySetting
{
    const int KoreanHours = 9;

    public static TimeSpan SetRemainTime(int dateSecond) => DateTime.UnixEpoch.AddSeconds(dateSecond) - Clock.Utc;

    public static TimeSpan Get_PastTime(int dateSecond) => -SetRemainTime(dateSecond);

    public static TimeSpan SetRemainTime_Local(DateTime moment) => moment - Clock.Local;

    public static TimeSpan Get_PastTime_Local(DateTime moment) => -SetRemainTime_Local(moment);

    public static string Get_DateDataString(TimeSpan span) =>
        span is { Days: < 1, Hours: < 1, Minutes: < 1, Seconds: < 1 }
            ? VynStringTable.Get(10086)                                                // over
            : VynStringTable.Get(10087, span.Days, span.Hours, span.Minutes);

    public static string GetStrHourMinutebyRemainTime(int remainTime) => VynStringTable.Get(10108, remainTime / 3600, remainTime % 3600 / 60);

    /// <summary>Seconds for which the monster stone's buff still runs; below 0 when it is over.</summary>
    public static int GetMonsterStoneBuffRemainTime() => KoreanSecondsUntil(S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mMonsterStoneWarRewardTime);

    /// <summary>Seconds for which the war stone's buff still runs; below 0 when it is over.</summary>
    public static int GetWarStoneBuffRemainTime() => KoreanSecondsUntil(S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeStoneWarRewardTime);

    public static int GetGMTByCountry() => KoreanHours;

    /// <summary>
    /// Whether a ticket still runs that was bought on a day and lasts some more: then no other may be bought. A day that no
    /// calendar has counts as over.
    /// </summary>
    public static bool IsImPossibleToBuyGoldPremiumTicket(int buyTime, int addDay, ref TimeSpan remaining)
    {
        remaining = TimeSpan.MinValue;
        if (!TryDay(buyTime, out var day)) return false;
        remaining = day.AddDays(addDay) - WallClock();
        return remaining > TimeSpan.Zero;
    }

    /// <summary>The beginning of a day; the earliest one when no calendar has it.</summary>
    public static DateTime GetDayGoldAttendanceLastDay(int buyDay) => TryDay(buyDay, out var day) ? day : DateTime.MinValue;

    static int KoreanSecondsUntil(int moment) =>
        (int)(DateTime.UnixEpoch.AddSeconds(moment).AddHours(KoreanHours) - WallClock()).TotalSeconds;

    /// <summary>The player's time in whole seconds.</summary>
    static DateTime WallClock()
    {
        var now = Clock.Local;
        return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
    }

    static bool TryDay(int number, out DateTime day) =>
        DateTime.TryParseExact(number.ToString(CultureInfo.InvariantCulture), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None,
            out day);
}
