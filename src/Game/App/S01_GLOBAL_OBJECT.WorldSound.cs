namespace Vantor.Game;

/// <summary>Sounds that somebody in the world makes. They fade with the way to the player's character.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public void PLAY_3D_CHARACTER_MOTION_SOUND(Vector3 position, int tTribe, int tGender, int tMotionIndex, in G_OBJECT_FOR_AVATAR avatar)
    {
        if (FreeSource(m3D_SOUND) is { } source) PlayAt(position, source, MotionSound(tTribe, tGender, tMotionIndex, avatar));
    }

    /// <summary>Plays the sound of a townsman, who has one, whatever he does.</summary>
    public void PLAY_3D_NPC_MOTION_SOUND(Vector3 position, int t3DDataNumber, int tMotionIndex)
    {
        if (FreeSource(m3D_SOUND) is { } source) PlayAt(position, source, AssetLoad.NPCSoundLoad(t3DDataNumber, 2));
    }

    public void PLAY_3D_MONSTER_MOTION_SOUND(Vector3 position, int t3DDataNumber, int tMotionIndex)
    {
        if (FreeSource(m3D_SOUND) is not { } source) return;
        var clip = tMotionIndex is >= 701 and <= 726 or 742 or 745 or 772
            ? AssetLoad.MonsterSoundLoad(t3DDataNumber, tMotionIndex, subIndex: 1)
            : AssetLoad.MonsterSoundLoad(t3DDataNumber, tMotionIndex);
        PlayAt(position, source, clip);
    }

    public void PLAY_3D_CHARACTER_HIT_SOUND(Vector3 position, int tTribe, int tGender, int tWeapon, int tHitSoundIndex)
    {
        if (FreeSource(m3D_SOUND) is { } source) PlayAt(position, source, AssetLoad.HitSoundLoad(tTribe, tGender, tWeapon, tHitSoundIndex));
    }

    /// <summary>Plays a footfall of the player's own character: left and right in turn, and never the same twice in a row.</summary>
    public void PlayFootfall(string sort)
    {
        const int kinds = 4;
        if (FreeSource(feet) is not { } source) return;
        footfall = footfall % kinds + 1;
        source.Clip = AssetLoad.PlaceSoundLoad($"{sort} {footfall}");
        Play(source, volume: 1);
    }

    /// <summary>Does nothing: things, shots, effects and monsters that are hit are silent, and what people do with them is heard.</summary>
    public void PLAY_3D_ITEM_MOTION_SOUND(Vector3 position) { }

    public void PLAY_3D_BULLET_SOUND(Vector3 position) { }

    public void PLAY_3D_EFFECT_SOUND(Vector3 position) { }

    public void PLAY_3D_MONSTER_HIT_SOUND(SceneObject? monster) { }

    /// <summary>The sound of a motion. Blows sound one way or another; the ninth attack from an animal's back has a sound for each weapon.</summary>
    static SoundClip? MotionSound(int tribe, int gender, int motion, in G_OBJECT_FOR_AVATAR avatar)
    {
        if (ActionKind.IsAttackSkill(motion)) return AssetLoad.CharacterTwinSoundLoad(tribe, gender, motion, Chance.Whole(1, 3));
        if (motion is ActionKind.FirstSkillMounted or ActionKind.FirstShotMounted && avatar.mWeapon is >= 1 and <= 3
            && avatar.mG_ACTION_INFO.mSkillIndex == S03_DATA_OBJECT.Instance.GetAttack09SkillIndex(avatar.mTribe[0], avatar.mWeapon))
            motion = 125 + avatar.mWeapon;
        return AssetLoad.CharacterSoundLoad(tribe, gender, motion);
    }

    /// <summary>Plays a clip where it can be heard. Out of hearing, or without a character that could hear, it only waits in its source.</summary>
    static void PlayAt(Vector3 position, SoundSource source, SoundClip? clip)
    {
        source.Clip = clip;
        if (InGameManager.Instance?.Players[0] is not { } listener) return;
        var distanceSquared = Vector3.DistanceSquared(position, listener.GetCoord1());
        if (distanceSquared <= POST_3D_SOUND_LENGTH_SQ) Play(source, (POST_3D_SOUND_LENGTH - MathF.Sqrt(distanceSquared)) / POST_3D_SOUND_LENGTH);
    }
}
