using System.Reflection;

namespace Vantor.PracticeServer;

/// <summary>
/// Every request that one kind of client can make. Who answers it is found by the request: the client's class has a method
/// "Handle" that takes it, or none yet. Most are refused by the answer of their name with the result 1; for the others there is
/// a method "Refuse".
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
    static readonly Action<Client>? refuseByName = refuse is null ? Refusal.Of(typeof(TRequest)) : null;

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
        if (!client.OwesAnswer) return;
        refuse?.Invoke((TClient)client, request);
        refuseByName?.Invoke(client);
    }
}

/// <summary>The usual way to say no: to a GuildCreateRequest, a GuildCreateAnswer with the result 1.</summary>
static class Refusal
{
    const int Failed = 1;

    public static Action<Client>? Of(Type request)
    {
        var answer = request.Assembly.GetType(request.FullName!.Replace("Request", "Answer"));
        return answer is null ? null : typeof(Refusal).GetMethod(nameof(With))!.MakeGenericMethod(answer).Invoke(null, null) as Action<Client>;
    }

    public static Action<Client> With<TReply>() where TReply : struct, IReply
    {
        object answer = new TReply();
        typeof(TReply).GetField("Result")?.SetValue(answer, Failed);
        var refusal = (TReply)answer;
        return client => client.Tell(refusal);
    }
}
