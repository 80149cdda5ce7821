namespace Vantor.Game;

/// <summary>Materials that are traded for an item.</summary>
[Table("EXCHANGE_INFO", 26, FirstKey = 0, Switch = 2)]
public partial struct EXCHANGE_DATA
{
    public int mIndex;
    [Column(3)] public int mTribe;               // 0 any, 4 vagabonds
    public int mReadMaterialCount;
    [Length(6), Column(5, Every = 3, CountedBy = nameof(mReadMaterialCount))] public EXCHANGE_MATERIAL_INFO[] mMaterialInfo;
    [Column(23), Refers(typeof(ITEM_DATA)), Named("Result")] public int mResultItemIndex;
    [Named("Amount")] public int mResultAmount;
    public int mExchangeIndex;                   // what the server calls it
}
