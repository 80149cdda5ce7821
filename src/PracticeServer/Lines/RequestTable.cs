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
