using System.Net;
using System.Net.Sockets;

namespace Vantor.Engine;

/// <summary>A connection over the network.</summary>
public sealed class TcpConnection : IConnection
{
    /// <summary>How long sending may block the frame: a server that takes nothing must not hold the program for long.</summary>
    static readonly TimeSpan sendPatience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// How long the other side may be out of reach, or take nothing, until the line counts as lost. Linux itself would try for a quarter of an hour,
    /// others give up sooner.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>How long <see cref="HasData"/> waits for some: not at all in the program, a moment where time is played.</summary>
    internal static TimeSpan Patience { get; set; }

    readonly Socket socket;

    /// <param name="socket">A connected one.</param>
    public TcpConnection(Socket socket)
    {
        this.socket = socket;
        socket.SendTimeout = (int)sendPatience.TotalMilliseconds;
        Prepare(socket);
    }

    /// <summary>Has a line send at once, and end when the other side is out of reach, whether there is something to say or not.</summary>
    public static void Prepare(Socket socket)
    {
        const int tries = 4, tcp = 6, userTimeout = 18;                      // the last two as Linux numbers them
        socket.NoDelay = true;
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, (int)patience.TotalSeconds / 2);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, (int)patience.TotalSeconds / 2 / tries);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, tries);
        if (OperatingSystem.IsLinux()) socket.SetRawSocketOption(tcp, userTimeout, BitConverter.GetBytes((int)patience.TotalMilliseconds));
    }

    /// <summary>The first address of a host.</summary>
    public static Pending<IPAddress> Resolve(string host) => new(async released =>
        (await Dns.GetHostAddressesAsync(host, released)).FirstOrDefault()
        ?? throw new SocketException((int)SocketError.HostNotFound));

    public static Pending<TcpConnection> Connect(IPAddress address, int port) => new(async released =>
    {
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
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

    public bool HasData => socket.Poll(Patience, SelectMode.SelectRead);

    public int Receive(Span<byte> buffer) => socket.Receive(buffer);

    public void Send(ReadOnlySpan<byte> content)
    {
        while (content.Length > 0) content = content[socket.Send(content)..];
    }

    public void Dispose() => socket.Dispose();
}
