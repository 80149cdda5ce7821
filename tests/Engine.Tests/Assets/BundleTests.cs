/*
 * Checks how named assets are found, shared and lost in a bundle and in a resource folder that
 * also looks into bundles beside it. Most tests pack a small bundle in memory, open it with
 * Bundle.Open and compare what Load gives back; others write bundles to disk for a TestHost or a
 * ResourceFolder to read. A broken asset shows up in host.Complaints, which tells it from one that
 * is simply absent. xUnit makes a new instance for each test, so complaints do not carry over.
 */
using SkiaSharp;

namespace Vantor.Engine.Tests;

public sealed class BundleTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static byte[] Picture()
    {
        using var bitmap = new SKBitmap(3, 2);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    [Fact]
    public void Assets_are_found_by_exact_name_and_kind_and_loaded_once()
    {
        using var bundle = Bundle.Open("test", TestBundle.Pack(
            ("ITEM_INFO.CSV", "a,b"u8.ToArray()), ("A_001.anim.txt", "clip"u8.ToArray()), ("Z001.png", Picture())));

        Assert.Equal("a,b", bundle.Load<TextFile>("ITEM_INFO.CSV")!.Text);
        Assert.Equal("clip", bundle.Load<TextFile>("A_001.anim")!.Text);
        Assert.Equal(3, bundle.Load<Texture>("Z001.png")!.Width);
        Assert.Same(bundle.Load<Texture>("Z001.png"), bundle.Load<Texture>("Z001"));

        // These three miss for letter case, for a name cut short and for the wrong kind. One
        // extension may be left out: A_001.anim finds A_001.anim.txt, A_001 does not. A miss is no
        // failure, so nothing is reported.
        Assert.Null(bundle.Load<TextFile>("ITEM_INFO.csv"));
        Assert.Null(bundle.Load<TextFile>("A_001"));
        Assert.Null(bundle.Load<Texture>("ITEM_INFO.CSV"));
        Assert.Empty(host.Complaints);
    }

    [Fact]
    public void A_link_gives_what_an_equal_file_holds_in_its_bundle_or_the_programs_own()
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, TestBundle.Pack(("1f/Sky.png", Picture()), ("1f/b.txt", "common"u8.ToArray())));
        // This host takes the packed file as the program's own resources. A.txt then ends at a.txt
        // in the link's own bundle and b.txt at 1f/b.txt in the resources, while a link to itself
        // and one that climbs out with ".." give null.
        using var other = new TestHost(file);
        (string, string)[] links = [("a.txt", "own"), ("A.txt.link", "a.txt"), ("b.txt.link", "1f/b.txt"), ("Sky.png.link", "1f/Sky.png"),
            ("itself.txt.link", "itself.txt.link"), ("nowhere.txt.link", "../b.txt")];
        using var bundle = Bundle.Open("test", TestBundle.Pack(links));

        Assert.Equal(("own", "common"), (bundle.Load<TextFile>("A.txt")!.Text, bundle.Load<TextFile>("b")!.Text));
        Assert.Same(Resources.Load<Texture>("1f/Sky.png"), bundle.Load<Texture>("Sky.png"));
        Assert.Equal((null, null), (bundle.Load<TextFile>("itself"), bundle.Load<TextFile>("nowhere")));
        File.Delete(file);
    }

    [Fact]
    public void Assets_can_be_read_ahead_on_other_threads()
    {
        var names = Enumerable.Range(0, 50).Select(static number => $"A_{number:D3}.anim").ToList();
        using var bundle = Bundle.Open("test", TestBundle.Pack([.. names.Select(static name => (name + ".txt", name)), ("Z001.png", "no picture")]));
        var first = bundle.Load<TextFile>(names[0]);
        // A_001.anim is named twice and "missing" does not exist, yet neither fails the task or is
        // reported. The single complaint below is for the broken picture, although that is
        // prepared and then loaded again.
        bundle.Prepare<TextFile>([.. names, names[1], "missing"]).Wait();
        bundle.Prepare<Texture>(["Z001"]).Wait();

        Assert.Equal(names, names.Select(name => bundle.Load<TextFile>(name)!.Text));
        Assert.Same(first, bundle.Load<TextFile>(names[0]));
        Assert.Null(bundle.Load<Texture>("Z001"));
        Assert.Single(host.Complaints);
    }

    [Fact]
    public void Threads_that_read_templates_at_once_find_all_that_these_name()
    {
        const int Links = 40;
        // L0 copies L1, L1 copies L2 and so on up to L40, which holds the camera, so threads that
        // start at different links need the same templates at once. A clash depends on timing,
        // hence the 20 rounds with a newly opened bundle.
        var chain = Enumerable.Range(0, Links)
            .Select(static link => ($"L{link}.prefab.xml", $"<Object><Object Copy='L{link + 1}'/></Object>")).ToList();
        for (var round = 0; round < 20; round++)
        {
            using var bundle = Bundle.Open("test", TestBundle.Pack([.. chain, ($"L{Links}.prefab.xml", "<Camera/>")]));
            Parallel.For(0, Links, link => Assert.NotNull(bundle.Load<SceneObject>($"L{link}.prefab")!.GetBelow<Camera>()));
            Assert.Same(bundle.Load<SceneObject>("L0.prefab.xml"), bundle.Load<SceneObject>("L0.prefab"));
        }
        Assert.Empty(host.Complaints);
    }

    [Fact]
    public void Unloading_a_bundle_ends_its_templates_and_leaves_copies_alone()
    {
        var bundle = Bundle.Open("test", TestBundle.Pack(("Row.prefab.xml", "<Object Name='Row'/>")));
        var template = bundle.Load<SceneObject>("Row.prefab")!;
        var copy = template.Copy();
        bundle.Dispose();
        Assert.False(template.Exists());
        Assert.True(copy.Exists());
        Assert.Null(bundle.Load<SceneObject>("Row.prefab"));
    }

    [Fact]
    public void A_broken_asset_counts_as_missing_and_is_reported_once()
    {
        using var bundle = Bundle.Open("test", TestBundle.Pack(("Z001.png", "no picture")));
        Assert.Null(bundle.Load<Texture>("Z001.png"));
        Assert.Null(bundle.Load<Texture>("Z001"));
        Assert.Contains("Z001.png in the bundle test", Assert.Single(host.Complaints));
        // Content that is no bundle at all makes Open throw, unlike a broken asset inside a
        // bundle, which is reported and counts as missing.
        Assert.Throws<InvalidDataException>(() => Bundle.Open("test", "no bundle"u8.ToArray()));
    }

    [Fact]
    public void A_bundle_with_a_damaged_list_of_files_counts_as_empty_and_is_reported_once()
    {
        var content = TestBundle.Pack(("Z001.txt", "text"));
        // One file was packed, so a count of 2 contradicts the list. Open still succeeds, and Load
        // and Has together cause one complaint.
        content[^14] = content[^12] = 2;                                 // how many files it claims to have
        using var bundle = Bundle.Open("test", content);
        Assert.Null(bundle.Load<TextFile>("Z001.txt"));
        Assert.False(bundle.Has<TextFile>("Z001.txt"));
        Assert.Single(host.Complaints);
    }

    [Fact]
    public void The_resource_folder_forgives_letter_case_and_missing_extensions()
    {
        var file = Path.Combine(host.DataFolder, "resources");
        File.WriteAllBytes(file, TestBundle.Pack(
            ("Localization/Table_kor.txt", "가"), ("m001/M_001.prefab.txt", "m"), ("DNS.json", "{}")));
        // A path that begins with z001/ is looked up in the bundle of that name next to the
        // resources file.
        File.WriteAllBytes(Path.Combine(host.DataFolder, "z001"), TestBundle.Pack(("Z001-Sky.mat.txt", "sky")));
        using var resources = new ResourceFolder(file);

        Assert.Equal("가", resources.Load<TextFile>("localization/table_KOR")!.Text);
        Assert.Equal("m", resources.Load<TextFile>("m001/M_001.prefab")!.Text);
        Assert.Equal("m", resources.Load<TextFile>("m001/M_001")!.Text);
        Assert.Equal("{}", resources.Load<TextFile>("/DNS")!.Text);
        Assert.Equal("sky", resources.Load<TextFile>("z001/Z001-Sky.mat")!.Text);       // from the bundle beside it
        Assert.Null(resources.Load<TextFile>("M_001"));
        Assert.Null(new ResourceFolder(null).Load<TextFile>("DNS"));
    }
}
