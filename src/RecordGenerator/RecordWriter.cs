/*
 * Writes the generated half of a record: Initialize, Assign, WireSize, Read and Write. Those that
 * prepare or carry single fields come from a WireWriter that appends to the same text; only Assign
 * is worked out here. In the generated code Initialize must run before Assign or Read, because
 * both fill arrays that already exist.
 */
using System.Collections.Generic;

namespace Vantor.RecordGenerator;

/// <summary>Writes the other half of a record's partial struct.</summary>
sealed class RecordWriter
{
    readonly SourceText text = new();
    readonly WireWriter wire;
    readonly string name;
    readonly IReadOnlyList<RecordField> fields;

    public RecordWriter(string name, IReadOnlyList<RecordField> fields)
    {
        (this.name, this.fields) = (name, fields);
        // Both hold the same text, so lines from either land in the order of the calls.
        wire = new(text, fields);
    }

    public string Write(string space)
    {
        text.Begin(space);
        text.Line(0, $"partial struct {name} : IRecord");
        text.Line(0, "{");
        WriteInitialize();
        WriteAssign();
        WriteWire();
        text.Line(0, "}");
        return text.ToString();
    }

    void WriteInitialize()
    {
        text.Line(1, "/// <summary>Makes the arrays, empties the texts and resets what is marked so; other numbers stay.</summary>");
        text.Line(1, "public void Initialize()");
        text.Line(1, "{");
        foreach (var field in fields) wire.Initialize(2, field);
        text.Line(1, "}");
        text.Line(0, "");
    }

    /// <summary>
    /// Picks one way of copying for each field, including those that are not sent. Arrays of
    /// records are assigned item by item, so that the arrays inside the items stay separate from
    /// the source. Other arrays are copied by a count of elements across all dimensions: Length(10,
    /// 4) with AssignedRows(3) copies 3 * 4 = 12, the first three rows. Rows beyond that keep what
    /// they had.
    /// </summary>
    void WriteAssign()
    {
        text.Line(1, "/// <summary>Copies another record, the elements of its arrays into the arrays that this one has.</summary>");
        text.Line(1, $"public void Assign(in {name} source)");
        text.Line(1, "{");
        foreach (var field in fields)
        {
            // This test must precede the one for plain arrays, as copying the structs would make
            // both records share their inner arrays.
            if (field.IsArray && field.IsRecord)
                text.Line(2, $"for (var i = 0; i < {field.AssignedRows}; i++) {field.Name}[i].Assign(in source.{field.Name}[i]);");
            else if (field.IsArray)
                text.Line(2, $"global::System.Array.Copy(source.{field.Name}, {field.Name}, {field.AssignedRows * field.RowLength});");
            else if (field.IsRecord && !field.IsShared)
                text.Line(2, $"{field.Name}.Assign(in source.{field.Name});");
            else
                text.Line(2, $"{field.Name} = source.{field.Name};");
        }
        text.Line(1, "}");
        text.Line(0, "");
    }

    /// <summary>
    /// The size, Read and Write go through the same list of sent fields, so a field's place and
    /// bytes agree in all three.
    /// </summary>
    void WriteWire()
    {
        text.Line(1, "/// <summary>Bytes that the record takes in a packet.</summary>");
        text.Line(1, $"public const int WireSize = {wire.Size};");
        text.Line(0, "");
        text.Line(1, "/// <summary>Fills the record, its arrays in place, from a packet.</summary>");
        text.Line(1, "public void Read(ref PacketReader packet)");
        text.Line(1, "{");
        foreach (var field in wire.Sent) wire.Read(2, field);
        text.Line(1, "}");
        text.Line(0, "");
        text.Line(1, "public readonly void Write(PacketWriter packet)");
        text.Line(1, "{");
        foreach (var field in wire.Sent) wire.Write(2, field);
        text.Line(1, "}");
    }
}
