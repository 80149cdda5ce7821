namespace Vantor.PracticeServer;

/// <summary>The gates of a castle, its prison, and where those wake who fell there.</summary>
sealed partial class Storm
{
    /// <summary>Seconds that a gate takes to move. Meanwhile no other one does.</summary>
    public const double GateMoves = 3.2;

    const int Keeps = 3, Walls = 2, FirstGate = Keeps + Walls;

    double gatesRestAt;

    CastlePart Gate(int gate) => parts[FirstGate + gate];

    void MoveAllGates(bool isOpen)
    {
        for (var gate = 0; gate < CastlePlan.Prison; gate++) Gate(gate).Move(isOpen);
        Gate(CastlePlan.Prison).Move(isOpen: false);
        TellPrison();
    }

    /// <summary>Moves a gate for somebody, who must stand before it; from the hall he commands them all.</summary>
    public bool Move(Person one, int number, bool isOpen)
    {
        var (slot, here) = (CastlePlan.SlotOfNumber(number), CastlePlan.SlotAt(one.Place));
        if (!(isOpen ? Holds(one) : Defends(one)) || slot < 0 || here != slot && here != CastlePlan.AllGates || Zone!.Clock < gatesRestAt)
            return false;
        var hasMoved = false;
        for (var each = 1; each < CastlePlan.Slots; each++)
            if (slot == CastlePlan.AllGates || slot == each) hasMoved |= Gate(CastlePlan.GateOf(each)).Move(isOpen);
        if (hasMoved) gatesRestAt = Zone.Clock + GateMoves;
        return hasMoved;
    }

    public bool IsBroken => parts.Exists(static part => part.Life < part.MostLife);

    /// <summary>Makes all that is broken whole again, for everybody to see.</summary>
    public void Repair() => parts.ForEach(static part => part.Restore());

    // ---- the prison ----

    const float SecondsInPrison = 30;

    float untilPrisonOpens;

    bool IsPrisonShut => Gate(CastlePlan.Prison).IsShut;

    void StepPrison(float seconds)
    {
        if (untilPrisonOpens <= 0) return;
        var before = (int)MathF.Ceiling(untilPrisonOpens);
        untilPrisonOpens = Math.Max(0, untilPrisonOpens - seconds);
        if ((int)MathF.Ceiling(untilPrisonOpens) != before) TellPrison();
    }

    void TellPrison() => Tell(PrisonNews);

    CastlePrisonMessage PrisonNews => new() { State = IsPrisonShut ? 0 : 1, Time = (int)MathF.Ceiling(untilPrisonOpens) };

    /// <summary>Opens the prison for somebody of the lord's guild.</summary>
    public bool OpenPrison(Person one)
    {
        if (!Holds(one) || untilPrisonOpens > 0 || !Gate(CastlePlan.Prison).Move(isOpen: true)) return false;
        TellPrison();
        return true;
    }

    /// <summary>Lets all prisoners go: once the fight is decided, nobody is held.</summary>
    void FreePrisoners()
    {
        foreach (var player in Zone!.Players.Where(static player => WardOf(player.Self.Place) == Ward.Prison).ToList())
            player.GoTo((Defends(player.Self) ? WithinWalls(player.Self) : OutsideWalls(player.Self)).Item1);
    }

    /// <summary>
    /// Defenders wake beside a keep that still stands. Attackers who fell behind the last gate wake in the prison, until that stands open,
    /// and all others at their standard or in their camp: nobody gets past a gate by falling before it.
    /// </summary>
    public (Vector3 Place, float Front) WakingPlace(Person fallen)
    {
        if (Defends(fallen)) return IsOn ? WithinWalls(fallen) : Towns.ArrivalAtCastle(defends: true);
        if (!IsOn || !Attacks(fallen) || WardOf(fallen.Place) < Ward.Hall || !IsPrisonShut) return OutsideWalls(fallen);
        untilPrisonOpens = SecondsInPrison;
        TellPrison();
        if (Zone!.PlayerOf(fallen) is { } prisoner) Advise(prisoner, Caught);
        return (ground.Below(CastlePlan.Cell + Aside(fallen), reach: 6) ?? CastlePlan.Cell, 0);
    }

    /// <summary>
    /// Who was within before the gates were shut, or lost his line there, begins outside: nobody storms a castle from its hall. Where gates have
    /// fallen he goes on.
    /// </summary>
    public Vector3 PlaceOf(Person one) =>
        !IsAtWar || Defends(one) || WardOf(one.Place) == Ward.Prison || !IsCutOff(one.Place) ? one.Place
            : (one.Life > 0 ? OutsideWalls(one) : WakingPlace(one)).Place;

    /// <summary>Whether there is a rampart before a place in which nothing stands open.</summary>
    bool IsCutOff(Vector3 place) =>
        Array.Exists(ramparts, rampart => place.Z > rampart[0].Place.Z && Array.TrueForAll(rampart, static part => part.IsClosed));

    /// <summary>Whether he sits in the prison.</summary>
    public bool Imprisons(Person one) => IsAtWar && IsPrisonShut && WardOf(one.Place) == Ward.Prison;

    (Vector3 Place, float Front) OutsideWalls(Person fallen)
    {
        var standard = Zone!.Objects.OfType<WarStandard>().FirstOrDefault(one => one.Life > 0 && one.Guild == fallen.Look.mGuildName);
        return standard is null ? Towns.ArrivalAtCastle(defends: false)
            : (ground.Walk(standard.Place, standard.Place + Aside(fallen) - new Vector3(0, 0, 5)), 0);
    }

    /// <summary>Whether the defenders have reserves, as long as a keep stands.</summary>
    public bool HasReserves => parts.Take(Keeps).Any(static keep => keep.Life > 0);

    bool IsHallInDanger => Zone!.Objects.Any(one => one is Person { Life: > 0 } person && WardOf(person.Place) == Ward.Hall && Attacks(person));

    const double SecondsBetweenCalls = 20;

    double nextCallAt;

    /// <summary>Whether a defender who has nothing to do is called to the hall: one now and then, if it is in danger.</summary>
    public bool CallsToHall()
    {
        if (!IsOn || Zone!.Clock < nextCallAt || !IsHallInDanger) return false;
        nextCallAt = Zone.Clock + SecondsBetweenCalls;
        return true;
    }

    /// <summary>The place within the walls at which a fallen defender wakes: in the hall as soon as an attacker is there.</summary>
    (Vector3, float) WithinWalls(Person fallen)
    {
        const float apart = 12;
        var keep = IsHallInDanger ? null : parts.Take(Keeps).FirstOrDefault(static keep => keep.Life > 0);
        var place = (keep is null ? new Vector3(0, 20, 150) : keep.Place - new Vector3(0, 0, apart)) + Aside(fallen);
        return (ground.Below(place, reach: 6) ?? place, 180);
    }

    /// <summary>Metres aside from the place where people wake, so that nobody does so on another one's feet.</summary>
    static Vector3 Aside(Person one) => new(one.Index % 7 * 1.6f - 4.8f, 0, one.Index / 7 % 5 * 1.6f - 3.2f);
}

/// <summary>The parts of a castle between its ramparts, by which soldiers know who can be reached without a gate.</summary>
enum Ward { Field, Outer, Inner, Hall, Prison }
