namespace Vantor.Game;

/// <summary>The player's own character runs, and runs after whom it means to strike or what it means to pick up.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Decides what to do for whoever stands still.</summary>
    public void PROCESS_FOR_IDLE()
    {
        if (!MayDecide()) return;
        if (S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE) MoveAutomatically(0);
        else DecideWhenIdle();
    }

    /// <summary>Runs on for some seconds.</summary>
    public void PROCESS_FOR_RUN(float tTime)
    {
        if (!MayDecide()) return;
        if (S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE) MoveAutomatically(tTime);
        else if (ActionInfo.mSpeed > 0) RunAhead(tTime);
    }

    /// <summary>Nobody rides inside a castle: the animal has to go first.</summary>
    bool MayDecide() => IsLocal && !IsRidazEvButIsInvisible()
        && (!IsRiding || !UtilitySetting.Check_InSiegeCastle(GetCoord1()) || Network.T_ANIMAL_SUMMON_STATE(0));
}
