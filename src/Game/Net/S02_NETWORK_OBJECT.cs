namespace Vantor.Game;

/// <summary>The one connection to the game's servers. It outlives the scenes.</summary>
public sealed partial class S02_NETWORK_OBJECT : Component
{
    static S02_NETWORK_OBJECT? mInstance;

    public static S02_NETWORK_OBJECT Instance => Lasting.Get(ref mInstance, "NETWORK_OBJECT");

    protected override void Created()
    {
        PrepareLocateInfo();
        S00_APP_DEF.ReadDNSConfig();
    }
}
