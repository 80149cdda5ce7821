namespace Vantor.Game;

/// <summary>What can be searched for on the market: classes, their groups, and the entries of each group.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<MARKET_DATA> mMARKET_INFO { get; } = new();

    /// <summary>The entries of the market by class and group, in the order of the table.</summary>
    public Dictionary<MARKET_CLASS_TYPE, OrderedDictionary<int, List<MARKET_DATA>>> mMarketSearchData { get; } = [];

    /// <summary>The groups of a class, or null when it has no entry.</summary>
    public OrderedDictionary<int, List<MARKET_DATA>>? GET_MARKET_DIC_LIST(int mainType) =>
        mMarketSearchData.GetValueOrDefault((MARKET_CLASS_TYPE)mainType);

    /// <summary>The texts that name the groups of a class, or null when it has no entry.</summary>
    public int[]? GET_MARKET_SECOND_NAME_INDEX_LIST(int mainType) =>
        GET_MARKET_DIC_LIST(mainType)?.Values.Select(static group => group[0].mItemCategory2NameIndex).ToArray();

    /// <summary>The texts that name those groups of a class that have something for a tribe; what is for everyone does not count.</summary>
    public int[]? GET_MARKET_SECOND_NAME_INDEX_LIST(int mainType, int tribeType) =>
        GET_MARKET_DIC_LIST(mainType)?.Keys.Select(group => GET_MARKET_LIST(mainType, group, tribeType))
            .Where(static entries => entries.Count > 0).Select(static entries => entries[0].mItemCategory2NameIndex).ToArray();

    public List<MARKET_DATA> GET_MARKET_LIST(int mainType, int secondType) =>
        GET_MARKET_DIC_LIST(mainType) is { } groups && groups.TryGetValue(secondType, out var entries) ? entries : [];

    public List<MARKET_DATA> GET_MARKET_LIST(int mainType, int secondType, int tribeType) =>
        GET_MARKET_LIST(mainType, secondType).FindAll(entry => entry.mTribe == (TRIBE_TYPE)tribeType);

    void LOAD_MARKET_INFO_CSV()
    {
        TableFile.Load(mMARKET_INFO, "MARKET_INFO");
        mMarketSearchData.Clear();
        foreach (ref readonly var entry in mMARKET_INFO.Rows)
        {
            if (!mMarketSearchData.TryGetValue(entry.mItemCategory1, out var groups)) mMarketSearchData[entry.mItemCategory1] = groups = [];
            if (!groups.TryGetValue(entry.mItemCategory2, out var entries)) groups[entry.mItemCategory2] = entries = [];
            entries.Add(entry);
        }
    }
}
