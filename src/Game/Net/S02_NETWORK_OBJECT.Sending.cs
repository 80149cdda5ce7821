using System.Net.Sockets;

namespace Vantor.Game;

/// <summary>From a request to the connection, past the locks.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    readonly PacketWriter mSendBuffer = new(Encodings.Utf8, 10_000);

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

    bool CanSend<T>() where T : IRequest => mSocket is not null && (locked & T.Declaration.WaitsFor) == 0;
}
