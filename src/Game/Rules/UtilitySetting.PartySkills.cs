namespace Vantor.Game;

/// <summary>Skills that a whole party uses together, standing around the one who begins.</summary>
public static partial class UtilitySetting
{
    /// <summary>Squared distances from a portal: nobody of the party may stand nearer, and who is farther away need not care.</summary>
    const float TooNearPortal = 500, FarFromPortal = 2500;

    /// <summary>Whether every member would stand on open ground.</summary>
    public static bool IsPossibleToUsePartySkill(int currActiveSkillIndex)
    {
        if (OwnPlayer is not { } player) return false;
        var action = player.AvatarInfo.mG_ACTION_INFO with { mSkillIndex = currActiveSkillIndex };
        for (var member = 1; member <= ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER; member++)
        {
            var place = S04_UTILITY_OBJECT.Instance.Get_SKILL_MEMBER_LOCATION(member, ref action);
            if (!S04_UTILITY_OBJECT.Instance.Is_Possible_Party_Skill_Active(place)) return false;
        }
        return true;
    }

    /// <summary>Whether nobody would stand in the way of those who come through a portal.</summary>
    public static bool CheckDistanceWithPortal(int currActiveSkillIndex)
    {
        if (OwnPlayer is not { } player) return false;
        var action = player.AvatarInfo.mG_ACTION_INFO with { mSkillIndex = currActiveSkillIndex };
        var isFree = true;
        foreach (ref readonly var portal in InGameManager.Instance!.PORTAL.AsSpan())
        {
            if (portal.mIndex <= 0) continue;
            var distance = Vector3.DistanceSquared(portal.Place, player.GetCoord1());
            if (distance < TooNearPortal) return false;
            if (distance < FarFromPortal) isFree = IsFormationFarFrom(portal.Place, ref action);     // of several portals, the last decides
        }
        return isFree;
    }

    static bool IsFormationFarFrom(Vector3 place, ref G_ACTION_INFO action)
    {
        for (var member = 1; member <= ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER; member++)
            if (Vector3.DistanceSquared(S04_UTILITY_OBJECT.Instance.Get_SKILL_MEMBER_LOCATION(member, ref action), place) < TooNearPortal)
                return false;
        return true;
    }

    /// <summary>The player's character while it is in the world.</summary>
    static PlayerActor? OwnPlayer => InGameManager.Instance?.Players is [{ mValidState: true } player, ..] ? player : null;

    /// <summary>Whether the character knows a skill; 0 asks for any skill of a party.</summary>
    public static bool HasPartySkill(int currPartySkillIndex)
    {
        var skills = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < skills.GetLength(0); row++)
        {
            var skill = skills[row, 0];
            if (skill == 0) continue;
            if (currPartySkillIndex == 0 ? Tables.CheckPartySkillIndex(skill) : skill == currPartySkillIndex) return true;
        }
        return false;
    }

    /// <summary>Whether somebody else is in the party.</summary>
    public static bool IsEnoughMemberForPartySkillActive()
    {
        foreach (var name in S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mMemberName)
            if (!string.IsNullOrEmpty(name) && name != CurrentAvatar.mAvatarName) return true;
        return false;
    }
}
