using static Vantor.Game.UIDayAttendance;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The pass of seven days, each of which brings gold.</summary>
public sealed class UIDay7AttendancePopup : UISubPopupBase
{
    public const int ATTENDANCE_DAY = GoldPass.Week;

    public UIDayAttendanceItem?[] AttendanceItems = [];

    /// <summary>The button for today's gold, and the text that takes its place.</summary>
    public SceneObject? ConfirmButtonObj, ReceivedObj;

    public Label? NextDayLabel;

    State[] AttendanceStateArr = [];

    /// <summary>Whether today's gold waits.</summary>
    bool IsNotReceived => AttendanceStateArr.Contains(State.AVAILABLE);

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_7_CHECK_SUCCESS, UpdateUI);
    }

    public void Init() => UpdateUI();

    void UpdateUI()
    {
        AttendanceStateArr = GetItemStateArr();
        for (var day = 0; day < AttendanceItems.Length; day++)
            // the first cell is the largest
            AttendanceItems[day]?.UpdateUI(day + 1, GoldPass.GoldPerDay(ATTENDANCE_DAY), AttendanceStateArr[day], day == 0 ? "2" : "");
        ConfirmButtonObj?.IsActive = IsNotReceived;
        ReceivedObj?.IsActive = !IsNotReceived;
        ShowRestOfDay(NextDayLabel);
    }

    public static State[] GetItemStateArr() => GoldPass.Of(CurrentAvatar, ATTENDANCE_DAY, Clock.Utc).Days;

    public void OnClickConfirmButton()
    {
        if (IsNotReceived) S02_NETWORK_OBJECT.Instance.T_DAY_GOLD_7DAYS();
    }

    public void OnClickCloseButton() => Close();
}
