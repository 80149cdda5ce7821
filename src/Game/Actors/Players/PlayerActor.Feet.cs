namespace Vantor.Game;

/// <summary>The player hears his own character's feet, each as it comes down.</summary>
public sealed partial class PlayerActor
{
    ClipState? motionUnderWay;
    int footfalls;

    void HearFeet()
    {
        if (ActionInfo.mIndex is not (>= 6 and <= 9 or FastRun) || motionUnderWay is null) return;
        var falls = (int)(motionUnderWay.NormalizedTime * 2);            // one foot lands at its beginning, the other in its middle
        if (falls == footfalls) return;
        footfalls = falls;
        S01_GLOBAL_OBJECT.Instance.PlayFootfall(S04_UTILITY_OBJECT.Instance.IsOnBoards(GetCoord1()));
    }
}
