/*
 * Looks up townspeople by number in a table loaded from NPC_INFO: their names, what they say,
 * their tribe, and their picture, model and size numbers. Names pass through Named, while chat
 * lines are returned as they are stored.
 */
namespace Vantor.Game;

/// <summary>Who the townspeople are.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<NPC_DATA> mNPC_INFO { get; } = new();

    /// <summary>
    /// An unknown number gives an empty text before Named is called.
    /// </summary>
    public string GET_NAME_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO.Has(tNPCNumber) ? Named(mNPC_INFO[tNPCNumber].mName) : "";

    /// <summary>A line that they say. Pages and lines count from 1 to 5.</summary>
    public string GET_CHAT_INFO_WITH_NPC_DATA(int tNPCNumber, int tPageNumber, int tLineNumber) =>
        tPageNumber is >= 1 and <= 5 && tLineNumber is >= 1 and <= 5 ? mNPC_INFO[tNPCNumber].mChatInfo[tPageNumber - 1, tLineNumber - 1] : "";

    public int GET_TRIBE_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].mTribe;
    public int GET_2D_DATA_NUMBER_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].m2DDataNumber;
    public int GET_3D_DATA_NUMBER_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].m3DDataNumber;
    /// <summary>
    /// The three sizes are elements 0 to 2 of one array, so each method's number is one above its
    /// index.
    /// </summary>
    public int GET_SIZE_1_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].mSize[0];
    public int GET_SIZE_2_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].mSize[1];
    public int GET_SIZE_3_WITH_NPC_DATA(int tNPCNumber) => mNPC_INFO[tNPCNumber].mSize[2];

    void LOAD_NPC_INFO_FROM_CSV() => TableFile.Load(mNPC_INFO, "NPC_INFO");
}
