using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>Tells clients which game servers there are.</summary>
sealed class LocateServer : IDisposable
{
    const int QuestionSize = 8;
    const int StatusMessage = 1, ServerMessage = 2, EndMessage = 3;
    const int Shut = 1, Running = 2;

    /// <summary>One of each kind, so that the title can show them all. They lead to the same place.</summary>
    readonly LOCATE_INFO[] servers;

    readonly LocateMood mood;
    readonly Listener listener;

    /// <param name="loginPort">Where the login server is.</param>
    public LocateServer(LocateMood mood, int loginPort)
    {
        this.mood = mood;
        servers = [Server(1, players: 212), Server(2, players: 548), Server(3, players: 986), Server(4, players: 0, state: Shut)];

        LOCATE_INFO Server(int number, int players, int state = Running) => new()
        {
            mActiveState = state, mServerNumber = number, mServerIP = GameServer.Address, mServerPort = loginPort,
            mPlayerLimitNum = GameServer.PlayerLimit, mPlayerPresentNum = players,
        };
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
        Begin(StatusMessage, 4);
        reply.Int(status);
        foreach (var server in mood == LocateMood.Open ? servers : [])
        {
            Begin(ServerMessage, LOCATE_INFO.WireSize);
            server.Write(reply);
        }
        Begin(EndMessage, 0);
        return reply.Written.ToArray();

        void Begin(int type, int size)
        {
            reply.Int(8 + size);
            reply.Int(type);
        }
    }

    public void Dispose() => listener.Dispose();
}
