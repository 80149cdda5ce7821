namespace Vantor.Engine;

/// <summary>
/// Plays one clip at a time. Whether it plays follows from the clip's length, so that a machine without a sound device
/// behaves like any other. Nearness is the program's business: it sets the volume.
/// </summary>
public sealed class SoundSource : Component
{
    [Saved] SoundClip? clip;
    [Saved] float volume = 1;
    double end;

    /// <summary>The clip that the source plays. Another one ends it.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>Takes effect with the next <see cref="Play"/>.</summary>
    [field: Saved] public bool Loops { get; set; }

    /// <summary>Whether each playing is a little higher or lower than the last, as no two blows or steps are alike.</summary>
    [field: Saved] public bool Varies { get; set; }

    /// <summary>How loud the source is, from 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (volume == value) return;
            volume = value;
            if (IsPlaying) Output?.SetVolume(this, value);
        }
    }

    public bool IsPlaying => Clock.RealTime < end;

    static ISoundOutput? Output => Runtime.Current.Sound;

    /// <summary>Plays the clip from its beginning. A hidden source and one without a clip stay silent.</summary>
    public void Play()
    {
        if (clip is null || !IsRunning) return;
        end = Loops ? double.PositiveInfinity : Clock.RealTime + clip.Length;
        Output?.Play(this, clip, Loops, volume);
    }

    public void Stop()
    {
        if (IsPlaying) Output?.Stop(this);
        end = 0;
    }

    protected override void Disabled() => Stop();
}
