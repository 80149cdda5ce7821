using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// What the player's own character does while it stands: it goes for what it aims at, and in automatic combat finds that by
/// itself. Each decision is one request; what follows from it begins with the server's answer.
/// </summary>
public sealed partial class PlayerActor
{
    /// <summary>
    /// The place among the hunting options of how many monsters an attack on everybody around must meet. Each weapon has two skills there, the second
    /// strikes around.
    /// </summary>
    const int MostTargets = 7;

    static int[] HuntingOptions => UtilitySetting.CurrentAvatar.mAutoHuntInfo;

    int SkillForOne => HuntingOptions[2 * Third(AvatarInfo.mWeapon)];

    int SkillForMany => HuntingOptions[2 * Third(AvatarInfo.mWeapon) + 1];

    void DecideWhenIdle()
    {
        if (InGameManager.Instance is not { } world) return;
        if (ActionInfo.mTargetObjectSort == ObjectSort.None) LookRound(world);
        else if (Target is { } target && IsWorthIt(world, target)) GoFor(world, target);
        else ForgetTarget();
    }

    void LookRound(InGameManager world)
    {
        if (JoinParty(world)) return;
        if (world.TargetForActorObjectSort == ObjectSort.Item) FollowChoice(world);              // taken in the next frame
        else if (MayHunt(world) && !RenewBuffs()) Hunt(atPresentTarget: false);
    }

    /// <summary>Takes the open place of a friend's formation in which the character stands.</summary>
    /// <returns>Whether there is such a place.</returns>
    bool JoinParty(InGameManager world)
    {
        if (AvatarInfo.mPartyName == "") return false;
        foreach (var master in world.Players)
        {
            if (master is not { mValidState: true } || master == this || master.AvatarInfo.mPartyName != AvatarInfo.mPartyName) continue;
            if (master.ActionInfo is not { mIndex: PartyStance, mSkillIndex: not 0 } || PlaceBeside(master) is not { } place) continue;
            if (HasFriend(world, PartyStance, isMaster: false, place)) continue;
            Request(AimedAt(master, IsRiding ? SitsMounted : PartyStance) with { mTargetObjectSort = 0, mTargetObjectServerIndex = 0,
                mTargetObjectUniqueNumber = 0 });
            return true;
        }
        return false;
    }

    Vector3? PlaceBeside(PlayerActor master)
    {
        for (var i = 1; i <= UtilitySetting.ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER; i++)
            if (S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(i, ref master.ActionInfo) is var place
                && IsInPlace(this, place)) return place;
        return null;
    }

    static bool MayHunt(InGameManager world) => world.mAUTO_COMBAT_STATE && !Network.CHECK_NETWORK_LOCK_FOR_ACTION();

    /// <summary>Strikes with the best blow that there is.</summary>
    void Hunt(bool atPresentTarget)
    {
        if (!UseRegionSkill(atPresentTarget) && !UseSkillForOne(atPresentTarget)) DO_NORMAL_ATTACK(false, atPresentTarget);
        else if (!atPresentTarget) UIController.Instance?.InputTimer.ResumeInputTimer();
    }

    bool UseSkillForOne(bool atPresentTarget) =>
        AttackOf(SkillForOne) > 0 && !IsRegionAttack(SkillForOne) && DO_SKILL(SkillForOne, false, atPresentTarget, 1);

    bool UseRegionSkill(bool atPresentTarget) => !IsRiding && IsRegionAttack(SkillForMany) && !UtilitySetting.Check_SiegeZone()
        && DO_SKILL(SkillForMany, false, atPresentTarget, HuntingOptions[MostTargets]);

    /// <summary>Renews a buff, only with a potion at hand, so that there is mana for fighting too.</summary>
    bool RenewBuffs()
    {
        if (GetUseManaPotionSlotIndex() < 0) return false;
        var areCommonOver = IsRunningOut(0) && IsRunningOut(2) && IsRunningOut(4) && IsRunningOut(5) && IsRunningOut(SpeedRow);
        return areCommonOver && (Renew(Tables.GetTribeCommonBuffSkillIndex(Tribe))
            || Renew(Tables.GetWeaponBuffSkillIndex(Tribe, AvatarInfo.mWeapon)))
            || IsRunningOut(7) && Renew(HighBuff);

        bool IsRunningOut(int buff) => AvatarInfo.mSkillBuffInfo[buff, 0] < 1 || AvatarInfo.mSkillBuffInfo[buff, 1] <= 10;

        bool Renew(int skill) => CheckSkillExist(skill) && DO_SKILL(skill, false, false, 1);
    }

    void GoFor(InGameManager world, WorldActor target)
    {
        if (target is EnemyActor && world.mAUTO_COMBAT_STATE)
        {
            if (!MayHunt(world)) return;
            if (IsWayFree(target)) Hunt(atPresentTarget: true);
            else ForgetTarget();                                                 // or he would wait for it, and others strike him meanwhile
            return;
        }
        var skill = target is ItemActor ? 0 : ActionInfo.mSkillIndex;
        if (!IsWayFree(target)) ForgetTarget();
        else if (!(target is ItemActor ? IsAtHand(target) : IsInReach(target, skill))) SetOutFor(target, skill, hasEffect: true);
        else if (target is ItemActor) Request(AimedAt(target, Reaches));
        else if (!CheckLockSkill(skill) && !CheckAttackSkill(skill))
            Request(AimedAt(target, DrawBlow()) with { mCoord_2 = (target is NPCActor ? target : this).ActionInfo.mCoord_1 });
        else if (GetSkillMotionIndex(skill) is not 0 and var motion && Request(AimedAt(target, motion, skill))) ShowUse(skill);
    }
}
