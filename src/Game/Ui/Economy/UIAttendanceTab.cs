/*
 * Shows a tab's title and, when touched, broadcasts the tab's index, which UIAttendance listens
 * for.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A tab of the window of attendance books.</summary>
public sealed class UIAttendanceTab : Component
{
    public Label? LBTitle;
    public TouchTrigger? EventTrigger;
    public int Index;

    public void SetAttendanceInfo(string title, int eventIndex)
    {
        SET_LABEL_FIXCOLOR(LBTitle, title);
        Index = eventIndex;
        EventTrigger?.Clicked.Set(SetClickEvent);
    }

    /// <summary>
    /// Index is read at the touch, so the latest SetAttendanceInfo call counts.
    /// </summary>
    public void SetClickEvent() => BroadCastMessenger<int>.Broadcast(BCMsgID.UI_EVENT_SIGN, Index);
}
