using System.Net.Sockets;

namespace Vantor.Game;

/// <summary>From a request to the connection, past the locks.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    readonly PacketWriter mSendBuffer = new(Encodings.Utf8, 10_000);

    /// <summary>Requests that were refused because other answers are due, in the order in which they were made.</summary>
    readonly List<Func<bool>> postponed = [];

    /// <summary>
    /// Sends a request now or as soon as the answers are there that it has to wait for, and once, however often it is asked for meanwhile. It is
    /// forgotten with the connection.
    /// </summary>
    /// <param name="request">Sends it, and says whether it was sent.</param>
    public void SendSoon(Func<bool> request)
    {
        if (!postponed.Contains(request) && !request() && mSocket is not null) postponed.Add(request);
    }

    void SendPostponed()
    {
        for (var i = 0; i < postponed.Count; i++)
        {
            if (!postponed[i]()) continue;
            postponed.RemoveAt(i);
            return;
        }
    }

    /// <returns>Whether it was sent. A request that was refused or failed has locked nothing.</returns>
    bool Send<T>(in T request) where T : struct, IRequest
    {
        if (!CanSend<T>()) return false;
        if (T.Declaration.ShowsWait) ShowWait(true);
        mSendBuffer.Clear();
        mSendBuffer.Request(request);
        try
        {
            mSocket!.Send(mSendBuffer.Written);
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            Fail(e.Message);
            return false;
        }
        Lock(T.Declaration.Locks);
        if (T.Declaration.ShowsWait) awaited |= T.Declaration.Locks;
        return true;
    }

    /// <summary>Whether no answer is due for which such a request has to wait.</summary>
    internal bool CanSend<T>() where T : IRequest => mSocket is not null && (locked & T.Declaration.WaitsFor) == 0;
}
