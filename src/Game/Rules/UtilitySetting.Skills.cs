using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>The character's skills: which it knows, which lie at hand, and what the jewels of its weapon add.</summary>
public static partial class UtilitySetting
{
    const int DarkStoneSkill = 83, DarkStoneIcon = 411;

    /// <summary>The skill of each special option of a jewel; option 0 is none.</summary>
    static ReadOnlySpan<int> SpecialSkills =>
    [
        0, 112, 121, 122, 113, 123, 124, 114, 125, 126, 116, 129, 130, 115, 127, 128, 117, 131, 132, 118, 133, 134, 119, 135, 136, 120, 137, 138, 83,
    ];

    public static string GET_SKILL_2DSPR_NAME(int sprIndex)
    {
        var jewel = sprIndex == DarkStoneIcon ? JewelOfWeapon(1) : 0;
        var isMaster = jewel > 0 && KindOf(jewel) == E_ITEM_TYPE.E_46_JEWEL_DARKSTONE && Tables.GET_STEP_WITH_ITEM_DATA(jewel) == 7;
        return SkillIcon(sprIndex, isMaster);
    }

    public static string IconOfSkill(int skill) => GET_SKILL_2DSPR_NAME(Tables.GetSKillIconIndex(Tables.GET_2D_DATA_NUMBER_WITH_SKILL_DATA(skill)));

    public static string GET_BUFF_SKILL_2DSPR_NAME(int sprIndex, int buffIndex) =>
        SkillIcon(sprIndex, buffIndex == 7 && InGameManager.Instance?.Players[0] is { } player && player.AvatarInfo.mSkillBuffInfo[7, 0] > 40);

    public static bool IsCurrSkillTypeAttack(int skillIDX)
    {
        if (skillIDX == 82) return true;
        var tribe = GetMyTribe();
        return skillIDX != Tables.GetRecoverySkillIndex(tribe) && skillIDX != Tables.GetRunSkillIndex(tribe)
            && skillIDX != Tables.GetJumpSkillIndex(tribe) && skillIDX != Tables.GetDamageSkillIndex(tribe)
            && skillIDX != Tables.GetTribeCommonBuffSkillIndex(tribe) && skillIDX != Tables.GetWeaponBuffSkillIndex(tribe, CurrentAvatar.mWeapon)
            && !Tables.CheckPartySkillIndex(skillIDX) && !Tables.CheckCommonBuffSkillIndex(skillIDX);
    }

    /// <summary>The level of a skill, or -1.</summary>
    public static int GetCurrSkillLv(int skillIndex)
    {
        var skills = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < skills.GetLength(0); row++)
            if (skills[row, 0] == skillIndex) return skills[row, 1];
        return -1;
    }

    /// <summary>Whether the character knows a skill; skill 0 asks for room for another one.</summary>
    public static bool IsContainNetSkillInfo(int skillIndex)
    {
        var skills = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < skills.GetLength(0); row++)
            if (skills[row, 0] == skillIndex) return true;
        return false;
    }

    public static bool HasSkill(int skillIndex) => skillIndex != 0 && IsContainNetSkillInfo(skillIndex);

    /// <summary>Whether the skill lies on one of the four keys of the weapon in hand.</summary>
    public static bool IsContainHotkeySkillInfo(int skillIndex) => CurrentAvatar.mWeapon is >= 1 and <= 3 and var weapon
        && CurrentAvatar.mSkillHotkeyInfo.AsSpan(4 * (weapon - 1), 4).Contains(skillIndex);

    public static bool IsPossibleToReservationHotSKill(int skillIndex) => (GetMyTribe(), skillIndex) is not
        ((_, >= 1 and <= 3) or (2, >= 20 and <= 22) or (3, >= 39 and <= 41));

    /// <summary>The levels that a skill has on top, by the weapon's jewel and by one special piece.</summary>
    public static int GetSpecialSkillLevel(int checkSkillIndex)
    {
        var level = CurrentAvatar.mEquipInfo[EquipSlot.Mask].mIndex == 1553 && checkSkillIndex is >= 112 and <= 120 ? 2 : 0;
        var jewel = GetSpecialSkillJewelIndex(checkSkillIndex);
        if (jewel <= 0 || !Tables.mITEM_INFO.Has(jewel)) return level;
        var option = Tables.GET_SOCKETSKILL_WITH_ITEM_DATA(jewel);
        return option > 0 && GetSpecialSkillIndex(option) == checkSkillIndex ? level + Tables.mITEM_INFO[jewel].mJewelSkillLevel : level;
    }

    /// <summary>The jewel that may carry the skill, or 0.</summary>
    public static int GetSpecialSkillJewelIndex(int findSkillIndex) => JewelOfWeapon(GetSpecialSkillWeaponJewelSlot(findSkillIndex));

    public static int GetSpecialSkillIndex(int specialOptionIndex) =>
        specialOptionIndex >= 0 && specialOptionIndex < SpecialSkills.Length ? SpecialSkills[specialOptionIndex] : 0;

    public static int GetSpecialSkillWeaponJewelSlot(int skillIndex) => skillIndex == DarkStoneSkill ? 1 : 0;

    /// <summary>The text that says what a jewel does for which weapon.</summary>
    public static string GetSpecialOptionText(int currentJewelIndex)
    {
        if (!Tables.mITEM_INFO.Has(currentJewelIndex)) return "";
        ref readonly var jewel = ref Tables.mITEM_INFO[currentJewelIndex];
        var weapon = jewel.mJewelWeapon is < 1 or > 9 ? "" : VynStringTable.Get(jewel.mJewelWeapon switch
        {
            1 => 10070,
            2 => 10071,
            3 => 10072,
            4 => 10074,
            5 => 10073,
            6 => 10075,
            7 => 10076,
            8 => 10077,
            _ => 10078,
        });
        var skill = jewel.mJewelSkill is < 1 or > 4 ? "" : VynStringTable.Get(jewel.mJewelSkill switch
        {
            1 => 10173,
            2 => 10174,
            3 => 10175,
            _ => 420083,
        });
        return VynStringTable.Get(jewel.mJewelWeapon != 0 ? 10176 : 12227, weapon, skill, $"+{jewel.mJewelSkillLevel}");
    }

    /// <summary>Whether a special option belongs to a weapon's kind: three to each, with the fourth and fifth kind exchanged.</summary>
    public static bool IsCorrectSkillInWeapon(ITEM_DATA weapon, int specialOptionIndex)
    {
        const int firstWeapon = (int)E_ITEM_TYPE.E_JUNG_SWORD;
        var option = specialOptionIndex switch
        {
            >= 10 and <= 12 => specialOptionIndex + 3,
            >= 13 and <= 15 => specialOptionIndex - 3,
            _ => specialOptionIndex,
        };
        return weapon.mTypeInfo[1] >= firstWeapon && weapon.mTypeInfo[1] - firstWeapon == (option - 1) / 3;
    }

    /// <summary>The code by which skills name whom they are for: a tribe (type 0), else a tribe's weapon.</summary>
    public static int FindCurrCharacterSkillTribeCondition(int type, int skillDatasIndex) => (type, GetMyTribe(), CurrentAvatar.mWeapon) switch
    {
        (0, 2, _) => 3,
        (0, 3, _) => 4,
        (0, _, _) => 2,
        (_, 2, 1) => 6,
        (_, 2, 2) => 5,
        (_, 2, 3) => 7,
        (_, 2, _) => -1,
        (_, 3, var weapon) => weapon + 7,
        (_, _, var weapon) => weapon + 1,
    };

    /// <summary>Whether the player's character stands about.</summary>
    public static bool isCheckAnimationIdle() => InGameManager.Instance?.Players[0] is { } player
        && player.AvatarInfo.mG_ACTION_INFO.mIndex is var action && (ActionKind.IsStanding(action) || ActionKind.IsRunning(action)
            || action is >= ActionKind.Blocks and < ActionKind.Thrown or ActionKind.SitsMounted or ActionKind.Rides);

    static int JewelOfWeapon(int socket) => CurrentAvatar.mEquipInfo[EquipSlot.Weapon].mSocketInfo[socket];

    static string SkillIcon(int number, bool isMaster) => isMaster ? $"003_{number:D5}_1.IMG" : $"003_{number:D5}.IMG";
}
