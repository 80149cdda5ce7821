/*
 * Checks which finds are announced to the whole server, how the network notices a lost connection
 * and which boxes are announced. The first two tests use a real loopback connection: Connect puts
 * the client's end into Network.mSocket and returns the server's end to the test. Both Network and
 * UtilitySetting keep static state, so the order of connecting, sending and closing matters within
 * a test.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class NewsTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose()
    {
        // This index is static and would otherwise carry over into later tests.
        UtilitySetting.PREV_USE_ITEM_INDEX = -1;
        host.Dispose();
    }

    /// <summary>Connects the game with a server.</summary>
    static async Task<TcpClient> Connect()
    {
        // Port 0 lets the system pick a free port, which the client then reads from the listener.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var connection = TcpConnection.Connect(IPAddress.Loopback, ((IPEndPoint)listener.LocalEndpoint).Port);
        var server = await listener.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        // The client's attempt is awaited after the server has accepted. The caller owns the
        // returned end and has to dispose of it.
        connection.Wait();
        Network.mSocket = connection.Result;
        return server;
    }

    /// <summary>
    /// The row pairs one item with one box. The tests vary the item, the box and the active flag
    /// separately.
    /// </summary>
    static void OfferMore(int item, int box, bool isActive) =>
        Data.mCONTENTS_ACTIVE_INFO.Add(S14_CONTENTS_KEY.CONTENTS_KEY_1000000,
            (ref row) => (row.mOptions, row.mScales, row.mActive) = ([item], [box], isActive));

    [Theory]
    [InlineData(5008, 4, 5, 2, 3)]
    [InlineData(5008, 3, 5, 2, null)]                                 // not peerless
    [InlineData(40208, 4, 1, 5, 5)]
    [InlineData(40680, 4, 1, 5, 5)]
    [InlineData(40608, 4, 1, 5, null)]                                // the one above stands for it
    [InlineData(1505, 4, 5, 2, null)]
    [InlineData(99, 4, 5, 1, null)]
    [InlineData(99, 4, 5, 2, 2)]
    [InlineData(99, 4, 1, 2, null)]                                   // not worn
    [InlineData(1501, 4, 5, 2, 3, 1501)]                              // the table has the first word
    public async Task Everybody_hears_of_peerless_finds(int index, int grade, int part, int kind, int? told, int more = 0)
    {
        Data.mITEM_INFO.Add(index, (ref row) => (row.mTypeInfo, row.mEquipInfo) = ([grade, 13], [1, part]));
        // The row is inactive, yet item 1501 is still announced when it is listed here.
        OfferMore(item: more, box: 0, isActive: false);
        using var server = await Connect();

        UtilitySetting.Check_T_NEWS(kind, new() { mIndex = index, mImprove = 7, mMelt = 8, mExperience = 9 });
        Network.mWaitForPacketResult = true;                          // from now on nothing is sent
        UtilitySetting.Check_T_NEWS(kind, new() { mIndex = index });
        // Closing ends the stream, without which the copy below would wait on. Anything sent by
        // the second call would show up as extra bytes.
        Network.Close();

        using var sent = new MemoryStream();
        await server.GetStream().CopyToAsync(sent, TestContext.Current.CancellationToken);
        // An announcement is six little-endian integers, 24 bytes: 79, the news kind, the item and
        // its three values. The news kind may differ from the one passed in, as 2 becomes 3 for
        // item 5008.
        int[] expected = told is { } news ? [79, news, index, 7, 8, 9] : [];
        Assert.Equal(expected, sent.ToArray().Chunk(4).Select(static field => BinaryPrimitives.ReadInt32LittleEndian(field)));
    }

    [Fact]
    public async Task A_lost_connection_is_noticed()
    {
        // Sending without a connection fails but does not count as a network error.
        Assert.Equal((false, false), (Network.T_NEWS(2, 99, 0, 0, 0), Network.mNetworkErrorState));
        // Zero linger makes the close a reset instead of an orderly end.
        using (var server = await Connect()) server.LingerState = new(enable: true, seconds: 0);
        // Until the reset has arrived, a send could still succeed, so the test waits for it.
        Assert.True(SpinWait.SpinUntil(static () => Network.mSocket!.HasData, 60_000));       // the end has arrived
        Assert.Equal((false, true), (Network.T_NEWS(2, 99, 0, 0, 0), Network.mNetworkErrorState));
        Assert.Null(Network.mSocket);
    }

    /// <summary>
    /// Box 2059 needs no entry in the table, while 2090 depends on its row being active.
    /// </summary>
    [Theory]
    [InlineData(2059, false, true)]
    [InlineData(2060, false, false)]
    [InlineData(2090, true, true)]
    [InlineData(2090, false, false)]
    public void Some_boxes_are_opened_before_everybody(int box, bool isActive, bool isInstant)
    {
        OfferMore(item: 0, box: 2090, isActive);
        Assert.Equal(isInstant, UtilitySetting.Check_InstantBroadCast(box));
    }

    /// <summary>
    /// Both questions read the last used item from the static field and take no argument.
    /// </summary>
    [Theory]
    [InlineData(2079, false)]
    [InlineData(2078, true)]
    public void One_box_is_opened_quietly(int box, bool isTold)
    {
        UtilitySetting.PREV_USE_ITEM_INDEX = box;
        Assert.Equal((isTold, isTold), (UtilitySetting.CheckInstantNewsItem(), UtilitySetting.CheckShowItemUseLabel()));
    }
}
