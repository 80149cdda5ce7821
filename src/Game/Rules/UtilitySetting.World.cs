namespace Vantor.Game;

/// <summary>The character in the world: what stands in its way, what it hears and whom it may attack.</summary>
public static partial class UtilitySetting
{
    const int VagabondTown = 100, MusicOfOtherZones = 50;

    /// <summary>The layers that a jump runs into. Only the vagabonds' town has barriers for it.</summary>
    public static int GetMoveOrJumpLayer() => CurrentZone == VagabondTown
        ? ObstaclesOf(CurrentAvatar.GetTribe_Look()) ?? 0
        : S15_GAME_DEF.LM_CHECK_MOVE;

    /// <summary>The ground and the barriers of all other tribes; null for a tribe that does not exist.</summary>
    internal static int? ObstaclesOf(int tribe) => tribe switch
    {
        S15_GAME_DEF.JeongPa => S15_GAME_DEF.LM_CHECK_JEONGPA_MOVE,
        S15_GAME_DEF.Sapa => S15_GAME_DEF.LM_CHECK_SAPA_MOVE,
        S15_GAME_DEF.MaGyo => S15_GAME_DEF.LM_CHECK_MAGYO_MOVE,
        S15_GAME_DEF.Vagabond => S15_GAME_DEF.LM_CHECK_VAGABOND_MOVE,
        _ => null,
    };

    /// <summary>Begins or ends the music of the zone.</summary>
    public static void SetBGM(bool isOn)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        if (isOn) global.PLAY_BGM_SOUND(global.mZONE_DATA.mBGMIndex is not 0 and var music ? music : MusicOfOtherZones, true);
        else global.STOP_BGM_SOUND();
    }

    /// <summary>Whether the character may attack a monster: whoever summoned it with an item may keep it for himself or his friends.</summary>
    public static bool CheckAttackTypeInSummonMonster(in G_OBJECT_FOR_MONSTER monster)
    {
        var weapon = Tables.GetMonsterWeapon(monster.mIndex);
        if (weapon >= 1 && weapon != CurrentAvatar.mEquipInfo[EquipSlot.Weapon].mIndex) return false;
        var summoner = monster.mItemSummonAvatarName;
        return monster.mItemSummonType switch
        {
            0 => true,
            1 => summoner == CurrentAvatar.mAvatarName,
            2 => S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mMemberName.Contains(summoner),
            3 => S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mMemberName.Contains(summoner),
            _ => false,
        };
    }
}
