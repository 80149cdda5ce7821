namespace Vantor.Game;

/// <summary>One of the townspeople.</summary>
[Table("NPC_INFO", 7, FirstKey = 1)]
public partial struct NPC_DATA
{
    public int mIndex;
    [TextId] public string mName;                // number of the text
    [Length(5, 5)] public string[,] mChatInfo;   // pages of lines
    public int mTribe;
    [Named("Portrait")] public int m2DDataNumber;
    [Named("Model"), Asset("N_{0:D3}_000_OBJECT.prefab")] public int m3DDataNumber;
    [Length(3)] public int[] mSize;
}
