using static Vantor.Game.MonsterNumber;

namespace Vantor.Game;

/// <summary>
/// What each action does in a frame. Most play their motion and lead back to rest; whatever is missing here waits for the server.
/// </summary>
public sealed partial class EnemyActor
{
    const int Appearing = 1, Resting = 2, Walking = 3, Running = 4, Attacking = 5, Staggering = 6, Dying = 7, Held = 9;
    const int JumpStarts = 302, JumpFlies = 303, JumpLands = 304;

    /// <summary>Whether the glow of what stands for long has begun: of a holy stone, or of a wall under attack.</summary>
    bool idleEffectAniInit;

    bool isDieEffectInitiated;

    /// <summary>The frame of the motion, which has thirty a second.</summary>
    float Frame => mTimeForMotion * FramesPerSecond;

    public override void Logic(float tTime)
    {
        mTimeForMotion += tTime;
        ComeToRest(tTime);
        if (mObject.Exists() && mAnim.Exists()) Act(tTime);
    }

    void Act(float tTime)
    {
        switch (ActionInfo.mIndex)
        {
            case Appearing: if (IsMotionOver && !Check_Door()) CHANGE_ACTION(Resting, true, true, false); break;
            case Resting: Glow(); break;
            case Walking: if (GoOn(tTime)) Rest(); break;
            case Running: if (GoOn(tTime)) CHANGE_ACTION(Check_Door() ? Appearing : Resting, true, false, false); break;
            case Attacking or Staggering or Dying when Check_Door(): break;
            case Attacking: Attack(); break;
            case Staggering: Slide(tTime); WatchLanding(mTimeForMotion); if (ActionInfo.mSpeed <= 0) RestIfOver(); break;
            case Dying: Die(tTime); break;

            case 101 or 521: if (!RestIfOver()) { FaceTarget(); Strike(); } break;
            case 102 or 203 or 301 or 401 or 501 or 511 or 531: if (!RestIfOver()) Strike(); break;
            case 201 or 541: RestIfOver(); break;
            case 202: if (IsMotionOver) ChangePhase(); RestIfOver(); break;

            case JumpStarts: if (IsMotionOver) TakeOff(); break;
            case JumpFlies: if (Fly(tTime)) Land(); break;
            case JumpLands: if (IsMotionOver) EndJump(); else if (Strike()) StartEffect(15, 304, tPriority: 2); break;

            case 542 or 543 or 544: StrikeWithSkill(); break;
            case 551: if (!RestIfOver()) MarkPlaces(); break;
            case 552: if (!RestIfOver()) StrikePlaces(); break;
            case 561: if (!IsMotionOver && Frame >= 89) ShowBody(false); break;
            case 562: ReturnWithStrike(); break;
            case 563: if (!RestIfOver()) setChargingCoursePathEffect(); break;
            case 564: Keep(563 + Grade); Charge(tTime, reach: 11, repeatsAfter: mTotalMotionTimeLength); break;

            case 714: if (IsMotionOver && mTotalMotionTimeLength > 0) CHANGE_ACTION(714, true, false, true); Strike(); break;
            case 746: Transform(until: 56); break;
            case 747: Transform(until: 121); if (Frame >= 122) Rest(); else Strike(); break;
            case 748: Transform(); Charge(tTime, reach: 20, repeatsAfter: 60 / FramesPerSecond); break;
            case 749: if (Frame < 46) Transform(); else ShowBody(true); break;
            case 766: if (!IsMotionOver && Frame >= 62) ShowBody(false); break;
            case 767: ShowBody(false); break;
            case 768: ShowBody(true); break;
            case 769: if (Frame >= 91) { Sound(562); Rest(); } else Strike(); break;
            case 770 or 772: isRaidBossPhaseSecond = true; break;
            case 771: isRaidBossPhaseSecond = true; AnnounceSpecialSkill(true); break;
            case 773 or 774 or 775: StrikeOtherTribes(spared: ActionInfo.mIndex - 772); break;
            default: AttackProcess(); break;
        }
    }

    /// <summary>Waits for the next message.</summary>
    void Rest() => CHANGE_ACTION(Resting, true, false, false);

    bool RestIfOver()
    {
        if (!IsMotionOver) return false;
        Rest();
        return true;
    }

    /// <summary>Shows the glow of holy stones as long as they stand, and of walls while the castle is attacked.</summary>
    void Glow()
    {
        if (Check_Wall() && !UtilitySetting.Check_SiegeAttack()) EndGlow();
        else if (!idleEffectAniInit && (Check_Wall() || Tables.CHECK_HOLY_STONE_MONSTER(MonsterInfo.mIndex)))
        {
            StartEffect(3, 2);
            idleEffectAniInit = true;
        }
    }

    void EndGlow()
    {
        if (!idleEffectAniInit) return;
        Object.Child("MONSTER_EFFECT").SafeDestroy();
        idleEffectAniInit = false;
    }

    void Die(float tTime)
    {
        setDieEffect();
        WatchFall();
        if (ActionInfo.mSpeed <= 0) return;
        Slide(tTime);
        if (ActionInfo.mSpeed > 0) return;
        EndBossEffect(903);
        if (MonsterInfo.mIndex == LordOfWhispers) EndBossEffect(4);
    }

    /// <summary>Shows the sign with which guards and buildings fall, once in each life.</summary>
    void setDieEffect()
    {
        if (isDieEffectInitiated || InGameManager.Instance is null) return;
        isDieEffectInitiated = true;
        if (Check_Wall() || MonsterInfo.mIndex == Catapult || CastlePlan.IsKeep(MonsterInfo.mIndex) || Tables.CHECK_GUARD_MONSTER(MonsterInfo.mIndex))
            StartEffect(3, MonsterInfo.mIndex);
    }

    /// <summary>Shows blood where somebody has hit the monster.</summary>
    public void HitEffect(int tDamage) => Bleed(11, tDamage, MonsterInfo.mLifeInfo[0]);
}
