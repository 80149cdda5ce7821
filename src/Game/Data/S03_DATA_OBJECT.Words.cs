using System.Globalization;

namespace Vantor.Game;

/// <summary>Words that are not wanted, and the names of the servers.</summary>
public sealed partial class S03_DATA_OBJECT
{
    public Table<BANWORDS_DATA> mBADLANGUAGE { get; } = new();

    /// <summary>Numbers of the texts that name the servers.</summary>
    public List<string> mSERVER_NAME { get; } = [];

    /// <summary>Whether a bad word is in the text, in just these letters.</summary>
    public bool CheckBadLANGUAGE(string str)
    {
        foreach (ref readonly var word in mBADLANGUAGE.Rows)
            if (word.mBadWords != "" && str.Contains(word.mBadWords, StringComparison.Ordinal)) return true;
        return false;
    }

    /// <summary>Whether a bad word is in the text, in small or capital letters.</summary>
    public bool IsBadLANGUAGE(string str) => CheckBadLANGUAGE(str.ToLower(CultureInfo.CurrentCulture));

    /// <summary>The text in small letters, its bad words replaced.</summary>
    public string SwapBadLANGUAGE(string str)
    {
        str = str.ToLower(CultureInfo.CurrentCulture);
        foreach (ref readonly var word in mBADLANGUAGE.Rows)
            if (word.mBadWords != "") str = str.Replace(word.mBadWords, word.mChangeWords, StringComparison.Ordinal);
        return str;
    }

    /// <summary>The name of a server. They count from 1.</summary>
    public string GET_SERVER_NAME(int tNumber) => tNumber > 0 && tNumber <= mSERVER_NAME.Count ? Named(mSERVER_NAME[tNumber - 1]) : "";

    void LOAD_BADLANGUAGE_FROM_CSV() => TableFile.Load(mBADLANGUAGE, "STRING_BANWORDS_INFO");

    /// <summary>Reads the names of the servers. The file has no header; each of its cells is a name.</summary>
    void LOAD_SERVER_NAME_FROM_CSV()
    {
        mSERVER_NAME.Clear();
        var cells = new CellReader(TableFile.TextOf("SERVER_NAME") ?? throw new InvalidDataException("The table SERVER_NAME is missing"));
        try { while (cells.Next()) mSERVER_NAME.Add(cells.Text()); }
        catch (FormatException e) { throw new InvalidDataException($"SERVER_NAME: {e.Message}", e); }
    }
}
