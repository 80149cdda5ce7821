/*
 * Puts the server's end of the line in the test's hands: the constructor connects the network
 * object, whose connection factory gives one end of an in-memory pair to the program and keeps the
 * other here. Push and Receive write bytes into that end, and Receive also runs one frame so that
 * they are handled; Sent reads what came back. The locks live in the network object itself, so
 * Held only looks at them and sets them there.
 */
using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>The network object with a server's end of the line in the test's hands.</summary>
public sealed class TestWire : IDisposable
{
    readonly TestGame game = new();
    MemoryConnection server = null!;

    public TestWire() => Connect();

    /// <summary>The locks of requests that wait for a reply.</summary>
    public Locks Held
    {
        // Asks for each value singly and joins those that are held, so General and Item together
        // give General | Item. None falls to the last arm of IsHeld and adds nothing.
        get => Enum.GetValues<Locks>().Where(IsHeld).Aggregate(Locks.None, static (held, one) => held | one);
        set
        {
            // Every lock is assigned, so a lock missing from the value is freed: setting
            // Locks.Item alone clears the other five.
            Network.mWaitForPacketResult = value.HasFlag(Locks.General);
            Network.mWaitForActionPacket = value.HasFlag(Locks.Action);
            Network.mWaitForItemPacket = value.HasFlag(Locks.Item);
            Network.mWaitForGoldPacket = value.HasFlag(Locks.Purchase);
            Network.mWaitForMyCardInfo = value.HasFlag(Locks.Card);
            Network.mWaitForAnimalSummonPacket = value.HasFlag(Locks.Summon);
        }
    }

    static bool IsHeld(Locks one) => one switch
    {
        Locks.General => Network.mWaitForPacketResult,
        Locks.Action => Network.mWaitForActionPacket,
        Locks.Item => Network.mWaitForItemPacket,
        Locks.Purchase => Network.mWaitForGoldPacket,
        Locks.Card => Network.mWaitForMyCardInfo,
        Locks.Summon => Network.mWaitForAnimalSummonPacket,
        _ => false,
    };

    public void Connect()
    {
        // Must be in place before the connecting routine asks for a connection. Another pair
        // replaces the server's end, so Push, Sent and HangUp then work on the newest line.
        Network.Inside = (_, _) =>
        {
            (var client, server) = MemoryConnection.Pair();
            return client;
        };
        Network.StartRoutine(Network.Connect_2("", 0, static result => Assert.Equal(S02_NETWORK_OBJECT.Connected, result)));
    }

    public IReadOnlyList<string> Complaints => game.Complaints;

    public void Step(int frames = 1) => game.Step(frames);

    public void StepUntil(Func<bool> condition) => game.StepUntil(condition);

    /// <summary>Everything that the program has sent since the last call.</summary>
    public byte[] Sent()
    {
        var buffer = new byte[10_000];
        return server.HasData ? buffer[..server.Receive(buffer)] : [];
    }

    /// <summary>Frees all locks, also those of what has waited for that, and forgets what was sent.</summary>
    public void Settle()
    {
        // A request that waited may go out once its lock falls and take a lock again, so this
        // repeats until a frame ends with none held.
        do
        {
            Held = Locks.None;
            Step();
        }
        while (Held != Locks.None);
        Sent();
    }

    public void Push(ReadOnlySpan<byte> bytes) => server.Send(bytes);

    public void HangUp() => server.Dispose();

    /// <summary>Lets a reply arrive and be handled.</summary>
    public void Receive(int opcode, ReadOnlySpan<byte> fields)
    {
        Push(Packet(opcode, fields));
        Step();
    }

    public void Receive<T>(in T reply) where T : struct, IReply
    {
        var packet = new PacketWriter(Encodings.Korean);
        packet.Reply(reply);
        Push(packet.Written);
        Step();
    }

    public static byte[] Packet(int opcode, ReadOnlySpan<byte> fields = default)
    {
        // The length counts the header of 8 bytes too: 3 bytes of fields give 11, then the opcode
        // at offset 4 and the fields from 8.
        var packet = new byte[8 + fields.Length];
        BinaryPrimitives.WriteInt32LittleEndian(packet, packet.Length);
        BinaryPrimitives.WriteInt32LittleEndian(packet.AsSpan(4), opcode);
        fields.CopyTo(packet.AsSpan(8));
        return packet;
    }

    public void Dispose() => game.Dispose();
}
