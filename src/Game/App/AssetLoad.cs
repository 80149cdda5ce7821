namespace Vantor.Game;

/// <summary>
/// Finds assets by the name of their bundle and their own: first in the bundles that were downloaded, then in what came
/// with the program. What is missing is null.
/// </summary>
public static partial class AssetLoad
{
    public static Bundle? FindBundle(string bundleName) =>
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles.GetValueOrDefault(bundleName);

    public static T? LoadAsset<T>(string bundleName, string assetName) where T : class =>
        FindBundle(bundleName)?.Load<T>(assetName) ?? LoadResource<T>($"{bundleName}/{assetName}");

    public static T? LoadResource<T>(string resPath) where T : class => Resources.Load<T>(resPath);

    /// <summary>A table of the game, by a name such as "ITEM_INFO".</summary>
    public static TextFile? CSVLoad(string name) => LoadAsset<TextFile>("data_csv", name + ".CSV");

    /// <summary>The texts of one language, by a name such as "str_table_eng".</summary>
    public static TextFile? LoadLanguageBundle(string assetName) => LoadAsset<TextFile>("stringtable", assetName + ".csv");
}
