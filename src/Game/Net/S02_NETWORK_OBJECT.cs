/*
 * Prepares the records once, then in each step receives or notices that the connection is missing,
 * and closes it at the end.
 */
namespace Vantor.Game;

/// <summary>The one connection to the game's servers. It outlives the scenes.</summary>
public sealed partial class S02_NETWORK_OBJECT : Component
{
    static S02_NETWORK_OBJECT? mInstance;

    public static S02_NETWORK_OBJECT Instance => Lasting.Get(ref mInstance, "NETWORK_OBJECT");

    protected override void Created()
    {
        PrepareLocateInfo();
        PrepareRecords();
        S00_APP_DEF.ReadDNSConfig();
    }

    protected override void Step()
    {
        ReleaseOldLocks();
        if (mSocket is not null) Receive(mSocket);
        else NoticeMissingConnection();
        // Comes last, after locks were released and replies received; at most one postponed
        // request goes out.
        SendPostponed();
    }

    protected override void Quitting() => Close();

    protected override void Destroyed() => Close();
}
