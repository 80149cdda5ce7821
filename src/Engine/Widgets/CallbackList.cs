namespace Vantor.Engine;

/// <summary>
/// What an event calls, in order: methods that a layout names and those that code adds. A callback may change the list
/// while it runs.
/// </summary>
[LayoutData]
public sealed class CallbackList
{
    public List<Callback> Entries = [];

    /// <summary>Adds a method at the end, unless it is in the list already.</summary>
    public void Add(Action method, bool isOneShot = false) => Add(new Callback(method) { IsOneShot = isOneShot });

    /// <summary>Adds a function that <see cref="Run(int)"/> calls.</summary>
    public void Add(Action<int> function) => Add(new Callback(function));

    public void Add(Callback added)
    {
        foreach (var entry in Entries)
            if (entry.IsSameAs(added)) return;
        Entries.Add(added);
    }

    /// <summary>Puts a method in the place of everything else.</summary>
    public void Set(Action method)
    {
        Entries.Clear();
        Add(method);
    }

    public void Remove(Action method)
    {
        var removed = new Callback(method);
        Entries.RemoveAll(entry => entry.IsSameAs(removed));
    }

    public void Clear() => Entries.Clear();

    /// <summary>Calls all methods in order; functions that want a number are passed over.</summary>
    /// <param name="sender">The object that callbacks find as <see cref="PointerState.Sender"/>.</param>
    public void Run(SceneObject? sender = null)
    {
        if (Entries.Count == 0) return;
        var previous = Pointer.Sender;
        Pointer.Sender = sender ?? previous;
        for (var i = 0; i < Entries.Count;)
        {
            var entry = Entries[i];
            if (entry.Function is null) entry.Run();
            if (i >= Entries.Count || Entries[i] != entry) continue;       // it left the list, and the next one moved up
            if (entry.IsOneShot) Entries.RemoveAt(i);
            else i++;
        }
        Pointer.Sender = previous;
    }

    /// <summary>
    /// Calls one method by a part of its name: the first that runs to its end. It stays in the list, while the one-shot
    /// ones before it leave without being called.
    /// </summary>
    public void ExecuteOneShot(string callBackName)
    {
        for (var i = 0; i < Entries.Count;)
        {
            var entry = Entries[i];
            if (entry.Method != "" && entry.Method.Contains(callBackName, StringComparison.Ordinal) && entry.Run()) return;
            if (i >= Entries.Count || Entries[i] != entry) continue;
            if (entry.IsOneShot) Entries.RemoveAt(i);
            else i++;
        }
    }

    /// <summary>Calls the functions that take a number with this one.</summary>
    public void Run(int number)
    {
        for (var i = 0; i < Entries.Count; i++) Entries[i].Function?.Invoke(number);
    }
}
