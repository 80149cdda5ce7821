namespace Vantor.Engine.Tests;

public sealed class WebTests : IDisposable
{
    sealed class Actor : Component;

    readonly TestHost host = new();
    readonly TestServer server = new();

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    void StepUntil(Func<bool> condition)
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            host.Step();
            return condition();
        }, 10_000));
    }

    [Fact]
    public void A_routine_waits_for_a_download_and_reads_it()
    {
        server.Files["app_cfg.txt"] = "ver = 12 가"u8.ToArray();
        var text = "";
        new SceneObject("patch").Add<Actor>().StartRoutine(Patch());
        StepUntil(() => text != "");
        Assert.Equal("ver = 12 가", text);

        IEnumerator<Wait> Patch()
        {
            using var request = Web.GetText(server.Address + "app_cfg.txt");
            yield return Wait.For(request);
            Assert.Null(request.Error);
            text = request.Result!;
        }
    }

    [Fact]
    public void What_fails_is_done_and_says_why()
    {
        using var missing = Web.GetBytes(server.Address + "missing");
        using var nonsense = Web.GetText("no address");
        using var unreachable = Web.GetText("http://127.0.0.1:9/");
        missing.Wait();
        nonsense.Wait();
        unreachable.Wait();
        Assert.Contains("404", missing.Error);
        Assert.Null(missing.Result);
        Assert.NotNull(nonsense.Error);
        Assert.NotNull(unreachable.Error);
    }

    [Fact]
    public void Releasing_a_request_ends_it()
    {
        server.Stuck = "endless";
        var request = Web.GetBytes(server.Address + "endless");
        Assert.True(SpinWait.SpinUntil(() => server.Requests.Count > 0, 10_000));
        Assert.False(request.IsDone);
        request.Dispose();
        request.Wait();
        Assert.Null(request.Result);
    }

    [Fact]
    public void A_bundle_is_downloaded_again_only_when_its_hash_changes()
    {
        var address = server.Address + "m001";
        var first = server.Files["m001"] = TestBundle.Pack(("a.txt", "first"));
        var second = TestBundle.Pack(("a.txt", "second"));
        var manifest = new BundleManifest([("m001", BundleManifest.HashOf(first)), ("m002", UInt128.One)]);
        server.Files["Android"] = TestBundle.Pack(("AssetBundleManifest.csv", manifest.Write()));

        using var list = Web.GetBundle(server.Address + "Android");
        list.Wait();
        var bundles = list.Result!.Load<BundleManifest>("AssetBundleManifest")!.Bundles;
        Assert.Equal(manifest.Bundles, bundles);

        StepUntil(() => Bundles.IsReady);
        var hash = bundles[0].Hash;
        Assert.False(Bundles.Holds(address, hash));
        Assert.Equal("first", Load(hash));
        Assert.True(Bundles.Holds(address, hash));

        using (var held = Bundles.Load(address, hash))
        {
            Assert.True(held.IsDone);                                   // within the call
            Assert.Equal("m001", held.Result!.Name);
            held.Result.Dispose();
        }

        server.Files["m001"] = second;
        Assert.Equal("second", Load(BundleManifest.HashOf(second)));
        Assert.False(Bundles.Holds(address, hash));
        Assert.Equal(["Android", "m001", "m001"], server.Requests);

        string? Load(UInt128 version)
        {
            using var request = Bundles.Load(address, version);
            request.Wait();
            using var bundle = request.Result;
            return bundle?.Load<TextFile>("a.txt")?.Text;
        }
    }

    [Fact]
    public void What_is_no_bundle_is_not_kept()
    {
        server.Files["m001"] = "an error page"u8.ToArray();
        using var request = Bundles.Load(server.Address + "m001", 1);
        request.Wait();
        Assert.NotNull(request.Error);
        Assert.Empty(Directory.GetFiles(Files.PathOf("bundles")));
    }

    [Fact]
    public void Answers_of_other_threads_wait_for_the_next_frame()
    {
        var thread = 0;
        var other = new Thread(() => Inbox.Post(() => thread = Environment.CurrentManagedThreadId));
        other.Start();
        other.Join();
        Inbox.Post(() => throw new InvalidOperationException("broken"));
        Assert.Equal(0, thread);
        host.Step();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        Assert.Contains("broken", Assert.Single(host.Complaints));
    }
}
