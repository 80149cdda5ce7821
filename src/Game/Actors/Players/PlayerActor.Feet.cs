using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The player hears his own character's feet, or those of his animal, each as it comes down; hooves throw up earth and dust.</summary>
public sealed partial class PlayerActor
{
    ClipState? motionUnderWay;
    int footfalls, hooffalls;

    void HearFeet()
    {
        var isRiding = ActionInfo.mIndex == Rides;
        if (!isRiding && !IsRunning(ActionInfo.mIndex)) return;
        if ((isRiding ? mVehicleActor.OrNull()?.MotionUnderWay : motionUnderWay) is not { } motion) return;
        if (isRiding) RaiseDust((int)(motion.NormalizedTime * 4));
        var falls = (int)(motion.NormalizedTime * 2);                    // one foot lands at its beginning, the other in its middle
        if (falls == footfalls) return;
        footfalls = falls;
        S01_GLOBAL_OBJECT.Instance.PlayFootfall(isRiding ? "Gallop" : S04_UTILITY_OBJECT.Instance.IsOnBoards(GetCoord1()) ? "Board" : "Step");
    }

    /// <summary>Throws up dust below the hooves, each of the four for itself, else a fast horse would leave single clouds.</summary>
    void RaiseDust(int falls)
    {
        const float ahead = 1.2f;                                        // metres that he covers until the dust has risen
        if (falls == hooffalls) return;
        hooffalls = falls;
        ShowDust(S04_UTILITY_OBJECT.Instance.IsOnGrass(GetCoord1()) ? "HoofFalls" : "Landing",
            Object.Position + Object.Forward * ahead);
    }
}
