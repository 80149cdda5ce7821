using System.Buffers.Binary;
using System.Net.Sockets;

namespace Vantor.PracticeServer;

/// <summary>
/// One client on its line. Its requests are answered one after the other by the methods "Handle" of the derived class. What
/// a request locks in the client must not stay locked: when no answer has freed it, the method "Refuse" answers.
/// </summary>
abstract class Client(GameServer server, IConnection line)
{
    readonly byte[] arrived = new byte[16 * 1024];
    readonly PacketWriter packet = new(Encodings.Korean, 4096);
    int count;
    Locks owed;                                      // what the request at hand has locked and no answer has freed yet
    bool isUnreachable;

    public GameServer Server => server;

    /// <summary>Its line is closed. It is no longer answered.</summary>
    public bool IsGone { get; private set; }

    /// <summary>Whoever signed in.</summary>
    public Account? Account { get; protected set; }

    protected abstract RequestTable Requests { get; }

    /// <summary>Whether the client may ask for that now. What comes too early or too late is passed over.</summary>
    protected virtual bool IsAllowed(RequestAttribute request) => true;

    /// <summary>Answers everything that has arrived as a whole.</summary>
    public virtual void Receive()
    {
        try
        {
            if (isUnreachable) HangUp();
            if (IsGone || !line.HasData) return;
            var received = line.Receive(arrived.AsSpan(count));
            count += received;
            if (received == 0) HangUp();
            else Serve();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            HangUp();
        }
    }

    void Serve()
    {
        var start = 0;
        while (!IsGone && count - start >= 4)
        {
            var waiting = arrived.AsSpan(start, count - start);
            var opcode = BinaryPrimitives.ReadInt32LittleEndian(waiting);
            if (Requests.Find(opcode) is not { } request)
            {
                Runtime.Log.Warning($"A client asked for {opcode}, which nobody knows");
                HangUp();
                return;
            }
            if (waiting.Length < request.Size) break;
            if (IsAllowed(request.Declaration)) request.Answer(this, waiting[4..request.Size]);
            start += request.Size;
        }
        count -= start;
        arrived.AsSpan(start, count).CopyTo(arrived);
    }

    /// <summary>The client has made a request, and waits.</summary>
    public void Hear<T>(in T request) where T : struct, IRequest
    {
        owed = T.Declaration.Locks;
        server.Heard?.Invoke(request);
    }

    /// <summary>The request at hand has locked something in the client that no answer has freed yet.</summary>
    public bool OwesAnswer => owed != Locks.None && !IsGone;

    /// <summary>Leaves the request at hand without any answer, as a server that has stopped would.</summary>
    protected void KeepSilent() => owed = Locks.None;

    /// <summary>Sends a message to this client alone.</summary>
    public void Tell<T>(in T reply) where T : struct, IReply
    {
        packet.Clear();
        packet.Reply(reply);
        if (Frees(reply)) owed &= ~T.Declaration.Frees;
        Send(packet.Written);
    }

    /// <summary>Some replies free their locks only when they are about the client itself.</summary>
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
        Left();
    }

    /// <summary>The client is gone, whoever hung up.</summary>
    protected virtual void Left() { }
}
