/*
 * Speaks the server's protocol directly, so that tests can have a second player beside the real
 * client. A session starts with a sign-in on the login line, and Enter then exchanges that line
 * for one to the zone. Requests are only sent, and Answer steps the game so that the server can
 * reply. One line is held at a time, and all sending and receiving goes through it.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Another player's program, as far as the server can tell.</summary>
sealed class OtherClient(TestGame game)
{
    readonly byte[] buffer = new byte[1_000_000];
    IConnection line = null!;

    public void BeginSignIn(string name, string password)
    {
        line = game.Server.Game.Connect(GameServer.Address, GameServer.LoginPort)!;
        Send(new LoginRequest { Version = S00_APP_DEF.mVERSION_VALUE, Account = name, Password = password });
    }

    /// <summary>
    /// Signs in, creates a character in slot 1 and enters the world. It fails if the name is taken,
    /// so somebody who has played before comes back through Return.
    /// </summary>
    public ZoneEntryAnswer Play(string name, int tribe = 1)
    {
        BeginSignIn(name, "other");
        game.Step();                                     // the password is checked
        var session = Answer<LoginAnswer>().GameID;
        Send(new CreateAvatarRequest { Slot = 1, Name = name, Tribe = tribe, Gender = 2, Head = 1, Face = 1, Weapon = 1 });
        Assert.Equal(0, Answer<CreateAvatarAnswer>().Result);
        return Enter(session);
    }

    /// <summary>Plays on with the character of the last time.</summary>
    public ZoneEntryAnswer Return(string name)
    {
        BeginSignIn(name, "other");
        game.Step();
        return Enter(Answer<LoginAnswer>().GameID);
    }

    public ZoneEntryAnswer Enter(string session)
    {
        Send(new ZoneMoveRequest { Slot = 1 });
        // The port is read from the answer on the old line before the new one takes its place.
        line = game.Server.Game.Connect(GameServer.Address, Answer<ZoneMoveAnswer>().Port)!;
        Send(new ZoneEntryRequest { GameID = session });
        return Answer<ZoneEntryAnswer>();
    }

    public void Send<T>(in T request) where T : struct, IRequest
    {
        var packet = new PacketWriter(Encodings.Utf8);
        packet.Request(request);
        line.Send(packet.Written);
    }

    public void HangUp() => line.Dispose();

    /// <summary>Lets the server answer, and finds the message of a kind among all that have come.</summary>
    public T Answer<T>() where T : struct, IReply
    {
        game.Step();
        // Everything that has come is taken at once. Messages behind the one returned are lost, as
        // the next call fills the buffer anew, so answers that arrive together cannot be asked for
        // one by one.
        var rest = buffer.AsSpan(0, line.Receive(buffer));
        while (rest.Length > 0)
        {
            var packet = new PacketReader(rest, Encodings.Korean);
            var (length, opcode) = (packet.Int(), packet.Int());
            if (opcode == T.Declaration.Opcode)
            {
                var message = new T();
                message.Initialize();
                message.Read(ref packet);
                return message;
            }
            // The length counts from the start of the packet, its own field included, so it leads
            // straight to the next one.
            rest = rest[length..];
        }
        throw new InvalidDataException($"The server did not say {typeof(T).Name}");
    }
}
