namespace Vantor.PracticeServer;

/// <summary>Somebody who fights the monsters around a town: looks for one, runs up, strikes in combos, rests when it was hard.</summary>
sealed class Hunter : Bot
{
    const float Sight = 30, SecondsOfDeath = 12;

    /// <summary>The three blows of a weapon: how long they last, and at which second each lands.</summary>
    static readonly (float Seconds, float[] Hits)[] combo = [(0.9f, [0.4f]), (1.3f, [0.5f, 1]), (2.1f, [0.5f, 1.2f, 1.7f])];

    readonly Vector3 home;
    Monster? prey;
    float pause, sinceBlow;
    int blow, hits;                                  // which of the three it is, and how often it has landed

    public Hunter(Vector3 home, ZoneGround ground, int number) : base(ground, number, highestRank: 2)
    {
        Place = this.home = home;
        pause = Seconds(0, 4);
    }

    /// <summary>The three weapons have their blows one after the other.</summary>
    int FirstBlow => 12 + 4 * Look.mWeapon;

    public override void Step(float seconds)
    {
        pause -= seconds;
        if (Life <= 0)
        {
            if (pause <= 0) Rise();
        }
        else if (IsGoing && !IsInReach && Run(seconds)) return;
        else if (prey is { Life: > 0, IsPresent: true } && prey.Zone == Zone) Fight(seconds);
        else if (pause <= 0) Seek();
        else if (Action.mIndex != Stands) Act(Stands);
    }

    bool IsInReach => prey is not null && Vector3.Distance(prey.Place, Place) < prey.Radius + 1.5f;

    void Fight(float seconds)
    {
        if (!IsInReach && pause <= 0)
        {
            if (!SetOut(prey!.Place, shortest: 0.5f)) prey = null;
            return;
        }
        sinceBlow += seconds;
        if (Action.mIndex == FirstBlow + blow && hits < combo[blow].Hits.Length && sinceBlow >= combo[blow].Hits[hits])
        {
            hits++;
            prey!.Suffer(this, Action.mIndex);
        }
        if (pause > 0) return;
        (blow, hits, sinceBlow) = ((blow + 1) % combo.Length, 0, 0);
        pause = combo[blow].Seconds;
        Action.mFront = Bearing.Of(prey!.Place - Place);
        Act(FirstBlow + blow, target: prey);
    }

    /// <summary>Looks for the next one; after a hard fight he first gets his breath back.</summary>
    void Seek()
    {
        var most = Look.mLifeInfo[0];
        if (Life < most)
        {
            Life = Math.Min(most, Life + most / 8);
            TellLife();
            pause = 1;
            return;
        }
        pause = Seconds(1, 3);
        prey = Zone!.Objects.OfType<Monster>().Where(monster => monster is { Life: > 0, IsPresent: true } && Vector3.Distance(monster.Place, home) < Sight)
            .MinBy(monster => Vector3.DistanceSquared(monster.Place, Place));
        if (prey is null && Vector3.Distance(Place, home) > 5) SetOut(home, shortest: 1);
    }

    protected override void Fall(WorldObject by)
    {
        base.Fall(by);
        (prey, pause) = (null, SecondsOfDeath);
    }

    void Rise()
    {
        (Life, Place, pause) = (Look.mLifeInfo[0], home, 3);
        TellLife();
        Act(Appears);
    }
}
