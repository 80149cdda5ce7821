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

    public static string GET_ITEM_REQUIRE_LEVEL(int itemIndex) => GET_LEVEL_STRING(S03_DATA_OBJECT.Instance.GET_LEVEL_WITH_ITEM_DATA(itemIndex));
}
