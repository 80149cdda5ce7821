namespace Vantor.PracticeServer;

/// <summary>
/// The servers that the game is played against while there are no real ones. They run beside the game and hear nobody
/// but this machine.
/// </summary>
/// <param name="content">The folder with the bundles that the content build made.</param>
public sealed class PracticeServers(PracticeSettings settings, string content) : IDisposable
{
    readonly LocateServer locate = new(settings.Locate);
    readonly ContentServer bundles = new(content, settings);

    /// <summary>The same settings, but leading here.</summary>
    public GameSettings Redirect(GameSettings game) => game with
    {
        Locate = "127.0.0.1",
        LocatePort = locate.Port,
        Bundles = new() { Korea = bundles.Address },
    };

    /// <summary>The files of the content that were asked for, each as often as it was.</summary>
    public IReadOnlyCollection<string> Requests => bundles.Requests;

    public void Dispose()
    {
        locate.Dispose();
        bundles.Dispose();
    }
}
