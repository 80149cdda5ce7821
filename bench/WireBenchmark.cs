/*
 * Measures what it costs the game to take in a busy second of server messages. Both ends of the
 * connection lie in memory: the server end sends ready-made bytes, and the next frame of the
 * runtime reads them. Second and Actions build those bytes before the clock starts, so writing
 * them is not counted.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>Reading what a zone server tells in a second in which 300 people walk, fight, talk, come and go.</summary>
public sealed class WireBenchmark : Benchmark
{
    const int People = 300;

    public override void Run()
    {
        using var runtime = StartRuntime();
        var (client, server) = MemoryConnection.Pair();
        S02_NETWORK_OBJECT.Instance.mSocket = client;
        runtime.Frame();

        var second = Second();
        Measured("a busy second", second);
        Measured("its actions alone", Actions());
        Print("bytes of that second", second.Length, "B");

        void Measured(string name, byte[] packets)
        {
            var times = MeasureInTurns(1000,
                () =>
                {
                    server.Send(packets);
                    runtime.Frame();
                },
                () => runtime.Frame());
            // The frame without messages is taken off, so that only the reading remains: 3200 µs
            // with them and 1200 µs without make 2 ms.
            Print(name, (times[0].Microseconds - times[1].Microseconds) / 1000, "ms");
            Print("allocated for it", (times[0].Bytes - times[1].Bytes) / 1024, "KB");
        }
    }

    static byte[] Actions()
    {
        var packets = new PacketWriter(Encodings.Korean);
        // 900 actions, three for each person: number 650 goes to person 50, as 650 % 300 is 50.
        for (var i = 0; i < People * 3; i++) packets.Reply(new ActionMessage { ObjectSort = 1, ObjectIndex = i % People, UniqueNumber = i });
        return packets.Written.ToArray();
    }

    static byte[] Second()
    {
        var packets = new PacketWriter(Encodings.Korean);
        // Makes 960 messages: 300 each for hits, life and mana, 30 lines of chat, 15 arrivals and
        // 15 departures.
        for (var i = 0; i < People; i++)
        {
            packets.Reply(new HitMessage { VictimSort = 1, VictimIndex = i, Result = 1, AttackerSort = 3, Damage = 70 });
            packets.Reply(new ObjectLifeMessage { ObjectSort = 1, ObjectIndex = i, MostLife = 900, Life = 800 });
            packets.Reply(new ObjectManaMessage { ObjectSort = 1, ObjectIndex = i, MostMana = 900, Mana = 800 });
            if (i % 10 == 0) packets.Reply(new ChatMessage { Type = 2, Sender = "바람검객", Line = "누구 같이 사냥 가실 분?" });
            if (i % 20 == 0)
                packets.Reply(new InsertAvatarObjectMessage { ObjectIndex = i, Object = new() { mAvatarName = "바람검객", mGuildName = "달그림자" } });
            // Those who leave are 1, 21, 41 and so on, each the neighbour of one who has just
            // come, so no arrival is undone within the same second.
            if (i % 20 == 1) packets.Reply(new DeleteAvatarObjectMessage { ObjectIndex = i });
        }
        // With the 900 actions in front, the second holds 1860 messages.
        return [.. Actions(), .. packets.Written];
    }
}
