namespace Vantor.Engine;

/// <summary>Finds out what a misspelt name was meant to be.</summary>
static class Spelling
{
    /// <summary>A hint for the end of a complaint; empty when no known name is near.</summary>
    public static string Hint(string name, IEnumerable<string> known)
    {
        var nearest = known.MinBy(other => Distance(name, other));
        return nearest is not null && Distance(name, nearest) <= 2 ? $"; did you mean {nearest}?" : "";
    }

    /// <summary>Whether one name is the other but for a slip. Numbers are never slips.</summary>
    public static bool IsAlmost(string name, string other) =>
        other.Length > 3 && Math.Abs(name.Length - other.Length) <= 1
        && Distance(name, other) <= (other.Length < 8 ? 1 : 2)
        && name.Where(char.IsAsciiDigit).SequenceEqual(other.Where(char.IsAsciiDigit));

    /// <summary>How many letters must be changed, added or left out to turn one name into the other.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0]++;
            for (var j = 1; j <= b.Length; j++)
            {
                var replaced = diagonal + (char.ToUpperInvariant(a[i - 1]) == char.ToUpperInvariant(b[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replaced, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
