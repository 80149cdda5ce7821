using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// A skill of the whole party: its master takes a stance, marks on the ground show where four friends must stand, and when all
/// places are taken the skill begins.
/// </summary>
public sealed partial class PlayerActor
{
    void HoldPartyStance()
    {
        MarkPlaces();
        if (!IsLocal || INPUT_FOR_STOP() || InGameManager.Instance is not { } world) return;
        if (ActionInfo.mSkillIndex == 0)
        {
            if (HasFriend(world, PartySkill, isMaster: true)) BeginWithParty(skill: 0);
            return;
        }
        for (var place = 1; place <= UtilitySetting.ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER; place++)
            if (!HasFriend(world, PartyStance, isMaster: false,
                S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(place, ref ActionInfo))) return;
        Mark(world, 1, PartySkill);
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(419);            // again while the request waits
        BeginWithParty(ActionInfo.mSkillIndex);
    }

    void UsePartySkill()
    {
        if (ActionInfo.mSkillIndex == 80 && InGameManager.Instance is { } world) Mark(world, 2, 80);
        UseSkillOnSelf(WeaponIdle);
    }

    void BeginWithParty(int skill) => Request(Wish(PartySkill, 0) with { mCoord_2 = ActionInfo.mCoord_1, mSkillIndex = skill });

    /// <summary>Marks the places of a party's skill. Those of the party see which are theirs; of most skills, others see the circle too.</summary>
    void MarkPlaces()
    {
        if (ActionInfo.mSkillIndex == 0 || InGameManager.Instance is not { } world) return;
        var isOfParty = AvatarInfo.mPartyName == world.Players[0]?.AvatarInfo.mPartyName;
        if (!isOfParty && ActionInfo.mSkillIndex is 79 or 81) return;
        for (var place = 1; place <= UtilitySetting.ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER; place++) Mark(world, isOfParty ? 0 : 5, place);
        Mark(world, isOfParty ? 0 : 5, PartyStance);
    }

    void Mark(InGameManager world, int sort, int mark) =>
        world.CREATE_PARTY_SKILL_EFFECT_OBJECT(sort, mark, ClientIndex, Sort, ObjectIndex, UniqueNumber, ActionInfo);

    /// <summary>Whether somebody else of the party does that.</summary>
    /// <param name="isMaster">The one whose skill it is, or one who answers it.</param>
    /// <param name="at">Within a metre of this place; anywhere without one.</param>
    bool HasFriend(InGameManager world, int action, bool isMaster, Vector3? at = null)
    {
        foreach (var other in world.Players)
        {
            if (other is not { mValidState: true } || other == this || other.AvatarInfo.mPartyName != AvatarInfo.mPartyName) continue;
            if (other.ActionInfo.mIndex != action || other.ActionInfo.mSkillIndex != 0 != isMaster) continue;
            if (at is not { } place || IsInPlace(other, place)) return true;
        }
        return false;
    }

    static bool IsInPlace(PlayerActor who, Vector3 place) =>
        Vector3.DistanceSquared(who.GetCoord1(), place) < UtilitySetting.DISTANCE_PARTY_SKILLS_GROUND_EFFECT_WITH_POS_SQ;
}
