using System.IO.Compression;

namespace Vantor.ContentBuilder.Tests;

public sealed class ContentBuildTests : IDisposable
{
    sealed class Greeting : Recipe
    {
        public static int Times;

        public override IEnumerable<string> Sources => ["greeting.txt"];

        public override void Make(ContentOutput output)
        {
            Times++;
            output.Add("words", "greeting.txt", File.ReadAllText(Path.Combine(output.Repository, "greeting.txt")));
        }
    }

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

    readonly string folder = Directory.CreateTempSubdirectory("vantor-content-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_what_changed_is_made_again_and_hand_made_files_win()
    {
        Greeting.Times = 0;
        Write("greeting.txt", "hello");
        Build();
        Build();
        Assert.Equal(1, Greeting.Times);
        Assert.Equal("hello yourself", Read("answer.txt"));

        Write("greeting.txt", "good day");
        Write("content/art/words/greeting.txt", "by hand");
        Build();
        Assert.Equal(2, Greeting.Times);
        Assert.Equal("good day yourself", Read("answer.txt"));
        Assert.Equal("by hand", Read("greeting.txt"));
    }

    [Fact]
    public void A_content_server_finds_what_it_needs_to_offer_the_bundles()
    {
        Write("greeting.txt", "hello");
        Build();
        var words = File.ReadAllBytes(Path.Combine(folder, "out/bundles/words"));
        using var manifest = Bundle.Open(Path.Combine(folder, "out/bundles/Android"));
        Assert.Equal([("words", BundleManifest.HashOf(words))], manifest.Load<BundleManifest>("AssetBundleManifest")!.Bundles);
        Assert.Equal($"name,size\nwords,{words.Length}\n", File.ReadAllText(Path.Combine(folder, "out/bundles/BundleSize")));

        var first = File.ReadAllBytes(Path.Combine(folder, "out/bundles/Android"));
        Directory.Delete(Path.Combine(folder, "out"), recursive: true);
        Build();
        Assert.Equal(first, File.ReadAllBytes(Path.Combine(folder, "out/bundles/Android")));       // the same to the last byte
    }

    [Fact]
    public void Checkouts_share_what_was_made_until_it_is_damaged_or_too_much()
    {
        Greeting.Times = 0;
        Write("greeting.txt", "hello");
        var shared = Path.Combine(folder, "shared");
        Parallel.For(0, 4, checkout => BuildIn($"out{checkout}", limit: 10_000));
        Assert.Equal(1, Greeting.Times);
        foreach (var made in Directory.EnumerateFiles(shared)) File.WriteAllText(made, "damaged");
        BuildIn("out4", limit: 10);
        Assert.Equal(2, Greeting.Times);
        Assert.Equal("hello yourself", Read("answer.txt", "out4"));
        Assert.Empty(Directory.EnumerateFiles(shared));

        void BuildIn(string output, long limit) =>
            new ContentBuild(folder, Path.Combine(folder, output), [new Answer(), new Greeting()], new(shared, limit, worth: TimeSpan.Zero)).Run();
    }

    void Build() => new ContentBuild(folder, Path.Combine(folder, "out"), [new Answer(), new Greeting()]).Run();

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    string Read(string file, string output = "out")
    {
        using var zip = ZipFile.OpenRead(Path.Combine(folder, output, "bundles/words"));
        using var reader = new StreamReader(zip.GetEntry(file)!.Open());
        return reader.ReadToEnd();
    }
}
