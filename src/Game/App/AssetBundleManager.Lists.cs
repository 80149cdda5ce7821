using System.Globalization;

namespace Vantor.Game;

/// <summary>What the content server offers, and what of it is missing here.</summary>
public sealed partial class AssetBundleManager
{
    public const string ManifestAsset = "AssetBundleManifest";

    IEnumerator<Wait> ReadLists()
    {
        // Fetched all at once: on a slow network each answer takes a while.
        using var check = Bundles.Check();
        using var configuration = Web.GetText(mURL_02 + "app_cfg.txt");
        using var list = Web.GetBundle(mURL_02 + BUNDLE_CTRL_FILE_NAME);
        using var sizes = Web.GetText(mURL_02 + "BundleSize");

        yield return Wait.For(configuration);
        var settings = new VynINI();
        settings.Load(Answer(configuration));
        _ = int.TryParse(settings.GetVal("app_info", "ver"), CultureInfo.InvariantCulture, out S16_APP_CONFIG.APP_VER);
        yield return Wait.For(list);
        using var reading = Answer(list).Prepare<BundleManifest>([ManifestAsset]);
        yield return Wait.For(reading);
        TakeManifest(Answer(list));
        yield return Wait.For(sizes);
        TakeSizes(Answer(sizes));
        yield return Wait.For(check);
        GoConnectText?.Hide();
        CheckBundles(Answer(check));
    }

    static T Answer<T>(Pending<T> request) where T : class => request.Result ?? throw new IOException(request.Error);

    void TakeManifest(Bundle bundle)
    {
        using (bundle)
        {
            var manifest = bundle.Load<BundleManifest>(ManifestAsset) ?? throw new InvalidDataException("The manifest cannot be read");
            mAssetBundleList.AddRange(manifest.Bundles.Select(static entry =>
                new VynBundleInfo { BundleName = entry.Name, BundleHash = entry.Hash }));
        }
    }

    /// <summary>Takes the sizes of the bundles. A row that cannot be read ends the list: the sizes before it count.</summary>
    void TakeSizes(string text)
    {
        var table = new VynCSV();
        table.Load(text);
        foreach (var row in table.Rows.Where(static row => row is not [""]))
        {
            if (row.Count < 2 || !int.TryParse(row[1], CultureInfo.InvariantCulture, out var size))
            {
                Log.Warning($"DownloadBundleSizeFile> ERROR!! {string.Join(',', row)}");
                return;
            }
            if (mAssetBundleList.Find(info => info.BundleName == row[0]) is { } known) known.BundleSize = size;
            else Log.Warning($"DownloadBundleSizeFile> BundleInfo({row[0]}) not found!!");
        }
    }

    /// <summary>Compares what is here with what is offered. A download begins only when the player knows how much it is.</summary>
    void CheckBundles(IReadOnlySet<UInt128> here)
    {
        foreach (var info in mAssetBundleList) info.Cached = here.Contains(info.BundleHash);
        var missing = mAssetBundleList.FindAll(static info => !info.Cached);
        Log.Detail($"{missing.Count} of {mAssetBundleList.Count} bundles are missing");
        var bytes = missing.Sum(static info => info.BundleSize);
        if (bytes > 0 && Show("TITLE/BundleDownloadPopup")?.Get<UIBundleDownloadPopup>() is { } question) question.Open(bytes, StartToLoadBundles);
        else StartToLoadBundles();
    }
}
