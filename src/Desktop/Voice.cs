using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A clip that is heard. The program decodes it, as the sound library's own decoder trusts whatever a file says.</summary>
sealed unsafe class Voice : IDisposable
{
    /// <summary>The device holds two pieces: the one that plays and the next.</summary>
    const int PiecesHeld = 2;

    readonly SoundStream clip;
    readonly AudioStream stream;
    readonly float[] piece;
    int piecesOfSilence;

    /// <param name="pitch">How much higher and quicker it is than the clip.</param>
    /// <param name="framesInPiece">How much is decoded at once, as the device was told.</param>
    /// <exception cref="InvalidDataException">The clip is damaged.</exception>
    public Voice(SoundClip clip, bool loops, float volume, float pitch, int framesInPiece)
    {
        this.clip = new(clip, loops);
        piece = new float[framesInPiece * this.clip.Channels];
        stream = Raylib.LoadAudioStream((uint)this.clip.SampleRate, 32, (uint)this.clip.Channels);
        Raylib.SetAudioStreamPitch(stream, pitch);
        SetVolume(volume);
        GoesOn();
        Raylib.PlayAudioStream(stream);
    }

    public void SetVolume(float volume) => Raylib.SetAudioStreamVolume(stream, volume);

    /// <summary>Looks after the voice, many times a second. False when it has come to its end.</summary>
    public bool GoesOn()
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

    public void Dispose()
    {
        Raylib.UnloadAudioStream(stream);
        clip.Dispose();
    }
}
