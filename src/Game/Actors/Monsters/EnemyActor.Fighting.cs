namespace Vantor.Game;

/// <summary>
/// What is seen of those who fight hand to hand between their blows: they reel when they are struck, and robbers and guards threaten whom
/// they face. No rule knows of it, so their action stays what it is.
/// </summary>
public sealed partial class EnemyActor
{
    /// <summary>Numbers of models, and of the motions that only the first of them has.</summary>
    const int Gang = 3, Boar = 2, Ghost = 4, Giant = 5, Wolf = 17;

    const int Threatening = 8, Reeling = 10, Flying = 11, Tossed = 12, Shying = 13;

    /// <summary>Seconds for which the monster still reels.</summary>
    float reeling;

    /// <summary>Seconds from the blow that has thrown the monster down until it is on its feet again; 0 when it is.</summary>
    float fall;

    bool IsDown => fall > 0;

    /// <summary>Whether a blow has just torn him off his feet.</summary>
    bool IsFlying
    {
        get
        {
            const float seconds = 0.55f, killed = 0.8f;
            return ActionInfo.mIndex == Dying ? IsFightingOnFoot && mTimeForMotion < killed : IsDown && fall - reeling < seconds;
        }
    }

    /// <summary>Whether the monster is still on the ground.</summary>
    bool IsLying => reeling > OnFeet;

    const float OnFeet = 0.75f;                                          // seconds before the end of a fall

    bool IsFightingOnFoot => ModelNumber == Gang && HasMotion(Threatening);

    bool IsFightingNear => ModelNumber is Gang or Boar or Giant or Wolf;

    /// <summary>Whether the blow that the monster strikes has landed already.</summary>
    bool HasStruck => Frame > mNorAtkHitFrames.Max() + 1;

    /// <summary>
    /// Begins the motion of the present action. Whoever reels comes to rest by himself. Who is weaker than the player goes on lying where he was
    /// thrown as long as he can. Stronger ones are up at once.
    /// </summary>
    void PlayFighting(bool isFading)
    {
        StartClock();
        if (!mAnim.Exists() || ActionInfo.mIndex == Resting && reeling > 0) return;
        if (IsDown && IsWeak && ActionInfo.mIndex is (Attacking or Walking or Running))
        {
            Seen.StayDown();
            mTotalMotionTimeLength = LengthOf(mAnim, ModelNumber, ActionInfo.mIndex, MonsterAnimationLoad);
            return;
        }
        mTotalMotionTimeLength = PlaySeen(isFading);
    }

    /// <returns>The seconds that his action takes.</returns>
    float PlaySeen(bool isFading)
    {
        const float easing = 0.12f, gettingUp = 0.25f;                   // seconds out of whatever he has just threatened with, or from the ground
        var seconds = ActionInfo.mIndex == Dying ? 0 : IsDown ? gettingUp : easing;
        StandUp();
        var motion = MotionSeen;
        var length = Play(mAnim!, isFading, ModelNumber, motion, MonsterAnimationLoad, seconds);
        if (motion != Flying) return length;
        reeling = fall = length;
        return LengthOf(mAnim!, ModelNumber, Staggering, MonsterAnimationLoad);       // he may lie longer than he is held up
    }

    /// <summary>The motion that is seen. Of a blow nothing is left once it has landed: the monster threatens again.</summary>
    int MotionSeen
    {
        get
        {
            const float fast = 6;                                        // metres per second; nobody slides so on his feet
            return ActionInfo.mIndex switch
            {
                Resting => Waiting,
                Attacking when HasStruck => Waiting,
                Staggering when IsFightingOnFoot && (ActionInfo.mSpeed > fast || IsWeak) => Flying,
                var index => index,
            };
        }
    }

    int Waiting => IsFightingOnFoot && IsFacingPrey ? Threatening : Resting;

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
    /// Shows the force of a blow. A heavy one throws anybody down. Under a plain one, who is in the middle of a blow of his own carries it through;
    /// all others reel.
    /// </summary>
    public override void GiveWay(Vector3 way, float force)
    {
        base.GiveWay(way, force);
        if (!IsFightingOnFoot) Reel(Staggering, isFading: false);
        else if (force > 1) Reel(Tossed, isFading: false);
        else Reel(Reeling, isFading: false);
    }

    /// <summary>
    /// Shows the wind of a heavy blow that has passed close by: it throws whoever only threatens out of his guard, and whoever is weaker than the
    /// player down. Who strikes sways, and goes on. So do guards, who may be the player's own.
    /// </summary>
    public void FeelWind(Vector3 way)
    {
        const float wind = 0.8f;                                         // force, as a share of a plain blow's
        if (!IsFightingOnFoot || !IsAlive || !mAnim.Exists() || way == default) return;
        Object.GetOrAdd<Recoil>().Sway(mAnim, way.Normalized(), wind);
        if (Tables.CHECK_GUARD_MONSTER(MonsterInfo.mIndex)) return;
        if (IsWeak) Reel(Tossed, isFading: false);
        else if (reeling <= 0) Reel(Reeling, isFading: true);
    }

    /// <summary>Leaps out of the way of a blow that has met the one beside, if the monster only threatens.</summary>
    public void Shy()
    {
        if (IsFightingOnFoot && reeling <= 0 && IsAlive && IsFacingPrey && ActionInfo.mIndex == Resting) Reel(Shying, isFading: true);
    }

    /// <summary>
    /// Begins to reel, or does so anew out of the pose that he is in. Who has not caught himself yet stumbles on: struck without a pause, he would
    /// never get beyond the first pose.
    /// </summary>
    void Reel(int motion, bool isFading)
    {
        const float caught = 0.4f, easing = 0.12f;                       // share of the motion; seconds
        if (!IsFightingNear || !mAnim.Exists() || IsDown && IsLying) return;         // whoever still lies cannot fall again
        var isThrown = motion == Tossed;
        var givesWay = ActionInfo.mIndex switch
        {
            Resting => true,
            Walking or Running => isThrown && IsWeak,
            Attacking => isThrown || IsWeak || HasStruck,
            _ => false,
        };
        if (!givesWay) return;
        if (reeling > 0 && mAnim[MotionToString(motion)] is { IsPlaying: true, NormalizedTime: < caught }) return;
        reeling = Play(mAnim, isFading, ModelNumber, motion, MonsterAnimationLoad, reeling > 0 ? easing : 0);
        fall = isThrown ? reeling : 0;
        Seen.GetUp();
    }

    /// <summary>Goes on with what the monster does by the rules, from where that is, once it is on its feet again.</summary>
    void ComeToRest(float seconds)
    {
        if (reeling <= 0) return;
        reeling -= seconds;
        if (IsDown) WatchLanding(fall - reeling);
        if (reeling > 0 && !IsCalledUp) return;
        if (mAnim.Exists() && ActionInfo.mIndex is Resting or Attacking or Walking or Running)
        {
            PlaySeen(isFading: false);
            if (ActionInfo.mIndex == Attacking && !HasStruck && mAnim[MotionToString(Attacking)] is { } blow) blow.Time = mTimeForMotion;
        }
        StandUp();
    }

    void StandUp()
    {
        reeling = fall = 0;
        Seen.GetUp();
    }

    /// <summary>
    /// Whether the monster must leap up in time for its blow, or as its way leads off: nobody strikes while he lies, nor slides after the player.
    /// </summary>
    bool IsCalledUp
    {
        get
        {
            const float leapingUp = 8, far = 1.5f;                       // frames before the blow lands; metres
            return Seen.LiesAt is { } place && ActionInfo.mIndex switch
            {
                Attacking => !HasStruck && Frame > mNorAtkHitFrames[0] - leapingUp,
                Walking or Running => Vector3.DistanceSquared(place, GetCoord1()) > far * far,
                _ => false,
            };
        }
    }
}
