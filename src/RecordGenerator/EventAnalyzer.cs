/*
 * Reports a compile error wherever a call on the event bus uses other types than its event is
 * declared to carry. For each invocation, Check asks FormOf for the type names the call is about,
 * then compares them with what Carried reads from the attributes of each BCMsgID field found among
 * the arguments. Both sides are arrays of display names, so count, order and spelling must all
 * agree.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantor.RecordGenerator;

/// <summary>
/// Compares every broadcast and every listener with what the event carries. A listener of another form would hear nothing,
/// and nobody would notice.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class EventAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor wrongForm = new("VANTOR1", "An event carries something else",
        "{0} carries {1}, not {2}", "Vantor", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [wrongForm];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(Check, OperationKind.Invocation);
    }

    static void Check(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        // A null form means the call is not compared at all, while an empty one means it carries
        // nothing and is still checked.
        if (call.Arguments.Length == 0 || FormOf(call) is not { } form) return;
        foreach (var named in call.Arguments.SelectMany(static one => one.Value.Choices()).OfType<IFieldReferenceOperation>())
        {
            if (named.Field.ContainingType.Name != "BCMsgID") continue;
            var carried = Carried(named.Field);
            // Several attributes on one event are alternatives, so matching one is enough. With a
            // single CarriesAttribute<int>, a broadcast of string reports "(int), not (string)".
            if (carried.Any(form.SequenceEqual)) continue;
            context.ReportDiagnostic(Diagnostic.Create(wrongForm, call.Syntax.GetLocation(),
                named.Field.Name, string.Join(" or ", carried.Select(Text)), Text(form)));
        }
    }

    /// <summary>The arguments that a call of the bus is about; null when it is none.</summary>
    static string[]? FormOf(IInvocationOperation call)
    {
        var (method, owner) = (call.TargetMethod, call.TargetMethod.ContainingType);
        // Here the types stand on the generic class, for the next two names on the method itself.
        if (owner.Name == "BroadCastMessenger" && method.Name is "AddListener" or "RemoveListener" or "Broadcast") return Names(owner.TypeArguments);
        if (method.Name is "Announce" or "TellIfDone") return Names(method.TypeArguments);
        if (method.Name != "Listen" || owner.Name != "Component" || call.Arguments.Length < 2) return null;
        return Target(call.Arguments[1].Value) is { } listener ? Names(listener.Parameters.Select(static parameter => parameter.Type)) : null;
    }

    /// <summary>
    /// Unwraps conversions and delegate creations until a method or lambda is reached. A listener
    /// held in a variable or field gives null, so its call goes unchecked.
    /// </summary>
    static IMethodSymbol? Target(IOperation listener) => listener switch
    {
        IConversionOperation conversion => Target(conversion.Operand),
        IDelegateCreationOperation creation => Target(creation.Target),
        IMethodReferenceOperation reference => reference.Method,
        IAnonymousFunctionOperation function => function.Symbol,
        _ => null,
    };

    static List<string[]> Carried(IFieldSymbol known)
    {
        var forms = known.GetAttributes().Where(static one => one.AttributeClass?.Name == "CarriesAttribute")
            .Select(static one => Names(one.AttributeClass!.TypeArguments)).ToList();
        // An event without the attribute has one form, the empty one; an empty list would match no
        // call, not even one without types.
        return forms.Count > 0 ? forms : [[]];
    }

    static string[] Names(IEnumerable<ITypeSymbol> types) => [.. types.Select(static type => type.ToDisplayString())];

    static string Text(string[] form) => form.Length == 0 ? "nothing" : $"({string.Join(", ", form)})";
}
