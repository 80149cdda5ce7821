using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Every table of the game and what can be asked of them. Nothing changes a table but loading it anew. Questions about a
/// number that a table does not have are answered as by an empty row.
/// </summary>
public sealed partial class S03_DATA_OBJECT : Component
{
    static S03_DATA_OBJECT? mInstance;

    /// <summary>Held while texts and tables are read anew, as in another language, and by a server that works with them beside the game.</summary>
    public static readonly Lock Door = new();

    public static S03_DATA_OBJECT Instance => Lasting.Get(ref mInstance, "DATA_OBJECT");

    public static void ExplicitInit() => _ = Instance;

    /// <summary>Whether all tables are there. Other threads ask, too.</summary>
    public static bool IsLoaded => mInstance.Exists() && mInstance.isLoaded;

    volatile bool isLoaded;

    /// <summary>
    /// Loads all tables, with their texts in the language of the moment. False: one is missing or damaged, the log says
    /// which; those after it stay as they were.
    /// </summary>
    public bool Setup()
    {
        try
        {
            LOAD_PORTAL_FROM_CSV();
            LOAD_BADLANGUAGE_FROM_CSV();
            LOAD_SERVER_NAME_FROM_CSV();
            LOAD_LEVEL_INFO_FROM_CSV();
            LOAD_ITEM_INFO_FROM_CSV();
            LOAD_SKILL_INFO_FROM_CSV();
            LOAD_NPC_INFO_FROM_CSV();
            LOAD_MONSTER_INFO_FROM_CSV();
            LOAD_QUEST_INFO_FROM_CSV();
            LOAD_DAILY_MISSION_INFO_FROM_CSV();
            LOAD_DECLARE_MISSION_INFO_FROM_CSV();
            LOAD_GOLDSHOP_INFO_FROM_CSV();
            LOAD_PACKAGE_INFO_FROM_CSV();
            LOAD_GUILDSHOP_INFO_FROM_CSV();
            LOAD_RECIPE_INFO_FROM_CSV();
            LOAD_LVEVENT_INFO_FROM_CSV();
            LOAD_SHOP_CASTLE_INFO_FROM_CSV();
            LOAD_CONTENTS_ACTIVE_INFO_CSV();
            LOAD_REINFORCE_INFO_CSV();
            LOAD_MELT_INFO_CSV();
            LOAD_MARKET_INFO_CSV();
            LOAD_EXCHANGE_INFO_CSV();
            LOAD_ZONE_INOF();
        }
        catch (InvalidDataException e)
        {
            Log.Failure(e, "Loading the tables");
            return false;
        }
        LOAD_TextAtlas();
        return isLoaded = true;
    }

    /// <summary>The text whose number a row has as its name.</summary>
    internal static string Named(string id) => VynStringTable.Get(NumberIn(id));

    static int NumberIn(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>An entry counted from 1; empty when there is none.</summary>
    static string Line(string[] lines, int number) => number > 0 && number <= lines.Length ? lines[number - 1] : "";
}
