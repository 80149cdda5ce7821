namespace Vantor.PracticeServer;

/// <summary>
/// The servers that the game is played against while there are no real ones. They run beside the game and hear nobody
/// but this machine.
/// </summary>
public sealed class PracticeServers : IDisposable
{
    readonly string? data;
    readonly LocateServer locate;
    readonly ContentServer bundles;
    PracticeSettings settings;
    readonly Lock door = new();              // players look for the world on other threads
    IDisposable? claim;
    GameServer? game;

    /// <param name="content">The folder with the bundles that the content build made.</param>
    /// <param name="data">
    /// The folder that keeps what players have. When another game runs on it, this one plays in that one's world, and takes it over
    /// when that one ends; without a folder nobody can sign in.
    /// </param>
    public PracticeServers(PracticeSettings settings, string content, string? data = null)
    {
        (this.settings, this.data) = (settings, data);
        locate = new(settings.Locate, () => LoginPort);
        bundles = new(content, settings);
    }

    /// <summary>What the server does for whoever types it into the chat, a line for each command.</summary>
    public static IEnumerable<string> Commands => PracticeServer.Commands.Lines;

    /// <summary>Opens the world, if no other game has. The one that loads its tables first does: without them the world would be empty.</summary>
    /// <returns>The world, or null while another game has it or nobody can.</returns>
    internal GameServer? OpenWorld()
    {
        lock (door)
        {
            if (game is not null || data is null || !S03_DATA_OBJECT.IsLoaded) return game;
            try
            {
                claim ??= FileClaim.Take(Path.Combine(data, "practice.db.lock"));
                if (claim is null) settings = settings with { Fresh = false };       // it is the other one's now
                else
                    lock (S03_DATA_OBJECT.Door) game = new(settings, data, isOnNetwork: true);
            }
            catch (Exception e) { Runtime.Log.Failure(e, "Opening the world"); }             // the game goes on, without a server
            return game;
        }
    }

    /// <summary>
    /// The port of the world that is played in, which can be another game's and go over to a third one. 0 if there is none: at the usual port
    /// somebody else who is signed in to this machine may have his own, where passwords of this player must not arrive.
    /// </summary>
    public int LoginPort
    {
        get
        {
            if (data is null) return GameServer.LoginPort;           // a test plays in a world of its own
            return OpenWorld()?.PortForLogin ?? (claim is null ? GameServer.FindPort(data) : null) ?? 0;
        }
    }

    /// <summary>
    /// The game's settings with these servers' addresses in them. The running game takes the bundles as they lie here, unless something is
    /// to happen on their way.
    /// </summary>
    public GameSettings Redirect(GameSettings game)
    {
        bundles.HandOver(Runtime.Bundles);
        return game with
        {
            Locate = GameServer.Address,
            LocatePort = locate.Port,
            Bundles = new() { Korea = bundles.Address },
            TakesCommands = true,
        };
    }

    /// <summary>The files of the content that were asked for, each as often as it was.</summary>
    public IReadOnlyCollection<string> Requests => bundles.Requests;

    /// <summary>Lets the game server go on by itself until the result is disposed of.</summary>
    public IDisposable? Run() => data is null ? null : new ServerThread(OpenWorld);

    public void Dispose()
    {
        game?.Dispose();
        claim?.Dispose();
        locate.Dispose();
        bundles.Dispose();
    }
}
