using System.Buffers.Binary;

namespace Vantor.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>A loudspeaker that writes down what it is told.</summary>
    sealed class Diary : ISoundOutput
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
    }

    readonly Diary output = new();
    readonly TestHost host;
    readonly SoundSource source;

    public SoundTests()
    {
        host = new(sound: output);
        source = new SceneObject("sound").Add<SoundSource>();
    }

    public void Dispose() => host.Dispose();

    /// <summary>The two places of an Ogg Vorbis file that tell its length: the header and the last page.</summary>
    static SoundClip Clip(string name, float seconds, int rate = 44100)
    {
        var file = new byte[200];
        "OggS"u8.CopyTo(file);
        "\u0001vorbis"u8.CopyTo(file.AsSpan(28));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), rate);
        "OggS"u8.CopyTo(file.AsSpan(100));
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(106), (long)(seconds * rate));
        return new(file) { Name = name };
    }

    [Fact]
    public void A_source_is_busy_for_as_long_as_its_clip_lasts()
    {
        source.Play();
        Assert.False(source.IsPlaying);

        source.Clip = Clip("step", 0.5f);
        Assert.False(source.IsPlaying);
        source.Play();
        host.Step(14);
        Assert.True(source.IsPlaying);
        host.Step(2);
        Assert.False(source.IsPlaying);

        source.Play();
        host.Step(1, seconds: 60);                  // the sound goes on while the program loads
        Assert.False(source.IsPlaying);
        Assert.Throws<InvalidDataException>(() => new SoundClip("RIFF"u8.ToArray()));
    }

    [Fact]
    public void Music_plays_until_it_is_stopped_replaced_or_hidden()
    {
        source.Clip = Clip("town", 1);
        source.Loops = true;
        source.Volume = 7;
        source.Play();
        host.Step(100);
        source.Volume = 0.5f;
        source.Volume = 0.5f;
        Assert.True(source.IsPlaying);
        source.Clip = Clip("field", 1);
        Assert.False(source.IsPlaying);
        Assert.Equal("play town at 1 for ever, volume 0.5, stop", output.Read());

        source.Play();
        source.Object.Hide();
        source.Play();
        Assert.False(source.IsPlaying);
        Assert.Equal("play field at 0.5 for ever, stop", output.Read());
    }
}
