/*
 * Checks the rules for skills: levels added by gear, options that fit a weapon, hotkeys, which
 * skills are attacks, and the lookup of a known skill. The tests write to the current avatar, or
 * build a bare item, and put the question to UtilitySetting.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class SkillRuleTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(115, 0, 0, 0)]
    [InlineData(115, 1553, 0, 2)]
    [InlineData(115, 1553, 13, 5)]                                    // the jewel's option is this skill
    [InlineData(115, 0, 14, 0)]                                       // it is another one
    [InlineData(121, 1553, 0, 0)]
    [InlineData(115, 1553, 99, 2)]                                    // no such option
    public void Jewels_and_a_special_piece_raise_skills(int skill, int piece, int option, int level)
    {
        // Both sources add up: piece 1553 gives 2 levels to skill 115 and a jewel with option 13
        // gives its own 3, together 5.
        Data.mITEM_INFO.Add(7, (ref row) => (row.mSocketSkill, row.mJewelSkillLevel) = (option, 3));
        var worn = UtilitySetting.CurrentAvatar.mEquipInfo;
        (worn[13].mIndex, worn[5].mSocketInfo[0]) = (piece, option == 0 ? 0 : 7);
        Assert.Equal(level, UtilitySetting.GetSpecialSkillLevel(skill));
    }

    /// <summary>
    /// All options from 1 to 28 are tried, so a weapon that accepts one too many fails as well.
    /// </summary>
    [Theory]
    [InlineData(12, new int[0])]
    [InlineData(13, new[] { 1, 2, 3 })]
    [InlineData(16, new[] { 13, 14, 15 })]
    [InlineData(17, new[] { 10, 11, 12 })]
    [InlineData(21, new[] { 25, 26, 27 })]
    public void Options_belong_to_weapons(int kind, int[] options) =>
        Assert.Equal(options, Enumerable.Range(1, 28)
            .Where(option => UtilitySetting.IsCorrectSkillInWeapon(new() { mTypeInfo = [1, kind] }, option)));

    [Fact]
    public void Each_weapon_has_four_keys()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        // Four keys for each weapon, counted from weapon 1, put index 7 into the range 4 to 7 of
        // weapon 2.
        avatar.mSkillHotkeyInfo[7] = 30;
        var found = new List<int>();
        // The loop counts in the avatar's own field, so that every question is asked with another
        // weapon in hand.
        for (avatar.mWeapon = 0; avatar.mWeapon < 5; avatar.mWeapon++)
            if (UtilitySetting.IsContainHotkeySkillInfo(30)) found.Add(avatar.mWeapon);
        Assert.Equal([2], found);
    }

    [Fact]
    public void What_helps_is_no_attack()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mTribe[0], avatar.mWeapon) = (2, 1);
        Assert.Equal([34, 79, 83], new[] { 31, 34, 79, 82, 83, 116 }.Where(static skill => !UtilitySetting.IsCurrSkillTypeAttack(skill)));
        Assert.Equal([1, 2, 3, 20, 21, 22], Enumerable.Range(1, 60).Where(static skill => !UtilitySetting.IsPossibleToReservationHotSKill(skill)));
    }

    [Fact]
    public void A_skill_is_known_at_the_level_of_its_first_row()
    {
        // Column 0 holds the skill and column 1 its level. Skill 9 stands in rows 3 and 5, and row
        // 3 wins with level 4; an unknown skill gives -1.
        var skills = UtilitySetting.CurrentAvatar.mSkillInfo;
        (skills[3, 0], skills[3, 1], skills[5, 0], skills[5, 1]) = (9, 4, 9, 8);
        Assert.Equal((4, -1), (UtilitySetting.GetCurrSkillLv(9), UtilitySetting.GetCurrSkillLv(10)));
        // The two lookups part ways at skill 0: the first finds it, the second does not.
        Assert.Equal((true, false), (UtilitySetting.IsContainNetSkillInfo(0), UtilitySetting.HasSkill(0)));
    }
}
