using static Vantor.Game.UIDayAttendance;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A day of a gold pass: its number, what it brings, and a tick or a cross when it is over.</summary>
public sealed class UIDayAttendanceItem : Component
{
    public Label? DayLabel, CountLabel;
    public Sprite? StateSprite;

    /// <summary>The frame that only today's cell shows, and the cover of days to come.</summary>
    public SceneObject? TodayObj, LaterObj;

    public State state { get; private set; }

    /// <param name="day">From 1; 0 leaves the cell without words.</param>
    /// <param name="AddSpriteName">Ending of the marks' names, for a cell that has larger ones.</param>
    public void UpdateUI(int day, int count, State itemState, string AddSpriteName)
    {
        SET_LABEL_FIXCOLOR(DayLabel, day == 0 ? "" : VynStringTable.Get(10344, day));
        SET_LABEL_FIXCOLOR(CountLabel, day == 0 ? "" : $"{count}");
        if (itemState < 0)
        {
            Log.Warning("itemState에 잘못 된 값이 들어왔습니다.");
            return;
        }
        state = itemState;
        StateSprite?.SpriteName = MarkOf(itemState) is not "" and var mark ? mark + AddSpriteName : "";
        TodayObj?.IsActive = itemState == State.AVAILABLE;
        LaterObj?.IsActive = itemState == State.DISABLED;
    }

    public static string MarkOf(State state) => state switch
    {
        State.CHECKED => "UI_IMG_CHECK",
        State.FAILED => "UI_IMG_CANCLE",
        _ => "",
    };
}
