using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;

namespace Vantor.Game;

/// <summary>
/// From the connection to the handlers: once a frame, everything that is there as a whole. When a crowd comes into view at once,
/// the rest of it waits for the next frame.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int HeaderSize = 8, LongestPacket = 300_000;

    // Seconds of real time up to which packets are handled in a frame; where a frame takes long anyway, a share of that, so that nobody waits for his
    // answers there.
    const float LatestInFrame = 0.006f, ShareOfFrame = 0.2f;

    readonly byte[] mRecvBuffer_1 = new byte[LongestPacket];

    /// <summary>Bytes at the front of the buffer that were not handled yet.</summary>
    int mRecvSize;

    /// <summary>Whether whole packets were left for this frame.</summary>
    bool isBehind;

    /// <summary>Called with every packet before its handler, header included.</summary>
    public Action<int, ReadOnlySpan<byte>>? Arrived { get; set; }

    void Receive(IConnection connection)
    {
        try
        {
            if (!isBehind)
            {
                if (!connection.HasData) return;
                var received = connection.Receive(mRecvBuffer_1.AsSpan(mRecvSize));
                if (received <= 0)
                {
                    Fail("the server closed it");
                    return;
                }
                mRecvSize += received;
            }
            HandlePackets();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidDataException)
        {
            Fail(e.Message);
        }
    }

    /// <summary>Hands all whole packets to their handlers. The beginning of one waits for its rest, one that is wrong stays.</summary>
    void HandlePackets()
    {
        var start = 0;
        isBehind = false;
        var latest = Math.Max(LatestInFrame, Clock.LastCost * ShareOfFrame);
        try
        {
            while (mRecvSize - start >= 4)
            {
                isBehind = start > 0 && Clock.FrameCost > latest;
                if (isBehind) break;
                var waiting = mRecvBuffer_1.AsSpan(start, mRecvSize - start);
                var length = BinaryPrimitives.ReadInt32LittleEndian(waiting);
                if (length is < HeaderSize or > LongestPacket) throw new InvalidDataException($"A packet claims a length of {length}");
                if (waiting.Length < length) break;
                Handle(waiting[..length]);
                start += length;
            }
        }
        finally
        {
            mRecvSize = Math.Max(0, mRecvSize - start);          // a handler may have connected anew
            mRecvBuffer_1.AsSpan(start, mRecvSize).CopyTo(mRecvBuffer_1);
        }
    }

    void Handle(ReadOnlySpan<byte> content)
    {
        var opcode = BinaryPrimitives.ReadInt32LittleEndian(content[4..]);
        Arrived?.Invoke(opcode, content);
        var packet = new PacketReader(content, Encodings.Korean);
        packet.Take(HeaderSize);
        try
        {
            if (!Dispatch(opcode, ref packet)) throw new InvalidDataException($"There is no message {opcode}");
        }
        catch (Exception e) when (e is not InvalidDataException)
        {
            // Ends the connection, as nobody knows what the handler has left half done. Whoever comes in anew gets everything again.
            Log.Failure(e, $"The handler of message {opcode}");
            throw new InvalidDataException($"Message {opcode} could not be handled", e);
        }
    }

    /// <summary>Writes into the log what came of a request, for whoever looks for the reason of a fault later.</summary>
    static void Note(string answer, PacketReader packet)
    {
        var line = new StringBuilder(answer).Append(':');
        while (packet.Remaining >= sizeof(int)) line.Append(' ').Append(packet.Int());
        Log.Detail(line.ToString());
    }

    /// <summary>Calls a screen or a listener on behalf of a handler, which goes on whatever comes of it.</summary>
    static void Tell(Action call)
    {
        try { call(); }
        catch (Exception e) { Log.Failure(e, $"{call.Method} after a message"); }
    }

    /// <summary>Tells an event to all who listen, on behalf of a handler, which goes on whatever comes of it.</summary>
    static void Announce(int what) => Tell(() => BroadCastMessenger.Broadcast(what));

    static void Announce<T>(int what, T a) => Tell(() => BroadCastMessenger<T>.Broadcast(what, a));

    static void Announce<T, U>(int what, T a, U b) => Tell(() => BroadCastMessenger<T, U>.Broadcast(what, a, b));

    /// <summary>Passes on an index that the server named, if the array has it; else the packet is wrong.</summary>
    static int Within(Array array, int index, int dimension = 0) =>
        (uint)index < (uint)array.GetLength(dimension)
            ? index
            : throw new InvalidDataException($"A packet names place {index} of {array.GetLength(dimension)}");
}
