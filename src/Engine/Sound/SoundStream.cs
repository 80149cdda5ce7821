using NVorbis;

namespace Vantor.Engine;

/// <summary>Decodes a clip piece by piece while it is heard.</summary>
/// <exception cref="InvalidDataException">The clip is damaged from its beginning. Later damage is a short silence.</exception>
public sealed class SoundStream(SoundClip clip, bool loops) : IDisposable
{
    VorbisReader reader = Open(clip);

    public int Channels => reader.Channels;
    public int SampleRate => reader.SampleRate;

    /// <summary>Gives the next samples, those of all channels in turn.</summary>
    /// <returns>How many there are; fewer than there is room for when the clip has ended.</returns>
    public int Read(Span<float> samples)
    {
        var read = Fill(samples);
        while (loops && read < samples.Length)
        {
            reader.Dispose();
            reader = Open(clip);
            if (Fill(samples[read..]) is > 0 and var more) read += more;
            else break;                                               // there is nothing in it
        }
        return read;
    }

    int Fill(Span<float> samples)
    {
        var filled = 0;
        while (filled < samples.Length && reader.ReadSamples(samples[filled..]) is > 0 and var count) filled += count;
        return filled;
    }

    static VorbisReader Open(SoundClip clip)
    {
        try { return new(new MemoryStream(clip.File)); }
        catch (ArgumentException e) { throw new InvalidDataException($"The sound {clip.Name} is damaged", e); }
    }

    public void Dispose() => reader.Dispose();
}
