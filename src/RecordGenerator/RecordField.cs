/*
 * Reads a field's type and attributes once, in the constructor, and keeps the answers for the
 * writers of records and messages. Of is the way in: it turns a type's instance fields into a list
 * in declaration order, which is also the wire order unless SentAfter moves a field. The
 * properties at the end sort a field into array, text, record or plain number, and the writers
 * choose the generated statement by these.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>One field of a record, with what its attributes say.</summary>
sealed class RecordField
{
    /// <summary>
    /// The first name that the field carries wins. The same word is later written as the name of
    /// the packet method, so both must be spelled alike.
    /// </summary>
    static readonly string[] textKinds = ["Text", "WideText", "Utf8Text"];

    RecordField(IFieldSymbol field)
    {
        Name = field.Name;
        Element = field.Type;
        if (field.Type is IArrayTypeSymbol array)
        {
            Element = array.ElementType;
            // An array without a Length gets the single length 0. It still counts as an array and
            // is made empty.
            Lengths = field.Has("Length") ? field.Lengths() : [0];
        }
        TextKind = textKinds.FirstOrDefault(field.Has);
        TextWidth = TextKind is null ? null : field.Number(TextKind);
        // Rows means the first dimension only. Length(10, 4) with SentRows(6) sends 6 * 4 = 24
        // elements, while assigning still covers 10 rows. A field that is no array gets 0 here,
        // which nothing uses for it.
        SentRows = field.Number("SentRows") ?? Lengths.FirstOrDefault();
        AssignedRows = field.Number("AssignedRows") ?? Lengths.FirstOrDefault();
        IsReset = field.Has("Reset");
        IsSent = !field.Has("NotSent");
        IsShared = field.Has("Shared");
        IsFlexible = field.Has("Flexible");
        IsScratch = field.Has("Scratch");
        SentAfter = (string?)field.Argument("SentAfter")?.Value;
        // The attribute names an array of the same record and an index in it. After this field is
        // read, WireWriter stores its value in the mIndex of that item.
        if (field.Attribute("FillsItem") is { } fills)
        {
            var place = fills.ConstructorArguments;
            var isRenewed = fills.Named("Renews") is true;
            FilledItem = ((string)place[0].Value!, (int)place[1].Value!, isRenewed);
        }
    }

    public static IReadOnlyList<RecordField> Of(INamedTypeSymbol record) =>
        [.. record.GetMembers().OfType<IFieldSymbol>()
            .Where(static field => !field.IsStatic && !field.IsConst)
            .Select(static field => new RecordField(field))];

    public string Name { get; }
    public ITypeSymbol Element { get; }
    public int[] Lengths { get; } = [];

    /// <summary>How the text is encoded: the name of its attribute and of the methods that read and write it.</summary>
    public string? TextKind { get; }

    public int? TextWidth { get; }
    public int SentRows { get; }
    public int AssignedRows { get; }
    public bool IsReset { get; }
    public bool IsSent { get; }
    /// <summary>
    /// A shared record is copied by plain assignment, so the arrays inside it are then the same
    /// objects as in the source.
    /// </summary>
    public bool IsShared { get; }
    public bool IsFlexible { get; }
    public bool IsScratch { get; }
    public string? SentAfter { get; }
    public (string Array, int Index, bool IsRenewed)? FilledItem { get; }

    /// <summary>
    /// Relies on the constructor giving each array at least one length, even if that is 0.
    /// </summary>
    public bool IsArray => Lengths.Length > 0;
    public bool IsText => Element.SpecialType == SpecialType.System_String;
    /// <summary>
    /// Enums and the built-in types are excluded, and so is Vector3, which is read as a single
    /// value. What remains must have Initialize, Read, Write and WireSize of its own.
    /// </summary>
    public bool IsRecord => Element is { TypeKind: TypeKind.Struct, SpecialType: SpecialType.None } && !IsVector;
    bool IsVector => Element.Name == "Vector3";
    public string TypeName => Element.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat);

    /// <summary>How a value that is neither text nor record is read and written, and its bytes.</summary>
    public (string Name, int Size) Number =>
        IsVector ? ("Vector", 12)
        : Element.SpecialType == SpecialType.System_Single ? ("Float", 4)
        : Element.SpecialType == SpecialType.System_Boolean ? ("Bool", 1)
        : ("Int", 4);

    /// <summary>Elements in one row of the first dimension.</summary>
    public int RowLength => Lengths.Skip(1).Aggregate(1, static (product, length) => product * length);
}
