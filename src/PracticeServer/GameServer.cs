using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Vantor.PracticeServer;

/// <summary>
/// The login server and the zone servers. All of it happens within <see cref="Step"/>, one thing after the other, so whoever
/// steps it holds its clock: a thread in the game, a test in a test.
/// </summary>
public sealed partial class GameServer : IDisposable
{
    public const string Address = "127.0.0.1";
    public const int LoginPort = 50002, ZonePort = 50003;

    /// <summary>The file that tells other programs which play on the same folder where this login server is.</summary>
    const string PortFile = "practice.port";

    const double SecondsBetweenSaves = 1;

    readonly WorldStore store;
    readonly TimeProvider time;
    readonly TcpListener? login, zone;
    readonly List<Client> clients = [];
    readonly Dictionary<string, Session> sessions = [];  // by the text that names each of them
    double sinceSave;

    /// <param name="dataFolder">Keeps what players have.</param>
    /// <param name="isOnNetwork">Whether other programs of this machine can come; others connect inside the program.</param>
    /// <param name="chance">What luck decides. A test brings one that is the same each time.</param>
    /// <exception cref="IOException">What players have cannot be read now.</exception>
    public GameServer(PracticeSettings settings, string dataFolder, TimeProvider? time = null, bool isOnNetwork = false, Random? chance = null)
    {
        Settings = settings;
        this.time = time ?? TimeProvider.System;
        Chance = chance ?? new();
        store = new(dataFolder, settings.Fresh);
        BotGuilds.Found(Guilds, Now);
        ReturnPrices();
        foreach (var guild in Guilds.All.Values) guild.SetPowers(guild.Info.mMaster, 1);
        if (!isOnNetwork) return;
        var port = FindPort(dataFolder) ?? LoginPort;            // whoever played here before looks for it there
        (login, zone) = (Listener.Open(port), Listener.Open(ZonePort));
        try { File.WriteAllText(Path.Combine(dataFolder, PortFile), $"{PortForLogin}"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }       // the disk refuses: nobody can join
    }

    /// <summary>The port of the login server that another program runs on this folder, or ran there last. Null: nobody could write it down.</summary>
    internal static int? FindPort(string dataFolder)
    {
        try { return ushort.Parse(File.ReadAllText(Path.Combine(dataFolder, PortFile)), CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException) { return null; }
    }

    internal PracticeSettings Settings { get; }

    internal TimeProvider Time => time;

    internal Random Chance { get; }

    internal Market Market => store.Market;

    internal WrongTries WrongTries { get; } = new();

    /// <summary>Called with every request before it is answered.</summary>
    public Action<object>? Heard { get; set; }

    /// <summary>The port at which clients on the network find the login server.</summary>
    public int PortForLogin => PortOf(login, LoginPort);

    internal int PortForZones => PortOf(zone, ZonePort);

    static int PortOf(TcpListener? listener, int otherwise) => (listener?.LocalEndpoint as IPEndPoint)?.Port ?? otherwise;

    /// <summary>Seconds that the server has gone on. Nobody sets them back.</summary>
    internal double Clock { get; private set; }

    /// <summary>A number that grows with each step.</summary>
    internal int Turn { get; private set; }

    /// <summary>Milliseconds of this turn in which clients were answered.</summary>
    internal double Spent { get; set; }

    /// <summary>Seconds since 1970, as records count them.</summary>
    internal int Now => (int)time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Seconds since 1970 for records in which clients expect Korean time: they take it for that of the clock on the wall.</summary>
    internal int KoreanNow =>
        (int)(time.GetLocalNow().DateTime.AddHours(-UtilitySetting.GetGMTByCountry()) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The day at this place, as a number that grows by one at midnight.</summary>
    internal int Today => DateOnly.FromDateTime(time.GetLocalNow().DateTime).DayNumber;

    /// <summary>Leads to the servers without a network; null for an address that is not theirs.</summary>
    public IConnection? Connect(string address, int port)
    {
        if (address != Address || port != PortForLogin && port != PortForZones) return null;
        var (client, server) = MemoryConnection.Pair();
        Welcome(server, isLogin: port == PortForLogin);
        return client;
    }

    void Welcome(IConnection line, bool isLogin) => clients.Add(isLogin ? new Visitor(this, line) : new Player(this, line));

    /// <summary>Answers what has arrived, and lets the world go on.</summary>
    public void Step(double seconds)
    {
        Clock += seconds;
        Turn++;
        Spent = 0;
        Answer();
        Unfailing.ForEach(zones, (float)seconds, Step);
        Unfailing.Do(() => StepGuilds((float)seconds));
        Unfailing.Do(() => StepWorld((float)seconds));
        Unfailing.Do(() => Market.Step((float)seconds, Now));
        Unfailing.Do(ForgetLost);

        sinceSave += seconds;
        if (sinceSave >= SecondsBetweenSaves) Unfailing.Do(Save);
    }

    /// <summary>Answers what has arrived. It can be called between two steps: clients wait for some answers.</summary>
    public void Answer()
    {
        Admit(login);
        Admit(zone);
        for (var i = 0; i < clients.Count; i++) clients[i].Receive();        // meanwhile others may come
        clients.RemoveAll(static client => client.IsGone);
    }

    /// <summary>Lets in who waits at a port, some in each turn.</summary>
    void Admit(TcpListener? door)
    {
        const int most = 20;
        for (var i = 0; i < most && door?.Pending() == true; i++)
            try
            {
                var line = new SocketLine(door.AcceptSocket());
                if (HasRoom()) Welcome(line, isLogin: door == login);
                else line.Dispose();
            }
            catch (SocketException) { break; }                               // he has gone again, or there is no room for a line now
    }

    /// <summary>
    /// Whether somebody can come. When too many are there, who only stands about makes room, unless he has just come, and then who is at the title.
    /// </summary>
    bool HasRoom()
    {
        const int most = PlayerLimit + 200, newest = 100;
        if (clients.Count(static client => !client.IsGone) < most) return true;
        var idler = clients.SkipLast(newest).FirstOrDefault(static client => client is { IsStranger: true, IsGone: false })
            ?? clients.Find(static client => client is Visitor { IsGone: false });
        idler?.HangUp();
        return idler is not null;
    }

    void Save()
    {
        sinceSave = 0;
        foreach (var player in Players)
        {
            player.Remember();
            player.HearOf(store);
        }
        store.Save(clients.Select(static client => client.Account).ToHashSet().Contains);
    }

    /// <summary>Waits until all of the world is on the disk.</summary>
    /// <returns>Whether it is. The disk may be full.</returns>
    internal bool Keep()
    {
        Save();
        return store.Finish();
    }

    internal IEnumerable<Player> Players => clients.OfType<Player>().Where(static player => player.IsInZone);

    /// <inheritdoc cref="WorldStore.Find"/>
    internal Account? FindAccount(string name, int type) => store.Find(name, type);

    internal void Add(Account account) => store.Add(account);

    /// <summary>A new session for the account. Older ones end: their text leads nowhere any more.</summary>
    internal Session Open(Account account)
    {
        foreach (var old in sessions.Values.Where(session => session.Account == account).ToList())
        {
            if (old.LeftAt is not null) Forget(old);
            sessions.Remove(old.GameID);
        }
        var session = new Session(Convert.ToHexString(RandomNumberGenerator.GetBytes(32)), account);
        return sessions[session.GameID] = session;
    }

    void ForgetLost()
    {
        const int patience = 60;                                             // seconds in which any machine reads the next land
        foreach (var session in sessions.Values)
            if (session.LeftAt + patience < Clock) Forget(session);
    }

    /// <summary>Takes leave of party and friends for somebody who has ended his game between two zones.</summary>
    void Forget(Session lost)
    {
        var name = lost.Avatar!.Name;
        (lost.LeftAt, lost.IsAnnounced) = (null, false);
        lost.Party?.Leave(name);
        foreach (var player in Players) Friends.TellAbsence(player.Self, name);
    }

    internal Session? FindSession(string gameID) => sessions.GetValueOrDefault(gameID);

    /// <summary>Whether a character of the account is in the world. On its way to another zone it still is.</summary>
    internal bool IsPlaying(Account account) =>
        Players.Any(player => player.Account == account) || sessions.Values.Any(session => session.Account == account && session.LeftAt is not null);

    /// <summary>Ends all lines without a word.</summary>
    public void HangUpOnAll() => clients.ForEach(static client => client.HangUp());

    public void Dispose()
    {
        HangUpOnAll();
        Keep();
        foreach (var reading in awaitedGrounds.Values) reading.Wait();       // half a ground would stay for all who come later
        login?.Dispose();
        zone?.Dispose();
    }
}
