using System.Buffers;
using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Reads the cells of a table one after the other. A comma or a line break ends a cell, nothing is quoted, and only a
/// carriage return with a line feed is a line break.
/// </summary>
public ref struct CellReader(string text)
{
    static readonly SearchValues<char> ends = SearchValues.Create(",\r\0");

    /// <summary>
    /// The longest list that may share its zeros. Most lists have nothing else, and those of the same length are one array, as rows are never written
    /// to.
    /// </summary>
    const int LongestZeros = 30;

    static readonly string zeros = string.Concat(Enumerable.Repeat("(0)", LongestZeros));
    static readonly int[][] zeroLists = [.. Enumerable.Range(0, LongestZeros + 1).Select(static count => new int[count])];

    ReadOnlySpan<char> rest = text;
    ReadOnlySpan<char> cell;

    /// <summary>
    /// Goes on to the next cell. False: the table ends there. A row that is cut short so keeps its last cell, and a lone
    /// carriage return still gives the cell before it.
    /// </summary>
    /// <exception cref="FormatException">The text ends within a cell or a line break.</exception>
    public bool Next()
    {
        if (rest.IsEmpty) return false;
        var end = rest.IndexOfAny(ends);
        if (end < 0) throw new FormatException($"nothing ends the last cell, \"{rest}\"");
        var separator = rest[end];
        if (separator == '\0') return false;

        cell = rest[..end];
        rest = rest[(end + 1)..];
        if (separator == ',') return true;
        if (rest.IsEmpty) throw new FormatException("the last line break has no line feed");
        if (rest[0] != '\n') return false;
        rest = rest[1..];
        return true;
    }

    /// <summary>Passes over some cells. False: there were fewer.</summary>
    public bool Skip(int count)
    {
        var isWhole = true;
        while (count-- > 0) isWhole &= Next();
        return isWhole;
    }

    public readonly string Text() => cell.ToString();

    public readonly int Int() => Int(cell);

    /// <summary>The cell's number, or 0 when it has none.</summary>
    public readonly int LenientInt() => LenientInt(cell);

    public readonly float Float() => Float(cell);

    public readonly bool Bool() => bool.TryParse(cell, out var value) && value;

    /// <summary>The text whose number the cell has; a cell that is no number is the text itself.</summary>
    public readonly string TranslatedText() => TryInt(cell, out var id) ? VynStringTable.Get(id) : Text();

    /// <summary>A text of several lines, "(one)(two)", whose number the cell has. Lines that it lacks are empty.</summary>
    public readonly string[] Lines(int count) => Texts(TryInt(cell, out var id) && id > 0 ? VynStringTable.Get(id) : "", count);

    /// <summary>Texts in the cell itself, "(one)(two)". Those that it lacks are empty.</summary>
    public readonly string[] Texts(int count) => Texts(cell, count);

    public readonly string[,] Texts(int rows, int columns)
    {
        var texts = new string[rows, columns];
        var parts = cell;
        for (var i = 0; i < rows * columns; i++) texts[i / columns, i % columns] = TakePart(ref parts).ToString();
        return texts;
    }

    /// <summary>Numbers such as "(1)(2)", exactly as many as are asked for.</summary>
    public readonly int[] Ints(int count)
    {
        if (count <= LongestZeros && cell.SequenceEqual(zeros.AsSpan(0, 3 * count))) return zeroLists[count];
        var numbers = new int[count];
        var parts = cell;
        for (var i = 0; i < count; i++) numbers[i] = Int(TakePart(ref parts));
        return numbers;
    }

    public readonly int[,] Ints(int rows, int columns)
    {
        var numbers = new int[rows, columns];
        var parts = cell;
        for (var i = 0; i < rows * columns; i++) numbers[i / columns, i % columns] = Int(TakePart(ref parts));
        return numbers;
    }

    /// <summary>Any count of numbers such as "1|2"; an empty cell is one 0.</summary>
    public readonly List<int> IntList()
    {
        var numbers = new List<int>();
        foreach (var part in cell.Split('|')) numbers.Add(LenientInt(cell[part]));
        return numbers;
    }

    /// <summary>Two numbers such as "1.5|2"; further ones are passed over.</summary>
    public readonly Vector2 Vector2()
    {
        var parts = Floats(2);
        return new(parts[0], parts[1]);
    }

    public readonly Vector3 Vector3()
    {
        var parts = Floats(3);
        return new(parts[0], parts[1], parts[2]);
    }

    readonly float[] Floats(int count)
    {
        var (numbers, i) = (new float[count], 0);
        foreach (var part in cell.Split('|'))
            if (i < count) numbers[i++] = Float(cell[part]);
        return i == count ? numbers : throw new FormatException($"\"{cell}\" has fewer than {count} numbers");
    }

    static string[] Texts(ReadOnlySpan<char> parts, int count)
    {
        var texts = new string[count];
        for (var i = 0; i < count; i++) texts[i] = TakePart(ref parts).ToString();
        return texts;
    }

    /// <summary>The length of an array that a cell of the same row gives.</summary>
    /// <exception cref="FormatException">No array in a row can be so long.</exception>
    public static int Checked(int count) =>
        count is >= 0 and <= LongestArray ? count : throw new FormatException($"a row cannot have {count} parts");

    const int LongestArray = 1000;

    /// <summary>Takes what stands in the next parentheses. Anything between two parts ends the list: it and all after it are empty.</summary>
    static ReadOnlySpan<char> TakePart(ref ReadOnlySpan<char> parts)
    {
        if (parts.IsEmpty || parts[0] != '(') return default;
        var end = parts.IndexOf(')');
        if (end < 0) throw new FormatException($"\"{parts}\" has no closing parenthesis");
        var part = parts[1..end];
        parts = parts[(end + 1)..];
        return part;
    }

    static bool TryInt(ReadOnlySpan<char> text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    static int LenientInt(ReadOnlySpan<char> text) => TryInt(text, out var number) ? number : 0;

    static int Int(ReadOnlySpan<char> text) =>
        TryInt(text, out var number) ? number : throw new FormatException($"\"{text}\" is no whole number");

    static float Float(ReadOnlySpan<char> text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{text}\" is no number");
}
