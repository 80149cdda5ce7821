namespace Vantor.Engine;

/// <summary>
/// A line between two programs, or two parts of one, for whoever looks after it once a frame. What fails on the way is
/// a <see cref="System.Net.Sockets.SocketException"/>.
/// </summary>
public interface IConnection : IDisposable
{
    /// <summary>Whether <see cref="Receive"/> has something to tell. Does not wait.</summary>
    bool HasData { get; }

    /// <summary>Whether the other side has much to take yet of what it was sent.</summary>
    bool IsOverfull => false;

    /// <summary>Takes what has arrived, as far as it fits.</summary>
    /// <returns>The number of bytes; 0 when the other side closed the connection.</returns>
    int Receive(Span<byte> buffer);

    /// <summary>Sends bytes, and returns when all of them are on their way.</summary>
    void Send(ReadOnlySpan<byte> content);
}
