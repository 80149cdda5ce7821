namespace Vantor.PracticeServer;

/// <summary>
/// What happens in the court of a raid: the fighters gather in its yard, the door opens, and its bosses come one after the other. When
/// the last has fallen there is time to gather what he had; then it begins anew. Whoever did too little in the last fight is sent home.
/// </summary>
sealed class Raid(ZoneGround ground) : WorldObject
{
    const float Gathering = 20, Respite = 60, BetweenNews = 5, Farewell = 6;
    const int HighRaid = 76;

    // Events of the world, as its news number them.
    const int Starts = 22, GoesOn = 23, IsWon = 26;
    static readonly (int Starts, int IsWon, int Ends)[] high = [(47, 50, 52), (53, 54, 56), (57, 58, 60)];

    G_ACTION_INFO action;
    Boss? boss;
    int next;
    float left = Gathering, sinceNews, untilFarewell;
    List<Player> idlers = [];

    public static int[] BossesOf(int zone) => zone switch
    {
        >= 70 and <= 72 => [zone + 531],             // 601 to 603
        >= 73 and <= 75 => [zone + 534],             // 607 to 609
        HighRaid => [610, 611, 612],
        181 => [612],
        _ => [],
    };

    public override int Sort => 0;

    public override bool IsPresent => false;

    public override ref G_ACTION_INFO Action => ref action;

    public override void ShowTo(Player player) { }

    public override void HideFrom(Player player) { }

    public override void Step(float seconds)
    {
        if (boss is null) Wait(seconds);
        else if (boss.Life <= 0 || boss.Zone is null) Win();
        else if ((sinceNews += seconds) > BetweenNews)
        {
            sinceNews = 0;
            TellPoints();
            Tell(GoesOn);
        }
    }

    void Wait(float seconds)
    {
        if (idlers.Count > 0 && (untilFarewell -= seconds) <= 0) SendHome();
        if ((left -= seconds) > 0) return;
        boss = new(BossesOf(Zone!.Number)[next], new(0, 3.2f, 12), ground, next) { IsSummoned = true };
        Zone.Add(boss);
        if (!IsHigh) Announce(boss.Kind);                    // the client does so for the high ones
        Tell(IsHigh ? high[next].Starts : Starts);
    }

    void Win()
    {
        var isLast = next + 1 == BossesOf(Zone!.Number).Length;
        TellPoints();
        if (isLast) (idlers, untilFarewell) = ([.. Zone.Players.Where(player => PointsOf(player) < Needed)], Farewell);
        Tell(IsHigh ? high[next].IsWon : IsWon);
        if (IsHigh) Tell(high[next].Ends);
        (boss, next, left) = (null, isLast ? 0 : next + 1, isLast ? Respite : Gathering);
    }

    void SendHome()
    {
        foreach (var idler in idlers.Where(Zone!.Players.Contains).ToList())
        {
            if (idler.Self.Life <= 0) idler.Heal();
            idler.GoHome();
        }
        idlers = [];
    }

    /// <summary>What the client asks for.</summary>
    int Needed => UtilitySetting.GetRaidAuctionProceedStandardDmg(Zone!.Number switch { HighRaid => 2, >= 73 and <= 75 => 1, < HighRaid => 0, _ => -1 });

    /// <summary>The client thinks of bosses whom forty fight. These are made for a few, so the damage counts as their share in it: a tenth is enough.</summary>
    int PointsOf(Player player)
    {
        const int enough = 10;
        return boss is null ? 0 : (int)((long)Needed * enough * boss.DamageBy(player.Self) / boss.MostLife);
    }

    void TellPoints()
    {
        foreach (var player in Zone!.Players.ToList()) player.Tell(new WarDamagePointMessage { Points = PointsOf(player) });
    }

    void Announce(int boss)
    {
        foreach (var player in Zone!.Players.ToList()) player.HearNotice(VynStringTable.Get(12055, S03_DATA_OBJECT.Instance.GetMonsterName(boss)));       // he awakes
    }

    bool IsHigh => Zone!.Number == HighRaid;

    /// <summary>Those who are in it hear of it; others have raids of their own.</summary>
    void Tell(int sort)
    {
        foreach (var player in Zone!.Players.ToList()) player.TellWorld(sort);
    }
}
