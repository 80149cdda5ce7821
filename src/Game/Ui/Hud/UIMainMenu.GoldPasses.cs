using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Passes that bring gold on each of their days, once the player asks for it. Days are the server's.</summary>
public sealed partial class UIMainMenu
{
    const int LongPass = 20, WeekPass = 7;       // days
    const string LongPassWindow = "UI_DayAttendancePopup", WeekPassWindow = "UI_Day7AttendancePopup";

    /// <summary>The buttons of a pass: the second one says that today's gold was received. Both stand in a cell of the grid.</summary>
    public SceneObject? DayGold_Obj, OffDayGold_Obj, Day7Gold_Obj, OffDay7Gold_Obj;

    static DateTime Today => DayOf(Clock.Utc);

    static DateTime DayOf(DateTime moment) => moment.AddHours(GetGMTByCountry()).Date;

    public void CheckDayAttenDanceGold()
    {
        ShowPass(LongPass, LongPassWindow, DayGold_Obj, OffDayGold_Obj);
        ShowPass(WeekPass, WeekPassWindow, Day7Gold_Obj, OffDay7Gold_Obj);
        Arrange();
    }

    void ShowPass(int days, string window, SceneObject? lit, SceneObject? pale)
    {
        var isRunning = AvailableDayGold(LastDayOf(days)) && AssetLoad.HasUIPrefab(window);
        var (today, canReceive) = isRunning ? (GetDayGoldAttendanceCount(days), TodayGoldDoNotReceived(days)) : default;
        lit?.Parent?.IsActive = isRunning && (canReceive || today < days);
        lit?.IsActive = canReceive;
        pale?.IsActive = !canReceive;
        foreach (var button in new[] { lit, pale }) SET_LABEL_FIXCOLOR(button?.Children.FirstOrDefault()?.Get<Label>(), VynStringTable.Get(10344, today));
    }

    static int LastDayOf(int days) => days == LongPass ? CurrentAvatar.mDayGoldBuyDate : CurrentAvatar.mDayGoldBuyDate_7Days;

    /// <param name="buyDay">The pass's last day, such as 20240131; 0 without a pass.</param>
    public static bool AvailableDayGold(int buyDay) => GetDayGoldAttendanceLastDay(buyDay) >= Today;

    /// <summary>Which day of the pass it is, from 1, or 0 when it is none.</summary>
    public static int GetDayGoldAttendanceCount(int totalDay)
    {
        var today = totalDay - (GetDayGoldAttendanceLastDay(LastDayOf(totalDay)) - Today).Days;
        return today >= 1 && today <= totalDay ? today : 0;
    }

    public static bool TodayGoldDoNotReceived(int goldDayType)
    {
        var received = goldDayType == LongPass ? CurrentAvatar.mDayGoldAddDate : CurrentAvatar.mDayGoldAddDate_7Days;
        if (GetDayGoldAttendanceCount(received.Length) is not (> 0 and var today))
        {
            Log.Warning($"A gold pass of {received.Length} days has not begun");
            return false;
        }
        return received[today - 1] == 0 || DayOf(DateTime.UnixEpoch.AddSeconds(received[today - 1])) != Today;
    }

    public void OnClickDayGoldButton()
    {
        if (AvailableDayGold(LastDayOf(LongPass)) && UIController.Open<UIDayAttendance>(LongPassWindow) is not null) SetMenuClose();
    }

    public void OnClickDayGold7DaysButton()
    {
        if (AvailableDayGold(LastDayOf(WeekPass)) && UIController.Open<UIDay7AttendancePopup>(WeekPassWindow) is not null) SetMenuClose();
    }
}
