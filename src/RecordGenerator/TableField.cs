/*
 * Describes a field of a table's row by its type and attributes, and supplies two pieces of source
 * for it: the value it starts with and the call that reads it from a cell. The tests in both run
 * from the special to the general, so their order decides the result.
 */
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Vantor.RecordGenerator;

/// <summary>One field of a table's row, with what its attributes say.</summary>
sealed class TableField(IFieldSymbol symbol)
{
    public string Name => symbol.Name;
    public ITypeSymbol Element { get; } = symbol.Type is IArrayTypeSymbol array ? array.ElementType : symbol.Type;
    /// <summary>
    /// Without a Length this is empty, so an array made from it would have no size in its brackets.
    /// </summary>
    public int[] Lengths { get; } = symbol.Lengths();
    public string TypeName => Element.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    public bool HasColumn => !symbol.Has("NoColumn");
    public int? Column => symbol.Number("Column");
    /// <summary>
    /// Without a Column attribute, or without this setting, the result is 0, which Reading takes to
    /// mean that one call reads the whole field.
    /// </summary>
    public int Every => (int?)symbol.Attribute("Column").Named("Every") ?? 0;
    /// <summary>
    /// Default tests this first, so a counted array starts empty even if it has a Length.
    /// </summary>
    public string? CountedBy => (string?)symbol.Attribute("Column").Named("CountedBy");

    public bool IsArray => symbol.Type is IArrayTypeSymbol;
    public bool IsText => Element.SpecialType == SpecialType.System_String;
    public bool IsList => Element.Name == "List";

    /// <summary>The value that Initialize gives the field; none where a new row has it already.</summary>
    public string? Default =>
        CountedBy is not null ? "[]"
        : IsArray ? $"new {TypeName}[{string.Join(", ", Lengths)}]"
        : IsList ? "[]"
        : IsText ? "\"\""
        : symbol.Argument("Default")?.ToCSharpString();

    /// <summary>The call that takes the field, or one of its elements, from the current cell.</summary>
    public string Reading
    {
        get
        {
            // With Every set, a call reads a single element and the lengths are left out. An int
            // array with Length(3) gives cells.Ints(3), but cells.Int() once Every is 2.
            var lengths = Every > 0 ? "" : string.Join(", ", Lengths);
            if (IsList) return "cells.IntList()";
            if (symbol.Has("Lines")) return $"cells.Lines({lengths})";
            // Must come before the test for text, which would take the same field and read it as
            // plain text.
            if (symbol.Has("Translated")) return "cells.TranslatedText()";
            if (IsText) return lengths == "" ? "cells.Text()" : $"cells.Texts({lengths})";
            // An enum has no special type of its own, so without this line it would end in the
            // default below and call a method named after the enum.
            if (Element.TypeKind == TypeKind.Enum) return $"({TypeName})cells.Int()";
            return Element.SpecialType switch
            {
                SpecialType.System_Int32 when lengths != "" => $"cells.Ints({lengths})",
                SpecialType.System_Int32 => symbol.Has("Lenient") ? "cells.LenientInt()" : "cells.Int()",
                SpecialType.System_Boolean => "cells.Bool()",
                SpecialType.System_Single => "cells.Float()",
                _ => $"cells.{Element.Name}()",
            };
        }
    }
}
