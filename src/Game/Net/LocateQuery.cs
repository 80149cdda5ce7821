/*
 * Fetches the list of game servers over one short TCP connection. Start wraps Ask in a Pending;
 * Ask finds the address, connects, sends the question and lets ReadAnswer collect messages until a
 * bad status or the end message. The expected failures of network, time and format come back as a
 * result code with an empty list, while other exceptions pass through. One time limit covers all
 * the steps.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Vantor.Game;

/// <summary>What the locate server answered: a result code, and with 0 the game servers it knows.</summary>
public sealed record LocateAnswer(int Result, IReadOnlyList<LOCATE_INFO> Servers)
{
    /// <summary>
    /// These are the program's own codes, not the status numbers on the wire: status 1 becomes
    /// Closed, which is 3.
    /// </summary>
    public const int Success = 0, NoAddress = 1, ConnectionFailed = 2, Closed = 3, ClientRefused = 4, OtherStatus = 5, NoServers = 6;
}

/// <summary>
/// Asks the locate server for the list of game servers, on a connection of its own beside the frames. A server that
/// keeps silent is given up after some seconds.
/// </summary>
public static class LocateQuery
{
    public const int MostServers = 100;

    const int StatusMessage = 1, ServerMessage = 2, EndMessage = 3;
    /// <summary>
    /// The sizes count the whole message with its 8 bytes of header, so a status message of 12 has
    /// 4 bytes of body.
    /// </summary>
    const int HeaderSize = 8, StatusSize = 12, LongestMessage = 300_000;

    /// <param name="seconds">How long it may take; half of it for connecting.</param>
    public static Pending<LocateAnswer> Start(Func<Task<IPAddress?>> findAddress, int port, float seconds = 10) =>
        new(released => Ask(findAddress, port, TimeSpan.FromSeconds(seconds), released));

    static async Task<LocateAnswer> Ask(Func<Task<IPAddress?>> findAddress, int port, TimeSpan limit, CancellationToken released)
    {
        // Ends on release or when the limit runs out, whichever is first. The clock starts before
        // the address is looked up, so a slow lookup leaves less time for the rest.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(released);
        patience.CancelAfter(limit);
        if (await Find(findAddress, patience.Token) is not { } address) return new(LocateAnswer.NoAddress, []);
        using var socket = MakeSocket(address);
        if (socket is null) return new(LocateAnswer.NoAddress, []);
        try
        {
            await Connect(socket, new(address, port), limit / 2, patience.Token);
            address.NoteConnection(port);
            await using var stream = new NetworkStream(socket);
            await stream.WriteAsync(Question(), patience.Token);
            return await ReadAnswer(stream, patience.Token);
        }
        catch (Exception e) when (e is SocketException or IOException or InvalidDataException or OperationCanceledException)
        {
            // A released query ends in the same cancellation as a timeout, but is no failure worth
            // logging.
            if (!released.IsCancellationRequested) Log.Detail($"Exception : {e.Message},");
            // Servers read before the failure are dropped with it, so a partial list is not
            // returned.
            return new(LocateAnswer.ConnectionFailed, []);
        }
    }

    static async Task<IPAddress?> Find(Func<Task<IPAddress?>> findAddress, CancellationToken patience)
    {
        // WaitAsync gives up the waiting, not the lookup itself, which may run on. A timeout here
        // therefore ends as NoAddress and not as ConnectionFailed.
        try { return await findAddress().WaitAsync(patience); }
        catch (Exception e) when (e is SocketException or FormatException or OperationCanceledException) { return null; }
    }

    /// <summary>A socket for the address; null when the system has none for such a one.</summary>
    static Socket? MakeSocket(IPAddress address)
    {
        try { return new(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true }; }
        catch (SocketException) { return null; }
    }

    static async Task Connect(Socket socket, IPEndPoint server, TimeSpan limit, CancellationToken patience)
    {
        // Linked to the overall limit, so the shorter one counts. With 10 seconds, connecting may
        // take 5; after a lookup of 8 seconds only 2 remain.
        using var connecting = CancellationTokenSource.CreateLinkedTokenSource(patience);
        connecting.CancelAfter(limit);
        await socket.ConnectAsync(server, connecting.Token);
    }

    static byte[] Question()
    {
        var question = new PacketWriter(Encodings.Korean);
        question.Int(1);
        question.Int(S00_APP_DEF.mVERSION_VALUE);
        return question.Written.ToArray();
    }

    static async Task<LocateAnswer> ReadAnswer(NetworkStream stream, CancellationToken patience)
    {
        var servers = new List<LOCATE_INFO>();
        var header = new byte[HeaderSize];
        while (true)
        {
            // A read may bring fewer bytes than asked for; this one waits for all 8, and throws an
            // IOException if the server closes first.
            await stream.ReadExactlyAsync(header, patience);
            var length = BinaryPrimitives.ReadInt32LittleEndian(header);
            // Checked before the body is allocated: a length below 8 would give a negative array
            // size, and a huge one would claim memory on the server's word. Exactly 8 is allowed
            // and means an empty body.
            if (length is < HeaderSize or > LongestMessage) throw new InvalidDataException("A message has an impossible length");
            var body = new byte[length - HeaderSize];
            await stream.ReadExactlyAsync(body, patience);

            switch (BinaryPrimitives.ReadInt32LittleEndian(header.AsSpan(4)))
            {
                case StatusMessage when length >= StatusSize:
                    // Status 0 only lets the loop go on to the servers; any other ends the query
                    // at once.
                    if (BinaryPrimitives.ReadInt32LittleEndian(body) is not 0 and var status) return new(ResultOf(status), []);
                    break;
                case ServerMessage when body.Length >= LOCATE_INFO.WireSize:
                    // Servers beyond the hundredth are still read, to keep the stream in step, but
                    // not kept.
                    if (servers.Count < MostServers) servers.Add(Server(body));
                    break;
                // Bytes already waiting behind the end message fail this test, and the answer is
                // then rejected as malformed.
                case EndMessage when !stream.DataAvailable:
                    return new(servers.Count == 0 ? LocateAnswer.NoServers : LocateAnswer.Success, servers);
                default:
                    throw new InvalidDataException("A message of a wrong kind or size");
            }
        }
    }

    static int ResultOf(int status) => status switch
    {
        1 => LocateAnswer.Closed,
        2 => LocateAnswer.ClientRefused,
        _ => LocateAnswer.OtherStatus,
    };

    static LOCATE_INFO Server(byte[] body)
    {
        var server = new LOCATE_INFO();
        var packet = new PacketReader(body, Encodings.Korean);
        server.Read(ref packet);
        return server;
    }
}
