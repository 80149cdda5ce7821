using System.Collections.Concurrent;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Plays sounds on the system's device. They are decoded on a thread of their own, so that music goes on while the
/// program loads. Without a device everything is dropped.
/// </summary>
public sealed class SoundPlayer : ISoundOutput, IDisposable
{
    /// <summary>A decoded piece lasts 46 ms, several times as long as the thread sleeps.</summary>
    const int FramesInPiece = 2048, MillisecondsOfSleep = 10;

    /// <summary>How far two playings of the same blow may lie apart: half a tone.</summary>
    const float Variety = 0.06f;

    readonly ConcurrentQueue<Action> orders = new();
    readonly Dictionary<SoundSource, Voice> voices = [];
    readonly Thread thread;
    readonly PeakLimiter limiter = new();
    volatile bool isEnding, isSilent;

    public SoundPlayer()
    {
        thread = new(Run) { Name = "Sound", IsBackground = true };
        thread.Start();
    }

    public void Play(SoundSource source, SoundClip clip, bool loops, float volume) =>
        Order(() => Begin(source, clip, loops, volume, source.Varies ? 1 + Variety * (Random.Shared.NextSingle() - 0.5f) : 1));

    public void SetVolume(SoundSource source, float volume) => Order(() =>
    {
        if (voices.TryGetValue(source, out var voice)) voice.SetVolume(volume);
    });

    public void Stop(SoundSource source) => Order(() => Silence(source));

    public void Dispose()
    {
        isEnding = true;
        thread.Join();
    }

    void Order(Action order)
    {
        if (!isSilent) orders.Enqueue(order);
    }

    void Run()
    {
        AlsaMessages.Hide();
        Raylib.InitAudioDevice();
        isSilent = !Raylib.IsAudioDeviceReady();
        Raylib.SetAudioStreamBufferSizeDefault(FramesInPiece);
        if (!isSilent) Raylib.AttachAudioMixedProcessor(Limit);
        while (!isEnding && !isSilent)
        {
            while (orders.TryDequeue(out var order)) order();
            foreach (var (source, voice) in voices)
                if (!voice.GoesOn()) Silence(source);
            Thread.Sleep(MillisecondsOfSleep);
        }
        foreach (var source in voices.Keys) Silence(source);
        if (!isSilent) Raylib.CloseAudioDevice();
    }

    /// <summary>Keeps the samples from crackling. Runs on the device's own thread.</summary>
    void Limit(Span<float> samples) => limiter.Process(samples);

    void Begin(SoundSource source, SoundClip clip, bool loops, float volume, float pitch)
    {
        Silence(source);
        try { voices[source] = new(clip, loops, volume, pitch, FramesInPiece); }
        catch (InvalidDataException e) { Log.Failure(e, $"Playing {clip.Name}"); }
    }

    void Silence(SoundSource source)
    {
        if (voices.Remove(source, out var voice)) voice.Dispose();
    }
}
