using System.Net;
using System.Net.Sockets;

namespace Vantor.Engine;

/// <summary>
/// A connection to a server, for a program that looks after it once a frame. What fails on the way is a
/// <see cref="SocketException"/>.
/// </summary>
public sealed class TcpConnection : IDisposable
{
    /// <summary>Sending blocks the frame, so a server that takes nothing must not hold the program for long.</summary>
    static readonly TimeSpan sendPatience = TimeSpan.FromSeconds(10);

    readonly Socket socket;

    TcpConnection(Socket socket) => this.socket = socket;

    /// <summary>The first address of a host.</summary>
    public static Pending<IPAddress> Resolve(string host) => new(async released =>
        (await Dns.GetHostAddressesAsync(host, released)).FirstOrDefault()
        ?? throw new SocketException((int)SocketError.HostNotFound));

    public static Pending<TcpConnection> Connect(IPAddress address, int port) => new(async released =>
    {
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp)
        {
            NoDelay = true,
            SendTimeout = (int)sendPatience.TotalMilliseconds,
        };
        try
        {
            await socket.ConnectAsync(address, port, released);
            return new(socket);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    });

    /// <summary>Whether <see cref="Receive"/> has something to tell. Does not wait.</summary>
    public bool HasData => socket.Poll(0, SelectMode.SelectRead);

    /// <summary>Takes what has arrived, as far as it fits.</summary>
    /// <returns>The number of bytes; 0 when the server closed the connection.</returns>
    public int Receive(Span<byte> buffer) => socket.Receive(buffer);

    /// <summary>Returns when the system has taken all of it.</summary>
    public void Send(ReadOnlySpan<byte> content)
    {
        while (content.Length > 0) content = content[socket.Send(content)..];
    }

    public void Dispose() => socket.Dispose();
}
