namespace Vantor.Game;

/// <summary>Something that can be searched for on the market.</summary>
[Table("MARKET_INFO", 13, FirstKey = 0, Switch = 7)]
public partial struct MARKET_DATA
{
    [Default(-1)] public int mIndex;
    [Default(MARKET_CLASS_TYPE.ETC), Named("Class")] public MARKET_CLASS_TYPE mItemCategory1;
    [Default(1), Column(4), Lenient, Named("Group")] public int mItemCategory2;
    [Lenient, TextId, Named("GroupName")] public int mItemCategory2NameIndex;
    [Default(TRIBE_TYPE.COMMON), Column(8)] public TRIBE_TYPE mTribe;
    [Default(-1), Lenient, TextId, Named("Name")] public int mItemNameIndex;
    [Column(11), Lenient, Refers(typeof(ITEM_DATA)), Named("Item")] public int mItemIconIndex; // whose icon it has
    [Default(1), Column(13), Lenient, Named("Search")] public int mMarketSearchIndex; // what the server calls it
}
