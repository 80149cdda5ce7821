namespace Vantor.Game;

/// <summary>The few values that change while the game runs.</summary>
public static partial class UtilitySetting
{
    public static bool IsNetWorkSocketNull;                          // the connection was lost; the title screen says so
    public static bool AVATAR_IS_BATTLE_STATE;                       // the character is fighting
    public static float BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T;     // seconds since the last blow
    public static string id = "";                                    // account of the last sign-in by account and password
    public static string pw = "";                                    // its password, which LOGINPanelUI keeps, encrypted
    public static float DELTA_CHANNEL_CHANGE_T;                      // seconds until the channel may change again
    public static bool USE_HOSIN_SKILL_DELAY_T_INITIATE;             // the protective skill is cooling down
    public static float LIMIT_HOSIN_USE_DELAY_T = 60;                // how long it cools down this time
    public static float DELTA_HOSIN_USE_T;                           // how long it has done so
    public static float HOSIN_UI_AMOUNT;                             // what is left of it, from 0 to 1
    public static int PREV_USE_ITEM_INDEX = -1;                      // item used last; -1 when its answer has come
}
