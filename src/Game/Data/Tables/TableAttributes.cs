namespace Vantor.Game;

/// <summary>
/// Marks a row of a static table. Its Initialize and Read are made from the declaration when the program is built, and
/// the content build learns from it what the table's sources may say.
/// </summary>
/// <param name="file">The table's name; "Z{0:D3}_PORTAL" is one for each zone.</param>
/// <param name="cells">How many cells the header and every row have.</param>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class TableAttribute(string file, int cells) : Attribute
{
    public string File => file;
    public int Cells => cells;

    /// <summary>The number from which on rows have one. Without it their first cell may say anything.</summary>
    public int FirstKey { get; init; } = int.MinValue;

    public int LastKey { get; init; } = int.MaxValue;

    /// <summary>A second table of the same form.</summary>
    public string? Twin { get; init; }

    /// <summary>Whether several rows may have the same number.</summary>
    public bool CanRepeat { get; init; }

    /// <summary>The cell that leaves a row out unless it says True; 0: none does.</summary>
    public int Switch { get; init; }
}

/// <summary>Says where a field's cell is when it does not follow the one of the field before.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ColumnAttribute(int number) : Attribute
{
    public int Number => number;

    /// <summary>How many cells lie from one element of an array to the next, where they do not stand in one cell.</summary>
    public int Every { get; init; }

    /// <summary>The field that tells how many elements the array has; the cells of further ones are passed over.</summary>
    public string? CountedBy { get; init; }
}

/// <summary>Marks a field that the table does not have.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NoColumnAttribute : Attribute;

/// <summary>Says what a field has before it is read, and each part of it where the sources leave it out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DefaultAttribute(object value) : Attribute
{
    public object Value => value;
}

/// <summary>Marks a cell that counts as 0 when it is no number, instead of making the table unreadable.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LenientAttribute : Attribute;

/// <summary>Marks a cell with the number of a text; the field gets its lines, "(one)(two)", in the language of the moment.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LinesAttribute : Attribute;

/// <summary>Marks a cell with the number of a text; the field gets the text itself, in the language of the moment.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TranslatedAttribute : Attribute;

/// <summary>Says what the sources call the field, or each of its parts.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamedAttribute(params string[] names) : Attribute
{
    public string[] Names => names;
}

/// <summary>
/// Marks a field with numbers of rows of other tables. The sources may write their names instead. Where it can be one of several tables, or also a
/// plain number, only names are checked.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RefersAttribute(params Type[] rows) : Attribute
{
    public Type[] Rows => rows;
    public bool OrNumber { get; init; }
}

/// <summary>Marks a field whose number makes the name of a sprite or model, such as "003_{0:D5}.IMG", that must exist.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetAttribute(string pattern) : Attribute
{
    public string Pattern => pattern;
}
