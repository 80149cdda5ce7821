using System.Net.Sockets;

namespace Vantor.Game;

/// <summary>What the program asks the connected server for. A request is a number and its fields, without a length.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    readonly PacketWriter request = new(Encodings.Utf8);

    /// <summary>The connection, while there is one.</summary>
    public TcpConnection? mSocket;

    /// <summary>An error closed the connection.</summary>
    public bool mNetworkErrorState;

    /// <summary>A request waits for its answer, and most others for it.</summary>
    public bool mWaitForPacketResult;

    /// <summary>Has everybody told about an item.</summary>
    /// <returns>Whether the request was sent.</returns>
    public bool T_NEWS(int tSort, int tItemIndex, int tImprove, int tMelt, int tExperience)
    {
        const int news = 79;
        if (mWaitForPacketResult) return false;
        request.Clear();
        foreach (var field in (ReadOnlySpan<int>)[news, tSort, tItemIndex, tImprove, tMelt, tExperience]) request.Int(field);
        return Send();
    }

    public void Close()
    {
        mSocket?.Dispose();
        mSocket = null;
    }

    bool Send()
    {
        try
        {
            mSocket?.Send(request.Written);
            return mSocket is not null;
        }
        catch (SocketException)
        {
            mNetworkErrorState = true;
            Close();
            return false;
        }
    }

    protected override void Destroyed() => Close();
}
