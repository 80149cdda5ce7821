namespace Vantor.Game;

/// <summary>Sounds and music.</summary>
public static partial class AssetLoad
{
    public static SoundClip? CharacterSoundLoad(int Tribe, int Gender, int Data) =>
        LoadDownloaded<SoundClip>($"c_{Tribe:D3}_{Gender:D3}_sound", $"C_{Tribe:D3}_{Gender:D3}_{Data:D3}.ogg");

    /// <summary>One of several sounds of the same motion.</summary>
    public static SoundClip? CharacterTwinSoundLoad(int Tribe, int Gender, int Data, int Type) =>
        LoadDownloaded<SoundClip>($"c_{Tribe:D3}_{Gender:D3}_sound", $"C_{Tribe:D3}_{Gender:D3}_{Data:D3}_{Type}.ogg");

    public static SoundClip? MonsterSoundLoad(int MonsterIndex, int Data) =>
        LoadDownloaded<SoundClip>($"m{MonsterIndex:D3}", $"M_{MonsterIndex:D3}_{Data:D3}.ogg");

    public static SoundClip? MonsterSoundLoad(int MonsterIndex, int Data, int subIndex) =>
        LoadDownloaded<SoundClip>($"m{MonsterIndex:D3}", $"M_{MonsterIndex:D3}_{Data:D3}_{subIndex:D2}.ogg");

    public static SoundClip? NPCSoundLoad(int NpcIndex, int Data) =>
        LoadDownloaded<SoundClip>($"n{NpcIndex:D3}", $"N_{NpcIndex:D3}_{Data:D3}.ogg");

    public static SoundClip? HitSoundLoad(int Tribe, int Gender, int Weapon, int HitSoundIndex) =>
        LoadDownloaded<SoundClip>("hitsound", $"H_{Tribe:D3}_{Gender:D3}_{Weapon:D3}_{HitSoundIndex:D3}.ogg");

    /// <summary>Music, by a name such as "TITLE" or "Z_001".</summary>
    public static SoundClip? BGMSoundLoad(string Data) => LoadDownloaded<SoundClip>("bgm", Data + ".ogg");

    /// <summary>The interface's own sounds, of which the program may bring some along.</summary>
    public static SoundClip? CommonSoundLoad(int Data) => LoadAsset<SoundClip>("extrasound", $"E_{Data:D3}.ogg");

    public static SoundClip? ExtraSound(int Data) => LoadDownloaded<SoundClip>("extrasound", $"E_{Data:D3}.ogg");

    /// <summary>What places sound like, by a name such as "River".</summary>
    public static SoundClip? PlaceSoundLoad(string Data) => LoadDownloaded<SoundClip>("extrasound", $"Place {Data}.ogg");
}
