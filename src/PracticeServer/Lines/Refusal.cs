namespace Vantor.PracticeServer;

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
