using System.Buffers.Binary;
using System.Text;

namespace Vantor.Game;

/// <summary>Writes the fields of a packet one after the other, as <see cref="PacketReader"/> reads them.</summary>
public sealed class PacketWriter(Encoding encoding, int capacity = 256)
{
    byte[] content = new byte[capacity];
    int length;

    public ReadOnlySpan<byte> Written => content.AsSpan(0, length);

    /// <summary>Begins anew. Nothing of what was written stays in memory: some of it is secret.</summary>
    public void Clear()
    {
        content.AsSpan(0, length).Clear();
        length = 0;
    }

    public void Int(int value) => BinaryPrimitives.WriteInt32LittleEndian(Add(4), value);

    public void Float(float value) => BinaryPrimitives.WriteSingleLittleEndian(Add(4), value);

    public void Bool(bool value) => Add(1)[0] = value ? (byte)1 : (byte)0;

    public void Vector(Vector3 value)
    {
        Float(value.X);
        Float(value.Y);
        Float(value.Z);
    }

    /// <summary>Writes a text into a field of fixed width. What does not fit is cut, in the middle of a character if need be.</summary>
    public void Text(string? value, int width) => Text(value, width, encoding);

    public void Utf8Text(string? value, int width) => Text(value, width, Encodings.Utf8);

    public void WideText(string? value, int width) => Text(value, width, Encodings.Utf16);

    public void Empty(int bytes) => Add(bytes);

    /// <summary>Writes a whole request: its number and its fields.</summary>
    public void Request<T>(in T request) where T : struct, IRequest
    {
        Int(T.Declaration.Opcode);
        request.Write(this);
    }

    /// <summary>Writes a whole reply: its length, its number and its fields.</summary>
    public void Reply<T>(in T reply) where T : struct, IReply
    {
        var start = length;
        Int(0);
        Int(T.Declaration.Opcode);
        reply.Write(this);
        BinaryPrimitives.WriteInt32LittleEndian(content.AsSpan(start), length - start);
    }

    void Text(string? value, int width, Encoding encoding)
    {
        var field = Add(width);
        if (string.IsNullOrEmpty(value)) return;
        var start = value.AsSpan(0, Math.Min(value.Length, width + 1));          // a character takes a byte or more
        if (encoding.TryGetBytes(start, field, out _)) return;
        encoding.GetBytes(start.ToArray()).AsSpan(0, width).CopyTo(field);
    }

    /// <summary>Makes room for a field, which is all zeros.</summary>
    Span<byte> Add(int bytes)
    {
        if (length + bytes > content.Length) Array.Resize(ref content, Math.Max(length + bytes, content.Length * 2));
        length += bytes;
        return content.AsSpan(length - bytes, bytes);
    }
}
