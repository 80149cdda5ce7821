namespace Vantor.PracticeServer;

/// <summary>
/// What those who live by themselves say to a player: they answer his whispers, and now and then one of them says something near him,
/// in his party or in his guild.
/// </summary>
sealed class SmallTalk(GameServer server, Player player)
{
    const float LeastSecondsBetweenRemarks = 20, MostSecondsBetweenRemarks = 75;

    /// <param name="First">Number of the first text that people say there. The others follow it.</param>
    sealed record Channel(string Name, int Type, int First, int Count);

    static readonly Channel
        nearby = new("nearby", ChatType.Nearby, 602300, 16), party = new("party", ChatType.Party, 602320, 7),
        guild = new("guild", ChatType.Guild, 602330, 7),
        whisper = new("whisper", ChatType.Whisper, 602340, 9);

    static readonly Channel[] all =
    [
        nearby, party, guild, whisper, new("trade", ChatType.Traders, 602350, 5), new("tribe", ChatType.Tribe, 602360, 4),
        new("alliance", ChatType.Alliance, 602370, 3),
    ];

    readonly Random chance = new(server.Now);
    readonly List<(string Name, float Seconds)> thinking = [];
    float untilRemark = LeastSecondsBetweenRemarks;

    public void Step(float seconds)
    {
        for (var i = thinking.Count - 1; i >= 0; i--)
        {
            thinking[i] = thinking[i] with { Seconds = thinking[i].Seconds - seconds };
            if (thinking[i].Seconds > 0) continue;
            Answer(thinking[i].Name);
            thinking.RemoveAt(i);
        }
        if ((untilRemark -= seconds) > 0 || Storm.Of(player.Zone)?.IsAtWar == true) return;       // there they have other things to say
        untilRemark = Seconds(LeastSecondsBetweenRemarks, MostSecondsBetweenRemarks);
        var channel = new[] { nearby, party, guild }[chance.Next(3)];
        if (SpeakerOn(channel) is { } speaker) player.Spread(channel.Type, speaker, AnyRemark(channel));
    }

    float Seconds(float least, float most) => least + chance.NextSingle() * (most - least);

    /// <summary>A remark that nobody made lately, whoever heard it.</summary>
    string AnyRemark(Channel channel)
    {
        var oldestFirst = Enumerable.Range(channel.First, channel.Count).OrderBy(server.Remarks.IndexOf);
        var remark = oldestFirst.ElementAt(chance.Next((channel.Count + 1) / 2));
        server.Remarks.Remove(remark);
        server.Remarks.Add(remark);
        return VynStringTable.Get(remark);
    }

    /// <summary>Answers a whisper to somebody who is no player. Where nobody hears it, it comes back.</summary>
    public void Whisper(string target)
    {
        if (server.FindPerson(target, player.Zone) is Bot { IsPresent: true } || GuildMates.Contains(target)) thinking.Add((target, Seconds(1, 3)));
        else player.Hear(ChatType.WhisperRefused, target, "");
    }

    void Answer(string name)
    {
        if (player.Zone.Manner == Manner.Declining) player.Hear(ChatType.WhisperRefused, name, "");
        else if (player.Zone.Manner != Manner.Silent) player.Hear(ChatType.Whisper, name, AnyRemark(whisper));
    }

    /// <summary>Members of the player's guild whom nobody plays.</summary>
    IEnumerable<string> GuildMates => player.Guild?.Members.Where(member => !server.IsNameTaken(member)) ?? [];

    string? SpeakerOn(Channel channel) => Any(channel.Type switch
    {
        ChatType.Party => player.Party?.Members.OfType<Bot>().Select(static bot => bot.Name) ?? [],
        ChatType.Guild => GuildMates,
        _ => player.InView.OfType<Bot>().Select(static bot => bot.Name),
    });

    string? Any(IEnumerable<string> names) => names.ToList() is { Count: > 0 } all ? all[chance.Next(all.Count)] : null;

    /// <summary>Somebody in the player's guild tells him what he must know.</summary>
    public void SayInGuild(string line)
    {
        if (SpeakerOn(guild) is { } speaker) player.Hear(ChatType.Guild, speaker, line);
    }

    [Command("makes somebody say something: \"nearby\", in a \"whisper\", to the \"party\", \"guild\", \"trade\", \"tribe\" or "
        + "\"alliance\". Without a line it is up to him")]
    public static void Talk(Player player, string channel, string line = "")
    {
        var talk = player.SmallTalk;
        if (Array.Find(all, one => one.Name.Equals(channel, StringComparison.OrdinalIgnoreCase)) is not { } chosen)
            player.Hear("There is no such channel");
        else if ((talk.SpeakerOn(chosen) ?? talk.SpeakerOn(nearby)) is not { } speaker) player.Hear("There is nobody who could say that");
        else player.Hear(chosen.Type, speaker, line == "" ? talk.AnyRemark(chosen) : line);
    }
}
