namespace Vantor.Game;

/// <summary>
/// The program's music and sounds. Each source plays one clip at a time; a sound that finds none of its kind free is
/// left out.
/// </summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public SceneObject mBGM_SOUND = null!;
    public SceneObject[] mUI_SOUND = [];
    public SceneObject[] m3D_SOUND = [];

    SceneObject[] feet = [];
    int footfall;

    void PrepareSounds()
    {
        mBGM_SOUND = AddSource("BGM_SOUND");
        mUI_SOUND = AddSources("UI_SOUND", 5);
        m3D_SOUND = AddSources("3D_SOUND", MAX_3D_SOUND_NUM);
        feet = AddSources("FOOT", 2);
        foreach (var carrier in m3D_SOUND.Concat(feet)) carrier.Get<SoundSource>()!.Varies = true;
    }

    SceneObject[] AddSources(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(number => AddSource($"{name}_{number:D3}"))];

    SceneObject AddSource(string name)
    {
        var carrier = new SceneObject(name);
        carrier.SetParent(Object, keepWorldPlacement: false);
        carrier.Add<SoundSource>();
        return carrier;
    }

    /// <summary>Plays the music of a zone, or with -1 that of the title. It replaces what plays, also when music is off.</summary>
    public void PLAY_BGM_SOUND(int tZoneNumber, bool tCheckLoop) =>
        PlayMusic(tZoneNumber == -1 ? "TITLE" : $"Z_{tZoneNumber:D3}", tCheckLoop);

    /// <summary>Plays one of the four pieces for events.</summary>
    public void PLAY_EVENT_BGM_SOUND() => PlayMusic($"EVENT_{Chance.Whole(1, 5):D3}", isLooping: true);

    public void STOP_BGM_SOUND() => mBGM_SOUND.Get<SoundSource>()?.Stop();

    void PlayMusic(string name, bool isLooping)
    {
        if (mBGM_SOUND.Get<SoundSource>() is not { } source) return;
        source.Stop();
        source.Clip = AssetLoad.BGMSoundLoad(name);
        if (OptionData.Instance.OptionSetting.GetEnableBgmSound()) Play(source, volume: 1, isLooping);
    }

    /// <summary>Plays a sound of the interface, by its number in the bundle "extrasound".</summary>
    public void PLAY_UI_EFFECT_SOUND(int tExtraSoundIndex) => PLAY_UI_EFFECT_SOUND2(tExtraSoundIndex);

    /// <summary>Plays the sound of a button that does what it is there for.</summary>
    public void Click() => PLAY_UI_EFFECT_SOUND(3);

    /// <returns>What <see cref="STOP_UI_EFFECT_SOUND2"/> ends it by; -1 when sounds are off or too many play.</returns>
    public int PLAY_UI_EFFECT_SOUND2(int tExtraSoundIndex)
    {
        if (FreeSource(mUI_SOUND) is not { } source) return -1;
        source.Clip = AssetLoad.ExtraSound(tExtraSoundIndex);
        Play(source, volume: 1);
        return Array.IndexOf(mUI_SOUND, source.Object);
    }

    public void STOP_UI_EFFECT_SOUND2(int index)
    {
        if (index >= 0 && index < mUI_SOUND.Length) mUI_SOUND[index].Get<SoundSource>()?.Stop();
    }

    /// <summary>Plays the sound of a character on a screen, where nothing is near or far.</summary>
    public void PLAY_UI_CHARACTER_MOTION_SOUND(int tTribe, int tGender, int tMotionIndex)
    {
        if (FreeSource(mUI_SOUND) is not { } source) return;
        source.Clip = AssetLoad.CharacterSoundLoad(tTribe, tGender, tMotionIndex);
        Play(source, volume: 1);
    }

    /// <summary>The first source of a group that does not play; null also while the player wants no sounds.</summary>
    static SoundSource? FreeSource(SceneObject[] group)
    {
        if (!OptionData.Instance.OptionSetting.GetEnableEffectSound()) return null;
        foreach (var carrier in group)
            if (carrier.Get<SoundSource>() is { IsPlaying: false } source) return source;
        return null;
    }

    static void Play(SoundSource source, float volume, bool isLooping = false)
    {
        (source.Loops, source.Volume) = (isLooping, volume);
        source.Play();
    }
}
