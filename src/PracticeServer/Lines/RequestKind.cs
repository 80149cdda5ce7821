/*
 * Turns the bytes of one request into its struct and passes it to the method of the client's class
 * that takes it. RequestTable creates a kind for each request type, and Client.Serve calls Answer
 * with the bytes that follow the opcode. A refusal goes out only while the client still owes an
 * answer.
 */
namespace Vantor.PracticeServer;

/// <summary>A request that a client can make.</summary>
abstract class RequestKind(RequestAttribute declaration, int size)
{
    public RequestAttribute Declaration => declaration;

    /// <summary>Bytes on the wire, its number included.</summary>
    public int Size => size;

    /// <param name="isRefused">Nothing is done, and the client hears so.</param>
    public abstract void Answer(Client client, ReadOnlySpan<byte> fields, bool isRefused);
}

sealed class RequestKind<TClient, TRequest>() : RequestKind(TRequest.Declaration, TRequest.Size)
    where TClient : Client
    where TRequest : struct, IRequest
{
    delegate void Method(TClient client, in TRequest request);

    static readonly Method? handle = Find("Handle"), refuse = Find("Refuse");
    /// <summary>
    /// Must stay below refuse, since static fields are set in the order of the text. It is null
    /// when the class has its own Refuse, so at most one of the two answers.
    /// </summary>
    static readonly Action<Client>? refuseByName = refuse is null ? Refusal.Of(typeof(TRequest)) : null;

    static Method? Find(string name) =>
        typeof(TClient).GetMethod(name, [typeof(TRequest).MakeByRefType()])?.CreateDelegate<Method>();

    public override void Answer(Client client, ReadOnlySpan<byte> fields, bool isRefused)
    {
        var packet = new PacketReader(fields, Encodings.Utf8);
        var request = new TRequest();
        request.Initialize();
        request.Read(ref packet);

        client.Hear(request);
        try { if (!isRefused) handle?.Invoke((TClient)client, request); }
        catch (Exception e) { Runtime.Log.Failure(e, $"Answering {typeof(TRequest).Name}"); }
        // Reached after a failed or skipped Handle too, so that the locks noted by Hear are still
        // answered.
        if (!client.OwesAnswer) return;
        refuse?.Invoke((TClient)client, request);
        refuseByName?.Invoke(client);
    }
}
