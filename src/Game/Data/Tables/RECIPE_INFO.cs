namespace Vantor.Game;

/// <summary>How an item is made. The recipe is an item itself and has its number.</summary>
[Table("RECIPE_INFO", 18, FirstKey = 0)]
public partial struct RECIPE_INFO
{
    [Refers(typeof(ITEM_DATA))] public int mIndex;
    public string mRef;                          // a note
    [Length(7), Column(3, Every = 2), Named("Materials"), Refers(typeof(ITEM_DATA))] public int[] mRecipeRes;
    [Length(7), Column(4, Every = 2), Named("Amounts")] public int[] mRecipeResCount;
    [Column(17)] public int mRate;               // in a million
    [Refers(typeof(ITEM_DATA)), Named("Result")] public int mItemIndex;
}
