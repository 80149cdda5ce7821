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

    bool IsFightingOnFoot => ModelNumber == Gang;

    /// <summary>Begins the motion of the present action. Whoever reels comes to rest by himself.</summary>
    void PlayFighting(bool isFading)
    {
        const float easing = 0.12f;                                      // seconds out of whatever he has just threatened with
        const float fast = 6;                                            // metres per second; nobody slides so on his feet
        StartClock();
        if (!mAnim.Exists() || ActionInfo.mIndex == Resting && reeling > 0) return;
        reeling = 0;
        var motion = ActionInfo.mIndex switch
        {
            Resting when IsFacingPrey => Threatening,
            Staggering when ActionInfo.mSpeed > fast => Flying,
            var index => index,
        };
        mTotalMotionTimeLength = Play(mAnim, isFading, ModelNumber, motion, MonsterAnimationLoad, ActionInfo.mIndex == Dying ? 0 : easing);
    }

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
    /// A heavy blow lifts anybody off his feet. Under a plain one, who is in the middle of a blow of his own carries it through; all
    /// others reel.
    /// </summary>
    public override void GiveWay(Vector3 way, float force)
    {
        base.GiveWay(way, force);
        if (!IsFightingOnFoot || !mAnim.Exists()) return;
        var isHeavy = force > 1;
        if (ActionInfo.mIndex == Resting || ActionInfo.mIndex == Attacking && (isHeavy || Frame > mNorAtkHitFrames.Max() + 1))
            reeling = Play(mAnim, isFading: false, ModelNumber, isHeavy ? Tossed : Reeling, MonsterAnimationLoad);
    }

    /// <summary>A heavy blow has passed close by: it throws whoever only threatens out of his guard. Who strikes sways, and goes on.</summary>
    public void FeelWind(Vector3 way)
    {
        const float wind = 0.8f;                                         // of a plain blow
        if (!IsFightingOnFoot || !IsAlive || !mAnim.Exists() || way == default) return;
        Object.GetOrAdd<Recoil>().Sway(mAnim, way.Normalized(), wind);
        if (ActionInfo.mIndex == Resting && reeling <= 0) reeling = Play(mAnim, isFading: true, ModelNumber, Reeling, MonsterAnimationLoad);
    }

    void ComeToRest(float seconds)
    {
        if (reeling <= 0 || (reeling -= seconds) > 0 || ActionInfo.mIndex != Resting) return;
        PlayFighting(isFading: true);
    }
}
