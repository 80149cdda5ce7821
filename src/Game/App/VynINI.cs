/*
 * Turns settings text into nested dictionaries, section to key to value, which GetVal searches.
 * The other loaders fetch a text file and pass it to the string parser, where each load replaces
 * the one before.
 */
namespace Vantor.Game;

/// <summary>Reads settings in sections: "[name]", then lines of "key = value". It knows no comments.</summary>
public sealed class VynINI
{
    readonly Dictionary<string, Dictionary<string, string>> _INI = [];

    public void Load(string txt)
    {
        _INI.Clear();
        Dictionary<string, string>? section = null;
        foreach (var line in txt.Split('\n', StringSplitOptions.TrimEntries))
        {
            // A name needs at least one character, so "[]" opens no section; text behind the
            // bracket is ignored.
            if (line.StartsWith('[') && line.IndexOf(']') is >= 2 and var end)
            {
                var name = line[1..end];
                // A section named again goes on filling its first dictionary.
                if (!_INI.TryGetValue(name, out section)) _INI.Add(name, section = []);
            }
            else if (section is not null && line.IndexOf('=') is >= 1 and var sign
                && !section.TryAdd(line[..sign].Trim(), line[(sign + 1)..].Trim()))
            {
                // The first value stays, as does everything read before this line.
                Log.Warning($"VynINI.Load> ERROR!! \"{line}\" names its key again; the lines after it are left out");
                return;
            }
        }
    }

    public void Load(TextFile? text) => Load(text?.Text ?? "");

    public void LoadFromResource(string resPath)
    {
        // When nothing is found, the settings loaded earlier stay.
        if (AssetLoad.LoadResource<TextFile>(resPath) is { } text) Load(text);
        else Log.Warning($"VynINI.LoadFromResource> Failed to Load({resPath})!!");
    }

    public void LoadFromBundle(string bundleName, string assetName)
    {
        if (AssetLoad.LoadAsset<TextFile>(bundleName, assetName) is { } text) Load(text);
        else Log.Warning($"VynINI.LoadFromBundle> Failed to Load({assetName})!!");
    }

    /// <summary>
    /// A missing section or key reads the same as an empty value.
    /// </summary>
    public string GetVal(string section, string key) => _INI.GetValueOrDefault(section)?.GetValueOrDefault(key) ?? "";
}
