namespace Vantor.PracticeServer;

/// <summary>
/// The war for a stone in the land of a people. Whoever fells it wins it for his own: the monster stone then stands in their land, that
/// of a people stays where it is.
/// </summary>
sealed class StoneWar(GameServer server, ZoneGround ground, Vector3 place, int people, bool isForMonsterStone)
    : Battle(server, ground, place, campsAway: 20)
{
    Stone? stone;

    /// <summary>The war for the stone of a zone. Each people has one land in which its own is fought for, and one for the monster stone.</summary>
    public static StoneWar? In(int zone, GameServer server, ZoneGround ground)
    {
        const int away = 90;                         // metres from where people arrive
        if (zone is 6 or 9 or 12 && Posts.StoneOf(zone) is { } above)
            return new(server, ground, ground.Below(above) ?? above, zone / 3 - 1, isForMonsterStone: false);
        if (!UtilitySetting.IsMonsterStoneField(zone) || ground.LandAround(Towns.Arrival(zone).Place) is not [.., var last] land) return null;
        return new(server, ground, land.FirstOrDefault(static spot => spot.Way >= away, last).Place, (zone - 17) / 6, isForMonsterStone: true);
    }

    protected override bool IsNear => IsOn;

    public override bool IsOn => isForMonsterStone ? World.mMonsterStoneWarState != GameServer.Over && World.mMonsterStone == people
        : World.mTribeStoneWarState == GameServer.Begun;

    int Holder => people switch { 1 => World.mTribeStone_1, 2 => World.mTribeStone_2, _ => World.mTribeStone_3 };

    protected override void GoOn()
    {
        if (!isForMonsterStone) GiveTo(Holder);
        else if (stone?.Zone is null) Zone!.Add(stone = new(Stone.OfMonsters, Field, Ground, seed: people) { IsSummoned = true, Holder = people });
    }

    protected override void Close()
    {
        if (!isForMonsterStone) GiveTo(people);
        else if (stone is { Zone: not null }) Zone!.Remove(stone);
    }

    void GiveTo(int holder)
    {
        foreach (var post in Zone!.Objects.OfType<Stone>()) post.Holder = holder;
    }

    public override void Count(WorldObject fallen, WorldObject by)
    {
        if (IsOn && fallen is Stone won && by is Person winner) Server.WinStone(won, winner.Look.mTribe[0]);
    }
}
