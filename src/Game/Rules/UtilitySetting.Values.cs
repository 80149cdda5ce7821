namespace Vantor.Game;

/// <summary>The fixed values of the rules.</summary>
public static partial class UtilitySetting
{
    public const int HELMET_BASE_INDEX = 3501;                       // a soul animal's helmet: item number at enhancement 0
    public const int SADDLE_BASE_INDEX = 3601;
    public const int GLOVE_BASE_INDEX = 3701;
    public const int HELMET_MAX_INDEX = 3516;                        // the highest that can still be enhanced
    public const int SADDLE_MAX_INDEX = 3616;
    public const int GLOVE_MAX_INDEX = 3716;

    public const string TRIBE_HEX_COLOR_J = "006BFF";
    public const string TRIBE_HEX_COLOR_S = "6500FF";
    public const string TRIBE_HEX_COLOR_M = "9A0000";
    public const string TRIBE_HEX_COLOR_V = "00C800";

    public const float LIMIT_HOSIN_USE_DEFAULT_DELAY_T = 60;         // seconds that the protective skill cools down, by the dragons of the set
    public const float LIMIT_HOSIN_USE_3SIN_1DRAGON_DELAY_T = 45;
    public const float LIMIT_HOSIN_USE_3SIN_2DRAGON_DELAY_T = 30;

    public const int SUPER_IMPROVE_VALUE = 50;                       // improvement that every piece of a set needs
    public const int SUPER_IMPROVE_VALUE_3_SET = 20;
    public const int SUPER_IMPROVE_3SIN_TWO_DRAGON_EFFECT = 30;
    public const int SUPER_IMPROVE_4SIN_TWO_DRAGON_EFFECT = 25;

    public const int MAX_LIMIT_IMPROVE_COSTUME = 40;                 // highest improvement of a costume
    public const int MAX_LIMIT_IMPROVE_3SIN_SET = 33;
    public const int MAX_LIMIT_IMPROVE = 70;

    public const int JEWEL_EXTRACT_COST = 200;                       // gold
    public const int JEWEL_MELT_COST = 100000;                       // silver
    public const int CASTLE_FIX_COST = 500;                          // gold
    public const int SIEGE_COSTUME_APPEND_LIFT_VALUE = 500;          // life that the siege costumes 1544 to 1546 add
    public const int MAX_MELT_JEWEL_AMOUNT = 8;
    public const int MELT_JEWEL_STEP_7 = 7;

    public const float GLOBAL_DELTA_T = 1;                           // factor of every timer's frame time

    public const int LIMIT_FRIENDS_LIST = 30;
    public const int LIMIT_PARTY_LIST = 5;
    public const int LIMIT_SILVER_AMOUNT = 2000000000;
    public const int LIMIT_ITEM_MAX_DUPLICATION_AMOUNT = 999;        // largest stack of one slot
    public const int LIMIT_ITEM_MINIMUM_DUPLICATION_AMOUNT = 1;
    public const int LIMIT_MAX_STAT_POTIONITEM_VALUE = 100;          // most elixirs of one kind
    public const int MAX_BATTLE_HUD_CNT = 5;                         // size of each pool of battle numbers
    public const int EHANCE_MULTIPLE_VALUE = 3;                      // an improvement is shown as three times its value
    public const float OBJ_SHADOW_DIST_TH_SQ = 400;                  // squared distance within which others cast shadows

    public const int GUILD_DAN_MEMBERAMOUNT = 10;                    // most members by grade
    public const int GUILD_HOE_MEMBERAMOUNT = 30;
    public const int GUILD_MOON_MEMBERAMOUNT = 50;
    public const int GUILD_CREATE_LV = 51;
    public const int GUILD_CREATE_SILVER = 100000;
    public const int GUILD_TO_HOE_SCORE = 100;                       // what rising a grade takes
    public const int GUILD_TO_HOE_SILVER = 1000000;
    public const int GUILD_TO_MOON_SCORE = 500;
    public const int GUILD_TO_MOON_SILVER = 3000000;
    public const int GUILD_WAR_MEMBER_LIMIT = 10;                    // fewest members of a guild that goes to war
    public const int GUILD_SEARCH_COUNT = 5;                         // results on a page
    public const int RAID_MAX_PLAYER = 100;

    public const string CHAT_NORMAL_CLOLOR = "FFFFFFFF";
    public const string CHAT_PARTY_CLOLOR = "41E2FFFF";
    public const string CHAT_GUILD_CLOLOR = "9FFF74FF";
    public const string CHAT_WISPER_CLOLOR = "FF5494FF";
    public const string CHAT_SYSTEN_CLOLOR = "7884FFFF";
    public const string CHAT_ALARM_CLOLOR = "FF3C3CFF";
    public const string CHAT_TRADE_CLOLOR = "FFAD31FF";
    public const string CHAT_TRIBE_CLOLOR = "D065FFFF";
    public const string CHAT_ALLIENCE_CLOLOR = "2FBE46FF";

    public const string LOW_ENHANCE_EF_NAME = "Mat_weapon_Blue_";    // materials of the weapon glow, by band
    public const string MEDIUM_ENHANCE_EF_NAME = "Mat_weapon_Purple_";
    public const string HIGH_ENHANCE_EF_NAME = "Mat_weapon_Red_";
    public const string MAX_ENHANCE_EF_NAME = "Mat_weapon_Red_";

    public const string SHOPNEW_PLAYERPREFS_NAME = "ShopNew1";       // preferences of the new marks
    public const string UPDATE_FIRST_CONNENT_NEWMARK = "UpdateFirstConnentNewMark";

    public const float BATTLE_STATE_CHANNEL_MOVE_DELAY_T = 5;        // seconds without a blow until a fight is over
    public const float LIMIT_CHANNEL_CHNANGE_DELTAY_T = 60;          // seconds between two changes of channel
    public const float BATTLE_AUTO_COMBAT_DELAY = 0.5f;              // seconds between two searches for a target

    public static readonly Color NameColor_Jung = Color.FromBytes(75, 136, 221, 255);
    public static readonly Color NameColor_Sa = Color.FromBytes(107, 76, 206, 255);
    public static readonly Color NameColor_Ma = Color.FromBytes(233, 138, 138, 255);
    public static readonly Color NameColor_Vagabond = Color.FromBytes(0, 200, 0, 255);

    /// <summary>The colours around the letters of a name. Purple is too dark itself for a dark edge.</summary>
    public static readonly Color NameEdge = Color.FromBytes(30, 21, 17), NameEdge_Sa = Color.FromBytes(240, 232, 255);

    public static readonly Color levelColor = Color.FromBytes(137, 255, 147, 255); // a level that is reached, in market rows

    public const int COSTUME_COMBINE_COST = 1000;                    // gold
    public const float MAX_IMPROVE_LIMIT_COSTUME_VALUE = 40;         // improvement at which a costume's option is full
    public const float LIMIT_COSTUME_OPTION_ATK_POWER = 440;
    public const float LIMIT_COSTUME_OPTION_DEF_POWER = 880;
    public const float LIMIT_COSTUME_OPTION_HP_POWER = 880;
    public const float LIMIT_COSTUME_OPTION_MP_POWER = 800;
    public const float LIMIT_COSTUME_OPTION_ATK_SUCCESS_POWER = 750;
    public const float LIMIT_COSTUME_OPTION_ATK_BLOCK_POWER = 750;
    public const float LIMIT_COSTUME_OPTION_ELE_ATK_POWER = 500;
    public const float LIMIT_COSTUME_OPTION_ELE_DEF_POWER = 500;

    public const float RAID_BOSS_BROTHER_SKILL_BOUNDS = 30;
    public const int ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER = 4; // fewest members for a party skill
    public const float LJUMP_COOLTIME = 10;                          // seconds
    public const float DISTANCE_PARTY_SKILLS_GROUND_EFFECT_WITH_POS_SQ = 1;

    public const int SOUL_ANIMAL_HATCHING_SLOT_BUY_GOLD_COST = 500;
    public const int SOUL_ANIMAL_HATCHING_COST = 300;                // gold
    public const int SOUL_ANIMAL_MAX_HUNGRY = 100000;
}
