/*
 * Produces the statements that prepare, read and write one field, and works out which fields are
 * sent, in what order and in how many bytes. RecordWriter and MessageWriter call it field by
 * field, and it appends to the text they gave it. Sent, SizeOf and the loops of ForEachSent
 * together define the wire layout, so a change to one usually needs the others to follow.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>Writes how fields are prepared, read from a packet and written to one.</summary>
/// <param name="owner">What stands before the fields' names: nothing, or "message." from outside.</param>
sealed class WireWriter(SourceText text, IReadOnlyList<RecordField> fields, string owner = "")
{
    /// <summary>The fields that the server knows, in its order.</summary>
    public IReadOnlyList<RecordField> Sent { get; } = InSentOrder(fields);

    /// <summary>Bytes on the wire, as an expression.</summary>
    public string Size => string.Join(" + ", Sent.Select(SizeOf).DefaultIfEmpty("0"));

    /// <summary>
    /// A single record is set to default before its own Initialize, because that leaves unmarked
    /// numbers as they are. Items of a new array are default already. A plain number is touched
    /// only if it is marked Reset.
    /// </summary>
    public void Initialize(int depth, RecordField field)
    {
        var name = owner + field.Name;
        if (field.IsArray)
        {
            // Length(10, 4) on an int field gives new int[10, 4].
            text.Line(depth, $"{name} = new {field.TypeName}[{string.Join(", ", field.Lengths)}];");
            if (field.IsText) text.Line(depth, $"global::System.Array.Fill({name}, \"\");");
            else if (field.IsRecord) text.Line(depth, $"for (var i = 0; i < {field.Lengths[0]}; i++) {name}[i].Initialize();");
        }
        else if (field.IsText) text.Line(depth, $"{name} = \"\";");
        else if (field.IsRecord) text.Line(depth, $"{name} = default; {name}.Initialize();");
        else if (field.IsReset) text.Line(depth, $"{name} = 0;");
    }

    public void Read(int depth, RecordField field)
    {
        ForEachSent(depth, field, place => field.IsRecord ? $"{place}.Read(ref packet);" : $"{place} = {Reading(field)};");
        if (field.FilledItem is not var (array, index, isRenewed)) return;
        // Must come before the next line, since emptying the item afterwards could undo the index
        // stored there.
        if (isRenewed) text.Line(depth, $"{owner}{array}[{index}].Initialize();");
        text.Line(depth, $"{owner}{array}[{index}].mIndex = {owner}{field.Name};");
    }

    /// <summary>Writes a field. A record that nobody prepared is empty.</summary>
    public void Write(int depth, RecordField field)
    {
        // A missing array is written as empty bytes of its full size, so the fields after it keep
        // their places.
        if (field.IsArray)
        {
            text.Line(depth, $"if ({field.Name} is null) packet.Empty({SizeOf(field)});");
            // The else stands at the old depth and what follows one deeper. The loops need no
            // braces, as they form a single statement.
            text.Line(depth++, "else");
        }
        ForEachSent(depth, field, place => field.IsRecord ? $"{place}.Write(packet);" : $"packet.{Writing(field, place)};");
    }

    /// <summary>
    /// Takes the fields in declaration order, then moves each one with SentAfter behind the field
    /// it names. From A, B, C, where C is sent after A, comes A, C, B. If D also names A, it is
    /// inserted later and lands before C. The named field must be in the list by then.
    /// </summary>
    static List<RecordField> InSentOrder(IReadOnlyList<RecordField> fields)
    {
        var sent = fields.Where(static field => field.IsSent && field.SentAfter is null).ToList();
        foreach (var field in fields.Where(static field => field.SentAfter is not null))
            sent.Insert(sent.FindIndex(other => other.Name == field.SentAfter) + 1, field);
        return sent;
    }

    /// <summary>
    /// Counts SentRows, not the declared rows: an int field with Length(10, 4) and SentRows(6)
    /// gives "24 * 4". A record refers to its own WireSize, which the compiler adds up.
    /// </summary>
    static string SizeOf(RecordField field)
    {
        var element = field.IsRecord ? $"{field.TypeName}.WireSize" : $"{field.TextWidth ?? field.Number.Size}";
        return field.IsArray ? $"{field.SentRows * field.RowLength} * {element}" : element;
    }

    static string Reading(RecordField field) =>
        field.TextWidth is { } width ? $"packet.{field.TextKind}({width})" : $"packet.{field.Number.Name}()";

    static string Writing(RecordField field, string place) =>
        field.TextWidth is { } width ? $"{field.TextKind}({place}, {width})" : $"{field.Number.Name}({place})";

    /// <summary>Writes a statement for the field, or loops around it for each element, the last index running fastest.</summary>
    void ForEachSent(int depth, RecordField field, Func<string, string> statement)
    {
        // Three names allow for arrays of up to three dimensions.
        var indexes = new[] { "i", "j", "k" };
        for (var level = 0; level < field.Lengths.Length; level++)
        {
            // A flexible array is looped over by its length at run time. Otherwise the first level
            // runs over the sent rows and deeper ones over the declared lengths.
            var length = field.IsFlexible ? $"{owner}{field.Name}.Length" : $"{(level == 0 ? field.SentRows : field.Lengths[level])}";
            text.Line(depth + level, $"for (var {indexes[level]} = 0; {indexes[level]} < {length}; {indexes[level]}++)");
        }
        // With two dimensions the place is name[i, j]. A field that is no array gets no loop, just
        // its name.
        var place = field.IsArray ? $"{owner}{field.Name}[{string.Join(", ", indexes.Take(field.Lengths.Length))}]" : owner + field.Name;
        text.Line(depth + field.Lengths.Length, statement(place));
    }
}
