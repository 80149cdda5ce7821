namespace Vantor.PracticeServer;

/// <summary>
/// What happens in the court of a raid: the fighters gather in its yard, the door opens, and its bosses come one after the other. What each
/// leaves is sold to those who did enough; the others are sent home after the last. If time runs out, it begins anew.
/// </summary>
sealed class Raid(ZoneGround ground) : Happening
{
    const float Gathering = 20, Respite = 60, Farewell = 6;
    const int TimeLimit = 15 * 60, Fellows = 6, SecondsOfPattern = 12;

    // Events of the world, as its news number them.
    const int Starts = 22, GoesOn = 23, IsLost = 24, IsWon = 26, SaleEnds = 28;
    const int HighGoesOn = 48, HighIsLost = 49, HighRests = 60, HighSaleEnds = 61;
    static readonly (int Starts, int IsWon, int Ends)[] high = [(47, 50, 52), (53, 54, 56), (57, 58, 60)];

    readonly Random chance = new();
    readonly List<int> opened = [];                  // the news that opened the doors of this run, one after the other
    Boss? boss;
    int next;
    float left = Gathering, sinceNews, untilFarewell, untilSale;
    int timeLeft;
    bool isWeak;                                     // the boss, and everybody knows it
    List<string> fighters = [], idlers = [];         // who did enough to bid, and who did not: also when he loses his line
    List<ITEM_FACTOR>? loot;

    /// <summary>The middle of each hall of the high raid, in metres; the others have one court.</summary>
    static readonly float[] halls = [-74, 16, 106];

    /// <summary>Where the doors of the high raid stand, in metres. Each opens when a fight begins or ends.</summary>
    static readonly float[] doors = [-106, -42, -16, 48, 74];

    Vector3 Court => new(0, 3.2f, IsHigh ? halls[next] : 0);

    /// <summary>The auction, while what the last boss left is sold.</summary>
    public Auction? Auction { get; private set; }

    public static int[] BossesOf(int zone) => zone switch
    {
        >= 70 and <= 72 => [MonsterNumber.LakeSerpent + zone - 70],
        >= 73 and <= 75 => [MonsterNumber.BanditKing + zone - 73],
        ZoneNumber.HighRaid => [MonsterNumber.FirstGuardian, MonsterNumber.SecondGuardian, MonsterNumber.MasterOfArts],
        ZoneNumber.HighestRaid => [MonsterNumber.MasterOfArts],
        _ => [],
    };

    public override void Step(float seconds)
    {
        if (idlers.Count > 0 && (untilFarewell -= seconds) <= 0) SendHome();
        if (Zone!.Players.Count == 0) return;                // they were the last ones
        if (boss is null) Wait(seconds);
        else if (boss.Life <= 0 || boss.Zone is null) Win();
        else if ((sinceNews += seconds) >= 1)
        {
            sinceNews -= 1;
            LoosenComrades();
            if (!isWeak && boss.Life < boss.MostLife / 4)
            {
                isWeak = true;
                TellNeeded();
            }
            if (IsHigh && timeLeft % SecondsOfPattern == 0) ShowPattern();
            if (--timeLeft <= 0) Lose();
            else TellProgress();
        }
    }

    void Wait(float seconds)
    {
        if (loot is not null) Sell(seconds);
        else if ((left -= seconds) <= 0) Begin();
        else GatherFellows();
    }

    /// <summary>Gathers others, who fill the yard while the player waits.</summary>
    void GatherFellows()
    {
        const float around = 5;
        var fellows = Zone!.Objects.OfType<Hunter>().Count();
        if (fellows >= Fellows || left > Gathering * (Fellows - fellows) / Fellows) return;
        var place = Court + new Vector3(0, 0, -14) + Bearing.Way(60 * fellows) * around;
        if (ground.Below(place) is not { } free) return;
        Zone.Add(new Hunter(free, ground, NumberOf(fellows), Zone.Players[0].Info.mLevel));
        Zone.Players[0].CountRaid(Zone);
    }

    /// <summary>The number of a fellow. Each people has raids of its own; in the high ones all fight side by side.</summary>
    int NumberOf(int fellow) => 7 * Zone!.Number + fellow is var any && Zone.Number is >= 70 and <= 75 and var own ? 3 * any + (own - 70) % 3 : any;

    /// <summary>Has one of the fellows see now and then that a comrade is held fast.</summary>
    void LoosenComrades()
    {
        const int oneInHowMany = 4;
        foreach (var held in Zone!.Objects.OfType<Person>().Where(static one => one.IsHeld).ToList())
            if (chance.Next(oneInHowMany) == 0
                && Zone.Objects.OfType<Hunter>().FirstOrDefault(static one => one is { Life: > 0, IsHeld: false }) is { } comrade)
                comrade.Loosen(held);
    }

    void Begin()
    {
        (timeLeft, isWeak) = (TimeLimit, false);
        boss = new(BossesOf(Zone!.Number)[next], Court + new Vector3(0, 0, 12), ground, next) { IsSummoned = true };
        boss.AwakeBefore(Court);
        Zone.Add(boss);
        if (!IsHigh) Announce(boss.Kind);                    // the client does so for the high ones
        TellNeeded();
        Open(IsHigh ? high[next].Starts : Starts);
    }

    /// <summary>Tells those who have not done enough yet what they need.</summary>
    void TellNeeded()
    {
        foreach (var player in Zone!.Players.Where(player => PointsOf(player) < Needed).ToList())
            player.HearNotice(VynStringTable.Get(605826, Needed));
    }

    void Open(int news)
    {
        opened.Add(news);
        TellWorld(news);
    }

    /// <summary>Greets a player who comes back: he finds the doors as they are for the others, and the sale.</summary>
    public override void Greet(Player player)
    {
        foreach (var news in opened) player.TellWorld(news);
        Auction?.Greet(player);
        if (untilFarewell <= 0 && idlers.Contains(player.Self.Name)) untilFarewell = Farewell;
    }

    /// <summary>
    /// The place where somebody comes back. Nobody does so behind a door of the high raid that is shut again: he begins in the yard.
    /// </summary>
    public static Vector3 PlaceIn(ZoneWorld zone, Vector3 place)
    {
        if (!UtilitySetting.IsHighLevelRaidZone(zone.Number)) return place;
        var passable = zone.Objects.OfType<Raid>().FirstOrDefault()?.opened.Count ?? 0;
        return passable < doors.Length && place.Z > doors[passable] ? Towns.Arrival(zone.Number).Place : place;
    }

    /// <summary>Lights up some of the eight marks on the floor.</summary>
    void ShowPattern()
    {
        const int marks = 8;
        Tell(new GimmickNews { Sort = 46, States = [.. Enumerable.Range(0, marks).Select(_ => chance.Next(2))] });
    }

    void TellProgress()
    {
        TellPoints();
        foreach (var player in Zone!.Players.ToList()) player.TellRaidTime(IsHigh ? HighGoesOn : GoesOn, timeLeft);
    }

    void Lose()
    {
        TellWorld(IsHigh ? HighIsLost : IsLost);
        if (IsHigh) TellWorld(HighRests);                    // else its clock would stand still
        foreach (var player in Zone!.Players.ToList()) player.HearNotice(VynStringTable.Get(605825));      // the time is up
        opened.Clear();
        Zone.Remove(boss!);
        (boss, next, left) = (null, 0, Respite);
    }

    void Win()
    {
        const float shown = 5;
        var isLast = next + 1 == BossesOf(Zone!.Number).Length;
        TellPoints();
        fighters = [.. Zone.Players.Where(player => PointsOf(player) >= Needed).Select(static player => player.Self.Name)];
        if (isLast) (idlers, untilFarewell) = ([.. idlers.Union(Zone.Players.Except(Fighters).Select(static player => player.Self.Name))], Farewell);
        if (!IsHigh)
            // he goes home; of the high raid his client says so
            foreach (var idler in Idlers.ToList()) idler.HearNotice(VynStringTable.Get(12067));
        TellWorld(IsHigh ? high[next].IsWon : IsWon);
        (boss, loot, untilSale) = (null, LootOf(boss!.Kind), shown);
    }

    /// <summary>The fighters who are here, also if they lost their line meanwhile.</summary>
    IEnumerable<Player> Fighters => Zone!.Players.Where(player => fighters.Contains(player.Self.Name));

    IEnumerable<Player> Idlers => Zone!.Players.Where(player => idlers.Contains(player.Self.Name));

    /// <summary>Sells what the boss left. First everybody sees what there is, then it is sold.</summary>
    void Sell(float seconds)
    {
        const int shows = 43, showsThing = 44;
        const float preview = 15;
        if (Auction is not null)
        {
            Auction.Step(seconds);
            if (Auction.IsOver) GoOn();
            return;
        }
        var before = untilSale;
        untilSale -= seconds;
        if (IsHigh && before > 0 && untilSale <= 0)
        {
            Tell(new SignalNews { Sort = shows });
            foreach (var thing in loot!) Tell(new ItemNews { Sort = showsThing, Item = thing });
        }
        if (untilSale > (IsHigh ? -preview : 0)) return;
        if (Fighters.Any()) Auction = new(() => Fighters, loot!, Zone!.Objects.OfType<Hunter>().Select(static fellow => fellow.Name), chance);
        else GoOn();                                         // the fellows settle it among themselves
    }

    void GoOn()
    {
        var isLast = next + 1 == BossesOf(Zone!.Number).Length;
        TellWorld(IsHigh ? HighSaleEnds : SaleEnds);
        if (IsHigh) Open(high[next].Ends);
        if (isLast) opened.Clear();
        (Auction, loot, next, left) = (null, null, isLast ? 0 : next + 1, isLast ? Respite : Gathering);
        if (!IsHigh) return;
        foreach (var fellow in Zone.Objects.OfType<Hunter>().ToList()) Zone.Remove(fellow);          // they gather in the next hall
    }

    /// <summary>The loot of a boss, three things: the stronger he was, the finer.</summary>
    List<ITEM_FACTOR> LootOf(int boss)
    {
        var rank = Math.Clamp(boss - 600, 1, 12);
        int[] stones = [1021, 1025, 1048, 1551, 1515], orbs = [2080, 2082, 2083, 2084], hats = [4017, 4019, 4022, 4025];
        var tribe = chance.Next(1, 4);
        return
        [
            Items.New(chance.GetItems(stones, 1)[0], chance.Next(1, 2 + rank / 3)),
            Items.New(rank > 6 ? chance.GetItems(orbs, 1)[0] : chance.GetItems(hats, 1)[0]),
            Items.New(NewCharacter.WeaponOf(tribe, chance.Next(1, 4), Math.Min(8 + rank / 3, 12))),
        ];
    }

    /// <summary>Sends home who did not do enough. Who has lost his line meanwhile goes when he comes back.</summary>
    void SendHome()
    {
        foreach (var idler in Idlers.ToList())
        {
            if (idler.Self.Life <= 0) idler.Heal();
            idler.GoHome();
        }
    }

    /// <summary>Forgets that a player must go home, as he goes by himself: when he comes again, he has paid for it.</summary>
    public void Release(Player player) => idlers.Remove(player.Self.Name);

    /// <summary>Points that a fighter needs to bid, as the client asks for them.</summary>
    int Needed => UtilitySetting.GetRaidAuctionProceedStandardDmg(Zone!.Number switch { ZoneNumber.HighRaid => 2, >= 73 and <= 75 => 1,
        < ZoneNumber.HighRaid => 0, _ => -1 });

    /// <summary>
    /// The points of a player. The client thinks of bosses whom forty fight. These are made for a few, so the damage counts as their share in it: a
    /// twentieth is enough.
    /// </summary>
    int PointsOf(Player player)
    {
        const int enough = 20;
        return boss is null ? 0 : (int)((long)Needed * enough * boss.DamageBy(player.Self) / boss.MostLife);
    }

    void TellPoints()
    {
        foreach (var player in Zone!.Players.ToList()) player.Tell(new WarDamagePointMessage { Points = PointsOf(player) });
    }

    void Announce(int boss)
    {
        foreach (var player in Zone!.Players.ToList())
            player.HearNotice(VynStringTable.Get(12055, S03_DATA_OBJECT.Instance.GetMonsterName(boss)));      // he awakes
    }

    bool IsHigh => UtilitySetting.IsHighLevelRaidZone(Zone!.Number);
}
