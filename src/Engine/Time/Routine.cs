namespace Vantor.Engine;

/// <summary>A running routine: the handle to stop it by.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator<Wait>> callers = new();
    IEnumerator<Wait> body;
    Wait wait;
    double due;
    long started;
    bool isStepping;

    internal Routine(Component owner, IEnumerator<Wait> body, string name) => (Owner, this.body, Name) = (owner, body, name);

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }
    internal string Name { get; }
    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    /// <summary>Goes on if the wait is over. A routine that began in this frame waits at least until the next.</summary>
    internal void ResumeIfDue()
    {
        if (!IsRunning || isStepping) return;
        var isDue = wait.What switch
        {
            Wait.Kind.Seconds => started < Clock.Frame && Clock.HasCome(due),
            Wait.Kind.Frame => started < Clock.Frame,
            _ => true,
        };
        if (isDue) Advance(isWaiting: wait.What == Wait.Kind.Condition);
    }

    /// <summary>Runs up to the next wait that is not over at once. A failure ends this routine and nothing else.</summary>
    internal void Advance(bool isWaiting = false)
    {
        try
        {
            if (isWaiting && !wait.IsOver) return;
            while (IsRunning && StepOnce()) { }
        }
        catch (Exception e)
        {
            Log.Failure(e, $"{Owner}, routine {Name}");
            IsRunning = false;
        }
        if (!IsRunning) Dispose();
    }

    /// <returns>Whether it may go on at once.</returns>
    bool StepOnce()
    {
        if (!MoveNext())
        {
            body.Dispose();
            if (callers.Count == 0) IsRunning = false;
            else body = callers.Pop();
            return true;
        }
        wait = body.Current;
        if (wait.What == Wait.Kind.Routine)
        {
            callers.Push(body);
            body = (IEnumerator<Wait>)wait.Subject!;
            return true;
        }
        (started, due) = (Clock.Frame, Clock.Time + wait.Duration);
        return wait.What == Wait.Kind.Condition && wait.IsOver;
    }

    /// <summary>Ends the routine. One that stops itself finishes its current step first.</summary>
    internal void Stop()
    {
        IsRunning = false;
        if (!isStepping) Dispose();
    }

    bool MoveNext()
    {
        isStepping = true;
        try { return body.MoveNext(); }
        finally { isStepping = false; }
    }

    /// <summary>Runs the "finally" blocks, which release what the routine was waiting for.</summary>
    void Dispose()
    {
        body.Dispose();
        while (callers.TryPop(out var caller)) caller.Dispose();
    }
}
