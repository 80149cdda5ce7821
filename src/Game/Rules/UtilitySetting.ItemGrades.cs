namespace Vantor.Game;

/// <summary>How items look and are called by their grade and kind.</summary>
public static partial class UtilitySetting
{
    /// <summary>The sprite of an icon by its number in the table.</summary>
    public static string GET_ITEM_2DSPR_NAME(int sprIndex) => $"002_{sprIndex:D5}.IMG";

    public static string IconOfItem(int item) =>
        IconForMe(Tables.GetItemAtlas(item), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(item));

    /// <summary>
    /// The sprite of an icon as the player sees it. Cloaks and hats are everybody's, but each people wears them in its own colours, if they were
    /// painted.
    /// </summary>
    public static string IconForMe(Atlas? atlas, int sprIndex)
    {
        const int cloaks = 81, hats = 221, nextPeople = 100;         // the first two are hundreds
        var people = sprIndex / nextPeople is cloaks or hats ? Math.Clamp(GetMyTribe(), 1, 3) : 1;
        var own = GET_ITEM_2DSPR_NAME(sprIndex + nextPeople * (people - 1));
        return people == 1 || atlas?.Has(own) == true ? own : GET_ITEM_2DSPR_NAME(sprIndex);
    }

    public static int GetItemGrade(int itemIndex) => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex);

    /// <summary>The sprite behind the icon.</summary>
    public static string GetItemGradeBGName(int itemIndex) => GET_ITEM_GRADE_BG(itemIndex);

    /// <summary>The sprite behind a small icon; none for a grade that does not exist.</summary>
    public static string GetSmallItemGradeColor_New(int itemIndex) => GetItemGrade(itemIndex) is >= 1 and <= 4 ? GET_ITEM_GRADE_BG(itemIndex) : "";

    public static string GetItemGradeLocalMessage(int itemIndex) => VynStringTable.Get(GetItemGrade(itemIndex) switch
    {
        2 => 100177,
        3 => 100178,
        4 => 100179,
        _ => 100176,
    });

    public static string GetItemTypeLocalMessage(int itemIndex) => VynStringTable.Get(Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex) switch
    {
        1 => 100190,
        2 or 3 => 100191,
        4 => 100192,
        5 => 100193,
        6 => 100139,
        7 => 100132,
        8 => 100130,
        9 => 100131,
        10 => 100133,
        11 => 100137,
        12 => 100135,
        14 => 100182,
        15 => 100183,
        16 => 100185,
        17 => 100184,
        18 => 100186,
        19 => 100187,
        20 => 100188,
        21 => 100189,
        22 => 100129,
        27 => 100136,
        28 => 100655,
        29 => 100575,
        30 => 10056,
        31 => 10057,
        >= 32 and <= 39 or 46 => 10058,
        40 => 12043,
        41 => 12044,
        42 => 12045,
        43 => 100654,
        45 => 302000,
        _ => 100181,
    });

    public static Color GetItemGradeColor(int itemIndex) => GetItemGrade(itemIndex) switch
    {
        2 => new(1, 0, 1),
        3 => new(1, 0.92156863f, 0.015686275f),
        4 => new(0.6901961f, 0.63529414f, 0.78039217f),
        _ => Color.White,
    };

    /// <summary>The colour as a mark within a text.</summary>
    public static string GetItemGradeColor_Hex(int itemIndex) => GetItemGrade(itemIndex) switch
    {
        2 => "[4BB500]",
        3 => "[B57900]",
        4 => "[E300C5]",
        _ => "[747474]",
    };

    /// <summary>The colour in shops. The smoke behind the icon takes it too and shows from the third grade on.</summary>
    public static Color GetShopItemGradeColor_New(int itemIndex, Sprite? smoke = null) =>
        GetShopItemGradeColor_ForCostume(GetItemGrade(itemIndex), smoke);

    public static Color GetShopItemGradeColor_ForCostume(int grade, Sprite? smoke = null)
    {
        var color = grade switch
        {
            1 => Color.FromBytes(116, 116, 116),
            2 => Color.FromBytes(75, 181, 0),
            3 => Color.FromBytes(181, 121, 0),
            4 => Color.FromBytes(227, 0, 197),
            _ => Color.White,
        };
        if (!smoke.Exists()) return color;
        SET_ACTIVE_GAMEOBJECT(grade is 3 or 4, smoke);
        smoke.Color = color;
        return color;
    }

    /// <summary>The text that says that an item was found: equipment by its part and colour, other things by name.</summary>
    public static string GetItemMsg(int ItemIndex, int count)
    {
        var name = Tables.GET_NAME_WITH_ITEM_DATA(ItemIndex);
        if (count < 1) return VynStringTable.Get(10085, name, Format.Text("{0:n0}", count));

        var color = GetItemGrade(ItemIndex) switch
        {
            2 => "[0CEE21FF]",
            3 => "[EEC30CFF]",
            4 => "[D80CEEFF]",
            _ => "[FFFFFFFF]",
        };
        return Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(ItemIndex) switch
        {
            1 => VynStringTable.Get(10059, name),
            2 => Found(10061, 10062),
            3 => Found(10061, 10063),
            4 => Found(10064, 10065),
            5 => Found(10064, 10066),
            6 => Found(10061, 10067),
            7 => Found(10064, 10068),
            8 => Found(10061, 10069),
            9 => Found(10079, Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(ItemIndex) is >= 13 and <= 21 and var weapon ? 10070 + weapon - 13 : 0),
            10 => Found(10061, 10080),
            11 or 12 => Found(10061, 10081),
            13 or 14 => Found(10061, 10082),
            15 => VynStringTable.Get(10083, VynStringTable.Get(100131), color),
            _ => "",
        };

        string Found(int before, int part) =>
            VynStringTable.Get(10060, VynStringTable.Get(before), color, part == 0 ? "" : VynStringTable.Get(part));
    }

    /// <summary>Shows or hides the mark on an item's icon.</summary>
    public static void SetActiveItemMarkIcon(Sprite? sprite, bool isActive, ITEM_MARK itemMark)
    {
        if (!sprite.Exists())
        {
            Log.Info("SetActiveItemMarkIcon gameobject is null!");
            return;
        }
        sprite.Atlas = Tables.GetTextAtlas();
        switch (itemMark)
        {
            case ITEM_MARK.NONE: sprite.SpriteName = ""; break;
            case ITEM_MARK.COMBINED: sprite.SpriteName = "UI_hap"; break;
            case ITEM_MARK.CAP_CHANGED: sprite.SpriteName = "UI_change"; break;
            default: Log.Info($"no sprite.spriteName:{itemMark}"); break;
        }
        SET_ACTIVE_GAMEOBJECT(isActive, sprite);
    }

    /// <summary>Whether a cap has an option.</summary>
    public static bool IsChangedCapItem(ref ITEM_FACTOR itemInfo) =>
        Check_CanCapUpgradeItem(ref itemInfo) && (itemInfo.mSocketInfo[0] != 0 || itemInfo.mSocketInfo[1] != 0);
}
