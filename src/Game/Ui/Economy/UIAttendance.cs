namespace Vantor.Game;

/// <summary>The window of attendance books. It hears which tab was touched; what its pages show is for them to decide.</summary>
public sealed class UIAttendance : Component
{
    public enum UI_ATTENDANCE_TYPE
    {
        e_None, e_AttendanceBook, e_WeeklyConectReward, e_LevelAchive, e_ConectionKeep, e_SilverConsume, e_GoldConsume,
    }

    public SceneObject? AttendanceObj, EtcScrollViewObj;

    protected override void Enabled() => Listen(BCMsgID.UI_EVENT_SIGN, SetEventListDlg);

    public void SetEventListDlg(int eventIndex) { }
}
