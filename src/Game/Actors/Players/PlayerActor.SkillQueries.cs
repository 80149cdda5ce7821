using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What the player's own character has learnt, and how it looks when it uses a skill.</summary>
public sealed partial class PlayerActor
{
    const int Learned = 0, Grade = 1;                                    // columns of the list of skills

    /// <summary>Which of the weapon's ten attacks hit everybody around.</summary>
    const int FirstRegionAttack = 3, SecondRegionAttack = 8;

    public bool CheckSkillExist(int tSkillIndex) => RowOf(tSkillIndex) >= 0;

    /// <summary>How far the skill is learnt; 0 when it is not.</summary>
    public int GetSkillGrade(int tSkillIndex) => RowOf(tSkillIndex) is >= 0 and var row ? UtilitySetting.CurrentAvatar.mSkillInfo[row, Grade] : 0;

    static int RowOf(int skill)
    {
        var skills = UtilitySetting.CurrentAvatar.mSkillInfo;
        for (var row = 0; row < skills.GetLength(0); row++)
            if (skills[row, Learned] == skill) return row;
        return -1;
    }

    /// <summary>Whether a skill holds somebody fast.</summary>
    public bool CheckLockSkill(int tSkillIndex) => tSkillIndex == Tables.GetLockSkillIndex(Tribe) && CheckSkillExist(tSkillIndex);

    /// <summary>Whether a skill sets a friend free.</summary>
    public bool CheckFreeSkill(int tSkillIndex) => tSkillIndex == Tables.GetFreeSkillIndex(Tribe) && CheckSkillExist(tSkillIndex);

    /// <summary>Whether a skill is one of the weapon's ten attacks.</summary>
    public bool CheckAttackSkill(int tSkillIndex) => AttackOf(tSkillIndex) > 0 && CheckSkillExist(tSkillIndex);

    /// <summary>Whether the skill flies to its target: with the third weapon all do that don't strike around.</summary>
    public bool CheckBulletSkill(int tSkillIndex) => AvatarInfo.mWeapon == 3 && !IsRegionAttack(tSkillIndex);

    bool IsRegionAttack(int skill) => AttackOf(skill) is FirstRegionAttack or SecondRegionAttack;

    /// <summary>Which of the weapon's ten attacks a skill is, from 1; 0 for another skill.</summary>
    int AttackOf(int skill) => Tables.GetSkillGradeBySkillIndex(Tribe, AvatarInfo.mWeapon, skill);

    int Tribe => AvatarInfo.mTribe[0];

    /// <summary>
    /// Whether the character is at a skill now, and aims at whom the player means. Arts that begin two buffs at once are sent without a number;
    /// protection looks like one of them.
    /// </summary>
    internal bool IsUsing(int skill) => ActionInfo.mIndex == GetSkillMotionIndex(skill)
        && (ActionInfo.mSkillIndex == skill || ActionInfo.mSkillIndex == 0 && skill != Protection)
        && (ActionInfo.mIndex is not (HoldsFast or SetsFree) || InGameManager.Instance is { } world && AimOf(world, true) == AimOf(world, false));

    /// <summary>The action of a skill; 0 when it cannot be used now. On an animal, only some can.</summary>
    public int GetSkillMotionIndex(int tSkillIndex)
    {
        var (tribe, weapon) = (Tribe, AvatarInfo.mWeapon);
        if (tSkillIndex == Tables.GetRecoverySkillIndex(tribe)) return OnFoot(BeginsMeditation);
        if (tSkillIndex == Tables.GetRunSkillIndex(tribe)) return OnFoot(Sprints);
        if (tSkillIndex == Tables.GetJumpSkillIndex(tribe)) return OnFoot(LongJumpStarts);
        if (tSkillIndex == Tables.GetLockSkillIndex(tribe)) return OnFoot(HoldsFast);
        if (tSkillIndex == Tables.GetFreeSkillIndex(tribe)) return OnFoot(SetsFree);
        if (Tables.CheckPartySkillIndex(tSkillIndex)) return OnFoot(CallsParty);
        if (tSkillIndex == Tables.GetDamageSkillIndex(tribe)) return IsRiding ? RaisesDamageMounted : RaisesDamage;
        if (tSkillIndex is 82 or 83 or 105) return IsRiding ? ProtectsMounted : Protects;
        if (tSkillIndex == Tables.GetWeaponBuffSkillIndex(tribe, weapon) || Tables.CheckCommonBuffSkillIndex(tSkillIndex))
            return OfWeapon(IsRiding ? StrengthensWeaponMounted : StrengthensWeapon);
        return AttackOf(tSkillIndex) switch
        {
            0 => 0,
            var attack when !IsRiding => FirstAttackSkill + (weapon - 1) * 10 + attack - 1,
            FirstRegionAttack or SecondRegionAttack => 0,
            1 or 4 or 6 or 9 => weapon == 3 ? FirstShotMounted : FirstSkillMounted,
            _ => weapon == 3 ? SecondShotMounted : SecondSkillMounted,
        };

        int OnFoot(int action) => IsRiding ? 0 : action;
    }
}
