namespace Vantor.PracticeServer;

/// <summary>
/// The servers that the game is played against while there are no real ones. They run beside the game and hear nobody
/// but this machine.
/// </summary>
public sealed class PracticeServers(PracticeSettings settings) : IDisposable
{
    readonly LocateServer locate = new(settings.Locate);

    /// <summary>The same settings, but leading here.</summary>
    public GameSettings Redirect(GameSettings game) => game with { Locate = "127.0.0.1", LocatePort = locate.Port };

    public void Dispose() => locate.Dispose();
}
