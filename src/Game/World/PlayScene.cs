namespace Vantor.Game;

/// <summary>
/// The way from the open play scene into the world: it is made, its server connected, and the character let in. Whatever fails
/// on the way leads back to the title.
/// </summary>
public sealed class PlayScene : Component
{
    const float Patience = 60;                                           // seconds for which a zone server may not answer

    [Required] public InGameManager World = null!;

    bool isWhole;

    protected override void Created() => isWhole = World.CreateWorld();

    protected override void FirstRun() => StartRoutine(Enter());

    /// <summary>Forgets that a connection is needed: outside the world, nobody is sent back to the title for want of one.</summary>
    protected override void Destroyed() => S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER = 1;

    bool IsEntered => World.Players[0] is { mValidState: true };

    IEnumerator<Wait> Enter()
    {
        var (global, network) = (S01_GLOBAL_OBJECT.Instance, S02_NETWORK_OBJECT.Instance);
        if (!isWhole)
        {
            GiveUp();
            yield break;
        }
        network.StartRoutine(network.GetLocateInfo_2(static _ => { }));          // screens in the world show the servers too
        var result = S02_NETWORK_OBJECT.NotConnected;
        yield return Wait.For(network.Connect_2(global.mZONE_IP, global.mZONE_PORT, found => result = found, Patience));
        if (result != S02_NETWORK_OBJECT.Connected) Log.Warning("[ERROR]::[S02_NETWORK_OBJECT.Instance.Connect()]");
        else if (network.T_ZONE_2(global.mG_ID))
        {
            World.PrepareHud();
            var end = Clock.Time + Patience;
            yield return Wait.Until(() => IsEntered || Clock.Time > end);
            if (IsEntered) yield break;
            Log.Warning($"The zone server has not let the character in for {Patience} seconds");
        }
        else Log.Warning("[ERROR]::[S02_NETWORK_OBJECT.Instance.T_ZONE_2()]");
        GiveUp();
    }

    static void GiveUp()
    {
        S02_NETWORK_OBJECT.Instance.Close();
        S01_GLOBAL_OBJECT.Instance.STOP_BGM_SOUND();
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(100537);                         // "the way into the world is closed"
        Scenes.Load("M02_LOGIN");
    }
}
