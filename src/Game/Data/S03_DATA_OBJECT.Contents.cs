namespace Vantor.Game;

/// <summary>The switches for parts of the game.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Dictionary<int, CONTENTS_DATA> mCONTENTS_ACTIVE_INFO { get; } = [];

    public bool GET_CONTENTS_ACTIVE_DATA(int key) => mCONTENTS_ACTIVE_INFO.TryGetValue(key, out var row) && row.mActive;

    /// <summary>The row of the key; one without numbers when the table does not have it.</summary>
    public CONTENTS_DATA GET_CONTENTS_DATA(int key)
    {
        if (!mCONTENTS_ACTIVE_INFO.TryGetValue(key, out var row)) row.Initialize();
        return row;
    }
}
