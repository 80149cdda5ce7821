/*
 * Carries bytes between two ends that Pair creates together. Send writes straight into the other
 * end's buffer, and Receive empties its own from the front. Both ends share one lock, so calls
 * from different threads take turns.
 */
using System.Net.Sockets;

namespace Vantor.Engine;

/// <summary>One end of a line inside the program: what one end sends is there for the other at once, without a socket.</summary>
public sealed class MemoryConnection : IConnection
{
    readonly Lock door;
    byte[] arrived = new byte[1024];
    int count;
    bool isClosed;
    MemoryConnection other = null!;

    MemoryConnection(Lock door) => this.door = door;

    public static (MemoryConnection, MemoryConnection) Pair()
    {
        var door = new Lock();
        var (one, other) = (new MemoryConnection(door), new MemoryConnection(door));
        (one.other, other.other) = (other, one);
        return (one, other);
    }

    public bool HasData
    {
        // A closed other end counts too, so that the reader calls Receive, drains what is left and
        // then gets 0.
        get { lock (door) return count > 0 || other.isClosed; }
    }

    public int Receive(Span<byte> buffer)
    {
        lock (door)
        {
            if (isClosed) throw new SocketException((int)SocketError.NotConnected);
            var taken = Math.Min(count, buffer.Length);
            arrived.AsSpan(0, taken).CopyTo(buffer);
            // Moves the unread rest to the front; CopyTo allows the overlap.
            arrived.AsSpan(taken, count - taken).CopyTo(arrived);
            count -= taken;
            return taken;
        }
    }

    public void Send(ReadOnlySpan<byte> content)
    {
        lock (door)
        {
            if (isClosed || other.isClosed) throw new SocketException((int)SocketError.ConnectionReset);
            other.Add(content);
        }
    }

    /// <summary>
    /// Runs on the receiving end, under the lock that Send holds.
    /// </summary>
    void Add(ReadOnlySpan<byte> content)
    {
        // At least doubles: 1000 bytes held and 100 more give 2048, but 3000 more give 4000.
        if (count + content.Length > arrived.Length) Array.Resize(ref arrived, Math.Max(count + content.Length, arrived.Length * 2));
        content.CopyTo(arrived.AsSpan(count));
        count += content.Length;
    }

    public void Dispose()
    {
        // What this end already sent stays readable at the other.
        lock (door) isClosed = true;
    }
}
