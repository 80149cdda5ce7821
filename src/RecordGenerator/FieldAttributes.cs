/*
 * Looks attributes up by the simple name of their class and unwraps their values, so that a
 * missing attribute comes back as null, false or an empty list.
 */
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>Asks a field for its attributes by their short names.</summary>
static class FieldAttributes
{
    public static AttributeData? Attribute(this IFieldSymbol field, string name) =>
        field.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == name + "Attribute");

    public static bool Has(this IFieldSymbol field, string name) => field.Attribute(name) is not null;

    /// <summary>
    /// An attribute that is present must have a constructor argument, since the first is taken
    /// unchecked; ask for bare markers with Has.
    /// </summary>
    public static TypedConstant? Argument(this IFieldSymbol field, string name) =>
        field.Attribute(name) is { } attribute ? attribute.ConstructorArguments[0] : null;

    public static int? Number(this IFieldSymbol field, string name) => (int?)field.Argument(name)?.Value;

    public static int[] Lengths(this IFieldSymbol field) =>
        field.Argument("Length") is { } lengths ? [.. lengths.Values.Select(static value => (int)value.Value!)] : [];

    /// <summary>
    /// An argument that was not set gives null. Arrays cannot be read this way, as Value throws for
    /// them.
    /// </summary>
    public static object? Named(this AttributeData? attribute, string name) =>
        attribute?.NamedArguments.FirstOrDefault(argument => argument.Key == name).Value.Value;
}
