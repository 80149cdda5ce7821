namespace Vantor.PracticeServer;

/// <summary>The attackers' way from their camp to the seat, and back for their master when they are there before him.</summary>
partial class Soldier
{
    /// <summary>A place on the way, and the gate that must be passed to reach it from the one before.</summary>
    readonly record struct Leg(float X, float Z, int Gate = CastlePlan.NoGate);

    /// <summary>The way to the seat. One half goes round by the east, the others by the west, where x is turned about.</summary>
    static readonly Leg[] way =
    [
        new(-68, -368), new(-58, -358), new(-46, -335), new(-46, -300), new(-40, -270), new(-14, -220), new(0, -170), new(0, -106),
        new(0, -70, 0), new(0, -44), new(24, -22), new(50, -2), new(70, 14), new(70, 30),
        new(70, 62, 2), new(56, 72), new(20, 84), new(0, 90), new(0, 110),
        new(0, 138, 3), new(0, 160), new(0, 184),
    ];

    const int BehindBridge = 5, BehindGreatGate = 8, BeforePrison = 20;

    /// <summary>Seconds after which a soldier goes on without the others.</summary>
    const float LongestWait = 60;

    int reached, heading = 1, tries;
    float waited;

    bool IsWest => number % 2 == 0;

    void BeginWay() => (reached, heading, tries) = (Storm.WardOf(Place) == Ward.Prison ? BeforePrison : 0, 1, 0);

    void March()
    {
        if (Storm.WardOf(Place) == Ward.Prison)
        {
            if (!IsBarred(CastlePlan.Prison)) SetOut(new(30, Place.Y, 163), shortest: 0.5f);
        }
        else if (storm.KeepNear(this, SightOfDefender) is { } keep) foe = keep;
        else if (heading > 0 && reached + 1 == way.Length) HoldSeat();
        else if (heading < 0 && (storm.IsMasterWith(this) || reached == BehindGreatGate)) heading = 1;
        else GoTo(reached + heading);
    }

    void GoTo(int next)
    {
        var gate = way[Math.Max(next, reached)].Gate;
        if (gate != CastlePlan.NoGate && heading > 0 && !storm.IsWaveReady(this) && (waited += pause) < LongestWait) return;
        waited = 0;
        if (gate != CastlePlan.NoGate && IsBarred(gate == 2 && IsWest ? 1 : gate)) return;

        const float near = 4, lost = 12;
        const int mostTries = 3;
        var aside = tries == 0 ? number % 5 - 2 : 0;                         // they don't go in one file
        var goal = new Vector3((way[next].Z > -90 && IsWest ? -way[next].X : way[next].X) + aside, Place.Y, way[next].Z);
        if (tries == 0 && next is > BehindBridge and < BehindGreatGate) goal += InFormation with { X = InFormation.X - aside };
        var left = Vector2.Distance(new(Place.X, Place.Z), new(goal.X, goal.Z));
        if (left < near || tries >= mostTries)
        {
            (reached, tries) = (next, 0);
            if (left > lost && ground.Below(goal, reach: 10) is { } place) Place = place;      // something that nobody can see held him
        }
        else
        {
            tries++;
            SetOut(goal, shortest: 0.5f);
        }
    }

    /// <summary>Whether a gate bars the way: one that is shut must be broken down.</summary>
    bool IsBarred(int gate)
    {
        if (storm.Barrier(gate) is not { } barrier) return false;
        foe = barrier;
        if (number < 2) storm.BringRam(this, barrier);
        return true;
    }

    /// <summary>
    /// Holds the seat, before which the master steps. Two of three go back for one who is not there; the others keep the defenders away.
    /// </summary>
    void HoldSeat()
    {
        if (storm.StepBefore(this)) return;
        if (storm.Holder is null && number % 3 != 0 && storm.IsMasterBehind(this)) heading = -1;
        pause = Seconds(1, 3);
        SetOut(CastlePlan.Seat + new Vector3(Seconds(-9, 9), 0, Seconds(-7, -3)), shortest: 2);
    }
}
