using System.Globalization;

namespace Vantor.Game;

/// <summary>Every text that the player sees, by its number, in the chosen language.</summary>
public static class VynStringTable
{
    /// <summary>The numbers of texts that only this program says. Content that others made has none for them.</summary>
    const int FirstOwn = 600_001, LastOwn = 609_999;

    static readonly Dictionary<int, string> _StrDic = [];

    public static string Get([TextId] int id) =>
        id < 1 ? "InvalidID - " + id.ToString(CultureInfo.InvariantCulture) : TextOrNumber(id);

    static string TextOrNumber(int id) =>
        _StrDic.TryGetValue(id, out var text) ? text : id.ToString(CultureInfo.InvariantCulture) + "_!S";

    /// <summary>The text with values filled in; it stays as it is when they do not fit.</summary>
    public static string Get([TextId] int id, params ReadOnlySpan<object?> data) => Format.Text(Get(id), data);

    /// <summary>The number of the first text that reads so; 0 when none does.</summary>
    public static int GetKey(string txt)
    {
        foreach (var (id, text) in _StrDic)
            if (text == txt) return id;
        return 0;
    }

    /// <summary>The text with the character's name wherever it says "[UserName]".</summary>
    public static string GetNicknameReplaceString([TextId] int id) =>
        TextOrNumber(id).Replace("[UserName]", Label.Escape(UtilitySetting.CurrentAvatar.mAvatarName), StringComparison.Ordinal);

    public static void Set(int id, string str)
    {
        if (id > 0) _StrDic[id] = str;
        else Log.Warning($"VynStringTable.Set> Invalid id({id})!!");
    }

    /// <summary>Begins anew with the texts that come with the program.</summary>
    public static void Init()
    {
        if (Find(AssetLoad.LoadResource<TextFile>, "Localization/StringTable/def_str_table_") is not { } file) return;
        _StrDic.Clear();
        Load(file);
    }

    /// <summary>Begins anew with the texts that were downloaded, and keeps its own.</summary>
    /// <returns>Whether there are any; without them the old ones stay.</returns>
    public static bool RESetup()
    {
        if (Find(AssetLoad.LoadLanguageBundle, "str_table_") is not { } file) return false;
        Init();                                                              // the language may be another one
        foreach (var id in _StrDic.Keys)
            if (id is < FirstOwn or > LastOwn) _StrDic.Remove(id);
        Load(file);
        return true;
    }

    /// <summary>The texts of the player's language, else the English ones.</summary>
    static TextFile? Find(Func<string, TextFile?> load, string name) =>
        load(name + VynLocalization.LangIDToExt(OptionData.Instance.OptionSetting.Language))
            ?? load(name + VynLocalization.LangIDToExt(VynLocalization.English));

    /// <summary>
    /// Reads a file of texts. Each line is a number, a comma and a text that may hold further commas. The first line that has a comma behind
    /// something is a header. Double quotes vanish, and the two characters \n make a line break.
    /// </summary>
    public static void Load(TextFile? file)
    {
        var text = (file?.Text ?? "").AsSpan();
        var isHeader = true;
        foreach (var range in text.Split('\n'))
        {
            var line = text[range];
            var comma = line.IndexOf(',');
            if (comma < 1) continue;
            if (isHeader) isHeader = false;
            else if (int.TryParse(line[..comma].Trim(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var id))
                Set(id, line[(comma + 1)..].Trim().ToString().Replace("\"", "").Replace("\\n", "\n"));
            else Log.Warning($"VynStringTable.Load> Invalid id - {line[..comma]}");
        }
    }
}
