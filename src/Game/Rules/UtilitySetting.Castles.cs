namespace Vantor.Game;

/// <summary>
/// The three castles, each a zone of its own: how far the war for them is, and what a guild has to do with one. Where no zone
/// is given, the current one is meant; for a zone without a castle every answer is no.
/// </summary>
public static partial class UtilitySetting
{
    const int FirstCastleZone = 65, LastCastleZone = 67;
    const int BiddingState = 1, StormState = 7;                      // of the war

    static int CurrentZone => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;

    public static bool Check_SiegeZone() => IsCastleZone(CurrentZone);

    public static int Get_SiegeWarState() => CastleInfo.mCastleWarState;

    public static bool Check_SiegeAttackEnter() => Get_SiegeWarState() is 6 or StormState;

    public static bool Check_SiegeAttack() => Check_SiegeZone() && Check_SiegeAttackEnter();

    public static bool Check_StartSiegeCastle() => Get_SiegeWarState() is StormState or 8;

    /// <summary>Whether somebody storms that castle now.</summary>
    public static bool Check_IsStormed(int zoneNumber) =>
        Get_SiegeWarState() == StormState && IsCastleZone(zoneNumber) && MasterOfCastle(zoneNumber) != "" && AttackerOfCastle(zoneNumber) != "";

    /// <summary>Whether monsters show their life: not at a castle.</summary>
    public static bool Check_ShowHP(EnemyActor? monster) => !Check_SiegeZone();

    public static bool Check_SiegeDefenseEmpty() => Check_SiegeDefenseEmpty(CurrentZone);

    /// <summary>Whether nobody holds the castle.</summary>
    public static bool Check_SiegeDefenseEmpty(int zoneNumber) => IsCastleZone(zoneNumber) && MasterOfCastle(zoneNumber) == "";

    public static bool Check_SiegeMasterGuild() => Check_SiegeMasterGuild(CurrentZone);

    public static bool Check_SiegeMasterGuild(int zoneNumber) => Check_SiegeMasterGuild(zoneNumber, OwnGuild.mGuildName);

    public static bool Check_SiegeMasterGuild(string guildName) => Check_SiegeMasterGuild(CurrentZone, guildName);

    /// <summary>Whether the guild holds the castle.</summary>
    public static bool Check_SiegeMasterGuild(int zoneNumber, string guildName) => guildName != "" && guildName == MasterOfCastle(zoneNumber);

    public static bool Check_SiegeAttackGuild() => Check_SiegeAttackGuild(CurrentZone);

    public static bool Check_SiegeAttackGuild(int zoneNumber) => Check_SiegeAttackGuild(zoneNumber, OwnGuild.mGuildName);

    public static bool Check_SiegeAttackGuild(string guildName) => Check_SiegeAttackGuild(CurrentZone, guildName);

    /// <summary>Whether the guild won the right to attack the castle.</summary>
    public static bool Check_SiegeAttackGuild(int zoneNumber, string guildName) => guildName != "" && guildName == AttackerOfCastle(zoneNumber);

    public static bool Check_SiegeDefenseRelatedGuild() => Check_SiegeDefenseRelatedGuild(CurrentZone);

    /// <summary>Whether the player's guild or its first ally holds the castle.</summary>
    public static bool Check_SiegeDefenseRelatedGuild(int zoneNumber) => IsOwnOrAlly(MasterOfCastle(zoneNumber));

    public static bool Check_SiegeAttackRelatedGuild() => Check_SiegeAttackRelatedGuild(CurrentZone);

    /// <summary>Whether the player's guild or its first ally attacks the castle, and somebody defends it.</summary>
    public static bool Check_SiegeAttackRelatedGuild(int zoneNumber) =>
        MasterOfCastle(zoneNumber) != "" && IsOwnOrAlly(AttackerOfCastle(zoneNumber));

    public static bool Check_SiegeDefenseMaster() => Check_SiegeDefenseMaster(CurrentZone);

    /// <summary>Whether the character leads the guild that holds the castle.</summary>
    public static bool Check_SiegeDefenseMaster(int zoneNumber) => LeadsGuild && Check_SiegeMasterGuild(zoneNumber, CurrentAvatar.mGuildName);

    public static bool Check_SiegeAttackMaster() => Check_SiegeAttackMaster(CurrentZone);

    /// <summary>Whether the character leads the guild that attacks the castle.</summary>
    public static bool Check_SiegeAttackMaster(int zoneNumber) => LeadsGuild && Check_SiegeAttackGuild(zoneNumber, CurrentAvatar.mGuildName);

    /// <summary>Whether the player's guild or its first ally holds or attacks any castle.</summary>
    public static bool SiegeGuildIsMyGuild()
    {
        for (var zone = FirstCastleZone; zone <= LastCastleZone; zone++)
            if (IsOwnOrAlly(MasterOfCastle(zone)) || IsOwnOrAlly(AttackerOfCastle(zone))) return true;
        return false;
    }

    /// <summary>Whether the player's guild and another may become allies, or cease to be. Guilds that fight for a castle may not.</summary>
    public static bool Check_CanAcceptAllienceGuildInSiege(string? guildName)
    {
        if (string.IsNullOrEmpty(guildName)) return false;
        if (Get_SiegeWarState() != StormState) return true;
        for (var zone = FirstCastleZone; zone <= LastCastleZone; zone++)
        {
            if (FightsFor(zone, guildName)) return Refuse(12179);                      // that guild fights for a castle
            if (FightsFor(zone, OwnGuild.mGuildName)) return Refuse(12180);            // the player's does
        }
        return true;

        static bool FightsFor(int zone, string guild) => Check_SiegeMasterGuild(zone, guild) || Check_SiegeAttackGuild(zone, guild);
    }

    static ref G_GUILD_INFO OwnGuild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    static bool LeadsGuild => OwnGuild.mGuildName != "" && Check_IsGuildMaster();

    static bool IsOwnOrAlly(string guild) =>
        guild != "" && OwnGuild.mGuildName != "" && (guild == OwnGuild.mGuildName || guild == OwnGuild.mAllianceName[0]);

    static bool IsCastleZone(int zone) => zone is >= FirstCastleZone and <= LastCastleZone;

    internal static string MasterOfCastle(int zone) => !IsCastleZone(zone) ? "" : OfCastle(zone - FirstCastleZone,
        CastleInfo.mCastle_1_Master_GuildName, CastleInfo.mCastle_2_Master_GuildName, CastleInfo.mCastle_3_Master_GuildName);

    internal static string AttackerOfCastle(int zone) => !IsCastleZone(zone) ? "" : OfCastle(zone - FirstCastleZone,
        CastleInfo.mCastle_1_Attack_GuildName, CastleInfo.mCastle_2_Attack_GuildName, CastleInfo.mCastle_3_Attack_GuildName);

    static ref readonly G_CASTLE_INFO CastleInfo => ref S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO;

    /// <param name="castle">0 to 2; any other number means the first.</param>
    static T OfCastle<T>(int castle, T first, T second, T third) => castle switch
    {
        1 => second,
        2 => third,
        _ => first,
    };

    /// <summary>Tells the player why not.</summary>
    static bool Refuse([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);
        return false;
    }
}
