namespace Vantor.Engine;

/// <summary>
/// Work that goes on beside the frames, such as a download. A routine waits for it, or a loop asks whether it is done;
/// then its result is there to read. Whoever no longer wants it releases it.
/// </summary>
public sealed class Pending<T> : IOperation, IDisposable where T : class
{
    readonly CancellationTokenSource release = new();
    readonly Task<T> work;

    public Pending(Func<CancellationToken, Task<T>> start)
    {
        work = Task.Run(() => start(release.Token));
        PendingWork.Add(work);
    }

    /// <summary>Work that is done from the start.</summary>
    internal Pending(T result) => work = Task.FromResult(result);

    public bool IsDone => work.IsCompleted;

    /// <summary>The reason why the work failed, or null.</summary>
    public string? Error => work.IsCanceled ? "released" : work.Exception?.GetBaseException().Message;

    /// <summary>The result; null until the work is done, and when it failed.</summary>
    public T? Result => work.IsCompletedSuccessfully ? work.Result : null;

    /// <summary>Stands still until the work is done, for callers that cannot let a frame pass.</summary>
    public void Wait() => Task.WaitAny(work);

    /// <summary>Ends the work if it still goes on. A result that was there stays with whoever took it.</summary>
    public void Dispose()
    {
        if (IsDone) return;
        release.Cancel();
        work.ContinueWith(static late => (late.Result as IDisposable)?.Dispose(),
            TaskContinuationOptions.OnlyOnRanToCompletion);
    }
}
