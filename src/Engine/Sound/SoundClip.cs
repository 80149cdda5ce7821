using System.Buffers.Binary;

namespace Vantor.Engine;

/// <summary>A sound or a piece of music. It is decoded only while it is heard.</summary>
public sealed class SoundClip : Asset
{
    /// <param name="file">An Ogg Vorbis file.</param>
    public SoundClip(byte[] file)
    {
        File = file;
        Length = LengthOf(file);
    }

    public byte[] File { get; }

    /// <summary>Length in seconds.</summary>
    public float Length { get; }

    /// <summary>Seconds that a sound lasts. The first page names the samples per second, the last one the number of them until its end.</summary>
    static float LengthOf(ReadOnlySpan<byte> file)
    {
        var first = file.IndexOf("\u0001vorbis"u8);
        var last = file.LastIndexOf("OggS"u8);
        if (first < 0 || last < 0 || file.Length < Math.Max(first + 16, last + 14))
            throw new InvalidDataException("A sound is no Ogg Vorbis file");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file[(first + 12)..]);
        var samples = BinaryPrimitives.ReadInt64LittleEndian(file[(last + 6)..]);
        return rate > 0 && samples >= 0 && samples / rate < LongestClip ? (float)samples / rate
            : throw new InvalidDataException("A sound has an impossible length");
    }

    const int LongestClip = 3600;
}
