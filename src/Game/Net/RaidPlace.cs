using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Which raid the server speaks of, and what the player has to do with it. Tribe, channel and step count from 0.</summary>
readonly record struct RaidPlace(int Tribe, int Channel, int Step)
{
    static int Zone => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;

    static int OwnTribe => CurrentAvatar.GetTribe_Look();

    public string Name => FindMapName(GetZoneIndexRaid(Tribe + 1, Step));

    public int LeastLevel => GetRaidLevel(GetZoneIndexDungeonEnterRaid(Tribe + 1, Step));

    public bool IsOnChannel => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == Channel + 1;

    /// <summary>Whether the raid is one of the player's people. Vagabonds raid with every tribe.</summary>
    public bool IsOwn => OwnTribe == Tribe + 1 || OwnTribe == S15_GAME_DEF.Vagabond;

    public bool IsInside => IsZoneIndexRaid(OwnTribe, Step, Tribe + 1, Zone);

    public bool IsBeforeIt => IsZoneIndexDungeonEnterRaid(Tribe + 1, Step, Zone);

    /// <summary>Whether the player takes part.</summary>
    public bool IsMember => IsOwn && IsInside && IsOnChannel;

    /// <summary>Whether the player takes part in the raid of all tribes, which is for the strong.</summary>
    public static bool IsHighMember => IsHighLevelRaidZone(Zone) && CurrentAvatar.mLevel >= GetRaidLevel(Zone);

    /// <summary>How the raid stands, for the log.</summary>
    public string Describe()
    {
        ref readonly var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        var (now, most) = (world.mDungeonRaidNowPerson[Tribe, Channel, Step], world.mDungeonRaidMaxPerson[Tribe, Channel, Step]);
        return $"raid of tribe {Tribe + 1} on channel {Channel + 1}, step {Step}: state {world.mDungeonRaidState[Tribe, Channel, Step]}, "
            + $"{now} of {most} people, time {world.mDungeonRaidTime[Tribe, Channel, Step]}, {SecondsLeft} seconds left";
    }

    public int SecondsLeft => S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mDungeonRaidRemainTime[Tribe, Channel, Step];

    /// <summary>Whether the player did too little damage to bid for what the boss had.</summary>
    public bool IsOwnDamageTooSmall => GetWarDamagePoint() < GetRaidAuctionProceedStandardDmg(Step);
}
