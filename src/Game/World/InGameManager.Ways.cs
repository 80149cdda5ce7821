using System.Globalization;

namespace Vantor.Game;

/// <summary>Reads the way points of the zone: a list of them, and what it costs to go from each to each.</summary>
public sealed partial class InGameManager
{
    const int MostWayPoints = S01_GLOBAL_OBJECT.MAX_WAY_POINT_INFO_NUM - 2;      // a way's own start and end take two

    // What GET_ONE_VALUE_FORM_CSV tells of a cell: it is there, a line break without its line feed ends it, or there is none.
    const int Cell = 0, BrokenCell = 1, NoCell = 2;

    string mCSV_STRING_TOTAL_DATA = "";
    int mCSV_STRING_TOTAL_DATA_INDEX;
    string mCSV_STRING_ONE_DATA = "";

    /// <returns>False when the file is damaged. Without any, the zone has no way points.</returns>
    public bool LOAD_WAY_POINT_INFO_FROM_CSV()
    {
        Global.mWAY_POINT_INFO_NUM = 0;
        if (!OpenCells($"Z{Global.mZONE_NUMBER:D3}_GUIDE")) return true;
        for (var title = 0; title < 4; title++)
            if (GET_ONE_VALUE_FORM_CSV() != Cell) return false;
        while (GET_ONE_VALUE_FORM_CSV() is not NoCell and var first)
        {
            if (first == BrokenCell) return false;
            if (Global.mWAY_POINT_INFO_NUM >= MostWayPoints) break;
            for (var axis = 0; axis < 3; axis++)
            {
                Global.mWAY_POINT_INFO[Global.mWAY_POINT_INFO_NUM, axis] = NumberInCell();
                if (GET_ONE_VALUE_FORM_CSV() != Cell) return false;
            }
            Global.mWAY_POINT_INFO_NUM++;
        }
        return true;
    }

    /// <summary>Reads the costs of the ways. Those that the file lacks stay as they were.</summary>
    public bool LOAD_WAY_POINT_DATA_FROM_CSV()
    {
        var count = Global.mWAY_POINT_INFO_NUM;
        if (!OpenCells($"waypointData_{Global.mZONE_NUMBER}")) return true;
        for (var i = 0; i < count * count && GET_ONE_VALUE_FORM_CSV() != NoCell;)
        {
            if (mCSV_STRING_ONE_DATA == "") continue;
            Global.mWAY_WEIGHT_INFO[i / count, i % count] = NumberInCell();
            i++;
        }
        return true;
    }

    bool OpenCells(string file)
    {
        if (AssetLoad.CSVLoad(file) is not { } cells)
        {
            Log.Warning($"There is no {file}");
            return false;
        }
        (mCSV_STRING_TOTAL_DATA, mCSV_STRING_TOTAL_DATA_INDEX, mCSV_STRING_ONE_DATA) = (cells.Text, 0, "");
        return true;
    }

    float NumberInCell() => float.Parse(mCSV_STRING_ONE_DATA, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>Goes on to the next cell. A comma or a line break ends it; nothing is quoted.</summary>
    int GET_ONE_VALUE_FORM_CSV()
    {
        var rest = mCSV_STRING_TOTAL_DATA.AsSpan(mCSV_STRING_TOTAL_DATA_INDEX);
        var end = rest.IndexOfAny(',', '\r');
        if (end < 0 || rest[0] == '\0') return NoCell;
        if (!rest[..end].SequenceEqual(mCSV_STRING_ONE_DATA)) mCSV_STRING_ONE_DATA = rest[..end].ToString();     // most are like the one before
        var isLineBreak = rest[end] == '\r' && end + 1 < rest.Length && rest[end + 1] == '\n';
        mCSV_STRING_TOTAL_DATA_INDEX += end + (isLineBreak ? 2 : 1);
        return rest[end] == ',' || isLineBreak ? Cell : BrokenCell;
    }
}
