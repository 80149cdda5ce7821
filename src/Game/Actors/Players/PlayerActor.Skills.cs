using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// The skills that the player uses, by a button or in automatic combat. Each kind has its own conditions; in the end the server
/// is asked, and its answer begins the skill.
/// </summary>
public sealed partial class PlayerActor
{
    const int Protection = 82, HighBuff = 83, HighBuffToo = 105;

    const int ManaSound = 89;

    // Buttons whose background fills while their skill lasts.
    const int NoButton = -1, HighBuffButton = 0, DamageButton = 1, WeaponButton = 2;

    // Texts that say why a skill cannot be used.
    const int NotAttackable = 10026, Blocked = 10027, AtCastle = 10030, NoMana = 10031, NotNow = 10033, NotWhileRiding = 10034;

    /// <param name="tCheckMessageState">Whether the player is told why not.</param>
    /// <param name="tCheckPresentTarget">At whom the character aims already, instead of whom the player means.</param>
    /// <param name="tLimitAttackObjectNum">How many monsters a skill that strikes around must meet.</param>
    /// <returns>Whether the character uses the skill or sets out for it.</returns>
    public bool DO_SKILL(int tSkillIndex, bool tCheckMessageState, bool tCheckPresentTarget, int tLimitAttackObjectNum)
    {
        if (!IsLocal || !IsAlive) return false;
        var (skill, says) = (tSkillIndex, tCheckMessageState);
        if (Tables.CheckPartySkillIndex(skill)) return CallParty(skill, says);
        if (skill == Tables.GetDamageSkillIndex(Tribe)) return IsReadyFor(skill) && HasMana(skill, says) && Cast(skill, skill, says, DamageButton);
        if (skill == Protection) return Protect(says);
        if (skill == Tables.GetWeaponBuffSkillIndex(Tribe, AvatarInfo.mWeapon))
            return GrowStronger(skill, Tables.GetTribeCommonBuffSkillIndex(Tribe), says, WeaponButton);
        if (skill == HighBuff) return GrowStronger(skill, HighBuffToo, says, HighBuffButton);
        if (skill == Tables.GetRecoverySkillIndex(Tribe)) return IsReadyFor(skill) && Cast(skill, skill, says);
        if (skill == Tables.GetJumpSkillIndex(Tribe)) return JumpFar(skill, says);
        if (CheckLockSkill(skill)) return HoldFast(skill, says, tCheckPresentTarget);
        if (CheckFreeSkill(skill)) return SetFree(skill, says);
        return CheckAttackSkill(skill) && AttackWith(skill, says, tCheckPresentTarget, tLimitAttackObjectNum);
    }

    /// <summary>Strikes everybody around, whomever the player means.</summary>
    public bool DO_REGION_ATTACK_SKILL(int tSkillIndex)
    {
        if (!IsLocal || !IsAlive || IsRiding || !IsReadyFor(tSkillIndex) || !GetMana(CostOf(tSkillIndex), says: true)) return false;
        ReportFall();
        return Cast(tSkillIndex, tSkillIndex, says: true);
    }

    bool IsReadyFor(int skill) => CHECK_ACTION_COMMAND_POSSIBLE(true) && CheckSkillExist(skill);

    int CostOf(int skill) => Tables.GetManaSize(skill, GetSkillGrade(skill));

    bool HasMana(int skill, bool says) => AvatarInfo.mManaInfo[1] >= CostOf(skill) || says && Refuse(NoMana);

    /// <summary>Whether there is enough mana. Drinks if need be, also when one potion turns out to be too little.</summary>
    bool GetMana(int cost, bool says)
    {
        if (AvatarInfo.mManaInfo[1] >= cost) return true;
        var slot = GetUseManaPotionSlotIndex();
        if (slot < 0) return says && Refuse(NoMana);
        return Drink(slot, ManaSound) && (GetNextManaSize(slot) >= cost || says && Refuse(NoMana));
    }

    /// <summary>Whether a potion could help: it cannot where the character could never have so much mana.</summary>
    bool CanGetMana(int cost, bool says) => AvatarInfo.mManaInfo[0] >= cost ? GetMana(cost, says) : says && Refuse(NoMana);

    /// <summary>Asks for a skill where the character stands.</summary>
    /// <param name="sent">What the server is told: it knows itself which buffs belong together.</param>
    bool Cast(int skill, int sent, bool says, int button = NoButton, WorldActor? target = null)
    {
        if (GetSkillMotionIndex(skill) is not (not 0 and var motion)) return says && Refuse(NotNow);
        var wish = target is null ? Wish(motion, 0) with { mCoord_2 = ActionInfo.mCoord_1, mSkillIndex = sent } : AimedAt(target, motion, sent);
        if (!Request(wish)) return false;
        ShowUse(skill);
        if (button != NoButton) UIInGame.Instance?.UISkillBtns?.SetActiveBuffBgSkillEffectSpr(button);
        StandStill();
        return true;
    }

    static void ShowUse(int skill) => UIInGame.Instance?.UISkillBtns?.ACT_SKILL_UI(skill);

    bool CallParty(int skill, bool says)
    {
        const int notWhileRiding = 10029, noParty = 10032;
        if (IsRiding) return says && Refuse(notWhileRiding);
        if (skill == 80 && UtilitySetting.Check_SiegeZone()) return says && Refuse(AtCastle);
        if (!IsReadyFor(skill) || !HasMana(skill, says)) return false;
        return AvatarInfo.mPartyName == "" ? says && Refuse(noParty) : Cast(skill, skill, says);
    }

    /// <summary>Uses the protective skill. Dragons on what the character wears change how soon it can be used again.</summary>
    bool Protect(bool says)
    {
        if (!IsReadyFor(Protection) || !HasMana(Protection, says) || !Cast(Protection, Protection, says)) return false;
        UtilitySetting.USE_HOSIN_SKILL_DELAY_T_INITIATE = true;
        UtilitySetting.LIMIT_HOSIN_USE_DELAY_T = UtilitySetting.GetDragonCount(ref AvatarInfo) switch
        {
            0 => UtilitySetting.LIMIT_HOSIN_USE_DEFAULT_DELAY_T,
            1 => UtilitySetting.LIMIT_HOSIN_USE_3SIN_1DRAGON_DELAY_T,
            _ => UtilitySetting.LIMIT_HOSIN_USE_3SIN_2DRAGON_DELAY_T,
        };
        Log.Detail($"The protective energy comes back after {UtilitySetting.LIMIT_HOSIN_USE_DELAY_T} s");
        return true;
    }

    /// <summary>Asks for two buffs at once. The one that is not learnt costs nothing.</summary>
    bool GrowStronger(int skill, int other, bool says, int button)
    {
        if (!CHECK_ACTION_COMMAND_POSSIBLE(true) || !CanGetMana(CostIfLearnt(skill) + CostIfLearnt(other), says)) return false;
        return Cast(skill, sent: 0, says, button);

        int CostIfLearnt(int buff) => GetSkillGrade(buff) >= 1 ? CostOf(buff) : 0;
    }

    bool HoldFast(int skill, bool says, bool atPresentTarget)
    {
        const int notToBeHeld = 10038;
        if (IsRiding) return says && Refuse(NotWhileRiding);
        if (!IsReadyFor(skill) || !HasMana(skill, says) || InGameManager.Instance is not { } world) return false;
        var (sort, index, unique) = AimOf(world, atPresentTarget);
        if (!world.CHECK_STUN_TARGET_POSSIBLE(sort, index, unique)) return says && sort != ObjectSort.Item && Refuse(notToBeHeld);
        var target = world.Find(sort, index, unique)!;
        if (!IsWayFree(target)) return says && Refuse(Blocked);
        if (!IsFairGame(target)) return false;
        return IsWithin(ReachOf(skill), target) ? Cast(skill, skill, says, target: target) : GoAndStrike(target, skill, says, hasEffect: true);
    }

    /// <summary>The one whom the player means, or at whom the character aims already.</summary>
    (int Sort, int Index, int Unique) AimOf(InGameManager world, bool atPresentTarget) => atPresentTarget
        ? (ActionInfo.mTargetObjectSort, ActionInfo.mTargetObjectServerIndex, ActionInfo.mTargetObjectUniqueNumber)
        : (world.TargetForActorObjectSort, world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber);

    static bool IsFairGame(WorldActor target) =>
        target is not EnemyActor monster || UtilitySetting.CheckAttackTypeInSummonMonster(monster.MonsterInfo);

    float ReachOf(int skill) => Tables.GetAttackRadius(Tribe, AvatarInfo.mWeapon, skill);

    /// <summary>Runs to somebody whom the character is to strike. Who steers goes his own way, and strikes if that leads him near enough.</summary>
    bool GoAndStrike(WorldActor target, int skill, bool isPressed, bool? hasEffect = null)
    {
        if (!isPressed || !IsSteered) return SetOutFor(target, skill, hasEffect);
        InGameManager.Instance?.PutOffUntilNear(() => !IsSteered || IsInReach(target, skill), Strike);
        return false;

        void Strike()
        {
            if (skill == 0) DO_NORMAL_ATTACK(tCheckMessageState: true, tCheckPresentTarget: false);
            else DO_SKILL(skill, tCheckMessageState: true, tCheckPresentTarget: false, tLimitAttackObjectNum: 1);
        }
    }

    static bool IsSteered => MoveController.Instance is { mMOVE_TOUCH_STATE: true };

    bool SetOutFor(WorldActor target, int skill, bool? hasEffect = null)
    {
        if (!Approach(target, skill, hasEffect)) return false;
        mAttackSkillIndex = skill;
        return true;
    }

    /// <summary>Looks for somebody who is held fast: the rival of a duel, else the nearest friend, else a monster.</summary>
    bool SetFree(int skill, bool says)
    {
        const int nobodyHeld = 10039;
        if (IsRiding) return says && Refuse(NotWhileRiding);
        if (!IsReadyFor(skill) || !HasMana(skill, says) || InGameManager.Instance is not { } world) return false;
        var reach = ReachOf(skill);
        var held = NearestHeld(world.Players, reach) ?? (IsInDuel ? null : NearestHeld(world.Enemys, reach));
        return held is null ? says && Refuse(nobodyHeld) : Cast(skill, skill, says, target: held);

        WorldActor? NearestHeld(ReadOnlySpan<WorldActor?> pool, float reach)
        {
            var (nearest, least) = ((WorldActor?)null, float.PositiveInfinity);
            foreach (var other in pool)
            {
                if (other is not { mValidState: true } || other == this || !IsHeld(other) || !IsWithin(reach, other)) continue;
                var distance = Vector3.DistanceSquared(GetCoord1(), other.GetCoord1());
                if (distance < least && S04_UTILITY_OBJECT.Instance.CHECK_PATH_TEST(GetCoord1(), other.GetCoord1(), 0))
                    (nearest, least) = (other, distance);
            }
            return nearest;
        }

        bool IsHeld(WorldActor other) => other switch
        {
            PlayerActor { IsAlive: true } player => player.ActionInfo.mIndex is Held or HeldMounted
                && player.AvatarInfo.mTribe.AsSpan().SequenceEqual(AvatarInfo.mTribe) && (!IsInDuel || IsRival(player)),
            EnemyActor { IsAlive: true } monster => monster.ActionInfo.mIndex == 9,
            _ => false,
        };
    }

    bool AttackWith(int skill, bool says, bool atPresentTarget, int most)
    {
        if (!IsReadyFor(skill) || !CanGetMana(CostOf(skill), says) || InGameManager.Instance is not { } world) return false;
        var (sort, index, unique) = AimOf(world, atPresentTarget);
        if (!world.CHECK_ATTACK_TARGET_POSSIBLE(sort, index, unique, 0)) return says && sort != ObjectSort.Item && Refuse(NotAttackable);
        var target = world.Find(sort, index, unique)!;

        var (isBolt, isAround, isSiege) = (CheckBulletSkill(skill), IsRegionAttack(skill), UtilitySetting.Check_SiegeZone());
        if (!(isBolt && isSiege) && !IsWayFree(target)) return says && Refuse(Blocked);
        var reach = ReachOf(skill) * (isSiege && (isBolt || target is not PlayerActor) && IsAboveOrBelow(target) ? 2 : 1);
        var isNear = IsWithin(isAround && atPresentTarget ? reach * 0.7f : reach, target);
        if (target is EnemyActor)
        {
            if (isAround && !(isNear && REGION_ATTACK_POSSIBLE_FOR_AUTO_HUNT(ReachOf(skill), most))) return false;
            if (!IsFairGame(target)) return false;
        }
        if (!isNear) return GoAndStrike(target, skill, says);
        ReportFall();
        return Cast(skill, skill, says, target: target);
    }

    /// <summary>Whether a target is far above or below, between a castle's wall and the field before it: there attacks reach twice as far.</summary>
    bool IsAboveOrBelow(WorldActor target) =>
        GetCoord1() is { X: > -145 and < 140, Z: > -40 and < 398 } place && Math.Abs(place.Y - target.GetCoord1().Y) > 2;
}
