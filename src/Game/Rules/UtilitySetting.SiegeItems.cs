using static Vantor.Game.ItemNumber;

namespace Vantor.Game;

/// <summary>Things that only work while a castle is stormed: war standards, catapults and battering rams.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether the character may use the thing here and now; if not, the player is told why.</summary>
    public static bool CheckCanUseInventoryItem(int itemIndex)
    {
        var isEngine = itemIndex is Catapult or Ram;
        if (!IsForSiege(itemIndex)) return false;
        if (!Check_SiegeZone()) return Refuse(10479);                                  // not at a castle
        if (Get_SiegeWarState() != StormState) return Refuse(10480);                   // not the time
        return isEngine ? CanSummonEngine(itemIndex) : CanUseStandard();
    }

    public static bool Check_SiegeSummonCatapult() => Check_SiegeInRange(siegeCatapultPos);

    public static bool Check_SiegeSummonRam() =>
        Check_SiegeInRange(siegeRamPos0) || Check_SiegeInRange(siegeRamPos1) || Check_SiegeInRange(siegeRamPos2);

    static bool CanUseStandard()
    {
        if (Check_SiegeMasterGuild()) return Refuse(11989);                            // the guild holds this castle
        if (!Check_SiegeDefenseRelatedGuild() && !Check_SiegeAttackRelatedGuild()) return Refuse(10485); // no part in this siege
        if (CurrentAvatar.mGuildMemberRole != GuildRole.Master) return Refuse(10486);       // only for masters
        if (!Check_SiegeSummonCatapult()) return Refuse(10487);                        // not the place
        return !IsRidingAnimal() || Refuse(10182);                                     // not while riding
    }

    static bool CanSummonEngine(int itemIndex)
    {
        if (!Check_SiegeAttackGuild()) return Refuse(10481);                           // only for the attacking guild
        if (CurrentAvatar.mGuildMemberRole != GuildRole.Deputy) return Refuse(10482);       // only for deputies
        if (itemIndex == Catapult && !Check_SiegeSummonCatapult()) return Refuse(10483);
        if (itemIndex == Ram && !Check_SiegeSummonRam()) return Refuse(10484);
        if (IsRidingAnimal()) return Refuse(10182);                                    // not while riding
        return HasTarget(itemIndex, InGameManager.Instance!);
    }

    /// <summary>Whether a wall stands for the catapult, or a door near the ram. Only the first monsters of the zone are looked at.</summary>
    static bool HasTarget(int itemIndex, InGameManager world)
    {
        const int end = 15, reachSquared = 5000, dead = 7;
        var player = world.Players[0]!.GetCoord1();
        for (var i = 0; i < world.Enemys.Length; i++)
        {
            if (i == end) return Refuse(12110);                                        // nothing to break down
            if (world.Enemys[i] is { mValidState: true } monster && monster.MonsterInfo.mG_ACTION_INFO.mIndex != dead && IsTarget(monster))
                return true;
        }
        return false;

        bool IsTarget(EnemyActor monster) => itemIndex == Catapult
            ? monster.Check_Wall()
            : monster.Check_Door() && Vector3.DistanceSquared(monster.GetCoord1(), player) <= reachSquared;
    }
}
