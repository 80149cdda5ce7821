namespace Vantor.Game;

/// <summary>Whose land a zone is. Each tribe has a home town, three fields and three dungeons for beginners, and more.</summary>
public static partial class UtilitySetting
{
    /// <summary>The owner of a zone: a tribe, 4 the vagabonds, 5 neutral, 0 nobody.</summary>
    public static int TribeByZoneNumber(int zoneNum) => zoneNum switch
    {
        1 or >= 4 and <= 6 or >= 13 and <= 15 or >= 23 and <= 28 or >= 50 and <= 54 or 65 or 70 or 73 or >= 123 and <= 126 => 1,
        2 or >= 7 and <= 9 or >= 16 and <= 18 or >= 29 and <= 34 or >= 55 and <= 59 or 66 or 71 or 74 or >= 127 and <= 130 => 2,
        3 or >= 10 and <= 12 or >= 19 and <= 21 or >= 35 and <= 40 or >= 60 and <= 64 or 67 or 72 or 75 or >= 131 and <= 134 => 3,
        100 => 4,
        45 or 46 or 76 or 77 or >= 115 and <= 118 => 5,
        _ => 0,
    };

    /// <summary>Whether the zone is the tribe's own or everybody's. Vagabonds have none.</summary>
    public static bool IsTribeMap(int tribe, int mapIndex) => tribe is >= 1 and <= 3
        && (mapIndex == tribe || mapIndex == ZoneNumber.DragonBattleZone || IsOneOfThree(mapIndex, 3 * tribe + 1)
        || IsOneOfThree(mapIndex, 6 * tribe + 17));

    /// <summary>Whether a zone is the last field for beginners of a tribe, from which the way leads to the dragon.</summary>
    public static bool IsDragonField(int zone) => zone is 6 or 9 or 12;

    /// <summary>Whether a zone is the land of a tribe in which a monster stone is fought for.</summary>
    public static bool IsMonsterStoneField(int zone) => zone is 23 or 29 or 35;

    public static bool IsLowLevelZone(int zoneNum) => zoneNum is >= 4 and <= 12;

    /// <summary>Whether the character would be an enemy in this field for beginners. Vagabonds are everywhere.</summary>
    public static bool CheckInEnemyTribeLowLevelZone(int zoneNum) =>
        IsLowLevelZone(zoneNum) && (CurrentAvatar.CheckVagabond() || !IsOneOfThree(zoneNum, 3 * GetMyTribe() + 1));

    /// <summary>Whether the character would be an enemy in this dungeon for beginners. Vagabonds are everywhere.</summary>
    public static bool CheckInEnemyTribeLowLevelDungeon(int zoneNum) =>
        zoneNum is >= 13 and <= 21 && (CurrentAvatar.CheckVagabond() || !IsOneOfThree(zoneNum, 3 * GetMyTribe() + 10));

    /// <summary>The tribe whose portals lead into this dungeon, or -1.</summary>
    public static int GetTribeDungeonPortalbyZoneNumber(int nZoneNumber) => nZoneNumber switch
    {
        >= 26 and <= 28 => 1,
        >= 32 and <= 34 => 2,
        >= 38 and <= 40 => 3,
        _ => -1,
    };

    public static int GetHomeTownZoneNumber(int mTribe) => mTribe == S15_GAME_DEF.Vagabond ? VagabondTown : mTribe;

    public static int GetHomeTownZoneNumber() => GetHomeTownZoneNumber(CurrentAvatar.GetTribe_Look());

    /// <summary>The name of a zone as players see it; red where something is missing.</summary>
    public static string FindMapName(int zoneNumber)
    {
        if (zoneNumber < 0) return "";
        var zone = Tables.GetZoneData(zoneNumber);                    // reads the table when nobody did yet
        return Tables.mZONE_INFO.Has(zoneNumber) ? zone.GetMapName() : "[ff0000ff]Zone Info Data Null[-]";
    }

    static bool IsOneOfThree(int zone, int first) => zone >= first && zone < first + 3;
}
