namespace Vantor.PracticeServer;

/// <summary>What the days and the week bring by themselves, by the clocks of this place: whoever plays in the evening finds something great.</summary>
public sealed partial class GameServer
{
    const int EveryHour = 1, EverySecondHour = 2, EveryFourthHour = 4;

    /// <summary>Which hours, counted from midnight, at which minute, and what happens then.</summary>
    static readonly (int Hours, int Minute, Action<GameServer> Happens)[] calendar =
    [
        (EveryHour, 10, static server => server.TurnRaids(isOpen: true)),
        (EveryHour, 30, static server => server.TurnRaids(isOpen: false)),
        (EverySecondHour, 10, static server => server.TurnHighRaid(isOpen: true)),
        (EverySecondHour, 30, static server => server.TurnHighRaid(isOpen: false)),
        (EveryHour, 55, static server => server.CallToLevelBattles()),
        (EveryFourthHour, 40, static server => server.CallToFord()),
    ];

    const int MinutesOfCall = 5, PlacesInRaid = 40, OpenRaid = 2;

    /// <summary>Castles are stormed on Saturday, from nine to eleven. An hour before, nobody can bid any more.</summary>
    const int BiddingEnds = 20, StormBegins = 21, StormEnds = 23;

    DateTime minute;

    /// <summary>Every second. What a server sleeps through has been without it.</summary>
    void StepCalendar()
    {
        var now = time.GetLocalNow().DateTime;
        var before = minute;
        minute = now.Date.AddHours(now.Hour).AddMinutes(now.Minute);
        if (before == minute || before == default) return;
        foreach (var (hours, at, happens) in calendar)
            if (now.Minute == at && now.Hour % hours == 0) happens(this);
        if (now is { DayOfWeek: DayOfWeek.Saturday, Hour: BiddingEnds, Minute: 0 }) CallToCastles();
        else if (Castles.IsByCalendar && (now.DayOfWeek != DayOfWeek.Saturday || now.Hour is < BiddingEnds or >= StormEnds)) EndSiege();
    }

    // ---- raids ----

    void TurnRaids(bool isOpen)
    {
        const int opens = 19, closes = 21;
        for (var tribe = 0; tribe < 3; tribe++)
            for (var step = 0; step < 2; step++) TurnRaid(tribe, step, isOpen, isOpen ? opens : closes);
    }

    void TurnHighRaid(bool isOpen)
    {
        const int opens = 44, closes = 46;
        TurnRaid(0, 2, isOpen, isOpen ? opens : closes);
    }

    /// <summary>People enter a raid only while it is open, and only from the first channel. Those who are in it stay.</summary>
    void TurnRaid(int tribe, int step, bool isOpen, int news)
    {
        (world.mDungeonRaidState[tribe, 0, step], world.mDungeonRaidMaxPerson[tribe, 0, step]) = (isOpen ? OpenRaid : Over, PlacesInRaid);
        TellAll(new WorldMessage { Sort = news, World = world, RaidTribe = tribe, RaidStep = step });
    }

    // ---- battles ----

    void CallToLevelBattles()
    {
        const int isNear = 1;
        for (var battle = 0; battle < world.mTribeLevelBattleState.Length; battle++)
        {
            if (world.mTribeLevelBattleState[battle] != Over) continue;
            (world.mTribeLevelBattleState[battle], world.mTribeLevelBattleTime[battle]) = (Announced, MinutesOfCall);
            TellBattle(isNear, battle, MinutesOfCall);
        }
    }

    void CallToFord()
    {
        const int isNear = 8;
        if (world.mTribeOccupationBattleState != Over) return;
        (world.mTribeOccupationBattleState, world.mTribeOccupationBattleTime) = (Announced, MinutesOfCall);
        TellWorld(isNear, MinutesOfCall);
    }

    // ---- castles ----

    /// <summary>The highest bids are paid. A player's castle is always worth a storm to somebody.</summary>
    void CallToCastles()
    {
        if (Castles.Info.mCastleWarState != CastleWar.Bidding) return;
        EndBidding();
        for (var castle = 0; castle < CastleList.Count; castle++)
            if (Castles.Attacker(castle) == "" && Guilds.Find(Castles.Master(castle)) is { } lord && IsOfPlayers(lord))
                Castles.Attacker(castle) = BotGuilds.StrongestOf(lord.Info.mTribe % CastleList.Count + 1);
        if (Enumerable.Range(0, CastleList.Count).All(castle => Castles.Attacker(castle) == "")) return;

        foreach (var name in Enumerable.Range(0, CastleList.Count).SelectMany(castle => new[] { Castles.Master(castle), Castles.Attacker(castle) }))
            if (Guilds.Find(name) is { } guild && !IsOfPlayers(guild)) BotGuilds.Fill(guild, SoldiersOfSide, Guilds, LevelOfSoldiers, Now);
        Castles.IsByCalendar = true;
        TurnWar(CastleWar.HiringGuards);
    }

    int SecondsUntil(int hour) => Math.Max(1, (int)(time.GetLocalNow().Date.AddHours(hour) - time.GetLocalNow().DateTime).TotalSeconds);
}
