using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>
/// Writes how a row of a static table is read, from its declaration. The content build reads the same declaration, so a
/// table's columns are listed nowhere else.
/// </summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    const string TableAttribute = "Vantor.Game.TableAttribute";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var sources = context.SyntaxProvider.ForAttributeWithMetadataName(
            TableAttribute,
            static (_, _) => true,
            static (found, _) => (found.TargetSymbol.Name, Text: Source((INamedTypeSymbol)found.TargetSymbol, found.Attributes[0])));
        context.RegisterSourceOutput(sources, static (output, source) => output.AddSource(source.Name + ".g.cs", source.Text));
    }

    static string Source(INamedTypeSymbol row, AttributeData table)
    {
        var fields = row.GetMembers().OfType<IFieldSymbol>()
            .Where(static field => !field.IsStatic && !field.IsConst)
            .Select(static field => new TableField(field))
            .ToList();
        return new TableWriter(row.ContainingNamespace.ToDisplayString(), row.Name, table, fields).Write();
    }
}
