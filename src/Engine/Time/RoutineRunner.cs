using System.Collections.Concurrent;

namespace Vantor.Engine;

/// <summary>Resumes all routines whose wait is over, in the order in which they were started.</summary>
sealed class RoutineRunner
{
    static readonly ConcurrentDictionary<Type, string> names = new();

    readonly List<Routine> routines = [];

    public Routine Start(Component owner, IEnumerator<Wait> body)
    {
        var routine = new Routine(owner, body, NameOf(body));
        routines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void Resume(bool endOfFrame)
    {
        var count = routines.Count;              // those started meanwhile have run already
        for (var i = 0; i < count; i++)
            if (routines[i].WaitsForEndOfFrame == endOfFrame) routines[i].ResumeIfDue();
        if (endOfFrame) routines.RemoveAll(static routine => !routine.IsRunning);
    }

    /// <param name="name">The routines of this name; null means all of the owner.</param>
    public void Stop(Component owner, string? name = null)
    {
        for (var i = 0; i < routines.Count; i++)
            if (routines[i].Owner == owner && (name is null || routines[i].Name == name)) routines[i].Stop();
    }

    /// <summary>The name of the method that made the enumerator; the compiler keeps it between angle brackets.</summary>
    static string NameOf(IEnumerator<Wait> body) => names.GetOrAdd(body.GetType(), static type =>
        type.Name.StartsWith('<') && type.Name.IndexOf('>') is > 1 and var end ? type.Name[1..end] : type.Name);
}
