namespace Vantor.Engine;

/// <summary>
/// News for whoever wants to hear it. An event has a number and arguments; its listeners are <see cref="Action"/>s, in the
/// order in which they came, and equal when they call the same method on the same target. Components say
/// <see cref="Component.Listen"/>.
/// </summary>
public sealed class EventBus
{
    sealed class Audience
    {
        /// <summary>The listeners in their order; null is the place of one who left during a walk.</summary>
        public readonly List<Delegate?> Listeners = [];

        public int Walks;
    }

    readonly Dictionary<int, Audience> audiences = [];

    public bool HasListeners(int number) => audiences.ContainsKey(number);

    /// <summary>Whether anything listens to exactly this form of the event.</summary>
    public bool HasListeners<TListener>(int number) where TListener : Delegate =>
        audiences.TryGetValue(number, out var audience) && audience.Listeners.Exists(static listener => listener is TListener);

    /// <summary>Adds a listener unless it is there already.</summary>
    public void Add(int number, Delegate listener)
    {
        if (!audiences.TryGetValue(number, out var audience)) audiences.Add(number, audience = new());
        if (audience.Listeners.Contains(listener)) return;
        if (audience.Listeners.Find(static one => one is not null)?.GetType() is { } form && form != listener.GetType())
            Log.Detail($"Attempting to add listener with inconsistent signature for event type {number}. Current listeners " +
                $"have type {form.Name} and listener being added has type {listener.GetType().Name}");
        audience.Listeners.Add(listener);
    }

    /// <summary>Removes a listener at once. Those after it move up, so the next one misses an event that is just being told.</summary>
    public void Remove(int number, Delegate listener)
    {
        if (!audiences.TryGetValue(number, out var audience)) return;
        audience.Listeners.Remove(listener);
        Tidy(number, audience);
    }

    /// <summary>Removes a listener without anybody else missing anything.</summary>
    internal void Leave(int number, Delegate listener)
    {
        if (!audiences.TryGetValue(number, out var audience)) return;
        if (audience.Listeners.IndexOf(listener) is >= 0 and var place) audience.Listeners[place] = null;
        if (audience.Walks == 0) Tidy(number, audience);
    }

    void Tidy(int number, Audience audience)
    {
        if (audience.Walks == 0) audience.Listeners.RemoveAll(static listener => listener is null);
        if (audience.Listeners.Count == 0 && audiences.GetValueOrDefault(number) == audience) audiences.Remove(number);
    }

    /// <summary>The listeners of one form, to be called with the event's arguments.</summary>
    public Walk<TListener> Listeners<TListener>(int number) where TListener : Delegate => new(this, number);

    /// <summary>Goes through the living list: who is added meanwhile is still called.</summary>
    public ref struct Walk<TListener> where TListener : Delegate
    {
        readonly EventBus bus;
        readonly int number;
        readonly Audience? audience;
        int next;

        internal Walk(EventBus bus, int number)
        {
            (this.bus, this.number) = (bus, number);
            if (bus.audiences.TryGetValue(number, out audience)) audience.Walks++;
        }

        public TListener Current { get; private set; } = null!;

        public readonly Walk<TListener> GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < audience?.Listeners.Count)
            {
                var listener = audience.Listeners[next++];
                if (listener is TListener fitting)
                {
                    Current = fitting;
                    return true;
                }
                if (listener is not null && typeof(TListener) == typeof(Action))
                    Log.Detail($"Broadcasting message {number} but listeners have a different signature than the broadcaster.");
            }
            return false;
        }

        public readonly void Dispose()
        {
            if (audience is null) return;
            audience.Walks--;
            bus.Tidy(number, audience);
        }
    }
}
