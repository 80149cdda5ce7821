using System.Net;
using System.Net.Sockets;

namespace Vantor.Engine;

/// <summary>A connection over the network.</summary>
public sealed class TcpConnection : IConnection
{
    /// <summary>How long sending may block the frame: a server that takes nothing must not hold the program for long.</summary>
    static readonly TimeSpan sendPatience = TimeSpan.FromSeconds(10);

    /// <summary>Seconds after which a line counts as lost whose other end does not answer. Linux itself would try for a quarter of an hour.</summary>
    const int LongestSilence = 30;

    /// <summary>How long <see cref="HasData"/> waits for some: not at all in the program, a moment where time is played.</summary>
    internal static TimeSpan Patience { get; set; }

    readonly Socket socket;

    /// <param name="socket">A connected one.</param>
    public TcpConnection(Socket socket)
    {
        this.socket = socket;
        socket.NoDelay = true;
        socket.SendTimeout = (int)sendPatience.TotalMilliseconds;
        AskForAnswers(socket);
    }

    /// <summary>Has the system ask now and then whether the other end is still there, also while nothing is sent.</summary>
    public static void AskForAnswers(Socket socket)
    {
        const int every = 5;                                                 // seconds
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, every);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, every);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, LongestSilence / every - 1);
        const int tcp = 6, userTimeout = 18;                                 // as Linux numbers them: for what was sent and is not acknowledged
        if (OperatingSystem.IsLinux()) socket.SetRawSocketOption(tcp, userTimeout, BitConverter.GetBytes(LongestSilence * 1000));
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
