using System.Collections.Concurrent;

namespace Vantor.Engine;

/// <summary>What other threads hand over to the program. It runs on the program's own thread, between two frames.</summary>
public sealed class MessageQueue
{
    readonly ConcurrentQueue<Action> messages = new();

    /// <summary>Can be called from every thread.</summary>
    public void Post(Action message) => messages.Enqueue(message);

    internal void Deliver()
    {
        if (messages.IsEmpty) return;
        for (var left = messages.Count; left > 0 && messages.TryDequeue(out var message); left--)
        {
            try { message(); }
            catch (Exception e) { Log.Failure(e, $"Answer for {message.Method.DeclaringType?.Name}.{message.Method.Name}"); }
        }
    }
}
