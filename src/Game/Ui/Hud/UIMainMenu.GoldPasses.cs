using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The buttons of passes that bring gold every day. They stand in the menu while the pass runs.</summary>
public sealed partial class UIMainMenu
{
    const string LongPassWindow = "UI_DayAttendancePopup", WeekPassWindow = "UI_Day7AttendancePopup";

    /// <summary>The buttons of a pass: the second one says that today's gold was received. Both stand in a cell of the grid.</summary>
    public SceneObject? DayGold_Obj, OffDayGold_Obj, Day7Gold_Obj, OffDay7Gold_Obj;

    static GoldPass PassOf(int days) => GoldPass.Of(CurrentAvatar, days, Clock.Utc);

    public void CheckDayAttenDanceGold()
    {
        ShowPass(GoldPass.Long, LongPassWindow, DayGold_Obj, OffDayGold_Obj);
        ShowPass(GoldPass.Week, WeekPassWindow, Day7Gold_Obj, OffDay7Gold_Obj);
        Arrange();
    }

    void ShowPass(int days, string window, SceneObject? lit, SceneObject? pale)
    {
        var pass = PassOf(days);
        var (today, canReceive) = (pass.DayOfToday, pass.CanReceive);
        if (pass.IsRunning && today == 0) Log.Warning($"A gold pass of {days} days ends on {pass.LastDay}, which is too far away");
        lit?.Parent?.IsActive = pass.IsRunning && AssetLoad.HasUIPrefab(window) && (canReceive || today < days);
        lit?.IsActive = canReceive;
        pale?.IsActive = !canReceive;
        foreach (var button in new[] { lit, pale })
            SET_LABEL_FIXCOLOR(button?.Children.FirstOrDefault()?.Get<Label>(), VynStringTable.Get(10344, today));
    }

    /// <param name="buyDay">The pass's last day, such as 20240131; 0 without a pass.</param>
    public static bool AvailableDayGold(int buyDay) => new GoldPass(buyDay, [], GoldPass.DayOf(Clock.Utc)).IsRunning;

    /// <inheritdoc cref="GoldPass.DayOfToday"/>
    public static int GetDayGoldAttendanceCount(int totalDay) => PassOf(totalDay).DayOfToday;

    /// <inheritdoc cref="GoldPass.CanReceive"/>
    public static bool TodayGoldDoNotReceived(int goldDayType) => PassOf(goldDayType).CanReceive;

    public void OnClickDayGoldButton()
    {
        if (!PassOf(GoldPass.Long).IsRunning || UIController.Create<UIDayAttendance>(LongPassWindow) is not { } popup) return;
        popup.Init();
        SetMenuClose();
    }

    public void OnClickDayGold7DaysButton()
    {
        if (!PassOf(GoldPass.Week).IsRunning || UIController.Create<UIDay7AttendancePopup>(WeekPassWindow) is not { } popup) return;
        popup.Init();
        SetMenuClose();
    }

    /// <summary>Closes the calendars, as what opens later would lie below them.</summary>
    static void CloseCalendars()
    {
        Scenes.Find<UIDayAttendance>()?.ClosePopup();
        Scenes.Find<UIDay7AttendancePopup>()?.OnClickCloseButton();
    }
}
