namespace Vantor.Engine;

/// <summary>How much work goes on beside the frames, for whoever steps them by hand and has nothing else to do.</summary>
static class PendingWork
{
    static readonly object door = new();
    static int count;

    public static void Add(Task work)
    {
        lock (door) count++;
        work.ContinueWith(static _ =>
        {
            lock (door)
            {
                count--;
                Monitor.PulseAll(door);
            }
        }, TaskContinuationOptions.ExecuteSynchronously);
    }

    /// <summary>Waits until some of it is done. Returns at once when there is none.</summary>
    public static void WaitForNews(TimeSpan most)
    {
        lock (door)
            if (count > 0) Monitor.Wait(door, most);
    }
}
