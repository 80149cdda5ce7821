namespace Vantor.Engine;

/// <summary>What a component hears of the event bus.</summary>
public abstract partial class Component
{
    List<(int Number, Delegate Method)>? listening;

    /// <summary>
    /// Calls a method on every event of a number until the component is disabled. To be said in <see cref="Enabled"/>;
    /// nothing need be taken back.
    /// </summary>
    /// <param name="method">The name of a method that takes what the event carries.</param>
    protected void Listen(int number, Delegate method)
    {
        if (!IsRunning) throw new InvalidOperationException($"{this} listens before it is enabled and would never end");
        (listening ??= []).Add((number, method));
        Events.Add(number, method);
    }

    void EndListening()
    {
        if (listening is null) return;
        foreach (var (number, method) in listening) Events.Leave(number, method);
        listening.Clear();
    }
}
