namespace Vantor.Game.Tests;

/// <summary>The game's end of a line on which everything takes as many frames as the test's server says, in each direction.</summary>
sealed class SlowLine(IConnection line, TestServer server) : IConnection
{
    readonly Queue<(int Due, byte[] Content)> sent = [], heard = [];
    readonly byte[] buffer = new byte[300_000];
    int frame;
    bool isLeft;

    /// <summary>Lets a frame pass: what has arrived is there for the server.</summary>
    public void Deliver()
    {
        frame++;
        while (!isLeft && sent.TryPeek(out var next) && next.Due <= frame) line.Send(sent.Dequeue().Content);
    }

    /// <summary>Takes what the server has said. Nothing at all means that it hung up.</summary>
    public void Listen()
    {
        if (!isLeft && server.Delay > 0 && line.HasData) heard.Enqueue((frame + server.Delay, buffer[..line.Receive(buffer)]));
    }

    public bool HasData => heard.TryPeek(out var next) ? next.Due <= frame : line.HasData;

    public int Receive(Span<byte> into)
    {
        if (heard.Count == 0) return line.Receive(into);
        var count = 0;
        while (heard.TryPeek(out var next) && next.Due <= frame && next.Content.Length > 0)
        {
            next.Content.CopyTo(into[count..]);
            count += heard.Dequeue().Content.Length;
        }
        return count;
    }

    public void Send(ReadOnlySpan<byte> content)
    {
        if (server.Delay == 0 && sent.Count == 0) line.Send(content);
        else sent.Enqueue((frame + server.Delay, content.ToArray()));
    }

    public void Dispose()
    {
        isLeft = true;
        line.Dispose();
    }
}
