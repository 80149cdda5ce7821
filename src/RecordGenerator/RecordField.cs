using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>One field of a record, with what its attributes say.</summary>
sealed class RecordField
{
    public RecordField(IFieldSymbol field)
    {
        Name = field.Name;
        Element = field.Type;
        if (field.Type is IArrayTypeSymbol array)
        {
            Element = array.ElementType;
            Lengths = Argument(field, "Length") is { } lengths ? [.. lengths.Values.Select(static value => (int)value.Value!)] : [0];
        }
        TextWidth = Number(field, "Text");
        WideTextWidth = Number(field, "WideText");
        SentRows = Number(field, "SentRows") ?? Lengths.FirstOrDefault();
        AssignedRows = Number(field, "AssignedRows") ?? Lengths.FirstOrDefault();
        IsReset = Has(field, "Reset");
        IsSent = !Has(field, "NotSent");
        IsShared = Has(field, "Shared");
        SentAfter = (string?)Argument(field, "SentAfter")?.Value;
        if (Attribute(field, "FillsItem") is { } fills)
        {
            var place = fills.ConstructorArguments;
            var isRenewed = fills.NamedArguments.Any(static argument => argument is { Key: "Renews", Value.Value: true });
            FilledItem = ((string)place[0].Value!, (int)place[1].Value!, isRenewed);
        }
    }

    public string Name { get; }
    public ITypeSymbol Element { get; }
    public int[] Lengths { get; } = [];
    public int? TextWidth { get; }
    public int? WideTextWidth { get; }
    public int SentRows { get; }
    public int AssignedRows { get; }
    public bool IsReset { get; }
    public bool IsSent { get; }
    public bool IsShared { get; }
    public string? SentAfter { get; }
    public (string Array, int Index, bool IsRenewed)? FilledItem { get; }

    public bool IsArray => Lengths.Length > 0;
    public bool IsText => Element.SpecialType == SpecialType.System_String;
    public bool IsRecord => Element is { TypeKind: TypeKind.Struct, SpecialType: SpecialType.None };
    public string TypeName => Element.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat);

    /// <summary>Elements in one row of the first dimension.</summary>
    public int RowLength => Lengths.Skip(1).Aggregate(1, static (product, length) => product * length);

    static AttributeData? Attribute(IFieldSymbol field, string name) =>
        field.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == name + "Attribute");

    static bool Has(IFieldSymbol field, string name) => Attribute(field, name) is not null;

    static TypedConstant? Argument(IFieldSymbol field, string name) =>
        Attribute(field, name) is { } attribute ? attribute.ConstructorArguments[0] : null;

    static int? Number(IFieldSymbol field, string name) => (int?)Argument(field, name)?.Value;
}
