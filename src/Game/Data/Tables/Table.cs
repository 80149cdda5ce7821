namespace Vantor.Game;

/// <summary>
/// The rows of a table, in its order and by their numbers. They are handed out by reference, so that asking for one field
/// copies no row. Where several have the same number, the first answers.
/// </summary>
public sealed class Table<T> where T : struct, ITableRow
{
    public delegate void Change(ref T row);

    readonly Dictionary<int, int> places = [];
    T none;
    T[] rows = [];

    /// <param name="describeNone">What a row that does not exist says differently from an empty one.</param>
    public Table(Change? describeNone = null)
    {
        none.Initialize();
        describeNone?.Invoke(ref none);
    }

    public int Count { get; private set; }

    public ReadOnlySpan<T> Rows => rows.AsSpan(0, Count);

    /// <summary>The empty row, which stands for those that do not exist.</summary>
    public ref readonly T None => ref none;

    public bool Has(int key) => places.ContainsKey(key);

    /// <summary>The row of this number, or <see cref="None"/>.</summary>
    public ref readonly T this[int key] => ref places.TryGetValue(key, out var place) ? ref rows[place] : ref none;

    public void Add(int key, in T row)
    {
        if (Count == rows.Length) Array.Resize(ref rows, Math.Max(64, 2 * Count));
        rows[Count] = row;
        places.TryAdd(key, Count++);
    }

    public void Clear()
    {
        places.Clear();
        (rows, Count) = ([], 0);
    }
}
