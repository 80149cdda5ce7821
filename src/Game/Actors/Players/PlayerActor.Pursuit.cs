using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// The player's own character runs on, after whom it means to strike or what it means to pick up. It aims anew now and then,
/// and does what it came for as soon as it is near enough.
/// </summary>
public sealed partial class PlayerActor
{
    const float HandReachSquared = 1;

    /// <summary>Seconds until the running character looks anew where its target is.</summary>
    const float AimInterval = 0.5f;

    float mT_FAST_RUN_CHK_TIME;

    /// <summary>The skill for which the character runs to its target; 0 for a plain blow.</summary>
    int mAttackSkillIndex;

    public void set_AttackSkillIndex(int tSkillIndex) => mAttackSkillIndex = tSkillIndex;

    public void clear_AttackSkillIndex() => mAttackSkillIndex = 0;

    public bool IsFastRunAction(int actionIndex) => actionIndex == Sprints;

    public int FreeIdleIndex => IsRiding ? SitsMounted : LevelIdle;

    /// <summary>The way of standing with the weapon at hand.</summary>
    int Stance => IsRiding ? SitsMounted : WeaponIdle;

    /// <summary>Decides what to do for whoever stands still.</summary>
    public void PROCESS_FOR_IDLE()
    {
        if (!MayDecide()) return;
        if (S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE) PlanWay();
        else DecideWhenIdle();
    }

    /// <summary>Runs on for some seconds.</summary>
    public void PROCESS_FOR_RUN(float tTime)
    {
        if (!MayDecide()) return;
        if (S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE) FollowWay(tTime);
        else if (ActionInfo.mTargetObjectSort != ObjectSort.None) Pursue(tTime);
        else if (ActionInfo.mSpeed > 0) RunAhead(tTime);
    }

    /// <summary>Whether the character may think of something to do. Nobody rides inside a castle: the animal has to go first.</summary>
    bool MayDecide() => IsLocal && !IsRidazEvButIsInvisible()
        && (!IsRiding || !UtilitySetting.Check_InSiegeCastle(GetCoord1()) || Network.T_ANIMAL_SUMMON_STATE(0));

    void Pursue(float tTime)
    {
        if (InGameManager.Instance is not { } world) return;
        if (!RunTo(new(ActionInfo.mCoord_2), tTime, out var rest))
        {
            EndPursuit();
            return;
        }
        var isDue = GetCoord1() is var here && here.X == ActionInfo.mCoord_2[0] && here.Z == ActionInfo.mCoord_2[2];
        isDue |= FollowChoice(world);
        if (FindPrey(world) is not { } prey) EndPursuit();
        else if (prey is ItemActor)
        {
            if (IsAtHand(prey)) PickUp(prey);
            else if (isDue) AimAnew(prey);                               // it took the place of somebody who died elsewhere
        }
        else if (!(prey is EnemyActor && MayHunt(world) && UseRegionSkill(atPresentTarget: true)))
        {
            if (IsInReach(prey, mAttackSkillIndex)) Attack(prey);
            else if (isDue || CHECK_FAST_RUN_CHK_TIME(rest)) AimAnew(prey);
        }
    }

    void AimAnew(WorldActor prey)
    {
        if (IsWayFree(prey)) Approach(prey, ActionInfo.mSkillIndex, hasEffect: false);
        else EndPursuit();
    }

    /// <summary>Runs towards a point, not beyond it.</summary>
    /// <param name="rest">What whole steps left of the time.</param>
    /// <returns>Whether nothing was in the way.</returns>
    bool RunTo(Vector3 end, float tTime, out float rest)
    {
        var steps = new MotionSteps(tTime);
        rest = 0;
        while (steps.MoveNext())
        {
            rest = steps.Rest;
            if (!TryStep(Towards(end, steps.Current))) return false;
        }
        return true;
    }

    /// <summary>Where the character is after some time on its way to a point.</summary>
    Vector3 Towards(Vector3 end, float seconds)
    {
        var (way, length) = (end - GetCoord1(), ActionInfo.mSpeed * seconds);
        return way.LengthSquared() > length * length ? GetCoord1() + way.Normalized() * length : end;
    }

    /// <summary>Takes another target that the player may have chosen meanwhile.</summary>
    bool FollowChoice(InGameManager world)
    {
        ref var action = ref ActionInfo;
        var (own, chosen) = ((action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber),
            (world.TargetForActorObjectSort, world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber));
        (action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber) = chosen;
        return own != chosen;
    }

    /// <summary>The target, as long as it is worth running for.</summary>
    WorldActor? FindPrey(InGameManager world)
    {
        const float huntingGroundSquared = 900;
        return Target is { } target && IsWorthIt(world, target) && target switch
        {
            ItemActor => IsWayFree(target),
            EnemyActor => !world.mAUTO_COMBAT_STATE || Vector3.DistanceSquared(mAUTO_HUNT_POST_COORD, GetCoord1()) <= huntingGroundSquared,
            _ => IsAttackable(world, target),
        } ? target : null;
    }

    /// <summary>Whether the character can still do something about its target. In automatic combat it leaves people alone.</summary>
    bool IsWorthIt(InGameManager world, WorldActor target) => target switch
    {
        ItemActor thing => !IsAnimalValid() && thing.CHECK_PICK_POSSIBLE() && CHECK_INVENTORY_SPACE(thing.ItemInfo.mITEM_FACTOR),
        EnemyActor => IsAttackable(world, target),
        NPCActor => !world.mAUTO_COMBAT_STATE,
        _ => !world.mAUTO_COMBAT_STATE && IsAttackable(world, target),
    };

    static bool IsAttackable(InGameManager world, WorldActor target) =>
        world.CHECK_ATTACK_TARGET_POSSIBLE(target.Sort, target.ObjectIndex, target.UniqueNumber, 0);

    /// <summary>Whether nothing is in the way to a target. Monsters are walked round as far as they are wide.</summary>
    bool IsWayFree(WorldActor target) => IsWayFree(target, target is EnemyActor ? target.ObjectRadius : 0);

    /// <summary>Whether nothing is in the way to a target. In automatic combat only dry land counts: whoever swims forgets his target.</summary>
    /// <param name="radius">How long before the target the way ends.</param>
    internal bool IsWayFree(WorldActor target, float radius) =>
        S04_UTILITY_OBJECT.Instance.CHECK_PATH_TEST(GetCoord1(), target.GetCoord1(), radius, mayLeadThroughWater: !IsHunting);

    static bool IsHunting => InGameManager.Instance is { mAUTO_COMBAT_STATE: true };

    /// <summary>Whether a target is near enough. Attacks on everybody around begin nearer, so that they meet more than one.</summary>
    bool IsInReach(WorldActor target, int skill)
    {
        var reach = Tables.GetAttackRadius(Tribe, AvatarInfo.mWeapon, skill) * (IsRegionAttack(skill) ? 0.7f : 1) + target.ObjectRadius;
        return Vector3.DistanceSquared(GetCoord1(), target.GetCoord1()) <= reach * reach;
    }

    void Attack(WorldActor target)
    {
        var skill = mAttackSkillIndex;
        if ((CheckLockSkill(skill) || CheckAttackSkill(skill)) && AvatarInfo.mManaInfo[1] >= Tables.GetManaSize(skill, GetSkillGrade(skill)))
        {
            if (GetSkillMotionIndex(skill) is not (not 0 and var motion)) return;
            ReportFall();
            if (!Request(AimedAt(target, motion, skill))) return;
            UIInGame.Instance?.UISkillBtns?.ACT_SKILL_UI(skill);
            Enter(Stance);
        }
        else T_Normal_Attack();
        mAttackSkillIndex = 0;
    }

    /// <summary>Strikes the target for which the character ran.</summary>
    public void T_Normal_Attack()
    {
        if (Target is not { } target) return;
        ReportFall();
        if (Request(AimedAt(target, DrawBlow()))) Enter(Stance);
    }

    void PickUp(WorldActor thing)
    {
        if (Request(AimedAt(thing, Reaches))) Enter(Stance);
    }

    bool IsAtHand(WorldActor thing) => Vector3.DistanceSquared(GetCoord1(), thing.GetCoord1()) <= HandReachSquared;

    void EndPursuit() => Begin(Wish(Stance, 0), isLoud: false, hasEffect: false);

    /// <summary>Sets out for somebody, fast if the player likes to.</summary>
    /// <param name="hasEffect">With the effect of the motion; if nothing is said, when the character moves in another way than before.</param>
    bool Approach(WorldActor target, int skill, bool? hasEffect = null)
    {
        var move = IsRiding ? 104 : AvatarInfo.mWeapon + 6;
        var wish = AimedAt(target, move, skill) with { mSpeed = SpeedOf(move), mCoord_2 = target.ActionInfo.mCoord_1 };
        set_FastRun(ref wish);
        return Begin(wish, isLoud: false, hasEffect ?? wish.mIndex != ActionInfo.mIndex);
    }

    public void set_FastRun(ref G_ACTION_INFO tG_ACTION_INFO)
    {
        if (IsRiding || tG_ACTION_INFO.mSpeed == 0 || !IsFastRunPossible) return;
        (tG_ACTION_INFO.mIndex, tG_ACTION_INFO.mSpeed, tG_ACTION_INFO.mSkillIndex) = (Sprints, SpeedOf(Sprints), RunSkill);
    }

    /// <summary>Something that the character does to somebody from where it stands.</summary>
    G_ACTION_INFO AimedAt(WorldActor target, int action, int skill = 0) => Wish(action, 0) with
    {
        mFront = GET_FRONT_ANGLE(ActionInfo.mFront, target.GetCoord1()),
        mCoord_2 = ActionInfo.mCoord_1,
        mSkillIndex = skill,
        mTargetObjectSort = target.Sort,
        mTargetObjectServerIndex = target.ObjectIndex,
        mTargetObjectUniqueNumber = target.UniqueNumber,
    };

    /// <summary>Chooses one of the weapon's three blows, and nobody knows which comes.</summary>
    int DrawBlow() => IsRiding ? StrikesMounted : FirstBlow + 4 * Third(AvatarInfo.mWeapon) + Chance.Whole(0, 3);

    /// <returns>Whether the time is up.</returns>
    public bool CHECK_FAST_RUN_CHK_TIME(float deltaTime)
    {
        mT_FAST_RUN_CHK_TIME += deltaTime;
        if (mT_FAST_RUN_CHK_TIME <= AimInterval) return false;
        mT_FAST_RUN_CHK_TIME = 0;
        return true;
    }

    /// <summary>Tells the server that the character stands below the ground; the server puts him back.</summary>
    void ReportFall()
    {
        var place = GetCoord1();
        check_invalidCoord(place.X, place.Y, place.Z);
    }

    public void check_invalidCoord(float x, float y, float z)
    {
        if (IsLocal && y < S04_UTILITY_OBJECT.Instance.GET_Y_COORD(x, y, z) - 0.1f) Network.T_INVALID_COORD();
    }
}
