using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The practice server of a test. It lives under the test's clock, a step after each frame.</summary>
public sealed class TestServer : IDisposable
{
    readonly List<object> requests = [];
    readonly GameServer server;
    readonly List<SlowLine> lines = [];

    public TestServer(string dataFolder, TimeProvider time, PracticeSettings settings, bool isOnNetwork)
    {
        server = new(settings, dataFolder, time, isOnNetwork, new(1));
        server.Heard = requests.Add;
        S02_NETWORK_OBJECT.Instance.Inside = isOnNetwork ? null : Connect;
    }

    /// <summary>Frames that everything takes to the server, and from there.</summary>
    public int Delay { get; set; }

    IConnection? Connect(string address, int port)
    {
        if (server.Connect(address, port) is not { } line) return null;
        lines.Add(new(line, this));
        return lines[^1];
    }

    /// <summary>Whether the server neither hears nor says anything for now. What it is asked meanwhile it answers later.</summary>
    public bool IsSilent { get; set; }

    public void Step(double seconds)
    {
        foreach (var line in lines) line.Deliver();
        if (!IsSilent) server.Step(seconds);
        foreach (var line in lines) line.Listen();
    }

    /// <summary>Tells everybody who is in a zone something, as only a server can.</summary>
    public void Tell<T>(in T message) where T : struct, IReply
    {
        foreach (var player in server.Players.ToList()) player.Tell(message);
    }

    /// <summary>Somebody whispers to the player.</summary>
    public void Whisper(string from, string line) => Tell(new ChatMessage { Type = 3, Sender = from, Line = line });

    /// <summary>What the program asked for last, of that kind.</summary>
    public T LastRequest<T>() where T : struct, IRequest => requests.OfType<T>().Last();

    public IEnumerable<T> Requests<T>() where T : struct, IRequest => requests.OfType<T>();

    /// <summary>The player's character as the server knows it.</summary>
    internal Player Player => server.Players.Single();

    internal GameServer Game => server;

    /// <summary>Ends all lines without a word.</summary>
    public void Kill()
    {
        server.HangUpOnAll();
        S02_NETWORK_OBJECT.Instance.Inside = null;
    }

    public void Dispose() => server.Dispose();
}
