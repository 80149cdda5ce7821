using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What skills look like while they last. They begin with the server's answer.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Goes on with a skill that makes oneself stronger. The server hears of it when half the motion is over, and makes it work.</summary>
    void UseSkillOnSelf(int next)
    {
        if (IsLocal && !mHIT_STATE && IsHalfOver) mHIT_STATE = Report(ActionInfo.mIndex);
        if (!IsLocal || mHIT_STATE) PlayThen(next);
    }

    /// <summary>Goes on with a blow of more power, on one or on everybody around.</summary>
    void StrikeWithSkill(int next, bool isAround = false)
    {
        if (IsMotionOver)
        {
            ForgetTarget();
            Enter(next);
            return;
        }
        FaceTarget();
        if (IsLocal) PROCESS_FOR_SKILL_ATTACK_HIT(ActionInfo.mSkillIndex, false, isAround);
    }

    /// <summary>Goes on with a skill that shoots. Everybody sees the bolts fly; whoever shot them waits until the last has arrived.</summary>
    void Shoot(int next)
    {
        if (!IsMotionOver)
        {
            FaceTarget();
            PROCESS_FOR_SKILL_ATTACK_HIT(ActionInfo.mSkillIndex, true, false);
        }
        else if (!HasFlyingBolt && PlayThen(next)) ForgetTarget();
    }

    bool HasFlyingBolt
    {
        get
        {
            foreach (var bullet in InGameManager.Instance?.Bullets ?? [])
                if (bullet?.IsOnItsWayFrom(this) == true) return true;
            return false;
        }
    }

    void Arrive(int next)
    {
        Enter(next);
        mAUTO_HUNT_POST_COORD = GetCoord1();
    }

    void ArriveByTeleport()
    {
        if (!IsMotionOver || IsLocal && !Report(LevelIdle)) return;
        if (IsLocal && UtilitySetting.Check_SiegeZone()) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_SIEGE_PRISON_STATE);
        Arrive(LevelIdle);
    }

    void ArriveMounted()
    {
        if (mTimeForMotion >= 0.1f && (!IsLocal || Report(SitsMounted))) Arrive(SitsMounted);
    }

    /// <summary>Waits on the server, which knows how it goes on, while the animal is called or sent away.</summary>
    void SitUp()
    {
        if (IsLocal && !Network.mWaitForAnimalSummonPacket && !Report(SitsMounted)) return;
        ForgetTarget();
        Enter(SitsMounted, isLoud: true);
    }

    /// <summary>Waits before a castle. Once it is attacked, only the master of the guild that attacks may stay.</summary>
    void HoldCastle()
    {
        if (!IsLocal) return;
        if (!UtilitySetting.Check_SiegeAttack()) INPUT_FOR_STOP();
        else if (!UtilitySetting.Check_SiegeAttackMaster() && Request(ActionInfo with { mIndex = FreeIdleIndex, mSpeed = 0 })) Enter(FreeIdleIndex);
    }
}
