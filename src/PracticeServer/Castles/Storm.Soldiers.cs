namespace Vantor.PracticeServer;

/// <summary>Who fights for a castle besides the players: their comrades out of both guilds, hired guards, and engines.</summary>
sealed partial class Storm
{
    const int GateGuard = 0, WallGuard = 1, MostGuards = 20;

    readonly List<Soldier> soldiers = [];

    /// <summary>Gathers the soldiers: members who live by themselves, the master first. Players stand for themselves.</summary>
    void Muster()
    {
        if (soldiers.Count > 0) return;
        foreach (var (name, attacks) in new[] { (Master, false), (Attacker, true) })
        {
            if (server.Guilds.Find(name) is not { } guild) continue;
            var members = guild.Members.OrderBy(guild.RoleOf).Where(member => server.FindAvatar(member) is null).Take(server.SoldiersOfSide)
                .ToList();
            foreach (var (number, member) in members.Index()) soldiers.Add(new(this, ground, guild, member, attacks, number));
        }
        soldiers.ForEach(Zone!.Add);
    }

    void Dismiss()
    {
        soldiers.ForEach(Zone!.Remove);
        soldiers.Clear();
        foreach (var tool in Zone.Objects.Where(static one => one is SiegeEngine or WarStandard).ToList()) Zone.Remove(tool);
    }

    public int CountAttackers() => soldiers.Count(static soldier => soldier.IsAttacker) + Zone!.Players.Count(player => Attacks(player.Self));

    /// <summary>How many soldiers fight one enemy. The others look for one of their own, so that both hosts meet along their whole front.</summary>
    const int MostAgainstOne = 2;

    /// <summary>The nearest enemy whom nothing separates from a soldier. Nobody gets at the guards on the wall.</summary>
    public WorldObject? EnemyOf(Soldier one, float sight)
    {
        WorldObject? nearest = null;
        var ward = WardOf(one.Place);
        foreach (var other in Zone!.Objects)
        {
            var isEnemy = other is Person { Life: > 0, IsPresent: true, Look.mGMState: 0 } person ? AreEnemies(one, person)
                : one.IsAttacker && other is CastleGuard { Life: > 0, Duty: GateGuard };
            if (!isEnemy || WardOf(other.Place) != ward) continue;
            var distance = Vector3.Distance(other.Place, one.Place);
            if (distance < sight && !IsBeset(other, except: one)) (nearest, sight) = (other, distance);
        }
        return nearest;
    }

    bool IsBeset(WorldObject enemy, Soldier except)
    {
        var count = 0;
        foreach (var soldier in soldiers)
            if (soldier != except && soldier.Life > 0 && soldier.Fights(enemy)) count++;
        return count >= MostAgainstOne;
    }

    public static Ward WardOf(Vector3 place) => place switch
    {
        { X: > 17 and < 43, Z: > 129 and < 156 } => Ward.Prison,
        { Z: < -87 } => Ward.Field,
        { Z: < 50 } => Ward.Outer,
        { Z: < 124 } => Ward.Inner,
        _ => Ward.Hall,
    };

    /// <summary>
    /// Whether most of the attackers are together. They do not run into the castle one by one, but wait for each other before each gate, unless
    /// their master is ahead and needs them.
    /// </summary>
    public bool IsWaveReady(Soldier one)
    {
        if (AttackingMaster is { } master && WardOf(master.Place) is not Ward.Prison and var ahead && ahead > WardOf(one.Place)) return true;
        const float together = 30;
        var (here, all) = (0, 0);
        foreach (var other in soldiers)
        {
            if (!other.IsAttacker || WardOf(other.Place) is Ward.Prison or Ward.Hall && WardOf(one.Place) != Ward.Hall) continue;
            all++;
            if (other.Life > 0 && (Vector3.Distance(other.Place, one.Place) < together || other.Place.Z > one.Place.Z)) here++;
        }
        return here * 3 >= all * 2;
    }

    /// <summary>The attackers' master, while he is here and lives.</summary>
    Person? AttackingMaster => server.Guilds.Find(Attacker)?.Info.mMaster is { } name
        ? Zone!.Objects.OfType<Person>().FirstOrDefault(one => one.Life > 0 && one.Name == name && Attacks(one)) : null;

    public bool IsMasterBehind(Soldier one) => AttackingMaster is { } master && WardOf(master.Place) < WardOf(one.Place);

    public bool IsMasterWith(Soldier one) => AttackingMaster is not { } master || WardOf(master.Place) >= WardOf(one.Place);

    /// <summary>A keep of the defenders near a soldier, which no gate protects.</summary>
    public CastlePart? KeepNear(Soldier one, float sight)
    {
        for (var keep = 0; keep < Keeps; keep++)
            if (parts[keep] is { Life: > 0 } stands && WardOf(stands.Place) == WardOf(one.Place)
                && Vector3.Distance(stands.Place, one.Place) < sight)
                return stands;
        return null;
    }

    /// <summary>The gate, if it is shut; null when it can be passed.</summary>
    public CastlePart? Barrier(int gate) => Gate(gate) is { IsShut: true } shut ? shut : null;

    // ---- engines ----

    const int Catapult = 371, Ram = 372;

    /// <summary>Sets up a ram for a soldier who has found a gate shut, where one can stand and none is.</summary>
    public void BringRam(Soldier one, CastlePart gate)
    {
        const float before = 34, apart = 45;
        var place = gate.Place - new Vector3(0, 0, before);
        if (one.Place.Z > 100 || Zone!.Objects.Any(thing => thing is SiegeEngine && Vector3.Distance(thing.Place, place) < apart)) return;
        SetUp(isRam: true, place);
    }

    public void SetUp(bool isRam, Vector3 place) =>
        Zone!.Add(new SiegeEngine(this, isRam ? Ram : Catapult, ground.Below(place, reach: 10) ?? place, ground));

    /// <summary>Plants a master's standard. He has one: a new one takes the place of the old.</summary>
    public void Plant(Person master)
    {
        foreach (var old in Zone!.Objects.OfType<WarStandard>().Where(one => one.Guild == master.Look.mGuildName).ToList()) Zone.Remove(old);
        Zone.Add(new WarStandard(this, master.Look.mGuildName, master.Look.GetTribe_Look(), master.Place, ground));
    }

    /// <summary>Whether somebody may plant a standard, as masters of guilds that attack, or help to, may.</summary>
    public bool MayPlant(Person one) =>
        IsOn && Attacks(one) && one.Look.mGuildMemberRole == GuildRole.Master && !one.IsRiding && WardOf(one.Place) == Ward.Field;

    /// <summary>Whether somebody may set up engines, which only deputies of the attacking guild do.</summary>
    public bool MaySetUp(Person one) => IsOn && one.Look.mGuildName == Attacker && one.Look.mGuildMemberRole == GuildRole.Deputy && !one.IsRiding;

    /// <summary>What an engine strikes: catapults the nearest wall, rams the nearest gate that is shut.</summary>
    public CastlePart? TargetOf(SiegeEngine engine) =>
        parts.Where(part => part.Life > 0 && (engine.Kind == Catapult ? part.IsWall : part.IsShut))
            .MinBy(part => Vector3.DistanceSquared(part.Place, engine.Place));

    // ---- guards ----

    /// <summary>Puts the guards who were hired before where they stood.</summary>
    void PostGuards()
    {
        for (var kind = 0; kind < 2; kind++)
            for (var i = 0; i < Castles.Guards[castle, kind]; i++) Zone!.Add(new CastleGuard(this, kind, castle, PostOf(kind, i), ground));
    }

    /// <summary>The place of a guard: in rows behind the great gate, or above it on the rampart.</summary>
    Vector3 PostOf(int kind, int number)
    {
        var side = number % 2 == 0 ? 1 : -1;
        var place = kind == GateGuard ? new Vector3(side * (2.5f + number / 2 % 5 * 2.6f), 3, -72 + number / 10 * 3)
            : new(side * (number / 2 is < 4 and var near ? 14.5f + near * 2.5f : number / 2 is < 8 and var far ? 30 + far * 2.5f : 44
                + number / 2 * 2.5f), 14, -87);
        return ground.Below(place, reach: 4) ?? place;
    }

    /// <summary>Whether one more of the guards can be hired; only while the siege is prepared, by the lord himself.</summary>
    public bool CanHire(Person lord, int kind) =>
        Castles.Info.mCastleWarState == CastleWar.HiringGuards && Holds(lord) && server.Guilds.Find(Master)?.Info.mMaster == lord.Name
            && Castles.Guards[castle, kind] < MostGuards;

    public void Hire(int kind) => Zone!.Add(new CastleGuard(this, kind, castle, PostOf(kind, Castles.Guards[castle, kind]++), ground));

    /// <summary>Hires guards for a lord who lives by himself.</summary>
    void HireForLord()
    {
        const int enough = 6;
        if (server.Guilds.Find(Master) is not { } guild || server.IsOfPlayers(guild)) return;
        for (var kind = 0; kind < 2; kind++)
            while (Castles.Guards[castle, kind] < enough) Hire(kind);
    }

    public void Lose(CastleGuard guard) => Castles.Guards[castle, guard.Duty] = Math.Max(0, Castles.Guards[castle, guard.Duty] - 1);

    public ref int DamageOf(int part) => ref Castles.Damage[castle, part];

    /// <summary>Called when a part has fallen: those whom a broken prison held are free.</summary>
    public void HearOfFall(CastlePart part)
    {
        if (part == Gate(CastlePlan.Prison)) TellPrison();
    }
}
