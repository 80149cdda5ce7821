namespace Vantor.Game;

/// <summary>What an item holds that is a bundle of others.</summary>
[Table("PACKAGE_INFO", 22, FirstKey = 0)]
public partial struct PACKAGE_DATA
{
    [Refers(typeof(ITEM_DATA))] public int mIndex;
    public string mRef;                          // a note
    [Length(10), Column(3, Every = 2), Named("Items"), Refers(typeof(ITEM_DATA))] public int[] itemIndexArr;
    [Length(10), Column(4, Every = 2), Named("Amounts")] public int[] itemAmountArr;
}
