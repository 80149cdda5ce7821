using System.Collections.Concurrent;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Plays sounds on the system's device. They are decoded on a thread of their own, so that music goes on while the
/// program loads. Without a device it only remembers what loops.
/// </summary>
public sealed class SoundPlayer : ISoundOutput, IDisposable
{
    /// <summary>A decoded piece lasts 46 ms, several times as long as the thread sleeps.</summary>
    const int FramesInPiece = 2048, MillisecondsOfSleep = 10;

    /// <summary>How long it sleeps while there is no device.</summary>
    const int MillisecondsOfSilence = 100;

    /// <summary>How far two playings of the same blow may lie apart: half a tone.</summary>
    const float Variety = 0.06f;

    readonly ConcurrentQueue<Action> orders = new();
    readonly Dictionary<SoundSource, Voice> voices = [];
    readonly Thread thread;
    readonly PeakLimiter limiter = new();
    volatile bool isEnding;
    bool isHeard;

    public SoundPlayer()
    {
        thread = new(Run) { Name = "Sound", IsBackground = true };
        thread.Start();
    }

    public void Play(SoundSource source, SoundClip clip, bool loops, float volume) =>
        orders.Enqueue(() => Begin(source, clip, loops, volume, source.Varies ? 1 + Variety * (Random.Shared.NextSingle() - 0.5f) : 1));

    public void SetVolume(SoundSource source, float volume) => orders.Enqueue(() =>
    {
        if (voices.TryGetValue(source, out var voice)) voice.SetVolume(volume);
    });

    public void Stop(SoundSource source) => orders.Enqueue(() => Silence(source));

    /// <summary>Ends even when the device does not: a sound server may be there and never answer.</summary>
    public void Dispose()
    {
        isEnding = true;
        thread.Join(TimeSpan.FromSeconds(1));
    }

    void Run()
    {
        AlsaMessages.Hide();
        Raylib.SetAudioStreamBufferSizeDefault(FramesInPiece);
        using var device = new SoundDevice(limiter.Process);
        for (; !isEnding; Thread.Sleep(isHeard ? MillisecondsOfSleep : MillisecondsOfSilence))
        {
            isHeard = device.IsOpen;
            while (orders.TryDequeue(out var order)) order();
            if (!isHeard) continue;
            foreach (var (source, voice) in voices)
                if (!voice.GoesOn()) Silence(source);
            if (!device.GoesOn()) Replace(device);
        }
        foreach (var source in voices.Keys) Silence(source);
    }

    /// <summary>What loops goes on when there is a device again; all else has passed by then.</summary>
    void Replace(SoundDevice device)
    {
        Log.Detail("The sound device has gone");
        foreach (var (source, voice) in voices)
            if (voice.Loops) voice.Pause();
            else Silence(source);
        device.OpenAnew();
    }

    void Begin(SoundSource source, SoundClip clip, bool loops, float volume, float pitch)
    {
        Silence(source);
        if (!loops && !isHeard) return;
        try { voices[source] = new(clip, loops, volume, pitch, FramesInPiece); }
        catch (InvalidDataException e) { Log.Failure(e, $"Playing {clip.Name}"); }
    }

    void Silence(SoundSource source)
    {
        if (voices.Remove(source, out var voice)) voice.Dispose();
    }
}
