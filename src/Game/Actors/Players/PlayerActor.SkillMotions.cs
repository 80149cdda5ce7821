/*
 * Turns a skill into the number of its action by comparing it with the tables' entries for the
 * character's tribe and weapon; the first match wins, and the weapon's attacks come last. Riding
 * swaps in a mounted action or gives 0, which Cast refuses.
 */
namespace Vantor.Game;

/// <summary>Which action each skill is.</summary>
public sealed partial class PlayerActor
{
    const int GreatAttack = 3, GreatestAttack = 8;               // of a weapon's ten: only on foot

    /// <summary>0 for a skill that cannot be used as things are.</summary>
    public int GetSkillMotionIndex(int tSkillIndex)
    {
        var tables = S03_DATA_OBJECT.Instance;
        var (tribe, weapon) = (AvatarInfo.GetTribe0(), AvatarInfo.mWeapon);
        if (tSkillIndex == tables.GetRecoverySkillIndex(tribe)) return OnFoot(48);
        if (tSkillIndex == tables.GetRunSkillIndex(tribe)) return OnFoot(50);
        if (tSkillIndex == tables.GetJumpSkillIndex(tribe)) return OnFoot(51);
        if (tSkillIndex == tables.GetLockSkillIndex(tribe)) return OnFoot(56);
        if (tSkillIndex == tables.GetFreeSkillIndex(tribe)) return OnFoot(57);
        if (tables.CheckPartySkillIndex(tSkillIndex)) return OnFoot(58);
        if (tSkillIndex == tables.GetDamageSkillIndex(tribe)) return IsRiding ? 117 : 61;
        if (tSkillIndex is 82 or 83 or 105) return IsRiding ? 118 : 62;
        // The weapon's number is added to the base: weapon 2 gives 64 on foot, 120 mounted.
        if (tSkillIndex == tables.GetTribeCommonBuffSkillIndex(tribe) || tSkillIndex == tables.GetWeaponBuffSkillIndex(tribe, weapon)
            || tables.CheckCommonBuffSkillIndex(tSkillIndex))
            return weapon + (IsRiding ? 118 : 62);

        var attack = tables.GetSkillGradeBySkillIndex(tribe, weapon, tSkillIndex);
        // Must come before the sum below, where 0 with weapon 2 would give 75, the tenth attack of
        // weapon 1.
        if (attack == 0) return 0;
        // Ten actions in a row for each weapon: weapon 1 has 66 to 75, weapon 3 begins at 86.
        if (!IsRiding) return weapon * 10 + 55 + attack;
        if (attack is GreatAttack or GreatestAttack) return 0;
        // Mounted, the eight attacks left share two motions; 1, 4, 6 and 9 take the first.
        var isSecond = attack is 2 or 5 or 7 or 10;
        return weapon == 3 ? isSecond ? 125 : 124 : isSecond ? 106 : 123;

        int OnFoot(int action) => IsRiding ? 0 : action;
    }
}
