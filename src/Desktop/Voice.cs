using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A clip that is heard. The program decodes it, as the sound library's own decoder trusts whatever a file says.</summary>
sealed unsafe class Voice : IDisposable
{
    /// <summary>The device holds two pieces: the one that plays and the next.</summary>
    const int PiecesHeld = 2;

    readonly SoundStream clip;
    readonly float pitch;
    readonly float[] piece;
    AudioStream stream;
    float volume;
    int piecesOfSilence;

    /// <param name="pitch">How much higher and quicker it is than the clip.</param>
    /// <param name="framesInPiece">How much is decoded at once, as the device was told.</param>
    /// <exception cref="InvalidDataException">The clip is damaged.</exception>
    public Voice(SoundClip clip, bool loops, float volume, float pitch, int framesInPiece)
    {
        (this.clip, Loops, this.volume, this.pitch) = (new(clip, loops), loops, volume, pitch);
        piece = new float[framesInPiece * this.clip.Channels];
    }

    public bool Loops { get; }

    public void SetVolume(float value) => Raylib.SetAudioStreamVolume(stream, volume = value);

    /// <summary>Looks after the voice, many times a second while there is a device. False when it has come to its end.</summary>
    public bool GoesOn()
    {
        if (Raylib.IsAudioStreamValid(stream)) return Fill();
        stream = Raylib.LoadAudioStream((uint)clip.SampleRate, 32, (uint)clip.Channels);
        Raylib.SetAudioStreamPitch(stream, pitch);
        SetVolume(volume);
        Fill();
        Raylib.PlayAudioStream(stream);
        return true;
    }

    bool Fill()
    {
        while (piecesOfSilence <= PiecesHeld && Raylib.IsAudioStreamProcessed(stream))
        {
            var read = clip.Read(piece);
            piece.AsSpan(read).Clear();
            if (read == 0) piecesOfSilence++;
            fixed (float* samples = piece) Raylib.UpdateAudioStream(stream, samples, piece.Length / clip.Channels);
        }
        return piecesOfSilence <= PiecesHeld;
    }

    /// <summary>Leaves the device. It goes on there, or on another one, when it is next looked after.</summary>
    public void Pause()
    {
        Raylib.UnloadAudioStream(stream);
        stream = default;
    }

    public void Dispose()
    {
        Pause();
        clip.Dispose();
    }
}
