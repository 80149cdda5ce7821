/*
 * Checks the question for the list of servers on two levels. The first tests run the game's own
 * routine against a practice server or a bad address, stepping the host until the callback has its
 * result. The others run LocateQuery directly against a local socket that sends chosen bytes or
 * none. Both levels compare a result number and how many servers came of it.
 */
using System.Net;
using System.Net.Sockets;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

public sealed class LocateQueryTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(LocateMood.Open, 0, 4)]
    [InlineData(LocateMood.Closed, 3, 0)]
    [InlineData(LocateMood.Outdated, 4, 0)]
    [InlineData(LocateMood.Confused, 5, 0)]
    [InlineData(LocateMood.Empty, 6, 0)]
    public void Every_answer_has_its_result(LocateMood mood, int result, int servers)
    {
        using var practice = new PracticeServers(new() { Locate = mood }, content: "");
        S00_APP_DEF.Settings = practice.Redirect(new());
        Assert.Equal((result, servers), Ask());
        if (servers > 0) Assert.Equal(("127.0.0.1", ""),
            (S02_NETWORK_OBJECT.Instance.mLOCATE_INFO[1].mServerIP, S02_NETWORK_OBJECT.Instance.mLOCATE_INFO[4].mServerIP));
    }

    [Fact]
    public void An_address_that_is_none_or_does_not_answer_has_its_result()
    {
        S00_APP_DEF.Settings = new() { Locate = "" };
        Assert.Equal((1, 0), Ask());
        S00_APP_DEF.Settings = new() { Locate = "not an address" };
        Assert.Equal((1, 0), Ask());
        // The address is valid here but nobody is expected to listen on port 1, which gives 2
        // instead of the 1 for an unusable address.
        S00_APP_DEF.Settings = new() { Locate = "127.0.0.1", LocatePort = 1 };
        Assert.Equal((2, 0), Ask());
    }

    /// <summary>Asks as the patch scene does.</summary>
    (int Result, int Servers) Ask()
    {
        var network = S02_NETWORK_OBJECT.Instance;
        // Nullable, because 0 is a real result and must not look like an answer that is still
        // missing.
        int? result = null;
        network.StartRoutine(network.GetLocateInfo_2(answer => result = answer));
        host.StepUntil(() => result is not null);
        return (result!.Value, network.mTOTAL_LOCATE_INFO_NUM);
    }

    /// <summary>
    /// The ints are the raw stream. A message begins with its length, which counts itself, and its
    /// kind: [12, 1, 0] is a status of 0, Entry a server of 11 ints or 44 bytes, and [8, 3] the
    /// end. A length under 8 cannot even hold that header. A list of 101 servers is no error, but
    /// only 100 are kept.
    /// </summary>
    public static TheoryData<string, int, int, int[]> Conversations => new()
    {
        { "hangs up in a message", 2, 0, [44, 2, 1] },
        { "hangs up before the end", 2, 0, [12, 1, 0] },
        { "a length below the header's", 2, 0, [7, 1, 0] },
        { "a length beyond all reason", 2, 0, [int.MaxValue, 2] },
        { "a length below zero", 2, 0, [-12, 1, 0] },
        { "a status without its number", 2, 0, [8, 1] },
        { "a message of an unknown kind", 2, 0, [12, 1, 0, 8, 4] },
        { "more after the end", 2, 0, [.. Entry, 8, 3, 0] },
        { "101 servers", 0, 100, [12, 1, 0, .. Enumerable.Repeat(Entry, 101).SelectMany(entry => entry), 8, 3] },
    };

    static readonly int[] Entry = [44, 2, 2, 1, 0x2E303031, 0x2E312E30, 0x31, 0, 50002, 1000, 5];

    [Theory]
    [MemberData(nameof(Conversations))]
    public async Task What_a_server_can_get_wrong(string _, int result, int servers, int[] sent)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Started before the accept below, which waits for its connection. The 60 seconds are
        // ample, so the bytes decide the result and not the clock.
        using var query = Ask(server, seconds: 60);

        using var client = await server.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        await client.GetStream().WriteAsync(sent.SelectMany(BitConverter.GetBytes).ToArray(), TestContext.Current.CancellationToken);
        // Ends the stream but not the socket, so the query meets the end of the data instead of
        // waiting for more.
        client.Client.Shutdown(SocketShutdown.Send);
        query.Wait();

        Assert.Equal((result, servers), (query.Result!.Result, query.Result.Servers.Count));
    }

    [Fact]
    public void A_server_that_keeps_silent_is_given_up()
    {
        // The system completes the connection for a listening socket without an accept, so the
        // query gets through and then hears nothing until its half second is over.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        using var query = Ask(server, seconds: 0.5f);
        query.Wait();
        Assert.Equal(LocateAnswer.ConnectionFailed, query.Result!.Result);
    }

    /// <summary>
    /// The server must have been started, since only then does its endpoint hold the port that the
    /// system chose for 0.
    /// </summary>
    static Pending<LocateAnswer> Ask(TcpListener server, float seconds) =>
        LocateQuery.Start(static () => Task.FromResult<IPAddress?>(IPAddress.Loopback), ((IPEndPoint)server.LocalEndpoint).Port, seconds);
}
