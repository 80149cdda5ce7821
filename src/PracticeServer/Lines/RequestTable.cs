using System.Reflection;

namespace Vantor.PracticeServer;

/// <summary>
/// Every request that one kind of client can make. Who answers it is found by the request: the client's class has a method
/// "Handle" that takes it, or none yet, and a method "Refuse".
/// </summary>
sealed class RequestTable
{
    readonly Dictionary<int, RequestKind> kinds;

    RequestTable(Type client, Servers server) => kinds = typeof(IRequest).Assembly.GetTypes()
        .Where(static type => type.IsValueType && type.IsAssignableTo(typeof(IRequest)))
        .Select(request => (RequestKind)Activator.CreateInstance(typeof(RequestKind<,>).MakeGenericType(client, request))!)
        .Where(kind => kind.Declaration.To.HasFlag(server))
        .ToDictionary(static kind => kind.Declaration.Opcode);

    public static RequestTable Of<TClient>(Servers server) where TClient : Client => new(typeof(TClient), server);

    public IEnumerable<RequestKind> Kinds => kinds.Values;

    public RequestKind? Find(int opcode) => kinds.GetValueOrDefault(opcode);
}

/// <summary>A request that a client can make.</summary>
abstract class RequestKind(RequestAttribute declaration, int size)
{
    public RequestAttribute Declaration => declaration;

    /// <summary>Bytes on the wire, its number included.</summary>
    public int Size => size;

    public abstract void Answer(Client client, ReadOnlySpan<byte> fields);
}

sealed class RequestKind<TClient, TRequest>() : RequestKind(TRequest.Declaration, TRequest.Size)
    where TClient : Client
    where TRequest : struct, IRequest
{
    delegate void Method(TClient client, in TRequest request);

    static readonly Method? handle = Find("Handle"), refuse = Find("Refuse");

    static Method? Find(string name) =>
        typeof(TClient).GetMethod(name, [typeof(TRequest).MakeByRefType()])?.CreateDelegate<Method>();

    public override void Answer(Client client, ReadOnlySpan<byte> fields)
    {
        var packet = new PacketReader(fields, Encodings.Utf8);
        var request = new TRequest();
        request.Initialize();
        request.Read(ref packet);

        client.Hear(request);
        try { handle?.Invoke((TClient)client, request); }
        catch (Exception e) { Runtime.Log.Failure(e, $"Answering {typeof(TRequest).Name}"); }
        if (client.OwesAnswer) refuse?.Invoke((TClient)client, request);
    }
}
