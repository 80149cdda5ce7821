namespace Vantor.Game.Tests;

/// <summary>The game without a window, on the content that the last build made.</summary>
public sealed partial class TestGame : TestHost
{
    public TestGame(string? dataFolder = null) : base(ResourceFile(), dataFolder, game: typeof(S01_GLOBAL_OBJECT).Assembly, texts: VynStringTable.Get)
    {
        App.OpenAddress = address => Opened.Add(address.AbsoluteUri);
    }

    /// <summary>The pages that the game opened in the browser.</summary>
    public List<string> Opened { get; } = [];

    /// <summary>Lets frames pass until something is so. Answers of servers take real time.</summary>
    public void StepUntil(Func<bool> condition)
    {
        for (var i = 0; i < 1000 && !condition(); i++)
        {
            Step();
            Thread.Sleep(5);
        }
        Assert.True(condition(), string.Join('\n', Complaints));
    }

    /// <summary>Taps on what the player reads.</summary>
    public void Press(int text)
    {
        Step();                                          // what just appeared finds its place
        var shown = Scenes.AllRoots().SelectMany(static root => root.GetAllBelow<Label>(includeHidden: false));
        Press(shown.FirstOrDefault(label => label.Text == VynStringTable.Get(text))?.Object);
    }

    /// <summary>Taps on the middle of a widget, wherever it stands on the screen.</summary>
    public void Press(SceneObject? widget)
    {
        Assert.True(widget is { IsActiveInTree: true });
        var panel = widget.GetAbove<Panel>()!.Object;
        var fromMiddle = (widget.Position - panel.Position) / panel.Scale.X;
        Tap(App.ScreenSize / 2 + new Vector2(fromMiddle.X, fromMiddle.Y));
    }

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
