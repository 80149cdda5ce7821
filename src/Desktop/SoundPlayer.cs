using System.Collections.Concurrent;
using NVorbis;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Plays sounds on the system's device. A thread of its own decodes them piece by piece, so that music goes on while the
/// program loads. Without a device it drops everything.
/// </summary>
public sealed unsafe class SoundPlayer : ISoundOutput, IDisposable
{
    /// <summary>At 44,100 frames a second a piece lasts 46 ms, several times as long as the thread sleeps.</summary>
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
            foreach (var (source, voice) in voices) Feed(source, voice);
            Thread.Sleep(MillisecondsOfSleep);
        }
        foreach (var source in voices.Keys) Silence(source);
        if (!isSilent) Raylib.CloseAudioDevice();
    }

    void Begin(SoundSource source, SoundClip clip, bool loops, float volume)
    {
        Silence(source);
        try { voices[source] = new(clip, loops, volume); }
        catch (Exception e) { Log.Failure(e, $"Playing {clip}"); }
    }

    void Feed(SoundSource source, Voice voice)
    {
        try
        {
            voice.Feed();
            if (!voice.IsOver) return;
        }
        catch (Exception e) { Log.Failure(e, "Playing a sound"); }
        Silence(source);
    }

    void Silence(SoundSource source)
    {
        if (voices.Remove(source, out var voice)) voice.Dispose();
    }

    /// <summary>A clip that is heard, on its way from the decoder to the device.</summary>
    sealed class Voice : IDisposable
    {
        readonly VorbisReader clip;
        readonly bool loops;
        readonly AudioStream stream;
        readonly float[] piece;
        int silentPieces;

        public Voice(SoundClip clip, bool loops, float volume)
        {
            this.clip = new(new MemoryStream(clip.File));
            this.loops = loops;
            piece = new float[FramesInPiece * this.clip.Channels];
            stream = Raylib.LoadAudioStream((uint)this.clip.SampleRate, 8 * sizeof(float), (uint)this.clip.Channels);
            SetVolume(volume);
            Feed();
            Raylib.PlayAudioStream(stream);
        }

        /// <summary>The device holds two pieces, so the last one was heard when two silent ones followed.</summary>
        public bool IsOver => silentPieces > 2;

        public void SetVolume(float volume) => Raylib.SetAudioStreamVolume(stream, volume);

        public void Feed()
        {
            while (Raylib.IsAudioStreamProcessed(stream) && !IsOver)
            {
                if (!Decode()) silentPieces++;
                fixed (float* samples = piece) Raylib.UpdateAudioStream(stream, samples, FramesInPiece);
            }
        }

        /// <summary>Fills the next piece, with silence after the end.</summary>
        bool Decode()
        {
            var filled = 0;
            while (filled < piece.Length)
            {
                var count = clip.ReadSamples(piece, filled, piece.Length - filled);
                filled += count;
                if (count > 0) continue;
                if (!loops || clip.SamplePosition == 0) break;
                clip.SamplePosition = 0;
            }
            Array.Clear(piece, filled, piece.Length - filled);
            return filled > 0;
        }

        public void Dispose()
        {
            Raylib.UnloadAudioStream(stream);
            clip.Dispose();
        }
    }
}
