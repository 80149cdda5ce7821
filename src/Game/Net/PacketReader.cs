using System.Buffers.Binary;
using System.Text;

namespace Vantor.Game;

/// <summary>
/// Reads the fields of a packet one after the other. They are little-endian and packed without gaps. A packet that ends
/// too early is an <see cref="InvalidDataException"/>.
/// </summary>
public ref struct PacketReader(ReadOnlySpan<byte> content, Encoding encoding)
{
    readonly ReadOnlySpan<byte> content = content;

    /// <summary>Offset of the next field.</summary>
    public int Position { get; private set; }

    public readonly int Remaining => content.Length - Position;

    /// <summary>The next number, which stays to be read.</summary>
    public readonly int NextInt => BinaryPrimitives.ReadInt32LittleEndian(Next(4));

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    /// <summary>Reads a fraction; 0 for what is no finite number: it would spread to everything that is reckoned with it.</summary>
    public float Float() => BinaryPrimitives.ReadSingleLittleEndian(Take(4)) is var number && float.IsFinite(number) ? number : 0;

    public bool Bool() => Take(1)[0] != 0;

    public Vector3 Vector() => new(Float(), Float(), Float());

    /// <summary>Reads a text in a field of fixed width: up to its first zero, or the whole field.</summary>
    public string Text(int width) => Decode(Take(width), encoding);

    public string Utf8Text(int width) => Decode(Take(width), Encodings.Utf8);

    /// <summary>Reads a text of 16-bit units; zero bytes that are half of one do not end it.</summary>
    public string WideText(int width)
    {
        var field = Take(width);
        var end = 0;
        while (end + 1 < field.Length && (field[end] | field[end + 1]) != 0) end += 2;
        return Encodings.Utf16.GetString(field[..end]);
    }

    public ReadOnlySpan<byte> Take(int bytes)
    {
        var taken = Next(bytes);
        Position += bytes;
        return taken;
    }

    readonly ReadOnlySpan<byte> Next(int bytes) =>
        bytes <= Remaining ? content.Slice(Position, bytes) : throw new InvalidDataException("A packet is shorter than its fields");

    /// <summary>Decodes a text after cutting it: behind its end old bytes may lie, of which a broken letter would swallow the end.</summary>
    static string Decode(ReadOnlySpan<byte> field, Encoding encoding)
    {
        var end = field.IndexOf((byte)0);
        return encoding.GetString(end < 0 ? field : field[..end]);
    }
}
