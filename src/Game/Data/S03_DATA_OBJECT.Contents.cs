namespace Vantor.Game;

/// <summary>The switches for parts of the game.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<CONTENTS_DATA> mCONTENTS_ACTIVE_INFO { get; } = new();

    public bool GET_CONTENTS_ACTIVE_DATA(int key) => mCONTENTS_ACTIVE_INFO[key].mActive;

    /// <summary>The row of the key; when the table does not have it, a new one without numbers.</summary>
    public CONTENTS_DATA GET_CONTENTS_DATA(int key)
    {
        if (mCONTENTS_ACTIVE_INFO.Has(key)) return mCONTENTS_ACTIVE_INFO[key];
        var row = new CONTENTS_DATA();
        row.Initialize();
        return row;
    }

    void LOAD_CONTENTS_ACTIVE_INFO_CSV() => TableFile.Load(mCONTENTS_ACTIVE_INFO, "CONTENTS_ACTIVE_INFO");
}
