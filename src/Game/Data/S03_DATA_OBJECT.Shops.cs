namespace Vantor.Game;

/// <summary>What the shops offer and what packages hold.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<GOLD_SHOP_DATA> mGOLDSHOP_DATA { get; } = new();
    public Table<PACKAGE_DATA> mPACKAGE_DATA { get; } = new();
    public Table<GUILD_SHOP_DATA> mGUILDSHOP_DATA { get; } = new();
    public Table<SHOP_CASTLE_DATA> mSHOP_CASTLE_DATA { get; } = new();
    public Table<LEVEL_EVENT_DATA> mLEVEL_EVENT_INFO { get; } = new();

    public GOLD_SHOP_DATA GET_GOLD_SHOP_DATA(int shopItemIndex) => mGOLDSHOP_DATA[shopItemIndex];

    /// <summary>The price of an entry of the gold shop; -1 for an entry below 0, 0 for one that does not exist.</summary>
    public int GET_COST_FROM_GOLDSHOP_INFO(int shopItemIndex) => shopItemIndex < 0 ? -1 : mGOLDSHOP_DATA[shopItemIndex].mBuyCost;

    /// <summary>The sign for what is new on an entry of the gold shop; -1 for an entry below 0, 0 for one that does not exist.</summary>
    public int GET_NEWSYMBOL_FROM_GOLDSHOP_INFO(int shopItemIndex) => shopItemIndex < 0 ? -1 : mGOLDSHOP_DATA[shopItemIndex].mNewSymbol;

    /// <summary>The first entry that sells an item.</summary>
    public GUILD_SHOP_DATA GET_GUILD_SHOP_DATA(int itemIndex)
    {
        foreach (ref readonly var entry in mGUILDSHOP_DATA.Rows)
            if (entry.mItemIndex == itemIndex) return entry;
        return mGUILDSHOP_DATA.None;
    }

    public SHOP_CASTLE_DATA GET_SHOP_CASTLE_DATA(int index) => mSHOP_CASTLE_DATA[index];

    public LEVEL_EVENT_DATA GET_LVEVENT_DATA(int index) => mLEVEL_EVENT_INFO[index];

    void LOAD_GOLDSHOP_INFO_FROM_CSV() => TableFile.Load(mGOLDSHOP_DATA, "SHOP_GOLD_INFO");
    void LOAD_PACKAGE_INFO_FROM_CSV() => TableFile.Load(mPACKAGE_DATA, "PACKAGE_INFO");
    void LOAD_GUILDSHOP_INFO_FROM_CSV() => TableFile.Load(mGUILDSHOP_DATA, "SHOP_GUILD_INFO");
    void LOAD_SHOP_CASTLE_INFO_FROM_CSV() => TableFile.Load(mSHOP_CASTLE_DATA, "SHOP_CASTLE_INFO");
    void LOAD_LVEVENT_INFO_FROM_CSV() => TableFile.Load(mLEVEL_EVENT_INFO, "LEVEL_EVENT_INFO");
}
