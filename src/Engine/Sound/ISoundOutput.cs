namespace Vantor.Engine;

/// <summary>Makes sounds audible. Its calls return at once and never fail: without a device it stays silent.</summary>
public interface ISoundOutput
{
    /// <summary>Plays from the beginning, in place of what the source played before.</summary>
    void Play(SoundSource source, SoundClip clip, bool loops, float volume);

    void SetVolume(SoundSource source, float volume);

    void Stop(SoundSource source);
}
