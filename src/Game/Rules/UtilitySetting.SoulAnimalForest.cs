namespace Vantor.Game;

/// <summary>
/// The forest of the soul animals. It is open in the afternoon, and around midnight for the tribe that holds the monster
/// stone. All times are those of the player's clock.
/// </summary>
public static partial class UtilitySetting
{
    const int ForestOfBosses = 46;

    /// <summary>
    /// What the forest of the soul animals does. For kind 0 the news of this minute: 5 it opens soon, 3 it opens, 8 and 6 the same at night. For any
    /// other kind the portal: 1 open, 2 open for the own tribe. -1: nothing.
    /// </summary>
    public static int CheckSoulAnimalDungeonEnterCondition(int kind)
    {
        var now = Clock.Local;
        if (kind == 0)
            return (now.Hour, now.Minute) switch
            {
                (11, 55 or 57 or 59) => 5,
                (12, 0) => 3,
                (22, 25 or 27 or 29) when IsMonsterStoneActive() => 8,
                (22, 30) when IsMonsterStoneActive() => 6,
                _ => -1,
            };
        return OpeningOfForest(now, IsMonsterStoneActive() && IsMonsterStoneOurs());
    }

    /// <summary>1 for everybody, 2 for the people that holds the monster stone; -1 while it is closed.</summary>
    public static int OpeningOfForest(DateTime now, bool isForHolder) => (now.Hour, now.Minute) switch
    {
        ( >= 12 and < 20, _) => 1,
        (22, >= 30) or (23, _) or (0, < 30) when isForHolder => 2,
        _ => -1,
    };

    /// <summary>10 when everybody is warned that the forest closes, else -1.</summary>
    public static int CheckSoulAnimalDungeonKickOutCondition() =>
        Clock.Local is { Hour: 19, Minute: 55 or 57 or 59 } or { Hour: 0, Minute: 25 or 27 or 29 } ? 10 : -1;

    public static void CheckAnimalSoulZones()
    {
        if (CurrentZone is 45 or ForestOfBosses) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_IS_HERE);
    }

    /// <summary>Whether the character fights a boss of the forest: near the middle, while the damage is counted.</summary>
    public static bool Check_InSoulAnimalBossArea()
    {
        const float radius = 90;
        return CurrentZone == ForestOfBosses
            && UIInGame.Instance?.UIRaidBossStatus?.raidDmgScoreObj is { IsActiveInTree: true }
            && CurrentAvatar.mExperiencePenalty < 1
            && InGameManager.Instance?.Players[0] is { } player && player.GetCoord1().LengthSquared() < radius * radius;
    }

    static bool IsMonsterStoneActive() => GetMonsterStoneBuffRemainTime() >= 0;

    static bool IsMonsterStoneOurs() =>
        S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mMonsterStone is >= 1 and <= 3 and var holder && holder == GetMyTribe();
}
