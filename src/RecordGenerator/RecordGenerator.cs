using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>
/// Writes what follows from a record's declaration: making its arrays, copying it, its size on the wire, reading and
/// writing it. So no second list of a record's fields exists that could fall behind.
/// </summary>
[Generator]
public sealed class RecordGenerator : IIncrementalGenerator
{
    const string RecordAttribute = "Vantor.Game.RecordAttribute";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var sources = context.SyntaxProvider.ForAttributeWithMetadataName(
            RecordAttribute,
            static (_, _) => true,
            static (found, _) => (found.TargetSymbol.Name, Text: Source((INamedTypeSymbol)found.TargetSymbol)));
        context.RegisterSourceOutput(sources, static (output, source) => output.AddSource(source.Name + ".g.cs", source.Text));
    }

    static string Source(INamedTypeSymbol record) =>
        new RecordWriter(record.Name, RecordField.Of(record)).Write(record.ContainingNamespace.ToDisplayString());
}
