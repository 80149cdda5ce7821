/*
 * Each Step counts down two clocks: pause, until the engine next acts or its wreck is removed, and
 * untilHit, until a swing lands. Work asks the storm for a part, walks towards it or begins a
 * swing, and Step deals the damage half a second later.
 */
namespace Vantor.PracticeServer;

/// <summary>A catapult or a ram of the attackers. It works by itself until nothing is left to break, or somebody has broken it.</summary>
sealed class SiegeEngine : Monster
{
    const float SecondsBetweenBlows = 3, SecondsOfSwing = 0.5f;

    readonly Storm storm;
    CastlePart? target;
    /// <summary>
    /// Infinity means that no blow is under way: taking seconds from it leaves it infinite. Work
    /// sets it together with target, so target is known when it runs out.
    /// </summary>
    float untilHit = float.PositiveInfinity;

    public SiegeEngine(Storm storm, int kind, Vector3 place, ZoneGround ground) : base(kind, place, ground, kind)
    {
        (this.storm, IsSummoned, Place, Action.mIndex, Action.mFront) = (storm, true, place, Stands, 0);
        pause = SecondsBetweenBlows;
    }

    protected override bool CanBeStruckBy(Person other) => storm.Defends(other);

    public override void Step(float seconds)
    {
        pause -= seconds;
        if (Life <= 0)
        {
            if (pause <= 0) Zone!.Remove(this);
            return;
        }
        if ((untilHit -= seconds) <= 0)
        {
            untilHit = float.PositiveInfinity;
            target!.Break(this, Bites, Data.mAttackPower);
        }
        if (IsGoing) Go(seconds);
        else if (pause <= 0) Work();
    }

    void Work()
    {
        const float closer = 3;
        // With nothing to break, it asks again after a second.
        pause = 1;
        if (storm.TargetOf(this) is not { } part) return;
        var way = (part.Place - Place) with { Y = 0 };
        var reach = Reach + part.Radius;
        if (way.Length() > reach)
        {
            // Stops 3 inside its reach, not on the edge: with a reach of 10 it halts 7 from the
            // part's middle, and the next look begins the swing.
            SetOut(part.Place - way.Normalized() * (reach - closer), Walks);
            return;
        }
        (target, untilHit, pause, Action.mFront) = (part, SecondsOfSwing, SecondsBetweenBlows, Bearing.Of(way));
        Act(Bites, target: part);
    }
}
