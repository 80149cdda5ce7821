/*
 * Turns one message's attribute and fields into source text. WriteStruct makes the members that
 * requests and replies share, and WriteHandling adds the Take method through which Dispatch
 * reaches a reply's handler. The text is shared with a WireWriter, which adds the lines for single
 * fields, so the order of calls here is the order of the generated code. The size, the reading and
 * the writing must follow the same list of sent fields and the same unused bytes, or the two ends
 * disagree about the layout.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Vantor.RecordGenerator;

/// <summary>Writes the other half of a request or reply, and for a reply the way to its handler.</summary>
sealed class MessageWriter
{
    /// <summary>
    /// Header bytes count towards Size, but the generated Read and Write handle only what follows
    /// the header.
    /// </summary>
    const int RequestHeader = 4, ReplyHeader = 8;

    readonly SourceText text = new();
    readonly WireWriter wire;
    readonly string name;
    readonly AttributeData declaration;
    readonly IReadOnlyList<RecordField> fields;

    public MessageWriter(string name, AttributeData declaration, IReadOnlyList<RecordField> fields)
    {
        (this.name, this.declaration, this.fields) = (name, declaration, fields);
        wire = new(text, fields);
    }

    /// <summary>
    /// Counts four-byte places after the last field. They are skipped in reading and written empty;
    /// without the setting there are none.
    /// </summary>
    int Unused => (int?)declaration.Named("Unused") ?? 0;

    /// <summary>Whether a reply only says what came of a request, in a few numbers that tell nobody's secrets.</summary>
    bool IsPlainAnswer => declaration.Named("Frees") is int and not 0 && !fields.Any(static one => one.IsText || one.IsRecord || one.IsArray);

    public string WriteRequest(string space)
    {
        text.Begin(space);
        WriteStruct("IRequest", "RequestAttribute", RequestHeader);
        return text.ToString();
    }

    public string WriteReply(string space)
    {
        text.Begin(space);
        WriteStruct("IReply", "ReplyAttribute", ReplyHeader);
        text.Line(0, "");
        WriteHandling();
        return text.ToString();
    }

    /// <summary>
    /// Arrays are made by Initialize, which covers unsent fields too, while Read and Write go
    /// through the sent ones only.
    /// </summary>
    void WriteStruct(string kind, string attribute, int header)
    {
        text.Line(0, $"partial struct {name} : {kind}");
        text.Line(0, "{");
        text.Line(1, $"public static {attribute} Declaration {{ get; }} = new({Arguments()}) {{ {Settings()} }};");
        text.Line(0, "");
        // The size is written as a sum for the compiler to work out. A reply with one int field
        // and Unused = 2 gets 8 + 4 + 2 * 4, which is 20.
        text.Line(1, $"public const int Size = {header} + {wire.Size}{(Unused > 0 ? $" + {Unused} * 4" : "")};");
        text.Line(0, "");
        text.Line(1, $"static int {kind}.Size => Size;");
        text.Line(0, "");
        text.Line(1, "public void Initialize()");
        text.Line(1, "{");
        foreach (var field in fields) wire.Initialize(2, field);
        text.Line(1, "}");
        text.Line(0, "");
        text.Line(1, "public void Read(ref PacketReader packet)");
        text.Line(1, "{");
        foreach (var field in wire.Sent) wire.Read(2, field);
        if (Unused > 0) text.Line(2, $"packet.Take({Unused} * 4);");
        text.Line(1, "}");
        text.Line(0, "");
        text.Line(1, "public readonly void Write(PacketWriter packet)");
        text.Line(1, "{");
        foreach (var field in wire.Sent) wire.Write(2, field);
        if (Unused > 0) text.Line(2, $"packet.Empty({Unused} * 4);");
        text.Line(1, "}");
        text.Line(0, "}");
    }

    string Arguments() => string.Join(", ", declaration.ConstructorArguments.Select(static value => value.ToCSharpString()));

    string Settings() => string.Join(", ", declaration.NamedArguments.Select(static value => $"{value.Key} = {Value(value.Value)}"));

    /// <summary>
    /// ToCSharpString puts an array in braces, which cannot stand as a value in the initializer, so
    /// arrays are written in square brackets.
    /// </summary>
    static string Value(TypedConstant value) =>
        value.Kind == TypedConstantKind.Array ? $"[{string.Join(", ", value.Values.Select(static one => one.ToCSharpString()))}]"
            : value.ToCSharpString();

    /// <summary>Reads the whole message, frees what waited for it and calls the handler, where there is one.</summary>
    void WriteHandling()
    {
        // The handler is declared as a partial method without a body. If nobody implements it, the
        // compiler drops the call, but the message is still read and its locks are still freed.
        var handler = (string)declaration.ConstructorArguments[1].Value!;
        var isLate = declaration.Named("FreesLate") is true;
        text.Line(0, "partial class S02_NETWORK_OBJECT");
        text.Line(0, "{");
        text.Line(1, $"partial void {handler}(in {name} message);");
        text.Line(0, "");
        text.Line(1, $"void Take{name}(ref PacketReader packet)");
        text.Line(1, "{");
        // Note comes before the reading, so it gets the packet before this method has moved
        // through it.
        if (IsPlainAnswer) text.Line(2, $"Note(\"{handler}\", packet);");
        text.Line(2, $"var message = new {name}();");
        if (fields.Any(static field => field.IsScratch)) ReadWithScratch();
        else
        {
            // Read fills arrays and records in place, so they must exist first. Texts and numbers
            // are simply assigned and need no preparation.
            if (fields.Any(static field => field.IsArray || field.IsRecord)) text.Line(2, "message.Initialize();");
            text.Line(2, "message.Read(ref packet);");
        }
        // With FreesLate the locks last until the handler ends, and the finally block frees them
        // even if it throws. Otherwise they are freed first and the handler runs without them.
        if (isLate)
        {
            text.Line(2, $"try {{ {handler}(in message); }}");
            text.Line(2, "finally");
            text.Line(2, "{");
            WriteFreeing(3);
            text.Line(2, "}");
        }
        else
        {
            WriteFreeing(2);
            text.Line(2, $"{handler}(in message);");
        }
        text.Line(1, "}");
        text.Line(0, "}");
    }

    /// <summary>
    /// Replaces the generated Read where a field is marked Scratch, following the same order of
    /// sent fields. A scratch array is taken from a member of the class and filled by index,
    /// instead of being made for this message. Its loop runs over that array's own length, while
    /// Size counts SentRows, so the two must agree.
    /// </summary>
    void ReadWithScratch()
    {
        // These lines stand in S02_NETWORK_OBJECT and not in the struct, so field names need the
        // prefix.
        var outside = new WireWriter(text, fields, "message.");
        foreach (var field in wire.Sent)
        {
            if (!field.IsScratch)
            {
                if (field.IsArray || field.IsRecord) outside.Initialize(2, field);
                outside.Read(2, field);
            }
            else if (field.IsArray)
            {
                text.Line(2, $"message.{field.Name} = m{field.TypeName}_FOR_PACKET;");
                text.Line(2, $"for (var i = 0; i < message.{field.Name}.Length; i++) PACKET_TO_{field.TypeName}(ref packet, i);");
            }
            else text.Line(2, $"message.{field.Name} = PACKET_TO_{field.TypeName}(ref packet);");
        }
        // The struct's Read is not called on this path, so the unused bytes must be skipped here
        // as well.
        if (Unused > 0) text.Line(2, $"packet.Take({Unused} * 4);");
    }

    /// <summary>
    /// FreesIf guards only the freeing of locks, not EndWait. Frees = 3 with FreesIf = "Done" gives
    /// if (Done(in message)) Free((Locks)3); an enum argument arrives here as its underlying int.
    /// </summary>
    void WriteFreeing(int depth)
    {
        var condition = declaration.Named("FreesIf") is string method ? $"if ({method}(in message)) " : "";
        if (declaration.Named("Frees") is int locks and not 0) text.Line(depth, $"{condition}Free((Locks){locks});");
        if (declaration.Named("EndsWait") is true) text.Line(depth, "EndWait();");
    }
}
