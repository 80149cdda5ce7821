using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>Tells clients which game servers there are.</summary>
sealed class LocateServer : IDisposable
{
    const int QuestionSize = 8;
    const int StatusMessage = 1, ServerMessage = 2, EndMessage = 3;
    const int Shut = 1, Running = 2;

    readonly LocateMood mood;
    readonly Func<int> findLogin;
    readonly Listener listener;

    /// <param name="findLogin">Gives the port of the login server, which changes when another game takes the world over.</param>
    public LocateServer(LocateMood mood, Func<int> findLogin)
    {
        (this.mood, this.findLogin) = (mood, findLogin);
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
        foreach (var server in mood == LocateMood.Open ? Servers() : [])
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

    /// <summary>The servers of the list: one of each kind, so that the title can show them all. They lead to the same place.</summary>
    LOCATE_INFO[] Servers()
    {
        var port = findLogin();
        return [Server(1, players: 212), Server(2, players: 548), Server(3, players: 986), Server(4, players: 0, state: Shut)];

        LOCATE_INFO Server(int number, int players, int state = Running) => new()
        {
            mActiveState = state, mServerNumber = number, mServerIP = GameServer.Address, mServerPort = port,
            mPlayerLimitNum = GameServer.PlayerLimit, mPlayerPresentNum = players,
        };
    }

    public void Dispose() => listener.Dispose();
}
