namespace Vantor.PracticeServer;

/// <summary>Guilds of those who live by themselves: two of each people, a large one and one that still grows.</summary>
static class BotGuilds
{
    /// <param name="First">Which of the people's bots leads it. The next ones are members.</param>
    /// <param name="Bots">How many of them there are.</param>
    /// <param name="Others">Members who are always somewhere else.</param>
    /// <param name="Enemy">A guild that it is at war with.</param>
    sealed record Plan(string Name, int Tribe, int Mark, int Color, int First, int Bots, int Others, int Score, string Enemy = "");

    static readonly Plan[] plans =
    [
        new("Ironlotus", 1, 7, 230_180_060, 0, 4, 14, 840), new("Mistgate", 1, 21, 120_200_220, 4, 2, 2, 90),
        new("Emberwing", 2, 12, 230_090_050, 0, 4, 11, 620), new("Quietwater", 2, 30, 090_190_170, 4, 2, 3, 140),
        new("Nightfern", 3, 18, 130_110_220, 0, 4, 12, 710, "Ironlotus"), new("Dustbloom", 3, 41, 220_140_180, 4, 2, 1, 60),
    ];

    /// <summary>Names of people whom nobody ever meets; there are more than a guild has room for.</summary>
    static readonly string[] strangers =
    [
        "Baekho", "Cheongun", "Dalmaji", "Eunha", "Heulim", "Jinhwan", "Kangsan", "Misoo", "Okdol", "Pado", "Saebyeok", "Yeonhwa",
        .. from first in (string[])["Baek", "Dan", "Hwa", "Jin", "Myeong", "Ryu", "Seo"] from last in (string[])["bi", "gang", "hee", "ram",
            "sol", "won", "yeon"] select first + last,
    ];

    public static IEnumerable<string> Strangers => strangers;

    /// <summary>Founds the guilds that are not there yet.</summary>
    public static void Found(GuildList guilds, int now)
    {
        const int month = 30 * 24 * 60 * 60, day = month / 30, level = 60;
        foreach (var plan in plans)
        {
            if (guilds.Find(plan.Name) is not null) continue;
            var members = BotsOf(plan);
            var guild = guilds.Found(plan.Name, plan.Tribe, plan.Mark, plan.Color, members[0], level, now - month);
            (guild.Info.mGrade, guild.Info.mScore[1]) = (plan.Bots + plan.Others > UtilitySetting.GUILD_DAN_MEMBERAMOUNT ? 2 : 1, plan.Score);
            for (var i = 1; i < members.Length; i++) guild.Add(members[i], level - 4 * i, i == 1 ? GuildRole.Deputy : GuildRole.Member, now);
            for (var i = 0; i < plan.Others; i++) guild.Add(strangers[i] + plan.Tribe, 10 + 3 * i, GuildRole.Member, now - (i + 1) * day);
            if (guilds.Find(plan.Enemy) is { } enemy) Fight(enemy, guild, now - 3 * day);
        }
    }

    /// <summary>The large guild of a people.</summary>
    public static string StrongestOf(int tribe) => plans.Where(plan => plan.Tribe == tribe).MaxBy(static plan => plan.Score)!.Name;

    /// <summary>Has two guilds at war for a while already.</summary>
    static void Fight(Guild one, Guild other, int since)
    {
        const int victories = 14, losses = 9;
        if (!Relations.DeclareWar(one, other, since) || !Relations.AcceptWar(other, one, since)) return;
        (one.Info.mWarPoint[0, 0], one.Info.mWarPoint[0, 1]) = (victories, losses);
        (other.Info.mWarPoint[0, 0], other.Info.mWarPoint[0, 1]) = (losses, victories);
    }

    /// <summary>Fills a guild until it has so many members. Those whom one can meet come first, and nobody who is called like a player.</summary>
    public static void Fill(Guild guild, int members, GameServer server, int level)
    {
        const int hour = 60 * 60;
        var known = Bot.NamesOf(guild.Info.mTribe).Where(name => server.Guilds.Of(name) is null);
        foreach (var name in known.Concat(StrangersTo(guild)).Where(name => !server.IsNameTaken(name)).Take(members - guild.Info.mPerson).ToList())
            guild.Add(name, level, GuildRole.Member, server.Now - guild.Info.mPerson * hour);
    }

    public static IEnumerable<string> StrangersTo(Guild guild) => strangers.Where(name => !guild.Has(name) && !guild.HasApplicant(name));

    static string[] BotsOf(Plan plan) => [.. Bot.NamesOf(plan.Tribe).Skip(plan.First).Take(plan.Bots)];
}
