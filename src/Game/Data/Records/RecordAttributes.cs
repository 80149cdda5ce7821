namespace Vantor.Game;

/// <summary>
/// Marks a record of the game's state: a value whose arrays are shared by plain copies. Its Initialize, Assign, Read,
/// Write and WireSize are made from the declaration when the program is built.
/// </summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class RecordAttribute : Attribute;

/// <summary>What every record of the game's state can do.</summary>
public interface IRecord
{
    void Initialize();

    void Read(ref PacketReader packet);

    void Write(PacketWriter packet);
}

/// <summary>The fixed length of an array, dimension by dimension.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LengthAttribute(params int[] lengths) : Attribute
{
    public int[] Lengths => lengths;
}

/// <summary>Marks a number that Initialize sets to 0; it leaves the others as they are.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResetAttribute : Attribute;

/// <summary>The bytes that a text takes in a packet.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextAttribute(int width) : Attribute
{
    public int Width => width;
}

/// <summary>The bytes that a text of 16-bit units takes in a packet.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WideTextAttribute(int width) : Attribute
{
    public int Width => width;
}

/// <summary>Marks a field that the server does not know.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSentAttribute : Attribute;

/// <summary>Marks an array of which only the first rows are in a packet.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SentRowsAttribute(int rows) : Attribute
{
    public int Rows => rows;
}

/// <summary>Marks an array of which Assign copies only the first rows.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssignedRowsAttribute(int rows) : Attribute
{
    public int Rows => rows;
}

/// <summary>Marks a field that stands behind another one in a packet, not where it is declared.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SentAfterAttribute(string before) : Attribute
{
    public string Before => before;
}

/// <summary>Marks a number that is also the item number of an entry in an array of items.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FillsItemAttribute(string array, int index) : Attribute
{
    public string Array => array;
    public int Index => index;

    /// <summary>Whether the entry is emptied first.</summary>
    public bool Renews { get; init; }
}

/// <summary>Marks an inner record that Assign copies as a plain value, so that both share its arrays.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute;
