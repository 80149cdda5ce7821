namespace Vantor.Game;

/// <summary>
/// What the whole program knows while it runs: the account, its characters, the world and the zone. Screens, actors and
/// the handlers of the server's messages read and write the fields. It outlives the scenes.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT : Component
{
    static S01_GLOBAL_OBJECT? mInstance;

    /// <summary>0 logo, 1 patch and title, 4 making a character, 5 choosing one, 6 loading, 7 play.</summary>
    public int mPRESENT_SCENE_NUMBER;

    public static S01_GLOBAL_OBJECT Instance => Lasting.Get(ref mInstance, "GLOBAL_OBJECT");

    public static void ExplicitInit() => _ = Instance;

    protected override void Created()
    {
        PrepareDevice();
        PrepareSession();
        PrepareSounds();
        LoadInGameCameraInfo();
    }

    public void QUIT() => App.Quit();
}
