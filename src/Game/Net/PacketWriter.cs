using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Vantor.Game;

/// <summary>Writes the fields of a packet one after the other, as <see cref="PacketReader"/> reads them.</summary>
public sealed class PacketWriter(Encoding encoding)
{
    readonly ArrayBufferWriter<byte> content = new(256);

    public ReadOnlySpan<byte> Written => content.WrittenSpan;

    public void Clear() => content.ResetWrittenCount();

    public void Int(int value)
    {
        BinaryPrimitives.WriteInt32LittleEndian(content.GetSpan(4), value);
        content.Advance(4);
    }

    public void Float(float value)
    {
        BinaryPrimitives.WriteSingleLittleEndian(content.GetSpan(4), value);
        content.Advance(4);
    }

    /// <summary>A text in a field of fixed width. What does not fit is cut, in the middle of a character if need be.</summary>
    public void Text(string value, int width) => Text(value, width, encoding);

    public void WideText(string value, int width) => Text(value, width, Encoding.Unicode);

    void Text(string value, int width, Encoding encoding)
    {
        var field = content.GetSpan(width)[..width];
        field.Clear();
        var bytes = encoding.GetBytes(value);
        bytes.AsSpan(0, Math.Min(bytes.Length, width)).CopyTo(field);
        content.Advance(width);
    }
}
