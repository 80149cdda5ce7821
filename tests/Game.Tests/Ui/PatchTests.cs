/*
 * Runs the patch scene against a practice server and judges each start by the bundles it asked
 * for. The constructor fills a temporary content folder with a few small bundles and a manifest
 * that names just those. Start ends the run before and begins another on the same data folder, so
 * a run finds what the last one left, and the server's count begins at nothing again. Between the
 * starts the tests renew, harm or remove files on either side, then wait for the title or for a
 * popup.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Plays the first start and those after it against a server with some of the real bundles.</summary>
public sealed class PatchTests : IDisposable
{
    /// <summary>
    /// Numbers in the string table, by which the buttons are pressed. The terms follow each other,
    /// so FirstTerm + 3 is the fourth.
    /// </summary>
    const int Agree = 10380, FirstTerm = 10373, Download = 600013;

    /// <summary>Only what comes over a network is downloaded; the practice server's bundles lie on the same machine.</summary>
    static readonly PracticeSettings network = new() { Speed = 20_000 };

    readonly string content = Directory.CreateTempSubdirectory("vantor-content-").FullName;
    readonly List<string> bundles;
    TestGame game = new();
    PracticeServers? practice;

    public PatchTests()
    {
        using var all = Bundle.Open(Path.Combine(TestGame.Content, "Android"));
        // Takes the two tables by name, whatever their size, and otherwise what is smaller than a
        // million bytes, which keeps the copies and downloads short.
        var offered = all.Load<BundleManifest>("AssetBundleManifest")!.Bundles
            .Where(static bundle => bundle.Name is "stringtable" or "data_csv"
                || new FileInfo(Path.Combine(TestGame.Content, bundle.Name)).Length < 1_000_000)
            .ToList();
        bundles = [.. offered.Select(static bundle => bundle.Name)];
        foreach (var name in bundles.Append("app_cfg.txt").Append("BundleSize"))
            File.Copy(Path.Combine(TestGame.Content, name), Path.Combine(content, name));
        // The manifest is written anew. The full one also names bundles that were not copied, and
        // a start would ask for them in vain.
        File.WriteAllBytes(Path.Combine(content, "Android"), TestBundle.Pack(("AssetBundleManifest.csv", new BundleManifest(offered).Write())));
    }

    public void Dispose()
    {
        game.Dispose();
        practice?.Dispose();
        // The folder goes last, when neither the program nor the server works with it any more.
        Directory.Delete(content, recursive: true);
    }

    /// <summary>Starts the program on the data of the last run, which may have ended at any moment.</summary>
    void Start(PracticeSettings settings)
    {
        // Only the runtime is ended here, because the next TestGame takes over the data folder.
        game.Runtime.Dispose();
        practice?.Dispose();
        practice = new(settings, content);
        game = new(game.DataFolder);
        // The addresses must lead to the practice server before the scene is loaded, since its
        // work begins with them.
        S00_APP_DEF.Settings = practice.Redirect(new());
        Scenes.Load("M01_PATCH");
    }

    void ReachTitle() => game.StepUntil(static () => Scenes.Current.Name == "M02_LOGIN");

    static bool IsOpen<T>() where T : class => Scenes.Find<T>() is not null;

    /// <summary>
    /// Leaves out requests for the manifest, the settings and the sizes. Names appear once per
    /// request, so repeated tries can be counted.
    /// </summary>
    IEnumerable<string> Downloaded => practice!.Requests.Where(bundles.Contains);

    [Fact]
    public void The_first_start_asks_and_downloads_and_later_ones_fetch_only_what_is_missing()
    {
        Start(network);
        game.StepUntil(IsOpen<GameUseServicePanel>);
        game.Press(FirstTerm);
        game.Press(FirstTerm + 1);
        game.Press(Agree);
        Assert.True(IsOpen<GameUseServicePanel>());                  // a term is still missing
        game.Press(FirstTerm + 2);
        game.Press(FirstTerm + 3);
        game.Press(Agree);
        // The four terms pressed one by one include the push messages but not those at night.
        Assert.Equal((true, false), (OptionData.Instance.OptionSetting.GetEnablePush(), OptionData.Instance.OptionSetting.GetEnableNightPush()));
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        // Nothing may be fetched before the player has agreed to the download.
        Assert.Empty(Downloaded);
        game.Press(Download);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Count >= 2);

        Start(network);                                              // somebody pulled the plug
        // The agreement of the run that was cut short was not kept, so the terms are asked again.
        game.StepUntil(IsOpen<GameUseServicePanel>);
        game.Press(10379);                                           // agree to all
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        game.Press(Download);
        ReachTitle();
        // At least two bundles had arrived before the interruption and must not be fetched again,
        // hence the upper bound.
        Assert.InRange(Downloaded.Count(), 1, bundles.Count - 2);
        Assert.Equal(bundles, S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Keys);
        Preferences.Set(GameUseServicePanel.Accepted, 1);            // the player saw the list of servers

        Start(new());
        ReachTitle();
        Assert.Empty(Downloaded);

        Start(new() { Renew = bundles[1] });
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        game.Press(Download);
        ReachTitle();
        // Just the renewed bundle is fetched, and the number of files stays the same, so the
        // outdated one was removed.
        Assert.Equal([bundles[1]], Downloaded);
        Assert.Equal(bundles.Count, Directory.GetFiles(Files.PathOf("bundles")).Length);

        Damage(Directory.GetFiles(Files.PathOf("bundles"))[2]);
        // The server offers the same as in the run before, so the one download replaces the harmed
        // file.
        Start(new() { Renew = bundles[1] });
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        game.Press(Download);
        ReachTitle();
        Assert.Single(Downloaded);
    }

    [Fact]
    public void What_lies_on_this_machine_needs_no_download()
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        Start(new());
        ReachTitle();
        Assert.Empty(Downloaded);
        Assert.Equal(bundles, S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Keys);

        // Whoever writes into a link harms both, until the content build packs that bundle anew.
        var bundle = Path.Combine(content, bundles[0]);
        var sound = File.ReadAllBytes(bundle);
        // Writes through the shared link, so the copy in the data folder is harmed too.
        File.WriteAllText(bundle, "harmed");
        File.WriteAllBytes(bundle + ".new", sound);
        // Moving a file over the name replaces the link, not the bytes behind it. The content is
        // sound again while the data folder still holds the harmed file, which the next start has
        // to notice.
        File.Move(bundle + ".new", bundle, overwrite: true);
        Start(new());
        ReachTitle();
        Assert.Empty(Downloaded);
        // A stored bundle is named after its hash in 32 hexadecimal digits, so the right bytes
        // must lie under that name again.
        Assert.Equal(sound, File.ReadAllBytes(Files.PathOf($"bundles/{BundleManifest.HashOf(sound):x32}")));
    }

    [Fact]
    public void What_cannot_be_linked_is_read_where_it_lies()
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        var hash = BundleManifest.HashOf(File.ReadAllBytes(Path.Combine(content, bundles[0])));
        Directory.CreateDirectory(Files.PathOf($"bundles/{hash:x32}"));       // refuses a file of that name
        Start(new());
        ReachTitle();
        Assert.Empty(Downloaded);
        // All bundles are loaded although one could not be stored, and none was downloaded.
        Assert.Equal(bundles, S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Keys);
    }

    /// <summary>All files of the last run are harmed at once: options, preferences, secrets with their keys, what was downloaded.</summary>
    [Theory]
    [InlineData("cut off")]
    [InlineData("empty")]
    [InlineData("wrong bytes")]
    public void A_start_on_broken_files_fetches_them_again_and_reaches_the_title(string harm)
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        Secrets.Set(LOGINPanelUI.StoredPassword, "secret");
        Start(network);
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        game.Press(Download);
        ReachTitle();
        game.Runtime.Dispose();
        // Logs are left alone; everything else that the run wrote is harmed.
        foreach (var file in Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) != ".log"))
        {
            var bytes = File.ReadAllBytes(file);
            File.Delete(file);
            // Nine bytes would be cut to four. The third case keeps the length and mixes each byte
            // with a value from its place, 7, 38, 69 and so on, so the size alone cannot give it
            // away.
            if (harm == "cut off") File.WriteAllBytes(file, bytes[..(bytes.Length / 2)]);
            else if (harm == "empty") File.WriteAllBytes(file, []);
            else File.WriteAllBytes(file, [.. bytes.Select(static (one, place) => (byte)(one ^ place * 31 + 7))]);
        }

        Start(network);
        game.StepUntil(IsOpen<GameUseServicePanel>);                     // nobody knows any more that he has agreed
        game.Press(10379);
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        game.Press(Download);
        ReachTitle();
        Assert.Equal(bundles, S01_GLOBAL_OBJECT.Instance.New_AssetBundles.Keys);
        // Reaching the title is not enough: secrets must be storable and readable again after
        // their keys were harmed.
        Assert.True(Secrets.Set(LOGINPanelUI.StoredPassword, "other"));
        Assert.Equal("other", Secrets.Get(LOGINPanelUI.StoredPassword));
    }

    [Fact]
    public void A_page_that_no_browser_opens_is_named()
    {
        Start(new());
        // Stands in for a machine where opening an address fails; the player must then read the
        // address in the game.
        App.OpenAddress = static _ => App.AddressFailed();
        game.StepUntil(IsOpen<GameUseServicePanel>);
        Scenes.Find<GameUseServicePanel>()!.OnClickServiceUserBtn();
        game.Reads(S00_APP_DEF.Settings.TermsPage);
    }

    [Fact]
    public void What_is_refused_or_arrives_damaged_is_fetched_again()
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        // The blank line and the unknown name do no harm, but reading stops at the size "big".
        // What counts is 1572864 / 1048576 = 1.5; with the last line it would have been 2.5.
        File.WriteAllText(Path.Combine(content, "BundleSize"),
            $"name,size\n\n{bundles[2]},1572864\nunknown,1\n{bundles[3]},big\n{bundles[4]},1048576\n");
        Start(new() { Refuse = bundles[0], Damage = bundles[1] });
        game.StepUntil(IsOpen<UIBundleDownloadPopup>);
        // what stands behind a mistake is not read
        Assert.Equal(VynStringTable.Get(10387, 1.5f), Scenes.Find<UIBundleDownloadPopup>()!.MsgLbl!.Text);
        game.Press(Download);
        ReachTitle();
        // The refused bundle is asked for four times, the damaged one twice and a sound one once.
        Assert.Equal((4, 2, 1), (Times(bundles[0]), Times(bundles[1]), Times(bundles[2])));

        int Times(string name) => Downloaded.Count(bundle => bundle == name);
    }

    [Fact]
    public void A_server_that_offers_nothing_costs_no_download()
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        // Puts a bundle in place as if an earlier run had stored it; an empty manifest must not
        // lead to its removal.
        KeepFromEarlier(bundles[0]);
        File.WriteAllBytes(Path.Combine(content, "Android"), TestBundle.Pack(("AssetBundleManifest.csv", "")));
        Start(new());
        ReachTitle();                                                // here the program finds everything beside itself
        Assert.Single(Directory.GetFiles(Files.PathOf("bundles")));
    }

    [Theory]
    [InlineData("app_cfg.txt", null)]
    [InlineData("Android", null)]
    [InlineData("Android", "m001")]
    [InlineData("Android", "../../m001,1")]
    [InlineData("BundleSize", null)]
    [InlineData("Android", "nowhere,1")]                             // after two minutes of trying
    public void A_server_without_what_is_needed_ends_in_a_popup_and_costs_no_download(string file, string? manifest)
    {
        Preferences.Set(GameUseServicePanel.Accepted, 1);
        KeepFromEarlier(bundles[0]);
        // Without a manifest text the file is simply missing. Otherwise it is replaced by one that
        // lacks a size, points out of the folder or names a bundle the server does not have.
        File.Delete(Path.Combine(content, file));
        if (manifest is not null) File.WriteAllBytes(Path.Combine(content, file), TestBundle.Pack(("AssetBundleManifest.csv", manifest)));
        Start(network);
        game.StepUntil(() =>
        {
            // The tries for the missing bundle are spread over two minutes, so the clock is pushed
            // on by ten seconds at each look once the first request has been made.
            if (practice!.Requests.Contains("nowhere")) game.Time.Pass(10);
            return Scenes.Find<UIPopupOK>() is not null;
        });
        Assert.Equal(VynStringTable.Get(13), Scenes.Find<UIPopupOK>()!.LBDesc_S!.Text);
        // The bundle from earlier is still there and nothing was added beside it.
        Assert.Single(Directory.GetFiles(Files.PathOf("bundles")));
    }

    void KeepFromEarlier(string name)
    {
        var bundle = File.ReadAllBytes(Path.Combine(content, name));
        Files.Write($"bundles/{BundleManifest.HashOf(bundle):x32}", bundle);
    }

    static void Damage(string file)
    {
        var bytes = File.ReadAllBytes(file);
        // One bit in the middle is turned, so the length stays right and only the content can
        // betray the damage.
        bytes[bytes.Length / 2] ^= 1;
        File.Delete(file);                                           // the program still holds the old one
        File.WriteAllBytes(file, bytes);
    }
}
