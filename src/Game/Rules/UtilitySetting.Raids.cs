namespace Vantor.Game;

/// <summary>
/// Raids: a tribe enters those of steps 0 and 1 from a dungeon of its own, those of steps 2 and 3 are the same for all.
/// </summary>
public static partial class UtilitySetting
{
    const int RaidAnnounced = 1, RaidOpen = 2;                       // states of a step

    public static bool IsRaidZone(int zoneIndex) => IsOpenRaidZone(zoneIndex) || zoneIndex == ZoneNumber.HighestRaid;

    /// <summary>
    /// Whether a zone is a raid that is open to all: any but the highest, into which only those come who have won the one before it.
    /// </summary>
    public static bool IsOpenRaidZone(int zoneIndex) => zoneIndex is >= ZoneNumber.FirstRaid and <= ZoneNumber.HighRaid;

    /// <summary>Whether a zone is a raid that each tribe has for itself.</summary>
    public static bool IsTribeRaidZone(int zoneIndex) => zoneIndex is >= ZoneNumber.FirstRaid and < ZoneNumber.HighRaid;

    public static bool IsBrotherHoodRaidZone(int zoneIndex) => zoneIndex is 70 or 71 or 72 or ZoneNumber.HighRaid;

    public static bool IsMiddleLevelRaidZone(int zoneIndex) => zoneIndex is 73 or 74 or 75;

    public static bool IsHighLevelRaidZone(int zoneIndex) => zoneIndex == ZoneNumber.HighRaid;

    public static bool IsLowLevelRaidBoss(int mobIndex) => mobIndex is MonsterNumber.LakeSerpent or MonsterNumber.LordOfWhispers;

    /// <summary>Whether the zone is a dungeon from which raids are entered, or one beside them.</summary>
    public static bool IsEnterRaidZone(int zoneIndex) => GetTribeDungeonPortalbyZoneNumber(zoneIndex) > 0;

    public static int GetRaidLevel(int zoneIndex) => zoneIndex switch
    {
        27 or 33 or 39 => 124,
        ZoneNumber.HighRaid => 135,
        _ => 113,
    };

    /// <summary>The damage from which on a character takes part in the auction.</summary>
    public static int GetRaidAuctionProceedStandardDmg(int raidStep) => raidStep switch
    {
        0 => 500_000,
        1 => 1_000_000,
        2 => 5_000_000,
        _ => 0,
    };

    /// <summary>The dungeon from which a tribe enters, or -1. Vagabonds have none of their own.</summary>
    public static int GetZoneIndexDungeonEnterRaid(int nTribe, int nRaidstep) => RaidPlace(nTribe, nRaidstep, 20 + 6 * nTribe + nRaidstep);

    /// <summary>The zone of a tribe's raid, or -1.</summary>
    public static int GetZoneIndexRaid(int nTribe, int nRaidstep) => RaidPlace(nTribe, nRaidstep, 69 + nTribe + 3 * nRaidstep);

    /// <summary>Whether a tribe enters from the zone. Vagabonds enter everywhere.</summary>
    public static bool IsZoneIndexDungeonEnterRaid(int nTribe, int nRaidstep, int nCurrentZone)
    {
        if (nTribe != S15_GAME_DEF.Vagabond) return nCurrentZone > 0 && nCurrentZone == GetZoneIndexDungeonEnterRaid(nTribe, nRaidstep);
        for (var tribe = 1; tribe <= 3; tribe++)
            if (IsZoneIndexDungeonEnterRaid(tribe, nRaidstep, nCurrentZone)) return true;
        return false;
    }

    /// <summary>Whether the zone is that of the tribe's raid; for vagabonds, that of the tribe they raid with.</summary>
    public static bool IsZoneIndexRaid(int nTribe, int nRaidstep, int nRaidTribe, int nCurrentZone) =>
        nCurrentZone > 0 && nCurrentZone == GetZoneIndexRaid(nTribe == S15_GAME_DEF.Vagabond ? nRaidTribe : nTribe, nRaidstep);

    /// <summary>The zone in which the map shows the way into a raid, or -1.</summary>
    public static int GetZoneIndexRaidEnterDungeonIcon() => GetZoneIndexDungeonEnterRaid(GetMyTribe(), GetRaidStep_Announced());

    /// <summary>Whether the map shows the way into a raid, whatever the channel.</summary>
    public static bool IsRaidEnterIcon() => GetRaidStep_Announced() >= 0;

    /// <summary>The first step of the own tribe's raids that is announced or open, or -1.</summary>
    public static int GetRaidStep_Announced() => FindRaidStep(1, RaidAnnounced);

    /// <summary>The step that the character's tribe can enter on this channel, or -1.</summary>
    public static int GetRaidStep_PossibleEnter() => FindRaidStep(S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER, RaidOpen);

    /// <summary>Whether the character stands where a raid can be entered now. That is so on the first channel only.</summary>
    public static bool IsPossibleRaidEnter_RaidState() => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 1
        && GetRaidStep_PossibleEnter() is >= 0 and var step && IsZoneIndexDungeonEnterRaid(CurrentAvatar.GetTribe_Look(), step, CurrentZone);

    static int RaidPlace(int tribe, int step, int ofTribe) => (step, tribe) switch
    {
        (0 or 1, >= 1 and <= 3) => ofTribe,
        (2, _) => ZoneNumber.HighRaid,
        (3, _) => ZoneNumber.HighestRaid,
        _ => -1,
    };

    /// <summary>The first step of the own tribe's raids that is at least so far. There are more channels than the server has states for.</summary>
    static int FindRaidStep(int channel, int state)
    {
        var states = S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mDungeonRaidState;
        var tribe = GetMyTribe();
        if (tribe < 1 || tribe > states.GetLength(0) || channel < 1 || channel > states.GetLength(1)) return -1;
        for (var step = 0; step < states.GetLength(2); step++)
            if (states[tribe - 1, channel - 1, step] is <= RaidOpen and var current && current >= state) return step;
        return -1;
    }
}
