namespace Vantor.Game;

/// <summary>Finds the nearest of those whom the player may mean, if he can get there.</summary>
public sealed partial class InGameManager
{
    /// <summary>Means the rival of a duel, wherever he is.</summary>
    bool setTargetForPvpState()
    {
        if (Own is not { } own) return false;
        foreach (var player in Players.AsSpan(1))
            if (player is { mValidState: true, IsAlive: true } && own.IsRival(player)) return Choose(player);
        return false;
    }

    bool setTargetForFieldItemActorState(int bon, int bo, int myung, int sin)
    {
        var slot = -1;
        return findpossibleToAttackTargetItemActorInfo(ref slot, bon, bo, myung, sin) && Choose(Items[slot]);
    }

    /// <summary>Finds the nearest thing that the character may take and carry.</summary>
    /// <param name="bonItem">1: things of the first grade count; the others stand for the next grades. Silver always does.</param>
    public bool findpossibleToAttackTargetItemActorInfo(ref int slot, int bonItem, int boItem, int myungItem, int sinItem)
    {
        var found = Nearest(Items, TalkReachSquared, (bonItem, boItem, myungItem, sinItem), static (world, own, thing, loot) =>
        {
            const int silver = 1;
            var item = thing.ItemInfo.mITEM_FACTOR.mIndex;
            var isWanted = item == silver || 1 == S03_DATA_OBJECT.Instance.GET_TYPE_INFO_1_WITH_ITEM_DATA(item) switch
            {
                1 => loot.bonItem,
                2 => loot.boItem,
                3 => loot.myungItem,
                4 => loot.sinItem,
                _ => 0,
            };
            return isWanted && CanTake(own, thing);
        });
        slot = found?.ClientIndex ?? -1;
        return found is not null;
    }

    /// <summary>Means a monster. The button steps on to another one; automatic combat stays near the place where it began.</summary>
    bool setTargetForFieldEnemyActorState() => Choose(Nearest(Enemys, SightReachSquared, 0, static (world, own, monster, _) =>
    {
        const float huntingGroundSquared = 400;
        if (!monster.IsAlive) return false;
        var isGuard = S03_DATA_OBJECT.Instance.CHECK_GUARD_MONSTER(monster.MonsterInfo.mIndex);
        if (world.mAUTO_COMBAT_STATE)
            return !isGuard && Vector3.DistanceSquared(own.mAUTO_HUNT_POST_COORD, monster.GetCoord1()) <= huntingGroundSquared;
        return !world.IsMeant(monster) && (!isGuard || IsForeignTownGuard(own, monster));
    }));

    /// <summary>Whether a guard is another town's. Each people has one of its own, whom its members leave alone.</summary>
    static bool IsForeignTownGuard(PlayerActor own, EnemyActor guard) =>
        S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_27)
            && guard.MonsterInfo.mIndex != own.AvatarInfo.GetTribe_Look() + 664;

    bool setTargetForTribeBattleState() =>
        Global.mZONE_NUMBER != ZoneNumber.DragonBattleZone && IsBattleOfTribes(Global.mZONE_NUMBER) && ChooseFoe();

    bool setTargetForDragonFallBattleState() => Global.IsDragonBattle && ChooseFoe();

    bool ChooseFoe() => Choose(Nearest(Players, SightReachSquared, 0, static (world, own, player, _) =>
        world.IsOther(player) && AreForeign(own.AvatarInfo, player.AvatarInfo)));

    bool setTargetForFieldBattleState()
    {
        var zone = Global.mZONE_NUMBER;
        if (Global.mCHANNEL_NUMBER == Peace || CHECK_PREMIUM_DUNGEON_ZONE(zone) || Global.CheckTribeWarZone() || Global.IsDragonBattle
            || zone == ZoneNumber.HighRaid)
            return false;
        return Choose(Nearest(Players, SightReachSquared, 0,
            static (world, own, player, _) => world.IsOther(player) && IsFieldFoe(own.AvatarInfo, player)));
    }

    static bool IsFieldFoe(in G_OBJECT_FOR_AVATAR me, PlayerActor player)
    {
        ref readonly var he = ref player.AvatarInfo;
        if (IsInRefuge(player) && !IsFairGame(me, he, isSafe: true)) return false;
        if (IsAtWarWith(me, he) || AreForeign(me, he)) return true;
        return !IsFriend(me, he) && (me.mOutlawState != 0 || he.mOutlawReadyState != 0 || he.mOutlawPoint > 0);
    }

    /// <summary>Whether somebody is neither the player himself nor whom he means already.</summary>
    bool IsOther(PlayerActor player) => player is { IsLocal: false, IsRidazEv: false, IsAlive: true } && !IsMeant(player);

    bool IsMeant(WorldActor actor) =>
        actor.Sort == TargetForActorObjectSort && actor.Matches(TargetForActorObjectIndex, TargetForActorObjectUniqNumber);

    bool Choose(WorldActor? found)
    {
        if (found is not null) Mean(found);
        return found is not null;
    }

    delegate bool Rule<TActor, TDetails>(InGameManager world, PlayerActor own, TActor actor, TDetails details);

    /// <summary>The nearest of a pool whom the character can reach. Goes on to the next nearest as long as walls are in the way.</summary>
    TActor? Nearest<TActor, TDetails>(TActor?[] pool, float reachSquared, TDetails details, Rule<TActor, TDetails> isWanted)
        where TActor : WorldActor
    {
        if (Own is not { } own) return null;
        foreach (var actor in pool) actor?.mPathTestValue = 0;
        while (true)
        {
            var (nearest, least) = ((TActor?)null, float.PositiveInfinity);
            foreach (var actor in pool)
            {
                if (actor is not { mValidState: true, mPathTestValue: 0 }) continue;
                var distance = Vector3.DistanceSquared(own.GetCoord1(), actor.GetCoord1());
                if (distance > reachSquared || distance >= least || actor.IsKnownOutOfReach(own) || !isWanted(this, own, actor, details)) continue;
                (nearest, least) = (actor, distance);
            }
            if (nearest is null) return null;
            nearest.mPathTestValue = 1;
            if (own.IsWayFree(nearest, 0)) return nearest;
            nearest.RememberOutOfReach(own);
        }
    }
}
