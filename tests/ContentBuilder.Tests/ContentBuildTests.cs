/*
 * Builds small content folders in a temporary directory and checks what gets into the bundles,
 * what is used again and what is made anew. Greeting reads a source file and counts its runs,
 * Answer works on what Greeting made, and Skies paints pictures. The tests of whole builds put
 * files in place with Write, run ContentBuild and open the results as zip files. Greeting.Times is
 * static, so a test that counts must set it to 0 first.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Vantor.ContentBuilder.Tests;

/// <summary>
/// xunit runs the tests of one collection one after another. This matters to the test of the skies,
/// which starts a Runtime and then reads through the static Runtime.Resources.
/// </summary>
[Collection(typeof(Modelling.OneRuntime))]
public sealed class ContentBuildTests : IDisposable
{
    sealed class Greeting : Recipe
    {
        /// <summary>
        /// Counts over all instances, since each build gets a new Greeting.
        /// </summary>
        public static int Times;

        public override IEnumerable<string> Sources => ["greeting"];

        public override void Make(ContentOutput output)
        {
            Times++;
            output.Add("words", "greeting.txt", File.ReadAllText(Path.Combine(output.Repository, "greeting", "greeting.txt")));
        }
    }

    /// <summary>
    /// Has no sources of its own. Only Needs ties it to Greeting, so a changed greeting has to lead
    /// to a new answer.
    /// </summary>
    sealed class Answer : Recipe
    {
        public override IEnumerable<string> Sources => [];
        public override IEnumerable<Type> Needs => [typeof(Greeting)];

        public override void Make(ContentOutput output)
        {
            foreach (var (_, _, path) in output.MadeBy<Greeting>())
                output.Add("words", "answer.txt", File.ReadAllText(path) + " yourself");
        }
    }

    /// <summary>Two places have the same sky, a third one has its own.</summary>
    sealed class Skies : Recipe
    {
        /// <summary>
        /// One array serves z001 and z002, so their pictures are equal to the byte. The test
        /// compares what it loads with these arrays.
        /// </summary>
        public static readonly byte[] Day = Paint(new(0.3f, 0.6f, 1)), Evening = Paint(new(1, 0.5f, 0.2f));

        public override IEnumerable<string> Sources => [];

        public override void Make(ContentOutput output)
        {
            // Puts something into the resources, because the test starts its Runtime with the file
            // of that bundle.
            output.Add(ContentOutput.Resources, "Empty.png", "");
            foreach (var (bundle, sky) in new[] { ("z001", Day), ("z002", Day), ("z003", Evening) }) output.Add(bundle, "Sky.png", sky);
        }

        /// <summary>Clouds of one colour, all of them clear.</summary>
        static byte[] Paint(Color color)
        {
            // Unpremul keeps colour and alpha apart. With premultiplied pixels an alpha of 0 would
            // turn the colours to 0 as well.
            using var picture = new SKBitmap(new SKImageInfo(100, 100, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            // A view of the bitmap's own memory with four bytes to a pixel, so the loop paints
            // straight into the picture.
            var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
            // The column is i % 100 and the row i / 100, a whole number. The share of white stays
            // between 0 and 0.4; at the first pixel the sine is 0 and the share 0.2, which gives
            // Day a red of 0.3 + 0.7 * 0.2 = 0.44.
            for (var i = 0; i < pixels.Length; i++)
                pixels[i] = Color.Lerp(color, Color.White, 0.2f + 0.2f * MathF.Sin(i % 100 * 0.1f) * MathF.Cos(i / 100 * 0.07f)).WithAlpha(0).Packed;
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }

    /// <summary>
    /// xunit creates the class anew for each test, so each has a folder of its own until Dispose
    /// deletes it.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("vantor-content-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_what_changed_is_made_again_and_hand_made_files_win()
    {
        Greeting.Times = 0;
        Write("greeting/greeting.txt", "hello");
        Build();
        // Lies in the source folder of Greeting and yet must not cause another run: Times stays at
        // 1.
        Write("greeting/README.md", "for people");
        Build();
        Assert.Equal(1, Greeting.Times);
        Assert.Equal("hello yourself", Read("answer.txt"));

        Write("greeting/greeting.txt", "good day");
        // Takes the place of the made greeting.txt in the bundle words. Answer still reads what
        // Greeting made, hence "good day yourself" next to "by hand".
        Write("content/art/words/greeting.txt", "by hand");
        Build();
        Assert.Equal(2, Greeting.Times);
        Assert.Equal("good day yourself", Read("answer.txt"));
        Assert.Equal("by hand", Read("greeting.txt"));
    }

    [Fact]
    public void A_content_server_finds_what_it_needs_to_offer_the_bundles()
    {
        Write("greeting/greeting.txt", "hello");
        Build();
        // Kept in memory, because the next builds replace the file and the old hash is needed
        // further down.
        var words = File.ReadAllBytes(Path.Combine(folder, "out/bundles/words"));
        using var manifest = Bundle.Open(Path.Combine(folder, "out/bundles/Android"));
        Assert.Equal([("words", BundleManifest.HashOf(words))], manifest.Load<BundleManifest>("AssetBundleManifest")!.Bundles);
        Assert.Equal($"name,size\nwords,{words.Length}\n", File.ReadAllText(Path.Combine(folder, "out/bundles/BundleSize")));

        // A game or another checkout may hold or link to a bundle and its stamp. Whoever writes into one of its names harms all, which the
        // next build mends.
        var stamp = File.ReadAllText(Path.Combine(folder, "out/bundles/words.stamp"));
        using var held = File.OpenRead(Path.Combine(folder, "out/bundles/words"));
        using var heldStamp = File.OpenText(Path.Combine(folder, "out/bundles/words.stamp"));
        Write("greeting/greeting.txt", "good day");
        Build();
        // The open handles still give the old content although the names now lead to new files. So
        // a build has to put a new file in place and must not write into the old one.
        Assert.Equal(BundleManifest.HashOf(words), BundleManifest.HashOf(held));
        Assert.Equal(stamp, heldStamp.ReadToEnd());
        // No source has changed here, so the build has to notice the damage from the bundle
        // itself.
        File.WriteAllText(Path.Combine(folder, "out/bundles/words"), "damaged");
        Build();
        Assert.Equal("good day", Read("greeting.txt"));

        // After out is gone everything is made from nothing. Whatever differs from run to run,
        // such as a time, would break the comparison if it got into the manifest.
        var first = File.ReadAllBytes(Path.Combine(folder, "out/bundles/Android"));
        Directory.Delete(Path.Combine(folder, "out"), recursive: true);
        Build();
        Assert.Equal(first, File.ReadAllBytes(Path.Combine(folder, "out/bundles/Android")));       // the same to the last byte
    }

    [Fact]
    public void Bundles_share_equal_pictures_and_clear_pixels_keep_their_colours()
    {
        // Each name tells how a picture is stored: as a link where two bundles have the same one,
        // as WebP where a made one stands alone. In the second round the artist's PNG stays as it
        // is, and z001, which has lost its twin, holds its own WebP again.
        Check([Skies.Day, Skies.Day, Skies.Evening], "z001/Sky.png.link", "z002/Sky.png.link", "z003/Sky.png.webp");
        Write("content/art/z002/Sky.png", Skies.Evening);                       // an artist's
        Check([Skies.Day, Skies.Evening, Skies.Evening], "z001/Sky.png.webp", "z002/Sky.png", "z003/Sky.png.webp");

        void Check(byte[][] skies, params string[] places)
        {
            new ContentBuild(folder, Path.Combine(folder, "out"), [new Skies()]).Run();
            Assert.Equal(places, new[] { "z001", "z002", "z003" }.SelectMany(FilesOf));

            // Ends with this call of Check, so the second round starts its own Runtime on the
            // rebuilt bundles.
            using var runtime = new Runtime(new() { DataFolder = Path.Combine(folder, "data"),
                ResourceFile = Path.Combine(folder, "out/bundles/resources") });
            for (var zone = 1; zone <= skies.Length; zone++)
            {
                // Zones count from 1 and skies from 0. Packing may shift a value by up to 5, but a
                // packer that blackens clear pixels fails, as the first red of Day is about 112 of
                // 255.
                var (painted, found) = (new Texture(skies[zone - 1]).Pixels, Runtime.Resources.Load<Texture>($"z{zone:D3}/Sky.png")!.Pixels);
                for (var i = 0; i < 3; i++) Assert.InRange(found[i], painted[i] - 5, painted[i] + 5);
            }
        }

        List<string> FilesOf(string bundle)
        {
            using var zip = ZipFile.OpenRead(Path.Combine(folder, "out/bundles", bundle));
            return [.. zip.Entries.Select(entry => $"{bundle}/{entry.FullName}")];
        }
    }

    [Fact]
    public void Checkouts_share_what_was_made_until_it_is_damaged_or_too_much()
    {
        Greeting.Times = 0;
        Write("greeting/greeting.txt", "hello");
        var shared = Path.Combine(folder, "shared");
        // Four checkouts build at once and share one store. Only one of them may run Greeting; the
        // others have to take its result.
        Parallel.For(0, 4, checkout => BuildIn($"out{checkout}"));
        Assert.Equal(1, Greeting.Times);
        // Times goes to 2 here. What out1 holds must stay "hello", so new content may not be
        // written through a file that checkouts share.
        Write("greeting/greeting.txt", "good day");
        BuildIn("out0");
        // the same file as before in out0
        Assert.Equal("hello", File.ReadAllText(Path.Combine(folder, "out1/made/Greeting/words/greeting.txt")));

        Write("greeting/greeting.txt", "hello");
        // The store knows "hello" from the first round, but its files are now damaged. BuildIn
        // must see that and make the greeting a third time. The lists are left whole, so it is the
        // content that has to be checked.
        foreach (var made in Directory.EnumerateFiles(shared).Where(static file => !file.EndsWith(".list"))) File.WriteAllText(made, "damaged");
        // What was made exceeds a limit of 10, so the store has to be empty after the build, lists
        // included, while out4 keeps its files.
        BuildIn("out4", limit: 10);
        Assert.Equal(3, Greeting.Times);
        Assert.Equal("hello yourself", Read("answer.txt", "out4"));
        Assert.Empty(Directory.EnumerateFiles(shared));

        void BuildIn(string output, long limit = 10_000) =>
            new ContentBuild(folder, Path.Combine(folder, output), [new Answer(), new Greeting()], new(shared, limit)).Run();
    }

    [Fact]
    public void A_file_that_a_recipe_makes_twice_is_named()
    {
        var output = new ContentOutput(folder, folder, Path.Combine(folder, "made"));
        output.Add("words", "greeting.txt", "hello");
        // Equal content is no excuse: the second Add fails because bundle and name are taken.
        Assert.Contains("words/greeting.txt", Assert.Throws<ContentError>(() => output.Add("words", "greeting.txt", "hello")).Message);
    }

    /// <summary>
    /// New recipes for each build, so that only files carry knowledge from one to the next. Answer
    /// stands first although it needs Greeting; the order has to come from Needs.
    /// </summary>
    void Build() => new ContentBuild(folder, Path.Combine(folder, "out"), [new Answer(), new Greeting()]).Run();

    void Write(string file, string text) => Write(file, Encoding.UTF8.GetBytes(text));

    void Write(string file, byte[] content)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    /// <summary>
    /// Looks into the bundle words only. A file that is not there ends the test with an exception.
    /// </summary>
    string Read(string file, string output = "out")
    {
        using var zip = ZipFile.OpenRead(Path.Combine(folder, output, "bundles/words"));
        using var reader = new StreamReader(zip.GetEntry(file)!.Open());
        return reader.ReadToEnd();
    }
}
