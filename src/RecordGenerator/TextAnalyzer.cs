/*
 * Reports an error for each constant text number that is passed to a marked int parameter but is
 * not in the list of known numbers. When a compilation starts, the list is loaded once into a set;
 * then every argument in the code is checked against it. Checks may run at the same time, so the
 * set is only read after it is filled, and the remembered parameters are kept in a concurrent
 * dictionary.
 */
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Globalization;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantor.RecordGenerator;

/// <summary>
/// Proves that each text which code names by its number exists: wherever a constant meets a parameter that is marked as
/// the number of one.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TextAnalyzer : DiagnosticAnalyzer
{
    /// <summary>The file with a line for each text. The project makes it from the tables.</summary>
    const string Numbers = "text-numbers.txt";

    static readonly DiagnosticDescriptor missing = new("VANTOR2", "A text is missing",
        "No file in content/texts has the text {0}", "Vantor", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [missing];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            // Without the list nothing is registered, so such a project gets no errors rather than
            // one for each text.
            if (start.Options.AdditionalFiles.FirstOrDefault(static file =>
                Path.GetFileName(file.Path) == Numbers)?.GetText() is not { } list)
                return;
            // A line must hold digits and nothing else: "12" is known as 12, while "-12" or "12 "
            // becomes 0. A 0 in the set does no harm, because only numbers above 0 are looked up.
            var known = new HashSet<int>(list.Lines.Select(static line =>
                int.TryParse(line.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0));
            // Remembers for each parameter whether it is marked, so its attributes are not
            // searched again at every call.
            var marked = new ConcurrentDictionary<IParameterSymbol, bool>(SymbolEqualityComparer.Default);
            start.RegisterOperationAction(argument => Check(argument, known, marked), OperationKind.Argument);
        });
    }

    static void Check(OperationAnalysisContext context, HashSet<int> known, ConcurrentDictionary<IParameterSymbol, bool> marked)
    {
        var argument = (IArgumentOperation)context.Operation;
        if (argument.Parameter is not { Type.SpecialType: SpecialType.System_Int32 } parameter) return;
        // A parameter of a constructed generic method is traced to its definition, so all
        // constructions share one entry.
        if (!marked.GetOrAdd(parameter.OriginalDefinition, IsMarked)) return;
        // Each branch is judged alone. If 12 is missing, flag ? 12 : 0 gives one error, placed at
        // the 12. Values that are not constant pass unchecked.
        foreach (var choice in argument.Value.Choices())
            if (choice.ConstantValue is { HasValue: true, Value: int number } && number > 0 && !known.Contains(number))
                context.ReportDiagnostic(Diagnostic.Create(missing, choice.Syntax.GetLocation(), number));
    }

    /// <summary>
    /// Compares the class name without its namespace, so the attribute may be declared anywhere.
    /// </summary>
    static bool IsMarked(IParameterSymbol parameter) =>
        parameter.GetAttributes().Any(static one => one.AttributeClass?.Name == "TextIdAttribute");
}
