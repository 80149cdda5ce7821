namespace Vantor.Game;

/// <summary>
/// The ways of monsters. They go where the server sent them, over the ground and with no eye for walls, and look where it last turned them.
/// </summary>
public sealed partial class EnemyActor
{
    const float HighestPoint = 25;                                       // metres, of a jump

    Vector3 raidBossJumpAttackDestinationPos;

    /// <summary>Metres over the ground from the start of a jump to its middle.</summary>
    float mJUMP_POST_LENGTH;

    /// <summary>Where a jump leads; zero while there is none.</summary>
    public Vector3 GetRaidBossJumpAttackDestinationPos() => raidBossJumpAttackDestinationPos;

    protected override MotionSteps StepsOf(float tTime) => new(tTime, whole: 0.033f);

    protected override bool TryStep(Vector3 to)
    {
        MoveTo(to);
        S04_UTILITY_OBJECT.Instance.Ground(ActionInfo.mCoord_1);
        return true;
    }

    /// <returns>Whether the monster has come to where the server sent it.</returns>
    bool GoOn(float tTime)
    {
        foreach (var seconds in StepsOf(tTime))
        {
            var (way, step) = (WayToGoal, ActionInfo.mSpeed * seconds);
            var isThere = way.LengthSquared() <= step * step;
            TryStep(GetCoord1() + (isThere ? way : way.Normalized() * step));
            if (isThere) return true;
        }
        return false;
    }

    Vector3 WayToGoal => (new Vector3(ActionInfo.mCoord_2) - GetCoord1()) with { Y = 0 };

    void TakeOff()
    {
        mJUMP_POST_LENGTH = 0.5f * WayToGoal.Length();
        raidBossJumpAttackDestinationPos = new Vector3(ActionInfo.mCoord_2) with { Y = 0 };
        StartEffect(15, 902, tPriority: 2);
        CHANGE_ACTION(JumpFlies, true, false, false);
    }

    /// <summary>Rises in a straight line to the middle of the way, and comes down in another.</summary>
    bool Fly(float tTime)
    {
        if (GoOn(tTime)) return true;
        if (mJUMP_POST_LENGTH > 0)
            ActionInfo.mCoord_1[1] += HighestPoint * (1 - MathF.Abs(WayToGoal.Length() - mJUMP_POST_LENGTH) / mJUMP_POST_LENGTH);
        return false;
    }

    void Land()
    {
        EndBossEffect(902);
        CHANGE_ACTION(JumpLands, true, false, false);
    }

    void EndJump()
    {
        EndBossEffect(304);
        raidBossJumpAttackDestinationPos = default;
        Rest();
    }
}
