namespace Vantor.Game;

/// <summary>The switches of the table of contents, by number.</summary>
public static class S14_CONTENTS_KEY
{
    public const int CONTENTS_KEY_10 = 10;                // level event
    public const int CONTENTS_KEY_11 = 11;                // steps of the guild shop
    public const int CONTENTS_KEY_13 = 13;                // monster stone war
    public const int CONTENTS_KEY_14 = 14;                // tribe stone war
    public const int CONTENTS_KEY_15 = 15;                // guild raid
    public const int CONTENTS_KEY_16 = 16;                // Chinese can be chosen
    public const int CONTENTS_KEY_17 = 17;                // Korean can be chosen
    public const int CONTENTS_KEY_18 = 18;                // English can be chosen
    public const int CONTENTS_KEY_19 = 19;                // jewels in equipment
    public const int CONTENTS_KEY_20 = 20;                // pages of the world map
    public const int CONTENTS_KEY_21 = 21;                // gold and event shop are closed
    public const int CONTENTS_KEY_22 = 22;                // channels
    public const int CONTENTS_KEY_23 = 23;                // jewels in the gear of soul animals
    public const int CONTENTS_KEY_24 = 24;                // character slots
    public const int CONTENTS_KEY_25 = 25;                // safe regions around the home towns
    public const int CONTENTS_KEY_26 = 26;                // button of the level event
    public const int CONTENTS_KEY_27 = 27;                // fights follow the tribe
    public const int CONTENTS_KEY_28 = 28;                // Russian can be chosen
    public const int CONTENTS_KEY_29 = 29;                // Turkish can be chosen
    public const int CONTENTS_KEY_100 = 100;              // banner of the experience event
    public const int CONTENTS_KEY_101 = 101;              // banner of the item event
    public const int CONTENTS_KEY_106 = 106;              // servers without the banner of extra finds
    public const int CONTENTS_KEY_230 = 230;              // extra items in the shop
    public const int CONTENTS_KEY_301 = 301;              // use button of some equipment
    public const int CONTENTS_KEY_302 = 302;              // experience of soul animals
    public const int CONTENTS_KEY_303 = 303;              // dungeon of the soul animals
    public const int CONTENTS_KEY_304 = 304;              // sieges
    public const int CONTENTS_KEY_305 = 305;              // blacksmith
    public const int CONTENTS_KEY_306 = 306;              // improvement beyond +49
    public const int CONTENTS_KEY_307 = 307;              // tower, and its highest floor
    public const int CONTENTS_KEY_308 = 308;              // dragon war, and its highest floor
    public const int CONTENTS_KEY_309 = 309;              // costume merchant
    public const int CONTENTS_KEY_310 = 310;              // state of the daily mission
    public const int CONTENTS_KEY_401 = 401;              // bidding for castles is closed
    public const int CONTENTS_KEY_403 = 403;              // jewels in pets
    public const int CONTENTS_KEY_404 = 404;              // vagabonds
    public const int CONTENTS_KEY_405 = 405;              // white eggs of soul animals
    public const int CONTENTS_KEY_1000 = 1000;            // melt levels
    public const int CONTENTS_KEY_1001 = 1001;            // fourth button of the equipment panel
    public const int CONTENTS_KEY_1002 = 1002;            // stat reset, up to a level
    public const int CONTENTS_KEY_100001 = 100001;        // shop entries left out
    public const int CONTENTS_KEY_100004 = 100004;        // market is closed
    public const int CONTENTS_KEY_1000000 = 1000000;      // items whose finding is news
    public const int CONTENTS_KEY_1000001 = 1000001;      // servers left out of the list

    // Numbers that the table has as well; nothing in the client depends on them.
    public const int CONTENTS_KEY_1 = 1, CONTENTS_KEY_2 = 2, CONTENTS_KEY_3 = 3, CONTENTS_KEY_4 = 4,
        CONTENTS_KEY_5 = 5, CONTENTS_KEY_6 = 6, CONTENTS_KEY_7 = 7, CONTENTS_KEY_8 = 8,
        CONTENTS_KEY_9 = 9, CONTENTS_KEY_201 = 201, CONTENTS_KEY_12 = 12, CONTENTS_KEY_102 = 102,
        CONTENTS_KEY_103 = 103, CONTENTS_KEY_104 = 104, CONTENTS_KEY_105 = 105, CONTENTS_KEY_402 = 402,
        CONTENTS_KEY_100002 = 100002, CONTENTS_KEY_100003 = 100003;
}
