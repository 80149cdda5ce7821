using System.Text;

namespace Vantor.Game;

/// <summary>
/// Reads comma-separated rows whose fields may stand in double quotes. The first row is a header and is left out. The
/// text should end with a line feed: a comma or a quote at its very end loses the last row.
/// </summary>
public sealed class VynCSV
{
    public List<List<string>> Rows { get; } = [];

    public void Load(string txt)
    {
        Rows.Clear();
        if (txt == "") return;

        var row = new List<string>();
        var field = new StringBuilder();
        var isQuoted = false;
        foreach (var character in txt)
        {
            if (character == '"')
            {
                isQuoted = !isQuoted;
                field.Append(' ');
            }
            else if (character == ',' && !isQuoted) EndField();
            else if (character == '\n') EndRow();
            else field.Append(character);
        }
        if (txt[^1] is not ('\n' or ',' or '"')) EndRow();
        if (Rows.Count > 0) Rows.RemoveAt(0);

        void EndField()
        {
            row.Add(field.ToString().Trim(' '));
            field.Clear();
        }

        void EndRow()
        {
            if (field.Length > 0 && field[^1] == '\r') field.Length--;
            EndField();
            Rows.Add(row);
            row = [];
            isQuoted = false;
        }
    }

    public void Load(TextFile? text) => Load(text?.Text ?? "");

    public void LoadFromResource(string resPath)
    {
        if (AssetLoad.LoadResource<TextFile>(resPath) is { } text) Load(text);
        else Log.Warning($"QorCSV.LoadFromResource> Failed to Load({resPath})!!");
    }

    public void LoadFromBundle(string assetName)
    {
        if (AssetLoad.CSVLoad(assetName) is { } text) Load(text);
        else Log.Warning($"QorCSV.LoadFromBundle> Failed to Load({assetName})!!");
    }
}
