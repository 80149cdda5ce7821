using System.Net;

namespace Vantor.Game;

/// <summary>Coming and going of the connection.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public const int Connected = 0, NoAddress = 1, NotConnected = 2;

    const float PatienceForOneTry = 5, SecondsBetweenTries = 0.25f;
    internal const int CreationScene = 4, SelectionScene = 5, PlayScene = 7;

    int connecting;

    /// <summary>The connection, while there is one.</summary>
    public IConnection? mSocket;

    /// <summary>Whether an error closed the connection and the player was not told yet.</summary>
    public bool mNetworkErrorState;

    /// <summary>Servers inside the program, which need no network: the end of a line to one of them, or null.</summary>
    public Func<string, int, IConnection?>? Inside { get; set; }

    /// <summary>
    /// Connects with a login or zone server. The old connection is gone in any case; locks are freed by success alone.
    /// </summary>
    /// <param name="done">Gets <see cref="Connected"/>, <see cref="NoAddress"/> or <see cref="NotConnected"/>.</param>
    /// <param name="patience">Seconds for which it tries again. Until it is done, nobody minds that there is no connection.</param>
    public IEnumerator<Wait> Connect_2(string tServerIP, int tServerPort, Action<int> done, float patience = 0)
    {
        connecting++;
        var result = NotConnected;
        try
        {
            var end = Clock.Time + patience;
            while (true)
            {
                var nextTry = Clock.Time + SecondsBetweenTries;
                yield return Wait.For(TryToConnect(tServerIP, tServerPort, one => result = one));
                if (result == Connected || Clock.Time >= end) break;
                yield return Wait.Seconds((float)Math.Max(0, nextTry - Clock.Time));
            }
        }
        finally
        {
            connecting--;
        }
        done(result);
    }

    IEnumerator<Wait> TryToConnect(string server, int port, Action<int> done)
    {
        if (Inside?.Invoke(server, port) is { } line)
        {
            Replace(line);
            done(Connected);
            yield break;
        }

        var limit = Clock.Time + PatienceForOneTry;
        using var search = new Pending<IPAddress>(_ => FindAddress(server));
        yield return Wait.Until(() => search.IsDone || Clock.Time > limit);
        if (search.Result is not { } address)
        {
            Log.Detail($"Exception : {search.Error}");
            Replace(null);
            done(NoAddress);
            yield break;
        }

        using var attempt = TcpConnection.Connect(address, port);
        yield return Wait.Until(() => attempt.IsDone || Clock.Time > limit);
        Replace(attempt.Result);
        if (mSocket is null) Log.Detail($"Exception : {attempt.Error}");
        else address.NoteConnection(port);
        done(mSocket is null ? NotConnected : Connected);
    }

    /// <summary>The address of a server. Some are reached by a domain that stands for it.</summary>
    static async Task<IPAddress> FindAddress(string server)
    {
        var domain = S00_APP_DEF.DNSList.GetDNS_Search_By_Address(server).Domain ?? "";
        if (domain != "") Log.Detail($"{server} is reached as {domain}");
        return await S00_APP_DEF.GetIPAddress(domain, server) ?? throw new FormatException($"\"{server}\" has no address");
    }

    /// <summary>Puts a connection in the place of the old one, which ends when it is settled whether there is a new one.</summary>
    void Replace(IConnection? connection)
    {
        Close();
        if (connection is null) return;
        mSocket = connection;
        mRecvSize = 0;
        mNetworkErrorState = false;
        Free(~Locks.Summon);
    }

    /// <summary>The code page of the servers' texts.</summary>
    public int GetEncodingPage() => Encodings.Korean.CodePage;

    public void Close()
    {
        mSocket?.Dispose();
        mSocket = null;
        postponed.Clear();
    }

    void Fail(string reason)
    {
        Log.Warning($"The connection was lost: {reason}");
        mNetworkErrorState = true;
        Close();
    }

    /// <summary>Leads the player back to the title where nothing works without a server.</summary>
    void NoticeMissingConnection()
    {
        var scene = S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER;
        if (connecting > 0 || scene is not (CreationScene or SelectionScene or PlayScene)) return;
        if (mNetworkErrorState)
        {
            mNetworkErrorState = false;
            UtilitySetting.IsNetWorkSocketNull = true;
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(10221), Color.Red);        // the connection was lost
        }
        Scenes.Load("M02_LOGIN");
    }
}
