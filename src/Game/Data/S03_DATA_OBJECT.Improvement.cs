namespace Vantor.Game;

/// <summary>How items are made, traded in and improved.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>An exchange's number that would ask the server to take all of the player's points back.</summary>
    const int WouldResetPoints = -2;

    readonly Dictionary<(int Item, int Level), REINFORCE_INFO> reinforcements = [];
    readonly Dictionary<(int Item, int Level), int> reinforcementCosts = [];
    readonly Dictionary<(int Item, int Level), MELT_INFO> melts = [];

    public Table<RECIPE_INFO> mRECIPE_INFO { get; } = new();
    public Table<EXCHANGE_DATA> mEXCHANGE_DATA { get; } = new();
    public Table<REINFORCE_INFO> mREINFORCE_INFO { get; } = new();
    public Table<MELT_INFO> mMELT_INFO { get; } = new();

    public RECIPE_INFO GET_RECIPE_INFO(int index) => mRECIPE_INFO[index];

    public EXCHANGE_DATA GET_EXCHANGE_DATA(int key) => mEXCHANGE_DATA[key];

    public REINFORCE_INFO GET_ITEM_REINFORCE_INFO(int mIndex, int reinforce) => reinforcements.GetValueOrDefault((mIndex, reinforce));

    /// <summary>The silver that improving an item costs; -1 when it cannot be improved so.</summary>
    public int GET_SILVER_COST_ITEM_REINFORCE_INFO(int mIndex, int reinforce) =>
        mIndex > 0 && reinforcementCosts.TryGetValue((mIndex, reinforce), out var cost) ? cost : -1;

    public MELT_INFO GET_ITEM_MELT_INFO(int mIndex, int melt) => melts.GetValueOrDefault((mIndex, melt));

    void LOAD_RECIPE_INFO_FROM_CSV() => TableFile.Load(mRECIPE_INFO, "RECIPE_INFO");

    void LOAD_EXCHANGE_INFO_CSV() => TableFile.Load(mEXCHANGE_DATA, "EXCHANGE_INFO", static row => row.mExchangeIndex != WouldResetPoints);

    /// <summary>
    /// Reads what improvements cost and bring. Of several rows for the same improvement the first says what is gained, the last what it costs.
    /// </summary>
    void LOAD_REINFORCE_INFO_CSV()
    {
        TableFile.Load(mREINFORCE_INFO, "REINFORCE_INFO");
        reinforcements.Clear();
        reinforcementCosts.Clear();
        foreach (ref readonly var row in mREINFORCE_INFO.Rows)
        {
            reinforcements.TryAdd((row.mIndex, row.mReinforceLevel), row);
            reinforcementCosts[(row.mIndex, row.mReinforceLevel)] = row.mSilverCost;
        }
    }

    void LOAD_MELT_INFO_CSV()
    {
        TableFile.Load(mMELT_INFO, "MELT_INFO");
        melts.Clear();
        foreach (ref readonly var row in mMELT_INFO.Rows) melts.TryAdd((row.mIndex, row.mMeltLevel), row);
    }
}
