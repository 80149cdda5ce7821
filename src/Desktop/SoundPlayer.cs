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

    readonly ConcurrentQueue<Action> orders = new();
    readonly Dictionary<SoundSource, Voice> voices = [];
    readonly Thread thread;
    volatile bool isEnding, isSilent;

    public SoundPlayer()
    {
        thread = new(Run) { Name = "Sound", IsBackground = true };
        thread.Start();
    }

    public void Play(SoundSource source, SoundClip clip, bool loops, float volume) =>
        Order(() => Begin(source, clip, loops, volume));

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

    void Begin(SoundSource source, SoundClip clip, bool loops, float volume)
    {
        Silence(source);
        try { voices[source] = new(clip, loops, volume, FramesInPiece); }
        catch (InvalidDataException e) { Log.Failure(e, $"Playing {clip.Name}"); }
    }

    void Silence(SoundSource source)
    {
        if (voices.Remove(source, out var voice)) voice.Dispose();
    }
}
