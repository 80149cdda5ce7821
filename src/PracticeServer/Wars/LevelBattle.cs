namespace Vantor.PracticeServer;

/// <summary>Those of one span of levels fight for points: each foe who falls is one. Everybody reads who the best three are.</summary>
sealed class LevelBattle(GameServer server, ZoneGround ground, int battle) : Battle(server, ground, Vector3.Zero, campsAway: 24)
{
    const int Scored = 5, BestThree = 3;

    readonly Dictionary<Person, int> points = [];
    readonly List<(Player Player, double At)> newcomers = [];                // and when they are told
    int time;

    /// <summary>The battle that is fought in a zone; less than 0 for none.</summary>
    public static int In(int zone) => zone switch { >= 80 and <= 85 => zone - 80, 42 or 43 => zone - 36, _ => -1 };

    protected override bool IsNear => World.mTribeLevelBattleState[battle] != 0;

    public override bool IsOn => World.mTribeLevelBattleState[battle] == GameServer.Begun;

    public override void Step(float seconds)
    {
        if (!IsOn)
        {
            points.Clear();
            time = 0;
        }
        base.Step(seconds);
    }

    protected override void GoOn()
    {
        if (time > 0 && World.mTribeLevelBattleRemainTime[battle] > time) points.Clear();  // a new one, and nobody was here between them
        time = World.mTribeLevelBattleRemainTime[battle];
        foreach (var (player, _) in newcomers.Where(one => one.At <= Server.Clock && Zone!.Players.Contains(one.Player))) TellPoints(player);
        newcomers.RemoveAll(one => one.At <= Server.Clock);
    }

    /// <summary>Ends the battle. No way leads out of an arena.</summary>
    protected override void Close()
    {
        foreach (var player in Zone!.Players.ToList()) player.GoHome();
    }

    /// <summary>
    /// Greets a player who comes, or comes back to the points that he had. He reads them when he has looked round: before, he has no list of them.
    /// </summary>
    public override void Greet(Player player)
    {
        const int soon = 2;                          // seconds
        if (!IsOn) return;
        newcomers.Add((player, Server.Clock + soon));
        if (points.Keys.FirstOrDefault(one => one is Hero && one.Name == player.Self.Name) is { } before && points.Remove(before, out var own))
            points[player.Self] = own;
    }

    void TellPoints(Player player)
    {
        player.TellBattle(Scored, battle);
        player.Tell(new LevelCombatNews { Sort = 13, Best = Best(), OwnPoints = points.GetValueOrDefault(player.Self) });
    }

    public override void Count(WorldObject fallen, WorldObject by)
    {
        if (!IsOn || fallen is not Person loser || by is not Person winner || !AreEnemies(winner, loser)) return;
        points[winner] = points.GetValueOrDefault(winner) + 1;
        World.mTribeLevelBattlePoint[battle, winner.Look.GetTribe_Look() - 1]++;
        foreach (var player in Zone!.Players.ToList()) TellPoints(player);
    }

    LevelCombatRank[] Best()
    {
        var best = points.OrderByDescending(static one => one.Value).Take(BestThree).Select(static one => new LevelCombatRank
        {
            Tribe_1 = one.Key.Look.mTribe[0], Tribe_2 = one.Key.Look.mTribe[1], GuildName = one.Key.Look.mGuildName,
            NickName = one.Key.Name, Point = one.Value,
        });
        return [.. best.Concat(Enumerable.Repeat(new LevelCombatRank { GuildName = "", NickName = "" }, BestThree)).Take(BestThree)];
    }
}
