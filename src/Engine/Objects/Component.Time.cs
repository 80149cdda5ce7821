using System.Reflection;

namespace Vantor.Engine;

/// <summary>Routines and timed calls of a component.</summary>
public abstract partial class Component
{
    // Most components never use either, and are then not searched for when they are hidden or destroyed.
    bool hasStartedRoutines, hasMadeCalls;

    /// <summary>
    /// Starts a routine and runs it up to its first wait. Hiding the object ends it for good; disabling only the
    /// component does not.
    /// </summary>
    /// <returns>The handle to stop it by; none when the object is hidden.</returns>
    public Routine? StartRoutine(IEnumerator<Wait> routine)
    {
        if (!IsDestroyed && Object.IsActiveInTree)
        {
            hasStartedRoutines = true;
            return Runtime.Current.Routines.Start(this, routine);
        }
        Log.Warning($"{this}: a routine was started on a hidden object and does not run");
        routine.Dispose();
        return null;
    }

    public Routine? StartRoutine(string name) => StartRoutine((IEnumerator<Wait>)Method(name).Invoke(this, null)!);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops all routines that the method of this name started.</summary>
    public void StopRoutine(string name) => Runtime.Current.Routines.Stop(this, name);

    public void StopRoutines()
    {
        if (hasStartedRoutines) Runtime.Current.Routines.Stop(this);
    }

    /// <summary>
    /// Calls a method after some seconds and, if asked to, again every so many. With delay 0 it runs in the next pass,
    /// never at once. Calls go on while the object is hidden.
    /// </summary>
    public void CallAfter(float seconds, Action method, float every = 0)
    {
        if (IsDestroyed) return;
        hasMadeCalls = true;
        Runtime.Current.TimedCalls.Add(this, method, seconds, every);
    }

    public void CallAfter(float seconds, string method, float every = 0) =>
        CallAfter(seconds, Method(method).CreateDelegate<Action>(this), every);

    public void CancelCalls(Action method) => CancelCalls(method.Method.Name);

    public void CancelCalls(string method) => Runtime.Current.TimedCalls.Cancel(this, method);

    public void CancelCalls()
    {
        if (hasMadeCalls) Runtime.Current.TimedCalls.Cancel(this, name: null);
    }

    public bool HasCall(Action method) => HasCall(method.Method.Name);

    public bool HasCall(string method) => Runtime.Current.TimedCalls.IsPending(this, method);

    MethodInfo Method(string name) =>
        GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)
        ?? throw new MissingMethodException(GetType().Name, name);
}
