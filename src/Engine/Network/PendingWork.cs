namespace Vantor.Engine;

/// <summary>The work that goes on beside the frames, for whoever steps them by hand and holds the clock.</summary>
static class PendingWork
{
    static readonly object door = new();
    static readonly HashSet<Task> running = [];

    public static void Add(Task work)
    {
        lock (door) running.Add(work);
        work.ContinueWith(static done =>
        {
            lock (door)
            {
                running.Remove(done);
                Monitor.PulseAll(door);
            }
        }, TaskContinuationOptions.ExecuteSynchronously);
    }

    /// <summary>Waits until all work on other threads is done, however slow the machine is.</summary>
    /// <param name="patience">How long it may do without anything getting done. Whoever takes longer is not waited for again.</param>
    /// <returns>Whether it was.</returns>
    public static bool Finish(TimeSpan patience)
    {
        lock (door)
        {
            while (running.Count > 0)
            {
                if (Monitor.Wait(door, patience)) continue;
                running.Clear();
                return false;
            }
            return true;
        }
    }
}
