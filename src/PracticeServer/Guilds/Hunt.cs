namespace Vantor.PracticeServer;

/// <summary>
/// A guild hunts the boss that its master has called. For a while only the guild knows of it; then everybody hears where that is. It ends
/// when he has fallen, when his time is up, or when nobody of the guild is left before him.
/// </summary>
sealed class Hunt(GameServer server, Guild guild, ZoneWorld zone, Boss boss)
{
    const int Begins = 29, GoesOn = 30, IsWon = 32, IsTooLate = 33, IsLost = 34;       // news

    /// <summary>Seconds that a hunt lasts, and those that are left when everybody hears of it. The client knows the latter.</summary>
    const int Lasts = 3600, IsKnown = 3000;

    /// <summary>Seconds that the boss waits for somebody who can fight.</summary>
    const int Patience = 60;

    int left = Lasts, alone;

    public Guild Guild => guild;

    public bool IsOver { get; private set; }

    int Place => Player.ZonesOfChannel * zone.Channel + zone.Number;

    public void Begin()
    {
        zone.Add(boss);
        Tell(Begins);
        TellTime();
    }

    /// <summary>Lets a second pass.</summary>
    public void Step()
    {
        left--;
        alone = zone.Players.Any(player => player.Guild == guild && player.Self.Life > 0) ? 0 : alone + 1;
        if (boss.Life <= 0)
        {
            guild.Hunters.AddRange(guild.Members.Where(member => server.FindMember(guild, member) is not null));
            End(IsWon);
        }
        else if (left <= 0) End(IsTooLate);
        else if (alone >= Patience) End(IsLost);
        else TellTime();
    }

    void End(int news)
    {
        IsOver = true;
        guild.HuntPrice = 0;
        if (news != IsWon) zone.Remove(boss);
        Tell(news);
    }

    void Tell(int news) => server.TellAll(new GuildRaidNews { Sort = news, Guild = guild.Name, Place = Place, Monster = boss.Kind });

    void TellTime()
    {
        var news = new GuildRaidTimeNews { Sort = GoesOn, Guild = guild.Name, Place = Place, Monster = boss.Kind, Time = left,
            Value = Math.Max(0, left - IsKnown) };
        if (left == IsKnown) server.TellAll(news);
        else
            foreach (var member in server.MembersOf(guild)) member.Tell(news);
    }
}
