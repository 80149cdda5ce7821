/*
 * Checks how long a source counts as playing, which commands reach the loudspeaker, and how the
 * limiter tames loud samples. The host gets a recording output, whose Read returns the commands so
 * far and clears them, so each comparison covers what happened since the last one. The limiter
 * test needs no source and works on bare samples.
 */
namespace Vantor.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    readonly TestSound output = new();
    readonly TestHost host;
    readonly SoundSource source;

    public SoundTests()
    {
        host = new(sound: output);
        source = new SceneObject("sound").Add<SoundSource>();
    }

    public void Dispose() => host.Dispose();

    static SoundClip Clip(string name, float seconds) => new(TestSound.File(seconds)) { Name = name };

    [Fact]
    public void A_source_is_busy_for_as_long_as_its_clip_lasts()
    {
        source.Play();
        Assert.False(source.IsPlaying);

        source.Clip = Clip("step", 0.5f);
        Assert.False(source.IsPlaying);
        source.Play();
        // Half a second has to end after frame 14 and by frame 16, so these counts hang on
        // FrameClock.FramesPerSecond.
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
        // The 7 was brought down to 1. Setting 0.5 twice may send one command, not two.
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

    [Fact]
    public void Too_much_at_once_is_turned_down_and_nothing_is_cut_off()
    {
        var limiter = new PeakLimiter();
        var samples = new float[44100 * 2];
        // One second in stereo; i / 2 gives both channels the same value. The peak climbs from 0.5
        // to 2.6 within 400 samples after 20000 and is back at 0.5 by 30000.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (0.5f + 2.1f * Math.Clamp(Math.Min(i - 20000, 30000 - i) / 400f, 0, 1)) * MathF.Sin(i / 2 * 0.05f);
        var before = samples.ToArray();
        // The first cut falls into the loud stretch, so the limiter must carry its state from call
        // to call.
        foreach (var piece in new[] { 0..20500, 20500..40000, 40000..88200 }) limiter.Process(samples.AsSpan(piece));

        Assert.InRange(samples.Max(MathF.Abs), 0.9f, 0.98f);
        Assert.Equal(before[1000..9000], samples[1192..9192]);                   // what is soft only comes a little later
        // Skipping 2 compares neighbours of one channel. Untamed, the sine would step by up to 2.6
        // * 0.05 = 0.13; a click would also break the bound.
        Assert.InRange(samples.Zip(samples.Skip(2), static (one, next) => MathF.Abs(next - one)).Max(), 0, 0.08f);
        Assert.InRange(samples[80000..].Max(), 0.45f, 0.51f);
    }
}
