using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>
/// The lord's seat. The master of the attackers must hold out before it for three minutes; whoever fells him, or hurts him badly, stops him.
/// </summary>
sealed partial class Storm
{
    public const int HoldsOut = 180;

    /// <summary>Metres between the seat and who speaks for it.</summary>
    public const float ReachOfSeat = 5;

    /// <summary>The share of his life at whose loss somebody before the seat is thrown back.</summary>
    const float MostLoss = 0.5f;

    const int Begins = 36, GoesOn = 37, IsStopped = 38, IsDone = 39;         // news

    Townsperson? seat;
    float left;
    int lifeBefore, lost;

    /// <summary>The attackers' master while he stands before the seat.</summary>
    public Person? Holder { get; private set; }

    /// <summary>Lets somebody step before the seat. In peace anybody may; while the castle is stormed, only the attackers' master.</summary>
    public bool StepBefore(Person one)
    {
        if (one.Life <= 0 || one.IsRiding || Vector3.Distance(one.Place, CastlePlan.Seat) > ReachOfSeat) return false;
        if (Castles.Info.mCastleWarState is CastleWar.Gathering or CastleWar.Storm)
        {
            if (!IsOn || Holder is not null || one.Look.mGuildName != Attacker || server.Guilds.Find(Attacker)?.Info.mMaster != one.Name)
                return false;
            (Holder, left, lifeBefore, lost) = (one, HoldsOut, one.Life, 0);
        }
        one.Action.mFront = 0;
        one.Act(StepsBeforeSeat);
        if (Holder == one)
        {
            TellOfSeat(Begins);
            Advise(SeatInDanger, attackers: false);                          // only the others see the seconds
        }
        return true;
    }

    void StepSeat(float seconds)
    {
        if (Holder is not { } one) return;
        lost += Math.Max(0, lifeBefore - one.Life);
        lifeBefore = one.Life;
        if (!IsOn || one.Look.mGuildName != Attacker || one.Life <= 0 || one.Zone != Zone
            || Vector3.Distance(one.Place, CastlePlan.Seat) > ReachOfSeat || !IsBeforeSeat(one.Action.mIndex))
            Stop();
        else if (lost > one.Look.mLifeInfo[0] * MostLoss)
        {
            one.Slide(Thrown, away: seat!, speed: 8);
            Stop();
        }
        else if (MathF.Ceiling(left) is var before && (left -= seconds) <= 0) Crown(one);
        else if (MathF.Ceiling(left) != before) TellOfSeat(GoesOn);
    }

    void Stop()
    {
        Holder = null;
        Tell(new CastleCaptureEndNews { Sort = IsStopped, Place = PlaceInNews });
        if (IsOn && HasReserves) Advise(KeepsFirst, attackers: true);        // why they are so many
    }

    /// <summary>Gives the castle a new lord. His people hold it from now on, and nobody else attacks it tonight.</summary>
    void Crown(Person one)
    {
        var guild = one.Look.mGuildName;
        server.Conquer(castle, guild);
        FreePrisoners();
        TellOfSeat(IsDone);
        Holder = null;
        one.Act(one.Appears);
    }

    void TellOfSeat(int sort) => Tell(NewsOfSeat(sort));

    CastleCaptureNews NewsOfSeat(int sort) => new()
    {
        Sort = sort, Tribe = Holder!.Look.mTribe[0], IsVagabond = Holder.Look.mTribe[1], Guild = Holder.Look.mGuildName, Name = Holder.Name,
        Place = PlaceInNews, Time = (int)MathF.Ceiling(left),
    };

    int PlaceInNews => 1000 * Zone!.Channel + Zone.Number;
}
