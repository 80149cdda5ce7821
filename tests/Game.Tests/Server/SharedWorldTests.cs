/*
 * Runs several PracticeServers on one folder or on neighbouring ones and checks which of them
 * opens the world, on which port, and what happens when it cannot. OpenWorld returns null for as
 * long as the world cannot be opened, and it may be called again on the same object. Other tests
 * hold up a running server, by its lock or by a client that does not read, and check that it goes
 * on afterwards.
 */
using System.Net;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Games that run side by side on one folder.</summary>
public sealed class SharedWorldTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Creating a folder that exists just returns it, so the same name leads every caller to the
    /// same place.
    /// </summary>
    string Folder(string name) => Directory.CreateDirectory(Path.Combine(game.DataFolder, name)).FullName;

    [Fact]
    public void A_world_opens_when_its_tables_are_there()
    {
        using var practice = new PracticeServers(new(), content: "", Folder("ours"));
        Assert.Null(practice.OpenWorld());                           // the player reads the agreement
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        Assert.NotNull(practice.OpenWorld());
    }

    [Theory]
    [InlineData("70000")]
    [InlineData(null)]                                               // a folder has the file's name
    public void A_world_opens_although_its_last_port_cannot_be_read(string? port)
    {
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        var file = Path.Combine(Folder("ours"), "practice.port");
        if (port is null) Directory.CreateDirectory(file);
        else File.WriteAllText(file, port);
        using var practice = new PracticeServers(new(), content: "", Folder("ours"));
        Assert.NotNull(practice.OpenWorld());
    }

    [Fact]
    public void A_world_that_cannot_be_read_ends_nothing()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Links need rights there");
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        // The link leads into a folder that does not exist, so the database can be neither opened
        // nor created.
        File.CreateSymbolicLink(Path.Combine(Folder("ours"), "practice.db"), "/absent/practice.db");
        using var practice = new PracticeServers(new(), content: "", Folder("ours"));
        Assert.Null(practice.OpenWorld());
        Assert.Equal(0, practice.LoginPort);                         // and not the usual one, where another user may play
    }

    [Fact]
    public void The_world_waits_while_its_tables_are_read_anew()
    {
        Assert.True(S05_PATCH_LOGIC.LoadData());
        using var practice = new PracticeServers(new(), content: "", Folder("ours"));
        var world = practice.OpenWorld()!;
        using var running = practice.Run();
        // The server runs on a thread of its own and needs this lock for a turn. The test's thread
        // holds it and sleeps, so a turn above 0 would mean that the server did not wait.
        lock (S03_DATA_OBJECT.Door)
        {
            game.Step(3);
            Thread.Sleep(100);
            Assert.Equal(0, world.Turn);
        }
        Assert.True(SpinWait.SpinUntil(() =>
        {
            game.Step();
            return world.Turn > 0;
        }, TimeSpan.FromMinutes(1)));
    }

    /// <summary>The answers together are longer than what the server keeps for anybody.</summary>
    [Fact]
    public void Who_asks_without_listening_waits_until_he_does()
    {
        const int questions = 400;
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        var server = game.Serve(new(), isOnNetwork: true);
        using var connecting = TcpConnection.Connect(IPAddress.Loopback, server.Game.PortForLogin);
        connecting.Wait();
        using var line = connecting.Result!;
        var packet = new PacketWriter(Encodings.Utf8);
        packet.Request(new LoginRequest { Version = S00_APP_DEF.mVERSION_VALUE, Account = "result-5" });
        for (var i = 0; i < questions; i++) line.Send(packet.Written);
        game.Step(60);
        // Some requests were taken up and some were not: the server stops reading when its unsent
        // answers pile up.
        Assert.InRange(Answered(), 1, questions - 1);
        var heard = new byte[1_000_000];
        game.StepUntil(() =>
        {
            while (line.HasData) Assert.NotEqual(0, line.Receive(heard));
            return Answered() == questions;
        });

        // Counts the requests that the server has taken up, which shows how far it got without
        // reading its answers.
        int Answered() => server.Requests<LoginRequest>().Count();
    }

    [Fact]
    public void A_second_game_on_the_same_folder_joins_the_first_and_goes_on_without_it()
    {
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        using var other = new PracticeServers(new(), content: "", Folder("other"));
        // With the usual port in use elsewhere, the first game must choose another, and the second
        // can learn it only through the folder.
        other.OpenWorld();                                           // has the usual port
        using var second = new PracticeServers(new(), content: "", Folder("ours"));
        // Not bound to the end of the test, because it is disposed halfway to leave the folder to
        // the second.
        var first = new PracticeServers(new(), content: "", Folder("ours"));
        first.OpenWorld();
        Assert.Null(second.OpenWorld());

        S00_APP_DEF.Settings = second.Redirect(new());
        var list = -1;
        var network = S02_NETWORK_OBJECT.Instance;
        network.StartRoutine(network.GetLocateInfo_2(result => list = result));
        game.StepUntil(() => list >= 0);
        Assert.Equal(first.LoginPort, network.mLOCATE_INFO[0].mServerPort);
        Assert.NotEqual(other.LoginPort, first.LoginPort);

        first.Dispose();
        // The left side is read before the world opens. The second game must therefore open on the
        // port it already named, and settings redirected earlier stay valid.
        Assert.Equal(second.LoginPort, second.OpenWorld()!.PortForLogin);
    }
}
