using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Whom the player's own character may attack. How far away somebody is, and whether a wall stands between, others ask.</summary>
public sealed partial class InGameManager
{
    const int Peace = 6;                                             // the channel without fights between players

    static ref G_WORLD_INFO World => ref Global.mG_WORLD_INFO;

    /// <param name="tRegionAttackState">Other than 0: an attack on everybody around asks, which also meets whom the player did not choose.</param>
    public bool CHECK_ATTACK_TARGET_POSSIBLE(int tObjectSort, int tObjectIndex, int tUniqueNumber, int tRegionAttackState) =>
        Own is { IsAlive: true } own && Find(tObjectSort, tObjectIndex, tUniqueNumber) switch
        {
            NPCActor => !mAUTO_COMBAT_STATE && !own.IsInDuel,
            EnemyActor { IsAlive: true } monster => !own.IsInDuel && IsGuardOfOthers(own, monster) != false && IsOpenToSiege(monster),
            PlayerActor { IsLocal: false, IsAlive: true, IsRidazEv: false } player =>
                (!mAUTO_COMBAT_STATE || tRegionAttackState != 0) && MayFight(own, player, isLock: false, tRegionAttackState != 0),
            _ => false,
        };

    /// <summary>Whether a skill that holds somebody fast may be used on the target.</summary>
    public bool CHECK_STUN_TARGET_POSSIBLE(int tObjectSort, int tObjectIndex, int tUniqueNumber) =>
        Own is { IsAlive: true } own && Find(tObjectSort, tObjectIndex, tUniqueNumber) switch
        {
            NPCActor => !mAUTO_COMBAT_STATE && !own.IsInDuel,
            EnemyActor { IsAlive: true } monster => !own.IsInDuel && (own.AvatarInfo.mOutlawState != 0 || IsGuardOfOthers(own, monster) != false),
            PlayerActor { IsLocal: false, IsAlive: true } player => !mAUTO_COMBAT_STATE && MayFight(own, player, isLock: true, isRegion: false),
            _ => false,
        };

    /// <summary>
    /// Whether a guard protects another people. Three kinds protect one each, the fourth kind none of them. Vagabonds leave them all alone.
    /// </summary>
    /// <returns>Null for whoever is no such guard.</returns>
    static bool? IsGuardOfOthers(PlayerActor own, EnemyActor monster)
    {
        var kind = S03_DATA_OBJECT.Instance.GetMonsterMainType(monster.MonsterInfo.mIndex);
        if (kind is < 6 or > 9) return null;
        return own.AvatarInfo.GetTribe_Look() is >= 1 and <= 3 and var tribe && tribe != kind - 5;
    }

    /// <summary>
    /// Whether a part of a castle may be attacked: each side spares what is its own, and the attackers a gate that is open or broken.
    /// </summary>
    static bool IsOpenToSiege(EnemyActor monster)
    {
        const int storm = 7;
        if (!Check_SiegeZone()) return true;
        var index = monster.MonsterInfo.mIndex;
        if (CastlePlan.IsWall(index)) return false;
        if (Get_SiegeWarState() != storm) return index is < 371 or > 402;
        if (Check_SiegeDefenseRelatedGuild()) return index is < 373 or > 402;
        if (!Check_SiegeAttackRelatedGuild()) return true;
        return index is not (371 or 372 or >= 409 and <= 412) && !(monster.Check_Door() && monster.ActionInfo.mIndex != 1);
    }

    /// <summary>
    /// Whether two players may fight. The first rule that knows an answer gives it. That two are of one people is none yet: the next rule is asked.
    /// </summary>
    bool MayFight(PlayerActor own, PlayerActor other, bool isLock, bool isRegion)
    {
        ref readonly var me = ref own.AvatarInfo;
        ref readonly var he = ref other.AvatarInfo;
        if (own.IsInDuel) return own.IsRival(other);

        var (zone, isForeign, isSafe) = (Global.mZONE_NUMBER, AreForeign(me, he), IsInRefuge(other));
        var isPeaceful = Global.mCHANNEL_NUMBER == Peace || CHECK_PREMIUM_DUNGEON_ZONE(zone);
        var isBattle = Global.CheckTribeWarZone() || Global.IsDragonBattle;
        if (isForeign && IsBattleOfTribes(zone)) return true;
        if (!isLock && Check_SiegeZone() && (isSafe || isForeign)) return !isSafe;
        if (!isLock && !isPeaceful && IsOpenRaidZone(zone)) return false;
        if (!isPeaceful && !isSafe && !isBattle && IsAtWarWith(me, he)) return true;
        if (isForeign && DoTribesFight(zone)) return true;
        if (Global.mCHANNEL_NUMBER != Peace && zone is >= 1 and <= 21 && IsFairGame(me, he, isSafe)) return true;

        if (isPeaceful || isSafe || isBattle || IsFriend(me, he)) return false;
        if (!isLock && me.mOutlawState != 0) return true;
        return he.mOutlawPoint > 0 || !isRegion && he.mOutlawReadyState != 0;
    }

    /// <summary>Whether two players are of different peoples. Vagabonds are one of their own.</summary>
    static bool AreForeign(in G_OBJECT_FOR_AVATAR one, in G_OBJECT_FOR_AVATAR other)
    {
        var (isVagabond, isOtherVagabond) = (one.mTribe[1] != 0, other.mTribe[1] != 0);
        return isVagabond != isOtherVagabond || !isVagabond && one.mTribe[0] != other.mTribe[0];
    }

    static bool IsInRefuge(PlayerActor player) => player.GetCoord1() is var place && Global.CHECK_SAFE_REGION(place.X, place.Z);

    /// <summary>Whether a battle of the tribes goes on in a zone, which begins and ends.</summary>
    static bool IsBattleOfTribes(int zone) => Global.IsDragonBattle || zone switch
    {
        >= 80 and <= 85 => World.mTribeLevelBattleState[zone - 80] == BattleRuns,
        42 or 43 => World.mTribeLevelBattleState[zone - 36] == BattleRuns,
        _ => false,
    };

    /// <summary>Whether the peoples fight in a zone at any time; in some not on the peaceful channel.</summary>
    static bool DoTribesFight(int zone) =>
        zone is ZoneNumber.DragonBattleZone or ZoneNumber.OldDragonRoad or ZoneNumber.VagabondsTown || CHECK_ZONE_165_TYPE(zone)
            || CHECK_ZONE_086_TYPE(zone) || CHECK_ZONE_045_TYPE(zone)
        || Global.mCHANNEL_NUMBER != Peace && zone is >= 155 and <= 162 or >= 115 and <= 122 or >= 23 and <= 40;

    /// <summary>Whether somebody may be attacked in the countries of the peoples, where towns are a refuge, unless they were opened.</summary>
    static bool IsFairGame(in G_OBJECT_FOR_AVATAR me, in G_OBJECT_FOR_AVATAR he, bool isSafe) => isSafe
        ? S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_27) && me.GetTribe_Look() != he.GetTribe_Look()
        : AreForeign(me, he);

    static bool IsAtWarWith(in G_OBJECT_FOR_AVATAR me, in G_OBJECT_FOR_AVATAR he) =>
        me.mGuildName != "" && he.mGuildName != "" && Array.IndexOf(Global.mG_GUILD_INFO.mWarName, he.mGuildName) >= 0;

    /// <summary>Whether two players are of the same party, guild or alliance.</summary>
    static bool IsFriend(in G_OBJECT_FOR_AVATAR me, in G_OBJECT_FOR_AVATAR he) =>
        me.mPartyName != "" && he.mPartyName == me.mPartyName
        || me.mGuildName != "" && he.mGuildName != ""
            && (he.mGuildName == me.mGuildName || Array.IndexOf(Global.mG_GUILD_INFO.mAllianceName, he.mGuildName) >= 0);

    /// <summary>Whether the character may turn towards whom the player tapped.</summary>
    bool CHECK_CHANGE_ANGLE() => !ActionKind.IsBeforeSeat(Players[0]?.ActionInfo.mIndex ?? 0) && !Global.IsCurrQuestPurpose;
}
