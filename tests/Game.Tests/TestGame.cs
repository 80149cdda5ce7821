using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The game without a window, on the content that the last build made.</summary>
public sealed partial class TestGame : TestHost
{
    /// <summary>Read once for all tests of a run: a town alone has a thousand models.</summary>
    static readonly ResourceFolder built = new(ResourceFile());

    public TestGame(string? dataFolder = null) : this(dataFolder, new()) { }

    TestGame(string? dataFolder, PracticeStore store, ResourceFolder? content = null)
        : base(dataFolder: dataFolder, game: typeof(S01_GLOBAL_OBJECT).Assembly, texts: VynStringTable.Get,
            platform: new() { Store = store }, resources: content ?? built)
    {
        Store = store;
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;   // whatever the last test fought
        _ = new OptionData();                            // as each start does: the last test may have spoken another language
        App.OpenAddress = address => Opened.Add(address.AbsoluteUri);
    }

    /// <summary>The store that sells for real money.</summary>
    public PracticeStore Store { get; }

    /// <summary>The pages that the game opened in the browser.</summary>
    public List<string> Opened { get; } = [];

    /// <summary>Taps on what the player reads, given by its number.</summary>
    public void Press(int text) => Press(VynStringTable.Get(text));

    /// <inheritdoc cref="TestHost.Drag(SceneObject, float)"/>
    public void Drag(UIListView list, float up) => Drag(list.m_ItemList!, up);

    /// <summary>Taps on a button of a developer scene.</summary>
    public void PressOverlay(string text)
    {
        var button = Overlay.Items.FirstOrDefault(item => item.Text?.Text == text).Area;
        Assert.True(button.Width > 0, $"there is no button \"{text}\"");
        Tap(new(button.X + button.Width / 2, DebugOverlay.Height - button.Y - button.Height / 2));
    }

    /// <summary>The folder with everything that the last content build made.</summary>
    public static string Content => Path.GetDirectoryName(ResourceFile())!;

    static string ResourceFile()
    {
        const string built = "artifacts/content/bundles";
        var folder = Environment.GetEnvironmentVariable("VANTOR_CONTENT");
        for (var above = AppContext.BaseDirectory; folder is null && above is not null; above = Path.GetDirectoryName(above))
            if (Directory.Exists(Path.Combine(above, built))) folder = Path.Combine(above, built);
        return Path.Combine(folder ?? throw new DirectoryNotFoundException("The content was not built: run ./test"), "resources");
    }
}
