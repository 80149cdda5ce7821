namespace Vantor.Game;

/// <summary>
/// Whom or what the player means: his attacks, skills and hands go there. A tap or a button chooses; what is gone, dead or
/// too far away is dropped, and in automatic combat the next one follows by itself.
/// </summary>
public sealed partial class InGameManager
{
    const float TalkReachSquared = 225, SightReachSquared = 900;         // 15 m for townspeople and things, 30 m for others

    /// <summary>The sort of the target, one of <see cref="ObjectSort"/>. When it is 0, the others mean nothing.</summary>
    public int TargetForActorObjectSort;

    public int TargetForActorObjectIndex, TargetForActorObjectUniqNumber, TargetForActorObjectClientIndex;

    /// <summary>The effect that marks the target on the ground.</summary>
    public PickEffect? EffPick { get; private set; }

    /// <summary>Seconds for which a dead monster has been the target.</summary>
    float mRetargetDelayT;

    internal WorldActor? Target => TargetForActorObjectSort == ObjectSort.None ? null
        : Find(TargetForActorObjectSort, TargetForActorObjectIndex, TargetForActorObjectUniqNumber);

    public PlayerActor? GetCurrentPlayerActorTarget() =>
        TargetForActorObjectSort == ObjectSort.Player
            && Players.ElementAtOrDefault(TargetForActorObjectClientIndex) is { mValidState: true } player ? player : null;

    void Mean(WorldActor target)
    {
        if (!IsMeant(target)) LeaveTarget();
        (TargetForActorObjectSort, TargetForActorObjectIndex, TargetForActorObjectUniqNumber, TargetForActorObjectClientIndex) =
            (target.Sort, target.ObjectIndex, target.UniqueNumber, target.ClientIndex);
    }

    /// <summary>Takes the marks over and under the target away, which would stay with him.</summary>
    void LeaveTarget()
    {
        if (GetCurrentPlayerActorTarget() is { } player && player.IsActiveLockOnIcon()) player.SetActiveLockOnIcon(false);
        Mark(0);
    }

    /// <summary>Forgets the target: the player means nobody any more.</summary>
    public void INITIALIZE_CURR_SET_TARGET()
    {
        LeaveTarget();
        TargetForActorObjectSort = TargetForActorObjectIndex = TargetForActorObjectUniqNumber = TargetForActorObjectClientIndex = 0;
        UIInGame.Instance?.UIActorInfo?.Reset();
        UIInGame.Instance?.UIRaidBossStatus?.setActivateBossHpObj(false);
    }

    /// <summary>Keeps the target right, in each frame before anybody moves.</summary>
    void findCurrSetTarget()
    {
        if (Own is not { } own) return;
        if (!own.IsAlive)
        {
            if (TargetForActorObjectSort != ObjectSort.None) INITIALIZE_CURR_SET_TARGET();
            return;
        }
        if (mAUTO_COMBAT_STATE && own.IsInDuel) EndAutoCombatForDuel();
        else if (mAUTO_COMBAT_STATE) ChooseForAutoCombat(own);
        else if (own.IsInDuel)
        {
            if (!setTargetForPvpState() && TargetForActorObjectSort != ObjectSort.None) INITIALIZE_CURR_SET_TARGET();
        }
        else
        {
            if (checkValidCurrSelectTarget() != Valid) INITIALIZE_CURR_SET_TARGET();
            if (TargetForActorObjectSort == ObjectSort.None && !own.IsAnimalValid()) setTargetForFieldItemActorState(1, 1, 1, 1);
        }
        ShowTarget(own);
    }

    void EndAutoCombatForDuel()
    {
        SwitchAutoCombat(false);
        BroadCastMessenger.Broadcast(BCMsgID.UI_AUTO_COMBAT);
    }

    /// <summary>
    /// Chooses a target in automatic combat: first what lies about, then the nearest monster. One that just died stays the target for a moment.
    /// Whoever is struck where his hunting ground has ended hunts there from then on.
    /// </summary>
    void ChooseForAutoCombat(PlayerActor own)
    {
        if (TargetForActorObjectSort is ObjectSort.Player or ObjectSort.Npc) INITIALIZE_CURR_SET_TARGET();
        if (TargetForActorObjectSort != ObjectSort.None)
        {
            var state = checkValidCurrSelectTarget();
            if (state == Valid) return;
            if (state == Dead && mRetargetDelayT < UtilitySetting.BATTLE_AUTO_COMBAT_DELAY)
            {
                mRetargetDelayT += Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
                return;
            }
            INITIALIZE_CURR_SET_TARGET();
            mRetargetDelayT = 0;
        }
        var loot = UtilitySetting.CurrentAvatar.mAutoHuntInfo;
        if (!own.IsAnimalValid() && setTargetForFieldItemActorState(loot[8], loot[9], loot[10], loot[11])) return;
        if (!setTargetForFieldEnemyActorState() && IsStruck(own)) own.mAUTO_HUNT_POST_COORD = own.GetCoord1();
    }

    bool IsStruck(PlayerActor own)
    {
        foreach (var monster in Enemys)
            if (monster is { mValidState: true, IsAlive: true, ActionInfo: { mTargetObjectSort: ObjectSort.Player } action }
                && own.Matches(action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber)) return true;
        return false;
    }

    const int Valid = 0, Invalid = -1, Dead = -2;

    /// <returns>0: the player can go on to mean the target; -1: he cannot; -2: it is a monster that has died.</returns>
    int checkValidCurrSelectTarget()
    {
        if (TargetForActorObjectSort == ObjectSort.None) return Valid;
        if (Own is not { } own) return Invalid;
        return Target switch
        {
            EnemyActor { IsAlive: false } => Dead,
            EnemyActor monster => Judge(IsNear(own, monster, SightReachSquared)
                && (!mAUTO_COMBAT_STATE || Vector3.DistanceSquared(own.mAUTO_HUNT_POST_COORD, monster.GetCoord1()) <= SightReachSquared
                    && own.IsWayFree(monster, 0))),
            PlayerActor player => Judge(!player.IsRidazEv && player.IsAlive && IsNear(own, player, SightReachSquared)),
            NPCActor person => Judge(IsNear(own, person, TalkReachSquared)),
            ItemActor thing => Judge(!own.IsAnimalValid() && CanTake(own, thing) && IsNear(own, thing, TalkReachSquared)
                && (!mAUTO_COMBAT_STATE || own.IsWayFree(thing, 0))),
            _ => Invalid,
        };

        static int Judge(bool isValid) => isValid ? Valid : Invalid;
    }

    static bool IsNear(PlayerActor own, WorldActor other, float reachSquared) =>
        Vector3.DistanceSquared(own.GetCoord1(), other.GetCoord1()) <= reachSquared;

    static bool CanTake(PlayerActor own, ItemActor thing) => thing.CHECK_PICK_POSSIBLE() && own.CHECK_INVENTORY_SPACE(thing.ItemInfo.mITEM_FACTOR);

    /// <summary>Shows the mark under the target, and what the screen says about it.</summary>
    void ShowTarget(PlayerActor own)
    {
        const int friend = 1, enemy = 2;
        var (panel, target) = (UIInGame.Instance?.UIActorInfo, Target);
        var isAttackable = target is PlayerActor or EnemyActor
            && CHECK_ATTACK_TARGET_POSSIBLE(target.Sort, target.ObjectIndex, target.UniqueNumber, 0);
        if (target is PlayerActor or NPCActor) HideBossBar();
        switch (target)
        {
            case PlayerActor player:
                Mark(isAttackable ? enemy : friend, player);
                panel?.SetActive_PICK_PlayerActor(player, isAttackable ? 0 : 1);
                break;
            case NPCActor { IsForceRendererActive: true } person:
                Mark(IsNpcSelectEffectVisible(person) ? friend : 0, person);
                panel?.SetActive_PICK_NPCActor(person, true);
                break;
            case NPCActor:
                break;
            case EnemyActor monster:
                Mark(isAttackable ? enemy : 0, monster);
                ShowBossBar(monster);
                panel?.SetActive_PICK_EnemyActor(monster);
                break;
            default:
                Mark(target is ItemActor ? friend : 0, target);
                panel?.Reset();
                break;
        }
    }

    void Mark(int kind, WorldActor? target = null) =>
        EffPick?.AttachPickEffect(kind, kind == 0 ? 0 : target!.ObjectIndex, kind == 0 ? 0 : target!.UniqueNumber,
            kind == 0 ? null : target!.Object);

    /// <summary>Whether a townsman can have a mark under his feet: boards have none.</summary>
    static bool IsNpcSelectEffectVisible(NPCActor npcActor) => npcActor.NpcInfo.mIndex is not (470 or 471 or 472);

    static void ShowBossBar(EnemyActor monster) => UIInGame.Instance?.UIRaidBossStatus?
        .SetActiveBossHpBar(S03_DATA_OBJECT.Instance.CHECK_BOSS_MONSTER(monster.MonsterInfo.mIndex), monster.Object, 0);

    static void HideBossBar()
    {
        if (UIInGame.Instance?.UIRaidBossStatus is { } bar && bar.IsActiveRaidBossHpBar()) bar.setActivateBossHpObj(false);
    }

    /// <summary>Goes on to the next target by the button for it, from one enemy to the next nearest, and turns the camera that way.</summary>
    public void SetMenuTarget()
    {
        if (Own is not { IsAlive: true } own || mAUTO_COMBAT_STATE || own.IsInDuel) return;
        if (checkValidCurrSelectTarget() != Valid) INITIALIZE_CURR_SET_TARGET();
        Mark(0);
        if (!setTargetForTribeBattleState() && !setTargetForDragonFallBattleState() && !setTargetForFieldBattleState()
            && TargetForActorObjectSort != ObjectSort.Player) setTargetForFieldEnemyActorState();
        if (Target is { Sort: not ObjectSort.Item } target) LookTowards(own, target);
    }

    /// <returns>The way there, in degrees.</returns>
    float LookTowards(PlayerActor own, WorldActor target)
    {
        var angle = own.GET_FRONT_ANGLE(own.ActionInfo.mFront, target.GetCoord1());
        MainCamObj?._angle.X = angle;
        return angle;
    }
}
