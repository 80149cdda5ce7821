namespace Vantor.Game;

/// <summary>Where the program's sounds come from. Each source plays one clip at a time.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public SceneObject mBGM_SOUND = null!;
    public SceneObject[] mUI_SOUND = [];
    public SceneObject[] m3D_SOUND = [];

    void PrepareSounds()
    {
        mBGM_SOUND = AddSource("BGM_SOUND");
        mUI_SOUND = AddSources("UI_SOUND", 5);
        m3D_SOUND = AddSources("3D_SOUND", MAX_3D_SOUND_NUM);
    }

    /// <summary>Plays the music of a zone, or with -1 that of the title. It replaces what plays, unless music is off.</summary>
    public void PLAY_BGM_SOUND(int tZoneNumber, bool tCheckLoop) =>
        PlayMusic(tZoneNumber == -1 ? "TITLE" : $"Z_{tZoneNumber:D3}", tCheckLoop);

    public void STOP_BGM_SOUND() => mBGM_SOUND.Get<SoundSource>()?.Stop();

    void PlayMusic(string name, bool isLooping)
    {
        if (mBGM_SOUND.Get<SoundSource>() is not { } source) return;
        source.Stop();
        source.Clip = AssetLoad.BGMSoundLoad(name);
        (source.Loops, source.Volume) = (isLooping, 1);
        if (OptionData.Instance.OptionSetting.GetEnableBgmSound()) source.Play();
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
}
