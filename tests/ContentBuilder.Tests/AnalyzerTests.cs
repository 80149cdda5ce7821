/*
 * Compiles small sources in memory and checks which of them are turned down. One test puts a
 * statement into a component class, makes sure that plain C# accepts it, and compares the messages
 * of EventAnalyzer and TextAnalyzer with the expected text. The other runs MessageGenerator over
 * two reply structs and looks for two compiler errors in the outcome. Both get their compilation
 * from Compile, which refers to the assemblies that the test process itself runs on.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;
using Vantor.RecordGenerator;

namespace Vantor.ContentBuilder.Tests;

/// <summary>What the compiler refuses in the game's own code.</summary>
public sealed class AnalyzerTests
{
    /// <summary>
    /// Gives the analyzers a list with the texts 7 and 8, so 9, 10 and 11 count as missing. The
    /// empty line between the two numbers is part of the input that must be coped with.
    /// </summary>
    sealed class TextList : AdditionalText
    {
        public override string Path => "obj/text-numbers.txt";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From("7\n\n8\n");
    }

    /// <summary>
    /// The .NET host hands over the paths of its assemblies as one string. They include those that
    /// this project refers to, which lets the sources use the game's own types.
    /// </summary>
    static readonly ImmutableArray<MetadataReference> references =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static path => MetadataReference.CreateFromFile(path))];

    /// <summary>
    /// A library needs no entry point; a program without Main would be an error of its own.
    /// </summary>
    static CSharpCompilation Compile(string source) => CSharpCompilation.Create("Kettle",
        [CSharpSyntaxTree.ParseText(source, cancellationToken: TestContext.Current.CancellationToken)], references,
        new(OutputKind.DynamicallyLinkedLibrary));

    /// <summary>
    /// An empty mistake demands silence. Numbers are judged after constants are worked out: Tea + 2
    /// is 7 + 2 = 9, which is missing. Both sides of a condition and the arms of a switch count, so
    /// one missing number among them is enough. The last row calls the Get of Kettle itself, whose
    /// number is no text.
    /// </summary>
    [Theory]
    [InlineData("BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD)", "")]
    [InlineData("BroadCastMessenger<int>.Broadcast(BCMsgID.UI_DEAD, 1)", "UI_DEAD carries nothing, not (int)")]
    [InlineData("BroadCastMessenger<int, int>.AddListener(BCMsgID.UI_CLICK_SKILL_INFO, Two)", "")]
    [InlineData("BroadCastMessenger.RemoveListener(BCMsgID.UI_CLICK_SKILL_INFO, None)", "UI_CLICK_SKILL_INFO carries (int, int), not nothing")]
    [InlineData("Listen(BCMsgID.UI_CLICK_SKILL_INFO, Two)", "")]
    [InlineData("Listen(BCMsgID.UI_DEAD, Two)", "UI_DEAD carries nothing, not (int, int)")]
    [InlineData("Listen(BCMsgID.UI_INVENTORY_UPDATE, None)", "")]
    [InlineData("Listen(BCMsgID.UI_INVENTORY_UPDATE, Two)", "UI_INVENTORY_UPDATE carries (int) or nothing, not (int, int)")]
    [InlineData("BroadCastMessenger.Broadcast(isHot ? BCMsgID.UI_DEAD : BCMsgID.UI_MARKET_LOCK)", "UI_MARKET_LOCK carries (bool), not nothing")]
    [InlineData("VynStringTable.Get(Tea)", "")]
    [InlineData("VynStringTable.Get(Tea + 2)", "No file in content/texts has the text 9")]
    [InlineData("VynStringTable.Get(isHot ? 8 : 10, 5)", "No file in content/texts has the text 10")]
    [InlineData("VynStringTable.Get(cups switch { 6 => 7, _ => 11 })", "No file in content/texts has the text 11")]
    [InlineData("Get(777777)", "")]
    public async Task A_slip_fails_the_build(string statement, string mistake)
    {
        var source = $$"""
            using Vantor.Game;

            class Kettle : Vantor.Engine.Component
            {
                const int Tea = 7;
                bool isHot;
                int cups;
                void Boil() { {{statement}}; }
                void None() { }
                void Two(int a, int b) { }
                void Get(int number) { }
            }
            """;
        var compilation = Compile(source);
        // A statement that C# refuses by itself would prove nothing about the analyzers. Warnings
        // may stay.
        Assert.DoesNotContain(compilation.GetDiagnostics(TestContext.Current.CancellationToken),
            static one => one.Severity == DiagnosticSeverity.Error);
        var found = await compilation.WithAnalyzers([new EventAnalyzer(), new TextAnalyzer()], new AnalyzerOptions([new TextList()]))
            .GetAnalyzerDiagnosticsAsync(TestContext.Current.CancellationToken);
        Assert.Equal(mistake, string.Join('\n', found.Select(static one => one.GetMessage())));
    }

    /// <summary>
    /// Tea has the number 85. Two replies may share it only if both list Sorts and the lists have
    /// nothing in common: [1, 2] goes with [3] but not with [2], nor with a reply without Sorts.
    /// </summary>
    [Theory]
    [InlineData("", 86, "", false)]
    [InlineData("", 85, "", true)]
    [InlineData(", Sorts = [1, 2]", 85, ", Sorts = [3]", false)]             // two forms of one message
    [InlineData(", Sorts = [1, 2]", 85, ", Sorts = [2]", true)]
    [InlineData(", Sorts = [1, 2]", 85, "", true)]
    public void A_reply_whose_number_is_taken_fails_the_build(string sorts, int number, string otherSorts, bool fails)
    {
        var source = $$"""
            namespace Vantor.Game;

            [Reply(85, "R_TEA"{{sorts}})] public partial struct Tea { public int Sort; }
            [Reply({{number}}, "R_POT"{{otherSorts}})] public partial struct Pot { public int Sort; }
            """;
        var compilation = Compile(source);
        CSharpGeneratorDriver.Create(new MessageGenerator())
            .RunGeneratorsAndUpdateCompilation(compilation, out var built, out _, TestContext.Current.CancellationToken);
        // The compiler reports CS0152 for two equal case labels in a switch and CS8120 for a case
        // that an earlier one covers already. A clash of numbers shows up as one of them in the
        // generated code.
        const string sameCase = "CS0152", unreachableCase = "CS8120";
        Assert.Equal(fails, built.GetDiagnostics(TestContext.Current.CancellationToken)
            .Any(static one => one is { Severity: DiagnosticSeverity.Error, Id: sameCase or unreachableCase }));
    }
}
