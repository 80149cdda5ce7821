namespace Vantor.PracticeServer;

/// <summary>Guilds of those who live by themselves: two of each people, a large one and one that still grows.</summary>
static class BotGuilds
{
    /// <param name="First">Which of the people's bots leads it. The next ones are members.</param>
    /// <param name="Bots">How many of them there are.</param>
    /// <param name="Others">Members who are always somewhere else.</param>
    sealed record Plan(string Name, int Tribe, int Mark, int Color, int First, int Bots, int Others, int Score);

    static readonly Plan[] plans =
    [
        new("Ironlotus", 1, 7, 230_180_060, 0, 6, 12, 840), new("Mistgate", 1, 21, 120_200_220, 6, 3, 1, 90),
        new("Emberwing", 2, 12, 230_090_050, 0, 6, 9, 620), new("Quietwater", 2, 30, 090_190_170, 6, 3, 2, 140),
        new("Nightfern", 3, 18, 130_110_220, 0, 6, 10, 710), new("Dustbloom", 3, 41, 220_140_180, 6, 3, 0, 60),
    ];

    static readonly string[] strangers =
    [
        "Baekho", "Cheongun", "Dalmaji", "Eunha", "Heulim", "Jinhwan", "Kangsan", "Misoo", "Okdol", "Pado", "Saebyeok", "Yeonhwa",
    ];

    public static IEnumerable<Guild> In(GuildList guilds) => plans.Select(plan => guilds.Find(plan.Name)).OfType<Guild>();

    /// <summary>Those that are not there yet are founded.</summary>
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
        }
    }

    static string[] BotsOf(Plan plan) => [.. Bot.NamesOf(plan.Tribe).Skip(plan.First).Take(plan.Bots)];

    /// <summary>A bot bears the mark of its guild, if it has one.</summary>
    public static void Mark(ref G_AVATAR_INFO bot)
    {
        var name = bot.mAvatarName;
        if (Array.Find(plans, plan => BotsOf(plan).Contains(name)) is not { } plan) return;
        (bot.mGuildName, bot.mGuildMarkSort, bot.mGuildMarkColor) = (plan.Name, plan.Mark, plan.Color);
        bot.mGuildMemberRole = Array.IndexOf(BotsOf(plan), name) switch { 0 => GuildRole.Master, 1 => GuildRole.Deputy, _ => GuildRole.Member };
    }
}
