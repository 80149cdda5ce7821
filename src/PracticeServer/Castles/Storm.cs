namespace Vantor.PracticeServer;

/// <summary>
/// What happens at a castle: its gates, its prison, the soldiers of both sides, and the seat that makes a lord. It is there in peace as well.
/// </summary>
sealed partial class Storm : Happening
{
    readonly GameServer server;
    readonly int castle;
    readonly ZoneGround ground;
    readonly List<CastlePart> parts = [];
    int war, truces;                                 // how far it was in the last step

    Storm(GameServer server, int castle, ZoneGround ground) => (this.server, this.castle, this.ground) = (server, castle, ground);

    /// <summary>Gives a castle its walls and its people.</summary>
    public static void Prepare(GameServer server, ZoneWorld zone, ZoneGround ground)
    {
        if (CastleList.Of(zone.Number) is not (>= 0 and var castle)) return;
        var storm = zone.Storm = new(server, castle, ground);
        zone.Add(storm);
        foreach (var (part, (kind, place)) in CastlePlan.Structures(zone.Number).Index()) storm.parts.Add(new(storm, part, kind, place, ground));
        storm.FindRamparts();
        storm.parts.ForEach(zone.Add);
        storm.Settle();
        storm.PostGuards();
        foreach (var player in zone.Players.ToList()) storm.Greet(player);          // who was there before it knew its ground
    }

    /// <inheritdoc cref="ZoneWorld.Storm"/>
    public static Storm? Of(ZoneWorld? zone) => zone?.Storm;

    CastleList Castles => server.Castles;

    string Master => Castles.Master(castle);

    string Attacker => Castles.Attacker(castle);

    /// <summary>Whether attackers gather, or storm the castle.</summary>
    public bool IsAtWar => Castles.Info.mCastleWarState is CastleWar.Gathering or CastleWar.Storm && Attacker != "" && Master != "";

    /// <summary>Whether attackers storm the castle now.</summary>
    public bool IsOn => Castles.Info.mCastleWarState == CastleWar.Storm && Attacker != "" && Master != "";

    /// <summary>Whether somebody's guild holds the castle.</summary>
    public bool Holds(Person one) => one.Look.mGuildName != "" && one.Look.mGuildName == Master;

    /// <summary>Whether somebody's guild or its first ally holds the castle.</summary>
    public bool Defends(Person one) => StandsFor(one, Master);

    /// <summary>Whether somebody's guild or its first ally has won the right to attack the castle.</summary>
    public bool Attacks(Person one) => Master != "" && StandsFor(one, Attacker);

    bool StandsFor(Person one, string guild) =>
        guild != "" && one.Look.mGuildName is not "" and var own && (own == guild || server.Guilds.Find(own)?.Info.mAllianceName[0] == guild);

    /// <summary>Whether two may fight: each people stands on one side in a castle, and nobody fights in the camp.</summary>
    public static bool AreEnemies(Person one, Person other) =>
        one.Look.GetTribe_Look() != other.Look.GetTribe_Look() && !CastlePlan.IsInCamp(other.Place.X, other.Place.Z);

    public override void Greet(Player player)
    {
        player.Tell(PrisonNews);
        if (Holder is not null) player.Tell(NewsOfSeat(Begins));
        if (!IsOn) return;
        Advise(player);
        server.TellTimeOfStorm(player);
    }

    public override void Step(float seconds)
    {
        if (truces != server.Truces)
        {
            Dismiss();
            FreePrisoners();
            (war, truces) = (0, server.Truces);
        }
        if (war != Castles.Info.mCastleWarState) Turn(Castles.Info.mCastleWarState);
        if (IsOn) Advise();
        StepSeat(seconds);
        StepPrison(seconds);
    }

    /// <summary>
    /// Turns to another state of the war. Gates stand open in peace; while attackers are there, they are shut and both sides have soldiers.
    /// </summary>
    void Turn(int now)
    {
        if (war is not (CastleWar.Gathering or CastleWar.Storm))
        {
            MoveAllGates(isOpen: !IsAtWar);
            foreach (var player in Zone!.Players.ToList())
                if (PlaceOf(player.Self) is var place && place != player.Self.Place) player.GoTo(place);
        }
        (war, advised) = (now, -1);
        if (IsAtWar) Muster();
        else Dismiss();
        if (now == CastleWar.HiringGuards) HireForLord();
    }
}
