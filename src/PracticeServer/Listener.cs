using System.Net;
using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>Waits on a port of this machine and serves every client that comes.</summary>
sealed class Listener : IDisposable
{
    readonly TcpListener socket;
    readonly CancellationTokenSource end = new();
    readonly Func<NetworkStream, CancellationToken, Task> serve;

    /// <param name="port">The port to wait on; when it is taken, as by a second game, any other.</param>
    /// <param name="serve">Talks with one client. The connection closes when it returns.</param>
    public Listener(int port, Func<NetworkStream, CancellationToken, Task> serve)
    {
        this.serve = serve;
        socket = Open(port);
        _ = Task.Run(Accept);
    }

    public int Port => ((IPEndPoint)socket.LocalEndpoint).Port;

    /// <summary>Waits on a port of this machine, or on any other when it is taken.</summary>
    public static TcpListener Open(int port)
    {
        var socket = new TcpListener(IPAddress.Loopback, port);
        try
        {
            socket.Start();
            return socket;
        }
        catch (SocketException) when (port != 0)
        {
            return Open(0);
        }
    }

    async Task Accept()
    {
        const int pause = 100;                       // milliseconds
        while (!end.IsCancellationRequested)
            try { _ = Serve(await socket.AcceptTcpClientAsync(end.Token)); }
            catch (OperationCanceledException) { }
            catch (SocketException) { await Task.Delay(pause); }             // he has gone again, or there is no room for a line now
    }

    async Task Serve(TcpClient client)
    {
        const int secondsForEach = 30;               // who only stands about would take the lines of others
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
        patience.CancelAfter(TimeSpan.FromSeconds(secondsForEach));
        using (client)
        {
            try { await serve(client.GetStream(), patience.Token); }
            catch (Exception e) when (e is IOException or OperationCanceledException) { }       // the client or the program went away
        }
    }

    public void Dispose()
    {
        end.Cancel();
        socket.Dispose();
    }
}
