/*
 * Plays the client's network class against a practice server and keeps each packet that arrives in
 * one list. A test sends requests through Network and reads the list by kind, with Answer, Heard
 * or Opcodes. The way in has a fixed order: SignIn gives the session, Create makes a character,
 * Enter asks for a zone, and EnterAt connects to the port in that answer and shows the session
 * there.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>The program's network played by hand, without a screen.</summary>
sealed class TestClient : IDisposable
{
    readonly List<(int Opcode, byte[] Packet)> arrived = [];

    public TestClient(bool isOnNetwork = false)
    {
        Assert.True(S03_DATA_OBJECT.Instance.Setup());
        // The packet is copied because it is read later, when a test asks for it. The handler is
        // set before Serve, so that it is there for the first packet.
        Network.Arrived = (opcode, packet) => arrived.Add((opcode, packet.ToArray()));
        Game.Serve(new(), isOnNetwork);
    }

    public TestGame Game { get; } = new();

    public TestServer Server => Game.Server;

    public void Connect(int port)
    {
        var result = -1;
        // The answer comes through a callback while the game steps; -1 marks that it has not come
        // yet.
        Network.StartRoutine(Network.Connect_2(GameServer.Address, port, answer => result = answer));
        Game.StepUntil(() => result >= 0);
        Assert.Equal(S02_NETWORK_OBJECT.Connected, result);
    }

    public LoginAnswer SignIn(string name = "tester", string password = "secret", GlobalEnumList.E_LOGIN_TYPE type = default)
    {
        Connect(Server.Game.PortForLogin);
        Network.T_LOAD(S00_APP_DEF.mVERSION_VALUE, type, name, "", password);
        return Answer<LoginAnswer>();
    }

    public CreateAvatarAnswer Create(string name, int slot = 1, int tribe = 1, int gender = 1, int weapon = 1)
    {
        Network.T_CREATE_AVATAR(slot, name, tribe, gender, 1, 1, weapon);
        return Answer<CreateAvatarAnswer>();
    }

    /// <summary>Leaves the login server with a character and comes into its zone.</summary>
    public ZoneEntryAnswer Enter(string gameID, int slot = 1)
    {
        Network.T_ZONE_1(slot, 0, 0);
        var door = Answer<ZoneMoveAnswer>();
        Assert.Equal(0, door.Result);
        return EnterAt(door, gameID);
    }

    public ZoneEntryAnswer EnterAt(in ZoneMoveAnswer door, string gameID)
    {
        Connect(door.Port);
        Network.T_ZONE_2(gameID);
        // The entry tells which object the player is. The client's globals must hold its index and
        // unique number afterwards, as the login itself does not set them here.
        var entry = Answer<ZoneEntryAnswer>();
        (S01_GLOBAL_OBJECT.Instance.mMY_OBJECT_INDEX, S01_GLOBAL_OBJECT.Instance.mMY_UNIQUE_NUMEBR) = (entry.ObjectIndex, entry.UniqueNumber);
        return entry;
    }

    /// <summary>The whole way into the world.</summary>
    public ZoneEntryAnswer Play(string name = "Baramsae", int tribe = 1)
    {
        var session = SignIn(name.ToLowerInvariant()).GameID;
        // The account is the name in small letters. A second Play with the same name, as after a
        // restart, finds the name taken and enters with the character that exists.
        if (!Server.Game.IsNameTaken(name)) Assert.Equal(0, Create(name, tribe: tribe).Result);
        return Enter(session);
    }

    /// <summary>The next message of a kind. What came before it is forgotten.</summary>
    public T Answer<T>() where T : struct, IReply
    {
        Game.StepUntil(() => arrived.Exists(static one => one.Opcode == T.Declaration.Opcode));
        var place = arrived.FindIndex(static one => one.Opcode == T.Declaration.Opcode);
        var answer = Read<T>(arrived[place].Packet);
        // What came after the answer stays for the next question: of 34, 54, 35 a question for 54
        // leaves 35.
        arrived.RemoveRange(0, place + 1);
        return answer;
    }

    /// <summary>What has come since the last question, in its order.</summary>
    public List<int> Opcodes => [.. arrived.Select(static one => one.Opcode)];

    /// <summary>
    /// Heard and Opcodes leave the list as it is, so a test that counts what one request brings
    /// must clear it first.
    /// </summary>
    public void Forget() => arrived.Clear();

    /// <summary>All messages of a kind that have come since the last question.</summary>
    public List<T> Heard<T>() where T : struct, IReply =>
        [.. arrived.Where(static one => one.Opcode == T.Declaration.Opcode).Select(static one => Read<T>(one.Packet))];

    static T Read<T>(byte[] packet) where T : struct, IReply
    {
        var reader = new PacketReader(packet, Encodings.Korean);
        reader.Take(8);
        var message = new T();
        message.Initialize();
        message.Read(ref reader);
        return message;
    }

    public void Dispose() => Game.Dispose();
}
