/*
 * Indexes the texts and the rows of all tables once, in the constructor, and only answers
 * questions from then on. Rows are grouped by their row type rather than by their form, so tables
 * that share a type share names and keys. The searches for words give back a number and a
 * complaint that is empty on success; on failure the number is 0.
 */
namespace Vantor.ContentBuilder;

/// <summary>Finds texts by their English words, and rows of tables by what they are called.</summary>
sealed class TableNames
{
    /// <summary>
    /// Marks words that belong to more than one number. Find turns it into a complaint and 0, so no
    /// caller gets it.
    /// </summary>
    const int Several = -1;

    readonly SortedDictionary<int, TextLine> texts;
    readonly Dictionary<string, int> idsOfWords = [];
    readonly Dictionary<Type, Dictionary<string, int>> keysOfNames = [];
    readonly Dictionary<Type, HashSet<int>> keys = [];

    public TableNames(SortedDictionary<int, TextLine> texts, IEnumerable<TableRow> rows)
    {
        this.texts = texts;
        foreach (var (id, text) in texts) Add(idsOfWords, text.Text, id);
        foreach (var row in rows)
        {
            // Values is read here, not Resolved, because the resolver that fills Resolved needs
            // this object first. A row without a whole number as its key cannot be found.
            if (!row.Values.TryGetValue(row.Form.Key.Name, out var value) || !int.TryParse(value, out var key)) continue;
            if (!keys.TryGetValue(row.Form.Row, out var known)) (keys[row.Form.Row], keysOfNames[row.Form.Row]) = (known = [], []);
            // A name may be a text's number: where text 12 says "Sword", a row with the Name 12 is
            // found as "Sword". Of rows with the same key only the first gives its name.
            if (known.Add(key) && row.Values.TryGetValue("Name", out var name))
                Add(keysOfNames[row.Form.Row], int.TryParse(name, out var id) ? texts.GetValueOrDefault(id)?.Text ?? "" : name, key);
        }
    }

    static void Add(Dictionary<string, int> numbers, string words, int number)
    {
        // The same number twice does no harm. "Sword" with 5 and then 9 becomes Several, and stays
        // so whatever follows.
        if (!numbers.TryAdd(words, number) && numbers[words] != number) numbers[words] = Several;
    }

    public bool HasText(int id) => texts.ContainsKey(id);

    /// <summary>
    /// Throws for a number without a text, so HasText has to be asked first.
    /// </summary>
    public bool IsInLines(int id) => texts[id].Text.StartsWith('(');

    public bool Has(Type row, int key) => keys.GetValueOrDefault(row)?.Contains(key) == true;

    /// <summary>The text's number, or a complaint.</summary>
    public int FindText(string words, out string complaint) => Find(idsOfWords, words, $"no text says \"{words}\"", out complaint);

    /// <summary>The number of a row of one of the tables, or a complaint.</summary>
    public int FindRow(Type[] rows, string name, out string complaint)
    {
        complaint = $"nothing is called \"{name}\"";
        // The first type that knows the name decides, even if the name is ambiguous there.
        foreach (var row in rows)
            if (keysOfNames.GetValueOrDefault(row)?.ContainsKey(name) == true) return Find(keysOfNames[row], name, complaint, out complaint);
        return 0;
    }

    static int Find(Dictionary<string, int> numbers, string words, string missing, out string complaint)
    {
        var number = numbers.GetValueOrDefault(words);
        complaint = number switch { 0 => missing, Several => $"several are called \"{words}\": give the number", _ => "" };
        return Math.Max(number, 0);
    }
}
