/*
 * Passes events, numbered by an int, from a broadcaster to its listeners, with one static class
 * for each count of arguments from none to six. AddListener and RemoveListener hand a PCallback to
 * BroadCastMessengerInternal, which turns it into an Action with the same type arguments before it
 * reaches Events; Broadcast then asks Events for that Action type and calls what it gets, one
 * after another. The classes keep no state of their own, so the types chosen at both ends decide
 * who hears an event. HaveKey looks at the event number alone.
 */
namespace Vantor.Game;

/// <summary>
/// The event bus: whoever has news broadcasts an event of <see cref="BCMsgID"/>, and every listener of exactly the same
/// form is called at once. Components say <c>Listen</c>; others add and remove their listeners here.
/// </summary>
public static class BroadCastMessenger
{
    /// <summary>
    /// A null handler is passed over without an error, here and in RemoveListener, because the
    /// internal class checks for it before touching Events.
    /// </summary>
    public static void AddListener(int eventType, PCallback handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    /// <summary>
    /// The Action built here is a new object, but delegates of one type are equal when method and
    /// target are equal. So pass the same method on the same object as when adding; a lambda
    /// written out a second time is another method.
    /// </summary>
    public static void RemoveListener(int eventType, PCallback handler) => BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType)
    {
        // No exception is caught here: when a listener throws, those after it are not called and
        // the failure reaches whoever broadcast.
        foreach (var listener in Events.Listeners<Action>(eventType)) listener();
    }
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T>
{
    public static void AddListener(int eventType, PCallback<T> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T> handler) => BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a)
    {
        foreach (var listener in Events.Listeners<Action<T>>(eventType)) listener(a);
    }

    /// <summary>Whether anything listens to the event, in whatever form.</summary>
    public static bool HaveKey(int eventType) => Events.HasListeners(eventType);
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T, U>
{
    public static void AddListener(int eventType, PCallback<T, U> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T, U> handler) => BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a, U b)
    {
        // The types count as well as the number of arguments: a PCallback<int, string> is kept as
        // Action<int, string>, so a broadcast through <int, string> asks for it, while one through
        // <string, int> asks for another type.
        foreach (var listener in Events.Listeners<Action<T, U>>(eventType)) listener(a, b);
    }
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T, U, V>
{
    public static void AddListener(int eventType, PCallback<T, U, V> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T, U, V> handler) => BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a, U b, V c)
    {
        foreach (var listener in Events.Listeners<Action<T, U, V>>(eventType)) listener(a, b, c);
    }
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T, U, V, W>
{
    public static void AddListener(int eventType, PCallback<T, U, V, W> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T, U, V, W> handler) => BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a, U b, V c, W d)
    {
        foreach (var listener in Events.Listeners<Action<T, U, V, W>>(eventType)) listener(a, b, c, d);
    }
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T, U, V, W, X>
{
    public static void AddListener(int eventType, PCallback<T, U, V, W, X> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T, U, V, W, X> handler) =>
        BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a, U b, V c, W d, X e)
    {
        foreach (var listener in Events.Listeners<Action<T, U, V, W, X>>(eventType)) listener(a, b, c, d, e);
    }
}

/// <inheritdoc cref="BroadCastMessenger"/>
public static class BroadCastMessenger<T, U, V, W, X, Y>
{
    /// <summary>
    /// Six is the limit: BroadCastMessengerInternal picks the Action type by the count of type
    /// arguments, and its table ends at index 6. A form with seven needs a further entry there.
    /// </summary>
    public static void AddListener(int eventType, PCallback<T, U, V, W, X, Y> handler) => BroadCastMessengerInternal.AddListener(eventType, handler);

    public static void RemoveListener(int eventType, PCallback<T, U, V, W, X, Y> handler) =>
        BroadCastMessengerInternal.RemoveListener(eventType, handler);

    public static void Broadcast(int eventType, T a, U b, V c, W d, X e, Y f)
    {
        foreach (var listener in Events.Listeners<Action<T, U, V, W, X, Y>>(eventType)) listener(a, b, c, d, e, f);
    }
}
