/*
 * Opens each bundle of mAssetBundleList in turn and stores it by name in the shared
 * New_AssetBundles. The list must be filled before StartToLoadBundles starts the coroutine.
 * Success ends in OnBundleDownloadComplete(0), failure in OnError.
 */
namespace Vantor.Game;

/// <summary>Fetches the bundles that are missing and opens them all.</summary>
public sealed partial class AssetBundleManager
{
    void StartToLoadBundles() => this.StartThrowingCoroutine(LoadBundles(), failure =>
    {
        if (failure is null) return;
        Log.Failure(failure, "Loading the content");
        // A failure after the flag is set, for instance in TitleController.Prepare, is logged but
        // not reported as LoadingFailed.
        if (!mBundleLoadCompleted) OnError(LoadingFailed);
    });

    IEnumerator<Wait> LoadBundles()
    {
        InitProgress();
        yield return Wait.Frame;

        const float secondsBetweenUpdates = 0.03f;
        var lastUpdate = 0.0;
        for (var i = 0; i < mAssetBundleList.Count; i++)
        {
            if (Clock.RealTime > lastUpdate + secondsBetweenUpdates)
            {
                lastUpdate = Clock.RealTime;
                // Counts the bundle about to be opened: with 200 bundles, i = 49 shows 25%.
                UpdateProgress((i + 1f) / mAssetBundleList.Count);
            }

            // What was downloaded before opens at once, so that all of it takes one frame.
            var info = mAssetBundleList[i];
            // Taken anew for each bundle, so the limit never adds up over the list.
            var firstTry = Clock.RealTime;
            while (true)
            {
                using var request = Bundles.Load(mURL_02 + info.BundleName, info.BundleHash);
                yield return Wait.For(request);
                if (request.Result is { } bundle)
                {
                    S01_GLOBAL_OBJECT.Instance.New_AssetBundles[info.BundleName] = bundle;
                    break;
                }
                // Checked only after a failed answer: a failure at 119 seconds is tried again, one
                // at 121 ends the loading.
                if (Clock.RealTime > firstTry + REQ_DELAY_THRESHOLD) throw new IOException(request.Error);
                yield return Wait.Seconds(1);
            }
        }

        mBundleLoadCompleted = true;
        Log.Detail("All bundles are open");
        UpdateProgress(1);
        TitleController.Prepare();
        yield return Wait.Seconds(1);
        ProgressParent?.Hide();
        GoConnectText?.Show();
        TextLabel?.Text = VynStringTable.Get(2);                     // it begins
        yield return Wait.Seconds(0.5f);
        OnBundleDownloadComplete(0);
    }

    /// <summary>Deletes the bundles of earlier versions. To be called when the new ones have proved usable.</summary>
    public void ForgetOldBundles()
    {
        // An empty list would give an empty set, with no bundle to keep.
        if (mAssetBundleList.Count > 0) Bundles.Keep(mAssetBundleList.Select(static info => info.BundleHash).ToHashSet());
    }

    void InitProgress()
    {
        ProgressParent?.Show();
        slider?.Value = 0;
    }

    void UpdateProgress(float rate)
    {
        slider?.Value = rate;
        // The cast cuts off decimals, so 0.999 shows 99%.
        ProgressByteLabel?.Text = $"{(int)(rate * 100)}%";
    }
}
