using System.Buffers.Binary;

namespace Vantor.Engine.Tests;

/// <summary>A loudspeaker that writes down what it is told.</summary>
public sealed class TestSound : ISoundOutput
{
    readonly List<string> lines = [];

    public void Play(SoundSource source, SoundClip clip, bool loops, float volume) =>
        lines.Add($"play {clip.Name} at {volume}{(loops ? " for ever" : "")}");

    public void SetVolume(SoundSource source, float volume) => lines.Add($"volume {volume}");

    public void Stop(SoundSource source) => lines.Add("stop");

    public string Read()
    {
        var text = string.Join(", ", lines);
        lines.Clear();
        return text;
    }

    /// <summary>The two places of an Ogg Vorbis file that tell its length: the header and the last page.</summary>
    public static byte[] File(float seconds, int rate = 44100)
    {
        var file = new byte[200];
        "OggS"u8.CopyTo(file);
        "\u0001vorbis"u8.CopyTo(file.AsSpan(28));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), rate);
        "OggS"u8.CopyTo(file.AsSpan(100));
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(106), (long)(seconds * rate));
        return file;
    }
}
