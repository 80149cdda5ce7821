/*
 * Runs TcpConnection against real sockets on the loopback interface. One test passes bytes both
 * ways until the far side closes, the other collects the errors of a refused connect and a failed
 * lookup. Connect and Resolve both hand back a request, which has to be waited for before its
 * Result or Error is read.
 */
using System.Net;
using System.Net.Sockets;

namespace Vantor.Engine.Tests;

public sealed class TcpTests
{
    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("::1")]
    public void Bytes_come_and_go_and_a_closed_connection_reads_as_zero(string address)
    {
        // Port 0 lets the system pick a free port, which can be read from LocalEndpoint only after
        // Start.
        using var listener = new TcpListener(IPAddress.Parse(address), 0);
        try { listener.Start(); }
        catch (SocketException) when (address == "::1") { Assert.Skip("This machine speaks IPv4 only"); }
        using var request = TcpConnection.Connect(IPAddress.Parse(address), ((IPEndPoint)listener.LocalEndpoint).Port);
        using var server = listener.AcceptSocket();
        request.Wait();
        using var connection = request.Result!;
        Assert.False(connection.HasData);

        connection.Send([1, 2, 3]);
        var buffer = new byte[8];
        Assert.Equal(3, server.Receive(buffer));

        server.Send([4, 5, 6, 7, 8]);
        Assert.Equal(3, Receive(buffer.AsSpan(0, 3)));
        // Five places are offered but only two bytes are left, so a read returns what is there and
        // does not wait to fill the buffer.
        Assert.Equal(2, Receive(buffer.AsSpan(3)));
        Assert.Equal([4, 5, 6, 7, 8], buffer[..5]);
        Assert.False(connection.HasData);

        server.Close();
        Assert.Equal(0, Receive(buffer));

        int Receive(Span<byte> into)
        {
            // A closed connection has to count as HasData too, or the last read would wait here
            // for 60 seconds and fail instead of returning 0.
            Assert.True(SpinWait.SpinUntil(() => connection.HasData, 60_000));
            return connection.Receive(into);
        }
    }

    [Fact]
    public void A_refused_connection_and_an_unknown_host_are_errors()
    {
        using var refused = TcpConnection.Connect(IPAddress.Loopback, 9);
        // The top-level domain "invalid" is reserved, so this name resolves nowhere.
        using var unknown = TcpConnection.Resolve("nowhere.invalid");
        using var known = TcpConnection.Resolve("localhost");
        refused.Wait();
        unknown.Wait();
        known.Wait();
        Assert.NotNull(refused.Error);
        Assert.NotNull(unknown.Error);
        Assert.True(IPAddress.IsLoopback(known.Result!));
    }
}
