namespace Vantor.PracticeServer;

/// <summary>What a living monster wants: to wander, to hunt, to be at home again.</summary>
partial class Monster
{
    const float Wandering = 9;                       // metres around its home
    const float ShortestWay = 0.5f;
    const float SecondsBetweenLooks = 0.4f, SecondsOfBlow = 1;

    protected Person? prey;
    Vector3 goal, preyWasAt;
    float sinceLook;
    bool isGoingHome;

    protected virtual bool IsGoing => Action.mIndex is Walks or Runs;

    protected float Reach => Tables.GetMonsterAttackRadius(Kind);

    void Live(float seconds)
    {
        if (Action.mIndex == IsFrozen)
        {
            if (pause <= 0) Thaw();
            return;
        }
        if (IsRooted) return;
        Land();
        if (IsGoing) Go(seconds);
        if (isGoingHome) return;
        sinceLook += seconds;
        if (prey is null && sinceLook > SecondsBetweenLooks)
        {
            sinceLook = 0;
            Look();
        }
        if (prey is not null) Hunt();
        else if (pause <= 0 && !IsGoing) Wander();
    }

    /// <summary>
    /// Looks for prey. Whoever comes near is such, unless he is far stronger or has just arrived. Who was called to fight minds neither.
    /// </summary>
    protected virtual void Look()
    {
        const int courage = 20;                      // levels
        var sight = Data.mFollowInfo[0] * 0.1f;
        foreach (var player in Zone!.Players)
            if (IsPrey(player.Self) && (IsSummoned || player.Info.mLevel <= Data.mItemLevel + courage && !player.IsLookingRound)
                && Vector3.Distance(player.Self.Place, Place) < sight) Notice(player.Self);
    }

    protected virtual bool IsPrey(Person one) => one.Zone == Zone && one is { Life: > 0, IsPresent: true, Look.mGMState: 0 };

    /// <param name="push">Metres a second at which his blow throws it back. Whatever still staggers is only thrown by a harder one.</param>
    protected void Notice(Person one, float push = 0)
    {
        if (prey is null) pause = Math.Min(pause, Seconds(0.2f, 0.8f));      // it starts
        prey ??= one;
        isGoingHome = false;
        if (push <= (Action.mIndex == Staggers && pause > 0 ? Action.mSpeed : 0)) return;
        Action.mFront = Bearing.Of(one.Place - Place);
        Slide(Staggers, away: one, push);
        pause = SecondsOfSlide(push) + Seconds(0.45f, 0.75f);
    }

    /// <summary>
    /// Seconds that a giant behind a player has to come round before it strikes. Where no way leads there, it strikes all the same.
    /// </summary>
    const double SecondsToComeRound = 3;

    protected virtual void Hunt()
    {
        if (!IsPrey(prey!) || Vector3.Distance(Place, home) > Data.mFollowInfo[1] * 0.1f) GoHome();
        else if (pause > 0) return;
        else if (ToPrey < Reach * 0.9f && !Throng.IsCrowded(this)
            && (!Throng.Hides(this, prey!) || Zone!.Clock > blowEnds + SecondsToComeRound))
            Strike();
        else if (!IsGoing || Vector3.Distance(prey!.Place, preyWasAt) > 1) Chase();
    }

    /// <summary>Metres over the ground to the prey: on a slope, one of them stands higher.</summary>
    float ToPrey => ((prey!.Place - Place) with { Y = 0 }).Length();

    /// <summary>Runs to a place of its own around the prey. While the others leave none, it waits behind them.</summary>
    void Chase()
    {
        const float arm = 0.8f;                      // so near that the blow still meets who steps back
        const float apart = 1.35f;                   // with air between them, as long as there is enough of it
        pause = SecondsBetweenLooks;
        preyWasAt = prey!.Place;
        var place = Throng.FindPlace(this, prey, ground, Reach * arm, apart) ?? Throng.FindPlace(this, prey, ground, Reach * arm);
        if (place is { } free && SetOut(free, Runs)) return;
        if (ToPrey < Reach + ShortestWay) Strike();      // a step would be too much
        else if (place is null) GoHome();
        else Lurk();
    }

    /// <summary>Stands and threatens, and now and then prowls to and fro.</summary>
    void Lurk()
    {
        const int degrees = 25;
        pause = Seconds(0.6f, 1.2f);
        var way = Place - prey!.Place;
        var beside = ground.Walk(Place, prey.Place + Bearing.Way(Bearing.Of(way) + (chance.Next(2) == 0 ? degrees : -degrees)) * way.Length());
        if (chance.Next(4) == 0 && Throng.IsFree(this, beside, prey) && SetOut(beside, Walks)) return;
        var front = Bearing.Of(-way);
        if (Action.mIndex == Stands && MathF.Abs(Geometry.Aside(Action.mFront - front)) < degrees)
            return;      // it threatens without a break
        Action.mFront = front;
        Act(Stands);
    }

    protected virtual void Strike()
    {
        Action.mFront = Bearing.Of(prey!.Place - Place);
        var isSkill = Data.mHaveSkillState != 0 && chance.Next(4) == 0;
        Act(isSkill ? UsesSkill : Bites, target: prey);
        Threaten(Action.mIndex, SecondsOfBlow, Reach, Data.mTotalHitNum);
        pause = SecondsOfBlow + Seconds(0.3f, 0.9f);
    }

    /// <summary>
    /// Begins a blow, which may meet somebody from now on. Players report that; who lives by himself is struck in the middle of it, as is a player
    /// who never reports any.
    /// </summary>
    protected void Threaten(int action, float seconds, float reach, int hits)
    {
        (blow, blowReach, blowHits, blowEnds) = (action, reach, Math.Max(1, hits), Zone!.Clock + seconds + SecondsOfFlight);
        victims.Clear();
        landsAt = Zone.Clock + seconds / 2;
    }

    void Land()
    {
        if (Zone!.Clock < landsAt) return;
        landsAt = double.PositiveInfinity;
        if (prey?.Zone != Zone) return;                                      // he has just gone to another zone
        if (prey is Bot || prey is Hero hero && IsSeenToStrike && hero.OverlooksBlow()) Meet(prey, blow);
    }

    /// <summary>Whether a blow lands where its prey stands, and nothing has broken it off.</summary>
    bool IsSeenToStrike => Action.mIndex == blow && (blow == Bites || Blow.OfActions.ContainsKey(blow)) && ToPrey < Math.Min(blowReach, Reach);

    protected virtual void Wander()
    {
        pause = Seconds(3, 9);
        var place = home + Bearing.Any(chance) * (Wandering * chance.NextSingle());
        if (Throng.IsFree(this, place, share: 1.7f)) SetOut(place, Walks);
    }

    /// <summary>
    /// Goes home, as the monster has lost its prey, and heals. Where no way leads home it is lost itself, and another one comes. Who was called to
    /// fight is back at once: nobody has won because he went astray.
    /// </summary>
    void GoHome()
    {
        prey = null;
        wounds.Clear();
        pause = Seconds(1, 3);
        isGoingHome = SetOut(home, Runs);
        if (!isGoingHome && Vector3.Distance(Place, home) > 2 * Wandering)
        {
            if (!IsSummoned)
            {
                (Life, isGone, pause) = (0, true, SecondsUntilNext);
                return;
            }
            Place = home;
            Act(Appears);
        }
        if (Life < look.mLifeInfo[0])
        {
            Life = look.mLifeInfo[0];
            TellLife();
        }
    }

    /// <returns>Whether there is a way to go.</returns>
    protected bool SetOut(Vector3 target, int action, float speed = 0, int grade = 0)
    {
        goal = ground.Walk(Place, target);
        var way = (goal - Place) with { Y = 0 };
        if (way.Length() < ShortestWay) return false;
        Action.mFront = Bearing.Of(way);
        goal.CopyTo(Action.mCoord_2);
        Act(action, speed > 0 ? speed : Data.mSpeedInfo[action == Walks ? 0 : 1] * 0.1f, grade);
        return true;
    }

    /// <summary>Goes on. The way is free: it was walked in thought before.</summary>
    protected void Go(float seconds)
    {
        var way = (goal - Place) with { Y = 0 };
        var step = Action.mSpeed * seconds;
        if (way.Length() > step)
        {
            var next = Place + way.Normalized() * step;
            Place = ground.Below(next) ?? next;
            return;
        }
        Place = goal;
        Action.mIndex = Stands;                      // everybody knows that who has arrived stands
        isGoingHome = false;
    }

    // Seconds that a blow may take to meet somebody, as what flies does. One that a player reports must have been struck.
    const float SecondsOfFlight = 3;

    readonly List<Person> victims = [];              // of the last blow, as often as it met them
    int blow, blowHits;
    float blowReach;
    double blowEnds, landsAt = double.PositiveInfinity;

    /// <summary>Notes that the last blow has met somebody, if that can be.</summary>
    /// <returns>Whether that can be; else nothing happens.</returns>
    public bool Meet(Person victim, int action)
    {
        const float tolerance = 5;                   // he went on while the news was on its way
        if (Life <= 0 || action != blow || Zone!.Clock > blowEnds || victims.Count(one => one == victim) >= blowHits) return false;
        if (Vector3.Distance(victim.Place, Place) > blowReach + tolerance) return false;
        victims.Add(victim);
        var (result, damage) = might.Strike(victim.Might, chance);
        victim.Suffer(this, action, result, damage);
        if (victim.Life > 0) Strike(victim, action);
        return true;
    }

    /// <summary>Does what a blow does beside hurting.</summary>
    protected virtual void Strike(Person victim, int action) { }
}
