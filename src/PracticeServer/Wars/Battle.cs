namespace Vantor.PracticeServer;

/// <summary>The peoples fight each other for one place. Some of each live here by themselves; players stand with their own.</summary>
abstract class Battle(GameServer server, ZoneGround ground, Vector3 middle, float campsAway) : Happening
{
    const int OfEach = 4, Peoples = 3;

    const int Farewell = 12;

    float second;
    int rest;                                        // seconds in which they look at how it went

    /// <summary>The place where all meet.</summary>
    public Vector3 Field => middle;

    /// <summary>Whether the peoples fight already.</summary>
    public abstract bool IsOn { get; }

    protected GameServer Server => server;

    protected ZoneGround Ground => ground;

    protected ref G_WORLD_INFO World => ref server.World;

    public static bool AreEnemies(Person one, Person other) => one.Look.GetTribe_Look() != other.Look.GetTribe_Look();

    /// <summary>Prepares the battle of a place that has one.</summary>
    public static void Prepare(GameServer server, ZoneWorld zone, ZoneGround ground)
    {
        if (zone.Number == ZoneNumber.DragonBattleZone) zone.Add(new FordBattle(server, ground));
        else if (LevelBattle.In(zone.Number) is >= 0 and var battle) zone.Add(new LevelBattle(server, ground, battle));
        else if (zone.Channel == 1 && StoneWar.In(zone.Number, server, ground) is { } war) zone.Add(war);       // hunters have the other channels
    }

    public override void Step(float seconds)
    {
        if ((second += seconds) < 1) return;
        second -= 1;
        if (!IsNear)
        {
            Dismiss();
            if (rest > 0 && --rest == 0) Close();
        }
        else
        {
            Muster();
            rest = Farewell;
            if (IsOn) GoOn();
        }
    }

    /// <summary>Whether the battle is near: from when it is announced on they gather.</summary>
    protected abstract bool IsNear { get; }

    /// <summary>Lets a second of the battle pass.</summary>
    protected virtual void GoOn() { }

    protected virtual void Close() { }

    /// <summary>Gathers the fighters, who are as strong as whom they meet.</summary>
    void Muster()
    {
        if (Zone!.Players.Count == 0 || Zone.Objects.OfType<Warrior>().Any()) return;
        var level = Zone.Players[0].Info.mLevel;
        for (var number = 0; number < OfEach * Peoples; number++) Zone.Add(new Warrior(this, ground, number, level, CampOf(number % Peoples)));
    }

    void Dismiss()
    {
        foreach (var warrior in Zone!.Objects.OfType<Warrior>().ToList()) Zone.Remove(warrior);
    }

    /// <summary>The camp of a people. Each comes from another side.</summary>
    Vector3 CampOf(int people)
    {
        const int quarters = 4;                      // the vagabonds have the last one
        return ground.Walk(middle, middle + Bearing.Way(360f / quarters * people) * campsAway);
    }
}
