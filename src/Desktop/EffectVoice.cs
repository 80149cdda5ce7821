/*
 * Plays an Ogg clip once, starting in the constructor, and holds its samples in memory until
 * Dispose.
 */
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A short sound, decoded as a whole.</summary>
sealed class EffectVoice : IVoice
{
    readonly Sound sound;

    public EffectVoice(SoundClip clip, float volume)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", clip.File);
        sound = Raylib.LoadSoundFromWave(wave);
        // The sound has its own copy of the samples by now.
        Raylib.UnloadWave(wave);
        // Set before playing, or the sound would start at full volume.
        SetVolume(volume);
        Raylib.PlaySound(sound);
    }

    public void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);

    public bool GoesOn() => Raylib.IsSoundPlaying(sound);

    public void Dispose() => Raylib.UnloadSound(sound);
}
