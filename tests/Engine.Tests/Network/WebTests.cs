/*
 * Checks downloads over HTTP, the bundles kept on disk and the inbox that carries work from other
 * threads into the frame. A local TestServer gives the answers: a test fills its Files, starts a
 * request, and then steps the host or blocks in Wait until the request is done. The bundle test
 * builds on its own order, since the store on disk and the server's list of requests grow from one
 * load to the next.
 */
using System.Net;

namespace Vantor.Engine.Tests;

public sealed class WebTests : IDisposable
{
    sealed class Actor : Component;

    readonly TestHost host = new();
    readonly TestServer server = new();

    /// <summary>The player's proxy leads nowhere, but nobody needs one to reach his own machine.</summary>
    static WebTests() => HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    [Fact]
    public void A_routine_waits_for_a_download_and_reads_it()
    {
        // The last character takes three bytes in UTF-8, so a wrong decoding would show in the
        // comparison.
        server.Files["app_cfg.txt"] = "ver = 12 가"u8.ToArray();
        var text = "";
        // The routine belongs to a component and goes on as the host steps; a text that is no
        // longer empty is the sign that it has finished.
        new SceneObject("patch").Add<Actor>().StartRoutine(Patch());
        host.StepUntil(() => text != "");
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
        // The server does not announce a length, so the request can find out only while reading
        // that 5,000,000 bytes are more than it takes.
        server.Files["large"] = new byte[5_000_000];
        using var large = Web.GetBytes(server.Address + "large");
        large.Wait();
        Assert.Contains("does not end", large.Error);
        // Nothing here catches an exception, so even text that is no address must come back as a
        // request with an Error.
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
        // The server announces 100 bytes for this name, sends 10 and leaves the call open, so the
        // request cannot finish by itself.
        server.Stuck = "endless";
        var request = Web.GetBytes(server.Address + "endless");
        // Once the server has noted the name the request is truly under way, and Dispose has
        // something to break off.
        Assert.True(SpinWait.SpinUntil(() => server.Requests.Count > 0, 60_000));
        Assert.False(request.IsDone);
        request.Dispose();
        // Wait must return after Dispose; if releasing did not end the request, the test would
        // hang here.
        request.Wait();
        Assert.Null(request.Result);
    }

    [Fact]
    public void Bundles_are_fetched_once_and_again_when_they_changed_or_were_damaged()
    {
        var address = server.Address + "m001";
        var first = Offer("first");
        // The server has no m002. It only gives the manifest a second entry that must survive
        // being written and read back.
        var manifest = new BundleManifest([("m001", first), ("m002", UInt128.One)]);
        server.Files["Android"] = TestBundle.Pack(("AssetBundleManifest.csv", manifest.Write()));

        using var list = Web.GetBundle(server.Address + "Android");
        list.Wait();
        Assert.Equal(manifest.Bundles, list.Result!.Load<BundleManifest>("AssetBundleManifest")!.Bundles);

        Assert.Empty(Whole());
        Assert.Equal("first", Load(first));
        Assert.Equal([first], Whole());
        // The version is in the store by now, so the result is there without Wait and the server
        // is not asked again.
        using (var held = Bundles.Load(address, first))
        {
            Assert.True(held.IsDone);                                   // within the call
            Assert.Equal("m001", held.Result!.Name);
            held.Result.Dispose();
        }

        var second = Offer("second");
        Assert.Null(Load(UInt128.One));                                 // refused: it is not what was promised
        Assert.Equal("second", Load(second));
        // Both versions are stored at this point; Keep deletes those that are not in the set,
        // which leaves the second.
        Bundles.Keep(new HashSet<UInt128> { second });
        Assert.Equal([second], Whole());

        // OpenWrite does not shorten the file, so one byte changes and the length stays. Check can
        // notice this only by looking at the content.
        using (var file = File.OpenWrite(Assert.Single(Directory.GetFiles(Files.PathOf("bundles"))))) file.Write([1]);
        File.WriteAllText(Path.Combine(Files.PathOf("bundles"), "x.part"), "half a download");
        Assert.Empty(Whole());
        // Check has also deleted what it found damaged or half finished, so the next load must go
        // to the server.
        Assert.Empty(Directory.GetFiles(Files.PathOf("bundles")));
        Assert.Equal("second", Load(second));
        // The four calls for m001 are the first load, the refused one, the second version and the
        // repair. The load into "held" adds none.
        Assert.Equal(["Android", "m001", "m001", "m001", "m001"], server.Requests);

        // Replaces what the server gives out as m001 and returns the hash of the new bytes, which
        // serves as the version to ask for.
        UInt128 Offer(string text) => BundleManifest.HashOf(server.Files["m001"] = TestBundle.Pack(("a.txt", text)));

        HashSet<UInt128> Whole()
        {
            using var check = Bundles.Check();
            check.Wait();
            return check.Result!;
        }

        string? Load(UInt128 version)
        {
            using var request = Bundles.Load(address, version);
            request.Wait();
            using var bundle = request.Result;
            return bundle?.Load<TextFile>("a.txt")?.Text;
        }
    }

    [Theory]
    [InlineData("../m001")]
    [InlineData("a/b")]
    [InlineData(@"a\b")]
    [InlineData("")]
    public void A_manifest_names_no_other_places(string name)
    {
        // The first line is well formed, so the exception must come from the name in the second.
        Assert.Throws<FormatException>(() => BundleManifest.Read($"m001,1\n{name},2"));
    }

    [Fact]
    public void Answers_of_other_threads_wait_for_the_next_frame()
    {
        var thread = 0;
        var other = new Thread(() => Inbox.Post(() => thread = Environment.CurrentManagedThreadId));
        other.Start();
        other.Join();
        Inbox.Post(() => throw new InvalidOperationException("broken"));
        // The other thread has ended, yet its action has not run: Post only queues it, and the
        // step below runs it on this thread.
        Assert.Equal(0, thread);
        host.Step();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        // The action that throws ends up as one complaint and does not break the step.
        Assert.Contains("broken", Assert.Single(host.Complaints));
    }
}
