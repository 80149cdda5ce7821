using System.Buffers.Binary;
using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>
/// One client on its line. Its requests are answered one after the other by the methods "Handle" of the derived class. What
/// a request locks in the client must not stay locked: when no answer has freed it, the method "Refuse" answers.
/// </summary>
abstract class Client(GameServer server, IConnection line)
{
    /// <summary>
    /// The limits of what one client, and all together, can have done between two steps of the world. The rest of it comes later: nobody has more
    /// to read than he can, whatever others do.
    /// </summary>
    const int MostRequestsInTurn = 20, MillisecondsOfTurn = 5;

    readonly byte[] arrived = new byte[16 * 1024];
    readonly PacketWriter packet = new(Encodings.Korean, 4096);
    int count, turn, served;
    Locks owed;                                      // what the request at hand has locked and no answer has freed yet
    bool isUnreachable, isBehind;

    public GameServer Server => server;

    /// <summary>Whether the client's line is closed. It is no longer answered.</summary>
    public bool IsGone { get; private set; }

    /// <summary>The account that signed in; null before.</summary>
    public Account? Account { get; protected set; }

    /// <summary>Whether nobody knows who he is, and he has not said it either.</summary>
    public virtual bool IsStranger => Account is null;

    protected abstract RequestTable Requests { get; }

    /// <summary>Whether the client may ask for that now. What comes too early or too late is passed over.</summary>
    protected virtual bool IsAllowed(RequestAttribute request) => true;

    /// <summary>Whether the client is refused whatever it asks for now.</summary>
    protected virtual bool IsRefusedAll => false;

    /// <summary>Answers what has arrived as a whole, and what the turn before has left.</summary>
    public void Receive()
    {
        try
        {
            if (isUnreachable) HangUp();
            if (IsGone) return;
            var hasData = line.HasData;                                      // which also sends what waits
            if (line.IsOverfull) return;                                     // who does not listen has nothing more to ask
            if (hasData && !isBehind)
            {
                var received = line.Receive(arrived.AsSpan(count));          // 0, too, when he has sent more than there is room for
                count += received;
                if (received == 0) HangUp();
            }
            Serve();
        }
        catch (Exception e)
        {
            if (e is not (SocketException or ObjectDisposedException)) Runtime.Log.Failure(e, "Answering a client, who has to go");
            HangUp();
        }
    }

    /// <summary>Whether the client can be answered yet. Until then, what it asks for waits.</summary>
    protected virtual bool IsReady() => true;

    void Serve()
    {
        var (start, begin) = (0, server.Time.GetTimestamp());
        if (turn != server.Turn) (turn, served) = (server.Turn, 0);
        isBehind = false;
        while (!IsGone && !isUnreachable && IsReady() && count - start >= 4)
        {
            var waiting = arrived.AsSpan(start, count - start);
            var opcode = BinaryPrimitives.ReadInt32LittleEndian(waiting);
            if (Requests.Find(opcode) is not { } request)
            {
                Runtime.Log.Warning("A client that asked for what nobody knows had to go");      // no number: the log keeps each line once
                HangUp();
                return;
            }
            if (waiting.Length < request.Size) break;
            isBehind = served >= MostRequestsInTurn || served > 0 && server.Spent + Since(begin) >= MillisecondsOfTurn;
            if (isBehind) break;
            served++;
            if (IsAllowed(request.Declaration)) request.Answer(this, waiting[4..request.Size], isRefused: IsRefusedAll);
            if (isBehind) break;
            start += request.Size;
        }
        count -= start;
        arrived.AsSpan(start, count).CopyTo(arrived);
        server.Spent += Since(begin);
    }

    double Since(long moment) => server.Time.GetElapsedTime(moment).TotalMilliseconds;

    /// <summary>Called when the client has made a request, and waits.</summary>
    public void Hear<T>(in T request) where T : struct, IRequest
    {
        owed = T.Declaration.Locks;
        server.Heard?.Invoke(request);
    }

    /// <summary>Whether the request at hand has locked something in the client that no answer has freed yet.</summary>
    public bool OwesAnswer => owed != Locks.None && !IsGone;

    /// <summary>Leaves the request at hand without any answer, as a server that has stopped would.</summary>
    protected void KeepSilent() => owed = Locks.None;

    /// <summary>Puts off the request at hand, which comes too early. It is asked again in the next turn, and all that came after it waits.</summary>
    protected void Postpone()
    {
        KeepSilent();
        isBehind = true;
    }

    /// <summary>Sends a message to this client alone.</summary>
    public void Tell<T>(in T reply) where T : struct, IReply
    {
        packet.Clear();
        packet.Reply(reply);
        if (Frees(reply)) owed &= ~T.Declaration.Frees;
        Send(packet.Written);
    }

    /// <summary>Whether a reply frees its locks: some do so only when they are about the client itself.</summary>
    protected virtual bool Frees<T>(in T reply) where T : struct, IReply => T.Declaration.FreesIf is null;

    /// <summary>
    /// Sends messages that were written for several clients. A line can break at any word, so whoever is no longer reached leaves
    /// before the next answers: nobody vanishes while something happens to him.
    /// </summary>
    public void Send(ReadOnlySpan<byte> messages)
    {
        if (IsGone || isUnreachable) return;
        try { line.Send(messages); }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { isUnreachable = true; }
    }

    public void HangUp()
    {
        if (IsGone) return;
        IsGone = true;
        line.Dispose();
        Unfailing.Do(Left);
    }

    /// <summary>Called when the client is gone, whoever hung up.</summary>
    protected virtual void Left() { }
}
