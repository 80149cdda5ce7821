/*
 * Two chat commands and a helper work on the player's guild record and then tell its members what
 * changed. Guild founds a guild when needed, fills it through BotGuilds and raises its stores;
 * Days moves stored times back instead of moving the clock. Ask lets a guild without players
 * challenge or court the player's through Relations, which writes into both records.
 */
namespace Vantor.PracticeServer;

/// <summary>Commands that bring a guild about, and what it waits for.</summary>
static class GuildCommands
{
    [Command("fills your guild up to so many members of your level, with points, tickets and gold. If you have no guild, it is founded")]
    public static void Guild(Player player, int members = 30)
    {
        const int someMark = 1, someColor = 240_200_096, points = 5000, tickets = 300, gold = 20_000, highestGrade = 3;
        var (server, isNew) = (player.Server, player.Guild is null);
        if (isNew) Player.Join(player, FreeName(server.Guilds));
        // Read again, since joining may still leave the player without a guild.
        if (player.Guild is not { } guild) return;
        ref var info = ref guild.Info;
        if (isNew) (info.mMarkSort, info.mMarkColor) = (someMark, someColor);
        // The grade must rise before filling, because Fill itself does not check the room that a
        // grade gives. A guild that already has more members keeps them, as Fill then takes none.
        members = Math.Clamp(members, 1, UtilitySetting.GUILD_MOON_MEMBERAMOUNT);
        while (info.mGrade < highestGrade && UtilitySetting.Get_GuildMemberMaxAmount(info.mGrade) < members) info.mGrade++;
        BotGuilds.Fill(guild, members, server, player.Info.mLevel);
        if (info.mNotice == "") info.mNotice = info.mNoticeUnicode = VynStringTable.Get(602380);       // when they meet
        (info.mScore[1], info.mGoldSafe) = (Math.Max(points, info.mScore[1]), Math.Max(gold, info.mGoldSafe));
        (info.mMoneySafe[1], info.mBidMoney) = (Math.Max(tickets, info.mMoneySafe[1]), Math.Max(tickets, info.mBidMoney));
        foreach (var member in guild.Members.ToList()) server.ShowMember(member, GuildChange.Joined, guild);
        server.TellMembers(guild, GuildChange.MemberChanged);
    }

    /// <summary>Has a guild that nobody leads declare war on the player's, or ask it for an alliance: the most renowned one that can.</summary>
    /// <returns>Whether that is something between guilds.</returns>
    public static bool Ask(Player player, string wish, string name)
    {
        var isWar = wish.Equals("war", StringComparison.OrdinalIgnoreCase);
        if (!isWar && !wish.Equals("alliance", StringComparison.OrdinalIgnoreCase)) return false;
        var (server, own) = (player.Server, player.Guild);
        var others = server.Guilds.All.Values.Where(other => !server.IsOfPlayers(other) && (name == "" || other.Name == name))
            .Where(other => isWar || other.Info.mTribe == own?.Info.mTribe).OrderByDescending(static other => other.Info.mScore[1]);
        if (own is null) player.Hear("You have no guild");
        else if (others.FirstOrDefault(other => isWar ? Relations.DeclareWar(other, own, server.Now)
            : Relations.AskForAlliance(other, own, server.Now)) is { } asker)
        {
            server.TellMembers(own, isWar ? GuildChange.WarReceived : GuildChange.AllianceChanged);
            if (isWar) server.TellOfWar(WarNews.Declared, asker, own);
        }
        else player.Hear("There is no guild that could ask that");
        // True even if no guild could ask; false is only for a wish that is neither word.
        return true;
    }

    static string FreeName(GuildList guilds)
    {
        const string name = "Cloudgate";
        // The first name has no number, so the next ones are Cloudgate2 and Cloudgate3.
        var number = 1;
        while (guilds.Find(number == 1 ? name : name + number) is not null) number++;
        return number == 1 ? name : name + number;
    }

    [Command("lets so many days pass for you and your guild: for all that you wait for there, and for its next master")]
    public static void Days(Player player, int days = 1)
    {
        const int longest = 1000, secondsOfDay = 24 * 60 * 60;
        // Clamping first keeps the product within an int: 1000 days are 86,400,000 seconds.
        var seconds = Math.Clamp(days, 0, longest) * secondsOfDay;
        // Earlier leaves 0 as never and stops at 1, so a set time cannot turn into never. Its type
        // is qualified because Guild alone means the command here.
        ref var own = ref player.Info;
        (own.mGuildLeaveTime, own.mGuildEnterTime) =
            (PracticeServer.Guild.Earlier(own.mGuildLeaveTime, seconds), PracticeServer.Guild.Earlier(own.mGuildEnterTime, seconds));
        player.Guild?.Age(seconds);
        if (player.Guild is { } guild) player.Server.TellMembers(guild, GuildChange.SuccessorNamed);
        player.Tell(player.Self.GuildNews(GuildChange.ApplicationEnded, player.Guild));
    }
}
