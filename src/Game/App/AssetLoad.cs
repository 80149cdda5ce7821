namespace Vantor.Game;

/// <summary>
/// Finds assets by the name of their bundle and their own: first in the bundles that were downloaded, then in what came
/// with the program. What is missing is null. "Load" gives the asset itself, which all share and nobody changes;
/// "Create" gives a copy in the scene, for the caller to keep and to end.
/// </summary>
public static partial class AssetLoad
{
    public static Bundle? FindBundle(string bundleName) =>
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles.GetValueOrDefault(bundleName);

    public static T? LoadAsset<T>(string bundleName, string assetName) where T : class =>
        FindBundle(bundleName)?.Load<T>(assetName) ?? LoadResource<T>($"{bundleName}/{assetName}");

    public static T? LoadResource<T>(string resPath) where T : class => Resources.Load<T>(resPath);

    /// <summary>An asset of a downloaded bundle; null in a program without downloads.</summary>
    static T? LoadDownloaded<T>(string bundleName, string assetName) where T : class =>
        S00_APP_DEF.ASSET_BUNDLE_MODE ? LoadAsset<T>(bundleName, assetName) : null;

    /// <param name="what">Names the template in the log when it is missing.</param>
    static SceneObject? Copy(SceneObject? template, string what, params ReadOnlySpan<int> numbers)
    {
        if (!S00_APP_DEF.ASSET_BUNDLE_MODE) return null;
        if (template is null) Log.Warning($"{what} not found: {string.Join('_', numbers.ToArray())}");
        return template?.Copy();
    }

    static SceneObject? Copy(SceneObject? template, string what, string name)
    {
        if (!S00_APP_DEF.ASSET_BUNDLE_MODE) return null;
        if (template is null) Log.Warning($"{what} not found: {name}");
        return template?.Copy();
    }

    /// <summary>A table of the game, by a name such as "ITEM_INFO".</summary>
    public static TextFile? CSVLoad(string name) => LoadDownloaded<TextFile>("data_csv", name + ".CSV");

    /// <summary>The texts of one language, by a name such as "str_table_eng".</summary>
    public static TextFile? LoadLanguageBundle(string assetName) => LoadDownloaded<TextFile>("stringtable", assetName + ".csv");
}
