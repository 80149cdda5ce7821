using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Every table of the game and what can be asked of them. Nothing changes a table but loading it anew. Questions about a
/// number that a table does not have are answered as by an empty row.
/// </summary>
public sealed partial class S03_DATA_OBJECT : Component
{
    static S03_DATA_OBJECT? mInstance;

    public static S03_DATA_OBJECT Instance => Lasting.Get(ref mInstance, "DATA_OBJECT");

    public static void ExplicitInit() => _ = Instance;

    /// <summary>All tables are there. Other threads ask, too.</summary>
    public static bool IsLoaded => mInstance.Exists() && mInstance.isLoaded;

    /// <summary>As the number of an exchange it would ask the server to take all of the player's points back.</summary>
    const int WouldResetPoints = -2;

    volatile bool isLoaded;

    /// <summary>
    /// Loads all tables, with their texts in the language of the moment. False: one is missing or damaged, the log says
    /// which; those after it stay as they were.
    /// </summary>
    public bool Setup()
    {
        try
        {
            LoadPortals();
            TableFile.Load(mBADLANGUAGE, "STRING_BANWORDS_INFO");
            LoadServerNames();
            TableFile.Load(mLEVEL_INFO, "LEVEL_INFO");
            TableFile.Load(mITEM_INFO, "ITEM_INFO");
            TableFile.Load(mSKILL_INFO, "SKILL_INFO");
            TableFile.Load(mNPC_INFO, "NPC_INFO");
            TableFile.Load(mMONSTER_INFO, "MONSTER_INFO");
            TableFile.Load(mQUEST_INFO, "QUEST_INFO");
            TableFile.Load(mDAILY_MISSION_INFO, "MISSION_INFO");
            TableFile.Load(mDECLARE_QUEST_INFO, "DECLARE_MISSION_INFO");
            TableFile.Load(mGOLDSHOP_DATA, "SHOP_GOLD_INFO");
            TableFile.Load(mPACKAGE_DATA, "PACKAGE_INFO");
            TableFile.Load(mGUILDSHOP_DATA, "SHOP_GUILD_INFO");
            TableFile.Load(mRECIPE_INFO, "RECIPE_INFO");
            TableFile.Load(mLEVEL_EVENT_INFO, "LEVEL_EVENT_INFO");
            TableFile.Load(mSHOP_CASTLE_DATA, "SHOP_CASTLE_INFO");
            TableFile.Load(mCONTENTS_ACTIVE_INFO, "CONTENTS_ACTIVE_INFO");
            LoadImprovements();
            LoadMarket();
            TableFile.Load(mEXCHANGE_DATA, "EXCHANGE_INFO", static row => row.mExchangeIndex != WouldResetPoints);
            TableFile.Load(mZONE_INFO, "ZONE_INFO");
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
