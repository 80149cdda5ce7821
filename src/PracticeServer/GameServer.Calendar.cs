namespace Vantor.PracticeServer;

/// <summary>
/// What the days and the week bring by themselves, by the clocks of this place: whoever plays in the evening finds something great.
/// </summary>
public sealed partial class GameServer
{
    const int EveryHour = 1, EverySecondHour = 2, EveryThirdHour = 3, EveryFourthHour = 4;

    /// <summary>
    /// Events that stand open for a while: in which hours, counted from midnight, and from which minute to which. No two turn at once, or the player
    /// reads one piece of news over the other.
    /// </summary>
    static readonly (int Hours, int From, int To, Action<GameServer, bool> Turn)[] openings =
    [
        (EveryHour, 10, 30, static (server, isOpen) => server.TurnRaids(0, isOpen)),
        (EveryHour, 35, 55, static (server, isOpen) => server.TurnRaids(1, isOpen)),
        (EverySecondHour, 20, 45, static (server, isOpen) => server.TurnHighRaid(isOpen)),
        (EverySecondHour, 32, EndOfLuck, static (server, isOpen) => server.TurnLuckOfSmiths(isOpen)),
    ];

    const int EndOfLuck = 52;

    /// <summary>Events that begin at a minute of some hours, and what is called then. What a server sleeps through has been without it.</summary>
    static readonly (int Hours, int Minute, Action<GameServer> Call)[] calls =
    [
        (EveryHour, 55, static server => server.CallToLevelBattles()),
        (EveryFourthHour, 40, static server => server.CallToFord()),
        (EveryThirdHour, 48, static server => server.CallToMonsterStone()),
        (EveryThirdHour, 25, static server => server.CallToTribeStones()),
    ];

    /// <summary>The war for the castles on a Saturday. From eight in the evening on nobody can bid, from nine to eleven they are stormed.</summary>
    static readonly (TimeSpan From, int War)[] saturday =
    [
        (new(0, 0, 0), CastleWar.Bidding), (new(20, 0, 0), CastleWar.HiringGuards), (new(20, 30, 0), CastleWar.Imminent),
        (new(20, 50, 0), CastleWar.Gathering), (new(21, 0, 0), CastleWar.Storm), (new(23, 0, 0), CastleWar.Bidding),
    ];

    const int MinutesOfCall = 5, PlacesInRaid = 40, OpenRaid = 2;

    readonly bool[] isOpen = new bool[openings.Length];
    DateTime minute;

    /// <summary>
    /// Follows the calendar, every second. Whatever lasts goes by the clock, also when a server begins in the middle of it or its clock is set.
    /// </summary>
    void StepCalendar()
    {
        var now = time.GetLocalNow().DateTime;
        foreach (var (number, (hours, from, to, turn)) in openings.Index())
        {
            var isTime = now.Hour % hours == 0 && now.Minute >= from && now.Minute < to;
            if (isTime == isOpen[number]) continue;
            isOpen[number] = isTime;
            turn(this, isTime);
        }
        StepSaturday(now);

        var before = minute;
        minute = now.Date.AddHours(now.Hour).AddMinutes(now.Minute);
        if (before == minute || before == default) return;
        foreach (var (hours, at, call) in calls)
            if (now.Minute == at && now.Hour % hours == 0) call(this);
    }

    // ---- raids ----

    /// <summary>
    /// Opens or closes the raids of a step, of which each tribe has two. They open one after the other, so that nobody reads the same news twice in a
    /// row.
    /// </summary>
    void TurnRaids(int step, bool isOpen)
    {
        const int opens = 19, closes = 21;
        for (var tribe = 0; tribe < 3; tribe++) TurnRaid(tribe, step, isOpen, isOpen ? opens : closes);
    }

    void TurnHighRaid(bool isOpen)
    {
        const int opens = 44, closes = 46;
        TurnRaid(0, 2, isOpen, isOpen ? opens : closes);
    }

    /// <summary>Opens or closes a raid. People enter it only while it is open, and only from the first channel. Those who are in it stay.</summary>
    void TurnRaid(int tribe, int step, bool isOpen, int news)
    {
        (world.mDungeonRaidState[tribe, 0, step], world.mDungeonRaidMaxPerson[tribe, 0, step]) = (isOpen ? OpenRaid : Over, PlacesInRaid);
        TellAll(new WorldMessage { Sort = news, World = world, RaidTribe = tribe, RaidStep = step });
    }

    // ---- the luck of smiths ----

    void TurnLuckOfSmiths(bool isOpen)
    {
        const int lastMinute = 1;                                        // minutes; nobody is told of the last one any more
        ImproveEventTime = isOpen ? EndOfLuck - time.GetLocalNow().Minute + lastMinute : 0;
        TellLuckOfSmiths();
    }

    internal void TellLuckOfSmiths() => TellAll(new ImproveEventNews { Sort = 48, State = 1, Time = ImproveEventTime });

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

    /// <summary>Turns the war for the castles by the clock. It begins once on such a day, and never goes on beyond it.</summary>
    void StepSaturday(DateTime now)
    {
        var war = now.DayOfWeek == DayOfWeek.Saturday ? saturday.Last(part => part.From <= now.TimeOfDay).War : CastleWar.Bidding;
        if (war == Castles.Info.mCastleWarState) return;
        if (Castles.IsByCalendar)
        {
            if (war == CastleWar.Bidding) EndSiege();
            else if (Castles.IsAnyAttacked) TurnWar(war);
        }
        else if (Castles.Info.mCastleWarState == CastleWar.Bidding && Castles.DayOfWar != Today)
        {
            Castles.DayOfWar = Today;
            CallToCastles(war);
        }
    }

    /// <summary>Calls the guilds to the castles: the highest bids are paid. A player's castle is always worth a storm to somebody.</summary>
    void CallToCastles(int war)
    {
        EndBidding();
        for (var castle = 0; castle < CastleList.Count; castle++)
            if (Castles.Attacker(castle) == "" && Guilds.Find(Castles.Master(castle)) is { } lord && IsOfPlayers(lord))
                Castles.Attacker(castle) = BotGuilds.StrongestOf(lord.Info.mTribe % CastleList.Count + 1);
        if (!Castles.IsAnyAttacked)
        {
            ForgetBids();                                                // they are paid, and the next ones belong to the next siege
            TellCastles(CastleNews.Changed);
            return;
        }
        foreach (var name in Enumerable.Range(0, CastleList.Count).SelectMany(castle => new[] { Castles.Master(castle), Castles.Attacker(castle) }))
            if (Guilds.Find(name) is { } guild && !IsOfPlayers(guild)) BotGuilds.Fill(guild, SoldiersOfSide, this, LevelOfSoldiers);
        Castles.IsByCalendar = true;
        TurnWar(war);
    }

    /// <summary>Seconds until the war of this evening turns next.</summary>
    int SecondsOfSaturday()
    {
        var now = time.GetLocalNow().TimeOfDay;
        return (int)(saturday.Select(static part => part.From).Append(TimeSpan.FromDays(1)).First(from => from > now) - now).TotalSeconds;
    }
}
