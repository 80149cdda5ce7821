/*
 * Drives the connection itself: cutting the stream into packets, ending on bad bytes or failing
 * handlers, reconnecting, and freeing the locks that requests take. A test pushes bytes or
 * messages into the wire, steps the game so that they are handled, and then reads the static
 * Network state and the held locks. The constructor hooks Network.Arrived to note the number and
 * length of packets as they are handled. Going back to the title needs a scene of that name, which
 * the tests concerned define first.
 */
using System.Net;
using System.Net.Sockets;

namespace Vantor.Game.Tests;

public sealed class NetworkTests : IDisposable
{
    const int KeepAlive = 0, LifeInfo = 18, ChatInfo = 62;

    readonly TestWire wire = new();
    readonly List<(int Opcode, int Length)> arrived = [];

    public NetworkTests() => Network.Arrived = (opcode, packet) => arrived.Add((opcode, packet.Length));

    public void Dispose() => wire.Dispose();

    [Fact]
    public void A_packet_is_handled_when_its_last_byte_arrives()
    {
        byte[] stream = [.. TestWire.Packet(LifeInfo, new byte[20]), .. TestWire.Packet(KeepAlive), .. TestWire.Packet(ChatInfo, new byte[126])];
        (int, int)[] all = [(LifeInfo, 28), (KeepAlive, 8), (ChatInfo, 134)];
        // Cuts the 170 bytes at each possible place, both ends included. The packets end at 28, 36
        // and 170: a cut at 30 lets the first through, and the other two must follow when the rest
        // is pushed.
        for (var cut = 0; cut <= stream.Length; cut++)
        {
            wire.Push(stream.AsSpan(0, cut));
            wire.Step();
            Assert.Equal(all[..(cut < 28 ? 0 : cut < 36 ? 1 : cut < 170 ? 2 : 3)], arrived);
            wire.Push(stream.AsSpan(cut));
            wire.Step();
            Assert.Equal(all, arrived);
            arrived.Clear();
        }
    }

    /// <summary>
    /// The length counts the 8 bytes of the header, so 7, 0 and -8 are impossible, and 300,001 is
    /// refused as too long. Numbers 42, 197 and -1 belong to no packet. 27 is one byte short for
    /// LifeInfo, which needs 28.
    /// </summary>
    [Theory]
    [InlineData(7, KeepAlive)]
    [InlineData(0, KeepAlive)]
    [InlineData(-8, KeepAlive)]
    [InlineData(300_001, KeepAlive)]
    [InlineData(8, 42)]
    [InlineData(8, 197)]
    [InlineData(8, -1)]
    [InlineData(27, LifeInfo)]
    public void Wrong_bytes_end_the_connection_but_not_what_came_before(int length, int opcode)
    {
        // Packet 15 frees this lock. That it is gone at the end shows that the good packet ahead
        // of the bad header was still handled.
        wire.Held = Locks.Action;
        wire.Push([.. TestWire.Packet(15), .. BitConverter.GetBytes(length), .. BitConverter.GetBytes(opcode), .. new byte[20]]);
        wire.Step();
        Assert.Equal((null, true, Locks.None), (Network.mSocket, Network.mNetworkErrorState, wire.Held));
    }

    /// <summary>Nobody may play on with what the handler has left half done.</summary>
    [Fact]
    public void A_handler_that_fails_ends_the_connection()
    {
        BroadCastMessenger<int, int>.AddListener(BCMsgID.SERVER_R_DELETE_AVATAR, static (_, _) => throw new InvalidOperationException("broken"));
        wire.Receive(new DeleteAvatarAnswer { Slot = 1 });
        Assert.Equal((null, true), (Network.mSocket, Network.mNetworkErrorState));
        Assert.Contains(wire.Complaints, static line => line.Contains("broken"));
    }

    /// <summary>
    /// Scene 1 can do without a server and stays, even after an error. Scene 7 goes to the title
    /// and tells message 10221. A connection closed without an error also leads there from scene 4,
    /// but silently.
    /// </summary>
    [Theory]
    [InlineData(1, true, 0, "")]
    [InlineData(7, true, 10221, "M02_LOGIN")]
    [InlineData(4, false, 0, "M02_LOGIN")]
    public void Who_needs_a_server_and_has_none_goes_back_to_the_title(int scene, bool isError, int told, string next)
    {
        var toast = new TestToast();
        UtilitySetting.IsNetWorkSocketNull = false;                  // it outlives the program of another test
        // The title must exist before the game can change to it. An empty name in a row means that
        // the scene stayed as it was.
        Scenes.Define(new SceneObject("M02_LOGIN"));
        Global.mPRESENT_SCENE_NUMBER = scene;
        if (isError) wire.HangUp();
        else Network.Close();

        wire.Step(isError ? 2 : 1);

        Assert.Equal((next, told != 0), (Scenes.Current.Name, UtilitySetting.IsNetWorkSocketNull));
        toast.Said(told);
    }

    [Fact]
    public void While_it_connects_nobody_minds_that_there_is_no_connection()
    {
        Scenes.Define(new SceneObject("M02_LOGIN"));
        // In this scene a lost connection leads back to the title, so staying shows that the
        // attempt under way is respected.
        Global.mPRESENT_SCENE_NUMBER = 7;
        using var server = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        server.Bind(new IPEndPoint(IPAddress.Loopback, 0));                    // nobody else gets the port, and nobody answers there yet
        var port = ((IPEndPoint)server.LocalEndPoint!).Port;
        wire.Held = Locks.General | Locks.Summon;

        int? result = null;
        Network.Inside = null;
        Network.StartRoutine(Network.Connect_2("127.0.0.1", port, one => result = one, patience: 60));
        // The old connection is dropped first. The steps that follow find no socket, no result,
        // the same scene and untouched locks.
        wire.StepUntil(() => Network.mSocket is null);
        for (var i = 0; i < 20; i++) wire.Step();
        Assert.Equal((null, "", Locks.General | Locks.Summon), (result, Scenes.Current.Name, wire.Held));

        // From here on the waiting attempt can succeed. Success frees the general lock, while the
        // summon lock stays held.
        server.Listen();
        wire.StepUntil(() => result is not null);
        Assert.Equal((S02_NETWORK_OBJECT.Connected, Locks.Summon), (result!.Value, wire.Held));
    }

    [Theory]
    [InlineData("no address", 1)]
    [InlineData("127.0.0.1", 2)]
    public void A_failed_connection_frees_no_lock_and_ends_the_old_one(string address, int expected)
    {
        // The lock must outlive the failure, in contrast to a successful connection, which frees
        // the general one.
        wire.Held = Locks.Item;
        int? result = null;
        Network.Inside = null;
        Network.StartRoutine(Network.Connect_2(address, 9, one => result = one));
        wire.StepUntil(() => result is not null);
        Assert.Equal((expected, null, Locks.Item), (result!.Value, Network.mSocket, wire.Held));
    }

    [Fact]
    public void The_screens_are_covered_until_the_server_answers()
    {
        Global.New_AssetBundles["uiprefab"] = Bundle.Open(Path.Combine(TestGame.Content, "uiprefab"));
        var screens = new SceneObject("Interface").Add<UIController>();
        Assert.True(Network.T_USE_SKILL_POINT(1, 2));
        Assert.True(screens.IsActiveSetActiveServerLoadingSequence());

        // A refusal has to lift the cover like a success, or the player could not go on.
        wire.Receive(new UseSkillPointAnswer { Result = 1 });                  // refused
        Assert.False(screens.IsActiveSetActiveServerLoadingSequence());
    }

    [Fact]
    public void A_lock_that_no_reply_frees_is_released_unless_money_is_on_its_way()
    {
        wire.Held = Locks.General | Locks.Purchase | Locks.Card;
        // After 450 steps the wait is still on. Another 180 release the general lock, while
        // purchase and card stay locked for as long as their reply is missing.
        wire.Step(15 * 30);
        Assert.True(Network.mWaitForPacketResult);
        wire.Step(6 * 30);
        Assert.Equal(Locks.Purchase | Locks.Card, wire.Held);
    }

    [Fact]
    public void What_others_do_and_want_frees_none_of_the_players_locks()
    {
        (Global.mMY_OBJECT_INDEX, Global.mMY_UNIQUE_NUMEBR) = (5, 6);
        wire.Held = Locks.Action | Locks.General;
        // Index 5 is the player's but number 7 is not, so this is somebody else's action. Both
        // must match before the action lock is freed.
        wire.Receive(new ActionMessage { ObjectSort = 1, ObjectIndex = 5, UniqueNumber = 7 });
        wire.Receive(new CommunityAnswer { Sort = 15, Result = 5 });           // an invitation
        Assert.Equal(Locks.Action | Locks.General, wire.Held);

        wire.Receive(new ActionMessage { ObjectSort = 1, ObjectIndex = 5, UniqueNumber = 6 });
        wire.Receive(new CommunityAnswer { Sort = 15, Result = 4 });           // the player's own was refused
        Assert.Equal(Locks.None, wire.Held);
    }

    [Fact]
    public void Texts_end_at_their_first_zero_or_with_their_field()
    {
        var writer = new PacketWriter(Encodings.Korean);
        writer.Text("바람검객", 5);                                                // cut in the middle of the third letter
        // In UTF-16 the bytes are 61 00 00 01 62 00 and the end mark. Two zeros stand side by side
        // at offset 1 but belong to different letters, so the end must be sought in steps of two
        // bytes.
        writer.WideText("aĀb", 8);                                              // a zero byte that is half of a letter
        var bytes = writer.Written.ToArray();
        // The field of four added bytes holds "A", a zero and two bytes that have to be ignored.
        var packet = new PacketReader([.. bytes, 0x41, 0, 0xB0, 0xFF], Encodings.Korean);
        // Only two letters are compared, since the fifth byte is half a letter and may be read as
        // anything.
        Assert.Equal("바람", packet.Text(5)[..2]);
        Assert.Equal(("aĀb", "A"), (packet.WideText(8), packet.Text(4)));

        // 51 letters of two bytes make 102, one too many for the field. Its last byte, at offset
        // 108, is therefore the first half of a letter, and the next text begins at 109.
        Network.T_CHAT(1, new string('é', 51), "e");
        Assert.Equal([0xC3, (byte)'e', 0], wire.Sent().AsSpan(108, 3).ToArray());   // UTF-8, cut after 101 bytes
    }
}
