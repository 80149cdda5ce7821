namespace Vantor.PracticeServer;

/// <summary>What players say, and who hears it.</summary>
sealed partial class Player
{
    public SmallTalk SmallTalk => field ??= new(Server, this);

    public void Handle(in ChatRequest request) => Say(request.Type, request.Line, request.Target);

    public void Handle(in ChatUnicodeRequest request) => Say(request.Type, request.Line, request.Target);

    void Say(int type, string line, string target)
    {
        if (line.StartsWith(Commands.Sign, StringComparison.Ordinal)) Commands.Run(this, line);
        else if (type == ChatType.WhisperRefused ? !refusals.Admits(ref breathlessUntil, Server.Clock) : IsOutOfBreath()) return;
        else if (type == ChatType.Whisper && !Hearers(type, target).Any()) SmallTalk.Whisper(target);
        else if (line != "" || type == ChatType.WhisperRefused) Spread(type, Self.Name, line, target);
    }

    /// <summary>What others hear of a player. The client refuses whispers by itself, and that may not take all his breath.</summary>
    static readonly Pace talk = new(AtOnce: 10, EachSecond: 2), refusals = talk with { AtOnce = 6 };

    double breathlessUntil;

    /// <summary>
    /// Takes breath for something that others hear. Nobody fills their lines with what he says, or with what a whole guild or the world hears of
    /// him. What comes too fast for that waits, and with it all that he asks for afterwards.
    /// </summary>
    bool IsOutOfBreath()
    {
        if (talk.Admits(ref breathlessUntil, Server.Clock)) return false;
        Postpone();
        return true;
    }

    /// <summary>Tells something to everybody on a channel of the player.</summary>
    public void Spread(int type, string speaker, string line, string target = "")
    {
        foreach (var hearer in Hearers(type, target).ToList()) hearer.Hear(type, speaker, line);
    }

    IEnumerable<Player> Hearers(int type, string target) => type switch
    {
        ChatType.Nearby or ChatType.Normal => Zone.Players.Where(other => other == this || other.InView.Contains(Self)),
        ChatType.Whisper or ChatType.WhisperRefused => Server.Players.Where(other => other != this && other.Self.Name == target),
        ChatType.Party when Party is not null => Server.Players.Where(other => other.Party == Party),
        ChatType.Guild when Guild is { } guild => Server.MembersOf(guild),
        ChatType.Alliance when Guild is { } guild =>
            Server.Players.Where(other => other.Guild is { } one && (one == guild || Relations.AreAllied(one, guild))),
        ChatType.Traders => Server.Players,
        ChatType.Tribe => Server.Players.Where(other => other.Info.GetTribe_Look() == Info.GetTribe_Look()),
        _ => [],
    };

    /// <summary>Tells the player a line. One that the old code page cannot hold goes out as Unicode.</summary>
    public void Hear(int type, string sender, string line)
    {
        const int longest = 101;
        if (Encodings.Korean.GetByteCount(line) <= longest && Encodings.Korean.Keeps(line))
            Tell(new ChatMessage { Type = type, Sender = sender, Line = line });
        else Tell(new ChatUnicodeMessage { Type = type, Sender = sender, Line = line });
    }

    /// <summary>The name of the speaker when it is the server.</summary>
    public const string ServerName = "Server";

    /// <summary>Tells this player alone what the server says. Too long a line goes on in the next.</summary>
    public void Hear(string line)
    {
        const int longest = 100;
        while (line.Length > longest && line.LastIndexOf(' ', longest) is > 0 and var end)
        {
            Hear(0, ServerName, line[..end]);
            line = line[(end + 1)..];
        }
        Hear(0, ServerName, line);
    }

    /// <summary>Shows the player a line of the server on the scroll over the world.</summary>
    public void HearNotice(string line) => Hear(ChatType.Notice, ServerName, line);
}
