/*
 * Finds the types marked as requests or replies and generates their code in two stages. Each type
 * gives one source through a new MessageWriter; then the collected replies give the switch from an
 * opcode to a Take method, and requests and replies together give the Protocol lists. The results
 * depend on each other: Dispatch calls the Take methods, and Protocol uses the Declaration and
 * Size members, that MessageWriter writes. Text and numbers pass between the stages rather than
 * symbols, so unchanged results compare equal and later steps can be skipped.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantor.RecordGenerator;

/// <summary>
/// Writes what follows from the declarations of requests and replies: how both ends read and write them, the way from a
/// packet to its handler, and a list of them all.
/// </summary>
[Generator]
public sealed class MessageGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var requests = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Vantor.Game.RequestAttribute",
            static (_, _) => true,
            static (found, _) => (found.TargetSymbol.Name, Text: Writer(found).WriteRequest(Space(found))));
        // The type's name alone names the source, and a generator may add a name only once, so
        // requests and replies must differ in name even across namespaces.
        context.RegisterSourceOutput(requests, static (output, request) => output.AddSource(request.Name + ".g.cs", request.Text));

        var replies = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Vantor.Game.ReplyAttribute",
            static (_, _) => true,
            static (found, _) =>
                (found.TargetSymbol.Name, Text: Writer(found).WriteReply(Space(found)), Opcode: Opcode(found), Sorts: Sorts(found)));
        context.RegisterSourceOutput(replies, static (output, reply) => output.AddSource(reply.Name + ".g.cs", reply.Text));

        // Only the names go on to Protocol, so an edit to a request's fields changes its own
        // source and leaves the lists alone.
        var requestNames = requests.Select(static (request, _) => request.Name).Collect();
        var replyPlaces = replies.Select(static (reply, _) => (reply.Name, reply.Opcode, reply.Sorts)).Collect();
        // This runs for an empty collection too; the switch then has nothing but its default.
        context.RegisterSourceOutput(replyPlaces, static (output, places) => output.AddSource("S02_NETWORK_OBJECT.Dispatch.g.cs", Dispatch(places)));
        context.RegisterSourceOutput(requestNames.Combine(replyPlaces), static (output, all) =>
            output.AddSource("Protocol.g.cs", Protocol(all.Left, all.Right.Select(static reply => reply.Name))));
    }

    static MessageWriter Writer(GeneratorAttributeSyntaxContext found) =>
        new(found.TargetSymbol.Name, found.Attributes[0], RecordField.Of((INamedTypeSymbol)found.TargetSymbol));

    static string Space(GeneratorAttributeSyntaxContext found) => found.TargetSymbol.ContainingNamespace.ToDisplayString();

    static int Opcode(GeneratorAttributeSyntaxContext found) => (int)found.Attributes[0].ConstructorArguments[0].Value!;

    /// <summary>The cases of the first field, or nothing. They are text because that compares by its content.</summary>
    static string Sorts(GeneratorAttributeSyntaxContext found) =>
        found.Attributes[0].NamedArguments.FirstOrDefault(static argument =>
            argument.Key == "Sorts").Value is { Kind: TypedConstantKind.Array } sorts
            ? string.Join(" or ", sorts.Values.Select(static sort => sort.Value))
            : "";

    /// <summary>
    /// Groups replies by opcode and, where Sorts is empty, also by name. Say A has sorts 1 or 2 and
    /// B has sort 3, both with opcode 7: they share one case 7 with an inner switch. A reply C with
    /// opcode 7 and no sorts would add a second case 7, which does not compile.
    /// </summary>
    static string Dispatch(ImmutableArray<(string Name, int Opcode, string Sorts)> replies)
    {
        var text = new SourceText();
        text.Begin("Vantor.Game");
        text.Line(0, "partial class S02_NETWORK_OBJECT");
        text.Line(0, "{");
        text.Line(1, "/// <returns>Whether there is such a message.</returns>");
        text.Line(1, "bool Dispatch(int opcode, ref PacketReader packet)");
        text.Line(1, "{");
        text.Line(2, "switch (opcode)");
        text.Line(2, "{");
        // Only forms of one message share a case, so that the compiler refuses a number that two messages have.
        foreach (var messages in replies.GroupBy(static reply => (reply.Opcode, Alone: reply.Sorts == "" ? reply.Name : ""))
            .OrderBy(static messages => messages.Key.Opcode))
        {
            var (opcode, alone) = messages.Key;
            if (alone != "") text.Line(3, $"case {opcode}: Take{alone}(ref packet); return true;");
            else DispatchSorts(text, opcode, messages);
        }
        text.Line(3, "default: return false;");
        text.Line(2, "}");
        text.Line(1, "}");
        text.Line(0, "}");
        return text.ToString();
    }

    /// <summary>
    /// Chooses among the forms by the packet's next int: sorts "1 or 2" of A become the label case
    /// 1 or 2, followed by TakeA. The Take method reads the first field itself, so that int must
    /// still be in the packet. An int that no form lists calls nothing, yet Dispatch returns true
    /// because the opcode is known.
    /// </summary>
    static void DispatchSorts(SourceText text, int opcode, IEnumerable<(string Name, int Opcode, string Sorts)> forms)
    {
        text.Line(3, $"case {opcode}:");
        text.Line(4, "switch (packet.NextInt)");
        text.Line(4, "{");
        foreach (var (name, _, sorts) in forms) text.Line(5, $"case {sorts}: Take{name}(ref packet); break;");
        text.Line(4, "}");
        text.Line(4, "return true;");
    }

    static string Protocol(IEnumerable<string> requests, IEnumerable<string> replies)
    {
        var text = new SourceText();
        text.Begin("Vantor.Game");
        text.Line(0, "/// <summary>Every message that the program and its servers know, with its bytes on the wire.</summary>");
        text.Line(0, "public static class Protocol");
        text.Line(0, "{");
        List("RequestAttribute", "Requests", requests);
        text.Line(0, "");
        List("ReplyAttribute", "Replies", replies);
        text.Line(0, "}");
        return text.ToString();

        // Writes one list property. Without names the brackets stay empty, which is still a valid
        // collection.
        void List(string attribute, string title, IEnumerable<string> names)
        {
            text.Line(1, $"public static global::System.Collections.Generic.IReadOnlyList<(global::System.Type Message, {attribute} Declaration, int Size)> {title} {{ get; }} =");
            text.Line(1, "[");
            foreach (var name in names) text.Line(2, $"(typeof({name}), {name}.Declaration, {name}.Size),");
            text.Line(1, "];");
        }
    }
}
