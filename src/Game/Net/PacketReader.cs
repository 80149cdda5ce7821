using System.Buffers.Binary;
using System.Text;

namespace Vantor.Game;

/// <summary>Reads the fields of a packet one after the other. They are little-endian and packed without gaps.</summary>
public ref struct PacketReader(ReadOnlySpan<byte> content, Encoding encoding)
{
    readonly ReadOnlySpan<byte> content = content;

    /// <summary>Offset of the next field.</summary>
    public int Position { get; private set; }

    public readonly int Remaining => content.Length - Position;

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public float Float() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    /// <summary>A text in a field of fixed width: up to its first zero, or the whole field.</summary>
    public string Text(int width) => Decode(Take(width), encoding);

    public string WideText(int width) => Decode(Take(width), Encoding.Unicode);

    public ReadOnlySpan<byte> Take(int bytes)
    {
        var taken = content.Slice(Position, bytes);
        Position += bytes;
        return taken;
    }

    /// <summary>Cuts after decoding: a zero byte can also be half of a 16-bit unit.</summary>
    static string Decode(ReadOnlySpan<byte> field, Encoding encoding)
    {
        Span<char> characters = stackalloc char[field.Length];
        characters = characters[..encoding.GetChars(field, characters)];
        var end = characters.IndexOf('\0');
        return (end < 0 ? characters : characters[..end]).ToString();
    }
}
