namespace Vantor.PracticeServer;

/// <summary>
/// The dragon's place in the ford belongs to the people of whoever holds out there for three minutes: he may neither fall nor step aside.
/// </summary>
sealed class FordBattle(GameServer server, ZoneGround ground)
    : Battle(server, ground, ground.Below(Bearing.Way(270) * BeforeStone, reach: 60) ?? Vector3.Zero, campsAway: 45)
{
    /// <summary>Metres from the dragon's stone: they meet before it, in the court that it stands in.</summary>
    const float BeforeStone = 12, Court = 18;

    const int HoldingLasts = 180, Begins = 13, Fails = 14, GoesOn = 15;

    Person? holder;

    protected override bool IsNear => World.mTribeOccupationBattleState != 0;

    public override bool IsOn => World.mTribeOccupationBattleState == GameServer.Begun;

    bool IsInPlace(Person one) =>
        one is { Life: > 0, IsPresent: true } && one.Zone == Zone && (one.Place with { Y = 0 }).Length() <= Court;

    protected override void GoOn()
    {
        ref var world = ref World;
        if (holder is null) Settle();
        else if (!IsInPlace(holder))
        {
            holder = null;
            Name("", "", 0);
            TellWorld(Fails);
        }
        else if (--world.mTribeOccupationBattleOccupatioTime > 0) TellWorld(GoesOn, world.mTribeOccupationBattleOccupatioTime);
        else
        {
            holder = null;
            Server.EndFordBattle();
        }
    }

    public override void Greet(Player player)
    {
        if (IsOn && holder is not null) player.TellWorld(Begins);
    }

    /// <summary>Ends the battle. The next one begins without anybody in the place.</summary>
    protected override void Close() => holder = null;

    /// <summary>Lets one of those who stand in the place begin to hold it. Players go before those who live by themselves.</summary>
    void Settle()
    {
        holder = Zone!.Objects.OfType<Person>().Where(IsInPlace).MaxBy(static one => one is Hero);
        if (holder is null) return;
        Name(holder.Name, holder.Look.mGuildName, holder.Look.GetTribe_Look());
        World.mTribeOccupationBattleOccupatioTime = HoldingLasts;
        TellWorld(Begins);
    }

    void Name(string name, string guild, int tribe)
    {
        ref var world = ref World;
        (world.mTribeOccupationBattleOccupatioAvatarName, world.mTribeOccupationBattleOccupatioGuildName,
            world.mTribeOccupationBattleOccupatioTribe) = (name, guild, tribe);
    }
}
