namespace Vantor.Game;

/// <summary>
/// Which number a tribe's skill has. Everyone who is of no tribe fights like the third, with no weapon as with the third.
/// </summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>The number of a tribe's common skill. Each tribe has 19 numbers in a row; its common skills are the first of them.</summary>
    static int CommonSkill(int tribe, int place) => 19 * Third(tribe) + place;

    /// <summary>Numbers of the buffs for each tribe's three weapons.</summary>
    static readonly int[] weaponBuffs = [11, 15, 19, 34, 30, 38, 49, 53, 57];

    /// <summary>Numbers of the ten attacks for each tribe's three weapons.</summary>
    static readonly int[][] attacks =
    [
        [8, 9, 10, 58, 59, 85, 86, 112, 121, 122],
        [12, 13, 14, 60, 61, 87, 88, 113, 123, 124],
        [16, 17, 18, 62, 63, 89, 90, 114, 125, 126],
        [31, 32, 33, 66, 67, 93, 94, 116, 129, 130],
        [27, 28, 29, 64, 65, 91, 92, 115, 127, 128],
        [35, 36, 37, 68, 69, 95, 96, 117, 131, 132],
        [46, 47, 48, 70, 71, 97, 98, 118, 133, 134],
        [50, 51, 52, 72, 73, 99, 100, 119, 135, 136],
        [54, 55, 56, 74, 75, 101, 102, 120, 137, 138],
    ];

    public int GetRecoverySkillIndex(int tTribe) => CommonSkill(tTribe, 1);
    public int GetRunSkillIndex(int tTribe) => CommonSkill(tTribe, 2);
    public int GetJumpSkillIndex(int tTribe) => CommonSkill(tTribe, 3);
    public int GetLockSkillIndex(int tTribe) => CommonSkill(tTribe, 4);
    public int GetFreeSkillIndex(int tTribe) => CommonSkill(tTribe, 5);
    public int GetDamageSkillIndex(int tTribe) => CommonSkill(tTribe, 6);
    public int GetTribeCommonBuffSkillIndex(int tTribe) => CommonSkill(tTribe, 7);

    public int GetWeaponBuffSkillIndex(int tTribe, int tWeapon) => weaponBuffs[Arms(tTribe, tWeapon)];
    public int GetAttack01SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][0];
    public int GetAttack02SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][1];
    public int GetAttack03SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][2];
    public int GetAttack04SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][3];
    public int GetAttack05SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][4];
    public int GetAttack06SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][5];
    public int GetAttack07SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][6];
    public int GetAttack08SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][7];
    public int GetAttack09SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][8];
    public int GetAttack10SkillIndex(int tTribe, int tWeapon) => attacks[Arms(tTribe, tWeapon)][9];

    /// <summary>Which of the weapon's ten attacks a skill is, from 1; 0 for another skill.</summary>
    public int GetSkillGradeBySkillIndex(int tTribe, int tWeapon, int tSkillIndex) =>
        Array.IndexOf(attacks[Arms(tTribe, tWeapon)], tSkillIndex) + 1;

    public bool CheckPartySkillIndex(int tSkillIndex) => tSkillIndex is 79 or 80 or 81;

    public bool CheckCommonBuffSkillIndex(int tSkillIndex) => tSkillIndex is 7 or 26 or 45 or 82 or 83 or 105;

    /// <summary>Metres that an attack reaches; skill 0 is the plain blow.</summary>
    public float GetAttackRadius(int tTribe, int tWeapon, int tSkillNumber) => (tSkillNumber, tTribe, tWeapon) switch
    {
        (not 0, _, _) => mSKILL_INFO[tSkillNumber].mRadius * 0.1f,
        (_, _, 2) => 2.5f,
        (_, 2, 1) => 1.5f,
        (_, 2, _) => 2,
        (_, _, 1) => 2,
        _ => 1.5f,
    };

    // The icon of a skill. Run, jump and the like share one among the tribes.
    public int GetSKillIconIndex(int skillIconIndex) => skillIconIndex switch
    {
        96 or 191 => 1,
        101 or 196 => 6,
        106 or 201 => 11,
        111 or 206 => 16,
        116 or 211 => 21,
        _ => skillIconIndex,
    };

    public int GetRunSkillIconIndex() => 6;

    public int GetJumpSkillIconIndex() => 11;

    static int Arms(int tribe, int weapon) => 3 * Third(tribe) + Third(weapon);

    static int Third(int number) => number is 1 or 2 ? number - 1 : 2;
}
