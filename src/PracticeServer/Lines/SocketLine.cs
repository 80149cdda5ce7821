using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>
/// A client's connection over the network that never keeps the server waiting: what the client does not take yet is kept
/// for it, up to a limit.
/// </summary>
sealed class SocketLine : IConnection
{
    const int LongestQueue = 8 * 1024 * 1024, MuchToRead = 512 * 1024;

    readonly Socket socket;
    readonly MemoryStream waiting = new();

    public SocketLine(Socket socket)
    {
        this.socket = socket;
        socket.NoDelay = true;
        socket.Blocking = false;
        TcpConnection.AskForAnswers(socket);
    }

    public bool HasData
    {
        get
        {
            Flush();
            return socket.Poll(0, SelectMode.SelectRead);
        }
    }

    public bool IsOverfull => waiting.Length >= MuchToRead;

    public int Receive(Span<byte> buffer) => socket.Receive(buffer);

    public void Send(ReadOnlySpan<byte> content)
    {
        if (waiting.Length == 0) content = content[Take(content)..];
        if (waiting.Length + content.Length > LongestQueue) throw new SocketException((int)SocketError.NoBufferSpaceAvailable);
        waiting.Write(content);
    }

    void Flush()
    {
        if (waiting.Length == 0) return;
        var rest = waiting.GetBuffer().AsSpan(0, (int)waiting.Length);
        rest = rest[Take(rest)..];
        rest.CopyTo(waiting.GetBuffer());
        waiting.SetLength(rest.Length);
        waiting.Position = rest.Length;
    }

    /// <returns>How many bytes went out at once.</returns>
    int Take(ReadOnlySpan<byte> content)
    {
        var sent = 0;
        while (sent < content.Length)
        {
            sent += socket.Send(content[sent..], SocketFlags.None, out var error);
            if (error == SocketError.WouldBlock) break;
            if (error != SocketError.Success) throw new SocketException((int)error);
        }
        return sent;
    }

    public void Dispose() => socket.Dispose();
}
