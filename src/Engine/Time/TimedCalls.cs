namespace Vantor.Engine;

/// <summary>Methods that are to be called after a delay, once or again and again.</summary>
sealed class TimedCalls
{
    sealed class Call(Component owner, Action action, double due, float period)
    {
        public readonly Component Owner = owner;
        public readonly Action Action = action;
        public readonly float Period = period;
        public double Due = due;
        public bool IsCancelled;
    }

    readonly List<Call> calls = [];

    /// <param name="every">Seconds between repetitions; 0 means one call only.</param>
    public void Add(Component owner, Action action, float delay, float every) =>
        calls.Add(new(owner, action, Clock.Time + Math.Max(delay, 0), every));

    public void RunDue()
    {
        var count = calls.Count;                 // a call made meanwhile waits for the next pass, even with delay 0
        var isAnyOver = false;
        for (var i = 0; i < count; i++)
        {
            var call = calls[i];
            if (!call.IsCancelled && Clock.HasCome(call.Due)) Run(call);
            isAnyOver |= call.IsCancelled;
        }
        if (isAnyOver) calls.RemoveAll(static call => call.IsCancelled);
    }

    static void Run(Call call)
    {
        if (call.Period <= 0) call.IsCancelled = true;
        else
        {
            call.Due += call.Period;
            if (Clock.HasCome(call.Due)) call.Due = Clock.Time + call.Period;     // no catching up after a stall
        }
        try { call.Action(); }
        catch (Exception e) { Log.Failure(e, $"{call.Owner}, timed call {call.Action.Method.Name}"); }
    }

    /// <param name="name">The calls of this method; null means all of the owner.</param>
    public void Cancel(Component owner, string? name)
    {
        foreach (var call in calls)
            if (call.Owner == owner && (name is null || call.Action.Method.Name == name)) call.IsCancelled = true;
    }

    public bool IsPending(Component owner, string name)
    {
        foreach (var call in calls)
            if (call.Owner == owner && !call.IsCancelled && call.Action.Method.Name == name) return true;
        return false;
    }
}
