using System.Globalization;
using static Vantor.Game.UtilitySetting;
using State = Vantor.Game.UIDayAttendance.State;

namespace Vantor.Game;

/// <summary>A pass brings gold on each of its days to whoever asks for it. Its days begin in Korea, wherever the player is.</summary>
/// <param name="LastDay">Such as 20240131; what no calendar has is no pass.</param>
/// <param name="Received">When the gold of each day was received, in seconds since 1970; 0: not yet.</param>
public readonly record struct GoldPass(int LastDay, int[] Received, DateTime Today)
{
    public const int Long = 20, Week = 7;        // days

    /// <summary>Days of a block of the long pass: five without a gap bring a thing besides.</summary>
    public const int DaysOfBlock = 5;

    public static readonly int[] BlockRewards = [1120, 1119, 1046, 1032];

    /// <summary>The gold that each day of a pass brings.</summary>
    public static int GoldPerDay(int days) => days == Long ? 200 : 600;

    /// <summary>The character's own pass, by its days.</summary>
    public static GoldPass Of(in G_AVATAR_INFO avatar, int days, DateTime now) => days == Long
        ? new(avatar.mDayGoldBuyDate, avatar.mDayGoldAddDate, DayOf(now))
        : new(avatar.mDayGoldBuyDate_7Days, avatar.mDayGoldAddDate_7Days, DayOf(now));

    /// <param name="moment">In UTC.</param>
    public static DateTime DayOf(DateTime moment) => moment.AddHours(GetGMTByCountry()).Date;

    /// <summary>The time until the next day begins.</summary>
    public static TimeSpan RestOfDay(DateTime now) => DayOf(now).AddDays(1) - now.AddHours(GetGMTByCountry());

    /// <summary>The last day of a pass that begins today, as records have it.</summary>
    public static int LastDayFrom(DateTime today, int days) =>
        int.Parse(today.AddDays(days - 1).ToString("yyyyMMdd", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);

    int DaysLeft => (GetDayGoldAttendanceLastDay(LastDay) - Today).Days;

    public bool IsRunning => DaysLeft >= 0;

    /// <summary>Which day of the pass it is, from 1, or 0 when it is none.</summary>
    public int DayOfToday => Received.Length - DaysLeft is var day && day >= 1 && day <= Received.Length ? day : 0;

    /// <summary>Whether today's gold is still there.</summary>
    public bool CanReceive => DayOfToday is > 0 and var day && this[day - 1] == State.AVAILABLE;

    /// <param name="day">From 0.</param>
    public State this[int day]
    {
        get
        {
            var ahead = DaysLeft - (Received.Length - 1 - day);
            if (ahead > 0) return State.DISABLED;
            if (Received[day] != 0 && (DayOf(DateTime.UnixEpoch.AddSeconds(Received[day])) - Today).Days == ahead) return State.CHECKED;
            return ahead == 0 ? State.AVAILABLE : State.FAILED;
        }
    }

    /// <summary>Whether today's gold is the last that is missing in its block.</summary>
    public bool CompletesBlock => CanReceive
        && Days.AsSpan((DayOfToday - 1) / DaysOfBlock * DaysOfBlock, DaysOfBlock).Count(State.CHECKED) == DaysOfBlock - 1;

    public State[] Days
    {
        get
        {
            var days = new State[Received.Length];
            for (var i = 0; i < days.Length; i++) days[i] = this[i];
            return days;
        }
    }
}
