namespace Vantor.Game;

/// <summary>
/// What is seen of robbers and guards between their blows: they threaten whom they face, and reel when they are struck. No rule knows of
/// it, so their action stays what it is.
/// </summary>
public sealed partial class EnemyActor
{
    /// <summary>Their model, and the motions that only it has.</summary>
    const int Gang = 3, Threatening = 8, Reeling = 10, Flying = 11, Tossed = 12;

    /// <summary>Seconds for which he still reels.</summary>
    float reeling;

    /// <summary>Seconds from the blow that has thrown him down until he is on his feet again; 0 when he is.</summary>
    float fall;

    bool IsDown => fall > 0;

    bool IsFightingOnFoot => ModelNumber == Gang;

    /// <summary>
    /// Begins the motion of the present action. Whoever reels comes to rest by himself. Who is weaker than the player goes on lying where he was
    /// thrown, even while his blow counts or he is on his way: it hardly hurts. Stronger ones are up at once, so that one sees them strike.
    /// </summary>
    void PlayFighting(bool isFading)
    {
        const float easing = 0.12f, gettingUp = 0.25f;                   // seconds out of whatever he has just threatened with, or from the ground
        const float fast = 6;                                            // metres per second; nobody slides so on his feet
        StartClock();
        if (!mAnim.Exists() || ActionInfo.mIndex == Resting && reeling > 0) return;
        if (IsDown && IsWeak && ActionInfo.mIndex is (Attacking or Walking or Running))
        {
            mTotalMotionTimeLength = LengthOf(mAnim, ModelNumber, ActionInfo.mIndex, MonsterAnimationLoad);
            return;
        }
        var seconds = ActionInfo.mIndex == Dying ? 0 : IsDown ? gettingUp : easing;
        (reeling, fall) = (0, 0);
        var motion = ActionInfo.mIndex switch
        {
            Resting when IsFacingPrey => Threatening,
            Staggering when ActionInfo.mSpeed > fast || IsWeak => Flying,
            var index => index,
        };
        mTotalMotionTimeLength = Play(mAnim, isFading, ModelNumber, motion, MonsterAnimationLoad, seconds);
        if (motion != Flying) return;
        reeling = fall = mTotalMotionTimeLength;
        mTotalMotionTimeLength = LengthOf(mAnim, ModelNumber, Staggering, MonsterAnimationLoad);         // he may lie longer than he is held up
    }

    bool IsWeak => Prey is { } player && Tables.GetMonsterLevel(MonsterInfo.mIndex) <= player.AvatarInfo.mLevel;

    bool IsFacingPrey
    {
        get
        {
            const float near = 8;                                        // metres
            return DistanceToPlayerSquared < near * near && Prey is { AvatarInfo.mLifeInfo: [_, > 0, ..] } player
                && Vector3.Dot(Geometry.Way(ActionInfo.mFront), player.GetCoord1() - GetCoord1()) >= 0;
        }
    }

    /// <summary>
    /// A heavy blow throws anybody down. Under a plain one, who is in the middle of a blow of his own carries it through; all others reel.
    /// </summary>
    public override void GiveWay(Vector3 way, float force)
    {
        base.GiveWay(way, force);
        if (force > 1) Reel(Tossed, isFading: false);
        else Reel(Reeling, isFading: false);
    }

    /// <summary>
    /// A heavy blow has passed close by: it throws whoever only threatens out of his guard, and whoever is weaker than the player down.
    /// Who strikes sways, and goes on. So do guards, who may be the player's own.
    /// </summary>
    public void FeelWind(Vector3 way)
    {
        const float wind = 0.8f;                                         // of a plain blow
        if (!IsFightingOnFoot || !IsAlive || !mAnim.Exists() || way == default) return;
        Object.GetOrAdd<Recoil>().Sway(mAnim, way.Normalized(), wind);
        if (Tables.CHECK_GUARD_MONSTER(MonsterInfo.mIndex)) return;
        if (IsWeak) Reel(Tossed, isFading: false);
        else if (reeling <= 0) Reel(Reeling, isFading: true);
    }

    void Reel(int motion, bool isFading)
    {
        const float onFeet = 0.6f;                                       // seconds before the end: whoever still lies cannot fall again
        if (!IsFightingOnFoot || !mAnim.Exists() || IsDown && reeling > onFeet) return;
        var isThrown = motion == Tossed;
        var givesWay = ActionInfo.mIndex switch
        {
            Resting => true,
            Walking or Running => isThrown && IsWeak,
            Attacking => isThrown || IsWeak || Frame > mNorAtkHitFrames.Max() + 1,
            _ => false,
        };
        if (!givesWay) return;
        reeling = Play(mAnim, isFading, ModelNumber, motion, MonsterAnimationLoad);
        fall = isThrown ? reeling : 0;
    }

    /// <summary>On his feet again, he threatens, even if a blow of his that nobody saw is not over.</summary>
    void ComeToRest(float seconds)
    {
        if (reeling <= 0) return;
        reeling -= seconds;
        if (IsDown) WatchLanding(fall - reeling);
        if (reeling > 0) return;
        fall = 0;
        if (!mAnim.Exists() || ActionInfo.mIndex is not (Resting or Attacking or Walking or Running)) return;
        var motion = ActionInfo.mIndex is Walking or Running ? ActionInfo.mIndex : IsFacingPrey ? Threatening : Resting;
        Play(mAnim, isFading: true, ModelNumber, motion, MonsterAnimationLoad);
    }
}
