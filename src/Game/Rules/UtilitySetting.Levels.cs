using static Vantor.Game.S15_GAME_DEF;

namespace Vantor.Game;

/// <summary>Levels, which count anew in each of four ranks.</summary>
public static partial class UtilitySetting
{
    /// <summary>The level as it is shown, within its rank.</summary>
    public static int GetObjectLv(int lv) => lv switch
    {
        > MAX_KYUNG_LV => lv - MAX_KYUNG_LV,
        > MAX_GAP_LV => lv - MAX_GAP_LV,
        > MAX_SEONG_LV => lv - MAX_SEONG_LV,
        _ => lv,
    };

    /// <summary>The name of the level's rank.</summary>
    public static string GetAvatarLevelDesc(int lv) => VynStringTable.Get(lv switch
    {
        > MAX_KYUNG_LV => 100406,
        > MAX_GAP_LV => 100405,
        > MAX_SEONG_LV => 100404,
        _ => 100198,
    });

    public static string GET_LEVEL_STRING(int level) => $"{GetObjectLv(level)}{GetAvatarLevelDesc(level)}";

    /// <summary>The same with a blank of its own. Names of ranks may begin with one, as it is missing elsewhere.</summary>
    public static string LevelAndRank(int level) => $"{GetObjectLv(level)} {GetAvatarLevelDesc(level).TrimStart()}";

    public static string GET_ITEM_REQUIRE_LEVEL(int itemIndex) => GET_LEVEL_STRING(S03_DATA_OBJECT.Instance.GET_LEVEL_WITH_ITEM_DATA(itemIndex));

    /// <summary>The level within its rank of any of the account's characters.</summary>
    public static int GetCharLv(int currSelectSlotIndex) => GetObjectLv(S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO[currSelectSlotIndex].mLevel);

    /// <summary>The bracket in which the character fights for the tribe, or -1.</summary>
    public static int Get_LevelCombatIndex() => Get_LevelCombatIndex(CurrentAvatar.mLevel);

    public static int Get_LevelCombatIndex(int level) => level switch
    {
        < 20 or > 151 => -1,
        <= 50 => 0,
        <= 80 => 1,
        <= 112 => 2,
        <= 123 => 3,
        <= 134 => 4,
        <= 145 => 5,
        <= 148 => 6,
        _ => 7,
    };

    /// <summary>The way to the next level, 1 being there. Not a finite number where a level needs no experience.</summary>
    public static float GetCurrLevelUpExperiencePercent() =>
        (float)CurrentAvatar.mExperience / (float)Tables.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(CurrentAvatar.mLevel);
}
