using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>Tells clients which game servers there are.</summary>
sealed class LocateServer : IDisposable
{
    const int QuestionSize = 8;
    const int Status = 1, Server = 2, End = 3;

    static readonly LOCATE_INFO[] servers =
    [
        new() { mActiveState = 2, mServerNumber = 1, mServerIP = "127.0.0.1", mServerPort = 50002, mPlayerLimitNum = 1000, mPlayerPresentNum = 212 },
        new() { mActiveState = 2, mServerNumber = 2, mServerIP = "127.0.0.1", mServerPort = 50002, mPlayerLimitNum = 1000, mPlayerPresentNum = 87 },
    ];

    readonly LocateMood mood;
    readonly Listener listener;

    public LocateServer(LocateMood mood)
    {
        this.mood = mood;
        listener = new(S00_APP_DEF.mLOCATE_PORT, Answer);
    }

    public int Port => listener.Port;

    async Task Answer(NetworkStream client, CancellationToken end)
    {
        await client.ReadExactlyAsync(new byte[QuestionSize], end);
        if (mood == LocateMood.Silent) await Task.Delay(Timeout.Infinite, end);
        await client.WriteAsync(Reply(), end);
    }

    byte[] Reply()
    {
        var reply = new PacketWriter(Encodings.Korean);
        var status = mood switch { LocateMood.Closed => 1, LocateMood.Outdated => 2, LocateMood.Confused => 7, _ => 0 };
        Begin(Status, 4);
        reply.Int(status);
        foreach (var server in mood == LocateMood.Open ? servers : [])
        {
            Begin(Server, LOCATE_INFO.WireSize);
            server.Write(reply);
        }
        Begin(End, 0);
        return reply.Written.ToArray();

        void Begin(int type, int size)
        {
            reply.Int(8 + size);
            reply.Int(type);
        }
    }

    public void Dispose() => listener.Dispose();
}
