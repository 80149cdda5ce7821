namespace Vantor.Game;

/// <summary>
/// The listeners of all events, in the order in which they came. Listeners are equal when they call the same method on
/// the same target, so register methods, not lambdas: a second lambda never removes the first.
/// </summary>
public static class BroadCastMessengerInternal
{
    internal static Dictionary<int, List<Delegate>> EventDic { get; } = [];

    public static void AddListener(int eventType, Delegate? listener)
    {
        if (listener is null) return;
        if (!EventDic.TryGetValue(eventType, out var listeners)) EventDic.Add(eventType, listeners = []);
        if (listeners.Contains(listener)) return;
        if (listeners.Count > 0 && listeners[0].GetType() != listener.GetType())
            Log.Warning($"Attempting to add listener with inconsistent signature for event type {eventType}. Current listeners " +
                $"have type {listeners[0].GetType().Name} and listener being added has type {listener.GetType().Name}");
        listeners.Add(listener);
    }

    public static void RemoveListener(int eventType, Delegate? listener)
    {
        if (listener is null || !EventDic.TryGetValue(eventType, out var listeners)) return;
        listeners.Remove(listener);
        if (listeners.Count == 0) EventDic.Remove(eventType);
    }

    internal static Walk<TListener> Listeners<TListener>(int eventType) where TListener : Delegate =>
        new(eventType, EventDic.GetValueOrDefault(eventType));

    /// <summary>
    /// Goes through an event's listeners of exactly one type. It walks the living list: a listener that is added
    /// meanwhile is still called, and one that removes itself makes the next one miss this event.
    /// </summary>
    internal ref struct Walk<TListener>(int eventType, List<Delegate>? listeners) where TListener : Delegate
    {
        int next;

        public TListener Current { get; private set; } = null!;

        public readonly Walk<TListener> GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < listeners?.Count)
            {
                if (listeners[next++] is TListener listener)
                {
                    Current = listener;
                    return true;
                }
                if (typeof(TListener) == typeof(PCallback))
                    Log.Warning($"Broadcasting message {eventType} but listeners have a different signature than the broadcaster.");
            }
            return false;
        }
    }
}
