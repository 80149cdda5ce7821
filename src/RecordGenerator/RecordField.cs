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
            Lengths = field.Has("Length") ? field.Lengths() : [0];
        }
        TextWidth = field.Number("Text");
        WideTextWidth = field.Number("WideText");
        SentRows = field.Number("SentRows") ?? Lengths.FirstOrDefault();
        AssignedRows = field.Number("AssignedRows") ?? Lengths.FirstOrDefault();
        IsReset = field.Has("Reset");
        IsSent = !field.Has("NotSent");
        IsShared = field.Has("Shared");
        SentAfter = (string?)field.Argument("SentAfter")?.Value;
        if (field.Attribute("FillsItem") is { } fills)
        {
            var place = fills.ConstructorArguments;
            var isRenewed = fills.Named("Renews") is true;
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
}
