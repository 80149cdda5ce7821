namespace Vantor.Game;

/// <summary>Actions that are done to somebody, whom the character faces all the while.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Goes on with a blow, whose second half can be cut short by running away.</summary>
    /// <param name="motion">Which of the weapon's three.</param>
    /// <param name="next">What comes after it.</param>
    void Strike(int motion, int next)
    {
        if (IsMotionOver)
        {
            if (PlayThen(next)) ForgetTarget(andSkill: false);
            return;
        }
        FaceTarget();
        if (IsLocal && !(IsHalfOver && INPUT_FOR_STOP())) PROCESS_FOR_NORMAL_ATTACK_HIT(motion);
    }

    /// <summary>Picks something up, or strikes once.</summary>
    void Reach()
    {
        if (IsLocal && !mHIT_STATE && IsHalfOver) mHIT_STATE = ReportHit(skill: 0);
        if (!IsLocal || mHIT_STATE) PlayThen(Stance);
    }

    /// <summary>Goes on with a skill that works on one target, in one frame of its motion.</summary>
    void UseSkillOn(int atFrame, bool mustBeAttackable)
    {
        if (!IsMotionOver) FaceTarget();
        if (IsLocal && !mHIT_STATE && mTimeForMotion > atFrame / FramesPerSecond)
        {
            mHIT_STATE = true;                                           // a report that does not go out is lost
            if (!mustBeAttackable || IsChosenTargetAttackable) ReportHit(ActionInfo.mSkillIndex);
        }
        if (!IsMotionOver) return;
        ForgetTarget();
        Enter(LevelIdle);
    }

    static bool IsChosenTargetAttackable => InGameManager.Instance is { } world && world.CHECK_ATTACK_TARGET_POSSIBLE(
        world.TargetForActorObjectSort, world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber, 1);
}
